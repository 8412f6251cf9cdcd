using System.Collections.Concurrent;
using System.Diagnostics;
using Korva.Utilites;
using Korva.Utilites.ThreadJob;
using Mirelune.Stage;

namespace Mirelune.Workshop;

/// <summary>
/// Kills a game that saves without a pause, at random moments, and looks whether the last state or the one before it is
/// there again. Several games are tried at once, each going on from what was left of it.
/// </summary>
static class SaveTrial
{
    const int Games = 4;
    const int LongestLife = 60; // milliseconds after the first save

    public static int Run(string[] words)
    {
        if (words is ["play", var folder]) return Play(folder);

        var kills = words is [] ? 200 : words is [var count] && int.TryParse(count, out var number) ? number : throw new UsageException("saves takes the number of kills.");
        var watch = Stopwatch.StartNew();
        var faults = new ConcurrentBag<string>();
        var backups = 0;
        Parallel.For(0, Games, new ParallelOptions { MaxDegreeOfParallelism = Games }, game =>
        {
            var saves = Directory.CreateTempSubdirectory("saves").FullName;
            for (var kill = game; kill < kills; kill += Games)
            {
                var (saved, asked) = KillOne(saves);
                var (wins, fromBackup) = Load(saves);
                if (fromBackup) Interlocked.Increment(ref backups);
                if (wins < saved || wins > asked) faults.Add($"win {saved} was saved and {asked} asked for, but {wins} came back");
            }
            Directory.Delete(saves, recursive: true);
        });
        foreach (var fault in faults) Console.WriteLine(fault);
        Console.WriteLine($"{kills} kills in {watch.Elapsed.TotalSeconds:0} s, {backups} times the backup was needed, {faults.Count} states lost");
        return faults.IsEmpty ? 0 : 1;
    }

    /// <summary>The last win that was surely on the disk, and the last that was to be saved.</summary>
    static (int Saved, int Asked) KillOne(string folder)
    {
        var start = new ProcessStartInfo(Environment.ProcessPath ?? "dotnet") { RedirectStandardOutput = true };
        if (Path.GetFileNameWithoutExtension(start.FileName) == "dotnet") start.ArgumentList.Add(typeof(SaveTrial).Assembly.Location);
        foreach (var word in new[] { "saves", "play", folder }) start.ArgumentList.Add(word);
        using var game = Process.Start(start) ?? throw new InvalidOperationException("The game doesn't start.");

        var (saved, asked) = (0, 0);
        while (game.StandardOutput.ReadLine() is { } line)
        {
            if (line.StartsWith("asked ")) asked = int.Parse(line[6..]);
            if (!line.StartsWith("saved ")) continue;
            if (saved == 0) _ = Task.Delay(Random.Shared.Next(LongestLife)).ContinueWith(_ => game.Kill());
            saved = int.Parse(line[6..]);
        }
        game.WaitForExit();
        return (saved, asked);
    }

    static (int Wins, bool FromBackup) Load(string folder)
    {
        var load = new LocalLoadFileJobItem<WrapData> { path = Path.Combine(folder, "player.data") };
        load.DoWork();
        return (DataMgr.GetWrapDataPlayerWinCount(load.data), load.fileresult != LocalLoadFileJobItem<WrapData>.Result.success);
    }

    /// <summary>The game that is killed: it wins and saves, over and over.</summary>
    static int Play(string folder)
    {
        var loop = Loop.Start(new StartOptions { Headless = true, SaveFolder = folder });
        var world = new EcsWorld();
        var events = WorldModelLocator.InitModelInstance<EventMgr>(world);
        var data = WorldModelLocator.InitModelInstance<DataMgr>(world);
        using var systems = new EcsSystems(world).Add(new DataProcessing(world)).Add(new EventProcessing(world));
        systems.Initialize();

        events.AddReceiver(null, EventMsgType.LoadLocalData, (_, _) => Win());
        events.AddReceiver(null, EventMsgType.LocalSaveComplete, (_, _) =>
        {
            Console.WriteLine($"saved {data.GetPlayerWin()}");
            Win();
        });
        data.StartLoadLocalData();
        while (true)
        {
            loop.Frame(1 / 60f);
            systems.Run();
        }

        void Win()
        {
            data.SetPlayerWin(Math.Max(data.GetPlayerWin(), 2) + 1); // the first two are never saved
            for (var card = 0; card < 40; card++) data.SetTarotStarCount(data.GetPlayerWin(), card, 0); // some weight
            Console.WriteLine($"asked {data.GetPlayerWin()}");
            data.SaveData();
        }
    }
}
