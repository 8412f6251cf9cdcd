namespace AIMGUI;

/// <summary>The page of the level's lesson: what the cat says, where she points, and which cards belong to it.</summary>
public sealed partial class AIMGUIEditConsole
{
    const int TipsInRow = 6;

    readonly List<TipsViewInfo> tips_view_arr = [];
    readonly AIMGUILayoutFloatField body_x_float_fld = Named("X"), body_y_float_fld = Named("Y"), arrow_x_float_fld = Named("X"),
        arrow_y_float_fld = Named("Y"), arrow_angle_float_fld = Named("angle"), wait_time_float_fld = Named("wait time"), no_click_time_float_fld = Named("no click time");
    TipsEditorList? tips_panels;
    int selected_tips = -1;
    Vector2 scroll_tips_pos;

    TipsViewInfo? SelectedTip => selected_tips >= 0 && selected_tips < tips_view_arr.Count ? tips_view_arr[selected_tips] : null;

    static AIMGUILayoutFloatField Named(string label)
    {
        var field = new AIMGUILayoutFloatField();
        field.SetLabel(label);
        return field;
    }

    void DataToUI(GameTipsWrapData[] tips)
    {
        foreach (var tip in tips_view_arr) tip.CloseLists();
        tips_view_arr.Clear();
        tips_view_arr.AddRange(tips.Select(static tip => new TipsViewInfo(tip)));
        Select(0);
    }

    /// <summary>The tips with all their values, those of wide screens and second arrows included, in panels beside the field.</summary>
    void OpenTipsPanels()
    {
        if (tips_panels.Exists())
        {
            tips_panels.Close();
            return;
        }
        tips_panels = TipsEditorList.Open(UIToData());
        tips_panels?.onClose = DataToUI;
    }

    // while the panels are open, they have the last word
    GameTipsWrapData[] UIToData() => tips_panels.Exists() ? tips_panels.GetTips() : [.. tips_view_arr.Select(static tip => tip.ToData())];

    /// <summary>The field gets its lesson only here: before it is shown, played or saved.</summary>
    void SetTipsDataToField()
    {
        fieldinfo?.SetEditorTipsData(UIToData());
    }

    public void AddTipsInfo()
    {
        tips_view_arr.Add(new(new()));
        Select(tips_view_arr.Count - 1);
    }

    void Select(int index)
    {
        SelectedTip?.CloseLists();
        selected_tips = index;
        if (SelectedTip is not { data: var tip }) return;
        body_x_float_fld.SetValue(tip.bpv.X);
        body_y_float_fld.SetValue(tip.bpv.Y);
        arrow_x_float_fld.SetValue(tip.a1pv.X);
        arrow_y_float_fld.SetValue(tip.a1pv.Y);
        arrow_angle_float_fld.SetValue(tip.a1av);
        wait_time_float_fld.SetValue(tip.at);
        no_click_time_float_fld.SetValue(tip.nct);
    }

    void OnShowTips(int index)
    {
        Select(index);
        SetTipsDataToField();
        fieldinfo?.EditorShowTips(index);
    }

    static void OnCloseTips() => fieldinfo?.EditorClearTipsView();

    /// <summary>The balloon was dragged on the field.</summary>
    public void SetTipsBaloonPos(float x, float y) => Place(tip => tip.bpv = new(x, y));

    public void SetTipsArrowPos(float x, float y) => Place(tip => tip.a1pv = new(x, y));

    void Place(Action<GameTipsWrapData> place)
    {
        if (SelectedTip is not { data: var tip })
        {
            App.Log.Error($"can't get tips by index={selected_tips}");
            return;
        }
        place(tip);
        tip.sf = wndMgr.GetScaleFactor();
        Select(selected_tips);
    }

    /// <summary>What is dragged on the field has its new place in the window at once.</summary>
    void FollowLesson()
    {
        if (fieldinfo is not { } field) return;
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
        if (Gui.Button("All values", chosen: tips_panels.Exists())) OpenTipsPanels();
        Gui.EndGroup();
        DrawDepthList();
        for (var from = 0; from < tips_view_arr.Count; from += TipsInRow)
        {
            Gui.BeginRow();
            for (var i = from; i < Math.Min(from + TipsInRow, tips_view_arr.Count); i++)
                if (Gui.Button($"{i + 1}", 35f, chosen: i == selected_tips)) Select(i);
            Gui.EndGroup();
        }
        if (SelectedTip is not { } tip) return;
        var step = 0;
        var remove = false;
        scroll_tips_pos = Gui.BeginScroll(scroll_tips_pos);
        Gui.BeginRow();
        if (Gui.Button("Show")) OnShowTips(selected_tips);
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
            tips_view_arr.Remove(tip);
            Select(Math.Min(selected_tips, tips_view_arr.Count - 1));
        }
        else if (Swap(tips_view_arr, selected_tips, step)) Select(selected_tips + step);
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
        tip.bpv = new(Number(body_x_float_fld, 70f), Number(body_y_float_fld, 70f));
        Gui.EndGroup();
        Named("anchor", view.body_anchor_drop);

        Gui.BeginRow();
        if (Flag("arrow:", ref tip.a1ev)) (tip.hl1ev, tip.hr1ev) = (0, 0);
        if (Flag("hand left:", ref tip.hl1ev)) (tip.a1ev, tip.hr1ev) = (0, 0);
        if (Flag("right:", ref tip.hr1ev)) (tip.a1ev, tip.hl1ev) = (0, 0);
        Gui.EndGroup();
        Gui.BeginRow();
        tip.a1pv = new(Number(arrow_x_float_fld, 70f), Number(arrow_y_float_fld, 70f));
        Gui.EndGroup();
        tip.a1av = Number(arrow_angle_float_fld, 60f, 45f);
        Named("anchor", view.arrow_anchor_drop);
        Named("button:", view.console_btn_drop);

        tip.at = Number(wait_time_float_fld, 50f, 90f);
        tip.nct = Number(no_click_time_float_fld, 50f, 90f);
        Flag("default click", ref tip.dc);
    }

    void DrawTipCards(TipsViewInfo tip)
    {
        Gui.Text("card's:");
        Flag("add achain card", ref tip.data.acc);
        Flag("no change depth card", ref tip.data.ndc);
        if (Gui.Button("Add Card")) AddCards(tip);

        var (row, step, remove) = (-1, 0, false);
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
        if (fieldinfo is not { } field || !field.IsSelectedCard())
        {
            tip.cards.Add(new() { ar = 1 });
            return;
        }
        foreach (var card in field.GetSelectedCards().Items)
            if (!tip.cards.Exists(known => known.id == card.card_id)) tip.cards.Add(new() { id = card.card_id, ar = 1 });
    }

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
        value = changed ? on ? 1 : 0 : value;
        return changed && on;
    }

    static float Number(AIMGUILayoutFloatField field, float text_width, float label_width = 20f) => field.Draw(text_width, label_width);

    static void Named(string label, AIMGUILayoutDropDown list)
    {
        Gui.BeginRow();
        Gui.Text(label, 55f);
        list.Draw();
        Gui.EndGroup();
    }
}
