/*
 * Connects the native bridge's events to the same state that the other stores use. Prices go to
 * the rows through TakeStorePrice, and a start ends in EndInit. A purchase is filed with
 * AddYMError as a late payment, while its confirmation waits in unconfirmed until RunConfirm finds
 * the order saved.
 */
using Plugins.NativePlugin;

namespace Korva.Utilites;

// Stores that speak through the native bridge, such as a portal's. They don't answer a request: what was bought there becomes a late payment.
partial class StoreProcessing
{
    void ListenToBridge()
    {
        NativeBridge.onStoreInitialized += OnStoreInitialized;
        NativeBridge.onStoreInitializeFailed += OnStoreInitializeFailed;
        NativeBridge.onPurchaseProcessingResult += OnPurchaseProcessingResult;
        NativeBridge.onPurchaseResult += OnPurchaseProcessingResult; // each store has its own way to say it
        NativeBridge.onPurchaseFailed += OnPurchaseFailed;
    }

    /// <summary>
    /// The events belong to the bridge's type, not to an instance, and would go on calling this
    /// object; each subscription in ListenToBridge needs its counterpart here.
    /// </summary>
    public void Destroy()
    {
        NativeBridge.onStoreInitialized -= OnStoreInitialized;
        NativeBridge.onStoreInitializeFailed -= OnStoreInitializeFailed;
        NativeBridge.onPurchaseProcessingResult -= OnPurchaseProcessingResult;
        NativeBridge.onPurchaseResult -= OnPurchaseProcessingResult;
        NativeBridge.onPurchaseFailed -= OnPurchaseFailed;
    }

    void OnStoreInitialized(NativePlugin.Purchase[] purchases)
    {
        CDebug.Log("STORE: OnStoreInitialized");
        storeInit = true;
        // Unlike in CheckStoreInfo, price_amount is used as it is, without dividing by 1000.
        foreach (var product in NativeBridge.products)
            TakeStorePrice(new(product.productId, product.price_currency_code, product.price.Replace(',', '.'), product.price_amount));
        TakeYMPrices();
        EndInit("");
    }

    void OnStoreInitializeFailed()
    {
        CDebug.Log("STORE: OnStoreInitializeFailed");
        EndInit("");
    }

    void OnPurchaseProcessingResult(NativePlugin.Purchase purchase)
    {
        // Queued before the checks below, so that an order given earlier but reported again still
        // gets confirmed.
        unconfirmed.Add((purchase.orderId, () => NativeBridge.GetNextConsumablePurchase(purchase.productId, purchase.token)));
        if (dataMgr.IsOrderGiven(purchase.orderId)) return;
        if (!dataMgr.AddYMError(purchase.productId, purchase.orderId, GlobalUtilites.ToUnix(App.Clock.Now), cancelConsume: true)) return;

        // A product missing from the bridge's list is reported with a blank price record.
        var price = Array.Find(NativeBridge.products, product => product.productId == purchase.productId) ?? new();
        analyticMgr.GSPAddPurchase(purchase.productId, price.price_amount, price.price, price.price_currency_code, purchase.receipt, purchase.signature, purchase.orderId);
    }

    void OnPurchaseFailed(string error) => CDebug.Log($"STORE: OnPurchaseFailed error={error}");
}
