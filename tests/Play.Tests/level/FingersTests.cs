/*
 * Sends touches, key presses and new window sizes into a running level and checks what became of
 * the table. The tests build a LevelGame of their own, drive it through game.Session or, where a
 * finger's number matters, through App.Input.Feed, and then read game.Level, game.Field or
 * game.Windows. The hand starts with one card, so a count of 1 means that nothing was played and 2
 * that one card moved. The random tests draw their moves from a seeded Random, so a failing seed
 * makes the same choices again.
 */
using Mirelune.Drive;

/// <summary>No touches can break a level in play.</summary>
public sealed class FingersTests
{
    [Fact]
    public void A_card_moves_in_the_frame_in_which_the_finger_is_lifted()
    {
        using var game = new LevelGame();
        // If the stock is found, Press runs and its null passes; if not, the refusal becomes the
        // value under test, so the failure shows the reason.
        Assert.Null(game.Session.Game.Find("stock", out var refusal) is { } stock ? Press(game, stock) : refusal);
        // No Frames call stands between the lift and this count, so a move that needed further
        // frames would leave the count at 1.
        Assert.Equal(2, game.Level.Hand.Count);
    }

    /// <summary>
    /// Returns null only to fit the conditional in the caller, where null stands for success.
    /// </summary>
    static string? Press(LevelGame game, Vector2 place)
    {
        game.Session.Down(Session.ToUnits(place));
        game.Session.Up();
        return null;
    }

    [Fact]
    public void A_finger_that_was_down_before_a_lesson_came_does_not_answer_it()
    {
        using var game = new LevelGame(won: 3);
        var wanted = game.Level.Cards.First(card => card.Playable).Id;
        // The finger goes down before the wait for "idle" and is lifted after it, so the press is
        // older than the lesson that it must not answer.
        game.Session.Down(Session.ToUnits(game.Session.Game.Find($"card {wanted}", out _) ?? default));
        game.Session.Until("idle");
        game.Session.Up();
        game.Session.Frames(30);
        Assert.Single(game.Level.Hand);
        Assert.True(game.Field.IsCardTipsViewExists(wanted));
        // The same card must still answer a fresh press, which shows that the old one was dropped
        // without blocking the card.
        game.Play($"card {wanted}");
        Assert.Equal(2, game.Level.Hand.Count);
    }

    [Fact]
    public void Two_fingers_lifted_together_play_no_card_later()
    {
        using var game = new LevelGame();
        var stock = game.Session.Game.Find("stock", out _) ?? default;
        // Two numbered fingers are needed here. Both go down in frames of their own, but their
        // lifts are fed with no frame between them, so both arrive in the same one.
        App.Input.Feed(0, TouchPhase.Began, stock);
        game.Session.Frames();
        App.Input.Feed(1, TouchPhase.Began, new(640f, 790f));
        game.Session.Frames();
        App.Input.Feed(0, TouchPhase.Ended, stock);
        App.Input.Feed(1, TouchPhase.Ended, new(640f, 790f));
        game.Session.Frames(2);
        // beside all cards
        game.Session.Tap(Session.ToUnits(new(10f, 500f)));
        // A play left pending by the double lift would come out by this last tap and make the hand
        // 2.
        Assert.Single(game.Level.Hand);
    }

    [Fact]
    public void Two_fingers_open_only_one_store()
    {
        using var game = new LevelGame(won: 32);
        game.Session.Frames(60);
        game.Session.TapTogether("GameConsole/Bottom/Container/ButtonWild", "GameConsole/Top/Container/Coin/ButtonStore");
        Assert.NotNull(game.Session.Until(static () => wndMgr.GetActiveWndType() == WndType.window, 1f));
        // One store is open by now; a second one still waiting for its turn would be found here.
        Assert.False(game.Windows.IsWndAsked(WndType.window));
    }

    [Fact]
    public void A_finger_that_slides_away_plays_nothing()
    {
        using var game = new LevelGame();
        var stock = Session.ToUnits(game.Session.Game.Find("stock", out _) ?? default);
        game.Session.Down(stock);
        // The lift comes 300 units away from where the finger went down, so it must not count as a
        // tap on the stock.
        game.Session.Move(stock + new Vector2(0f, 300f));
        game.Session.Up();
        Assert.Single(game.Level.Hand);
    }

