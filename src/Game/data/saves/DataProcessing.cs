/*
 * Takes the requests that others put into the world and turns them into jobs for worker threads.
 * Each Run queues the new file requests, updates the file queue, lets failed saves be tried again,
 * and then does the parsing. A request is gone after the Run that queued it; its answer comes
 * through the callback that the job carries. Initialize has to come before the first Run, since it
 * links finished saves to Unwritten, which follows them from Begin to End. Destroy gives open
 * saves a last chance.
 */
using Korva.Utilites.ThreadJob;

namespace Korva.Utilites;

/// <summary>
/// Turns the requests of <see cref="DataMgr"/> into work on two threads: one for files, so that reads and writes never
/// overlap, and one that parses tables and ends when it has nothing to do.
/// </summary>
public sealed partial class DataProcessing(EcsWorld world) : IEcsSystem
{
    /// <summary>
    /// The count has to exceed this, so with 2 the thread ends in the third idle frame in a row.
    /// </summary>
    const int IdleFrames = 2; // how long the parsing thread may rest before it ends

    readonly EcsFilter<SaveSettingsComponent> saveSettings = world.Filter<SaveSettingsComponent>();
    readonly EcsFilter<LoadSettingsComponent> loadSettings = world.Filter<LoadSettingsComponent>();
    readonly EcsFilter<SaveDataComponent> saveData = world.Filter<SaveDataComponent>();
    readonly EcsFilter<SaveMainTableSyncDataComponent> saveMainTable = world.Filter<SaveMainTableSyncDataComponent>();
    readonly EcsFilter<SaveServerCopyComponent> saveServerCopy = world.Filter<SaveServerCopyComponent>();
    readonly EcsFilter<LoadServerCopyComponent> loadServerCopy = world.Filter<LoadServerCopyComponent>();
    readonly EcsFilter<LoadLocalDataComponent> loadData = world.Filter<LoadLocalDataComponent>();
    readonly EcsFilter<LoadExternalDataComponent> loadExternal = world.Filter<LoadExternalDataComponent>();
    readonly EcsFilter<LoadMainTableSyncDataComponent> loadMainTable = world.Filter<LoadMainTableSyncDataComponent>();
    readonly EcsFilter<SaveLevelComponent> saveLevel = world.Filter<SaveLevelComponent>();
    readonly EcsFilter<SaveUserActComponent> saveUserAct = world.Filter<SaveUserActComponent>();
    readonly EcsFilter<LoadUserActComponent> loadUserAct = world.Filter<LoadUserActComponent>();
    readonly EcsFilter<ParseJsonServerComponent> serverJson = world.Filter<ParseJsonServerComponent>();
    readonly EcsFilter<LoadingCSVTableComponent> tables = world.Filter<LoadingCSVTableComponent>();
    readonly EcsFilter<LoadingJsonDataComponent> records = world.Filter<LoadingJsonDataComponent>();
    readonly EcsFilter<JobCSVParseComponent> parseJobs = world.Filter<JobCSVParseComponent>();

    readonly JobQueue fileQueue = new(1);
    /// <summary>
    /// Made on first use, because the initializer of a field can't refer to fileQueue, and kept
    /// from then on.
    /// </summary>
    UnwrittenSaves Unwritten => field ??= new(fileQueue);
    int jobClearWaitCycle;
    /// <summary>
    /// Kept so that Destroy takes off the same handler that Initialize added, whatever dataMgr
    /// holds by then.
    /// </summary>
    Action<bool>? onAccountAssigned;

