/// <summary>Rewards of the 28 calendar days, a row for each place.</summary>
public sealed class CSVDailyBonusData
{
    public string reward1 = "", reward2 = "", reward3 = "", reward4 = "", reward5 = "", reward6 = "", reward7 = "",
        reward8 = "", reward9 = "", reward10 = "", reward11 = "", reward12 = "", reward13 = "", reward14 = "",
        reward15 = "", reward16 = "", reward17 = "", reward18 = "", reward19 = "", reward20 = "", reward21 = "",
        reward22 = "", reward23 = "", reward24 = "", reward25 = "", reward26 = "", reward27 = "", reward28 = "";

    public string[] Rewards =>
    [
        reward1, reward2, reward3, reward4, reward5, reward6, reward7, reward8, reward9, reward10, reward11, reward12,
        reward13, reward14, reward15, reward16, reward17, reward18, reward19, reward20, reward21, reward22, reward23,
        reward24, reward25, reward26, reward27, reward28,
    ];
}

/// <summary>Contents of the quest chest, a row for each place.</summary>
public sealed class CSVDailyQuestReward
{
    public string reward1 = "", reward2 = "", reward3 = "", reward4 = "", reward5 = "", reward6 = "";

    public string[] Rewards => [reward1, reward2, reward3, reward4, reward5, reward6];
}

/// <summary>A quest of the day; its key also names its text.</summary>
public sealed class CSVDailyQuestData
{
    public string Tier = "", questtype = "", questdescripions = "";
    public int count, reward;
    public DailyQuest image;
}

/// <summary>What a spin gives at each bet: spins follow the table, not chance.</summary>
public sealed class CSVSlotRewardOrder
{
    public int spin;
    public SlotRewardType xbet1, xbet2, xbet3;
}

/// <summary>Won levels at which spins are granted.</summary>
public sealed class CSVSlotShedule
{
    public int id, level;
}

public sealed class CSVAchievementData
{
    public AchievType achiev;
    internal string achivid_android = "", achivid_ios = "";

    public string id => achivid_android;
}
