// The shop, its sale, and the shop for wild cards.
public sealed partial class MainPanel
{
    const float SaleSeconds = 3f, SaleTextSeconds = .5f;

    Node Sale => field ??= Part("Top/Container/Panel/Body/Coin/Timer");
    Label SaleText => field ??= Part<Label>("Top/Container/Panel/Body/Coin/Timer/Text");
    float curSaleTimerText = SaleTextSeconds;
    double saleAsked = double.MinValue; // real seconds
    DateTime serverSaleEndTime = DateTime.MinValue;

    /// <summary>Remembered for a moment, since it is asked for in every frame.</summary>
    public bool IsSaleOn
    {
        get
        {
            if (App.Clock.Real - saleAsked > SaleSeconds) (field, saleAsked) = (dataMgr.IsSaleOn(out serverSaleEndTime), App.Clock.Real);
            return field;
        }
    }

    public void OnStore()
    {
        if (OpenForPlayer<Store>() is not { } store) return;
        store.SetAnalyticInfo("Map", "other", 0);
        var level = dataMgr.GetLevelInfo();
        analyticMgr.D2DOpenStore(level.loc_level_index + 1, level.level_table_id, level.level_num, 0, "Map", "other",
            dataMgr.GetPlayerItemCount(PlayerItemType.coins), dataMgr.GetLastCardOpenPeaceAnalyticNum(),
            dataMgr.GetPlayerStarTarotDelta(), dataMgr.GetPlayerPurchaseUserCategory());
    }

    public void OnJokerStore() => OpenForPlayer<JokerStore>();

    void RunSale(float delta)
    {
        Sale.Active = IsSaleOn;
        if (!IsSaleOn) return;
        curSaleTimerText += delta;
        if (curSaleTimerText <= SaleTextSeconds) return;
        curSaleTimerText = 0f;
        SaleText.Text = LocalizationUtility.GetTimeLabel(Math.Max((int)(serverSaleEndTime - App.Clock.UtcNow).TotalSeconds, 0));
    }
}
