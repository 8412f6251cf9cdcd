namespace Korva.Utilites;

partial class DataMgr
{
    /// <summary>The slot of the map at an index. Behind the last slot of the last place begins an endless cycle.</summary>
    public bool GetPlacementData(string path, int cycle, int index, out bool is_next_cycle, out bool is_end_cycle, [NotNullWhen(true)] out CSVPlacementData? row)
    {
        is_end_cycle = IsEndLocationsCycle();
        if (is_end_cycle) return GetCyclePlacementData(index, out is_next_cycle, out row);

        if (IsEndLocationsByNextIndex(index))
        {
            var found = GetCyclePlacementData(0, out _, out row);
            is_next_cycle = is_end_cycle = true;
            return found;
        }
        return GetCurrentPlacementData(path, cycle, index, out is_next_cycle, out row);
    }

    /// <summary>Later passes through a place leave its fixed levels out.</summary>
    public bool GetCurrentPlacementData(string path, int cycle, int index, out bool is_next_cycle, [NotNullWhen(true)] out CSVPlacementData? row)
    {
        is_next_cycle = false;
        var rows = GetLevelData(path);
        if (cycle > 0) rows = Replayed(rows);
        if (rows.Length > 0 && (index < 0 || index >= rows.Length))
        {
            if (cycle == 0) rows = Replayed(rows);
            is_next_cycle = true;
            index = 0;
        }
        row = rows.Length > 0 ? rows[index] : null;
        return row is not null;
    }

    public bool GetCyclePlacementData(int index, out bool is_next_cycle, [NotNullWhen(true)] out CSVPlacementData? row)
    {
        var rows = GetCSVTable<CSVPlacementData>(MainTables.EndPlacement);
        is_next_cycle = rows.Length > 0 && (index < 0 || index >= rows.Length);
        row = rows.Length > 0 ? rows[is_next_cycle ? 0 : index] : null;
        return row is not null;
    }

    public bool IsEndLocationsCycle()
    {
        var player = GetPlayerGeneralInfo();
        var last = GetLocationCount() - 1;
        return player.play_location > last || player.play_location == last && player.placement_cycle > 0;
    }

    /// <summary>Every level of the last place is won.</summary>
    public bool IsMapComplete() => IsEndLocationsCycle() || IsEndLocationsByNextIndex(GetPlayerPlacementIndex());

    public bool IsEndLocationsByNextIndex(int next_index) =>
        GetPlayerLoc() == GetLocationCount() - 1 && next_index >= GetLevelData(GetStagePath()).Length;

    static CSVPlacementData[] Replayed(CSVPlacementData[] rows) => Array.FindAll(rows, row => row.level_name == 0);
}
