using System.Reflection;
using Korva.Utilites;
using Mirelune.Services;
using Mirelune.Stage;

var usage = $"""
    Mirelune [demo] [--size WIDTHxHEIGHT] [--lang {string.Join('|', LocalizationMgr.Languages)}] [--save FOLDER] [--reminder INTENT] [--no-graphics-card] [--trace]
             [--services on|off|ADDRESS#KEY]

    --services ADDRESS#KEY plays on a friend's server, which prints its address when it starts.
    A development build also has a console: --console, or Control, Shift and M

    Version {typeof(GameStart).Assembly.GetCustomAttribute<AssemblyInformationalVersionAttribute>()?.InformationalVersion}
    """;

if (args.Contains("--help"))
{
    Console.WriteLine(usage);
    return 0;
}
if (Read(args) is not var (options, game, embedded))
{
    Console.Error.WriteLine(usage);
    return 2;
}
var loop = Loop.Start(options);
using var place = App.Files.Claim(patience: TimeSpan.FromSeconds(3));
if (place is null)
{
    Tell(loop, PlainNotice.TellAlreadyPlaying);
    return 1;
}
using var services = embedded
    ? LocalServices.Start(new() { Data = App.Files.Save, Game = new(App.Files.Content, App.Files.Baked), Log = App.Log.Trace, Warn = App.Log.Warning })
    : null;
using var window = Window.Open(loop, "Mirelune", () => GameStart.Begin(game with { Services = services?.Address }), WindowMgr.WasFullScreen);
if (window is null) return 1;
window.Run();
App.Scene.Close(); // the game finishes what it has begun to save
return 0;

static void Tell(Loop loop, Action notice)
{
    using var window = Window.Open(loop, "Mirelune", notice);
    window?.Run();
}

static (StartOptions, GameOptions, bool Embedded)? Read(string[] words)
{
    var options = new StartOptions { Language = Window.SystemLanguage() };
    var game = new GameOptions();
    var embedded = true;
#if DEBUG
    options = options with { Developing = true };
#endif
    for (var i = 0; i < words.Length; i++)
    {
        var value = i + 1 < words.Length ? words[i + 1] : "";
        switch (words[i])
        {
            case "demo": game = game with { Demo = true }; continue;
#if DEBUG
            case "--console": game = game with { Console = true }; continue;
#endif
            case "--trace": App.Log.Least = LogKind.Trace; continue;
            case "--no-graphics-card": options = options with { GraphicsCard = false }; continue;
            case "--lang" when LocalizationMgr.Languages.Contains(value): options = options with { Language = value }; break;
            case "--save" when value != "": options = options with { SaveFolder = value }; break;
            case "--reminder" when value != "": GlobalUtilites.StartIntent = value; break;
            case "--services" when value is "on" or "off": embedded = value == "on"; break;
            case "--services" when GameHost.Read(value) is { } server: game = game with { Server = server }; break;
            case "--size" when value.Split('x') is [var w, var h] && int.TryParse(w, out var width) && int.TryParse(h, out var height) && width > 0 && height > 0:
                options = options with { Width = width, Height = height };
                break;
            default:
                Console.Error.WriteLine($"Mirelune cannot start with '{$"{words[i]} {value}".Trim()}'.\n");
                // a shortcut shows no text. The word before the address may be missing, or have got a long dash in a message
                if (words[i] == "--services" || $"{words[i]}{value}".Contains("://")) Tell(Loop.Start(options), PlainNotice.TellWrongAddress);
                return null;
        }
        i++;
    }
    return (options, game, embedded);
}
