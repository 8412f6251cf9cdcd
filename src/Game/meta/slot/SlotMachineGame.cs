/// <summary>The panel before the slot machine: spin, bet and chips.</summary>
public sealed partial class SlotMachineGame : BaseConsole
{
    const int premium_k = 2, MostBet = 3;
    const float tmbet = .25f, tmplay_down = .12f, tmplay_up = .25f; // seconds
    const float PressDepth = 45f, ChipsFallIn = .2f;
    const float StripeSeconds = 2f, StripeEndsAt = 1.2f;
    const float ChipsPlace = 1010f, ChipsRoom = 190f;

    Node center => field ??= Part("Center");
    Node button_play => field ??= Part("Center/ButtonPlay/Mask/Button");
    Node button_bet => field ??= Part("Center/ButtonBet/Mask/Button");
    Label bet_text => field ??= Part<Label>("Center/ButtonBet/Mask/Button/Text");
    Label chips_text => field ??= Part<Label>("Center/Chips/Text");
    ChipStack chips => field ??= new(Part("Center/Chips/Grid"));

    Node[] stripes = [];
    int xbet_num = 1;
    float tmplay = tmplay_down + tmplay_up, tm_bet_press = tmbet, tm_stripe = StripeSeconds;

    static SlotLocation? Machine => locMgr.GetCurrentLocObj<SlotLocation>();

    // ---- life ----

    public override void Init(bool fistTime)
    {
        base.Init(fistTime);
        if (!fistTime) return;
        stripes = [.. Enumerable.Range(1, MostBet).Select(bet => App.Resources.Template($"Windows/ToolTips/XBet{bet}")?.Create(center)).OfType<Node>()];
        InitBuy();
        RestackChips();
        ShowBet();
        SetSlotFormScale();
    }

    /// <summary>The panel stays on the machine, and the chips beside it on the screen.</summary>
    public void SetSlotFormScale()
    {
        if (!HasBody) return;
        var scale = wndMgr.GetPlaceScaleFactor();
        center.LocalScale = new(scale, scale, 1f);
        var aside = Math.Min(Screen.UnitsAcross / 2f / scale - ChipsRoom - ChipsPlace, 0f);
        foreach (var part in (ReadOnlySpan<string>)["Center/Chips/Tray", "Center/Chips/Grid"])
            Part(part).LocalPosition = Part(part).LocalPosition with { X = aside };
    }

    public override void ApplySafeArea(Area safe_rec) => last_safe_area = safe_rec; // it belongs to the machine, which fills the screen

    protected override void OnUpdate()
    {
        base.OnUpdate();
        var delta = App.Clock.Delta;
        RunButtons(delta);
        chips.Run(delta);
        RunStripe(delta);
        RunBuy();
    }

    // ---- spin ----

    public void OnPlayClick()
    {
        if (Machine is not { } machine || locMgr.IsNextLocation() || IsPressed) return;
        machine.LandPrize();
        if (machine.IsPlay() || mode != Mode.spin && !is_read) return;
        soundMgr.SendWwiseEvent(WwiseName.slot_button);
        if (machine.StartPlay())
        {
            SetChipsCount();
            chips.Take(xbet_num, dataMgr.GetPlayerItemCount(PlayerItemType.chips), dataMgr.GetPlayerItemCount(PlayerItemType.chips_premium));
        }
        else if (mode == Mode.sold_out) return;
        else OnBtnBuy();
        tmplay = 0f;
    }

    bool IsPressed => tmplay < tmplay_down + tmplay_up;

    void RunButtons(float delta)
    {
        if (IsPressed)
        {
            tmplay += delta;
            var down = tmplay < tmplay_down ? MathF.Sin(MathF.PI / 2f * tmplay / tmplay_down)
                : 1f - MathF.Sin(MathF.PI / 2f * Math.Min((tmplay - tmplay_down) / tmplay_up, 1f));
            button_play.LocalPosition = new(0f, -PressDepth * down, 0f);
        }
        if (tm_bet_press >= tmbet) return;
        tm_bet_press = Math.Min(tm_bet_press + delta, tmbet);
        button_bet.LocalPosition = new(0f, -PressDepth * MathF.Sin(MathF.PI * tm_bet_press / tmbet), 0f);
    }

    // ---- bet ----

    public void OnBetClick()
    {
        if (dataMgr.GetPlayerTotalChipsCount() == 0 || IsPressed || tm_bet_press < tmbet || Machine is not { } machine || machine.IsPlay()) return;
        soundMgr.SendWwiseEvent(WwiseName.slot_button);
        SetBet(xbet_num < GetMaxBet() ? xbet_num + 1 : 1);
        for (var i = 0; i < stripes.Length; i++) stripes[i].Active = i == xbet_num - 1;
        soundMgr.SendWwiseEvent(WwiseName.slot_stripe_appears);
        soundMgr.SendWwiseEvent(WwiseName.slot_stripe_disappears, StripeEndsAt, 0f);
        tm_stripe = tm_bet_press = 0f;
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
        if (xbet_num > GetMaxBet()) SetBet(1);
    }

    void SetBet(int bet)
    {
        xbet_num = bet;
        ShowBet();
        Machine?.SetXBet(bet);
    }

    void ShowBet() => bet_text.Text = $"x{xbet_num}";

    void RunStripe(float delta)
    {
        if (tm_stripe >= StripeSeconds) return;
        tm_stripe += delta;
        if (tm_stripe < StripeSeconds) return;
        foreach (var stripe in stripes) stripe.Active = false;
    }

    // ---- chips ----

    public void SetChipsCount() => chips_text.Text = LocalizationUtility.GetFormatNumber(dataMgr.GetPlayerTotalChipsCount());

    void RestackChips()
    {
        SetChipsCount();
        chips.PrepareChips(dataMgr.GetPlayerItemCount(PlayerItemType.chips), dataMgr.GetPlayerItemCount(PlayerItemType.chips_premium), ChipsFallIn);
    }
}
