/*
 * Loads the main table and registers the typed tables cut from it. StartLoadCSVTables files a
 * request and makes sure that a parse queue exists; when the rows arrive, OnMainTableLoaded
 * registers them, builds the fixed tables, then the tables of levels, and only then sets
 * config_data_ready and sends TableCSVReady. JSON records go through requests of their own and use
 * the same queue. The overloads that take a main array cut tables from the rows handed in instead
 * of the registered ones.
 */
using Korva.Utilites.ThreadJob;

namespace Korva.Utilites;

// All tables travel in one, the main table. It is read once; the store's packs alone are taken out of it when they are shown.
partial class DataMgr
{
    const string MainTablePath = "Tables/Main_Table";

    bool config_data_ready; // every table is registered

    public void StartLoadCSVTables()
    {
        StartLoadCSVMainTable(MainTablePath);
        CreateParseCSVJob();
    }

    /// <summary>The queue that parses tables on a worker, made when it is needed; it ends after some idle frames.</summary>
    public JobCSVParseComponent CreateParseCSVJob()
    {
        // One queue serves CSV and JSON alike, so a queue that is still there is handed back
        // instead of a second one being made.
        if (_parseJobs.First is { } there) return there;

        var job = _world.New<JobCSVParseComponent>();
        job.parseQueue = new JobQueue(1);
        _world.Apply();
        return job;
    }

    /// <summary>
    /// Only files a request; the rows come later through the callback. Unlike StartLoadJson it
    /// doesn't make the parse queue, so StartLoadCSVTables does that right after.
    /// </summary>
    public void StartLoadCSVMainTable(string path)
    {
        // A second call while a request for the same path is pending does nothing, so the tables
        // aren't built twice for it.
        if (IsCSVStartLoading(path)) return;

        var request = _world.New<LoadingCSVTableComponent>();
        request.path = path;
        request.job = new ParseCSVTableJobItem<CSVMain> { callback = rows => OnMainTableLoaded(path, rows) };
    }

    /// <summary>
    /// Looks only at the requests that exist now; it doesn't tell whether a table was loaded
    /// earlier.
    /// </summary>
    public bool IsCSVStartLoading(string path)
    {
        foreach (var (_, request) in _csvRequests)
            if (request.path == path) return true;
        return false;
    }

    /// <summary>Loads a record from a file of the content; a missing or damaged file gives nothing.</summary>
    public void StartLoadJsonTable<T>(string path, Action<T?> callback) where T : BaseData, new() =>
        StartLoadJson(path, new ParseJsonDataJobItem<T>
        {
            callback = data =>
            {
                // The error is logged, but the caller's callback still runs with null, so every
                // callback has to cope with it.
                if (data == null) App.Log.Error($"data is null for json table=[{path}]");
                callback(data);
            },
        });

    /// <summary>
    /// Makes the queue itself, so a JSON file can be asked for without StartLoadCSVTables having
    /// run. Paths aren't compared here: asking twice files two requests.
    /// </summary>
    void StartLoadJson(string path, BaseJsonDataJobItem job)
    {
        var request = _world.New<LoadingJsonDataComponent>();
        request.path = path;
        request.job = job;
        CreateParseCSVJob();
    }

    /// <summary>
    /// The overloads without a main array read the registered main table, so they need
    /// OnMainTableLoaded to have registered it first.
    /// </summary>
    public string GetCSVStringFromMain(string path) => GetCSVStringFromMain(path, GetCSVTable<CSVMain>());
    public string GetCSVStringFromMain(string path, CSVMain[] main) => MainTableUtillity.GetCSVStringFromMain(path, main);
    public T[] GetDataFomCSVMain<T>(string path) where T : new() => GetDataFomCSVMain<T>(path, GetCSVTable<CSVMain>());
    public T[] GetDataFomCSVMain<T>(string path, CSVMain[] main) where T : new() => MainTableUtillity.GetDataFomCSVMain<T>(path, main);
    /// <summary>
    /// Registers whatever comes out, even no rows, whereas the overload with a main array keeps the
    /// old table in that case.
    /// </summary>
    public void AddTableFromCSVMain<T>(string path) where T : new() => AddCSVTable(path, GetDataFomCSVMain<T>(path));

    /// <summary>Replaces a table by the one of another main table, unless that one is empty.</summary>
    public void AddTableFromCSVMain<T>(string path, CSVMain[] main) where T : new()
    {
        var rows = GetDataFomCSVMain<T>(path, main);
        if (rows.Length > 0) AddCSVTable(path, rows);
        else App.Log.Warning($"external main table path is empty path:[{path}]");
    }

