using System.Globalization;
using System.Text.RegularExpressions;

namespace Korva.Utilites;

/// <summary>
/// All texts that players read, by key, in the current language. A key without a text stands for itself, so a gap
/// shows but stops nothing.
/// </summary>
public static partial class LocalizationUtility
{
    const string KeyLabel = "KEY";
    const string LangName = "LanguageName"; // the row that holds each language's own name
    const string NotReady = "localization not ready";

    /// <summary>Texts remember the language they were filled in, and fill themselves again when it has changed.</summary>
    public static string curLang = "";

    static Dictionary<string, string> availableLang = []; // code → name
    static Dictionary<string, string> slangDic = [];
    static Dictionary<string, Dictionary<string, string>> langDic = []; // held only while a language is being chosen
    static bool localizationReady;
    static readonly string path = "Localization/Localization";

    public static bool IsLocalizationReady() => localizationReady;
    public static string GetSelectedLang() => curLang;
    public static bool IsLanguageExists(string code) => localizationReady && availableLang.ContainsKey(code);
    public static Dictionary<string, string> GatAvailableLang() => localizationReady ? availableLang : []; // sic
    public static string GetLoadPath() => path;
    public static string GetFullLoadPath() => path;

    /// <summary>Makes the next request load the table again, whatever language it asks for.</summary>
    public static void SetLocalizationDirty() => localizationReady = false;

    public static string Get(string? key)
    {
        if (string.IsNullOrEmpty(key)) return "";
        if (localizationReady) return slangDic.GetValueOrDefault(key, key);

        App.Log.Trace(NotReady);
        return key;
    }

    /// <summary>The text for a number of things. Where a single one needs other words, they stand under the key with "_one" appended.</summary>
    public static string GetForCount(string key, int count) => Get(count == 1 && Has(key + "_one") ? key + "_one" : key);

    public static bool Has(string? key)
    {
        if (string.IsNullOrEmpty(key)) return false;
        if (localizationReady) return slangDic.ContainsKey(key);

        App.Log.Trace(NotReady);
        return false;
    }

    public static Dictionary<string, string> GetAll(string key) => [];

    public static string GetKeyEditorInfo(string? key) => string.IsNullOrEmpty(key) ? "[EMPTY]" : key;

    /// <summary>Fills a text's placeholders, but only when it has as many as there are values.</summary>
    public static string GetFormatKey(string key, params object[] values)
    {
        var format = Get(key);
        if (format.Length == 0 || format == key) return key;
        if (GetFormatUniqArgCount(format) != values.Length) return format;
        try
        {
            return string.Format(CultureInfo.CurrentCulture, format, values);
        }
        catch (FormatException)
        {
            App.Log.Error($"the text [{key}] has places that can't be filled: [{format}]");
            return format;
        }
    }

    public static int GetFormatUniqArgCount(string text) => Places().Matches(text).Select(match => match.Value).Distinct().Count();

    /// <summary>The key of a text in any language; only while the whole table is held.</summary>
    public static string GetKeyByVal(string text)
    {
        if (text.Length == 0) return "";
        if (!localizationReady)
        {
            App.Log.Trace(NotReady);
            return text;
        }
        var wanted = OneLine(text);
        foreach (var (key, texts) in langDic)
            if (texts.Values.Any(value => OneLine(value) == wanted)) return key;

        App.Log.Error($"can't find key:[{text}]");
        return "";
    }

    static string OneLine(string text) => text.Replace("\r\n", "").Replace("\n", "");

    [GeneratedRegex(@"(?<!\{)(?>\{\{)*\{\d(.*?)")]
    private static partial Regex Places();
}
