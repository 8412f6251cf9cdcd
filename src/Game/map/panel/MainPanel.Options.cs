// The settings, and starting over.
public sealed partial class MainPanel
{
    public void OnOptions()
    {
        if (IsLeaving) return;
        App.Clock.Scale = 1f; // the bot plays its levels fast, and leaves the map so
        wndMgr.CreateWindow<Options>(WndType.window);
    }

    public void OnWipe()
    {
        if (!IsLeaving) wndMgr.CreateWindow<Wipe>(WndType.window);
    }
}
