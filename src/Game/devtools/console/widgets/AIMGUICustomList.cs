/*
 * Draws two kinds of scrolling table. AIMGUICustomList has typed cells that act, show pictures,
 * take text or record keys, and its titles scroll with the rows; AIMGUIListView shows plain texts
 * under titles that stay put. Both keep the row heights in rows beside the contents in data, so
 * the two must be added to and cleared together. Draw asks rows which part is in sight, then
 * measures and draws just that part, cell by cell.
 */
namespace AIMGUI;

/// <summary>
/// Chosen per column, it decides how DrawCell draws a cell and how much height GetContentsHeight
/// asks for. A new kind needs a case in DrawCell, or its cells stay empty; without one in
/// GetContentsHeight it gets 30.
/// </summary>
public enum ColumnType
{
    /// <summary>A button.</summary>
    action,

    /// <summary>A picture that fills its square.</summary>
    texture,

    /// <summary>A picture in its own shape.</summary>
    sprite,
    text,
    edit_text,

    /// <summary>Takes the keys that are pressed.</summary>
    key_edit_text,
}

/// <param name="height">The least height that it gives to a row.</param>
public readonly record struct ColumnInfo(string name, float width, ColumnType type = ColumnType.text, float height = 0f);

/// <param name="action">Called with the row and the column.</param>
public record struct CellInfo(string text, Action<int, int>? action = null, Picture? sprite = null, Picture? texture = null);

/// <summary>A table whose cells can be pressed, written in, or take keys.</summary>
public class AIMGUICustomList : AIMGUIWidget
{
    protected const float TitleHeight = 30f, ConstRowHeight = 30f, LineOffset = 1f;
    const float ColumnGap = 2f, Below = 12f, SaveWidth = 58f;
    const int MostKeys = 4;

    static readonly Color lineColor = Color.Grey(1f, .25f);

    ColumnInfo[] columns = [];
    readonly List<CellInfo[]> data = [];
    readonly ListRows rows = new(ConstRowHeight, LineOffset);
    readonly List<Key> keyArr = [];
    Vector2 containersScrollPosition;
    /// <summary>
    /// selectedEditKey is the row whose keys are being taken, -1 for none. isKeyEdit turns true
    /// with the first key taken and tells DrawKeys that letting go ends a combination.
    /// </summary>
    int fontSize = 15, selectedEditKey = -1;
    bool isKeyEdit, isScrolled;

    public bool IsTakingKeys => selectedEditKey >= 0;

    public void SetColumns(ColumnInfo[] columns) => this.columns = columns;

    public void ClearData()
    {
        data.Clear();
        rows.Clear();
        (selectedEditKey, isKeyEdit) = (-1, false);
    }

    public void AddData(CellInfo[] row)
    {
        // A copy, because typing and UpdateData change the cells in place and would otherwise
        // reach into the caller's array.
        data.Add([.. row]);
        rows.Add();
    }

    public void UpdateData(int row, int column, CellInfo cell)
    {
        if (row < 0 || row >= data.Count || column < 0 || column >= data[row].Length)
        {
            App.Log.Error($"{GetType().Name} has no cell in row {row}, column {column}.");
            return;
        }
        data[row][column] = cell;
        // The new text may wrap into more or fewer lines, so the row's height has to be measured
        // again.
        rows.Forget(row);
    }

    public void SetFontSize(int fontSize) => this.fontSize = fontSize;

    public Vector2 GetScrollPos() => containersScrollPosition;

    public void SetScrollPos(Vector2 place) => containersScrollPosition = place;

    /// <summary>It has moved in this frame.</summary>
    public bool IsScrolled() => isScrolled;

    public string?[] GetColumnValues(int column) => [.. data.Select(row => column < row.Length ? row[column].text : null)];

    public string GetValue(int row, int column) => row < data.Count && column < data[row].Length ? data[row][column].text : "";

    public float GetTotalWidth() => columns.Sum(static column => column.width);

    public float GetTotalHeight() => rows.GetTotalHeight();

    /// <summary>
    /// Despite the name it is no sum: it gives the largest least height among the columns, which
    /// Draw uses as the floor for a row. Max would throw with no columns, hence the 0.
    /// </summary>
    public float GetTotalMinHeigth() => columns.Length == 0 ? 0f : columns.Max(static column => column.height); // sic

    public bool GetColumnInfo(int index, out ColumnInfo column)
    {
        var there = index >= 0 && index < columns.Length;
        column = there ? columns[index] : default;
        return there;
    }

    public GuiStyle GetRowStyle() => GuiStyle.Label with { WordWrap = true, FontSize = fontSize };

