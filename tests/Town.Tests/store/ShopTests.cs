/*
 * Drives the shop, the offers and the piggy bank through their windows and compares the player's
 * purse before and after. A test mostly goes the same way: Prepare makes the offer exist, Open
 * calls the panel's method and waits for the window, a tap starts the purchase, and Pay answers it
 * in the test store. All sessions of one test use the same save folder, so a test can end its
 * session and Start another to see what was kept. The managers are reached statically and speak
 * for the session now running, so the old one is disposed before the next begins.
 */
using Mirelune.Drive;

/// <summary>What the shop and the offers sell reaches the player and his counters, once, and what he didn't buy leaves him as he was.</summary>
public sealed class ShopTests : IDisposable
{
    readonly string saves = Directory.CreateTempSubdirectory("mirelune-").FullName;
    /// <summary>
    /// Not readonly, as a test that plays over several starts puts a new session here; Dispose then
    /// ends the last one.
    /// </summary>
    Session session;

    public ShopTests() => session = Start(won: 20);

    public void Dispose()
    {
        // The session goes first, so that the game is done with the folder before it is deleted.
        session.Dispose();
        Directory.Delete(saves, recursive: true);
    }

    /// <summary>
    /// Counted anew at each read, so a stored Purse is a snapshot that later purchases don't
    /// change. The score and whatever doesn't lie above none in the enum are left out.
    /// </summary>
    static Dictionary<PlayerItemType, int> Purse => Enum.GetValues<PlayerItemType>()
        .Where(static item => item is > PlayerItemType.none and not PlayerItemType.score).ToDictionary(static item => item, dataMgr.GetPlayerItemCount);

    static string? Counter => wndMgr.GetWindowObj<MainPanel>()?.Part<Label>("Top/Container/Panel/Body/Coin/Text").Text;

    /// <summary>
    /// A row without a tier has no product to look up, so only a growth in coins is asked of it;
    /// the others are checked item by item against the product's goods.
    /// </summary>
    [Theory]
    [InlineData("OnStore", "Store/Body/Scroll View/Viewport/Grid/Set1/Tier1/Body/ButtonBuy", null)]
    [InlineData("OnJokerStore", "JokerStore/Body/Scroll View/Viewport/Grid/Bundle1/Body/ButtonBuy", "foolpack")]
    [InlineData("OnOffer1", "Offer1/Body/ButtonBuy", "offer.welcome")]
    [InlineData("OnOffer2", "Offer2/Body2/ButtonBuy", "offertier3")]
    [InlineData("OnOffer4", "Offer4/Body/ButtonBuy", "halfhour1")]
    [InlineData("OnPiggiBank", "PiggiBank/ButtonBuy", "piggybank")]
    public void What_is_bought_is_the_players_and_his_counter_says_so(string door, string button, string? tier)
    {
        Prepare(door);
        // The window is what stands before the first slash: "Offer1/Body/ButtonBuy" gives
        // "Offer1".
        var (before, window) = (Purse, button[..button.IndexOf('/')]);
        Open(door, window);
        // Taken before the purchase, so the comparison below uses the goods as they were offered.
        var goods = tier is null ? null : dataMgr.GetProductGoods(StoreSettings.ProductId(tier)).Items;

        Assert.Null(session.Tap(button));
        Assert.Equal("button_click", ((SilentSound)App.Sound).Last.Last());
        Pay("ButtonBuy");
        // The counter may reach the new sum only after some frames, so the test waits until its
        // text is the formatted number of coins.
        Assert.NotNull(session.Until(static () => Counter == LocalizationUtility.GetFormatNumber(Purse[PlayerItemType.coins])));
        Assert.NotNull(session.Until("idle"));

        if (goods is null) Assert.True(Purse[PlayerItemType.coins] > before[PlayerItemType.coins]);
        else foreach (var (item, count) in goods) Assert.Equal(before[item] + count, Purse[item]);
        Assert.DoesNotContain(session.Game.Windows, shown => shown.Name == window);
        Assert.Equal(0, session.Errors);
    }

