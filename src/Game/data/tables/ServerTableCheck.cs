/*
 * Judges a table that a server has sent and answers with one message for the first fault, or null
 * when the table can be used. FindFault goes on only while nothing was found: first the fault that
 * the table already carries, then its rows in order, then the products of the game's own table
 * that the sent one must still contain. In each row the limits for numbers come before the rules
 * for the row's type. Nothing is changed or kept between calls; the own tables serve only for
 * comparison.
 */
using System.Globalization;
using static Korva.Utilites.Outside;

namespace Korva.Utilites;

/// <summary>
/// Looks through a table that a server has sent. Its owner writes it by hand, and nobody who plays there may get stuck or lose what he has paid for.
/// </summary>
static class ServerTableCheck
{
    /// <summary>
    /// Most bounds the public int fields of a row and the counts in rewards, MostForCard just the
    /// four constants from costSavedCard to costPileCardAdd.
    /// </summary>
    const int Most = 10_000_000, MostForCard = 100_000; // so that the sum of a level still fits the purse, whatever the bet
    /// <summary>
    /// With free_coins at 100 an entry may cost 4,800, while 4,801 is a fault.
    /// </summary>
    const int GiftsOfADay = 48; // from the fountain
    const int LongestOffer = 31 * Day; // it follows the player home, where no other begins meanwhile

    /// <param name="own">The game's own tables.</param>
    /// <returns>The first fault, the header being row 1; nothing when the table can be used.</returns>
    public static string? FindFault(TableInfo sent, GameTables own) => sent.fault ?? FindRows(sent.table, own) ?? FindProducts(sent.table, own.TableOf(sent.path));

    static string? FindRows(Array rows, GameTables own)
    {
        // The index starts at 0 and the header is row 1, so index 0 is reported as row 2.
        // FindNumber has to come first: a number that it lets through, times GiftsOfADay, is
        // 480,000,000 at most and still fits an int in FindRow.
        for (var i = 0; i < rows.Length; i++)
            if (rows.GetValue(i) is { } row && (FindNumber(row) ?? FindRow(rows, i, own)) is { } fault) return $"row {i + 2}: {fault}";
        return null;
    }

    /// <summary>
    /// Reflection yields public fields only, so properties and internal fields are passed over, and
    /// so are doubles and enums, since a boxed one is no int. Only gross_min may be negative: a
    /// payer group begins above it, so -1 lets in a player who has spent 0.
    /// </summary>
    static string? FindNumber(object row)
    {
        foreach (var field in row.GetType().GetFields())
            if (field.GetValue(row) is int number && (number > Most || number < 0 && field.Name != nameof(CSVOffer2UserType.gross_min))) return $"{field.Name} is {number}";
        return null;
    }

    /// <summary>
    /// The first arm that matches decides, so narrow cases stand before the general one of the same
    /// type: an OfferSchedule is tested for its length before its day is read. Places and tarot
    /// cards are compared with the own row at the same index, so their order counts. gs_level may
    /// start at 0 or 1 and must then grow: 1, 5, 5 fails at index 2, reported as row 4.
    /// </summary>
    static string? FindRow(Array rows, int i, GameTables own) => rows.GetValue(i) switch
    {
        CSVConstData { id: >= ConstType.costSavedCard and <= ConstType.costPileCardAdd, amount: > MostForCard and var coins } => $"{coins} coins for each card are too many",
        CSVConstData { id: ConstType.slotBuyChips, amount: 0 } => "who pays for chips would get none",
        CSVConstData { id: ConstType.offer1LifeTime, amount: > LongestOffer } or OfferSchedule { timeduration: > LongestOffer } => "the offer is too long",
        CSVStageData place when own.Get<CSVStageData>()[i] is var same && (place.bundle_name, place.level_table) != (same.bundle_name, same.level_table) =>
            $"the place must stay {same.bundle_name} with {same.level_table}",
        CSVStageLevelData when i >= own.Get<CSVStageLevelData>().Length => "the store has no packs for it",
        CSVStageLevelData prices when (i == 0 ? prices.gs_level > 1 : prices.gs_level <= ((CSVStageLevelData[])rows)[i - 1].gs_level) => "gs_level must rise, from 1 on",
        CSVStageLevelData prices when prices.cost_level > GiftsOfADay * prices.free_coins => "who has no coins couldn't pay the entry with the gifts of a whole day",
        CSVPlacementData slot => FindLevel(slot.level_name, own) ?? FindLevel(slot.level_name_tips, own) ?? FindCombos(slot.combo_len),
        CSVTLELevelData { level_name: 0 } => "it has no level",
        CSVTLELevelData slot => FindLevel(slot.level_name, own) ?? FindLevel(slot.level_name_tips, own),
        CSVTarotData card when !card.Costs.Select(static cost => cost > 0).SequenceEqual(own.Get<CSVTarotData>()[i].Costs.Select(static cost => cost > 0)) =>
            "the card must keep its pieces",
        CSVDailyBonusData gifts => gifts.Rewards.Select(FindReward).FirstOrDefault(static fault => fault is not null),
        CSVDailyQuestReward chest => chest.Rewards.Select(FindReward).FirstOrDefault(static fault => fault is not null),
        CSVDailyQuestData quest when !Array.Exists(own.Get<CSVDailyQuestData>(), known => (known.Tier, known.questdescripions) == (quest.Tier, quest.questdescripions)) =>
            $"there is no quest {quest.questdescripions} in tier {quest.Tier}",
        CSVDailyQuestData { count: 0 } => "the quest asks for nothing",
        CSVOffer2 offer => FindPack(offer.tier1_name, offer.coins1, offer.Items(1), own) ?? FindPack(offer.tier2_name, offer.coins2, offer.Items(2), own),
        CSVOffer3 offer => FindPack(offer.tier1_name, offer.coins1, offer.Items(1), own, mayBeFree: true) ?? FindPack(offer.tier2_name, offer.coins2, offer.Items(2), own, mayBeFree: true)
            ?? FindPack(offer.tier3_name, offer.coins3, offer.Items(3), own, mayBeFree: true),
        CSVOffer4 offer => FindPack(offer.tier_name, offer.coins, offer.Items, own),
        CSVSlotData { usd: not > 0 } or CSVOffer2TierType { usd: not > 0 } or CSVOfferCardDay { usd1: not > 0 } => "it has no price",
        OfferSchedule run => FindDay(run.datestart),
        CSVTLESchedule run => FindDay(run.date_start) ?? FindDay(run.date_stop),
        _ => null,
    };

