namespace Korva.Utilites;

/// <summary>The music changes from level to level as long as the player keeps playing.</summary>
public sealed partial class MatchMgr
{
    int nextPlayCount; // 0 to 4

    public void AddPlayNext() => nextPlayCount = nextPlayCount >= 4 ? 0 : nextPlayCount + 1;

    public void ResetPlayNext() => nextPlayCount = 0;

    public int GetPlayNext() => nextPlayCount;

    public void PlayNextMusicPhase() => soundMgr.SendWwiseEvent(nextPlayCount switch
    {
        0 => WwiseName.music_phase_1,
        1 => WwiseName.music_phase_2,
        2 => WwiseName.music_phase_3,
        _ => WwiseName.music_phase_0,
    });

    public bool IsGameplayMusic() => dataMgr.GetConstVal(ConstType.musicGameplay) == 1;
}
