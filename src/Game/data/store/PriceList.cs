namespace Korva.Utilites;

/// <summary>Every product that is sold, by its name in the tables and by its id in the store.</summary>
public sealed class PriceList(GameTables tables)
{
    public CSVOffer2TierType? ByName(string name) => Array.Find(tables.Get<CSVOffer2TierType>(), tier => tier.tier_name == name);

    public CSVOffer2TierType? ById(string product_id) =>
        product_id.Length == 0 ? null : Array.Find(tables.Get<CSVOffer2TierType>(), tier => tier.id == product_id);

    /// <summary>The price class of a product; it decides which offers follow.</summary>
    public int ClassOf(string product_id) => ById(product_id)?.tier_type ?? 1;
}