    [Theory]
    [InlineData("OnStore", "Store/Body/Scroll View/Viewport/Grid/Bundle1/Body/GridItems/ItemPlus/Icon")]
    [InlineData("OnOffer1", "Offer1/Body/GridItems/ItemPlus/icon")]
    [InlineData("OnOffer2", "Offer2/Body2/GridItems/Grid1/Item1/icon")]
    [InlineData("OnOffer4", "Offer4/Body/GridItems/Grid1/OfferPart/icon")]
    public void A_picture_tells_what_it_is_and_closes_nothing(string door, string picture)
    {
        Prepare(door);
        var window = picture[..picture.IndexOf('/')];
        Open(door, window);
        Assert.NotNull(session.Until("idle"));
        Assert.Null(session.Tap(picture));
        session.Frames(30);
        // The hint hangs in the window's own body, so the tap must have opened it there while the
        // window itself stays in its "show" state.
        Assert.NotNull(wndMgr.GetWindowObj(window)?.Body.Find("Hint")); // and leaves with it
        Assert.Contains(session.Game.Windows, shown => shown.Name == window && shown.State == "show");
        Assert.Equal(0, session.Errors);
    }

    [Fact]
    public void Another_finger_closes_no_offer_while_the_store_is_asked()
    {
        Prepare("OnOffer1");
        Open("OnOffer1", nameof(Offer1));
        session.TapTogether("Offer1/Body/ButtonBuy", "Offer1/ButtonX");
        Assert.NotNull(session.Until(nameof(TestStore)));
        // The tap on ButtonX came together with the one on ButtonBuy and must have no effect while
        // the purchase is open. Once that is cancelled the offer goes by itself.
        Assert.True(wndMgr.IsWndActive<Offer1>());
        Pay("ButtonCancel");
        Assert.NotNull(session.Until(static () => !wndMgr.IsWndExists<Offer1>(), 1f));
        Assert.Equal(0, session.Errors);
    }

    [Theory]
    [InlineData("ButtonCancel")]
    [InlineData("ButtonFail")]
    public void A_cancelled_purchase_costs_and_gives_nothing_and_closes_the_shop(string answer)
    {
        var before = Purse;
        Open("OnStore", nameof(Store));
        session.Tap("Store/Body/Scroll View/Viewport/Grid/Bundle1/Body/ButtonBuy");
        Pay(answer);
        Assert.NotNull(session.Until("idle"));
        // Compares the two dictionaries by content, so a change in any item counted by Purse would
        // fail, not only one in coins.
        Assert.Equal(before, Purse);
        Assert.NotNull(session.Until(static () => !wndMgr.IsWndExists<LockScreen>(), 1f));
        Assert.False(wndMgr.IsWndExists<Store>());
        Assert.Equal(0, session.Errors);
    }

    [Fact]
    public void Three_steps_open_one_after_another_and_the_first_is_a_present()
    {
        dataMgr.InitOffer3AIMGUI(1, 1, 1);
        Assert.True(dataMgr.TryGetOffer3(out var row, out _));
        var coins = Purse[PlayerItemType.coins];
        Open("OnOffer3", nameof(Offer3));

        // Tap gives null when it was taken, so anything else means that the second step can't be
        // bought yet.
        Assert.NotNull(session.Tap("Offer3/Body2/ButtonBuy")); // locked
        Assert.Null(session.Tap("Offer3/Body1/ButtonBuy"));
        // The sum is carried along from step to step. Starting from 100 with steps of 10, 20 and
        // 30, the three checks expect 110, 130 and 160. No Pay comes before this one, because the
        // first step costs nothing.
        Assert.Equal(coins += row.coins1, Purse[PlayerItemType.coins]);
        // The next step takes a tap only after the window has had time to open it.
        session.Frames(180);
        Assert.Null(session.Tap("Offer3/Body2/ButtonBuy"));
        Pay("ButtonBuy");
        Assert.Equal(coins += row.coins2, Purse[PlayerItemType.coins]);
        session.Frames(180);
        Assert.Null(session.Tap("Offer3/Body3/ButtonBuy"));
        Pay("ButtonBuy");
        Assert.NotNull(session.Until("idle"));

        Assert.Equal(coins + row.coins3, Purse[PlayerItemType.coins]);
        Assert.True(dataMgr.IsPlayerOffer3Buy());
        Assert.Equal(0, session.Errors);
    }

