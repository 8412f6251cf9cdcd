/*
 * Collects products by chained Add calls and hands them out whole or by type, with subscriptions
 * entered as not consumable.
 */
namespace Plugins.BillingPlugin.Domain;

/// <summary>The products that the store is asked about, in their order.</summary>
public sealed class ProductBag
{
    public enum ProductType { InApp, Subs }

    public sealed record Product(ProductType Type, string Sku, bool IsConsumable);

    readonly List<Product> products = [];

    public ProductBag AddInApp(string sku, bool isConsumable) => Add(new(ProductType.InApp, sku, isConsumable));

    public ProductBag AddSubs(string sku) => Add(new(ProductType.Subs, sku, IsConsumable: false));

    /// <summary>
    /// A new list, which later additions don't reach, unlike that of GetAll.
    /// </summary>
    public IReadOnlyList<Product> FindAllInApp() => products.FindAll(static product => product.Type == ProductType.InApp);

    public IReadOnlyList<Product> FindAllSubs() => products.FindAll(static product => product.Type == ProductType.Subs);

    public IReadOnlyList<Product> GetAll() => products;

    /// <summary>
    /// Duplicates are kept; returning the bag allows the chaining.
    /// </summary>
    ProductBag Add(Product product)
    {
        products.Add(product);
        return this;
    }
}
