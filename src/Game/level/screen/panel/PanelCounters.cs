/// <summary>The panel's numbers follow what has been won.</summary>
public sealed class PanelCounters(LevelScene scene) : OrderPlayer(scene)
{
    readonly lPoolInfoView<ConsoleCoinsChainView> consoleCoinsChainTable = scene.Table<ConsoleCoinsChainView>();
    readonly lPoolInfoView<ConsoleChipsChainView> consoleChipsChainTable = scene.Table<ConsoleChipsChainView>();
    readonly lPoolInfoView<ConsoleCoinsChainUndoView> consoleCoinsChainUndoTable = scene.Table<ConsoleCoinsChainUndoView>();
    readonly lPoolInfoView<ConsoleChipsChainUndoView> consoleChipsChainUndoTable = scene.Table<ConsoleChipsChainUndoView>();
    readonly lPoolInfoView<ComboPerkPointView> consolePerkPointTable = scene.Table<ComboPerkPointView>();
    readonly lPoolInfoView<ConsoleUndoPerkChainCountView> consoleUndoPerkChainCountTable = scene.Table<ConsoleUndoPerkChainCountView>();
    readonly lPoolInfoView<ConsoleChestAnimView> consoleChestTable = scene.Table<ConsoleChestAnimView>();
    readonly lPoolInfoView<ConsoleStarChainSyncView> consoleStarSyncTable = scene.Table<ConsoleStarChainSyncView>();
    readonly lPoolInfoView<ConsoleChipsChainSyncView> consoleChipsSyncTable = scene.Table<ConsoleChipsChainSyncView>();

    /// <summary>When stars or chips change from being won to being taken back, or the reverse, their numbers go on from the true ones.</summary>
    public void RunConsoleSync()
    {
        // Sets the numbers outright. With several orders the last one holds, since the walk goes
        // forward. Stars are multiplied by the bet, chips are not.
        foreach (var star in consoleStarSyncTable.Items) GameConsole?.SetChestItemCount(PlayerItemType.star, star.value * Gs.Bet);
        foreach (var chips in consoleChipsSyncTable.Items) GameConsole?.SetChestItemCount(PlayerItemType.chips, chips.value);
        // Removed after the forward walks, not during them.
        RemoveAll(consoleStarSyncTable);
        RemoveAll(consoleChipsSyncTable);
    }

    // The player has the coins already; their number follows when they have flown there.
    public void RunConsoleCoinsChain()
    {
        foreach (var coins in consoleCoinsChainTable.Backwards)
        {
            // IsDue gets the order's clock by reference, so it is to be called once per order and
            // frame.
            if (!IsDue(ref coins.curtmwait, coins.tmwait)) continue;
            GameConsole?.ChangeGameCoinsUp(coins.value * Gs.Bet);
            // Raised by the same amount as the panel's number, so the two stay in step: a value of
            // 5 at a bet of 3 adds 15 to both.
            Gs.coins_shown += coins.value * Gs.Bet;
            FieldInfo.RemoveView(coins);
            ShowPurse();
        }
    }

    /// <summary>
    /// Hands over the player's whole total and not a difference, so it may be called again at any
    /// time without counting anything twice.
    /// </summary>
    public void ShowPurse() => GameConsole?.StartShowPlayerCoins(Gs.player_total_coins);

    public void RunConsoleCoinsChainUndo()
    {
        foreach (var coins in consoleCoinsChainUndoTable.Backwards)
        {
            if (!IsDue(ref coins.curtmwait, coins.tmwait)) continue;
            // The order holds the value without the bet, as when the coins were won, so it is
            // multiplied here too.
            GameConsole?.ChangeGameCoinsDown(coins.value * Gs.Bet);
            FieldInfo.RemoveView(coins);
        }
    }

    public void RunConsoleChipsChain()
    {
        foreach (var chips in consoleChipsChainTable.Backwards)
        {
            if (!IsDue(ref chips.curtmwait, chips.tmwait)) continue;
            // Chips go to the panel without the bet. The undo below makes the same call, so the
            // direction lies in the order's value alone.
            GameConsole?.MoveChestValue(PlayerItemType.chips, chips.value);
            FieldInfo.RemoveView(chips);
        }
    }

    public void RunConsoleChipsChainUndo()
    {
        foreach (var chips in consoleChipsChainUndoTable.Backwards)
        {
            if (!IsDue(ref chips.curtmwait, chips.tmwait)) continue;
            GameConsole?.MoveChestValue(PlayerItemType.chips, chips.value);
            FieldInfo.RemoveView(chips);
        }
    }

    // In their order: a long frame may bring two of one sign, and the last number holds.
    public void RunConsolePerkUndoCountChain()
    {
        // This walk advances the clocks and shows the numbers. If orders with 4 and then 3 fall
        // due in one long frame, 4 is shown first and 3 stays.
        foreach (var perk in consoleUndoPerkChainCountTable.Items)
            if (IsDue(ref perk.curtmwait, perk.tmwait)) ShowPerkCount(perk.mod_type, perk.value);
        // Compares the clocks without IsDue, which would advance them a second time in this frame.
        foreach (var perk in consoleUndoPerkChainCountTable.Backwards)
            if (perk.curtmwait >= perk.tmwait) FieldInfo.RemoveView(perk);
    }

    public void RunPerkPointView()
    {
        foreach (var perk in consolePerkPointTable.Backwards)
        {
            if (!IsDue(ref perk.curtmwait, perk.tmwait)) continue;
            // The order brings the finished numbers along; nothing is added up here.
            GameConsole?.SetComboPerkPoint(perk.combo_id, perk.combo_count, perk.point_count, perk.mod_type);
            FieldInfo.RemoveView(perk);
        }
    }

    public void RunConsoleChest()
    {
        foreach (var chest in consoleChestTable.Backwards)
        {
            // Orders that are not due yet stay in the table and are asked again on the next frame.
            if (!IsDue(ref chest.curtmwait, chest.tmwait)) continue;
            GameConsole?.PlayChestAnim(0f);
            FieldInfo.RemoveView(chest);
        }
    }

    public void ShowPerkCount(CardModifier perk, int count)
    {
        // A perk without an item on the panel gives none and changes nothing. Otherwise the count
        // is shown times the bet: 4 at a bet of 2 becomes 8.
        if (GameConsole.PerkItem(perk) is var item and not PlayerItemType.none) GameConsole?.MoveChestValue(item, count * Gs.Bet);
    }
}