    public GuiStyle GetBtnStyle() => GuiStyle.Button with { WordWrap = true, FontSize = fontSize };

    public override void OnUpdate(float dtTime) => isScrolled = false;

    public override float Draw(float startX, float startY, float width, float height)
    {
        if (columns.Length == 0 || data.Count == 0) return height;
        // Two columns of 100 and 60 with three rows give a width of 160 + 4 = 164, and 6 + 30 + 12
        // = 48 on top of the row heights. The 6 is the room for the dividing lines, 2 for each
        // row.
        var content = new Area(0f, 0f, GetTotalWidth() + ColumnGap * columns.Length, GetTotalHeight() + 2f * LineOffset * data.Count + TitleHeight + Below);
        var scroll = Gui.BeginScroll(new(startX, startY, width, height), containersScrollPosition, content);
        // A measuring pass must not count as scrolling, so the position is taken over only when
        // drawing for real.
        if (!Gui.IsMeasuring && scroll != containersScrollPosition) (containersScrollPosition, isScrolled) = (scroll, true);
        DrawTitles();

        var y = TitleHeight + ColumnGap;
        var (first, end) = rows.GetSeen(ref y, scroll.Y, height);
        var (rowStyle, rowBtnStyle) = (GetRowStyle(), GetBtnStyle());
        // An action called from a cell may clear or shorten the table, so the count is checked
        // again before each row and each cell.
        for (var row = first; row < end && row < data.Count; row++)
        {
            var tall = rows.Measure(row, index => MathF.Max(GetContentsHeight(index, rowStyle), GetTotalMinHeigth()));
            var x = ColumnGap;
            for (var i = 0; i < columns.Length && row < data.Count && i < data[row].Length; i++)
            {
                DrawCell(row, i, new(x, y, columns[i].width, tall), rowStyle, rowBtnStyle);
                x += columns[i].width + ColumnGap;
            }
            y += tall + LineOffset;
            Gui.Fill(new(5f, y, GetTotalWidth(), 1f), lineColor);
            y += LineOffset;
        }
        Gui.EndScroll();
        return height;
    }

    void DrawTitles()
    {
        var x = ColumnGap;
        foreach (var column in columns)
        {
            Gui.Button(new(x, 0f, column.width, TitleHeight), column.name, GuiStyle.Button with { Bold = true });
            x += column.width + ColumnGap;
        }
    }

    void DrawCell(int row, int column, in Area place, GuiStyle rowStyle, GuiStyle rowBtnStyle)
    {
        // By reference, because CellInfo is a struct: typed text and recorded keys must land in
        // the table and not in a copy.
        ref var cell = ref data[row][column];
        switch (columns[column].type)
        {
            case ColumnType.action:
                if (Gui.Button(place, cell.text, rowBtnStyle)) cell.action?.Invoke(row, column);
                break;
            case ColumnType.texture: Gui.Texture(place with { Height = place.Width }, cell.texture); break;
            case ColumnType.sprite: Gui.Picture(place with { Height = place.Width }, cell.sprite); break;
            case ColumnType.text: Gui.Text(place, cell.text, rowStyle); break;
            case ColumnType.edit_text:
                cell.text = Gui.Field(new(place.X, place.Y + 1f, place.Width - 2f, place.Height - 2f), cell.text, GuiStyle.Field with { FontSize = fontSize });
                break;
            case ColumnType.key_edit_text: DrawKeys(row, column, place, ref cell, rowBtnStyle); break;
        }
    }

    // Keys that are held together make a combination; the next one begins when all were let go.
    void DrawKeys(int row, int column, in Area place, ref CellInfo cell, GuiStyle style)
    {
        if (row != selectedEditKey)
        {
            // The first click only picks the row for key input. It also takes the input over from
            // another row, whose text stays as last recorded.
            if (!Gui.Button(place, cell.text, style)) return;
            (selectedEditKey, isKeyEdit) = (row, false);
            keyArr.Clear();
            return;
        }
        var held = App.Input.Held;
        if (!Gui.IsMeasuring && App.Input.Count == 0 && held.Count > 0)
        {
            // Holding A and then B as well gives "A", then "A+B". Letting go of B alone keeps
            // both; letting go of all empties keyArr but not the text, and a following C replaces
            // it with "C". A fifth key in one combination is ignored.
            foreach (var key in held.Order())
                if (keyArr.Count < MostKeys && !keyArr.Contains(key)) keyArr.Add(key);
            (cell.text, isKeyEdit) = (string.Join('+', keyArr), true);
        }
        else if (held.Count == 0 && isKeyEdit) keyArr.Clear();

        Gui.Text(place with { Width = place.Width - SaveWidth - 2f }, cell.text, style with { Face = .5f });
        if (!Gui.Button(new(place.X + place.Width - SaveWidth, place.Y, SaveWidth, place.Height), "Save", style) || cell.action is null) return;
        (selectedEditKey, isKeyEdit) = (-1, false);
        // Key input has ended before this call, so the action finds IsTakingKeys false and may
        // clear or refill the table. Without an action, Save does nothing.
        cell.action(row, column);
    }

