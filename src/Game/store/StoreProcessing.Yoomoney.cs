using System.Collections;
using System.Globalization;
using Plugins.BillingPlugin.Domain;
using Plugins.NativePlugin;
using Yoomoney;

namespace Korva.Utilites;

// The payment service, for players whose store takes no money. It remembers each payment until the game has saved the goods.
partial class StoreProcessing
{
    const string YmCurrency = "RUB", DeviceKey = "payment_device";
    const float ConfirmWait = 5f; // seconds between the payment's success and the last look at it
    const float LongestWait = 20f; // seconds; what a bank settles later becomes a late payment

    readonly EcsFilter<StoreYMGetPurchaseComponents> ymPurchased = world.Filter<StoreYMGetPurchaseComponents>();
    readonly EcsFilter<StoreYMPurchaseConsumeComponent> ymConsume = world.Filter<StoreYMPurchaseConsumeComponent>();
    readonly HashSet<string> ymUnsettled = []; // products that he may have paid for, so that he doesn't pay twice

    List<ShopItemData> yoomoneyItems = [];
    bool ymActInit; // the list of goods is on its way
    bool ymPricesAsked;
    uint ymPurchaseId; // the request that the payment service works on, or worked on last

    YoomoneyCore Yoomoney => field ??= new Node(nameof(YoomoneyCore), App.Scene.Lasting).Add<YoomoneyCore>();

    /// <summary>Names the player to the payment service. It is random, so it says nothing about his machine.</summary>
    static string YmDeviceId
    {
        get
        {
            if (App.Preferences.Has(DeviceKey)) return App.Preferences.GetText(DeviceKey);
            var made = Guid.NewGuid().ToString("N");
            App.Preferences.Set(DeviceKey, made);
            App.Preferences.Save();
            return made;
        }
    }

    /// <summary>Its last characters, by which the support finds a payment; empty if the player has never paid there.</summary>
    public static string PaymentDevice => App.Preferences.GetText(DeviceKey) is { Length: > 0 } device ? NativeBridge.Masked(device) : "";

    /// <summary>Fetches what the payment service sells. Nothing is sold before the player's earlier payments are known.</summary>
    void InitYM()
    {
        if (ymActInit) return;
        CDebug.Log("Yoomoney init");
        ymActInit = true;
        Yoomoney.GetShopItems(YmCurrency,
            items => Yoomoney.GetInventory(YmDeviceId, payments => App.Routines.Start(Yoomoney, Open(items, payments)), OnYMErrorGetShopItems),
            OnYMErrorGetShopItems);
    }

    IEnumerator Open(List<ShopItemData> items, List<InventoryItemData> payments)
    {
        while (!isPlayerLoaded) yield return null;
        foreach (var payment in payments)
        {
            CDebug.Log($"get YM paymets: ->payment_id={payment.payment_id} item_id={payment.item_id} status={payment.status}, utc={payment.created_utc}");
            if (payment.status == "SUCCESS") TakeOver(payment.item_id, payment.payment_id, GetTime(payment.created_utc));
            else if (payment.status == "PENDING") Follow(payment);
        }
        OnYMSuccessGetShopItems(items);
    }

    void StartYM(StorePurchaseComponent request)
    {
        ymPurchaseId = request.purchase_id;
        if (yoomoneyItems.Count > 0) YMPurchaseItem(request);
        else InitYM();
    }

    void OnYMSuccessGetShopItems(List<ShopItemData> items)
    {
        CDebug.Log($"Yoomoney GetShopItems success items={items.Count}");
        var isAwaited = yoomoneyItems.Count == 0;
        (yoomoneyItems, ymActInit) = (items, false);
        TakeYMPrices();
        if (isAwaited && GetYMWaiting() is { } request) YMPurchaseItem(request);
        if (!dataMgr.IsXsolla())
        {
            dataMgr.SetXsolla();
            dataMgr.SaveSettings();
        }
    }

    /// <summary>The player's country is often known only after the store has started.</summary>
    void RunYMPrices()
    {
        if (ymPricesAsked || !storeInit || !storeMgr.IsAlterStor()) return;
        ymPricesAsked = true;
        if (yoomoneyItems.Count > 0) TakeYMPrices();
        else InitYM();
    }

