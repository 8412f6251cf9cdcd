[Collection("managers")]
public sealed class PurseTests : IDisposable
{
    readonly DataGame game = DataGame.Loaded();

    DataMgr Data => game.Data;

    public void Dispose() => game.Dispose();

    [Theory]
    [InlineData(3, 10, 13, 10, 0)]
    [InlineData(3, -10, 0, 0, 3)] // more can't be taken than there is
    [InlineData(int.MaxValue - 1, 10, int.MaxValue, 10, 0)] // a purse that overflowed would be empty
    public void Coins_come_and_go(int held, int change, int left, int got, int spent)
    {
        Data.SetPlayerItemCount(PlayerItemType.coins, held);

        if (change > 0) Data.AddPlayerItem(PlayerItemType.coins, change);
        else Data.RemovePlayerItem(PlayerItemType.coins, -change);

        var coins = Data.GetPlayerItemInfo(PlayerItemType.coins);
        Assert.Equal((left, got, spent), (coins.count, coins.total_get, coins.total_spend));
    }

    [Theory]
    [InlineData(4, 3, 5, 3)]
    [InlineData(4, 6, 5, 0)]
    [InlineData(0, 0, 5, 5)]
    [InlineData(0, 0, -2, 0)]
    public void Free_chips_fill_the_purse_but_never_beyond_its_ten(int chips, int premium, int given, int got)
    {
        Data.SetPlayerItemCount(PlayerItemType.chips, chips);
        Data.SetPlayerItemCount(PlayerItemType.chips_premium, premium);

        Data.AddPlayerChipsCount(given);

        Assert.Equal(chips + got, Data.GetPlayerItemCount(PlayerItemType.chips));
    }

    [Fact]
    public void The_slot_machine_starts_on_a_prize_and_pays_by_the_bet()
    {
        Data.SetRandomStartSlotIndex();
        var first = Data.GetSlotReward(1);
        Assert.NotEqual(SlotRewardType.none, first);

        for (var spin = 0; spin < Data.GetSlotRewardOrder().Length; spin++) Data.AddSlotIndex();
        Assert.Equal(first, Data.GetSlotReward(1));

        Data.AddSlotReward(SlotRewardType.coins2_1, 3, out var item, out var count);
        Assert.Equal((PlayerItemType.coins, 3 * Data.GetPlayerLevelData().slot_coins2_1), (item, count));
        Assert.Equal(count, Data.GetPlayerItemCount(PlayerItemType.coins));
    }

    [Fact]
    public void Stars_buy_the_collection_piece_by_piece_and_are_never_lost()
    {
        Data.AddPlayerItem(PlayerItemType.star, 30);
        var cards = Data.GetCSVTable<CSVTarotData>();

        Assert.Equal(cards[0].cost_1, Data.GetCurStagePeaceTarotStarCount());
        Data.SetTarotStarCount(cards[0].cost_1, 0, 0);

        Assert.Equal(cards[0].cost_2, Data.GetCurStagePeaceTarotStarCount());
        Assert.Equal(30 - cards[0].cost_1, Data.GetPlayerStarTarotDelta());
        Assert.Equal(1, Data.GetLastCardOpenPeaceAnalyticNum());
        for (var card = 0; card < cards.Length; card++)
            for (var piece = 0; piece < 5; piece++)
                if (cards[card].Costs[piece] > 0) Data.SetTarotStarCount(1, card, piece);
        Assert.True(Data.IsTarotCardComplete());
    }
}
