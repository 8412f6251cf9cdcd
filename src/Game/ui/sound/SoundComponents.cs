public enum SoundType { sound, music, sound_loop }

/// <summary>Asks for a clip.</summary>
public sealed class SoundActComponent
{
    public SoundName name;
    public SoundType soundType;
    public float pitch;
}

/// <summary>Sound effects or the music are off while one of their type exists.</summary>
public sealed class SoundPauseComponent
{
    public SoundType soundType;
}

/// <summary>All clips load anew.</summary>
public sealed class SoundsReloadComponent
{
    /// <summary>0: still to unload; 1: to load again.</summary>
    public int stage;
}

/// <summary>The sound system watches whether the player is idle.</summary>
public sealed class CheckUserSoundStatus;