    [Theory]
    [InlineData(null)]
    [InlineData("""{"dr":60,"t1":{"tn":"free","tc":100,"ti":[]},"t2":{"tn":"offertier2","tc":5000,"ti":[]},"t3":{"tn":"offertier4","tc":9000,"ti":[]}}""")] // one follows the other
    public void A_step_that_is_paid_for_as_the_time_runs_out_is_shown_as_taken(string? serverPack)
    {
        // Given before InitOffer3AIMGUI, so that the pack is already there when the offer is made.
        // The null row leaves this out and plays with what the game has of its own.
        if (serverPack is not null) PVServerManager.Instance.ServerPropertiesCB(new() { ["cup_offer_a"] = serverPack, ["cup_offer_b"] = serverPack }, false);
        dataMgr.InitOffer3AIMGUI(1, 1, 1);
        Open("OnOffer3", nameof(Offer3));
        Assert.Null(session.Tap("Offer3/Body1/ButtonBuy"));
        session.Frames(180);
        Assert.Null(session.Tap("Offer3/Body2/ButtonBuy"));
        Assert.NotNull(session.Until(nameof(TestStore)));
        // Taken while the test store waits for an answer. The same texts must stand there after
        // the offer has run out and the payment has come, though the map has prepared another
        // offer meanwhile.
        var shown = Shown();
        App.Clock.Sleep(TimeSpan.FromDays(3));
        session.Frames(120); // the map prepares the next offer
        Pay("ButtonBuy");
        session.Frames(180);

        Assert.Equal(shown, Shown());
        Assert.NotNull(Parts.Find("Offer3/Body2/Done"));
        Assert.NotNull(Parts.Find("Offer3/Note"));
        Assert.Equal(0, session.Errors);

        // Gathers the texts of the goods of all three steps in order, so a change in any one of
        // them shows.
        static string?[] Shown() => [.. Enumerable.Range(1, 3).SelectMany(static n => Parts.List(wndMgr.GetWindowObj<Offer3>()!.Part($"Body{n}/GridItems"))).Select(static part => part.Text)];
    }

    [Fact]
    public void What_is_paid_later_is_handed_over_at_the_next_start()
    {
        var before = Purse;
        Open("OnStore", nameof(Store));
        session.Tap("Store/Body/Scroll View/Viewport/Grid/Bundle1/Body/ButtonBuy");
        Pay("ButtonLater");
        Assert.Equal(before, Purse);
        // Ended before the next Start, which reads the same save folder.
        session.Dispose();

        // This start isn't idle: the late goods come with their own window, so Start waits for
        // that instead.
        session = Start(won: 0, lateWindow: nameof(PaymentDeferred));
        var after = Purse;
        Assert.True(after[PlayerItemType.coins] > before[PlayerItemType.coins] && after[PlayerItemType.wild] > before[PlayerItemType.wild]);
        Assert.Null(session.Tap("PaymentDeferred/ButtonClose"));
        Assert.NotNull(session.Until("idle"));
        session.Dispose();

        session = Start(won: 0);
        session.Frames(120);
        // The third start must add nothing: the order was closed when its goods were given.
        Assert.Equal(after, Purse);
        Assert.False(wndMgr.IsWndExists<PaymentDeferred>());
    }

