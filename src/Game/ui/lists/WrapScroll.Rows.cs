namespace Korva.WrapContent;

/// <summary>Rows of different sizes, and a list that grows at either end while somebody reads it, as a chat does.</summary>
public partial class WrapScroll
{
    const float PullWay = 60f; // past an end, in canvas units

    readonly List<float> starts = []; // of each row and of the end, when every row has its own size
    float smallest = 1f;

    /// <summary>How high a row is, or how wide in a list that runs across. Without it all are as large as <see cref="itemSize"/>.</summary>
    public Func<int, int>? onHeightItem;

    /// <summary>The list was pulled past an end and let go: true at its beginning.</summary>
    public Action<bool>? onPull;

    /// <summary>The last record is in sight.</summary>
    public bool IsAtEnd => Way >= Hidden - SizeOf(itemCount - 1);

    /// <summary>Sets the number of records. What the player is reading stays in its place.</summary>
    /// <param name="before">How many of the new ones came before all others.</param>
    public void Grow(int count, int before = 0)
    {
        var way = Way;
        itemCount = count;
        SetContentSize();
        CreateViews();
        Way = way + StartOf(before);
        WrapContent(refill: true);
    }

    public void ToEnd()
    {
        (Velocity, Way) = (default, Hidden);
        WrapContent(refill: false);
    }

    /// <summary>The row that shows a record; none while it is out of sight.</summary>
    public Node? RowOf(int index)
    {
        foreach (var (rect, item) in views)
            if (item.Index == index && index < itemCount) return rect.Node;
        return null;
    }

    void MeasureRows()
    {
        starts.Clear();
        smallest = itemSize;
        if (onHeightItem is not { } sizeOf) return;
        starts.Add(0f);
        smallest = float.MaxValue;
        for (var i = 0; i < itemCount; i++)
        {
            var size = Math.Max(sizeOf(i), 1);
            smallest = Math.Min(smallest, size);
            starts.Add(starts[i] + size);
        }
    }

    float StartOf(int index) => starts.Count == 0 ? index * itemSize : starts[Math.Clamp(index, 0, starts.Count - 1)];

    float SizeOf(int index) => starts.Count == 0 ? itemSize : StartOf(index + 1) - StartOf(index);

    int RowAt(float way)
    {
        if (starts.Count == 0) return (int)(way / itemSize);
        var at = starts.BinarySearch(way);
        return at >= 0 ? at : Math.Max(~at - 1, 0);
    }
}
