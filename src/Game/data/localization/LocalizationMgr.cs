namespace Korva.Utilites;

/// <summary>Asks for a language to be loaded.</summary>
public sealed class LocalizationActComponent
{
    public string selLang = "";
}

/// <summary>Chooses the language.</summary>
public sealed class LocalizationMgr(EcsWorld world) : BaseMgr(world)
{
    const string Russian = "RU", English = "EN";

    /// <summary>
    /// The languages that the game is written in, by the codes that devices use. A new one is added here and gets a column in Localization.csv; <c>check</c>
    /// names texts that are missing or too long. Tarot cards bear English names until Art/Pictures/TarotPictures.cs has others, and titles borrow the letters that
    /// Art/Lettering/alphabet.txt lacks.
    /// </summary>
    public static readonly string[] Languages = ["en", "ru"];

    /// <summary>The game starts in a language that it is written in; the player may choose any of the table.</summary>
    public void LoadDefaultDictionary() => LoadDictionary(Languages.Select(GetCode).Contains(GetLanguage()) ? GetLanguage() : English);

    public void LoadDictionary(string lang) => world.New<LocalizationActComponent>().selLang = lang;

    public string GetLanguage() => GetSettingsLanguage() is { Length: > 0 } chosen ? chosen : GetDefaultLanguage();

    public string GetSettingsLanguage() => dataMgr.GetSelectedLang();

    public static string GetDefaultLanguage() => GetCode(App.Device.Language);

    /// <summary>The table's code for a language, given the code that devices use.</summary>
    public static string GetCode(string language) => language switch
    {
        "fr" => "FR",
        "de" => "DE",
        "it" => "IT",
        "ja" => "JA",
        "ko" => "KO",
        "pt" => "PT-BR",
        "ru" => Russian,
        "es" => "SP",
        "zh" => "CH",
        _ => English,
    };

    public string GetLangForShareDialog() => GetLanguage() switch
    {
        Russian => "ru",
        "DE" => "de",
        "FR" => "fr",
        "SP" => "es",
        "CH" => "zh",
        "IT" => "it",
        _ => "en",
    };

    /// <summary>Upper-case letters for the chat's rooms. A few differ from the standard, as the chat server knows them.</summary>
    public static string Get2LetterISOCodeFromSystemLanguage() => App.Device.Language switch
    {
        "be" => "BY",
        "he" => "IW",
        "id" => "IN",
        "nb" or "nn" => "NO",
        "sr" or "hr" or "bs" => "SH",
        var code when chatLanguages.Contains(code) => code.ToUpperInvariant(),
        _ => English,
    };

    public void PrepareLanguageDic(string fileText, string lang)
    {
        LocalizationUtility.GetAllLangDictonary(fileText);
        LocalizationUtility.GetSingleLangDictonary(LocalizationUtility.IsLanguageExists(lang) ? lang : English);
    }

    static readonly string[] chatLanguages =
    [
        "af", "ar", "eu", "bg", "ca", "zh", "cs", "da", "nl", "en", "et", "fo", "fi", "fr", "de", "el", "hu", "is", "it",
        "ja", "ko", "lv", "lt", "no", "pl", "pt", "ro", "ru", "sk", "sl", "es", "sv", "th", "tr", "uk", "vi",
    ];
}
