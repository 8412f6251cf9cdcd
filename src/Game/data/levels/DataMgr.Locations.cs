/*
 * Tracks which place the player is in, how far along its level slots he is, and which place waits
 * for download. Places are rows of CSVStageData, numbered from 0, and each leads to a table of
 * level slots through GetStagePath and GetLevelData. The position consists of play_location,
 * placement_index and placement_cycle in the general info; moving to another place through
 * SetPlayerPlayLoc starts the last two anew. Lookups for the current place fall back to an
 * existing or built-in row when the location is out of range.
 */
namespace Korva.Utilites;

partial class DataMgr
{
    public int GetPlayerLoc() => GetPlayerGeneralInfo().play_location;

    /// <summary>A place whose content is still to be downloaded; 0 for none.</summary>
    public int GetPlayerLoadLoc() => GetPlayerGeneralInfo().load_location;

    public void ResetPlayerLoadLoc() => GetPlayerGeneralInfo().load_location = 0;

    /// <summary>
    /// A negative index changes nothing. One past the end stores the last place and still returns
    /// false: with 10 places, 12 stores 9. While the table of places is empty there is no upper
    /// limit.
    /// </summary>
    public bool SetPlayerLoadLoc(int index)
    {
        if (index < 0) return false;

        var last = GetLocationCount() - 1;
        var isBeyond = last >= 0 && index > last;
        GetPlayerGeneralInfo().load_location = isBeyond ? last : index;
        return !isBeyond;
    }

    public bool SetPlayerPlayLoc(int index)
    {
        if (index < 0) return false;

        var last = GetLocationCount() - 1;
        var isBeyond = last >= 0 && index > last;
        GetPlayerGeneralInfo().play_location = isBeyond ? last : index;
        // Only an accepted index clears the progress; a clamped one keeps it. Setting the place
        // the player is already in clears it as well.
        if (!isBeyond) ClearPlayerDataOnNextLoc();
        return !isBeyond;
    }

    public void ClearPlayerDataOnNextLoc()
    {
        var player = GetPlayerGeneralInfo();
        player.placement_index = 0;
        // Cycle 0 marks the first pass, in which slots with fixed levels are included; in the last
        // place a higher cycle would mean the endless cycle.
        player.placement_cycle = 0;
    }

    public int GetLocationCount() => GetCSVTable<CSVStageData>().Length;

    public bool IsPlayerNextLocExists() => GetPlayerLoc() < GetLocationCount() - 1;

    public int GetLocationCompleteRewad() => GetPlayerStageData().reward;
    public string GetLocationBundleName() => GetPlayerStageData().bundle_name;
    public WwiseName GetLocationAmbience() => GetPlayerStageData().ambience;

    /// <summary>Every level of the place is won and there is a next place.</summary>
    public bool IsEndPlacementSwitchToNext() =>
        IsPlayerNextLocExists() && GetPlayerPlacementIndex() >= GetLevelData(GetStagePath()).Length;

    public void GetStageProgressValues(out int cur, out int count)
    {
        count = GetLevelData(GetStagePath()).Length;
        // In the endless cycle the index counts slots of another table, so the place is simply
        // shown as full. Before that, the index may reach past the last slot and is capped.
        cur = IsEndLocationsCycle() ? count : Math.Min(GetPlayerPlacementIndex(), count);
    }

    public void AddPlayerLevelIndex() => GetPlayerGeneralInfo().placement_index++;
    public int GetPlayerPlacementIndex() => GetPlayerGeneralInfo().placement_index;

    /// <summary>Puts the player before a slot of the place, as if he had won everything up to there.</summary>
    public void SetPlayerLevelIndex(int index)
    {
        GetPlayerGeneralInfo().placement_index = index;
        // Relies on the place being set already. With places of 10 and 20 slots behind him, index
        // 5 gives 35 won levels.
        GetPlayerGeneralInfo().player_level = index + GetPrewLocationStageCount();
    }

    /// <summary>Level slots of all places before the player's.</summary>
    public int GetPrewLocationStageCount()
    {
        var sum = 0;
        // The cap keeps a location past the end of the table from counting places that don't
        // exist.
        for (var i = 0; i < Math.Min(GetPlayerLoc(), GetLocationCount()); i++) sum += GetLevelData(GetStagePath(i)).Length;
        return sum;
    }

    public string GetStagePath(int index)
    {
        var stages = GetCSVTable<CSVStageData>();
        // An index outside the table gives an empty path, whereas the overload for the player's
        // place falls back to a row.
        return index >= 0 && index < stages.Length ? MainTables.OfStage(stages[index]) : "";
    }

    public string GetStagePath() => MainTables.OfStage(GetPlayerStageData());

    public CSVStageData GetPlayerStageData()
    {
        var stages = GetCSVTable<CSVStageData>();
        var location = GetPlayerLoc();
        if (location >= 0 && location < stages.Length) return stages[location];
        // Any location outside the table, a negative one included, is treated as the last place.
        if (stages.Length > 0) return stages[^1];

        App.Log.Error($"can't get player stage data playlocation={location}, level array length={stages.Length}");
        return new CSVStageData { bundle_name = "Loc01", level_table = "L001" };
    }

    /// <summary>The level slots of a place; an unknown place gives those of the first.</summary>
    public CSVPlacementData[] GetLevelData(string path) =>
        GetTableIndex(path) >= 0 ? GetCSVTable<CSVPlacementData>(path) : GetCSVTable<CSVPlacementData>();
}
