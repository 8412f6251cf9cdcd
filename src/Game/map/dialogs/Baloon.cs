/// <summary>A dialogue of the story: one or two people, a balloon, and a tap for each line. Only its end closes it.</summary>
public sealed partial class Baloon : BaseWindow
{
    const float FadeSeconds = .15f, SpeakerSeconds = .3f;
    const float WriteSeconds = 1.5f; // faster than anybody reads
    /// <summary>
    /// The balloon's slide in Leave waits .15 s and lasts .3 s, .45 s together: a shorter time here
    /// would cut it off.
    /// </summary>
    const float CloseSeconds = .45f;

    static readonly Vector2 shown = new(26.45f, 219.1f), hidden = new(26.45f, -500f);

    public DialogWrapData? dialog_data;

    Rectangle BackRec => field ??= Part("Bottom/Back").MakeRect();
    Label BaloonText => field ??= Part<Label>("Bottom/Back/Text");
    Group CenterCg => field ??= CenterTr.GetOrAdd<Group>();
    Group TapToNextCg => field ??= Part("TapToClose").GetOrAdd<Group>();
    Node CenterTr => field ??= Part("Center");
    string centerName = "", about = "";
    int curReplicaIndex;
    /// <summary>
    /// Taps are refused while tmWaitNext is above zero; tmWaitClose runs only while waitClose is
    /// set.
    /// </summary>
    float tmWaitNext, tmWaitClose;
    bool waitClose, dialogReady;

    /// <summary>Starts loading the pictures of its people: the window waits only for those in its own template, and people are added later.</summary>
    public Baloon() => App.Resources.Prepare(nameof(Baloon));

    /// <param name="about">A name for the lines that have a placeholder for one.</param>
    public void SetDialogData(DialogWrapData dialog, string about = "") => (dialog_data, this.about) = (dialog, about);

    /// <summary>
    /// While this is false, CameraScrollProcessing hands the back key to the OnBackKey of a
    /// closable window instead of closing it.
    /// </summary>
    public override bool BeforeCloseCheck() => dialogReady;

    public override void Init(bool fistTime)
    {
        if (!fistTime) return;
        Part("Bottom/Back/TextKey").Active = false;
        Part("Shade").Active = wndMgr.GetWndType(wndId) != WndType.window; // a window darkens the screen by itself

        // The pattern fails for a null dialogue as well as for an empty darr, so SetDialogData
        // must come before Init. ShowBaloon calls it right after CreateWindow.
        if (dialog_data is not { darr: [var first, ..] })
        {
            // there is nothing to show, but whatever waits for the end of the dialogue must not wait for ever
            App.Log.Error("Baloon: the dialogue has no lines.");
            (waitClose, tmWaitClose) = (true, CloseSeconds);
            return;
        }
        Begin(first);
        ReportStep(AnalyticMgr.GetTutorialIdBaloonOpen(DialogIndex));
    }

    /// <summary>
    /// The waits form one timeline: the balloon slides from .1 s to .5 s, its text starts at .5 s,
    /// the people fade in from .65 s to .8 s, and taps count from .95 s. Change one and the others
    /// need checking.
    /// </summary>
    void Begin(DialogRowData line)
    {
        SetText(line, .5f);
        BackRec.AnchoredPosition = hidden;
        Move(new MoveInfo(BackRec, hidden, shown), 0f, 1f, .4f, .1f);
        SetPeople(line);
        SetSpeaker(line, 0f);
        foreach (var side in (ReadOnlySpan<Side>)[Left, Right])
            if (side.Image is { } image)
            {
                image.Alpha = 0f;
                Fade(image, 1f, FadeSeconds, .65f);
            }
        InviteTap(.95f);
        ShowCenter();
        soundMgr.SendWwiseEvent(WwiseName.dialogue_popup, .1f, 0f);
    }