    public void Initialize(EcsWorld world)
    {
        BackendMgr.onAccountAssigned += onAccountAssigned = dataMgr.OnAccountAssigned;
        eventMgr.Once(EventMsgType.GameCenterConnected, dataMgr.StartLoadCSVTables);
        eventMgr.Once(EventMsgType.LoadLocalData, dataMgr.LoadPlayerServerData);
        eventMgr.Once(EventMsgType.LoadServerData, () => CDebug.Log("Loading: LoadServerData"));
        fileQueue.OnJobFinished += job =>
        {
            if (job is not LocalSaveFileJobItem save) return;
            Unwritten.End(save);
            // Only a player's record that was written counts as saved. It may be newer than the
            // one the job began with, as Save swaps the data of a waiting job.
            if (save is { data: WrapData player, error.Length: 0 }) dataMgr.OnSaved(player);
        };
    }

    public void Run()
    {
        RunFiles();
        fileQueue.Update();
        Unwritten.Run(App.Clock.Delta);
        RunParsing();
        RunAnswers();
    }

    public void Destroy()
    {
        BackendMgr.onAccountAssigned -= onAccountAssigned;
        world.Apply();
        RunFiles(); // quitting has asked for a last save
        Unwritten.TryAgain(); // there may be room by now
        fileQueue.Finish(TimeSpan.FromMinutes(1)); // a busy disk may take long, and what isn't written now is lost
        fileQueue.Dispose();
        parseJobs.First?.parseQueue?.Dispose();
    }

    void RunFiles()
    {
        // nearly always; nothing is allocated then, not even the paths
        if (saveSettings.Count + loadSettings.Count + saveData.Count + saveMainTable.Count + saveServerCopy.Count + loadServerCopy.Count + loadData.Count + loadExternal.Count
            + loadMainTable.Count + saveLevel.Count + saveUserAct.Count + loadUserAct.Count + serverJson.Count == 0) return;

        // of several saves in one frame only the newest is written
        SaveNewest(saveSettings, SavePath.Settings, doBackup: true);
        // Queued behind the save of the same file, so that settings saved and loaded in one frame
        // come back new, not old.
        Load(loadSettings, SavePath.Settings, request => request.callback);
        // The player's progress goes into the queue before the main table and the server copy, as
        // what is noted about it must not reach the disk earlier.
        SaveNewest(saveData, SavePath.Player, doBackup: true);
        SaveNewest(saveMainTable, SavePath.MainTable, doBackup: false);
        SaveNewest(saveServerCopy, SavePath.ServerCopy, doBackup: false);
        Load(loadServerCopy, SavePath.ServerCopy, request => request.callback);
        Load(loadExternal, SavePath.External, request => request.callback, "load external data path={0}");
        Load(loadData, SavePath.Player, request => request.callback, "LoadLocalDataComponent path={0}");
        Load(loadMainTable, SavePath.MainTable, request => request.callback);

        foreach (var (entity, request) in saveLevel.Backwards)
        {
            // A request whose id leads out of the Levels folder writes nothing, but is removed
            // like the others, or it would come back each frame.
            if (SavePath.Level(request.levelid) is { } path) Save(request, path, doBackup: false);
            world.RemoveEntity(entity);
        }
        foreach (var (entity, request) in saveUserAct.Backwards)
        {
            // The number is the slot here, and it picks the file. Each request is written, as
            // those for different slots don't replace one another.
            Save(request, SavePath.UserAct((int)request.iteration), doBackup: false);
            world.RemoveEntity(entity);
        }
        foreach (var (entity, request) in loadUserAct.Backwards)
        {
            CDebug.LogFormat("LoadUserActDataComponent path={0}", SavePath.UserAct(request.iteration));
            fileQueue.AddJob(new LocalLoadFileJobItem<WrapUserAction> { path = SavePath.UserAct(request.iteration), callback = request.callback });
            world.RemoveEntity(entity);
        }
        foreach (var (entity, request) in serverJson.Backwards)
        {
            fileQueue.AddJob(request.job);
            world.RemoveEntity(entity);
        }
    }

