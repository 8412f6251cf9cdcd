/// <summary>The panel before the slot machine: spin, bet and chips.</summary>
public sealed partial class SlotMachineGame : BaseConsole
{
    const int PremiumK = 2, MostBet = 3;
    const float TmBet = .25f, TmPlayDown = .12f, TmPlayUp = .25f; // seconds
    const float PressDepth = 45f, ChipsFallIn = .2f;
    const float StripeSeconds = 2f, StripeEndsAt = 1.2f;
    const float ChipsPlace = 1010f, ChipsRoom = 190f, MachineSide = 600f;

    Node Center => field ??= Part("Center");
    Node ButtonPlay => field ??= Part("Center/ButtonPlay/Mask/Button");
    Node ButtonBet => field ??= Part("Center/ButtonBet/Mask/Button");
    Label BetText => field ??= Part<Label>("Center/ButtonBet/Mask/Button/Text");
    Label ChipsText => field ??= Part<Label>("Center/Chips/Text");
    ChipStack Chips => field ??= new(Part("Center/Chips/Grid"));

    Node[] stripes = [];
    int xbetNum = 1;
    /// <summary>
    /// All three timers start at their end values, so no button counts as pressed and no stripe is
    /// waiting to be hidden until a click sets a timer back to 0.
    /// </summary>
    float tmPlay = TmPlayDown + TmPlayUp, tmBetPress = TmBet, tmStripe = StripeSeconds;

    static SlotLocation? Machine => locMgr.GetCurrentLocObj<SlotLocation>();

    // ---- life ----

    public override void Init(bool fistTime)
    {
        base.Init(fistTime);
        if (!fistTime) return;
        // A bet without a template is dropped by OfType, so this array can be shorter than
        // MostBet; loops over it go by its length.
        stripes = [.. Enumerable.Range(1, MostBet).Select(bet => App.Resources.Template($"Windows/ToolTips/XBet{bet}")?.Create(Center)).OfType<Node>()];
        InitBuy();
        RestackChips();
        ShowBet();
        SetSlotFormScale();
    }

    /// <summary>Keeps the panel on the machine, and the chips beside it on the screen. Without room for them their number has to do.</summary>
    public void SetSlotFormScale()
    {
        if (!HasBody) return;
        var scale = wndMgr.GetPlaceScaleFactor() * SlotLocation.MachineScale;
        Center.LocalScale = new(scale, scale, 1f);
        // Dividing by scale turns half the screen into panel units. The chips move only inwards,
        // hence the cap at 0. With a half width of 1100 they shift by -100, and their inner edge
        // at 1010 - 100 - 190 = 720 clears the machine's 600, so they stay visible. With 950 the
        // shift is -250, the edge 570, and tray and stack are hidden.
        var aside = Math.Min(Screen.UnitsAcross / 2f / scale - ChipsRoom - ChipsPlace, 0f);
        foreach (var part in (ReadOnlySpan<string>)["Center/Chips/Tray", "Center/Chips/Grid"])
        {
            Part(part).LocalPosition = Part(part).LocalPosition with { X = aside };
            Part(part).Active = ChipsPlace + aside - ChipsRoom >= MachineSide;
        }
    }

    public override float Scale => Center.LocalScale.X;

    public override void ApplySafeArea(Area safeRec) => lastSafeArea = safeRec; // it belongs to the machine, which fills the screen

    protected override void OnUpdate()
    {
        base.OnUpdate();
        var delta = App.Clock.Delta;
        RunButtons(delta);
        Chips.Run(delta);
        RunStripe(delta);
        RunBuy();
    }

    // ---- spin ----

    public void OnPlayClick()
    {
        // One tap either starts a spin or acts on the offer in the button. The press animation
        // doubles as a lock: for .37 seconds after an accepted tap, IsPressed turns further taps
        // away.
        if (Machine is not { } machine || locMgr.IsNextLocation() || IsPressed) return;
        machine.LandPrize();
        // IsPlay is asked only after LandPrize, so it sees the state which that call leaves.
        // IsOfferRead is reached only outside spin mode and has a side effect: a tap that comes
        // too early cuts the reading time back to at most .5 seconds.
        if (machine.IsPlay() || mode != Mode.spin && !IsOfferRead()) return;
        soundMgr.SendWwiseEvent(WwiseName.slot_button);
        if (machine.StartPlay())
        {
            SetChipsCount();
            Chips.Take(xbetNum, dataMgr.GetPlayerItemCount(PlayerItemType.chips), dataMgr.GetPlayerItemCount(PlayerItemType.chips_premium));
        }
        else if (mode == Mode.sold_out) return;
        else OnBtnBuy();
        tmPlay = 0f;
    }

