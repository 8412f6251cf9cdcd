/*
 * Keeps a record for each thing a place needs and follows it from request to unloading. AddResInfo
 * makes the record, StartLoadResources asks for the load, and GetLoadResources has to be called
 * again until IsResourceReady is true. Record and load share one entity, which is how a finished
 * load finds its record. UnloadResources ends both.
 */
namespace Korva.Utilites;

/// <summary>What a place needs before it can be shown. Each thing is loaded on the entity of its own record.</summary>
public sealed partial class LocationMgr
{
    readonly EcsFilter<LocationResInfoComponent> resInfo = world.Filter<LocationResInfoComponent>();

    /// <param name="stype">What to take out of a bundle: a node or an atlas.</param>
    public LocationResInfoComponent AddResInfo(uint locId, LoadType loadType, string path, ObjectType objType, Type stype)
    {
        // Asking twice for the same thing gives the same record, so it is loaded once for a place.
        if (GetResInfo(locId, loadType, path, objType) is { } there) return there;

        var resource = world.New<LocationResInfoComponent>();
        (resource.locId, resource.loadType, resource.path, resource.objType, resource.stype) = (locId, loadType, path, objType, stype);
        world.Apply();
        return resource;
    }

    public LocationResInfoComponent? GetResInfo(uint locId, LoadType loadType, string path, ObjectType objType)
    {
        foreach (var (_, resource) in resInfo.Backwards)
            if (resource.Is(locId, loadType, path) && resource.objType == objType) return resource;
        return null;
    }

    public LocationResInfoComponent? GetResInfo(uint locId, string path, ObjectType objType)
    {
        foreach (var (_, resource) in resInfo.Backwards)
            if (resource.locId == locId && resource.path == path && resource.objType == objType) return resource;
        return null;
    }

    public bool IsResourceReady(uint locId)
    {
        // A place without records counts as ready, whereas the overload for a single path answers
        // false when there is no record.
        foreach (var (_, resource) in resInfo)
            if (resource.locId == locId && !resource.ready) return false;
        return true;
    }

    public bool IsResourceReady(uint locId, LoadType loadType, string path)
    {
        foreach (var (_, resource) in resInfo)
            if (resource.ready && resource.Is(locId, loadType, path)) return true;
        return false;
    }

    public void StartLoadResources(uint locId)
    {
        // The record's entity is passed on because GetLoadResources looks for the LoadActComponent
        // there.
        foreach (var (entity, resource) in resInfo)
            if (resource.locId == locId && !resource.ready)
                loadMgr.PrepareDefLoadActComponent(resource.loadType, resource.path, resource.objType, entity).bundle_type = resource.stype;
    }

    /// <summary>Takes over what has loaded. The screen stays covered until everything has, pictures included.</summary>
    public void GetLoadResources(uint locId)
    {
        foreach (var (entity, resource) in resInfo)
        {
            if (resource.locId != locId || world.Get<LoadActComponent>(entity) is not { ready: true } load) continue;
            // A tree whose pictures aren't ready is left untouched and tried again at the next
            // call, so ready is never set too early.
            if (load.obj is Node tree && !App.Resources.PrepareToShow(tree)) continue;
            resource.obj = load.obj;
            resource.ready = true;
            load.acttype = LoadActType.used;
        }
    }

    public void UnloadResources(uint locId)
    {
        foreach (var (entity, resource) in resInfo.Backwards)
            if (resource.locId == locId) Unload(entity, resource);
    }

    public void UnloadResources(uint locId, LoadType loadType, string path)
    {
        // The object type isn't compared: records that differ only in it are all unloaded.
        foreach (var (entity, resource) in resInfo.Backwards)
            if (resource.Is(locId, loadType, path)) Unload(entity, resource);
    }

    // Templates of the game itself stay for the next place.
    void Unload(int entity, LocationResInfoComponent resource)
    {
        // The "or" belongs to the pattern, so both load types also require a Node. An atlas from
        // Resources is therefore unloaded, while a Node from there only loses its record.
        var isTemplate = resource.stype == typeof(Node) && resource.loadType is LoadType.Resources or LoadType.AsyncResorces;
        if (!isTemplate) loadMgr.CreateUnloadActComponent(resource.loadType, resource.path, resource.objType);
        world.RemoveEntity(entity);
    }
}