    /// <summary>The same for tables whose rows are counted by saved progress: they must stay as many.</summary>
    public void AddTableFromCSVMainCheckReadyCount<T>(string path, CSVMain[] main) where T : new()
    {
        // The new rows are measured against the table registered under the same path: with 12 rows
        // there, 11 or 13 new ones are refused and the old table stays.
        var rows = GetDataFomCSVMain<T>(path, main);
        if (rows.Length == GetCSVTable<T>(path).Length) AddCSVTable(path, rows);
        else App.Log.Warning($"external main table data count not match path:[{path}]");
    }

    void OnMainTableLoaded(string path, CSVMain[] rows)
    {
        // An empty main table is logged but doesn't end the method; the steps below still run and
        // the event is still sent.
        if (rows.Length == 0) App.Log.Error($"data length is 0 for csv table=[{path}]");
        // Has to come first, because the two calls below fetch the main table back through
        // GetCSVTable.
        AddCSVTable(path, rows);
        CreateTableFromCSVMain();
        GetLevelsFromMain();
        config_data_ready = true;
        // Sent last, so that listeners find the tables registered and the flag set.
        eventMgr.AddSender(null, EventMsgType.TableCSVReady);
    }

    /// <summary>
    /// Has to run before GetLevelsFromMain, which walks the CSVStageData rows registered here to
    /// learn which places there are.
    /// </summary>
    void CreateTableFromCSVMain()
    {
        AddTableFromCSVMain<CSVConstData>("Tables/Const");
        AddTableFromCSVMain<CSVOffer1>("Tables/Offer1");
        AddTableFromCSVMain<CSVSlotData>("Tables/SlotMachine/Slot_Store");
        AddTableFromCSVMain<CSVSlotRewardOrder>("Tables/SlotMachine/Slot_Reward");
        // Shares its row type with the table above; the path keeps the two apart.
        AddTableFromCSVMain<CSVSlotRewardOrder>("Tables/SlotMachine/Slot_Reward_Tutor");
        AddTableFromCSVMain<CSVDailyBonusData>("Tables/DailyBonus");
        AddTableFromCSVMain<CSVDailyQuestReward>("Tables/DailyQuestReward");
        AddTableFromCSVMain<CSVDailyQuestData>("Tables/DailyQuest");
        AddTableFromCSVMain<CSVStageData>("Tables/Stage/_Stages");
        AddTableFromCSVMain<CSVPlacementData>(EndPlacementPath);
        AddTableFromCSVMain<CSVStageLevelData>("Tables/Stage/_Levels");
        AddTableFromCSVMain<CSVLevelsTotalData>("Tables/LevelsTotal");
        AddTableFromCSVMain<CSVTarotData>("Tables/TarotInfo");
        AddTableFromCSVMain<CSVSlotShedule>("Tables/SlotMachine/Slot_Schedule");
        AddTableFromCSVMain<CSVDownloadData>("Tables/Download");
        AddTableFromCSVMain<CSVSalonSeanceData>("Tables/SalonSeance");
        AddTableFromCSVMain<CSVSalonLevelData>("Tables/SalonLevel");
        AddTableFromCSVMain<CSVSalonBlitz>("Tables/SalonBlitz");
        AddTableFromCSVMain<CSVExtra>("Tables/Stage/Extra");
        AddTableFromCSVMain<CSVOffer2>("Tables/Offer2/Offer2");
        AddTableFromCSVMain<CSVOffer2TierType>("Tables/Offer2/Offer2_TierType");
        AddTableFromCSVMain<CSVOfferCardDay>("Tables/DailyCard/DailyCard_offer");
        AddTableFromCSVMain<CSVOffer2UserType>("Tables/Offer2/Offer2_UserType");
        AddTableFromCSVMain<CSVOffer2Manager>("Tables/Offer2/Offer2Manager");
        AddTableFromCSVMain<CSVOffer3>("Tables/Offer3/Offer3");
        AddTableFromCSVMain<CSVOffer3Manager>("Tables/Offer3/Offer3Manager");
        AddTableFromCSVMain<CSVOffer4>("Tables/Offer4/Offer4");
        AddTableFromCSVMain<CSVOffer4Manager>("Tables/Offer4/Offer4Manager");
    }

    public void GetLevelsFromMain() => GetLevelsFromMain(GetCSVTable<CSVMain>());

    /// <summary>The slots of every place, and the tables of the event.</summary>
    public void GetLevelsFromMain(CSVMain[] main)
    {
        // The places come from the registered stage table, not from main. Another main table can
        // thus replace the slots of known places but brings in no new place by itself, and where
        // it has no rows for a place, the old slots stay.
        foreach (var stage in GetCSVTable<CSVStageData>()) AddTableFromCSVMain<CSVPlacementData>(GetStagePath(stage), main);
        AddTableFromCSVMain<CSVTLELevelData>(TLELevelsPath, main);
        AddTableFromCSVMain<CSVTLESchedule>("Tables/TLE1_Date", main);
        AddTableFromCSVMain<CSVTLETalismanData>("Tables/TLE1_Talisman", main);
    }
}
