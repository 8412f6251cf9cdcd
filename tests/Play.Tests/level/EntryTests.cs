using Mirelune.Drive;

/// <summary>What a level costs.</summary>
public sealed class EntryTests
{
    [Fact]
    public void A_beginner_without_coins_can_play_from_the_map()
    {
        using var game = new MapGame(won: 30);
        game.Places.WipeDataOnReset();
        Assert.Null(game.Session.GoToLevel());
        Assert.Equal((0, 0, 0), (game.Data.GetPlayerWin(), game.Data.GetPlayerItemCount(PlayerItemType.coins), game.Errors));
    }

    [Theory]
    [InlineData(1, 0, 0, 1)]
    [InlineData(2, 1, 1, 1)]
    [InlineData(4, 5, 4, 0)]
    [InlineData(4, 0, 0, 4)]
    public void Free_entries_pay_first_and_coins_the_rest(int bet, int free, int freePaid, int coinsPaid)
    {
        using var game = new LevelGame(deal: false);
        game.Data.SetPlayerItemCount(PlayerItemType.free, free);
        game.Data.SetPlayerItemCount(PlayerItemType.coins, 10_000);
        var price = game.Data.GetLevelCost(false);
        game.Deal(bet);
        Assert.Equal((free - freePaid, 10_000 - coinsPaid * price), (game.Has(PlayerItemType.free), game.Has(PlayerItemType.coins)));
    }

    [Fact]
    public void A_bet_that_has_become_too_expensive_is_lowered()
    {
        using var game = new LevelGame(won: 30, deal: false);
        game.Data.SetFirstDiscountSession(); // no discount is offered
        game.Data.SetXbt(4);
        game.Data.SetPlayerItemCount(PlayerItemType.coins, 3 * game.Data.GetLevelCost(false));
        game.Play("MainPanel/ButtonPlay");
        Assert.NotNull(game.Session.Until(nameof(Briefing)));
        game.Play("Briefing/ButtonPlay");
        Assert.NotNull(game.Session.Until("level"));
        Assert.Equal((2, game.Data.GetLevelCost(false)), (game.Match.GetGameStart()?.play_level_xbt, game.Has(PlayerItemType.coins)));
        Assert.Equal(4, game.Data.GetXbt()); // the bet comes back once he has enough coins
    }

    [Fact]
    public void A_price_is_red_while_the_player_can_not_pay_it()
    {
        using var game = new LevelGame(won: 30, deal: false);
        game.Data.SetFirstDiscountSession();
        game.Data.SetPlayerItemCount(PlayerItemType.coins, game.Data.GetLevelCost(false));
        game.Play("MainPanel/ButtonPlay");
        Assert.NotNull(game.Session.Until(nameof(Briefing)));
        game.Play("Briefing/ButtonPlus");
        Assert.Equal(Color.Red, Price?.Color);
        game.Play("Briefing/ButtonMinus");
        Assert.NotEqual(Color.Red, Price?.Color);
    }

    [Fact]
    public void The_briefing_tells_how_many_tickets_are_taken_when_coins_pay_the_rest()
    {
        using var game = new LevelGame(won: 30, deal: false);
        game.Data.SetFirstDiscountSession();
        game.Data.SetPlayerItemCount(PlayerItemType.free, 1);
        game.Play("MainPanel/ButtonPlay");
        Assert.NotNull(game.Session.Until(nameof(Briefing)));
        Assert.DoesNotContain("1", Cost?.Text);
        game.Play("Briefing/ButtonPlus");
        Assert.Contains("1", Cost?.Text);
        game.Data.SetPlayerItemCount(PlayerItemType.free, 0);
        game.Play("Briefing/ButtonPlus");
        Assert.DoesNotContain("0", Cost?.Text);
    }

    static Label? Cost => Parts.Find("Briefing/Body/Cost")?.Get<Label>();

