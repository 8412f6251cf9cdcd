using Plugins.NativePlugin;

// The leaderboards.
public sealed partial class MainPanel
{
    public void OnTop()
    {
        if (IsLeaving) return;
        if (ServiceHosts.Game is not null && NativeBridge.IsConnectGameService() && BackendMgr.HadConnection) wndMgr.CreateWindow<PlayerTop>(WndType.window);
        else wndMgr.CreateWindow<NoInternet>(WndType.window).SetOpenAction(NoInternet.OpenAction.playertop);
    }
}
