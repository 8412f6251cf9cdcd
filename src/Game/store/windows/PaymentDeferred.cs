using Plugins.NativePlugin;

/// <summary>Hands out what was paid for when no window waited for it any more. The goods are the player's before they are shown.</summary>
public sealed class PaymentDeferred : BaseWindow
{
    string order_id = "", product_id = "";
    int time;
    bool cancel_consume;

    /// <summary>Opens when such a payment has come.</summary>
    public static bool OpenIfDue()
    {
        if (!dataMgr.TryGetYMErrorPayment(out var product, out var order, out var time, out var cancel_consume)) return false;
        if (wndMgr.ShowWndIfNotExists<PaymentDeferred>(WndType.window, out var window)) window?.SetData(product, order, time, cancel_consume);
        return true;
    }

    /// <param name="cancel_consume">The payment service doesn't know of it.</param>
    public void SetData(string product_id, string order_id, int time, bool cancel_consume)
    {
        (this.product_id, this.order_id, this.time, this.cancel_consume) = (product_id, order_id, time, cancel_consume);
        CDebug.LogFormat("YM Error problem: payment deffered product_id={0}, order_id={1}, time={2}", product_id, order_id, time);
    }

    public override void Init(bool fistTime)
    {
        if (!fistTime) return;
        var category = dataMgr.GetPlayerPurchaseUserCategory();
        var goods = dataMgr.GiveOrder(product_id, order_id, time);
        if (!cancel_consume) storeMgr.YMConsumePurchase(product_id, order_id);
        RewardCell.Fill(Part("Center/Grid/Item (1)"), goods);
        Report(category);
    }

    void Report(int category)
    {
        dataMgr.GetDataCount(product_id, out var price, out _, out _, out var currency);
        analyticMgr.D2DxSollaPaymentDeferred(order_id, product_id, NativeBridge.Masked(NativeBridge.playerGameService.id));
        analyticMgr.InAppPurchase(price, currency, product_id, "", "", "", is_test: false);
        analyticMgr.D2DRealPayment(order_id, (float)price, product_id, currency);
        var level = dataMgr.GetLevelInfo();
        analyticMgr.D2DPayments(level.loc_level_index + 1, level.level_table_id, product_id, dataMgr.GetPlayerPurchaseCount(), category);
    }

    [Sample("Windows/Prefabs/PaymentDeferred")]
    public static void Show(Node window) => RewardCell.Fill(window.Part("Center/Grid/Item (1)"), new(new()
    {
        [PlayerItemType.coins] = 1600, [PlayerItemType.undo] = 4, [PlayerItemType.extra] = 6, [PlayerItemType.wild] = 3, [PlayerItemType.free] = 4,
    }));
}
