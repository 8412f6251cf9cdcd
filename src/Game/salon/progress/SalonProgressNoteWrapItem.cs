using Korva.WrapContent;

/// <summary>One of the aunt's notes.</summary>
public sealed record SalonProgressNoteData
{
    public required int num { get; init; }

    /// <summary>It has turned up.</summary>
    public required bool is_complete { get; init; }

    /// <summary>Opens it: the place in the list, and the note.</summary>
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

    Button btn => field ??= Node.Part<Button>("Button");
    Image btn_image => field ??= Node.Part<Image>("Button");
    Image book2_img => field ??= Node.Part<Image>("Book2");
    Node alarm_go => field ??= Node.Part("Alarm");
    SalonProgressNoteData? data;
    int index;

    public void SetData(int index, SalonProgressNoteData data)
    {
        (this.index, this.data) = (index, data);
        btn.Node.Active = data.is_complete;
        btn.Interactable = true;
        btn_image.Alpha = 1f;
        book2_img.Node.Active = false;
        Node.Part("Book3").Active = !data.is_complete;
        Node.Part<Image>("Button/Book1Num").Picture = wndMgr.GetSpriteSalonCashe($"Book2Num{data.num}");
        Node.Part<Image>("Book2/Book2Num").Picture = wndMgr.GetSpriteSalonCashe($"Book1Num{data.num}");
        alarm_go.Active = data.is_complete && !dataMgr.IsSeanceNoteShow(data.num);
        Node.Part<BaseButton>("Button").SetCallback(OnAction);
    }

    void OnAction()
    {
        if (data is not { is_complete: true } || !btn.Interactable) return;
        btn.Interactable = false;
        Turn(open: true);
        if (alarm_go.Active)
        {
            alarm_go.Active = false;
            dataMgr.SetSeanceNoteShow(data.num);
            dataMgr.SaveData();
        }
        data.act(index, data);
    }

    public void SetAction(ViewAction action)
    {
        if (action != ViewAction.close_note) return;
        Turn(open: false).OnComplete(Node, () =>
        {
            btn.Interactable = true;
            book2_img.Node.Active = false;
        });
    }

    TweenCGAlphaComponent Turn(bool open)
    {
        book2_img.Node.Active = true;
        tweenMgr.CGAlpha(btn.Node.GetOrAdd<Group>(), open ? 1f : 0f, open ? 0f : 1f, TurnSeconds, checkobj: true);
        return tweenMgr.CGAlpha(book2_img.Node.GetOrAdd<Group>(), open ? 0f : 1f, open ? 1f : 0f, TurnSeconds, checkobj: true);
    }
}
