using System.Globalization;
using System.Numerics;
using System.Text.Encodings.Web;
using System.Text.Json;
using System.Text.Json.Serialization;
using Mirelune.Drive;
using Mirelune.Stage;
using static Korva.Utilites.Managers;

namespace Mirelune.Workshop;

/// <summary>What each line that is given to <c>drive</c> does, and what it answers.</summary>
sealed class DriveCommands(Session session)
{
    static readonly JsonSerializerOptions json = new(JsonSerializerDefaults.Web)
    {
        Encoder = JavaScriptEncoder.UnsafeRelaxedJsonEscaping, DefaultIgnoreCondition = JsonIgnoreCondition.WhenWritingNull,
    };

    public const string Commands = """
        frames N              runs N frames
        until WHAT [SECONDS]  runs until a window (Briefing) or a screen (map, level) is there, or nothing moves (idle)
        wait PATH [SECONDS]   runs until a part can be tapped, without tapping it
        tap WHERE             a place X Y as in tree, the PATH of a part, card ID or stock
        down X Y, move X Y, up
        key NAME              or several: Control+Shift+M opens the developers' console
        type TEXT
        state                 what the player sees and owns
        tree [PATH]           all visible parts below PATH, and which of them can be tapped
        shot FILE             saves a picture of the screen
        size WxH              resizes the window
        sleep SECONDS         the computer sleeps
        clock +SECONDS        sets the player's clock forward, or back with -
        quest KEY             goes to the map, and puts a quest into the quest book
        help, quit
        """;

    /// <summary>A command that cannot be done; the text becomes the answer.</summary>
    sealed class Refusal(string reason) : Exception(reason);

    public string Answer(string line)
    {
        var blank = line.AsSpan().Trim().IndexOf(' ');
        var (word, rest) = blank < 0 ? (line.Trim(), "") : (line.Trim()[..blank], line.Trim()[blank..].Trim());
        object answer;
        try { answer = Do(word, rest) ?? new { session.Frame }; }
        catch (Exception e) when (e is Refusal or IOException or UnauthorizedAccessException) { answer = new { error = e.Message }; }
        return JsonSerializer.Serialize(answer, json);
    }

    object? Do(string word, string rest)
    {
        var words = rest.Split(' ', StringSplitOptions.RemoveEmptyEntries);
        switch (word)
        {
            case "frames": session.Frames((int)Number(rest)); return null;
            case "until" when words.Length is 1 or 2:
                var seconds = words.Length == 2 ? Number(words[1]) : 30f;
                return session.Until(words[0], seconds) is { } frames ? new { frames } : throw new Refusal($"{words[0]} did not come within {seconds} s.");
            case "wait" when words.Length > 0:
                var (path, patience) = words.Length > 1 && IsNumber(words[^1], out var given) ? (string.Join(' ', words[..^1]), given) : (rest, 30f);
                return session.Wait(path, patience) is { } obstacle ? throw new Refusal($"{path} could not be tapped within {patience} s. {obstacle}") : null;
            case "tap" when Place(words) is { } place: session.Tap(place); return null;
            case "tap" when rest != "": return session.Tap(rest) is { } reason ? throw new Refusal(reason) : null;
            case "down" when Place(words) is { } place: session.Down(place); return null;
            case "move" when Place(words) is { } place: session.Move(place); return null;
            case "up": session.Up(); return null;
            case "key" when Keys(rest) is [.. var held, var key]: session.Press(key, held); return null;
            case "key": throw new Refusal($"There is no key '{rest}', only {string.Join(", ", Enum.GetNames<Key>())}.");
            case "type": session.Type(rest); return null;
            case "state": return State();
            case "tree": return new { parts = Parts.List(rest == "" ? App.Scene.Root : Parts.Find(rest) ?? throw new Refusal($"There is no part {rest}.")) };
            case "shot" when rest != "":
                using (var shot = session.Shoot()) shot.Save(rest);
                return new { file = Path.GetFullPath(rest), width = App.Screen.Width, height = App.Screen.Height };
            case "size" when rest.Split('x') is [var w, var h] && int.TryParse(w, out var width) && int.TryParse(h, out var height) && width > 0 && height > 0:
                App.Screen.Set(width, height, fullScreen: false);
                return null;
            case "sleep" when rest != "":
                App.Clock.Sleep(TimeSpan.FromSeconds(Number(rest)));
                return new { clock = App.Clock.Now.ToString("s") };
            case "clock" when rest is ['+' or '-', ..]: // turned, as a player could
                App.Clock.MoveWall(TimeSpan.FromSeconds(Number(rest[1..]) * (rest[0] == '-' ? -1 : 1)));
                return new { clock = App.Clock.Now.ToString("s") };
            case "quest" when rest != "":
                if (session.GoToMap() is { } stuck) throw new Refusal(stuck); // the day draws its own quests first
                return dataMgr.AskForQuest(rest) ? null : throw new Refusal($"Tables/DailyQuest.csv has no quest '{rest}'.");
            case "help": return new { commands = Commands.Split('\n') };
            case "quit": return session.Quit() ? null : throw new Refusal("The game did not end by itself.");
            default: throw new Refusal($"There is no '{$"{word} {rest}".Trim()}'; help tells what there is.");
        }
    }

    object State() => new
    {
        session.Frame,
        Time = Math.Round(App.Clock.Real, 3),
        session.Game.Screen,
        session.Game.Windows,
        session.Game.Waits,
        session.Game.Items,
        session.Game.Level,
        session.Errors,
    };

    /// <summary>None when one of them doesn't exist.</summary>
    static Key[] Keys(string names)
    {
        List<Key> keys = [];
        foreach (var name in names.Split('+'))
            if (Enum.TryParse<Key>(name, ignoreCase: true, out var key) && Enum.IsDefined(key)) keys.Add(key);
            else return [];
        return [.. keys];
    }

    static Vector2? Place(string[] words) =>
        words.Length == 2 && IsNumber(words[0], out var x) && IsNumber(words[1], out var y) ? new(x, y) : null;

    static float Number(string text) => IsNumber(text, out var number) && number >= 0f ? number : throw new Refusal($"'{text}' is not a number.");

    static bool IsNumber(string text, out float number) => float.TryParse(text, NumberStyles.Float, CultureInfo.InvariantCulture, out number) && float.IsFinite(number);
}
