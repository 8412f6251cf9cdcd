using System.Globalization;

namespace Korva.Utilites;

/// <summary>
/// The developer's log: plain, warning and error lines from any thread. Unlike <see cref="CDebug"/> it has no levels,
/// so the world root limits it to exceptions in the released game.
/// </summary>
public static class EngineLog
{
    static readonly Lock writing = new();

    /// <summary>Everything but exceptions is dropped while this is set.</summary>
    public static volatile bool exceptionsOnly;

    /// <summary>Where the lines go; a test or a developer panel may listen here.</summary>
    public static event Action<string, string>? Written;

    public static void Info(string line) => Write("info", line);
    public static void Warning(string line) => Write("warning", line);
    public static void Error(string line) => Write("error", line);
    public static void Error(string format, params object?[] list) => Write("error", string.Format(CultureInfo.CurrentCulture, format, list));
    public static void Exception(Exception failure) => Write("exception", failure.ToString());

    static void Write(string kind, string line)
    {
        if (exceptionsOnly && kind != "exception") return;

        lock (writing)
        {
            Console.Error.WriteLine($"{kind}: {line}");
            Written?.Invoke(kind, line);
        }
    }
}