    float GetContentsHeight(int row, GuiStyle style)
    {
        // Pictures count with their column's width, since DrawCell makes them square. A picture 50
        // wide beside a button therefore gives max(50, 30) = 50.
        var most = 0f;
        for (var i = 0; i < data[row].Length && i < columns.Length; i++)
            most = MathF.Max(most, columns[i].type switch
            {
                ColumnType.texture or ColumnType.sprite => columns[i].width,
                ColumnType.text => style.HeightFor(data[row][i].text, columns[i].width),
                _ => ConstRowHeight,
            });
        return most;
    }
}

/// <summary>A table of plain texts whose titles stay in place; each row may have a button in front.</summary>
public sealed class AIMGUIListView : AIMGUIWidget
{
    const float TitleHeight = 30f, ConstRowHeight = 30f, RowBtnWidth = 60f, LineOffset = 1f, ColumnGap = 2f, Below = 12f;

    static readonly Color lineColor = Color.Grey(1f, .25f);

    ColumnInfo[] columns = [];
    readonly List<string[]> data = [];
    readonly ListRows rows = new(ConstRowHeight, LineOffset);
    Vector2 containersScrollPosition;
    Action<int>? onRowClick;
    int fontSize = 15;

    public void SetColumns(ColumnInfo[] columns) => this.columns = columns;

    public void ClearData()
    {
        data.Clear();
        rows.Clear();
    }

    public void AddData(object?[] row)
    {
        data.Add(Array.ConvertAll(row, static value => value?.ToString() ?? ""));
        rows.Add();
    }

    public void SetRowAction(Action<int> onRowClick) => this.onRowClick = onRowClick;

    public void SetFontSize(int fontSize) => this.fontSize = fontSize;

    public override float Draw(float startX, float startY, float width, float height)
    {
        if (columns.Length == 0 || data.Count == 0) return height;
        // The button column is added for the titles and the total width only. The rows draw their
        // button by themselves, so columns[i] still belongs to data[row][i].
        ColumnInfo[] shown = onRowClick is null ? columns : [new("...", RowBtnWidth), .. columns];
        var x = startX + ColumnGap;
        foreach (var column in shown)
        {
            Gui.Button(new(x, startY, column.width, TitleHeight), column.name, GuiStyle.Button with { Bold = true });
            x += column.width + ColumnGap;
        }

        var y = TitleHeight + ColumnGap;
        var total = shown.Sum(static column => column.width);
        // y is 32 here, the titles and a gap. The content starts at the same y, so rows are placed
        // from 32 on, and GetSeen needs y added to the scroll position: scrolled by 100, it looks
        // from 132.
        containersScrollPosition = Gui.BeginScroll(new(startX, startY + y, width, height - y), containersScrollPosition,
            new(0f, y, total + ColumnGap * shown.Length, rows.GetTotalHeight() + 2f * LineOffset * data.Count + Below));
        var (first, end) = rows.GetSeen(ref y, containersScrollPosition.Y + y, height - y);
        var style = GuiStyle.Label with { WordWrap = true, FontSize = fontSize };
        // A click is handed on after EndScroll, so that the action may change the table without
        // disturbing this loop.
        var clicked = -1;
        for (var row = first; row < end; row++)
        {
            // Zip ignores texts without a column and columns without a text; DefaultIfEmpty keeps
            // Max from failing on an empty row and gives 0.
            var tall = rows.Measure(row, index => data[index].Zip(columns, (text, column) => style.HeightFor(text, column.width)).DefaultIfEmpty().Max());
            x = ColumnGap;
            if (onRowClick is not null)
            {
                if (Gui.Button(new(x, y, RowBtnWidth, tall), "->")) clicked = row;
                x += RowBtnWidth + ColumnGap;
            }
            for (var i = 0; i < columns.Length && i < data[row].Length; i++)
            {
                Gui.Text(new(x, y, columns[i].width, tall), data[row][i], style);
                x += columns[i].width + ColumnGap;
            }
            y += tall + LineOffset;
            Gui.Fill(new(5f, y, total, 1f), lineColor);
            y += LineOffset;
        }
        Gui.EndScroll();
        if (clicked >= 0) onRowClick?.Invoke(clicked);
        return height;
    }
}
