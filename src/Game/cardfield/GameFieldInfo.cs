/// <summary>
/// One level in play: its cards, the hand, the stock, the player's counters and the rules between them.
/// It draws nothing. What a player should see or hear goes into typed tables of records, which the level on screen
/// plays. Each field is a world of its own, so many of them may play at once, each on one thread.
/// </summary>
public sealed partial class GameFieldInfo
{
    internal readonly SuitType[] suitarr = [SuitType.spades, SuitType.clubs, SuitType.diamonds, SuitType.heart];
    internal readonly FieldRandom random;

    // cards
    internal const int max_deck_card = 20; // the fan of the stock grows no wider
    internal readonly lPoolInfo<Cell> cardarr = new(); // every card of the level
    internal readonly cPoolInfo<Cell> hand_card_arr = new(); // the top card is the last
    internal readonly cPoolInfo<Cell> tmp_card_arr = new();
    internal readonly cPoolInfo<Cell> prepared_chain_card = new();
    internal readonly cPoolInfo<Cell> select_card_arr = new();
    internal readonly cPoolInfo<Cell> select_movetop_card_arr = new();
    internal readonly cPoolInfo<Cell> disabled_depth_card_arr = new(); // hidden by the editor's depth filter
    internal readonly PoolCache<cPoolInfo<Cell>> card_pool = new(0);
    internal int last_card_id;
    internal int original_field_card_count, before_extra_field_card_count, original_deck_card_count;
    internal int up_card_count, used_deck_card_count;
    internal CardType last_card_up; // turned face up most recently, none after every tap

    // the level as it was loaded
    internal GameWrapData? originaldata;
    internal GameTipsWrapData[] originaltipsdata = [];
    internal FieldMode field_mode;
    internal bool is_start_expa;
    internal int start_expa_count;
    internal string special_type = "";

    // what the player has reached
    internal int user_star_count, user_score_count, user_coins_count, user_chips_count;
    internal int user_cups_count, user_wands_count, user_sword_count, user_pentacles_count;
    internal int user_star_count_dic = 1, user_coins_count_dic = 1, user_chips_count_dic = 1; // way of the last change: +1 or -1
    internal int user_deck_end_coins, user_deck_end_card;
    internal int user_chain_count, user_real_chain_count;
    internal int user_total_field_card_count, user_field_card_count;
    internal int user_chain_card_count, lost_user_chain_card_count;
    internal int user_card_lose; // draws in a row while a card could have been played
    internal int user_move_index, undo_floor; // moves up to the floor can't be taken back
    internal int user_plus_5_level_count, user_ads_plus_5_level_count;
    internal bool is_plus_5_chain;
    internal float last_time_click;

    // combos
    internal readonly lPoolInfo<ComboInfo> combo_arr = new();
    internal readonly ComboInfo empty_combo = new();
    internal readonly sPoolInfo<SuitType> user_combo_card_suit_table = new();
    internal readonly sPoolInfo<CardModifier> user_combo_card_mod_table = new();
    internal int user_combo_count, user_combo_index, user_combo_card_count;
    internal int user_combo_wild_card_count, total_user_combo_wild_card_count;

    // tips
    internal const float max_tips_alpha = 0.25f;
    internal int user_tips_index;
    internal bool is_user_tips; // the sounds behind the tips are muted
    internal readonly GameTipsWrapData undo_tips_data = new()
    {
        gcb = TipsGCBtnType.booster1, num = -1, lk = "tips001", sf = 1,
        bpv = new(0, 622), banv = WndElAnchor.bottom, a1pv = new(374, 165), a1anv = WndElAnchor.bottom, hr1ev = 1,
    };
    internal readonly GameTipsWrapData extra_tips_data = new()
    {
        gcb = TipsGCBtnType.booster2, num = -2, lk = "tips002", sf = 1,
        bpv = new(0, 622), banv = WndElAnchor.bottom, a1pv = new(-321, 403), a1anv = WndElAnchor.bottom, a1ev = 1,
    };

    // the plan by which ranks are made; the counts go by rank, the two first
    internal readonly sPoolInfo<int> chain_length = new();
    internal readonly sPoolInfo<int> tmp_chain_length = new();
    internal readonly int[] card_count_dict = new int[13];
    internal readonly int[] chain_card_type = new int[13];
    internal int suit_block_wait_next, suit_set_block_count, suit_cur_block_count;

    // the bot
    internal readonly sPoolInfo<int> real_chain_length = new();
    internal readonly sPoolInfo<int> same_card_pool = new();
    internal readonly sPoolInfo<int> up_card_count_length = new();
    internal int bot_combo_card_count, bot_combo_wild_card_count, bot_field_card_count, bot_field_wild_card_count;

    /// <summary>Another seed for each field, so that no two games are alike, also of fields that are made at once on many threads.</summary>
    public GameFieldInfo() : this((uint)Random.Shared.Next()) { }

    /// <summary>The same seed and the same taps give the same game.</summary>
    public GameFieldInfo(uint seed)
    {
        random = new FieldRandom(seed);
    }

    /// <summary>Traces for developers. Without a listener no text is built.</summary>
    public Action<string>? LogTrace { get; set; }

    /// <summary>What went wrong inside the field. The game goes on.</summary>
    public Action<string>? LogError { get; set; } = App.Log.Error;

    /// <summary>Counts a deed toward the quests of the day, by the quest's key.</summary>
    public Action<string, int>? CountQuest { get; set; }

    /// <summary>Real seconds, for whatever waits for an idle player.</summary>
    public Func<float> Clock { get; set; } = static () => App.Clock.Real;

    /// <summary>Starts the dice anew, for a field that plays several games.</summary>
    public void SetSeed(uint seed) => random.Seed(seed);

    public sealed class ComboInfo
    {
        public int id;
        public ComboType type;
        public int card_count;
    }
}
