// The end of a level: it is celebrated, then its result opens.
public partial class ViewChildProcessing
{
    const float DarkSeconds = 0.25f, ResultSeconds = 0.35f, VictorySeconds = 4f;

    /// <summary>The player doesn't want to see the rest.</summary>
    bool IsQuick => !_quick.IsEmpty;

    void RunGameComplete()
    {
        if (complete_game_table.Count == 0 || IsWaitCompleteTabels()) return;
        for (var i = complete_game_table.Count - 1; i >= 0; i--)
        {
            var end = complete_game_table.Items[i];
            if (!end.init)
            {
                end.init = true;
                if (fieldinfo.IsUserTips()) soundMgr.SendWwiseEvent(WwiseName.state_screen_overlay_off);
            }
            if (IsDue(ref end.curtmwait, end.tmwait) && _editorFilter.IsEmpty) Step(end);
        }
    }

    void Step(GameCompleteView end)
    {
        switch (end.state)
        {
            case GameCompleteState.startwin: Win(end); break;
            case GameCompleteState.showmovetoscore when movetoscore_table.Count == 0 || IsQuick:
                ClearMoveToScoreTable();
                ClearSoundEventTable();
                Next(end, GameCompleteState.starshowblackplane, DarkSeconds);
                break;
            case GameCompleteState.starshowblackplane when !IsPiggiBankMove():
                end.curtmmove += App.Clock.RawDelta;
                if (end.curtmmove >= end.tmmove || IsQuick) ClearTable(end);
                break;
            case GameCompleteState.showfirewerk: Next(end, GameCompleteState.showpers, ResultSeconds); break;
            case GameCompleteState.showpers:
                end.curtmmove += dtTime;
                if (end.curtmmove < end.tmmove && !IsQuick) break;
                end.state = GameCompleteState.closegame;
                ShowWaitingCoins();
                matchMgr.ExitGame(ExitGameResult.win, end.show_piggi_bank);
                break;
            case GameCompleteState.startlose: Lose(end); break;
        }
    }

    static void Next(GameCompleteView end, GameCompleteState state, float seconds) => (end.state, end.tmmove, end.curtmmove) = (state, seconds, 0f);

    void Win(GameCompleteView end)
    {
        CDebug.Log($"piggi bank problem:cfg.is_piggy_bank={fieldinfo.config.is_piggy_bank}");
        App.Resources.Prepare("LevelComplete"); // the result opens when all this is over
        Celebrate();
        eventMgr.AddSender(null, EventMsgType.MimicSwitch, MimicSwitchType.joy);
        Next(end, GameCompleteState.showmovetoscore, 0f);
        (end.tmwait, end.curtmwait, end.show_piggi_bank) = (0f, 0f, gs.is_piggy_bank_filled);
        eventMgr.AddSender(null, EventMsgType.GameConsoleHideOptions);
        if (wndMgr.GetWindowObj<MainPanel>() is not { HasBody: true } panel) return;
        panel.InitStageProgress();
        panel.SetPlayerLevelText();
    }

    // Below the panel, so that its numbers can be read.
    void Celebrate()
    {
        var victory = CreateCanvasGO(App.Resources.Template("Windows/Element/GameConsole/Victory"));
        victory.SetFirst();
        victory.Destroy(VictorySeconds);
        soundMgr.SendWwiseEvent(WwiseName.combo_finished);
    }

    void ClearTable(GameCompleteView end)
    {
        Next(end, GameCompleteState.showfirewerk, 0f);
        MoveHandCardDown();
        game_console?.MoveToEndBefoLevelComplete();
        game_console?.PrepareLevelComplete();
        if (!dataMgr.IsCoreGameplay()) wndMgr.ShowFrontPlane(true);
    }

    void Lose(GameCompleteView end)
    {
        ClearCardFall();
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
        fieldinfo.ClearViewTable<ConsoleCoinsChainView>();
        gs.coins_shown = gs.coins_paid;
        ShowPurse();
    }

    void RunConsoleBottom()
    {
        for (var i = console_bottom_table.Count - 1; i >= 0; i--)
        {
            var leave = console_bottom_table.Items[i];
            leave.tm_wait -= dtTime;
            if (leave.tm_wait > 0f) continue;
            game_console?.MoveBottomContainerToEnd();
            fieldinfo.RemoveView(leave);
        }
    }

    /// <summary>Cards left in the stock turn into coins, one after the other.</summary>
    void RunMoveToScore()
    {
        for (var i = movetoscore_table.Count - 1; i >= 0; i--)
        {
            var card = movetoscore_table.Items[i];
            if (!IsDue(ref card.curtmwait, card.tmwait)) continue;
            if (!card.init) TurnIntoCoins(card, last: i == movetoscore_table.Count - 1);
            card.curtmmove += dtTime;
            if (card.curtmmove >= card.tmmove) fieldinfo.RemoveView(card);
        }
    }

    void TurnIntoCoins(MoveToScoreView card, bool last)
    {
        card.tr = CreateCanvasGO(App.Resources.Template("Windows/Element/GameConsole/SavedCard"));
        card.tr.MakeRect().AnchoredPosition = FieldToCanvas(card.x, card.y);
        card.tr.SetFirst();
        if (wndMgr.GetScaleFactor() is var scale and > 0.01f) card.tr.LocalScale = new(scale, scale, 1f);
        card.tr.Find("Card/Coin/Text")?.Get<Label>()?.Text = card.coins_count.ToString();
        if (card.card == CardType.wild) card.tr.Find("Card")?.Get<Image>()?.Picture = matchMgr.GetSpriteCashe("CardWild");
        RemoveStockCard(card);
        soundMgr.SendWwiseEvent(last ? WwiseName.coins_restcard_last : WwiseName.coins_restcard);
        card.init = true;
    }

    void RemoveStockCard(MoveToScoreView card)
    {
        if (card.card == CardType.jackpot) fieldinfo.RemoveView<JackpotCardView>(card.card_id);
        else if (card.card == CardType.wild) fieldinfo.RemoveView<WildCardView>(card.card_id);
        else fieldinfo.RemoveView<CardView>(card.card_id);
    }
}
