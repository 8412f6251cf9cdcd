/// <summary>A visit to the salon, in the order of the story.</summary>
public sealed class CSVSalonSeanceData
{
    public int id;
    public SalonSeanceType type;
    public string info_text_key = "", persname = "", seancename = "";
    public int rep_lobby, rep_reward, blitz_cost, money_reward, level_up, level_seance, money_slider_static,
        money_slider_active, note;
    public PlayerItemType answer_perk;
    public int answer_perk_count, cups, pentacles, swords, wands;
}

/// <summary>What a salon level adds to the room.</summary>
public sealed class CSVSalonLevelData
{
    public int cost;
    public SalonDecoreType decortype;
    public string decor_sprite = "", persname = "", configback = "", configpers = "";
}

/// <summary>A quiz of three questions; <c>answer…_n</c> is the number of the right answer, from 1.</summary>
public sealed class CSVSalonBlitz
{
    public int id, repa_reward, coins1_reward, coins2_reward, coins3_reward;
    public SalonCards card1name;
    public string question1 = "", answer1_1 = "", answer1_2 = "";
    public int answer1_n;
    public SalonCards card2name;
    public string question2 = "", answer2_1 = "", answer2_2 = "", answer2_3 = "";
    public int answer2_n;
    public SalonCards card3name;
    public string question3 = "", answer3_1 = "", answer3_2 = "", answer3_3 = "", answer3_4 = "";
    public int answer3_n;
}
