/*
 * Works out everything about the next level of the map: its slot, its number, field extras,
 * prices, planned extra cards and paying combos. GetLevelInfo starts from the player's progress,
 * lets GetPlacementData find the slot, and then takes either the level the slot fixes or the next
 * one in turn of the slot's type. It leaves progress as it is and reports a needed restart through
 * reset_level_index and reset_level_type_index. GetPlayerLevelInfo calls it and carries those
 * restarts out, so it belongs to the actual start of a level.
 */
using System.Globalization;

namespace Korva.Utilites;

partial class DataMgr
{
    const string Regular = "regular";
    /// <summary>
    /// The first is for a slot that names no lengths, the second for a level without a slot.
    /// GetLevelComboLength hands out the shared array itself, so its result must not be written to.
    /// </summary>
    static readonly int[] slotCombos = [4, 5], defaultCombos = [4, 5, 6];

    /// <summary>The next level of the map. Only looks: a level is started with <see cref="GetPlayerLevelInfo"/>.</summary>
    public LevelInfo GetLevelInfo()
    {
        var player = GetPlayerGeneralInfo();
        var info = new LevelInfo
        {
            loc_level_index = player.play_location,
            placement_index = player.placement_index,
            placement_cycle = player.placement_cycle,
            level_start_count = GetPlayerLevelStartCount(),
            end_placement_loc_index = -2,
            level_table = GetStagePath(),
            level_type = Regular,
            change_level_index = true,
        };
        info.TakePrices(GetPlayerLevelData());

        var combos = defaultCombos;
        if (GetPlacementData(info.level_table, player.placement_cycle, player.placement_index, out var isNextCycle, out var isEndCycle, out var slot))
        {
            if (isNextCycle)
            {
                // The slot found is already the first of the next pass, so the info must match it.
                // With 40 slots and index 40 in cycle 0, the info says cycle 1, index 0, while the
                // player's record still says 40.
                info.placement_cycle++;
                info.placement_index = 0;
                info.reset_level_index = true;
            }
            if (isEndCycle)
            {
                // Read after the restart above, so that entering the endless cycle gives 0 and not
                // the index that ran past the last place.
                info.end_placement_index = info.placement_index;
                info.end_placement_loc_index = slot.parent_placement;
                // A slot of the endless cycle names the place it belongs to, and the level is
                // shown with that place's table.
                info.level_table = GetStagePath(slot.parent_placement);
            }
            TakeSlot(ref info, slot);
            combos = GetLevelComboLength(slot);
        }
        else
        {
            CDebug.Log("end placement problem: cant' get data");
            info.star_limit = 3;
        }

        // TakeSlot sets select_level_index above 0 when the slot fixes a level; such a level
        // doesn't use up a turn of its type.
        if (info.select_level_index > 0) info.level_num = info.select_level_index;
        else TakeNextOfType(ref info);

        info.is_tutorial_level = info.level_type.Contains("tutorial");
        CDebug.LogFormat("level info problem: is tutorial={0}, level_type={1}", info.is_tutorial_level, info.level_type);
        // Must follow the choice of the level, because it overwrites the type by which the level
        // was looked up, and the extras that TakeSlot filled in.
        if (info.is_tutorial_level) KeepToTheLesson(ref info);

        info.extra_id = GetExtra(out info.extra_count, out info.fuu);
        info.extra_count = Math.Max(info.extra_count, 0);
        TakeCombos(ref info, combos);
        CDebug.LogFormat("end placement problem: result level_num={0}", info.level_num);
        return info;
    }

    /// <summary>The next level of the map, about to start: a table that was played through begins anew.</summary>
    public LevelInfo GetPlayerLevelInfo()
    {
        var info = GetLevelInfo();
        if (info.reset_level_index)
        {
            // Brings the player's record in line with the info, which holds the new cycle and
            // index already.
            var player = GetPlayerGeneralInfo();
            player.placement_index = 0;
            player.placement_cycle++;
        }
        // The info was built with turn 0; without this the stored turn would stay past the end of
        // the list and the first level would come again.
        if (info.reset_level_type_index) ResetPlayerLevelIndexInfo(info.level_type);
        return info;
    }

