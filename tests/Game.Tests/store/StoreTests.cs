/*
 * Runs the real StoreProcessing against a store and a portal whose every answer is decided by the
 * test. Buy asks for a product, HandOver delivers it with a signed receipt, and Frames lets the
 * game, the store system and the background work move on. A purchase passes through two stages:
 * the goods are given at once, but the store is told to forget it only some frames later. The
 * tests therefore look at the answers, the player's data and the list of confirmed receipts
 * separately.
 */
using System.Security.Cryptography;
using System.Text;
using Plugins.NativePlugin;

/// <summary>A store that does what the test says, and the game that must not lose a coin by it.</summary>
[Collection("managers")]
public sealed class StoreTests : IDisposable
{
    readonly DataGame game = DataGame.Loaded();
    readonly FakeStore shop = new();
    readonly StoreProcessing store;
    readonly List<bool> answers = [];

    public StoreTests()
    {
        store = new(game.World, shop);
        store.Initialize(game.World);
        // StoreProcessing passes itself to the fake store as listener in the frames after these
        // messages, so OnInitialized has to come after them. With no listener yet, the call below
        // would do nothing.
        game.Send(EventMsgType.TableCSVReady);
        game.Send(EventMsgType.LoadServerData);
        Frames(10);
        shop.Game?.OnInitialized();
    }

    static string Pack => StoreSettings.ProductId("pack1");
    static string Other => StoreSettings.ProductId("pack2");

    DataMgr Data => game.Data;

    int Coins => Data.GetPlayerItemCount(PlayerItemType.coins);

    public void Dispose()
    {
        store.Destroy();
        game.Dispose();
    }

    [Fact]
    public void The_store_may_forget_a_purchase_when_the_players_file_holds_it()
    {
        Buy(Pack);
        var receipt = shop.HandOver(Pack);

        Assert.Equal([true], answers);
        // The goods are out but not yet saved, so a confirmation now could lose the purchase if
        // the game stopped here.
        Assert.Empty(shop.Confirmed);
        Frames(60);
        Assert.Equal([receipt], shop.Confirmed);
        var coins = Coins;
        // The same receipt carries the same order id. It is complete at once, without further
        // coins or a second entry among the purchases.
        Assert.Equal(PurchaseProcessingResult.Complete, shop.HandOverAgain(Pack, receipt));
        Assert.Equal((coins, 1), (Coins, Data.GetPlayerPurchaseCount()));
    }

    [Fact]
    public void An_unknown_product_gives_nothing_and_stays_with_the_store()
    {
        Buy("unknown");
        shop.HandOver("unknown");
        Frames(60);

        Assert.Equal([false], answers);
        // An unconfirmed purchase stays open in the store, which can hand it over again.
        Assert.Empty(shop.Confirmed);
        Assert.False(Data.IsPlayerPurchaseExists());
    }

    [Fact]
    public void A_receipt_that_the_store_has_not_signed_gives_nothing()
    {
        using var another = RSA.Create(2048);
        // HandOver signs with a key made for that one receipt, so this public key can't match it
        // and the check must refuse the purchase.
        shop.PublicKey = Convert.ToBase64String(another.ExportSubjectPublicKeyInfo());
        var coins = Coins;
        Buy(Pack);
        shop.HandOver(Pack);
        Frames(60);

        Assert.Equal([false], answers);
        Assert.Equal(coins, Coins);
        Assert.Empty(shop.Confirmed);
        // A refused receipt must not be kept as a payment to be settled later either, as that
        // would give the goods after all.
        Assert.False(Data.TryGetYMErrorPayment(out _, out _, out _, out _));
    }

    [Fact]
    public void A_late_purchase_is_not_mistaken_for_the_current_one()
    {
        Buy(Pack);
        shop.HandOver(Other);

        // The player waits for Pack, so the arrival of Other must not call back. It is put aside
        // as an open payment and leaves the current purchase untouched.
        Assert.Empty(answers);
        Assert.True(Data.TryGetYMErrorPayment(out var product, out _, out _, out _));
        Assert.Equal(Other, product);
        shop.HandOver(Pack);
        Assert.Equal([true], answers);
    }

    /// <summary>Even one that can't be read is one purchase, not none and not two.</summary>
    [Fact]
    public void A_damaged_receipt_still_is_a_purchase()
    {
        Buy(Pack);
        // "damaged" is no JSON, so there is no order id to read, and yet the second delivery must
        // be recognised as the first one.
        shop.HandOverAgain(Pack, "damaged");
        shop.HandOverAgain(Pack, "damaged");
        Frames(60);

        Assert.Equal([true], answers);
        Assert.Equal(1, Data.GetPlayerPurchaseCount());
    }

    [Fact]
    public void Goods_that_are_no_longer_sold_are_handed_out_as_they_were_ordered()
    {
        // The order holds its own goods as pairs of item type and count, here 500 coins, and its
        // price. That is what GiveOrder goes by when the product is no longer in the tables.
        var order = Data.CreateDataTableItem<PlayerOrderInfo>();
        (order.product_id, order.storeCount, order.items) = ("gone", 1.99, [(int)PlayerItemType.coins, 500]);
        var coins = Coins;
        shop.HandOver("gone");

        Assert.True(Data.TryGetYMErrorPayment(out var product, out var id, out var time, out _));
        Data.GiveOrder(product, id, time);
        Frames(60);

        Assert.Equal((coins + 500, 1.99), (Coins, Data.GetPlayerPurchaseUSDTotal()));
        Assert.Single(shop.Confirmed);
    }

