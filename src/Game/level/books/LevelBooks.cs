/// <summary>Books a finished level: rewards, progress, the lessons that it unlocks, and reports.</summary>
public partial class ViewChildProcessing
{
    const int WinsBeforeDayCard = 13, LevelsBeforeOffers = 5, LevelsBeforeEvent = 6, FreeCoinsLevel = 3, MostTalismanLevel = 3;

    public void OnLevelCounter()
    {
        if (!dataMgr.IsCoreGameplay() && !gs.level_info.is_tutorial_level) dataMgr.OnLevelCounter(gs.level_info);
    }

    /// <param name="cards_to_extra">The field's cards that were left when the player first asked for extra cards.</param>
    public void OnLevelWin(int star, int chips, int game_coins, int reward_coins, int cups, int wands, int sword, int pentacles,
        int crescent, int cards_all, int cards_to_extra)
    {
        // a full purse takes no more of them, and the player is told what he has got
        var held = dataMgr.GetPlayerTotalChipsCount();
        dataMgr.AddPlayerChipsCount(chips);
        chips = dataMgr.GetPlayerTotalChipsCount() - held;
        (gs.level_complete_star, gs.level_complete_chips, gs.level_complete_crescent) = (star, chips, crescent);
        gs.player_complete_star = dataMgr.GetPlayerStarTarotDelta();

        dataMgr.ResetPlayerLevelStartCount();
        dataMgr.AddPlayerItem(PlayerItemType.star, star);
        dataMgr.AddPlayerItem(PlayerItemType.coins, reward_coins);
        dataMgr.AddPlayerItem(PlayerItemType.crescent, crescent);
        dataMgr.AddPlayerItem(PlayerItemType.cups, cups);
        dataMgr.AddPlayerItem(PlayerItemType.wands, wands);
        dataMgr.AddPlayerItem(PlayerItemType.sword, sword);
        dataMgr.AddPlayerItem(PlayerItemType.pentacles, pentacles);
        dataMgr.AddPlayerPiggiBankCoins();

        if (gs.showtype == GameType.tle) AdvanceEvent();
        else AdvanceMap();
        if (dataMgr.GetDialogAfterLevelComplete(gs.play_level_num, out var dialog)) dataMgr.SetDialogActive(dialog);

        ReportWin(star, chips, game_coins, crescent, cards_all, cards_to_extra);
        ReportEarnings(chips, cups, wands, sword, pentacles);
        SendComboRate(gs);
        SendComboWillRate(gs);
    }

    /// <param name="total_coins">What the level gives back.</param>
    public void OnLevelLose(int star, int total_coins, int cards_all, int cards_to_extra)
    {
        _ = star; // a lost level has none
        if (gs.showtype == GameType.tle) dataMgr.OnTLELoseLevel();
        else dataMgr.OnLoseLevel();
        dataMgr.AddPlayerItem(PlayerItemType.coins, total_coins);
        ReportLoss(total_coins, cards_all, cards_to_extra);
        SendComboRate(gs);
        SendComboWillRate(gs);
    }

    void AdvanceEvent()
    {
        dataMgr.OnTLEWinLevel();
        foreach (var lesson in dataMgr.GetTipsLevel(gs.play_level_num)) dataMgr.SetLevelTipsComplete(lesson);
        if (!dataMgr.IsTLE1TalismanLevelUp(gs.level_info.placement_index)) return;
        var level = dataMgr.GetTLETalismanLevel(TLEType.tle);
        if (level > MostTalismanLevel) return;
        dataMgr.SetTLETalismanLevel(TLEType.tle, level + 1);
        dataMgr.SetTLETalismanUpgaredReward(TLEType.tle, true);
    }

    void AdvanceMap()
    {
        dataMgr.OnWinLevel();
        var level = gs.level_info;
        if (level.change_level_index) dataMgr.AddPlayerLevelIndex();
        if (level.tips_field_modifier > 1) dataMgr.SetLevelTipsComplete((GameFieldModifier)level.tips_field_modifier);
        if (level.level_num == FreeCoinsLevel) dataMgr.SetFreeCoinsStarted();

        var won = dataMgr.GetPlayerWinLevel();
        OpenSlotMachine(won);
        if (won > WinsBeforeDayCard) wndMgr.OfferLesson(LessonId.DayCard);
        if (level.level_num > LevelsBeforeOffers && !dataMgr.IsOfferStarted()) dataMgr.StartOffer();
        if (level.level_num > LevelsBeforeEvent && dataMgr.GetTLETime(TLEType.tle, out _, out _) > 0) wndMgr.OfferLesson(LessonId.Event);
        ReportMilestone();
    }

    void OpenSlotMachine(int won)
    {
        CDebug.Log($"chips problem: new_level_win={won} next_slot_level={dataMgr.GetNextSlotMachineLevel()}");
        dataMgr.GrantSpins(won);
        if (won >= dataMgr.GetFistSlotMachineLevel()) wndMgr.OfferLesson(LessonId.Slot);
    }
}
