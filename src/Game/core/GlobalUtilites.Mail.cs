using System.Text;
using Plugins.NativePlugin;

namespace Korva.Utilites;

partial class GlobalUtilites
{
    const string Escaped = "@&;:<>=?\"'/\\!#%+$,{}|^[]`";

    sealed class SupportSettings : BaseData
    {
        public string address = "";
    }

    static readonly ContentSettings<SupportSettings> support = new(nameof(SupportSettings));

    public static string emailSupport => support.Value.address;
    public static string emailDev => "";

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

    /// <summary>What the support needs to know of the device, below the words that the player reads first.</summary>
    public static string CollectUserInfo(string key)
    {
        var reserved = Environment.WorkingSet / 1048576;
        var total = GC.GetGCMemoryInfo().TotalAvailableMemoryBytes / 1048576;
        var level = WorldModelLocator.GetModelInstance<DataMgr>()?.GetPlayerWinLevel() + 1 ?? 0;
        var minutes = MathF.Round(App.Clock.Real / 60f);
        var player = NativeBridge.IsConnectGameService() ? $"GPG ID: {NativeBridge.playerGameService.id}\n" : "";
        return $"{LocalizationUtility.Get(key)} {AppVersion}\n{player}" +
            $"OS: {App.Device.System}\n" +
            $"Dev: {App.Device.Model}\n" +
            $"Lng: {LanguageName(App.Device.Language)}\n" +
            "Net: Local\n" + // a computer has no carrier
            $"Level Num: {level}\n" +
            $"Mem: {reserved} ({total}) MB\n" +
            string.Create(GameCulture.Numbers, $"{App.Clock.Now:dd-MM-yyyy hh:mm:ss} ({minutes} min)\n");
    }

    public static void SendSupportEmail()
    {
        var subject = MyEscapeURL(LocalizationUtility.Get("titleshort"));
        var body = MyEscapeURL(CollectUserInfo("emailsupportbody"));
        if (!App.Device.OpenLink(new Uri($"mailto:{emailSupport}?cc=&subject={subject}&body={body}")))
            App.Log.Warning("no program takes the support mail");
    }

    static string LanguageName(string code) => code switch
    {
        "ru" => "Russian",
        "en" => "English",
        _ => code,
    };
}
