using System.Globalization;
using Korva.Utilites;
using Mirelune.Drive;
using Mirelune.Services;
using Mirelune.Stage;

namespace Mirelune.Workshop;

/// <summary>Runs the game by commands: one a line from standard input, each answered by one JSON line on standard output.</summary>
static class Drive
{
    public static readonly string Options =
        $"[demo] [--seed N] [--save DIR] [--size WxH] [--lang {string.Join('|', LocalizationMgr.Languages)}] [--clock 2027-01-05T10:00] [--services on|off|ADDRESS#KEY] [--won N] [--visits N] [--level N]";

    public static int Run(string[] words)
    {
        // only answers go to standard output; everything else goes to standard error, or it would come between them
        var answers = Console.Out;
        Console.SetOut(Console.Error);

        var (stage, game, services, intoLevel) = Read(words);
        var passing = stage.SaveFolder is null ? Directory.CreateTempSubdirectory("mirelune-") : null;
        LocalServices? world = null;
        try
        {
            using var session = new Session(stage with { SaveFolder = stage.SaveFolder ?? passing?.FullName, Developing = true }, () =>
            {
                if (services) world = World(stage.Seed);
                return GameStart.Begin(game with { Services = world?.Address });
            });
            var commands = new DriveCommands(session);
            Console.Error.WriteLine($"Write one command a line:\n{DriveCommands.Commands}");
            if (intoLevel && session.GoToLevel() is { } reason) Console.Error.WriteLine(reason);
            while (!session.IsOver && Console.In.ReadLine() is { } line)
            {
                if (string.IsNullOrWhiteSpace(line)) continue;
                answers.WriteLine(commands.Answer(line));
                answers.Flush();
            }
            if (!session.IsOver) session.Quit();
        }
        finally
        {
            world?.Dispose();
            passing?.Delete(recursive: true);
        }
        return 0;
    }

    /// <summary>The outside world at the time of the game's own clock.</summary>
    /// <param name="folder">Where it keeps its data; none = beside the save.</param>
    public static LocalServices World(int? seed, string? folder = null) => LocalServices.Start(new()
    {
        Data = folder ?? App.Files.Save, Game = new(App.Files.Content, App.Files.Baked), Clock = new GameTime(), Seed = seed,
        Log = App.Log.Trace, Warn = App.Log.Warning,
    });

    /// <summary>The game's own wall clock, so that the outside world follows when it is moved.</summary>
    sealed class GameTime : TimeProvider
    {
        public override DateTimeOffset GetUtcNow() => App.Clock.UtcNow;

        public override TimeZoneInfo LocalTimeZone => App.Clock.Zone;
    }

    public static (StartOptions, GameOptions, bool Services, bool IntoLevel) Read(string[] words)
    {
        var stage = new StartOptions { Headless = true, Language = "en" };
        var game = new GameOptions();
        var intoLevel = false;
        var services = true;
        if (words is ["demo", ..]) (game, words) = (game with { Demo = true }, words[1..]);
        for (var i = 0; i < words.Length; i += 2)
        {
            var value = i + 1 < words.Length ? words[i + 1] : throw new UsageException($"'{words[i]}' needs a value.");
            switch (words[i])
            {
                case "--seed" when int.TryParse(value, out var seed): stage = stage with { Seed = seed }; break;
                case "--save": stage = stage with { SaveFolder = Path.GetFullPath(value) }; break;
                case "--size" when value.Split('x') is [var w, var h] && int.TryParse(w, out var width) && int.TryParse(h, out var height) && width > 0 && height > 0:
                    stage = stage with { Width = width, Height = height };
                    break;
                case "--lang" when LocalizationMgr.Languages.Contains(value): stage = stage with { Language = value }; break;
                case "--clock" when DateTime.TryParse(value, CultureInfo.InvariantCulture, out var clock): stage = stage with { Clock = clock }; break;
                case "--won" when int.TryParse(value, out var won) && won >= 0: game = game with { Won = won }; break;
                case "--visits" when int.TryParse(value, out var visits) && visits >= 0: game = game with { Visits = visits }; break;
                case "--level" when int.TryParse(value, out var level) && level > 0: (game, intoLevel) = (game with { Won = level - 1 }, true); break;
                case "--services" when value is "on" or "off": services = value == "on"; break;
                case "--services" when GameHost.Read(value) is { } server: game = game with { Server = server }; break;
                default: throw new UsageException($"drive cannot take '{words[i]} {value}'.");
            }
        }
        return (stage, game, services, intoLevel);
    }
}
