// The way to the event, while it runs.
public sealed partial class MainPanel
{
    Node event_btn => field ??= Part("BottomRight/Container/Grid/ButtonTLE");
    Node event_snow => field ??= Part("BottomRight/Container/Grid/ButtonTLE/Button/Snow");
    Node event_alarm => field ??= Part("BottomRight/Container/Grid/ButtonTLE/Button/Alarm");
    Label event_time => field ??= Part<Label>("BottomRight/Container/Grid/ButtonTLE/Button/Timer/Text");

    public void OnTLE()
    {
        if (!IsLeaving && dataMgr.IsTLEOpen()) locMgr.StartTLELocation();
    }

    /// <summary>It comes and goes by the clock, also while the player looks.</summary>
    void CheckEvent()
    {
        event_btn.Active = dataMgr.IsTLEOpen();
        if (!event_btn.Active) return;
        event_time.Text = LocalizationUtility.GetClockText(dataMgr.GetTLETime(TLEType.tle, out _, out _));
        event_snow.Active = App.Clock.Now.Month is 12 or 1 or 2;
        event_alarm.Active = dataMgr.GetTLETalismanLevel(TLEType.tle) > 0 && dataMgr.GetTLETalismanTimeDelay(TLEType.tle) <= 0;
    }

    void ReportEvent()
    {
        if (!dataMgr.IsCustomTipsActive(LessonId.Event) || dataMgr.IsTleEventSend()) return;
        var level = dataMgr.GetLevelInfo();
        analyticMgr.D2DTLEActive(level.loc_level_index + 1, level.level_table_id, dataMgr.GetPlayerItemCount(PlayerItemType.coins));
        dataMgr.SetTleEventSend();
    }
}
