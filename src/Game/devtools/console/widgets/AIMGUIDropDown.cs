/*
 * Shows a button and lets its list grow and shrink below it over a short time. A click on the
 * button or on a value goes through Toggle, which flips show and restarts the clock. OnUpdate
 * advances the clock, and OpenHeight turns it into the height that Draw uses and returns.
 */
namespace AIMGUI;

/// <summary>A button whose list of values slides open below it.</summary>
public sealed class AIMGUIDropDown : AIMGUIWidget
{
    const float TmMode = .15f; // seconds
    const float DeltaRow = 2f, Unknown = -1f;

    string[] valList = [];
    int selectedIndex, fontSize = 15, rowCount = 6;
    /// <summary>
    /// Starting at the full time means that no movement is under way; with show false that gives a
    /// height of 0.
    /// </summary>
    float rowHeight = Unknown, curTmMode = TmMode;
    bool show;
    Vector2 scrollViewVector;

    public Action<int>? onSelected;

    public void SetValues(string[] valList) => SetValues(0, valList);

    public void SetValues(int selIndex, string[] valList) => (selectedIndex, this.valList, show) = (selIndex, valList, false);

    public void SetFontSize(int fontSize) => (this.fontSize, rowHeight) = (fontSize, Unknown);

    public void SetRowCount(int rowCount) => this.rowCount = rowCount;

    public string GetSelectedValue() => IsSelectedIndex() ? valList[selectedIndex] : "";

    public bool IsSelectedIndex() => selectedIndex >= 0 && selectedIndex < valList.Length;

    /// <returns>The height of the open list.</returns>
    public override float Draw(float startX, float startY, float width, float height)
    {
        (x, y, this.width, this.height) = (startX, startY, width, height);
        var style = GuiStyle.Label with { FontSize = fontSize };
        // Measured once from the first value and then used for each row; SetFontSize sets it back
        // to Unknown to have it measured again.
        if (rowHeight == Unknown) rowHeight = style.HeightFor(valList.FirstOrDefault(""), width);
        if (Gui.Button(new(startX, startY, width, height), GetSelectedValue(), GuiStyle.Button with { FontSize = fontSize })) Toggle();

        var open = OpenHeight();
        if (open <= 0f || !IsSelectedIndex()) return open;
        var list = new Area(startX, startY + height + DeltaRow, width, open);
        Gui.Layer(list, () => DrawList(list, style));
        return open;
    }

    public override void OnUpdate(float dtTime) => curTmMode = MathF.Min(curTmMode + dtTime, TmMode);

    void DrawList(Area place, GuiStyle style)
    {
        Gui.Box(place, "", GuiStyle.Box);
        var row = rowHeight + DeltaRow;
        scrollViewVector = Gui.BeginScroll(place, scrollViewVector, new(0f, 0f, width - Gui.BarWidth, row * valList.Length), across: false);
        var chosen = -1;
        for (var i = 0; i < valList.Length; i++)
        {
            var placeOfRow = new Area(0f, row * i, width - Gui.BarWidth, rowHeight);
            if (Gui.Button(placeOfRow, "")) chosen = i;
            Gui.Text(placeOfRow, valList[i], style);
        }
        Gui.EndScroll();
        // The choice is handled after the scrolled part is closed, and the handler comes last, so
        // that it finds the new value selected.
        if (chosen < 0) return;
        selectedIndex = chosen;
        Toggle();
        onSelected?.Invoke(chosen);
    }

    void Toggle() => (show, curTmMode) = (!show, 0f);

    float OpenHeight()
    {
        // With rows of 20 and a rowCount of 6 the full height is 22 * 6 = 132. Halfway, at 0.075
        // s, it is 66 either way; 0.05 s into closing it is still 88.
        var share = Math.Clamp(curTmMode / TmMode, 0f, 1f);
        return (rowHeight + DeltaRow) * rowCount * (show ? share : 1f - share);
    }
}
