using Korva.Utilites;
using static Mirelune.Workshop.Curve;

namespace Mirelune.Workshop;

/// <summary>Prices must be fair and badges true, and nobody may be locked out of play.</summary>
static class EconomyCheck
{
    static readonly List<TableInfo> tables = MainTables.Parse(new MainTableCreatorHelper().GetAllCSVInfo());

    static T[] Rows<T>() => tables.Select(table => table.table).OfType<T[]>().First();

    public static void Check(Faults faults)
    {
        CheckLevels(faults);
        CheckSlotMachine(faults);
        CheckQuests(faults);
        CheckCollection(faults);
        CheckStore(faults);
        CheckOffers(faults);
        CheckCalendar(faults);
    }

    static void CheckLevels(Faults faults)
    {
        var levels = Rows<CSVStageLevelData>();
        foreach (var (index, row) in levels.Index())
        {
            void Fault(string column, string what) => faults.Add("Tables/Stage/_Levels", index + 2, column, what);
            if (2 * row.free_coins < row.cost_level) Fault("free_coins", "two gifts must pay an entry, or a poor player waits for long");
            if (row.undo1 > row.undo2 || row.undo2 > row.undo3 || row.undo3 >= row.cost_level)
                Fault("undo3", "undos must get dearer, but cost less than the level");
            if (row.card_extra1 > .7 * row.cost_level) Fault("card_extra1", "help is too dear");
            if (index > 0 && row.cost_level < levels[index - 1].cost_level) Fault("cost_level", "entries must not fall");
        }
    }

    static void CheckSlotMachine(Faults faults)
    {
        var spins = Rows<CSVSlotRewardOrder>();
        var bets = new Func<CSVSlotRewardOrder, SlotRewardType>[] { row => row.xbet1, row => row.xbet2, row => row.xbet3 };
        if (bets.Select(bet => string.Join(' ', spins.Select(bet).Order())).Distinct().Count() > 1)
            faults.Add("Tables/SlotMachine/Slot_Reward", "the three bets must hold the same prizes");
    }

    static void CheckQuests(Faults faults)
    {
        var quests = Rows<CSVDailyQuestData>();
        foreach (var tier in quests.GroupBy(quest => quest.Tier))
            if (tier.Select(quest => quest.questdescripions).Distinct().Count() < 3)
                faults.Add("Tables/DailyQuest", $"tier {tier.Key} needs three quests, or yesterday's comes again");
        foreach (var quest in quests.GroupBy(quest => quest.questdescripions).Where(group => group.Select(quest => quest.Tier).Distinct().Count() > 1))
            faults.Add("Tables/DailyQuest", $"{quest.Key} stands in two tiers: only the lower one would count");
    }

    static void CheckCollection(Faults faults)
    {
        foreach (var (index, card) in Rows<CSVTarotData>().Index())
        {
            var pieces = card.Costs.TakeWhile(cost => cost > 0).ToArray();
            if (pieces.Length == 0 || card.Costs.Skip(pieces.Length).Any(cost => cost > 0))
                faults.Add("Tables/TarotInfo", index + 2, "cost_1", "the pieces that a card has must come first");
            if (!pieces.SequenceEqual(pieces.Order())) faults.Add("Tables/TarotInfo", index + 2, "cost_1", "later pieces must not be cheaper");
        }
    }

    static void CheckStore(Faults faults)
    {
        for (var stage = 0; stage < Steps.Length; stage++)
        {
            var path = MainTables.OfStore(stage + 1);
            var rows = CSVUtillity.GetCSVArray<CSVStoreData>(File.ReadAllText(TableFile.FilePath(path)));
            var rate = 0d;
            foreach (var (index, row) in rows.Index())
            {
                var worth = new Pack(row.coins, row.free, row.plus, row.undo, row.wild, row.chips).Worth(Steps[stage].Entry);
                if (row.type == CSVStoreData.ItemType.bundle && worth < 1.3 * PlainEntries(Products.Usd(row.tier_name)))
                    faults.Add(path, index + 2, "coins", $"{row.tier_name} is hardly better than coins");
                if (row.type != CSVStoreData.ItemType.tier) continue;

                var newRate = worth / Products.Usd(row.tier_name);
                if (newRate < rate) faults.Add(path, index + 2, "coins", $"{row.tier_name} gives less for a dollar than the smaller pack");
                rate = newRate;
            }
        }
    }