    /// <summary>
    /// An id of 0 stands for no level and passes. Where a level is required, an earlier arm of
    /// FindRow has already refused 0.
    /// </summary>
    static string? FindLevel(int id, GameTables own) => id == 0 || Array.Exists(own.Get<CSVLevelsTotalData>(), level => level.id == id) ? null : $"there is no level {id}";

    /// <summary>
    /// An empty text passes as no runs at all. In 3,1 the last run is below 2, and a trailing comma
    /// fails because the part after it is empty.
    /// </summary>
    static string? FindCombos(string lengths) =>
        lengths.Length == 0 || Array.TrueForAll(lengths.Split(','), static length => int.TryParse(length, out var cards) && cards > 1) ? null : $"[{lengths}] is no list of runs such as 3,4";

    /// <summary>A reward reads "coins,300,wild,1".</summary>
    static string? FindReward(string reward)
    {
        var parts = reward.Split(',');
        // Names stand at even indexes, each count behind its name. The test for a missing count
        // must precede the read of parts[i + 1]: in coins,300,wild the last name is at 2, and 3
        // equals the length. An empty text is refused too, since Split gives one empty part, which
        // is no name.
        for (var i = 0; i < parts.Length; i += 2)
            if (!Enum.TryParse<PlayerItemType>(parts[i].Trim(), out var item) || !HasPicture(item) || i + 1 == parts.Length
                || !int.TryParse(parts[i + 1], NumberStyles.Integer, GameCulture.Numbers, out var count) || count is < 1 or > Most) return $"[{reward}] is no reward such as coins,300";
        return null;
    }

    static string? FindPack(string tier, int coins, (PlayerItemType Item, int Count)[] items, GameTables own, bool mayBeFree = false)
    {
        // The product is looked up in the game's own price list. The free name spares a pack this
        // lookup, but it still has to give something.
        if (!(mayBeFree && tier == Offer3.free_name) && !Array.Exists(own.Get<CSVOffer2TierType>(), product => product.tier_name == tier)) return $"there is no product {tier}";
        var goods = ProductGoods.Pack(coins, items);
        return goods.Count == 0 ? $"{tier} gives nothing" : goods.Keys.All(HasPicture) ? null : $"{tier} gives what no window can show";
    }

    static bool HasPicture(PlayerItemType item) => WindowMgr.GetUIPlayerItem_154SpriteName(item).Length > 0;

    static string? FindDay(string day) => OfferCalendar.TryReadDay(day, out _) ? null : $"[{day}] is no day such as 27_01_31";

    /// <summary>A payment that comes late still has to find its product.</summary>
    static string? FindProducts(Array rows, Array? own)
    {
        var sent = Names(rows).ToHashSet();
        // Only a loss is a fault; additional products pass. Without an own table the rows are
        // compared with themselves, so nothing can be missing.
        return Names(own ?? rows).FirstOrDefault(name => !sent.Contains(name)) is { Length: > 0 } missing ? $"{missing} is missing" : null;
    }

    /// <summary>
    /// A name holds what must survive: a price list row with another id counts as missing, while
    /// for quests one row in each tier is enough. The price list has to stand before StorableRow[],
    /// which would match it too, because arrays of classes are covariant. Other tables yield no
    /// names and so no fault.
    /// </summary>
    static IEnumerable<string> Names(Array rows) => rows switch
    {
        CSVOffer2TierType[] tiers => tiers.Select(static tier => $"{tier.tier_name} with {tier.id}"),
        StorableRow[] packs => packs.Select(static pack => pack.id),
        CSVOfferCardDay[] cards => cards.Select(static card => card.id),
        CSVDailyQuestData[] quests => quests.Select(static quest => $"tier {quest.Tier}"),
        _ => [],
    };
}
