using System.Numerics;
using Mirelune.Drive;
using Mirelune.Stage;
using static Korva.Utilites.Managers;

namespace Mirelune.Workshop;

/// <param name="Frames">From the program's start, or the last card of a level, to the next deal.</param>
/// <param name="Parts">How many of them passed in each part of the way.</param>
sealed record Pause(bool IsFirst, bool Lost, int Frames, List<string> Windows, Dictionary<string, int> Parts)
{
    static readonly HashSet<string>
        way = ["Loading", "LevelComplete", "LevelLose", "Briefing", "ChangeNight", "ChangeNightToSalon", "ChangeScreen"],
        sellers = ["Offer1", "Offer2", "Offer3", "Offer4", "OfferNoAds", "RateUs", "PiggiBank", "Store", "DiscountLevel"];

    public int Extra => Windows.Count(static window => !way.Contains(window));

    public int Selling => Windows.Count(sellers.Contains);
}

/// <summary>Plays by taps, and writes down every pause between two levels.</summary>
/// <param name="hurries">Whether he taps to cut things short. Otherwise he watches, and presses the next button a moment after it has come.</param>
sealed class PausesPlayer(Session session, bool hurries, List<Pause> pauses)
{
    const int Reaction = 15, Look = 30, Thought = 4, Patience = 240 * 60, MostTaps = 5000; // frames; the time spent thinking in a level is not measured

    static readonly (string Window, string Button)[] ways =
    [
        ("Baloon", "Baloon/ClickNext"), ("Loading", "Terms/ButtonAgree"), ("LevelComplete", "LevelComplete/ButtonNext"), ("SalonOpen", "SalonOpen/ButtonOpen"),
        ("SalonClientInfo", "SalonClientInfo/ButtonX"), ("Briefing", "Briefing/ButtonPlay"), ("DailyBonus", "DailyBonus/ButtonContinue"),
    ];

    static readonly (string Panel, string Button)[] rooms =
    [
        ("SalonLobby", "SalonLobby/ButtonSolitaire"), ("SlotMachine", "SlotMachine/ButtonX"), ("TLEPanel", "TLEPanel/ButtonX"), ("CollectionTarot", "CollectionTarot/ButtonX"),
    ];

    readonly EcsFilter<ShowGameComponent> shows = WorldMgr.GetWorld().Filter<ShowGameComponent>();
    HashSet<string> open = [];
    string? followed;
    long lastCard;

    bool IsDealing => shows.First is { state: ShowGameState.startshowfield or ShowGameState.showfield or ShowGameState.showgamepanel };

    static Vector2 Beside => Session.ToUnits(new(App.Screen.Width * .1f, App.Screen.Height / 2f));

    static Vector2 Middle => Session.ToUnits(new(App.Screen.Width / 2f, App.Screen.Height / 2f));

    public void Play(int levels)
    {
        var lost = false;
        for (var level = 0; level < levels; level++)
        {
            if (!WaitForDeal(level == 0, lost) || session.Until("level") is null || !PlayLevel())
            {
                Console.WriteLine($"Stuck before level {dataMgr.GetPlayerWinLevel() + 1}: {Where()}.");
                return;
            }
            lost = session.Game.Level?.Result == "lose";
        }
    }

    bool WaitForDeal(bool isFirst, bool lost)
    {
        List<string> windows = [];
        Dictionary<string, int> parts = [];
        var began = isFirst ? 0 : lastCard;
        parts["what the last card set off"] = (int)(session.Frame - began);
        open = [];
        for (var calm = 0; !IsDealing; calm++)
        {
            if (session.Frame - began > Patience) return false;
            var (frame, where) = (session.Frame, Where());
            var now = session.Game.Windows.Where(static window => window.Kind is "window" or "dialog" or "tips").Select(static window => window.Name).ToHashSet();
            windows.AddRange(now.Except(open));
            open = now;
            if (calm >= (hurries ? Reaction : Look))
            {
                calm = 0;
                GoOn();
            }
            session.Frames();
            parts[where] = parts.GetValueOrDefault(where) + (int)(session.Frame - frame);
        }
        pauses.Add(new(isFirst, lost, (int)(session.Frame - began), windows, parts));
        return true;
    }

    string Where() => $"{session.Game.Screen} "
        + string.Join(", ", session.Game.Windows.Where(static window => window.Name is not ("MainPanel" or "GameConsole")).Select(static window => window.Name));

    bool IsThere(string name) => session.Game.Windows.Any(window => window.IsReady && window.Name == name);

    void GoOn()
    {
        if (shows.First is not null && !IsThere("Baloon")) return;
        if (hurries && session.Game.Screen == "level") session.Tap(Middle);
        else if (IsThere("CustomTips")) FollowLesson();
        else if (Array.Find(ways, way => IsThere(way.Window)).Button is { } button)
        {
            if (session.Tap(button) is not null && hurries) session.Tap(Beside);
        }
        else if (IsThere("SalonSeance")) session.TalkOn();
        else if (session.Game.Windows.Any(static window => window is { IsReady: true, Kind: "window" or "dialog" })) session.Press(Key.Escape);
        else if (Array.Find(rooms, room => IsThere(room.Panel)).Button is { } back) session.Tap(back);
        else if (session.Game.Screen == "map") session.Tap("MainPanel/ButtonPlay");
    }

    void FollowLesson()
    {
        var wanted = Parts.List(App.Scene.Root).Find(static part => part.Taps && !part.Path.Contains("/CustomTips/"));
        if (wanted?.Path == followed) wanted = null;
        followed = wanted?.Path;
        session.Tap(wanted is null ? Middle : new(wanted.X, wanted.Y));
    }

    /// <summary>Takes whatever fits, otherwise the next card of the deck.</summary>
    bool PlayLevel()
    {
        for (var taps = 0; taps < MostTaps; taps++)
        {
            if (session.Game.Level is not { Result: null } level) return true;
            var field = level.Cards.Where(static card => card.Place == "field").ToList();
            if (field.Count == 0)
            {
                session.Frames(); // the level is won, but cards and coins are still flying
                continue;
            }
            var playable = field.FindAll(static card => card.Playable);
            if (session.Tap(playable.Count > 0 ? $"card {playable[taps % playable.Count].Id}" : "stock") is null) lastCard = session.Frame;
            else if (playable.Count == 0 && level.Stock == 0) GiveUp();
            else if (taps % Look == 0) session.Press(Key.Escape); // the menu is open
            session.Frames(Thought);
        }
        return false;
    }

    void GiveUp()
    {
        if (IsThere("LevelQuit")) session.Tap("LevelQuit/ButtonYes");
        else if (session.Tap("GameConsole/Bottom/Container/ButtonEndGame") is not null && !session.Game.Windows.Any(static window => window.Name == "LevelQuit"))
            session.Press(Key.Escape);
    }
}
