using Korva.Social;

// Who is asked whether he signs in finds two buttons in place of the full bar, and the game waits for his choice.
partial class Loading
{
    const float LoginDepth = -400f, GuestDelay = .15f; // canvas units below their place; seconds

    Node go_btn_fb => field ??= Part("Body/Bottom/Container1/Button_Login/Button");
    Node go_btn_guest => field ??= Part("Body/Bottom/Container1/Button_Guest/Button");
    Node go_nointernet => field ??= Part("NoInternet");
    bool is_login_asked, is_play_start;

    /// <summary>Lets the player choose between signing in and playing as a guest, as soon as everything is loaded.</summary>
    public void ShowFbBtn()
    {
        is_login_asked = true;
        if (complete && !is_play_start) SlideInLogin();
    }

    public void OnPlayClick()
    {
        if (!is_play_start) OnPlay();
    }

    public void OnFBLogin()
    {
        if (is_play_start) return;
        if (ServiceHosts.Game is null)
        {
            SetLoginShown(false);
            ShowPanel(go_nointernet);
            return;
        }
        is_play_start = true;
        SocialMgr.Instance.OnLoginComplete += FBLogin;
        SocialMgr.Instance.Login(SocialSelector.FB);
    }

    /// <summary>Nobody must stay outside for want of a connection.</summary>
    public void OnNoInternetClick()
    {
        go_nointernet.Active = false;
        OnPlayClick();
    }

    void FBLogin(bool success)
    {
        SocialMgr.Instance.OnLoginComplete -= FBLogin;
        if (!this.Exists()) return;
        is_play_start = success;
        if (!success) return; // the buttons still stand there
        SocialMgr.Instance.OnGetMeComplete = static isKnown =>
        {
            if (isKnown) Hint.Show(LocalizationUtility.GetFormatKey("ui_signin_welcome", SocialMgr.Instance.FullName ?? ""));
        };
        OnPlay();
        var level = dataMgr.GetLevelInfo();
        analyticMgr.LoginFB(level.loc_level_index + 1, level.level_table_id, "Loadscreen");
    }

    void SlideInLogin()
    {
        foreach (var part in (ReadOnlySpan<string>)["Title", "Slider", "Tip"]) Part("Body/Bottom/Container1/" + part).Active = false;
        SetLoginShown(true);
        SlideIn(go_btn_guest, Vector3.Zero, GuestDelay);
        SlideIn(go_btn_fb, new(1f, 1f, 0f), 0f);

        static void SlideIn(Node button, Vector3 place, float delay) =>
            tweenMgr.RecMove(button.MakeRect(), new(0f, LoginDepth, 0f), place, FadeTime, checkobj: true).SetDelay(delay).SetEase(Easing.Ease.EaseOutBack);
    }

    void SetLoginShown(bool shown) => go_btn_fb.Active = go_btn_guest.Active = shown;
}
