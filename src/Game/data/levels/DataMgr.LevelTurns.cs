namespace Korva.Utilites;

partial class DataMgr
{
    /// <summary>How many levels of this type were played since their list began anew.</summary>
    public int GetPlayerLevelIndexInfo(string type) => type.Length == 0 ? 0 : records.Row<PlayerLevelIndexInfo, string>(
        type, static (row, key) => row.level_type == key, static (row, key) => row.level_type = key).index;

    public void AddPlayerLevelIndexInfo(string type)
    {
        foreach (var row in GetDataTable<PlayerLevelIndexInfo>())
            if (row.level_type == type) row.index++;
    }

    public void ResetPlayerLevelIndexInfo(string type)
    {
        CDebug.LogFormat("play index problem: ResetPlayerLevelIndexInfo {0}", type);
        foreach (var row in GetDataTable<PlayerLevelIndexInfo>())
            if (row.level_type == type) row.index = 0;
    }

    /// <summary>Notes that a level was started, so that the next of its type follows. Lessons don't take turns.</summary>
    public void AddPlayerLevelTypeIndex(int level)
    {
        var type = Array.FindLast(GetCSVTable<CSVLevelsTotalData>(), row => row.id == level)?.field_info ?? "";
        if (type.Length > 0 && !type.Contains("tutorial")) AddPlayerLevelIndexInfo(type);
    }

    /// <summary>How many bought extra cards the next deck is planned with. One level past the end of the table has none.</summary>
    public int GetExtra(out int extraCount, out int fuu)
    {
        var player = GetPlayerGeneralInfo();
        CDebug.LogFormat("extra problem: index={0}, cycle={1}", player.extra_index, player.extra_cycle);

        var rows = ExtraRows(player.extra_cycle);
        var row = player.extra_index >= 0 && player.extra_index < rows.Length ? rows[player.extra_index] : new CSVExtra();
        extraCount = row.extra_count;
        fuu = row.fuu;
        return row.id;
    }

    public void AddPlayerExtraIndex()
    {
        var player = GetPlayerGeneralInfo();
        var rows = ExtraRows(player.extra_cycle);
        if (player.extra_cycle > 0)
        {
            CDebug.LogFormat("extra problem: --ADD-- cycle>0 BEFORE table={0}", GetCSVTable<CSVExtra>().Length);
            CDebug.LogFormat("extra problem: --ADD-- cycle>0 AFTER table={0}", rows.Length);
        }
        if (player.extra_index < rows.Length)
        {
            player.extra_index++;
            return;
        }
        player.extra_index = 0;
        player.extra_cycle++;
        CDebug.LogFormat("extra problem: --ADD-- add cycle new={0}", player.extra_cycle);
    }

    CSVExtra[] ExtraRows(int cycle)
    {
        var rows = GetCSVTable<CSVExtra>();
        return cycle > 0 ? Array.FindAll(rows, row => row.cycle) : rows;
    }
}
