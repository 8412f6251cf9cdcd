using Korva.Utilites;
using Mirelune.Stage;

namespace Mirelune.Workshop;

/// <summary>Checks of the level files, and the tables that follow from them.</summary>
static class LevelTools
{
    /// <summary>Names every fault by level and card; 1 when there is one.</summary>
    public static int Check(string[] words)
    {
        if (words.Length > 0) throw new UsageException("check levels takes no more words.");

        using var quiet = new QuietLog();
        var tool = new LevelCheckHelper();
        tool.CheckAllLevels();
        tool.CheckAllLevelsGaps();
        if (tool.GetLevelsTotalMatchResult() is { Length: > 0 } difference) tool.AddError($"LevelsTotal is out of date, run \"tables levels\": {difference}");

        var errors = tool.GetMsgArr().Where(m => m.msgtype == LevelCheckHelper.MsgType.error).ToList();
        foreach (var error in errors) Console.WriteLine($"{error.levelname} {error.msg}".TrimStart());
        Console.WriteLine($"{tool.LevelCount} levels, {errors.Count} errors");
        return errors.Count == 0 ? 0 : 1;
    }

    /// <summary>Writes LevelsTotal, the list of types and EndPlacement anew.</summary>
    public static int Tables(string[] words)
    {
        if (words.Length > 0) throw new UsageException("tables levels takes no more words.");

        try
        {
            new LevelCheckHelper().CreateLevelsTotalData();
            return 0;
        }
        catch (InvalidOperationException reason)
        {
            Console.Error.WriteLine(reason.Message);
            return 1;
        }
    }
}

/// <summary>Keeps the tools' own log lines off the screen while a command prints its findings.</summary>
sealed class QuietLog : IDisposable
{
    readonly LogKind least = App.Log.Least;
    readonly LogLevel level = CDebug.GetLogLevel();

    public QuietLog()
    {
        App.Log.Least = LogKind.Exception;
        CDebug.SetLogLevel(LogLevel.nolog);
    }

    public void Dispose()
    {
        App.Log.Least = least;
        CDebug.SetLogLevel(level);
    }
}
