using static Korva.Utilites.Outside;

namespace Korva.Utilites;

partial class DataMgr
{
    int interstitialLevelExit; // levels ended since the last advert between levels

    public PlayerTotalStat GetPlayerTotalStat() => records.Single<PlayerTotalStat>();

    public PlayerLevelCounter GetPlayerLevelCounter() => records.Single<PlayerLevelCounter>();

    /// <summary>Counts an ended level, which brings the harder deck plans nearer.</summary>
    public void OnLevelCounter(LevelInfo info) => deckPlans.OnLevelEnd(info);

    public void OnWinLevel()
    {
        ResetPlayerLevelUsedExtra();
        AddPlayerWinLevel();
        AddPlayerWin();
        AddPlayerMainLocWin();
        interstitialLevelExit++;
    }

    public void OnLoseLevel()
    {
        AddPlayerLevelUsedExtra();
        AddPlayerLose();
        interstitialLevelExit++;
    }

    // won levels of the map: the next one is this plus 1
    public void AddPlayerWinLevel() => GetPlayerGeneralInfo().player_level++;
    public int GetPlayerWinLevel() => GetPlayerGeneralInfo().player_level;
    public void SetPlayerWinLevel(int level) => GetPlayerGeneralInfo().player_level = level;

    // all won levels, those of the event too
    public void AddPlayerWin() => GetPlayerTotalStat().wincount++;
    public int GetPlayerWin() => GetPlayerTotalStat().wincount;
    public void SetPlayerWin(int count) => GetPlayerTotalStat().wincount = count;

    // won levels of the map once more, for reports
    public void AddPlayerMainLocWin() => GetPlayerTotalStat().main_wincount++;
    public int GetPlayerMainLocWin() => GetPlayerTotalStat().main_wincount;

    public void AddPlayerLose() => GetPlayerTotalStat().losecount++;
    public int GetPlayerLose() => GetPlayerTotalStat().losecount;

    public void AddPlayerLevelUsedExtra() => GetPlayerGeneralInfo().level_extra_count++;
    public void ResetPlayerLevelUsedExtra() => GetPlayerGeneralInfo().level_extra_count = 0;
    public int GetPlayerLevelUsedExtra() => GetPlayerGeneralInfo().level_extra_count;

    public void AddPlayerTotalStartCount() => GetPlayerTotalStat().total_start_count++;
    public int GetPlayerTotalStartCount() => GetPlayerTotalStat().total_start_count;

    public void AddPlayerLevelStartCount() => GetPlayerTotalStat().level_start_count++;
    public int GetPlayerLevelStartCount() => GetPlayerTotalStat().level_start_count;
    public void ResetPlayerLevelStartCount() => GetPlayerTotalStat().level_start_count = 0;

    /// <summary>Which of two orders the first lessons follow.</summary>
    public int GetTutorialLogic() => ServerValue(PVServerPropertyType.tutorial_logic_);

    /// <summary>The first levels follow one another without the map, and nothing is saved yet.</summary>
    public bool IsCoreGameplay() => GetPlayerWin() < (GetTutorialLogic() != 0 ? 2 : 3);

    public void StartDifficultAssist() => GetPlayerGeneralInfo().is_diff_assisten_started = true;
    public bool IsDifficultAssistStarted() => GetPlayerLoc() > 0 || GetPlayerGeneralInfo().is_diff_assisten_started;

    /// <summary>The next multiple of the step above the level.</summary>
    public int GetNextChestLevel(int level, int step) => step == 0 ? 0 : level + step - level % step;
}
