using System.Collections.Concurrent;
using Korva.Nodes;
using Korva.Utilites;
using static Mirelune.Workshop.Tables;

namespace Mirelune.Workshop;

/// <summary>Something that gives or takes beside the levels. Each life has its own.</summary>
abstract class Feature(string name, int fromLevel)
{
    /// <summary>Everything that gives or takes, a row each. A new feature with an income or a price is added here.</summary>
    public static Feature[] All =>
    [
        new Places(), new DailyBonus(), new FreeCoins(), new DailyQuests(), new TarotCards(), new SlotMachine(), new TimedEvent(), new Readings(), new Salon(),
    ];

    /// <summary>Only what every player gets: the reward of each finished place.</summary>
    public static Feature[] Bare => [new Places()];

    public string Name => name;
    public int FromLevel => fromLevel;

    public virtual void OnDay(Life life) { }

    public virtual void OnWin(Life life) { }

    public virtual void OnLoss(Life life) { }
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
sealed class DailyQuests : Feature
{
    const int MostASlot = 3, QuestsForChest = 3, RowSlot = 2;

    sealed class Slot(string tier)
    {
        public readonly string Tier = tier;
        public DataMgr.Quest? Quest;
        public string Last = "", First = "";
        public int Progress, Done;
    }

    readonly PlayerTables records = new();
    readonly QuestBook book;
    readonly Slot[] slots = [new("1"), new("2"), new("3")];
    readonly List<string> prizes = []; // each comes once before any comes again
    int done;

    public DailyQuests() : base("daily quests", 13) => book = new(records, Tables.Game);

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

            slot.Quest ??= Draw(slot, life);
            slot.Progress += Progress(slot.Quest.QuestDescription, life);
            if (slot.Progress < slot.Quest.Count) continue;

            life[PlayerItemType.coins] += QuestBook.Pay(slot.Quest.Reward, life.Level.Place);
            (slot.Quest, slot.Progress) = (null, 0);
            slot.Done++;
            if (++done % QuestsForChest == 0) life.Take(DrawPrize(life));
        }
    }

    public override void OnLoss(Life life)
    {
        if (slots[RowSlot].Quest is { QuestDescription: QuestKey.WinInARow }) slots[RowSlot].Progress = 0;
    }

    DataMgr.Quest Draw(Slot slot, Life life)
    {
        records.General.player_level = life.Level.Number - 1;
        book.Collect();
        var choice = book.GetChoice(slot.Tier, slot.Last, slot.First);
        var quest = choice[life.Chance.Next(choice.Count)];
        if (slot.First == "") slot.First = quest.QuestDescription;
        slot.Last = quest.QuestDescription;
        return quest;
    }

    string DrawPrize(Life life)
    {
        if (prizes.Count == 0) prizes.AddRange(Rows<CSVDailyQuestReward>()[life.Level.Place].Rewards);
        var index = life.Chance.Next(prizes.Count);
        var prize = prizes[index];
        prizes.RemoveAt(index);
        return prize;
    }

    /// <summary>
    /// What a won level adds to a quest: what its cards have counted. Quests that neither they nor this table count advance by one in each level.
    /// </summary>
    static int Progress(string quest, Life life) => progress.TryGetValue(quest, out var count) ? count(life) : life.Won.Deeds.GetValueOrDefault(quest, 1);

    static readonly Dictionary<string, Func<Life, int>> progress = new()
    {
        [QuestKey.Stars] = static life => life.Won.Stars * life.Bet,
        [QuestKey.SavedCards] = static life => life.Won.DeckLeft > 0 ? 1 : 0,
        [QuestKey.Coins] = static life => (life.Won.Coins + life.Level.Info.reward_level) * life.Bet,
        [QuestKey.WinThreeStars] = static life => life.Won.Stars > 2 ? 1 : 0,
        [QuestKey.WinAtBetX2] = static life => life.Bet >= 2 ? 1 : 0,
        [QuestKey.WinAtBetX4] = static life => life.Bet == 4 ? 1 : 0,
        [QuestKey.UseExtraCards] = static life => life.UsedExtras,
        [QuestKey.UseUndo] = static life => life.Use(PlayerItemType.undo) ? 1 : 0, // taken back and played again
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

/// <summary>For a week in every four its levels are played beside the map's, a few each day. Some raise the talisman, which fills up twice a day.</summary>
sealed class TimedEvent() : Feature("event", 7)
{
    const int Week = 7, EachDays = 28, VisitsADay = 2;

    readonly CSVTLELevelData[] levels = Rows<CSVTLELevelData>();
    int day, won, grade;

    public override void OnDay(Life life)
    {
        var today = day++ % EachDays;
        if (today >= Week) return;

        if (today == 0) won = grade = 0;
        var row = Tables.Game.RowOfPlace<CSVTLETalismanData>(life.Level.Place) ?? new();
        int[] coins = [0, row.coins_reward1, row.coins_reward2, row.coins_reward3, row.coins_reward4], grades = [row.coins_upgrade1, row.coins_upgrade2, row.coins_upgrade3, row.coins_upgrade4];
        for (; won < levels.Length * (today + 1) / Week; won++)
        {
            life.WinEvent(won);
            if (levels[won].talisman != 0 && grade < grades.Length) life[PlayerItemType.coins] += grades[grade++];
        }
        life[PlayerItemType.coins] += VisitsADay * coins[grade];
    }
}

/// <summary>The card of the day costs coins, except for the first; for an hour it adds a star to every won level.</summary>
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
    static readonly ConcurrentDictionary<string, (PlayerItemType, int)[]> gifts = [];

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
        if (book.Visit is { type: SalonSeanceType.seance } visit)
        {
            book.FinishVisit([]);
            foreach (var (item, count) in gifts.GetOrAdd(visit.seancename, ReadGifts)) life[item] += count;
        }
        else if (book.FinishQuiz(Knows(0), Knows(1), Knows(2), life.Level.Prices, out var coins)) life[PlayerItemType.coins] += coins;
        life[PlayerItemType.crescent] = purse.Of(PlayerItemType.crescent).count;

        bool Knows(int question) => life.Chance.NextDouble() < known[question];
    }

    /// <summary>What a guest leaves for the answers that cost something: the marks for them lie on the levels before his visit.</summary>
    static (PlayerItemType, int)[] ReadGifts(string visit)
    {
        var talk = new SeanceTalk(TextGraphFile.Read(File.ReadAllText(Path.Combine(Repository.Content, "Twine", visit + ".json"))), null);
        var given = new List<(PlayerItemType, int)>();
        for (var isLast = false; !isLast;)
        {
            var answer = Math.Max(Array.FindIndex(talk.Question?.questions ?? [], static answer => answer.item_reward != PlayerItemType.none), 0);
            if (talk.Question?.questions[answer] is { item_reward: not PlayerItemType.none } gift) given.Add((gift.item_reward, gift.count_reward));
            if (!talk.TryGoOn(answer, out _, out isLast)) break;
        }
        return [.. given];
    }
}