    /// <summary>The shop shows its prices instead of those of the store to players who pay there.</summary>
    void TakeYMPrices()
    {
        if (!storeMgr.IsAlterStor()) return;
        var prices = new List<BillingProductData>();
        foreach (var item in yoomoneyItems)
            if (StrToFloat(item.price, out var price)) prices.Add(new(item.item_id, YmCurrency, YmPriceText(price), price));
        prices.ForEach(TakePrice);
        dataMgr.SetBillingProductsData([.. prices.UnionBy(dataMgr.billing_products_data, static product => product.Inapp)]);
    }

    /// <summary>As roubles are written: "1 169,10 ₽".</summary>
    public static string YmPriceText(double price) => price.ToString("#,0.00 ₽", CultureInfo.CurrentCulture).Replace('.', ',');

    void OnYMErrorGetShopItems(string error)
    {
        CDebug.Log($"Yoomoney GetShopItems Error While Sending: {error}");
        ymActInit = false;
        if (yoomoneyItems.Count > 0 || GetYMWaiting() is not { } request) return;
        OnYMErrorPurchaseItem(request.purchase_id, request.id, "can't get shop price not correct");
        Hint.Show(LocalizationUtility.Get("ui_store_shut"));
    }

    void YMPurchaseItem(StorePurchaseComponent request)
    {
        var (id, purchase) = (request.id, request.purchase_id);
        CDebug.Log($"Yoomoney purchase id={id}");
        if (ymUnsettled.Contains(id) || dataMgr.IsOnItsWay(id))
        {
            dataMgr.CancelOrder(id);
            AnswerLater(purchase, id);
        }
        else if (yoomoneyItems.Find(item => item.item_id == id) is not { } item) OnYMErrorPurchaseItem(purchase, id, "can't get shop item's");
        else if (!StrToFloat(item.price, out var price)) OnYMErrorPurchaseItem(purchase, id, "can't get shop price not correct");
        else Yoomoney.PurchaseItem(YmDeviceId, item, price, YmCurrency,
            () => OnYMSent(purchase, id),
            (_, payment) => App.Routines.Start(Yoomoney, Confirm(purchase, id, payment)),
            (_, error) => OnYMErrorPurchaseItem(purchase, id, error),
            dataMgr.GetEmail(), WorldMgr.Instance.GetCountryName());
    }

    /// <summary>The payment is on its way. A bank may take long, so the player waits for a few seconds only.</summary>
    void OnYMSent(uint purchase, string id)
    {
        ymUnsettled.Add(id);
        App.Routines.Start(Yoomoney, EndWait());

        IEnumerator EndWait()
        {
            yield return new Seconds(LongestWait);
            if (GetYMWaiting()?.purchase_id == purchase) AnswerLater(purchase, id);
        }
    }

    IEnumerator Confirm(uint purchase, string id, string payment)
    {
        yield return new Seconds(ConfirmWait);
        Yoomoney.CheckPaymentStatus(YmDeviceId, payment, id,
            (_, _) => OnYMSuccessPurchaseItem(purchase, id, payment),
            (_, error) => OnYMErrorPurchaseItem(purchase, id, error));
    }

    void OnYMSuccessPurchaseItem(uint purchaseId, string itemId, string paymentId)
    {
        CDebug.Log($"OnYMSuccessPurchaseItem success {paymentId}");
        ymUnsettled.Remove(itemId);
        if (GetYMWaiting()?.purchase_id != purchaseId)
        {
            TakeOver(itemId, paymentId, GlobalUtilites.ToUnix(App.Clock.Now));
            return;
        }
        var category = dataMgr.GetPlayerPurchaseUserCategory();
        if (dataMgr.GiveOrder(itemId, paymentId, GlobalUtilites.ToUnix(App.Clock.Now)).IsEmpty)
        {
            AnswerNo(purchaseId, itemId);
            Hint.Show(LocalizationUtility.Get("ui_store_refused"));
            return;
        }
        storeMgr.YMConsumePurchase(itemId, paymentId);
        OnCallback(purchaseId, true, PurchaseBag.Purchase.None with { sku = itemId, orderId = paymentId });

        dataMgr.GetDataCount(itemId, out var count, out _, out _, out _);
        var (price, money) = yoomoneyItems.Find(item => item.item_id == itemId) is { } item && StrToFloat(item.price, out var paid) ? (paid, YmCurrency) : (count, currency);
        analyticMgr.InAppPurchase(price, money, itemId, paymentId, "", "", isTest: false);
        analyticMgr.D2DRealPayment(paymentId, (float)price, itemId, money);
        var level = dataMgr.GetLevelInfo();
        analyticMgr.D2DPayments(level.loc_level_index + 1, level.level_table_id, itemId, dataMgr.GetPlayerPurchaseCount(), category);
        analyticMgr.InAppPurchaseTenjin(itemId, money, 1, price, "", "");
    }

