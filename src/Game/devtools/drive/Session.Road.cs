namespace Mirelune.Drive;

public sealed partial class Session
{
    const float Patience = 240f; // seconds; there may be dialogues first, and an invitation to the salon

    string? followed;

    /// <summary>From the start into the player's next level, by the buttons that lead there. The first levels begin by themselves.</summary>
    /// <returns>What was in the way; null when the level is there.</returns>
    public string? GoToLevel()
    {
        for (var waited = 0f; waited < Patience; waited++)
        {
            if (Until("level", seconds: 1f) is not null) return null;
            if (IsThere("Briefing") && !IsThere("CustomTips")) Tap("Briefing/ButtonPlay"); // a lesson may stand over it
            else if (!ClearWay() && IsThere("map") && Game.IsStill) Tap("MainPanel/ButtonPlay");
        }
        return Stuck("level");
    }

    /// <summary>To the map with nothing before it, through whatever has to be seen first.</summary>
    /// <returns>What was in the way; null when the player may tap the main screen.</returns>
    public string? GoToMap()
    {
        for (var waited = 0f; waited < Patience; waited++)
        {
            Frames(60);
            if (!ClearWay() && IsThere("MainPanel") && Game.IsStill) return null;
        }
        return Stuck("map");
    }

    string Stuck(string place) =>
        $"The {place} did not come: {Game.Screen} with {string.Join(", ", Game.Windows.Where(static w => w.IsReady).Select(static w => w.Name))}.";

    /// <summary>Deals with whatever keeps the player from the map or the level, one tap at a time.</summary>
    /// <returns>False when nothing is in the way.</returns>
    public bool ClearWay()
    {
        if (Game.Windows.Any(static w => w is { IsReady: true, Kind: "top_loading" })) Press(Key.Escape);
        else if (IsThere("Baloon")) Tap("Baloon/ClickNext");
        else if (IsThere("CustomTips")) FollowLesson();
        else if (IsThere("Loading")) Tap("Terms/ButtonAgree");
        else if (IsThere("LevelComplete")) Tap("LevelComplete/ButtonNext");
        else if (IsThere("SalonOpen")) Tap("SalonOpen/ButtonOpen");
        else if (IsThere("SalonSeance")) TalkOn(); // the first guest can't be left alone
        else if (IsThere("SalonNewDecor")) Drag("SalonNewDecor/Slider/Handle", "SalonNewDecor/Body/Target");
        else if (IsThere("SalonClientInfo")) Tap("SalonClientInfo/ButtonX");
        else if (Game.Windows.Any(static w => w is { IsReady: true, Kind: "window" or "dialog" })) Press(Key.Escape);
        else if (IsThere("SalonLobby")) Tap("SalonLobby/ButtonSolitaire");
        else if (IsThere("SlotMachine")) Tap("SlotMachine/ButtonX");
        else if (IsThere("TLEPanel")) Tap("TLEPanel/ButtonX");
        else if (IsThere("CollectionTarot")) _ = Tap("CollectionTarot/TapToClose/Catcher") is null || Tap("CollectionTarot/ButtonX") is null;
        else return false;
        return true;
    }

    // The part that a lesson points at is lifted above it, or lies below it. If a tap on a lifted part did nothing, a tap anywhere goes on.
    void FollowLesson()
    {
        var lifted = Parts.List(App.Scene.Root).Find(static part => part.Taps && !part.Path.Contains("/CustomTips/"));
        var isTried = lifted is not null && lifted.Path == followed;
        followed = isTried ? null : lifted?.Path;
        if (lifted is not null && !isTried) Tap(new Vector2(lifted.X, lifted.Y));
        else if (lifted is null && wndMgr.GetWindowObj<CustomTips>()?.Asked is { } below) Tap(ToUnits(Parts.PixelOf(below, Vector2.Zero)));
        else Tap(ToUnits(new(App.Screen.Width / 2f, App.Screen.Height / 2f)));
    }
}
