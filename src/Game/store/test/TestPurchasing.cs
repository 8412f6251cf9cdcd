/*
 * Plays a store from the dialog to the confirmed receipt. Initialize comes first: a frame later it
 * loads the ledger, and with it the signing key, and tells the listener. InitiatePurchase opens
 * TestStore, whose answer goes to Finish; Pay signs a receipt and writes it to the ledger before
 * HandOver gives it to the listener. An entry leaves the ledger only through Forget, called when
 * the listener answers Complete or by ConfirmPendingPurchase. Whatever is still there,
 * RestoreTransactions hands over again.
 */
using System.Collections;
using System.Globalization;
using System.Security.Cryptography;
using System.Text;
using Plugins.BillingPlugin.Dto;

namespace Korva.Utilites;

/// <summary>
/// A store in which nobody pays: the player says in a dialog how the purchase ends. Like a real one it signs its receipts, remembers what was paid
/// for across the end of the program, and hands it over again until the game has confirmed it.
/// </summary>
public sealed class TestPurchasing : IPurchasing
{
    const string Currency = "USD";
    /// <summary>
    /// The wait between OnPurchaseDeferred and the handing over when the player chose to pay later.
    /// </summary>
    const int LaterSeconds = 60;

    sealed class Paid : BaseData
    {
        public string id = "", receipt = "";
    }

    sealed class Ledger : BaseData
    {
        /// <summary>
        /// The private key as Base64 of PKCS#8, empty until the first payment. Read imports it, so
        /// that receipts signed in an earlier run still match PublicKey.
        /// </summary>
        public string key = "";
        /// <summary>
        /// Everything paid for but not yet confirmed. The array is replaced as a whole, never
        /// changed in place; RestoreTransactions relies on that.
        /// </summary>
        public Paid[] purchases = [];
    }

    static readonly Encoding utf8 = new UTF8Encoding(false);

    readonly RSA key = RSA.Create(2048);
    Ledger ledger = new();
    IStoreListener? listener;

    static string LedgerPath => Path.Combine(App.Files.Save, "test_store.json");
    static string CopyPath => Path.ChangeExtension(LedgerPath, ".bak");

    /// <summary>
    /// To be read after OnInitialized: loading the ledger can replace the key of this run with the
    /// saved one, and receipts are signed with the latter.
    /// </summary>
    public string PublicKey => Convert.ToBase64String(key.ExportSubjectPublicKeyInfo());

    /// <summary>A product at the price of the tables; none when they don't know it.</summary>
    public static SkuDetails? Describe(string productId) =>
        Array.Find(dataMgr.GetCSVTable<CSVOffer2TierType>(), tier => tier.id == productId) is { usd: > 0 and var usd } tier
            ? new()
            {
                title = tier.tier_name,
                sku = productId,
                price = usd.ToString("$0.00", CultureInfo.InvariantCulture),
                priceCurrencyCode = Currency,
                priceAmount = (long)Math.Round(usd * 1000),
            }
            : null;

    public void Initialize(IReadOnlyCollection<string> productIds, IStoreListener listener)
    {
        this.listener = listener;
        // The listener hears of it only after this call has returned. Until then the ledger is
        // empty, and restoring finds nothing.
        App.Routines.InNextFrame(this, Open);

        void Open()
        {
            try
            {
                // The copy is read only when the main file is missing or damaged; with neither,
                // the store starts empty. A file that can't be read at all throws past Read and
                // ends in OnInitializeFailed.
                ledger = Read(LedgerPath) ?? Read(CopyPath) ?? new();
                listener.OnInitialized();
            }
            catch (Exception failure) when (failure is IOException or UnauthorizedAccessException)
            {
                listener.OnInitializeFailed("PurchasingUnavailable", failure.Message);
            }
        }
    }

    /// <summary>A damaged one is set aside, so that it doesn't shut the store for good.</summary>
    Ledger? Read(string path)
    {
        if (!File.Exists(path)) return null;
        var text = File.ReadAllText(path);
        try
        {
            var read = new Ledger();
            read.FromJson(text);
            // A ledger without a key leaves the one of this run in place, and the first payment
            // then saves it.
            if (read.key.Length > 0) key.ImportPkcs8PrivateKey(Convert.FromBase64String(read.key), out _);
            return read;
        }
        catch (Exception damage) when (damage is FormatException or CryptographicException)
        {
            App.Log.Warning($"{path} is set aside: {damage.Message}");
            App.Files.SetAside(path);
            return null;
        }
    }

    public void RestoreTransactions()
    {
        // HandOver may forget an entry during the loop. That is harmless here, because Write puts
        // a new array into the ledger while the loop goes on over the old one.
        foreach (var paid in ledger.purchases) HandOver(paid);
    }

