namespace Korva.Utilites;

/// <summary>Requests to the main screen.</summary>
public sealed partial class WindowMgr
{
    /// <param name="topOnStart">top_on_end keeps the top bar in view.</param>
    public void BlockMainPanel(TopOnStart topOnStart, bool chestOnStart, bool bankOnStart)
    {
        CDebug.Log($"panel block: top_on_start={topOnStart}, chest_on_start={chestOnStart}, bank_on_start={bankOnStart}");
        var block = world.One<BlockMainPanelTweenComponent>();
        (block.top_on_start, block.chest_on_start, block.bank_on_start) = (topOnStart, chestOnStart, bankOnStart);
    }

    public void ClearBlockMainPanel() => world.RemoveAll<BlockMainPanelTweenComponent>();

    public void StartTLEWin(int levelIndex)
    {
        if (world.Any<TLEWinMoveComponent>()) return;
        CDebug.Log($"init tle: satrt tle level={levelIndex}"); // sic
        world.One<TLEWinMoveComponent>().level_index = levelIndex;
        GetWindowObj<TLEPanel>()?.BlockPanelOnCameraMove();
    }

    /// <summary>A won level of the event is being celebrated, or is still to be.</summary>
    public bool IsTLEWin() => world.Any<TLEWinMoveComponent>() || GetWindowObj<TLELevels>() is { IsPredictionOpen: true };

    public void ClearTLEWin() => world.RemoveAll<TLEWinMoveComponent>();

    /// <summary>Lets the play button change to the next level's number.</summary>
    public void PrepareMainPanelBtn(int startLevel)
    {
        var button = world.New<StartBtnPlayMainPanel>();
        (button.start_level, button.wait, button.tmwait, button.tmmove) = (startLevel, true, .5f, .6f);
    }

    public void StopWaitPlayMainPanelBtn()
    {
        if (world.Filter<StartBtnPlayMainPanel>().First is { } button) button.wait = false;
    }

    public void ClearMaunPanelPlayBtn() => world.RemoveAll<StartBtnPlayMainPanel>(); // sic

    public void SetNoInteractiveMainPanel() => world.One<InteractiveMainPanelComponent>();

    /// <summary>True while the panel refuses to open its windows.</summary>
    public bool IsInteractiveMainPanel() => world.Any<InteractiveMainPanelComponent>();

    public void ClearInteractiveMainPanel() => world.RemoveAll<InteractiveMainPanelComponent>();

    public void StartInteractiveMainPanel() => world.One<StartInteractiveMainPanel>();

    public void ClearStartInteractiveMainPanel() => world.RemoveAll<StartInteractiveMainPanel>();

    /// <summary>Shows on the main screen that somebody has written, or takes the notice away.</summary>
    public void ShowChatNotify(bool enable, float tmWait, float tmShow)
    {
        var notice = world.One<ShowChatNotify>();
        (notice.eneble, notice.tmcountwait, notice.tmcountmove) = (enable, tmWait, tmShow);
        notice.curtmwait = notice.curtmmove = 0f;
    }

    public void CreateCoinsToMainPanel(int coins)
    {
        if (coins <= 0) return;
        var flight = world.New<CoinsMainPanelComponent>();
        (flight.isplaybtn, flight.coins, flight.activate_custom_tips) = (true, coins, -1);
        (flight.tmcountmove, flight.after_move_tw_wait) = (3f, .5f);
        world.Apply();
    }

    public void ClearCoinsToMainPanel() => world.RemoveAll<CoinsMainPanelComponent>();

    public void CompleteCoinsToMainPanel()
    {
        foreach (var (_, flight) in world.Filter<CoinsMainPanelComponent>())
            flight.init = flight.complete = flight.isstart_sound = flight.issound = true;
    }

    public bool IsCoinsToMainPanel() => world.Any<CoinsMainPanelComponent>();

    /// <summary>Stars that are asked for while others fly join them.</summary>
    /// <param name="playerStar">Ignored: the panel counts by itself.</param>
    public void CreateStarToMainPanel(int star, int playerStar, float tmWait)
    {
        if (world.Filter<StarToMainPanelComponent>().First is { } flying)
        {
            flying.init_star_count += star;
            return;
        }
        var flight = world.One<StarToMainPanelComponent>();
        (flight.init_star_count, flight.player_star_count) = (star, 5);
        (flight.tmcountwait, flight.tmcountmove) = (tmWait, 1.6f);
    }

    public void ClearStarToMainPanel() => world.RemoveAll<StarToMainPanelComponent>();

    /// <summary>Won stars, or what their bank gives, are still on the way.</summary>
    public bool IsStarsToMainPanel() => world.Any<StarToMainPanelComponent>() || world.Any<BankToMainPanelComponent>();

    /// <summary>Takes away stars that fly, with their pictures.</summary>
    public void ClearFlyStars()
    {
        foreach (var (_, flying) in world.Filter<FlyStarsComponent>())
        {
            flying.tr_en?.Destroy();
            flying.tr_dis?.Destroy();
        }
        world.RemoveAll<FlyStarsComponent>();
    }

    public void HideTaskMainPanel(float tmMove, float tmWait)
    {
        var hide = world.One<HideTaskMainPanel>();
        (hide.curtmwait, hide.tmcountwait, hide.curtmmove, hide.tmcountmove) = (0f, tmWait, 0f, tmMove);
    }

    public void CreateWaitLoading() => world.New<WaitLoadingCloseComponent>();

    public void ClearWaitLoading() => world.RemoveAll<WaitLoadingCloseComponent>();
}
