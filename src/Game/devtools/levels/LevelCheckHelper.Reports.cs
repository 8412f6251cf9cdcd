/*
 * Turns the bot's results in botActInfo into CSV files and a one-line summary. The three save
 * methods each pick a path, a header and a function that makes one row, and hand them to
 * SaveBotReport, which runs the function for each level and writes the file through SaveReport.
 * The chain and up card reports first look through all levels to find their columns, so header and
 * rows agree. A backup number above 0 only changes the file name.
 */
using System.Globalization;

// Reports of the bot runs, for spreadsheets.
public sealed partial class LevelCheckHelper
{
    const string LineEnd = "\r\n";

    public string GetBotReportPath() => ReportPath("bot_act");

    public string GetBotBackUpReportPath(int count) => ReportPath($"bot_act_{count}_back");

    public string GetBotChainReportPath() => ReportPath("bot_chain");

    public string GetBotChainBackUpReportPath(int count) => ReportPath($"bot_chain_{count}_back");

    public string GetBotUpCardReportPath() => ReportPath("bot_up_card");

    /// <summary>
    /// The backup of the up card report, in spite of the name: 2 gives bot_up_card_2_back.csv.
    /// </summary>
    public string GetBotChainUpCardUpReportPath(int count) => ReportPath($"bot_up_card_{count}_back");

    public string GetUldaReportPath() => ReportPath("ulda_report");

    string ReportPath(string name) => $"{botReportPath}/Bot/{name}.csv";

    /// <param name="backCount">0 for the report itself, else the number of a backup.</param>
    public string SaveBotResultToCsv(double totalTime, int backCount) => SaveBotReport(
        backCount > 0 ? GetBotBackUpReportPath(backCount) : GetBotReportPath(),
        totalTime,
        "Level,Deck_Count,Errors,Dec_Min,Deck_Max,Deck_Med,Wild_Med,Stars_Med,ComboP2_Min,ComboP2_Max,ComboP2_Med,ComboW_Min,ComboW_Max,ComboW_Med,P23ToDeck_Med,WildToDeck_Med,Errors",
        ActRow);

    /// <summary>
    /// Gives null when fewer than two games were recorded, which SaveBotReport turns into an empty
    /// line. The cells match the header in SaveBotResultToCsv by position, so change both together.
    /// </summary>
    string? ActRow(BotActLevelInfo entry, int index)
    {
        if (entry.act_result_deck.Count < 2)
        {
            App.Log.Trace($"SaveBotResultToCsv: bot result's is poor for index={index}");
            return null;
        }

        // Sorted because the first and last entries serve as minimum and maximum, and the median
        // needs order. The two combo lists must have an entry here, as only the deck list was
        // checked.
        int[] deck = Sorted(entry.act_result_deck), cards = Sorted(entry.act_result_combo_card), wilds = Sorted(entry.act_result_combo_wild_card);
        // Stars keep their fraction, so 2 and 3 give 2.5 where GetMeianaInt would cut it to 2. The
        // invariant culture keeps a decimal comma from splitting the cell.
        var stars = GetMeianaDouble(Sorted(entry.act_result_star)).ToString("0.##", CultureInfo.InvariantCulture);
        return string.Join(',',
            entry.levelname, entry.deck_count, entry.error_count, deck[0], deck[^1], GetMeianaInt(deck),
            GetMeianaInt(Sorted(entry.act_result_wild)), stars,
            cards[0], cards[^1], GetMeianaInt(cards), wilds[0], wilds[^1], GetMeianaInt(wilds),
            GetMeianaInt(Sorted(entry.act_result_field_card)), GetMeianaInt(Sorted(entry.act_result_field_wild_card)),
            $"\"{string.Join(',', entry.error_count_info)}\"", $"\"[{string.Join(';', deck)}]\"");
    }