    protected override void OnUpdate()
    {
        RunMoves();
        // The first test keeps a wait that has already run out from starting the fade again in
        // every run.
        if (tmWaitNext > 0f && (tmWaitNext -= App.Clock.Delta) <= 0f) Fade(TapToNextCg, 1f, FadeSeconds);
        if (waitClose && (tmWaitClose -= App.Clock.Delta) < 0f) Finish();
        if (lastSafeArea != GetSafeArea()) ApplyMainSafeArea();
    }

    public void OnClickNext()
    {
        // A tap needn't wait for the writing: a later line takes taps after .25 s, though its text
        // is complete only at 1.6 s.
        if (dialogReady || waitClose || tmWaitNext > 0f || dialog_data is not { } dialog) return;
        CDebug.Log($"dialog problem: click next index={curReplicaIndex}");
        // With three lines, taps at index 0 and 1 move on, and the tap at index 2 leaves.
        if (curReplicaIndex + 1 >= dialog.darr.Length)
        {
            Leave();
            return;
        }
        var line = dialog.darr[++curReplicaIndex];
        SetText(line, .1f);
        SetPeople(line);
        SetSpeaker(line, SpeakerSeconds);
        InviteTap(.25f);
    }

    void Leave()
    {
        Move(new MoveInfo(BackRec, shown, hidden), 0f, 1f, .3f, .15f);
        foreach (var side in (ReadOnlySpan<Side>)[Left, Right])
            if (side.Image is { } image) Fade(image, 0f, FadeSeconds);
        Fade(TapToNextCg, 0f, 0f);
        locMgr.GetCurrentLocObj<SalonLocation>()?.Excuse([]);
        (waitClose, tmWaitClose) = (true, CloseSeconds);
        ReportStep(AnalyticMgr.GetTutorialIdBaloonClose(DialogIndex));
    }

    /// <summary>
    /// Reached once, since it clears waitClose, and dialogReady is set before CloseWindow. The
    /// stored numbers follow the enums: dst 2 is level_start, ca 1 opens the tarot and 2 the salon.
    /// With ca 0, or no dialogue, neither room opens.
    /// </summary>
    void Finish()
    {
        (waitClose, dialogReady) = (false, true);
        if (dialog_data?.dst == (int)DialogStartTrigger.level_start) matchMgr.SetShowGameState(ShowGameState.waitgamepanel);
        if (dialog_data?.ca == (int)DialogCloseAction.start_tarot) locMgr.StartTaroLocation();
        else if (dialog_data?.ca == (int)DialogCloseAction.start_salon) locMgr.StartSalonLocation();
        CloseWindow();
    }

    // A line without a text keeps the one before it.
    void SetText(DialogRowData line, float wait)
    {
        var text = LocalizationUtility.GetFormatKey(line.lk, about);
        if (text.Length == 0) return;
        // A writer still running for the line before would go on revealing the new text at its own
        // pace.
        moves.RemoveAll(static move => move is TextMoveInfo);
        (BaloonText.Text, BaloonText.Visible) = (text, 0);
        Move(new TextMoveInfo(BaloonText), 0f, 1f, WriteSeconds, wait);
    }

    void InviteTap(float wait)
    {
        // A tap within .15 s of the hint's first showing meets its fade still running, which would
        // raise the alpha again after the reset.
        moves.RemoveAll(move => move is CGAlphaMoveInfo fade && fade.cg == TapToNextCg);
        (TapToNextCg.Alpha, tmWaitNext) = (0f, wait);
    }

    void ShowCenter()
    {
        // Create runs only for a name that is new and not empty, and centerName changes only when
        // it has made something.
        var name = dialog_data?.co ?? "";
        if (name.Length == 0 || name == centerName || App.Resources.Template("Windows/Element/Baloon/" + name)?.Create(CenterTr) is null) return;
        (centerName, CenterCg.Alpha) = (name, 0f);
        Fade(CenterCg, 1f, FadeSeconds, .3f);
    }

    int DialogIndex => dataMgr.GetDialogIndex(dialog_data);

    static void ReportStep(int step) => analyticMgr.Tutorial(step);
}