    /// <summary>The text of a table is read on the thread that parses it.</summary>
    void RunParsing()
    {
        foreach (var (entity, request) in tables.Backwards)
        {
            if (request.job is { } job) Parse(job, new ReadTextJobItem(request.path, text => job.text = text));
            world.Remove<LoadingCSVTableComponent>(entity);
        }
        foreach (var (entity, request) in records.Backwards)
        {
            if (request.job is { } job) Parse(job, new ReadTextJobItem(request.path, text => job.text = text));
            world.Remove<LoadingJsonDataComponent>(entity);
        }

        if (parseJobs.First?.parseQueue is not { } queue) return;

        queue.Update();
        // Counts the frames in a row without work. Work sets it back to 0, so tables that arrive
        // closely one after another share one thread.
        jobClearWaitCycle = queue.IsWorked() ? 0 : jobClearWaitCycle + 1;
        if (jobClearWaitCycle <= IdleFrames) return;

        jobClearWaitCycle = 0;
        // Disposed before its entity goes, since the entity is where the queue is held; the next
        // table gets a queue again through Parse.
        queue.Dispose();
        CDebug.LogFormat("remove job entity count={0}", parseJobs.Count);
        world.RemoveEntity(parseJobs.FirstEntity);
    }

    void Parse(JobItem job, ReadTextJobItem reading)
    {
        var queue = dataMgr.CreateParseCSVJob().parseQueue;
        // The job parses the text that the reading puts into it, so the reading has to go into the
        // same queue first.
        queue?.AddJob(reading);
        queue?.AddJob(job);
    }

    /// <summary>
    /// Goes from the newest request to the oldest: of the numbers 7, 8 and 9 it writes 9 and just
    /// removes the others, so none is left for the next frame.
    /// </summary>
    void SaveNewest<T>(EcsFilter<T> requests, string path, bool doBackup) where T : SaveComponent
    {
        var isNewest = true;
        foreach (var (entity, request) in requests.Backwards)
        {
            if (isNewest) Save(request, path, doBackup);
            isNewest = false;
            world.RemoveEntity(entity);
        }
    }

    void Save(SaveComponent request, string path, bool doBackup)
    {
        if (request is SaveSettingsComponent or SaveLevelComponent)
            CDebug.LogFormat("start save settings path={0}, compress={1}", path, request.compress);
        // a level saves with nearly every card: on a slow disk the newest save would otherwise be written minutes late
        if (request is SaveDataComponent or SaveServerCopyComponent && Unwritten.FindWaiting(path) is { } waiting)
        {
            (waiting.data, waiting.saveiter) = (request.Record, request.iteration);
            // The waiting job keeps its place in the queue and takes only the newer record and
            // number, so no second job is needed.
            return;
        }
        var save = new LocalSaveFileJobItem
        {
            path = path,
            data = request.Record,
            saveiter = request.iteration,
            compres = request.compress,
            encrypt = request.encrypt,
            dobackup = doBackup,
            isContent = request is SaveLevelComponent,
        };
        // End ignores a save that isn't noted as the newest of its path, so without Begin a failed
        // one would never be tried again.
        Unwritten.Begin(save);
        fileQueue.AddJob(save);
    }

    void Load<T, TRecord>(EcsFilter<T> requests, string path, Func<T, Action<TRecord?, uint, bool>?> callback, string trace = "") where T : class where TRecord : BaseData, new()
    {
        foreach (var (entity, request) in requests.Backwards)
        {
            if (trace.Length > 0) CDebug.LogFormat(trace, path);
            var job = new LocalLoadFileJobItem<TRecord> { path = path };
            // Taken out now, as the request is removed before the job answers.
            var answer = callback(request);
            job.callback = (record, iteration, success) =>
            {
                if (job.IsRescued) dataMgr.is_save_rescued = true;
                if (job is LocalLoadFileJobItem<WrapData> { IsLost: true }) dataMgr.is_save_lost = true;
                // Comes after the flags, so that the receiver can already see whether a save was
                // rescued or lost.
                answer?.Invoke(record, iteration, success);
            };
            fileQueue.AddJob(job);
            world.RemoveEntity(entity);
        }
    }
}
