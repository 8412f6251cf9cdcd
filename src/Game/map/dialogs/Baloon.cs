/// <summary>A dialogue of the story: one or two people, a balloon, and a tap for each line. Only its end closes it.</summary>
public sealed partial class Baloon : BaseWindow
{
    const float FadeSeconds = .15f, RevealSeconds = 1.5f, SpeakerSeconds = .3f;
    const float CloseSeconds = .45f;

    static readonly Vector2 shown = new(26.45f, 219.1f), hidden = new(26.45f, -500f);

    public DialogWrapData? dialog_data;

    Rectangle back_rec => field ??= Part("Bottom/Back").MakeRect();
    Label baloon_text => field ??= Part<Label>("Bottom/Back/Text");
    Group center_cg => field ??= center_tr.GetOrAdd<Group>();
    Group tap_to_next_cg => field ??= Part("TapToClose").GetOrAdd<Group>();
    Node center_tr => field ??= Part("Center");
    string center_name = "", about = "";
    int cur_replica_index;
    float tm_wait_next, tm_wait_close;
    bool wait_close, dialog_ready;

    /// <summary>Its people come after the window itself, whose pictures are waited for.</summary>
    public Baloon() => App.Resources.Prepare(nameof(Baloon));

    /// <param name="about">A name for the lines that leave a place for one.</param>
    public void SetDialogData(DialogWrapData dialog, string about = "") => (dialog_data, this.about) = (dialog, about);

    public override bool BeforeCloseCheck() => dialog_ready;

    public override void Init(bool fistTime)
    {
        if (!fistTime) return;
        Part("Bottom/Back/TextKey").Active = false;
        Part("Shade").Active = wndMgr.GetWndType(wndId) != WndType.window; // a window darkens the screen by itself

        if (dialog_data is not { darr: [var first, ..] })
        {
            // nobody has anything to say, but who waits for the end must not wait for ever
            App.Log.Error("Baloon: the dialogue has no lines.");
            (wait_close, tm_wait_close) = (true, CloseSeconds);
            return;
        }
        Begin(first);
        ReportStep(AnalyticMgr.GetTutorialIdBaloonOpen(DialogIndex));
    }

    void Begin(DialogRowData line)
    {
        SetText(line, .5f);
        back_rec.AnchoredPosition = hidden;
        Move(new MoveInfo(back_rec, hidden, shown), 0f, 1f, .4f, .1f);
        SetPeople(line);
        SetSpeaker(line, 0f);
        foreach (var side in (ReadOnlySpan<Side>)[left, right])
            if (side.image is { } image)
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
        if (tm_wait_next > 0f && (tm_wait_next -= App.Clock.Delta) <= 0f) Fade(tap_to_next_cg, 1f, FadeSeconds);
        if (wait_close && (tm_wait_close -= App.Clock.Delta) < 0f) Finish();
        if (last_safe_area != GetSafeArea()) ApplyMainSafeArea();
    }

    public void OnClickNext()
    {
        if (dialog_ready || wait_close || tm_wait_next > 0f || dialog_data is not { } dialog) return;
        CDebug.Log($"dialog problem: click next index={cur_replica_index}");
        if (cur_replica_index + 1 >= dialog.darr.Length)
        {
            Leave();
            return;
        }
        var line = dialog.darr[++cur_replica_index];
        SetText(line, .1f);
        SetPeople(line);
        SetSpeaker(line, SpeakerSeconds);
        InviteTap(.25f);
    }

    void Leave()
    {
        Move(new MoveInfo(back_rec, shown, hidden), 0f, 1f, .3f, .15f);
        foreach (var side in (ReadOnlySpan<Side>)[left, right])
            if (side.image is { } image) Fade(image, 0f, FadeSeconds);
        Fade(tap_to_next_cg, 0f, 0f);
        locMgr.GetCurrentLocObj<SalonLocation>()?.Excuse([]);
        (wait_close, tm_wait_close) = (true, CloseSeconds);
        ReportStep(AnalyticMgr.GetTutorialIdBaloonClose(DialogIndex));
    }

    void Finish()
    {
        (wait_close, dialog_ready) = (false, true);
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
        moves.RemoveAll(static move => move is TextMoveInfo);
        (baloon_text.Text, baloon_text.Visible) = (text, 0);
        Move(new TextMoveInfo(baloon_text), 0f, 1f, RevealSeconds, wait);
    }

    void InviteTap(float wait)
    {
        moves.RemoveAll(move => move is CGAlphaMoveInfo fade && fade.cg == tap_to_next_cg);
        (tap_to_next_cg.Alpha, tm_wait_next) = (0f, wait);
    }

    void ShowCenter()
    {
        var name = dialog_data?.co ?? "";
        if (name.Length == 0 || name == center_name || App.Resources.Template("Windows/Element/Baloon/" + name)?.Create(center_tr) is null) return;
        (center_name, center_cg.Alpha) = (name, 0f);
        Fade(center_cg, 1f, FadeSeconds, .3f);
    }

    int DialogIndex => dataMgr.GetDialogIndex(dialog_data);

    static void ReportStep(int step) => analyticMgr.Tutorial(step);
}
