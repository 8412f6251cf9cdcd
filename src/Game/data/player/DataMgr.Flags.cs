/*
 * Keeps the player's bet, hints already shown, sign-in and team marks in the general record, and a
 * few marks in fields that a restart forgets. Setters such as SetFBLogined only raise a mark,
 * while those that take a bool can also lower it. Nothing here calls SaveData, so the caller has
 * to do so for a change to last.
 */
namespace Korva.Utilites;

// What the player has chosen, joined and been shown.
partial class DataMgr
{
    const int ChatWins = 8;

    // these last for one run of the game
    bool isTips014Show, isGameStarted, isShowBriefingDiscountMsg;

    /// <summary>The bet that the player chose.</summary>
    public int GetXbt() => GetPlayerGeneralInfo().xbt_number;
    /// <summary>
    /// Choosing a bet doesn't end its hint: SetXbtTipsPressed does that.
    /// </summary>
    public void SetXbt(int number) => GetPlayerGeneralInfo().xbt_number = number;
    public void SetXbtTipsPressed() => GetPlayerGeneralInfo().press_xbt = true;
    public bool IsXbtBtnPressed() => GetPlayerGeneralInfo().press_xbt;
    /// <summary>
    /// The hint needs an exact match: ordinary and bought chips together must equal the limit, so
    /// one chip more or less hides it.
    /// </summary>
    public bool IsXbtTips() => !IsXbtBtnPressed() && GetPlayerTotalChipsCount() == GetConstVal(ConstType.slotMachineButtonChips);

    public bool IsShowXbetTutorX2() => GetPlayerGeneralInfo().is_show_xbet2_tutor;
    public void SetXbetX2TutorState(bool shown) => GetPlayerGeneralInfo().is_show_xbet2_tutor = shown;
    public bool IsShowXbetTutorX4() => GetPlayerGeneralInfo().is_show_xbet4_tutor;
    public void SetXbetX4TutorState(bool shown) => GetPlayerGeneralInfo().is_show_xbet4_tutor = shown;
    public bool IsShowCardDayTutor() => GetPlayerGeneralInfo().is_show_card_day_tutor;
    public void SetCardDayTutorState(bool shown) => GetPlayerGeneralInfo().is_show_card_day_tutor = shown;
    public bool IsShowStartLevelDiscountMSG() => isShowBriefingDiscountMsg;
    public void SetLevelDiscountMSGState(bool shown) => isShowBriefingDiscountMsg = shown;

    public bool IsFBLogined() => GetPlayerGeneralInfo().is_fb_login;
    public void SetFBLogined() => GetPlayerGeneralInfo().is_fb_login = true;
    public bool IsChatStarted() => GetPlayerGeneralInfo().ischatstarted;

    /// <summary>Teams and their chat open after so many wins.</summary>
    /// <returns>Whether they have just opened.</returns>
    public bool OpenChat()
    {
        // A win level of 7 returns false, 8 sets the mark and returns true, and from then on the
        // answer is false, so the opening can be announced just once.
        if (IsChatStarted() || GetPlayerWinLevel() < ChatWins) return false;
        return GetPlayerGeneralInfo().ischatstarted = true;
    }

    public void SetFreeCoinsStarted() => GetPlayerGeneralInfo().isfreecoinsstarted = true;
    public bool IsFistTeamJoined() => GetPlayerGeneralInfo().fistteamjoined;
    public void SetFistTeamJoined() => GetPlayerGeneralInfo().fistteamjoined = true;

    public void EnableTips014Show() => isTips014Show = true;
    public void DisableTips014Show() => isTips014Show = false;
    public bool IsTips014() => isTips014Show;
    public void SetGameStarted() => isGameStarted = true;
    public bool IsGameStarted() => isGameStarted;

    /// <summary>
    /// Fixed in code, not read with GetConstVal like the chip limit.
    /// </summary>
    public int GetMaxHappy() => 5;
    public int GetHappyRemoveCount() => 1;
}
