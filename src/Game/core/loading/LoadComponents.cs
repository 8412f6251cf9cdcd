using Korva.Utilites.ThreadJob;

namespace Korva.Utilites;

/// <summary>A request for an object.</summary>
public sealed class LoadActComponent : IEcsCleared
{
    public LoadType loadtype;
    public LoadActType acttype;

    /// <summary>With the load type, the key of what is loaded: equal requests share it.</summary>
    public string path = "";

    /// <summary>The name that was asked for.</summary>
    public string object_name = "";

    public ObjectType objtype;

    /// <summary>A template, an atlas, a picture or a text; from a bundle a node of one's own, or an atlas.</summary>
    public object? obj;

    /// <summary>The answer is there, even if it is null.</summary>
    public bool ready;

    /// <summary>What to take out of a bundle.</summary>
    public Type? bundle_type;

    public Action<LoadActComponent>? OnLoadObjAction;

    public void Clear()
    {
        obj = null;
        bundle_type = null;
        path = "";
    }
}

/// <summary>Something loaded, or being loaded. It stays for later requests until somebody unloads it.</summary>
public sealed class LoadComponent : IEcsCleared
{
    public LoadType loadtype;
    public string path = "";
    public string object_name = "";
    public ObjectType objtype;
    public bool loaded;
    public object? obj;
    public LocalLoadTextFileJobItem? job;

    public void Clear()
    {
        obj = null;
        path = "";
    }
}

/// <summary>The thread that reads text files, there only while it has work.</summary>
public sealed class JobActComponent
{
    public JobQueue loadQueue = new(1);
}

/// <summary>Something may still be on its way.</summary>
public sealed class IsLoadingComponent;
