using Plugins.NativePlugin;

namespace Korva.Utilites;

partial class GlobalUtilites
{
    // The game is laid out as on a phone; these choose its paths and branches.
    public static bool IsAndroid => true;
    public static bool IsMobileApp => true;
    public static bool IsIOS => false;
    public static bool IsIPad => false;
    public static bool IsWSA => false;
    public static bool IsWeb => false;

    public static string AppVersion => typeof(GlobalUtilites).Assembly.GetName().Version?.ToString(3) ?? "";

    /// <summary>A window has no orientation: the player gives it any shape he likes.</summary>
    public static void SetOrientation(OrientationType type) => CDebug.LogFormat("orientation: {0}", type);

    /// <summary>Shares the game with friends, as far as the platform can. On a computer the text goes to the clipboard.</summary>
    public static void ShareGame()
    {
        var title = LocalizationUtility.Get("title");
        NativeBridge.ShowShareDialog(title, LocalizationUtility.GetFormatKey("postShare", title), localizationMgr.GetLangForShareDialog());
        Hint.Show(LocalizationUtility.Get("ui_options_shared"));
    }

    /// <summary>Shows a page in the player's browser, or tells him where it is.</summary>
    public static void OpenPage(string address)
    {
        if (!Uri.TryCreate(address, UriKind.Absolute, out var page)) Hint.Show(LocalizationUtility.Get("ui_nointernet_internet")); // its server is switched off
        else if (!App.Device.OpenLink(page)) Hint.Show(LocalizationUtility.GetFormatKey("ui_loading_terms_fail", address));
    }

    public static void StartAnim(Animator animation, string name) => animation.Play(name);

    public static void StartAnimRandomTime(Animator animation, string name) => animation.Play(name, App.Scatter.NextSingle());

    public static void StartAnimEnd(Animator animation, string name) => animation.Play(name, 1f);

    public static void StopAnim(Animator animation, string name)
    {
        animation.Play(name);
        animation.Stop();
    }

    public static float GetAnimLength(Animator animation, string name) => animation.Length(name);
}
