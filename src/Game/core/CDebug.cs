/*
 * Turns trace calls into single lines and hands them to App.Log. The short overloads fill in no
 * colour and level0, and all end in the full Log. There the line is checked against the threshold,
 * given its time and level prefix, and wrapped in a colour tag if it has a colour. The switches
 * are static, so a change applies to every caller from the next line on.
 */
using System.Globalization;

namespace Korva.Utilites;

/// <summary>
/// The game's trace log. Each line carries the time since the start, and often its topic: "coins problem:" names the subject, not a fault. Faults go to
/// <see cref="App.Log"/> as errors. Players' games are silent: the program's log drops all traces.
/// </summary>
public static class CDebug
{
    /// <summary>
    /// The lowest level that is still written, though a threshold above level2 silences everything.
    /// </summary>
    static LogLevel logLevel = LogLevel.level0;
    static bool showTime = true;
    static bool showLevel;
    static bool showColor = true;

    /// <summary>
    /// Log reads this by index, so a LogColor without an entry here would throw when a line uses
    /// it. The entry for none is not read there, because such lines get no tag.
    /// </summary>
    static readonly Dictionary<LogColor, string> colorDic = new()
    {
        [LogColor.none] = "#8F8F8FFF",
        [LogColor.aqua] = "#00ffffff",
        [LogColor.black] = "#000000ff",
        [LogColor.blue] = "#0000ffff",
        [LogColor.brown] = "#a52a2aff",
        [LogColor.cyan] = "#00ffffff",
        [LogColor.darkblue] = "#0000a0ff",
        [LogColor.fuchsia] = "#ff00ffff",
        [LogColor.green] = "#008000ff",
        [LogColor.grey] = "#808080ff",
        [LogColor.lightblue] = "#add8e6ff",
        [LogColor.lime] = "#00ff00ff",
        [LogColor.magenta] = "#ff00ffff",
        [LogColor.maroon] = "#800000ff",
        [LogColor.navy] = "#000080ff",
        [LogColor.olive] = "#808000ff",
        [LogColor.orange] = "#ffa500ff",
        [LogColor.purple] = "#800080ff",
        [LogColor.red] = "#ff0000ff",
        [LogColor.silver] = "#c0c0c0ff",
        [LogColor.teal] = "#008080ff",
        [LogColor.white] = "#ffffffff",
        [LogColor.yellow] = "#ffff00ff",
    };

    public static void SetLogLevel(LogLevel newLogLevel) => logLevel = newLogLevel;
    public static void ShowTime(bool show) => showTime = show;
    public static void ShowLevel(bool show) => showLevel = show;
    public static void ShowColor(bool show) => showColor = show;
    public static LogLevel GetLogLevel() => logLevel;

    /// <summary>
    /// The text is formatted even without arguments, so a literal brace must be doubled; Log takes
    /// its text as it stands.
    /// </summary>
    public static void LogFormat(string str, params object?[] list) => LogFormat(LogColor.none, LogLevel.level0, str, list);
    public static void LogFormat(LogLevel level, string str, params object?[] list) => LogFormat(LogColor.none, level, str, list);
    public static void LogFormat(LogColor color, string str, params object?[] list) => LogFormat(color, LogLevel.level0, str, list);

    public static void LogFormat(LogColor color, LogLevel level, string str, params object?[] list)
    {
        // Asked before formatting to spare that work for dropped lines. The caller's arguments are
        // evaluated all the same.
        if (IsHeard(level)) Log(color, level, Format(str, list)); // some traces come with every frame
    }

    public static void Log(string? msg) => Log(LogColor.none, LogLevel.level0, msg);
    public static void Log(LogLevel level, string? msg) => Log(LogColor.none, level, msg);
    public static void Log(LogColor color, string? msg) => Log(color, LogLevel.level0, msg);

    public static void Log(LogColor color, LogLevel level, string? msg)
    {
        // Asked again because Log is also called directly.
        if (!IsHeard(level)) return;

        var line = Line(App.Clock.Real, level, msg);
        // The tag goes round the finished line, so the prefix is coloured too.
        if (showColor && color != LogColor.none) line = $"<color={colorDic[color]}>{line}</color>";
        App.Log.Trace(line);
    }

    static bool IsHeard(LogLevel level) => logLevel <= LogLevel.level2 && level >= logLevel && App.Log.Least <= LogKind.Trace;

    /// <summary>Every part is floored, so 59.9996 s is still 0:59.999 and never the next minute.</summary>
    internal static string TimeText(double time)
    {
        // Minutes are not folded into hours: 3600 s gives 60:00.000, and 65.25 s gives 1:05.250.
        var minutes = Math.Floor(time / 60);
        var seconds = Math.Floor(time) % 60;
        var milliseconds = Math.Floor(time * 1000 % 1000);
        return string.Format(CultureInfo.CurrentCulture, "{0:#0}:{1:00}.{2:000}", minutes, seconds, milliseconds);
    }

    static string Line(double time, LogLevel level, string? msg) => (showTime, showLevel) switch
    {
        (true, true) => $"[{TimeText(time)}][{(int)level}]{msg}",
        (true, false) => $"[{TimeText(time)}]{msg}",
        (false, true) => $"[{(int)level}]{msg}",
        _ => msg ?? "",
    };

    static string Format(string str, object?[] list)
    {
        try
        {
            // Numbers follow the current culture, so 1.5 may appear as 1,5.
            return string.Format(CultureInfo.CurrentCulture, str, list);
        }
        catch (FormatException)
        {
            // The raw text goes out with its placeholders unfilled, and the values are lost.
            return str; // a trace line with a stray brace must not stop the game
        }
    }
}
