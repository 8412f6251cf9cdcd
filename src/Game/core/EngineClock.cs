using System.Diagnostics;

namespace Korva.Utilites;

/// <summary>Real seconds since the program started, readable from any thread.</summary>
public static class EngineClock
{
    static readonly Stopwatch sinceStart = Stopwatch.StartNew();

    public static float SinceStart => (float)sinceStart.Elapsed.TotalSeconds;
}
