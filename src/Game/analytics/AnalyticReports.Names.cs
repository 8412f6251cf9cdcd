/*
 * Holds the tables that translate an event's type into the name it has outside. Events with values
 * are in reports, where each row also names the values; first times and milestones are in
 * milestones, where a name and a trace text are enough, and no type is in both tables. The methods
 * of AnalyticMgr that use Send are the other half of this agreement: they store values by position
 * and the rows name them by position, and the compiler doesn't compare the two. A new numbered
 * value therefore needs a new argument there and a new name at the same place here.
 */
using static Korva.Utilites.AnalyticEventType;

namespace Korva.Utilites;

/// <summary>
/// What each event is called outside, and how its numbered values are called there, in their order. "-" isn't sent, "$" goes out as text, "=" names a
/// value that has no number. The services know these names, blanks at their ends included.
/// </summary>
public sealed partial class AnalyticReports
{
    /// <summary>
    /// One row of the table. The parts of Values are separated by "|", and a part's place decides
    /// which value it names: the first stands for item_value, the fifth for item4_value, so
    /// "$IAP_ID" in Shop_Buy is the iapid of D2DIAPAction. An empty Values belongs to an event that
    /// has only a name, such as Open_Joker_Shop. Rows that leave out required get 0; where it is
    /// given, it equals the number of parts in the row, except for free_coins, which has 2 for
    /// three parts. Adding a part to such a row means looking at this number too.
    /// </summary>
    sealed record Report(string Name, string Values, int required = 0);

