using System.Diagnostics;

namespace Mirelune.Workshop;

/// <summary>Games that are killed at random moments, a few at once, each going on from what was left of the one before.</summary>
static class Victims
{
    const int AtOnce = 4;

    /// <param name="live">Is given a folder of its own and the number of lives in it.</param>
    public static void Kill(int kills, Action<string, int> live) =>
        Parallel.For(0, AtOnce, new ParallelOptions { MaxDegreeOfParallelism = AtOnce }, game =>
        {
            var saves = Directory.CreateTempSubdirectory("saves").FullName;
            live(saves, (kills + AtOnce - 1 - game) / AtOnce);
            Directory.Delete(saves, recursive: true);
        });

    /// <summary>Runs a command of this program in another process until it is killed.</summary>
    /// <param name="hear">Is told each line, and returns whether the end may come now.</param>
    public static void Run(string[] words, int longestLife, Func<string, bool> hear)
    {
        var start = new ProcessStartInfo(Environment.ProcessPath ?? "dotnet") { RedirectStandardOutput = true };
        if (Path.GetFileNameWithoutExtension(start.FileName) == "dotnet") start.ArgumentList.Add(typeof(Victims).Assembly.Location);
        foreach (var word in words) start.ArgumentList.Add(word);
        using var game = Process.Start(start) ?? throw new InvalidOperationException("The game doesn't start.");

        var isDoomed = false;
        while (game.StandardOutput.ReadLine() is { } line)
        {
            if (!hear(line) || isDoomed) continue;
            isDoomed = true;
            _ = Task.Delay(Random.Shared.Next(longestLife)).ContinueWith(_ => game.Kill());
        }
        game.WaitForExit();
    }
}