    /// <summary>Nothing was paid, and nothing will be.</summary>
    void OnYMErrorPurchaseItem(uint purchaseId, string itemId, string error)
    {
        CDebug.Log($"Yoomoney OnYMErrorPurchaseItem error={error}");
        ymUnsettled.Remove(itemId);
        dataMgr.CancelOrder(itemId);
        if (GetYMWaiting()?.purchase_id == purchaseId) AnswerNo(purchaseId, itemId);
    }

    void AnswerLater(uint purchaseId, string itemId)
    {
        AnswerNo(purchaseId, itemId);
        TellToWait();
    }

    void AnswerNo(uint purchaseId, string itemId)
    {
        OnCallback(purchaseId, false, PurchaseBag.Purchase.None with { sku = itemId });
        storeMgr.InitStoreErrorShow(initXsolla: false, isXsollaError: false);
    }

    /// <summary>The program ended before the bank had answered, and no window waits for it any more.</summary>
    void Follow(InventoryItemData payment)
    {
        if (ymUnsettled.Add(payment.item_id))
            Yoomoney.CheckPaymentStatus(YmDeviceId, payment.payment_id, payment.item_id,
                (item, id) => OnYMSuccessPurchaseItem(purchaseId: 0, item, id),
                (item, error) => OnYMErrorPurchaseItem(purchaseId: 0, item, error));
    }

    /// <summary>What was paid for and never handed out becomes a late payment.</summary>
    static void TakeOver(string item, string payment, int time)
    {
        if (dataMgr.IsOrderGiven(payment)) storeMgr.YMConsumePurchase(item, payment); // the service has missed our confirmation
        else dataMgr.AddYMError(item, payment, time, cancelConsume: false);
    }

    void RunYMPurchasedItems()
    {
        if (ymPurchased.IsEmpty) return;
        InitYM();
        world.RemoveAll<StoreYMGetPurchaseComponents>();
    }

    /// <summary>Confirms each payment to the service once the player's file holds it.</summary>
    void RunYMConsumePurchase()
    {
        foreach (var (entity, request) in ymConsume.Backwards)
        {
            if (!dataMgr.IsOrderSaved(request.paymentId)) continue;
            Yoomoney.ConsumeItem(YmDeviceId, request.paymentId, request.itemId,
                static item => CDebug.Log($"Yoomoney ConsumeItemSuccess: {item}"),
                static error => CDebug.Log($"Yoomoney ConsumeItemError: {error}"));
            world.RemoveEntity(entity);
        }
    }

    StorePurchaseComponent? GetYMWaiting()
    {
        foreach (var (_, request) in purchaseFilter)
            if (!request.killed && request.purchase_id == ymPurchaseId) return request;
        return null;
    }

    static bool StrToFloat(string price, out double number) =>
        double.TryParse(price.Replace(',', '.'), NumberStyles.Float, CultureInfo.InvariantCulture, out number);

    static int GetTime(string createdUtc) => GlobalUtilites.ToUnix(
        DateTime.TryParse(createdUtc, CultureInfo.InvariantCulture, DateTimeStyles.AdjustToUniversal | DateTimeStyles.AssumeUniversal, out var time)
            ? TimeZoneInfo.ConvertTimeFromUtc(time, App.Clock.Zone)
            : App.Clock.Now);
}