    static void CheckOffers(Faults faults)
    {
        var (two, three, half) = (Rows<CSVOffer2>(), Rows<CSVOffer3>(), Rows<CSVOffer4>());
        foreach (var (index, row) in two.Index())
        {
            CheckPack("Tables/Offer2/Offer2", index, row.tier1_name, row.coins1, row.Items(1), row.sale1, row.discount1, faults);
            CheckPack("Tables/Offer2/Offer2", index, row.tier2_name, row.coins2, row.Items(2), row.sale2, row.discount2, faults);
        }
        foreach (var (index, row) in three.Index())
        {
            if (row.tier1_name != "free") faults.Add("Tables/Offer3/Offer3", index + 2, "tier1_name", "the first step is a gift");
            CheckPack("Tables/Offer3/Offer3", index, row.tier2_name, row.coins2, row.Items(2), row.sale2, 0, faults);
            CheckPack("Tables/Offer3/Offer3", index, row.tier3_name, row.coins3, row.Items(3), row.sale3, 0, faults);
        }
        foreach (var (index, row) in half.Index()) CheckPack("Tables/Offer4/Offer4", index, row.tier_name, row.coins, row.Items, 0, 0, faults);

        CheckVariants("Tables/Offer2/Offer2", two.Select(row => ($"{row.user_category}, {row.tier_type}", row.variant)), faults);
        CheckVariants("Tables/Offer3/Offer3", three.Select(row => ($"{row.user_category}, {row.tier_type}", row.variant)), faults);
        CheckVariants("Tables/Offer4/Offer4", half.Select(row => ($"{row.user_category}", row.variant)), faults);

        // a payment that arrives late is matched to its goods by the product alone
        var sellers = two.SelectMany(row => new[] { row.tier1_name, row.tier2_name }).Distinct()
            .Concat(three.SelectMany(row => new[] { row.tier2_name, row.tier3_name }).Distinct()).Concat(half.Select(row => row.tier_name).Distinct())
            .Concat(TableFile.Get(MainTables.OfStore(1)).Column("tier_name").Where(name => name.Length > 0));
        foreach (var twice in sellers.GroupBy(name => name).Where(group => group.Count() > 1))
            faults.Add("Tables/Offer2/Offer2_TierType", $"{twice.Key} is sold in two places");
    }

    static void CheckPack(string path, int row, string tier, int coins, (PlayerItemType Item, int Count)[] items, int more, int less, Faults faults)
    {
        int Of(PlayerItemType item) => items.Where(given => given.Item == item).Sum(given => given.Count);
        var pack = new Pack(coins, Of(PlayerItemType.free), Of(PlayerItemType.extra), Of(PlayerItemType.undo), Of(PlayerItemType.wild), Of(PlayerItemType.chips));
        var usd = Products.Usd(tier);
        if (pack.Worth(Dearest) < 1.25 * PlainEntries(usd)) faults.Add(path, row + 2, "coins", $"{tier} is hardly better than coins");
        if (more > pack.More(usd)) faults.Add(path, row + 2, "sale", $"{more} % more is not true for {tier}");
        if (less > pack.Less(usd)) faults.Add(path, row + 2, "discount", $"−{less} % is not true for {tier}");
    }

    static void CheckVariants(string path, IEnumerable<(string Key, int Variant)> rows, Faults faults)
    {
        foreach (var group in rows.GroupBy(row => row.Key))
            if (!group.Select(row => row.Variant).Order().SequenceEqual(Enumerable.Range(1, group.Count())))
                faults.Add(path, $"the variants of {group.Key} must be 1, 2 and so on");
    }

    static void CheckCalendar(Faults faults)
    {
        var runs = Rows<CSVOffer2Manager>().Cast<OfferSchedule>().Concat(Rows<CSVOffer3Manager>()).Concat(Rows<CSVOffer4Manager>())
            .Select(row => (Start: DateTime.ParseExact(row.datestart, "yy_MM_dd", null), row.timeduration)).Order().ToArray();
        foreach (var (run, next) in runs.Zip(runs.Skip(1)))
            if (next.Start < run.Start.AddSeconds(run.timeduration)) faults.Add("Tables/Offer2/Offer2Manager", $"two offers meet on {next.Start:yy_MM_dd}");
    }
}
