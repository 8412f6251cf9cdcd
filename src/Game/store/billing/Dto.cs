namespace Plugins.BillingPlugin.Dto;

// What crosses the border to the platform, as JSON; the fields are its keys.

public sealed class SkuDetails : BaseData
{
    public string title = "", sku = "", price = "", priceCurrencyCode = "";
    public long priceAmount;
    public string description = "";
}

public sealed class Purchase : BaseData
{
    public string sku = "", orderId = "", token = "", signature = "", receipt = "";
    public bool isTestMode;
}

public sealed class Error : BaseData
{
    public int code;
    public string message = "";

    public static Error Create(string message) => new() { code = Billing.ERROR_CODE_BILLING_SERVICE_DISCONNECTED, message = message };
}
