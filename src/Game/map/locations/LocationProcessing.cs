namespace Korva.Utilites;

/// <summary>Carries out what <see cref="LocationMgr"/> writes down: places are loaded, shown and unloaded, and the map wakes after a level.</summary>
public sealed class LocationProcessing(EcsWorld world) : IEcsSystem
{
    const float UnloadWait = .1f, ShortWait = .05f, LobbyWait = .5f; // seconds between the steps of a change, while the screen is covered

    readonly EcsWorld world = world;
    readonly EcsFilter<CameraComponent> cam = world.Filter<CameraComponent>();
    readonly EcsFilter<LocationComponent> actLoc = world.Filter<LocationComponent>();
    readonly EcsFilter<NextLocComponent> nextLoc = world.Filter<NextLocComponent>();
    readonly EcsFilter<SlotLocComponent> slotLoc = world.Filter<SlotLocComponent>();
    readonly EcsFilter<TaroLocComponent> taroLoc = world.Filter<TaroLocComponent>();
    readonly EcsFilter<TLELocComponent> tleLoc = world.Filter<TLELocComponent>();
    readonly EcsFilter<SalonLocComponent> salonLoc = world.Filter<SalonLocComponent>();
    readonly EcsFilter<AfterPlayMoveComponent> afterPlay = world.Filter<AfterPlayMoveComponent>();
    readonly EcsFilter<AnalyticTimerComponent> analyticTimer = world.Filter<AnalyticTimerComponent>();

    ReceiverEventComponent? startInteractiveR, endInteractiveR;

    public void Initialize(EcsWorld world)
    {
        startInteractiveR = eventMgr.AddReceiver(null, EventMsgType.StartLocationInteractive, (_, _) => SetInteractive(InteractiveState.start));
        endInteractiveR = eventMgr.AddReceiver(null, EventMsgType.EndLocationInteractive, (_, _) => SetInteractive(InteractiveState.end));
    }

    public void Destroy()
    {
        if (startInteractiveR is not null) eventMgr.RemoveReceiver(startInteractiveR);
        if (endInteractiveR is not null) eventMgr.RemoveReceiver(endInteractiveR);
    }

    public void Run()
    {
        foreach (var (entity, location) in actLoc.Backwards) RunLocation(entity, location);
        if (nextLoc.First is { } change) RunNextLocation(change);
        RunRoom(slotLoc, UnloadWait);
        RunRoom(taroLoc, ShortWait);
        RunRoom(tleLoc, UnloadWait);
        RunRoom(salonLoc, wndMgr.IsWndExists<SalonLobby>() ? LobbyWait : ShortWait);
        if (afterPlay.First is { } after) RunAfterPlay(after);
        foreach (var (entity, timer) in analyticTimer.Backwards) RunTimer(entity, timer);
    }

    void RunLocation(int entity, LocationComponent location)
    {
        switch (location.locActType)
        {
            case LocActType.none:
                location.locActType = LocActType.loading;
                locMgr.StartLoadResources(location.locId);
                break;
            case LocActType.loading:
                locMgr.GetLoadResources(location.locId);
                if (!locMgr.IsResourceReady(location.locId) || cam.First?.camera3d is null) break;
                location.locActType = LocActType.show;
                location.obj?.SetStatus(LocActType.show);
                break;
            case LocActType.show: location.obj?.SetStatus(LocActType.show); break;
            case >= LocActType.unload_to_next: Unload(entity, location); break;
        }
    }

    void Unload(int entity, LocationComponent location)
    {
        if (location.obj is { } place && place.Exists())
        {
            place.SetStatus(location.locActType);
            place.Node.Destroy();
        }
        locMgr.UnloadResources(location.locId);
        var act = location.locActType;
        (location.stype, location.obj) = (null, null);
        world.RemoveEntity(entity);
        GoOn(act);
    }

    void GoOn(LocActType act)
    {
        switch (act)
        {
            case LocActType.unload_to_next: locMgr.SetNextLocState(StartNextLocState.unloadunusedassets, UnloadWait); break;
            case LocActType.unload_to_slot: locMgr.SetSlotLocState(SecondaryLocState.unloadunusedassets, UnloadWait); break;
            case LocActType.unload_to_taro: locMgr.SetTaroLocState(SecondaryLocState.unloadunusedassets, UnloadWait); break;
            case LocActType.unload_to_tle: locMgr.SetTLELocState(SecondaryLocState.unloadunusedassets, UnloadWait); break;
            case LocActType.unload_to_salon: locMgr.SetSalonLocState(SecondaryLocState.unloadunusedassets, UnloadWait); break;
        }
    }

