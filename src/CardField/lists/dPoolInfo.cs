public interface IdPool
{
    int Y { get; }
    int X { get; }
    bool Changed { get; set; }
    void Resize(int x, int y);
}

/// <summary>A grid X cells wide and Y high, kept row by row in one recycling list.</summary>
public class dPoolInfo<T> : IdPool where T : class, new()
{
    readonly lPoolInfo<T> dataArray = new();
    readonly sPoolInfo<int> columnIndexes = new(10);

    public dPoolInfo() { }

    public dPoolInfo(int row, int column) => Resize(row, column);

    public int Y { get; set; }
    public int X { get; set; }
    public bool Changed { get; set; }

    public T? this[int row, int column] => GetItem(row, column);

    /// <summary>The objects are recycled in the list's order: no cell keeps its contents.</summary>
    public void Resize(int x, int y)
    {
        Y = y;
        X = x;
        dataArray.Resize(x * y);
        CalculateColumnIndexes();
    }

    public void CalculateColumnIndexes()
    {
        columnIndexes.Clear();
        for (var y = 0; y < Y; y++) columnIndexes.AddItem(y * X);
    }

    public T? GetItem(int row, int column) => dataArray.GetItem(row + columnIndexes.GetItem(column));

    public void SetItem(int row, int column, T t) => dataArray.SetItem(row + columnIndexes.GetItem(column), t);

    /// <summary>Swaps two cells and tells what each holds now; a cell outside the grid changes nothing.</summary>
    public void MoveItems(int fromX, int fromY, int tox, int toy, out T? nfrom, out T? nto)
    {
        nfrom = nto = null;
        if (!IsInside(fromX, fromY) || !IsInside(tox, toy)) return;
        if (GetItem(fromX, fromY) is not { } source || GetItem(tox, toy) is not { } target) return;

        SetItem(fromX, fromY, target);
        SetItem(tox, toy, source);
        nfrom = target;
        nto = source;
    }

    bool IsInside(int x, int y) => x >= 0 && x < X && y >= 0 && y < Y;
}
