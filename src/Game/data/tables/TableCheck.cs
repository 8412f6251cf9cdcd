/*
 * Lists what is wrong with a table, one message after another. FindFaults is an iterator, so the
 * checks run while the caller enumerates, and stopping early skips the rest. Each row goes through
 * CheckNumbers and, if that finds nothing, through CheckRow, which picks the rules by the row's
 * type and leaves levels, rewards, packs and days to the small helpers. The checks that return
 * text give null for no fault, so ?? can chain them and keep the first message.
 */
using System.Globalization;

namespace Korva.Utilites;

/// <summary>
/// Looks through a table of the game or of a friend's server. Both are written by hand, and with neither may a player get stuck, lose what he has or pay
/// for nothing.
/// </summary>
public static class TableCheck
{
    const int Most = 10_000_000, MostForCard = 100_000; // so that the sum of a level still fits the purse, whatever the bet
    /// <summary>
    /// At 250 free_coins the dearest entry that passes costs 12,000.
    /// </summary>
    const int GiftsOfADay = 48; // from the fountain

    /// <param name="own">The game's own tables.</param>
    /// <returns>What is wrong, the header being row 1.</returns>
    public static IEnumerable<string> FindFaults(TableInfo info, GameTables own)
    {
        // A fault of the whole table doesn't end the search: the rows that are there are still
        // checked.
        if (info.fault is { } unreadable) yield return unreadable;
        // A row yields one message at most, so a second fault in it shows only once the first is
        // mended. Index 3 is reported as row 5, because the header is row 1.
        for (var i = 0; i < info.table.Length; i++)
            if (info.table.GetValue(i) is { } row && (CheckNumbers(row) ?? CheckRow(info.table, i, own)) is { } fault) yield return $"row {i + 2}: {fault}";
    }

    // Each of these says what is wrong, or nothing.

    static string? CheckNumbers(object row)
    {
        // GetFields returns public fields only, and a boxed enum or double doesn't match int, so
        // just plain whole numbers are held between 0 and Most. gross_min has no lower limit.
        foreach (var field in row.GetType().GetFields())
            if (field.GetValue(row) is int number && (number > Most || number < 0 && field.Name != nameof(CSVOffer2UserType.gross_min))) return $"{field.Name} is {number}";
        return null;
    }

    /// <summary>
    /// A when clause that doesn't hold lets the row fall through to the next arm of its type: a
    /// quest is first looked up by its questdescripions, then tested for a count of 0. The number
    /// of stage levels is tested before their prices. The pattern not &gt; 0 refuses zero, negative
    /// prices and NaN alike.
    /// </summary>
    static string? CheckRow(Array rows, int i, GameTables own) => rows.GetValue(i) switch
    {
        CSVConstData { id: >= ConstType.costSavedCard and <= ConstType.costPileCardAdd, amount: > MostForCard and var coins } => $"{coins} coins for each card are too many",
        CSVConstData { id: ConstType.slotBuyChips, amount: 0 } => "who pays for chips would get none",
        CSVStageData place when own.Get<CSVStageData>()[i] is var same && (place.bundle_name, place.level_table) != (same.bundle_name, same.level_table) =>
            $"the place must stay {same.bundle_name} with {same.level_table}",
        CSVStageLevelData when i >= own.Get<CSVStageLevelData>().Length => "the store has no packs for it",
        CSVStageLevelData prices when (i == 0 ? prices.gs_level > 1 : prices.gs_level <= ((CSVStageLevelData[])rows)[i - 1].gs_level) => "gs_level must rise, from 1 on",
        CSVStageLevelData prices when prices.cost_level > GiftsOfADay * prices.free_coins => "a player without coins couldn't pay the entry with the gifts of a whole day",
        CSVPlacementData slot => CheckLevel(slot.level_name, own) ?? CheckLevel(slot.level_name_tips, own) ?? CheckRuns(slot.combo_len),
        CSVTLELevelData { level_name: 0 } => "it has no level",
        CSVTLELevelData slot => CheckLevel(slot.level_name, own) ?? CheckLevel(slot.level_name_tips, own),
        CSVTarotData card when !card.Costs.Select(static cost => cost > 0).SequenceEqual(own.Get<CSVTarotData>()[i].Costs.Select(static cost => cost > 0)) =>
            "the card must keep its pieces",
        CSVDailyBonusData gifts => CheckRewards(gifts.Rewards),
        CSVDailyQuestReward chest => CheckRewards(chest.Rewards),
        CSVDailyQuestData quest when !Array.Exists(own.Get<CSVDailyQuestData>(), known => known.questdescripions == quest.questdescripions) =>
            $"there is no quest {quest.questdescripions}",
        CSVDailyQuestData { count: 0 } => "the quest asks for nothing",
        CSVOffer2 offer => CheckPack(offer.tier1_name, offer.coins1, offer.Items(1), own) ?? CheckPack(offer.tier2_name, offer.coins2, offer.Items(2), own),
        CSVOffer3 offer => CheckPack(offer.tier1_name, offer.coins1, offer.Items(1), own, mayBeFree: true)
            ?? CheckPack(offer.tier2_name, offer.coins2, offer.Items(2), own, mayBeFree: true)
            ?? CheckPack(offer.tier3_name, offer.coins3, offer.Items(3), own, mayBeFree: true),
        CSVOffer4 offer => CheckPack(offer.tier_name, offer.coins, offer.Items, own),
        CSVSlotData { usd: not > 0 } or CSVOffer2TierType { usd: not > 0 } or CSVOfferCardDay { usd1: not > 0 } => "it has no price",
        OfferSchedule run => CheckDay(run.datestart),
        CSVTLESchedule run => CheckDay(run.date_start) ?? CheckDay(run.date_stop),
        _ => null,
    };

