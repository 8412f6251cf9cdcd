/// <summary>Asks for a window to open.</summary>
public sealed class WndActComponent
{
    /// <summary>Handled; the entity goes at the end of the run.</summary>
    public bool killed;

    public WndStartState startstate;
    public WndType wndtype;
    public Type? stype;

    /// <summary>The template's name: the class name unless another one is asked for.</summary>
    public string assetname = "";

    public BaseWindow? obj;

    /// <summary>The window to show again when this one closes; 0 for none.</summary>
    public uint prevId;

    public uint id;
    public InteractiveState interactiveState = InteractiveState.start;
}

/// <summary>A window that is loading or open.</summary>
public sealed class WndComponent
{
    public WndType wndtype;
    public Type? stype;
    public string wndname = "";
    public BaseWindow? obj;
    public WndStartState startstate;
    public WndActType acttype = WndActType.loading;
    public uint id;
    public uint prevId;
    public InteractiveState interactiveState;

    /// <summary>The template stands under the window's object.</summary>
    public bool ready;
}

/// <summary>The one state of all windows together.</summary>
public sealed class WndSessionComponent
{
    public uint lastActivatedWndId;

    /// <summary>1 while a window or dialog is active.</summary>
    public int state;

    /// <summary>The loading window still waits for the first location.</summary>
    public bool waitLoadingLoc;

    public bool IsInteractive() => state == 0 && !waitLoadingLoc;
}

/// <summary>While one exists, the plane behind the windows does not fade on.</summary>
public sealed class WndWaitComponent;

/// <summary>While one exists, no console becomes interactive.</summary>
public sealed class WaitConsoleComponent;

/// <summary>The dimming plane behind the windows fades.</summary>
public sealed class BackPlaneComponent
{
    public float curMoveTime;

    /// <summary>A dialog raised it: it only fades down.</summary>
    public bool downonly;
}

/// <summary>The plane before everything fades in or out.</summary>
public sealed class FrontPlaneComponent
{
    public float curMoveTime;
    public bool enable;
}

/// <summary>The world behind the interface blurs or clears.</summary>
public sealed class BlurCamera3dComponent
{
    public bool isshow;
    public bool init;
    public bool active;
    public float tmshow = 0.4f;
    public float curtmshow;

    /// <summary>0 = sharp, 1 = full blur.</summary>
    public float curblurval;

    public float from, to;
    public Node? blurgo;
    public Camera? blurcmp;
}
