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
            else if (IsThere("Loading")) Tap("Terms/ButtonAgree");
            else if (IsThere("Briefing")) Tap("Briefing/ButtonPlay");
            else if (IsThere("LevelComplete")) Tap("LevelComplete/ButtonNext");
            else if (Game.Windows.Any(static w => w is { IsReady: true, Kind: "window" or "dialog" })) Press(Key.Escape);
            else if (IsThere("map") && Game.IsStill) Tap("MainPanel/ButtonPlay");
        }
        return $"The level did not come: {Game.Screen} with {string.Join(", ", Game.Windows.Where(static w => w.IsReady).Select(static w => w.Name))}.";
    }
}
