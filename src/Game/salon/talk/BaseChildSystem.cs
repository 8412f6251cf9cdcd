using Korva.WrapContent;

namespace SalonWrapContent;

/// <summary>The view of an entry. Each entry has its own, from when it comes until it goes.</summary>
public interface ISalonBaseItem<T>
{
    T GetData();

    void SetData(T data);

    /// <summary>How much room the entry takes along the list.</summary>
    void SetSize(float size);

    /// <summary>Its buttons take no more taps.</summary>
    void BlockButtons();
}

/// <summary>
/// A column of entries that grows at one side, like a talk: the newest stands there, the older ones make room for it. Index 0 is the
/// newest. Before something is added, the list scrolls back to the newest entry. All other lists have the engine of the same name in ui/lists.
/// </summary>
public sealed partial class BaseChildSystem<T, M>(BaseChildSystem<T, M>.ChildSystemConfig config) : IDragged where M : Behaviour, ISalonBaseItem<T>, new()
{
    public readonly record struct ChildSystemConfig(Direction direction, float item_offset, Node item_go, Node? scroll_bar_go, Func<T, float> getItemSize);

    sealed class ItemInfo
    {
        public required Rectangle rec_tr;
        public required Group cg;
        public required M item;
        public float size;

        /// <summary>Where it belongs, along the list.</summary>
        public float pos;

        /// <summary>How far it has faded in, from 0 to 1.</summary>
        public float shown = 1f;

        /// <summary>It stays where it is while everything fits into view.</summary>
        public bool pinned;

        public readonly Slide move = new();
        public readonly Fade fade = new();
    }

    const float FadesWhenCut = 4f; // invisible once a quarter of it is cut off

    readonly List<ItemInfo> itemArr = [];
    readonly ListSwing swing = new();
    readonly TalkBar? bar = config.scroll_bar_go is { } go ? new(go) : null;
    float middleStartDelta;
    int madeSoFar;

    public T[] GetItemsData() => [.. itemArr.Select(static item => item.item.GetData())];

    /// <summary>The window may have changed its shape.</summary>
    public void SetContentSize(float size)
    {
        if (size == swing.Seen) return;
        (swing.Seen, swing.Give) = (size, config.direction.CanGiveWay() ? size * GiveShare : 0f);
        middleStartDelta = middleStartDelta > 0f ? Middle : 0f;
        swing.KeepWithin();
        SetViewsPosVal();
    }

    public void AddItem(T data)
    {
        CreateItem(data);
        SetViewsPosVal();
    }

    public void ClearItems()
    {
        foreach (var item in itemArr) item.rec_tr.Node.Destroy();
        foreach (var item in leaving) item.rec_tr.Node.Destroy();
        itemArr.Clear();
        leaving.Clear();
        later = null;
        swing.Total = 0f;
        swing.Reset();
    }

    public void BlockAllButtons()
    {
        foreach (var item in itemArr) item.item.BlockButtons();
    }

    public void SetPinned(int index)
    {
        for (var i = 0; i < itemArr.Count; i++) itemArr[i].pinned = i == index;
    }

    ItemInfo CreateItem(T data)
    {
        var copy = config.item_go.Clone(config.item_go.Parent);
        (copy.Name, copy.Active) = ($"Item_{madeSoFar++}", true);
        var made = new ItemInfo { rec_tr = copy.MakeRect(), cg = copy.GetOrAdd<Group>(), item = copy.GetOrAdd<M>(), size = config.getItemSize(data) };
        made.item.SetData(data);
        made.item.SetSize(made.size);
        itemArr.Insert(0, made);
        Measure();
        return made;
    }

    void Measure()
    {
        swing.Total = Math.Max(itemArr.Count - 1, 0) * config.item_offset;
        foreach (var item in itemArr) swing.Total += item.size;
    }

    bool Fits => swing.Total < swing.Seen;

    /// <summary>The room at either end when the entries stand in the middle.</summary>
    float Middle => Math.Max(swing.Seen - swing.Total, 0f) / 2f;

    /// <summary>Finds anew where all entries belong.</summary>
    void Arrange()
    {
        var pinned = Fits ? itemArr.FindIndex(static item => item.pinned) : -1;
        var way = swing.Seen / 2f - middleStartDelta + swing.Way;
        if (pinned >= 0) // the others are placed around it
            way = itemArr[pinned].pos * config.direction.Sign() + itemArr[pinned].size / 2f + itemArr.Take(pinned).Sum(item => item.size + config.item_offset);
        foreach (var item in itemArr)
        {
            item.pos = (way - item.size / 2f) * config.direction.Sign();
            way -= item.size + config.item_offset;
        }
    }

    void SetViewsPosVal()
    {
        Arrange();
        foreach (var item in itemArr) Place(item, item.pos);
    }

    void Place(ItemInfo item, float pos, float aside = 0f)
    {
        item.rec_tr.AnchoredPosition = config.direction.IsUpright() ? new(aside, pos) : new(pos, aside);
        Light(item);
    }

    // Entries fade out where the edge would cut them off.
    void Light(ItemInfo item)
    {
        var cut = .5f - (swing.Seen / 2f - MathF.Abs(PlaceOf(item))) / Math.Max(item.size, 1f);
        item.cg.Alpha = item.shown * Math.Clamp(1f - cut * FadesWhenCut, 0f, 1f);
    }

    float PlaceOf(ItemInfo item) => config.direction.IsUpright() ? item.rec_tr.AnchoredPosition.Y : item.rec_tr.AnchoredPosition.X;
}