    [Theory]
    [InlineData(1)]
    [InlineData(2)]
    [InlineData(3)]
    [InlineData(4)]
    [InlineData(5)]
    [InlineData(6)]
    public void Random_touches_and_window_sizes_leave_every_card_where_it_belongs(int seed)
    {
        using var game = new LevelGame(seed);
        var random = new Random(seed);
        var cards = game.Level.Cards.Count;
        for (var i = 0; i < 400; i++)
        {
            // Next(12) gives 0 to 11: a resize, a stray second finger and a press anywhere have
            // one chance in twelve each, the stock two and the cards the other seven.
            switch (random.Next(12))
            {
                case 0: App.Screen.Set(random.Next(1024, 1700), random.Next(640, 1000), fullScreen: false); break;
                // The second finger may be lifted without having been down, or go down twice; the
                // level has to bear both.
                case 1: App.Input.Feed(1, random.Next(2) == 0 ? TouchPhase.Began : TouchPhase.Ended, Anywhere()); break;
                case 2 or 3: game.Session.Tap("stock"); break;
                case 4: game.Session.Down(Session.ToUnits(Anywhere())); game.Session.Up(); break;
                default:
                    // cards in flight and covered ones as well
                    if (game.Playable() is { } card && random.Next(3) > 0) game.Session.Tap($"card {card.Id}");
                    else game.Session.Tap($"card {random.Next(cards) + 1}");
                    break;
            }
            if (game.Level.Result is not null) break;
        }
        // The second finger may still be down from the loop, so it is lifted before the table is
        // given 180 frames to settle.
        App.Input.Feed(1, TouchPhase.Ended, default);
        game.Session.Frames(180);

        Assert.Equal(0, game.Errors);
        Assert.Equal(game.Level.Hand.Count, game.Level.Cards.Count(static card => card.Place == "hand"));
        // Cards that have no cell or no active view are passed over; the others must be seen
        // within 1 unit of their place in the field.
        foreach (var card in game.Field.GetViewTable<CardView>()!.Items)
            if (game.Field.GetCard(card.card_id) is { } cell && card.tr is { Active: true } shown)
                Assert.True(Vector2.Distance(new(shown.LocalPosition.X, shown.LocalPosition.Y), new(cell.x, cell.y)) < 1f,
                    $"card {cell.card_id} is seen at {shown.LocalPosition}, but lies at {cell.x}, {cell.y}");

        // Reads the screen size at each call, so points stay inside the window after a resize.
        Vector2 Anywhere() => new(random.Next(App.Screen.Width), random.Next(App.Screen.Height));
    }

    [Theory]
    [InlineData(0)] // still on the map
    [InlineData(150)] // while the cards are dealt
    public void A_window_resized_before_play_shows_the_same_table_as_one_resized_during_play(int frames)
    {
        // Without the deal the test starts the game itself and can resize at a chosen frame before
        // play.
        using var game = new LevelGame(deal: false);
        game.Match.ShowGame();
        game.Session.Frames(frames);
        App.Screen.Set(1700, 700, fullScreen: false);
        Assert.NotNull(game.Session.Until("level"));
        game.Session.Frames(60);
        var hand = Hand();
        // Going to another size and back forces a new layout during play, whose result must equal
        // the one from before play.
        Resize(1280, 800);
        Resize(1700, 700);
        Assert.Equal(hand, Hand());

        Vector3? Hand() => game.Field.GetViewTable<CardView>()?.Find(game.Level.Hand[^1])?.tr?.Position;

        void Resize(int width, int height)
        {
            App.Screen.Set(width, height, fullScreen: false);
            game.Session.Frames(60);
        }
    }

    [Theory]
    [InlineData(1)]
    [InlineData(2)]
    public void Whatever_is_pressed_the_player_can_reach_the_next_level(int seed)
    {
        using var game = new LevelGame(seed);
        game.Data.AddPlayerItem(PlayerItemType.coins, 50_000);
        var random = new Random(seed);
        for (var i = 0; i < 500; i++)
        {
            // One round in six lists the parts that can be tapped; otherwise the list is empty and
            // the branches below choose.
            var parts = random.Next(6) == 0 ? Parts.List(App.Scene.Root).FindAll(static part => part.Taps) : [];
            if (parts.Count > 0) game.Session.Tap(parts[random.Next(parts.Count)].Path);
            else if (random.Next(8) == 0) game.Session.Press(Key.Escape);
            else if (random.Next(8) == 0) game.Session.Frames(random.Next(150));
            else game.Session.Tap(game.Session.Game.Level?.Cards.FirstOrDefault(static card => card.Playable) is { } card ? $"card {card.Id}" : "stock");
            // A press may have ended or left the level. GoToLevel returns null once it has led
            // back to one, so the remaining rounds have a level to disturb.
            if (!game.Match.IsGameStarted()) Assert.Null(game.Session.GoToLevel());
        }
        Assert.Null(game.Session.GoToLevel());
        Assert.Equal(0, game.Errors);
    }
}