    [Fact]
    public void A_piggy_bank_whose_time_is_over_says_goodbye_once_and_can_still_be_opened()
    {
        Prepare("OnPiggiBank");
        // The worth is read while the bank is still unsold, as the final sum is checked against
        // it.
        var (before, worth) = (Purse[PlayerItemType.coins], dataMgr.GetPlayerPiggiBankCoins());
        dataMgr.SetPlayerPiggiBankShowedToBuy(true);
        dataMgr.SetPlayerPiggiBankShowedFullMsg(true);
        Ends(inHours: 2); // it reminds him
        Assert.Null(session.Tap("PiggiBank/ButtonX"));
        Assert.NotNull(session.Until("idle"));
        Ends(inHours: 0);
        session.Frames(60);
        // At the end of its time the window opens by itself once more, now with the LastChance
        // part. The reminder two hours before was closed without buying and must not have used
        // this up.
        Assert.True(wndMgr.GetWindowObj<PiggiBank>()?.Part("LastChance").Active);
        session.Tap(new Vector2(1300f, 800f)); // the lesson
        session.Frames(60);
        Assert.Null(session.Tap("PiggiBank/ButtonBuy"));
        Pay("ButtonBuy");
        Assert.NotNull(session.Until("idle"));
        // Long enough for the window to come back if the bank still counted as unsold or its
        // goodbye as unsaid.
        session.Frames(200);
        Assert.Equal((before + worth, true), (Purse[PlayerItemType.coins], dataMgr.IsPlayerPiggiBankBuy()));
        Assert.False(wndMgr.IsWndExists<PiggiBank>());

        void Ends(int inHours)
        {
            // Moves the end relative to the game's clock and then waits for the window, which
            // nobody opens by hand. With 0 hours the end is now, so the time is already up.
            dataMgr.PlayerPiggiBankInfo().time_end = GlobalUtilites.ToUnix(App.Clock.Now.AddHours(inHours));
            Assert.NotNull(session.Until(nameof(PiggiBank)));
        }
    }