    public void InitiatePurchase(string productId)
    {
        // Refusals come in the next frame, never within the call. A product can wait in the ledger
        // only once: after "later", a second try fails with ExistingPurchasePending until the
        // first is confirmed.
        if (Describe(productId) is not { } product) App.Routines.InNextFrame(this, () => listener?.OnPurchaseFailed(productId, "ProductUnavailable"));
        else if (Array.Exists(ledger.purchases, paid => paid.id == productId)) App.Routines.InNextFrame(this, () => listener?.OnPurchaseFailed(productId, "ExistingPurchasePending"));
        else
        {
            var page = wndMgr.CreateWindow<TestStore>(WndType.top_loading);
            page.SetProduct(TestProduct.Of(productId, product.price));
            page.Ask(choice => Finish(productId, choice));
        }
    }

    public void ConfirmPendingPurchase(StoreProduct product) => Forget(product.receipt);

    void Finish(string productId, TestStore.Choice choice)
    {
        // Pay runs inside the guards, so a payment that couldn't be written falls through to the
        // default and is reported as PaymentDeclined, just like the choice "fail". Only "cancel"
        // gives UserCancelled.
        switch (choice)
        {
            case TestStore.Choice.buy when Pay(productId) is { } paid:
                HandOver(paid);
                break;
            case TestStore.Choice.later when Pay(productId) is { } paid:
                listener?.OnPurchaseDeferred(productId);
                App.Routines.Start(this, HandOverLater(paid));
                break;
            default:
                listener?.OnPurchaseFailed(productId, choice == TestStore.Choice.cancel ? "UserCancelled" : "PaymentDeclined");
                break;
        }
    }

    /// <returns>None when it can't be written down: then nothing was paid.</returns>
    Paid? Pay(string productId)
    {
        if (ledger.key.Length == 0) ledger.key = Convert.ToBase64String(key.ExportPkcs8PrivateKey()); // made now: it takes a moment
        // The receipt is nested: this JSON is a string in the payload, and the payload is a string
        // in the receipt. The new GUIDs make each receipt unique, which Forget needs to find the
        // right entry.
        var json = new GooglePurchaseData.GoogleJson
        {
            orderId = $"TEST.{Guid.NewGuid():N}",
            productId = productId,
            purchaseTime = new DateTimeOffset(App.Clock.UtcNow, TimeSpan.Zero).ToUnixTimeMilliseconds().ToString(CultureInfo.InvariantCulture),
            purchaseState = "0",
            purchaseToken = Guid.NewGuid().ToString("N"),
        }.ToJson();
        // Signs the bytes of the very string that goes into the payload. Serializing the purchase
        // again after this could change the text and make the signature fail.
        var signature = Convert.ToBase64String(key.SignData(utf8.GetBytes(json), HashAlgorithmName.SHA1, RSASignaturePadding.Pkcs1));
        var payload = new GooglePurchaseData.GooglePurchasePayload { json = json, signature = signature }.ToJson();
        var paid = new Paid { id = productId, receipt = new GooglePurchaseData.GooglePurchaseReceipt { Payload = payload }.ToJson() };
        return Write([.. ledger.purchases, paid]) ? paid : null;
    }

    void HandOver(Paid paid)
    {
        // Turns the thousandths of Describe back into units: 4.99 is kept as 4990 and handed over
        // as 4.99. A product that the tables no longer know goes out with the price 0.
        var price = Describe(paid.id)?.priceAmount / 1000d ?? 0;
        // Any other result leaves the entry in the ledger until the game confirms it.
        if (listener?.ProcessPurchase(new(paid.id, paid.receipt, Currency, price)) == PurchaseProcessingResult.Complete) Forget(paid.receipt);
    }

    /// <summary>
    /// The entry is in the ledger already, so if the program ends during the wait, the purchase
    /// still comes through RestoreTransactions in the next run.
    /// </summary>
    IEnumerator HandOverLater(Paid paid)
    {
        var due = App.Clock.Real + LaterSeconds;
        while (App.Clock.Real < due) yield return null;
        HandOver(paid);
    }

    /// <summary>
    /// Goes by the receipt, not the product. If the write fails, the entry stays and will be handed
    /// over again.
    /// </summary>
    void Forget(string receipt) => Write(Array.FindAll(ledger.purchases, paid => paid.receipt != receipt));

    bool Write(Paid[] purchases)
    {
        var before = ledger.purchases;
        ledger.purchases = purchases;
        try
        {
            // The two files are replaced one after the other, so an interruption in one leaves the
            // other for Read to fall back on.
            foreach (var path in (ReadOnlySpan<string>)[CopyPath, LedgerPath]) App.Files.Replace(path, utf8.GetBytes(ledger.ToJson()));
            return true;
        }
        catch (Exception failure) when (failure is IOException or UnauthorizedAccessException)
        {
            App.Log.Warning($"The test store couldn't write: {failure.Message}");
            // Memory goes back to the former list, so that Pay can report that nothing was bought.
            ledger.purchases = before;
            return false;
        }
    }
}
