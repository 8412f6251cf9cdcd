/*
 * Works through purchase requests that lie in the world as StorePurchaseComponent entities; Run
 * starts the first one unless a start of the store is pending. A request that has begun and stands
 * first holds back those behind it until it is killed. OnCallback answers a request and marks it
 * killed, and RunRemovePurchase takes killed ones out of the world. The field tmStart tells the
 * stages apart: zero or less is waiting, above zero is under way with the lock screen up.
 */
using Plugins.BillingPlugin.Domain;
using Plugins.BillingPlugin.Dto;

namespace Korva.Utilites;

/// <summary>
/// Carries out what <see cref="StoreMgr"/> writes down: starts the store, fetches its prices, and gives each purchase exactly one answer. Paid goods
/// are booked and saved before the purchase is confirmed to the store, which reports unconfirmed ones at every start.
/// </summary>
public sealed partial class StoreProcessing(EcsWorld world, IPurchasing purchasing) : IEcsSystem, IStoreListener
{
    readonly EcsWorld world = world;
    readonly EcsFilter<InitStoreComponent> init = world.Filter<InitStoreComponent>();
    readonly EcsFilter<StorePurchaseComponent> purchaseFilter = world.Filter<StorePurchaseComponent>();

    public void Initialize(EcsWorld world)
    {
        eventMgr.Once(EventMsgType.TableCSVReady, InitStore);
        eventMgr.Once(EventMsgType.LoadServerData, RestoreWhenReady);
        ListenToBridge();
    }

    public void Run()
    {
        if (init.First is { } start) RunInit(start);
        else if (purchaseFilter.First is { killed: false, tmStart: <= 0 } request) Start(request);
        RunRemovePurchase();
        RunConfirm();
        RunYMPrices();
        RunYMPurchasedItems();
        RunYMConsumePurchase();
    }

    void Start(StorePurchaseComponent request)
    {
        // Without a store the request fails before tmStart is set, so ClearPurchase won't close a
        // lock screen that this request never opened.
        if (!storeInit)
        {
            TryAgainLater(request);
            return;
        }
        WorldMgr.Instance.CheckCountry();
        wndMgr.CreateWindow<LockScreen>(WndType.lockscreen);
        request.tmStart = App.Clock.Real;
        if (storeMgr.IsAlterStor()) StartYM(request);
        else if (isAipInit) purchasing.InitiatePurchase(request.id);
        else TryAgainLater(request);
    }

    /// <summary>
    /// This request is given up, not repeated; InitStore only prepares the store for a later one.
    /// </summary>
    void TryAgainLater(StorePurchaseComponent request)
    {
        CDebug.Log("STORE: Not Init");
        dataMgr.CancelOrder(request.id);
        OnPurchaseBillingFailed(request.purchase_id, Error.Create("store not init"), "");
        InitStore();
    }

    /// <summary>Tells the window that waits for this purchase how it ended, once.</summary>
    void OnCallback(uint purchaseId, bool success, PurchaseBag.Purchase? purchase)
    {
        CDebug.Log($"on billing callback: purchase_id={purchaseId}, success={success}");
        foreach (var (_, request) in purchaseFilter.Backwards)
        {
            if (request.killed || request.purchase_id != purchaseId) continue;
            // Both handlers are taken out before ClearPurchase empties them and called after it,
            // so a handler that leads back here finds the request killed and isn't called twice.
            var (answer, native) = (request.action_billing, request.action);
            ClearPurchase(request);
            answer?.Invoke(success, purchase);
            native?.Invoke(success, new() { productId = request.id, orderId = purchase?.orderId ?? "" });
        }
    }

    void ClearPurchase(StorePurchaseComponent request)
    {
        (request.killed, request.action, request.action_billing) = (true, null, null);
        if (request.tmStart > 0) wndMgr.CloseWindow<LockScreen>();
    }

    void RunRemovePurchase()
    {
        foreach (var (entity, request) in purchaseFilter.Backwards)
            if (request.killed) world.RemoveEntity(entity);
    }
}
