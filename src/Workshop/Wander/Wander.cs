/*
 * Runs many random lives side by side, or replays one from its record. Run sends "live" to the
 * serving end of a process and "again" to LiveAgain; other words go through Read into a Plan. Play
 * then runs on several threads, each with its own WandererProcess, which draw life numbers from
 * one shared counter until the lives or the time run out.
 */
using System.Diagnostics;

namespace Mirelune.Workshop;

/// <summary>
/// Random players who start in difficult situations. Each of them is a "life", and the same seed always gives the same one. They run in several
/// processes, since each can run only one game. What a life finds is written down with all its steps and a picture, and can be replayed.
/// </summary>
static class Wander
{
    public const string Options = "[LIVES] [--seed N] [--minutes N] [--processes N] [--to FOLDER], or again FILE";

    const int UsualLives = 500;

    sealed record Plan(int Lives, int Seed, TimeSpan Time, int Processes, string Folder);

    public static int Run(string[] words)
    {
        if (words is ["live", var folder]) return WandererProcess.Serve(folder);
        if (words is ["again", var record]) return LiveAgain(record);

        var plan = Read(words);
        Directory.CreateDirectory(plan.Folder);
        var watch = Stopwatch.StartNew();
        var (next, lived, found) = (0, 0, 0);
        // Each player blocks for whole lives, so it gets a thread of its own; there are never more
        // players than lives.
        var players = Enumerable.Range(0, Math.Min(plan.Processes, plan.Lives)).Select(_ => Task.Factory.StartNew(Play, TaskCreationOptions.LongRunning)).ToArray();
        Task.WaitAll(players);
        Console.WriteLine($"{lived} lives in {watch.Elapsed.TotalSeconds:0} s, {found} with a finding{(found > 0 ? $"; 'wander again {Path.Combine(plan.Folder, "NUMBER.txt")}' lives one again" : "")}");
        return found > 0 ? 1 : 0;

        void Play()
        {
            using var process = new WandererProcess(plan.Folder);
            // The time is looked at only between lives, so one that has begun is not cut short
            // here. Increment returns the new value, so numbers start at 1: with seed 10 and 3
            // lives, the seeds are 10, 11 and 12.
            while (watch.Elapsed < plan.Time && Interlocked.Increment(ref next) is var number && number <= plan.Lives)
            {
                var seed = plan.Seed + number - 1;
                var finding = process.Live(seed);
                Interlocked.Increment(ref lived);
                if (finding is null) continue;
                Interlocked.Increment(ref found);
                Console.WriteLine($"life {seed}: {finding}");
            }
        }
    }

    static int LiveAgain(string record)
    {
        // Lines with # hold the finding and the state of the game, not steps.
        var steps = File.ReadLines(record).Where(static line => line.Length > 0 && line[0] != '#').ToArray();
        using var life = new Wanderer();
        foreach (var step in steps)
        {
            life.Do(step);
            if (life.Finding is not null) break;
        }
        Console.WriteLine(life.Finding ?? "Nothing was found this time.");
        if (life.Finding is null) return 0;
        // WriteDown adds its own endings: 7.txt leads to 7.again.txt, and the first record stays.
        life.WriteDown(Path.ChangeExtension(record, ".again"));
        return 1;
    }

    static Plan Read(string[] words)
    {
        var plan = new Plan(UsualLives, 1, TimeSpan.MaxValue, Environment.ProcessorCount, Path.Combine(Path.GetTempPath(), "mirelune-wander"));
        // The count may only come first; 0 or a word stays in the list, and the loop below refuses
        // it.
        if (words is [var lives, ..] && int.TryParse(lives, out var count) && count > 0) (plan, words) = (plan with { Lives = count }, words[1..]);
        for (var i = 0; i < words.Length; i += 2)
        {
            var value = i + 1 < words.Length ? words[i + 1] : throw new UsageException($"'{words[i]}' needs a value.");
            // Zero, negative and unreadable numbers fail the guards below and end in the
            // exception.
            var isNumber = int.TryParse(value, out var number) && number > 0;
            plan = words[i] switch
            {
                "--seed" when isNumber => plan with { Seed = number },
                "--minutes" when isNumber => plan with { Time = TimeSpan.FromMinutes(number) },
                "--processes" when isNumber => plan with { Processes = number },
                "--to" => plan with { Folder = Path.GetFullPath(value) },
                _ => throw new UsageException($"wander cannot take '{words[i]} {value}'."),
            };
        }
        return plan;
    }
}