    static string? CheckLevel(int id, GameTables own) => id == 0 || Array.Exists(own.Get<CSVLevelsTotalData>(), level => level.id == id) ? null : $"there is no level {id}";

    /// <summary>
    /// The list itself may be empty, but none of its parts: 3,,4 fails, as does a run of 1.
    /// </summary>
    static string? CheckRuns(string lengths) =>
        lengths.Length == 0 || Array.TrueForAll(lengths.Split(','), static length => int.TryParse(length, out var cards) && cards > 1) ? null
            : $"[{lengths}] is no list of runs such as 3,4";

    /// <summary>
    /// Array.Find returns the first bad text, or null when there is none, which the pattern turns
    /// into no fault.
    /// </summary>
    static string? CheckRewards(string[] rewards) => Array.Find(rewards, IsNoReward) is { } reward ? $"[{reward}] is no reward such as coins,300" : null;

    static bool IsNoReward(string text)
    {
        var parts = text.Split(',');
        // Steps over pairs of name and count, and one bad pair condemns the whole text. For coins
        // alone, i + 1 == parts.Length stops the test before parts[1] would be read; coins,0 fails
        // because a count starts at 1.
        for (var i = 0; i < parts.Length; i += 2)
            if (!Enum.TryParse<PlayerItemType>(parts[i].Trim(), out var item) || !HasPicture(item) || i + 1 == parts.Length
                || !int.TryParse(parts[i + 1], NumberStyles.Integer, GameCulture.Numbers, out var count) || count is < 1 or > Most) return true;
        return false;
    }

    static string? CheckPack(string tier, int coins, (PlayerItemType Item, int Count)[] items, GameTables own, bool mayBeFree = false)
    {
        // Only the packs of CSVOffer3 set mayBeFree, so in other offers the free name needs a
        // product like any other.
        var isFree = mayBeFree && tier == Offer3.free_name;
        if (!isFree && !Array.Exists(own.Get<CSVOffer2TierType>(), product => product.tier_name == tier)) return $"there is no product {tier}";
        var goods = ProductGoods.Pack(coins, items);
        // The count needs its own test, because All is true for an empty collection and a pack
        // without goods would pass.
        return goods.Count > 0 && goods.Keys.All(HasPicture) ? null : $"{tier} gives nothing, or what no window can show";
    }

    static bool HasPicture(PlayerItemType item) => WindowMgr.GetUIPlayerItem_154SpriteName(item).Length > 0;

    static string? CheckDay(string day) => OfferCalendar.TryReadDay(day, out _) ? null : $"[{day}] is no day such as 27_01_31";
}
