namespace Mirelune.Stage;

/// <summary>What the game calls the groups and parameters by which its sounds follow the play.</summary>
public sealed record SoundNames
{
    /// <summary>The group whose state chooses the music.</summary>
    public string Screen { get; init; } = "";

    /// <summary>The group whose state chooses the ambience.</summary>
    public string Place { get; init; } = "";

    /// <summary>The group whose switch chooses a voice.</summary>
    public string Guest { get; init; } = "";

    /// <summary>The switch with which the player rests, and all music calms down.</summary>
    public (string Group, string Value) Resting { get; init; } = ("", "");

    /// <summary>The state in which a window covers the game.</summary>
    public (string Group, string Value) Covered { get; init; } = ("", "");

    /// <summary>The state in which the layers of the level music are hushed; so are they while the phase is below 0.</summary>
    public (string Group, string Value) Hushed { get; init; } = ("", "");

    /// <summary>The parameter that raises the layers of the level music one by one.</summary>
    public string Phase { get; init; } = "";

    /// <summary>The parameter that raises them all for a moment.</summary>
    public string Intensity { get; init; } = "";

    public string MusicVolume { get; init; } = "";

    public string SoundVolume { get; init; } = "";
}
