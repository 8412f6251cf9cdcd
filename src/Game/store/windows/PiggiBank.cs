/// <summary>The piggy bank: what it holds, how full it is, and what opens it.</summary>
public sealed partial class PiggiBank : PurchaseWindow
{
    /// <summary>
    /// Taken when the window opens, so that the reports name the category from before the purchase.
    /// </summary>
    int userCategory;
    bool openByPlayer, isEnabledToBuyMsg, isShowFullMsg, isLastChance, showLcOnInit;
    /// <summary>
    /// What the bank held when the window opened. The reports use this number, whatever the
    /// purchase does to the bank.
    /// </summary>
    int coins;
    bool isBankFullOnBuy;

    Label TimerText => field ??= Part<Label>("Timer/Text");

    protected override NoteAlternativePayment.ShowType ShowType => NoteAlternativePayment.ShowType.piggi_bank;

    /// <summary>The player asked for it; otherwise the game shows it. To be called before it opens, as those below.</summary>
    public void SetData(bool openByPlayer) => this.openByPlayer = openByPlayer;

    /// <summary>Tells that there is enough in it.</summary>
    public void ShowEnabledToBuyMSg() => isEnabledToBuyMsg = true;

    /// <summary>Tells that it is full.</summary>
    public void ShowFullMSg() => isShowFullMsg = true;

    /// <summary>Its time is over, and it can still be bought; also while it is open.</summary>
    /// <param name="showTip">It was open already.</param>
    public void ShowLastChance(bool showTip)
    {
        (isLastChance, showLcOnInit) = (true, !showTip);
        // Before the window has a body there are no parts to switch, and Init will call ShowTime
        // itself. With the window already open, only the display is refreshed and no tip follows.
        if (HasBody) ShowTime();
    }

    public static bool IsBankFull() => dataMgr.IsPlayerPiggiBankFull();

    public override void Init(bool fistTime)
    {
        if (!fistTime) return;
        userCategory = dataMgr.GetPlayerPurchaseUserCategory();
        coins = dataMgr.GetPlayerPiggiBankCoins();
        var config = dataMgr.GetCurrentPiggiBankConfig();
        // The order matters: ShowBank sets every part to its basic state, and ShowTime and then
        // TryShowFirstShowMsg change some of them for time and lesson.
        ShowBank(Body, coins, config, dataMgr.GetPiggyBankPresents());
        ShowTime();
        // Has to come before TryShowFirstShowMsg, which copies the text of ButtonBuy into its
        // lesson.
        foreach (var button in (ReadOnlySpan<string>)["ButtonBuy", "ButtonLockBuy"]) InitBuyLabel(Part<Label>(button + "/Text"));
        // Only one piece of news is told, the weightiest first: a bank marked both full and ready
        // tells only that it is full. With -1 there is none.
        var news = isShowFullMsg ? LessonId.PiggyFull
            : isEnabledToBuyMsg ? LessonId.PiggyReady
            : showLcOnInit ? LessonId.PiggyLastChance
            : -1;
        // On the first opening the news follows the lesson as its next_id, so it is opened
        // directly only on later ones.
        if (!TryShowFirstShowMsg(config.min_enabled_to_buy, news) && news > 0) wndMgr.OpenTips(news);
        if (openByPlayer) SendOpenAnalytic();
    }

    static void InitBuyLabel(Label text)
    {
        text.Text = "$0";
        ShowPrice(text, "piggybank");
    }

    void ShowTime()
    {
        var isOver = dataMgr.GetPlayerPiggiBankEndDeltaTime() <= 0;
        Part("LastChance").Active = isLastChance;
        Part("Timer").Active = !isOver;
        // Time alone doesn't end it: a bank that can still be bought keeps its buttons after the
        // timer has run out, and so does one already bought.
        Part("Over").Active = isOver && !dataMgr.IsPlayerPiggiBankEnabledToBuy() && !dataMgr.IsPlayerPiggiBankBuy();
        if (Part("Over").Active) Part("ButtonLockBuy").Active = Part("closeBotton").Active = Part("Hungry").Active = false;
    }

