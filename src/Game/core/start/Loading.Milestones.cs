// What the start of the game waits for. Each of these events also comes after a failure: the game then starts with what it has.
partial class Loading
{
    /// <summary>With the share of the bar that each of them fills; together more than a whole bar, so that it reaches its end.</summary>
    static readonly (EventMsgType Milestone, float Share)[] milestones =
    [
        (EventMsgType.LocationReady, .25f),
        (EventMsgType.SoundReady, .3f),
        (EventMsgType.TableCSVReady, .2f),
        (EventMsgType.LoadLocalData, .2f),
        (EventMsgType.LoadServerData, 0f),
        (EventMsgType.StartLoadLocation, 0f),
        (EventMsgType.DialogDataReady, 0f),
        (EventMsgType.IDFAConfirm, 0f),
        (EventMsgType.GDPRConfirm, .15f),
        (EventMsgType.LoadingCompleteGameRes, 0f),
        (EventMsgType.LoadingCompleteGameLevel, 0f),
        (EventMsgType.StartLoadServerMainTable, 0f),
        (EventMsgType.LoadMainTableSyncData, 0f),
    ];

    /// <summary>When each was reached, in real seconds since the start; −1 until then.</summary>
    readonly Dictionary<EventMsgType, double> actionDic = milestones.ToDictionary(static entry => entry.Milestone, static _ => -1d);

    bool IsReached(EventMsgType milestone) => actionDic[milestone] >= 0;

    void Reach(EventMsgType milestone)
    {
        if (!IsReached(milestone)) lastVal += Array.Find(milestones, entry => entry.Milestone == milestone).Share;
        actionDic[milestone] = App.Clock.Real;
    }

    void ListenForMilestones()
    {
        On(EventMsgType.TableCSVReady, () =>
        {
            dataMgr.StartLoadLocalData();
            dataMgr.StartLoadDialogData();
            dataMgr.StartLoadPiggyBankConfig();
            dataMgr.StartLoadMainTableSyncData();
        });
        On(EventMsgType.LoadLocalData, ShowTip);
        On(EventMsgType.LoadServerData, () =>
        {
            if (!IsReached(EventMsgType.StartLoadLocation)) dataMgr.TakeServerDataOnNewDevice();
        });
        On(EventMsgType.LocationReady, () => wndMgr.CreateWaitLoading());
        On(EventMsgType.SoundReady);
        On(EventMsgType.DialogDataReady);
        On(EventMsgType.LoadMainTableSyncData);
        eventMgr.AddReceiver(Node, EventMsgType.AddLoadingVal, (_, data) => lastVal += data is float share ? share : 0f);
        eventMgr.AddReceiver(Node, EventMsgType.DownloadContentReady, (_, _) => isDownloadShow = false);

        void On(EventMsgType milestone, Action? then = null) => eventMgr.AddReceiver(Node, milestone, (_, _) =>
        {
            Reach(milestone);
            then?.Invoke();
        });
    }

    void RunLoading()
    {
        RunGDPRIDFAConfirm();
        if (!IsReached(EventMsgType.DialogDataReady)) return;

        if (!IsReached(EventMsgType.LoadingCompleteGameRes) && matchMgr.IsGameResLoadComplete())
        {
            matchMgr.ClearGameResComponent();
            ObjectPoolHelper.SetPoolParentTr();
            Reach(EventMsgType.LoadingCompleteGameRes);
            return;
        }
        if (IsReached(EventMsgType.LoadingCompleteGameRes)) StartLocation();
        if (IsPlaceLost()) GiveUp();
        if (IsReached(EventMsgType.LoadMainTableSyncData) && !IsReached(EventMsgType.StartLoadServerMainTable)) StartLoadServerMainTable();

        // a machine that draws fewer frames doesn't take longer
        if (sliderVal <= lastVal) Slider.Value = sliderVal += StepOfFrame * MathF.Max(App.Clock.RawDelta / FrameTime, 1f);
        else
        {
            if (IsFirstLevelReady()) Reach(EventMsgType.LoadingCompleteGameLevel);
            if (IsLoadingComplete()) Complete();
        }
        if (needUpdate && !UpdateTr.Active) (UpdateTr.Active, GdprTr.Active) = (true, false);
    }

