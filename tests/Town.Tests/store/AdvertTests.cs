/// <summary>Videos for a reward, and the adverts between levels.</summary>
public sealed class AdvertTests
{
    /// <summary>
    /// A watched video brings twice the free reward, a closed one nothing.
    /// </summary>
    [Theory]
    [InlineData("ButtonReward", 2)]
    [InlineData("ButtonClose", 0)]
    public void A_video_pays_when_it_was_watched(string button, int times)
    {
        using var game = new MapGame();
        var (before, free) = (Coins, game.Data.GetFreeCoinsReward());
        game.Windows.CreateWindow<FreeCoins>(WndType.window);
        Assert.NotNull(game.Session.Until(nameof(FreeCoins)));
        // Tap gives null when the tap went through and something else when it was refused, so Null
        // here means the button worked.
        Assert.Null(game.Session.Tap("FreeCoins/ButtonAds"));
        Assert.NotNull(game.Session.Until(nameof(TestAdvert)));
        // Until repeats the tap each time it checks, as the button may not take one at first. It
        // gives null itself when time runs out, hence NotNull.
        Assert.NotNull(game.Session.Until(() => game.Session.Tap($"TestAdvert/{button}") is null));

        game.Session.Frames(60);

        Assert.Equal(before + times * free, Coins);
        // The window closes only after a payment; a player who broke off finds it still open.
        Assert.Equal(times == 0, game.Windows.IsWndActive<FreeCoins>());
        Assert.False(game.Windows.IsWndExists<LockScreen>());
        Assert.True(soundMgr.IsSoundEnable() && soundMgr.IsMusicEnable());
        Assert.Equal(times == 0, adsMgr.IsRewardedVideoReady()); // after one that has paid the next has to be awaited
        // Moves the game's clock on by the restocking time instead of waiting for it.
        App.Clock.Sleep(TestAds.Restock);
        Assert.True(adsMgr.IsRewardedVideoReady());
        Assert.Equal(0, game.Errors);
    }

    [Fact]
    public void The_back_key_ends_a_video_and_not_the_window_that_waits_for_it()
    {
        using var game = new MapGame();
        game.Windows.CreateWindow<FreeCoins>(WndType.window);
        Assert.NotNull(game.Session.Until(nameof(FreeCoins)));
        Assert.Null(game.Session.Tap("FreeCoins/ButtonAds"));
        // Pressed right after the tap, before the video is up: it must neither close the window
        // below nor call the video off.
        game.Session.Press(Key.Escape);
        Assert.NotNull(game.Session.Until(nameof(TestAdvert)));
        Assert.True(game.Windows.IsWndActive<FreeCoins>());

        // Now the video is on top, and this press ends it alone.
        game.Session.Press(Key.Escape);
        game.Session.Frames(60);
        Assert.Equal((true, false), (game.Windows.IsWndActive<FreeCoins>(), game.Windows.IsWndExists<TestAdvert>() || game.Windows.IsWndExists<LockScreen>()));
        // The window left behind must still take taps, not merely exist.
        Assert.Null(game.Session.Tap("FreeCoins/ButtonGet"));
        Assert.Equal(0, game.Errors);
    }

    /// <summary>
    /// The first finger decides: a video follows only where ButtonAds comes first, whatever the
    /// second one hits.
    /// </summary>
    [Theory]
    [InlineData("ButtonX", "ButtonAds")]
    [InlineData("ButtonAds", "ButtonX")]
    [InlineData("ButtonAds", "ButtonGet")]
    [InlineData("ButtonGet", "ButtonAds")]
    public void Two_fingers_either_ask_for_a_video_or_leave(string first, string second)
    {
        using var game = new MapGame();
        game.Windows.CreateWindow<FreeCoins>(WndType.window);
        Assert.NotNull(game.Session.Until(nameof(FreeCoins)));
        game.Session.TapTogether($"FreeCoins/{first}", $"FreeCoins/{second}");
        game.Session.Frames(300);
        Assert.Equal(first == "ButtonAds", game.Windows.IsWndExists<TestAdvert>());
        // Whichever way it went, the player must be able to get back to the map with no lock left
        // over.
        Assert.Null(game.Session.GoToMap());
        Assert.Equal((false, 0), (game.Windows.IsWndExists<LockScreen>(), game.Errors));
    }

