// Analytics reports on boosters and stores.
public sealed partial class GameConsole
{
    /// <summary>
    /// Without a running game an empty LevelInfo takes its place, so the reports need no null
    /// checks.
    /// </summary>
    LevelInfo Level => matchMgr.GetGameStart()?.level_info ?? new();

    int Bet => matchMgr.GetGameStart()?.Bet ?? 1;

    bool IsEvent => matchMgr.GetGameStart()?.showtype == GameType.tle;

    /// <summary>
    /// 0 = no event. The index counts from 0, so the first place is reported as 1.
    /// </summary>
    int EventLevel => IsEvent ? Level.placement_index + 1 : 0;

    /// <summary>
    /// An event hides the other two cases. Outside an event the field must be bound, or Field
    /// throws.
    /// </summary>
    string GeneralSource => IsEvent ? "TLE" : Field.IsEndDeckCard() ? "Level_End" : "Level_Play";

    string DetailedSource(PlayerItemType item)
    {
        var game = matchMgr.GetGameStart();
        return item switch
        {
            PlayerItemType.wild => $"Level_WildCard_{Nth(game?.used_wild_bought)}",
            PlayerItemType.extra => $"Level_Extra_5_Cards_{Nth(game?.used_extra_bought)}",
            PlayerItemType.undo => $"Level_Undo_{Nth(game?.used_undo_bought)}",
            _ => "other",
        };

        // Names the purchase that comes next: 0 bought gives "1", 3 give "4", and from 4 on it is
        // "4+".
        static string Nth(int? bought) => bought is { } count and < 4 ? (count + 1).ToString() : "4+";
    }

    void ReportUse(PlayerItemType item)
    {
        var level = Level;
        // The stock is read at this moment, so the report has the count before or after the use,
        // depending on where the caller puts this call.
        analyticMgr.D2DBonusSpend(level.loc_level_index + 1, level.level_table_id, level.level_num, EventLevel, Bet, item, 1,
            dataMgr.GetPlayerItemCount(item));
    }

    /// <summary>
    /// One purchase gives two reports, the item gained and the coins spent. Both read the stock as
    /// it is now, so a change to the player's items or coins moved across this call alters the
    /// reported numbers.
    /// </summary>
    void ReportPurchase(PlayerItemType item, int cost)
    {
        var level = Level;
        analyticMgr.D2DBonusGet(level.loc_level_index + 1, level.level_table_id, level.level_num, item, "Coins", "none", 1, Bet,
            dataMgr.GetPlayerItemCount(item));
        analyticMgr.D2DCoinsSpend(level.loc_level_index + 1, level.level_table_id, level.level_num, EventLevel, Bet,
            IsEvent ? GameType.tle : GameType.game, "Boosters", DetailedSource(item), cost, dataMgr.GetPlayerItemCount(PlayerItemType.coins));
        // The counter goes up before it is compared, so the first purchase reads 1 and is reported
        // as the first. Compared before the increase, the second purchase would be the one that
        // matches.
        switch (item)
        {
            case PlayerItemType.extra:
                dataMgr.AddPlayerBuyExtraCount();
                if (dataMgr.GetPlayerBuyExtraCount() == 1) analyticMgr.ExtraFistBuy();
                break;
            case PlayerItemType.undo:
                dataMgr.AddPlayerBuyUndoCount();
                if (dataMgr.GetPlayerBuyUndoCount() == 1) analyticMgr.UndoFistBuy();
                break;
            case PlayerItemType.wild:
                dataMgr.AddPlayerBuyWildCount();
                if (dataMgr.GetPlayerBuyWildCount() == 1) analyticMgr.WildFistBuy();
                break;
        }
    }

    /// <summary>The panel's coins were tapped.</summary>
    public void OnStore()
    {
        // Without a field the comparison with true is false, so nothing opens. The item none opens
        // the general store, with "other" as its detailed source.
        if (fieldinfo?.IsComboEnabled() == true && !matchMgr.IsBisyGame()) OpenStoreFor(PlayerItemType.none);
    }

    void OpenStoreFor(PlayerItemType item)
    {
        if (wndMgr.IsWndOpenOrAsked(WndType.window)) return; // by another finger
        if (item == PlayerItemType.wild) wndMgr.CreateWindow<JokerStore>(WndType.window);
        else wndMgr.CreateWindow<Store>(WndType.window).SetAnalyticInfo(GeneralSource, DetailedSource(item), EventLevel);
        var level = Level;
        // Sent for both stores, and only when a window was really asked for: the early return
        // above skips it.
        analyticMgr.D2DOpenStore(level.loc_level_index + 1, level.level_table_id, level.level_num, EventLevel, GeneralSource, DetailedSource(item),
            dataMgr.GetPlayerItemCount(PlayerItemType.coins), dataMgr.GetLastCardOpenPeaceAnalyticNum(),
            dataMgr.GetPlayerStarTarotDelta(), dataMgr.GetPlayerPurchaseUserCategory());
    }
}
