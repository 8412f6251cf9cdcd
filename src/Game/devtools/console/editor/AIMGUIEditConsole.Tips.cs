/*
 * Draws the page on which a level's tips are edited. One tip is selected by index; Select loads
 * its numbers into one shared set of number fields, and each draw writes those fields back into
 * the tip. Code that changes a position or angle elsewhere must therefore select the tip again, or
 * the next draw puts the old numbers back. On the way to the field the tips pass through UIToData,
 * which takes them from the panels while these are open. Drags on the field come the other way,
 * through FollowLesson and Place.
 */
namespace AIMGUI;

/// <summary>The page of the level's lesson: what the cat says, where she points, and which cards belong to it.</summary>
public sealed partial class AIMGUIEditConsole
{
    const int TipsInRow = 6;

    readonly List<TipsViewInfo> tipsViewArr = [];
    readonly AIMGUILayoutFloatField bodyXFloatFld = Named("X"), bodyYFloatFld = Named("Y"), arrowXFloatFld = Named("X"),
        arrowYFloatFld = Named("Y"), arrowAngleFloatFld = Named("angle"), waitTimeFloatFld = Named("wait time"), noClickTimeFloatFld = Named("no click time");
    TipsEditorList? tipsPanels;
    int selectedTips = -1;
    Vector2 scrollTipsPos;

    TipsViewInfo? SelectedTip => selectedTips >= 0 && selectedTips < tipsViewArr.Count ? tipsViewArr[selectedTips] : null;

    static AIMGUILayoutFloatField Named(string label)
    {
        var field = new AIMGUILayoutFloatField();
        field.SetLabel(label);
        return field;
    }

    void DataToUI(GameTipsWrapData[] tips)
    {
        // An open list is a window of its own and would outlive its tip, so it is closed before
        // the tips are dropped.
        foreach (var tip in tipsViewArr) tip.CloseLists();
        tipsViewArr.Clear();
        tipsViewArr.AddRange(tips.Select(static tip => new TipsViewInfo(tip)));
        Select(0);
    }

    /// <summary>The tips with all their values, those of wide screens and second arrows included, in panels beside the field.</summary>
    void OpenTipsPanels()
    {
        if (tipsPanels.Exists())
        {
            tipsPanels.Close();
            return;
        }
        tipsPanels = TipsEditorList.Open(UIToData());
        // Closing hands the tips back to DataToUI, which rebuilds the list and selects the first
        // one.
        tipsPanels?.onClose = DataToUI;
    }

    // while the panels are open, their values count
    GameTipsWrapData[] UIToData() => tipsPanels.Exists() ? tipsPanels.GetTips() : [.. tipsViewArr.Select(static tip => tip.ToData())];

    /// <summary>The field gets its lesson only here: before it is shown, played or saved.</summary>
    void SetTipsDataToField()
    {
        FieldInfo?.SetEditorTipsData(UIToData());
    }

    public void AddTipsInfo()
    {
        tipsViewArr.Add(new(new()));
        Select(tipsViewArr.Count - 1);
    }

    void Select(int index)
    {
        // Comes before the index changes, because SelectedTip reads it: this is the tip that is
        // left.
        SelectedTip?.CloseLists();
        selectedTips = index;
        if (SelectedTip is not { data: var tip }) return;
        // DrawTip copies these fields into the selected tip on each draw. Without loading them
        // here, the tip would take over the position, angle and times of the one before.
        bodyXFloatFld.SetValue(tip.bpv.X);
        bodyYFloatFld.SetValue(tip.bpv.Y);
        arrowXFloatFld.SetValue(tip.a1pv.X);
        arrowYFloatFld.SetValue(tip.a1pv.Y);
        arrowAngleFloatFld.SetValue(tip.a1av);
        waitTimeFloatFld.SetValue(tip.at);
        noClickTimeFloatFld.SetValue(tip.nct);
    }

    void OnShowTips(int index)
    {
        Select(index);
        // The field must hold the present tips before it is told to show one by its index.
        SetTipsDataToField();
        FieldInfo?.EditorShowTips(index);
    }

    static void OnCloseTips() => FieldInfo?.EditorClearTipsView();

    /// <summary>The balloon was dragged on the field.</summary>
    public void SetTipsBaloonPos(float x, float y) => Place(tip => tip.bpv = new(x, y));

    public void SetTipsArrowPos(float x, float y) => Place(tip => tip.a1pv = new(x, y));

