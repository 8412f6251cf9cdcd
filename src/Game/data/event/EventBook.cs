using static Korva.Utilites.Outside;

namespace Korva.Utilites;

/// <summary>The event that runs for a limited time, and the talisman that pays coins during it.</summary>
public sealed class EventBook(PlayerTables records, GameTables tables, Purse purse)
{
    const int DefaultTalismanDelay = 3600; // seconds
    const int KeptRuns = 3;

    /// <summary>What the player has reached in the run that he saw last.</summary>
    public PlayerTLEInfo Of(TLEType type) => records.Row<PlayerTLEInfo, int>(
        (int)type, static (row, key) => row.tle_type == key, static (row, key) => row.tle_type = key);

    /// <summary>What the talisman pays in the player's place.</summary>
    public CSVTLETalismanData? Talisman => tables.RowOfPlace<CSVTLETalismanData>(records.General.play_location);

    public static void Begin(PlayerTLEInfo info, int startTime)
    {
        CDebug.LogFormat("tle complete problem: init old_time={0}, new_time={1}", info.start_time, startTime);
        info.start_time = startTime;
        info.play_level_index = info.level_extra_count = info.last_time_talisman = info.talisman_level = 0;
        info.is_complete = info.is_talisman_upgrade_reward = false;
    }

    /// <summary>Seconds left of the running event; 0 between two runs. Each run begins anew.</summary>
    /// <param name="start">Of the first run that isn't over, like <paramref name="stop"/>; 0 when none is left.</param>
    public int GetTimeLeft(TLEType type, out int start, out int stop)
    {
        foreach (var row in tables.Get<CSVTLESchedule>())
        {
            if (row.tle_type != type || !OfferCalendar.TryReadDay(row.date_start, out var firstDay) || !OfferCalendar.TryReadDay(row.date_stop, out var lastDay)) continue;

            (start, stop) = (GlobalUtilites.ToUnix(firstDay), GlobalUtilites.ToUnix(lastDay.AddDays(1)));
            if (stop <= Now) continue;
            if (Now < start) return 0;

            if (Of(type).start_time != start) Enter(type, start);
            return stop - Now;
        }
        start = stop = 0;
        return 0;
    }

    /// <summary>
    /// Switches to another run. When a clock that was ahead is set right, this may be an earlier one, so the last few are kept: nothing is lost, and
    /// nothing is paid twice.
    /// </summary>
    void Enter(TLEType type, int start)
    {
        TakeGrade(type); // whatever the last run still owes
        var runs = records.Get<PlayerTLEInfo>();
        var run = Array.Find(runs, run => run.tle_type == (int)type && run.start_time == start);
        if (run is null)
        {
            run = new() { tle_type = (int)type };
            Begin(run, start);
        }
        records.Set<PlayerTLEInfo>([run, .. runs.Where(other => other != run && other.start_time > 0).Take(KeptRuns - 1)]);
    }

    /// <summary>Seconds until the talisman pays again.</summary>
    public int GetTalismanDelay(TLEType type) => Talisman is { } row ? Left(Of(type).last_time_talisman + row.delay) : DefaultTalismanDelay;

    /// <summary>What a grade of the talisman pays each time.</summary>
    public int GetTalismanCoins(int grade) => Talisman is not { } row ? 0 : grade switch
    {
        1 => row.coins_reward1,
        2 => row.coins_reward2,
        3 => row.coins_reward3,
        4 => row.coins_reward4,
        _ => 0,
    };

    /// <summary>What it pays once for having reached a grade.</summary>
    public int GetGradeCoins(int grade) => Talisman is not { } row ? 0 : grade switch
    {
        1 => row.coins_upgrade1,
        2 => row.coins_upgrade2,
        3 => row.coins_upgrade3,
        4 => row.coins_upgrade4,
        _ => 0,
    };

    /// <summary>Collects the talisman's coins.</summary>
    /// <returns>0 while it is still filling.</returns>
    public int TakeTalisman(TLEType type)
    {
        var coins = GetTalismanDelay(type) > 0 ? 0 : GetTalismanCoins(Of(type).talisman_level);
        if (coins == 0) return 0;

        purse.Add(PlayerItemType.coins, coins, refresh: false); // they fly to their counter first
        RestartTalisman(type);
        return coins;
    }

    /// <summary>Pays the reward for the grade that was reached last, once.</summary>
    public int TakeGrade(TLEType type)
    {
        var info = Of(type);
        if (!info.is_talisman_upgrade_reward) return 0;

        info.is_talisman_upgrade_reward = false;
        var coins = GetGradeCoins(info.talisman_level);
        purse.Add(PlayerItemType.coins, coins);
        return coins;
    }

    public void RestartTalisman(TLEType type) => Of(type).last_time_talisman = Now - 1;
}
