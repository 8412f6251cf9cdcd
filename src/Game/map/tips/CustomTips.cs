/// <summary>
/// A lesson over a window: the screen goes dark except for what it is about, a balloon and a pointer stand beside that, and a tap ends it.
/// It counts as learnt with that tap, not by being shown.
/// </summary>
public sealed partial class CustomTips : BaseWindow
{
    const float CheerSeconds = 1f, LeaveSeconds = .15f, CloseSeconds = .05f;
    const float RoomForHint = 26f; // canvas units

    /// <summary>Called once, when the lesson is over.</summary>
    public Action? OnCompleteAction;

    CustomTipsData tipsData = new();
    int nodeId = -1;
    Node TipsBodyTr => field ??= Part("body");
    Node ArrowTr => field ??= Part(tipsData is { enable_arrow: false, enable_finger_left: true } ? "FingerLeft"
        : tipsData is { enable_arrow: false, enable_finger_right: true } ? "FingerRight" : "Arrow");
    Node ButtonCloseWindow => field ??= Part("ButtonX");
    Group BodyCg => field ??= TipsBodyTr.GetOrAdd<Group>();
    Group ArrowCg => field ??= ArrowTr.GetOrAdd<Group>();
    Node Cover => field ??= Part("Cover");
    Image BackImage => field ??= Part<Image>("BackPanel");
    Label Text => field ??= TipsBodyTr.Part<Label>("baloon/Text");
    Figure Pers => field ??= TipsBodyTr.Part<Figure>("Pers/Pers");
    float tmWndShow;
    bool isPrepared, waitAnimClose;

    public void SetTipsData(CustomTipsData tipsData) => SetTipsData(tipsData, -1);

    public void SetTipsData(CustomTipsData tipsData, int nodeId) => (this.tipsData, this.nodeId) = (tipsData, nodeId);

    public int GetTipsId() => tipsData.id;

    public override void Init(bool fistTime)
    {
        if (!fistTime) return;
        foreach (var part in (ReadOnlySpan<string>)["Arrow", "Finger", "FingerLeft", "FingerRight", "body", "ButtonX", "BackPanel", "body/baloon/TextKey"])
            Part(part).Active = false;
        // the reminder says the same
        if (tipsData.id == LessonId.Tarot) dataMgr.SetCustomTipsComplete(LessonId.StarsWaitBefore);
    }

    protected override void OnShow()
    {
        tmShow = tipsData.tm_show;
        canClose = false;
        StartInteractive(true);
        Node.Active = true;
        tweenMgr.Wait(tipsData.tm_wait_show, Node, () =>
        {
            if (IsTooLate)
            {
                Leave();
                return;
            }
            isPrepared = true;
            Prepare();
            Reveal();
        });
    }

    void Leave()
    {
        canClose = true;
        CloseWindow();
    }

    // The player was quicker, and has left the window that this is about; or what it points at has gone, such as the door to a fair that is over.
    bool IsTooLate => tipsData.wndName is { Length: > 0 } && (Target is null or { Act: WndActType.close } || widgetTr is { ActiveInTree: false });

    void Prepare()
    {
        TipsBodyTr.GetOrAdd<Canvas>().Order = WindowMgr.GetTipsSortOrder() + 1;
        ArrowTr.GetOrAdd<Canvas>().Order = WindowMgr.GetTipsSortOrder() + 2;
        Part("ClosePanel").GetOrAdd<PointerTrigger>().On(PointerKind.Click, OnTap);
        FindTargets();
        Place();
        Lift();
        Text.Text = tipsData.enable_custom_message ? tipsData.custom_body_message ?? "" : LocalizationUtility.Get(tipsData.lockey);
        if (tipsData is { isrequired: false, enable_finger_left: false, enable_finger_right: false }) InviteTap();
        analyticMgr.Tutorial(AnalyticMgr.GetTutorialIdTipsStart(tipsData.lockey));
        ArrowTr.Active = tipsData.enable_arrow || tipsData.enable_finger_left || tipsData.enable_finger_right;
        TipsBodyTr.Active = !string.IsNullOrEmpty(tipsData.lockey) || tipsData.enable_custom_message;
        DisableButtons();
        soundMgr.SendWwiseEvent(WwiseName.tips);
    }

    // Nothing is to be pressed, and the dark window alone doesn't tell how it goes on.
    void InviteTap()
    {
        TipsBodyTr.Part("baloon/TapToGoOn").Active = true;
        Text.Node.LocalPosition += new Vector3(0f, RoomForHint, 0f);
    }

    // Closes the window as well, and with it what the lesson asked for, so nothing is left to answer.
    public void OnCross()
    {
        if (!canClose || waitAnimClose) return;
        wndMgr.CloseWindow<Briefing>();
        CloseWindow();
    }

