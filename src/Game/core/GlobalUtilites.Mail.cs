/*
 * Builds a support mail and hands it to the player's mail program as a mailto link.
 * SendSupportEmail collects the device report, escapes subject and body, and opens the link; the
 * address comes from the support settings. If the link can't be opened, a hint shows the address
 * instead, so the player can still write by himself.
 */
using System.Text;
using Plugins.NativePlugin;

namespace Korva.Utilites;

partial class GlobalUtilites
{
    /// <summary>
    /// Printable ASCII characters that MyEscapeURL must still encode, because many of them have a
    /// meaning in a link: a bare &amp; would end the body, a bare # the whole query.
    /// </summary>
    const string Escaped = "@&;:<>=?\"'/\\!#%+$,{}|^[]`";

    sealed class SupportSettings : BaseData
    {
        public string address = "";
    }

    static readonly ContentSettings<SupportSettings> support = new(nameof(SupportSettings));

    public static string emailSupport => support.Value.address;
    public static string emailDev => "";

    /// <summary>
    /// Works on UTF-8 bytes, not characters, so one letter may become several escapes: "é b" gives
    /// %c3%a9%20b. Bytes 33 to 126 outside the Escaped list pass unchanged; spaces, control
    /// characters and line ends are encoded.
    /// </summary>
    public static string MyEscapeURL(string text)
    {
        var result = new StringBuilder();
        foreach (var part in Encoding.UTF8.GetBytes(text))
        {
            if (part is > 32 and <= 126 && !Escaped.Contains((char)part)) result.Append((char)part);
            else result.Append('%').Append(part.ToString("x2"));
        }
        return result.ToString();
    }

    /// <summary>What support needs to know about the device, below the text that the player reads first.</summary>
    public static string CollectUserInfo(string key)
    {
        // 1048576 bytes are one megabyte here; the whole-number division drops the remainder.
        var reserved = Environment.WorkingSet / 1048576;
        var total = GC.GetGCMemoryInfo().TotalAvailableMemoryBytes / 1048576;
        var level = dataMgr.GetPlayerWinLevel() + 1;
        var minutes = Math.Round(App.Clock.Real / 60);
        // The line brings its own line end, so without a connected game service it vanishes and
        // leaves no blank line.
        var player = NativeBridge.IsConnectGameService() ? $"GPG ID: {NativeBridge.Masked(NativeBridge.playerGameService.id)}\n" : "";
        return $"{LocalizationUtility.Get(key)} {AppVersion}\n{player}" +
            $"OS: {App.Device.System}\n" +
            $"Dev: {App.Device.Model}\n" +
            $"Lng: {LanguageName(App.Device.Language)}\n" +
            "Net: Local\n" + // a computer has no carrier
            $"Level Num: {level}\n" +
            $"Mem: {reserved} ({total}) MB\n" +
            $"YM DeviceId: {StoreProcessing.PaymentDevice}\nAdvertising Id: {dataMgr.GetAdvertisingId()}\n" +
            string.Create(GameCulture.Numbers, $"{App.Clock.Now:dd-MM-yyyy hh:mm:ss} ({minutes} min)\n");
    }

    public static void SendSupportEmail()
    {
        var subject = MyEscapeURL(LocalizationUtility.Get("titleshort"));
        var body = MyEscapeURL(CollectUserInfo("emailsupportbody"));
        // The subject and body are already escaped here; the address is inserted as it stands.
        if (!App.Device.OpenLink(new Uri($"mailto:{emailSupport}?cc=&subject={subject}&body={body}")))
            Hint.Show(LocalizationUtility.GetFormatKey("ui_options_nomail", emailSupport));
    }

    // The program carries no cultures of its own, so the names stand here.
    static string LanguageName(string code) => languages.GetValueOrDefault(code, code);

    /// <summary>
    /// Keys are matched exactly, in lower case; a code that isn't listed appears in the report as
    /// itself. Three codes share the name Norwegian.
    /// </summary>
    static readonly Dictionary<string, string> languages = new()
    {
        ["af"] = "Afrikaans", ["ar"] = "Arabic", ["be"] = "Belarusian", ["bg"] = "Bulgarian", ["ca"] = "Catalan",
        ["cs"] = "Czech", ["da"] = "Danish", ["de"] = "German", ["el"] = "Greek", ["en"] = "English", ["es"] = "Spanish",
        ["et"] = "Estonian", ["eu"] = "Basque", ["fi"] = "Finnish", ["fo"] = "Faroese", ["fr"] = "French", ["he"] = "Hebrew",
        ["hu"] = "Hungarian", ["id"] = "Indonesian", ["is"] = "Icelandic", ["it"] = "Italian", ["ja"] = "Japanese",
        ["ko"] = "Korean", ["lt"] = "Lithuanian", ["lv"] = "Latvian", ["nb"] = "Norwegian", ["nl"] = "Dutch",
        ["nn"] = "Norwegian", ["no"] = "Norwegian", ["pl"] = "Polish", ["pt"] = "Portuguese", ["ro"] = "Romanian",
        ["ru"] = "Russian", ["sk"] = "Slovak", ["sl"] = "Slovenian", ["sv"] = "Swedish", ["th"] = "Thai", ["tr"] = "Turkish",
        ["uk"] = "Ukrainian", ["vi"] = "Vietnamese", ["zh"] = "Chinese",
    };
}
