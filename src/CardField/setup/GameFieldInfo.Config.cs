public sealed partial class GameFieldInfo
{
    public struct ComboInfoConfig
    {
        public ComboType type;
        public int card_count;
    }

    /// <summary>Everything about a level that its layout doesn't say. Filled by whoever starts the level.</summary>
    public struct Config
    {
        public struct PerkInfo
        {
            public CardModifier mod;
            public int proportion; // percent of half the field's cards
        }

        public int score_card, score_add_card;
        public int coins_card, coins_add_card; // for a card moved onto the hand, and the step for each card of the run
        public int coins_deck_card, coins_deck_card_add; // for the stock that is left at the win
        public int coins_modifier; // of a card with coins on it
        public int coins_level_reward;
        public int coins_combo_add_gold_200, coins_combo_jackpot_gold, coins_jackpot_1, coins_jackpot_2, coins_jackpot_3;
        public PerkInfo[]? perk_proportion_arr;
        public bool combo_enabled, star_combo_only, wild_enabled, undo_enabled, extra_enabled;
        public bool undo_tips_enabled, undo_tips_enabled_infinity, extra_tips_enabled;
        public int total_level_extra; // extra-card boosters that the game plan counts on
        public bool bot_no_editor_view; // played by a bot without a screen
        public int jackpot_size; // 0 to 3
        public int coins_count, wild_count, plus_count, chips_count; // rewards laid on cards at the start
        public int diff; // percent; 0 keeps the stock of the level file
        public int star_limit;
        public ComboInfoConfig[]? combo_len;
        public int level_plan, fuu;
        public bool is_piggy_bank;
        public int start_index; // how often this level was started before
        public bool is_editor;
    }

    internal Config config = new() { score_card = -1, coins_card = -1, perk_proportion_arr = [] };

    public void SetConfig(Config config)
    {
        if (config.perk_proportion_arr is null) LogError?.Invoke("perk problem: perk array is null");
        this.config = config;
        combos.SetConfig(config);
        tips.SetConfig(config);
        dealer.Plan.totalLevelExtra = config.total_level_extra;
    }

    public Config GetConfig() => config;
}
