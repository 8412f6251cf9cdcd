// Chips for money or for a video, once the player has none.
public sealed partial class SlotMachineGame
{
    enum Mode { spin, buy, rewarded, sold_out }

    const float PanelSeconds = .3f, PanelRise = 900f;
    const float ReadSeconds = 1f, RestSeconds = .5f;

    Node SpinText => field ??= Part("Center/ButtonPlay/Mask/Button/Text");
    Label CostText => field ??= Part<Label>("Center/ButtonPlay/Mask/Button/TextCost");
    Node RewardedImage => field ??= Part("Center/ButtonPlay/Mask/Button/RewardedImage");
    Node Dots => field ??= Part("Center/ButtonPlay/Grid");
    Node BuyBody => field ??= Part("Center/Buy/Body");
    Node EndBody => field ??= Part("Center/End/Body");

    EcsFilter<StoreProblemComponent> StoreProblem => field ??= World.Filter<StoreProblemComponent>();
    readonly RewardedVideo video = new();
    Mode mode;
    float readTime; // since the player has seen what the button asks for

    void InitBuy()
    {
        var pack = dataMgr.GetSlotPack();
        if (pack is null) App.Log.Error("The slot machine sells no chips: its store has none with a price.");
        CostText.Text = pack is null ? "" : pack.label.Length > 0 ? pack.label : string.Create(GameCulture.Numbers, $"${pack.usd}");
        Part<Label>("Center/Buy/Body/Text").Text = string.Format(LocalizationUtility.Get("sm_b_buy"), PremiumK, dataMgr.GetNextSlotMachineLevel());
        Part<Label>("Center/Buy/Body/TextCount").Text = $"x{dataMgr.GetConstVal(ConstType.slotBuyChips)}";
        Part<Label>("Center/End/Body/Text").Text = string.Format(LocalizationUtility.Get("slot_end"), dataMgr.GetNextSlotMachineLevel());
        SetMode(Mode.spin);
    }

    /// <summary>A player who is still tapping for another spin must not buy by accident: he has to see the price and rest his finger first.</summary>
    bool IsOfferRead()
    {
        if (readTime >= ReadSeconds) return true;
        readTime = Math.Min(readTime, ReadSeconds - RestSeconds);
        return false;
    }

    /// <summary>Offers the pack, or tells when the next chips come to a player who has bought it.</summary>
    public void ShowBuy(float wait)
    {
        SetMode(dataMgr.GetSlotBuy() || dataMgr.GetSlotPack() is null ? Mode.sold_out : Mode.buy);
        (BuyBody.Active, EndBody.Active) = (mode == Mode.buy, mode == Mode.sold_out);
        var panel = mode == Mode.buy ? BuyBody : EndBody;
        panel.LocalPosition = new(0f, PanelRise, 0f);
        tweenMgr.RecMove(panel.MakeRect(), new(0f, PanelRise, 0f), default, PanelSeconds, checkObj: true).SetEase(Easing.Ease.EaseOutBack).SetDelay(wait);
    }

    public void HideBuy()
    {
        if (mode is (Mode.buy or Mode.sold_out) and var shown)
        {
            var panel = shown == Mode.buy ? BuyBody : EndBody;
            tweenMgr.RecMove(panel.MakeRect(), default, new(0f, PanelRise, 0f), PanelSeconds, checkObj: true).SetEase(Easing.Ease.EaseInBack)
                .OnComplete(panel, () => panel.Active = mode == shown);
        }
        SetMode(Mode.spin);
        Machine?.HideBuy();
    }

    /// <summary>A video is on its way: a player who left the machine now would watch it for nothing.</summary>
    public bool IsVideoAsked => video.IsAsked;

    /// <summary>The next spin is there for a video.</summary>
    public void ShowRewarded() => SetMode(Mode.rewarded);

    public bool IsRewardedAdsReady() => video.IsReady && dataMgr.LastShowSlotRewardedAds() >= dataMgr.GetConstVal(ConstType.slot_rewarded_ads_delay);

    public void OnBtnBuy()
    {
        if (mode == Mode.rewarded) video.Ask("Test_Slot_Rewarded_");
        else if (mode == Mode.buy && dataMgr.GetPlayerTotalChipsCount() == 0 && dataMgr.GetSlotPack() is { } pack) InitPurchase(pack.id);
    }

    /// <summary>The player has read about the other way to pay and goes on.</summary>
    public void ExternalClickBuy() => OnBtnBuy();

    void InitPurchase(string storeId)
    {
        CDebug.Log("buy problem: start");
        if (storeMgr.IsAlterStor() && !dataMgr.IsXsolla())
        {
            storeMgr.InitStoreErrorShow(true, false);
            return;
        }
        SetCanLeave(false);
        storeMgr.InitPurchaseBilling(storeId, (bought, _) =>
        {
            SetCanLeave(true);
            if (bought && this.Exists()) OnBuyComplete(storeId);
        });
    }

    static void SetCanLeave(bool can) => wndMgr.GetWindowObj<SlotMachine>()?.SetCanClose(can);

    /// <summary>The chips are the player's already.</summary>
    void OnBuyComplete(string storeId) => ReportChips("IAP", storeId, dataMgr.GetConstVal(ConstType.slotBuyChips));

    void RunBuy()
    {
        if (mode != Mode.spin && dataMgr.GetPlayerTotalChipsCount() > 0) // wherever they have come from
        {
            HideBuy();
            RestackChips();
        }
        if (Machine?.IsPlay() == false) readTime += App.Clock.Delta; // until then he looks at the prize
        if (mode == Mode.buy && wndMgr.GetActiveWndType() == WndType.none) PaymentDeferred.OpenIfDue();
        if (StoreProblem.First is { } problem) NoteAlternativePayment.Open(problem, NoteAlternativePayment.ShowType.slot_machine);
        switch (video.Take())
        {
            case RewardedVideo.End.rewarded:
                ReportChips("AD_Reward", "none", dataMgr.TakeSlotVideoChips());
                break;
            case RewardedVideo.End.unrewarded: Machine?.TryStartShowBuy(0f); break; // there may be no other video for now
            case RewardedVideo.End.failed:
                wndMgr.CreateWindow<RewardedVideoError>(WndType.window).SetLocKey("rew_video_error1");
                Machine?.TryStartShowBuy(0f);
                break;
        }
    }

    void ReportChips(string source, string product, int count)
    {
        var level = dataMgr.GetLevelInfo();
        analyticMgr.D2DChipsGet(level.loc_level_index + 1, level.level_table_id, source, product, count, xbetNum, dataMgr.GetPlayerTotalChipsCount());
    }

    void SetMode(Mode next)
    {
        (mode, readTime) = (next, 0f);
        SpinText.Active = mode is Mode.spin or Mode.sold_out;
        CostText.Node.Active = mode == Mode.buy;
        RewardedImage.Active = mode == Mode.rewarded;
        ButtonPlay.Part<Image>("").Picture = App.Resources.Picture(mode == Mode.sold_out ? "MainPanel/ButtonPlay_Off" : "MainPanel/ButtonPlay");
        var chips = mode == Mode.rewarded ? DataMgr.SlotVideoChips : 0;
        for (var i = 0; i < Dots.ChildCount; i++) Dots.Child(i).Active = i < chips;
    }
}