    static Label? Price => Parts.Find("Briefing/Body/Coins/Price")?.Get<Label>();

    [Fact]
    public void Discount_and_star_bonus_end_with_their_time()
    {
        using var game = new LevelGame(deal: false);
        game.Data.SetDiscountActive();
        game.Data.SetTimeToDiscount();
        game.Data.SetBuffActive(); // as a lost level leaves it
        Assert.True(LevelEntrance.GetPrice(1) < game.Data.GetLevelCost(false));
        App.Clock.MoveWall(TimeSpan.FromHours(2));
        Assert.Equal((false, game.Data.GetLevelCost(false)), (game.Data.GetDiscountActive(), LevelEntrance.GetPrice(1)));
        game.Play("MainPanel/ButtonPlay");
        Assert.NotNull(game.Session.Until(nameof(Briefing)));
        game.Play("Briefing/ButtonPlay");
        Assert.NotNull(game.Session.Until("level"));
        Assert.False(game.Data.GetSeanceBuffInfo());
    }

    [Fact]
    public void A_player_short_of_coins_pays_nothing_and_stays_on_the_map()
    {
        using var game = new LevelGame(deal: false);
        game.Data.SetPlayerItemCount(PlayerItemType.free, 1);
        game.Data.SetPlayerItemCount(PlayerItemType.coins, 5);
        game.Match.ShowGame().play_level_xbt = 2;
        game.Session.Frames(60);
        Assert.False(game.Match.IsGameStarted());
        Assert.Equal((1, 5), (game.Has(PlayerItemType.free), game.Has(PlayerItemType.coins)));
    }

    [Fact]
    public void A_player_who_can_not_pay_for_the_next_level_can_go_on_from_the_map()
    {
        using var game = new LevelGame(seed: 5);
        game.PlayToTheEnd();
        Assert.NotNull(game.Session.Until(nameof(LevelComplete)));
        game.Session.Frames(360);
        game.Data.SetPlayerItemCount(PlayerItemType.free, 0);
        game.Data.SetPlayerItemCount(PlayerItemType.coins, 1);
        game.Windows.CloseWindow<LevelComplete>();
        game.Match.SetExitGameState(ExitGameState.next_game);
        game.Data.StopOffer(); // which would open next
        Assert.NotNull(game.Session.Until(nameof(Store)));
        game.Session.Press(Key.Escape);
        game.Session.Frames(120);
        game.Play("MainPanel/ButtonPlay");
        Assert.NotNull(game.Session.Until(nameof(Briefing)));
    }

    [Fact]
    public void A_failed_start_gives_back_the_coins_and_the_map()
    {
        using var game = new LevelGame();
        var coins = game.Has(PlayerItemType.coins);
        game.Match.ShowGame(); // while a level runs
        game.Session.Frames(120);
        Assert.Equal((false, coins), (game.Match.IsGameStarted(), game.Has(PlayerItemType.coins)));
        game.Play("MainPanel/ButtonPlay");
        Assert.NotNull(game.Session.Until(nameof(Briefing)));
    }

    [Fact]
    public void Loaded_templates_stay_however_often_the_game_asks_for_them()
    {
        using var game = new LevelGame(deal: false);
        var templates = game.Match.LoadGameRes();
        Assert.NotNull(game.Session.Until(game.Match.IsGameResLoadComplete));
        game.Session.Frames(2);
        Assert.True(game.Match.IsGameResLoadComplete() && templates.cardobj is not null);
    }

    [Fact]
    public void A_seed_gives_the_same_deal_however_long_the_map_was_looked_at()
    {
        Assert.Equal(DealAfter(frames: 0), DealAfter(frames: 200));

        static string DealAfter(int frames)
        {
            using var game = new LevelGame(deal: false);
            game.Session.Frames(frames);
            game.Deal();
            return string.Join(' ', game.Level.Cards.Select(static card => $"{card.Id}:{card.Kind}:{card.Suit}"));
        }
    }
}
