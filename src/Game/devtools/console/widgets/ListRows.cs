namespace AIMGUI;

/// <summary>
/// Where the rows of a list stand. A row is measured when it first comes into view and has a usual height before, so that a list of any
/// length opens and jumps at once.
/// </summary>
sealed class ListRows(float usual, float lineOffset)
{
    const float Unknown = -1f;

    readonly List<float> rowHeight = [];

    public float this[int row] => rowHeight[row] == Unknown ? usual : rowHeight[row];

    public void Add() => rowHeight.Add(Unknown);

    public void Clear() => rowHeight.Clear();

    /// <summary>Has the row measured again when it is drawn next.</summary>
    public void Forget(int row) => rowHeight[row] = Unknown;

    public float Measure(int row, Func<int, float> measure) => rowHeight[row] == Unknown ? rowHeight[row] = measure(row) : rowHeight[row];

    public float GetTotalHeight()
    {
        var sum = 0f;
        for (var row = 0; row < rowHeight.Count; row++) sum += this[row];
        return sum;
    }

    /// <summary>The rows that can be seen, with one more at either end.</summary>
    /// <param name="top">Where the first row begins, and then where the first one to draw does.</param>
    public (int First, int End) GetSeen(ref float top, float scroll, float view)
    {
        var first = 0;
        while (first < rowHeight.Count - 1 && top + Step(first) + Step(first + 1) <= scroll) top += Step(first++);
        var (end, bottom) = (first, top);
        while (end < rowHeight.Count && bottom < scroll + view) bottom += Step(end++);
        return (first, Math.Min(end + 1, rowHeight.Count));
    }

    float Step(int row) => this[row] + 2f * lineOffset;
}
