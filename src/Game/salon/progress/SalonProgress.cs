using Korva.WrapContent;

/// <summary>
/// The salon's way through its levels, and the notes that have turned up. After a new level it shows that and leaves by itself; opened by the player
/// it can be looked through and read.
/// </summary>
public sealed class SalonProgress : BaseWindow
{
    const float FadeSeconds = .25f, LevelWait = .45f, StaySeconds = 3f, NoteWait = .2f;

    static readonly string[] numerals = ["", "I", "II", "III", "IV", "V", "VI", "VII", "VIII", "IX", "X", "XI", "XII"];

    SalonProgressWrapContent wrap_content => field ??= Part<SalonProgressWrapContent>("Body/Decor/Scroll View/Viewport");
    SalonProgressNoteWrapContent note_wrap_content => field ??= Part<SalonProgressNoteWrapContent>("Body/Note/Scroll View/Viewport");
    Group grid_cg => field ??= Part("Body").GetOrAdd<Group>();
    Group note_cg => field ??= Part("Notes").GetOrAdd<Group>();
    int cur_level_index, cur_seance_index, open_node_index;
    bool show_immideantly, anim_complete; // sic

    /// <summary>A level has just been reached.</summary>
    public void SetData(int cur_level_index, int cur_seance_index) => (this.cur_level_index, this.cur_seance_index) = (cur_level_index, cur_seance_index);

    /// <summary>The player wants to look around.</summary>
    public void ShowImmideantly() => show_immideantly = true; // sic

    public override bool BeforeCloseCheck() => anim_complete && !note_cg.Node.Active;

    /// <summary>A note that is read is put away first.</summary>
    public override void OnBackKey()
    {
        if (note_cg.Node.Active) OnNoteClose();
    }

    public override void Init(bool fistTime)
    {
        if (!fistTime) return;
        grid_cg.Alpha = 0f;
        note_cg.Node.Active = false;
        Part("NewLevel").Active = !show_immideantly;
        Part("Body/Decor/Title").Active = show_immideantly;
        Part("Body/ButtonX").Active = anim_complete = wrap_content.interactive = note_wrap_content.interactive = show_immideantly;
    }

    protected override void OnAfterActive()
    {
        var wait = show_immideantly ? 0f : FadeSeconds;
        tweenMgr.CGAlpha(grid_cg, 0f, 1f, FadeSeconds).SetDelay(wait);
        CreateWrapContent(wait + LevelWait);
        CreateNoteWrapContetnt();
        if (show_immideantly) TeachNote();
        else App.Routines.Start(Node, ShowAndLeave());
    }

    protected override void OnUpdate()
    {
        wrap_content.Run(App.Clock.Delta);
        note_wrap_content.Run(App.Clock.Delta);
    }

    // ---- what it shows ----

    void CreateWrapContent(float tm_fade)
    {
        var room = locMgr.GetCurrentLocObj<SalonLocation>();
        for (var i = 1; dataMgr.TryGetSalonLevelData(i, out var row); i++)
            wrap_content.AddItem(new()
            {
                level_num = i, is_complete = i <= cur_level_index,
                back_sprite = room?.GetSprite(row.decor_sprite), pers_sprite = room?.GetSprite(row.persname),
                tm_wait = i == cur_level_index && !show_immideantly ? tm_fade : null,
            });
        wrap_content.ScrollTo(cur_level_index - 1, 0f, 0f);
    }

    void CreateNoteWrapContetnt() // sic
    {
        var last = 0;
        for (var (i, place) = (0, 0); dataMgr.TryGetSalonSeanceData(i, out var row); i++)
        {
            if (row.note <= 0) continue;
            var found = i <= cur_seance_index;
            note_wrap_content.AddItem(new() { num = row.note, is_complete = found, act = OnNote });
            if (found) last = place;
            place++;
        }
        note_wrap_content.ScrollTo(last, 0f, 0f);
        if (show_immideantly) dataMgr.NoteSalonNotes();
    }

    // ---- after a new level ----

    System.Collections.IEnumerator ShowAndLeave()
    {
        if (Teach(LessonId.Notes))
        {
            yield return null; // it counts as asked for from now on
            while (wndMgr.IsWndAsked(WndType.tips) || wndMgr.IsWndActiveExists(WndType.tips)) yield return null;
            yield return new Seconds(1f);
        }
        else yield return new Seconds(StaySeconds);
        anim_complete = true;
        CloseWindow();
    }

    void TeachNote()
    {
        if (dataMgr.GetLastSalonNote() == 0 || dataMgr.IsCustomTipsComplete(LessonId.Note)) return;
        note_wrap_content.ScrollTo(0, 0f, 0f); // the lesson points at the first
        Teach(LessonId.Note);
    }

    static bool Teach(int lesson)
    {
        if (dataMgr.IsCustomTipsComplete(lesson)) return false;
        wndMgr.OpenTips(lesson);
        dataMgr.SetCustomTipsActive(lesson);
        return true;
    }

    // ---- reading ----

    void OnNote(int index, SalonProgressNoteData note)
    {
        note_wrap_content.interactive = false;
        open_node_index = index;
        Part<Label>("Notes/Text").Key = note.key;
        Part<Label>("Notes/TextNumber").Text = numerals[Math.Clamp(note.num, 0, numerals.Length - 1)];
        note_cg.Node.Active = true;
        note_cg.Interactable = false;
        note_cg.Alpha = 0f;
        tweenMgr.CGAlpha(note_cg, 0f, 1f, FadeSeconds, checkobj: true).SetDelay(NoteWait).OnComplete(Node, () => note_cg.Interactable = true);
    }

    public void OnNoteClose()
    {
        if (!note_cg.Interactable) return;
        note_cg.Interactable = false;
        tweenMgr.CGAlpha(note_cg, note_cg.Alpha, 0f, FadeSeconds, checkobj: true).OnComplete(Node, () =>
        {
            note_cg.Node.Active = false;
            note_wrap_content.interactive = true;
            note_wrap_content.SetAction(open_node_index, ViewAction.close_note);
        });
    }
}
