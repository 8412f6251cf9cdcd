/// <summary>
/// Plays levels as a player without any booster would: long runs first, and a draw when nothing fits. It tells how hard
/// a level is. Each trial has a field of its own, so several may run at once.
/// </summary>
/// <param name="casual">The player takes any card that fits instead of thinking ahead.</param>
public sealed class LevelTrial(uint seed, bool casual = false)
{
    public readonly record struct Outcome(bool Won, int DeckLeft, int FieldLeft, int Stars, int Draws);

    const int MostSteps = 1000;

    const float StepTime = 0.02f; // seconds; only tips and the end of a level look at it

    readonly FieldRandom chance = new(seed + 1);

    public GameFieldInfo Field { get; } = new(seed);

    public Outcome Play(GameWrapData level, GameFieldInfo.Config config)
    {
        config.bot_no_editor_view = true;
        Field.ClearViewTables();
        Field.SetConfig(config);
        Field.CreateField(level, FieldMode.play);
        for (var steps = 0; Field.IsGameFieldCardExists() && TakeStep(); steps++)
        {
            if (steps == MostSteps) throw new InvalidOperationException($"the game is stuck with the cards {string.Join(',', Field.GetFieldCards())}");
        }

        var won = !Field.IsGameFieldCardExists();
        var outcome = new Outcome(won, Field.GetDeckCardCount(), Field.GetFieldCardCount(), Field.GetUserStarCount(), Field.GetUsedDeckCardCount());
        Field.ClearViewTables();
        return outcome;
    }

    /// <summary>False when nothing is left to do, or when a bomb has ended the level.</summary>
    public bool TakeStep()
    {
        Field.FinishShows();
        Field.OnUpdate(StepTime);
        if (Field.IsTips() && (!Field.IsCardTapTips() || Field.IsDefaultClickTips() || Field.IsBtnTips()))
        {
            // a lesson about the wild booster gives it away and needs it
            if (Field.GetTipsData(Field.user_tips_index)?.gcb == TipsGCBtnType.booster3) Field.AddWildCard();
            Field.ShowNextTips(1);
            return true;
        }

        if ((ChooseCard() ?? Field.GetTopDeckCard()) is not { } card) return false;

        Field.OnCardTap(card.card_id);
        return !Field.IsCardFallExists();
    }

    Cell? ChooseCard()
    {
        if (!casual || Field.IsTips()) return Field.GetBotTapCard();

        var pool = Field.GetBotPutCardPool();
        return pool.Count == 0 ? null : pool[chance.Range(pool.Count)];
    }
}
