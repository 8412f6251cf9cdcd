using Mirelune.Drive;
using Mirelune.Stage;

namespace Mirelune.Workshop;

/// <summary>
/// Measures how much of the processor an idle game takes without a graphics card: on the map in each place, and in a level. A window takes a little
/// more, for the sound and for bringing the picture to the screen.
/// </summary>
static class RestBench
{
    const int FramesToSettle = 900, Frames = 1200, FramesInASecond = 60;
    const int PlaceOfTheLevel = 1; // the first one has lessons
    const int MostOnTheMap = 10, MostInALevel = 3; // % of a core

    /// <summary>Some levels into each of the eight places.</summary>
    public static readonly int[] WinsToAPlace = [5, 30, 60, 90, 120, 155, 190, 225];

    public static int Run(string[] words)
    {
        if (words.Length > 0) throw new UsageException("bench rest takes no arguments.");

        foreach (var (index, wins) in WinsToAPlace.Index())
        {
            var folder = Directory.CreateTempSubdirectory("mirelune-");
            try
            {
                using var session = new Session(new StartOptions { Seed = 1, SaveFolder = folder.FullName, Width = 1280, Height = 800 }, new GameOptions { Won = wins });
                if (session.GoToMap() is { } stuck) throw new InvalidOperationException(stuck);
                Line($"the map, place {index + 1}", session, MostOnTheMap);
                if (index != PlaceOfTheLevel) continue;
                if ((stuck = session.GoToLevel()) is not null) throw new InvalidOperationException(stuck);
                Line("a level", session, MostInALevel);
            }
            finally { folder.Delete(recursive: true); }
        }
        return 0;
    }

    static void Line(string what, Session session, int most)
    {
        session.Watch = static _ => { };
        session.Frames(FramesToSettle);
        var before = Environment.CpuUsage.TotalTime; // of all cores, so it doesn't depend on what else the machine is doing
        session.Frames(Frames);
        var share = (Environment.CpuUsage.TotalTime - before).TotalSeconds / Frames * FramesInASecond * 100;
        session.Watch = null;
        Console.WriteLine($"{what,-20} {share,5:0.0} % of a core, at most {most}{(share > most ? "   TOO MUCH" : "")}");
    }
}
