/// <summary>Under which prefix the products of this build are registered with the stores.</summary>
public static class StoreSettings
{
    sealed class Products : BaseData
    {
        public string product_prefix = "";
    }

    static readonly ContentSettings<Products> settings = new(nameof(StoreSettings));

    public static string ProductId(string tierWord) => settings.Value.product_prefix + tierWord;

    public static string TierWord(string productId) =>
        settings.Value.product_prefix is { Length: > 0 } prefix ? productId.Replace(prefix, "") : productId;
}
