/// <summary>
/// The timed offer of three steps, each of which opens the next. The first may be a present. Coins fly to a counter of the window, since it stays open
/// until the last step.
/// </summary>
public sealed partial class Offer3 : OfferWindow
{
    /// <summary>
    /// Stands in for a tier name in the steps and for a product id in the purchase, which is how
    /// the reports recognise the present.
    /// </summary>
    public const string free_name = "free";
    const float FadeSeconds = .15f, FadeDelay = .1f;
    const float LaunchBelow = 400f; // world units

    OfferInfo[] offerArr = [];
    /// <summary>
    /// The step that can be taken now. Init loads it, OnBuyComplete moves it on, and it equals
    /// offerArr.Length when all are taken. SecondsLeft compares it with the stored index.
    /// </summary>
    int buyIndex;
    string openAction = "";
    int coinsBefore, gameCoins;

    Node[] BodyArr => field ??= [Part("Body1"), Part("Body2"), Part("Body3")];
    Label TimerText => field ??= Part<Label>("Timer/TextTimer");
    Label CoinsText => field ??= Part<Label>("Coin/Text");
    Group TimerCg => field ??= Part<Group>("Timer");
    Group CoinsCg => field ??= Part<Group>("Coin");
    CoinFlight CoinsArr => field ??= new(Node, Part("Coin/Icon")) { Delay = .05f, Time = .85f, Scatter = 200f };

    protected override NoteAlternativePayment.ShowType ShowType => NoteAlternativePayment.ShowType.offer3;

    // the player's book may hold the next offer already
    protected override int SecondsLeft => buyIndex == dataMgr.GetPlayerOffer3BuyIndex() ? dataMgr.GetPlayerOffer3ToNextTime() : 0;

    /// <inheritdoc cref="Offer1.SetAnalyticAction"/>
    public void SetAnalyticAction(string openAction) => this.openAction = openAction;

    public override void Init(bool fistTime)
    {
        if (!fistTime) return;
        CoinsCg.Alpha = 0f;
        CoinsArr.Landed += OnCoinLanded;
        // If there is no offer, offerArr stays empty, and the calls below show no step and report
        // nothing.
        if (dataMgr.TryGetOffer3(out var row, out buyIndex)) offerArr = dataMgr.ExportOffer3(row);
        ShowSteps();
        SortBack(BodyArr, offerArr);
        Enter([BodyArr[0], Part("back/Arrow1"), BodyArr[1], Part("back/Arrow2"), BodyArr[2]]);
        SendOpenAnalytic();
    }

    void ShowSteps()
    {
        for (var i = 0; i < offerArr.Length; i++)
        {
            ShowStep(BodyArr[i], offerArr[i], i - buyIndex);
            ShowStepPrice(BodyArr[i], offerArr[i].tier_name);
            // The callback runs long after the loop. It needs its own copy, because a captured i
            // would be offerArr.Length by then.
            var index = i;
            BodyArr[i].Part<BaseButton>("ButtonBuy").SetCallback(() => OnBuyClick(index, offerArr[index].tier_name));
        }
    }

    static void ShowStepPrice(Node view, string tierName)
    {
        // ShowStep shows one button or the other as the step's state changes, so both carry the
        // price.
        foreach (var button in (ReadOnlySpan<string>)["ButtonBuy", "ButtonBuyFalse"])
        {
            var text = view.Part<Label>(button + "/Text");
            if (tierName == free_name) text.Text = LocalizationUtility.Get("free");
            else ShowPrice(text, tierName);
        }
    }

    public void OnBuyClick(int index, string tierName)
    {
        // A new purchase during a flight would overwrite coinsBefore and gameCoins, which the
        // landing coins still count with. The index test ignores steps that are taken or locked.
        if (CoinsArr.IsFlying || index != buyIndex) return;
        if (tierName == free_name) TakeFree(index);
        else if (dataMgr.TryGetTier(tierName, out var tier)) InitPurchase(tier.id);
    }

    /// <summary>
    /// Takes the place of a payment: builds the purchase itself, books it, then runs the same
    /// completion and report as a paid step. Booking comes first because StartFlight works back
    /// from the Coins total.
    /// </summary>
    void TakeFree(int index)
    {
        var present = new Purchase(free_name, offerArr[index].Goods, dataMgr.GetPlayerPurchaseUserCategory());
        dataMgr.OnBuyOffer3(offerArr, index);
        OnBuyComplete(present);
        SendInAppAnalytic(present);
    }

    protected override void OnBuyComplete(Purchase purchase)
    {
        // Has to come before ShowSteps, which unlocks the next step by its distance from buyIndex.
        // After the last step the base class takes over, with no flight and no redraw.
        buyIndex++;
        if (buyIndex == offerArr.Length)
        {
            base.OnBuyComplete(purchase);
            return;
        }
        gameCoins = purchase.Goods.GetValueOrDefault(PlayerItemType.coins);
        if (gameCoins > 0) StartFlight();
        ShowSteps();
    }

    void StartFlight()
    {
        // The purchase is in Coins already, so the gain is taken off again to let the counter
        // climb to the true total.
        coinsBefore = Coins - gameCoins;
        CoinsText.Text = LocalizationUtility.GetFormatNumber(coinsBefore);
        CoinsArr.Start(Node.Position - new Vector3(0f, LaunchBelow, 0f));
        soundMgr.SendWwiseEvent(WwiseName.money_from_chest_fly_start);
        Swap(TimerCg, CoinsCg);
    }

    void OnCoinLanded(int arrived)
    {
        // Counts in proportion to the coins landed so far: from 1000 with a gain of 4000, half of
        // them show 3000. Multiplying first makes the last coin give the exact total, and long
        // keeps the product from overflowing.
        CoinsText.Text = LocalizationUtility.GetFormatNumber(coinsBefore + (int)((long)gameCoins * arrived / CoinFlight.Coins));
        if (arrived < CoinFlight.Coins) return;
        soundMgr.SendWwiseEvent(WwiseName.money_from_chest_fly_stop);
        Swap(CoinsCg, TimerCg);
    }

    static void Swap(Group leaving, Group coming)
    {
        // Both fades start from the present alpha, so a swap that interrupts another doesn't jump.
        // The coming group starts after .1 s, while the leaving one fades until .15 s.
        tweenMgr.CGAlpha(leaving, leaving.Alpha, 0f, FadeSeconds, checkObj: true);
        tweenMgr.CGAlpha(coming, coming.Alpha, 1f, FadeSeconds, checkObj: true).SetDelay(FadeDelay);
    }

    protected override void OnUpdate()
    {
        RunTimerText(TimerText, SecondsLeft);
        base.OnUpdate();
        CoinsArr.Run(App.Clock.Delta);
        if (GetSafeArea() != lastSafeArea) ApplyMainSafeArea();
    }
}
