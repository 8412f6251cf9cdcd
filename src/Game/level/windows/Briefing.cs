/// <summary>Before a level: its number, the bet, and what the entry costs.</summary>
public sealed partial class Briefing : BaseWindow
{
    const int WinsBeforeX2 = 22, WinsBeforeX4 = 26;

    static readonly Vector3 alone = new(0f, -570f, 0f), besideDiscount = new(-140f, -570f, 0f); // places of the price

    Node coins_go => field ??= Part("Body/Coins");
    Node discount_go => field ??= Part("Body/Coins/Discount");
    Node free_go => field ??= Part("Body/Free");
    Node buff_go => field ??= Part("Body/VerticalGroup/ButtonBuff");
    Node discount_btn_go => field ??= Part("Body/VerticalGroup/ButtonDiscount");
    Node cost_go => field ??= Part("Body/Cost");
    Label cost_text => field ??= Part<Label>("Body/Cost");
    Label coins_text => field ??= Part<Label>("Body/Coins/Price");
    Label discount_text => field ??= Part<Label>("Body/Coins/Discount/Price");
    Label free_text => field ??= Part<Label>("Body/Free/TextCount");
    Label buff_text => field ??= Part<Label>("Body/VerticalGroup/ButtonBuff/BuffTime");
    Label discount_time_text => field ??= Part<Label>("Body/VerticalGroup/ButtonDiscount/DiscountTimer");
    HintBubbles bubbles = new();
    Color? enough; // the price as long as the purse can pay it
    int buff_time, discount_time;
    bool is_xbt_tutor, update_ui, is_played;

    // Every time it is shown: a window in front of it may have changed what it tells.
    public override void Init(bool fistTime)
    {
        (bubbles, update_ui) = (new(), false);
        HideBubbles();
        RunTimers(); // a discount that is over must not count for the bet
        FindBet();
        Part<Label>("Body/TextNumber").Text = (dataMgr.GetPlayerWinLevel() + 1).ToString();
        Part<Label>("Body/VerticalGroup/ButtonDiscount/SaleImage/DiscountPercent").Text = $"{LevelEntrance.DiscountPercent}%";
        ShowBet();
        ApplyMainSafeArea();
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
        discount_go.Active = false;
        cost_go.Active = true;
        (free_go.Active, coins_go.Active) = (free >= bet, free < bet);
        cost_text.Text = free >= bet ? LocalizationUtility.Get("ui_briefing_cost_free") : free is 0 ? LocalizationUtility.Get("ui_briefing_cost")
            : string.Format(LocalizationUtility.Get("ui_briefing_cost_tickets"), free);
        if (free >= bet)
        {
            free_text.Text = bet.ToString();
            return;
        }
        var (price, reduced) = (dataMgr.GetLevelCost(false) * (bet - free), LevelEntrance.GetPrice(bet));
        discount_go.Active = reduced < price;
        coins_text.Text = LocalizationUtility.GetFormatNumber(price);
        discount_text.Text = LocalizationUtility.GetFormatNumber(reduced);
        ShowWhetherEnough(discount_go.Active ? discount_text : coins_text, reduced);
        coins_go.LocalPosition = discount_go.Active ? besideDiscount : alone;
    }

    void ShowWhetherEnough(Label text, int price)
    {
        coins_text.Color = discount_text.Color = enough ??= coins_text.Color;
        if (price > dataMgr.GetPlayerItemCount(PlayerItemType.coins)) text.Color = Color.Red;
    }

    protected override void OnUpdate()
    {
        RunTimers();
        RunQuests();
        bubbles.Run(App.Clock.Delta);
        if (GetSafeArea() != last_safe_area) ApplyMainSafeArea();
    }

    void RunTimers()
    {
        (buff_time, discount_time) = (dataMgr.GetTimeToBuff(), dataMgr.GetDiscountActive() ? dataMgr.GetTimeToDiscount() : 0);
        buff_go.Active = buff_time > 0;
        if (buff_time > 0) SetTime(buff_text, buff_time);
        discount_btn_go.Active = discount_time > 0;
        if (discount_time > 0) SetTime(discount_time_text, discount_time);
        else if (!update_ui)
        {
            update_ui = true;
            dataMgr.SetDiscountInactive();
            ShowPrice();
        }
    }

    static void SetTime(Label label, int seconds) => label.Text = LocalizationUtility.GetTimeText(seconds);

    public void AddBubbleMoveInfo() => bubbles.Show(Part("Body/VerticalGroup/ButtonBuff/Bubble").GetOrAdd<Group>());

    public void AddBubbleMoveInfoDiscount() => bubbles.Show(Part("Body/VerticalGroup/ButtonDiscount/Bubble").GetOrAdd<Group>());

    public void OnPlay()
    {
        if (is_played) return; // two fingers must not pay twice
        is_played = true;
        var request = matchMgr.ShowGame();
        request.play_level_xbt = GetPlayXbtLevel();
        request.piggy_bank_enable = !dataMgr.IsPlayerPiggiBankBuy() && !dataMgr.IsPlayerPiggiBankFull() && dataMgr.GetPlayerPiggiBankEndDeltaTime() > 0;
        request.is_xbt_tutor = is_xbt_tutor;
        if (GetPlayXbtLevel() > dataMgr.GetXbt()) KeepBet(); // a purse that is too small today doesn't lower it for good
        if (buff_time > 0) dataMgr.SetBuffActive();
        else dataMgr.SetBuffInactive(); // a lost level leaves the mark of its own hour
        dataMgr.SaveData();
        wndMgr.CloseWindow(wndId);
    }
}
