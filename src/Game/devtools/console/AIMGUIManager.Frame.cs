namespace AIMGUI;

/// <summary>The frame of the open console. Closed, it has no surface to draw on and isn't called.</summary>
public sealed partial class AIMGUIManager : IUpdate
{
    public const int width = 460, height = 818; // the reference canvas of an upright screen

    const float TapWay = 50f; // pixels; a longer way is a drag
    const int ContainerGap = 4;
    const float HoldEnd = .3f; // seconds in which the veil over a held game fades

    static readonly Color backgroundColour = Color.Black, fontColour = Color.White;

    Gui? gui;
    Vector2 startMousePos, lastMousePos;
    bool isScroll, isActiveInput, showIsActiveInput, hideIsActiveInput;
    float tmHide;
    int svWidth, svHeight;

    /// <summary>Pixels for each unit of windows that aren't fitted to the reference canvas: more than one on a fine screen.</summary>
    public static float PlainScale => MathF.Max(1f, App.Screen.Height / 800f);

    /// <summary>The screen's size in those units.</summary>
    public static Vector2 PlainScreen => new Vector2(App.Screen.Width, App.Screen.Height) / PlainScale;

    /// <summary>Pixels for each unit of the reference canvas.</summary>
    Vector2 svMat = Vector2.One;

    /// <summary>What the console draws with; it exists while a part of it is open.</summary>
    public static Gui Gui => Instance.gui ?? throw new InvalidOperationException("The console draws only while it is open.");

    public bool IsOpen => isActiveInput || mainwnd.enabled || windows.Exists(static window => window.enabled) || show_containers && containers.Exists(static container => container.enabled);

    public void Update()
    {
        if (!IsOpen)
        {
            Close();
            return;
        }
        gui ??= Gui.Open(_ => Draw());
        (gui.BackgroundColor, gui.ContentColor) = (backgroundColour, fontColour);
        RunInput();
        if (App.Input.Writing is null && !IsTakingKeys) RunGetKeyCode(); // also in a text of the game
        RunKeys();
        RunClearKeyCode();

        RunGamePanel();
        var delta = App.Clock.RawDelta;
        RunInputHold(delta);
        mainwnd.OnUpdate(delta);
        foreach (var container in containers) container.OnUpdate(delta);
        for (var i = windows.Count - 1; i >= 0; i--) windows[i].OnUpdate(delta);
    }

    /// <summary>Sleeps until somebody opens it again.</summary>
    void Close()
    {
        gui?.Close();
        gui = null;
        Enabled = false;
    }

    void Draw()
    {
        if (gui is null) return;
        CreateMatrix();
        gui.Scale = svMat;
        if (isActiveInput) DrawVeil(gui);
        if (show_containers) DrawContainers();
        // a window may close itself or open another one
        foreach (var window in windows.ToArray())
        {
            if (!window.enabled) continue;
            gui.Scale = window.scaled ? svMat : new(PlainScale);
            window.Draw();
        }
        if (!mainwnd.enabled) return;
        gui.Scale = svMat;
        mainwnd.Draw(); // in front: it leads to everything else
    }

    void DrawContainers()
    {
        var y = ContainerGap;
        foreach (var container in containers)
        {
            if (!container.enabled) continue;
            var place = new Area(ContainerGap, y, container.width, container.height);
            gui?.Layer(place, () => container.Draw((int)place.X, (int)place.Y));
            y += container.height + ContainerGap;
        }
    }

    // ---- the console holds the game's input ----

    /// <summary>While the console asks something that has to be answered first, no touch reaches the game. The hold ends a moment after it.</summary>
    public void StartInactiveInput(bool start)
    {
        if (start) (isActiveInput, showIsActiveInput, hideIsActiveInput, tmHide) = (true, true, false, 0f);
        else if (showIsActiveInput) (showIsActiveInput, hideIsActiveInput) = (false, true);
    }

    public static bool IsActiveInput() => Instance.isActiveInput;

    void RunInputHold(float delta)
    {
        var asks = windows.Exists(static window => window is AIMGUICancelPlayerProgress { enabled: true });
        if (asks != showIsActiveInput) StartInactiveInput(asks);
        if (!hideIsActiveInput || (tmHide += delta) < HoldEnd) return;
        isActiveInput = hideIsActiveInput = false;
    }

    void DrawVeil(Gui gui)
    {
        var all = new Area(0f, 0f, App.Screen.Width / svMat.X, App.Screen.Height / svMat.Y);
        gui.Layer(all, () => gui.Fill(all, Color.Grey(0f, .5f * (1f - Math.Clamp(tmHide / HoldEnd, 0f, 1f)))));
    }

    /// <summary>Fits the reference canvas to the screen.</summary>
    public void CreateMatrix()
    {
        var (w, h) = (App.Screen.Width, App.Screen.Height);
        if ((w, h) == (svWidth, svHeight)) return;
        svMat = w < h ? new((float)w / width, (float)h / height) : new((float)w / height, (float)h / width);
        (svWidth, svHeight) = (w, h);
    }

    /// <summary>Tells a drag from a tap.</summary>
    public void RunInput()
    {
        if (App.Input.Count != 1) return;
        var touch = App.Input.Now[0];
        switch (touch.Phase)
        {
            case TouchPhase.Began: OnTapStart(touch.Position); break;
            case TouchPhase.Moved: OnTapHover(touch.Position); break;
            case TouchPhase.Ended or TouchPhase.Cancelled: OnTapEnd(); break;
        }
    }

    public void OnTapStart(Vector2 mousePos)
    {
        isScroll = false;
        startMousePos = lastMousePos = mousePos;
    }

    public void OnTapHover(Vector2 mousePos) => lastMousePos = mousePos;

    public void OnTapEnd() => isScroll |= Vector2.Distance(startMousePos, lastMousePos) > TapWay;

    public bool IsScroll() => isScroll;

    /// <summary>Pixels between the first two fingers, 0 with fewer.</summary>
    public static float GetTouchDist() => App.Input.Count < 2 ? 0f : Vector2.Distance(App.Input.Now[0].Position, App.Input.Now[1].Position);

    /// <summary>Whether a point of the screen, counted from its lower left, lies on the console.</summary>
    public bool IsHover(Vector2 place) => gui?.Covers(new(place.X, App.Screen.Height - place.Y)) ?? false;
}
