namespace Korva.Utilites;

/// <summary>The store, and what is paid with money.</summary>
public sealed partial class AnalyticMgr
{
    public void D2DOpenStore(int location, int placement, int level, int level_tle, string Source_Type_General, string Source_Type_Detailed,
        int coins_balance, int taro_part, int star_balance, int user_category) =>
        Send(AnalyticEventType.d2d_open_store, location, placement, level, level_tle, Source_Type_General, Source_Type_Detailed,
            coins_balance, taro_part, star_balance, user_category);

    public void D2DOpenJokerStore() => Send(AnalyticEventType.d2d_open_joker_store);

    /// <summary>The player presses a button that costs money.</summary>
    public void D2DIAPAction(int location, int placement, int level, int level_tle, string IAP_ID, string Source_Type_General,
        string Source_Type_Detailed, int coins_balance, int taro_part, int star_balance, int user_category) =>
        Send(AnalyticEventType.d2d_iap_action, location, placement, level, level_tle, IAP_ID, Source_Type_General, Source_Type_Detailed,
            coins_balance, taro_part, star_balance, user_category);

    public AnalyticMap InAppPurchase(double val, string currency, string productId, string transactionId, string signature, string receipt,
        bool is_test) =>
        SendNamed(AnalyticEventType.in_app_purcahse,
            (AnalyticParam.item_value, signature), (AnalyticParam.item1_value, receipt), (AnalyticParam.item2_value, is_test),
            (AnalyticParam.purchase_value, val), (AnalyticParam.purchase_currency, currency), (AnalyticParam.purchase_product_id, productId),
            (AnalyticParam.purchase_transaction_id, transactionId));

    public AnalyticMap InAppPurchaseTenjin(string ProductId, string CurrencyCode, int Quantity, double UnitPrice, string Receipt, string Signature) =>
        SendNamed(AnalyticEventType.in_app_purchase_tenjin,
            (AnalyticParam.purchase_product_id, ProductId), (AnalyticParam.purchase_currency, CurrencyCode),
            (AnalyticParam.purchase_signature, Signature), (AnalyticParam.purchase_receipt, Receipt),
            (AnalyticParam.purchase_quantity, Quantity), (AnalyticParam.purchase_value, UnitPrice));

    public AnalyticMap D2DRealPayment(string paymentId, float inAppPrice, string inAppName, string inAppCurrencyISOCode) =>
        Send(AnalyticEventType.d2d_real_payment, paymentId, inAppPrice, inAppName, inAppCurrencyISOCode);

    /// <param name="number">How many purchases the player has made.</param>
    public void D2DPayments(int location, int placement, string iap_id, int number, int user_type) =>
        Send(AnalyticEventType.d2d_payments, location, placement, iap_id, number, user_type);

    public AnalyticMap GSPAddPurchase(string sku, double price, string price_string, string currency, string data, string signature,
        string order_id) =>
        Send(AnalyticEventType.gsp_purchase, sku, price, price_string, currency, data, signature, order_id);

    public AnalyticMap D2DxSollaPaymentDeferred(string order_id, string product_id, string player_gpg_id) =>
        Send(AnalyticEventType.xsolla_payment_deffered, order_id, product_id, player_gpg_id);

    public AnalyticMap XSollaPay(string product_id, string currency, double amount) => SendNamed(AnalyticEventType.xscolla_pay,
        (AnalyticParam.item_value, currency), (AnalyticParam.item1_value, amount), (AnalyticParam.item_name, product_id));
}
