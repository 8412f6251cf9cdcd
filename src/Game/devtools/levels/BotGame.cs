/// <summary>One game of the bot to its end, without a screen.</summary>
public static class BotGame
{
    const float StepTime = .02f; // seconds of game time between two steps of the bot

    /// <summary>How the bot plays when only the level counts: every combo gives a star, nothing costs or pays.</summary>
    public static GameFieldInfo.Config PlainConfig => new()
    {
        score_card = 1,
        score_add_card = 1,
        perk_proportion_arr = [],
        combo_enabled = true,
        wild_enabled = true,
        undo_enabled = true,
        extra_enabled = true,
        bot_no_editor_view = true,
        star_limit = 99,
        combo_len = [],
        start_index = 2,
    };

    /// <returns>Whether the field was cleared, or the bot got stuck; none after a stop.</returns>
    public static BotResult Play(
        GameFieldInfo field, GameWrapData data, GameFieldInfo.Config config, Func<bool>? isStopped = null, Action<BotResult>? onStep = null)
    {
        field.ClearViewTables();
        field.SetConfig(config);
        field.CreateField(data, FieldMode.play);
        while (isStopped is null || !isStopped())
        {
            field.FinishShows(); // a level ends, and pays for the rest of its stock, only when nothing is left to be shown
            field.OnUpdate(StepTime);
            var result = field.OnBotCardTap();
            onStep?.Invoke(result);
            if (result is BotResult.game_complete or BotResult.tap_count_error) return result;
        }

        return BotResult.none;
    }
}
