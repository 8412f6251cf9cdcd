using Korva.Social;

// A player who can sign in finds two buttons in place of the full bar, and the game waits for his choice.
partial class Loading
{
    const float LoginDepth = -400f, GuestDelay = .15f; // canvas units below their place; seconds

    Node GoBtnFb => field ??= Part("Body/Bottom/Container1/Button_Login/Button");
    Node GoBtnGuest => field ??= Part("Body/Bottom/Container1/Button_Guest/Button");
    Node GoNoInternet => field ??= Part("NoInternet");
    bool isLoginAsked, isPlayStart;

    /// <summary>Lets the player choose between signing in and playing as a guest, as soon as everything is loaded.</summary>
    public void ShowFbBtn()
    {
        isLoginAsked = true;
        if (complete && !isPlayStart) SlideInLogin();
    }

    public void OnPlayClick()
    {
        if (!isPlayStart) OnPlay();
    }

    public void OnFBLogin()
    {
        if (isPlayStart) return;
        if (ServiceHosts.Game is null)
        {
            SetLoginShown(false);
            ShowPanel(GoNoInternet);
            return;
        }
        isPlayStart = true;
        SocialMgr.Instance.OnLoginComplete += FBLogin;
        SocialMgr.Instance.Login(SocialSelector.FB);
    }

    /// <summary>A missing connection must not keep anybody from playing.</summary>
    public void OnNoInternetClick()
    {
        GoNoInternet.Active = false;
        OnPlayClick();
    }

    void FBLogin(bool success)
    {
        SocialMgr.Instance.OnLoginComplete -= FBLogin;
        if (!this.Exists()) return;
        isPlayStart = success;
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
        SlideIn(GoBtnGuest, Vector3.Zero, GuestDelay);
        SlideIn(GoBtnFb, new(1f, 1f, 0f), 0f);

        static void SlideIn(Node button, Vector3 place, float delay) =>
            tweenMgr.RecMove(button.MakeRect(), new(0f, LoginDepth, 0f), place, FadeTime, checkObj: true).SetDelay(delay).SetEase(Easing.Ease.EaseOutBack);
    }

    void SetLoginShown(bool shown) => GoBtnFb.Active = GoBtnGuest.Active = shown;
}
