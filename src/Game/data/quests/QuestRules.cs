/// <summary>How many quests a day brings, and from when on.</summary>
public static class QuestRules
{
    public const int Slots = 3, Chests = 3, QuestsOfAChest = 3;

    /// <summary>How many quests follow each other in a slot.</summary>
    public const int RoundsOfADay = 3, RoundsOfTheLesson = 2;

    public const int QuestsOfADay = Slots * RoundsOfADay, QuestsOfTheLesson = Slots * RoundsOfTheLesson;

    /// <summary>Numbers of won levels: above the first there are quests, above the second a finished one opens the book, and up to the third a player is new to them.</summary>
    public const int WinsBeforeQuests = 10, WinsBeforeBook = 11, WinsOfNewcomers = 12;
}
