/// <summary>Before a level: its number, the bet, and what the entry costs.</summary>
public sealed partial class Briefing : BaseWindow
{
    static readonly Vector3 alone = new(0f, -570f, 0f), besideDiscount = new(-140f, -570f, 0f); // places of the price

    /// <summary>
    /// The level about to be played: after 4 won levels it is 5.
    /// </summary>
    static int Level => dataMgr.GetPlayerWinLevel() + 1;

    /// <summary>
    /// Looked up at first use and then kept, as are the other parts below.
    /// </summary>
    Node CoinsGo => field ??= Part("Body/Coins");
    Node Discount => field ??= Part("Body/Coins/Discount");
    Node FreeGo => field ??= Part("Body/Free");
    Node BuffButton => field ??= Part("Body/VerticalGroup/ButtonBuff");
    Node DiscountButton => field ??= Part("Body/VerticalGroup/ButtonDiscount");
    Label CostText => field ??= Part<Label>("Body/Cost");
    Label CoinsText => field ??= Part<Label>("Body/Coins/Price");
    Label DiscountText => field ??= Part<Label>("Body/Coins/Discount/Price");
    Label FreeText => field ??= Part<Label>("Body/Free/TextCount");
    Label BuffText => field ??= Part<Label>("Body/VerticalGroup/ButtonBuff/BuffTime");
    Label DiscountTimeText => field ??= Part<Label>("Body/VerticalGroup/ButtonDiscount/DiscountTimer");
    HintBubbles bubbles = new();
    /// <summary>
    /// Taken from the label once, before anything has turned red, and used from then on to undo the
    /// red.
    /// </summary>
    Color? enough; // of a price that the player can pay
    int buffTime, discountTime;
    /// <summary>
    /// updateUi tells that the end of the discount has been dealt with since the last Init, so
    /// RunTimers does it once and not in each frame.
    /// </summary>
    bool isXbtTutor, updateUi, isPlayed;

    // Every time it is shown: a window in front of it may have changed what it tells.
    public override void Init(bool fistTime)
    {
        (bubbles, updateUi) = (new(), false);
        HideBubbles();
        RunTimers(); // a discount that is over must not count for the bet
        FindBet();
        Part<Label>("Body/TextNumber").Text = Level.ToString();
        Part<Label>("Body/VerticalGroup/ButtonDiscount/SaleImage/DiscountPercent").Text = $"{LevelEntrance.DiscountPercent}%";
        // Needs the index from FindBet. It also shows the price again, which RunTimers may have
        // worked out with the previous bet.
        ShowBet();
        ApplyMainSafeArea();
        // After ShowBet, because the lesson may show another bet than the stored one.
        TeachBet();
        ShowQuests();
    }

    void HideBubbles()
    {
        foreach (var bubble in (ReadOnlySpan<string>)["Body/ButtonPlus/Bubble", "Body/VerticalGroup/ButtonBuff/Bubble", "Body/VerticalGroup/ButtonDiscount/Bubble"])
            Part(bubble).Active = false;
    }

    /// <summary>What will be taken: a ticket for each step of the bet as far as there are any, coins for the rest.</summary>
    void ShowPrice()
    {
        var bet = GetPlayXbtLevel();
        var free = dataMgr.GetPlayerItemCount(PlayerItemType.free);
        // Switched off first, since the path with enough tickets returns before the discount is
        // looked at.
        Discount.Active = false;
        CostText.Node.Active = true;
        (FreeGo.Active, CoinsGo.Active) = (free >= bet, free < bet);
        CostText.Text = free >= bet ? LocalizationUtility.Get("ui_briefing_cost_free") : free is 0 ? LocalizationUtility.Get("ui_briefing_cost")
            : string.Format(LocalizationUtility.Get("ui_briefing_cost_tickets"), free);
        if (free >= bet)
        {
            FreeText.Text = bet.ToString();
            return;
        }
        // Tickets cover whole steps. With a bet of 4, one ticket and a level cost of 100, three
        // steps remain and the price is 300; reduced is what GetPrice asks for the same bet.
        var (price, reduced) = (dataMgr.GetLevelCost(false) * (bet - free), LevelEntrance.GetPrice(bet));
        Discount.Active = reduced < price;
        CoinsText.Text = LocalizationUtility.GetFormatNumber(price);
        DiscountText.Text = LocalizationUtility.GetFormatNumber(reduced);
        // Only the label with the amount to be paid may turn red; with a discount the old price
        // beside it keeps its colour.
        ShowWhetherEnough(Discount.Active ? DiscountText : CoinsText, reduced);
        CoinsGo.LocalPosition = Discount.Active ? besideDiscount : alone;
    }

    void ShowWhetherEnough(Label text, int price)
    {
        // Both labels get the normal colour back first, or a red from a dearer bet would stay
        // after the player has lowered it.
        CoinsText.Color = DiscountText.Color = enough ??= CoinsText.Color;
        if (price > dataMgr.GetPlayerItemCount(PlayerItemType.coins)) text.Color = Color.Red;
    }

    protected override void OnUpdate()
    {
        RunTimers();
        RunQuests();
        bubbles.Run(App.Clock.Delta);
        // Fitted again only when the safe area has changed, for instance when the screen is
        // turned.
        if (GetSafeArea() != lastSafeArea) ApplyMainSafeArea();
    }

    void RunTimers()
    {
        (buffTime, discountTime) = (dataMgr.GetTimeToBuff(), dataMgr.GetDiscountActive() ? dataMgr.GetTimeToDiscount() : 0);
        // The buttons follow their timers: a time of 0 hides them, and an inactive discount counts
        // as 0.
        BuffButton.Active = buffTime > 0;
        if (buffTime > 0) SetTime(BuffText, buffTime);
        DiscountButton.Active = discountTime > 0;
        if (discountTime > 0) SetTime(DiscountTimeText, discountTime);
        else if (!updateUi)
        {
            updateUi = true;
            // Before ShowPrice, so that the price is worked out with the discount already ended.
            dataMgr.SetDiscountInactive();
            ShowPrice();
        }
    }

    static void SetTime(Label label, int seconds) => label.Text = LocalizationUtility.GetTimeLabel(seconds);

    public void AddBubbleMoveInfo() => bubbles.Show(Part("Body/VerticalGroup/ButtonBuff/Bubble").GetOrAdd<Group>());

    public void AddBubbleMoveInfoDiscount() => bubbles.Show(Part("Body/VerticalGroup/ButtonDiscount/Bubble").GetOrAdd<Group>());

    public void OnPlay()
    {
        if (isPlayed) return; // two fingers must not pay twice
        isPlayed = true;
        var request = matchMgr.ShowGame();
        request.play_level_xbt = GetPlayXbtLevel();
        request.piggy_bank_enable = !dataMgr.IsPlayerPiggiBankBuy() && !dataMgr.IsPlayerPiggiBankFull() && dataMgr.GetPlayerPiggiBankEndDeltaTime() > 0;
        request.is_xbt_tutor = isXbtTutor;
        // With 4 stored and 2 shown, the 4 stays; with 1 stored and 2 shown, as a lesson can leave
        // it, the 2 is stored.
        if (GetPlayXbtLevel() > dataMgr.GetXbt()) KeepBet(); // too few coins today don't lower it for good
        // Comes after KeepBet, so that a raised bet is part of what is saved.
        dataMgr.SaveData();
        wndMgr.CloseWindow(wndId);
    }
}
