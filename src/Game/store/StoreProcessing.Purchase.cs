using System.Globalization;
using System.Security.Cryptography;
using System.Text;
using Plugins.BillingPlugin.Domain;
using Plugins.BillingPlugin.Dto;

namespace Korva.Utilites;

// From the store's answer to the goods. A payment that no window waits for any more is a late one, whose goods are handed out on the map.
partial class StoreProcessing
{
    const string PaidAlready = "ExistingPurchasePending"; // the store's word for it

    readonly List<(string Order, Action Confirm)> unconfirmed = [];

    PurchaseProcessingResult IStoreListener.ProcessPurchase(StoreProduct product)
    {
        CDebug.Log($"IAP process purchasing {product.id}");
        if (product.isDeferred) return PurchaseProcessingResult.Pending;

        var receipt = new GooglePurchaseData(product.receipt);
        var order = GetOrderId(product, receipt);
        CDebug.Log($"OrderID for {product.id} is {order}");
        if (dataMgr.IsOrderSaved(order)) return PurchaseProcessingResult.Complete;

        if (StoreSettings.ReceiptKey(purchasing.PublicKey) is { Length: > 0 } key && !receipt.IsSignedWith(key))
        {
            App.Log.Warning($"IAP {product.id}: the receipt of order {order} isn't signed by the store");
            Refuse(product.id);
            return PurchaseProcessingResult.Pending;
        }
        unconfirmed.Add((order, () => purchasing.ConfirmPendingPurchase(product)));
        if (dataMgr.IsOrderGiven(order)) return PurchaseProcessingResult.Pending;

        var time = GetTime(receipt);
        if (GetWaiting(product.id) is not { } request) dataMgr.AddYMError(product.id, order, time, cancelConsume: true);
        else if (Give(product, receipt, order, time)) OnCallback(request.purchase_id, true, null);
        else Refuse(product.id);
        return PurchaseProcessingResult.Pending;
    }

    void IStoreListener.OnPurchaseFailed(string productId, string reason)
    {
        CDebug.Log($"purchase failed at reason {reason}, product {productId}");
        if (GetWaiting(productId) is not { } request) return;
        dataMgr.CancelOrder(productId);
        OnPurchaseBillingFailed(request.purchase_id, null, $"IAP Purchase {productId} failed");
        if (reason == PaidAlready) TellToWait();
    }

    void IStoreListener.OnPurchaseDeferred(string productId)
    {
        if (GetWaiting(productId) is not { } request) return;
        OnPurchaseBillingFailed(request.purchase_id, null, $"Deffered purchase {productId} failed!");
        TellToWait();
    }

    static void TellToWait() => Hint.Show(LocalizationUtility.Get("ui_store_later"));

    void OnPurchaseBillingFailed(uint purchaseId, Error? error, string message)
    {
        if (error is not null) CDebug.Log($"STORE: OnPurchaseFailed error={error.message}, code={error.code}");
        if (message.Length > 0) CDebug.Log($"STORE: OnPurchaseFailed message={message}");
        OnCallback(purchaseId, false, PurchaseBag.Purchase.None);
        var initXsolla = storeMgr.IsAlterStor();
        if (initXsolla) InitYM();
        else if (error is not null) Hint.Show(LocalizationUtility.Get("ui_store_shut"));
        storeMgr.InitStoreErrorShow(initXsolla, isXsollaError: false);
    }

    /// <summary>The goods are booked and saved in one step; the reports tell of the player as he was before.</summary>
    bool Give(StoreProduct product, GooglePurchaseData receipt, string order, int time)
    {
        var (number, category) = (dataMgr.GetPlayerPurchaseCount(), dataMgr.GetPlayerPurchaseUserCategory());
        if (dataMgr.GiveOrder(product.id, order, time).IsEmpty) return false;

        dataMgr.GetDataCount(product.id, out var price, out _, out _, out _);
        analyticMgr.InAppPurchase(price, currency, product.id, order, "", product.receipt, isTest: false);
        analyticMgr.InAppPurchaseTenjin(product.id, product.isoCurrencyCode, 1, product.localizedPrice, receipt.baseJson, receipt.baseSignature);
        analyticMgr.D2DRealPayment(order, (float)price, product.id, currency);
        var level = dataMgr.GetLevelInfo();
        analyticMgr.D2DPayments(level.loc_level_index + 1, level.level_table_id, product.id, number, category);
        return true;
    }

    /// <summary>The product is unknown, or the receipt may be forged: the store keeps the purchase, and the player is told.</summary>
    void Refuse(string productId)
    {
        if (GetWaiting(productId) is not { } request) return;
        OnPurchaseBillingFailed(request.purchase_id, null, $"IAP Purchase {productId} refused");
        Hint.Show(LocalizationUtility.Get("ui_store_refused"));
    }

    /// <summary>Confirms each purchase to the store once the player's file holds it.</summary>
    void RunConfirm()
    {
        for (var i = unconfirmed.Count - 1; i >= 0; i--)
        {
            if (!dataMgr.IsOrderSaved(unconfirmed[i].Order)) continue;
            unconfirmed[i].Confirm();
            unconfirmed.RemoveAt(i);
        }
    }

    /// <summary>The open request for this product, unless the payment service works on it.</summary>
    StorePurchaseComponent? GetWaiting(string productId)
    {
        foreach (var (_, request) in purchaseFilter)
            if (request is { killed: false, tmStart: > 0 } && request.id == productId && request.purchase_id != ymPurchaseId) return request;
        return null;
    }

    /// <summary>Even an unreadable receipt has an id, the same one every time.</summary>
    static string GetOrderId(StoreProduct product, GooglePurchaseData receipt) =>
        product.appleOriginalTransactionID is { Length: > 0 } apple ? apple
        : receipt.json.orderId is { Length: > 0 } order ? order
        : Convert.ToHexString(SHA256.HashData(Encoding.UTF8.GetBytes(product.id + product.receipt)));

    /// <summary>When the player bought, which may be days ago.</summary>
    static int GetTime(GooglePurchaseData receipt) => GlobalUtilites.ToUnix(
        long.TryParse(receipt.json.purchaseTime, NumberStyles.None, CultureInfo.InvariantCulture, out var time)
            ? TimeZoneInfo.ConvertTimeFromUtc(DateTimeOffset.FromUnixTimeMilliseconds(time).UtcDateTime, App.Clock.Zone)
            : App.Clock.Now);
}
