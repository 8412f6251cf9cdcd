namespace AIMGUI;

/// <summary>
/// Where the rows of a list stand. A row is measured when it first comes into view and has a usual height before, so that a list of any
/// length opens and jumps at once.
/// </summary>
sealed class ListRows(float usual, float lineOffset)
{
    const float Unknown = -1f;

    readonly List<float> rowHeigth = []; // sic

    public float this[int row] => rowHeigth[row] == Unknown ? usual : rowHeigth[row];

    public void Add() => rowHeigth.Add(Unknown);

    public void Clear() => rowHeigth.Clear();

    /// <summary>Has the row measured again when it is drawn next.</summary>
    public void Forget(int row) => rowHeigth[row] = Unknown;

    public float Measure(int row, Func<int, float> measure) => rowHeigth[row] == Unknown ? rowHeigth[row] = measure(row) : rowHeigth[row];

    public float GetTotalHeight()
    {
        var sum = 0f;
        for (var row = 0; row < rowHeigth.Count; row++) sum += this[row];
        return sum;
    }

    /// <summary>The rows that can be seen, with one more at either end.</summary>
    /// <param name="top">Where the first row begins, and then where the first one to draw does.</param>
    public (int First, int End) GetSeen(ref float top, float scroll, float view)
    {
        var first = 0;
        while (first < rowHeigth.Count - 1 && top + Step(first) + Step(first + 1) <= scroll) top += Step(first++);
        var (end, bottom) = (first, top);
        while (end < rowHeigth.Count && bottom < scroll + view) bottom += Step(end++);
        return (first, Math.Min(end + 1, rowHeigth.Count));
    }

    float Step(int row) => this[row] + 2f * lineOffset;
}
