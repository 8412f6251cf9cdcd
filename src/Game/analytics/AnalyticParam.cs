/*
 * Names the keys under which an event's map holds its values. Methods of AnalyticMgr fill the map
 * either by these names or by counting up from item_value.
 */
namespace Korva.Utilites;

/// <summary>What is told of an event. Most events number their values: <c>item_value</c> holds the first, <c>item1_value</c> the second.</summary>
public enum AnalyticParam
{
    none, location_index, level_index, location_name, entity_name, level_name, level_lose_count, level_time, purchase_value,
    purchase_transaction_id, purchase_product_id, purchase_currency, purchase_signature, purchase_receipt, purchase_quantity,
    purchase_relativeUSD, purchase_original, coins_earned, coins_total, item_name, item1_name, item2_name, item3_name, item_id,
    /// <summary>
    /// Send computes its keys as item_value + i, so item_value to item20_value must stay adjacent
    /// and in order. They hold 21 values, just what Level_End names; a 22nd would land under
    /// Coins_Balance.
    /// </summary>
    item_location_id, virtual_currency_name, item_value, item1_value, item2_value, item3_value, item4_value, item5_value, item6_value,
    item7_value, item8_value, item9_value, item10_value, item11_value, item12_value, item13_value, item14_value, item15_value,
    item16_value, item17_value, item18_value, item19_value, item20_value, Coins_Balance, WildCard, Undo, Extra_5_Cards, Free_Ticket,
    Chips_balance, Stars_balance, Coins_get, Coins_spend, Chips_get, Stars_get, Played_levels, Win_levels, Lose_levels, Wild_spend,
    Undo_spend, Extra_spend, Test_group, Card_day_count, Played_Levels, Winrate, Start_From,
}
