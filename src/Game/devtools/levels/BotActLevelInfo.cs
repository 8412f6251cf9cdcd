/// <summary>What the bot's games of one level came to; the lists have one entry a game.</summary>
public sealed class BotActLevelInfo
{
    public string levelname = "";
    public string level_type = "";
    public int field_count, deck_count;
    public int diff; // percent; only for runs that let the field make its stock
    public int error_count; // games that got stuck
    public HashSet<string> error_count_info = []; // the cards that were left in them
    public List<int> act_result_deck = [];
    public List<int> act_result_wild = [];
    public List<int> act_result_star = [];
    public List<int> act_result_combo_card = [];
    public List<int> act_result_combo_wild_card = [];
    public List<int> act_result_field_card = [];
    public List<int> act_result_field_wild_card = [];
    public List<int[]> user_chain_length = [];
    public List<int[]> level_up_card_count = [];
}
