using Korva.Utilites.ThreadJob;

namespace Korva.Utilites;

// DataMgr asks by putting one of these on an entity; DataProcessing answers on its next run.

public sealed class LoadSettingsComponent
{
    public Action<SettingsData?, uint, bool>? callback;
}

public sealed class LoadLocalDataComponent
{
    public Action<WrapData?, uint, bool>? callback;
}

public sealed class LoadExternalDataComponent
{
    public Action<ExternalData?, uint, bool>? callback;
}

public sealed class LoadMainTableSyncDataComponent
{
    public Action<SyncData?, uint, bool>? callback;
}

public sealed class LoadServerCopyComponent
{
    public Action<ServerCopyInfo?, uint, bool>? callback;
}

/// <summary>Loads one of the last played levels.</summary>
public sealed class LoadUserActComponent
{
    public int iteration;
    public Action<WrapUserAction?, uint, bool>? callback;
}

/// <summary>A record to be written. It is a copy of its own: play goes on while a worker writes it.</summary>
public abstract class SaveComponent
{
    public uint iteration;
    public bool compress, encrypt;

    public abstract BaseData Record { get; }
}

public abstract class SaveComponent<T> : SaveComponent where T : BaseData, new()
{
    public T data = new();

    public override BaseData Record => data;
}

public sealed class SaveSettingsComponent : SaveComponent<SettingsData>;

public sealed class SaveDataComponent : SaveComponent<WrapData>;

public sealed class SaveMainTableSyncDataComponent : SaveComponent<SyncData>;

public sealed class SaveServerCopyComponent : SaveComponent<ServerCopyInfo>;

public sealed class SaveUserActComponent : SaveComponent<WrapUserAction>;

public sealed class SaveLevelComponent : SaveComponent<GameWrapData>
{
    public string levelid = "";
}

/// <summary>A table that waits for its text.</summary>
public sealed class LoadingCSVTableComponent
{
    public BaseCSVTableJobItem? job;
    public string path = "";
}

/// <summary>A data file that waits for its text.</summary>
public sealed class LoadingJsonDataComponent
{
    public BaseJsonDataJobItem? job;
    public string path = "";
}

/// <summary>A record on its way from or to the game server.</summary>
public sealed class ParseJsonServerComponent
{
    public BaseJsonDataJobItem? job;
}

/// <summary>The queue that parses tables; there is at most one.</summary>
public sealed class JobCSVParseComponent
{
    public JobQueue? parseQueue;
}

/// <summary>The amount of an item has changed, so its counters on screen have to follow.</summary>
public sealed class UIDataRefreshComponent
{
    public PlayerItemType itemtype;
}

/// <summary>An item is unlimited for now: its counters show so instead of a number.</summary>
public sealed class UIDataInfinityComponent
{
    public PlayerItemType itemtype;
}
