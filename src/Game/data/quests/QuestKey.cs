/// <summary>
/// All quests of the day by name. The keys stand in the quest table, in players' saves and in front of the quests' texts. A new one is named here, has
/// a row in Workshop/Economy/Economy.Gifts.cs and a text, and is counted where the player does what it asks for: by the field's CountQuest, or by
/// <see cref="DailyQuestMgr.SetDailyQuest"/>. <c>check</c> names what is missing.
/// </summary>
public static class QuestKey
{
    // cards
    public const string Jacks = "collect_jack_cards", Queens = "collect_queen_cards", Kings = "collect_king_cards", Aces = "collect_ace_cards",
        RedCards = "collect_red_cards", BlackCards = "collect_black_cards", SavedCards = "save_cards", Series = "collect_series_in_levels";

    // boosters
    public const string UseUndo = "use_undo_bonus", UseExtraCards = "use_bonus_help_+5_cards", UseWild = "use_wild_bonus";

    // won levels
    public const string WinLevels = "win_the_levels", WinLevel = "complete_level", WinInARow = "complete_levels_in_a_row",
        WinThreeStars = "win_levels_with_3_stars", WinAtBetX2 = "win_levels_at_bet_x2", WinAtBetX4 = "win_levels_at_bet_x4";

    // what a win brings
    public const string Stars = "collect_stars", Coins = "get_coins";

    /// <summary>Counted, but no day asks for them.</summary>
    public static readonly string[] Resting = [WinLevel, UseWild];
}
