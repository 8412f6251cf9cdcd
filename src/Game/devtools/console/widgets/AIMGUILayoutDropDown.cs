namespace AIMGUI;

/// <summary>A button that opens a list of values over the other windows.</summary>
public sealed class AIMGUILayoutDropDown
{
    const float RowHeight = 29f;

    int selected_index;
    string[] val_list = [];
    Area main_rect, dropdown_rect;
    AIMGUIDropDownListWnd? list_wnd;

    public int row_count = 6;
    public Action<int>? onSelected;
    public Action<bool>? onShowList;

    static Gui Gui => AIMGUIManager.Gui;

    public void SetValues(string[] val_list) => SetValues(0, val_list);

    public void SetValues(int sel_index, string[] val_list)
    {
        CloseDropDownList();
        (selected_index, this.val_list) = (sel_index, val_list);
    }

    public void SetSelectedIndex(int sel_index) => selected_index = sel_index;

    public int GetSelectedIndex() => selected_index;

    public string GetSelectedValue() => IsSelectedIndex() ? val_list[selected_index] : "";

    public bool IsSelectedIndex() => selected_index >= 0 && selected_index < val_list.Length;

    /// <param name="width">0 = what is left in its row.</param>
    public void Draw(float width = 0f)
    {
        if (Gui.Button(GetSelectedValue(), width)) OnShow(list_wnd is null);
        if (!Gui.IsMeasuring) main_rect = Gui.LastOnScreen;
        list_wnd?.base_rect = dropdown_rect = GetRect();
    }

    /// <summary>Right below the button, or above it where the screen ends.</summary>
    Area GetRect()
    {
        var height = RowHeight * row_count;
        var below = main_rect.Y + main_rect.Height;
        return new(main_rect.X, below + height > AIMGUIManager.PlainScreen.Y ? main_rect.Y - height : below, main_rect.Width, height);
    }

    public void OnShow(bool show)
    {
        onShowList?.Invoke(show);
        CloseDropDownList();
        if (!show) return;
        list_wnd = AIMGUIManager.Instance.AddWindow<AIMGUIDropDownListWnd>();
        list_wnd.SetValues(dropdown_rect = GetRect(), val_list, selected_index, chosen =>
        {
            OnShow(false);
            if (chosen is not { } index) return; // the click may have chosen another card already
            selected_index = index;
            onSelected?.Invoke(index);
        });
    }

    public void CloseDropDownList()
    {
        if (list_wnd is null) return;
        AIMGUIManager.Instance.RemoveWindow(list_wnd);
        list_wnd = null;
    }

    /// <param name="y">From the lower edge of the screen, as touches are.</param>
    public bool IsHoverRect(float x, float y) =>
        list_wnd is not null && dropdown_rect.Contains(new Vector2(x, App.Screen.Height - y) / AIMGUIManager.PlainScale);
}

/// <summary>The list that such a button opens. A click beside it closes it and changes nothing.</summary>
public sealed class AIMGUIDropDownListWnd : AIMGUIBaseWindow<AIMGUIDropDownListWnd>
{
    const float ButtonHeight = 29f; // of the owner, right above

    static readonly GuiStyle wnd_style = GuiStyle.Box with { Face = .2f };

    string[] val_list = [];
    int selected_index;
    Action<int?>? onSelected;
    Vector2 scroll_view_pos;
    bool init_pos = true;

    public void SetValues(Area rect, string[] val_list, int selected_index, Action<int?> onSelected)
    {
        (base_rect, this.val_list, this.selected_index, this.onSelected) = (rect, val_list, selected_index, onSelected);
        (scaled, in_list, enabled) = (false, false, true);
    }

    public override void CreateRect() => style = wnd_style;

    public override void WindowDraw(int window_id)
    {
        if (init_pos && val_list.Length > 0) (scroll_view_pos, init_pos) = (new(0f, 25f * selected_index), false); // the chosen row comes first
        int? chosen = null;
        scroll_view_pos = Gui.BeginScroll(scroll_view_pos);
        for (var i = 0; i < val_list.Length; i++)
            if (Gui.Button(val_list[i], chosen: i == selected_index)) chosen = i;
        Gui.EndScrollColumn();
        if (chosen is not null || !Gui.IsMeasuring && Gui.IsPressedNow && !IsMouseHover(Gui.Pointer / AIMGUIManager.PlainScale)) onSelected?.Invoke(chosen);
    }

    bool IsMouseHover(Vector2 mouse) =>
        (base_rect with { Y = base_rect.Y - ButtonHeight, Height = base_rect.Height + ButtonHeight }).Contains(mouse);
}
