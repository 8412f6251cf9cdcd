namespace Plugins.BillingPlugin.Domain;

/// <summary>What the store says of its products, in its order.</summary>
public sealed class ProductDetailsBag
{
    /// <param name="Price">As the store writes it: "€7.99".</param>
    /// <param name="PriceAmount">In thousandths: 7990.</param>
    public sealed record ProductDetails(string Title, string Sku, string Price, string PriceCurrencyCode, long PriceAmount, string Description);

    readonly List<ProductDetails> productDetails = [];

    public void Add(ProductDetails details) => productDetails.Add(details);

    public IReadOnlyList<ProductDetails> GetAll() => productDetails;

    public ProductDetails? Get(string sku) => productDetails.Find(details => details.Sku == sku);
}
