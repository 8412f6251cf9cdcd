/*
 * Gives tests a player who works through taps on a session. PlayLevel looks at the level anew
 * before each move and chooses one tap; HearOut and TapTogether serve dialogues and several
 * fingers. PixelOf turns the path of a part into the point to touch.
 */
using Mirelune.Drive;

/// <summary>Plays a level by taps: does what a lesson asks, else plays a card that fits, else draws.</summary>
static class Hands
{
    static readonly Vector2 middle = new(1300f, 900f);

    /// <summary>Plays until the level has its result.</summary>
    public static void PlayLevel(this Session session)
    {
        var match = matchMgr;
        // The limit keeps a level that never ends from blocking the test; when it is reached, the
        // method returns without a result.
        for (var move = 0; move < 400; move++)
        {
            session.Frames(8);
            session.Until("idle", 2f);
            if (session.Game.Level is not { Result: null } level || match.GetExitGame() is not null) return;
            var field = match.GetFieldInfo() ?? throw new InvalidOperationException("No level runs.");
            var asked = level.Cards.FirstOrDefault(card => card.Place != "hand" && field.IsCardTipsViewExists(card.Id));
            if (asked is null && field.IsTipsActive())
            {
                if (field.IsBtnTips() && !field.IsBtnDefaultClickTips()) session.Tap("GameConsole/GameConsole/Bottom/Container/ButtonUndo");
                else session.Tap(middle);
                continue;
            }
            var card = asked ?? level.Cards.FirstOrDefault(static card => card.Playable);
            // A refused card is tried again in the next round, but a refused stock leaves no move
            // and ends the play.
            if (session.Tap(card is null ? "stock" : $"card {card.Id}") is not null && card is null) return;
        }
    }

    /// <summary>Taps through a dialogue to its end.</summary>
    public static void HearOut(this Session session)
    {
        for (var line = 0; line < 10 && session.Game.Windows.Any(static window => window.Name == nameof(Baloon)); line++)
        {
            session.Frames(70);
            session.Tap(middle);
        }
    }

    /// <summary>Touches all of these parts in the same frame.</summary>
    public static void TapTogether(this Session session, params string[] parts)
    {
        // The points are fixed before the first touch, so each finger is lifted where it came down
        // even if the part has moved.
        var places = Array.ConvertAll(parts, PixelOf);
        foreach (var phase in (ReadOnlySpan<TouchPhase>)[TouchPhase.Began, TouchPhase.Ended])
        {
            for (var finger = 0; finger < places.Length; finger++) App.Input.Feed(finger, phase, places[finger]);
            session.Frames(4);
        }
    }

    public static Vector2 PixelOf(string path) => Parts.Find(path) is { } part && Parts.Refusal(part, out var pixel) is null ? pixel : throw new KeyNotFoundException(path);
}
