namespace Mirelune.Workshop;

/// <summary>Everything that is sold for money.</summary>
static class Products
{
    static readonly (string Tier, double Usd)[] all =
    [
        ("pack1", .99), ("pack2", 1.99), ("pack3", 4.99), ("pack4", 9.99), ("pack5", 14.99), ("pack6", 19.99),
        ("bundle1", 2.99), ("bundle2", 6.99), ("bundle3", 12.99),
        ("discountpack1", .79), ("discountpack2", 1.49), ("discountpack3", 3.99), ("discountpack4", 7.99), ("discountpack5", 11.99),
        ("discountpack6", 15.99), ("discountbundle1", 2.49), ("discountbundle2", 5.49), ("discountbundle3", 9.99),
        ("offer.welcome", .99), ("piggybank", 2.99), ("slotmachine1", .99), ("daycard", .99),
        ("foolset1", .49), ("foolset2", .99), ("foolset3", 1.49), ("foolset4", 2.99), ("foolset5", 3.49),
        ("foolpack", 4.99), // it holds the same at each stage, and even at the last one its parts cost more
        ("offertier1", .99), ("offertier3", 2.99), ("offertier5", 4.99), ("offertier9", 8.99), ("offertier16", 15.99), // two packs
        ("offertier2", 1.99), ("offertier4", 3.99), ("offertier7", 6.99), ("offertier11", 10.99), // three packs
        ("halfhour1", 1.99), ("halfhour2", 2.99), ("halfhour3", 4.99), ("halfhour4", 8.99), // half an hour
        ("offertier23", 22.99), ("offertier35", 34.99), ("offertier44", 43.99), // only in offers that the server sends
        ("noadsoffer_a", 2.99), ("noadsoffer_b", 2.99),
    ];

    public static IEnumerable<string> Tiers => all.Select(product => product.Tier);

    public static double Usd(string tier) => all.First(product => product.Tier == tier).Usd;

    /// <summary>The product's name in the stores; one is registered under another than its own.</summary>
    public static string Id(string tier) => StoreSettings.ProductId(tier == "daycard" ? "daily.daycard2" : tier);

    /// <summary>Decides which offers a buyer sees next.</summary>
    public static int PriceClass(string tier) => Usd(tier) switch { < 2.5 => 1, < 6 => 2, < 13 => 3, _ => 4 };
}
