using System.Diagnostics;
using Korva.Utilites;
using Korva.Utilites.ThreadJob;
using Mirelune.Drive;
using Mirelune.Stage;
using static Korva.Utilites.Managers;

namespace Mirelune.Workshop;

/// <summary>Measures what tables, texts and saves cost, and compares it with what they may cost.</summary>
static class DataBench
{
    public static int Run(string[] words)
    {
        if (words.Length > 0) throw new UsageException("bench data takes no arguments.");

        var folder = Directory.CreateTempSubdirectory("mirelune-");
        try
        {
            using var session = new Session(new StartOptions { SaveFolder = folder.FullName }, new GameOptions { Won = 200 });
            var text = File.ReadAllText(new MainTableCreatorHelper().GetMainTablePath());
            Line("all tables on a worker, first time", Time(() => new ParseMainTableJobItem { text = text }.DoWork()), 150);
            session.Frames(600);

            var data = dataMgr;
            Line("a save of a player with 200 wins: what the frame waits for", Median(data.SaveData), .2);
            var texts = App.Resources.Text(LocalizationUtility.GetLoadPath()) ?? "";
            Line("choosing a language", Median(() => localizationMgr.PrepareLanguageDic(texts, "RU")), 16);
        }
        finally { folder.Delete(recursive: true); }
        return 0;
    }

    static double Median(Action work) => Enumerable.Range(0, 101).Select(_ => Time(work)).Order().ElementAt(50);

    static double Time(Action work)
    {
        var began = Stopwatch.GetTimestamp();
        work();
        return Stopwatch.GetElapsedTime(began).TotalMilliseconds;
    }

    static void Line(string what, double milliseconds, double most) =>
        Console.WriteLine($"{what,-60} {milliseconds,8:0.000} ms   at most {most} ms{(milliseconds > most ? "   TOO MUCH" : "")}");
}
