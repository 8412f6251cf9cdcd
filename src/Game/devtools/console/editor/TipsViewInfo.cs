/*
 * Holds one tip in editable form, from loading to handing back. The constructor copies the tip and
 * its cards, the three drop-down lists write straight into the copy, and ToData joins it with the
 * edited cards. The cards inside data stay those that were loaded, so the cards list is the one to
 * change and read.
 */
namespace AIMGUI;

/// <summary>A lesson's tip while it is edited. What the editor doesn't show stays as it was loaded.</summary>
public sealed class TipsViewInfo
{
    public static readonly WndElAnchor[] anchors =
        [WndElAnchor.none, WndElAnchor.center, WndElAnchor.top, WndElAnchor.bottom, WndElAnchor.left, WndElAnchor.right, WndElAnchor.field_bottom];
    public static readonly TipsGCBtnType[] buttons = Enum.GetValues<TipsGCBtnType>();

    public readonly GameTipsWrapData data;
    public readonly List<CellTipsData> cards;
    public readonly AIMGUILayoutDropDown body_anchor_drop, arrow_anchor_drop, console_btn_drop;
    public Vector2 cards_scroll_tips_pos;

    public TipsViewInfo(GameTipsWrapData data)
    {
        this.data = data.WithCards(data.cls); // the field may still show the other one
        cards = [.. data.cls.Select(static card => new CellTipsData { id = card.id, ar = card.ar })];
        // The lambda needs this.data: the plain name is the constructor's parameter, the tip that
        // was passed in and must not change.
        body_anchor_drop = List(anchors, this.data.banv, value => this.data.banv = value);
        arrow_anchor_drop = List(anchors, this.data.a1anv, value => this.data.a1anv = value);
        console_btn_drop = List(buttons, this.data.gcb, value => this.data.gcb = value);
    }

    public GameTipsWrapData ToData() => data.WithCards([.. cards.Select(static card => new CellTipsData { id = card.id, ar = card.ar })]);

    public void CloseLists()
    {
        foreach (var list in (ReadOnlySpan<AIMGUILayoutDropDown>)[body_anchor_drop, arrow_anchor_drop, console_btn_drop]) list.CloseDropDownList();
    }

    static AIMGUILayoutDropDown List<T>(T[] values, T chosen, Action<T> onSelected) where T : struct, Enum
    {
        var list = new AIMGUILayoutDropDown { row_count = 4, onSelected = index => onSelected(values[index]) };
        // A value missing from the array gives index -1: the button stays blank and the tip keeps
        // its value until another is chosen.
        list.SetValues(Array.IndexOf(values, chosen), Array.ConvertAll(values, static value => value.ToString()));
        return list;
    }
}
