/// <summary>The event's talisman: it has grown and gives a reward, or it shows when the next coins are ready.</summary>
public sealed class TLETalisman : BaseWindow
{
    public enum Mode { no_active_info, upgrade_reward }

    /// <summary>
    /// Must match the Grade1 to Grade4 nodes under Body, which ShowGrade looks up by number.
    /// </summary>
    const int Grades = 4;

    Node ActiveGo => field ??= Part("Body/Active");
    Node NoActiveGo => field ??= Part("Body/NoActive");
    Label TimerText => field ??= Part<Label>("Body/NoActive/TextTimer");
    /// <summary>
    /// Init chooses its layout by this, so it has to be set before Init runs. Open sets it on the
    /// window that CreateWindow returns.
    /// </summary>
    Mode wndMode;

    /// <returns>true: it opens, or is there already.</returns>
    public static bool Open(Mode mode)
    {
        // A talisman that is open or waiting keeps its mode: a second call with another one
        // changes nothing.
        if (!wndMgr.IsWndExists<TLETalisman>() && !wndMgr.IsActWndExists<TLETalisman>())
            wndMgr.CreateWindow<TLETalisman>(WndType.window, "TLE_Talisman").wndMode = mode;
        return true;
    }

    /// <summary>Reports coins that the event has given.</summary>
    public static void Report(string source, int coins)
    {
        var level = dataMgr.GetLevelInfo();
        analyticMgr.D2DCoinsGet(level.loc_level_index + 1, level.level_table_id, level.level_num, dataMgr.GetTLELevelInfo().placement_index + 1,
            dataMgr.GetXbt(), "TLE", source, "none", coins, dataMgr.GetPlayerItemCount(PlayerItemType.coins));
    }

    public override void Init(bool fistTime)
    {
        ShowGrade(dataMgr.GetTLETalismanLevel(TLEType.tle));
        var isReward = wndMode == Mode.upgrade_reward;
        (ActiveGo.Active, NoActiveGo.Active) = (isReward, !isReward);
        // A reward has the ribbon and ButtonClose, the countdown has the title and ButtonX. The
        // two sets are never shown together.
        Part("Ribbon").Active = Part("ButtonClose").Active = isReward;
        Part("Panel/Title").Active = Part("ButtonX").Active = !isReward;
        if (isReward) SetUpgradeRewardData();
        wndMgr.OfferLesson(LessonId.Talisman);
    }

    void ShowGrade(int grade)
    {
        // Grade 0 or one above 4 leaves them all hidden, and the check below returns before a node
        // that isn't there is looked up.
        for (var n = 1; n <= Grades; n++) Part($"Body/Grade{n}").Active = n == grade;
        if (grade is < 1 or > Grades) return;
        var shown = Part($"Body/Grade{grade}");
        // Grade 1 has no earlier grade to compare with, and grade 4 has no next one. So grade 2
        // fills Text with its growth, Text1 with the coins of grade 2 and Text2 with those of
        // grade 3, while grade 4 fills only Text.
        if (grade > 1)
            shown.Part<Label>("Text").Text = string.Format(LocalizationUtility.Get("talisman1002"), dataMgr.GetTLETalismanUbgradeDelta(TLEType.tle));
        if (grade == Grades) return;
        shown.Part<Label>("Text1").Text = LocalizationUtility.GetFormatNumber(dataMgr.GetTLETalismanFreeCoins(grade, TLEType.tle));
        shown.Part<Label>("Text2").Text = LocalizationUtility.GetFormatNumber(dataMgr.GetTLETalismanFreeCoins(grade + 1, TLEType.tle));
    }

    /// <summary>Books the coins before showing them.</summary>
    void SetUpgradeRewardData()
    {
        // The label shows the reward of the grade, whereas this is what was really booked now.
        // Zero means there was nothing to take, so neither a reward window nor a report follows.
        var coins = dataMgr.TakeTLETalismanGrade(TLEType.tle);
        Part<Label>("Body/Active/Coins/textCoin").Text = $"+{LocalizationUtility.GetFormatNumber(dataMgr.GetTLETalismanUbgradeReward(TLEType.tle))}";
        if (coins == 0) return;
        // The task is filled before the Reward window is created, so the coins are in place when
        // the window comes.
        wndMgr.CreateSlotRewardTask(RewardWndType.tle_upgrade_talisman)[PlayerItemType.coins] = coins;
        wndMgr.CreateWindow<Reward>(WndType.window);
        Report("Reward_Grade", coins);
    }

    protected override void OnUpdate()
    {
        // Only the countdown closes by itself, when the coins are ready. A reward stays until the
        // player closes it.
        if (wndMode != Mode.no_active_info) return;
        var left = dataMgr.GetTLETalismanTimeDelay(TLEType.tle);
        TimerText.Text = LocalizationUtility.GetTimeLabel(left);
        if (left <= 0) CloseWindow();
    }
}