    [Fact]
    public void A_piggy_bank_that_leaves_unfilled_while_the_player_looks_says_so()
    {
        Prepare("OnPiggiBank");
        // Prepare has filled the bank to its maximum; this empties it again, all but one coin.
        dataMgr.PlayerPiggiBankInfo().coins = 1;
        Open("OnPiggiBank", nameof(PiggiBank));
        Assert.Null(Parts.Find("PiggiBank/Over"));
        // Stops one second short of the end, so that the time runs out during the frames that
        // follow, with the window open. With 3600 seconds left it would skip 3599.
        App.Clock.Sleep(TimeSpan.FromSeconds(dataMgr.GetPlayerPiggiBankEndDeltaTime() - 1));
        session.Frames(120);
        Assert.NotNull(Parts.Find("PiggiBank/Over"));
        // The ?? gives null only if neither part is found, so both the locked button and the timer
        // must be gone.
        Assert.Null(Parts.Find("PiggiBank/ButtonLockBuy") ?? Parts.Find("PiggiBank/Timer"));
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void An_offer_whose_time_runs_out_sells_only_what_is_being_paid_for(bool isPaying)
    {
        Prepare("OnOffer4");
        var coins = Purse[PlayerItemType.coins];
        Open("OnOffer4", nameof(Offer4));
        if (isPaying)
        {
            Assert.Null(session.Tap("Offer4/Body/ButtonBuy"));
            Assert.NotNull(session.Until(nameof(TestStore)));
        }
        App.Clock.Sleep(TimeSpan.FromMinutes(30));
        session.Frames(60);
        if (isPaying) Pay("ButtonBuy");
        session.Frames(60);
        // While paying, the coins grow and the window closes: (true, false). Without a payment the
        // coins stay and the window remains, with no button to buy: (false, true).
        Assert.Equal((isPaying, !isPaying), (Purse[PlayerItemType.coins] > coins, wndMgr.IsWndExists<Offer4>()));
        Assert.Null(Parts.Find("Offer4/Body/ButtonBuy"));
        Assert.Equal(0, session.Errors);
    }

    [Fact]
    public void Chips_that_are_paid_late_have_a_picture()
    {
        var chips = Purse[PlayerItemType.chips_premium];
        // Puts a payment straight among the waiting ones, so no store window is needed; the game
        // then hands it over by itself and shows PaymentDeferred.
        dataMgr.AddYMError(dataMgr.GetSlotPack()?.id ?? "", "late", 1, cancelConsume: true);
        Assert.NotNull(session.Until(nameof(PaymentDeferred)));
        Assert.Equal((chips + dataMgr.GetConstVal(ConstType.slotBuyChips), 0), (Purse[PlayerItemType.chips_premium], session.Errors));
    }

    [Fact]
    public void The_half_hour_offer_comes_once_to_a_player_who_leaves_a_levels_shop_without_buying()
    {
        Assert.Null(session.GoToLevel());
        Assert.NotNull(session.Until("idle"));
        // Made only once the level is idle. The first visit to the shop then brings the offer, and
        // the second, after it was closed unbought, must not.
        dataMgr.InitOffer4AIMGUI(1, 1);
        LookAround();
        Assert.NotNull(session.Until(nameof(Offer4)));
        Assert.Null(session.Tap("Offer4/ButtonX"));
        Assert.NotNull(session.Until("idle"));

        LookAround();
        session.Frames(60);
        Assert.False(wndMgr.IsWndExists<Offer4>());
        Assert.Equal(0, session.Errors);

        void LookAround()
        {
            Assert.Null(session.Tap("GameConsole/Top/Container/Coin/ButtonStore"));
            Assert.NotNull(session.Until(nameof(Store)));
            session.Frames(60);
            Assert.Null(session.Tap("Store/back/ButtonX"));
        }
    }

    [Fact]
    public void A_buyer_is_told_when_no_service_takes_his_payment()
    {
        WorldMgr.Instance.SetRUCountryName(); // pays at the service, which isn't there
        dataMgr.SetXsolla();
        Open("OnStore", nameof(Store));
        Assert.Null(session.Tap("Store/Body/Scroll View/Viewport/Grid/Bundle1/Body/ButtonBuy"));
        // No TestStore window comes up on this way, so Pay can't be used; the purchase has to end
        // by itself.
        Assert.NotNull(session.Until(static () => !storeMgr.IsPurchase()));
        // Looked for in the whole scene, since the message needn't belong to the shop's window.
        Assert.Contains(Parts.List(App.Scene.Root), static part => part.Text == LocalizationUtility.Get("ui_store_shut"));
        Assert.NotNull(session.Until("idle"));
    }

    /// <summary>
    /// Makes what the door needs before it is opened. The two stores need only the first line; the
    /// offers are begun here, and the piggy bank is filled to its maximum so that it can be bought.
    /// </summary>
    static void Prepare(string door)
    {
        locMgr.SetOfferStartShow(true); // the player opens it himself
        if (door == "OnOffer1") dataMgr.StartOffer();
        if (door == "OnOffer2") dataMgr.InitOffer2AIMGUI(1, 1, 1);
        if (door == "OnOffer4") dataMgr.InitOffer4AIMGUI(1, 1);
        if (door != "OnPiggiBank") return;
        dataMgr.SetPlayerPiggiBankShowedFirstMsg(true);
        dataMgr.PlayerPiggiBankInfo().coins = dataMgr.GetPlayerPiggiBankMaxCoins();
    }

    /// <summary>Through the panel's own button, wherever it stands.</summary>
    void Open(string door, string window)
    {
        // Calls the panel's method by name. A door that MainPanel doesn't have gives null here and
        // throws at once, rather than waiting in vain for a window.
        typeof(MainPanel).GetMethod(door)!.Invoke(wndMgr.GetWindowObj<MainPanel>(), null);
        Assert.NotNull(session.Until(window));
        session.Frames(90); // its cards come in
    }

    /// <summary>
    /// Returns only when the purchase is over, so a caller may compare the purse right after it. It
    /// fails if the store's window never came, which also covers callers that don't check their own
    /// tap.
    /// </summary>
    void Pay(string answer)
    {
        Assert.NotNull(session.Until(nameof(TestStore)));
        Assert.Null(session.Tap($"{nameof(TestStore)}/{answer}"));
        Assert.NotNull(session.Until(static () => !storeMgr.IsPurchase()));
    }

    /// <summary>
    /// The fixed seed keeps chance the same from run to run. The map must come first, and then
    /// either rest or the window the caller expects in its place; waiting for "idle" with such a
    /// window open would fail.
    /// </summary>
    Session Start(int won, string? lateWindow = null)
    {
        var begun = new Session(new() { Seed = 5, SaveFolder = saves, Language = "en" }, new GameOptions { Won = won });
        Assert.NotNull(begun.Until("map"));
        Assert.NotNull(begun.Until(lateWindow ?? "idle"));
        return begun;
    }
}
