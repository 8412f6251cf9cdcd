namespace Korva.Utilites;

/// <summary>The kind of a window: what it covers and how many may be open at once.</summary>
public enum WndType
{
    none,
    /// <summary>Modal, over the darkened screen.</summary>
    window,
    /// <summary>A place's own panel, one of a class.</summary>
    console,
    /// <summary>A lesson or a tip over everything.</summary>
    tips,
    /// <summary>Modal, over the undarkened screen.</summary>
    dialog,
    /// <summary>Holds all touches back during a wait.</summary>
    lockscreen,
    /// <summary>Over everything, the loading window included: what has to be answered first.</summary>
    top_loading,
}

public enum WndActType { none, loading, show, hide, close, before, unload }

public enum WndStartState { show, hide }

/// <summary>start: the player can use the place behind the windows; end: a window or dialog holds the screen.</summary>
public enum WndSessionState { start, end }

public enum InteractiveState { none, start, end }

/// <summary>A request to open a window.</summary>
public sealed class WndActComponent : IEcsCleared
{
    public bool killed;
    public WndStartState startstate;
    public WndType wndtype;
    public Type? stype;
    public string assetname = "";
    public BaseWindow? obj;
    public uint prevId, id;
    public InteractiveState interactiveState = InteractiveState.start;

    public void Clear()
    {
        killed = true;
        stype = null;
        obj = null;
    }
}

/// <summary>An open, hidden or loading window.</summary>
public sealed class WndComponent : IEcsCleared
{
    public WndType wndtype;
    public Type? stype;
    public string? wndname;
    public BaseWindow? obj;
    public WndStartState startstate;
    public WndActType acttype;
    public uint id, prevId;
    public InteractiveState interactiveState;
    public bool ready;

    /// <summary>The first run has passed; the template is instanced in the next one.</summary>
    internal bool called;

    /// <summary>The instanced template, while its pictures are still on their way.</summary>
    internal Node? body;

    public bool IsModal => wndtype is WndType.window or WndType.dialog;

    /// <summary>It takes the screen now, or will as soon as it has loaded.</summary>
    internal bool TakesScreen => IsModal && (acttype == WndActType.show || acttype == WndActType.loading && startstate == WndStartState.show);

    public void Clear()
    {
        stype = null;
        wndname = null;
        obj = null;
        body = null;
    }
}

/// <summary>Which window holds the screen. There is exactly one of these.</summary>
public sealed class WndSessionComponent
{
    public uint lastActivatedWndId;
    public WndSessionState state;

    /// <summary>From the loading window's start until play begins.</summary>
    public bool waitLoadingLoc;

    public bool IsInteractive() => state == WndSessionState.start && !waitLoadingLoc;
}

/// <summary>Holds the darkening of the screen while there is one.</summary>
public sealed class WndWaitComponent;

/// <summary>No panel takes touches while there is one.</summary>
public sealed class WaitConsoleComponent;

public sealed class BackPlaneComponent
{
    public float curMoveTime;
    public bool downonly;
}

public sealed class FrontPlaneComponent
{
    public float curMoveTime;
    public bool enable;
}

/// <summary>The scene's cameras and its canvas, for everybody who turns one kind of place into another.</summary>
public sealed class CameraComponent
{
    public Node? camera3dTr;
    public Camera? camera3d, camera2d, salon_pers_camera;
    public Canvas? canvas;
    public bool ismainlist;
}

/// <summary>Blurs the place behind the canvas, or sharpens it again.</summary>
public sealed class BlurCamera3dComponent
{
    public bool isshow, active;
    public float tmshow, curtmshow, curblurval, from, to;
}
