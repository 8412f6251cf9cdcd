// Members of these enumerations are written by name into table cells and by number into saves:
// names, with their odd spellings, and order are both fixed.

/// <summary>Keys of the table of constants.</summary>
public enum ConstType
{
    costTeamCreate, rewardTeamJoin, teamCoinsLifeRequest, costSavedCard, costSavedCardAdd, costPileCard,
    costPileCardAdd, costWildCard, costUndo1, combo10Coins, freeCoinsButtonSeconds, buffTimeSeconds, fbCoinsLogin,
    slotMachineButtonChips, ruRewardCoins, slotTimer, musicGameplay, storeRewVideoEnable, storeRewVideoTimes,
    storeRewVideoDelay, interEnable, interNoPayDelay, interAfterPayDelay, interWatchDelay, offer1Enable,
    offer1LifeTime, levelBalance1extra0, levelBalance2extra0, levelBalance1extra1, levelBalance2extra1,
    bundleVersion, interWatchLevelExitDelay, alternativePayment, piggy_tutor_id, piggy_tutor_duration,
    piggy_last_chance_time, piggy_tutor_delay, slotBuyChips, slot_rewarded_ads_delay,
}

public enum LocType { none, Loc01, Loc02, Loc03, Loc04, Loc05, Loc06, Loc07, Loc08, Loc09 }

public enum AchievType
{
    none, achLoc01, achLoc02, achLoc03, achLoc04, achLoc05, achLoc06, achLoc07, achLoc08, achLoc09,
}

/// <summary>What a spin of the slot machine can stop on.</summary>
public enum SlotRewardType
{
    none, coins1, coins2, undo, plus, free, wild, coins1_1, coins1_2, coins2_1, coins2_2,
}

/// <summary>Events that run for a limited time.</summary>
public enum TLEType { tle }

public enum SalonSeanceType { blitz, seance, player_seance }

public enum SalonDecoreType { pers, back }

/// <summary>Cards that the salon's quizzes ask about.</summary>
public enum SalonCards
{
    CARD_FOOL, CARD_MAGICIAN, CARD_PRIESTESS, CARD_EMPRESS, CARD_EMPEROR, CARD_HIEROPHANT, CARD_LOVERS,
    CARD_CHARIOT, CARD_JUSTICE, CARD_HERMIT, CARD_WHEEL, CARD_STRENGTH, CARD_HANGED, CARD_DEATH, CARD_TEMPERANCE,
    CARD_DEVIL, CARD_TOWER, CARD_STAR, CARD_MOON, CARD_SUN, CARD_WANDS_13, CARD_SWORDS_7, CARD_PENTACLES_6,
    CARD_CUPS_10,
}

/// <summary>Cards that the player can draw as the card of the day.</summary>
public enum SalonCardsPlayer
{
    CARD_FOOL, CARD_MAGICIAN, CARD_PRIESTESS, CARD_EMPRESS, CARD_EMPEROR, CARD_HIEROPHANT, CARD_LOVERS,
    CARD_CHARIOT, CARD_JUSTICE, CARD_HERMIT, CARD_STRENGTH, CARD_TEMPERANCE, CARD_TOWER, CARD_SUN, CARD_DEATH,
    CARD_DEVIL, CARD_HANGED, CARD_JUDGEMENT, CARD_MOON, CARD_STAR, CARD_WHEELOFFORTUNE, CARD_WORLD,
}

/// <summary>The player's role in his team.</summary>
public enum PlayerRoomStatus { none, leader, member }
