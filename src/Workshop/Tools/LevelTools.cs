using Korva.Utilites;
using Mirelune.Stage;

namespace Mirelune.Workshop;

/// <summary>Checks of the level files, and the tables that follow from them.</summary>
static class LevelTools
{
    /// <summary>Names every fault by level and card.</summary>
    public static void Check(Faults faults)
    {
        using var quiet = new QuietLog();
        var tool = new LevelCheckHelper();
        tool.CheckAllLevels();
        tool.CheckAllLevelsGaps();
        foreach (var message in tool.GetMsgArr())
        {
            if (message.msgtype == LevelCheckHelper.MsgType.error) faults.Add(message.levelname.Length > 0 ? $"Levels/{message.levelname}.json" : "Levels", message.msg);
        }

        if (tool.GetLevelsTotalMatchResult() is { Length: > 0 } difference) faults.Add("Tables/LevelsTotal.csv", $"out of date, run \"tables levels\": {difference}");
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
