namespace Korva.Utilites;

// Late payments, "YMError" in names: the goods are still to be handed out. The store reports them again at every start until then.
partial class DataMgr
{
    /// <returns>False when it is known already.</returns>
    public bool AddYMError(string productId, string orderId, int time, bool cancelConsume)
    {
        if (Array.Exists(GetDataTable<PlayerYMErrorInfo>(), row => row.order_id == orderId)) return false;

        var payment = CreateDataTableItem<PlayerYMErrorInfo>();
        (payment.product_id, payment.order_id, payment.time_create, payment.cancel_consume) = (productId, orderId, time, cancelConsume);
        return true;
    }

    /// <summary>The first payment whose goods can be handed out. One for an unknown product doesn't hold up the others.</summary>
    public bool TryGetYMErrorPayment(out string productId, out string orderId, out int time, out bool cancelConsume)
    {
        foreach (var payment in GetDataTable<PlayerYMErrorInfo>()) // PERF: the map asks on every frame
        {
            if (IsOrderGiven(payment.order_id) || GetOrderGoods(payment.product_id, payment.order_id, payment.time_create).IsEmpty) continue;
            (productId, orderId, time, cancelConsume) = (payment.product_id, payment.order_id, payment.time_create, payment.cancel_consume);
            return true;
        }
        (productId, orderId, time, cancelConsume) = ("", "", 0, false);
        return false;
    }

    /// <summary>The player has paid for one and hasn't received it yet.</summary>
    public bool IsOnItsWay(string productId) => Array.Exists(GetDataTable<PlayerYMErrorInfo>(), row => row.product_id == productId && !IsOrderGiven(row.order_id));

    public void RemoveYMId(string orderId) =>
        records.Set(Array.FindAll(GetDataTable<PlayerYMErrorInfo>(), row => row.order_id != orderId));
}
