namespace Mirelune.Stage;

public enum LogKind { Trace, Warning, Error, Exception }

/// <summary>The program's own log: lines from any thread, errors counted. The game's traces come through here as well.</summary>
public sealed class Log
{
    readonly Lock gate = new();
    int errors;

    /// <summary>Lines below this kind are dropped.</summary>
    public LogKind Least { get; set; } = LogKind.Warning;

    /// <summary>Where lines go; the standard error stream unless a tool or a test wants them.</summary>
    public Action<LogKind, string> Sink { get; set; } = static (_, line) => Console.Error.WriteLine(line);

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
        lock (gate) Sink(kind, text);
    }
}