    bool IsPressed => tmPlay < TmPlayDown + TmPlayUp;

    void RunButtons(float delta)
    {
        if (IsPressed)
        {
            tmPlay += delta;
            // A quarter sine takes the button down and another brings it up. At .06 seconds the
            // share is sin 45° = .71, about 32 units deep. Math.Min holds the last frame at
            // exactly 0, however long that frame was.
            var down = tmPlay < TmPlayDown ? MathF.Sin(MathF.PI / 2f * tmPlay / TmPlayDown)
                : 1f - MathF.Sin(MathF.PI / 2f * Math.Min((tmPlay - TmPlayDown) / TmPlayUp, 1f));
            ButtonPlay.LocalPosition = new(0f, -PressDepth * down, 0f);
        }
        if (tmBetPress >= TmBet) return;
        tmBetPress = Math.Min(tmBetPress + delta, TmBet);
        ButtonBet.LocalPosition = new(0f, -PressDepth * MathF.Sin(MathF.PI * tmBetPress / TmBet), 0f);
    }

    // ---- bet ----

    public void OnBetClick()
    {
        if (dataMgr.GetPlayerTotalChipsCount() == 0 || IsPressed || tmBetPress < TmBet || Machine is not { } machine || machine.IsPlay()) return;
        soundMgr.SendWwiseEvent(WwiseName.slot_button);
        // Steps up by one and wraps to 1 at the limit: with two chips of the played kind the bets
        // go 1, 2, 1.
        SetBet(xbetNum < GetMaxBet() ? xbetNum + 1 : 1);
        for (var i = 0; i < stripes.Length; i++) stripes[i].Active = i == xbetNum - 1;
        soundMgr.SendWwiseEvent(WwiseName.slot_stripe_appears);
        soundMgr.SendWwiseEvent(WwiseName.slot_stripe_disappears, StripeEndsAt, 0f);
        // Restarting tmStripe gives the new stripe its full two seconds, even if the one before
        // was still showing.
        tmStripe = tmBetPress = 0f;
        if (dataMgr.IsXbtBtnPressed()) return;
        dataMgr.SetXbtTipsPressed();
        dataMgr.SaveData();
    }

    /// <summary>As many chips as there are of the kind that is played now.</summary>
    public int GetMaxBet() => Math.Clamp(
        dataMgr.GetPlayerItemCount(PlayerItemType.chips_premium) is > 0 and var premium ? premium : dataMgr.GetPlayerItemCount(PlayerItemType.chips), 1, MostBet);

    /// <summary>A bet that the player can't pay any more falls back to one.</summary>
    public void CheckBet()
    {
        // The bet drops straight to 1, not to the highest that can be paid: 3 with two chips left
        // becomes 1.
        if (xbetNum > GetMaxBet()) SetBet(1);
    }

    void SetBet(int bet)
    {
        xbetNum = bet;
        ShowBet();
        Machine?.SetXBet(bet);
    }

    void ShowBet() => BetText.Text = $"x{xbetNum}";

    void RunStripe(float delta)
    {
        if (tmStripe >= StripeSeconds) return;
        tmStripe += delta;
        // Passed only in the frame that crosses StripeSeconds, so the stripes are switched off
        // once and then left alone.
        if (tmStripe < StripeSeconds) return;
        foreach (var stripe in stripes) stripe.Active = false;
    }

    // ---- chips ----

    public void SetChipsCount() => ChipsText.Text = LocalizationUtility.GetFormatNumber(dataMgr.GetPlayerTotalChipsCount());

    void RestackChips()
    {
        SetChipsCount();
        Chips.PrepareChips(dataMgr.GetPlayerItemCount(PlayerItemType.chips), dataMgr.GetPlayerItemCount(PlayerItemType.chips_premium), ChipsFallIn);
    }
}
