// What happens when the player minimises the window, comes back, or closes it.
partial class WorldMgr
{
    const int LeastWait = 300; // seconds; nobody has to be reminded of less
    const int OfferWarning = 50400; // seconds before an offer ends
    static readonly TimeSpan morning = TimeSpan.FromHours(9), noon = TimeSpan.FromHours(12), midnight = new(23, 59, 59);

    readonly List<NotifiactionInfo> notifPool = [];
    bool isAway;

    public void OnApplicationPause(bool pause)
    {
        isAway = pause;
        if (pause)
        {
            dataMgr.SetApplicationPlayTime();
            dataMgr.AddAFSessionTime();
            dataMgr.SaveExternalLocalData();
            SendLocalNotification();
            return;
        }
        dataMgr.SkipRest();
        dataMgr.PrepareSessionAfterPause();
        ClearNotifications();
        notifPool.Clear();
        TellOfReminder();
    }

    /// <summary>Reports that a reminder has opened the game or brought the player back to it, once.</summary>
    public static void TellOfReminder()
    {
        if (!GlobalUtilites.IsNewStartNotification()) return;
        analyticMgr.d2d_start_notification = GlobalUtilites.androidNotificationString;
        analyticMgr.StartFrom(analyticMgr.d2d_start_notification);
    }

    /// <summary>The window is being closed. What is asked for now is written before the program ends, see <see cref="DataProcessing.Destroy"/>.</summary>
    void OnApplicationQuit()
    {
        // a player who would lose something is asked first; closing the window a second time quits without an answer
        var isInPlay = !wndMgr.IsWndExists<Loading>();
        if (isInPlay && !isAway && !App.Device.IsShuttingDown && ConfirmQuit.Loss is not null && !wndMgr.IsWndExistsOrAsked<ConfirmQuit>())
        {
            ConfirmQuit.OpenOverAll();
            return;
        }
        if (isAway) dataMgr.SkipRest(); // all the rest was done when the window was minimised
        else OnApplicationPause(true);
        dataMgr.SaveData();
        if (isInPlay) App.Device.HasLastWords = static () => dataMgr.IsCopyUnderWay; // his other device goes on from it
        App.Device.Quit();
    }

    public void ClearNotifications() => GlobalUtilites.ClearNotifications();

    public void SendLocalNotification()
    {
        App.Log.Trace($"SendLocalNotification: IsDataReady: {dataMgr.IsDataReady()} IsLocalNotificationEnable: {dataMgr.IsLocalNotificationEnable()}");
        if (dataMgr.IsDataReady() && dataMgr.IsLocalNotificationEnable()) SendNotifications();
    }

    public void SendNotifications()
    {
        notifPool.Clear();
        var (now, today) = (App.Clock.Now, App.Clock.Now.Date);
        if (dataMgr.GetTimeToFreeCoins() is > LeastWait and var coins) Remind("push2", now.AddSeconds(coins));
        AddDailyReminders(today);
        AddEventReminder(now);
        if (dataMgr.IsPiggiBankNotification()) AddPiggyBankReminders(now, today);
        if (dataMgr.IsOfferStarted()) AddOfferReminders(now);

        notifPool.Sort(static (a, b) => a.date.CompareTo(b.date));
        CDebug.LogFormat("offer3 problem: send notifications {0}", notifPool.Count);
        GlobalUtilites.SendNotifications(notifPool);
    }

    void AddDailyReminders(DateTime today)
    {
        foreach (var days in (ReadOnlySpan<int>)[1, 2, 3, 4, 5, 6, 7, 14, 21]) Remind("push3", today.AddDays(days) + morning);
        if (!dataMgr.GetPlayerCanChangeCard()) return;
        for (var days = 1; days <= 7; days++) Remind("pushcardday", today.AddDays(days) + noon);
        Remind("pushcardday", today.AddDays(1) + noon);
        Remind("pushcardday", today.AddDays(1) + midnight);
    }

    void AddEventReminder(DateTime now)
    {
        var left = dataMgr.GetTLETime(TLEType.tle, out _, out _);
        if (left > 0 && dataMgr.GetTLETalismanTimeDelay(TLEType.tle) is > LeastWait and var delay && delay < left) Remind("notify1001", now.AddSeconds(delay));
    }

    void AddPiggyBankReminders(DateTime now, DateTime today)
    {
        foreach (var date in dataMgr.GetNextPiggiBankShedules()) Remind("notify_piggy1", date);
        var left = dataMgr.GetPlayerPiggiBankEndDeltaTime();
        if (left > 0 && dataMgr.IsPlayerPiggiBankFull())
            for (var days = 0; days <= 7; days++)
            {
                var day = today.AddDays(days) + noon;
                if (day >= now.AddSeconds(left)) break;
                if (day > now) Remind("notify_piggy2", day);
            }
        var untilLastChance = left - dataMgr.GetConstVal(ConstType.piggy_last_chance_time);
        if (untilLastChance > 0) Remind("notify_piggy3", now.AddSeconds(untilLastChance));
    }

    void AddOfferReminders(DateTime now)
    {
        AddOffer("notify_offer2", dataMgr.GetPlayerOffer2ToNextTime(), dataMgr.IsPlayerOffer2Buy(), dataMgr.GetNextOffer2Shedules());
        AddOffer("notify_offer3", dataMgr.GetPlayerOffer3ToNextTime(), dataMgr.IsPlayerOffer3Buy(), dataMgr.GetNextOffer3Shedules());

        void AddOffer(string key, int left, bool isBought, DateTime[] starts)
        {
            if (left > OfferWarning && !isBought) Remind(key + "_expiresoon", now.AddSeconds(left - OfferWarning));
            foreach (var date in starts) Remind(key + "_start_def", date);
        }
    }

    void Remind(string key, DateTime date) => notifPool.Add(new(key, date));
}

/// <param name="key">Of the text; the title's ends in "title".</param>
/// <param name="date">Local time.</param>
public readonly record struct NotifiactionInfo(string key, DateTime date); // sic
