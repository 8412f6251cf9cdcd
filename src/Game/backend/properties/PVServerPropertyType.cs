/// <summary>
/// What the configuration service may set. The member's name is the key. To one that ends in an underscore, the letter of the player's
/// test group is added.
/// </summary>
public enum PVServerPropertyType
{
    piggybank_activation_lvl_, piggybank_duration_, piggybank_cooldown_, cup_offer_, dailyrewards_logic_,
    slot_machine_chips_, x2_ads_level_rewards_, addcard_rewarded_lvl_, shop_rewarded_cooldown_, gold_reward_,
    starbuff_duration_, interstitial_on_off_, start_level_discount_new_, percent_level_discount_, Sale_time,
    day_card_logic_price_, tutorial_logic_, inter_lvl_, inter_timeout_, noads_pcs_show_, level_discount_tier_,
    level_discount_time_, level_price_discount_,
}
