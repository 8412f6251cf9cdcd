namespace Korva.Utilites;

/// <summary>Offers and the piggy bank: shown and bought.</summary>
public sealed partial class AnalyticMgr
{
    const int PiggyBankId = 1; // there is one

    public void D2DOffer(int location, int placement, string id, string action, int coins_balance) =>
        Send(AnalyticEventType.offer, location, placement, id, action, coins_balance);

    public void D2DOffer2Open(int location, int placement, int player_coins, string user_type, int tier_type, int variant,
        string discount_type, int discount, int tier1_coins, int tier2_coins, double usd1, double usd2) =>
        Send(AnalyticEventType.d2d_offer2_open, location, placement, player_coins, user_type, tier_type, variant, discount_type, discount,
            tier1_coins, tier2_coins, usd1, usd2);

    public void D2DOffer2Buy(int location, int placement, int player_coins, int tier_id, string user_type, int tier_type, int variant,
        string discount_type, int discount, int tier1_coins, int tier2_coins, double usd1, double usd2) =>
        Send(AnalyticEventType.d2d_offer2_buy, location, placement, player_coins, tier_id, user_type, tier_type, variant, discount_type,
            discount, tier1_coins, tier2_coins, usd1, usd2);

    /// <param name="tier">The part bought, from 1; 0 when the offer is only shown.</param>
    public void D2DOffer3(int location, int placement, int player_coins, string action, int tier, string user_type, int tier_type, int variant,
        string discount_type, int discount, int tier1_coins, int tier2_coins, int tier3_coins, double usd1, double usd2, double usd3) =>
        SendNamed(AnalyticEventType.d2d_offer3, ("Location", location), ("Placement", placement), ("Coins_balance", player_coins),
            ("Action", action), ("Tier", tier), ("User_type", user_type), ("Tier_type", tier_type), ("Variant", variant),
            ("Discount_type", discount_type), ("Discount", discount), ("Tier1_coins", tier1_coins), ("Tier2_coins", tier2_coins),
            ("Tier3_coins", tier3_coins), ("Usd1", usd1), ("Usd2", usd2), ("Usd3", usd3));

    public void D2DOffer4(int location, int placement, int player_coins, string action, string user_type, int variant, double usd) =>
        SendNamed(AnalyticEventType.d2d_offer4, ("Location", location), ("Placement", placement), ("Coins_balance", player_coins),
            ("Action", action), ("User_type", user_type), ("Variant", variant), ("Usd", usd));

    public void D2DPiggiBankOpen(int location, int placement, int player_coins, int pb_start_coins, int pb_end_coins, int day_duration,
        int pb_coins, int user_category) =>
        Send(AnalyticEventType.d2d_pb_open, location, placement, player_coins, PiggyBankId, pb_start_coins, pb_end_coins, day_duration,
            pb_coins, user_category);

    public void D2DPiggiBankBuy(int location, int placement, int player_coins, int pb_start_coins, int pb_end_coins, int day_duration,
        int pb_coins, int last_chance, int user_category, int puggi_full) => // sic
        Send(AnalyticEventType.d2d_pb_buy, location, placement, player_coins, PiggyBankId, pb_start_coins, pb_end_coins, day_duration,
            pb_coins, last_chance, user_category, puggi_full);

    void SendNamed(AnalyticEventType type, params ReadOnlySpan<(string Name, object? Value)> fields)
    {
        var pool = CreateAnalyticActPool(type);
        foreach (var (name, value) in fields)
            pool.AddItem(new(name, value switch { int => "int", double => "double", _ => "string" }, value));
    }
}
