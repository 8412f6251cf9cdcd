using static QuestRules;

namespace Korva.Utilites;

/// <summary>Gathers what a level does for the quests of the day. It counts only if the level is won.</summary>
public sealed class DailyQuestMgr(EcsWorld world) : BaseMgr(world)
{
    readonly Dictionary<int, int> questProgressBeforeLevel = [];

    // What is booked, not what the quests' window has shown last: nobody has to open it for a row of wins to break.
    public void StartLevel()
    {
        for (var slot = 1; slot <= Slots; slot++) questProgressBeforeLevel[slot] = dataMgr.GetDailyQuestCurrentCount(slot);
    }

    /// <summary>What a quest had reached when the level began.</summary>
    public int GetProgressBeforeLevel(int slot) => questProgressBeforeLevel.GetValueOrDefault(slot);

    /// <summary>Waits for the next won level, also when it was done on the map; a lost one drops it.</summary>
    /// <param name="description">The quest's key, such as "collect_jack_cards". Most deeds belong to no quest of the day.</param>
    public void SetDailyQuest(string description, int count)
    {
        for (var slot = 1; slot <= Slots; slot++)
        {
            if (dataMgr.GetDailyQuestDescription(slot) != description) continue;
            var pending = dataMgr.GetDailyNotCompleteCount(slot);
            dataMgr.SetDailyQuestNotCompleteCount(slot, pending + count);
            CDebug.Log($"quest number: {slot}, currentCount: {pending}, count: {count}");
            dataMgr.SaveData();
            return;
        }
    }

    /// <summary>Books what was gathered, or drops it with a lost level.</summary>
    public void CompleteLevel(bool levelComplete)
    {
        var enough = dataMgr.GetTutorStart() ? RoundsOfTheLesson : RoundsOfADay;
        for (var slot = 1; slot <= Slots; slot++)
        {
            CDebug.Log($"COMPLETE LEVEL: {slot}");
            if (levelComplete)
            {
                var finished = dataMgr.GetDailyQuestCompleteTierCount(slot) >= enough;
                var count = dataMgr.GetDailyQuestCurrentCount(slot) + dataMgr.GetDailyNotCompleteCount(slot);
                dataMgr.SetDailyQuestCurrentCount(slot, finished ? 0 : count);
            }
            dataMgr.SetDailyQuestNotCompleteCount(slot, 0);
        }
        if (levelComplete) dataMgr.SaveData();
    }
}
