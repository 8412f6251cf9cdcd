using static QuestRules;

namespace Korva.Utilites;

/// <summary>Collects what a level adds to the quests of the day. It counts only if the level is won.</summary>
public sealed class DailyQuestMgr(EcsWorld world) : BaseMgr(world)
{
    readonly Dictionary<int, int> questProgressBeforeLevel = [];

    // Takes what is booked, not what the quest book has last shown: a winning streak must also break if nobody opens the book.
    public void StartLevel()
    {
        foreach (var slot in dataMgr.QuestSlots) questProgressBeforeLevel[slot.Number] = slot.Done;
    }

    /// <summary>What a quest had reached when the level began.</summary>
    public int GetProgressBeforeLevel(int slot) => questProgressBeforeLevel.GetValueOrDefault(slot);

    /// <summary>Counts towards a quest once the next level is won, even for something done on the map; a lost level drops it.</summary>
    /// <param name="description">The quest's key, such as "collect_jack_cards". Ignored when it is no quest of the day.</param>
    public void SetDailyQuest(string description, int count)
    {
        if (Array.Find(dataMgr.QuestSlots, slot => slot.IsActive && slot.Key == description) is not { } slot) return;

        CDebug.Log($"quest number: {slot.Number}, currentCount: {slot.Pending}, count: {count}");
        slot.Pending += count;
        dataMgr.SaveData();
    }

    /// <summary>Books what was collected, or drops it if the level was lost.</summary>
    public void CompleteLevel(bool levelComplete)
    {
        var enough = dataMgr.GetTutorStart() ? RoundsOfTheLesson : RoundsOfADay;
        foreach (var slot in dataMgr.QuestSlots)
        {
            CDebug.Log($"COMPLETE LEVEL: {slot.Number}");
            if (levelComplete) slot.Done = slot.Rounds >= enough ? 0 : slot.Done + slot.Pending;
            slot.Pending = 0;
        }
        if (levelComplete) dataMgr.SaveData();
    }
}
