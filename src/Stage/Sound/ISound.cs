namespace Mirelune.Stage;

/// <summary>Sounds by the name of an event. What an event plays, stops or sets going stands in the sound table, not here.</summary>
public interface ISound
{
    /// <summary>Plays an event. Its one-shot sounds outlive the emitter; its loops end by their own stop event there.</summary>
    void Post(string name, object? emitter = null);

    /// <summary>Sets a global state: the place, the screen, the music.</summary>
    void SetState(string group, string value);

    /// <summary>Sets a switch of one emitter, such as the guest who speaks.</summary>
    void SetSwitch(string group, string value, object? emitter = null);

    /// <summary>Sets a global parameter: volumes, the music's phase and intensity.</summary>
    void SetParameter(string name, float value);

    void Suspend();

    void Wake();

    /// <summary>Called once a frame: fades, cross-fades, ends.</summary>
    void Step(float seconds);
}

/// <summary>The sound of a run without a sound card. Remembers what was asked for last, for tests and developers.</summary>
public sealed class SilentSound : ISound
{
    readonly Queue<string> last = [];

    /// <summary>Events by their names, settings as "volume=0".</summary>
    public IReadOnlyCollection<string> Last => last;

    public void Post(string name, object? emitter = null) => Keep(name);

    public void SetState(string group, string value) => Keep($"{group}={value}");

    public void SetSwitch(string group, string value, object? emitter = null) => Keep($"{group}={value}");

    public void SetParameter(string name, float value) => Keep($"{name}={value}");

    public void Suspend() { }

    public void Wake() { }

    public void Step(float seconds) { }

    void Keep(string asked)
    {
        last.Enqueue(asked);
        if (last.Count > 100) last.Dequeue();
    }
}
