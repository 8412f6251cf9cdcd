// The way to the event, while it runs.
public sealed partial class MainPanel
{
    Node EventButton => field ??= Part("BottomRight/Container/Grid/ButtonTLE");
    Node EventSnow => field ??= Part("BottomRight/Container/Grid/ButtonTLE/Button/Snow");
    Node EventAlarm => field ??= Part("BottomRight/Container/Grid/ButtonTLE/Button/Alarm");
    Label EventTime => field ??= Part<Label>("BottomRight/Container/Grid/ButtonTLE/Button/Timer/Text");

    public void OnTLE()
    {
        if (!IsLeaving && dataMgr.IsTLEOpen()) locMgr.StartTLELocation();
    }

    /// <summary>The event begins and ends by the clock, even while the map is open.</summary>
    void CheckEvent()
    {
        // The button follows the event on each call. While the event is closed the method stops
        // here, and the time, snow and alarm keep their old state under the hidden button.
        EventButton.Active = dataMgr.IsTLEOpen();
        if (!EventButton.Active) return;
        EventTime.Text = LocalizationUtility.GetTimeLabel(dataMgr.GetTLETime(TLEType.tle, out _, out _));
        // Snow lies on the button in December, January and February by the game's clock.
        EventSnow.Active = App.Clock.Now.Month is 12 or 1 or 2;
        // The alarm needs a talisman of at least level 1 whose delay has run out; at level 0 it
        // stays dark whatever the delay.
        EventAlarm.Active = dataMgr.GetTLETalismanLevel(TLEType.tle) > 0 && dataMgr.GetTLETalismanTimeDelay(TLEType.tle) <= 0;
    }

    /// <summary>
    /// CheckTipsObjectActive calls this on every check, so the mark set after sending keeps the
    /// report from going out again.
    /// </summary>
    void ReportEvent()
    {
        if (!dataMgr.IsCustomTipsActive(LessonId.Event) || dataMgr.IsTleEventSend()) return;
        var level = dataMgr.GetLevelInfo();
        analyticMgr.D2DTLEActive(level.loc_level_index + 1, level.level_table_id, dataMgr.GetPlayerItemCount(PlayerItemType.coins));
        dataMgr.SetTleEventSend();
    }
}
