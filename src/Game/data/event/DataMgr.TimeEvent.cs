/*
 * Leads the player through the levels of the timed event. GetTLELevelInfo builds the next level
 * from the play index and the count of extras used, both kept in the player's row of the event.
 * After play, OnTLEWinLevel moves the index on and clears the count, while OnTLELoseLevel raises
 * the count and leaves the index, so that the same level comes again.
 */
namespace Korva.Utilites;

partial class DataMgr
{
    /// <summary>
    /// With fewer wins IsTLEOpen stops before it asks for the time, so it doesn't enter a new run
    /// either.
    /// </summary>
    const int WinsBeforeEvent = 6;

    public PlayerTLEInfo GetPlayerTLEInfo(TLEType type) => events.Of(type);
    public void InitTLEInfo(PlayerTLEInfo info, int startTime) => EventBook.Begin(info, startTime);
    /// <summary>
    /// More than a read: when the running event isn't the stored one, the event book pays an owed
    /// grade reward and switches the player's row to that run.
    /// </summary>
    public int GetTLETime(TLEType type, out int start, out int stop) => events.GetTimeLeft(type, out start, out stop);

    /// <summary>The event runs, and the player has won enough to go there.</summary>
    public bool IsTLEOpen() => GetPlayerWinLevel() >= WinsBeforeEvent && GetTLETime(TLEType.tle, out _, out _) > 0
        && GetCSVTable<CSVTLELevelData>(MainTables.EventLevels).Length > 0;

    public int GetTLEPlayIndex(TLEType type) => GetPlayerTLEInfo(type).play_level_index;

    public void AddTLEPlayIndex(TLEType type)
    {
        var info = GetPlayerTLEInfo(type);
        info.play_level_index++;
        CDebug.LogFormat("TLE level index: add get {0}", info.play_level_index);
    }

    public int GetTLEPlayUsedExtra(TLEType type) => GetPlayerTLEInfo(type).level_extra_count;
    public void SetTLEPlayUsedExtra(int count, TLEType type) => GetPlayerTLEInfo(type).level_extra_count = count;

    public void OnTLEWinLevel()
    {
        SetTLEPlayUsedExtra(0, TLEType.tle);
        AddTLEPlayIndex(TLEType.tle);
        AddPlayerWin();
        interstitialLevelExit++;
    }

    public void OnTLELoseLevel()
    {
        SetTLEPlayUsedExtra(GetTLEPlayUsedExtra(TLEType.tle) + 1, TLEType.tle);
        AddPlayerLose();
        interstitialLevelExit++;
    }

    /// <summary>
    /// The index counts from 0, so with 20 rows the event is complete at 20, after the last win; an
    /// empty table counts as complete at once.
    /// </summary>
    public bool IsTLE1Complete(TLEType type) => GetTLEPlayIndex(type) >= GetCSVTable<CSVTLELevelData>(MainTables.EventLevels).Length;

    public bool IsTLE1TalismanLevelUp(int level) =>
        GetCSVTable<CSVTLELevelData>(MainTables.EventLevels) is var rows && level >= 0 && level < rows.Length && rows[level].talisman != 0;

    /// <summary>The event's next level; while its mechanic is new to the player, the lesson in its place.</summary>
    public LevelInfo GetTLELevelInfo()
    {
        var index = GetTLEPlayIndex(TLEType.tle);
        var info = new LevelInfo
        {
            loc_level_index = GetPlayerLoc(),
            placement_index = index,
            level_table = MainTables.EventLevels,
            level_table_id = GetLevelInfo().level_table_id,
            star_limit = 100,
            game_type = 1, // an event level, not one of the map
            change_level_index = true,
            change_level_type_index = true,
        };
        info.TakePrices(GetPlayerLevelData());

        var rows = GetCSVTable<CSVTLELevelData>(MainTables.EventLevels);
        var isListed = index >= 0 && index < rows.Length;
        if (!isListed) CDebug.LogFormat("LTE play level index={0}, table={1}", index, rows.Length);
        // Past the end the first row stands in: with 20 rows, index 20 gives row 0. An empty table
        // gives a blank row. In both cases isListed is false, which rules out a lesson.
        var row = isListed ? rows[index] : rows.Length > 0 ? rows[0] : new CSVTLELevelData();

        if (isListed && IsMechanicNew(row) && row.level_name_tips > 0)
        {
            info.level_num = row.level_name_tips;
            info.is_tutorial_level = true;
            info.extra_id = -1;
            // Each loss takes one extra away, down to none: a row with 3 gives 1 after two losses.
            info.extra_count = Math.Max(row.extra_count - GetTLEPlayUsedExtra(TLEType.tle), 0);
            return info;
        }

        info.level_num = row.level_name;
        info.extra_id = GetExtra(out info.extra_count, out info.fuu);
        CDebug.LogFormat("extra problem: extra_count={0}, fuu={1}", info.extra_count, info.fuu);
        return info;
    }

    bool IsMechanicNew(CSVTLELevelData row)
    {
        if (GetLevelTotalInfo(row.level_name, out var level)) return IsTipsLevelExists(level.field_info, out _);

        // Without the level's data its mechanic can't be judged, so it counts as known and the
        // event level itself is played.
        CDebug.LogFormat("LTE can't get level from total id={0}", row.level_name);
        return false;
    }
}
