using System.Collections.Concurrent;
using System.Diagnostics;
using Korva.Utilites;
using Mirelune.Stage;
using static Korva.Utilites.Managers;

namespace Mirelune.Workshop;

/// <summary>
/// Kills a game that buys all the time, with payments that come at once or later, and checks in the end that everything paid for has arrived exactly
/// once.
/// </summary>
static class PurchaseTrial
{
    const string Shopping = "shopping", Paid = "paid ", Settled = "settled ";
    const int LongestLife = 500; // milliseconds from the first tap on "Buy"; several purchases fit in

    static string Product => StoreSettings.ProductId("pack1");

    public static int Run(string[] words)
    {
        if (words is ["play", var folder]) return Play(folder, settle: false);
        if (words is ["settle", var rest]) return Play(rest, settle: true);

        var kills = Words.Number(words, usual: 300);
        var watch = Stopwatch.StartNew();
        var faults = new ConcurrentBag<string>();
        var purchases = 0;
        Victims.Kill(kills, (saves, lives) =>
        {
            var paid = new HashSet<string>();
            for (; lives > 0; lives--) Victims.Run(["purchases", "play", saves], LongestLife, line => Hear(line, paid));

            var end = "";
            Victims.Run(["purchases", "settle", saves], LongestLife, line =>
            {
                if (line.StartsWith(Settled)) end = line;
                Hear(line, paid);
                return false;
            });
            Interlocked.Add(ref purchases, paid.Count);
            if (end != $"{Settled}{paid.Count} {paid.Count} 0") faults.Add($"{paid.Count} were paid, but in the end (given, packs of coins, waiting): {end}");
        });
        foreach (var fault in faults) Console.WriteLine(fault);
        Console.WriteLine($"{kills} kills in {watch.Elapsed.TotalSeconds:0} s, {purchases} purchases, {faults.Count} players who didn't get what they paid for");
        return faults.IsEmpty ? 0 : 1;
    }

    static bool Hear(string line, HashSet<string> paid)
    {
        if (line.StartsWith(Paid)) paid.Add(line[Paid.Length..]);
        return line == Shopping;
    }

    /// <summary>The game that is killed. With <paramref name="settle"/> it buys nothing more, takes what is still waiting, and counts.</summary>
    static int Play(string folder, bool settle)
    {
        var loop = Loop.Start(new StartOptions { Headless = true, SaveFolder = folder });
        var world = new EcsWorld();
        WorldMgr.InitWorldManagers(world);
        var store = new Witness(new TestPurchasing());
        using var systems = new EcsSystems(world).Add(new StoreProcessing(world, store)).Add(new DataProcessing(world)).Add(new EventProcessing(world));
        systems.Initialize();
        var isLoaded = false;
        eventMgr.Once(EventMsgType.LoadServerData, () => isLoaded = true);
        eventMgr.Once(EventMsgType.TableCSVReady, dataMgr.StartLoadLocalData);
        eventMgr.AddSender(null, EventMsgType.GameCenterConnected);

        for (var rest = 120; rest > 0; rest--)
        {
            loop.Frame(1 / 60f);
            systems.Run();
            while (App.Errands.AreOut) Thread.Sleep(1);
            if (!isLoaded || !settle) rest = 120;
            if (!isLoaded) continue;

            if (dataMgr.TryGetYMErrorPayment(out var product, out var order, out var time, out _)) dataMgr.GiveOrder(product, order, time);
            else if (!settle && !storeMgr.IsPurchase()) storeMgr.InitPurchaseBilling(Product, static (_, _) => { });
            foreach (var (_, asked) in world.Filter<WndActComponent>())
                if (asked.obj is TestStore page) Answer(page);
        }
        var worth = dataMgr.GetProductGoods(Product).Items[PlayerItemType.coins];
        Console.WriteLine($"{Settled}{dataMgr.GetPlayerPurchaseCount()} {dataMgr.GetPlayerItemCount(PlayerItemType.coins) / (float)worth} {store.Waiting}");
        return 0;
    }

    static void Answer(TestStore page)
    {
        Console.WriteLine(Shopping);
        if (Random.Shared.Next(3) == 0) page.OnLater();
        else page.OnBuy();
        wndMgr.ClearWndAct<TestStore>();
    }

    /// <summary>Prints what the store hands over, before the game gets it.</summary>
    sealed class Witness(IPurchasing store) : IPurchasing, IStoreListener
    {
        IStoreListener? game;

        /// <summary>What the store still keeps.</summary>
        public int Waiting { get; private set; }

        public string PublicKey => store.PublicKey;

        public void Initialize(IReadOnlyCollection<string> productIds, IStoreListener listener)
        {
            game = listener;
            store.Initialize(productIds, this);
        }

        public void RestoreTransactions() => store.RestoreTransactions();
        public void InitiatePurchase(string productId) => store.InitiatePurchase(productId);

        public void ConfirmPendingPurchase(StoreProduct product)
        {
            Waiting--;
            store.ConfirmPendingPurchase(product);
        }

        public void OnInitialized() => game?.OnInitialized();
        public void OnInitializeFailed(string reason, string message) => game?.OnInitializeFailed(reason, message);
        public void OnPurchaseFailed(string productId, string reason) => game?.OnPurchaseFailed(productId, reason);
        public void OnPurchaseDeferred(string productId) => game?.OnPurchaseDeferred(productId);

        public PurchaseProcessingResult ProcessPurchase(StoreProduct product)
        {
            Console.WriteLine(Paid + new GooglePurchaseData(product.receipt).json.orderId);
            var result = game?.ProcessPurchase(product) ?? PurchaseProcessingResult.Pending;
            if (result == PurchaseProcessingResult.Pending) Waiting++;
            return result;
        }
    }
}
