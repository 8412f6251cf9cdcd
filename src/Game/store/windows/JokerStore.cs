/// <summary>Sells wild cards, alone and with what goes well with them.</summary>
public sealed class JokerStore : PurchaseWindow
{
    /// <summary>Where the price of each pack stands, in the order of its button's number.</summary>
    static readonly (string Tier, string Card)[] packs =
    [
        ("foolset1", "Set1/Tier1"), ("foolset2", "Set1/Tier2"), ("foolset3", "Set2/Tier1 (1)"),
        ("foolset4", "Set2/Tier1 (3)"), ("foolset5", "Set3/Tier1 (3)"), ("foolpack", "Bundle1"),
    ];

    protected override NoteAlternativePayment.ShowType ShowType => NoteAlternativePayment.ShowType.joker_store;

    public override void Init(bool fistTime)
    {
        Part<Label>("Coin/Text").Text = LocalizationUtility.GetFormatNumber(Coins);
        if (!fistTime) return;
        foreach (var (tier, card) in packs) ShowPrice(Part<Label>($"Body/Scroll View/Viewport/Grid/{card}/Body/ButtonBuy/Text"), tier);
        foreach (var (picture, item) in (ReadOnlySpan<(string, PlayerItemType)>)[("Wild", PlayerItemType.wild), ("Plus", PlayerItemType.extra), ("Undo", PlayerItemType.undo)])
            Explain(Part<Image>($"Body/Scroll View/Viewport/Grid/Bundle1/Body/GridItems/Item{picture}"), item);
        analyticMgr.D2DOpenJokerStore();
    }

    public void Buy(int index)
    {
        if (index >= 0 && index < packs.Length) InitPurchase(StoreSettings.ProductId(packs[index].Tier));
        else App.Log.Error($"JokerStore: no pack has the number {index}");
    }

    protected override void SendInAppAnalytic(Purchase purchase) { } // the store's own reports say it all
}
