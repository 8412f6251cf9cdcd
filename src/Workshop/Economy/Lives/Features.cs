using Korva.Utilites;
using static Mirelune.Workshop.Tables;

namespace Mirelune.Workshop;

/// <summary>Something that gives or takes beside the levels. Each life has its own.</summary>
abstract class Feature(string name, int fromLevel)
{
    /// <summary>What gives and takes, a row each: whoever adds a feature with an income or a price adds it here.</summary>
    public static Feature[] All =>
    [
        new Places(), new DailyBonus(), new FreeCoins(), new DailyQuests(), new TarotCards(), new SlotMachine(), new TimedEvent(), new Readings(), new Salon(),
    ];

    /// <summary>The ways on the map pay for themselves.</summary>
    public static Feature[] Bare => [new Places()];

    public string Name => name;
    public int FromLevel => fromLevel;

    public virtual void OnDay(Life life) { }

    public virtual void OnWin(Life life) { }
}

/// <summary>The last level of a place.</summary>
sealed class Places() : Feature("places", 1)
{
    public override void OnWin(Life life)
    {
        var place = life.Level.Place;
        if (life.Level.Number == Levels.Tour.Locations.Take(place + 1).Sum(stops => stops.Length) && place + 1 < Levels.Tour.Locations.Length)
            life[PlayerItemType.coins] += Rows<CSVStageData>()[place].reward;
    }
}

sealed class DailyBonus() : Feature("daily bonus", 2)
{
    int day;

    public override void OnDay(Life life)
    {
        var rewards = Rows<CSVDailyBonusData>()[life.Level.Place].Rewards;
        life.Take(rewards[day++ % rewards.Length]);
    }
}

/// <summary>The gift on the map, taken whenever it is ready.</summary>
sealed class FreeCoins() : Feature("free coins", 4)
{
    const double MinutesALevel = 3, MinutesAGift = 10;

    double minutes;

    public override void OnWin(Life life)
    {
        minutes += MinutesALevel;
        if (minutes < MinutesAGift) return;

        minutes = 0;
        life[PlayerItemType.coins] += life.Level.Prices.free_coins;
    }
}

/// <summary>Three slots with up to three quests a day, and a chest after every third.</summary>
sealed class DailyQuests() : Feature("daily quests", 13)
{
    const int MostASlot = 3, QuestsForChest = 3, CoinsForEachPlace = 50;
    const double CardsALevel = 33;

    sealed class Slot(IEnumerable<CSVDailyQuestData> quests)
    {
        public readonly CSVDailyQuestData[] Quests = [.. quests];
        public CSVDailyQuestData? Quest;
        public double Progress;
        public int Done;
    }

    readonly Slot[] slots = [.. Rows<CSVDailyQuestData>().GroupBy(quest => quest.Tier).Select(tier => new Slot(tier))];
    int done;

    public override void OnDay(Life life)
    {
        done = 0;
        foreach (var slot in slots) (slot.Quest, slot.Progress, slot.Done) = (null, 0, 0);
    }

    public override void OnWin(Life life)
    {
        foreach (var slot in slots)
        {
            if (slot.Done == MostASlot) continue;

            slot.Quest ??= slot.Quests[life.Chance.Next(slot.Quests.Length)];
            slot.Progress += Progress(slot.Quest.questdescripions, life);
            if (slot.Progress < slot.Quest.count) continue;

            life[PlayerItemType.coins] += slot.Quest.reward + life.Level.Place * CoinsForEachPlace;
            (slot.Quest, slot.Progress) = (null, 0);
            slot.Done++;
            if (++done % QuestsForChest == 0) life.Take(life.Chance.GetItems(Rows<CSVDailyQuestReward>()[life.Level.Place].Rewards, 1)[0]);
        }
    }

    /// <summary>What a won level adds to a quest.</summary>
    static double Progress(string quest, Life life) => quest switch
    {
        QuestKey.Jacks or QuestKey.Queens or QuestKey.Kings or QuestKey.Aces => CardsALevel / 13,
        QuestKey.RedCards or QuestKey.BlackCards => CardsALevel / 2,
        QuestKey.Series => life.Won.Stars,
        QuestKey.Stars => life.Won.Stars * life.Bet,
        QuestKey.SavedCards => life.Won.DeckLeft,
        QuestKey.Coins => (life.Won.Coins + life.Level.Info.reward_level) * life.Bet,
        QuestKey.WinLevels or QuestKey.WinInARow => 1,
        QuestKey.WinThreeStars => life.Won.Stars > 2 ? 1 : 0,
        QuestKey.WinAtBetX2 => life.Bet >= 2 ? 1 : 0,
        QuestKey.WinAtBetX4 => life.Bet == 4 ? 1 : 0,
        QuestKey.UseExtraCards => life.Won.Stops.Length,
        QuestKey.UseUndo => 0, // nobody takes a move back here
        _ => throw new InvalidOperationException($"The economy's players can't do {quest}: say in DailyQuests.Progress what a won level adds to it."),
    };
}

