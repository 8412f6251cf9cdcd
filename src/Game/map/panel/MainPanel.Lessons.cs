// Lessons that begin on the main screen.
public sealed partial class MainPanel
{
    bool checkDaily;

    void TeachDayCard()
    {
        if (dataMgr.IsPlayerSalonSeanceFirstTime() && Teach(LessonId.DayCardHelps)) dataMgr.SaveData();
    }

    // The offer against adverts comes first; who has never met it learns two levels later.
    void TeachQuests()
    {
        if (dataMgr.GetNoAdsOfferFirstTimeSession() || dataMgr.GetNoAdsBuy())
        {
            // quests that the lesson has begun with go on
            if (dataMgr.GetPlayerWinLevel() > WinsBeforeQuests && !dataMgr.IsDailyBonus()) StartQuestLesson(anew: false, endsDay: true);
        }
        else if (dataMgr.GetPlayerWinLevel() > WinsOfNewcomers && !dataMgr.IsDailyQuestFirstTutor()) StartQuestLesson(anew: true, endsDay: false);
    }

    void ReportEvent()
    {
        if (NotOpenYet.IsTaughtBy(LessonId.Event) || !dataMgr.IsCustomTipsActive(LessonId.Event) || dataMgr.IsTleEventSend()) return;
        var level = dataMgr.GetLevelInfo();
        analyticMgr.D2DTLEActive(level.loc_level_index + 1, level.level_table_id, dataMgr.GetPlayerItemCount(PlayerItemType.coins));
        dataMgr.SetTleEventSend();
    }

    /// <summary>The daily bonus has closed: the quests of the day may be explained.</summary>
    public void CheckDailyTutor()
    {
        if (checkDaily || dataMgr.GetPlayerWinLevel() <= WinsBeforeQuests || dataMgr.IsDailyBonus()) return;
        checkDaily = true;
        StartQuestLesson(anew: true, endsDay: true);
    }

    /// <param name="anew">It begins with its first quest.</param>
    /// <param name="endsDay">The quests of today are the lesson's: no new day takes them away before midnight.</param>
    void StartQuestLesson(bool anew, bool endsDay)
    {
        if (!Teach(LessonId.Quests)) return;
        if (endsDay) dataMgr.SecondsToMidnight(dataMgr.GetCurrentUnixTime());
        if (anew) dataMgr.TutorStart(false);
        dataMgr.SetDailyQuestFirstTutor(true);
        dataMgr.SaveData();
    }

    void CheckCardDayTutor()
    {
        if (!NotOpenYet.IsTaughtBy(LessonId.DayCard) && dataMgr.GetPlayerWinLevel() > WinsOfGuests) wndMgr.OfferLesson(LessonId.DayCard);
    }

    /// <returns>false when it has been learnt, or can't be taught now.</returns>
    bool Teach(int lesson)
    {
        if (NotOpenYet.IsTaughtBy(lesson) || dataMgr.IsCustomTipsComplete(lesson)) return false;
        if (wndMgr.IsWndExists<CustomTips>() || wndMgr.IsActWndExists<CustomTips>() || CustomTipsData.GetTipsData(lesson) is not { } data) return false;
        wndMgr.CreateWindow<CustomTips>(WndType.tips, "Tips").SetTipsData(data);
        return true;
    }
}
