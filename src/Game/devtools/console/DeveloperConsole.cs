using AIMGUI;

/// <summary>
/// The door to the developers' console, in development builds only. Until somebody opens it there is nothing of it but this look at the
/// keys: Control, Shift and M for the main window, L for the level editor, R for the player's things, A for the panel of the running game, V to hide all.
/// </summary>
public sealed class DeveloperConsole : Behaviour, IUpdate
{
    const Key hideKeycode = Key.V, main_wnd_code = Key.M, resource_wnd_code = Key.R, assist_cont_code = Key.A, levels_cont_code = Key.L; // sic

    AIMGUIManager? console;
    bool opens;

    /// <param name="open">Opens the main window as soon as the game stands.</param>
    public static void Listen(bool open) => new Node(nameof(DeveloperConsole), App.Scene.Lasting).Add(new DeveloperConsole { opens = open });

    public void Update()
    {
        var input = App.Input;
        if (opens && wndMgr.GetCameraCmp() is not null)
        {
            opens = false;
            Open().ShowMainWindow();
        }
        if (!input.IsHeld(Key.Control) || !input.IsHeld(Key.Shift)) return;
        if (input.WasPressed(main_wnd_code)) Open().ShowMainWindow();
        if (input.WasPressed(levels_cont_code)) Open().EditLevel();
        if (input.WasPressed(resource_wnd_code)) Open().ShowWindow(console?.GetResourceWnd());
        if (input.WasPressed(assist_cont_code) && Open().GetAssistentConteiner() is { } panel) panel.enabled = !panel.enabled;
        if (input.WasPressed(hideKeycode)) console?.HideAll();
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
