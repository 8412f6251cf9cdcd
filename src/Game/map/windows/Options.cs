/*
 * Fills the settings window once when it opens and answers its buttons. Most handlers open a page
 * or put another window in place of this one, creating the new window before closing this. Signing
 * in runs through SocialMgr, whose later answers come back to SetSocialButtons to redraw the
 * account part. ShowWays sets the contact buttons from plain arguments, so the sample can use it
 * without the managers.
 */
using Korva.Social;

/// <summary>The settings: sound, account, and how to reach us. Ten quick taps on the version lead to where all data can be deleted.</summary>
public sealed class Options : BaseWindow
{
    /// <summary>
    /// The longest gap between two neighbouring taps, not the time for the whole run: ten taps have
    /// nine gaps and may take almost 27 seconds.
    /// </summary>
    const float TapSeconds = 3f;
    const int TapsToWipe = 10;

    Node FbLogin => field ??= Part("OptionsP/FB/Button_Login");
    Node FbLogout => field ??= Part("OptionsP/FB/Button_Logout");

    int wipeCount;
    /// <summary>
    /// Makes the gap before the first tap infinite, so that tap begins the count at 1.
    /// </summary>
    double wipeCountLastTime = double.NegativeInfinity;

    public override void Init(bool fistTime)
    {
        if (!fistTime) return;
        Part<Label>("OptionsP/TextVersion").Text = $"v {GlobalUtilites.AppVersion}{PVServerManager.Instance.TestGroup}";
        Part<Label>("OptionsP/BuildTimeText").Text = LocalizationUtility.GetFormatKey("ui_options_build", $"{BuildTime:yyyy-MM-dd HH:mm:ss}");
        ShowWays(Body, localizationMgr.GetLanguage() == "RU", storeMgr.IsAlterStor(), ServiceHosts.Gallery.Length > 0);
        Part("OptionsP/ButtonsPC/ButtonVibration").Active = App.Device.CanRumble();
        SetSocialButtons();
    }

    /// <summary>
    /// With all three false, only the FB button of the four is left visible.
    /// </summary>
    [Sample("Windows/Prefabs/Options")]
    public static void Show(Node window) => ShowWays(window, isRussian: false, hasReceipts: false, hasGallery: false);

    // ---- ways to reach us ----

    static void ShowWays(Node window, bool isRussian, bool hasReceipts, bool hasGallery)
    {
        // VK and FB exclude each other: the language "RU" shows VK, and any other shows FB.
        var ways = window.Part("OptionsP/ButtonsSocial");
        (ways.Part("ButtonVK").Active, ways.Part("ButtonFB").Active, ways.Part("ButtonYM").Active) = (isRussian, !isRussian, hasReceipts);
        ways.Part("ButtonINST").Active = hasGallery;
    }

    public void OnRateGameClick() => ChangeTo<RateUs>();

    public void OnTellUsClick() => GlobalUtilites.SendSupportEmail();

    public void OnTermsClick() => GlobalUtilites.OpenPage(ServiceHosts.Terms);

    public void OnPlicyClick() => GlobalUtilites.OpenPage(ServiceHosts.Privacy); // sic

    public void OnFB() => GlobalUtilites.OpenPage(ServiceHosts.Community);

    public void OnVK() => GlobalUtilites.OpenPage(ServiceHosts.CommunityRussian);

    public void OnINST() => GlobalUtilites.OpenPage(ServiceHosts.Gallery);

    /// <summary>Where the payment service sends its receipts.</summary>
    public void OnYMMail()
    {
        wndMgr.CreateWindow<PaymentEmailRequest>(WndType.window).SetShowType(-1);
        CloseWindow();
    }

    public void OnShareClick() => GlobalUtilites.ShareGame();

    // ---- the player's account ----

    public void OnFBLogin()
    {
        CDebug.Log("OnFBLogin");
        // Without a known game host the login isn't tried, and NoInternet takes this window's
        // place.
        if (ServiceHosts.Game is null)
        {
            ExplainNoInternet();
            return;
        }
        var social = SocialMgr.Instance;
        // The handlers are set anew on each click and before Login, so an answer can't arrive
        // ahead of them.
        social.OnLoginComplete = OnLoginComplete;
        social.OnGetMeComplete = social.OnGetAvatarComplete = _ =>
        {
            // Profile and avatar may arrive after the player has closed the settings, when there
            // are no buttons left to set.
            if (this.Exists()) SetSocialButtons();
        };
        social.OnGetGamersComplete = success =>
        {
            if (success) analyticMgr.D2DSocialConnectSuccess(social.Selected.ToString(), social.Gamers.Count);
        };
        social.Login(SocialSelector.FB);
        analyticMgr.D2DSocialTryConnect(BackendMgr.SocialPlatform.FB);
    }

    public void OnFBLogout()
    {
        CDebug.Log("OnFBLogout");
        SocialMgr.Instance.Logout();
        SetSocialButtons();
    }

    void OnLoginComplete(bool success)
    {
        CDebug.Log($"OnLoginComplete[{SocialSelector.FB}]: {success}");
        if (!success) return; // the page has told why
        // The first login is recorded and saved once, while the report below goes out after each
        // successful login.
        if (!dataMgr.IsFBLogined())
        {
            dataMgr.SetFBLogined();
            dataMgr.SaveData();
        }
        var level = dataMgr.GetLevelInfo();
        // The index counts from 0, so index 4 is reported as level 5.
        analyticMgr.LoginFB(level.loc_level_index + 1, level.level_table_id, "Settings");
    }

    void SetSocialButtons()
    {
        var social = SocialMgr.Instance;
        FbLogout.Active = social.IsLoggedIn;
        FbLogin.Active = Part("OptionsP/FB/Icon").Active = Part("OptionsP/FB/Text").Active = !social.IsLoggedIn;
        // The name and the picture belong to the logout part, which is hidden when nobody is
        // logged in.
        if (!social.IsLoggedIn) return;
        FbLogout.Part<Label>("TextName").Text = social.FullName ?? "";
        // Until an avatar is there, a portrait picked by the user id is shown. SetSocialButtons
        // runs again when the avatar arrives and replaces it.
        FbLogout.Part<Image>("AvatarContainer/AvatarMask/AvatarTexture").Picture = social.Avatar ?? Portraits.Of(social.UserId ?? "");
    }

    void ExplainNoInternet()
    {
        // With this action NoInternet just closes when the connection is back; it does not bring
        // the settings up again.
        wndMgr.CreateWindow<NoInternet>(WndType.window).SetOpenAction(NoInternet.OpenAction.optionssocial);
        CloseWindow();
    }

    // ---- the hidden way ----

    public void OnWipeClick()
    {
        // Taps at 10.0 and 12.9 seconds count as 1 and 2; one at 16.0 comes 3.1 seconds later and
        // starts again at 1. A gap of exactly 3 seconds is already too long.
        var isQuick = App.Clock.Real - wipeCountLastTime < TapSeconds;
        wipeCount = isQuick ? wipeCount + 1 : 1;
        wipeCountLastTime = App.Clock.Real;
        if (wipeCount >= TapsToWipe) ChangeTo<Wipe>();
    }

    void ChangeTo<T>() where T : BaseWindow, new()
    {
        wndMgr.CreateWindow<T>(WndType.window);
        CloseWindow();
    }

    /// <summary>
    /// Read from the file's last write time, not from a stamp inside the program. If the file isn't
    /// there, the call doesn't throw but returns a date in 1601.
    /// </summary>
    static DateTime BuildTime => File.GetLastWriteTime(Path.Combine(AppContext.BaseDirectory, "Mirelune.Game.dll"));
}
