namespace Mirelune.Sound;

/// <summary>
/// A layer of the level music. The four loops start together; only their loudness follows the play:
/// clamp(<paramref name="From"/> + phase / 2 + intensity, 0, 1), or <paramref name="Hushed"/> while the phase is below 0.
/// </summary>
/// <param name="From">Its loudness in phase 0 without a combo; below 0 it takes more to be heard.</param>
public sealed record MusicLayer(string Name, float From, float Hushed)
{
    public static readonly MusicLayer[] All =
    [
        new("play_calm", 1, 0.6f), new("play_pulse", 0, 0), new("play_tune", -0.25f, 0), new("play_sparkle", -1.25f, 0),
    ];
}
