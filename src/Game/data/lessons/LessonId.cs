/// <summary>
/// All lessons by name. Players' saves hold the numbers, <see cref="CustomTipsData"/> what a lesson shows. <c>check</c> refuses a lesson that nothing
/// triggers.
/// </summary>
public static class LessonId
{
    // boosters, taught at the table
    public const int Undo = 1011, ExtraCards = 1012, Wild = 1014;

    // bets
    public const int Bet = 35, BetPlay = 36;

    // the tarot collection
    public const int Tarot = 5, TarotDeck = 13, TarotPiece = 3, TarotLeave = 4, StarsWait = 14, StarsWaitBefore = 12;

    // the slot machine
    public const int Slot = 7, FirstSpin = 8;

    // the event
    public const int Event = 15, Talisman = 16;

    // daily quests
    public const int Quests = 46, QuestPage = 47, QuestChest = 48;

    // the card of the day
    public const int DayCard = 42, OwnSeance = 40, DrawCard = 45, DayCardHelps = 43, Buff = 44;

    // guests of the salon
    public const int Quiz = 27, Seance = 17, Reputation = 18, Guests = 19, Portrait = 20, SalonLevel = 21, Perks = 22, Notes = 23, Note = 24,
        NextSeance = 25, ToTheLevels = 26, LastSeance = 28, ReputationGrows = 29;

    // the piggy bank
    public const int PiggyBank = 32, PiggyOpens = 30, PiggyPresents = 31, PiggyReady = 33, PiggyFull = 34, PiggyLastChance = 37;

    public const int Sale = 38;

    // no longer given, but players' saves hold their numbers
    public const int WonStars = 1, GoOn = 2, SlotPlace = 6, Play = 11, CheapStart = 39;

    /// <summary>Lessons that nothing triggers.</summary>
    public static readonly int[] Retired = [WonStars, GoOn, SlotPlace, Play, CheapStart, StarsWaitBefore];
}
