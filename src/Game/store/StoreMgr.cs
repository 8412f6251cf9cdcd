using Plugins.BillingPlugin.Domain;
using Plugins.NativePlugin;

namespace Korva.Utilites;

/// <summary>
/// Where windows ask for a purchase. Each request is written down here and carried out by the store's system; one at a time is
/// under way.
/// </summary>
public sealed class StoreMgr(EcsWorld world) : BaseMgr(world)
{
    readonly EcsFilter<InitStoreComponent> init = world.Filter<InitStoreComponent>();
    readonly EcsFilter<StorePurchaseComponent> purchase = world.Filter<StorePurchaseComponent>();
    uint purchaseId;

    public void InitStore(bool connect, bool showLockScreen)
    {
        if (!init.IsEmpty) return;
        var request = world.New<InitStoreComponent>();
        (request.connect, request.showLockScreen) = (connect, showLockScreen);
        world.Apply();
    }

    /// <summary>
    /// Sells a product. When the callback hears of success, the goods are the player's already, booked and saved: it only shows them. What is paid for
    /// later comes as a late payment.
    /// </summary>
    /// <param name="callback">Told once whether it was bought; false at once while another purchase is under way.</param>
    public void InitPurchaseBilling(string id, Action<bool, PurchaseBag.Purchase?> callback)
    {
        if (!purchase.IsEmpty)
        {
            CDebug.Log($"STORE: InitPurchase billing id={id} --> cant init");
            callback(false, PurchaseBag.Purchase.None);
            return;
        }
        CDebug.Log($"STORE: InitPurchase billing id={id}");
        NewPurchase(id).action_billing = callback;
    }

    /// <inheritdoc cref="InitPurchaseBilling"/>
    public void InitPurchase(string id, Action<bool, NativePlugin.Purchase?> callback)
    {
        if (!purchase.IsEmpty)
        {
            callback(false, new());
            return;
        }
        CDebug.Log($"STORE: InitPurchase id={id}");
        NewPurchase(id).action = callback;
    }

    public bool IsPurchase() => !purchase.IsEmpty;

    /// <summary>The player pays through the payment service instead of the store.</summary>
    public bool IsAlterStor() => dataMgr.GetConstVal(ConstType.alternativePayment) == 1 && WorldMgr.Instance.IsYMCountry(); // sic

    /// <summary>Tells the open offers, for one frame, that a purchase came to nothing.</summary>
    public void InitStoreErrorShow(bool initXsolla, bool isXsollaError)
    {
        var problem = world.New<StoreProblemComponent>();
        (problem.init_xsolla, problem.is_xsolla_error) = (initXsolla, isXsollaError);
    }

    public void YMConsumePurchase(string itemId, string paymentId)
    {
        var request = world.New<StoreYMPurchaseConsumeComponent>();
        (request.itemId, request.paymentId) = (itemId, paymentId);
    }

    public void InitYMPurchasedItems() => world.New<StoreYMGetPurchaseComponents>();

    public uint GetId() => ++purchaseId;

    StorePurchaseComponent NewPurchase(string id)
    {
        dataMgr.WriteOrder(id);
        var request = world.New<StorePurchaseComponent>();
        (request.id, request.purchase_id) = (id, GetId());
        world.Apply();
        return request;
    }
}
