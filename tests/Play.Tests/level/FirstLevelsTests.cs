/*
 * Takes a new player through the terms and the opening dialogue to the first cards, then checks
 * that the level can be won without boosters and announces no combo. Begin does the shared start
 * and hands the session to the test, which must dispose it before Dispose deletes the save folder
 * it uses.
 */
using Mirelune.Drive;

/// <summary>The first levels offer no boosters yet.</summary>
public sealed class FirstLevelsTests : IDisposable
{
    readonly string saves = Directory.CreateTempSubdirectory("mirelune-").FullName;

    public void Dispose() => Directory.Delete(saves, recursive: true);

    [Theory, InlineData(2), InlineData(3), InlineData(6)]
    public void A_player_with_an_empty_stock_can_still_win(int seed)
    {
        using var session = Begin(seed);

        // plays any card, and now and then draws one
        var whim = new Random(seed);
        for (var turns = 0; turns < 400 && session.Game.Level is { Result: null } level; turns++)
        {
            var playable = level.Cards.Where(static card => card.Playable).ToList();
            // Draws when nothing can be played, and otherwise in about one turn of three.
            var wantsStock = level.Stock > 0 && (playable.Count == 0 || whim.Next(3) == 0);
            // When the tap on the stock is refused, the turn falls through to a card, so it is not
            // wasted.
            if (!wantsStock || session.Tap("stock") is not null)
                if (playable.Count > 0) session.Tap($"card {playable[whim.Next(playable.Count)].Id}");
            session.Frames(20);
        }
        Assert.Equal("win", session.Game.Level?.Result);
    }

    [Fact]
    public void No_combo_is_announced_where_none_can_be_filled()
    {
        using var session = Begin(seed: 2);
        for (var i = 0; i < 120; i++)
        {
            session.Frames();
            // Looked for in each of the 120 frames, because particles that came and went would be
            // missed by a single look at the end.
            Assert.Null(Parts.Find("GameConsole/ComboParticles"));
        }
        Assert.Null(Parts.Find("GameConsole/Top/Container/Combo"));
    }

    // A new player, up to the first cards.
    Session Begin(int seed)
    {
        Session session = new(new() { Seed = seed, SaveFolder = saves, Language = "en" }, new GameOptions());
        // The tap is tried again until it returns null, that is, until the button is there and
        // takes it.
        Assert.NotNull(session.Until(() => session.Tap("Loading/Terms/ButtonAgree") is null));
        for (var i = 0; i < 60 && session.Game.Screen != "level"; i++)
        {
            session.Frames(30);
            if (session.Game.Screen == "deal") session.Tap(new Vector2(1300f, 300f)); // a dialogue comes first
        }
        return session;
    }
}
