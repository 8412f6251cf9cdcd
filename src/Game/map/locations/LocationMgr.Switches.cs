namespace Korva.Utilites;

/// <summary>Travelling from one place to another: a record of the change, and the curtain of night before it.</summary>
public sealed partial class LocationMgr
{
    readonly EcsFilter<NextLocComponent> nextLoc = world.Filter<NextLocComponent>();
    readonly EcsFilter<SlotLocComponent> slotLoc = world.Filter<SlotLocComponent>();
    readonly EcsFilter<TLELocComponent> tleLoc = world.Filter<TLELocComponent>();
    readonly EcsFilter<TaroLocComponent> taroLoc = world.Filter<TaroLocComponent>();
    readonly EcsFilter<SalonLocComponent> salonLoc = world.Filter<SalonLocComponent>();
    readonly EcsFilter<SwitchToNextLocation> switchToNextLoc = world.Filter<SwitchToNextLocation>();

    /// <param name="clearData">The place is new to the player: it becomes the one he plays in, from its first level.</param>
    public NextLocComponent StartNextLocation(int locIndex, bool clearData)
    {
        CDebug.Log($"StartNextLocation loctype={locIndex}");
        var change = world.New<NextLocComponent>();
        (change.loc_index, change.cleardata) = (locIndex, clearData);
        wndMgr.SetWndInteractable<MainPanel>(true);
        wndMgr.BlockMainPanel(TopOnStart.none, false, false);
        wndMgr.CreateWindow<ChangeNight>(WndType.window);
        world.Apply();
        wndMgr.ClearCustomWaitTips();
        return change;
    }

    /// <summary>A place whose files were missing is fetched, and then entered. The player may have come further meanwhile.</summary>
    /// <returns>false when none is missing.</returns>
    public bool FetchMissingPlace()
    {
        if (dataMgr.GetPlayerLoadLoc() is not (> 0 and var place)) return false;
        wndMgr.CreateWindow<DownloadContent>(WndType.window)
            .SetDownloadLocItem(Math.Max(place, dataMgr.GetPlayerLoc()), DownloadContent.StartType.change_location_with_play);
        return true;
    }

    // Opens a room beside the map. false: the room lacks something and stays shut, and the player is told so.

    public bool StartSlotLocation() => StartRoom<SlotLocComponent, ChangeNightToSlot>(slotLoc, dataMgr.GetSlotRewardOrder().Length > 0);

    public bool StartTaroLocation() => StartRoom<TaroLocComponent, ChangeNightToTaro>(taroLoc, dataMgr.GetTarotCardCount() > 0);

    public bool StartTLELocation() => StartRoom<TLELocComponent, ChangeNightToTLE>(tleLoc);

    public bool StartSalonLocation() => StartRoom<SalonLocComponent, ChangeNightToSalon>(salonLoc);

    public void SetNextLocState(StartNextLocState state, float tmAct) => nextLoc.First?.Set(state, tmAct);

    public void SetSlotLocState(SecondaryLocState state, float tmAct) => slotLoc.First?.Set(state, tmAct);

    public void SetTaroLocState(SecondaryLocState state, float tmAct) => taroLoc.First?.Set(state, tmAct);

    public void SetTLELocState(SecondaryLocState state, float tmAct) => tleLoc.First?.Set(state, tmAct);

    public void SetSalonLocState(SecondaryLocState state, float tmAct) => salonLoc.First?.Set(state, tmAct);

    public bool IsNextLocation() => !nextLoc.IsEmpty;

    public bool IsSlotLocation() => !slotLoc.IsEmpty;

    public bool IsTaroLocation() => !taroLoc.IsEmpty;

    /// <summary>Where the player is being taken; null while he stays.</summary>
    public string? Destination => IsNextLocation() ? nameof(MainLocation)
        : (slotLoc.First ?? taroLoc.First ?? tleLoc.First ?? (SecondaryLocComponent?)salonLoc.First)?.Room;