    /// <summary>
    /// Applies a place dragged on the field to the selected tip, whichever balloon or arrow was
    /// dragged, and stores the scale factor along with it. Without a selected tip it just logs an
    /// error.
    /// </summary>
    void Place(Action<GameTipsWrapData> place)
    {
        if (SelectedTip is not { data: var tip })
        {
            App.Log.Error($"can't get tips by index={selectedTips}");
            return;
        }
        place(tip);
        tip.sf = wndMgr.GetScaleFactor();
        // Selecting the same tip again reloads the number fields; otherwise the next DrawTip would
        // bring back the place from before the drag.
        Select(selectedTips);
    }

    /// <summary>Shows the new place of a balloon or arrow in the window while it is dragged on the field.</summary>
    void FollowLesson()
    {
        if (FieldInfo is not { } field) return;
        foreach (var baloon in field.AddViewTable<BaloonTipsView>().Items)
            if (baloon.is_drag && PlaceOf(baloon.tr) is { } place) SetTipsBaloonPos(place.X, place.Y);
        foreach (var arrow in field.AddViewTable<ArrowTipsView>().Items)
            if (arrow.is_drag && PlaceOf(arrow.tr) is { } place) SetTipsArrowPos(place.X, place.Y);

        static Vector2? PlaceOf(Node? tr) => tr.Exists() ? tr.Find("body")?.Rect?.AnchoredPosition : null;
    }

    void DrawTipsArea()
    {
        Gui.Space(5f);
        Gui.BeginRow();
        if (Gui.Button("Close")) OnCloseTips();
        if (Gui.Button("Add Tips")) AddTipsInfo();
        if (Gui.Button("All values", chosen: tipsPanels.Exists())) OpenTipsPanels();
        Gui.EndGroup();
        DrawDepthList();
        // Eight tips give two rows: from = 0 draws 1 to 6, from = 6 draws 7 and 8, because the
        // inner loop stops at the count.
        for (var from = 0; from < tipsViewArr.Count; from += TipsInRow)
        {
            Gui.BeginRow();
            for (var i = from; i < Math.Min(from + TipsInRow, tipsViewArr.Count); i++)
                if (Gui.Button($"{i + 1}", 35f, chosen: i == selectedTips)) Select(i);
            Gui.EndGroup();
        }
        if (SelectedTip is not { } tip) return;
        var step = 0;
        var remove = false;
        scrollTipsPos = Gui.BeginScroll(scrollTipsPos);
        Gui.BeginRow();
        if (Gui.Button("Show")) OnShowTips(selectedTips);
        if (Gui.Button("Up")) step = -1;
        if (Gui.Button("Down")) step = 1;
        if (Gui.Button("-")) remove = true;
        Gui.EndGroup();
        DrawTip(tip);
        DrawTipCards(tip);
        Gui.EndScrollColumn();

        // the list itself changes only when it has been drawn
        if (remove)
        {
            tip.CloseLists();
            tipsViewArr.Remove(tip);
            // Removing the last of three leaves index min(2, 1) = 1, the new last one. Removing
            // the only tip gives -1, so nothing is selected.
            Select(Math.Min(selectedTips, tipsViewArr.Count - 1));
        }
        else if (Swap(tipsViewArr, selectedTips, step)) Select(selectedTips + step);
    }

    void DrawTip(TipsViewInfo view)
    {
        var tip = view.data;
        Gui.Text($"scale: {ToText(tip.sf)}");
        Gui.BeginRow();
        tip.lk = DrawLabelTextArea("lockey", tip.lk, 90f, 45f);
        Flag("no close", ref tip.bcoe);
        Gui.EndGroup();
        Gui.BeginRow();
        Flag("sleep anim", ref tip.ase);
        Flag("close anim", ref tip.ace);
        Gui.EndGroup();

        Gui.Text("body:");
        Gui.BeginRow();
        tip.bpv = new(Number(bodyXFloatFld, 70f), Number(bodyYFloatFld, 70f));
        Gui.EndGroup();
        Named("anchor", view.body_anchor_drop);

        Gui.BeginRow();
        // Arrow, left hand and right hand exclude each other. With a1ev = 1, ticking "hand left"
        // gives hl1ev = 1 and sets a1ev and hr1ev to 0. Flag returns false when one is switched
        // off, so the others are then left alone.
        if (Flag("arrow:", ref tip.a1ev)) (tip.hl1ev, tip.hr1ev) = (0, 0);
        if (Flag("hand left:", ref tip.hl1ev)) (tip.a1ev, tip.hr1ev) = (0, 0);
        if (Flag("right:", ref tip.hr1ev)) (tip.a1ev, tip.hl1ev) = (0, 0);
        Gui.EndGroup();
        Gui.BeginRow();
        tip.a1pv = new(Number(arrowXFloatFld, 70f), Number(arrowYFloatFld, 70f));
        Gui.EndGroup();
        tip.a1av = Number(arrowAngleFloatFld, 60f, 45f);
        Named("anchor", view.arrow_anchor_drop);
        Named("button:", view.console_btn_drop);

        tip.at = Number(waitTimeFloatFld, 50f, 90f);
        tip.nct = Number(noClickTimeFloatFld, 50f, 90f);
        Flag("default click", ref tip.dc);
    }

