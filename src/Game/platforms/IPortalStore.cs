/// <param name="Consumable">Can be bought again; the portal may not say.</param>
/// <param name="PriceMicros">In millionths.</param>
public sealed record PortalProduct(string ProductId, string ItemType, bool? Consumable, string Price, long PriceMicros, string Currency, string Title, string Description);

public sealed record PortalPurchase(string ProductId, string ItemType, string GameOrderId, string OrderQueryToken);

/// <summary>The store of a portal that brings games to many shops at once.</summary>
public interface IPortalStore
{
    void Initialize(Action onInitialized, Action<string> onFailed);
    void QueryInventory(Action<PortalProduct[], PortalPurchase[]> onInventory, Action<string> onFailed);
    void Purchase(string productId, string developerPayload, Action<PortalPurchase> onPurchase, Action<string> onFailed);
    void ConsumePurchase(PortalPurchase purchase, Action<string> onFailed);
}
