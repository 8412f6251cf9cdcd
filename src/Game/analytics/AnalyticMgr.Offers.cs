/*
 * Reports that an offer or the piggy bank was shown or bought. The older layouts go to Send, where
 * a value is known only by its position. The third and fourth offer use the private SendNamed
 * below, which gives each value a name and a type. Many neighbouring parameters have the same
 * type, so two swapped arguments compile and only spoil the report.
 */
namespace Korva.Utilites;

/// <summary>Offers and the piggy bank: shown and bought.</summary>
public sealed partial class AnalyticMgr
{
    const int PiggyBankId = 1; // there is one

    public void D2DOffer(int location, int placement, string id, string action, int coinsBalance) =>
        Send(AnalyticEventType.offer, location, placement, id, action, coinsBalance);

    /// <summary>
    /// Has the same values as D2DOffer2Buy except for the tier bought, which that one puts in
    /// fourth place, before the user type. A value added to one of them shifts all that follow it.
    /// </summary>
    public void D2DOffer2Open(int location, int placement, int playerCoins, string userType, int tierType, int variant,
        string discountType, int discount, int tier1Coins, int tier2Coins, double usd1, double usd2) =>
        Send(AnalyticEventType.d2d_offer2_open, location, placement, playerCoins, userType, tierType, variant, discountType, discount,
            tier1Coins, tier2Coins, usd1, usd2);

    public void D2DOffer2Buy(int location, int placement, int playerCoins, int tierId, string userType, int tierType, int variant,
        string discountType, int discount, int tier1Coins, int tier2Coins, double usd1, double usd2) =>
        Send(AnalyticEventType.d2d_offer2_buy, location, placement, playerCoins, tierId, userType, tierType, variant, discountType,
            discount, tier1Coins, tier2Coins, usd1, usd2);

    /// <param name="tier">The part bought, from 1; 0 when the offer is only shown.</param>
    public void D2DOffer3(int location, int placement, int playerCoins, string action, int tier, string userType, int tierType, int variant,
        string discountType, int discount, int tier1Coins, int tier2Coins, int tier3Coins, double usd1, double usd2, double usd3) =>
        SendNamed(AnalyticEventType.d2d_offer3, ("Location", location), ("Placement", placement), ("Coins_balance", playerCoins),
            ("Action", action), ("Tier", tier), ("User_type", userType), ("Tier_type", tierType), ("Variant", variant),
            ("Discount_type", discountType), ("Discount", discount), ("Tier1_coins", tier1Coins), ("Tier2_coins", tier2Coins),
            ("Tier3_coins", tier3Coins), ("Usd1", usd1), ("Usd2", usd2), ("Usd3", usd3));

    /// <summary>
    /// This offer has one price and no tiers. The names it shares with D2DOffer3 are spelled the
    /// same, capitals included; keep them alike when changing either.
    /// </summary>
    public void D2DOffer4(int location, int placement, int playerCoins, string action, string userType, int variant, double usd) =>
        SendNamed(AnalyticEventType.d2d_offer4, ("Location", location), ("Placement", placement), ("Coins_balance", playerCoins),
            ("Action", action), ("User_type", userType), ("Variant", variant), ("Usd", usd));

    /// <summary>
    /// The id of the bank isn't a parameter: the constant goes in fourth place, after the coins of
    /// the player, here and in D2DPiggiBankBuy.
    /// </summary>
    public void D2DPiggiBankOpen(int location, int placement, int playerCoins, int pbStartCoins, int pbEndCoins, int dayDuration,
        int pbCoins, int userCategory) =>
        Send(AnalyticEventType.d2d_pb_open, location, placement, playerCoins, PiggyBankId, pbStartCoins, pbEndCoins, dayDuration,
            pbCoins, userCategory);

    /// <summary>
    /// lastChance comes between pbCoins and userCategory, so the category is ninth when the bank is
    /// opened but tenth when it is bought.
    /// </summary>
    public void D2DPiggiBankBuy(int location, int placement, int playerCoins, int pbStartCoins, int pbEndCoins, int dayDuration,
        int pbCoins, int lastChance, int userCategory, int puggiFull) => // sic
        Send(AnalyticEventType.d2d_pb_buy, location, placement, playerCoins, PiggyBankId, pbStartCoins, pbEndCoins, dayDuration,
            pbCoins, lastChance, userCategory, puggiFull);

    /// <summary>
    /// Takes the fields in the order in which they are written, and opens the pool for the event
    /// before adding them.
    /// </summary>
    void SendNamed(AnalyticEventType type, params ReadOnlySpan<(string Name, object? Value)> fields)
    {
        var pool = CreateAnalyticActPool(type);
        // The type word comes from the value at run time: 5 gives "int", 4.99 gives "double".
        // Everything else, null and long included, is called "string", though the value itself is
        // passed on unconverted. A new kind of number needs its own arm here.
        foreach (var (name, value) in fields)
            pool.AddItem(new(name, value switch { int => "int", double => "double", _ => "string" }, value));
    }
}
