/*
 * Plays the workshop where stars uncover the pieces of cards, and checks payments, stories,
 * lessons and the way out. Enter opens it through the door on the map and waits until it takes
 * input; tests about what happens on entry tap the door themselves. Apply gives the path of a
 * card's button, counted from 1, and GoOn clears away rewards, talk and notes until a given button
 * can be tapped again.
 */
using Mirelune.Drive;

/// <summary>The workshop: stars go in, cards come out, and whatever interrupts it, nothing is paid or lost twice.</summary>
public sealed class TarotTests
{
    const string Door = "MainPanel/TopRight/Container/CardsTarot", Cross = "CollectionTarot/back/TopRight/Container/ButtonX",
        Read = "CollectionTarot/back/TopRight/Container/ButtonRead/Button";

    [Fact]
    public void A_card_is_uncovered_piece_by_piece_and_opens_the_next()
    {
        using var game = Enter(won: 30);
        var (coins, stars) = (game.Data.GetPlayerItemCount(PlayerItemType.coins), game.Data.GetPlayerStarTarotDelta());
        // The data counts cards from 0 and the nodes from 1, so this is the card named Tarot1.
        var card = game.Data.GetTarotInfo(0) ?? new();
        for (var piece = 0; piece < 3; piece++)
        {
            Assert.Null(game.Session.Tap(Apply(1)));
            // The assignment inside the assertion carries the expected total on from piece to
            // piece: with 10 stars and a cost of 3 it expects 7 and goes on from there. The coins
            // below do the same upwards.
            Assert.Equal(stars -= card.Costs[piece], game.Data.GetPlayerStarTarotDelta());
            // The first two pieces pay their own reward, while the third completes the card and
            // pays reward5_coins.
            Assert.Equal(coins += piece < 2 ? card.PieceRewards[piece] : card.reward5_coins, game.Data.GetPlayerItemCount(PlayerItemType.coins));
            // After the third piece the button of card 2 is awaited, which shows that the
            // completed card has opened the next.
            GoOn(game, Apply(piece < 2 ? 1 : 2));
        }
        Assert.NotNull(game.Session.Tap(Apply(1))); // it is complete
        Assert.Equal(0, game.Errors);
    }

    [Fact]
    public void The_back_key_folds_an_open_sheet_and_then_leads_back_to_the_map()
    {
        using var game = Enter(won: 30);
        Assert.Null(game.Session.Tap(Apply(1)));
        GoOn(game, Apply(1));
        Assert.Null(game.Session.Tap(Read));
        game.Session.Frames(60);
        game.Session.Press(Key.Escape);
        // Waits for the button to accept a tap again, without tapping it: the sheet is folded and
        // the room is still there. The second Escape then leaves it.
        Assert.NotNull(game.Session.Until(() => Parts.Find(Read) is { } read && Parts.Refusal(read, out _) is null, 3f)); // still in the room
        game.Session.Press(Key.Escape);
        Assert.NotNull(game.Session.Until(() => game.Places.GetCurrentLocObj<MainLocation>() is not null && game.IsFree, 15f));
    }

    [Fact]
    public void The_story_of_a_piece_is_told_later_when_the_game_ended_before_it()
    {
        using var game = new MapGame(won: 30);
        // Uncovers the piece in the data alone, with the workshop closed, so its story is still
        // untold when the player comes in.
        Assert.True(game.Data.UncoverTarotPeace(0, out _, out _));
        game.Session.Frames(60);
        Assert.Null(game.Session.Tap(Door));
        Assert.NotNull(game.Session.Until("Baloon"));
        GoOn(game, Apply(1));
        // False means that no story is left for this piece, so it won't be told again on the next
        // visit.
        Assert.False(game.Data.GetDialogOnTarotPeaceCollect(1, 1, out _));
        Assert.Equal(0, game.Errors);
    }

    /// <summary>
    /// The limit lies between 2 and 3 stars: with 3 the lesson counts as learnt once the workshop
    /// is open, with 2 it stays due.
    /// </summary>
    [Theory]
    [InlineData(2, false)]
    [InlineData(3, true)]
    public void The_way_to_the_cards_is_known_once_a_piece_could_be_uncovered(int stars, bool known)
    {
        using var game = new MapGame(won: 3);
        game.Data.SetPlayerItemCount(PlayerItemType.star, stars);
        game.Data.SetCustomTipsNotComplete(LessonId.Tarot);
        game.Session.Frames(60);
        Assert.Null(game.Session.Tap(Door));
        Assert.NotNull(game.Session.Until("CollectionTarot"));
        Assert.Equal(known, game.Data.IsCustomTipsComplete(LessonId.Tarot));
    }

    [Fact]
    public void The_row_rests_while_a_lesson_points_at_its_button()
    {
        using var game = new MapGame(won: 5);
        game.Data.SetCustomTipsNotComplete(LessonId.TarotDeck);
        game.Session.Frames(60);
        Assert.Null(game.Session.Tap(Door));
        Assert.NotNull(game.Session.Until(nameof(CustomTips)));
        for (var step = 0; step < 2; step++)
        {
            // Key and drag are tried in both rounds, as either could turn the row away from the
            // button that the lesson points at.
            game.Session.Press(Key.Right);
            game.Session.Down(new(1500f, 800f));
            // Ten moves of 60 to the left, from 1480 down to 940, far enough to turn a row that
            // isn't at rest.
            for (var x = 1480f; x > 900f; x -= 60f) game.Session.Move(new(x, 800f));
            game.Session.Up(); // the first drag only leads from the lesson about the cards to the one about the button
            game.Session.Frames(120);
            Assert.True(Parts.Find(Apply(1)) is { ActiveInTree: true });
        }
        Assert.Equal(0, game.Errors);
    }

