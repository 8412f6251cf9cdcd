/// <summary>
/// The level's panel: what the player owns and wins, the combo that fills up, the boosters and the options. It has no rules of its own:
/// the field decides, and whoever plays its orders tells the panel when something has arrived.
/// </summary>
public sealed partial class GameConsole : BaseConsole
{
    /// <summary>The field of the running level.</summary>
    public GameFieldInfo? fieldinfo;

    EcsFilter<GCBtnTipsComponent> _btnTips => field ??= _world.Filter<GCBtnTipsComponent>();

    // ---- the bars; there from the first show on ----

    Node top_panel_go => field ??= Part("Top/Container");
    Node info_go => field ??= Part("Top/Info");
    Node chest_tr => field ??= Part("Top/Container/Chest/Chest/Chest");
    PanelTween top_coin_pt => field ??= Part<PanelTween>("Top/Container/Coin");
    PanelTween top_chest_pt => field ??= Part<PanelTween>("Top/Container/Chest");
    PanelTween top_combo_pt => field ??= Part<PanelTween>("Top/Container/Combo");
    PanelTween bottom_main_pt => field ??= Part<PanelTween>("Bottom/Container");
    PanelTween options_main_pt => field ??= Part<PanelTween>("Options/Container");
    Group pt_coin_cg => field ??= Part<Group>("Top/Container/Coin");
    Image pt_coin_img => field ??= Part<Image>("Top/Container/Coin/IconGreen");
    Rectangle pt_chest_grid => field ??= Part("Top/Container/Chest/Mask/Grid").MakeRect();

    bool built;

    GameFieldInfo Field => fieldinfo ?? throw new InvalidOperationException("The panel has no field yet: it is bound before a level starts.");

    /// <summary>Cards are still to be played: later there is nothing to pause, to give up or to buy.</summary>
    bool IsLevelOn => fieldinfo is { IsWon: false } && !fieldinfo.IsCardFallExists() && !fieldinfo.IsGameComplete();

    public override void Init(bool fistTime)
    {
        base.Init(fistTime);
        if (!fistTime) return;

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
    public void GameRestart()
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
