using Korva.WrapContent;

namespace SalonWrapContent;

/// <summary>
/// The list of a talk under the finger: entries come one by one and stay, which no other list does. Its first child is the room that it is
/// seen in, which holds the pattern of all entries. The owner calls <see cref="Run"/> every frame.
/// </summary>
public abstract class SalonBaseWrapContent<T, M> : DraggedContent where M : Behaviour, ISalonBaseItem<T>, new()
{
    // set in the template
    public Node? itemGo, scrollBarGo;

    BaseChildSystem<T, M>? child_system;
    Rectangle? content_rec;
    Action? onClick;

    protected override IDragged? Dragged => Init();

    /// <summary>The room that an entry takes, known before there is one.</summary>
    protected abstract float GetItemSize(T data);

    public void AddDataItem(params ReadOnlySpan<T> data)
    {
        foreach (var entry in data) Init()?.AddItem(entry);
    }

    public void AddDataItemMove(T[] data, float tm_wait, float dx) => Init()?.AddItemMove(data, tm_wait, dx);

    public void ClearItems() => Init()?.ClearItems();

    public void CreateHideQuestion(T data, int[] indexes, int trigger_index) => Init()?.CreateHideQuestion(data, indexes, trigger_index);

    public void AddItemsFadeIn(float tm_move, float tm_wait) => Init()?.AddItemsFadeIn(tm_move, tm_wait);

    public void MoveItemsToMiddle(float tm_move, float tm_wait) => Init()?.MoveItemsToMiddle(tm_move, tm_wait);

    /// <summary>The newest first.</summary>
    public T[] GetItemsData() => Init()?.GetItemsData() ?? [];

    public void BlockAllButtons() => Init()?.BlockAllButtons();

    public void SetOnClickAction(Action? action) => onClick = action;

    public bool IsBusy() => Init()?.IsBusy() ?? false;

    public void Hurry() => Init()?.Hurry();

    /// <summary>This entry keeps its place while all fit into view, and the others hang on it.</summary>
    public void SetPinned(int index) => Init()?.SetPinned(index);

    public void Run(float dt)
    {
        if (Init() is not { } system) return;
        if (content_rec is not null) system.SetContentSize(GetContentSize(content_rec));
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
        if (child_system is not null) return child_system;
        if (itemGo is null || Node.ChildCount == 0 || Node.Child(0).ChildCount == 0)
        {
            App.Log.Error($"can't get content Item for wrap:{Name} type:{typeof(T).Name}");
            return null;
        }
        content_rec = Node.Child(0).MakeRect();
        itemGo.Active = false;
        child_system = new(new(wrapDirection, itemOffset, itemGo, scrollBarGo, GetItemSize));
        child_system.SetContentSize(GetContentSize(content_rec));
        return child_system;
    }
}
