// Lessons that begin on the main screen.
public sealed partial class MainPanel
{
    const int BetLesson = 43, QuestLesson = 46, CardOfDayLesson = 42;

    bool checkDaily;

    void TeachBets()
    {
        if (!dataMgr.IsPlayerSalonSeanceFirstTime() || !Teach(BetLesson, LocalizationUtility.Get("bet.tutor.1.desc").Replace("{0}", "2"))) return;
        dataMgr.SaveData();
    }

    // The offer against adverts comes first; who has never met it learns two levels later.
    void TeachQuests()
    {
        var hasMetOffer = dataMgr.GetNoAdsOfferFirstTimeSession() || dataMgr.GetNoAdsBuy();
        var isTime = hasMetOffer ? dataMgr.GetPlayerWin() > WinsBeforeQuests && !dataMgr.IsDailyBonus()
            : dataMgr.GetPlayerWin() > WinsOfNewcomers && !dataMgr.IsDailyQuestFirstTutor();
        if (isTime) StartQuestLesson();
    }

    /// <summary>The daily bonus has closed: the quests of the day may be explained.</summary>
    public void CheckDailyTutor()
    {
        if (checkDaily || dataMgr.GetPlayerWin() <= WinsBeforeQuests || dataMgr.IsDailyBonus()) return;
        checkDaily = true;
        StartQuestLesson();
    }

    void StartQuestLesson()
    {
        if (!Teach(QuestLesson, LocalizationUtility.Get("daily_quest_tutor1"))) return;
        dataMgr.SecondsToMidnight(dataMgr.GetCurrentUnixTime());
        dataMgr.TutorStart(false);
        dataMgr.SetDailyQuestFirstTutor(true);
        dataMgr.SaveData();
    }

    void CheckCardDayTutor()
    {
        if (NotOpenYet.IsTaughtBy(CardOfDayLesson) || dataMgr.GetPlayerWin() <= WinsOfGuests || dataMgr.IsCustomTipsComplete(CardOfDayLesson)) return;
        wndMgr.AddCustomTips(CardOfDayLesson);
        dataMgr.SetCustomTipsActive(CardOfDayLesson);
    }

    /// <returns>false when it has been learnt, or can't be taught now.</returns>
    bool Teach(int lesson, string text)
    {
        if (NotOpenYet.IsTaughtBy(lesson) || dataMgr.IsCustomTipsComplete(lesson)) return false;
        if (wndMgr.IsWndExists<CustomTips>() || wndMgr.IsActWndExists<CustomTips>() || CustomTipsData.GetTipsData(lesson) is not { } data) return false;
        (data.enable_custom_message, data.custom_body_message) = (true, text);
        wndMgr.CreateWindow<CustomTips>(WndType.tips, "Tips").SetTipsData(data);
        return true;
    }
}
