namespace Plugins.BillingPlugin.Domain;

/// <summary>What the store says of purchases, in its order.</summary>
public sealed class PurchaseBag
{
    /// <summary>One purchase; unknown texts are empty.</summary>
    public sealed record Purchase(string sku, string orderId, string token, string signature, string receipt, bool isTestMode)
    {
        /// <summary>Goes with the news that nothing was bought.</summary>
        public static readonly Purchase None = new("", "", "", "", "", false);
    }

    readonly List<Purchase> purchases = [];

    public void Add(Purchase purchase) => purchases.Add(purchase);

    public IReadOnlyList<Purchase> GetAll() => purchases;
}
