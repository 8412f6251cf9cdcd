// cards/   how cards lie, and which may follow which
// deal/    which rank and suit a new card gets
// play/    what a move changes and pays, boosters, the end of a level
// combos/  the row that fills with the cards of a run, and its prizes
// undo/    how a move is taken back
// tips/    lessons on the field
// robot/   the field plays itself
// setup/   from a level record to a field
// orders/  what the screen is told, and how; kinds/ has all of them
// lists/, records/ and names/ serve the game as well

/// <summary>
/// One level in play. Everything that follows a tap is in one method, <c>Move</c>: start reading there. A field draws nothing; it gives orders to the
/// screen. Fields share no state, so many can play at once, each on one thread.
/// </summary>
public sealed partial class GameFieldInfo : CardTable
{
    internal readonly LevelCombos combos = new();
    internal readonly Dealer dealer;
    internal readonly UndoJournal undo = new();
    readonly PaidCoins paid = new();
    internal readonly FieldTips tips;
    readonly RewardPlacer rewards;
    readonly RobotPlayer robot;

    // the run of cards since the last draw
    internal int userChainCount, userRealChainCount; // cards that have paid, and all moves, broken locks included
    internal int userTotalFieldCardCount;
    int userCardLose; // draws in a row while a card could have been played

    /// <summary>Draws a seed of its own, so that no two games are alike, even when many threads make fields at once.</summary>
    public GameFieldInfo() : this((uint)Random.Shared.Next()) { }

    /// <summary>The same seed and the same taps give the same game.</summary>
    public GameFieldInfo(uint seed) : base(seed)
    {
        dealer = new(this, random, combos);
        tips = new(this);
        rewards = new(this, random);
        robot = new(this);
    }

    /// <summary>Counts a deed toward the quests of the day, by the quest's key.</summary>
    public Action<string, int>? CountQuest { get; set; }

    /// <summary>Restarts the random numbers, for a field that plays several games.</summary>
    public void SetSeed(uint seed) => random.Seed(seed);

    public SuitType GetRandomSuitType() => dealer.GetRandomSuitType();

    /// <summary>The length of the longest run that begins with this card, itself included.</summary>
    public int GetReadyChainsLength(Cell? checkCard) => checkCard is null ? 0 : dealer.GetReadyChainsLength(checkCard);

    public sealed class ComboInfo
    {
        public int id;
        public ComboType type;
        public int card_count;
    }
}
