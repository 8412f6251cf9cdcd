// The shop, its sale, and the shop for wild cards.
public sealed partial class MainPanel
{
    const float SaleSeconds = 3f, SaleTextSeconds = .5f;

    Node sale => field ??= Part("Top/Container/Panel/Body/Coin/Timer");
    Label sale_text => field ??= Part<Label>("Top/Container/Panel/Body/Coin/Timer/Text");
    float current_server_sale_update = SaleSeconds, cur_sale_timer_text = SaleTextSeconds;
    bool is_enabled_server_sale;
    DateTime server_sale_end_time = DateTime.MinValue;

    public void OnStore()
    {
        if (OpenForPlayer<Store>() is not { } store) return;
        store.SetAnalyticInfo("Map", "other", 0);
        var level = dataMgr.GetLevelInfo();
        analyticMgr.D2DOpenStore(level.loc_level_index + 1, level.level_table_id, level.level_num, 0, "Map", "other",
            dataMgr.GetPlayerItemCount(PlayerItemType.coins), dataMgr.GetLastCardOpenPeaceAnalyticNum(),
            dataMgr.GetPlayerStarTarotDelta(), dataMgr.GetPlayerPurchaseUserCategory());
    }

    public void OnJokerStore() => OpenForPlayer<JokerStore>();

    void RunSale(float delta)
    {
        current_server_sale_update += delta;
        if (current_server_sale_update > SaleSeconds)
        {
            current_server_sale_update = 0f;
            is_enabled_server_sale = PVServerManager.Instance.Is_active_server_sale(out server_sale_end_time);
            sale.Active = is_enabled_server_sale;
        }
        if (!is_enabled_server_sale) return;
        cur_sale_timer_text += delta;
        if (cur_sale_timer_text <= SaleTextSeconds) return;
        cur_sale_timer_text = 0f;
        sale_text.Text = LocalizationUtility.GetClockText(Math.Max((int)(server_sale_end_time - App.Clock.UtcNow).TotalSeconds, 0));
    }
}
