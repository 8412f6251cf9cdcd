/*
 * Draws the console's start window, whose three tabs switch containers on and off, open one window
 * or run an action. AIMGUIManager calls Draw when the console is drawn and OnUpdate once a frame;
 * the tabs read the manager's live lists anew each time, so nothing here has to be told of
 * additions. A click on a window or an action is only noted while its list is drawn, and carried
 * out after the scroll view has ended. The actions' tab also shrinks a pressed button, with timers
 * that drawing starts and OnUpdate advances.
 */
namespace AIMGUI;

/// <summary>The way to everything else: panels beside the game, windows and actions.</summary>
public sealed class AIMGUIMainWindow : IAIMGUIMainWindow
{
    const float PressTime = .35f, PressSize = .85f; // seconds; share of its size that a pressed button begins with

    static readonly string[] toolbars = ["Containers", "Windows", "Actions"];

    record struct BtnActScaleInfo(int index, float tmmove, float curtmmove);

    /// <summary>
    /// The -1 equals no tab, so the first draw counts as a change of tab.
    /// </summary>
    int toolbarIndex, oldToolbarIndex = -1;
    Vector2 containersScrollPosition;
    BtnActScaleInfo[] actScaleArr = [];

    public bool enabled { get; set; }
    public string name => "Main Window";

    /// <summary>
    /// Throws while the console is closed, so only drawing code may read it.
    /// </summary>
    static Gui Gui => AIMGUIManager.Gui;
    static AIMGUIManager Manager => AIMGUIManager.Instance;

    public static int GetDeffaultFontSize() => 18; // sic

    static GuiStyle Style { get; } = GuiStyle.Button with { FontSize = GetDeffaultFontSize() };

    static GuiStyle GetLabelStyle() => GuiStyle.Toggle with { FontSize = GetDeffaultFontSize() };

    public void Draw()
    {
        var rect = App.Screen.Width > App.Screen.Height ? new Area(5f, 20f, 808f, 420f) : new(5f, 20f, 450f, 778f);
        Gui.Layer(rect, () => DrawBody(rect));
    }

    void DrawBody(Area rect)
    {
        Gui.Box(rect, name, GuiStyle.Box with { FontSize = 15f });
        if (Gui.Button(new(rect.Width - 40f, 25f, 40f, 40f), "X")) enabled = false;
        toolbarIndex = Gui.Toolbar(new(10f, 70f, rect.Width - 10f, 40f), toolbarIndex, toolbars, Style);
        if (toolbarIndex != oldToolbarIndex) containersScrollPosition = default;
        switch (toolbarIndex)
        {
            case 0: ViewContainerGrid(rect, 95f); break;
            case 1: ViewWndGrid(rect, 95f); break;
            case 2: ViewActGrid(rect, 95f); break;
        }
        oldToolbarIndex = toolbarIndex;
    }

    float ViewContainerGrid(Area rect, float top)
    {
        Manager.show_container_close_btn = Gui.Toggle(new(10f, top + 20f, rect.Width - 10f, 40f), Manager.show_container_close_btn, "Enable Close Btn", GetLabelStyle());
        var containers = Manager.GetContainers();
        BeginList(new(10f, top + 65f, rect.Width - 10f, rect.Height - 150f), 42f * containers.Count + 10f);
        for (var i = 0; i < containers.Count; i++)
            containers[i].enabled = Gui.Toggle(new(2f, 42f * i, rect.Width - 25f, 40f), containers[i].enabled, containers[i].name, GetLabelStyle());
        Gui.EndScroll();
        return 42f * containers.Count;
    }

    float ViewWndGrid(Area rect, float top)
    {
        var windows = Manager.GetWindows();
        BeginList(new(10f, top + 25f, rect.Width - 10f, rect.Height - 110f), 62f * windows.Count + 10f);
        // The row counts drawn buttons and leaves no gap for an unlisted window, while chosen
        // keeps the index in the whole list, which EnableWindowByIndex expects: with only window 1
        // unlisted, window 2 stands at 62 but is opened as 2.
        var (row, chosen) = (0, -1);
        for (var i = 0; i < windows.Count; i++)
            if (windows[i].in_list && Gui.Button(new(2f, 62f * row++, rect.Width - 30f, 60f), windows[i].name, Style)) chosen = i;
        Gui.EndScroll();
        if (chosen >= 0) Manager.EnableWindowByIndex(chosen);
        return 62f * row;
    }

    float ViewActGrid(Area rect, float top)
    {
        var actions = Manager.GetActions();
        // Rebuilt when actions outnumber the entries. New entries start as 0 of 0 seconds, which
        // is full size, so a press animation under way ends here.
        if (actScaleArr.Length < actions.Count) actScaleArr = [.. actions.Select(static (_, i) => new BtnActScaleInfo(i, 0f, 0f))];
        BeginList(new(10f, top + 25f, rect.Width - 10f, rect.Height - 110f), 62f * actions.Count + 10f);
        Action? chosen = null;
        for (var i = 0; i < actions.Count; i++)
        {
            var size = new Vector2(rect.Width - 30f, 60f);
            // Half of the lost size goes to each side, so the button shrinks about its centre: one
            // of 420 at .85 is 357 wide and begins at 33.5 instead of 2.
            var corner = new Vector2(2f, 62f * i) + size * (1f - GetBtnActiveScale(i)) / 2f;
            size *= GetBtnActiveScale(i);
            if (!Gui.Button(new(corner.X, corner.Y, size.X, size.Y), actions[i].name, Style)) continue;
            chosen = actions[i].onAction;
            SetBtnActiveScale(i);
        }
        Gui.EndScroll();
        chosen?.Invoke();
        return 62f * actions.Count;
    }

    void BeginList(in Area place, float height) =>
        containersScrollPosition = Gui.BeginScroll(place, containersScrollPosition, new(0f, 0f, 0f, height), across: false);

    float GetBtnActiveScale(int index)
    {
        if (index >= actScaleArr.Length) return 1f;
        var info = actScaleArr[index];
        // At rest both times are 0, and the first branch keeps that from being a division by zero.
        // Halfway, at .175 of .35 seconds, the share is .85 + .15 / 2 = .925.
        return info.curtmmove >= info.tmmove ? 1f : PressSize + (1f - PressSize) * info.curtmmove / info.tmmove;
    }

    void SetBtnActiveScale(int index)
    {
        if (index < actScaleArr.Length) (actScaleArr[index].tmmove, actScaleArr[index].curtmmove) = (PressTime, 0f);
    }

    public void OnUpdate(float dtTime)
    {
        for (var i = 0; i < actScaleArr.Length; i++)
            if (actScaleArr[i].curtmmove < actScaleArr[i].tmmove) actScaleArr[i].curtmmove += dtTime;
    }
}
