namespace Korva.Utilites;

/// <summary>The way from one place to another: a record of the change, and the curtain of night before it.</summary>
public sealed partial class LocationMgr
{
    readonly EcsFilter<NextLocComponent> _nextloc = world.Filter<NextLocComponent>();
    readonly EcsFilter<SwitchToNextLocation> _switch_to_next_loc = world.Filter<SwitchToNextLocation>();

    /// <param name="cleardata">The place is new to the player: it becomes the one he plays in, from its first level.</param>
    public NextLocComponent StartNextLocation(int loc_index, bool cleardata)
    {
        CDebug.Log($"StartNextLocation loctype={loc_index}");
        var change = _world.New<NextLocComponent>();
        (change.loc_index, change.cleardata) = (loc_index, cleardata);
        wndMgr.SetWndInteractable<MainPanel>(true);
        wndMgr.BlockMainPanel(TopOnStart.none, false, false);
        wndMgr.CreateWindow<ChangeNight>(WndType.window);
        _world.Apply();
        wndMgr.ClearCustomWaitTips();
        return change;
    }

    public void SetNextLocState(StartNextLocState state, float tmAct) => _nextloc.First?.Set(state, tmAct);

    public bool IsNextLocation() => !_nextloc.IsEmpty;

    // These doors stay shut until there is a room behind them: nothing is unloaded, and no curtain falls.

    public void StartSlotLocation() { }

    public void StartTaroLocation() { }

    /// <summary>Whether a dialogue may be shown now: one that ends before a shut door waits until it opens.</summary>
    public bool CanFollow(DialogWrapData dialog) => dialog.ca != (int)DialogCloseAction.start_tarot;

    public void StartTLELocation() { }

    public void StartSalonLocation() { }

    /// <summary>The last level of a place is won: the map goes on to the next when nothing else is to be shown.</summary>
    public void CreateSwitchToNextStageLocation() => Mark(_switch_to_next_loc);

    public bool IsSwitchToNextLocation() => !_switch_to_next_loc.IsEmpty;

    public void ClearSwitchToNextStageLocation() => Clear(_switch_to_next_loc);

    /// <summary>Makes the place after the player's his own. False at the end of the map.</summary>
    public bool TrySwitchToNextLocation() => GetNextLocation(out var next) && dataMgr.SetPlayerPlayLoc(next);

    public bool GetNextLocation(out int index)
    {
        index = dataMgr.GetPlayerLoc();
        if (index + 1 >= dataMgr.GetLocationCount()) return false;
        index++;
        return true;
    }

    public void UnloadLocationToNext(uint locId) => Unload(locId, LocActType.unload_to_next);

    /// <summary>Requests to the main screen that belong to the place that is gone.</summary>
    public void ClearLocalGraphOnLoadProgress()
    {
        _world.Apply();
        wndMgr.ClearStartInteractiveMainPanel();
        wndMgr.ClearMaunPanelPlayBtn();
        wndMgr.ClearCoinsToMainPanel();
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
