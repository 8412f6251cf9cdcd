using Korva.Utilites;
using Mirelune.Services;
using Mirelune.Stage;

const string usage = """
    Mirelune [demo] [--size WIDTHxHEIGHT] [--lang en|ru] [--save FOLDER] [--reminder INTENT] [--no-graphics-card] [--trace]
    """;

if (Read(args) is not { } options)
{
    Console.Error.WriteLine(usage);
    return 2;
}
var loop = Loop.Start(options);
using var place = App.Files.Claim();
if (place is null)
{
    using var notice = Window.Open(loop, "Mirelune", PlainNotice.TellAlreadyPlaying);
    notice?.Run();
    return 1;
}
using var services = LocalServices.Start(new()
{
    Data = App.Files.Save, Game = new(App.Files.Content, App.Files.Baked), Log = App.Log.Trace, Warn = App.Log.Warning,
});
using var window = Window.Open(loop, "Mirelune", () => GameStart.Begin(new() { Demo = args.Contains("demo"), Services = services.Address }));
if (window is null) return 1;
window.Run();
App.Scene.Close(); // the game finishes what it has begun to save
return 0;

static StartOptions? Read(string[] words)
{
    var options = new StartOptions { Language = Window.SystemLanguage() };
#if DEBUG
    options = options with { Developing = true };
#endif
    for (var i = 0; i < words.Length; i++)
    {
        var value = i + 1 < words.Length ? words[i + 1] : "";
        switch (words[i])
        {
            case "demo": continue;
            case "--trace": App.Log.Least = LogKind.Trace; continue;
            case "--no-graphics-card": options = options with { GraphicsCard = false }; continue;
            case "--lang" when value is "en" or "ru": options = options with { Language = value }; break;
            case "--save" when value != "": options = options with { SaveFolder = value }; break;
            case "--reminder" when value != "": GlobalUtilites.StartIntent = value; break;
            case "--size" when value.Split('x') is [var w, var h] && int.TryParse(w, out var width) && int.TryParse(h, out var height) && width > 0 && height > 0:
                options = options with { Width = width, Height = height };
                break;
            default: return null;
        }
        i++;
    }
    return options;
}