    void DrawTipCards(TipsViewInfo tip)
    {
        Gui.Text("card's:");
        Flag("add achain card", ref tip.data.acc);
        Flag("no change depth card", ref tip.data.ndc);
        if (Gui.Button("Add Card")) AddCards(tip);

        // Presses are kept until the loop is over, so that no card moves or vanishes while the
        // rows are drawn. A row of -1 means that nothing was pressed.
        var (row, step, remove) = (-1, 0, false);
        // Each card takes 29, with 8 to spare: three cards need 95. Five need 153, which stays the
        // height for six and more, and these scroll.
        if (tip.cards.Count > 0) tip.cards_scroll_tips_pos = Gui.BeginScroll(tip.cards_scroll_tips_pos, tip.cards.Count < 6 ? 29f * tip.cards.Count + 8f : 153f);
        for (var i = 0; i < tip.cards.Count; i++)
        {
            var card = tip.cards[i];
            Gui.BeginRow();
            var text = Gui.Field($"{card.id}", 40f);
            if (int.TryParse(text, out var id)) card.id = id;
            Flag("", ref card.ar);
            if (Gui.Button("↑", 22f)) (row, step) = (i, -1);
            if (Gui.Button("↓", 22f)) (row, step) = (i, 1);
            if (Gui.Button("Select", 52f)) MarkCards([card.id]);
            if (Gui.Button("-", 22f)) (row, remove) = (i, true);
            Gui.EndGroup();
        }
        if (tip.cards.Count > 0) Gui.EndScrollColumn();
        if (remove) tip.cards.RemoveAt(row);
        else if (row >= 0) Swap(tip.cards, row, step);
    }

    static void AddCards(TipsViewInfo tip)
    {
        // With no card selected on the field, an entry is added whose id can be typed in.
        // Otherwise the selected cards are added, except those whose id is listed already.
        if (FieldInfo is not { } field || !field.IsSelectedCard())
        {
            tip.cards.Add(new() { ar = 1 });
            return;
        }
        foreach (var card in field.GetSelectedCards().Items)
            if (!tip.cards.Exists(known => known.id == card.card_id)) tip.cards.Add(new() { id = card.card_id, ar = 1 });
    }

    /// <summary>
    /// Exchanges the entry at index with the one a step away and tells whether it did. The index
    /// must be valid; a target outside the list is refused, so -1 at the first entry changes
    /// nothing.
    /// </summary>
    static bool Swap<T>(List<T> list, int index, int step)
    {
        var other = index + step;
        if (step == 0 || other < 0 || other >= list.Count) return false;
        (list[index], list[other]) = (list[other], list[index]);
        return true;
    }

    /// <returns>true when it was just switched on.</returns>
    static bool Flag(string label, ref int value)
    {
        var on = DrawLabelToggleArea(label, value != 0);
        var changed = on != (value != 0);
        // Anything but 0 counts as on and is kept until the toggle changes: 2 stays 2 while
        // untouched, becomes 0 when switched off and 1 when switched on again.
        value = changed ? on ? 1 : 0 : value;
        return changed && on;
    }

    static float Number(AIMGUILayoutFloatField field, float textWidth, float labelWidth = 20f) => field.Draw(textWidth, labelWidth);

    static void Named(string label, AIMGUILayoutDropDown list)
    {
        Gui.BeginRow();
        Gui.Text(label, 55f);
        list.Draw();
        Gui.EndGroup();
    }
}
