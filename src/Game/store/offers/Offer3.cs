/// <summary>
/// The timed offer of three steps, each of which opens the next. The first may be a present. Coins fly to a counter of the window, since it stays open
/// until the last step.
/// </summary>
public sealed partial class Offer3 : OfferWindow
{
    public const string free_name = "free";
    const float FadeSeconds = .15f, FadeDelay = .1f;
    const float LaunchBelow = 400f; // world units

    OfferInfo[] offer_arr = [];
    int buy_index;
    string open_action = "";
    int coins_before, game_coins;

    Node[] body_arr => field ??= [Part("Body1"), Part("Body2"), Part("Body3")];
    Label timer_text => field ??= Part<Label>("Timer/TextTimer");
    Label coins_text => field ??= Part<Label>("Coin/Text");
    Group timer_cg => field ??= Part<Group>("Timer");
    Group coins_cg => field ??= Part<Group>("Coin");
    CoinFlight coins_arr => field ??= new(Node, Part("Coin/Icon")) { Delay = .05f, Time = .85f, Scatter = 200f };

    protected override NoteAlternativePayment.ShowType ShowType => NoteAlternativePayment.ShowType.offer3;

    protected override int SecondsLeft => dataMgr.GetPlayerOffer3ToNextTime();

    /// <inheritdoc cref="Offer1.SetAnalyticAction"/>
    public void SetAnalyticAction(string open_action) => this.open_action = open_action;

    public override void Init(bool fistTime)
    {
        if (!fistTime) return;
        coins_cg.Alpha = 0f;
        coins_arr.Landed += OnCoinLanded;
        GetOffer();
        SortBack(body_arr, offer_arr);
        Enter([body_arr[0], Part("back/Arrow1"), body_arr[1], Part("back/Arrow2"), body_arr[2]]);
        SendOpenAnalytic();
    }

    void GetOffer()
    {
        if (!dataMgr.TryGetOffer3(out var row, out buy_index)) return;
        offer_arr = dataMgr.ExportOffer3(row);
        for (var i = 0; i < offer_arr.Length; i++)
        {
            ShowStep(body_arr[i], offer_arr[i], i - buy_index);
            ShowStepPrice(body_arr[i], offer_arr[i].tier_name);
            var index = i;
            body_arr[i].Part<Button>("ButtonBuy").OnlyOnClick(() => OnBuyClick(index, offer_arr[index].tier_name));
        }
    }

    static void ShowStepPrice(Node view, string tier_name)
    {
        foreach (var button in (ReadOnlySpan<string>)["ButtonBuy", "ButtonBuyFalse"])
        {
            var text = view.Part<Label>(button + "/Text");
            if (tier_name == free_name) text.Text = LocalizationUtility.Get("free");
            else ShowPrice(text, tier_name);
        }
    }

    public void OnBuyClick(int index, string tier_name)
    {
        if (coins_arr.IsFlying || index != buy_index) return;
        if (tier_name == free_name) TakeFree(index);
        else if (dataMgr.TryGetTier(tier_name, out var tier)) InitPurchase(tier.id);
    }

    void TakeFree(int index)
    {
        var present = new Purchase(free_name, offer_arr[index].Goods, dataMgr.GetPlayerPurchaseUserCategory());
        dataMgr.OnBuyOffer3(offer_arr, index);
        OnBuyComplete(present);
        SendInAppAnalytic(present);
    }

    protected override void OnBuyComplete(Purchase purchase)
    {
        if (buy_index == offer_arr.Length - 1)
        {
            base.OnBuyComplete(purchase);
            return;
        }
        game_coins = purchase.Goods.GetValueOrDefault(PlayerItemType.coins);
        if (game_coins > 0) StartFlight();
        GetOffer();
    }

    void StartFlight()
    {
        coins_before = Coins - game_coins;
        coins_text.Text = LocalizationUtility.GetFormatNumber(coins_before);
        coins_arr.Start(Node.Position - new Vector3(0f, LaunchBelow, 0f));
        soundMgr.SendWwiseEvent(WwiseName.money_from_chest_fly_start);
        Swap(timer_cg, coins_cg);
    }

    void OnCoinLanded(int arrived)
    {
        coins_text.Text = LocalizationUtility.GetFormatNumber(coins_before + (int)((long)game_coins * arrived / CoinFlight.Coins));
        if (arrived < CoinFlight.Coins) return;
        soundMgr.SendWwiseEvent(WwiseName.money_from_chest_fly_stop);
        Swap(coins_cg, timer_cg);
    }

    static void Swap(Group leaving, Group coming)
    {
        tweenMgr.CGAlpha(leaving, leaving.Alpha, 0f, FadeSeconds, checkobj: true);
        tweenMgr.CGAlpha(coming, coming.Alpha, 1f, FadeSeconds, checkobj: true).SetDelay(FadeDelay);
    }

    protected override void OnUpdate()
    {
        RunTimerText(timer_text, SecondsLeft);
        base.OnUpdate();
        coins_arr.Run(App.Clock.Delta);
        if (GetSafeArea() != last_safe_area) ApplyMainSafeArea();
    }
}
