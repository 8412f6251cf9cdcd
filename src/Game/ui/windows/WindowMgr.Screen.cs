namespace Korva.Utilites;

/// <summary>Full screen and back. The window keeps its shape and its least size by itself.</summary>
public sealed partial class WindowMgr
{
    const string FullScreen = "FullScreen";

    int prevWidth, prevHeight; // of the window, before it filled the screen

    /// <summary>The player has left the game while it filled the screen; it opens again like that.</summary>
    public static bool WasFullScreen => App.Preferences.GetInt(FullScreen) == 1;

    /// <summary>Nothing is left to do: the window is opened as it was.</summary>
    public void SetScreenFromSaved() { }

    public void SwitchFullScreen()
    {
        var screen = App.Screen;
        var full = !screen.FullScreen;
        if (full) (prevWidth, prevHeight) = (screen.Width, screen.Height);
        var (width, height) = full ? screen.Monitor : (prevWidth, prevHeight);
        if (width == 0 || height == 0) // it has filled the screen from the beginning
        {
            height = screen.Monitor.Height * 2 / 3;
            width = height * 16 / 10;
        }
        screen.Set(width, height, full);
        App.Preferences.Set(FullScreen, full ? 1 : 0);
        App.Preferences.Save();
        dataMgr.SetFullScreen(full);
        dataMgr.SaveSettings();
    }
}
