/*
 * Shows the notes as a row of books, each filled from its own record. A tap on a found book fades
 * from the closed "Button" to the open "Book2", records the note as seen and calls the record's
 * act. The book then takes no more taps until SetAction brings close_note, which turns it back.
 */
using Korva.WrapContent;

/// <summary>One of the aunt's notes.</summary>
public sealed record SalonProgressNoteData
{
    public required int num { get; init; }

    /// <summary>It has turned up.</summary>
    public required bool is_complete { get; init; }

    /// <summary>Opens the note, given its place in the list.</summary>
    public required Action<int, SalonProgressNoteData> act { get; init; }

    public string key => $"seance_note_{num}";
}

public sealed class SalonProgressNoteWrapContent : BaseWrapContent<SalonProgressNoteData, SalonProgressNoteWrapItem>
{
    protected override float GetItemSize(SalonProgressNoteData data) => 560f;
}

/// <summary>A book on the shelf: locked until its note turns up, open while it is read.</summary>
public sealed class SalonProgressNoteWrapItem : Behaviour, IBaseItem<SalonProgressNoteData>
{
    const float TurnSeconds = .15f;

    Button Btn => field ??= Node.Part<Button>("Button");
    Image BtnImage => field ??= Node.Part<Image>("Button");
    Image Book2Img => field ??= Node.Part<Image>("Book2");
    Node AlarmGo => field ??= Node.Part("Alarm");
    SalonProgressNoteData? data;
    int index;

    public void SetData(int index, SalonProgressNoteData data)
    {
        (this.index, this.data) = (index, data);
        Btn.Node.Active = data.is_complete;
        Btn.Interactable = true;
        BtnImage.Alpha = 1f;
        Book2Img.Node.Active = false;
        Node.Part("Book3").Active = !data.is_complete;
        Node.Part<Image>("Button/Book1Num").Picture = wndMgr.GetSpriteSalonCashe($"Book2Num{data.num}");
        Node.Part<Image>("Book2/Book2Num").Picture = wndMgr.GetSpriteSalonCashe($"Book1Num{data.num}");
        // The alarm marks a note that has been found but not yet opened.
        AlarmGo.Active = data.is_complete && !dataMgr.IsSeanceNoteShow(data.num);
        Node.Part<BaseButton>("Button").SetCallback(OnAction);
    }

    void OnAction()
    {
        // A locked book does nothing, and one that is already open can't be opened twice.
        if (data is not { is_complete: true } || !Btn.Interactable) return;
        Btn.Interactable = false;
        Turn(open: true);
        // The alarm is on only for an unseen note, so opening a known one again saves nothing.
        if (AlarmGo.Active)
        {
            AlarmGo.Active = false;
            dataMgr.SetSeanceNoteShow(data.num);
            dataMgr.SaveData();
        }
        // SalonProgress keeps this index and uses it to send close_note back to the same book.
        data.act(index, data);
    }

    public void SetAction(ViewAction action)
    {
        if (action != ViewAction.close_note) return;
        // The button is freed only after the book has turned back, so a tap can't open it halfway.
        Turn(open: false).OnComplete(Node, () =>
        {
            Btn.Interactable = true;
            Book2Img.Node.Active = false;
        });
    }

    /// <summary>
    /// Fades both books at once, in opposite directions. Book2 is switched on first, or its fade
    /// would not be seen; its tween is returned so that the closing side can switch it off at the
    /// end.
    /// </summary>
    TweenCGAlphaComponent Turn(bool open)
    {
        Book2Img.Node.Active = true;
        tweenMgr.CGAlpha(Btn.Node.GetOrAdd<Group>(), open ? 1f : 0f, open ? 0f : 1f, TurnSeconds, checkObj: true);
        return tweenMgr.CGAlpha(Book2Img.Node.GetOrAdd<Group>(), open ? 0f : 1f, open ? 1f : 0f, TurnSeconds, checkObj: true);
    }
}
