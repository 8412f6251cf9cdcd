/// <summary>
/// Plays levels as a player without any booster would: a careful one, or a casual one who takes any card that fits. It tells
/// how hard a level is. Each trial has a field of its own, so several may run at once.
/// </summary>
public sealed class LevelTrial
{
    /// <summary>The stock was empty and no card fitted.</summary>
    public readonly record struct Stop(int FieldLeft, int Coins);

    /// <param name="Stops">How often the player was stuck. Without extra cards the first time is the end.</param>
    /// <param name="Coins">What the cards have brought, without the reward of the level.</param>
    /// <param name="Deeds">What the field has counted for each quest that it knows from this game or an earlier one.</param>
    public readonly record struct Outcome(bool Won, bool IsBombed, int DeckLeft, int FieldLeft, int Stars, int Coins, int Draws, Stop[] Stops, Dictionary<string, int> Deeds)
    {
        public bool WonAlone => Won && Stops.Length == 0;
    }

    const int MostSteps = 1000;
    const int ExtraCards = 5;

    const float StepTime = .02f; // seconds; only tips and the end of a level look at it

    readonly FieldRandom chance;
    readonly CarefulPlayer? careful;
    readonly List<Stop> stops = [];
    readonly Dictionary<string, int> deeds = [];

    public LevelTrial(uint seed, bool casual = false)
    {
        Field = new GameFieldInfo(seed) { CountQuest = (quest, count) => deeds[quest] = deeds.GetValueOrDefault(quest) + count };
        chance = new FieldRandom(seed + 1);
        careful = casual ? null : new CarefulPlayer(Field);
    }

    public GameFieldInfo Field { get; }

    /// <param name="extras">How many packs of extra cards a stuck player may take.</param>
    public Outcome Play(GameWrapData level, GameFieldInfo.Config config, int extras = 0)
    {
        config.bot_no_editor_view = true;
        stops.Clear();
        foreach (var quest in deeds.Keys) deeds[quest] = 0;
        Field.ClearViewTables();
        Field.SetConfig(config);
        Field.CreateField(level, FieldMode.play);
        careful?.Start();
        for (var steps = 0; Field.IsGameFieldCardExists() && (TakeStep() || BuyCards(extras)); steps++)
            if (steps == MostSteps) throw new InvalidOperationException($"the game is stuck with the cards {string.Join(',', Field.GetFieldCards())}");
        var won = !Field.IsGameFieldCardExists();
        var (isBombed, deckLeft) = (Field.IsCardFallExists(), Field.GetDeckCardCount());
        Field.FinishShows();
        if (won) Field.OnUpdate(StepTime); // the rest of the stock is paid
        var outcome = new Outcome(
            won, isBombed, deckLeft, Field.GetFieldCardCount(), Field.GetUserStarCount(), Field.GetUserCoinsCount(), Field.GetUsedDeckCardCount(), [.. stops],
            new(deeds));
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
            if (Field.GetTipsData(Field.UserTipsIndex)?.gcb == TipsGCBtnType.booster3) Field.AddWildCard();
            Field.ShowNextTips(1);
            return true;
        }

        if ((ChooseCard() ?? Field.GetTopDeckCard()) is not { } card) return false;

        Field.OnCardTap(card.card_id);
        return !Field.IsCardFallExists();
    }

    bool BuyCards(int extras)
    {
        if (Field.IsCardFallExists()) return false;

        stops.Add(new Stop(Field.GetFieldCardCount(), Field.GetUserCoinsCount()));
        if (stops.Count > extras) return false;

        Field.AddExtraCards(ExtraCards);
        return true;
    }

    Cell? ChooseCard()
    {
        if (Field.IsTips()) return Field.GetBotTapCard();
        if (careful is not null) return careful.Choose();

        var pool = Field.GetBotPutCardPool();
        return pool.Count == 0 ? null : pool[chance.Range(pool.Count)];
    }
}
