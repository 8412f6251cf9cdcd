namespace AIMGUI;

/// <summary>A button whose list of values slides open below it.</summary>
public sealed class AIMGUIDropDown : AIMGUIWidget
{
    const float tmmode = .15f; // seconds
    const float delta_row = 2f, Unknown = -1f;

    string[] val_list = [];
    int selected_index, font_size = 15, row_count = 6;
    float row_heigth = Unknown, curtmmode = tmmode; // sic
    bool show;
    Vector2 scrollViewVector;

    public Action<int>? onSelected;

    public void SetValues(string[] val_list) => SetValues(0, val_list);

    public void SetValues(int sel_index, string[] val_list) => (selected_index, this.val_list, show) = (sel_index, val_list, false);

    public void SetFontSize(int font_size) => (this.font_size, row_heigth) = (font_size, Unknown);

    public void SetRowCount(int row_count) => this.row_count = row_count;

    public string GetSelectedValue() => IsSelectedIndex() ? val_list[selected_index] : "";

    public bool IsSelectedIndex() => selected_index >= 0 && selected_index < val_list.Length;

    /// <returns>The height of the open list.</returns>
    public override float Draw(float startx, float starty, float width, float height)
    {
        (x, y, this.width, this.height) = (startx, starty, width, height);
        var style = GuiStyle.Label with { FontSize = font_size };
        if (row_heigth == Unknown) row_heigth = style.HeightFor(val_list.FirstOrDefault(""), width);
        if (Gui.Button(new(startx, starty, width, height), GetSelectedValue(), GuiStyle.Button with { FontSize = font_size })) Toggle();

        var open = OpenHeight();
        if (open <= 0f || !IsSelectedIndex()) return open;
        var list = new Area(startx, starty + height + delta_row, width, open);
        Gui.Layer(list, () => DrawList(list, style));
        return open;
    }

    public override void OnUpdate(float dtTime) => curtmmode = MathF.Min(curtmmode + dtTime, tmmode);

    void DrawList(Area place, GuiStyle style)
    {
        Gui.Box(place, "", GuiStyle.Box);
        var row = row_heigth + delta_row;
        scrollViewVector = Gui.BeginScroll(place, scrollViewVector, new(0f, 0f, width - Gui.BarWidth, row * val_list.Length), across: false);
        var chosen = -1;
        for (var i = 0; i < val_list.Length; i++)
        {
            var place_of_row = new Area(0f, row * i, width - Gui.BarWidth, row_heigth);
            if (Gui.Button(place_of_row, "")) chosen = i;
            Gui.Text(place_of_row, val_list[i], style);
        }
        Gui.EndScroll();
        if (chosen < 0) return;
        selected_index = chosen;
        Toggle();
        onSelected?.Invoke(chosen);
    }

    void Toggle() => (show, curtmmode) = (!show, 0f);

    float OpenHeight()
    {
        var share = Math.Clamp(curtmmode / tmmode, 0f, 1f);
        return (row_heigth + delta_row) * row_count * (show ? share : 1f - share);
    }
}