    /// <summary>Gives up a journey that has come to a halt. A player who has left his place already returns to the map.</summary>
    public void GiveUpJourney()
    {
        ForgetJourney();
        wndMgr.SetWndInteractable<MainPanel>(true);
        if (GetCurrentLocObj() is null) StartNextLocation(dataMgr.GetPlayerLoc(), false);
    }

    /// <summary>The place behind the curtain has failed and will never be ready: the map opens instead.</summary>
    public void TurnBack()
    {
        ForgetJourney();
        if (wndMgr.GetOpenWindow<ChangeScreen>() is { } curtain) wndMgr.CloseWindow(curtain.Id);
        StartNextLocation(dataMgr.GetPlayerLoc(), false);
    }

    public void UnloadLocationToNext(uint locId) => Unload(locId, LocActType.unload_to_next);

    public void UnloadLocationToSlot(uint locId) => Unload(locId, LocActType.unload_to_slot);

    public void UnloadLocationToTaro(uint locId) => Unload(locId, LocActType.unload_to_taro);

    public void UnloadLocationToTLE(uint locId) => Unload(locId, LocActType.unload_to_tle);

    public void UnloadLocationToSalon(uint locId) => Unload(locId, LocActType.unload_to_salon);

    /// <summary>The last level of a place is won: the map goes on to the next when nothing else is to be shown.</summary>
    public void CreateSwitchToNextStageLocation() => world.One<SwitchToNextLocation>();

    public bool IsSwitchToNextLocation() => !switchToNextLoc.IsEmpty;

    public void ClearSwitchToNextStageLocation() => world.RemoveAll<SwitchToNextLocation>();

    /// <summary>Makes the place after the player's his own. False at the end of the map.</summary>
    public bool TrySwitchToNextLocation() => GetNextLocation(out var next) && dataMgr.SetPlayerPlayLoc(next);

    public bool GetNextLocation(out int index)
    {
        index = dataMgr.GetPlayerLoc();
        if (index + 1 >= dataMgr.GetLocationCount()) return false;
        index++;
        return true;
    }

    /// <summary>Drops the requests to the main screen that were meant for the place left behind.</summary>
    public void ClearLocalGraphOnLoadProgress()
    {
        world.Apply();
        wndMgr.ClearStartInteractiveMainPanel();
        wndMgr.ClearMaunPanelPlayBtn();
        wndMgr.ClearCoinsToMainPanel();
    }

    // A room that lacks something stays shut: nothing is unloaded then, and no curtain falls.
    bool StartRoom<TChange, TScreen>(EcsFilter<TChange> running, bool isFurnished = true) where TChange : SecondaryLocComponent, new() where TScreen : ChangeScreen, new()
    {
        if (!running.IsEmpty) return true;
        if (!isFurnished) App.Log.Error($"{new TChange().Room} stays shut: its table is empty.");
        // the log names the one that is missing
        if (!isFurnished || !Array.TrueForAll(new TChange().Bundles, static name => App.Resources.Template(LoadMgr.BundleFolder + name) is not null))
        {
            Hint.Show(LocalizationUtility.Get("ui_place_shut"));
            return false;
        }
        world.New<TChange>();
        world.Apply();
        wndMgr.SetWndInteractable<MainPanel>(false);
        wndMgr.BlockMainPanel(TopOnStart.none, false, false);
        wndMgr.CreateWindow<TScreen>(WndType.window, nameof(ChangeNight));
        wndMgr.ClearCustomWaitTips();
        return true;
    }

    void ForgetJourney()
    {
        world.RemoveAll<NextLocComponent>();
        world.RemoveAll<SlotLocComponent>();
        world.RemoveAll<TaroLocComponent>();
        world.RemoveAll<TLELocComponent>();
        world.RemoveAll<SalonLocComponent>();
    }

    void Unload(uint locId, LocActType act)
    {
        if (GetLocation(locId) is not { } location)
        {
            App.Log.Error($"can't find location for unload id={locId}");
            return;
        }
        if (!location.obj.Exists()) App.Log.Error($"can't find location OBJECT for unload id={locId}");
        location.locActType = act;
    }
}
