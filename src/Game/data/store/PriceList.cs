namespace Korva.Utilites;

/// <summary>Every product that is sold, by its name in the tables and by its id in the store.</summary>
public sealed class PriceList(GameTables tables)
{
    public CSVOffer2TierType? ByName(string name) => Array.Find(tables.Get<CSVOffer2TierType>(), tier => tier.tier_name == name);

    public CSVOffer2TierType? ById(string productId) =>
        productId.Length == 0 ? null : Array.Find(tables.Get<CSVOffer2TierType>(), tier => tier.id == productId);

    /// <summary>The price class of a product; it decides which offers follow.</summary>
    public int ClassOf(string productId) => ById(productId)?.tier_type ?? 1;
}
