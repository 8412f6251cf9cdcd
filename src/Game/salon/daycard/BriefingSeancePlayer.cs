/*
 * Switches one window between an offer, with its price, and the drawn card with a countdown to
 * midnight. ShowCard sets either look, and OnUpdate calls it again whenever HasDayCard changes.
 * OnSeancePlayerPlay chooses how to pay; coins lead straight to Begin, a store purchase leads
 * there through OnPurchase. Begin opens the reading and closes this window. Two flags guard the
 * way: canClose is false while a purchase runs, and isTaken tells OnClose that the reading
 * follows.
 */
using Plugins.BillingPlugin.Domain;

/// <summary>Before the player's own reading: what it costs today. Afterwards it shows the card of the day until midnight.</summary>
public sealed class BriefingSeancePlayer : BaseWindow
{
    const float GlowSeconds = 1f, BreathSeconds = 2f;

    static readonly Vector3 faceDown = new(700f, 100f, 0f), faceUp = new(700f, -10f, 0f);

    Image CardImg => field ??= Part<Image>("Info/FlyCard/CardBack");
    Label TimeText => field ??= Part<Label>("Info/TimeToMidnight/Time");
    /// <summary>
    /// What ShowCard showed last; null before its first run.
    /// </summary>
    bool? isDrawn;
    bool isTaken;
    int seconds;

    /// <summary>Sold by the store; otherwise for coins.</summary>
    static bool IsForSale => dataMgr.IsDayCardForSale();

    public override void Init(bool fistTime)
    {
        soundMgr.SendWwiseEvent(WwiseName.music_state_taro);
        if (!fistTime) return;
        Part<Label>("Info/FlyCard/Coins/Price").Text = LocalizationUtility.GetFormatNumber(dataMgr.GetDayCardPrice());
        // The store's own label goes first. If it is empty, the price is written with a point in
        // any language, as in $1.99; without a tier the text stays empty.
        Part<Label>("Info/FlyCard/PayPrice/Price").Text = dataMgr.TryGetTier("daycard", out var tier)
            ? tier.label.Length > 0 ? tier.label : string.Create(System.Globalization.CultureInfo.InvariantCulture, $"${tier.usd}")
            : "";
        Breathe(Part("Body/TableRunes").GetOrAdd<Group>());
        Breathe(Part("Body/TableBack").GetOrAdd<Group>());
        ShowCard();
        locMgr.GetCurrentLocObj<SalonLocation>()?.LendChair(true);
    }

    protected override void OnClose()
    {
        base.OnClose();
        // The reading goes on in the same chair and with the same music, so both are given back
        // only when none follows.
        if (isTaken) return;
        locMgr.GetCurrentLocObj<SalonLocation>()?.LendChair(false);
        soundMgr.SendWwiseEvent(WwiseName.music_state_salon);
    }

    protected override void OnUpdate()
    {
        if (isDrawn != dataMgr.HasDayCard()) ShowCard(); // at midnight the next one may be drawn
        // The text is built anew only when the second changes, not in each frame: 3661 becomes
        // 01:01:01.
        if (seconds != dataMgr.GetTimeUntilMidnightSeconds())
        {
            seconds = dataMgr.GetTimeUntilMidnightSeconds();
            TimeText.Text = TimeSpan.FromSeconds(seconds).ToString(@"hh\:mm\:ss");
        }
        if (World.Filter<StoreProblemComponent>().First is not { } problem) return;
        // A store problem ends the wait for the purchase, so the window is released before it may
        // have to close.
        canClose = true;
        if (NoteAlternativePayment.Open(problem, NoteAlternativePayment.ShowType.briefing_seance_player)) CloseWindow();
    }

    public void OnSeancePlayerPlay()
    {
        if (isTaken || !canClose || dataMgr.HasDayCard()) return;
        // The order matters: a deferred payment is settled before a new one can start. A card
        // already paid for in the store passes over PayToPlay and comes to TryPayDayCard; if that
        // fails, the store opens.
        if (PaymentDeferred.OpenIfDue()) CloseWindow(); // it may be for the card
        else if (IsForSale && !dataMgr.IsDayCardPaid()) PayToPlay();
        else if (dataMgr.TryPayDayCard()) Begin();
        else SetPreviousWnd<Store>();
    }

    /// <summary>For developers: a reading that costs nothing.</summary>
    public void DEBUG()
    {
        if (!isTaken) Begin();
    }

    public void PayToPlay()
    {
        if (!dataMgr.TryGetTier("daycard", out var tier)) return;
        if (storeMgr.IsAlterStor() && !dataMgr.IsXsolla())
        {
            storeMgr.InitStoreErrorShow(true, false);
            return;
        }
        // Locked before the purchase starts, so that an answer arriving at once isn't overwritten.
        // OnPurchase unlocks it, after a failure too.
        canClose = false;
        storeMgr.InitPurchaseBilling(tier.id, OnPurchase);
    }

    public void OnCross() => CloseWindow();

    // The reading is booked already, even if this window is gone.
    void OnPurchase(bool success, PurchaseBag.Purchase? purchase)
    {
        canClose = true;
        if (success && this.Exists()) Begin();
    }

    void Begin()
    {
        // Set before CloseWindow, because OnClose reads it.
        isTaken = true;
        analyticMgr.CardDayStart("Card_Day_Reading", dataMgr.GetCardDayCount());
        wndMgr.CreateWindow<SalonSeancePlayer>(WndType.window);
        CloseWindow();
    }

    void ShowCard()
    {
        var drawn = dataMgr.HasDayCard();
        isDrawn = drawn;
        var card = dataMgr.GetCardTypePlayer();
        var room = locMgr.GetCurrentLocObj<SalonLocation>();
        CardImg.Picture = drawn ? room?.GetCardSprite(card) : room?.GetCardSprite("Card00");
        Part<Label>("Info/Info/Text").Key = card.ToString();
        Part("Info/FlyCard").LocalPosition = drawn ? faceUp : faceDown;
        foreach (var part in (ReadOnlySpan<string>)["background", "Info/Info", "Info/TimeToMidnight"]) Part(part).Active = drawn;
        foreach (var part in (ReadOnlySpan<string>)["Body/Table", "Body/TableBack", "Body/TableRunes", "Info/FlyCard/ButtonPlay"]) Part(part).Active = !drawn;
        // At most one price is visible, by store or by coins. CoinsFree sits on the play button,
        // which is hidden once the card is drawn, so it is seen only when the card is paid for but
        // not drawn.
        var costs = !drawn && !dataMgr.IsDayCardPaid();
        Part("Info/FlyCard/Coins").Active = costs && !IsForSale;
        Part("Info/FlyCard/PayPrice").Active = costs && IsForSale;
        Part("Info/FlyCard/ButtonPlay/CoinsFree").Active = !costs;
    }

    static void Breathe(Group light)
    {
        light.Alpha = 0f;
        // The endless swing starts at full light, so it has to wait until this first rise is over.
        tweenMgr.CGAlpha(light, 0f, 1f, GlowSeconds).SetEase(Easing.Ease.EaseInSine).OnComplete(light.Node, () =>
            tweenMgr.CGAlpha(light, 1f, 0f, BreathSeconds).SetEase(Easing.Ease.EaseInOutSine).SetLoop(LoopType.PingPong, -1));
    }
}