    /// <summary>
    /// Built once and shared by all instances. A "-" keeps its place in the count: in Level_End it
    /// is the 18th part, so Cards_to_extra still names item18_value, and in Card_Day_Reading it
    /// skips the text from CardDayStart, so that Card_day_count names item1_value. Deleting a "-"
    /// would shift every later name by one. A part such as "Level=level_index" points to a key of
    /// AnalyticParam instead, so that key must exist under the same spelling. The rows are set
    /// through the indexer: a type listed twice doesn't throw, the later row silently replaces the
    /// earlier.
    /// </summary>
    static readonly Dictionary<AnalyticEventType, Report> reports = new()
    {
        [levelstart] = new("Level_Start", "Location|Placement|Level_id|xBet|Coins_balance|Stars_balance|Chips_balance|Location2|Buff_Activated"),
        [carddaystart] = new("Card_Day_Reading", "-|Card_day_count"),
        [tle_levelstart] = new("TLE_start", "Location|Placement|Level|Coins_balance|Chips_balance"),
        [levelend] = new("Level_End",
            "Location|Placement|Level_id|Request_extra|Combo_combination|$Result|Used_WildCard|Used_Undo|Used_Extra_Cards|xBet|Coins_Rewarded|"
            + "Coins_balance|Stars_get|Stars_balance|Chips_get|Chips_balance|Cards|-|Cards_to_extra|Moons|Buff_Activated"),
        [tle_levelend] = new("TLE_end",
            "Location|Placement|Level|Request_extra|$Result|Used_Wild|Used_Undo|Used_Extra|Coins_Rewarded|Coins_balance|Chips_get|Chips_balance"),
        [levellose] = new("Level_Lose",
            "Level=level_index|Attempts=level_lose_count|$Used_WildCard|Used_Undo|Used_Extra_5_Cards|Time_Spend=level_time|"
            + "Player_Coins_Rewarded=coins_earned|Player_Coins=coins_total", required: 8),
        [on_play_btn] = new("Play_Button_Press", "Level|Lives", required: 2),
        [combo_fu] = new("Combo_FU", "Location|Placement|Level_id|Star_limit|Combo_combination|Combo_3|Combo_4|Combo_5|Combo_6|Combo_7|Combo_8"),
        [combo_rate] = new("Comborate", "Location|Placement|Level_id|Star_limit|Combo_combination|Combo_3|Combo_4|Combo_5|Combo_6|Combo_7|Combo_8"),
        [combo_wild_step] = new("Combo_FU_WildCard",
            "Location|Placement|Level_id|Star_limit|Combo_combination|Combo_3|Combo_4|Combo_5|Combo_6|Combo_7|Combo_8|Cards_on_deck"),
        [combo_wild_rate] = new("Comborate_WildCard",
            "Location|Placement|Level_id|Star_limit|Combo_combination|Combo_3|Combo_4|Combo_5|Combo_6|Combo_7|Combo_8"),
        [chest_star_get_star] = new("Chest_Stars_Get_Stars", "Level|Stars_get|Stars_chest_count", required: 3),
        [chest_star_open] = new("Chest_Stars_Open", "Level|Level_ready_to_open", required: 2),
        [chest_level_open] = new("Chest_Level_Open", "Level|Level_ready_to_open", required: 2),
        [free_coins] = new("FreeCoins", "Passed_levels |Level|Player_Coins", required: 2),
        [d2d_tle_active] = new("TLE_active", "Location|Placement|Coins_balance"),
        [d2d_payments] = new("Payments", "Location|Placement|$IAP_ID|Number|User_type"),
        [xsolla_payment_deffered] = new("YoomoneyPaymentDeferred", "$payment_id|$product_id|$player_gpg_id"),
        [xsolla_payment_error] = new("YoomoneyPaymentDeferred", "$payment_id|$product_id|$player_gpg_id"),
        [d2d_open_store] = new("Shop_Open",
            "Location|Placement|Level_id|Level_TLE|$Source_Type_General|$Source_Type_Detailed|Coins_balance|Taro_part|Stars_balance|User_type"),
        [d2d_open_joker_store] = new("Open_Joker_Shop", ""),
        [d2d_iap_action] = new("Shop_Buy",
            "Location|Placement|Level_id|Level_TLE|$IAP_ID|$Source_Type_General|$Source_Type_Detailed|Coins_balance|Taro_part|Stars_balance|User_type"),
        [d2d_coins_get] = new("Coins_Get",
            "Location|Placement|Level_id|Level_TLE|xBet|$Source_Type_General|$Source_Type_Detailed|$IAP_ID|Amount|Coins_balance"),
        [d2d_coins_spend] = new("Coins_Spend",
            "Location|Placement|Level_id|Level_TLE|xBet|$Game_type|$Spend_Type_General|$Spend_Type_Detailed|Amount|Coins_balance"),
        [d2d_bonus_get] = new("Booster_Get", "Location|Placement|Level_id|$Booster_Type|$Source_Type|Amount|xBet|Boosters_balance|$IAP_ID"),
        [d2d_bonus_spend] = new("Booster_Spend", "Location|Placement|Level_id|Level_TLE|$Booster_Type|xBet|Amount|Boosters_balance"),
        [d2d_chips_get] = new("Chips_Get", "Location|Placement|$Source_Type_General|Amount|xBet|Chips_balance|$IAP"),
        [d2d_chips_spent] = new("Chips_Spend", "Location|Placement|$Chips_type|xBet|Chips_start|Chips_balance|$Reward_type|Amount"),
        [d2d_stars_spent] = new("Stars_Spend", "Location|Placement|Taro|Taro_part|Amount|Stars_Balance"),
        [d2d_time_spent] = new("Time_spend", "Location|Placement|$Source_type|Amount"),
        [d2d_resource_get] = new("Resource_Get", "$Resource_Type|Level|Amount|Player_Resources", required: 4),
        [d2d_resource_spend] = new("Resource_Spend", "$Resource_Type|Level|Amount|Player_Resources", required: 4),
        [d2d_dailybonus_get] = new("Daily_bonus", "Location|Placement|Day_number|Coins|$Booster_type|Booster_amount|Coins_balance"),
        [d2d_pb_buy] = new("Piggy_Bank_Buy", "Location|Placement|Coins_balance|Piggy_id|Start_coins|End_coins|Duration|Coins|Last_chance|User_type|PiggyFull"),
        [d2d_pb_open] = new("Piggy_Bank_Open", "Location|Placement|Coins_balance|Piggy_id|Start_coins|End_coins|Duration|Coins|User_type"),
        [offer] = new("Offer", "Location|Placement|$ID|$Action|Coins_balance"),
        [d2d_offer2_buy] = new("Double_Offer_Buy",
            "Location|Placement|Coins_balance|Tier|$User_type|Tier_type|Variant|$Discount_type|Discount|Tier1_coins|Tier2_coins|Usd1|Usd2"),
        [d2d_offer2_open] = new("Double_Offer_View",
            "Location|Placement|Coins_balance|$User_type|Tier_type|Variant|$Discount_type|Discount|Tier1_coins|Tier2_coins|Usd1|Usd2"),
        [d2d_quest_completed] = new("Quest_Completed", "$Id|Location"),
        [d2d_quest_stage_completed] = new("Quest_Stage_Completed", "Stage_number"),
        [d2d_questBoard_action] = new("QuestBoard_Action", "$Action_Type|$Quest_ID|Player_Score", required: 3),
        [d2d_cup_get] = new("Cup_Get", "Amount|Cup_Balance|Level|$Team_status|Leaderboard_place|$Leaderboard_show", required: 6),
        [d2d_leaderboard_open] = new("Leaderboard_Open",
            "$Type|Leaderboard_player_place|$Leaderboard_player_show|Leaderboard_team_place|$Leaderboard_team_show|Team_ID", required: 6),
        [d2d_team_action] = new("Team_Action", "$Action_Type|$Notification|Level|$Team_Status|Leaderboard_Place|$Leaderboard_Show|Team_ID"),
        [d2d_social_try_connect] = new("Team_Action", "$Social_Network|Level"),
        [d2d_social_connect_success] = new("Social_Connect_Success", "$Social_Network|Level|Social_friends_play"),
        [d2d_social_invite] = new("Social_Invite", "$Social_Network|Level|Social_friends_play"),
        [d2d_session_start] = new("Start_session", "Location |Placement|Number"),
        [d2d_session_end] = new("End_session", "Location |Placement|Number|Levels|Player_Level|Duration"),
        [settings] = new("Settings", "Location |Placement|$Settings_Type|$Action"),
        [LoginFB] = new("Login_Facebook", "Location |Placement|$Source_Type"),
        [taro] = new("Taro", "Location |Placement|Taro|Taro_part|$Action"),
        [seance_start] = new("Seance_start",
            "Location|Placement|Hero|Seance_number|Reputation|Seance_reputation|Salon_level|Cups|Pentacles|Swords|Wands|Moons|Money"),
        [seance_end] = new("Seance_end",
            "Location|Placement|Hero|Seance_number|Salon_level|$Perk_used|Perk_amount|Reputation_get|Reputation|Answers|Timespend|Moons|Money|Money_balance"),
        [seance_answers] = new("Seance_answers",
            "Location|Placement|Hero|Seance_number|Salon_level|Question_number|Question_answer|$Perk_used|Perk_amount|Perk_balance"),
        [blitz_start] = new("Blitz_start", "Location|Placement|Blitz_number|Moons"),
        [blitz_end] = new("Blitz_end", "Location|Placement|Seance_number|Blitz_number|Moons|Moons_spend|Answer1|Answer2|Answer3|Reward"),
        [moon_get] = new("Moons_get", "Location|Placement|Amount|Moons"),
        [moon_spend] = new("Moons_spend", "Location|Placement|Blitz_number|Amount|Moons"),
        [salon_level] = new("Salon_level", "Location|Placement|Seance_number|Decor"),
        [view_card] = new("View_card", "Location|Placement|Hero|Seance_number|Salon_level|$Card_name"),
        [perks_get] = new("Perks_get", "Location|Placement|$Type|Amount"),
    };

