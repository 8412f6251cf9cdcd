/*
 * Builds the events about store visits and money payments, each in a single call that makes the
 * event and fills its map. Methods that go through Send store their values by position, from
 * item_value up; where AnalyticReports has a row for the event, it names them in that same order,
 * so an argument moved here goes out under another name. Methods that go through SendNamed pick
 * their keys themselves, and the order of the pairs doesn't matter. Nothing is remembered between
 * calls: the event waits in the world until AnalyticProcessing takes it.
 */
namespace Korva.Utilites;

/// <summary>The store, and what is paid with money.</summary>
public sealed partial class AnalyticMgr
{
    /// <summary>
    /// The ten values match the ten names of the Shop_Open row one to one: coinsBalance is the
    /// seventh, so it lies under item6_value and goes out as Coins_balance. Many neighbours are
    /// ints, so swapping two of them still compiles and only shows in the reports.
    /// </summary>
    public void D2DOpenStore(int location, int placement, int level, int levelTle, string sourceTypeGeneral, string sourceTypeDetailed,
        int coinsBalance, int taroPart, int starBalance, int userCategory) =>
        Send(AnalyticEventType.d2d_open_store, location, placement, level, levelTle, sourceTypeGeneral, sourceTypeDetailed,
            coinsBalance, taroPart, starBalance, userCategory);

    /// <summary>
    /// The map stays empty, as the row of this event lists no value names; the event's type is the
    /// whole message.
    /// </summary>
    public void D2DOpenJokerStore() => Send(AnalyticEventType.d2d_open_joker_store);

    /// <summary>The player presses a button that costs money.</summary>
    public void D2DIAPAction(int location, int placement, int level, int levelTle, string iapid, string sourceTypeGeneral,
        string sourceTypeDetailed, int coinsBalance, int taroPart, int starBalance, int userCategory) =>
        Send(AnalyticEventType.d2d_iap_action, location, placement, level, levelTle, iapid, sourceTypeGeneral, sourceTypeDetailed,
            coinsBalance, taroPart, starBalance, userCategory);

    /// <summary>
    /// Signature, receipt and test mark lie under numbered keys, not under purchase_signature and
    /// purchase_receipt as in InAppPurchaseTenjin, so code that reads both events can't share its
    /// lookups. A caller that adds to the returned map needs a key not used here, because Add
    /// throws on a duplicate.
    /// </summary>
    public AnalyticMap InAppPurchase(double val, string currency, string productId, string transactionId, string signature, string receipt,
        bool isTest) =>
        SendNamed(AnalyticEventType.in_app_purcahse,
            (AnalyticParam.item_value, signature), (AnalyticParam.item1_value, receipt), (AnalyticParam.item2_value, isTest),
            (AnalyticParam.purchase_value, val), (AnalyticParam.purchase_currency, currency), (AnalyticParam.purchase_product_id, productId),
            (AnalyticParam.purchase_transaction_id, transactionId));

    /// <summary>
    /// purchase_value holds the price of one piece and isn't multiplied here: 3 pieces at 1.99 are
    /// stored as quantity 3 and value 1.99, not 5.97.
    /// </summary>
    public AnalyticMap InAppPurchaseTenjin(string productId, string currencyCode, int quantity, double unitPrice, string receipt, string signature) =>
        SendNamed(AnalyticEventType.in_app_purchase_tenjin,
            (AnalyticParam.purchase_product_id, productId), (AnalyticParam.purchase_currency, currencyCode),
            (AnalyticParam.purchase_signature, signature), (AnalyticParam.purchase_receipt, receipt),
            (AnalyticParam.purchase_quantity, quantity), (AnalyticParam.purchase_value, unitPrice));

    /// <summary>
    /// The price is boxed as a float, while GSPAddPurchase boxes a double. Unboxing must name the
    /// exact type, so casting this value straight from object to double throws.
    /// </summary>
    public AnalyticMap D2DRealPayment(string paymentId, float inAppPrice, string inAppName, string inAppCurrencyISOCode) =>
        Send(AnalyticEventType.d2d_real_payment, paymentId, inAppPrice, inAppName, inAppCurrencyISOCode);

    /// <param name="number">How many purchases the player has made.</param>
    public void D2DPayments(int location, int placement, string iapId, int number, int userType) =>
        Send(AnalyticEventType.d2d_payments, location, placement, iapId, number, userType);

    /// <summary>
    /// The price is given twice, as a number under item1_value and as text under item2_value. That
    /// moves the currency to item3_value, and data, signature and orderId to item4_value,
    /// item5_value and item6_value.
    /// </summary>
    public AnalyticMap GSPAddPurchase(string sku, double price, string priceString, string currency, string data, string signature,
        string orderId) =>
        Send(AnalyticEventType.gsp_purchase, sku, price, priceString, currency, data, signature, orderId);

    /// <summary>
    /// The row for this event names values by position, so orderId goes out as payment_id; all
    /// three are marked there as text.
    /// </summary>
    public AnalyticMap D2DxSollaPaymentDeferred(string orderId, string productId, string playerGpgId) =>
        Send(AnalyticEventType.xsolla_payment_deffered, orderId, productId, playerGpgId);

    /// <summary>
    /// The product has a key of its own, so the numbered values begin with the currency: 4.99 in
    /// "EUR" gives item_value "EUR" and item1_value 4.99.
    /// </summary>
    public AnalyticMap XSollaPay(string productId, string currency, double amount) => SendNamed(AnalyticEventType.xscolla_pay,
        (AnalyticParam.item_value, currency), (AnalyticParam.item1_value, amount), (AnalyticParam.item_name, productId));
}
