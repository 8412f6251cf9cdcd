/*
 * Turns dice rolls into single steps, written as text commands such as "tap …", "frames …" or
 * "size …". Next either lets frames pass or draws a step. Draw weighs the kinds of step by screen
 * and manner and leaves the details to its helpers, which look up the parts now on the stage. The
 * last drawn step is remembered between calls, so that it can be repeated or followed up.
 */
using System.Globalization;
using Mirelune.Drive;
using Mirelune.Stage;

namespace Mirelune.Workshop;

/// <summary>What a player does more than others.</summary>
enum Manner { Usual, Eager, TwoFingers, Willing }

/// <summary>What a restless player does next. All random choices are made here, so that each step can be repeated without them.</summary>
sealed class Whims(Wanderer life, Random dice, Taste taste, Manner manner)
{
    /// <summary>What leads on or pays.</summary>
    static readonly string[] onward =
    [
        "LevelComplete/ButtonNext", "Briefing/ButtonPlay", "MainPanel/ButtonPlay", "Baloon/ClickNext",
        "TestStore/ButtonBuy", "PiggiBank/ButtonBuy", "RateUs/Stars/Grid/Star4/Icon", "RateUs/ButtonRate",
    ];

    static readonly string[] sizes = ["1280 800", "800 1280", "1920 820"];

    bool isOnline = true;
    string last = "frames 1";
    int pause;

    /// <summary>
    /// Except for the eager, calls alternate: a step, then a pause of 1 to 199 frames, with short
    /// ones likelier. Pauses are not kept in last, so a repeat means the step before them.
    /// </summary>
    public string Next()
    {
        if (manner != Manner.Eager && pause++ % 2 == 1) return $"frames {dice.Next(3) switch { 0 => dice.Next(1, 6), 1 => dice.Next(1, 60), _ => dice.Next(1, 200) }}";
        // Fits both "tap door" and "tap x y # path", since the path ends either text. After a
        // door, half of the steps are eager ones.
        var isEntering = manner == Manner.Eager && Array.Exists(taste.Doors, last.EndsWith);
        return last = isEntering && dice.Next(2) == 0 ? Eager() : Draw();
    }

    /// <summary>The game ends and begins again: soon or the next day, here or on the other device.</summary>
    public string NextStart(string how)
    {
        // Must agree with the services of the new run, or the first toggle in Draw would switch
        // them on again.
        isOnline = true;
        var later = dice.Next(3) switch { 0 => 20, 1 => dice.Next(1, 30) * 3600, _ => 300 };
        return $"again {how} {later} {(dice.Next(3) == 0 ? "off" : "on")} {(dice.Next(3) == 0 ? "b" : "a")}";
    }

    string Draw()
    {
        // One roll decides all below. An arm whose guard finds nothing falls through: at 80 with
        // no way onward, the step becomes a new size. In a level only rolls from 55 reach the
        // switch.
        var chance = dice.Next(100);
        if (life.Game.Screen == "level" && chance < 55) return dice.Next(8) switch { 0 => $"play {dice.Next(1, 12)}", 1 => $"play {Wanderer.AllMoves}", _ => "win" };
        return chance switch
        {
            < 15 when Named(taste.Doors) is { } door => $"tap {door}",
            < 45 when manner == Manner.Eager => Eager(),
            < 45 when manner == Manner.TwoFingers => Both(),
            < 45 when manner == Manner.Willing && Named(onward) is { } way => $"tap {way}",
            < 55 => Tap(),
            < 58 => last,
            < 62 => Eager(),
            < 68 => Both(),
            < 76 => "key Escape",
            < 87 when Named(onward) is { } way => $"tap {way}",
            < 90 => Size(),
            < 93 => $"{(dice.Next(2) == 0 ? "sleep " : "clock +")}{Wait()}",
            < 94 => "places on",
            < 95 => $"services {((isOnline = !isOnline) ? "on" : "off")}",
            _ => Tap(),
        };
    }

    // mostly while the lesson still fades in
    string Eager() => $"eager {(dice.Next(3) == 0 ? "window" : "lesson")} {dice.Next(dice.Next(4) switch { 0 => 90, 1 => 15, _ => 3 })} {dice.Next(100)}";

    /// <summary>
    /// Picks among the paths that are on the stage and not refused; null when there are none, which
    /// lets the caller choose something else.
    /// </summary>
    string? Named(string[] paths)
    {
        var shown = paths.Where(static path => Parts.Find(path) is { } part && Parts.Refusal(part, out _) is null).ToArray();
        return shown.Length == 0 ? null : shown[dice.Next(shown.Length)];
    }

    string Tap()
    {
        var all = Reachable(withPlane: dice.Next(10) == 0);
        // Two times in three, parts outside the main panel go first, if there are any.
        var front = all.FindAll(static part => !part.Path.Contains("/MainPanel/"));
        if (front.Count > 0 && dice.Next(3) > 0) all = front;
        if (all.Count == 0) return "frames 30";
        var part = all[dice.Next(all.Count)];
        return $"tap {At(part)} # {part.Path}";
    }

    string Both()
    {
        var all = Reachable(withPlane: false);
        if (all.Count < 2) return Tap();
        var (one, two) = (all[dice.Next(all.Count)], all[dice.Next(all.Count)]);
        // Half the time one finger goes to a way onward or a door. It is matched by path in the
        // reachable list, and the random part stays if it isn't there.
        if (dice.Next(2) == 0 && Named([.. onward, .. taste.Doors]) is { } way) one = all.Find(part => part.Path == Parts.Find(way)?.Path) ?? one;
        return $"both {At(one)} {At(two)} {dice.Next(3)} # {one.Path} and {two.Path}";
    }

    /// <summary>Nobody wipes his progress by chance, and few leave each time they are asked.</summary>
    /// <param name="withPlane">Also the dark plane, which closes the window before it.</param>
    List<PartView> Reachable(bool withPlane)
    {
        // Rolled once for the whole list, so about one list in ten offers the button that quits.
        var mayLeave = dice.Next(10) == 0;
        return Parts.List(App.Scene.Root).FindAll(part => part.Taps && !part.Path.Contains("Wipe")
            && (withPlane || !part.Path.EndsWith("BackPlane")) && (mayLeave || !part.Path.Contains("ConfirmQuit/ButtonYes")));
    }

    /// <summary>
    /// Invariant, so that no decimal comma gets into the step.
    /// </summary>
    static string At(PartView part) => string.Create(CultureInfo.InvariantCulture, $"{part.X} {part.Y}");

    string Size() => $"size {sizes[dice.Next(sizes.Length)]}";

    /// <summary>
    /// In seconds. At 23:00:00 the fourth case gives 3600 - 3 = 3597.
    /// </summary>
    int Wait() => dice.Next(5) switch
    {
        0 => 11 * 60,
        1 => 3 * 3600,
        2 => 24 * 3600,
        3 => (int)(App.Clock.Now.Date.AddDays(1) - App.Clock.Now).TotalSeconds - 3, // almost midnight
        _ => 4 * 24 * 3600,
    };
}
