namespace AIMGUI;

/// <summary>A button that opens a list of values over the other windows.</summary>
public sealed class AIMGUILayoutDropDown
{
    const float RowHeight = 29f;

    int selectedIndex;
    string[] valList = [];
    Area mainRect, dropdownRect;
    AIMGUIDropDownListWnd? listWnd;

    public int row_count = 6;
    public Action<int>? onSelected;
    public Action<bool>? onShowList;

    static Gui Gui => AIMGUIManager.Gui;

    public void SetValues(string[] valList) => SetValues(0, valList);

    public void SetValues(int selIndex, string[] valList)
    {
        CloseDropDownList();
        (selectedIndex, this.valList) = (selIndex, valList);
    }

    public void SetSelectedIndex(int selIndex) => selectedIndex = selIndex;

    public int GetSelectedIndex() => selectedIndex;

    public string GetSelectedValue() => IsSelectedIndex() ? valList[selectedIndex] : "";

    public bool IsSelectedIndex() => selectedIndex >= 0 && selectedIndex < valList.Length;

    /// <param name="width">0 = what is left in its row.</param>
    public void Draw(float width = 0f)
    {
        if (Gui.Button(GetSelectedValue(), width)) OnShow(listWnd is null);
        if (!Gui.IsMeasuring) mainRect = Gui.LastOnScreen;
        listWnd?.base_rect = dropdownRect = GetRect();
    }

    /// <summary>Right below the button, or above it where the screen ends.</summary>
    Area GetRect()
    {
        var height = RowHeight * row_count;
        var below = mainRect.Y + mainRect.Height;
        return new(mainRect.X, below + height > AIMGUIManager.PlainScreen.Y ? mainRect.Y - height : below, mainRect.Width, height);
    }

    public void OnShow(bool show)
    {
        onShowList?.Invoke(show);
        CloseDropDownList();
        if (!show) return;
        listWnd = AIMGUIManager.Instance.AddWindow<AIMGUIDropDownListWnd>();
        listWnd.SetValues(dropdownRect = GetRect(), valList, selectedIndex, chosen =>
        {
            OnShow(false);
            if (chosen is not { } index) return; // the click may have chosen another card already
            selectedIndex = index;
            onSelected?.Invoke(index);
        });
    }

    public void CloseDropDownList()
    {
        if (listWnd is null) return;
        AIMGUIManager.Instance.RemoveWindow(listWnd);
        listWnd = null;
    }

    /// <param name="y">From the lower edge of the screen, as touches are.</param>
    public bool IsHoverRect(float x, float y) =>
        listWnd is not null && dropdownRect.Contains(new Vector2(x, App.Screen.Height - y) / AIMGUIManager.PlainScale);
}

/// <summary>The list that such a button opens. A click beside it closes it and changes nothing.</summary>
public sealed class AIMGUIDropDownListWnd : AIMGUIBaseWindow<AIMGUIDropDownListWnd>
{
    const float ButtonHeight = 29f; // of the owner, right above

    static readonly GuiStyle wndStyle = GuiStyle.Box with { Face = .2f };

    string[] valList = [];
    int selectedIndex;
    Action<int?>? onSelected;
    Vector2 scrollViewPos;
    bool initPos = true;

    public void SetValues(Area rect, string[] valList, int selectedIndex, Action<int?> onSelected)
    {
        (base_rect, this.valList, this.selectedIndex, this.onSelected) = (rect, valList, selectedIndex, onSelected);
        (scaled, in_list, enabled) = (false, false, true);
    }

    public override void CreateRect() => style = wndStyle;

    public override void WindowDraw(int windowId)
    {
        if (initPos && valList.Length > 0) (scrollViewPos, initPos) = (new(0f, 25f * selectedIndex), false); // the chosen row comes first
        int? chosen = null;
        scrollViewPos = Gui.BeginScroll(scrollViewPos);
        for (var i = 0; i < valList.Length; i++)
            if (Gui.Button(valList[i], chosen: i == selectedIndex)) chosen = i;
        Gui.EndScrollColumn();
        if (chosen is not null || !Gui.IsMeasuring && Gui.IsPressedNow && !IsMouseHover(Gui.Pointer / AIMGUIManager.PlainScale)) onSelected?.Invoke(chosen);
    }

    bool IsMouseHover(Vector2 mouse) =>
        (base_rect with { Y = base_rect.Y - ButtonHeight, Height = base_rect.Height + ButtonHeight }).Contains(mouse);
}