    void Reveal()
    {
        BackImage.Node.Active = tipsData.enable_dark_back;
        if (tipsData.enable_dark_back) tweenMgr.UIAlpha(BackImage, 0f, BackImage.Alpha, tmShow, checkObj: true);
        ButtonCloseWindow.Active = tipsData.enable_close_window_btn;
        if (tipsData.enable_scale_show)
            foreach (var part in (ReadOnlySpan<Node>)[TipsBodyTr, ArrowTr])
                tweenMgr.Scale(part, new(0f, 0f, 1f), Vector3.One, tmShow, checkObj: true).SetEase(Easing.Ease.EaseOutBack);
        tweenMgr.CGAlpha(BodyCg, 0f, 1f, tmShow, checkObj: true);
        tweenMgr.CGAlpha(ArrowCg, 0f, 1f, tmShow, checkObj: true).OnComplete(Node, () =>
        {
            canClose = true;
            Cover.Active = false;
            App.Pointers.ForgetPresses(); // a press from before the lesson could be read doesn't answer it
        });
    }

    protected override void OnUpdate()
    {
        if (isPrepared && !waitAnimClose && IsTooLate)
        {
            Leave();
            return;
        }
        KeepSize();
        if (tipsData.tm_wait_close <= .02f || (tmWndShow += App.Clock.Delta) <= tipsData.tm_wait_close) return;
        tmWndShow = float.MinValue;
        CloseWindow();
    }

    void Complete()
    {
        OnCompleteAction = null;
        (waitAnimClose, widgetTr) = (true, null);
        dataMgr.SetCustomTipsComplete(tipsData.id);
        dataMgr.SaveData();
        Cover.Active = true;
        StartInteractive(tipsData.next_id > 0); // until the next one comes nothing that it is about may change
        if (tipsData.next_id > 0) wndMgr.OpenTips(tipsData.next_id);
        if (tipsData.next_active_id > 0) wndMgr.AddCustomTips(tipsData.next_active_id);
        if (tipsData.next_wait_id > 0) wndMgr.AddCustomWaitTips(tipsData.next_wait_id, tipsData.next_wait_time);

        if (tipsData.enable_cheers_anim) Pers.SetAnimation(0, "Cheer", false);
        LetGo(tipsData.enable_cheers_anim ? CheerSeconds : 0f);
        EnableButtons();
        if (BackImage.Node.Active) tweenMgr.UIAlpha(BackImage, BackImage.Alpha, 0f, LeaveSeconds, checkObj: true);
        tweenMgr.Wait(LeaveSeconds, Node, () =>
        {
            Lower();
            tweenMgr.Wait(CloseSeconds, Node, CloseWindow);
        });
    }

    // They are tied to the window that the lesson was about, which may change from now on. The cat may stay to cheer, but what she said covers
    // nothing any more.
    void LetGo(float cheer)
    {
        if (cheer > 0f) tweenMgr.CGAlpha(TipsBodyTr.Part("baloon").GetOrAdd<Group>(), 1f, 0f, LeaveSeconds, checkObj: true);
        foreach (var (part, wait) in (ReadOnlySpan<(Node, float)>)[(TipsBodyTr, cheer), (ArrowTr, 0f)])
        {
            if (!part.Exists()) continue;
            if (wndMgr.GetCameraCmp()?.canvas is { } canvas) part.SetParent(canvas.Node, keepWorld: true);
            if (part.Get<Group>() is { } group) tweenMgr.CGAlpha(group, group.Alpha, 0f, LeaveSeconds, checkObj: true).SetDelay(wait);
            part.Destroy(wait + LeaveSeconds);
        }
    }

    protected override void OnHide()
    {
        StartInteractive(false);
        tweenMgr.CGAlpha(BodyCg, BodyCg.Alpha, 0f, tmShow, checkObj: true);
        tweenMgr.CGAlpha(ArrowCg, ArrowCg.Alpha, 0f, tmShow, checkObj: true).OnComplete(Node, () => Node.Active = false);
    }

    protected override void OnClose()
    {
        // closed by somebody else, it must leave nothing behind
        Lower();
        EnableButtons();
        if (!waitAnimClose)
        {
            if (HasBody) LetGo(0f);
            // nobody answers it any more, nor the one that would have followed
            wndMgr.SetWaitActTipsComplete(tipsData.id);
            wndMgr.SetWaitActTipsComplete(tipsData.next_id);
        }
        End();
    }

    protected override void OnJournalNext()
    {
        wndMgr.RemoveCustomTips(tipsData.id);
        if (btnInfoArr is [var first, ..]) Press(first);
        CloseWindow();
    }
}
