using Plugins.NativePlugin;

/// <summary>Hands out what was paid for when no window waited for it any more. The goods are the player's before they are shown.</summary>
public sealed class PaymentDeferred : BaseWindow
{
    string orderId = "", productId = "";
    int time;
    bool cancelConsume;

    /// <summary>Opens when there is such a payment and it is settled with which progress the player goes on.</summary>
    public static bool OpenIfDue()
    {
        if (dataMgr.IsCopyUnderWay || dataMgr.IsNeedCopareData() || !dataMgr.TryGetYMErrorPayment(out var product, out var order, out var time, out var cancelConsume)) return false;
        if (wndMgr.ShowWndIfNotExists<PaymentDeferred>(WndType.window, out var window)) window?.SetData(product, order, time, cancelConsume);
        return true;
    }

    /// <param name="cancelConsume">The payment service doesn't know of it.</param>
    public void SetData(string productId, string orderId, int time, bool cancelConsume)
    {
        (this.productId, this.orderId, this.time, this.cancelConsume) = (productId, orderId, time, cancelConsume);
        CDebug.LogFormat("YM Error problem: payment deffered product_id={0}, order_id={1}, time={2}", productId, orderId, time);
    }

    public override void Init(bool fistTime)
    {
        if (!fistTime) return;
        var category = dataMgr.GetPlayerPurchaseUserCategory();
        var goods = dataMgr.GiveOrder(productId, orderId, time);
        if (!cancelConsume) storeMgr.YMConsumePurchase(productId, orderId);
        RewardCell.Fill(Part("Center/Grid/Item (1)"), goods);
        Report(category);
    }

    void Report(int category)
    {
        dataMgr.GetDataCount(productId, out var price, out _, out _, out var currency);
        analyticMgr.D2DxSollaPaymentDeferred(orderId, productId, NativeBridge.Masked(NativeBridge.playerGameService.id));
        analyticMgr.InAppPurchase(price, currency, productId, "", "", "", isTest: false);
        analyticMgr.D2DRealPayment(orderId, (float)price, productId, currency);
        var level = dataMgr.GetLevelInfo();
        analyticMgr.D2DPayments(level.loc_level_index + 1, level.level_table_id, productId, dataMgr.GetPlayerPurchaseCount(), category);
    }

    [Sample("Windows/Prefabs/PaymentDeferred")]
    public static void Show(Node window) => RewardCell.Fill(window.Part("Center/Grid/Item (1)"), new(new()
    {
        [PlayerItemType.coins] = 1600, [PlayerItemType.undo] = 4, [PlayerItemType.extra] = 6, [PlayerItemType.wild] = 3, [PlayerItemType.free] = 4,
    }));
}
