/*
 * Two boxes, each the owner of one table widget: the first takes rows of CellInfo and can change a
 * single cell later, the second takes rows of plain objects. Columns and rows go straight to the
 * table, and the boxes keep no copy of them. OnWndInit gives the table its font size and registers
 * it with AddWidget; DrawBody then draws the header and, below it, the table, placed anew from
 * base_rect at each call.
 */
namespace AIMGUI;

/// <summary>A box with a table in it.</summary>
public class AIMGUICustomDataBox : AIMGUIBaseBox<AIMGUICustomDataBox>
{
    readonly AIMGUICustomList listView = new();

    public AIMGUICustomDataBox() { }

    public AIMGUICustomDataBox(string name, Action<AIMGUICustomDataBox>? onOpen) : base(name, onOpen) { }

    public override void OnWndInit()
    {
        listView.SetFontSize(AIMGUIMainWindow.GetDeffaultFontSize());
        AddWidget(listView);
    }

    public bool IsTakingKeys => listView.IsTakingKeys;

    public void SetColumns(ColumnInfo[] columns) => listView.SetColumns(columns);

    public void ClearData() => listView.ClearData();

    public void AddData(CellInfo[] row) => listView.AddData(row);

    public void UpdateData(int row, int col, CellInfo cell) => listView.UpdateData(row, col, cell);

    public void ListViewSetFontSize(int fontSize) => listView.SetFontSize(fontSize);

    public string?[] GetListColumnValues(int index) => listView.GetColumnValues(index);

    public string GetListValue(int row, int column) => listView.GetValue(row, column);

    protected override void DrawBody()
    {
        DrawHeader();
        // DrawList begins the table HeaderHeight + 2 below the top of the box, so taking
        // HeaderHeight + 4 from the height ends it 2 above the lower edge.
        DrawList(HeaderHeight + 4f);
    }

    /// <param name="less">What the rest of the box needs of its height.</param>
    protected void DrawList(float less, float top = HeaderHeight + 2f) =>
        listView.Draw(base_rect.X + 2f, base_rect.Y + top, base_rect.Width - 4f, base_rect.Height - less);
}

/// <summary>The same with a table of plain texts.</summary>
public sealed class AIMGUIDataBox : AIMGUIBaseBox<AIMGUIDataBox>
{
    readonly AIMGUIListView listView = new();

    public AIMGUIDataBox() { }

    public AIMGUIDataBox(string name, Action<AIMGUIDataBox>? onOpen) : base(name, onOpen) { }

    public override void OnWndInit()
    {
        listView.SetFontSize(AIMGUIMainWindow.GetDeffaultFontSize());
        AddWidget(listView);
    }

    public void SetColumns(ColumnInfo[] columns) => listView.SetColumns(columns);

    public void ClearData() => listView.ClearData();

    public void AddData(object?[] row) => listView.AddData(row);

    public void SetRowAction(Action<int> onRowClick) => listView.SetRowAction(onRowClick);

    protected override void DrawBody()
    {
        DrawHeader();
        // In a box 300 high the table reaches from 37 to 298, which leaves 2 free below, as at the
        // sides.
        listView.Draw(base_rect.X + 2f, base_rect.Y + 37f, base_rect.Width - 4f, base_rect.Height - 39f);
    }
}
