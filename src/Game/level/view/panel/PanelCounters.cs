/*
 * Hands won and taken-back amounts to the panel when their orders fall due. A chain order waits in
 * its table until IsDue lets it through, makes its console call and is removed; sync orders don't
 * wait. Orders are used up even when there is no game_console. Coins, stars and perk counts are
 * multiplied by gs.Bet here, while chips are passed as they are, so a new counter has to settle
 * which of the two its value needs.
 */
using static Motion;

/// <summary>The panel's numbers follow what has been won.</summary>
public sealed class PanelCounters(LevelScene scene) : OrderPlayer(scene)
{
    readonly lPoolInfoView<ConsoleCoinsChainView> console_coins_chain_table = scene.Table<ConsoleCoinsChainView>();
    readonly lPoolInfoView<ConsoleChipsChainView> console_chips_chain_table = scene.Table<ConsoleChipsChainView>();
    readonly lPoolInfoView<ConsoleCoinsChainUndoView> console_coins_chain_undo_table = scene.Table<ConsoleCoinsChainUndoView>();
    readonly lPoolInfoView<ConsoleChipsChainUndoView> console_chips_chain_undo_table = scene.Table<ConsoleChipsChainUndoView>();
    readonly lPoolInfoView<ComboPerkPointView> console_perk_point_table = scene.Table<ComboPerkPointView>();
    readonly lPoolInfoView<ConsoleUndoPerkChainCountView> console_undo_perk_chain_count_table = scene.Table<ConsoleUndoPerkChainCountView>();
    readonly lPoolInfoView<ConsoleChestAnimView> console_chest_table = scene.Table<ConsoleChestAnimView>();
    readonly lPoolInfoView<ConsoleStarChainSyncView> console_star_sync_table = scene.Table<ConsoleStarChainSyncView>();
    readonly lPoolInfoView<ConsoleChipsChainSyncView> console_chips_sync_table = scene.Table<ConsoleChipsChainSyncView>();

    /// <summary>Where stars or chips turn from won to taken back, or the other way, their numbers go on from the true ones.</summary>
    public void RunConsoleSync()
    {
        // These set a count outright instead of moving it: a star value of 3 at a bet of 10 shows
        // 30. Orders are read in table order, so the last one for an item stands.
        foreach (var star in console_star_sync_table.Items) game_console?.SetChestItemCount(PlayerItemType.star, star.value * gs.Bet);
        foreach (var chips in console_chips_sync_table.Items) game_console?.SetChestItemCount(PlayerItemType.chips, chips.value);
        RemoveAll(console_star_sync_table);
        RemoveAll(console_chips_sync_table);
    }

    // The player has the coins already; their number follows when they have flown there.
    public void RunConsoleCoinsChain()
    {
        foreach (var coins in console_coins_chain_table.Backwards)
        {
            // The clock is passed by ref, so the time waited is kept in the order from one call to
            // the next.
            if (!IsDue(ref coins.curtmwait, coins.tmwait)) continue;
            game_console?.ChangeGameCoinsUp(coins.value * gs.Bet);
            // Grows by the same product the panel was given, and does so without a console too, so
            // gs.coins_shown doesn't depend on the panel being there.
            gs.coins_shown += coins.value * gs.Bet;
            fieldinfo.RemoveView(coins);
            ShowPurse();
        }
    }

    /// <summary>
    /// Passes the player's whole total, not the amount just won, so repeated calls add nothing up.
    /// </summary>
    public void ShowPurse() => game_console?.StartShowPlayerCoins(gs.player_total_coins);

    public void RunConsoleCoinsChainUndo()
    {
        foreach (var coins in console_coins_chain_undo_table.Backwards)
        {
            if (!IsDue(ref coins.curtmwait, coins.tmwait)) continue;
            // The value goes in as stored; the direction lies in the choice of
            // ChangeGameCoinsDown.
            game_console?.ChangeGameCoinsDown(coins.value * gs.Bet);
            fieldinfo.RemoveView(coins);
        }
    }

    public void RunConsoleChipsChain()
    {
        foreach (var chips in console_chips_chain_table.Backwards)
        {
            if (!IsDue(ref chips.curtmwait, chips.tmwait)) continue;
            game_console?.MoveChestValue(PlayerItemType.chips, chips.value);
            fieldinfo.RemoveView(chips);
        }
    }

    public void RunConsoleChipsChainUndo()
    {
        foreach (var chips in console_chips_chain_undo_table.Backwards)
        {
            if (!IsDue(ref chips.curtmwait, chips.tmwait)) continue;
            // The same call as for won chips, so only the value itself can tell a loss from a win.
            game_console?.MoveChestValue(PlayerItemType.chips, chips.value);
            fieldinfo.RemoveView(chips);
        }
    }

    public void RunConsolePerkUndoCountChain()
    {
        foreach (var perk in console_undo_perk_chain_count_table.Backwards)
        {
            if (!IsDue(ref perk.curtmwait, perk.tmwait)) continue;
            // Goes through ShowPerkCount, so the value must come without the bet in it.
            ShowPerkCount(perk.mod_type, perk.value);
            fieldinfo.RemoveView(perk);
        }
    }

    public void RunPerkPointView()
    {
        foreach (var perk in console_perk_point_table.Backwards)
        {
            if (!IsDue(ref perk.curtmwait, perk.tmwait)) continue;
            // The points are passed as stored, with no bet applied, unlike the perk counts above.
            game_console?.SetComboPerkPoint(perk.combo_id, perk.combo_count, perk.point_count, perk.mod_type);
            fieldinfo.RemoveView(perk);
        }
    }

    public void RunConsoleChest()
    {
        foreach (var chest in console_chest_table.Backwards)
        {
            if (!IsDue(ref chest.curtmwait, chest.tmwait)) continue;
            game_console?.PlayChestAnim(0f);
            fieldinfo.RemoveView(chest);
        }
    }

    /// <summary>
    /// Perks for which GameConsole.PerkItem gives none are passed over silently. For the others the
    /// count is multiplied by the bet: 2 at a bet of 5 moves the item's value by 10.
    /// </summary>
    public void ShowPerkCount(CardModifier perk, int count)
    {
        if (GameConsole.PerkItem(perk) is var item and not PlayerItemType.none) game_console?.MoveChestValue(item, count * gs.Bet);
    }
}
