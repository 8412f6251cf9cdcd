namespace Mirelune.Stage;

public enum LogKind { Trace, Warning, Error, Exception }

/// <summary>The program's own log: lines from any thread, errors counted. The game's traces come through here as well.</summary>
public sealed class Log
{
    const int Remembered = 100;

    readonly Lock gate = new();
    readonly Dictionary<string, long> lately = []; // errors, by the frame in which each last came
    int errors;

    /// <summary>Lines below this kind are dropped.</summary>
    public LogKind Least { get; set; } = LogKind.Warning;

    /// <summary>Where lines go; the standard error stream unless a tool or a test wants them.</summary>
    public Action<LogKind, string> Sink { get; set; } = static (_, line) =>
    {
        try { Console.Error.WriteLine(line); }
        catch (IOException) { } // the terminal has closed, and the game still has to save
    };

    /// <summary>Errors and exceptions so far, dropped lines included.</summary>
    public int Errors => errors;

    public void Trace(string text) => Write(LogKind.Trace, text);

    public void Warning(string text) => Write(LogKind.Warning, text);

    public void Error(string text) => Write(LogKind.Error, text);

    public void Exception(Exception e, string where) => Write(LogKind.Exception, $"{where}: {e}");

    public void Write(LogKind kind, string text)
    {
        if (kind >= LogKind.Error) Interlocked.Increment(ref errors);
        if (kind < Least) return;
        lock (gate)
            if (kind < LogKind.Error || !GoesOn(text)) Sink(kind, text);
    }

    // An error that repeats in every frame is logged once, and again when it comes back after a pause.
    bool GoesOn(string text)
    {
        var frame = App.Clock.Frame;
        var goesOn = lately.TryGetValue(text, out var before) && frame - before == 1;
        if (lately.Count >= Remembered) lately.Clear();
        lately[text] = frame;
        return goesOn;
    }
}
