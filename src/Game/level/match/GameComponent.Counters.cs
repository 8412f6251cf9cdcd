// What a level has earned, spent and used, mostly for reports.
public sealed partial class GameComponent
{
    // coins by where they came from, and won cards
    public int coins_earned, coins_combo_earned, coins_combo_progress_earned, coins_combo_jackpot_earned, coins_level_win_earned;
    public int coins_card_earned, coins_deck_card_earned, coins_stars_earned, wildcard_earned, pluscard_earned;

    /// <summary>Coins that the player has got during play, counted as soon as they are won; and those of them that have flown to the panel.</summary>
    public int coins_paid, coins_shown;

    /// <summary>Coins that the player has got for winning the level. The result window shows them, not the panel.</summary>
    public int coins_of_result;

    /// <summary>The number on the panel: the player's coins without those that still fly or wait for the result.</summary>
    public int player_total_coins => dataMgr.GetPlayerItemCount(PlayerItemType.coins) - (coins_paid - coins_shown) - coins_of_result;

    /// <summary>The entry, then what boosters cost.</summary>
    public int coins_spent;

    // boosters: all, those paid with coins, and those that the player owned
    public int used_extra, used_undo, used_wild, used_free;
    public int used_extra_bought, used_undo_bought, used_wild_bought, used_free_bought;
    public int used_extra_inv, used_undo_inv, used_wild_inv, used_free_inv;

    // combos by their length: begun, finished, and finished with a wild card
    public int combo_3_start, combo_3_complete, combo_4_start, combo_4_complete, combo_5_start, combo_5_complete;
    public int combo_6_start, combo_6_complete, combo_7_start, combo_7_complete, combo_8_start, combo_8_complete;
    public int combo_3_wild_complete, combo_4_wild_complete, combo_5_wild_complete;
    public int combo_6_wild_complete, combo_7_wild_complete, combo_8_wild_complete;

    public void ClearCounters()
    {
        coins_earned = coins_combo_earned = coins_combo_progress_earned = coins_combo_jackpot_earned = coins_level_win_earned = 0;
        coins_card_earned = coins_deck_card_earned = coins_stars_earned = wildcard_earned = pluscard_earned = 0;
        coins_spent = coins_paid = coins_shown = coins_of_result = 0;
        is_booked = false;
        used_extra = used_undo = used_wild = used_free = 0;
        used_extra_bought = used_undo_bought = used_wild_bought = used_free_bought = 0;
        used_extra_inv = used_undo_inv = used_wild_inv = used_free_inv = 0;
        combo_3_start = combo_3_complete = combo_4_start = combo_4_complete = combo_5_start = combo_5_complete = 0;
        combo_6_start = combo_6_complete = combo_7_start = combo_7_complete = combo_8_start = combo_8_complete = 0;
        combo_3_wild_complete = combo_4_wild_complete = combo_5_wild_complete = 0;
        combo_6_wild_complete = combo_7_wild_complete = combo_8_wild_complete = 0;
    }
}
