namespace Mirelune.Stage;

/// <summary>What the game may know and ask of the machine it runs on.</summary>
public sealed class Device
{
    public Device()
    {
        var kept = "";
        ReadClipboard = () => kept;
        WriteClipboard = text => kept = text;
    }

    public string Language { get; set; } = "en";

    public string System { get; } = Environment.OSVersion.VersionString;

    public string Model { get; } = Environment.MachineName;

    /// <summary>Opens a web or mail address in the player's own program; false when there is none.</summary>
    public Func<Uri, bool> OpenLink { get; set; } = static _ => false;

    /// <summary>What was cut or copied last, here or in another program.</summary>
    public string Clipboard { get => ReadClipboard(); set => WriteClipboard(value); }

    internal Func<string> ReadClipboard { get; set; }

    internal Action<string> WriteClipboard { get; set; }

    /// <summary>Shakes the gamepad, if one is there: strength of the slow and the quick motor, 0 to 1, and seconds.</summary>
    public Action<float, float, float> Rumble { get; set; } = static (_, _, _) => { };

    /// <summary>Whether a gamepad is there to shake.</summary>
    public Func<bool> CanRumble { get; set; } = static () => false;

    /// <summary>Set when the program should end after this frame.</summary>
    public bool QuitAsked { get; private set; }

    public void Quit() => QuitAsked = true;

    /// <summary>
    /// Whether the game still has something to send when the program ends. Frames go on unseen until it is sent, for two seconds at most.
    /// </summary>
    public Func<bool> HasLastWords { get; set; } = static () => false;

    /// <summary>The system ends the program, and nobody is there to answer a question.</summary>
    public bool IsShuttingDown { get; set; }

    /// <summary>The window was minimised (true) or restored (false).</summary>
    public event Action<bool>? Paused;

    /// <summary>The player closes the window; the game may still save before it calls <see cref="Quit"/>.</summary>
    public event Action? Closing;

    public void TellPaused(bool paused)
    {
        try { Paused?.Invoke(paused); }
        catch (Exception e) { App.Log.Exception(e, nameof(Paused)); }
    }

    public void TellClosing()
    {
        try
        {
            if (Closing is null) Quit();
            else Closing();
        }
        catch (Exception e)
        {
            App.Log.Exception(e, nameof(Closing));
            Quit(); // a window that can't be closed is worse
        }
    }
}
