namespace Mirelune.Stage;

/// <summary>Plays named clips of the parts below it. A trigger stays set until the clip that waits for it begins, or until it is reset.</summary>
public sealed partial class Animator : Behaviour
{
    public void SetTrigger(string name) => Set(name);

    public void ResetTrigger(string name) => Unset(name);

    /// <summary>Starts a clip at a share of its length, 0 to 1.</summary>
    public void Play(string clip, float at = 0f) => Begin(clip, at);

    /// <summary>A clip's length in seconds; 0 when there is none.</summary>
    public float Length(string clip) => LengthOf(clip);
}
