using Korva.Utilites.ThreadJob;

namespace Korva.Utilites;

// All tables are packed into one, the main table. It is parsed once, except for the store's packs, which are read each time they are shown.
partial class DataMgr
{
    readonly EcsFilter<JobCSVParseComponent> parseJobs;
    readonly EcsFilter<LoadingCSVTableComponent> csvRequests;
    bool configDataReady; // every table is registered
    Task<(CSVMain[], List<TableInfo>)>? mainTableAhead;

    /// <summary>Begins to read the tables while the game has other things to do; later everything waits for them.</summary>
    public void ReadMainTableAhead() =>
        mainTableAhead = Task.Run(static () => ParseMainTableJobItem.Read(App.Resources.Text(MainTables.Main) ?? ""));

    public void StartLoadCSVTables()
    {
        StartLoadCSVMainTable(MainTables.Main);
        CreateParseCSVJob();
    }

    /// <summary>The queue that parses tables on a worker, made when it is needed; it ends after some idle frames.</summary>
    public JobCSVParseComponent CreateParseCSVJob()
    {
        if (parseJobs.First is { } there) return there;

        var job = world.New<JobCSVParseComponent>();
        job.parseQueue = new JobQueue(1);
        world.Apply();
        return job;
    }

    public void StartLoadCSVMainTable(string path)
    {
        if (IsCSVStartLoading(path)) return;

        var request = world.New<LoadingCSVTableComponent>();
        request.path = path;
        request.job = new ParseMainTableJobItem
        {
            ahead = path == MainTables.Main ? mainTableAhead : null,
            callback = (main, read) => RegisterTables(path, main, read),
        };
        mainTableAhead = null;
    }

    public bool IsCSVStartLoading(string path)
    {
        foreach (var (_, request) in csvRequests)
            if (request.path == path) return true;
        return false;
    }

    /// <summary>Loads a record from a file of the content; a missing or damaged file gives nothing.</summary>
    public void StartLoadJsonTable<T>(string path, Action<T?> callback) where T : BaseData, new() =>
        StartLoadJson(path, new ParseJsonDataJobItem<T>
        {
            callback = data =>
            {
                if (data is null) App.Log.Error($"data is null for json table=[{path}]");
                callback(data);
            },
        });

    void StartLoadJson(string path, BaseJsonDataJobItem job)
    {
        var request = world.New<LoadingJsonDataComponent>();
        request.path = path;
        request.job = job;
        CreateParseCSVJob();
    }

    /// <summary>A table that is read only when it is needed.</summary>
    public T[] GetDataFomCSVMain<T>(string path) where T : new() => MainTableUtillity.GetDataFomCSVMain<T>(path, GetCSVTable<CSVMain>()); // sic

    internal void RegisterTables(string path, CSVMain[] main, List<TableInfo> read)
    {
        if (main.Length == 0) App.Log.Error($"data length is 0 for csv table=[{path}]");
        AddCSVTable(path, main);
        foreach (var table in read)
        {
            // a place without levels of its own borrows those of another table, see GetLevelData
            if (table.type == typeof(CSVPlacementData) && table.path != MainTables.EndPlacement && table.table.Length == 0)
                App.Log.Error($"external main table path is empty path:[{table.path}]");
            else tables.Add(table);
        }
        configDataReady = true;
        eventMgr.AddSender(null, EventMsgType.TableCSVReady);
    }
}
