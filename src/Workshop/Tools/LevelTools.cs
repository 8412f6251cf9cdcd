using Korva.Utilites;
using Mirelune.Stage;

namespace Mirelune.Workshop;

/// <summary>Checks of the level files, and the tables that follow from them.</summary>
static class LevelTools
{
    /// <summary>The keys of all texts that explain something in a level begin with this.</summary>
    public const string Lesson = "tip_";

    /// <summary>Names every fault by level and card.</summary>
    public static void Check(Faults faults)
    {
        using var quiet = new QuietLog();
        var tool = new LevelCheckHelper();
        tool.CheckAllLevels();
        tool.CheckAllLevelsGaps();
        foreach (var message in tool.GetMsgArr())
            if (message.msgtype == LevelCheckHelper.MsgType.error) faults.Add(message.levelname.Length > 0 ? $"Levels/{message.levelname}.json" : "Levels", message.msg);
        CheckLessons(faults);
        if (tool.GetLevelsTotalMatchResult() is { Length: > 0 } difference) faults.Add("Tables/LevelsTotal.csv", $"out of date, run \"tables levels\": {difference}");
    }

    /// <summary>The layout checks above play without lessons, which may point at a card that somebody has taken out since.</summary>
    static void CheckLessons(Faults faults)
    {
        var texts = TableFile.Get("Localization/Localization");
        var unsaid = texts.Column("KEY").Where(static key => key.StartsWith(Lesson, StringComparison.Ordinal)).ToHashSet();
        var retold = TableFile.Get("Tables/TLE1_Levels").Column("level_name_tips").ToHashSet(); // the event only says again what lessons have said
        HashSet<CardModifier> laid = [], taught = [];
        foreach (var file in Directory.EnumerateFiles(Path.Combine(Repository.Content, "Levels"), "*.json").Order(StringComparer.Ordinal))
        {
            if (!LevelFile.TryRead(file, out var level, out _)) continue; // named above

            var path = $"Levels/{Path.GetFileName(file)}";
            laid.UnionWith(level.carr.Select(static card => card.m));
            var number = LevelFile.GetLevelIndexByName(Path.GetFileNameWithoutExtension(file));
            if (level.tarr.Length > 0 && !retold.Contains($"{number}")) taught.UnionWith(level.carr.Select(static card => card.m));
            var cards = level.carr.Select(static card => card.id).ToHashSet();
            foreach (var (index, tip) in level.tarr.Index())
            {
                unsaid.Remove(tip.lk);
                if (tip.lk.Length > 0 && Texts.Missing(tip.lk) is { } fault) faults.Add(path, $"tip {index + 1}: {fault}");
                foreach (var card in tip.cls)
                    if (!cards.Contains(card.id)) faults.Add(path, $"tip {index + 1}: there is no card {card.id}");
            }
        }
        foreach (var key in unsaid) faults.Add(texts.Path, $"no level says {key}: give it to a lesson (Workshop/Levels/Patterns/Lessons.cs), and the lesson a stop (Workshop/Levels/README.md)");
        foreach (var badge in Badge.All)
            if (!laid.Overlaps(badge.Modifiers)) faults.Add($"CardModifier.{badge.Modifiers[0]}", $"lies on no card of any level: lay it by .Mark(CardModifier.{badge.Modifiers[0]}) in a picture or a lesson (Workshop/Levels/README.md)");
            else if (!IsTaught(badge)) faults.Add($"CardModifier.{badge.Modifiers[0]}", "lies in levels, but no lesson has it: Workshop/Levels/README.md tells how to write one");

        // marks of one mechanic share their lesson
        bool IsTaught(Badge badge) => Array.Exists(Badge.All, other => (other == badge || badge.Mechanic.Length > 0 && other.Mechanic == badge.Mechanic) && taught.Overlaps(other.Modifiers));
    }

    /// <summary>Writes LevelsTotal, the list of types and EndPlacement anew.</summary>
    public static int Tables(string[] words)
    {
        if (words.Length > 0) throw new UsageException("tables levels takes no arguments.");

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
