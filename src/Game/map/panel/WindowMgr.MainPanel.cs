namespace Korva.Utilites;

/// <summary>Requests to the main screen.</summary>
public sealed partial class WindowMgr
{
    /// <param name="top_on_start">top_on_end keeps the top bar in view.</param>
    public void BlockMainPanel(TopOnStart top_on_start, bool chest_on_start, bool bank_on_start)
    {
        CDebug.Log($"panel block: top_on_start={top_on_start}, chest_on_start={chest_on_start}, bank_on_start={bank_on_start}");
        var block = _world.One<BlockMainPanelTweenComponent>();
        (block.top_on_start, block.chest_on_start, block.bank_on_start) = (top_on_start, chest_on_start, bank_on_start);
    }

    public void ClearBlockMainPanel() => _world.RemoveAll<BlockMainPanelTweenComponent>();

    public void StartTLEWin(int level_index)
    {
        if (_world.Any<TLEWinMoveComponent>()) return;
        CDebug.Log($"init tle: satrt tle level={level_index}"); // sic
        _world.One<TLEWinMoveComponent>().level_index = level_index;
        GetWindowObj<TLEPanel>()?.BlockPanelOnCameraMove();
    }

    /// <summary>A won level of the event is still to be celebrated, or just is.</summary>
    public bool IsTLEWin() => _world.Any<TLEWinMoveComponent>() || GetWindowObj<TLELevels>() is { IsPredicting: true };

    public void ClearTLEWin() => _world.RemoveAll<TLEWinMoveComponent>();

    /// <summary>Lets the play button change to the next level's number.</summary>
    public void PrepareMainPanelBtn(int start_level)
    {
        var button = _world.New<StartBtnPlayMainPanel>();
        (button.start_level, button.wait, button.tmwait, button.tmmove) = (start_level, true, .5f, .6f);
    }

    public void StopWaitPlayMainPanelBtn()
    {
        if (_world.Filter<StartBtnPlayMainPanel>().First is { } button) button.wait = false;
    }

    public void ClearMaunPanelPlayBtn() => _world.RemoveAll<StartBtnPlayMainPanel>(); // sic

    public void SetNoInteractiveMainPanel() => _world.One<InteractiveMainPanelComponent>();

    /// <summary>True while the panel refuses to open its windows.</summary>
    public bool IsInteractiveMainPanel() => _world.Any<InteractiveMainPanelComponent>();

    public void ClearInteractiveMainPanel() => _world.RemoveAll<InteractiveMainPanelComponent>();

    public void StartInteractiveMainPanel() => _world.One<StartInteractiveMainPanel>();

    public void ClearStartInteractiveMainPanel() => _world.RemoveAll<StartInteractiveMainPanel>();

    /// <summary>Shows on the main screen that somebody has written, or takes the notice away.</summary>
    public void ShowChatNotify(bool enable, float tmWait, float tmShow)
    {
        var notice = _world.One<ShowChatNotify>();
        (notice.eneble, notice.tmcountwait, notice.tmcountmove) = (enable, tmWait, tmShow);
        notice.curtmwait = notice.curtmmove = 0f;
    }

    public void CreateCoinsToMainPanel(int coins)
    {
        if (coins <= 0) return;
        var flight = _world.New<CoinsMainPanelComponent>();
        (flight.isplaybtn, flight.coins, flight.activate_custom_tips) = (true, coins, -1);
        (flight.tmcountmove, flight.after_move_tw_wait) = (3f, .5f);
        _world.Apply();
    }

    public void ClearCoinsToMainPanel() => _world.RemoveAll<CoinsMainPanelComponent>();

    public void CompleteCoinsToMainPanel()
    {
        foreach (var (_, flight) in _world.Filter<CoinsMainPanelComponent>())
            flight.init = flight.complete = flight.isstart_sound = flight.issound = true;
    }

    public bool IsCoinsToMainPanel() => _world.Any<CoinsMainPanelComponent>();

    /// <summary>Stars that are asked for while others fly join them.</summary>
    /// <param name="playerStar">Not looked at: the panel counts by itself.</param>
    public void CreateStarToMainPanel(int star, int playerStar, float tmwait)
    {
        if (_world.Filter<StarToMainPanelComponent>().First is { } flying)
        {
            flying.init_star_count += star;
            return;
        }
        var flight = _world.One<StarToMainPanelComponent>();
        (flight.init_star_count, flight.player_star_count) = (star, 5);
        (flight.tmcountwait, flight.tmcountmove) = (tmwait, 1.6f);
    }

    public void ClearStarToMainPanel() => _world.RemoveAll<StarToMainPanelComponent>();

    /// <summary>Won stars, or what their bank gives, are still on the way.</summary>
    public bool IsStarsToMainPanel() => _world.Any<StarToMainPanelComponent>() || _world.Any<BankToMainPanelComponent>();

    /// <summary>Takes away stars that fly, with their pictures.</summary>
    public void ClearFlyStars()
    {
        foreach (var (_, flying) in _world.Filter<FlyStarsComponent>())
        {
            flying.tr_en?.Destroy();
            flying.tr_dis?.Destroy();
        }
        _world.RemoveAll<FlyStarsComponent>();
    }

    public void HideTaskMainPanel(float tmMove, float tmWait)
    {
        var hide = _world.One<HideTaskMainPanel>();
        (hide.curtmwait, hide.tmcountwait, hide.curtmmove, hide.tmcountmove) = (0f, tmWait, 0f, tmMove);
    }

    public void CreateWaitLoading() => _world.New<WaitLoadingCloseComponent>();

    public void ClearWaitLoading() => _world.RemoveAll<WaitLoadingCloseComponent>();
}
