using System.Diagnostics;
using System.Globalization;
using Mirelune.Stage;

namespace Mirelune.Workshop;

/// <summary>How fast the card field plays: whole games of the bot over all levels.</summary>
static class CardFieldBench
{
    const int UsualRounds = 100;

    public static int Run(string[] words)
    {
        var rounds = Words.Number(words, UsualRounds);

        using var quiet = new QuietLog();
        var levels = ReadLevels();
        Play(levels, 2); // the program warms up

        var before = Memory();
        var watch = Stopwatch.StartNew();
        var busy = CoreTime();
        Play(levels, rounds);
        var seconds = watch.Elapsed.TotalSeconds;
        busy = CoreTime() - busy; // other programs may hold some of the cores
        var games = rounds * levels.Length;
        Console.WriteLine(string.Create(CultureInfo.InvariantCulture,
            $"{games} games in {seconds:0.00} s: {games / seconds:0} games a second, {busy.TotalMilliseconds / games:0.000} ms of one core a game, memory {(Memory() - before) / 1024.0:+0;-0} KB"));
        return 0;
    }

    static TimeSpan CoreTime() => Process.GetCurrentProcess().TotalProcessorTime;

    static long Memory() => GC.GetTotalMemory(forceFullCollection: true);

    static GameWrapData[] ReadLevels() =>
    [
        .. Directory.GetFiles(Path.Combine(App.Files.Content, "Levels"), "*.json")
            .Select(path => LevelFile.TryRead(path, out var level, out var error) ? level : throw new InvalidDataException($"{path}: {error}")),
    ];

    static void Play(GameWrapData[] levels, int rounds) => Parallel.For(
        0,
        levels.Length * rounds,
        () => new GameFieldInfo(),
        (game, _, field) =>
        {
            field.SetSeed((uint)game);
            BotGame.Play(field, levels[game % levels.Length], BotGame.PlainConfig);
            return field;
        },
        _ => { });
}