    /// <summary>Combo lengths that pay; a part that isn't a number counts as 0.</summary>
    public static int[] GetLevelComboLength(CSVPlacementData slot)
    {
        var parts = slot.combo_len.Split(',', StringSplitOptions.RemoveEmptyEntries);
        // Text with nothing between its commas ends up here too. Otherwise each part gives one
        // entry, so "4, 5,x" becomes 4, 5, 0.
        if (parts.Length == 0) return slotCombos;

        return Array.ConvertAll(parts, part =>
        {
            if (int.TryParse(part.Trim(), NumberStyles.Integer, GameCulture.Numbers, out var length)) return length;

            App.Log.Error($"GMTable combo length error cant parse [{slot.combo_len}]");
            return 0;
        });
    }

    public bool GetLevelTotalInfo(int id, [NotNullWhen(true)] out CSVLevelsTotalData? row)
    {
        // The first row with the id wins.
        row = Array.Find(GetCSVTable<CSVLevelsTotalData>(), level => level.id == id);
        return row is not null;
    }

    void TakeSlot(ref LevelInfo info, CSVPlacementData slot)
    {
        // A slot without a type keeps the regular one set by GetLevelInfo.
        if (slot.level_type.Length > 0) info.level_type = slot.level_type;
        // Above 0 the slot fixes this level id; 0 and below leave the choice to the level type.
        info.select_level_index = info.selected_total_data_length = Math.Max(slot.level_name, 0);
        info.level_table_id = slot.id;
        info.star_limit = slot.star_limit;
        (info.jackpot_size, info.coins_count, info.plus_count) = (slot.jackpot, slot.coins, slot.cardplus);
        (info.wild_count, info.crescent) = (slot.wild, slot.crescent);
        info.chips_count = GetLevelChipsCount(slot);
    }

    /// <summary>Levels of one type are played in turn; a type without levels gives way to the regular ones.</summary>
    void TakeNextOfType(ref LevelInfo info)
    {
        var levels = LevelsOfType(info.level_type);
        if (levels.Length == 0)
        {
            info.level_type = Regular;
            levels = LevelsOfType(Regular);
        }

        var turn = GetPlayerLevelIndexInfo(info.level_type);
        info.level_num = 1;
        // With 12 levels the turns run from 0 to 11; turn 12 asks for a restart and plays the
        // first level again. If even the regular list is empty, this is skipped and level_num
        // stays 1.
        if (levels.Length > 0 && (turn < 0 || turn >= levels.Length))
        {
            info.reset_level_type_index = true;
            turn = 0;
        }
        else
        {
            info.change_level_type_index = true;
        }
        // The turn is a position in the filtered list, while level_num is the id of the row found
        // there.
        if (levels.Length > 0) info.level_num = levels[turn].id;
        info.level_type_index = turn;
    }

    /// <summary>
    /// The whole type must match, and table order decides the order of play.
    /// </summary>
    CSVLevelsTotalData[] LevelsOfType(string type) => Array.FindAll(GetCSVTable<CSVLevelsTotalData>(), level => level.field_info == type);

    /// <summary>Nothing on the field may distract from what a lesson shows.</summary>
    static void KeepToTheLesson(ref LevelInfo info)
    {
        info.level_type = "tutorial";
        info.chips_count = info.plus_count = info.wild_count = info.jackpot_size = info.coins_count = 0;
        info.star_limit = 100;
        // Lessons don't take turns, so the turn claimed by TakeNextOfType is withdrawn.
        info.change_level_type_index = false;
    }

    static void TakeCombos(ref LevelInfo info, int[] lengths)
    {
        info.combo_len = MatchMgr.GetComboInfo(lengths);
        info.analytic_combo_len = AnalyticMgr.GetUldaInt(lengths);
    }
}
