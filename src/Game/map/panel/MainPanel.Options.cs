// Settings, and a new beginning.
public sealed partial class MainPanel
{
    public void OnOptions()
    {
        if (CanTopWndOpen() && !IsWindowOpen()) wndMgr.CreateWindow<Options>(WndType.window);
    }

    public void OnWipe()
    {
        if (CanTopWndOpen() && !IsWindowOpen()) wndMgr.CreateWindow<Wipe>(WndType.window);
    }
}
