/*
 * Opens the store along two separate paths: a price query and the purchasing service. InitStore
 * files a request and starts purchasing; RunInit sends the query for that request and then watches
 * the clock. An answer, an error or a timeout all finish in EndInit, which drops the request and
 * sends InitCompleteStore. Prices go into the table rows that sell the products, and earlier
 * payments are restored once purchasing and the player's data are both ready.
 */
using Plugins.BillingPlugin;
using Plugins.BillingPlugin.Domain;

namespace Korva.Utilites;

// The store starts when the tables are there, and again whenever a purchase finds it closed.
partial class StoreProcessing
{
    Billing? billing;
    bool storeInit; // the prices are known: purchases may start
    bool isAipInit; // the store takes purchases
    bool isPlayerLoaded; // his earlier purchases are known
    /// <summary>
    /// Set by the first store price that names a currency and kept from then on.
    /// </summary>
    string currency = ""; // of the store's prices, as reports name it

    void InitStore()
    {
        if (!init.IsEmpty)
        {
            CDebug.Log("STORE: can't start init store");
            return;
        }
        storeMgr.InitStore(true, false);
        // Skipped once OnInitialized has come; after a failed initialization the next start tries
        // again.
        if (!isAipInit) purchasing.Initialize(Bag().GetAll().Select(static product => product.Sku).ToHashSet(), this);
    }

    void RunInit(InitStoreComponent start)
    {
        if (start.tmStrt > 0)
        {
            // Timeout is in milliseconds and the clock in seconds: 15000 would give up after 15
            // seconds.
            if (App.Clock.Real - start.tmStrt > BillingPluginSettings.Timeout / 1000f) EndInit("no answer");
            return;
        }
        // Stamped before the query goes out, so that later calls only check for the timeout and
        // don't ask twice.
        start.tmStrt = App.Clock.Real;
        if (start.showLockScreen) wndMgr.CreateWindow<LockScreen>(WndType.lockscreen);
        if (dataMgr.GetConstVal(ConstType.alternativePayment) == 1 && dataMgr.IsXsolla()) InitYM();
        CDebug.Log("STORE INIT billing --> start billing query");
        try
        {
            billing ??= new();
            billing.QuerySkuDetails(Bag(), OnPrices, error => EndInit(error.message));
        }
        catch (BillingPluginException failure)
        {
            App.Log.Error($"billing init problem: {failure.Message}");
            EndInit(failure.Message);
        }
    }

    void OnPrices(ProductDetailsBag bag)
    {
        CheckStoreInfo(bag.GetAll());
        // An answer without products leaves the store closed, though the start still ends without
        // an error.
        storeInit = bag.GetAll().Count > 0;
        EndInit("");
    }

    void EndInit(string error)
    {
        if (error.Length > 0) CDebug.Log($"STORE INIT QuerySkuDetails error: {error}");
        // Walked backwards because entities are removed on the way.
        foreach (var (entity, start) in init.Backwards)
        {
            if (start.showLockScreen) wndMgr.CloseWindow<LockScreen>();
            world.RemoveEntity(entity);
        }
        world.Apply();
        // Sent after failure as well as success, so it means only that the attempt is over.
        eventMgr.AddSender(null, EventMsgType.InitCompleteStore);
    }

    void CheckStoreInfo(IReadOnlyList<ProductDetailsBag.ProductDetails> products)
    {
        var prices = new List<BillingProductData>();
        foreach (var product in products)
        {
            // PriceAmount counts thousandths: 4990 becomes 4.99. The price text gets a dot for its
            // comma, "4,99" to "4.99".
            var price = new BillingProductData(product.Sku, product.PriceCurrencyCode, product.Price.Replace(',', '.'), product.PriceAmount / 1000d);
            TakeStorePrice(price);
            prices.Add(price);
        }
        dataMgr.SetBillingProductsData(prices);
        // Must follow SetBillingProductsData: it lays the payment service's prices over the list
        // just stored, and the other order would overwrite them.
        TakeYMPrices();
    }

    void TakeStorePrice(BillingProductData price)
    {
        if (currency.Length == 0) currency = price.Currensy;
        TakePrice(price);
    }

    /// <summary>All rows that sell a product show the price at which it is paid for.</summary>
    void TakePrice(BillingProductData price)
    {
        CDebug.Log($"STORE GOT PRODUCT: id={price.Inapp}, usd={price.Real_count}, label={price.Lable} currency={price.Currensy}");
        foreach (var row in PricedRows())
            if (row.id == price.Inapp) row.InitStorable(price.Currensy, price.Lable, price.Real_count);
        foreach (var row in dataMgr.GetCSVTable<CSVOfferCardDay>())
            if (row.id == price.Inapp) row.InitStorable(price.Currensy, price.Lable, price.Real_count);
    }

    ProductBag Bag()
    {
        var ids = PricedRows().Select(static row => row.id)
            .Concat(dataMgr.GetCSVTable<CSVOfferCardDay>().Select(static row => row.id))
            .Concat(PVServerManager.Billing_sale_inapp_ids.Select(StoreSettings.ProductId));
        var bag = new ProductBag();
        // Several rows may sell one product, so each id is asked for once; rows without an id are
        // left out.
        foreach (var id in ids.Distinct())
            if (id.Length > 0) bag.AddInApp(id, isConsumable: true);
        return bag;
    }

    /// <summary>
    /// Shared by Bag and TakePrice, so a table added here is both asked for and priced.
    /// </summary>
    IEnumerable<IStorable> PricedRows() =>
    [
        .. dataMgr.GetStoreStageData(), .. dataMgr.GetCSVTable<CSVStoreBundleData>(), .. dataMgr.GetCSVTable<CSVSlotData>(),
        .. dataMgr.GetCSVTable<CSVOffer1>(), .. dataMgr.GetCSVTable<CSVOffer2TierType>(),
    ];

    void IStoreListener.OnInitialized()
    {
        CDebug.Log("IAP initialized");
        isAipInit = true;
        Restore();
    }

    void IStoreListener.OnInitializeFailed(string reason, string message) =>
        App.Log.Warning($"IAP Initialization Failure type: {reason}, message {message}");

    /// <summary>Earlier payments are asked for only when the player's purchases have been read: otherwise he would get the goods twice.</summary>
    void RestoreWhenReady()
    {
        isPlayerLoaded = true;
        Restore();
    }

    void Restore()
    {
        // The two signals come in either order. Each calls this method, and the later one gets
        // through.
        if (isAipInit && isPlayerLoaded) purchasing.RestoreTransactions();
    }
}