    /// <summary>New players go straight into a level, which must have its cards by then.</summary>
    bool IsFirstLevelReady() =>
        !dataMgr.IsCoreGameplay() || matchMgr.IsGameDataComplete() || IsReached(EventMsgType.LocationReady) && !matchMgr.IsGameStarted();

    bool IsLoadingComplete() => !needUpdate && !actionDic.ContainsValue(-1);

    /// <summary>The place has all that it needs, and still can't be built.</summary>
    bool IsPlaceLost()
    {
        var isBuilt = locMgr.GetLocation(typeof(MainLocation)) is { locActType: LocActType.show };
        placeWait = isBuilt && !IsReached(EventMsgType.LocationReady) ? placeWait + App.Clock.RawDelta : 0f;
        return placeWait > PlacePatience;
    }

    void StartLocation()
    {
        if (IsReached(EventMsgType.StartLoadLocation)) return;
        foreach (var needed in (ReadOnlySpan<EventMsgType>)[EventMsgType.LoadServerData, EventMsgType.LoadLocalData, EventMsgType.TableCSVReady,
            EventMsgType.GDPRConfirm, EventMsgType.LoadMainTableSyncData])
            if (!IsReached(needed)) return;

        if (!areFilesChecked) CheckFiles();
        if (isDownloadShow) return;
        Reach(EventMsgType.StartLoadLocation);
        // without these panels the player couldn't get anywhere
        if (IsWhole(nameof(MainPanel)) && IsWhole(nameof(GameConsole))) locMgr.CreateLocation<MainLocation>();
        else GiveUp();
    }

    static bool IsWhole(string panel) => App.Resources.Template(WindowMgr.GetWndResPath(panel)) is { IsEmpty: false };

    void GiveUp()
    {
        complete = true;
        PlainNotice.TellDamaged();
    }

    // Only now the place is certain, and the version of its files, which the server's tables may change.
    void CheckFiles()
    {
        areFilesChecked = true;
        downloadMgr.GetAllFilesReadyInfo();
        downloadMgr.ClearOldBundles();
        if (dataMgr.GetPlayerLoadLoc() is > 0 and var next && next != dataMgr.GetPlayerLoc())
        {
            wndMgr.CreateWindow<DownloadContent>(WndType.window).SetDownloadLocItem(next, DownloadContent.StartType.change_location_with_play);
            return;
        }
        dataMgr.ResetPlayerLoadLoc(); // the place that he plays in is fetched before it is shown
        if (downloadMgr.IsLocFilesReadyExistsInfo(dataMgr.GetPlayerLoc())) return;
        wndMgr.CreateWindow<DownloadContent>(WndType.top_loading).SetDownloadLocItem(dataMgr.GetPlayerLoc(), DownloadContent.StartType.loading);
        isDownloadShow = true;
    }

    /// <summary>Nobody waits for the answer.</summary>
    void StartLoadServerMainTable()
    {
        Reach(EventMsgType.StartLoadServerMainTable);
        dataMgr.GetMainTableFromServer();
        dataMgr.GetTestTableFromServer();
    }

    void Complete()
    {
        complete = true;
        soundMgr.SendWwiseEvent(WwiseName.music, 0);
        dataMgr.InitPlayerPiggiBank();
        dataMgr.InitOffer2();
        dataMgr.InitOffer3();
        if (isLoginAsked) SlideInLogin();
        else OnPlay();
    }

    void OnPlay()
    {
        isPlayStart = true;
        wndMgr.GetSessionComponent().waitLoadingLoc = false;
        if (dataMgr.GetApplicationStartCount() == 0) analyticMgr.AppFistStart();
        dataMgr.SetApplicationFistStartTime();
        dataMgr.AddApplicationStartCount();
        dataMgr.SetApplicationVersion();
        if (dataMgr.CheckUptime() | dataMgr.CheckBuffUptime() | dataMgr.TakeBackPaidSalonAnswer()) dataMgr.SaveData();
        if (!matchMgr.IsGameStarted())
        {
            locMgr.GetCurrentLocObj()?.ShowPanel();
            locMgr.StartAnalyticTimer(AnalyticTimerType.Lobby);
        }
        dataMgr.StartLoadExternalData();
        dataMgr.StopSyncServerMainTableData();
        dataMgr.InitAFSession();
        downloadMgr.DownloadFiles(dataMgr.GetPlayerLoc() + 1, true);
        CloseWindow();
    }
}
