/*
 * Plays an early level through Session, drawing up to 25 stock cards before it plays any, and
 * expects a win all the same. The saves live in a temporary folder that Dispose deletes after the
 * session is closed.
 */
using Mirelune.Drive;

/// <summary>The first levels offer no boosters yet.</summary>
public sealed class FirstLevelsTest : IDisposable
{
    readonly string saves = Directory.CreateTempSubdirectory("mirelune-").FullName;

    public void Dispose() => Directory.Delete(saves, recursive: true);

    [Fact]
    public void Who_has_used_up_the_stock_can_still_win()
    {
        using var session = new Session(new() { Seed = 5, SaveFolder = saves, Language = "en" }, new GameOptions { Won = 1 });
        for (var i = 0; i < 60 && session.Game.Screen != "level"; i++)
        {
            session.Frames(30);
            if (session.Game.Screen == "deal") session.Tap(new Vector2(1300f, 300f)); // somebody tells a story first
        }

        var (turns, drawn) = (0, 0);
        // Ends at a result or after 499 rounds, so a level that is stuck fails at the last check
        // instead of hanging.
        while (session.Game.Level is { Result: null } level && ++turns < 500)
        {
            var playable = level.Cards.Where(static card => card.Playable).ToList();
            // first the whole stock, as a child would
            if (level.Stock > 0 && (drawn < 25 || playable.Count == 0))
            {
                // Only a draw that was accepted counts towards the 25; a refused tap plays a card
                // instead, if there is one.
                if (session.Tap("stock") is null) drawn++;
                else if (playable.Count > 0) session.Tap($"card {playable[turns % playable.Count].Id}");
            }
            else if (playable.Count > 0) session.Tap($"card {playable[turns % playable.Count].Id}");
            session.Frames(20);
        }
        Assert.Equal("win", session.Game.Level?.Result);
    }
}