/// <summary>Stars buy the pieces of the tarot cards in their order.</summary>
sealed class TarotCards : Feature
{
    readonly CSVTarotData[] cards = Rows<CSVTarotData>();
    readonly Purse purse;
    readonly TarotBook book;
    int card, needed;

    public TarotCards() : base("tarot cards", 4)
    {
        var records = new PlayerTables();
        purse = new(records, static _ => { });
        book = new(records, Tables.Game, purse);
    }

    public override void OnWin(Life life)
    {
        if (card == cards.Length || life[PlayerItemType.star] < needed) return;

        purse.Of(PlayerItemType.star).count = life[PlayerItemType.star];
        while (card < cards.Length && book.TryUncover(card, out var piece, out var goods))
        {
            foreach (var (item, count) in goods) life[item] += count;
            if (piece + 1 == cards[card].Costs.Count(cost => cost > 0)) card++;
        }
        needed = book.SpentStars + book.NextCost;
        if (card == cards.Length) life.CollectionDone = life.Level.Number;
    }
}

/// <summary>Chips come by a schedule and from the levels; each is a spin.</summary>
sealed class SlotMachine() : Feature("slot machine", 8)
{
    const int FilledUp = 10; // chips

    readonly SlotTrial machine = new();

    public override void OnWin(Life life)
    {
        var chips = life.Level.Config.chips_count + (Rows<CSVSlotShedule>().Any(row => row.level == life.Level.Number) ? FilledUp : 0);
        for (; chips > 0; chips--)
        {
            var spin = machine.Spin(life.Level.Prices);
            life[spin.Item] += spin.Count;
        }
    }
}

/// <summary>For a week in every four the event's talisman fills up, and grows on the way.</summary>
sealed class TimedEvent() : Feature("event", 7)
{
    const int Week = 7, EachDays = 28, VisitsADay = 2;

    int day;

    public override void OnDay(Life life)
    {
        var today = day++ % EachDays;
        if (today >= Week) return;

        var row = Tables.Game.RowOfPlace<CSVTLETalismanData>(life.Level.Place) ?? new();
        int[] coins = [row.coins_reward1, row.coins_reward2, row.coins_reward3, row.coins_reward4], grades = [row.coins_upgrade1, row.coins_upgrade2, row.coins_upgrade3, row.coins_upgrade4];
        var grade = today * grades.Length / Week; // its levels are spread over the week
        if (today == 0 || grade != (today - 1) * grades.Length / Week) life[PlayerItemType.coins] += grades[grade];
        life[PlayerItemType.coins] += VisitsADay * coins[grade];
    }
}

/// <summary>The card of the day costs coins, but for the first; for an hour it adds a star to every won level.</summary>
sealed class Readings() : Feature("readings", 15)
{
    const int RichPurse = 20; // entries: below that nobody spends on it
    const int LevelsAnHour = 15;

    bool hasRead;
    int levels;

    public override void OnDay(Life life)
    {
        levels = 0;
        if (hasRead && life.Purse < RichPurse) return;

        if (hasRead) life[PlayerItemType.coins] -= SalonBook.GetCardPrice(life.Level.Place);
        (hasRead, levels) = (true, LevelsAnHour);
    }

    public override void OnWin(Life life)
    {
        if (levels-- > 0) life[PlayerItemType.star]++;
    }
}

/// <summary>A guest a day. The quizzes between them cost crescents and pay for right answers.</summary>
sealed class Salon : Feature
{
    static readonly double[] known = [.9, .7, .5]; // the questions get harder

    readonly PlayerTables records = new();
    readonly Purse purse;
    readonly SalonBook book;

    public Salon() : base("salon", 4)
    {
        purse = new(records, static _ => { });
        book = new(records, Tables.Game, purse);
    }

    public override void OnDay(Life life)
    {
        if (records.General.salon_seance_complete) return;

        purse.Of(PlayerItemType.crescent).count = life[PlayerItemType.crescent];
        if (book.Visit is { type: SalonSeanceType.seance }) book.FinishVisit([]);
        else if (book.FinishQuiz(Knows(0), Knows(1), Knows(2), life.Level.Prices, out var coins)) life[PlayerItemType.coins] += coins;
        life[PlayerItemType.crescent] = purse.Of(PlayerItemType.crescent).count;

        bool Knows(int question) => life.Chance.NextDouble() < known[question];
    }
}
