// What has been won reaches the panel's numbers.
public partial class ViewChildProcessing
{
    /// <summary>What the bet makes of a reward.</summary>
    int Bet => Math.Max(gs.play_level_xbt, 1);

    // The player has the coins already; their number follows when they have flown there.
    void RunConsoleCoinsChain()
    {
        // From the end, because entries that are due are removed inside the loop.
        for (var i = console_coins_chain_table.Count - 1; i >= 0; i--)
        {
            var coins = console_coins_chain_table.Items[i];
            if (!IsDue(ref coins.curtmwait, coins.tmwait)) continue;
            game_console?.ChangeGameCoinsUp(coins.value * Bet);
            // Must come before ShowPurse, which reads coins_shown to find what is still in flight.
            gs.coins_shown += coins.value * Bet;
            fieldinfo.RemoveView(coins);
            ShowPurse();
        }
    }

    // All that the player has, but for what still flies.
    void ShowPurse()
    {
        // With 100 coins owned, 30 paid out and 10 of them shown, 20 still fly and the panel gets
        // 80. When shown catches up with paid, it gets the full 100.
        gs.player_total_coins = dataMgr.GetPlayerItemCount(PlayerItemType.coins) - (gs.coins_paid - gs.coins_shown);
        game_console?.StartShowPlayerCoins(gs.player_total_coins);
    }

    void RunConsoleCoinsChainUndo()
    {
        for (var i = console_coins_chain_undo_table.Count - 1; i >= 0; i--)
        {
            var coins = console_coins_chain_undo_table.Items[i];
            if (!IsDue(ref coins.curtmwait, coins.tmwait)) continue;
            game_console?.ChangeGameCoinsDown(coins.value * Bet);
            fieldinfo.RemoveView(coins);
        }
    }

    void RunConsoleChipsChain()
    {
        for (var i = console_chips_chain_table.Count - 1; i >= 0; i--)
        {
            var chips = console_chips_chain_table.Items[i];
            if (!IsDue(ref chips.curtmwait, chips.tmwait)) continue;
            // Chips are passed on as they are, without the bet that multiplies coins and perks.
            game_console?.MoveChestValue(PlayerItemType.chips, chips.value);
            fieldinfo.RemoveView(chips);
        }
    }

    void RunConsoleChipsChainUndo()
    {
        for (var i = console_chips_chain_undo_table.Count - 1; i >= 0; i--)
        {
            var chips = console_chips_chain_undo_table.Items[i];
            if (!IsDue(ref chips.curtmwait, chips.tmwait)) continue;
            // The same call as for chips won, so the direction can only come from the value
            // itself.
            game_console?.MoveChestValue(PlayerItemType.chips, chips.value);
            fieldinfo.RemoveView(chips);
        }
    }

    void RunConsolePerkUndoCountChain()
    {
        for (var i = console_undo_perk_chain_count_table.Count - 1; i >= 0; i--)
        {
            var perk = console_undo_perk_chain_count_table.Items[i];
            if (!IsDue(ref perk.curtmwait, perk.tmwait)) continue;
            // The bet is applied in ShowPerkCount, so the value in the table has to be the plain
            // count.
            ShowPerkCount(perk.mod_type, perk.value);
            fieldinfo.RemoveView(perk);
        }
    }

    void RunPerkPointView()
    {
        for (var i = console_perk_point_table.Count - 1; i >= 0; i--)
        {
            var perk = console_perk_point_table.Items[i];
            if (!IsDue(ref perk.curtmwait, perk.tmwait)) continue;
            // These counts go to the console untouched by the bet.
            game_console?.SetComboPerkPoint(perk.combo_id, perk.combo_count, perk.point_count, perk.mod_type);
            fieldinfo.RemoveView(perk);
        }
    }

    void RunConsoleChest()
    {
        for (var i = console_chest_table.Count - 1; i >= 0; i--)
        {
            var chest = console_chest_table.Items[i];
            if (!IsDue(ref chest.curtmwait, chest.tmwait)) continue;
            game_console?.PlayChestAnim(0f);
            fieldinfo.RemoveView(chest);
        }
    }

    void ShowPerkCount(CardModifier perk, int count)
    {
        // A modifier that maps to none has no number in the chest and is passed over. Otherwise a
        // count of 3 at a bet of 2 moves the number by 6.
        if (GameConsole.PerkItem(perk) is var item and not PlayerItemType.none) game_console?.MoveChestValue(item, count * Bet);
    }

    /// <summary>Counts a wait; true from the frame on which it is over.</summary>
    bool IsDue(ref float waited, float wait)
    {
        // Each call adds a frame, so a view may be asked only once per frame. A wait of .5 with
        // frames of .2 is over at the third call, at .6; a wait of 0 at the first.
        waited += dtTime;
        return waited >= wait;
    }
}
