/// <summary>Where a won level leads: on the map or in the event, into the next place, to new lessons.</summary>
public sealed partial class LevelBooks
{
    const int WinsBeforeDayCard = 13, LevelsBeforeOffers = 5, FreeCoinsLevel = 3, MostTalismanLevel = 3;

    /// <summary>
    /// Runs after GivePrizes and before ReportWin, so the reports show the player's progress with
    /// this win in it.
    /// </summary>
    void Advance()
    {
        if (gs.showtype == GameType.tle) AdvanceEvent();
        else AdvanceMap();
        // what one of them has taught, the other doesn't teach again
        foreach (var lesson in dataMgr.GetTipsLevel(gs.play_level_num)) dataMgr.SetLevelTipsComplete(lesson);
        if (dataMgr.GetDialogAfterLevelComplete(gs.play_level_num, out var dialog)) dataMgr.SetDialogActive(dialog);
    }

    void AdvanceEvent()
    {
        dataMgr.OnTLEWinLevel();
        if (!dataMgr.IsTLE1TalismanLevelUp(gs.level_info.placement_index)) return;
        var level = dataMgr.GetTLETalismanLevel(TLEType.tle);
        // A talisman at level 3 still rises to 4; from 4 on it stays, and no upgrade reward is
        // marked.
        if (level > MostTalismanLevel) return;
        dataMgr.SetTLETalismanLevel(TLEType.tle, level + 1);
        dataMgr.SetTLETalismanUpgaredReward(TLEType.tle, true);
    }

    void AdvanceMap()
    {
        dataMgr.OnWinLevel();
        var level = gs.level_info;
        if (level.change_level_index) dataMgr.AddPlayerLevelIndex();
        if (level.level_num == FreeCoinsLevel) dataMgr.SetFreeCoinsStarted();

        // Read after OnWinLevel, so that this win is taken into account. The day card goes by this
        // number and is offered from 14 on, while offers go by the number of the level played and
        // start from level 6.
        var won = dataMgr.GetPlayerWinLevel();
        OpenSlotMachine(won);
        if (dataMgr.OpenChat()) chatMgr.InitChat();
        if (won > WinsBeforeDayCard) wndMgr.OfferLesson(LessonId.DayCard);
        if (level.level_num > LevelsBeforeOffers && !dataMgr.IsOfferStarted()) dataMgr.StartOffer();
    }

    void OpenSlotMachine(int won)
    {
        CDebug.Log($"chips problem: new_level_win={won} next_slot_level={dataMgr.GetNextSlotMachineLevel()}");
        dataMgr.GrantSpins(won);
        if (won >= dataMgr.GetFistSlotMachineLevel()) wndMgr.OfferLesson(LessonId.Slot);
    }

    /// <summary>The last level of a place pays a reward and opens the next place.</summary>
    void LeavePlace()
    {
        // Read before the switch, as afterwards the player is already in the next place.
        var amount = dataMgr.GetLocationCompleteRewad();
        // The second call does the switch itself, so it must run only when the place is finished.
        if (!dataMgr.IsEndPlacementSwitchToNext() || !locMgr.TrySwitchToNextLocation()) return;
        dataMgr.AddPlayerItem(PlayerItemType.coins, amount);
        locMgr.CreateSwitchToNextStageLocation();
        wndMgr.CreateSlotRewardTask(RewardWndType.location_complete)[PlayerItemType.coins] = amount;
        // The record keeps the row of the won level, so the report names the place that was left
        // and not the new one.
        var level = gs.level_info;
        analyticMgr.D2DCoinsGet(LocationNumber, level.level_table_id, level.level_num, 0, dataMgr.GetXbt(), "Reward",
            "Reward_Loc_Complete", "", amount, dataMgr.GetPlayerItemCount(PlayerItemType.coins));
    }
}
