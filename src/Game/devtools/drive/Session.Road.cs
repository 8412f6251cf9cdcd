namespace Mirelune.Drive;

public sealed partial class Session
{
    /// <summary>From the start into the player's next level, by the buttons that lead there. The first levels begin by themselves.</summary>
    /// <returns>What stood in the way; nothing when the level is there.</returns>
    public string? GoToLevel()
    {
        const float patience = 60f; // seconds; a dialogue may speak first
        for (var waited = 0f; waited < patience; waited++)
        {
            if (Until("level", seconds: 1f) is not null) return null;
            if (IsThere("Baloon")) Tap("Baloon/ClickNext");
            else if (IsThere("CustomTips")) FollowLesson();
            else if (IsThere("Loading")) Tap("Terms/ButtonAgree");
            else if (IsThere("Briefing")) Tap("Briefing/ButtonPlay");
            else if (IsThere("LevelComplete")) Tap("LevelComplete/ButtonNext");
            else if (Game.Windows.Any(static w => w is { IsReady: true, Kind: "window" or "dialog" })) Press(Key.Escape);
            else if (IsThere("map") && Game.IsStill) Tap("MainPanel/ButtonPlay");
        }
        return $"The level did not come: {Game.Screen} with {string.Join(", ", Game.Windows.Where(static w => w.IsReady).Select(static w => w.Name))}.";
    }

    // What a lesson points at is all that a finger reaches beside the lesson itself; without it any tap goes on.
    void FollowLesson()
    {
        var shown = Parts.List(App.Scene.Root).FindAll(static part => part.Taps);
        var wanted = shown.Find(static part => !part.Path.Contains("/CustomTips/"));
        if (wanted is not null) Tap(new Vector2(wanted.X, wanted.Y));
        else Tap(ToUnits(new(App.Screen.Width / 2f, App.Screen.Height / 2f)));
    }
}