    void RunNextLocation(NextLocComponent change)
    {
        change.tmCurAct += App.Clock.Delta;
        if (change.tmCurAct < change.tmAct) return;
        switch (change.state)
        {
            case StartNextLocState.unloadunusedassets:
                locMgr.ClearSwitchToNextStageLocation();
                change.Set(StartNextLocState.loadnextloc, UnloadWait);
                break;
            case StartNextLocState.loadnextloc:
                if (change.cleardata) EnterNewPlace(change.loc_index);
                locMgr.CreateLocation<MainLocation>();
                change.Set(StartNextLocState.waitnextloc, 0f);
                break;
            case StartNextLocState.closechangescreen:
                ArriveOnMap();
                world.RemoveEntity(nextLoc.FirstEntity);
                soundMgr.SendWwiseEvent(WwiseName.fade_in_whoosh, 0);
                break;
        }
    }

    /// <summary>The same for a place beside the map, which knows by itself what to show.</summary>
    void RunRoom<T>(EcsFilter<T> changes, float wait) where T : SecondaryLocComponent
    {
        if (changes.First is not { } change) return;
        change.tmCurAct += App.Clock.Delta;
        if (change.tmCurAct < change.tmAct) return;
        switch (change.state)
        {
            case SecondaryLocState.unloadunusedassets:
                if (change is TaroLocComponent) dataMgr.DisableTips014Show();
                change.Set(SecondaryLocState.loadnextloc, wait);
                break;
            case SecondaryLocState.loadnextloc:
                locMgr.CreateLocation(change.Room);
                change.Set(SecondaryLocState.waitnextloc, 0f);
                break;
            case SecondaryLocState.startclosechangescreen: locMgr.GetCurrentLocObj()?.OnCurtainOpens(); break;
            case SecondaryLocState.closechangescreen when locMgr.GetCurrentLocObj() is not { } place || place.OnCurtainGone():
                world.RemoveEntity(changes.FirstEntity);
                break;
        }
    }

    void EnterNewPlace(int index)
    {
        dataMgr.ResetPlayerLoadLoc();
        // levels of a place can be won before its picture has been downloaded: they stay won
        if (dataMgr.GetPlayerLoc() < index) dataMgr.SetPlayerPlayLoc(index);
        dataMgr.SaveData();
    }

    void ArriveOnMap()
    {
        locMgr.ClearLocalGraphOnLoadProgress();
        wndMgr.GetWindowObj<MainPanel>()?.RefreshForPlace();
        wndMgr.ShowWindow<MainPanel>();
        locMgr.FetchMissingPlace();
    }

    void RunAfterPlay(AfterPlayMoveComponent after)
    {
        if (after.start_interactive)
        {
            after.curtmstart_interactive += App.Clock.Delta;
            if (after.curtmstart_interactive <= after.tmstart_interactive || waitMgr.Holds(Held.waking)) return;
            WakeLocations();
            after.start_interactive = false;
            return;
        }
        // after a win, the place itself removes the record when it wakes
        if (after.result == ExitGameResult.win) return;
        after.curtmmove += App.Clock.Delta;
        if (after.curtmmove > WindowMgr.GetWndShowTime()) locMgr.ClearCheckAfterPlay();
    }

    void WakeLocations()
    {
        foreach (var (_, location) in actLoc.Backwards)
            if (location.interactiveState == InteractiveState.start) location.obj?.CheckInteractive();
            else SetInteractive(location, InteractiveState.start);
    }

    void SetInteractive(InteractiveState state)
    {
        foreach (var (_, location) in actLoc.Backwards) SetInteractive(location, state);
    }

    static void SetInteractive(LocationComponent location, InteractiveState state)
    {
        location.obj?.SetInteractive(state);
        location.interactiveState = state;
    }

    void RunTimer(int entity, AnalyticTimerComponent timer)
    {
        if (timer.is_active)
        {
            timer.cur_time += App.Clock.Delta;
            return;
        }
        var level = dataMgr.GetLevelInfo();
        analyticMgr.D2DTimeSpend(level.loc_level_index + 1, level.level_table_id, timer.timer_type,
            (int)(timer.cur_time - timer.tm_wait_start + timer.tm_wait_end));
        world.RemoveEntity(entity);
    }
}
