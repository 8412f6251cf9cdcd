namespace Korva.Utilites;

/// <summary>The window of the program: full screen, and its 16:10 shape.</summary>
public sealed partial class WindowMgr
{
    const int LeastWidth = 1024, LeastHeight = 640;

    int prevWidth, prevHeight;

    public void SwitchFullScreen()
    {
        var full = !App.Screen.FullScreen;
        var monitor = App.Screen.Monitor;
        var (width, height) = full ? monitor : (prevWidth, prevHeight);
        if (width == 0 || height == 0)
        {
            height = monitor.Height * 2 / 3;
            width = height * 16 / 10;
        }
        App.Screen.Set(width, height, full);
        App.Preferences.Set("FullScreen", full ? 1 : 0);
        App.Preferences.Save();
        dataMgr?.SetFullScreen(full);
        dataMgr?.SaveSettings();
    }

    /// <summary>Brings a window that the player has drawn back to its shape; what he changed leads.</summary>
    public void WindowSizeChanged(int width, int height)
    {
        if (App.Screen.FullScreen || (width, height) == (prevWidth, prevHeight)) return;
        var (newWidth, newHeight) = Shaped(width, height);
        (prevWidth, prevHeight) = (width, height);
        if ((newWidth, newHeight) != (width, height)) App.Screen.Set(newWidth, newHeight, fullScreen: false);
    }

    (int, int) Shaped(int width, int height)
    {
        var (newWidth, newHeight) = height == prevHeight ? (width, width * 10 / 16)
            : width == prevWidth ? (height * 16 / 10, height)
            : (height * 16 / 10, height * 16 / 10 * 10 / 16);
        return newWidth < LeastWidth || newHeight < LeastHeight ? (LeastWidth, LeastHeight) : (newWidth, newHeight);
    }
}
