using System.Globalization;
using static Korva.Utilites.Outside;

namespace Korva.Utilites;

/// <summary>
/// A gift for each new day of the calendar. A day must also have passed on the server's clock or, without one, by the device's uptime, so that
/// setting the device's clock forward brings no gift.
/// </summary>
public sealed class DailyBonusBook(PlayerTables records, GameTables tables, ServerClock server)
{
    const int AlmostADay = Day - 2; // both clocks are cut to whole seconds
    const int DaysOfCalendar = 28, DaysOfWeek = 7;

    public bool IsDue
    {
        get
        {
            var player = records.General;
            var daysPlayed = player.appstarttime < Now ? GlobalUtilites.GetTotalDays(Now) - GlobalUtilites.GetTotalDays(player.appstarttime) : 0;
            var isDue = Today > player.dailybonusday && daysPlayed > 0;
            return isDue && (player.dailybonusday == 0 || HasADayPassed());
        }
    }

    /// <summary>Whether today continues the calendar without a gap.</summary>
    public bool IsNextDay
    {
        get
        {
            var lastDay = records.General.dailybonusday;
            if (lastDay == 0) return false;
            if (ServerValue(PVServerPropertyType.dailyrewards_logic_) > 0) return true;
            return Today - lastDay == 1 && HasADayPassed();
        }
    }

    /// <summary>After a missed day the calendar goes back to the first day of its week.</summary>
    public int BackToWeek() => records.General.dailybonuscount = Math.Max(records.General.dailybonuscount / DaysOfWeek * DaysOfWeek, 0);

    /// <summary>Takes today's gift: the calendar moves on, and the time until the next one counts from now.</summary>
    /// <returns>The day of the calendar, counted from 1.</returns>
    public int Take()
    {
        var day = (IsNextDay ? records.General.dailybonuscount : BackToWeek()) + 1;
        records.General.dailybonuscount = day >= DaysOfCalendar ? 0 : day;
        SetDay(Today);
        return day;
    }

    public void SetDay(int day)
    {
        var player = records.General;
        player.dailybonusday = day;
        player.dailybonus_prew_check_time = player.dailybonus_chek_time;
        player.dailybonus_prew_check_server_time = player.dailybonus_chek_server_time;
        player.dailybonus_chek_time = Uptime;
        player.dailybonus_chek_server_time = server.Now;
    }

    public void GetReward(int day, out PlayerItemType[] types, out int[] amounts)
    {
        var rewards = tables.RowOfPlace<CSVDailyBonusData>(records.General.play_location)?.Rewards;
        ReadReward(rewards is null ? "" : rewards[day is >= 1 and <= DaysOfCalendar ? day - 1 : 0], "daily bonus type arr and value arr not macth", out types, out amounts); // sic
    }

    /// <summary>Reads "coins,300,wild,1".</summary>
    /// <param name="mismatch">Told when an item has no amount; nothing of such a reward is given then.</param>
    public static void ReadReward(string text, string mismatch, out PlayerItemType[] types, out int[] amounts)
    {
        var parts = text.Split(',', StringSplitOptions.RemoveEmptyEntries);
        if (parts.Length % 2 != 0)
        {
            App.Log.Error(mismatch);
            parts = [];
        }
        types = new PlayerItemType[parts.Length / 2];
        amounts = new int[parts.Length / 2];
        for (var i = 0; i < types.Length; i++)
        {
            if (!Enum.TryParse(parts[i * 2].Trim(), out types[i])) App.Log.Error($"unknown reward item [{parts[i * 2]}]");
            if (!int.TryParse(parts[i * 2 + 1].Trim(), NumberStyles.Integer, GameCulture.Numbers, out amounts[i]))
                App.Log.Error($"can't parse to int str={parts[i * 2 + 1]}");
        }
    }

    // Compares with the bonus before the last, since SetDay moves the old times on before it stores new ones.
    bool HasADayPassed()
    {
        var player = records.General;
        var hasServerTime = player.dailybonus_prew_check_server_time >= 1 && server.Now >= player.dailybonus_prew_check_server_time; // its clock can be wrong, too
        if (hasServerTime) return server.Now - player.dailybonus_prew_check_server_time > AlmostADay;

        var isRestarted = player.dailybonus_prew_check_time < 1 || Uptime < player.dailybonus_prew_check_time;
        return isRestarted || Uptime - player.dailybonus_prew_check_time > AlmostADay;
    }
}
