namespace Korva.WrapContent;

/// <summary>A grid that shows its items page by page, with a row of buttons for the pages. The owner fills cells and buttons.</summary>
public sealed class GridIndex : Behaviour
{
    const int Shift = 2; // pages by which the buttons move on

    readonly List<Node> pageGoArr = [], cellsGoArr = [];
    int itemsCount, pageIndex, pageStart;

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
        Copy(pageGrid, pageCount, pageGoArr);
        Copy(cellGrid, cellCount, cellsGoArr);
        for (var i = 0; i < pageGoArr.Count; i++)
        {
            var button = i;
            var trigger = pageGoArr[i].GetOrAdd<PointerTrigger>();
            trigger.Clear(PointerKind.Click);
            trigger.On(PointerKind.Click, _ => SelectPage(button));
        }
        Show();
    }

    /// <param name="index">Of the button, not of the page.</param>
    public void SelectPage(int index)
    {
        pageIndex = Math.Clamp(index + pageStart, 0, Math.Max(Pages - 1, 0));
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
        for (var i = 0; i < pageGoArr.Count; i++)
            Fill(pageGoArr[i], pageStart + i, pageStart + i < Pages, pageStart + i == pageIndex, onPageInit);
        for (var i = 0; i < cellsGoArr.Count; i++)
            Fill(cellsGoArr[i], cellCount * pageIndex + i, cellCount * pageIndex + i < itemsCount, false, onCellInit);
    }

    // The page that is shown is never on the last button while more follow, nor on the first while some came before.
    void MovePageGrid()
    {
        if (pageIndex == pageStart + pageCount - 1) pageStart += Shift;
        if (pageIndex == pageStart) pageStart -= Shift;
        pageStart = Math.Clamp(pageStart, 0, Pages);
    }

    static void Fill(Node go, int number, bool isThere, bool selected, Action<int, bool, Node>? fill)
    {
        go.Active = isThere;
        if (isThere) fill?.Invoke(number, selected, go);
    }
}
