// Settings, and a new beginning.
public sealed partial class MainPanel
{
    public void OnOptions()
    {
        if (!IsLeaving) wndMgr.CreateWindow<Options>(WndType.window);
    }

    public void OnWipe()
    {
        if (!IsLeaving) wndMgr.CreateWindow<Wipe>(WndType.window);
    }
}