    [Fact]
    public void A_portal_consumes_what_the_player_has_got()
    {
        var portal = new FakePortal();
        App.Scene.Lasting.Find(nameof(NativeBridge))?.Destroy(); // it was a computer's
        Frames(1);
        (OtherPlatform.Own, NativePluginSettings.AndroidStore) = (new OtherSide().Phone(portal), NativePlugin.StoreType.UDPStore);
        NativeBridge.InitStore("");
        OtherPlatform.Own = null;
        Assert.True(Data.GetDataCount(Pack, out var price, out _, out var label, out var currency));
        // The portal reports 1,990,000 millionths, which is 1.99, and its label with a comma comes
        // out with a point.
        Assert.Equal((1.99f, "1.99 €", "EUR"), ((float)price, label, currency));

        Assert.True(Data.TryGetYMErrorPayment(out var product, out var order, out var time, out _));
        Frames(60);
        // The open purchase comes with the inventory but is only put aside. Consuming it before
        // GiveOrder would let the portal forget goods that the player has not received.
        Assert.Empty(portal.Consumed);
        Data.GiveOrder(product, order, time);
        Frames(60);

        Assert.Equal(["portal order"], portal.Consumed);
    }

    /// <summary>
    /// Compares the whole list of requests, so it suits one purchase per test; a second Buy would
    /// fail here.
    /// </summary>
    void Buy(string product)
    {
        storeMgr.InitPurchaseBilling(product, (success, _) => answers.Add(success));
        Frames(2);
        Assert.Equal([product], shop.Asked);
    }

    void Frames(int count)
    {
        for (; count > 0; count--)
        {
            game.Frame();
            store.Run();
            game.World.Apply();
            // Frames without a screen can run faster than work on other threads. The short sleep
            // gives it time to finish within the frames counted.
            if (App.Errands.AreOut) Thread.Sleep(1);
        }
    }

    /// <summary>Sells one pack, which was bought in an earlier run.</summary>
    sealed class FakePortal : IPortalStore
    {
        public List<string> Consumed { get; } = [];

        public void Initialize(Action onInitialized, Action<string> onFailed) => onInitialized();
        public void QueryInventory(Action<PortalProduct[], PortalPurchase[]> onInventory, Action<string> onFailed) =>
            onInventory([new(Pack, "inapp", true, "1,99 €", 1_990_000, "EUR", "", "")], [new(Pack, "inapp", "portal order", "token")]);
        /// <summary>
        /// Selling is not part of the test, so this fails by design; the only purchase is the one
        /// in the inventory.
        /// </summary>
        public void Purchase(string productId, string developerPayload, Action<PortalPurchase> onPurchase, Action<string> onFailed) => onFailed("sold out");
        public void ConsumePurchase(PortalPurchase purchase, Action<string> onFailed) => Consumed.Add(purchase.GameOrderId);
    }

    sealed class FakeStore : IPurchasing
    {
        /// <summary>
        /// Counts up with each HandOver, so every new receipt has an order id of its own (GPA.1,
        /// GPA.2), while HandOverAgain can repeat an old one.
        /// </summary>
        int orders;

        public IStoreListener? Game { get; private set; }
        public List<string> Asked { get; } = [];
        public List<string> Confirmed { get; } = [];
        public string PublicKey { get; set; } = "";

        public void Initialize(IReadOnlyCollection<string> productIds, IStoreListener listener) => Game = listener;
        public void RestoreTransactions() { }
        public void InitiatePurchase(string productId) => Asked.Add(productId);
        public void ConfirmPendingPurchase(StoreProduct product) => Confirmed.Add(product.receipt);

        /// <returns>The receipt of a new purchase.</returns>
        public string HandOver(string productId)
        {
            using var key = RSA.Create(2048);
            // The receipt has three layers: this JSON is a string inside the payload, which is a
            // string inside the receipt. The signature covers the exact bytes of the innermost
            // one, so it must be passed on unchanged.
            var json = $$"""{"orderId":"GPA.{{++orders}}","productId":"{{productId}}","purchaseTime":1799142000000}""";
            var payload = new GooglePurchaseData.GooglePurchasePayload
            {
                json = json,
                signature = Convert.ToBase64String(key.SignData(Encoding.UTF8.GetBytes(json), HashAlgorithmName.SHA1, RSASignaturePadding.Pkcs1)),
            }.ToJson();
            var receipt = new GooglePurchaseData.GooglePurchaseReceipt { Payload = payload }.ToJson();
            HandOverAgain(productId, receipt);
            return receipt;
        }

        public PurchaseProcessingResult? HandOverAgain(string productId, string receipt) => Game?.ProcessPurchase(new(productId, receipt, "EUR", 1));
    }
}
