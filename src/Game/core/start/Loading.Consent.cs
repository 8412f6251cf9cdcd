using Korva.Social;
using Plugins.NativePlugin;

// The question for consent and the word that there is a newer version: panels of this window, with buttons that call these methods.
partial class Loading
{
    // For good: the platform may answer when this window has long been closed.
    static Loading()
    {
        NativeBridge.onRequestTrackingResult += OnIDFAResult;
        NativeBridge.onRequestTrackingFallback += OnIDFAFallback;
    }

    void RunGDPRIDFAConfirm()
    {
        if (isgdpr_show || !dataMgr.canSaveSettings) return;
        isgdpr_show = true;
        if (dataMgr.IsGdprConfirm()) GoOnWithConsent();
        else ShowPanel(gdprTr);
        Reach(EventMsgType.IDFAConfirm);
    }

    public void OnGDPRRead()
    {
        CDebug.Log("OnGDPRRead");
        GlobalUtilites.OpenPage(ServiceHosts.Terms);
    }

    public void OnGDPRConfirm()
    {
        if (dataMgr.IsGdprConfirm()) return;
        CDebug.Log("OnGDPRConfirm");
        dataMgr.SetGdprConfirm(true);
        dataMgr.SaveSettings();
        var panel = gdprTr.GetOrAdd<Group>();
        panel.Interactable = panel.TakesTouches = false;
        tweenMgr.CGAlpha(panel, 1f, 0f, FadeTime, checkobj: true).OnComplete(Node, () =>
        {
            GoOnWithConsent();
            gdprTr.Active = false;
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
        need_update = false;
        // this store brings its updates by itself
        if (GlobalUtilites.IsAndroid && NativePluginSettings.AndroidStore == NativePlugin.StoreType.AmazonAppStore) return;
        if (Splash.updateCheckComplete) need_update = Splash.needUpdate;
        else BackendMgr.CallPublic("AppVersion", new NativePlugin.AppVersion().toJson(), (_, _) => need_update = true, (_, _) => need_update = false);
    }

    public void OnUpdateConfirm() => WindowMgr.SendRateUsQuery();

    public void OnUpdateCancel() => need_update = updateTr.Active = false;

    void ShowPanel(Node panel)
    {
        panel.Active = true;
        tweenMgr.CGAlpha(panel.GetOrAdd<Group>(), 0f, 1f, FadeTime, checkobj: true);
    }
}
