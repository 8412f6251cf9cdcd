namespace AIMGUI;

/// <summary>A box with a table in it.</summary>
public class AIMGUICustomDataBox : AIMGUIBaseBox<AIMGUICustomDataBox>
{
    readonly AIMGUICustomList listview = new();

    public AIMGUICustomDataBox() { }

    public AIMGUICustomDataBox(string name, Action<AIMGUICustomDataBox>? onOpen) : base(name, onOpen) { }

    public override void OnWndInit()
    {
        listview.SetFontSize(AIMGUIMainWindow.GetDeffaultFontSize());
        AddWidget(listview);
    }

    public bool IsTakingKeys => listview.IsTakingKeys;

    public void SetColumns(ColumnInfo[] columns) => listview.SetColumns(columns);

    public void ClearData() => listview.ClearData();

    public void AddData(CellInfo[] row) => listview.AddData(row);

    public void UpdateData(int row, int col, CellInfo cell) => listview.UpdateData(row, col, cell);

    public void ListViewSetFontSize(int font_size) => listview.SetFontSize(font_size);

    public string?[] GetListColumnValues(int index) => listview.GetColumnValues(index);

    public string GetListValue(int row, int column) => listview.GetValue(row, column);

    protected override void DrawBody()
    {
        DrawHeader();
        DrawList(HeaderHeight + 4f);
    }

    /// <param name="less">What the rest of the box needs of its height.</param>
    protected void DrawList(float less, float top = HeaderHeight + 2f) =>
        listview.Draw(base_rect.X + 2f, base_rect.Y + top, base_rect.Width - 4f, base_rect.Height - less);
}

/// <summary>The same with a table of plain texts.</summary>
public sealed class AIMGUIDataBox : AIMGUIBaseBox<AIMGUIDataBox>
{
    readonly AIMGUIListView listview = new();

    public AIMGUIDataBox() { }

    public AIMGUIDataBox(string name, Action<AIMGUIDataBox>? onOpen) : base(name, onOpen) { }

    public override void OnWndInit()
    {
        listview.SetFontSize(AIMGUIMainWindow.GetDeffaultFontSize());
        AddWidget(listview);
    }

    public void SetColumns(ColumnInfo[] columns) => listview.SetColumns(columns);

    public void ClearData() => listview.ClearData();

    public void AddData(object?[] row) => listview.AddData(row);

    public void SetRowAction(Action<int> onRowClick) => listview.SetRowAction(onRowClick);

    protected override void DrawBody()
    {
        DrawHeader();
        listview.Draw(base_rect.X + 2f, base_rect.Y + 37f, base_rect.Width - 4f, base_rect.Height - 39f);
    }
}
