// The event that runs for a while.
public sealed partial class MainPanel
{
    void ReportEvent()
    {
        if (NotOpenYet.IsTaughtBy(LessonId.Event) || !dataMgr.IsCustomTipsActive(LessonId.Event) || dataMgr.IsTleEventSend()) return;
        var level = dataMgr.GetLevelInfo();
        analyticMgr.D2DTLEActive(level.loc_level_index + 1, level.level_table_id, dataMgr.GetPlayerItemCount(PlayerItemType.coins));
        dataMgr.SetTleEventSend();
    }
}
