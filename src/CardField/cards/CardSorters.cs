/// <summary>Lowest card first.</summary>
sealed class SortCardDepthUp : IComparer<Cell>
{
    public static readonly SortCardDepthUp Instance = new();
    public int Compare(Cell? a, Cell? b) => (a?.depth ?? 0).CompareTo(b?.depth ?? 0);
}

/// <summary>Topmost card first.</summary>
sealed class SortCardDepthDown : IComparer<Cell>
{
    public static readonly SortCardDepthDown Instance = new();
    public int Compare(Cell? a, Cell? b) => (b?.depth ?? 0).CompareTo(a?.depth ?? 0);
}

/// <summary>From left to right, in a column from the top.</summary>
sealed class SortCardPos : IComparer<Cell>
{
    public static readonly SortCardPos Instance = new();

    public int Compare(Cell? a, Cell? b)
    {
        if (a is null || b is null) return 0;
        return a.x != b.x ? a.x.CompareTo(b.x) : b.y.CompareTo(a.y);
    }
}

/// <summary>From the bottom up.</summary>
sealed class SortCardOnShow : IComparer<Cell>
{
    public static readonly SortCardOnShow Instance = new();
    public int Compare(Cell? a, Cell? b) => (a?.y ?? 0).CompareTo(b?.y ?? 0);
}

/// <summary>From the bottom up, in a row from the left.</summary>
sealed class SortCardPosByY : IComparer<Cell>
{
    public static readonly SortCardPosByY Instance = new();

    public int Compare(Cell? a, Cell? b)
    {
        if (a is null || b is null) return 0;
        return a.y != b.y ? a.y.CompareTo(b.y) : a.x.CompareTo(b.x);
    }
}

/// <summary>The order in which the cards fly in at the start.</summary>
sealed class SortShowViewCardWaitTime : IComparer<ShowFieldMoveView>
{
    public static readonly SortShowViewCardWaitTime Instance = new();

    public int Compare(ShowFieldMoveView? a, ShowFieldMoveView? b)
    {
        if (a is null || b is null) return 0;
        return a.tmwait != b.tmwait ? a.tmwait.CompareTo(b.tmwait) : a.to.X.CompareTo(b.to.X);
    }
}