    /// <summary>What the player did for the first time or has reached: the name says it all. The second text is for the trace log.</summary>
    static readonly Dictionary<AnalyticEventType, (string Name, string Trace)> milestones = new()
    {
        [fiststart] = ("af_app_first_start", ": FistStart"),
        [fist_spin] = ("af_first_spin", ": OnSlotFistSpin"),
        [wild_fist_buy] = ("af_buy_wild_coins", ": OnWildFistBuy"),
        [undo_fist_buy] = ("af_buy_undo_coins", ": OnUndoFistBuy"),
        [extra_fist_buy] = ("af_buy_5cards_coins", ": OnUndoFistBuy"),
        [tutorial_start] = ("af_tutorial_start", ": TutorialStart"),
        [tutorial_complete] = ("af_tutorial_complete", ": TutorialComplete"),
        [third_level_won] = ("af_third_level_won", ": FistLevelWon"),
        [easyway_complete] = ("af_easy_way_completion", ": EasyWayComplete"),
        [hardway_complete] = ("af_hard_way_completion", ": HardWayComplete"),
        [ad_counter_rewarded] = ("af_ad_counter_rewarded", " OnADCounterRewarded [ad_counter_rewarded]"),
        [ad_counter_interstitial] = ("af_ad_counter_interstitial", " OnADCounterInterstitial [ad_counter_rewarded]"),
        [af_complete_level_10] = ("af_complete_level_10", " OnADCounterRewarded [af_complete_level_10]"),
        [af_complete_level_18] = ("af_complete_level_18", " OnADCounterRewarded [af_complete_level_18]"),
        [af_complete_level_32] = ("af_complete_level_32", " OnADCounterRewarded [af_complete_level_32]"),
    };
}
