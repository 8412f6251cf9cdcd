namespace Korva.WrapContent;

/// <summary>
/// The list to use for anything new. A few rows are used again and again as it scrolls. They are of one size, unless the owner
/// gives each its own. The first child of its content is the pattern of all rows; the owner fills them with <see cref="onInitializeItem"/> and
/// says how many records there are with <see cref="ReInit"/>.
/// </summary>
public partial class WrapScroll : ScrollArea
{
    public enum ScrollDirection { Horizontal, Vertical, VerticalUp }

    /// <summary>Where a row comes to rest after a drag; top and bottom do nothing.</summary>
    public enum AutoScrollType { none, middle, top, bottom }

    public delegate void OnInitializeItem(Node go, int goIndex, int index);

    public delegate Node OnCreateView();

    const int SpareRows = 4;

    readonly List<(Rectangle Rect, WrapScrollItem Item)> views = [];
    float shown;
    bool init;

    public int itemCount { get; set; }

    public int itemSize { get; set; } = 1;

    public ScrollDirection direction { get; set; } = ScrollDirection.Vertical;

    public AutoScrollType autoScrool { get; set; } // sic

    public OnInitializeItem? onInitializeItem;

    public OnCreateView? onCreateView;

    public bool IsInit() => init;

    /// <summary>Shows this many records, from the beginning or from the one before <paramref name="start"/>.</summary>
    public void ReInit(int count, int start, int size)
    {
        (itemCount, itemSize) = (count, size);
        Init(start);
    }

    public void Init(int startItem)
    {
        init = true;
        (Horizontal, Vertical) = (direction == ScrollDirection.Horizontal, direction != ScrollDirection.Horizontal);
        (Velocity, glide) = (default, null);
        foreach (var (rect, _) in views) rect.Node.Destroy();
        views.Clear();
        slides.Clear();
        SetContentSize();
        CreateViews();
        Way = Math.Clamp(StartOf(startItem - 1), 0f, Hidden);
        WrapContent(refill: true);
    }

    /// <summary>Refills all rows after the records have changed.</summary>
    public void UpdateVisible() => WrapContent(refill: true);

    /// <summary>Rows are never missing: whatever has moved the content, they follow before it is drawn.</summary>
    public override void LateUpdate()
    {
        if (init) RunGlide(App.Clock.RawDelta);
        base.LateUpdate();
        if (!init) return;
        if (ViewSize != shown) // the window has another shape
        {
            // what was in the middle stays there, and so do the first and the last rows at their ends
            var (isAtEnd, middle) = (Way >= StartOf(itemCount) - shown - 1f, Way + shown / 2f);
            CreateViews();
            if (Way > 0f) Way = isAtEnd ? Hidden : Math.Clamp(middle - shown / 2f, 0f, Hidden);
            WrapContent(refill: true);
        }
        RunSlides(App.Clock.RawDelta);
        WrapContent(refill: false);
    }

    protected virtual void UpdateItem(Node go, int goIndex, int index)
    {
        views[goIndex].Item.OnScrollItemUpdate(goIndex, index);
        onInitializeItem?.Invoke(go, goIndex, index);
    }

    /// <summary>A distance along the list as an offset on the screen.</summary>
    Vector2 Along(float way) => direction switch
    {
        ScrollDirection.Horizontal => new(way, 0f),
        ScrollDirection.Vertical => new(0f, -way),
        _ => new(0f, way),
    };

    /// <summary>How far the content has been moved from its beginning.</summary>
    float Way
    {
        get => -Vector2.Dot(ContentRect.AnchoredPosition, Along(1f));
        set => ContentRect.AnchoredPosition = -Along(value);
    }

    float ViewSize => direction == ScrollDirection.Horizontal ? ViewRect.Width : ViewRect.Height;

    /// <summary>What doesn't fit into view.</summary>
    float Hidden => Math.Max(StartOf(itemCount) - ViewSize, 0f);

    // The content hangs on the side where the list begins, and so do its rows.
    void SetContentSize()
    {
        MeasureRows();
        Hang(ContentRect, atStart: true);
        ContentRect.SizeDelta = Abs(Along(StartOf(itemCount)));
        ContentRect.AnchoredPosition = default;
    }

    void Hang(Rectangle rect, bool atStart)
    {
        (rect.AnchorMin, rect.AnchorMax, var start) = direction switch
        {
            ScrollDirection.Horizontal => (Vector2.Zero, Vector2.UnitY, new Vector2(0f, .5f)),
            ScrollDirection.Vertical => (Vector2.UnitY, Vector2.One, new Vector2(.5f, 1f)),
            _ => (Vector2.Zero, Vector2.UnitX, new Vector2(.5f, 0f)),
        };
        rect.Pivot = atStart ? start : new(.5f);
    }

    void CreateViews()
    {
        var content = ContentRect.Node;
        var pattern = content.ChildCount > 0 ? content.Child(0) : null;
        if (onCreateView is null && pattern is null)
        {
            App.Log.Warning("you need create content child or onCreateView delegate for create view");
            return;
        }
        shown = ViewSize;
        var count = Math.Min(itemCount, (int)MathF.Ceiling(shown / smallest) + SpareRows);
        while (views.Count < count)
        {
            var go = onCreateView?.Invoke() ?? pattern?.Clone() ?? new Node();
            go.SetParent(content, keepWorld: false);
            go.Active = true;
            go.LocalScale = Vector3.One;
            var rect = go.MakeRect();
            Hang(rect, atStart: false);
            var item = go.GetOrAdd<WrapScrollItem>();
            item.OnScrollInit(this);
            item.SetIndex(-1);
            views.Add((rect, item));
        }
        pattern?.Active = false;
    }

    // Each record has its own row, the same whenever it comes into sight. So a jump of any length needs one pass.
    void WrapContent(bool refill)
    {
        var count = views.Count;
        if (count == 0) return;
        var first = Math.Clamp(RowAt(Way) - SpareRows / 2, 0, Math.Max(itemCount - count, 0));
        for (var index = first; index < first + count; index++)
        {
            var (rect, item) = views[index % count];
            if (rect.Node.Active != index < itemCount) rect.Node.Active = index < itemCount; // fewer records than rows since one left
            if (index >= itemCount || item.Index == index && !refill) continue;
            (rect.SizeDelta, rect.AnchoredPosition) = (Abs(Along(SizeOf(index))), PlaceOf(index));
            UpdateItem(rect.Node, index % count, index);
        }
    }

    Vector2 PlaceOf(int index) => Along(StartOf(index) + SizeOf(index) / 2f);

    static Vector2 Abs(Vector2 size) => Vector2.Abs(size);
}
