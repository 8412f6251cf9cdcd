public sealed partial class LocationCheckHelper
{
    readonly FieldRandom random = new((uint)Random.Shared.Next());
    /// <summary>
    /// InitPlayData drops them, so each job builds its plans from the constants it has just read.
    /// </summary>
    DeckPlans? plans;

    /// <summary>The game's own deck plans, for the simulated player.</summary>
    DeckPlans Plans => plans ??= CreatePlans();

    /// <summary>
    /// The plans get a table set that holds only the constants, and draw their chances from this
    /// helper's random numbers.
    /// </summary>
    DeckPlans CreatePlans()
    {
        var constants = new GameTables();
        constants.Add(new("Tables/Const", typeof(CSVConstData), csvConst));
        return new(new(), constants, random.Range);
    }

    /// <summary>
    /// Adds the card prices and combo coins of the constants to the switches and values that
    /// LevelConfig sets.
    /// </summary>
    GameFieldInfo.Config GetGameConfig(LevelInfo level)
    {
        int Const(ConstType type) => MainTableUtillity.GetConstVal(csvConst, type);
        var config = LevelConfig(level);
        config.score_card = config.coins_card = Const(ConstType.costPileCard);
        config.score_add_card = config.coins_add_card = Const(ConstType.costPileCardAdd);
        config.coins_deck_card = Const(ConstType.costSavedCard);
        config.coins_deck_card_add = Const(ConstType.costSavedCardAdd);
        config.coins_combo_add_gold_200 = Const(ConstType.combo10Coins);
        return config;
    }
}
