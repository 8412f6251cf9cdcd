using System.Diagnostics;

namespace Mirelune.Workshop;

/// <summary>Another process of this program that lives one life after the other. One that hangs or crashes counts as a finding, too.</summary>
sealed class WandererProcess(string folder) : IDisposable
{
    const string Fine = "fine", Found = "found ";
    const int LivesEach = 150; // then a new process, as memory grows

    static readonly TimeSpan longestLife = TimeSpan.FromMinutes(5);

    Process? process;
    int lives;

    /// <returns>What was found; nothing when all was well.</returns>
    public string? Live(int seed)
    {
        if (lives++ % LivesEach == 0) Dispose();
        var player = process ??= Start();
        player.StandardInput.WriteLine(seed);
        var answer = player.StandardOutput.ReadLineAsync();
        if (answer.Wait(longestLife) && answer.Result is { } line) return line == Fine ? null : line[Found.Length..];

        var end = player.HasExited ? $"The game died with {player.ExitCode}." : $"The game hangs for {longestLife.TotalMinutes:0} minutes.";
        Dispose();
        return end;
    }

    public void Dispose()
    {
        if (process is null) return;
        if (!process.HasExited) process.Kill();
        process.Dispose();
        process = null;
    }

    /// <summary>The other side: reads seeds, and answers each with one line.</summary>
    public static int Serve(string folder)
    {
        var answers = Console.Out;
        Console.SetOut(Console.Error);
        while (Console.In.ReadLine() is { } line)
        {
            var seed = int.Parse(line);
            using var life = new Wanderer();
            life.Live(seed);
            if (life.Finding is not null) life.WriteDown(Path.Combine(folder, $"{seed}"));
            answers.WriteLine(life.Finding is { } finding ? Found + finding.ReplaceLineEndings(" ") : Fine);
            answers.Flush();
        }
        return 0;
    }

    Process Start()
    {
        var start = new ProcessStartInfo(Environment.ProcessPath ?? "dotnet") { RedirectStandardInput = true, RedirectStandardOutput = true };
        if (Path.GetFileNameWithoutExtension(start.FileName) == "dotnet") start.ArgumentList.Add(typeof(WandererProcess).Assembly.Location);
        foreach (var word in (string[])["wander", "live", folder]) start.ArgumentList.Add(word);
        // many short lives side by side: code is compiled fewer times, and nobody minds a pause
        foreach (var setting in (string[])["TieredPGO", "gcConcurrent", "ThreadPool_UnfairSemaphoreSpinLimit"]) start.Environment["DOTNET_" + setting] = "0";
        return Process.Start(start) ?? throw new InvalidOperationException("The game doesn't start.");
    }
}
