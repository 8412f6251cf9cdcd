namespace Korva.Utilites;

/// <summary>
/// The places of the map: which one is open, what it needs, and how it changes to another. The methods note down what is wanted;
/// <see cref="LocationProcessing"/> carries it out in the frame.
/// </summary>
public sealed partial class LocationMgr(EcsWorld world) : BaseMgr(world)
{
    readonly EcsFilter<LocationComponent> locInfo = world.Filter<LocationComponent>();

    uint lid;

    /// <summary>The place of this class, created if it doesn't exist yet.</summary>
    public T CreateLocation<T>() where T : BaseLocation, new() => Find(typeof(T))?.obj as T ?? Begin(new T());

    /// <summary>The same by the name of the class, whose case doesn't matter.</summary>
    public BaseLocation? CreateLocation(string name)
    {
        if (FindClass(name) is { } type) return Find(type)?.obj ?? (Activator.CreateInstance(type) is BaseLocation made ? Begin(made) : null);

        App.Log.Error($"cant find class [{name}]");
        return null;
    }

    public LocationComponent? GetLocation(Type type) => Find(type);

    public LocationComponent? GetLocation(uint id)
    {
        foreach (var (_, location) in locInfo.Backwards)
            if (location.locId == id) return location;
        return null;
    }

    public bool IsLocationExists(Type type) => Find(type) is not null;

    public BaseLocation? GetCurrentLocObj() => locInfo.First?.obj;

    public T? GetCurrentLocObj<T>() where T : BaseLocation
    {
        foreach (var (_, location) in locInfo)
            if (location.stype == typeof(T)) return location.obj as T;
        return null;
    }

    public uint GetCurrentLocId() => locInfo.First?.locId ?? 0;

    static Type? FindClass(string name) => Array.Find(typeof(BaseLocation).Assembly.GetTypes(),
        type => type.IsSubclassOf(typeof(BaseLocation)) && type.Name.Equals(name, StringComparison.OrdinalIgnoreCase));

    LocationComponent? Find(Type type)
    {
        foreach (var (_, location) in locInfo.Backwards)
            if (location.stype == type) return location;
        return null;
    }

    T Begin<T>(T made) where T : BaseLocation
    {
        new Node(made.GetType().Name, App.Scene.Root).Add(made);
        var location = world.New<LocationComponent>();
        (location.obj, location.stype, location.locId) = (made, made.GetType(), ++lid);
        (location.locActType, location.interactiveState) = (LocActType.none, InteractiveState.end);
        world.Apply();
        made.SetParam(lid, world);
        return made;
    }
}
