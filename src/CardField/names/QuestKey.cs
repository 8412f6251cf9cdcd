/// <summary>Pictures of the daily quests. Saves hold their numbers: a new one goes to the end, behind <c>none</c>.</summary>
public enum DailyQuest
{
    DQ_A, DQ_K, DQ_Q, DQ_J, DQ_Coins, DQ_Collect_Black, DQ_Collect_Red, DQ_Collect_Series, DQ_Collect_Stars,
    DQ_Fool, DQ_Plus5, DQ_Save, DQ_Stars, DQ_Undo, DQ_Win, DQ_Win_First, DQ_Win_Road, DQ_x2, DQ_x4, none,
}

/// <summary>
/// All quests of the day by name. The keys stand in the quest table, in players' saves and in front of the quests' texts. A new one needs
/// <list type="number">
/// <item>its name here, and a text in Localization.csv under its key; if it may ask for 1, another one under the key with "_one" behind it;</item>
/// <item>a row in To_Resources/Tables/DailyQuest.csv: <c>Tier</c> is its place in the quest book from 1 to 3, <c>questtype</c> the key of the title that stands over the text;</item>
/// <item>a picture: an existing one, or a new value of <see cref="DailyQuest"/>, drawn and named in Art/Interface/Quests.cs;</item>
/// <item>the code that counts it: the field's CountQuest for what happens to cards, DeedsOfWin in Game/level/books/LevelBooks.Quests.cs for won levels,
/// <c>DailyQuestMgr.SetDailyQuest</c> for all else.</item>
/// </list>
/// <c>check</c> names what is missing. To try it, build, run <c>drive --won 20</c> and write <c>quest KEY</c>.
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
