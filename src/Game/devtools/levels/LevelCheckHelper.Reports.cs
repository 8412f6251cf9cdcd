using System.Globalization;
using Korva.Utilites;

// Reports of the bot runs, for spreadsheets.
public sealed partial class LevelCheckHelper
{
    const string LineEnd = "\r\n";

    public string GetBotReportPath() => ReportPath("bot_act");

    public string GetBotBackUpReportPath(int count) => ReportPath($"bot_act_{count}_back");

    public string GetBotChainReportPath() => ReportPath("bot_chain");

    public string GetBotChainBackUpReportPath(int count) => ReportPath($"bot_chain_{count}_back");

    public string GetBotUpCardReportPath() => ReportPath("bot_up_card");

    public string GetBotChainUpCardUpReportPath(int count) => ReportPath($"bot_up_card_{count}_back");

    public string GetUldaReportPath() => ReportPath("ulda_report");

    string ReportPath(string name) => $"{bot_report_path}/Bot/{name}.csv";

    /// <param name="back_count">0 for the report itself, else the number of a backup.</param>
    public string SaveBotResultToCsv(double total_time, int back_count) => SaveBotReport(
        back_count > 0 ? GetBotBackUpReportPath(back_count) : GetBotReportPath(),
        total_time,
        "Level,Deck_Count,Errors,Dec_Min,Deck_Max,Deck_Med,Wild_Med,Stars_Med,ComboP2_Min,ComboP2_Max,ComboP2_Med,ComboW_Min,ComboW_Max,ComboW_Med,P23ToDeck_Med,WildToDeck_Med,Errors",
        ActRow);

    string? ActRow(BotActLevelInfo entry, int index)
    {
        if (entry.act_result_deck.Count < 2)
        {
            App.Log.Trace($"SaveBotResultToCsv: bot result's is poor for index={index}");
            return null;
        }

        int[] deck = Sorted(entry.act_result_deck), cards = Sorted(entry.act_result_combo_card), wilds = Sorted(entry.act_result_combo_wild_card);
        var stars = GetMeianaDouble(Sorted(entry.act_result_star)).ToString("0.##", CultureInfo.InvariantCulture);
        return string.Join(',',
            entry.levelname, entry.deck_count, entry.error_count, deck[0], deck[^1], GetMeianaInt(deck),
            GetMeianaInt(Sorted(entry.act_result_wild)), stars,
            cards[0], cards[^1], GetMeianaInt(cards), wilds[0], wilds[^1], GetMeianaInt(wilds),
            GetMeianaInt(Sorted(entry.act_result_field_card)), GetMeianaInt(Sorted(entry.act_result_field_wild_card)),
            $"\"{string.Join(',', entry.error_count_info)}\"", $"\"[{string.Join(';', deck)}]\"");
    }

    public string SaveBotChainResultToCsv(double total_time, int back_count)
    {
        var width = GetMaxChainLengthCount();
        return SaveBotReport(
            back_count > 0 ? GetBotChainBackUpReportPath(back_count) : GetBotChainReportPath(),
            total_time,
            "level,level_type,field,deck,procent,savedcard" + string.Concat(Enumerable.Range(1, width).Select(n => $",ch{n}")),
            (entry, _) => entry.user_chain_length.Count == 0 ? null : string.Join(',',
                entry.levelname, entry.level_type, entry.field_count, entry.deck_count, entry.diff,
                entry.deck_count - entry.act_result_deck[0], string.Join(',', entry.user_chain_length[0])));
    }

    public string SaveBotUpCardResultToCsv(double total_time, int back_count)
    {
        var values = GetAppInfoValues();
        return SaveBotReport(
            back_count > 0 ? GetBotChainUpCardUpReportPath(back_count) : GetBotUpCardReportPath(),
            total_time,
            "level,field,deck" + string.Concat(values.Select(v => $",up card count_{v}")),
            (entry, _) => entry.level_up_card_count.Count == 0 ? null : string.Join(',',
                entry.levelname, entry.field_count, entry.deck_count, GetAppInfoArr(entry.level_up_card_count[0], values)));
    }

    /// <summary>The run's time, the header, and a line for each level; a level without enough games leaves its line empty.</summary>
    string SaveBotReport(string path, double total_time, string header, Func<BotActLevelInfo, int, string?> row)
    {
        var rows = bot_act_info.Select(row).ToArray();
        SaveReport(path, [LocalizationUtility.GetTimeLabelBasic((int)total_time), header, .. rows.Select(r => r ?? "")]);
        var message = $"save bot result to [{path}], count:{rows.Count(r => r is not null)}";
        App.Log.Trace(message);
        return message;
    }

    static void SaveReport(string path, IEnumerable<string> lines)
    {
        FileUtility.CreatePath(Path.GetDirectoryName(path) ?? "");
        FileUtility.SaveStrToFile(path, string.Join(LineEnd, lines));
    }

    /// <summary>The first level of the run in one line.</summary>
    public string ResultString()
    {
        if (bot_act_info.Count == 0) return "";

        var entry = bot_act_info[0];
        var deck = entry.act_result_deck.Count > 1 ? Sorted(entry.act_result_deck) : [0];
        int used = GetMeianaInt(deck), cards = GetMeianaInt(Sorted(entry.act_result_combo_card)), wilds = GetMeianaInt(Sorted(entry.act_result_combo_wild_card));
        return $"Dec_Min:{deck[0]}, Deck_Max:{deck[^1]}, Deck_Med:{used}, ComboP2_Med:{cards}, ComboW_Med:{wilds}, Result_Deck:{used - cards - wilds}, Errors:{entry.error_count}";
    }
}
