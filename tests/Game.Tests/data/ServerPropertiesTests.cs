using MPVSDK;

[Collection("managers")]
public sealed class ServerPropertiesTests : IDisposable
{
    readonly DataGame game = DataGame.Loaded();

    static PVServerManager Server => PVServerManager.Instance;

    public void Dispose() => game.Dispose();

    static int Gift() => Server.GetPropertyValue<int>(PVServerPropertyType.gold_reward_);

    [Fact]
    public void Values_are_built_in_until_the_service_answers()
    {
        var builtIn = Gift();

        Server.LoadServerProperties();
        game.Frames(3);

        Assert.NotEqual(builtIn, Gift());
        Assert.False(Server.TryGetPropertyValue<Offer3SPackData>(PVServerPropertyType.cup_offer_, out _));
        Assert.Empty(game.Errors);
    }

    [Fact]
    public void A_number_without_quotes_counts_like_one_with_them()
    {
        var file = ConfigurationFile.Read("""{"properties":{"gold_reward_a":10,"gold_reward_b":"10"},"promotions":[{"id":1,"text":"−20 %"}]}""");

        Server.ServerPropertiesCB(file?.Properties ?? [], false);

        Assert.Equal((10, "1"), (Gift(), file?.Promotions[0].id));
    }

    [Fact]
    public void Each_test_group_has_its_own_values_and_stays_the_same_tomorrow()
    {
        Server.ServerPropertiesCB(new() { ["gold_reward_a"] = "10", ["gold_reward_b"] = "20" }, false);
        var group = Server.TestGroup;
        Assert.Equal(group == "A" ? 10 : 20, Gift());

        Server.ChangeTestGroup();
        Assert.Equal(group == "A" ? 20 : 10, Gift());

        using var tomorrow = new DataGame(game.Folder);
        Assert.NotEqual(group, Server.TestGroup);
    }

    [Theory]
    [InlineData("soon")]
    [InlineData("")]
    [InlineData("99999999999")]
    public void A_damaged_value_counts_as_not_sent(string value)
    {
        Server.ServerPropertiesCB(new() { ["gold_reward_a"] = value, ["gold_reward_b"] = value }, false);

        Assert.Equal(60, Gift());
        Assert.NotEmpty(game.Errors);
    }

    [Fact]
    public void A_sale_changes_the_shop_except_the_first_packs_of_those_who_bought_before()
    {
        Server.ServerPropertiesCB(new() { ["Sale_time"] = "06.01.2027 10:00:00" }, false);
        game.Frames(3);
        Assert.False(Server.Is_active_server_sale()); // nothing is on sale
        Server.PromoCB([new("0", "−20 %"), new("1", "−20 %"), new("6", "no such product"), new("99", ""), new("x", "")]);
        game.Data.SetBillingProductsData([new(StoreSettings.ProductId("discountpack3"), "USD", "3.99 $", 3.99)]);

        string[] OnSale() => [.. game.Data.GetStoreStageData().Where(row => row.sale.Length > 0).Select(row => $"{row.tier_name} {StoreSettings.TierWord(row.sale_inapp)} {row.label}")];

        Assert.True(Server.Is_active_server_sale());
        Assert.Equal(["pack1 discountpack1 ", "pack3 discountpack3 3.99 $"], OnSale());
        game.Data.AddPurchaseInfo(StoreSettings.ProductId("pack1"), "1", .99, 1);
        Assert.Equal(["pack3 discountpack3 3.99 $"], OnSale());
        Assert.True(game.Data.IsSaleOn(out _));
        Server.PromoCB([new("0", "−20 %")]);
        Assert.False(game.Data.IsSaleOn(out _)); // nothing for him
        Server.PromoCB([new("1", "−20 %")]);
        App.Clock.Sleep(TimeSpan.FromDays(1));
        Assert.False(Server.Is_active_server_sale());
        Assert.Empty(OnSale());
    }

    [Fact]
    public void The_server_can_send_an_offer_of_its_own()
    {
        const string pack = """{"dr":60,"t1":{"tn":"free","tc":100,"ts":0,"ti":[{"item":1,"count":2}]},"t2":{"tn":"offertier23","tc":5000,"ts":20,"ti":[]},"t3":{"tn":"offertier35","tc":9000,"ts":30,"ti":[{"item":3,"count":4}]}}""";
        Server.ServerPropertiesCB(new() { ["cup_offer_a"] = pack, ["cup_offer_b"] = pack }, false);
        game.Data.GetPlayerGeneralInfo().offer_start_time = 1;

        game.Data.InitOffer3();

        Assert.InRange(game.Data.GetPlayerOffer3ToNextTime(), 3599, 3600);
        Assert.True(game.Data.TryGetOffer3(out var row, out _));
        var steps = game.Data.ExportOffer3(row);
        Assert.Equal((100, PlayerItemType.wild, 2), (steps[0].coins, steps[0].items[0].item, steps[0].items[0].count));
        Assert.Equal((9000, PlayerItemType.free, 4), (steps[2].coins, steps[2].items[0].item, steps[2].items[0].count));
        Assert.Equal(9000, game.Data.GetStoreItems(StoreSettings.ProductId("offertier35"))[PlayerItemType.coins]);
    }
    [Fact]
    public void A_pack_of_the_shop_stays_itself_after_an_offer_that_sold_it_for_its_price()
    {
        var regular = game.Data.GetStoreItems(StoreSettings.ProductId("pack3"));
        const string pack = """{"dr":60,"t1":{"tn":"pack3","tc":7},"t2":{"tn":"offertier23","tc":8},"t3":{"tn":"offertier35","tc":9}}""";
        Server.ServerPropertiesCB(new() { ["cup_offer_a"] = pack, ["cup_offer_b"] = pack }, false);
        game.Data.GetPlayerGeneralInfo().offer_start_time = 1;

        game.Data.InitOffer3();
        Assert.Equal(7, game.Data.GetStoreItems(StoreSettings.ProductId("pack3"))[PlayerItemType.coins]);

        App.Clock.Sleep(TimeSpan.FromHours(2));
        Assert.Equal(regular, game.Data.GetStoreItems(StoreSettings.ProductId("pack3")));
    }
}
