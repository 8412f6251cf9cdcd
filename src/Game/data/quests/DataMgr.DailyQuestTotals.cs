/*
 * Keeps the totals of the quest day and the state of the quest lesson, and resets the slots for a
 * new day. The totals stand in the single quest row; the flags in the general row are not touched
 * by RemoveQuest. Finishing a quest raises the complete count, and TakeQuestChest compares it with
 * what the next chest needs. Nothing here saves, so callers do.
 */
using static QuestRules;

namespace Korva.Utilites;

partial class DataMgr
{
    /// <summary>
    /// The value that TakeQuestChest leaves after the lesson's first chest.
    /// </summary>
    const int TutorialQuests = 3;

    public int GetDailyQuestCompleteCount() => DailyQuests.daily_quest_complete_count;
    public void SetDailyQuestCompleteCount(int count) => DailyQuests.daily_quest_complete_count = count;
    public void ResetDailyQuest() => DailyQuests.daily_quest_complete_count = 0;
    public int GetDailyQuestTutorCompleteCount() => DailyQuests.daily_quest_tutor_complete_count;
    public void SetDailyQuestTutorCompleteCount(int count) => DailyQuests.daily_quest_tutor_complete_count = count;
    public int GetDailyQuestOldCompleteCount() => DailyQuests.daily_quest_old_complete_count;
    public void SetDailyQuestOldCompleteCount(int count) => DailyQuests.daily_quest_old_complete_count = count;

    /// <summary>From then on a day has nine quests and three chests.</summary>
    public bool IsQuestLessonOver => GetTutorialDailyQuestState(1) && GetTutorialDailyQuestState(2);

    /// <summary>The first quests of a newcomer are those of the lesson.</summary>
    public bool MayLearnQuests => !IsQuestLessonOver && GetDailyQuestCompleteCount() == 0 && GetPlayerWinLevel() <= WinsOfNewcomers;

    /// <summary>
    /// While true, slots get the fixed quests of QuestBook.OfLesson and close after two rounds
    /// instead of three; the second chest ends it.
    /// </summary>
    public bool GetTutorStart() => DailyQuests.tutor_start;
    public void TutorStart(bool started) => DailyQuests.tutor_start = started;
    public bool IsDailyQuestFirstTutor() => GetPlayerGeneralInfo().first_time_tutor_daily;
    public void SetDailyQuestFirstTutor(bool given) => GetPlayerGeneralInfo().first_time_tutor_daily = given;
    public bool GetLevelComplete() => GetPlayerGeneralInfo().level_complete;
    public void LevelComplete(bool state) => GetPlayerGeneralInfo().level_complete = state;

    /// <summary>A new day: all slots are free again.</summary>
    public void RemoveQuest()
    {
        CDebug.Log("REMOVE");
        DailyQuests.dqcc = DailyQuests.dqocc = 0;
        // Clear also marks the lesson's parts as learnt, so IsQuestLessonOver is true afterwards.
        // It keeps the keys, and the new day's draw avoids them.
        foreach (var slot in QuestSlots) slot.Clear();
    }

    public void CompleteTutor()
    {
        CompleteTutorialDailyQuest(1);
        CompleteTutorialDailyQuest(2);
    }

    /// <summary>For the developer's panel: every quest has reached its target.</summary>
    public void CompleteQuest()
    {
        // This pays nothing yet: the coins come when FinishDailyQuest finds Done at Count in an
        // active slot.
        foreach (var slot in QuestSlots) slot.Done = slot.Count;
        SetDailyQuestTutorCompleteCount(TutorialQuests);
    }
}
