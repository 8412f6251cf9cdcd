namespace Korva.Utilites;

/// <summary>
/// Everything the game knows and remembers: the tables it ships with, the player's records, the settings, and the saves of
/// all that. Each topic has its own file and its own small state.
/// </summary>
public sealed partial class DataMgr(EcsWorld world) : BaseMgr(world)
{
    readonly EcsFilter<JobCSVParseComponent> _parseJobs = world.Filter<JobCSVParseComponent>();
    readonly EcsFilter<LoadingCSVTableComponent> _csvRequests = world.Filter<LoadingCSVTableComponent>();

    public override void GetBroadCastMgr()
    {
        WorldModelLocator.InitModelInstance<LocalizationMgr>(_world);
        WorldModelLocator.InitModelInstance<EventMgr>(_world);
        WorldModelLocator.InitModelInstance<AnalyticMgr>(_world);
        WorldModelLocator.InitModelInstance<GameCenterMgr>(_world);
    }

    public override void AfterInit()
    {
        InitTables();
        InitDefaultValues();
    }

    /// <summary>The player's many small marks.</summary>
    public PlayerGeneralInfo GetPlayerGeneralInfo() => SingleRow<PlayerGeneralInfo>();

    /// <summary>The player's tables and what starts in them; the settings stay.</summary>
    public void ClearPlayerData()
    {
        datadic.Clear();
        InitTables();
        InitDefaultValues();
    }

    public bool IsDataReady() => canLocalSaveData && config_data_ready;

    void InitDefaultValues()
    {
        SetPlayerPlayLoc(0);
        settings.or = (int)GetDefaultOrientation();
        settings.localNotifEnable = true;
        GetPlayerSlotInfo().reward_index = -1;
    }

    /// <summary>Tells the counters on screen that an amount has changed.</summary>
    void RefreshCounters(PlayerItemType type) => _world.New<UIDataRefreshComponent>().itemtype = type;
}
