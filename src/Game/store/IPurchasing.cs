namespace Korva.Utilites;

/// <summary>A purchase as the store hands it over.</summary>
/// <param name="id">The product's id in the store.</param>
/// <param name="receipt">See <see cref="GooglePurchaseData"/>.</param>
/// <param name="isDeferred">The money is still to come; the store reports again when it has.</param>
public sealed record StoreProduct(string id, string receipt, string isoCurrencyCode, double localizedPrice, bool isDeferred = false, string appleOriginalTransactionID = "");

public enum PurchaseProcessingResult { Complete, Pending }

/// <summary>The game's side of the store. All calls come on the main thread.</summary>
public interface IStoreListener
{
    void OnInitialized();
    void OnInitializeFailed(string reason, string message = "");

    /// <summary>Something was paid for. Unless it is complete, the store hands it over again at every start.</summary>
    PurchaseProcessingResult ProcessPurchase(StoreProduct product);

    void OnPurchaseFailed(string productId, string reason);

    /// <summary>The player pays later: <see cref="ProcessPurchase"/> follows when he has.</summary>
    void OnPurchaseDeferred(string productId);
}

/// <summary>The store that the money goes through.</summary>
public interface IPurchasing
{
    /// <summary>What its receipts are signed with; empty = nobody can tell.</summary>
    string PublicKey { get; }

    void Initialize(IReadOnlyCollection<string> productIds, IStoreListener listener);

    /// <summary>Hands over what was paid for and isn't complete.</summary>
    void RestoreTransactions();

    void InitiatePurchase(string productId);

    /// <summary>A pending purchase is complete now.</summary>
    void ConfirmPendingPurchase(StoreProduct product);
}
