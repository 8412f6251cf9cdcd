namespace Korva.Utilites;

public enum SoundType { sound, music, sound_loop }

/// <summary>A request to the sound player, carried out after its wait.</summary>
public sealed class WwiseComponent
{
    public WwiseName name;
    public float value, tm_wait;
}

/// <summary>A request for one emitter: a loop, its stop, or a sound that stands for itself.</summary>
public sealed class WwiseLoopComponent : IEcsCleared
{
    public Node? go;
    public WwiseName name;
    public float value;

    public void Clear() => go = null;
}

/// <summary>The emitter of a running loop, found by its id.</summary>
public sealed class WwiseUniqueLoopContainer : IEcsCleared
{
    public uint event_id;
    public Node? go;
    public WwiseName name;

    public void Clear() => go = null;
}

/// <summary>When the emitter of a single sound ends, in seconds.</summary>
public sealed class WwiseDestroyContainer
{
    public float tmwait;
}

/// <summary>Sounds or music are switched off while there is one of their type.</summary>
public sealed class SoundPauseComponent
{
    public SoundType soundType;
}

/// <summary>While there is one, the music grows calm when the player pauses.</summary>
public sealed class CheckUserSoundStatus;
