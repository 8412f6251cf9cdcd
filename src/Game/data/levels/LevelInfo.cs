namespace Korva.Utilites;

/// <summary>Everything that level play needs to start a level: which one, with what on the field and at what prices.</summary>
public struct LevelInfo
{
    public LevelInfo() { }

    /// <summary>The place on the map, the slot in its table and how often the table was played through.</summary>
    public int loc_level_index, placement_index, placement_cycle, level_start_count;
    /// <summary>In the endless cycle behind the last place: the slot and the place it was taken from; else 0 and −2.</summary>
    public int end_placement_index, end_placement_loc_index;
    public int select_level_index, level_type_index;
    public string level_table = "";
    public int level_table_id;
    public int extra_count, extra_id, fuu;
    /// <summary>The number of the level file.</summary>
    public int level_num;
    public int jackpot_size, wild_count, coins_count, plus_count, chips_count, diff;
    public GameFieldInfo.ComboInfoConfig[] combo_len = [];
    public int analytic_combo_len, level_data_length, selected_total_data_length, star_limit;
    public string level_type = "";
    public bool reset_level_index, change_level_index, reset_level_type_index, change_level_type_index;
    public int coins_jackpot_1, coins_jackpot_2, coins_jackpot_3, reward_level, coins_card_modifier, cost_level;
    public int card_extra1, card_extra2, card_extra3, wild, undo1, undo2, undo3;
    public int crescent;
    /// <summary>Filled while the level is played.</summary>
    public int tips_field_modifier, game_type, level_plan;
    public bool is_tutorial_level;

    /// <summary>Prices and rewards of the player's level.</summary>
    internal void TakePrices(CSVStageLevelData row)
    {
        (coins_jackpot_1, coins_jackpot_2, coins_jackpot_3) = (row.jackpot_1, row.jackpot_2, row.jackpot_3);
        (reward_level, coins_card_modifier, cost_level) = (row.reward_level, row.coins_card, row.cost_level);
        (card_extra1, card_extra2, card_extra3) = (row.card_extra1, row.card_extra2, row.card_extra3);
        (wild, undo1, undo2, undo3) = (row.wild, row.undo1, row.undo2, row.undo3);
    }
}
