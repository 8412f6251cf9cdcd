/// <summary>Asks to sign in to the platform's game service, or out of it.</summary>
public sealed class InitGCComponent
{
    /// <summary>Real seconds since start when the request began; −1 until then.</summary>
    public double tmStrt = -1;

    /// <summary>true: sign in; false: sign out.</summary>
    public bool connect;

    public bool showLockScreen;

    /// <summary>The callback belongs to an object and is called only while that exists.</summary>
    public bool callback_check_go;

    /// <summary>Load the player's server data once signed in.</summary>
    public bool load_server_data;

    /// <summary>Told whether the service is connected when the request ends.</summary>
    public Action<bool>? callback;

    public Node? callbackgo;
}

public sealed class AchievGCComponent
{
    public string achievId = "";
}
