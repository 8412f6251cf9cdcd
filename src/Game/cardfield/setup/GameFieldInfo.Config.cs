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
        public bool bot_no_editor_view; // played by a bot with nobody looking
        public int jackpot_size; // 0 to 3
        public int coins_count, wild_count, plus_count, chips_count; // rewards laid on cards at the start
        public int diff; // percent; 0 keeps the stock of the level file
        public int star_limit;
        public ComboInfoConfig[]? combo_len;
        public int level_plan, fuu;
        public bool is_piggy_bank;
        public int start_index; // 0: started anew, above: started again
        public bool is_editor;
    }

    internal Config config;
    internal int score_card = -1, score_add_card;
    internal int coins_crad = -1, coins_add_crad; // sic: given names
    internal int coins_deck_card, coins_deck_card_add, coins_modifier, coins_level_reward;
    internal int coins_combo_add_gold_200, coins_combo_jackpot_gold, coins_jackpot_1, coins_jackpot_2, coins_jackpot_3;
    internal Config.PerkInfo[] perk_proportion_arr = [];
    internal bool combo_enabled, star_combo_only, wild_enabled, undo_enabled, extra_enabled;
    internal bool undo_tips_enabled, undo_tips_enabled_infinity, extra_tips_enabled;
    internal int total_level_extra;
    internal bool bot_no_editor_view;
    internal int jackpot_size, coins_count, wild_count, plus_count, chips_count;
    internal int diff, star_limit;
    internal ComboInfoConfig[] combo_config = [];
    internal int level_plan, fuu;
    internal bool is_piggy_bank;
    internal int start_index;
    internal bool is_editor;

    public void SetConfig(Config config)
    {
        this.config = config;
        score_card = config.score_card;
        score_add_card = config.score_add_card;
        coins_crad = config.coins_card;
        coins_add_crad = config.coins_add_card;
        coins_deck_card = config.coins_deck_card;
        coins_deck_card_add = config.coins_deck_card_add;
        coins_modifier = config.coins_modifier;
        coins_level_reward = config.coins_level_reward;
        coins_combo_add_gold_200 = config.coins_combo_add_gold_200;
        coins_combo_jackpot_gold = config.coins_combo_jackpot_gold;
        coins_jackpot_1 = config.coins_jackpot_1;
        coins_jackpot_2 = config.coins_jackpot_2;
        coins_jackpot_3 = config.coins_jackpot_3;
        combo_enabled = config.combo_enabled;
        star_combo_only = config.star_combo_only;
        wild_enabled = config.wild_enabled;
        undo_enabled = config.undo_enabled;
        extra_enabled = config.extra_enabled;
        undo_tips_enabled = config.undo_tips_enabled;
        undo_tips_enabled_infinity = config.undo_tips_enabled_infinity;
        extra_tips_enabled = config.extra_tips_enabled;
        total_level_extra = config.total_level_extra;
        bot_no_editor_view = config.bot_no_editor_view;
        jackpot_size = config.jackpot_size;
        coins_count = config.coins_count;
        wild_count = config.wild_count;
        plus_count = config.plus_count;
        chips_count = config.chips_count;
        diff = config.diff;
        star_limit = config.star_limit;
        combo_config = config.combo_len ?? [];
        level_plan = config.level_plan;
        fuu = config.fuu;
        is_piggy_bank = config.is_piggy_bank;
        start_index = config.start_index;
        is_editor = config.is_editor;

        if (config.perk_proportion_arr == null) LogError?.Invoke("perk problem: perk array is null");
        perk_proportion_arr = config.perk_proportion_arr ?? [];
    }

    public Config GetConfig() => config;
}
