using static Motion;

/// <summary>What has been won reaches the panel's numbers.</summary>
public sealed class PanelCounters(LevelScene scene) : OrderPlayer(scene)
{
    readonly lPoolInfoView<ConsoleCoinsChainView> console_coins_chain_table = scene.Table<ConsoleCoinsChainView>();
    readonly lPoolInfoView<ConsoleChipsChainView> console_chips_chain_table = scene.Table<ConsoleChipsChainView>();
    readonly lPoolInfoView<ConsoleCoinsChainUndoView> console_coins_chain_undo_table = scene.Table<ConsoleCoinsChainUndoView>();
    readonly lPoolInfoView<ConsoleChipsChainUndoView> console_chips_chain_undo_table = scene.Table<ConsoleChipsChainUndoView>();
    readonly lPoolInfoView<ComboPerkPointView> console_perk_point_table = scene.Table<ComboPerkPointView>();
    readonly lPoolInfoView<ConsoleUndoPerkChainCountView> console_undo_perk_chain_count_table = scene.Table<ConsoleUndoPerkChainCountView>();
    readonly lPoolInfoView<ConsoleChestAnimView> console_chest_table = scene.Table<ConsoleChestAnimView>();

    // The player has the coins already; their number follows when they have flown there.
    public void RunConsoleCoinsChain()
    {
        for (var i = console_coins_chain_table.Count - 1; i >= 0; i--)
        {
            var coins = console_coins_chain_table.Items[i];
            if (!IsDue(ref coins.curtmwait, coins.tmwait)) continue;
            game_console?.ChangeGameCoinsUp(coins.value * Scene.Bet);
            gs.coins_shown += coins.value * Scene.Bet;
            fieldinfo.RemoveView(coins);
            ShowPurse();
        }
    }

    // All that the player has, but for what still flies.
    public void ShowPurse()
    {
        gs.player_total_coins = dataMgr.GetPlayerItemCount(PlayerItemType.coins) - (gs.coins_paid - gs.coins_shown);
        game_console?.StartShowPlayerCoins(gs.player_total_coins);
    }

    public void RunConsoleCoinsChainUndo()
    {
        for (var i = console_coins_chain_undo_table.Count - 1; i >= 0; i--)
        {
            var coins = console_coins_chain_undo_table.Items[i];
            if (!IsDue(ref coins.curtmwait, coins.tmwait)) continue;
            game_console?.ChangeGameCoinsDown(coins.value * Scene.Bet);
            fieldinfo.RemoveView(coins);
        }
    }

    public void RunConsoleChipsChain()
    {
        for (var i = console_chips_chain_table.Count - 1; i >= 0; i--)
        {
            var chips = console_chips_chain_table.Items[i];
            if (!IsDue(ref chips.curtmwait, chips.tmwait)) continue;
            game_console?.MoveChestValue(PlayerItemType.chips, chips.value);
            fieldinfo.RemoveView(chips);
        }
    }

    public void RunConsoleChipsChainUndo()
    {
        for (var i = console_chips_chain_undo_table.Count - 1; i >= 0; i--)
        {
            var chips = console_chips_chain_undo_table.Items[i];
            if (!IsDue(ref chips.curtmwait, chips.tmwait)) continue;
            game_console?.MoveChestValue(PlayerItemType.chips, chips.value);
            fieldinfo.RemoveView(chips);
        }
    }

    public void RunConsolePerkUndoCountChain()
    {
        for (var i = console_undo_perk_chain_count_table.Count - 1; i >= 0; i--)
        {
            var perk = console_undo_perk_chain_count_table.Items[i];
            if (!IsDue(ref perk.curtmwait, perk.tmwait)) continue;
            ShowPerkCount(perk.mod_type, perk.value);
            fieldinfo.RemoveView(perk);
        }
    }

    public void RunPerkPointView()
    {
        for (var i = console_perk_point_table.Count - 1; i >= 0; i--)
        {
            var perk = console_perk_point_table.Items[i];
            if (!IsDue(ref perk.curtmwait, perk.tmwait)) continue;
            game_console?.SetComboPerkPoint(perk.combo_id, perk.combo_count, perk.point_count, perk.mod_type);
            fieldinfo.RemoveView(perk);
        }
    }

    public void RunConsoleChest()
    {
        for (var i = console_chest_table.Count - 1; i >= 0; i--)
        {
            var chest = console_chest_table.Items[i];
            if (!IsDue(ref chest.curtmwait, chest.tmwait)) continue;
            game_console?.PlayChestAnim(0f);
            fieldinfo.RemoveView(chest);
        }
    }

    public void ShowPerkCount(CardModifier perk, int count)
    {
        if (GameConsole.PerkItem(perk) is var item and not PlayerItemType.none) game_console?.MoveChestValue(item, count * Scene.Bet);
    }
}
