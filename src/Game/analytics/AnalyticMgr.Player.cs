namespace Korva.Utilites;

/// <summary>Who plays, how long, and what brought the player here.</summary>
public sealed partial class AnalyticMgr
{
    /// <summary>The reminder that brought the player back to the running game.</summary>
    public string d2d_start_notification = "";

    public void SessionStart(int location, int placement, uint number) => Send(AnalyticEventType.d2d_session_start, location, placement, number);

    public void SessionEnd(int location, int placement, uint number, int levels, int playerLevel, int duration) =>
        Send(AnalyticEventType.d2d_session_end, location, placement, number, levels, playerLevel, duration);

    /// <summary>Seconds played since the last report; sent once a day.</summary>
    public void AFSessionDuration(int time) => Send(AnalyticEventType.session_duration, time);

    /// <param name="data">A reminder's text key; what follows the first "_" is left out.</param>
    public AnalyticMap StartFrom(string data) =>
        SendNamed(AnalyticEventType.start_game, (AnalyticParam.Start_From, data.Split('_', 2)[0]));

    public void SetD2DStartNotification(string notification) => d2d_start_notification = notification;

    public void D2DNotification() => d2d_start_notification = "";

    /// <summary>How many seconds the player stayed in a part of the game.</summary>
    public void D2DTimeSpend(int location, int placement, AnalyticTimerType timerType, int amount) =>
        Send(AnalyticEventType.d2d_time_spent, location, placement, timerType.ToString(), amount);

    public AnalyticMap SelectPers(LocType locType, SexType sex) =>
        SendNamed(AnalyticEventType.selectpers, (AnalyticParam.location_index, locType), (AnalyticParam.item_name, sex));

    /// <summary>All that the player has, got and spent so far.</summary>
    public AnalyticMap D2DSetUserProfile() => SendNamed(AnalyticEventType.d2d_set_user_profile,
        (AnalyticParam.Coins_Balance, dataMgr.GetPlayerItemCount(PlayerItemType.coins)),
        (AnalyticParam.Chips_balance, dataMgr.GetPlayerTotalChipsCount()),
        (AnalyticParam.Stars_balance, dataMgr.GetPlayerStarTarotDelta()),
        (AnalyticParam.Coins_get, dataMgr.GetPlayerItemTotalGet(PlayerItemType.coins)),
        (AnalyticParam.Coins_spend, dataMgr.GetPlayerItemTotalSpend(PlayerItemType.coins)),
        (AnalyticParam.Chips_get, dataMgr.GetPlayerItemTotalGet(PlayerItemType.chips) + dataMgr.GetPlayerItemTotalGet(PlayerItemType.chips_premium)),
        (AnalyticParam.Stars_get, dataMgr.GetPlayerItemTotalGet(PlayerItemType.star)),
        (AnalyticParam.Played_Levels, dataMgr.GetPlayerTotalStartCount()),
        (AnalyticParam.Win_levels, dataMgr.GetPlayerWin()),
        (AnalyticParam.Lose_levels, dataMgr.GetPlayerLose()),
        (AnalyticParam.Wild_spend, dataMgr.GetPlayerItemTotalSpend(PlayerItemType.wild)),
        (AnalyticParam.Undo_spend, dataMgr.GetPlayerItemTotalSpend(PlayerItemType.undo)),
        (AnalyticParam.Extra_spend, dataMgr.GetPlayerItemTotalSpend(PlayerItemType.extra)),
        (AnalyticParam.Test_group, PVServerManager.Instance.TestGroup),
        (AnalyticParam.Card_day_count, dataMgr.GetCardDayCount()),
        (AnalyticParam.WildCard, dataMgr.GetPlayerItemCount(PlayerItemType.wild)),
        (AnalyticParam.Undo, dataMgr.GetPlayerItemCount(PlayerItemType.undo)),
        (AnalyticParam.Extra_5_Cards, dataMgr.GetPlayerItemCount(PlayerItemType.extra)),
        (AnalyticParam.Free_Ticket, dataMgr.GetPlayerItemCount(PlayerItemType.free)));
}
