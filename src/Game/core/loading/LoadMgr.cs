namespace Korva.Utilites;

/// <summary>
/// Loads what the game shows. Each request is a <see cref="LoadActComponent"/>; equal requests share one loaded object. Callers
/// either pass a callback or look at <c>ready</c>. A request always becomes ready: for something missing, without an object.
/// </summary>
public sealed class LoadMgr(EcsWorld world) : BaseMgr(world)
{
    public const string BundleFolder = "Bundles/";

    readonly EcsFilter<LoadComponent> loaded = world.Filter<LoadComponent>();
    readonly EcsFilter<JobActComponent> jobFilter = world.Filter<JobActComponent>();

    public LoadActComponent PrepareDefLoadActComponent(LoadType loadType, string name, ObjectType objType, Action<LoadActComponent>? action)
    {
        var act = world.New<LoadActComponent>();
        act.OnLoadObjAction = action;
        return Prepare(act, loadType, name, objType);
    }

    /// <summary>Puts the request on the caller's own entity.</summary>
    public LoadActComponent PrepareDefLoadActComponent(LoadType loadType, string name, ObjectType objType, int entity) =>
        Prepare(world.Add<LoadActComponent>(entity), loadType, name, objType);

    public LoadActComponent CreateResourceLoadActComponent(string path) =>
        PrepareDefLoadActComponent(LoadType.Resources, path, ObjectType.Default, null);

    public LoadActComponent CreateResourceLoadActComponent(string path, int entity) =>
        PrepareDefLoadActComponent(LoadType.Resources, path, ObjectType.Default, entity);

    public LoadActComponent CreateBundleLoadActComponent(string name) =>
        PrepareDefLoadActComponent(LoadType.StreamingAssets, name, ObjectType.Bundle, null);

    /// <summary>Forgets what is loaded under this name; callers keep what they have taken.</summary>
    public LoadActComponent CreateUnloadActComponent(LoadType loadType, string name, ObjectType objType)
    {
        var act = world.New<LoadActComponent>();
        act.path = objType == ObjectType.Bundle ? GetBundlePath(name) : name;
        act.object_name = name;
        act.loadtype = loadType;
        act.acttype = LoadActType.unload;
        OnEntityAdded(act);
        return act;
    }

    public void UnloadActComponent(LoadActComponent act)
    {
        act.acttype = LoadActType.unload;
        AddLoadingFlag();
    }

    /// <summary>A template of the game, at once; later calls take it from memory.</summary>
    public Template? GetResourse(string path) => GetResourse<Template>(path); // sic

    public T? GetResourse<T>(string path) where T : class
    {
        var act = CreateResourceLoadActComponent(path);
        act.acttype = LoadActType.used;
        return act.obj as T;
    }

    public static string GetBundlePath(string name) => $"{BundleFolder}Android/{name}.assetbundle";

    public static string GetFullPathForFU(string name) => $"{App.Files.Content}/{name}";

    public LoadComponent? GetLoadComponent(string path, LoadType loadType, out int entityId)
    {
        foreach (var (entity, record) in loaded)
        {
            if (record.loadtype != loadType || record.path != path) continue;
            entityId = entity;
            return record;
        }
        entityId = EcsWorld.None;
        return null;
    }

    public void AddLoadingFlag()
    {
        world.One<IsLoadingComponent>();
        world.Apply(); // a second request in the same run must find the record of the first
    }

    /// <summary>Answers one of the requests for a loaded object.</summary>
    public void SetObjForActComponent(LoadComponent record, LoadActComponent act)
    {
        act.obj = act.objtype == ObjectType.Bundle ? Unpack(record, act.bundle_type) : record.obj;
        act.ready = true;
        try
        {
            act.OnLoadObjAction?.Invoke(act);
        }
        catch (Exception failure)
        {
            App.Log.Exception(failure, record.path); // the others still wait for their answer
        }
    }

    /// <summary>Takes the object from the disk, all but texts that a worker reads.</summary>
    internal void Load(LoadComponent record)
    {
        record.obj = record.objtype switch
        {
            ObjectType.Bundle => LoadBundle(record.object_name),
            ObjectType.Texture => App.Resources.Picture(record.path),
            ObjectType.Text => App.Resources.Text(record.path),
            ObjectType.Sound => null, // sounds are asked for by the names of their events
            _ => App.Resources.Any(record.path),
        };
        record.loaded = true;
    }

    LoadActComponent Prepare(LoadActComponent act, LoadType loadType, string name, ObjectType objType)
    {
        act.object_name = name;
        act.path = objType == ObjectType.Bundle ? GetBundlePath(name) : loadType == LoadType.DataPathFU ? GetFullPathForFU(name) : name;
        act.bundle_type = objType == ObjectType.Bundle ? typeof(Node) : null;
        act.loadtype = loadType;
        act.acttype = LoadActType.load;
        act.objtype = objType;
        act.ready = false;
        OnEntityAdded(act);
        return act;
    }

    void OnEntityAdded(LoadActComponent act)
    {
        var record = GetLoadComponent(act.path, act.loadtype, out _);
        if (act.acttype == LoadActType.unload)
        {
            act.ready = true;
            if (record is not null) AddLoadingFlag();
            return;
        }

        record ??= CreateRecord(act);
        if (record.loaded) SetObjForActComponent(record, act);
        else AddLoadingFlag(); // a request made meanwhile must be known when the object arrives
    }

    LoadComponent CreateRecord(LoadActComponent act)
    {
        var record = world.New<LoadComponent>();
        record.path = act.path;
        record.object_name = act.object_name;
        record.objtype = act.objtype;
        record.loadtype = act.loadtype;
        if (act.loadtype == LoadType.Resources) Load(record);
        else if (act.loadtype == LoadType.DataPathFU) ReadOnWorker(record);
        AddLoadingFlag();
        return record;
    }

    void ReadOnWorker(LoadComponent record)
    {
        world.Apply();
        var jobs = jobFilter.First ?? world.New<JobActComponent>();
        record.job = new ThreadJob.LocalLoadTextFileJobItem { path = record.path };
        jobs.loadQueue.AddJob(record.job);
    }

    /// <summary>What was shipped lies among the content; anything else must have been downloaded.</summary>
    object? LoadBundle(string name)
    {
        if (!DownloadContentHelper.IsFileName(name)) // it may come from the game server's tables
        {
            App.Log.Error($"[{name}] is no name of a bundle");
            return null;
        }
        if (!downloadMgr.IsBuildInFile(name))
        {
            var file = DownloadContentHelper.GetDownloadLocalPath(downloadMgr.GetBundleVersion(), name);
            if (!File.Exists(file)) file = DownloadContentHelper.GetShippedPath(name); // the disk had no room for a copy
            if (Bundle.Open(file) is not { } bundle) return null;
            App.Resources.Add(bundle);
        }
        return App.Resources.Any(BundleFolder + name);
    }

    static object? Unpack(LoadComponent record, Type? type)
    {
        if (record.obj is Template template && type == typeof(Node)) return template.Create();
        if (record.obj is Atlas atlas) return atlas;

        App.Log.Error($"can't unpack bundle [{record.path}]");
        return null;
    }
}
