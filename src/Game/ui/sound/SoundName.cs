/// <summary>Clips that can be asked for by name. The sound engine has taken their place, so nothing plays them any more.</summary>
public enum SoundName
{
    /// <summary>
    /// No member sets a number, so each takes that of its place: coins is 0, gemput 1, booster1 9.
    /// A name put in the middle shifts the numbers of those after it; one added at the end leaves
    /// them as they are.
    /// </summary>
    coins, gemput, gemdied, bonuscreate, bonusbomb, bonusrocket, bonuslightning, purpl, bonuscombo, booster1,
    booster2, booster3, booster4, firework, lcdone, lclevelcomplete, blockgreen, loc01, btnhover, btnclick, window,
    windowclose, windowopen, loc01gp, drop, piginput, nono, lcbonus, bank, chestopen, chestdrop, coins2, coinsappear,
    coins3, coins4, combo_place, card_start, card_open, pile_open, pile_open1, undo, wild, plus5, plus5_1, card_final,
    card_coins, jackpotapper, jackpotget, bomb_explode, bomb_timer, ice_card_fly, ice_card_break, pair, pair_happy,
    /// <summary>
    /// The matches stand in one unbroken run, so their number is 53 more than the one in the name:
    /// card_match_1 is 54 and card_match_33 is 86.
    /// </summary>
    card_match_1, card_match_2, card_match_3, card_match_4, card_match_5, card_match_6, card_match_7, card_match_8,
    card_match_9, card_match_10, card_match_11, card_match_12, card_match_13, card_match_14, card_match_15,
    card_match_16, card_match_17, card_match_18, card_match_19, card_match_20, card_match_21, card_match_22,
    card_match_23, card_match_24, card_match_25, card_match_26, card_match_27, card_match_28, card_match_29,
    card_match_30, card_match_31, card_match_32, card_match_33, wild_btn_press, cloth, bomb_blast, getres, place1,
    place2, place3, spin_loop, spin_start, spin_stop, spin_win, spin_win_coins, btnpress,
}
