using AIMGUI;

/// <summary>
/// Opens the developers' console, in development builds only. Until then nothing of the console exists but this class, which waits for its
/// keys: Control, Shift and M for the main window, L for the level editor, R for the player's things, A for the panel of the running game, V to hide all.
/// Without keys, two fingers that spread open the main window, and two that close hide all.
/// </summary>
public sealed class DeveloperConsole : Behaviour, IUpdate
{
    const Key HideKey = Key.V, MainKey = Key.M, EditorKey = Key.L, PlayerKey = Key.R, GameKey = Key.A;

    const float FingerWay = .25f; // shares of the screen's height

    AIMGUIManager? console;
    bool opens;
    float startDist; // pixels between two fingers, 0 = none there

    /// <param name="open">Opens the main window as soon as the game has started.</param>
    public static void Listen(bool open) => new Node(nameof(DeveloperConsole), App.Scene.Lasting).Add(new DeveloperConsole { opens = open });

    public void Update()
    {
        var input = App.Input;
        if (opens && wndMgr.GetCameraCmp() is not null)
        {
            opens = false;
            Open().ShowMainWindow();
        }
        FollowFingers();
        if (console is { IsTakingKeys: true }) return;
        if (!input.IsHeld(Key.Control) || !input.IsHeld(Key.Shift)) return;
        if (input.WasPressed(MainKey)) Open().ShowMainWindow();
        if (input.WasPressed(EditorKey)) Open().EditLevel();
        if (input.WasPressed(PlayerKey)) Open().ShowWindow(console?.GetResourceWnd());
        if (input.WasPressed(GameKey) && Open().GetAssistentConteiner() is { } panel) panel.enabled = !panel.enabled;
        if (input.WasPressed(HideKey)) console?.HideAll();
    }

    void FollowFingers()
    {
        var dist = AIMGUIManager.GetTouchDist();
        var way = dist == 0f || startDist == 0f ? 0f : dist - startDist;
        if (way != 0f && MathF.Abs(way) < App.Screen.Height * FingerWay) return;
        startDist = dist;
        if (way > 0f) Open().mainwnd.enabled = true;
        else if (way < 0f) console?.HideAll();
    }

    /// <summary>Made at the first call.</summary>
    AIMGUIManager Open()
    {
        if (console is null)
        {
            console = AIMGUIManager.Instance;
            console.RegisterDeveloperWindows();
        }
        console.Enabled = true;
        return console;
    }
}
