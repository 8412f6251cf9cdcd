namespace Mirelune.Stage;

/// <summary>Hears what the clips of the animator beside it call: sounds and messages at given times.</summary>
public interface IAnimationListener
{
    void OnAnimation(string call, string text);
}

/// <summary>
/// Plays named clips of the parts below it. A trigger stays set until the clip that waits for it begins, or until it is reset. A clip that has ended
/// leaves the parts as they are, and other code may move them.
/// </summary>
public sealed partial class Animator : Behaviour, ILateUpdate
{
    /// <summary>Where the files with clips lie.</summary>
    public const string Folder = "Animations";

    readonly HashSet<string> triggers = [];
    string source = "";
    ClipSet? clips;
    AnimationClip? clip, asked;
    float time, askedAt;
    bool ended;

    /// <summary>The file with the clips, by its path: "Animations/WildButton".</summary>
    public string Clips
    {
        get => source;
        set => (source, clips, parts, clip) = (value, null, null, null);
    }

    public float Speed { get; set; } = 1f;

    /// <summary>The clip that plays or has played last.</summary>
    public string Playing => (asked ?? clip)?.Name ?? "";

    public bool IsOver => asked is null && (clip is null || ended);

    public void SetTrigger(string name) => triggers.Add(name);

    public void ResetTrigger(string name) => triggers.Remove(name);

    /// <summary>
    /// Starts a clip at a share of its length, 0 to 1. It begins just before the frame is drawn, so that a node can still be placed after this call.
    /// </summary>
    public void Play(string name, float at = 0f)
    {
        if (Set?.Find(name) is { } found) (asked, askedAt) = (found, at * found.Length);
        else App.Log.Error($"{Node.Path}: the animation \"{source}\" has no clip \"{name}\".");
    }

    /// <summary>Ends the clip where it is.</summary>
    public void Stop() => (asked, ended) = (null, true);

    /// <summary>A clip's length in seconds; 0 when there is none.</summary>
    public float Length(string name) => Set?.Find(name)?.Length ?? 0f;

    /// <summary>Reads the clips and finds their parts, which otherwise happens when the first one begins.</summary>
    public void Prepare()
    {
        if (Set is { } set) parts ??= Bind(set);
    }

    public void LateUpdate()
    {
        if (Set is not { } set) return;
        if (asked is { } first)
        {
            asked = null;
            Begin(first, askedAt);
            return;
        }
        if (Answer(set) || clip is null || ended) return;

        var before = time;
        time += App.Clock.Delta * Speed;
        if (time < clip.Length || clip.Length <= 0f && clip.Loops)
        {
            if (clip.IsDue(before, time)) Show(clip, time);
            Tell(clip, before, time);
            return;
        }
        var over = clip;
        if (over.Loops)
        {
            time %= over.Length;
            Show(over, time);
            Tell(over, before, over.Length);
            if (clip == over) Tell(over, -1f, time);
            return;
        }
        ended = true;
        Show(over, over.Length);
        Tell(over, before, float.MaxValue);
        if (clip == over && ended && !Answer(set) && set.Find(over.Then) is { } next) Begin(next, time - over.Length);
    }

    protected override void OnEnable()
    {
        // shown again, it starts again, unless a clip was asked for while it was hidden
        if (asked is null && Set is { Clips: [{ Trigger: "" } first, ..] }) (asked, askedAt) = (first, 0f);
    }

    ClipSet? Set => source.Length == 0 ? null : clips ??= App.Resources.Clips(source);

    // Begins the first clip that a trigger has asked for and that may begin now.
    bool Answer(ClipSet set)
    {
        if (triggers.Count == 0) return false;
        foreach (var next in set.Clips)
        {
            if (next.Trigger.Length == 0 || !triggers.Contains(next.Trigger)) continue;
            if (next.Waits && !IsOver) continue;
            if (next.From.Length > 0 && Array.IndexOf(next.From, Playing) < 0) continue;
            triggers.Remove(next.Trigger);
            Begin(next, 0f);
            return true;
        }
        return false;
    }

    void Begin(AnimationClip next, float at)
    {
        Prepare();
        if (clip is not null) Restore(clip, next);
        (clip, time, ended) = (next, at, false);
        Show(next, at);
        Tell(next, -1f, at);
    }

    // Calls after one time and up to another.
    void Tell(AnimationClip of, float after, float until)
    {
        foreach (var call in of.Calls)
        {
            if (call.Time <= after || call.Time > until) continue;
            var behaviours = Node.Behaviours;
            for (var i = 0; i < behaviours.Count; i++)
                if (behaviours[i] is IAnimationListener listener) listener.OnAnimation(call.Name, call.Text);
            if (clip != of) return;
        }
    }
}
