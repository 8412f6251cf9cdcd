using System.Collections.Concurrent;
using System.Diagnostics;
using Korva.Utilites;
using Korva.Utilites.ThreadJob;
using Mirelune.Stage;
using static Korva.Utilites.Managers;

namespace Mirelune.Workshop;

/// <summary>Kills a game that saves all the time, and checks that its last state or the one before can be loaded.</summary>
static class SaveTrial
{
    const string PlayerFile = "player.data";
    const int LongestLife = 60; // milliseconds after the first save

    public static int Run(string[] words)
    {
        if (words is ["play", var folder]) return Play(folder);

        var kills = Words.Number(words, usual: 200);
        var watch = Stopwatch.StartNew();
        var faults = new ConcurrentBag<string>();
        var backups = 0;
        Victims.Kill(kills, (saves, lives) =>
        {
            for (; lives > 0; lives--)
            {
                var (saved, asked) = KillOne(saves);
                var (wins, fromBackup) = Load(saves);
                if (fromBackup) Interlocked.Increment(ref backups);
                if (wins < saved || wins > asked) faults.Add($"win {saved} was saved and {asked} asked for, but {wins} came back");
            }
        });
        foreach (var fault in faults) Console.WriteLine(fault);
        Console.WriteLine($"{kills} kills in {watch.Elapsed.TotalSeconds:0} s, {backups} times the backup was needed, {faults.Count} states lost");
        return faults.IsEmpty ? 0 : 1;
    }

    /// <summary>The last win that was surely on the disk, and the last that was to be saved.</summary>
    static (int Saved, int Asked) KillOne(string folder)
    {
        var (saved, asked) = (0, 0);
        Victims.Run(["saves", "play", folder], LongestLife, line =>
        {
            if (line.StartsWith("asked ")) asked = int.Parse(line[6..]);
            if (line.StartsWith("saved ")) saved = int.Parse(line[6..]);
            return saved > 0;
        });
        return (saved, asked);
    }

    public static (int Wins, bool FromBackup) Load(string folder)
    {
        var load = new LocalLoadFileJobItem<WrapData> { path = Path.Combine(folder, PlayerFile) };
        load.DoWork();
        return (DataMgr.GetWrapDataPlayerWinCount(load.data), load.fileresult != LocalLoadFileJobItem<WrapData>.Result.success);
    }

    /// <summary>The game that is killed: it wins and saves, over and over.</summary>
    static int Play(string folder)
    {
        var loop = Loop.Start(new StartOptions { Headless = true, SaveFolder = folder });
        var world = new EcsWorld();
        WorldMgr.InitWorldManagers(world);
        using var systems = new EcsSystems(world).Add(new DataProcessing(world)).Add(new EventProcessing(world));
        systems.Initialize();

        eventMgr.AddReceiver(null, EventMsgType.LoadLocalData, (_, _) => Win());
        eventMgr.AddReceiver(null, EventMsgType.LocalSaveComplete, (_, file) =>
        {
            if (Path.GetFileName(file as string) != PlayerFile) return; // other records are saved beside it
            Console.WriteLine($"saved {dataMgr.GetPlayerWin()}");
            Win();
        });
        dataMgr.StartLoadLocalData();
        while (true)
        {
            loop.Frame(1 / 60f);
            systems.Run();
        }

        void Win()
        {
            dataMgr.SetPlayerWin(Math.Max(dataMgr.GetPlayerWin(), 2) + 1); // the first two are never saved
            for (var card = 0; card < 40; card++) dataMgr.SetTarotStarCount(dataMgr.GetPlayerWin(), card, 0); // makes the save larger
            Console.WriteLine($"asked {dataMgr.GetPlayerWin()}");
            dataMgr.SaveData();
        }
    }
}
