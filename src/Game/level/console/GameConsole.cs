/// <summary>
/// The level's panel: what the player owns and wins, the combo that fills up, the boosters and the options. It has no rules of its own:
/// the field decides, and the players of its orders tell the panel when something has arrived.
/// </summary>
public sealed partial class GameConsole : BaseConsole
{
    /// <summary>The field of the running level.</summary>
    public GameFieldInfo? fieldinfo;

    EcsFilter<GCBtnTipsComponent> BtnTips => field ??= World.Filter<GCBtnTipsComponent>();

    // ---- the bars; there from the first show on ----

    Node TopPanelGo => field ??= Part("Top/Container");
    Node Info => field ??= Part("Top/Info");
    Node ChestTr => field ??= Part("Top/Container/Chest/Chest/Chest");
    PanelTween TopCoinPt => field ??= Part<PanelTween>("Top/Container/Coin");
    PanelTween TopChestPt => field ??= Part<PanelTween>("Top/Container/Chest");
    PanelTween TopComboPt => field ??= Part<PanelTween>("Top/Container/Combo");
    PanelTween BottomMainPt => field ??= Part<PanelTween>("Bottom/Container");
    PanelTween OptionsMainPt => field ??= Part<PanelTween>("Options/Container");
    Group PtCoinCg => field ??= Part<Group>("Top/Container/Coin");
    Image PtCoinImg => field ??= Part<Image>("Top/Container/Coin/IconGreen");
    Rectangle PtChestGrid => field ??= Part("Top/Container/Chest/Mask/Grid").MakeRect();

    bool built;

    GameFieldInfo Field => fieldinfo ?? throw new InvalidOperationException("The panel has no field yet: it is bound before a level starts.");

    /// <summary>Cards are still to be played: later there is nothing to pause, to give up or to buy.</summary>
    bool IsLevelOn => fieldinfo is { IsWon: false } && !fieldinfo.IsCardFallExists() && !fieldinfo.IsGameComplete();

    public override void Init(bool fistTime)
    {
        base.Init(fistTime);
        if (!fistTime) return;

        Info.Active = false;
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

    /// <summary>Everything as it is when a level begins.</summary>
    public void GameRestart()
    {
        if (fieldinfo is null) return;
        dailyQuestMgr.StartLevel(); // the panel outlives its level
        ResetCounters();
        ClearAdverts();
        lastShowComboId = -1;
        comboPointPool.Clear();
        ClearComboId();
        SetGameChest();
        SetBoosterBtn();
        CloseOptionsNow();
        SetCombo();
        FlattenPoints();
        BetMark.Active = false;
        EnableChest(true);
    }

    /// <summary>For the level editor: everything is there at once, and nothing moves in.</summary>
    public void EditorGameRestart()
    {
        GameRestart();
        SetComboNormalScale();
        if (curComboImageTr is { } icon) icon.LocalScale = Vector3.One;
        SetXbtNum();
    }

    // ---- for developers ----

    public void EnableInfo(bool enable) => Info.Active = enable;

    public bool IsInfoEnable() => Info.Active;

    // the panel shows neither the number of cards nor that of the level
    public void SetCardNum() { }

    public void SetLevelNum() { }

    public void SetLabelFieldCardInfo() { }
}
