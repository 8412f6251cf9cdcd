using Plugins.BillingPlugin.Domain;
using Plugins.NativePlugin;

namespace Korva.Utilites;

/// <summary>
/// Where windows ask for a purchase. Each request is written down here and carried out by the store's system; one at a time is
/// under way.
/// </summary>
public sealed class StoreMgr(EcsWorld world) : BaseMgr(world)
{
    readonly EcsFilter<InitStoreComponent> _init = world.Filter<InitStoreComponent>();
    readonly EcsFilter<StorePurchaseComponent> _purchase = world.Filter<StorePurchaseComponent>();
    uint purchase_id;

    public void InitStore(bool connect, bool showLockScreen)
    {
        if (!_init.IsEmpty) return;
        var request = _world.New<InitStoreComponent>();
        (request.connect, request.showLockScreen) = (connect, showLockScreen);
        _world.Apply();
    }

    /// <summary>
    /// Sells a product. When the callback hears of success, the goods are the player's already, booked and saved: it only shows them. What is paid for
    /// later comes as a late payment.
    /// </summary>
    /// <param name="callback">Told once whether it was bought; false at once while another purchase is under way.</param>
    public void InitPurchaseBilling(string id, Action<bool, PurchaseBag.Purchase?> callback)
    {
        if (!_purchase.IsEmpty)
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
        if (!_purchase.IsEmpty)
        {
            callback(false, new());
            return;
        }
        CDebug.Log($"STORE: InitPurchase id={id}");
        NewPurchase(id).action = callback;
    }

    public bool IsPurchase() => !_purchase.IsEmpty;

    /// <summary>The player pays through the payment service instead of the store.</summary>
    public bool IsAlterStor() => dataMgr.GetConstVal(ConstType.alternativePayment) == 1 && WorldMgr.Instance.IsYMCountry(); // sic

    /// <summary>Tells the open offers, for one frame, that a purchase came to nothing.</summary>
    public void InitStoreErrorShow(bool init_xsolla, bool is_xsolla_error)
    {
        var problem = _world.New<StoreProblemComponent>();
        (problem.init_xsolla, problem.is_xsolla_error) = (init_xsolla, is_xsolla_error);
    }

    public void YMConsumePurchase(string itemId, string paymentId)
    {
        var request = _world.New<StoreYMPurchaseConsumeComponent>();
        (request.itemId, request.paymentId) = (itemId, paymentId);
    }

    public void InitYMPurchasedItems() => _world.New<StoreYMGetPurchaseComponents>();

    public uint GetId() => ++purchase_id;

    StorePurchaseComponent NewPurchase(string id)
    {
        dataMgr.WriteOrder(id);
        var request = _world.New<StorePurchaseComponent>();
        (request.id, request.purchase_id) = (id, GetId());
        _world.Apply();
        return request;
    }
}
