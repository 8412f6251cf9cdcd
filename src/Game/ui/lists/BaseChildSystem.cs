namespace Korva.WrapContent;

/// <summary>
/// The records of a list and the few views that show them. All distances are measured from the list's beginning, whichever side that is:
/// where a record starts, and how far the list has been moved. The talk of the salon has another engine of this name: salon/talk.
/// </summary>
public sealed partial class BaseChildSystem<T, M> : IDragged where M : Behaviour, IBaseItem<T>, new()
{
    const int LeastSpareViews = 3;

    public readonly record struct ChildSystemConfig(
        Direction direction, float content_size, float lastic_delta, float item_offset, Node item_go, Func<T, float> getItemSize);

    sealed class ItemInfo
    {
        public required Rectangle rec_tr;
        public required M item;
        public int index = -1;
    }

    readonly ChildSystemConfig config;
    readonly sPoolInfo<T> dataArr = new();
    readonly sPoolInfo<float> sizeArr = new(), startArr = new();
    readonly List<ItemInfo> itemArr = [];
    readonly ListSwing swing = new();
    float minSize = float.MaxValue;
    bool isViewItemsReady;

    public BaseChildSystem(ChildSystemConfig config)
    {
        this.config = config;
        (swing.Seen, swing.Give) = (config.content_size, config.direction.CanGiveWay() ? config.lastic_delta : 0f);
        config.item_go.Active = false;
    }

    /// <summary>How far the views lie from where they would lie at the beginning; its sign depends on the direction.</summary>
    public float scroll_val => swing.Way * config.direction.Sign();

    public void AddItem(T data)
    {
        var size = config.getItemSize(data);
        if (dataArr.Count > 0) swing.Total += config.item_offset;
        startArr.AddItem(swing.Total);
        dataArr.AddItem(data);
        sizeArr.AddItem(size);
        swing.Total += size;
        minSize = Math.Min(minSize, size);
        isViewItemsReady = false;
    }

    public void AddItem(T[] arr)
    {
        foreach (var data in arr) AddItem(data);
    }

    public void SetContentSize(float size)
    {
        if (size == swing.Seen) return;
        swing.Seen = size;
        swing.KeepWithin();
        isViewItemsReady = false;
    }

    public void SetAction(int index, ViewAction action)
    {
        foreach (var view in itemArr)
            if (view.index == index) view.item.SetAction(action);
    }

    public void Run(float dt)
    {
        CreateViews();
        if (swing.Run(dt)) SetViews();
    }

    // Enough for the smallest records, and some to spare on both sides.
    int GetViewCount()
    {
        if (dataArr.Count == 0 || minSize < .0001f) return 0;
        var seen = (int)MathF.Ceiling(swing.Seen / (minSize + config.item_offset));
        return seen + Math.Max(LeastSpareViews, (seen + 1) / 2);
    }

    void CreateViews()
    {
        if (isViewItemsReady) return;
        isViewItemsReady = true;
        var count = Math.Min(GetViewCount(), dataArr.Count);
        while (itemArr.Count < count) AddViewInfo(itemArr.Count);
        foreach (var view in itemArr) view.index = -1;
        SetViews();
    }

    void AddViewInfo(int number)
    {
        var copy = config.item_go.Clone(config.item_go.Parent);
        copy.Name = $"Item_{number}";
        copy.Active = true;
        itemArr.Add(new() { rec_tr = copy.MakeRect(), item = copy.GetOrAdd<M>() });
    }

    // Each record has its own view, the same whenever it comes into sight. So a move of any length, even from one end to the other,
    // needs one pass and touches no view that stays.
    void SetViews()
    {
        var views = itemArr.Count;
        if (views == 0) return;
        var before = (views - (int)MathF.Ceiling(swing.Seen / (minSize + config.item_offset))) / 2;
        var first = Math.Clamp(FirstInSight() - before, 0, dataArr.Count - views);
        for (var k = first; k < first + views; k++)
        {
            var view = itemArr[k % views];
            if (view.index != k) Bind(view, k);
            var place = (swing.Seen / 2f - startArr.Items[k] - sizeArr.Items[k] / 2f + swing.Way) * config.direction.Sign();
            view.rec_tr.AnchoredPosition = config.direction.IsUpright() ? new(0f, place) : new(place, 0f);
        }
    }

    void Bind(ItemInfo view, int k)
    {
        view.index = k;
        view.item.SetData(k, dataArr.Items[k]);
        view.item.SetSize(sizeArr.Items[k]);
    }

    int FirstInSight()
    {
        var at = startArr.Items.BinarySearch(swing.Way);
        return at >= 0 ? at : Math.Max(~at - 1, 0);
    }
}
