/// <summary>
/// The level's panel: what the player owns and wins, the combo that fills up, the boosters and the options. It has no rules of its own:
/// the field decides, and whoever plays its records tells the panel when something has arrived.
/// </summary>
public sealed partial class GameConsole : BaseConsole
{
    /// <summary>The field of the running level.</summary>
    public GameFieldInfo? fieldinfo;

    DataMgr dataMgr = null!;
    MatchMgr matchMgr = null!;
    EventMgr eventMgr = null!;
    AnalyticMgr analyticMgr = null!;
    DailyQuestMgr dailyQuestMgr = null!;
    EcsFilter<GCBtnTipsComponent> _btnTips = null!;

    // ---- the bars; there from the first show on ----

    Node top_panel_go = null!, info_go = null!, chest_tr = null!;
    PanelTween top_coin_pt = null!, top_chest_pt = null!, top_combo_pt = null!, bottom_main_pt = null!, options_main_pt = null!;
    Group pt_coin_cg = null!;
    Image pt_coin_img = null!;
    Rectangle pt_chest_grid = null!;

    bool built;

    GameFieldInfo Field => fieldinfo ?? throw new InvalidOperationException("The panel has no field yet: it is bound before a level starts.");

    public override void Init(bool fistTime)
    {
        base.Init(fistTime);
        if (!fistTime) return;

        dataMgr = WorldModelLocator.InitModelInstance<DataMgr>(_world);
        matchMgr = WorldModelLocator.InitModelInstance<MatchMgr>(_world);
        eventMgr = WorldModelLocator.InitModelInstance<EventMgr>(_world);
        analyticMgr = WorldModelLocator.InitModelInstance<AnalyticMgr>(_world);
        dailyQuestMgr = WorldModelLocator.InitModelInstance<DailyQuestMgr>(_world);
        _btnTips = _world.Filter<GCBtnTipsComponent>();

        FindBars();
        FindCounters();
        FindCombos();
        FindBoosters();
        FindOptions();
        ClearAdverts();
        built = true;
        SetWildCardFieldScale();

        eventMgr.AddReceiver(Node, EventMsgType.GameStart, (_, _) => GameRestart());
        eventMgr.AddReceiver(Node, EventMsgType.GamePause, (_, _) => OnPause());
        eventMgr.AddReceiver(Node, EventMsgType.GameConsoleHideOptions, (_, _) => OnCloseOptions());
    }

    void FindBars()
    {
        top_panel_go = Part("Top/Container");
        top_coin_pt = Part<PanelTween>("Top/Container/Coin");
        pt_coin_cg = Part<Group>("Top/Container/Coin");
        pt_coin_img = Part<Image>("Top/Container/Coin/IconGreen");
        top_chest_pt = Part<PanelTween>("Top/Container/Chest");
        pt_chest_grid = Part("Top/Container/Chest/Mask/Grid").MakeRect();
        chest_tr = Part("Top/Container/Chest/Chest/Chest");
        top_combo_pt = Part<PanelTween>("Top/Container/Combo");
        bottom_main_pt = Part<PanelTween>("Bottom/Container");
        options_main_pt = Part<PanelTween>("Options/Container");
        info_go = Part("Top/Info");
        info_go.Active = false;
    }

    protected override void OnUpdate()
    {
        base.OnUpdate();
        RunChest();
        RunComboImage();
        RunComboPoints();
        RunPlayerCoins();
        RunChestValues();
        RunPiggiBankCoins();
        RunAdverts();
        RunBtnTips();
    }

    protected override void OnDestroy()
    {
        if (built) eventMgr.RemoveReceiver(Node);
    }

    /// <summary>Everything as it is when a level begins.</summary>
    void GameRestart()
    {
        if (fieldinfo is null) return;
        dailyQuestMgr.StartLevel(); // the panel outlives its level
        ResetCounters();
        ClearAdverts();
        last_show_comobo_id = -1;
        combo_point_pool.Clear();
        ClearComboId();
        SetGameChest();
        SetBoosterBtn();
        CloseOptionsNow();
        SetCombo();
        FlattenPoints();
        xbt_go.Active = false;
        EnableChest(true);
    }

    /// <summary>The level editor deals anew: nothing moves in, all is there.</summary>
    public void EditorGameRestart()
    {
        GameRestart();
        SetComboNormalScale();
        if (cur_combo_image_tr is { } icon) icon.LocalScale = Vector3.One;
        SetXbtNum();
    }

    // ---- for developers ----

    public void EnableInfo(bool enable) => info_go.Active = enable;

    public bool IsInfoEnable() => info_go.Active;

    // the panel shows neither the number of cards nor that of the level
    public void SetCardNum() { }

    public void SetLevelNum() { }

    public void SetLabelFieldCardInfo() { }
}
