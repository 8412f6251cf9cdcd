/*
 * Gives each reported event its identity. The methods of AnalyticMgr pick a member and hand it to
 * Send or SendNamed together with the values of the event. The member says nothing about which
 * values belong to it or in what order: that is fixed only by the method that sends it, so a
 * change there has to keep the layout of the event.
 */
namespace Korva.Utilites;

/// <summary>The events that can be reported. The services know these names, odd spelling included: three letters of <c>ореn_taro</c> are Cyrillic.</summary>
public enum AnalyticEventType
{
    /// <summary>
    /// No member has a number of its own, so they count up from none, which is 0 and also the
    /// default: init is 1, in_app_purcahse 2. A member put in between shifts all that follow, while
    /// one added at the end leaves the others as they are.
    /// </summary>
    none, init, in_app_purcahse, in_app_purchase_tenjin, view_item, spend_virtual_currency, spend_virtual_currency_am,
    earn_virtual_currency, earn_virtual_currency_am, buy_tier_am, buy_bundle_am, buy_offer_am, levelstart, carddaystart, tle_levelstart,
    levelend, tle_levelend, levellose, on_play_btn, levelprogress, progresspay, progrescrosslink, progresswealth, selectpers, fiststart,
    fist_spin, wild_fist_buy, undo_fist_buy, extra_fist_buy, tutorial_start, tutorial, tutorial_complete, third_level_won,
    easyway_complete, hardway_complete, window_open, treasures_win, view_store, task_side_start, task_side_complete, d2d_open_store,
    d2d_open_joker_store, d2d_quest_completed, d2d_quest_stage_completed, d2d_iap_action, d2d_coins_get, d2d_cup_get,
    d2d_social_try_connect, d2d_social_connect_success, d2d_social_invite, d2d_coins_spend, d2d_bonus_get, d2d_bonus_spend,
    d2d_chips_get, d2d_chips_spent, d2d_stars_spent, d2d_time_spent, d2d_resource_get, d2d_resource_spend, d2d_questBoard_action,
    d2d_dailybonus_get, d2d_levelup, d2d_currency_accrual, d2d_real_payment, xsolla_payment_deffered, xsolla_payment_error,
    gsp_purchase, d2d_start_progression_event, d2d_end_progression_event, d2d_set_user_profile, d2d_hard_buy, d2d_team_action,
    d2d_leaderboard_open, d2d_payments, d2d_session_start, d2d_session_end, session_duration, screen_orient, nomoves, rateus,
    chest_star_get_star, chest_star_open, chest_level_open, start_game, combo_fu, combo_rate, combo_wild_step, combo_wild_rate, undo_fu,
    /// <summary>
    /// Copy ореn_taro instead of typing it: in Latin letters alone it is another identifier and
    /// doesn't compile.
    /// </summary>
    free_coins, taro, settings, LoginFB, offer, complete_loc, ореn_taro, ad_counter_rewarded, ad_counter_interstitial, d2d_tle_active,
    af_complete_level_10, af_complete_level_18, af_complete_level_32, seance_start, seance_end, blitz_start, blitz_end, moon_get,
    moon_spend, seance_answers, salon_level, view_card, perks_get, xscolla_pay, app_error, d2d_pb_buy, d2d_pb_open, d2d_offer2_buy,
    d2d_offer2_open, d2d_offer3, d2d_offer4,
}
