// The tip under the bar: a different one at each start.
partial class Loading
{
    const int Tips = 16;

    Label Tip => field ??= Part<Label>("Body/Bottom/Container1/Tip");

    /// <summary>Numbers of the tips about things that the player has met already.</summary>
    internal static int[] GetFittingTips() => [.. Enumerable.Range(1, Tips).Where(static tip => tip switch
    {
        7 or 8 => dataMgr.GetPlayerSalonSeanceIndex() > 0,
        9 => dataMgr.GetPlayerWinLevel() + 1 >= LevelEntrance.BetX2Level,
        10 => dataMgr.IsLevelTipsComplete(GameFieldModifier.curtain),
        11 => dataMgr.IsLevelTipsComplete(GameFieldModifier.ice),
        12 => dataMgr.IsLevelTipsComplete(GameFieldModifier.raice),
        13 => dataMgr.IsLevelTipsComplete(GameFieldModifier.bcolor) && dataMgr.IsLevelTipsComplete(GameFieldModifier.bsuit),
        14 => dataMgr.IsLevelTipsComplete(GameFieldModifier.pair),
        15 => dataMgr.IsLevelTipsComplete(GameFieldModifier.bomb),
        16 => dataMgr.IsCustomTipsComplete(LessonId.Wild),
        _ => true,
    })];

    void ShowTip()
    {
        var fitting = GetFittingTips();
        Tip.Key = $"ui_loading_tip_{fitting[App.Scatter.Next(fitting.Length)]}";
        Tip.Node.Active = true;
    }
}
