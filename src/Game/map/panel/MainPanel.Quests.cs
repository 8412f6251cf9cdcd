using static QuestRules;

// The book of daily quests, and its lesson.
public sealed partial class MainPanel
{
    Node Quests => field ??= Part("Top/Container/Panel/Body/DailyQuest");
    Node BookOpen => field ??= Part("Top/Container/Panel/Body/DailyQuest/DailyQuestBtn/DailyQuestImage/BookOpenImage");
    Node BookClose => field ??= Part("Top/Container/Panel/Body/DailyQuest/DailyQuestBtn/DailyQuestImage/BookCloseImage");
    Node QuestAlarm => field ??= Part("Top/Container/Panel/Body/DailyQuest/DailyQuestBtn/DailyQuestImage/BookOpenImage/Alarm");
    Label QuestTime => field ??= Part<Label>("Top/Container/Panel/Body/DailyQuest/DailyQuestBtn/DailyQuestImage/Timer/Text");
    Label QuestCount => field ??= Part<Label>("Top/Container/Panel/Body/DailyQuest/DailyQuestBtn/DailyQuestImage/Count");
    Group QuestBubble => field ??= Part<Group>("Top/Container/Panel/Body/DailyQuest/Bubble");
    (int Left, int Done, int Learnt) shownQuests; // seconds to midnight, quests, and those of the lesson
    int dayOver; // Unix time
    bool checkDaily;

    public void OpenDailyQuest()
    {
        if (IsLeaving) return;
        dataMgr.SecondsToMidnight(dataMgr.GetCurrentUnixTime());
        var isLessonDone = dataMgr.GetDailyQuestTutorCompleteCount() == QuestsOfTheLesson;
        if (!dataMgr.GetTutorStart() && (isLessonDone || dataMgr.GetDailyQuestCompleteCount() >= QuestsOfADay))
            bubbles.Show(QuestBubble, LocalizationUtility.Get("daily_quest_complete"));
        else wndMgr.ShowWndIfNotExists<DailyQuestBriefing>(WndType.window, out _);
    }

    void CheckDailyQuest()
    {
        QuestAlarm.Active = HasNews(1) || HasNews(2) || HasNews(3);
        Quests.Active = dataMgr.GetPlayerWinLevel() > WinsBeforeQuests;
    }

    // only for what is new or done: a mark that never goes away would tell nothing
    static bool HasNews(int quest) => dataMgr.GetDailyQuest(quest)
        && (dataMgr.GetDailyQuestNew(quest) || dataMgr.GetDailyQuestCurrentCount(quest) >= dataMgr.GetDailyQuestCount(quest));

    void RunQuests()
    {
        if (!Quests.Active) return;
        var now = (dataMgr.GetTimeUntilMidnightSeconds(), dataMgr.GetDailyQuestCompleteCount(), dataMgr.GetDailyQuestTutorCompleteCount());
        if (now == shownQuests) return;
        shownQuests = now;
        var (left, done, learnt) = now;
        QuestTime.Text = LocalizationUtility.GetTimeLabel(left);
        QuestCount.Text = $"{Math.Min(done, QuestsOfADay)}/{(dataMgr.IsQuestLessonOver ? QuestsOfADay : QuestsOfTheLesson)}";
        BookClose.Active = done >= QuestsOfADay || learnt >= QuestsOfTheLesson;
        BookOpen.Active = !BookClose.Active;
    }

    // Before their lesson the player has no quests to lose.
    static bool IsBeforeLesson => dataMgr.GetPlayerWinLevel() <= WinsOfNewcomers && !dataMgr.IsCustomTipsComplete(LessonId.Quests);

    /// <summary>Yesterday's quests end at midnight, even while the map is open.</summary>
    void CheckNewDay()
    {
        if (!dataMgr.CheckIsNewDay() || dataMgr.GetPlayerWinLevel() <= WinsBeforeQuests) return;
        var now = dataMgr.GetCurrentUnixTime();
        // the last seconds before midnight count as the new day already, which must not begin twice
        var wasOver = now - dayOver <= DataMgr.LastSecondsOfDay;
        dayOver = now;
        dataMgr.SecondsToOneDayLeft(now);
        if (wasOver || IsBeforeLesson) return;
        CDebug.Log("CHECK NEW DAY");
        if (dataMgr.EndQuestDay() is { Count: > 0 } goods)
        {
            var shown = wndMgr.CreateDailyQuestRewardTask(RewardWndType.daily_quest);
            foreach (var (item, count) in goods) shown[item] = count;
        }
        dataMgr.TutorStart(false);
        dataMgr.RemoveQuest();
        dataMgr.SetDailyQuestTutorCompleteCount(0);
        dataMgr.SetDailyQuest(); // the next level counts for them, whether the player looks into the book or not
        for (var quest = 1; quest <= Slots; quest++) dataMgr.SetDailyQuestNew(quest, true);
        dataMgr.SaveData();
    }

    /// <summary>A player who has come far without the lesson no longer needs it.</summary>
    void CompleteTutor()
    {
        if (dataMgr.GetPlayerWinLevel() <= WinsOfNewcomers || dataMgr.GetTutorStart() || dataMgr.GetDailyQuestCompleteCount() > 0) return;
        if (dataMgr.GetDailyQuest(1) || dataMgr.GetDailyQuest(2) || dataMgr.GetDailyQuest(3)) return;
        dataMgr.CompleteTutorialDailyQuest(1);
        dataMgr.CompleteTutorialDailyQuest(2);
        dataMgr.RemoveQuest();
        dataMgr.SetDailyQuest();
        dataMgr.SetDailyQuestTutorCompleteCount(0);
        dataMgr.SaveData();
    }

    // The offer against adverts comes first; until a player has seen it, the lesson waits two levels more.
    void TeachQuests()
    {
        if (dataMgr.IsDailyBonus()) return; // it opens first, and the lesson follows when it closes
        if (dataMgr.GetNoAdsOfferFirstTimeSession() || dataMgr.GetNoAdsBuy())
        {
            // the quests of a lesson that has already begun stay
            if (dataMgr.GetPlayerWinLevel() > WinsBeforeQuests) StartQuestLesson(anew: false, endsDay: true);
        }
        else if (dataMgr.GetPlayerWinLevel() > WinsOfNewcomers && !dataMgr.IsDailyQuestFirstTutor()) StartQuestLesson(anew: true, endsDay: false);
    }

    /// <summary>To be called when the daily bonus has closed: now the quests may be explained.</summary>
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
}
