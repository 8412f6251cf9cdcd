namespace Korva.Utilites;

/// <summary>Who plays, how long, and what brought the player here.</summary>
public sealed partial class AnalyticMgr
{
    /// <summary>The reminder that brought the player back to the running game.</summary>
    public string d2d_start_notification = "";

    public void SessionStart(int location, int placement, uint number) => Send(AnalyticEventType.d2d_session_start, location, placement, number);

    public void SessionEnd(int location, int placement, uint number, int levels, int player_level, int duration) =>
        Send(AnalyticEventType.d2d_session_end, location, placement, number, levels, player_level, duration);

    /// <summary>Seconds played since the last report; sent once a day.</summary>
    public void AFSessionDuration(int time) => Send(AnalyticEventType.session_duration, time);

    /// <param name="data">A reminder's text key; what follows the first "_" is left out.</param>
    public AnalyticMap StartFrom(string data)
    {
        var map = CreateAnalyticAct(AnalyticEventType.start_game);
        map.Add(AnalyticParam.Start_From, data.Split('_', 2)[0]);
        return map;
    }

    public void SetD2DStartNotification(string notification) => d2d_start_notification = notification;

    public void D2DNotification() => d2d_start_notification = "";

    /// <summary>How many seconds the player stayed in a part of the game.</summary>
    public void D2DTimeSpend(int location, int placement, AnalyticTimerType timer_type, int amount) =>
        Send(AnalyticEventType.d2d_time_spent, location, placement, timer_type.ToString(), amount);

    public AnalyticMap SelectPers(LocType loctype, SexType sex)
    {
        var map = CreateAnalyticAct(AnalyticEventType.selectpers);
        map.Add(AnalyticParam.location_index, loctype);
        map.Add(AnalyticParam.item_name, sex);
        return map;
    }

    /// <summary>All that the player has, got and spent so far.</summary>
    public AnalyticMap D2DSetUserProfile()
    {
        var map = CreateAnalyticAct(AnalyticEventType.d2d_set_user_profile);
        map.Add(AnalyticParam.Coins_Balance, dataMgr.GetPlayerItemCount(PlayerItemType.coins));
        map.Add(AnalyticParam.Chips_balance, dataMgr.GetPlayerTotalChipsCount());
        map.Add(AnalyticParam.Stars_balance, dataMgr.GetPlayerStarTarotDelta());
        map.Add(AnalyticParam.Coins_get, dataMgr.GetPlayerItemTotalGet(PlayerItemType.coins));
        map.Add(AnalyticParam.Coins_spend, dataMgr.GetPlayerItemTotalSpend(PlayerItemType.coins));
        map.Add(AnalyticParam.Chips_get,
            dataMgr.GetPlayerItemTotalGet(PlayerItemType.chips) + dataMgr.GetPlayerItemTotalGet(PlayerItemType.chips_premium));
        map.Add(AnalyticParam.Stars_get, dataMgr.GetPlayerItemTotalGet(PlayerItemType.star));
        map.Add(AnalyticParam.Played_Levels, dataMgr.GetPlayerTotalStartCount());
        map.Add(AnalyticParam.Win_levels, dataMgr.GetPlayerWin());
        map.Add(AnalyticParam.Lose_levels, dataMgr.GetPlayerLose());
        map.Add(AnalyticParam.Wild_spend, dataMgr.GetPlayerItemTotalSpend(PlayerItemType.wild));
        map.Add(AnalyticParam.Undo_spend, dataMgr.GetPlayerItemTotalSpend(PlayerItemType.undo));
        map.Add(AnalyticParam.Extra_spend, dataMgr.GetPlayerItemTotalSpend(PlayerItemType.extra));
        map.Add(AnalyticParam.Test_group, PVServerManager.Instance.TestGroup);
        map.Add(AnalyticParam.Card_day_count, dataMgr.GetCardDayCount());
        map.Add(AnalyticParam.WildCard, dataMgr.GetPlayerItemCount(PlayerItemType.wild));
        map.Add(AnalyticParam.Undo, dataMgr.GetPlayerItemCount(PlayerItemType.undo));
        map.Add(AnalyticParam.Extra_5_Cards, dataMgr.GetPlayerItemCount(PlayerItemType.extra));
        map.Add(AnalyticParam.Free_Ticket, dataMgr.GetPlayerItemCount(PlayerItemType.free));
        return map;
    }
}
