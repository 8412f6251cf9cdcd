using System.Text.Json;

namespace Yoomoney;

/// <summary>Where the player tells how he pays. It answers once, with a token or without one.</summary>
public interface IPaymentForm
{
    void Tokenize(YoomoneyCore client, ShopItemData item, double price, string currency);
}

/// <summary>
/// The client of the payment server: what is sold there, one purchase from the form to its end, and the payments whose goods weren't handed out yet.
/// Each request is answered by one of its two handlers.
/// </summary>
public sealed partial class YoomoneyCore : Behaviour
{
    const string Pending = "PENDING", Success = "SUCCESS", DefaultLanguage = "RU";
    const float StatusWait = 2f; // real seconds

    /// <summary>The purchase under way.</summary>
    sealed record Order(string DeviceId, string Email, string Country, Action OnSent, Action<string, string> OnSuccess, Action<string, string> OnError);

    Order? order;

    public IPaymentForm Form { get; set; } = OtherPlatform.Own?.CreatePaymentForm() ?? new TestPayment.Form();

    static string Language => WorldMgr.Instance.GetCountryName() is { Length: > 0 } country ? country : DefaultLanguage;

    public void GetShopItems(string itemCurrency, Action<List<ShopItemData>> onSuccess, Action<string> onError) =>
        Send("/shop_items", new ShopItemsRequestData { lang = Language, currency = itemCurrency }, onError, reply =>
        {
            if (!reply.TryGetProperty("items", out var items) || items.ValueKind != JsonValueKind.Object) onError(Unavailable);
            else onSuccess([.. items.EnumerateObject().Select(static item =>
                new ShopItemData(item.Name, Text(item.Value, "name"), Text(item.Value, "description"), Text(item.Value, "price"), Text(item.Value, "no_tax_price")))]);
        });

    /// <summary>What was paid for and isn't consumed, and what the bank may still settle.</summary>
    public void GetInventory(string deviceId, Action<List<InventoryItemData>> onSuccess, Action<string> onError, float wait = 0f) =>
        Send("/payment/my_nonconsumed", new GetInventoryRequestData { user_id = deviceId }, onError, reply =>
        {
            if (!reply.TryGetProperty("payments", out var payments) || payments.ValueKind != JsonValueKind.Array) onError(Unavailable);
            else onSuccess([.. payments.EnumerateArray().Select(static payment =>
                new InventoryItemData(Text(payment, "payment_id"), Text(payment, "item_id"), Text(payment, "status"), Text(payment, "created_utc")))]);
        }, wait);

    public void ConsumeItem(string deviceId, string paymentId, string itemId, Action<string> onSuccess, Action<string> onError) =>
        Send("/payment/mark_consumed", new ConsumeItemRequestData { user_id = deviceId, payment_id = paymentId }, onError, _ => onSuccess(itemId));

    /// <param name="onSent">From now on he may have paid. One of the other two follows, however long it takes.</param>
    /// <param name="onSuccess">Hears the item and the payment.</param>
    /// <param name="onError">Hears the item and the reason: nothing was paid, and nothing will be.</param>
    public void PurchaseItem(string deviceId, ShopItemData item, double itemPrice, string itemCurrency, Action onSent, Action<string, string> onSuccess,
        Action<string, string> onError, string email, string countryShort)
    {
        order = new(deviceId, email, countryShort, onSent, onSuccess, onError);
        Form.Tokenize(this, item, itemPrice, itemCurrency);
    }

    /// <param name="data">Token, method, item and currency, with commas between them.</param>
    public void TokenReceived(string data)
    {
        if (order is not { } paying) return;
        order = null;
        if (data.Split(',') is [var token, var method, var item, var currency, ..]) NewPayment(paying, item, currency, token, method);
        else paying.OnError("", "Yoomoney tokenization result:" + data.Length);
    }

    public void TokenCanceled(string itemId)
    {
        var canceled = order;
        order = null;
        canceled?.OnError(itemId, "Yoomoney tokenization result:RESULT_CANCELED");
    }

    void NewPayment(Order paying, string item, string currency, string token, string method)
    {
        var request = new NewPaymentRequestData
        {
            lang = Language, currency = currency, user_id = paying.DeviceId, user_email = paying.Email, item_id = item, payment_token = token, payment_method = method,
            advertising_id = dataMgr.GetAdvertisingId(), country = paying.Country,
        };
        paying.OnSent();
        Send("/payment/new", request, _ => FindPayment(paying, item), reply =>
        {
            var (status, page) = (Text(reply, "status"), Text(reply, "confirm_url"));
            if (status == Success || status == Pending && OpenBank(page)) CheckPaymentStatus(paying.DeviceId, Text(reply, "payment_id"), item, paying.OnSuccess, paying.OnError);
            else paying.OnError(item, "Yoomoney payment status:" + status);
        });
    }

    /// <summary>The answer was lost, but perhaps not the payment.</summary>
    void FindPayment(Order paying, string item) => GetInventory(paying.DeviceId,
        payments =>
        {
            if (payments.FindLast(payment => payment.item_id == item) is { } paid) paying.OnSuccess(item, paid.payment_id);
            else paying.OnError(item, "Yoomoney payment status:none");
        },
        _ => FindPayment(paying, item), StatusWait);

    /// <summary>Asks until the payment is settled.</summary>
    public void CheckPaymentStatus(string deviceId, string paymentId, string itemId, Action<string, string> onSuccess, Action<string, string> onError)
    {
        Send("/payment/status", new CheckPaymentStatusRequestData { user_id = deviceId, payment_id = paymentId }, _ => AskAgain(), reply =>
        {
            var status = Text(reply, "status");
            if (status == Success) onSuccess(itemId, paymentId);
            else if (status == Pending) AskAgain();
            else onError(itemId, "Yoomoney payment status:" + status);
        }, StatusWait);

        void AskAgain() => CheckPaymentStatus(deviceId, paymentId, itemId, onSuccess, onError);
    }

    /// <summary>The server names the page, so it must be one: no file, no program, and nobody listening on the way.</summary>
    static bool OpenBank(string page) => Uri.TryCreate(page, UriKind.Absolute, out var address) && GameHost.IsPrivate(address) && App.Device.OpenLink(address);

    /// <summary>Empty when it isn't there.</summary>
    static string Text(JsonElement record, string member) =>
        record.ValueKind == JsonValueKind.Object && record.TryGetProperty(member, out var value) ? value.ToString() : "";
}
