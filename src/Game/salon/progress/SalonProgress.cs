using Korva.WrapContent;

/// <summary>
/// The salon's progress through its levels, and the notes that have turned up. After a new level it shows that and leaves by itself; opened by the
/// player it can be looked through and read.
/// </summary>
public sealed class SalonProgress : BaseWindow
{
    const float FadeSeconds = .25f, LevelWait = .7f, StaySeconds = 3f, NoteWait = .2f;

    static readonly string[] numerals = ["", "I", "II", "III", "IV", "V", "VI", "VII", "VIII", "IX", "X", "XI", "XII"];

    SalonProgressWrapContent WrapContent => field ??= Part<SalonProgressWrapContent>("Body/Decor/Scroll View/Viewport");
    SalonProgressNoteWrapContent NoteWrapContent => field ??= Part<SalonProgressNoteWrapContent>("Body/Note/Scroll View/Viewport");
    Group GridCg => field ??= Part("Body").GetOrAdd<Group>();
    Group NoteCg => field ??= Part("Notes").GetOrAdd<Group>();
    int curLevelIndex, curSeanceIndex, openNodeIndex;
    bool showImmediately, animComplete;

    /// <summary>A level has just been reached.</summary>
    public void SetData(int curLevelIndex, int curSeanceIndex) => (this.curLevelIndex, this.curSeanceIndex) = (curLevelIndex, curSeanceIndex);

    /// <summary>The player wants to look around.</summary>
    public void ShowImmideantly() => showImmediately = true; // sic

    public override bool BeforeCloseCheck() => animComplete && !NoteCg.Node.Active;

    /// <summary>A note that is read is put away first.</summary>
    public override void OnBackKey()
    {
        if (NoteCg.Node.Active) OnNoteClose();
    }

    public override void Init(bool fistTime)
    {
        if (!fistTime) return;
        GridCg.Alpha = 0f;
        NoteCg.Node.Active = false;
        Part("NewLevel").Active = !showImmediately;
        Part("Body/Decor/Title").Active = showImmediately;
        Part("Body/ButtonX").Active = animComplete = WrapContent.interactive = NoteWrapContent.interactive = showImmediately;
        ApplyMainSafeArea();
    }

    // The darkness behind the lists still fills the screen.
    public override void ApplySafeArea(Area safeRec)
    {
        lastSafeArea = safeRec;
        WindowMgr.ApplySafeArea(GridCg.Node.MakeRect(), safeRec);
    }

    protected override void OnAfterActive()
    {
        var wait = showImmediately ? 0f : FadeSeconds;
        tweenMgr.CGAlpha(GridCg, 0f, 1f, FadeSeconds).SetDelay(wait);
        CreateWrapContent(wait + LevelWait);
        CreateNoteWrapContent();
        if (showImmediately) TeachNote();
        else App.Routines.Start(Node, ShowAndLeave());
    }

    protected override void OnUpdate()
    {
        WrapContent.Run(App.Clock.Delta);
        NoteWrapContent.Run(App.Clock.Delta);
        if (lastSafeArea != GetSafeArea()) ApplyMainSafeArea();
    }

    // ---- what it shows ----

    void CreateWrapContent(float tmFade)
    {
        var room = locMgr.GetCurrentLocObj<SalonLocation>();
        for (var i = 1; dataMgr.TryGetSalonLevelData(i, out var row); i++)
            WrapContent.AddItem(new()
            {
                level_num = i, is_complete = i <= curLevelIndex,
                back_sprite = room?.GetSprite(row.decor_sprite), pers_sprite = room?.GetSprite(row.persname),
                tm_wait = i == curLevelIndex && !showImmediately ? tmFade : null,
            });
        WrapContent.ScrollTo(curLevelIndex - 1, 0f, 0f);
    }

    void CreateNoteWrapContent()
    {
        var last = 0;
        for (var (i, place) = (0, 0); dataMgr.TryGetSalonSeanceData(i, out var row); i++)
        {
            if (row.note <= 0) continue;
            var found = i <= curSeanceIndex;
            NoteWrapContent.AddItem(new() { num = row.note, is_complete = found, act = OnNote });
            if (found) last = place;
            place++;
        }
        NoteWrapContent.ScrollTo(last - 1, 0f, 0f); // the newest stands beside the one before it
        if (showImmediately) dataMgr.NoteSalonNotes();
    }

    // ---- after a new level ----

    System.Collections.IEnumerator ShowAndLeave()
    {
        if (wndMgr.Teach(LessonId.Notes))
        {
            yield return null; // the lesson counts as asked for from the next frame on
            while (wndMgr.IsWndAsked(WndType.tips) || wndMgr.IsWndActiveExists(WndType.tips)) yield return null;
            yield return new Seconds(1f);
        }
        else yield return new Seconds(StaySeconds);
        while (NoteCg.Node.Active) yield return null; // an open note is read to its end first
        animComplete = true;
        CloseWindow();
    }

    void TeachNote()
    {
        if (dataMgr.GetLastSalonNote() == 0 || dataMgr.IsCustomTipsComplete(LessonId.Note)) return;
        NoteWrapContent.ScrollTo(0, 0f, 0f); // the lesson points at the first
        wndMgr.Teach(LessonId.Note);
    }

    // ---- reading ----

    void OnNote(int index, SalonProgressNoteData note)
    {
        NoteWrapContent.interactive = false;
        openNodeIndex = index;
        Part<Label>("Notes/Text").Key = note.key;
        Part<Label>("Notes/TextNumber").Text = numerals[Math.Clamp(note.num, 0, numerals.Length - 1)];
        NoteCg.Node.Active = true;
        NoteCg.Interactable = false;
        NoteCg.Alpha = 0f;
        tweenMgr.CGAlpha(NoteCg, 0f, 1f, FadeSeconds, checkObj: true).SetDelay(NoteWait).OnComplete(Node, () => NoteCg.Interactable = true);
    }

    public void OnNoteClose()
    {
        if (!NoteCg.Interactable) return;
        NoteCg.Interactable = false;
        tweenMgr.CGAlpha(NoteCg, NoteCg.Alpha, 0f, FadeSeconds, checkObj: true).OnComplete(Node, () =>
        {
            NoteCg.Node.Active = false;
            NoteWrapContent.interactive = true;
            NoteWrapContent.SetAction(openNodeIndex, ViewAction.close_note);
        });
    }
}
