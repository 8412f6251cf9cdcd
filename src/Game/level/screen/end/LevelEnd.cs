/// <summary>The end of a level: it is celebrated, then its result opens.</summary>
public sealed class LevelEnd(
    LevelScene scene, EcsWorld world, BottomRow row, SoundOrders sounds, PanelCounters counters, StockToCoins saved, PiggyBankFan piggy, CardFall fall) : OrderPlayer(scene)
{
    const float DarkSeconds = .25f, ResultSeconds = .35f, PrizeSeconds = 1f, VictorySeconds = 4f;

    readonly lPoolInfoView<CardBombChangeCount> bombChangeCountTable = scene.Table<CardBombChangeCount>();
    readonly lPoolInfoView<GameCompleteView> completeGameTable = scene.Table<GameCompleteView>();
    /// <summary>
    /// Cards that still turn into score. The win goes on when this is empty, or at once when the
    /// player is quick.
    /// </summary>
    readonly lPoolInfoView<MoveToScoreView> moveToScoreTable = scene.Table<MoveToScoreView>();
    readonly lPoolInfoView<SetCardAlphaView> cardAlphaTable = scene.Table<SetCardAlphaView>();
    readonly lPoolInfoView<ConsoleBottomMoveToEndView> consoleBottomTable = scene.Table<ConsoleBottomMoveToEndView>();
    readonly lPoolInfoView<AddComboDeckCardView> addComboDeckTable = scene.Table<AddComboDeckCardView>();
    readonly lPoolInfoView<ShowPlusCardView> showPlusCardTable = scene.Table<ShowPlusCardView>();
    readonly lPoolInfoView<ShowWildCardView> showWildCardTable = scene.Table<ShowWildCardView>();

    /// <summary>The player doesn't want to see the rest.</summary>
    bool IsQuick => world.Any<QuickGameCompleteComponent>();

    public void RunGameComplete()
    {
        // While something may still change the field, the end stands still altogether: neither its
        // delay nor its states move on.
        if (completeGameTable.Count == 0 || IsWaitCompleteTabels()) return;
        foreach (var end in completeGameTable.Backwards)
        {
            if (!end.init)
            {
                end.init = true;
                if (FieldInfo.IsUserTips()) soundMgr.SendWwiseEvent(WwiseName.state_screen_overlay_off);
            }
            // In the editor the delay may run, but no state is ever entered, so a level there
            // neither celebrates nor exits.
            if (IsDue(ref end.curtmwait, end.tmwait) && !matchMgr.IsEditor()) Step(end);
        }
    }

    void Step(GameCompleteView end)
    {
        // A win goes through startwin, showmovetoscore, starshowblackplane, showfirewerk, showpers
        // and closegame; a loss goes from startlose to waitlose. Each call handles one state, and
        // a case whose condition fails is simply tried again on the next run. closegame and
        // waitlose have no case here, so a record that has reached them does nothing more.
        switch (end.state)
        {
            case GameCompleteState.startwin: Win(end); break;
            case GameCompleteState.showmovetoscore when moveToScoreTable.Count == 0 || IsQuick:
                // A quick player may get here with cards still on their way, so what is left of
                // them and of the sounds is cleared before the next state.
                saved.ClearMoveToScoreTable();
                sounds.ClearSoundEventTable();
                Next(end, GameCompleteState.starshowblackplane, DarkSeconds);
                break;
            case GameCompleteState.starshowblackplane when !piggy.IsPiggiBankMove():
                end.curtmmove += App.Clock.RawDelta;
                // the fan's last cards are still fading, which nothing would finish once the result is open
                if (end.curtmmove >= end.tmmove || IsQuick && cardAlphaTable.Count == 0) ClearTable(end);
                break;
            // Passes at once and only sets how long showpers lasts. In core gameplay that is
            // PrizeSeconds, the same time that ShowPrize gives the coin counter; otherwise the
            // result comes after .35 seconds.
            case GameCompleteState.showfirewerk: Next(end, GameCompleteState.showpers, dataMgr.IsCoreGameplay() ? PrizeSeconds : ResultSeconds); break;
            case GameCompleteState.showpers:
                end.curtmmove += DtTime;
                if (end.curtmmove < end.tmmove && !IsQuick) break;
                // Set before the exit, so the next run finds no case and the game isn't left
                // twice.
                end.state = GameCompleteState.closegame;
                ShowWaitingCoins();
                matchMgr.ExitGame(ExitGameResult.win, end.show_piggi_bank);
                break;
            case GameCompleteState.startlose: Lose(end); break;
        }
    }

    /// <summary>
    /// The time starts again from 0 with each state; otherwise the seconds of the last one would
    /// count towards the next.
    /// </summary>
    static void Next(GameCompleteView end, GameCompleteState state, float seconds) => (end.state, end.tmmove, end.curtmmove) = (state, seconds, 0f);

    void Win(GameCompleteView end)
    {
        CDebug.Log($"piggi bank problem:cfg.is_piggy_bank={FieldInfo.config.is_piggy_bank}");
        App.Resources.Prepare("LevelComplete"); // the result opens when all this is over
        Celebrate();
        eventMgr.AddSender(null, EventMsgType.MimicSwitch, MimicSwitchType.joy);
        // The 0 fits here because showmovetoscore waits for a table to empty and not for time. The
        // delay before the win is cleared as well, or it would apply to later states.
        Next(end, GameCompleteState.showmovetoscore, 0f);
        (end.tmwait, end.curtmwait, end.show_piggi_bank) = (0f, 0f, Gs.is_piggy_bank_filled);
        eventMgr.AddSender(null, EventMsgType.GameConsoleHideOptions);
        // Without a panel the win goes on all the same; only the panel's numbers are left out.
        // Anything that must happen at each win belongs above this line.
        if (wndMgr.GetWindowObj<MainPanel>() is not { HasBody: true } panel) return;
        panel.InitStageProgress();
        panel.SetPlayerLevelText();
    }

    // Below the panel, so that its numbers can be read.
    void Celebrate()
    {
        var victory = Scene.CreateCanvasGO(App.Resources.Template("Windows/Element/GameConsole/Victory"));
        victory.SetFirst();
        // Nothing waits for this: the states go on while the picture is still there.
        victory.Destroy(VictorySeconds);
        soundMgr.SendWwiseEvent(WwiseName.combo_finished);
    }

    void ClearTable(GameCompleteView end)
    {
        Next(end, GameCompleteState.showfirewerk, 0f);
        row.MoveHandCardDown();
        GameConsole?.MoveToEndBefoLevelComplete();
        GameConsole?.PrepareLevelComplete();
        if (dataMgr.IsCoreGameplay()) ShowPrize();
        else wndMgr.ShowFrontPlane(true);
    }

    // The first levels have no result window: the coins that they pay fly to the counter instead.
    void ShowPrize()
    {
        FieldInfo.CreatePrizeCoins(LevelScene.ToCanvas(Scene.FieldTr.Position));
        // Must come before the reset below, since it reads coins_of_result. With 500 coins and a
        // bet of 100 the view gets 5.
        FieldInfo.CreateCoinsCountView(0f, 0f, Gs.coins_of_result / Gs.Bet);
        Gs.coins_of_result = 0;
        GameConsole?.StartShowPlayerCoins(Gs.player_total_coins, PrizeSeconds);
    }

    void Lose(GameCompleteView end)
    {
        fall.ClearCardFall();
        if (!dataMgr.IsCoreGameplay()) wndMgr.ShowFrontPlane(true);
        ShowWaitingCoins();
        // Comes after the purse is brought up to date, as in a win. The state becomes waitlose
        // right afterwards, so this runs once for each record.
        matchMgr.ExitGame(ExitGameResult.lose);
        (end.state, end.tmwait, end.curtmwait, end.show_piggi_bank) = (GameCompleteState.waitlose, 0f, 0f, false);
        matchMgr.ResetPlayNext();
        eventMgr.AddSender(null, EventMsgType.GameConsoleHideOptions);
    }

    /// <summary>After the end nobody would see the coins that are still flying.</summary>
    void ShowWaitingCoins()
    {
        // The chain goes first, then the shown sum jumps to what has been paid, and only then does
        // the purse draw it; drawn earlier, it would still show the old sum.
        FieldInfo.ClearViewTable<ConsoleCoinsChainView>();
        Gs.coins_shown = Gs.coins_paid;
        counters.ShowPurse();
    }

    public void RunConsoleBottom()
    {
        foreach (var leave in consoleBottomTable.Backwards)
        {
            // Counts down in the record itself, so a record that starts at 0 or below leaves on
            // its first run.
            leave.tm_wait -= DtTime;
            if (leave.tm_wait > 0f) continue;
            GameConsole?.MoveBottomContainerToEnd();
            FieldInfo.RemoveView(leave);
        }
    }

    /// <summary>Something that may still change the field; the end of the level waits for it.</summary>
    public bool IsWaitCompleteTabels() => // sic
        bombChangeCountTable.Count + addComboDeckTable.Count + showPlusCardTable.Count
        + showWildCardTable.Count > 0 || FieldInfo.IsJackpotShown();
}
