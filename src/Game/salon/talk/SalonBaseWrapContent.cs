using Korva.WrapContent;

namespace SalonWrapContent;

/// <summary>
/// The list of a talk, which can be dragged: entries come one by one and stay, which no other list does. Its first child is the visible area,
/// which holds the pattern of all entries. The owner calls <see cref="Run"/> every frame.
/// </summary>
public abstract class SalonBaseWrapContent<T, M> : DraggedContent where M : Behaviour, ISalonBaseItem<T>, new()
{
    // set in the template
    public Node? itemGo, scrollBarGo;

    BaseChildSystem<T, M>? childSystem;
    Rectangle? contentRec;
    Action? onClick;

    protected override IDragged? Dragged => Init();

    /// <summary>How much room an entry takes, known before it exists.</summary>
    protected abstract float GetItemSize(T data);

    public void AddDataItem(params ReadOnlySpan<T> data)
    {
        foreach (var entry in data) Init()?.AddItem(entry);
    }

    public void AddDataItemMove(T[] data, float tmWait, float dx) => Init()?.AddItemMove(data, tmWait, dx);

    public void ClearItems() => Init()?.ClearItems();

    public void CreateHideQuestion(T data, int[] indexes, int triggerIndex) => Init()?.CreateHideQuestion(data, indexes, triggerIndex);

    public void AddItemsFadeIn(float tmMove, float tmWait) => Init()?.AddItemsFadeIn(tmMove, tmWait);

    public void MoveItemsToMiddle(float tmMove, float tmWait) => Init()?.MoveItemsToMiddle(tmMove, tmWait);

    /// <summary>The newest first.</summary>
    public T[] GetItemsData() => Init()?.GetItemsData() ?? [];

    public void BlockAllButtons() => Init()?.BlockAllButtons();

    public void SetOnClickAction(Action? action) => onClick = action;

    public bool IsBusy() => Init()?.IsBusy() ?? false;

    public void Hurry() => Init()?.Hurry();

    /// <summary>This entry keeps its place while all fit into view, and the others are placed around it.</summary>
    public void SetPinned(int index) => Init()?.SetPinned(index);

    public void Run(float dt)
    {
        if (Init() is not { } system) return;
        if (contentRec is not null) system.SetContentSize(GetContentSize(contentRec));
        system.Run(dt);
    }

    public override bool Handles(PointerKind kind) => kind == PointerKind.Click || base.Handles(kind);

    public override void OnPointer(PointerEvent e)
    {
        if (e.Kind == PointerKind.Click) onClick?.Invoke();
        else base.OnPointer(e);
    }

    BaseChildSystem<T, M>? Init()
    {
        if (childSystem is not null) return childSystem;
        if (itemGo is null || Node.ChildCount == 0 || Node.Child(0).ChildCount == 0)
        {
            App.Log.Error($"can't get content Item for wrap:{Name} type:{typeof(T).Name}");
            return null;
        }
        contentRec = Node.Child(0).MakeRect();
        itemGo.Active = false;
        childSystem = new(new(wrapDirection, itemOffset, itemGo, scrollBarGo, GetItemSize));
        childSystem.SetContentSize(GetContentSize(contentRec));
        return childSystem;
    }
}