    [Fact]
    public void Nothing_can_be_bought_through_a_video_that_opens()
    {
        using var game = new MapGame();
        game.Windows.CreateWindow<Store>(WndType.window);
        Assert.NotNull(game.Session.Until(nameof(Store)));
        game.Session.Frames(60);
        Assert.Null(game.Session.Tap("Store/Store/Body/Scroll View/Viewport/Grid/RewVideo/Body/ButtonBuy"));
        // The results are ignored on purpose, since these taps may be refused; what counts is that
        // no purchase window has come of them at the end.
        for (var i = 0; i < 15; i++) game.Session.Tap("Store/Store/Body/Scroll View/Viewport/Grid/Set1/Tier1/Body/ButtonBuy");

        Assert.NotNull(game.Session.Until(() => game.Session.Tap("TestAdvert/ButtonClose") is null));
        game.Session.Frames(60);
        Assert.False(game.Windows.IsWndExists<LockScreen>() || game.Windows.IsWndExists<TestStore>());
    }

    [Fact]
    public void The_last_video_of_a_row_pays_for_good_and_the_next_has_to_wait()
    {
        const string card = "Store/Store/Body/Scroll View/Viewport/Grid/RewVideo/Body/";
        using var game = new LevelGame(deal: false);
        while (game.Data.GetAdsCoinsCount() < game.Data.GetConstVal(ConstType.storeRewVideoTimes) - 1) game.Data.AddAdsCoinsCount();
        // The loop above leaves the counter one short of the limit, so the next video is the last
        // of its row. The expected sum is fixed before that video is paid.
        var coins = Coins + game.Data.GetStoreRewardAds();
        game.Windows.CreateWindow<Store>(WndType.window);
        Assert.NotNull(game.Session.Until(() => game.Session.Tap(card + "ButtonBuy") is null));
        Assert.NotNull(game.Session.Until(() => game.Session.Tap("TestAdvert/ButtonReward") is null));
        Assert.NotNull(game.Session.Until(nameof(Reward)));

        // Restarts while the reward is still being shown: the coins must already be saved by then.
        game.Restart();
        Assert.Equal(coins, Coins);
        game.Windows.CreateWindow<Store>(WndType.window);
        Assert.NotNull(game.Session.Until(nameof(Store)));
        game.Session.Frames(60);
        // NotNull here means refused: the finished row survived the restart too.
        Assert.NotNull(game.Session.Tap(card + "ButtonBuy"));
        // Once the waiting time has passed on the game's clock, the same button must take a tap
        // again.
        App.Clock.Sleep(TimeSpan.FromSeconds(game.Data.GetAdsCoinsTime()));
        Assert.NotNull(game.Session.Until(() => game.Session.Tap(card + "ButtonBuy") is null, 5f));
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void What_a_level_has_paid_is_doubled_once_for_a_video(bool hurried)
    {
        using var level = new LevelGame();
        var before = level.Has(PlayerItemType.coins);
        var stars = level.Has(PlayerItemType.star);
        Assert.Equal(0, Given()); // he has a part in his team's chest
        level.PlayToTheEnd();
        Assert.NotNull(level.Session.Until(nameof(LevelComplete)));
        // Gives the window time to settle, so that won holds the whole pay of the level before it
        // is doubled.
        level.Session.Frames(360);
        var won = level.Has(PlayerItemType.coins) - before;

        // Both buttons are hit together, the doubling one first; the video must still come and the
        // level must not be left.
        if (hurried) level.Session.TapTogether("LevelComplete/ButtonX2Rewards", "LevelComplete/ButtonNext");
        else level.Play("LevelComplete/ButtonX2Rewards");
        Assert.NotNull(level.Session.Until(nameof(TestAdvert)));
        Assert.NotNull(level.Session.Until(() => level.Session.Tap("TestAdvert/ButtonReward") is null));
        level.Session.Frames(120);

        // With 100 coins before and 40 won, 180 are expected: the video adds the won sum once
        // more.
        Assert.Equal(before + 2 * won, level.Has(PlayerItemType.coins));
        // The team's chest must have got just as many stars as the player gained, no more for the
        // video.
        Assert.Equal(level.Has(PlayerItemType.star) - stars, Given());
        // A second doubling must be refused.
        Assert.NotNull(level.Session.Tap("LevelComplete/ButtonX2Rewards"));
        Assert.Equal(0, level.Errors);

        static int Given() => dataMgr.GetPlayerContestInfo(RealtimePlugin.Chat.ContestType.Chest, 8).score_count;
    }

    [Fact]
    public void A_player_who_breaks_off_the_doubling_video_can_watch_another()
    {
        using var level = new LevelGame();
        level.PlayToTheEnd();
        Assert.NotNull(level.Session.Until(nameof(LevelComplete)));
        level.Session.Frames(360);
        level.Play("LevelComplete/ButtonX2Rewards");
        Assert.NotNull(level.Session.Until(() => level.Session.Tap("TestAdvert/ButtonClose") is null));
        level.Session.Frames(60);
        // Breaking off uses nothing up, so the button takes a tap again and brings another video.
        Assert.Null(level.Session.Tap("LevelComplete/ButtonX2Rewards"));
        Assert.NotNull(level.Session.Until(nameof(TestAdvert)));
    }

    [Fact]
    public void A_video_for_cheaper_levels_pays_even_when_its_offer_was_closed()
    {
        using var game = new MapGame();
        var offer = game.Windows.CreateWindow<DiscountLevel>(WndType.window);
        Assert.NotNull(game.Session.Until(nameof(DiscountLevel)));
        game.Session.Frames(30);
        // Called directly, and the window is closed in the next line, so the video has to pay
        // without the window that asked for it.
        offer.OnAds();
        game.Windows.CloseWindow(offer.Id);
        Assert.NotNull(game.Session.Until(() => game.Session.Tap("TestAdvert/ButtonReward") is null));
        Assert.NotNull(game.Session.Until(nameof(Briefing)));
        Assert.True(game.Data.GetDiscountActive());
        Assert.False(game.Windows.IsWndExists<LockScreen>());
    }

    [Fact]
    public void A_video_that_nobody_asks_about_any_more_gives_the_screen_back()
    {
        using var game = new MapGame();
        // Swapped in once the game is running, so the requests that follow go unanswered.
        adsMgr.Sdk = new SilentAds();
        // Take is never called on this object, so the screen has to be unlocked without its help.
        Assert.True(new RewardedVideo().Ask("Free_Coins_")); // and nobody asks how it ended
        game.Session.Frames(30);
        Assert.NotNull(game.Session.Until(() => !game.Windows.IsWndExists<LockScreen>(), 60f));
        // Giving up on the video is logged as one error, no more.
        Assert.Equal(1, game.Errors);
        Assert.Null(game.Session.GoToLevel());
    }

    [Fact]
    public void A_video_that_never_loads_lets_the_player_go()
    {
        using var game = new MapGame();
        adsMgr.Sdk = new SilentAds();
        var video = new RewardedVideo();
        Assert.True(video.Ask("Free_Coins_"));

        var end = RewardedVideo.End.none;
        // Take gives none while the outcome is open. The condition keeps the last value, so the
        // one that ended the wait can be checked below.
        Assert.NotNull(game.Session.Until(() => (end = video.Take()) != RewardedVideo.End.none));

        Assert.Equal(RewardedVideo.End.failed, end);
        game.Session.Frames(30);
        Assert.False(game.Windows.IsWndExists<LockScreen>());
    }

    [Fact]
    public void Adverts_between_levels_keep_their_pauses_and_leave_payers_in_peace()
    {
        using var game = new MapGame();
        SwitchOn();
        Assert.False(Try()); // there is no way out into the world
        // With a host set the same call succeeds, which shows that the refusal above came from the
        // missing host alone.
        ServiceHosts.Embedded = new("http://127.0.0.1:9/#" + new string('k', 24));
        Assert.True(Try());
        Assert.NotNull(game.Session.Until(nameof(TestAdvert)));
        Assert.NotNull(game.Session.Until(() => game.Session.Tap("TestAdvert/ButtonX") is null));
        game.Session.Frames(30);
        Assert.Equal(1, game.Data.GetInterstitialCount());
        Assert.NotNull(game.Session.Until(nameof(OfferNoAds))); // it lay below

        // Refused because the pause since the last advert has not passed.
        Assert.False(Try());
        // Lets the pause run out first, so the next refusal can only come from the purchase.
        App.Clock.Sleep(TimeSpan.FromSeconds(game.Data.GetInterstitialAdsTime()));
        game.Data.AddPurchaseInfo(StoreSettings.ProductId("pack1"), "1", .99, GlobalUtilites.ToUnix(App.Clock.Now));
        Assert.False(Try());
        // The purchase is taken back before the next step, so that the bought freedom from adverts
        // is tested by itself.
        game.Data.ClearPurchaseInfo();
        game.Data.SetNoAdsBuy();
        Assert.False(Try());
        // With that flag off as well, adverts come again; the refusals above were therefore not
        // due to the pause.
        game.Data.GetPlayerGeneralInfo().offer_no_ads = false;
        Assert.True(Try());

        static bool Try() => adsMgr.TryShowInterstitial("inter_debrifing");
    }

    [Fact]
    public void An_advert_comes_after_a_level_and_never_over_one()
    {
        using var level = new LevelGame(won: 24);
        ServiceHosts.Embedded = new("http://127.0.0.1:9/#" + new string('k', 24));
        SwitchOn();
        // The request is accepted, but Null in the next line means that no advert appeared while
        // the level was being played.
        Assert.True(adsMgr.ShowInterstitial("too late for the level before"));
        Assert.Null(level.Session.Until(nameof(TestAdvert), 5f));

        level.Match.ExitGame(ExitGameResult.lose);
        Assert.NotNull(level.Session.Until(nameof(LevelLose)));
        level.Play("LevelLose/LevelLose/ButtonNext");
        Assert.NotNull(level.Session.Until(nameof(TestAdvert)));
        // The advert must open over the map, after the level has been left.
        Assert.Equal("map", level.Session.Game.Screen);
        Assert.NotNull(level.Session.Until(() => level.Session.Tap("TestAdvert/ButtonX") is null));
        level.Session.Frames(60);
        Assert.False(level.Windows.IsWndExists<LockScreen>() || level.Windows.IsWndExists<TestAdvert>());
    }

    [Fact]
    public void A_second_video_is_not_in_stock_and_that_is_said_at_once()
    {
        using var game = new MapGame();
        game.Windows.CreateWindow<FreeCoins>(WndType.window);
        Assert.NotNull(game.Session.Until(() => game.Session.Tap("FreeCoins/ButtonAds") is null));
        Assert.NotNull(game.Session.Until(() => game.Session.Tap("TestAdvert/ButtonReward") is null));
        // Waits until the first reward is settled; coins read earlier could still change and spoil
        // the comparison below.
        Assert.NotNull(game.Session.Until(() => game.IsFree));

        var coins = Coins;
        game.Windows.CreateWindow<Store>(WndType.window);
        Assert.NotNull(game.Session.Until(() => game.Session.Tap("Store/Store/Body/Scroll View/Viewport/Grid/RewVideo/Body/ButtonBuy") is null));
        // The tap is accepted, but an error window must follow soon instead of a long wait, with
        // no coins paid and no lock left.
        Assert.NotNull(game.Session.Until(nameof(RewardedVideoError), 3f));
        Assert.Equal((coins, false), (Coins, game.Windows.IsWndExists<LockScreen>()));
    }

    [Fact]
    public void After_a_video_a_purchase_may_take_its_time()
    {
        using var game = new MapGame();
        game.Windows.CreateWindow<FreeCoins>(WndType.window);
        Assert.NotNull(game.Session.Until(() => game.Session.Tap("FreeCoins/ButtonAds") is null));
        Assert.NotNull(game.Session.Until(() => game.Session.Tap("TestAdvert/ButtonReward") is null));
        game.Windows.CreateWindow<Store>(WndType.window);
        Assert.NotNull(game.Session.Until(() => game.Session.Tap("Store/Store/Body/Scroll View/Viewport/Grid/Set1/Tier1/Body/ButtonBuy") is null));
        Assert.NotNull(game.Session.Until(nameof(TestStore)));
        // The purchase is left unanswered for 600 frames. The lock must stay and no error be
        // logged: the time limit that frees the screen after a silent video must not strike here.
        game.Session.Frames(600);
        Assert.Equal((true, 0), (game.Windows.IsWndExists<LockScreen>(), game.Errors));
    }

    /// <summary>Adverts that come by themselves are off as the game is shipped.</summary>
    static void SwitchOn() =>
        PVServerManager.Instance.LoadProperties(new() { ["interstitial_on_off_a"] = "1", ["interstitial_on_off_b"] = "1" });

    /// <summary>
    /// Read afresh on each use, so it also holds after a restart.
    /// </summary>
    static int Coins => dataMgr.GetPlayerItemCount(PlayerItemType.coins);

    /// <summary>A service that takes every request and never answers.</summary>
    sealed class SilentAds : IAdsSdk
    {
        public void Initialize(string key, bool consent, IAdsListener listener) { }
        public void Load(string unit) { }
        /// <summary>
        /// Never ready, yet Ask still accepts a request; a video that can't be shown only comes out
        /// later, as failed or by the lock being lifted.
        /// </summary>
        public bool IsReady(string unit) => false;
        public void Show(string unit, string placement, bool muted) { }
    }
}
