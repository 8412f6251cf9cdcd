/// <summary>
/// Checks what the player sees and hears at the table, using a TableScene that runs the real view
/// without panels. A test places views or taps a card, lets a number of frames pass, and then reads
/// label texts, the sounds heard or the views still alive. Since 60 frames are a second, the frame
/// counts are the time limits of the animations.
/// </summary>
public class TableTellsTests
{
    /// <summary>
    /// A king can't be laid on a five, so the table stays as it is until the test acts.
    /// </summary>
    static TableScene Table() => new(TestField.Play(CardType.c_5, SuitType.heart, TestField.Card(1, CardType.c_k), TestField.Stock(2, CardType.c_j)));

    static IEnumerable<string> Texts(Node node) =>
        [.. node.Get<Label>() is { } label ? [label.Text] : Array.Empty<string>(), .. node.Children.SelectMany(Texts)];

    [Fact]
    public void At_a_higher_bet_the_table_names_the_sums_that_are_paid()
    {
        using var scene = Table();
        var game = matchMgr.GetGameStart() ?? throw new InvalidOperationException();
        game.play_level_xbt = 4;
        scene.Field.CreateCoinsCountView(0, 0, 3);
        scene.Field.AddView<ShowJackpotCardView>(-1).coins_count = 140;
        var saved = scene.Field.AddView<MoveToScoreView>(2);
        (saved.coins_count, saved.tmmove) = (25, 1);
        scene.Frames(2);
        // The views hold sums without the bet, and the labels show them times 4: 3 gives 12, 140
        // gives 560, 25 gives 100. Other texts on the canvas are allowed.
        Assert.Superset(new HashSet<string> { "12", "560", "100" }, Texts(game.canvastr!).ToHashSet());
    }

    [Fact]
    public void The_piggy_bank_fills_while_the_stock_still_turns_into_coins()
    {
        using var scene = new TableScene(TestField.Play(new() { is_piggy_bank = true }, CardType.c_5, SuitType.heart,
            TestField.Card(1, CardType.c_6), TestField.Stock(2, CardType.c_j), TestField.Stock(3, CardType.c_j), TestField.Stock(4, CardType.c_j)));
        scene.Field.OnCardTap(1);
        scene.Frames(400);
        // Three stock cards make three coin sounds, the last with its own name. The bank must
        // sound after the first of them and not wait for the last.
        Assert.Equal([WwiseName.coins_restcard, WwiseName.piggybank, WwiseName.coins_restcard, WwiseName.coins_restcard_last],
            scene.Heard.Where(static name => name is WwiseName.coins_restcard or WwiseName.coins_restcard_last or WwiseName.piggybank));
    }

    [Fact]
    public void The_noise_of_falling_cards_ends_with_the_level()
    {
        using var scene = Table();
        var noise = scene.Field.AddViewTable<SoundLoopEventView>();
        scene.Field.CreateGameLose();
        scene.Frames(60);
        Assert.Equal(WwiseName.bomb_falling_cards, Assert.Single(noise.Items.ToArray()).start_name);
        // The noise is still there after 1 second and must be gone after 3.
        scene.Frames(120);
        Assert.Equal(0, noise.Count);
    }
}
