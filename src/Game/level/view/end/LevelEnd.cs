/*
 * Carries a finished level from the last move to ExitGame. RunGameComplete holds everything back
 * while IsWaitCompleteTabels finds something pending, then lets Step make at most one change of
 * state per order and call. A win goes startwin, showmovetoscore, starshowblackplane,
 * showfirewerk, showpers, closegame; a loss goes startlose, waitlose. The state, its length and
 * its clock live in the GameCompleteView, and Next sets the three together. A
 * QuickGameCompleteComponent in the world cuts the waits for stock cards and timers short, but not
 * the one for the piggy bank.
 */
using static Motion;

/// <summary>The end of a level: it is celebrated, then its result opens.</summary>
public sealed class LevelEnd(
    LevelScene scene, EcsWorld world, BottomRow row, SoundOrders sounds, PanelCounters counters, StockToCoins saved, PiggyBankFan piggy, CardFall fall) : OrderPlayer(scene)
{
    /// <summary>
    /// DarkSeconds passes before the table is cleared, and VictorySeconds is the life of the
    /// victory object. PrizeSeconds is both the time given to the purse for counting up and the
    /// wait before leaving in core gameplay, so the two end together; elsewhere ResultSeconds is
    /// that wait.
    /// </summary>
    const float DarkSeconds = .25f, ResultSeconds = .35f, PrizeSeconds = 1f, VictorySeconds = 4f;

    readonly lPoolInfoView<CardBombChangeCount> bomb_change_count_table = scene.Table<CardBombChangeCount>();
    readonly lPoolInfoView<GameCompleteView> complete_game_table = scene.Table<GameCompleteView>();
    readonly lPoolInfoView<MoveToScoreView> movetoscore_table = scene.Table<MoveToScoreView>();
    readonly lPoolInfoView<ConsoleBottomMoveToEndView> console_bottom_table = scene.Table<ConsoleBottomMoveToEndView>();
    readonly lPoolInfoView<AddComboDeckCardView> add_combo_deck_table = scene.Table<AddComboDeckCardView>();
    readonly lPoolInfoView<ShowPlusCardView> show_plus_card_table = scene.Table<ShowPlusCardView>();
    readonly lPoolInfoView<ShowWildCardView> show_wild_card_table = scene.Table<ShowWildCardView>();

    /// <summary>The player doesn't want to see the rest.</summary>
    bool IsQuick => world.Any<QuickGameCompleteComponent>();

    public void RunGameComplete()
    {
        // This is asked in each call and not just at the start, so an end already under way also
        // pauses when something new is pending.
        if (complete_game_table.Count == 0 || IsWaitCompleteTabels()) return;
        foreach (var end in complete_game_table.Backwards)
        {
            if (!end.init)
            {
                end.init = true;
                if (fieldinfo.IsUserTips()) soundMgr.SendWwiseEvent(WwiseName.state_screen_overlay_off);
            }
            // In the editor the order stays in its first state: no step is taken and the level
            // isn't left.
            if (IsDue(ref end.curtmwait, end.tmwait) && !matchMgr.IsEditor()) Step(end);
        }
    }

    void Step(GameCompleteView end)
    {
        // States without a case, closegame and waitlose, do nothing. That is how an end comes to
        // rest after ExitGame has been called.
        switch (end.state)
        {
            case GameCompleteState.startwin: Win(end); break;
            case GameCompleteState.showmovetoscore when movetoscore_table.Count == 0 || IsQuick:
                // After a normal run the table is empty and nothing is left to clear. When the
                // player hurries, this takes away the remaining stock cards and their orders, and
                // the sound orders go with them.
                saved.ClearMoveToScoreTable();
                sounds.ClearSoundEventTable();
                Next(end, GameCompleteState.starshowblackplane, DarkSeconds);
                break;
            case GameCompleteState.starshowblackplane when !piggy.IsPiggiBankMove():
                end.curtmmove += App.Clock.RawDelta;
                if (end.curtmmove >= end.tmmove || IsQuick) ClearTable(end);
                break;
            case GameCompleteState.showfirewerk: Next(end, GameCompleteState.showpers, dataMgr.IsCoreGameplay() ? PrizeSeconds : ResultSeconds); break;
            case GameCompleteState.showpers:
                end.curtmmove += dtTime;
                if (end.curtmmove < end.tmmove && !IsQuick) break;
                // The state moves on before ExitGame is called, so a later call of Step can't
                // leave the level a second time.
                end.state = GameCompleteState.closegame;
                ShowWaitingCoins();
                matchMgr.ExitGame(ExitGameResult.win, end.show_piggi_bank);
                break;
            case GameCompleteState.startlose: Lose(end); break;
        }
    }

    /// <summary>
    /// The clock starts from zero with each state; otherwise time spent in the last one would
    /// shorten the next.
    /// </summary>
    static void Next(GameCompleteView end, GameCompleteState state, float seconds) => (end.state, end.tmmove, end.curtmmove) = (state, seconds, 0f);

    void Win(GameCompleteView end)
    {
        CDebug.Log($"piggi bank problem:cfg.is_piggy_bank={fieldinfo.config.is_piggy_bank}");
        App.Resources.Prepare("LevelComplete"); // the result opens when all this is over
        Celebrate();
        eventMgr.AddSender(null, EventMsgType.MimicSwitch, MimicSwitchType.joy);
        // The first wait has been served and is cleared, so that it doesn't hold up the states
        // that follow. The piggy bank's flag is read here and kept until ExitGame.
        Next(end, GameCompleteState.showmovetoscore, 0f);
        (end.tmwait, end.curtmwait, end.show_piggi_bank) = (0f, 0f, gs.is_piggy_bank_filled);
        eventMgr.AddSender(null, EventMsgType.GameConsoleHideOptions);
        // The panel may be missing, and then the method ends here; whatever a win needs in any
        // case must stand above this line.
        if (wndMgr.GetWindowObj<MainPanel>() is not { HasBody: true } panel) return;
        panel.InitStageProgress();
        panel.SetPlayerLevelText();
    }

    // Below the panel, so that its numbers can be read.
    void Celebrate()
    {
        var victory = Scene.CreateCanvasGO(App.Resources.Template("Windows/Element/GameConsole/Victory"));
        victory.SetFirst();
        victory.Destroy(VictorySeconds);
        soundMgr.SendWwiseEvent(WwiseName.combo_finished);
    }

    void ClearTable(GameCompleteView end)
    {
        // Core gameplay pays on the spot and has no front plane; in other levels the plane goes up
        // before the result.
        Next(end, GameCompleteState.showfirewerk, 0f);
        row.MoveHandCardDown();
        game_console?.MoveToEndBefoLevelComplete();
        game_console?.PrepareLevelComplete();
        if (dataMgr.IsCoreGameplay()) ShowPrize();
        else wndMgr.ShowFrontPlane(true);
    }

    // The first levels have no result window: what they pay flies to the purse before the player's eyes.
    void ShowPrize()
    {
        fieldinfo.CreatePrizeCoins(LevelScene.ToCanvas(Scene.fieldtr.Position));
        // The amount is handed over in bets: 500 coins at a bet of 100 make 5. It has to be read
        // before the next line sets it to zero.
        fieldinfo.CreateCoinsCountView(0f, 0f, gs.coins_of_result / gs.Bet);
        gs.coins_of_result = 0;
        game_console?.StartShowPlayerCoins(gs.player_total_coins, PrizeSeconds);
    }

    void Lose(GameCompleteView end)
    {
        fall.ClearCardFall();
        if (!dataMgr.IsCoreGameplay()) wndMgr.ShowFrontPlane(true);
        ShowWaitingCoins();
        matchMgr.ExitGame(ExitGameResult.lose);
        (end.state, end.tmwait, end.curtmwait, end.show_piggi_bank) = (GameCompleteState.waitlose, 0f, 0f, false);
        matchMgr.ResetPlayNext();
        eventMgr.AddSender(null, EventMsgType.GameConsoleHideOptions);
    }

    /// <summary>After the end nobody would see the coins that are still flying.</summary>
    void ShowWaitingCoins()
    {
        // Coin flights are dropped first, then the shown amount jumps to what has been paid, and
        // the purse is drawn last. Both ways out of a level call this before ExitGame.
        fieldinfo.ClearViewTable<ConsoleCoinsChainView>();
        gs.coins_shown = gs.coins_paid;
        counters.ShowPurse();
    }

    public void RunConsoleBottom()
    {
        foreach (var leave in console_bottom_table.Backwards)
        {
            // This clock runs down to zero, unlike the others here, which count up to a limit.
            leave.tm_wait -= dtTime;
            if (leave.tm_wait > 0f) continue;
            game_console?.MoveBottomContainerToEnd();
            fieldinfo.RemoveView(leave);
        }
    }

    /// <summary>Something that may still change the field; the end of the level waits for it.</summary>
    public bool IsWaitCompleteTabels() => // sic
        bomb_change_count_table.Count + add_combo_deck_table.Count + show_plus_card_table.Count
        + show_wild_card_table.Count > 0 || fieldinfo.IsJackpotShown();
}
