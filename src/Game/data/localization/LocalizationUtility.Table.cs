namespace Korva.Utilites;

partial class LocalizationUtility
{
    /// <summary>Reads the table of all languages: a column each, a row for each text.</summary>
    public static bool GetAllLangDictonary(string text) // sic
    {
        langDic = [];
        availableLang = [];
        var rows = CSVUtillity.Parse(text);
        if (rows.Length == 0)
        {
            App.Log.Trace("csv list is empty");
            return false;
        }
        if (!ReadHeader(rows[0], text)) return false;

        var hasNames = rows.Length < 2 || rows[0].Length < 2;
        for (var i = 1; i < rows.Length; i++) hasNames |= ReadRow(rows[0], rows[i], i);
        if (!hasNames) App.Log.Error($"[Localization] ken't find {LangName} key row");
        localizationReady = true;
        return true;
    }

    /// <summary>Keeps the texts of one language and lets the others go.</summary>
    public static void GetSingleLangDictonary(string code)
    {
        if (!localizationReady) return;

        SelcetedLang(code);
        if (localizationReady) slangDic = langDic.ToDictionary(entry => entry.Key, entry => entry.Value[curLang]);
        langDic = [];
    }

    public static void GetSingleLangDictonary(string code, string text)
    {
        if (GetAllLangDictonary(text)) GetSingleLangDictonary(code);
    }

    public static void SelcetedLang(string code) // sic
    {
        curLang = code;
        if (availableLang.ContainsKey(code)) return;

        localizationReady = false;
        App.Log.Error($"language {code} not exists");
    }

    static bool ReadHeader(string[] header, string text)
    {
        if (Array.LastIndexOf(header, KeyLabel) is var keyColumn && keyColumn != 0)
        {
            App.Log.Error(keyColumn > 0
                ? "loc problem: [Localization] KEY column must be fist from left"
                : $"loc problem: [Localization] can't find KEY column text=[{text}]");
            return false;
        }
        foreach (var code in header[1..])
        {
            if (availableLang.TryAdd(code, "")) continue;

            App.Log.Error($"loc problem: [Localization] lang {code} alredy exists");
            return false;
        }
        return true;
    }

    /// <summary>True for the row of the languages' names. A key that comes twice keeps its first texts.</summary>
    static bool ReadRow(string[] header, string[] row, int number)
    {
        var texts = availableLang.Keys.ToDictionary(code => code, _ => "");
        var key = row[0];
        if (!langDic.TryAdd(key, texts)) App.Log.Error($"loc problem: [Localization] key [{key}] alredy exists in localization");

        for (var i = 1; i < Math.Min(row.Length, header.Length); i++) texts[header[i]] = row[i];
        if (row.Length > header.Length) // once for each row: a lost quote can turn the whole table into one
            App.Log.Error($"loc problem: key={header.Length} not in dic i={number}, list=[{CommonExtensions.ToStringRecursive(row)}]");
        if (key != LangName) return false;

        foreach (var (code, name) in texts) availableLang[code] = name;
        return true;
    }
}
