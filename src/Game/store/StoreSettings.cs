/// <summary>Under which prefix the products of this build are registered with the stores.</summary>
public static class StoreSettings
{
    sealed class Products : BaseData
    {
        public string product_prefix = "", receipt_key = "";
    }

    static readonly ContentSettings<Products> settings = new(nameof(StoreSettings));

    public static string ProductId(string tierWord) => settings.Value.product_prefix + tierWord;

    /// <summary>What the store signs its receipts with, by the build's word or else by its own.</summary>
    public static string ReceiptKey(string own) => settings.Value.receipt_key is { Length: > 0 } key ? key : own;

    public static string TierWord(string productId) =>
        settings.Value.product_prefix is { Length: > 0 } prefix ? productId.Replace(prefix, "") : productId;
}
