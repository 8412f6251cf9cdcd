/*
 * Settles consent, then starts what had to wait for it, such as social services, the tracking
 * request and the game's resources. RunLoading calls RunGDPRIDFAConfirm again and again; a stored
 * consent leads straight to GoOnWithConsent, otherwise the panel's button gets there through
 * OnGDPRConfirm. The version check only sets needUpdate, which RunLoading turns into the update
 * panel.
 */
using Korva.Social;
using Plugins.NativePlugin;

// The question for consent and the notice of a newer version: panels of this window, with buttons that call these methods.
partial class Loading
{
    // Never removed: the platform may answer long after this window has closed.
    static Loading()
    {
        NativeBridge.onRequestTrackingResult += OnIDFAResult;
        NativeBridge.onRequestTrackingFallback += OnIDFAFallback;
    }

    void RunGDPRIDFAConfirm()
    {
        // Until settings can be saved, each frame tries again; after that isGdprShow keeps it to
        // one run.
        if (isGdprShow || !dataMgr.canSaveSettings) return;
        isGdprShow = true;
        if (dataMgr.IsGdprConfirm()) GoOnWithConsent();
        else ShowPanel(GdprTr);
        // Reached as soon as the question is put: loading doesn't wait for the platform's tracking
        // answer.
        Reach(EventMsgType.IDFAConfirm);
    }

    public void OnGDPRRead()
    {
        CDebug.Log("OnGDPRRead");
        GlobalUtilites.OpenPage(ServiceHosts.Terms);
    }

    public void OnGDPRConfirm()
    {
        // GoOnWithConsent runs only after the fade, so a second tap meanwhile must find the
        // consent stored and stop here.
        if (dataMgr.IsGdprConfirm()) return;
        CDebug.Log("OnGDPRConfirm");
        dataMgr.SetGdprConfirm(true);
        dataMgr.SaveSettings();
        var panel = GdprTr.GetOrAdd<Group>();
        panel.Interactable = panel.TakesTouches = false;
        tweenMgr.CGAlpha(panel, 1f, 0f, FadeTime, checkObj: true).OnComplete(Node, () =>
        {
            GoOnWithConsent();
            GdprTr.Active = false;
        });
    }

    void GoOnWithConsent()
    {
        Reach(EventMsgType.GDPRConfirm);
        eventMgr.AddSender(Node, EventMsgType.GDPRConfirm);
        SocialMgr.Instance.Init();
        NativeBridge.RequestTracking();
        matchMgr.LoadGameRes();
        GetAppVersion();
        WorldMgr.Instance.StartCountryQuery();
    }

    static void OnIDFAResult(string result)
    {
        CDebug.LogFormat("idfa result: [{0}]", result);
        SocialMgr.Instance.SetIDFA(result);
    }

    static void OnIDFAFallback()
    {
        CDebug.Log("idfa fallback");
        SocialMgr.Instance.SetIDFA("unknown");
    }

    void GetAppVersion()
    {
        needUpdate = false;
        // this store brings its updates by itself
        if (GlobalUtilites.IsAndroid && NativePluginSettings.AndroidStore == NativePlugin.StoreType.AmazonAppStore) return;
        // Without a finished check from the splash, needUpdate stays false until the answer comes,
        // and loading may complete before it.
        if (Splash.updateCheckComplete) needUpdate = Splash.needUpdate;
        else BackendMgr.CallPublic("AppVersion", new NativePlugin.AppVersion().toJson(), (_, _) => needUpdate = true, (_, _) => needUpdate = false);
    }

    public void OnUpdateConfirm() => WindowMgr.SendRateUsQuery();

    /// <summary>
    /// The flag must fall too, or RunLoading would show the panel again and never complete.
    /// </summary>
    public void OnUpdateCancel() => needUpdate = UpdateTr.Active = false;

    void ShowPanel(Node panel)
    {
        panel.Active = true;
        tweenMgr.CGAlpha(panel.GetOrAdd<Group>(), 0f, 1f, FadeTime, checkObj: true);
    }
}
