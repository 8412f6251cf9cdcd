using System.Globalization;

namespace Korva.Utilites;

partial class DataMgr
{
    const int AlmostADay = 86398; // seconds; two less than a day, since both clocks are cut to whole seconds

    /// <summary>
    /// A gift for each new day of the calendar. So that turning the device's clock on gives none, a day must also have
    /// passed on the server's clock or, without one, on the device's uptime.
    /// </summary>
    public bool IsDailyBonus()
    {
        var player = GetPlayerGeneralInfo();
        var daysPlayed = player.appstarttime < Now ? GlobalUtilites.GetTotalDays(Now) - GlobalUtilites.GetTotalDays(player.appstarttime) : 0;
        var isDue = Today > player.dailybonusday && daysPlayed > 0;
        return isDue && (player.dailybonusday == 0 || HasADayPassed());
    }

    /// <summary>Whether today continues the calendar without a gap.</summary>
    public bool IsDailyBonusNexDay()
    {
        var lastDay = GetPlayerGeneralInfo().dailybonusday;
        if (lastDay == 0) return false;
        if (ServerValue(PVServerPropertyType.dailyrewards_logic_) > 0) return true;
        return Today - lastDay == 1 && HasADayPassed();
    }

    public int GetDailyBonusCount() => GetPlayerGeneralInfo().dailybonuscount;
    public void AddDailyBonusCount() => GetPlayerGeneralInfo().dailybonuscount++;
    public void ResetDailyBonusCount() => GetPlayerGeneralInfo().dailybonuscount = 0;

    /// <summary>After a missed day the calendar goes back to the first day of its week.</summary>
    public int ResetDailyBonusCountToLastWeek() =>
        GetPlayerGeneralInfo().dailybonuscount = Math.Max(GetDailyBonusCount() / 7 * 7, 0);

    public void SetDailyBonusDay(int day)
    {
        var player = GetPlayerGeneralInfo();
        player.dailybonusday = day;
        player.dailybonus_prew_check_time = player.dailybonus_chek_time;
        player.dailybonus_prew_check_server_time = player.dailybonus_chek_server_time;
        player.dailybonus_chek_time = Uptime;
        player.dailybonus_chek_server_time = GetServerTime();
    }

    public void GetDailyBonusRewardData(int day, out PlayerItemType[] types, out int[] amounts)
    {
        var rewards = RowOfLocation<CSVDailyBonusData>()?.Rewards;
        ReadReward(rewards == null ? "" : rewards[day is >= 1 and <= 28 ? day - 1 : 0], out types, out amounts);
    }

    /// <summary>Does nothing: the developer's panel sets the day by other means.</summary>
    public void SetAIMGUIDailyBonusDay() { }

    // compared with the bonus before the last: the checks move on before a new pair is stored
    bool HasADayPassed()
    {
        var player = GetPlayerGeneralInfo();
        var serverTime = GetServerTime();
        if (player.dailybonus_prew_check_server_time >= 1 && serverTime >= 1)
            return serverTime - player.dailybonus_prew_check_server_time > AlmostADay;

        var isRestarted = player.dailybonus_prew_check_time < 1 || Uptime < player.dailybonus_prew_check_time;
        return isRestarted || Uptime - player.dailybonus_prew_check_time > AlmostADay;
    }

    /// <summary>The row of the player's place; the last one serves all later places.</summary>
    T? RowOfLocation<T>() where T : class
    {
        var rows = GetCSVTable<T>();
        var location = GetPlayerLoc();
        return rows.Length == 0 ? null : rows[location >= 0 && location < rows.Length ? location : ^1];
    }

    /// <summary>Reads "coins,300,wild,1".</summary>
    static void ReadReward(string text, out PlayerItemType[] types, out int[] amounts)
    {
        var parts = text.Split(',', StringSplitOptions.RemoveEmptyEntries);
        types = new PlayerItemType[parts.Length / 2];
        amounts = new int[parts.Length / 2];
        for (var i = 0; i < types.Length; i++)
        {
            if (!Enum.TryParse(parts[i * 2].Trim(), out types[i])) App.Log.Error($"unknown reward item [{parts[i * 2]}]");
            if (!int.TryParse(parts[i * 2 + 1].Trim(), NumberStyles.Integer, GameCulture.Numbers, out amounts[i]))
                App.Log.Error($"can't parse to int str={parts[i * 2 + 1]}");
        }
    }
}
