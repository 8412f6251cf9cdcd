namespace Yoomoney;

// What the payment server is asked, and what it tells of its shop. A request is signed as written, so the fields and their order are fixed.

public abstract class RequestData : BaseData
{
    public string request_id = "";
    public int game_id = YoomoneySettings.Values.game_id, provider_id = YoomoneySettings.Values.provider_id;
}

public sealed class ShopItemsRequestData : RequestData
{
    public string lang = "", currency = "";
}

public sealed class NewPaymentRequestData : RequestData
{
    public string lang = "", currency = "", user_id = "", user_email = "", item_id = "", payment_token = "", payment_method = "", advertising_id = "", country = "";
}

public sealed class CheckPaymentStatusRequestData : RequestData
{
    public string user_id = "", payment_id = "";
}

public sealed class GetInventoryRequestData : RequestData
{
    public string user_id = "";
}

public sealed class ConsumeItemRequestData : RequestData
{
    public string user_id = "", payment_id = "";
}

public sealed record ShopItemData(string item_id, string name, string description, string price, string no_tax_price);

public sealed record InventoryItemData(string payment_id, string item_id, string status, string created_utc);