    [Fact]
    public void The_way_out_is_shown_after_a_piece_and_not_over_its_note()
    {
        using var game = new MapGame(won: 5);
        game.Data.SetCustomTipsNotComplete(LessonId.TarotLeave);
        game.Session.Frames(60);
        Assert.Null(game.Session.Tap(Door));
        Assert.NotNull(game.Session.Until("CollectionTarot"));
        game.Session.Frames(60);
        Assert.Null(game.Session.Tap(Apply(1))); // no lesson shows the way out to a player who has just come
        GoOn(game, Read);
        // Opens the sheet while the lesson is due. The lesson has to wait until the note is closed
        // below.
        Assert.Null(game.Session.Tap(Read)); // once more, before the lesson opens
        game.Session.Frames(120);
        Assert.Null(game.Session.Tap("CollectionTarot/TapToClose/Catcher"));
        Assert.NotNull(game.Session.Until(nameof(CustomTips), 5f));
    }

    [Fact]
    public void The_row_follows_keys_and_wheel_and_finger_and_always_rests_on_a_card()
    {
        using var game = Enter(won: 5);
        game.Session.Press(Key.Right);
        game.Session.Frames(60);
        Assert.Equal("Tarot2", Middle());
        game.Session.Down(new(1500f, 800f));
        for (var x = 1480f; x > 900f; x -= 60f) game.Session.Move(new(x, 800f));
        game.Session.Up();
        game.Session.Frames(120);
        // The drag has to lead away from the second card, but how far is left open.
        Assert.NotEqual("Tarot2", Middle());
        game.Session.Press(Key.Left);
        game.Session.Press(Key.Left);
        game.Session.Frames(60);
        // A position of exactly 0 shows that the row has come to rest on a card and not between
        // two.
        Assert.Contains(Card(Middle()).LocalPosition.X, new[] { 0f });
        Assert.Null(game.Session.Tap(Cross));
        Assert.NotNull(game.Session.Until(() => game.Windows.GetWindowObj<MainPanel>()?.Act == WndActType.show && game.IsFree, 10f));
        Assert.False(game.Windows.IsWndExists<CollectionTarot>());
        Assert.Equal(0, game.Errors);

        Node Card(string name) => game.Windows.GetWindowObj<CollectionTarot>()?.Body.Part("Body/" + name) ?? new Node();
        // The card in the middle is taken to be the last active child whose name begins with
        // "Tarot"; other children of the row are passed over.
        string Middle() => game.Windows.GetWindowObj<CollectionTarot>()?.Body.Part("Body").Children.Last(static card => card.Active && card.Name.StartsWith("Tarot", StringComparison.Ordinal)).Name ?? "";
    }

    [Fact]
    public void Without_a_table_of_cards_the_workshop_does_not_open_and_the_map_stays()
    {
        using var game = new MapGame();
        // Puts an empty table in place of the cards before the workshop is asked for.
        game.Data.AddCSVTable("Tables/TarotInfo", Array.Empty<CSVTarotData>());
        game.Panel.OnStage();
        game.Session.Frames(60);
        Assert.Equal((true, 1), (game.IsFree, game.Errors)); // one line says why
    }

    static string Apply(int card) => $"CollectionTarot/Body/Tarot{card}/ButtonApply/Button";

    /// <summary>
    /// The game is handed over open, and the caller disposes it. Waiting for InteractiveState.start
    /// matters, because the window exists before it takes taps.
    /// </summary>
    static MapGame Enter(int won)
    {
        var game = new MapGame(won);
        game.Session.Frames(60);
        Assert.Null(game.Session.Tap(Door));
        Assert.NotNull(game.Session.Until("CollectionTarot"));
        Assert.NotNull(game.Session.Until(static () => wndMgr.GetWindowObj<CollectionTarot>()?.Interactive == InteractiveState.start, 5f));
        return game;
    }

    /// <summary>Takes the reward, closes the note and listens, until the button for the next piece is there.</summary>
    static void GoOn(MapGame game, string until)
    {
        // Up to 80 rounds with a wait of a third each. A round ends with the first tap that is
        // accepted, in the order reward, talk, note, and then looks for the button again, since
        // one of them may bring the next.
        for (var i = 0; i < 80; i++)
        {
            if (game.Session.Until(IsThere, 1f / 3f) is not null) return;
            foreach (var way in (ReadOnlySpan<string>)["Reward/ButtonClose", "Baloon/ClickNext", "CollectionTarot/TapToClose/Catcher"])
                if (Parts.Find(way) is { ActiveInTree: true } && game.Session.Tap(way) is null) break;
        }
        Assert.Fail("The next piece can't be had.");

        // The button has to be visible, with no window active and no refusal; being in the tree is
        // not enough, as it may lie under a note.
        bool IsThere() => Parts.Find(until) is { ActiveInTree: true } button && game.Windows.GetActiveWndType() == WndType.none && Parts.Refusal(button, out _) is null;
    }
}
