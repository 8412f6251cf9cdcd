/*
 * Checks that names and ids in one table have their counterpart in another table, in an enum or in
 * the store settings. Check runs the constants, the places and the products in turn, then adds the
 * faults that TableCheck finds in each table of the game. The order of these steps doesn't matter,
 * as each looks up its own tables.
 */
using Korva.Utilites;

namespace Mirelune.Workshop;

/// <summary>What one table refers to must exist in the other. For tables that a friend's server may send, too, <see cref="TableCheck"/> has the rules.</summary>
static class TableReferences
{
    public static void Check(Faults faults)
    {
        CheckConstants(faults);
        CheckPlaces(faults);
        CheckProducts(faults);
        foreach (var table in Tables.All)
            foreach (var fault in TableCheck.FindFaults(table, Tables.Game)) faults.Add(table.path, fault);
    }

    static void CheckConstants(Faults faults)
    {
        var written = TableFile.Get("Tables/Const").Column("id").ToArray();
        // Each name must be there exactly once: 0 means that it is missing, 2 that it is written
        // twice.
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
            if (!TableFile.Exists(MainTables.OfStore(row + 1))) faults.Add(balance.Path, row + 2, "gs_level", $"there is no {MainTables.OfStore(row + 1)}");
    }

    static void CheckProducts(Faults faults)
    {
        var prices = TableFile.Get("Tables/Offer2/Offer2_TierType");
        var tiers = prices.Column("tier_name").ToHashSet();
        var products = prices.Column("androidstorid").ToHashSet();
        // Tiers and product ids are counted in one list, so a tier named like a product is
        // reported as well.
        foreach (var twice in prices.Column("tier_name").Concat(prices.Column("androidstorid")).GroupBy(name => name).Where(group => group.Count() > 1))
            faults.Add(prices.Path, $"{twice.Key} appears twice");
        // The id is reduced to its tier word and built anew from the settings; if the result
        // differs, the id wasn't made with their prefix.
        prices.Each("androidstorid", faults, id => id == StoreSettings.ProductId(StoreSettings.TierWord(id)) ? null : $"{id} has another prefix than StoreSettings.json");

        foreach (var table in TableFile.All.Where(table => table != prices))
        {
            if (table.Path.StartsWith("Tables/Store/")) table.Each("tier_name", faults, name => tiers.Contains(name) ? null : $"{name} is not in the price list");
            // StartsWith also takes in columns with something after the name, such as
            // androidstorid2.
            foreach (var column in table.Header.Where(column => column.StartsWith("androidstorid")))
                table.Each(column, faults, id => products.Contains(id) ? null : $"{id} is not in the price list");
        }
    }

    /// <summary>
    /// A cell lists several bundles with commas between them: "a, b" gives a and b without the
    /// space, and a name that comes up again is kept once. Story compares its own names with this
    /// set.
    /// </summary>
    public static HashSet<string> Bundles() =>
        [.. TableFile.Get("Tables/Download").Column("files").SelectMany(files => files.Split(',')).Select(name => name.Trim())];
}
