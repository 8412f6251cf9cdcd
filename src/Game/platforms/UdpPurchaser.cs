/*
 * Sells through the portal and reports to the game over the bridge. InitStore leads to
 * OnInventory, which learns which ids are consumable and reports consumables that are still owned.
 * A new purchase goes through Report too, which keeps it in the list until
 * GetNextConsumablePurchase names it and has it consumed. So the store must be set up before
 * consumables can be recognised.
 */
using Plugins.NativePlugin;

/// <summary>
/// The store of builds that are sold through a portal. The portal keeps a purchase until it is consumed, so that happens only when the game has said that
/// the goods are the player's.
/// </summary>
public sealed class UdpPurchaser(IPortalStore portal, Func<NativeBridge> bridge)
{
    /// <summary>
    /// The portal gives prices in millionths: 1,990,000 becomes 1.99.
    /// </summary>
    const float Micros = 1_000_000f;

    readonly HashSet<string> consumableIds = [];
    readonly List<PortalPurchase> purchases = [];

    public void InitStore() => portal.Initialize(() => portal.QueryInventory(OnInventory, bridge().OnStoreInitializeFailed), bridge().OnStoreInitializeFailed);

    /// <summary>
    /// Each attempt gets a fresh id of 32 hexadecimal digits. Success goes to Report, just like a
    /// purchase left over from an earlier run.
    /// </summary>
    public void InitiatePurchase(string productId) => portal.Purchase(productId, $"{Guid.NewGuid():N}", Report, bridge().OnPurchaseFailed);

    /// <summary>
    /// Answers at once with an empty inventory; what the player owns was already listed in the
    /// answer to InitStore.
    /// </summary>
    public void RestoreNonConsumablePurchases() => bridge().OnPurchasesNonConsumableRestored(new NativePlugin.Inventory().ToJson());

    /// <summary>The game is done with one purchase and asks for the next.</summary>
    public void GetNextConsumablePurchase(string previousSku, string previousToken)
    {
        // Both sku and token must match, since the same product can be bought more than once. If
        // nothing matches, nothing is consumed.
        var done = purchases.Find(purchase => (purchase.ProductId, purchase.OrderQueryToken) == (previousSku, previousToken));
        // Remove succeeds once per entry, so a repeated request doesn't consume a purchase twice.
        // A product that isn't consumable leaves the list too, but stays with the portal.
        if (done is not null && purchases.Remove(done) && consumableIds.Contains(previousSku))
            portal.ConsumePurchase(done, static message => App.Log.Warning($"The portal keeps a purchase: {message}")); // and reports it again
        // The answer is always an empty purchase, because waiting ones aren't handed out here:
        // OnInventory has reported them unasked.
        bridge().OnPurchaseGetNextResult(new NativePlugin.Purchase().ToJson());
    }

    void OnInventory(PortalProduct[] products, PortalPurchase[] owned)
    {
        consumableIds.Clear();
        // Consumable may be null, which counts as not consumable. The set is filled before the
        // game hears anything, because the game's answer may already need it.
        consumableIds.UnionWith(products.Where(static product => product.Consumable == true).Select(static product => product.ProductId));
        var inventory = new NativePlugin.Inventory
        {
            products = [.. products.Select(static product => new NativePlugin.Product
            {
                productId = product.ProductId, type = product.ItemType, price = product.Price, price_amount = product.PriceMicros / Micros,
                price_currency_code = product.Currency, title = product.Title, description = product.Description,
            })],
            purchases = [.. owned.Select(static purchase => new NativePlugin.Purchase
            {
                orderId = purchase.GameOrderId, productId = purchase.ProductId, token = purchase.OrderQueryToken,
            })],
        };
        // The game gets the products first and the unfinished purchases after them, so it knows
        // the goods when it has to hand them out.
        bridge().OnStoreInitialized(inventory.ToJson());
        foreach (var purchase in owned)
            if (consumableIds.Contains(purchase.ProductId)) Report(purchase);
    }

    void Report(PortalPurchase purchase)
    {
        // Added before the bridge is told: the game may ask for the next purchase from within that
        // call, and this one must then be found.
        purchases.Add(purchase);
        bridge().OnPurchaseProcessingResult(new NativePlugin.Purchase
        {
            orderId = purchase.GameOrderId, productId = purchase.ProductId, token = purchase.OrderQueryToken, type = purchase.ItemType,
            time = GlobalUtilites.ToUnix(App.Clock.UtcNow),
        }.ToJson());
    }
}
