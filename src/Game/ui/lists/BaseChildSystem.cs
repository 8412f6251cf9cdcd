namespace Korva.WrapContent;

/// <summary>
/// The records of a list and the few views that show them. All ways are measured from the list's beginning, whichever side that is:
/// where a record starts, and how far the list has been moved.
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
    readonly sPoolInfo<T> data_arr = new();
    readonly sPoolInfo<float> size_arr = new(), start_arr = new();
    readonly List<ItemInfo> item_arr = [];
    readonly ListSwing swing = new();
    float min_size = float.MaxValue;
    bool is_view_items_ready;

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
        if (data_arr.Count > 0) swing.Total += config.item_offset;
        start_arr.AddItem(swing.Total);
        data_arr.AddItem(data);
        size_arr.AddItem(size);
        swing.Total += size;
        min_size = Math.Min(min_size, size);
        is_view_items_ready = false;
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
        is_view_items_ready = false;
    }

    public void SetAction(int index, ViewAction action)
    {
        foreach (var view in item_arr)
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
        if (data_arr.Count == 0 || min_size < .0001f) return 0;
        var seen = (int)MathF.Ceiling(swing.Seen / (min_size + config.item_offset));
        return seen + Math.Max(LeastSpareViews, (seen + 1) / 2);
    }

    void CreateViews()
    {
        if (is_view_items_ready) return;
        is_view_items_ready = true;
        var count = Math.Min(GetViewCount(), data_arr.Count);
        while (item_arr.Count < count) AddViewInfo(item_arr.Count);
        foreach (var view in item_arr) view.index = -1;
        SetViews();
    }

    void AddViewInfo(int number)
    {
        var copy = config.item_go.Clone(config.item_go.Parent);
        copy.Name = $"Item_{number}";
        copy.Active = true;
        item_arr.Add(new() { rec_tr = copy.MakeRect(), item = copy.GetOrAdd<M>() });
    }

    // Each record has its own view, the same whenever it comes into sight. So a move of any length, even from one end to the other,
    // needs one pass and touches no view that stays.
    void SetViews()
    {
        var views = item_arr.Count;
        if (views == 0) return;
        var before = (views - (int)MathF.Ceiling(swing.Seen / (min_size + config.item_offset))) / 2;
        var first = Math.Clamp(FirstInSight() - before, 0, data_arr.Count - views);
        for (var k = first; k < first + views; k++)
        {
            var view = item_arr[k % views];
            if (view.index != k) Bind(view, k);
            var place = (swing.Seen / 2f - start_arr.Items[k] - size_arr.Items[k] / 2f + swing.Way) * config.direction.Sign();
            view.rec_tr.AnchoredPosition = config.direction.IsUpright() ? new(0f, place) : new(place, 0f);
        }
    }

    void Bind(ItemInfo view, int k)
    {
        view.index = k;
        view.item.SetData(k, data_arr.Items[k]);
        view.item.SetSize(size_arr.Items[k]);
    }

    int FirstInSight()
    {
        var at = start_arr.Items.BinarySearch(swing.Way);
        return at >= 0 ? at : Math.Max(~at - 1, 0);
    }
}
