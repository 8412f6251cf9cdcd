namespace Korva.Utilites;

/// <summary>Where something is loaded from, and how.</summary>
public enum LoadType
{
    /// <summary>At once, within the request.</summary>
    Resources,

    /// <summary>Over the next frames.</summary>
    AsyncResorces, // sic

    StreamingAssets,
    DataPathWWW,

    /// <summary>A text file, read on a worker thread.</summary>
    DataPathFU,
}

public enum ObjectType { Default, Texture, Bundle, Sound, Text }

/// <summary>What the loader does with a request.</summary>
public enum LoadActType
{
    load,
    unload,

    /// <summary>Forget what was loaded for it, and the request.</summary>
    removeloadentity,

    /// <summary>Forget the request alone: the loaded object serves the next one.</summary>
    used,

    pool,
}
