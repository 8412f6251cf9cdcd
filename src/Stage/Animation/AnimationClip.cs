namespace Mirelune.Stage;

/// <summary>What a track changes. Places, angles and scales count from how the template placed the part.</summary>
enum Trait { Move, Angle, Turn, Scale, Alpha, Color, Fill, Active, Picture }

/// <summary>One trait of one part; all clips of a file that change it share it.</summary>
readonly record struct Slot(string Part, Trait Trait);

/// <param name="Ease">How the value moves from the key before to this one.</param>
readonly record struct AnimationKey(float Time, Vector4 Value, Ease Ease, Picture? Picture);

readonly record struct Track(int Slot, AnimationKey[] Keys)
{
    /// <summary>The last key at or before a time, and the share of the time to the next one that has passed.</summary>
    public (int Key, float Share) Find(float time)
    {
        var at = 0;
        while (at + 1 < Keys.Length && Keys[at + 1].Time <= time) at++;
        if (at + 1 == Keys.Length || time <= Keys[at].Time) return (at, 0f);
        return (at, Keys[at + 1].Ease.At((time - Keys[at].Time) / (Keys[at + 1].Time - Keys[at].Time)));
    }
}

/// <summary>A call to the behaviours beside the animator, see <see cref="IAnimationListener"/>.</summary>
readonly record struct Call(float Time, string Name, string Text);

sealed record AnimationClip
{
    public required string Name { get; init; }

    /// <summary>Seconds.</summary>
    public float Length { get; init; }

    public bool Loops { get; init; }

    /// <summary>How many times a second it changes its parts; 0 = in every frame. A slow movement looks the same at a third of the work.</summary>
    public float Pace { get; init; }

    /// <summary>The trigger that starts it; empty = it only starts by name.</summary>
    public string Trigger { get; init; } = "";

    /// <summary>The clips during which the trigger works; none = always.</summary>
    public string[] From { get; init; } = [];

    /// <summary>Waits for the end of the running clip.</summary>
    public bool Waits { get; init; }

    /// <summary>What follows by itself at the end.</summary>
    public string Then { get; init; } = "";

    public Track[] Tracks { get; init; } = [];

    public Call[] Calls { get; init; } = [];

    /// <summary>Whether its parts change between two times.</summary>
    public bool IsDue(float before, float now) => Pace <= 0f || MathF.Floor(now * Pace) > MathF.Floor(before * Pace);

    public bool Moves(int slot)
    {
        foreach (var track in Tracks)
            if (track.Slot == slot) return true;
        return false;
    }
}

/// <summary>All clips of one file. The first one plays when nothing else is asked for.</summary>
sealed record ClipSet(AnimationClip[] Clips, Slot[] Slots)
{
    public AnimationClip? Find(string name)
    {
        foreach (var clip in Clips)
            if (clip.Name == name) return clip;
        return null;
    }
}
