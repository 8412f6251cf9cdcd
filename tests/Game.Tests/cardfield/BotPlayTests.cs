/*
 * Lets a bot play whole games to see that the rules hold, that a seed settles the game, that
 * lessons can be finished and that kind deals help. The number of a game is its seed and also
 * picks its level and configuration, so a failure can be played again from that number alone. Play
 * steps a referee by hand, while the other tests leave the whole game to BotGame or LevelTrial.
 */
using System.Collections.Concurrent;

public class BotPlayTests
{
    const int Games = 1000;

    /// <summary>Combos, rewards and kind or tight deals take turns, so that all of them meet all levels.</summary>
    static GameFieldInfo.Config Config(int game)
    {
        var config = BotGame.PlainConfig;
        config.start_index = game % 2;
        // The remainder comes first, so the value runs through 0, 15, 30 and 45.
        config.fuu = game % 4 * 15;
        config.total_level_extra = game % 5 == 0 ? 2 : 0;
        config.combo_len = [new() { type = (ComboType)(game % 5 + 1), card_count = 3 }, new() { type = ComboType.star, card_count = 5 }];
        (config.jackpot_size, config.wild_count, config.plus_count, config.coins_count, config.chips_count) = (game % 4, game % 2, game % 3, 2, 1);
        return config;
    }

    [Fact]
    public void A_thousand_games_over_all_levels_end_by_the_rules()
    {
        var faults = new ConcurrentBag<string>();
        // Games run in parallel, so faults go into a concurrent bag. Each game catches its own
        // exception, so that one failure doesn't hide the others.
        Parallel.For(0, Games, game =>
        {
            var (name, level) = Levels.All[game % Levels.All.Length];
            try
            {
                Play(game, level);
            }
            catch (Exception fault)
            {
                faults.Add($"{name}, seed {game}: {fault.Message}");
            }
        });
        // The bag keeps no useful order, so the faults are sorted before the first ten are shown.
        Assert.True(faults.IsEmpty, string.Join('\n', faults.Order().Take(10)));
    }

    static void Play(int game, GameWrapData level)
    {
        // An error that the field would only log ends the game here and is reported as a fault.
        var field = new GameFieldInfo((uint)game) { LogError = error => throw new InvalidOperationException(error) };
        field.SetConfig(Config(game));
        field.CreateField(level, FieldMode.play);
        var referee = new Referee(field, level);
        // The limit turns a game that never ends into a failure instead of a hanging test.
        for (var steps = 0; steps < 1000; steps++)
        {
            field.OnUpdate(.02f);
            if (referee.Step() == BotResult.game_complete) return;
        }

        Assert.Fail($"not over after 1000 steps, {field.GetFieldCardCount()} cards left");
    }

    [Fact]
    public void A_seed_gives_the_same_game_alone_and_among_many()
    {
        var alone = Enumerable.Range(0, 60).Select(Fingerprint).ToArray();
        var together = new string[alone.Length];
        // Each game writes only to its own place in the array, so no lock is needed.
        Parallel.For(0, alone.Length, game => together[game] = Fingerprint(game));
        Assert.Equal(alone, together);
        // The number of levels, taken as a game number, leads back to level 0. The level is thus
        // the same and only the seed and the configuration differ.
        Assert.NotEqual(alone[0], Fingerprint(0 + Levels.All.Length));

        static string Fingerprint(int game)
        {
            var field = new GameFieldInfo((uint)game);
            BotGame.Play(field, Levels.All[game % Levels.All.Length].Data, Config(game));
            // The cards of the final hand, with rank and suit, stand for the course of the whole
            // game.
            return string.Join(' ', field.GetHandArr().Items.ToArray().Select(c => $"{c.card_id}:{c.card}:{c.suit}"));
        }
    }

    [Fact]
    public void Every_lesson_can_be_played_through_with_its_tips()
    {
        // Levels with entries in tarr are the lessons; the last test of this class takes those
        // without any.
        foreach (var (name, level) in Levels.All.Where(l => l.Data.tarr.Length > 0))
        {
            var trial = new LevelTrial(7);
            trial.Play(level, new GameFieldInfo.Config { perk_proportion_arr = [], combo_enabled = true });
            Assert.False(trial.Field.IsTips(), $"{name} stops at tip {trial.Field.UserTipsIndex + 1}");
        }
    }

    [Fact]
    public void Kind_deals_are_won_more_often_than_tight_ones()
    {
        var trial = new LevelTrial(11);
        var levels = Levels.All.Where(l => l.Data.tarr.Length == 0).Take(100).Select(l => l.Data).ToArray();
        // Both counts use the same levels and the same trial and differ only in fuu. Kind deals
        // must win at least 90 of the 100.
        int tight = Wins(0), kind = Wins(45);
        Assert.True(tight < kind, $"{tight} tight and {kind} kind deals won");
        Assert.InRange(kind, 90, 100);

        int Wins(int fuu) => levels.Count(level => trial.Play(level, new GameFieldInfo.Config { perk_proportion_arr = [], fuu = fuu }).Won);
    }
}
