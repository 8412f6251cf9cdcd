using System.Text;
using System.Text.RegularExpressions;
using Korva.Utilites;

namespace Mirelune.Workshop;

/// <summary>Every text in every language, and every key that content asks for.</summary>
static partial class Texts
{
    static readonly string[] keyColumns =
    [
        "questtype", "questdescripions", "flagtext", "titletextkey", "prediction", "info_text_key", "question1", "question2", "question3",
        "answer1_1", "answer1_2", "answer2_1", "answer2_2", "answer2_3", "answer3_1", "answer3_2", "answer3_3", "answer3_4",
    ];

    static readonly Lazy<HashSet<string>> keys = new(() => [.. Table.Column("KEY")]);

    static TableFile Table => TableFile.Get("Localization/Localization");

    public static string? Missing(string key) => keys.Value.Contains(key) ? null : $"there is no text \"{key}\"";

    public static void Check(Faults faults)
    {
        var table = Table;
        TableFormats.CheckText(table, faults);
        if (table.Header is not ["KEY", ..]) faults.Add(table.Path, "the header must begin with KEY");
        foreach (var language in LocalizationMgr.Languages.Select(LocalizationMgr.GetCode))
            if (!table.Has(language)) faults.Add(table.Path, $"has no column {language}, and LocalizationMgr.Languages names it");
        if (Missing("LanguageName") is { } fault) faults.Add(table.Path, fault);
        foreach (var twice in table.Column("KEY").GroupBy(key => key).Where(group => group.Count() > 1)) faults.Add(table.Path, $"{twice.Key} appears twice");

        var filled = Filled().Matches(GameSources.All).Select(static asked => asked.Groups[1].Value).ToHashSet();
        for (var row = 0; row < table.Rows.Length; row++)
        {
            if (filled.Contains(table.Cell(row, "KEY")) && Places(table.Cell(row, "EN")).Length == 0) faults.Add(table.Path, row + 2, "EN", "has no {0} for the value that the code gives it");
            if (table.Rows[row].Length != table.Header.Length) faults.Add(table.Path, row + 2, "", $"{table.Rows[row].Length} cells under {table.Header.Length} columns");
            foreach (var language in table.Header.Skip(1))
            {
                var text = table.Cell(row, language);
                if (text.Length == 0) faults.Add(table.Path, row + 2, language, $"\"{table.Cell(row, "KEY")}\" has no text");
                if (text.AsSpan().ContainsAny('"', '\'')) faults.Add(table.Path, row + 2, language, "straight quotes are forbidden: write “ ”, « » or ’");
                if (IsTorn(text)) faults.Add(table.Path, row + 2, language, "has a single brace, or its values don’t begin with {0}");
                if (Places(text) != Places(table.Cell(row, "EN"))) faults.Add(table.Path, row + 2, language, "takes other values than the English text");
            }
            if (Latin().IsMatch(table.Cell(row, "RU"))) faults.Add(table.Path, row + 2, "RU", "has no Russian letter, so it is not translated yet");
        }

        foreach (var tables in TableFile.All)
            foreach (var column in keyColumns)
                tables.Each(column, faults, Missing);
        CheckCode(faults);
        CheckUse(faults);
    }

    /// <summary>Keys that the game's own code asks for. Those it puts together can't be found this way.</summary>
    static void CheckCode(Faults faults)
    {
        foreach (var (file, code) in GameSources.Files)
            foreach (Match asked in KeyInCode().Matches(code))
                foreach (Capture key in asked.Groups["key"].Captures)
                    if (Missing(key.Value) is { } fault) faults.Add(file, fault);
    }

    /// <summary>A text is used when its key stands in the code or the content, be it with a number that the code puts in or without an ending that it adds.</summary>
    static void CheckUse(Faults faults)
    {
        var content = Directory.EnumerateFiles(Repository.Content, "*", SearchOption.AllDirectories).Where(static file => !file.Contains("Localization")).Select(File.ReadAllText);
        var said = Word().Matches(string.Join('\n', content.Prepend(GameSources.All))).Select(static word => word.Value).ToHashSet();
        var numbered = Numbered().Matches(GameSources.All).Select(static text => Regex.Replace(text.Groups[1].Value, @"\{[^{}]*\}", "#")).ToHashSet();
        var endings = Ending().Matches(GameSources.All).Select(static text => text.Groups[1].Value).Distinct().ToArray();
        foreach (var key in keys.Value.Where(static key => !key.StartsWith(LevelTools.Lesson, StringComparison.Ordinal)))
            if (!IsUsed(key)) faults.Add(Table.Path, $"nothing shows \"{key}\": name it in a template's key or in the code, or remove it");

        bool IsUsed(string key) => said.Contains(key)
            || numbered.Contains(Regex.Replace(key, @"\d+", "#"))
            || Array.Exists(endings, ending => key.EndsWith(ending) && IsUsed(key[..^ending.Length]));
    }

    [GeneratedRegex(@"[\w+.%]+")]
    private static partial Regex Word();

    [GeneratedRegex("""\$"((?:\w|\{[^{}"]*\})+)\x22""")]
    private static partial Regex Numbered();

    [GeneratedRegex("""\+ "(\w+)\x22""")]
    private static partial Regex Ending();

    [GeneratedRegex("""LocalizationUtility\.(?:Get|Has|GetFormatKey|GetForCount)\("(?<key>[^"]+)"[,)]|\.Key = (?:[^";$+]*"(?<key>[^"]+)")+[^"+]*?;""")]
    private static partial Regex KeyInCode();

    [GeneratedRegex("""GetFormatKey\("([^"]+)",""")]
    private static partial Regex Filled();

    [GeneratedRegex(@"^\P{IsCyrillic}*[A-Za-z]{2}\P{IsCyrillic}*$")]
    private static partial Regex Latin();

    static bool IsTorn(string text)
    {
        try
        {
            return CompositeFormat.Parse(text).MinimumArgumentCount != Places(text).Length;
        }
        catch (FormatException)
        {
            return true;
        }
    }

    static string Places(string text) =>
        string.Concat(Enumerable.Range(0, 10).Where(place => text.Contains($"{{{place}")));
}
