namespace Korva.WrapContent;

/// <summary>A grid that shows its items page by page, with a row of buttons for the pages. The owner fills cells and buttons.</summary>
public sealed class GridIndex : Behaviour
{
    const int Shift = 2; // pages by which the buttons move on

    readonly List<Node> pagegoarr = [], cellsgoarr = [];
    int itemsCount, pageindex, pagestart;

    // set in the template; the first child of each grid is the pattern of the others
    public Node? cellGrid { get; set; }

    public Node? pageGrid { get; set; }

    public int pageCount { get; set; } = 5;

    public int cellCount { get; set; } = 10;

    /// <summary>Fills a cell: the item, whether it is chosen (never by the grid itself), the cell.</summary>
    public Action<int, bool, Node>? onCellInit;

    /// <summary>Fills a button: its page, whether that is the one shown, the button.</summary>
    public Action<int, bool, Node>? onPageInit;

    /// <summary>What fits on one page needs no buttons.</summary>
    int Pages => itemsCount < cellCount ? 0 : (itemsCount + cellCount - 1) / cellCount;

    public void Init(int itemsCount)
    {
        CDebug.LogFormat("GridIndex: Init itemsCount={0}", itemsCount);
        this.itemsCount = itemsCount;
        Copy(pageGrid, pageCount, pagegoarr);
        Copy(cellGrid, cellCount, cellsgoarr);
        for (var i = 0; i < pagegoarr.Count; i++)
        {
            var button = i;
            var trigger = pagegoarr[i].GetOrAdd<PointerTrigger>();
            trigger.Clear(PointerKind.Click);
            trigger.On(PointerKind.Click, _ => SelectPage(button));
        }
        Show();
    }

    /// <param name="index">Of the button, not of the page.</param>
    public void SelectPage(int index)
    {
        pageindex = Math.Clamp(index + pagestart, 0, Math.Max(Pages - 1, 0));
        Show();
    }

    static void Copy(Node? grid, int count, List<Node> into)
    {
        if (grid is null || grid.ChildCount == 0) return;
        if (into.Count == 0) into.Add(grid.Child(0));
        while (into.Count < count) into.Add(into[0].Clone(grid));
    }

    void Show()
    {
        MovePageGrid();
        for (var i = 0; i < pagegoarr.Count; i++)
            Fill(pagegoarr[i], pagestart + i, pagestart + i < Pages, pagestart + i == pageindex, onPageInit);
        for (var i = 0; i < cellsgoarr.Count; i++)
            Fill(cellsgoarr[i], cellCount * pageindex + i, cellCount * pageindex + i < itemsCount, false, onCellInit);
    }

    // The page that is shown is never on the last button while more follow, nor on the first while some came before.
    void MovePageGrid()
    {
        if (pageindex == pagestart + pageCount - 1) pagestart += Shift;
        if (pageindex == pagestart) pagestart -= Shift;
        pagestart = Math.Clamp(pagestart, 0, Pages);
    }

    static void Fill(Node go, int number, bool isThere, bool selected, Action<int, bool, Node>? fill)
    {
        go.Active = isThere;
        if (isThere) fill?.Invoke(number, selected, go);
    }
}
