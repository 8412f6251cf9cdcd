namespace Korva.Utilites;

/// <summary>The music grows from level to level while the player goes on without a rest.</summary>
public sealed partial class MatchMgr
{
    int next_play_count; // 0 to 4

    public void AddPlayNext() => next_play_count = next_play_count >= 4 ? 0 : next_play_count + 1;

    public void ResetPlayNext() => next_play_count = 0;

    public int GetPlayNext() => next_play_count;

    public void PlayNextMusicPhase() => soundMgr.SendWwiseEvent(next_play_count switch
    {
        0 => WwiseName.music_phase_1,
        1 => WwiseName.music_phase_2,
        2 => WwiseName.music_phase_3,
        _ => WwiseName.music_phase_0,
    });

    public bool IsGameplayMusic() => dataMgr.GetConstVal(ConstType.musicGameplay) == 1;
}
