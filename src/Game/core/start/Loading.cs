/// <summary>
/// The window that covers everything while the game starts. It follows thirteen milestones, begins what depends on them, asks the
/// question for consent once, and opens the game when all are reached.
/// </summary>
public sealed partial class Loading : BaseWindow
{
    const float FadeTime = .3f; // seconds
    const float StepOfFrame = .01f, FrameTime = 1f / 60f;
    const float PlacePatience = 3f; // seconds; a place that can be built is ready in the next frame

    Node Bar => field ??= Part("Body");
    Slider Slider => field ??= Part<Slider>("Body/Bottom/Container1/Slider");
    Node GdprTr => field ??= Part("Terms");
    Node UpdateTr => field ??= Part("Update");
    float sliderVal, lastVal; // what the bar shows, and where it is going
    float placeWait;
    bool complete, needUpdate, isGdprShow, isDownloadShow, areFilesChecked;
    int screenWidth, screenHeight;

    public override void Init(bool fistTime)
    {
        if (!fistTime) return;

        WarmUp.Begin();
        wndMgr.GetSessionComponent().waitLoadingLoc = true;
        eventMgr.AddSender(Node, EventMsgType.LoadingSceneComplete);
        ListenForMilestones();
        FindParts();

        soundMgr.SetSoundEnable(dataMgr.IsSoundEnable());
        soundMgr.SetMusicEnable(dataMgr.IsMusicEnable());
        vibrationMgr.SetVibrationEnable(dataMgr.IsVibrationEnable());
        foreach (var sound in (ReadOnlySpan<WwiseName>)[WwiseName.music_state_lobby, WwiseName.ambience_start, WwiseName.switch_user_status_active])
            soundMgr.SendWwiseEvent(sound, 0);
        soundMgr.StartCheckUserSoundStatus();
        if (!LocalizationUtility.IsLocalizationReady()) GiveUp();
    }

    /// <summary>An impatient tap must not end it before the game is there.</summary>
    public override bool BeforeCloseCheck() => !wndMgr.GetSessionComponent().waitLoadingLoc;

    /// <summary>Makes a background cover the canvas, in a window of any shape.</summary>
    public static void SetImageLoadingSize(Rectangle canvasRec, Rectangle imageRec)
    {
        var share = canvasRec.Local.Size / imageRec.Local.Size;
        var scale = MathF.Max(share.X, share.Y);
        imageRec.Node.LocalScale = new(scale, scale, 1f);
    }

    protected override void OnShow()
    {
        canClose = true;
        Node.Active = true;
        StartInteractive(true);
    }

    protected override void OnHide() { }

    protected override void OnUpdate()
    {
        if (complete || isDownloadShow) return;
        RunLoading();
        Bar.Active = !(GdprTr.Active || UpdateTr.Active || GoNoInternet.Active); // a question has the screen to itself
        if (GetSafeArea() != lastSafeArea) ApplyMainSafeArea();
        RunScaleImage();
    }

    protected override void OnClose()
    {
        App.Log.Trace($"Ready to play after {Clock.SinceLaunch:0.00} s.");
        WorldMgr.TellOfReminder();
        eventMgr.AddSender(null, EventMsgType.StartCameraScroll);
        if (Canvas is { } canvas)
            foreach (var name in (ReadOnlySpan<string>)["Image", "TopLogo"])
                if (canvas.Node.Find(name) is { } part)
                    tweenMgr.CGAlpha(part.GetOrAdd<Group>(), 1f, 0f, FadeTime, checkObj: true).OnComplete(part, () => part.Destroy());
        if (canvasGroup is null) return;
        tweenMgr.CGAlpha(canvasGroup, 1f, 0f, FadeTime, checkObj: true).OnComplete(Node, () =>
        {
            End();
            wndMgr.ClearWaitLoading();
            TellDamage();
        });
    }

    /// <summary>
    /// After a damaged save the player is told whether the rest of his progress is safe, and in a borrowed place how he gets his own back.
    /// </summary>
    static void TellDamage()
    {
        if (dataMgr.is_save_lost) Hint.Show(LocalizationUtility.Get("ui_save_lost"));
        else if (dataMgr.is_save_rescued) Hint.Show(LocalizationUtility.Get("ui_save_rescued"));
        else if (locMgr.GetCurrentLocObj<MainLocation>() is { IsLent: true }) Hint.Show(LocalizationUtility.Get("ui_place_lent"));
        dataMgr.is_save_lost = dataMgr.is_save_rescued = false;
    }

    Canvas? Canvas => wndMgr.GetCameraCmp()?.canvas;

    void FindParts()
    {
        Slider.Value = sliderVal = lastVal = 0f;
        Tip.Node.Active = false; // until the save tells which ones fit
        GdprTr.Active = UpdateTr.Active = false;
        SetLoginShown(false);
    }

    void RunScaleImage()
    {
        if ((App.Screen.Width, App.Screen.Height) == (screenWidth, screenHeight) || Canvas is not { } canvas) return;
        (screenWidth, screenHeight) = (App.Screen.Width, App.Screen.Height);
        if (canvas.Node.Find("Image") is { } image) SetImageLoadingSize(canvas.Node.MakeRect(), image.MakeRect());
    }
}
