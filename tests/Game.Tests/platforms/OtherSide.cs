using Plugins.NativePlugin;

/// <summary>Stands for a platform's own side. It records every call with the path to its object, and keeps the listeners that wait for an answer.</summary>
/// <param name="package">Left out of the recorded names.</param>
sealed class OtherSide(string package = "com.")
{
    public List<string> Calls { get; } = [];

    /// <summary>What the player has allowed; 0 = yes.</summary>
    public int Permission { get; set; }

    /// <summary>Who waits for an answer to the last call: either listeners or handles.</summary>
    public NativeListener[] Listeners { get; private set; } = [];

    /// <inheritdoc cref="Listeners"/>
    public nint[] Handles { get; private set; } = [];

    public AndroidPhone Phone(IPortalStore? portal = null) => new(Call, new Thing("Activity", this).Call, "app", portal);

    public object? Call(string name, params object[] arguments)
    {
        name = name.Replace(package, "");
        Calls.Add($"{name}({string.Join(", ", arguments.Select(Word))})");
        (Listeners, Handles) = ([.. arguments.OfType<NativeListener>()], [.. arguments.OfType<nint>()]);
        var end = name.LastIndexOf('.');
        return name[(end + 1)..] switch
        {
            "isLoggedIn" or "Connected" or "_gkIsAuthenticated" => true,
            "availableInternalSize" => 7L,
            "getPlayer" => "anna",
            "getId" => "7f3a",
            "checkSelfPermission" => Permission,
            _ => end < 0 ? null : (NativeFunction)new Thing(name[..end], this).Call,
        };
    }

    static string Word(object argument) => argument switch
    {
        NativeFunction { Target: Thing thing } => thing.Name,
        nint or Delegate or NativeListener => "…",
        string[] list => $"[{string.Join(' ', list)}]",
        _ => $"{argument}",
    };

    sealed record Thing(string Name, OtherSide Side)
    {
        public object? Call(string name, params object[] arguments) => Side.Call($"{Name}.{name}", arguments);
    }
}
