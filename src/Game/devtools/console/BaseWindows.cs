namespace AIMGUI;

/// <summary>What both kinds of windows share.</summary>
public abstract class AIMGUIWindowParts : IAIMGUIWindow
{
    protected readonly List<AIMGUIWidget> widgets = [];
    public Area base_rect;

    public int id { get; set; }
    public bool enabled { get; set; }
    public bool scaled { get; set; } = true;
    public bool in_list { get; set; } = true;
    public string name { get; set; } = "";

    protected static Gui Gui => AIMGUIManager.Gui;

    /// <summary>The reference canvas without its margins.</summary>
    protected static Area WholeCanvas => App.Screen.Width > App.Screen.Height ? new(5f, 20f, 808f, 420f) : new(5f, 20f, 450f, 778f);

    public void AddWidget(AIMGUIWidget widget) => widgets.Add(widget);

    public void RemoveWidget(AIMGUIWidget widget) => widgets.Remove(widget);

    /// <summary>Once, when all fields of the window have their first values.</summary>
    public virtual void OnWndInit() { }

    public abstract void Draw();

    public virtual void OnUpdate(float dtTime)
    {
        if (!enabled) return;
        foreach (var widget in widgets) widget.OnUpdate(dtTime);
    }

    public virtual void OnOpenFromMain() { }
}

/// <summary>A window at a fixed place of the canvas.</summary>
public abstract class AIMGUIBaseBox<T> : AIMGUIWindowParts where T : AIMGUIBaseBox<T>
{
    protected const int HeaderHeight = 35;

    Action<T>? onOpen;

    protected AIMGUIBaseBox() => OnWndInit();

    protected AIMGUIBaseBox(string name, Action<T>? onOpen) : this() => SetParams(name, onOpen);

    public void SetParams(string name, Action<T>? onOpen) => (this.name, this.onOpen) = (name, onOpen);

    public override void OnOpenFromMain() => onOpen?.Invoke((T)this);

    public sealed override void Draw()
    {
        base_rect = WholeCanvas;
        Gui.Layer(base_rect, DrawBody);
    }

    protected abstract void DrawBody();

    /// <returns>Its height; the window's own things begin below it.</returns>
    public int DrawHeader()
    {
        Gui.Box(base_rect, name, TitleStyle);
        if (Gui.Button(new(base_rect.X + base_rect.Width - 35f, base_rect.Y + 5f, 30f, 30f), "X")) enabled = false;
        return HeaderHeight;
    }

    protected static GuiStyle TitleStyle { get; } = GuiStyle.Box with { FontSize = 15f };
}

/// <summary>A window that can be moved and lays out its own parts.</summary>
public abstract class AIMGUIBaseWindow<T> : AIMGUIWindowParts where T : AIMGUIBaseWindow<T>
{
    Action<T>? onOpen;
    int rectInitWidth, rectInitHeight;
    public GuiStyle style = GuiStyle.Box;

    protected AIMGUIBaseWindow() => OnWndInit();

    protected AIMGUIBaseWindow(string name, Action<T>? onOpen) : this() => SetParams(name, onOpen);

    public void SetParams(string name, Action<T>? onOpen) => (this.name, this.onOpen) = (name, onOpen);

    public override void OnOpenFromMain() => onOpen?.Invoke((T)this);

    public virtual void CreateRect()
    {
        if (!IsNewScreen()) return;
        base_rect = WholeCanvas;
        style = GuiStyle.Box;
    }

    /// <summary>Once for each size of the screen.</summary>
    protected bool IsNewScreen()
    {
        var size = (App.Screen.Width, App.Screen.Height);
        if (size == (rectInitWidth, rectInitHeight)) return false;
        (rectInitWidth, rectInitHeight) = size;
        return true;
    }

    public sealed override void Draw()
    {
        CreateRect();
        var before = base_rect;
        var moved = Gui.Window(id, before, name, () => WindowDraw(id), style);
        if (base_rect == before) base_rect = moved; // unless its own content has given it another place
    }

    public virtual void WindowDraw(int windowId) { }
}
