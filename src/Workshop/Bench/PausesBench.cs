using System.Globalization;
using Mirelune.Drive;
using Mirelune.Services;
using Mirelune.Stage;

namespace Mirelune.Workshop;

/// <summary>
/// Plays fifteen levels every evening, and measures how long a player waits and how many windows he has to close: from the program's start to the
/// first deal, and from the last card of a level to the next deal.
/// </summary>
static class PausesBench
{
    const int Levels = 15, Evenings = 20, FramesASecond = 60, PartsShown = 8;
    const int WonBefore = 15, VisitsBefore = 3; // the first lessons are over
    static readonly DateTime first = new(2027, 1, 5, 19, 0, 0);

    public static int Run(string[] words)
    {
        string[] languages = words is ["en" or "ru", ..] ? words[..1] : ["en", "ru"];
        var evenings = Words.Number(words is ["en" or "ru", ..] ? words[1..] : words, usual: Evenings);
        foreach (var language in languages)
            foreach (var hurries in (ReadOnlySpan<bool>)[true, false])
            {
                List<Pause> pauses = [];
                Play(language, hurries, evenings, pauses);
                Console.WriteLine($"{language}, {(hurries ? "taps through" : "only watches")}");
                Tell("before the first deal", pauses.FindAll(static pause => pause.IsFirst));
                Tell("after a won level", pauses.FindAll(static pause => pause is { IsFirst: false, Lost: false }));
                Tell("after a lost level", pauses.FindAll(static pause => pause is { IsFirst: false, Lost: true }));
            }
        return 0;
    }

    static void Play(string language, bool hurries, int evenings, List<Pause> pauses)
    {
        var folder = Directory.CreateTempSubdirectory("mirelune-");
        try
        {
            for (var evening = 0; evening < evenings; evening++)
            {
                LocalServices? world = null;
                var game = new GameOptions { Won = evening == 0 ? WonBefore : 0, Visits = evening == 0 ? VisitsBefore : 0 };
                var stage = new StartOptions
                {
                    Headless = true, Seed = evening + 1, SaveFolder = folder.FullName, Width = 1280, Height = 800, Language = language, Clock = first.AddDays(evening),
                };
                using var session = new Session(stage, () => GameStart.Begin(game with { Services = (world = Drive.World(stage.Seed)).Address }));
                using (world)
                {
                    new PausesPlayer(session, hurries, pauses).Play(Levels);
                    session.Quit();
                }
            }
        }
        finally { folder.Delete(recursive: true); }
    }

    static void Tell(string what, List<Pause> pauses)
    {
        if (pauses.Count == 0) return;
        var seconds = pauses.Select(static pause => (float)pause.Frames / FramesASecond).Order().ToList();
        Write($"  {what}: {pauses.Count} times, {seconds[seconds.Count / 2]:0.0} s; nine of ten within {seconds[seconds.Count * 9 / 10]:0.0} s, the longest {seconds[^1]:0.0} s");
        Write($"    {pauses.Average(static pause => pause.Extra):0.00} windows on the way, at most {pauses.Max(static pause => pause.Extra)}");
        Write($"    {pauses.Average(static pause => pause.Selling):0.00} windows that sell or ask, at most {pauses.Max(static pause => pause.Selling)}");
        Write($"    {string.Join(", ", pauses.SelectMany(static pause => pause.Windows).CountBy(static name => name).OrderByDescending(static name => name.Value).Select(static name => $"{name.Key} {name.Value}"))}");
        foreach (var (part, frames) in pauses.SelectMany(static pause => pause.Parts).GroupBy(static part => part.Key, static part => part.Value)
            .Select(static part => (part.Key, part.Sum())).OrderByDescending(static part => part.Item2).Take(PartsShown))
            Write($"    {(float)frames / FramesASecond / pauses.Count,6:0.00} s  {part}");
    }

    static void Write(FormattableString line) => Console.WriteLine(line.ToString(CultureInfo.InvariantCulture));
}
