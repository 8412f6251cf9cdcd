namespace Korva.WrapContent;

/// <summary>
/// A list of any length, shown through a few views that are used again as it moves. It is dragged along one axis, glides on, and
/// gives way at its ends. The pages of the story and of the salon are such lists; others take <see cref="WrapScroll"/>. Its first child is the
/// room that it is seen in, whose first child is the pattern of all views. The owner adds the records and then calls <see cref="Run"/> every frame.
/// </summary>
public abstract class BaseWrapContent<T, M> : DraggedContent where M : Behaviour, IBaseItem<T>, new()
{
    // set in the template
    public float lasticDelta; // sic, as in the system below

    BaseChildSystem<T, M>? childSystem;
    Rectangle? content;

    protected override IDragged? Dragged => Init();

    /// <summary>The room that a record takes.</summary>
    protected abstract float GetItemSize(T data);

    public void AddItem(T data) => Init()?.AddItem(data);

    /// <summary>Does something with the view of a record, if it is in sight.</summary>
    public void SetAction(int index, ViewAction action) => Init()?.SetAction(index, action);

    /// <summary>Brings a record into sight, at once when the move takes no time.</summary>
    public void ScrollTo(int index, float tmMove, float tmWait) => Init()?.ScrollTo(index, tmMove, tmWait);

    public void Run(float dt)
    {
        if (Init() is not { } system) return;
        if (content is not null) system.SetContentSize(GetContentSize(content)); // the window may have changed its shape
        system.Run(dt);
    }

    protected override void OnEnable() => Init();

    BaseChildSystem<T, M>? Init()
    {
        if (childSystem is not null) return childSystem;
        if (Node.ChildCount == 0)
        {
            App.Log.Error($"can't get content for wrap:{Name} type:{typeof(T).Name}");
            return null;
        }
        content = Node.Child(0).MakeRect();
        if (content.Node.ChildCount == 0)
        {
            App.Log.Error($"can't get content Item for wrap:{Name} type:{typeof(T).Name}");
            return null;
        }
        return childSystem = new(new(
            wrapDirection, GetContentSize(content), lasticDelta, itemOffset, content.Node.Child(0), GetItemSize));
    }
}
