namespace AIMGUI;

/// <summary>
/// The developers' console: what it is made of, in the order in which it is shown. Only a development build makes it, and only when
/// somebody opens it; see <see cref="DeveloperConsole"/>.
/// </summary>
public sealed partial class AIMGUIManager : Singleton<AIMGUIManager>
{
    int ids;
    bool init;

    public bool show_container_close_btn, show_containers = true;
    public AIMGUIMainWindow mainwnd = new();
    readonly List<IAIMGUIContainer> containers = [];
    readonly List<IAIMGUIWindow> windows = [];
    readonly List<ActionInfo> actions = [];

    public sealed record ActionInfo(string name, Action? onAction);

    protected override void OnCreate() => InitManager();

    public void InitManager()
    {
        if (init) return;
        containers.AddRange([new AIMGUIFPSContainer(), new AIMGUILanchContainer(), new AIMGUIMemContainer()]);
        init = true;
    }

    /// <summary>A sprite as a texture: its own pixels without those of its atlas; a blank one for none.</summary>
    public static Picture SpriteToTexture(Picture? sprite) => sprite?.Alone() ?? new() { Name = "", Size = Vector2.One };

    /// <summary>A new window with a number of its own.</summary>
    public T AddWindow<T>() where T : IAIMGUIWindow, new()
    {
        var window = new T { id = ++ids };
        windows.Add(window);
        return window;
    }

    public void AddWindow(IAIMGUIWindow window) => windows.Add(window);

    public void RemoveWindow(IAIMGUIWindow window) => windows.Remove(window);

    public List<IAIMGUIWindow> GetWindows() => windows;

    public IAIMGUIWindow? GetWndByLabel(string label) => windows.Find(window => window.name == label);

    public IAIMGUIWindow? GetResourceWnd() => GetWndByLabel("Player Resources");

    /// <summary>Opens one of the listed windows; the others close.</summary>
    public void EnableWindowByIndex(int index)
    {
        for (var i = 0; i < windows.Count; i++)
        {
            if (!windows[i].in_list) continue;
            windows[i].enabled = i == index;
            if (i == index) windows[i].OnOpenFromMain();
        }
        HideMainWindow();
    }

    public static void HideAllWindows() => Instance.windows.ForEach(static window => window.enabled = false);

    public void ShowMainWindow() => mainwnd.enabled = !mainwnd.enabled;

    public static void HideMainWindow() => Instance.mainwnd.enabled = false;

    public AIMGUIContainer CreateContainer(string name)
    {
        var container = new AIMGUIContainer(name);
        containers.Add(container);
        return container;
    }

    public void RemoveContainer(IAIMGUIContainer container)
    {
        if (!containers.Remove(container)) App.Log.Error("Error in removing container!");
    }

    public List<IAIMGUIContainer> GetContainers() => containers;

    public IAIMGUIContainer? GetAssistentConteiner() => containers.Find(static container => container.name == "Assistent Info"); // sic

    public ActionInfo CreateAction(string name, Action? onAction)
    {
        var action = new ActionInfo(name, onAction);
        actions.Add(action);
        return action;
    }

    public void RemoveAction(ActionInfo action) => actions.Remove(action);

    public List<ActionInfo> GetActions() => actions;
}
