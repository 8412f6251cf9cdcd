/*
 * Finds the level slot for a position on the map and tells the caller when that position has run
 * over. GetPlacementData chooses among three cases: the endless cycle is running, it begins now,
 * or the player is still within a place. The first two read the EndPlacement table, the third the
 * table of the place. An index past the end yields the first slot together with isNextCycle, and
 * storing the new position is left to the caller.
 */
namespace Korva.Utilites;

partial class DataMgr
{
    /// <summary>The slot of the map at an index. After the last slot of the last place an endless cycle begins.</summary>
    public bool GetPlacementData(string path, int cycle, int index, out bool isNextCycle, out bool isEndCycle, [NotNullWhen(true)] out CSVPlacementData? row)
    {
        isEndCycle = IsEndLocationsCycle();
        if (isEndCycle) return GetCyclePlacementData(index, out isNextCycle, out row);

        if (IsEndLocationsByNextIndex(index))
        {
            // The index ran past the last place, so the endless table starts at its first slot.
            // Both flags are set here, since the lookup of slot 0 reports no new cycle itself.
            var found = GetCyclePlacementData(0, out _, out row);
            isNextCycle = isEndCycle = true;
            return found;
        }
        return GetCurrentPlacementData(path, cycle, index, out isNextCycle, out row);
    }

    /// <summary>Later passes through a place leave its fixed levels out.</summary>
    public bool GetCurrentPlacementData(string path, int cycle, int index, out bool isNextCycle, [NotNullWhen(true)] out CSVPlacementData? row)
    {
        isNextCycle = false;
        var rows = GetLevelData(path);
        if (cycle > 0) rows = Replayed(rows);
        if (rows.Length > 0 && (index < 0 || index >= rows.Length))
        {
            // The pass after this one begins, so fixed levels drop out now. With 10 slots, 3 of
            // them fixed, index 10 in cycle 0 gives the first of the other 7.
            if (cycle == 0) rows = Replayed(rows);
            isNextCycle = true;
            index = 0;
        }
        // No row is left if the table is empty or a later pass has nothing but fixed levels.
        row = rows.Length > 0 ? rows[index] : null;
        return row is not null;
    }

    public bool GetCyclePlacementData(int index, out bool isNextCycle, [NotNullWhen(true)] out CSVPlacementData? row)
    {
        var rows = GetCSVTable<CSVPlacementData>(MainTables.EndPlacement);
        isNextCycle = rows.Length > 0 && (index < 0 || index >= rows.Length);
        row = rows.Length > 0 ? rows[isNextCycle ? 0 : index] : null;
        return row is not null;
    }

    public bool IsEndLocationsCycle()
    {
        var player = GetPlayerGeneralInfo();
        var last = GetLocationCount() - 1;
        // In the last place, any finished pass means the endless cycle; in earlier places a higher
        // cycle only replays the place.
        return player.play_location > last || player.play_location == last && player.placement_cycle > 0;
    }

    /// <summary>Every level of the last place is won.</summary>
    public bool IsMapComplete() => IsEndLocationsCycle() || IsEndLocationsByNextIndex(GetPlayerPlacementIndex());

    public bool IsEndLocationsByNextIndex(int nextIndex) =>
        GetPlayerLoc() == GetLocationCount() - 1 && nextIndex >= GetLevelData(GetStagePath()).Length;

    /// <summary>
    /// A slot with level_name 0 isn't tied to one level, so later passes can fill it with new ones.
    /// </summary>
    static CSVPlacementData[] Replayed(CSVPlacementData[] rows) => Array.FindAll(rows, row => row.level_name == 0);
}