    /// <summary>Explains the bank the first time that it opens, and then tells the news. Usually it can't be bought yet.</summary>
    bool TryShowFirstShowMsg(int enough, int news)
    {
        var isFirst = !dataMgr.IsPlayerPiggiBankShowedFirstMsg();
        var isOnlyShown = isFirst && !dataMgr.IsPlayerPiggiBankEnabledToBuy();
        Part("closeBotton").Active = isOnlyShown; // sic
        // The first time, with too little in the bank, both buy buttons and the hungry sign give
        // way to closeBotton. If there is enough already, the lesson comes all the same, but
        // ButtonBuy stays.
        if (isOnlyShown) Part("ButtonBuy").Active = Part("ButtonLockBuy").Active = Part("Hungry").Active = false;
        if (!isFirst) return false;

        if (CustomTipsData.GetTipsData(LessonId.PiggyBank) is { } lesson)
        {
            (lesson.enable_custom_message, lesson.next_id) = (true, news);
            lesson.custom_body_message = LocalizationUtility.GetFormatKey("piggy.notification.start.desc", LocalizationUtility.GetFormatNumber(enough), Part<Label>("ButtonBuy/Text").Text);
            var tips = wndMgr.CreateWindow<CustomTips>(WndType.tips, "Tips");
            tips.SetTipsData(lesson);
            // Marked as shown only when the tips are completed; if they are cut short, the lesson
            // comes again at the next opening.
            tips.OnCompleteAction = static () => dataMgr.SetPlayerPiggiBankShowedFirstMsg(true);
        }
        return true;
    }

    protected override void OnUpdate()
    {
        RunTimerText(TimerText, dataMgr.GetPlayerPiggiBankEndDeltaTime());
        // Fires once when the time runs out: ShowTime hides the timer, and with it this text, so
        // the check fails from the next frame on.
        if (TimerText.Node.ActiveInTree && dataMgr.GetPlayerPiggiBankEndDeltaTime() <= 0) ShowTime();
        base.OnUpdate();
    }

    public void OnBuy()
    {
        // Too few coins lead to a tip instead of a purchase. If the tables have no tier
        // "piggybank", no purchase begins.
        if (!dataMgr.IsPlayerPiggiBankEnabledToBuy()) wndMgr.OpenTips(LessonId.PiggyOpens);
        else if (dataMgr.TryGetTier("piggybank", out var tier))
        {
            // Noted before the purchase starts, since the report is sent only afterwards, when the
            // bank may no longer be full.
            isBankFullOnBuy = IsBankFull();
            InitPurchase(tier.id);
        }
    }

    protected override void SendInAppAnalytic(Purchase purchase)
    {
        ReportAction(purchase.Id, userCategory, "PiggiBank", "other");
        var config = dataMgr.GetCurrentPiggiBankConfig();
        // Reports the player's coins less what the bank held at opening: with 12000 and 8960 that
        // is 3040.
        analyticMgr.D2DPiggiBankBuy(Level.loc_level_index + 1, Level.level_table_id, Coins - coins, 0, config.max_coins, Days, coins,
            isBankFullOnBuy ? 1 : 0, userCategory, isBankFullOnBuy ? 1 : 0);
        ReportGoods(purchase.Id, purchase.Goods);
    }

    /// <summary>
    /// Needs the coins and the category that Init has read, so it is called at Init's end, and only
    /// when the player opened the bank himself.
    /// </summary>
    void SendOpenAnalytic() => analyticMgr.D2DPiggiBankOpen(Level.loc_level_index + 1, Level.level_table_id, Coins, 0,
        dataMgr.GetCurrentPiggiBankConfig().max_coins, Days, coins, userCategory);

    /// <summary>How long a bank stays.</summary>
    static int Days => GlobalUtilites.GetTotalDays(Outside.ServerValue(PVServerPropertyType.piggybank_duration_) * 60);
}
