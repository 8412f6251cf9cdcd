// The book of daily quests.
public sealed partial class MainPanel
{
    const int AllQuests = 9, LessonQuests = 6, LastSeconds = 2;

    Node quests = null!, book_open = null!, book_close = null!, quest_alarm = null!;
    Label quest_time = null!, quest_count = null!;
    (int, int, int) shown_quests; // seconds to midnight, quests done, lessons done
    int day_over; // Unix time

    void FindQuests()
    {
        const string button = "Top/Container/Panel/Body/DailyQuest/DailyQuestBtn/DailyQuestImage";
        quests = Part("Top/Container/Panel/Body/DailyQuest");
        quest_time = Part<Label>($"{button}/Timer/Text");
        quest_count = Part<Label>($"{button}/Count");
        book_open = Part($"{button}/BookOpenImage");
        book_close = Part($"{button}/BookCloseImage");
        quest_alarm = Part($"{button}/BookOpenImage/Alarm");
    }

    void CheckDailyQuest()
    {
        quest_alarm.Active = !(dataMgr.GetDailyQuestNew(1) && dataMgr.GetDailyQuestNew(2) && dataMgr.GetDailyQuestNew(3));
        quests.Active = dataMgr.GetPlayerWinLevel() > WinsBeforeQuests;
    }

    void RunQuests()
    {
        if (!quests.Active) return;
        var (done, learnt) = (dataMgr.GetDailyQuestCompleteCount(), dataMgr.GetDailyQuestTutorCompleteCount());
        var now = (dataMgr.GetTimeUntilMidnightSeconds(), done, learnt);
        if (now == shown_quests) return;
        shown_quests = now;
        quest_time.Text = LocalizationUtility.GetTimeLabel(now.Item1);
        quest_count.Text = $"{Math.Min(done, AllQuests)}/{(IsLessonOver ? AllQuests : LessonQuests)}";
        book_close.Active = done >= AllQuests || learnt >= LessonQuests;
        book_open.Active = !book_close.Active;
    }

    bool IsLessonOver => dataMgr.GetTutorialDailyQuestState(1) && dataMgr.GetTutorialDailyQuestState(2);

    /// <summary>Yesterday's quests end at midnight, also while the player looks.</summary>
    void CheckNewDay()
    {
        if (!dataMgr.CheckIsNewDay() || dataMgr.GetPlayerWinLevel() <= WinsBeforeQuests) return;
        // the day is over only once, though its last seconds count as the new one already
        var (now, before) = (dataMgr.GetCurrentUnixTime(), day_over);
        dataMgr.SecondsToMidnight(day_over = now);
        if (now - before <= LastSeconds) return;
        CDebug.Log("CHECK NEW DAY");
        dataMgr.TutorStart(false);
        dataMgr.RemoveQuest();
        dataMgr.SetDailyQuestTutorCompleteCount(0);
        // newcomers get theirs from the lesson; the others can go on at once, and what they reach must outlast the next start
        if (dataMgr.GetPlayerWinLevel() > WinsOfNewcomers) dataMgr.SetDailyQuest();
        dataMgr.SaveData();
    }

    /// <summary>Who has come far without the lesson needs it no more.</summary>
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
}
