using System.Globalization;
using Korva.Utilites;

namespace Mirelune.Workshop;

/// <summary>What one table refers to must exist in the other.</summary>
static class TableReferences
{
    public static void Check(Faults faults)
    {
        CheckConstants(faults);
        CheckPlaces(faults);
        CheckProducts(faults);
        CheckRewards(faults);
        CheckDates(faults);
    }

    static void CheckConstants(Faults faults)
    {
        var written = TableFile.Get("Tables/Const").Column("id").ToArray();
        foreach (var name in Enum.GetNames<ConstType>())
            if (written.Count(id => id == name) is var count && count != 1) faults.Add("Tables/Const", $"{name} appears {count} times");
    }

    static void CheckPlaces(Faults faults)
    {
        var stages = TableFile.Get("Tables/Stage/_Stages");
        stages.Each("level_table", faults, name => TableFile.Exists("Tables/Stage/" + name) ? null : $"there is no table Tables/Stage/{name}");
        stages.Each("bundle_name", faults, name => Bundles().Contains(name) ? null : $"{name} is not in the list of downloads");

        var balance = TableFile.Get("Tables/Stage/_Levels");
        for (var row = 0; row < balance.Rows.Length; row++)
        {
            if (!TableFile.Exists(MainTables.OfStore(row + 1))) faults.Add(balance.Path, row + 2, "gs_level", $"there is no {MainTables.OfStore(row + 1)}");
            var before = row == 0 ? 0 : balance.Number(row - 1, "gs_level");
            if (balance.Number(row, "gs_level") <= before || row == 0 && balance.Number(0, "gs_level") > 1)
                faults.Add(balance.Path, row + 2, "gs_level", "levels must rise, from 1 on");
        }
    }

    static void CheckProducts(Faults faults)
    {
        var prices = TableFile.Get("Tables/Offer2/Offer2_TierType");
        var tiers = prices.Column("tier_name").ToHashSet();
        var products = prices.Column("androidstorid").ToHashSet();
        foreach (var twice in prices.Column("tier_name").Concat(prices.Column("androidstorid")).GroupBy(name => name).Where(group => group.Count() > 1))
            faults.Add(prices.Path, $"{twice.Key} appears twice");
        prices.Each("androidstorid", faults, id => id == StoreSettings.ProductId(StoreSettings.TierWord(id)) ? null : $"{id} has another prefix than StoreSettings.json");

        foreach (var table in TableFile.All.Where(table => table != prices))
        {
            foreach (var column in table.Header.Where(column => column.EndsWith("tier_name") || column is "tier1_name" or "tier2_name" or "tier3_name"))
                table.Each(column, faults, name => tiers.Contains(name) || name == Offer3.free_name ? null : $"{name} is not in the price list");
            foreach (var column in table.Header.Where(column => column.StartsWith("androidstorid")))
                table.Each(column, faults, id => products.Contains(id) ? null : $"{id} is not in the price list");
        }
    }

    static void CheckRewards(Faults faults)
    {
        foreach (var table in new[] { TableFile.Get("Tables/DailyBonus"), TableFile.Get("Tables/DailyQuestReward") })
            foreach (var column in table.Header)
                table.Each(column, faults, Unreadable);
    }

    /// <summary>A reward reads "coins,300,wild,1".</summary>
    static string? Unreadable(string reward)
    {
        var parts = reward.Split(',');
        for (var i = 0; i < parts.Length; i += 2)
        {
            if (!Enum.GetNames<PlayerItemType>().Contains(parts[i])) return $"{parts[i]} is not an item";
            if (i + 1 == parts.Length || !int.TryParse(parts[i + 1], out var count) || count < 1) return $"{parts[i]} has no amount";
        }
        return null;
    }

    static void CheckDates(Faults faults)
    {
        foreach (var table in TableFile.All)
            foreach (var column in new[] { "datestart", "date_start", "date_stop" })
                table.Each(column, faults, day => DateTime.TryParseExact(day, "yy_MM_dd", CultureInfo.InvariantCulture, DateTimeStyles.None, out _) ? null : $"{day} is not a date: write 27_01_31");
    }

    public static HashSet<string> Bundles() =>
        [.. TableFile.Get("Tables/Download").Column("files").SelectMany(files => files.Split(',')).Select(name => name.Trim())];
}