    public string SaveBotChainResultToCsv(double totalTime, int backCount)
    {
        // The longest first chain of all levels sets the number of ch columns: lengths 3 and 5
        // give ch1 to ch5, and the shorter row simply ends early. Without chains it is 0 and no
        // such column is added.
        var width = GetMaxChainLengthCount();
        // The savedcard cell uses the first recorded deck result, not the smallest, so a level
        // with a chain must also have a deck result.
        return SaveBotReport(
            backCount > 0 ? GetBotChainBackUpReportPath(backCount) : GetBotChainReportPath(),
            totalTime,
            "level,level_type,field,deck,procent,savedcard" + string.Concat(Enumerable.Range(1, width).Select(n => $",ch{n}")),
            (entry, _) => entry.user_chain_length.Count == 0 ? null : string.Join(',',
                entry.levelname, entry.level_type, entry.field_count, entry.deck_count, entry.diff,
                entry.deck_count - entry.act_result_deck[0], string.Join(',', entry.user_chain_length[0])));
    }

    public string SaveBotUpCardResultToCsv(double totalTime, int backCount)
    {
        // The distinct values of all levels, ascending, become the columns. Each row then counts
        // its own cards against them: 1,1,3 against the columns 1,2,3 gives 2,0,1.
        var values = GetAppInfoValues();
        return SaveBotReport(
            backCount > 0 ? GetBotChainUpCardUpReportPath(backCount) : GetBotUpCardReportPath(),
            totalTime,
            "level,field,deck" + string.Concat(values.Select(v => $",up card count_{v}")),
            (entry, _) => entry.level_up_card_count.Count == 0 ? null : string.Join(',',
                entry.levelname, entry.field_count, entry.deck_count, GetAppInfoArr(entry.level_up_card_count[0], values)));
    }

    /// <summary>The run's time, the header, and a line for each level; a level without enough games leaves its line empty.</summary>
    string SaveBotReport(string path, double totalTime, string header, Func<BotActLevelInfo, int, string?> row)
    {
        // Made into an array because the rows are gone through twice, for the file and for the
        // count; a lazy query would run the row function, and its logging, again.
        var rows = botActInfo.Select(row).ToArray();
        // A null row stays as an empty line, so a level's place in the file still follows its
        // place in botActInfo. The message below counts only the filled rows.
        SaveReport(path, [LocalizationUtility.GetTimeLabelBasic((int)totalTime), header, .. rows.Select(r => r ?? "")]);
        var message = $"save bot result to [{path}], count:{rows.Count(r => r is not null)}";
        App.Log.Trace(message);
        return message;
    }

    /// <summary>
    /// Creates the folder before writing. Lines are joined with LineEnd, so none follows the last
    /// one.
    /// </summary>
    static void SaveReport(string path, IEnumerable<string> lines)
    {
        FileUtility.CreatePath(Path.GetDirectoryName(path) ?? "");
        FileUtility.SaveStrToFile(path, string.Join(LineEnd, lines));
    }

    /// <summary>The first level of the run in one line.</summary>
    public string ResultString()
    {
        if (botActInfo.Count == 0) return "";

        var entry = botActInfo[0];
        // With fewer than two games a single 0 stands in, so minimum, maximum and median all read
        // 0 and the indexing below can't fail.
        var deck = entry.act_result_deck.Count > 1 ? Sorted(entry.act_result_deck) : [0];
        int used = GetMeianaInt(deck), cards = GetMeianaInt(Sorted(entry.act_result_combo_card)), wilds = GetMeianaInt(Sorted(entry.act_result_combo_wild_card));
        // Result_Deck subtracts medians already cut to whole numbers: a deck median of 14, cards 3
        // and wilds 1 give 10.
        return $"Dec_Min:{deck[0]}, Deck_Max:{deck[^1]}, Deck_Med:{used}, ComboP2_Med:{cards}, ComboW_Med:{wilds}, Result_Deck:{used - cards - wilds}, Errors:{entry.error_count}";
    }
}
