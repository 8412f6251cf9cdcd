namespace Korva.Utilites;

// Times are seconds; "cur" is what has passed of them.

/// <summary>What the location system does with a place.</summary>
public enum LocActType { none, loading, show, hide, close, unload_to_next, unload_to_slot, unload_to_taro, unload_to_tle, unload_to_salon }

public enum StartNextLocState
{
    waitwndclose, showchangescreen, unloadcurloc, unloadunusedassets, loadnextloc, waitnextloc, closechangescreen,
}

public enum AnalyticTimerType { Levels, Challenge, Taro, Shop, Slots, Lobby, TLE, Salon }

public enum SecondaryLocState
{
    waitwndclose, showchangescreen, unloadcurloc, unloadunusedassets, loadnextloc, waitnextloc, closechangescreen, startclosechangescreen,
}

public sealed class LocationComponent
{
    public Type? stype;
    public uint locId;
    public BaseLocation? obj;
    public LocActType locActType;
    public InteractiveState interactiveState;
    public Vector2 groundSize;
}

/// <summary>One thing that a place needs.</summary>
public sealed class LocationResInfoComponent : IEcsCleared
{
    public uint locId;
    public LoadType loadType;
    public ObjectType objType;
    public string path = "";
    public object? obj;
    public bool ready;
    public Type? stype;

    public bool Is(uint id, LoadType type, string name) => locId == id && loadType == type && path == name;

    public void Clear()
    {
        obj = null;
        stype = null;
    }
}

/// <summary>A change to another place. Each state acts when its wait is over, and again in every run until the next is set.</summary>
public abstract class LocChangeComponent<T> where T : struct, Enum
{
    public int loc_index;
    public T state;
    public float tmAct, tmCurAct;

    public void Set(T next, float wait) => (state, tmAct, tmCurAct) = (next, wait, 0f);
}

/// <summary>A change to another place of the map.</summary>
public sealed class NextLocComponent : LocChangeComponent<StartNextLocState>
{
    public bool cleardata;
}

/// <summary>A change to a place beside the map, such as the salon.</summary>
public abstract class SecondaryLocComponent(string room, params string[] bundles) : LocChangeComponent<SecondaryLocState>
{
    /// <summary>The class of the place that it leads to.</summary>
    public string Room => room;

    /// <summary>The bundles without which it can't open.</summary>
    public string[] Bundles => bundles;
}

public sealed class SlotLocComponent() : SecondaryLocComponent("SlotLocation", "SlotMachineBack", "SlotMachine");

public sealed class TLELocComponent() : SecondaryLocComponent("TLELocation", "TLE1");

public sealed class TaroLocComponent() : SecondaryLocComponent("TaroLocation", "Workshop");

public sealed class SalonLocComponent() : SecondaryLocComponent("SalonLocation");

/// <summary>The map goes on to the next place as soon as it may.</summary>
public sealed class SwitchToNextLocation;

/// <summary>The number on the play button is out of date.</summary>
public sealed class UpdatePlayerWinLevelComponent;

/// <summary>A level has ended, and the map comes back.</summary>
public sealed class AfterPlayMoveComponent
{
    public ExitGameResult result;
    public bool wait_levelstart, start_interactive;
    public float tmcountmove, curtmmove, tmstart_interactive, curtmstart_interactive;
}

/// <summary>A stay in one part of the game.</summary>
public sealed class AnalyticTimerComponent
{
    public bool is_active;
    public AnalyticTimerType timer_type;
    public float tm_wait_start, tm_wait_end;
    public double cur_time;
}
