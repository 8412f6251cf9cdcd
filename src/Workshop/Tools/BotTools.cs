/*
 * Runs bot games from the command line and says where the reports are. Act, Chain and Statistics
 * give Run a job for a LevelCheckHelper, while Locations and Placements give Walk a LocationBot.
 * Both run the job through LongRun, which polls the tool for progress from the calling thread and
 * calls its StopThread on Ctrl+C. The exit code is 1 after such a stop, otherwise 0.
 */
using System.Diagnostics;
using Mirelune.Stage;

namespace Mirelune.Workshop;

/// <summary>Runs of the bot; their reports are tables below the folder of the player's files.</summary>
static class BotTools
{
    const int UsualGames = 100;

    /// <summary>
    /// The time is read only when StartBotActThread has returned, so the report gets the length of
    /// the run.
    /// </summary>
    public static int Act(string[] words) => Run(words, (tool, seconds) =>
    {
        tool.StartBotActThread(null, 0);
        return tool.SaveBotResultToCsv(seconds(), 0);
    });

    public static int Chain(string[] words) => Run(words, (tool, seconds) =>
    {
        tool.StartBotChainActThread(null, 0, 0);
        return $"{tool.SaveBotChainResultToCsv(seconds(), 0)}\n{tool.SaveBotUpCardResultToCsv(seconds(), 0)}";
    });

    public static int Statistics(string[] words) => Run(words, (tool, _) =>
    {
        // Replaces the count that Run has set from the first number; the numbers after it still
        // choose levels.
        tool.bot_result_count = 1;
        tool.StartUldaReport(null);
        return $"save bot result to [{tool.GetUldaReportPath()}]";
    });

    static int Run(string[] words, Func<LevelCheckHelper, Func<double>, string> run)
    {
        using var quiet = new QuietLog();
        var numbers = Words.Numbers(words);
        // The first number is the count of games and the others are levels: 50 12 13 plays 50
        // games with levels 12 and 13 added.
        var tool = new LevelCheckHelper { bot_result_count = numbers.FirstOrDefault(UsualGames), level_report_backup_count = 0 };
        foreach (var level in numbers.Skip(1)) tool.AddBotCheckLevel(level);

        var watch = Stopwatch.StartNew();
        var message = "";
        // The job sets message on its own thread. Do waits for that thread even after a stop, so
        // message is complete when it is printed. If the job throws, the wait throws too and
        // nothing is printed.
        var finished = LongRun.Do(
            () => message = run(tool, () => watch.Elapsed.TotalSeconds),
            () => (tool.GetBotCurrentCount(), tool.GetBotTotalCount(), tool.GetBotCurFile()),
            tool.StopThread);
        Console.WriteLine(message);
        return finished ? 0 : 1;
    }

    /// <summary>Walks the whole map as one player would, and reports what he earns and spends.</summary>
    public static int Locations(string[] words)
    {
        var tool = new LocationCheckHelper();
        return Walk(words, tool, games => tool.StartBotThread(games, null), () => (tool.GetCurrentThreadCount(), tool.GetTotalThreadCount(), "stars"), "bot_location.csv");
    }

    public static int Placements(string[] words)
    {
        var tool = new LocationsLevelsCheckHelper();
        return Walk(words, tool, games => tool.StartBotThread(games, null), () => (tool.GetCurrentThreadCount(), tool.GetTotalThreadCount(), "games"), "bot_location_line_extra.csv");
    }

    static int Walk(string[] words, LocationBot tool, Action<int> job, Func<(int, int, string)> progress, string report)
    {
        // Takes one number at most, one game when there is none; a second word throws before the
        // job starts.
        var games = Words.Number(words, usual: 1);

        using var quiet = new QuietLog();
        var finished = LongRun.Do(() => job(games), progress, tool.StopThread);
        // Printed after a stop as well, with the counts reached by then.
        Console.WriteLine($"{tool.StuckGames} of {tool.Games} games got stuck and were won with bought cards");
        Console.WriteLine($"{App.Files.Save}/Bot/{report}");
        return finished ? 0 : 1;
    }
}
