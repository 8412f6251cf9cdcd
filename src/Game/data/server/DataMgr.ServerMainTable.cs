using Korva.Utilites.ThreadJob;
using Plugins.NativePlugin;

namespace Korva.Utilites;

// The game server may have newer tables than the game, and something for a new player. Nobody waits for its answers.
partial class DataMgr
{
    bool canSyncMtServerData; // tables that arrive now are still used in this run
    string keptTables = ""; // what the server has sent in an earlier run

    /// <summary>The server has sent tables in this run.</summary>
    public bool HasServerTables { get; private set; }

    // Each server's tables hold only there. The file isn't encrypted, so it must not show the server's key.
    static string SenderOfTables => ServiceHosts.GameId is { Length: > 0 } id ? Backend.MD5Sum(id) : "";

    /// <summary>Uses the tables that the server has sent in an earlier run of the same version.</summary>
    public void StartLoadMainTableSyncData() => world.New<LoadMainTableSyncDataComponent>().callback = (kept, _, _) => OnLoadMainTableSyncData(kept);

    void OnLoadMainTableSyncData(SyncData? kept)
    {
        if (kept is { mval.Length: > 0 } && (kept.v, kept.server) == (GlobalUtilites.AppVersion, SenderOfTables))
        {
            keptTables = kept.mval.DecodeFromBase64();
            ParseServerTables(keptTables, sent =>
            {
                Tell(); // first, so that the start goes on even if they bring a fault; it is heard only after this
                if (sent.Count > 0) tables.Renew(sent);
                else
                {
                    App.Log.Error("The server's tables can't be read and are forgotten.");
                    ForgetServerTables();
                }
            });
        }
        else Tell();

        void Tell() => eventMgr.AddSender(null, EventMsgType.LoadMainTableSyncData);
    }

    public void GetMainTableFromServer()
    {
        canSyncMtServerData = true;
        AskServer("get_main_table", text =>
        {
            if (text.Length == 0)
            {
                TakeOwnTablesBack();
                return;
            }
            HasServerTables = true;
            if (text == keptTables) return; // they have held since the start
            var request = world.New<SaveMainTableSyncDataComponent>();
            request.data = new() { v = GlobalUtilites.AppVersion, mval = text.EncodingToBase64(), server = SenderOfTables };
            ParseServerTables(text, sent =>
            {
                if (canSyncMtServerData) Renew(sent);
            });
        });
    }

    /// <summary>
    /// Another version of the places' files waits for the next start, which fetches them: if it held once they have been looked at, the player's own place
    /// would count as missing.
    /// </summary>
    void Renew(List<TableInfo> sent)
    {
        var version = downloadMgr.GetBundleVersion();
        tables.Renew(sent);
        if (downloadMgr.AreFilesKnown && Array.Find(GetCSVTable<CSVConstData>(), static row => row.id == ConstType.bundleVersion) is { } known) known.amount = version;
    }

    /// <summary>Play begins: what arrives later waits for the next start, so that no price or rule changes in the middle.</summary>
    public void StopSyncServerMainTableData() => canSyncMtServerData = false;

    /// <summary>Forgets what the server has sent, for this run and the next ones until it sends something again.</summary>
    public void UseOwnTables()
    {
        StopSyncServerMainTableData();
        ForgetServerTables();
        Renew([]);
    }

    /// <summary>The server no longer has tables of its own. If play has already begun, the game's tables hold again from the next start on.</summary>
    void TakeOwnTablesBack()
    {
        if (keptTables.Length == 0) return;
        if (canSyncMtServerData) UseOwnTables();
        else ForgetServerTables();
    }

    void ForgetServerTables()
    {
        keptTables = "";
        world.New<SaveMainTableSyncDataComponent>().data = new();
    }

    /// <summary>Asks what a new player starts with.</summary>
    public void GetTestTableFromServer()
    {
        if (IsNew()) AskServer("get_test_settings", text =>
        {
            if (!IsNew() || text.Length == 0) return;
            try
            {
                var settings = RecordJson.Read<TestDataWrap>(text);
                GetPlayerGeneralInfo().test_group = settings.test;
                AddServerTestData(CSVUtillity.GetCSVArray<TestData>(settings.result.DecodeFromBase64()));
            }
            catch (RecordJsonException damage) { CDebug.Log($"db get test exception {damage.Message}"); }
        });

        bool IsNew() => saveDataIter == 0;
    }

    void AddServerTestData(TestData[] rows)
    {
        foreach (var row in rows)
        {
            if (row.id != TestType.add_coins) continue;
            AddPlayerItem(PlayerItemType.coins, row.amount);
            var level = GetLevelInfo();
            analyticMgr.D2DCoinsGet(level.loc_level_index + 1, level.level_table_id, level.level_num, 0, GetXbt(), "Gift", "Gift_first_start", "none", row.amount, GetPlayerItemCount(PlayerItemType.coins));
            CDebug.Log($"send fist coins start: count={row.amount}");
        }
    }

    static void AskServer(string query, Action<string> answer)
    {
        var store = (int)NativePluginSettings.AndroidStore;
        if (store == 0) return;

        BackendMgr.CallGuest($"public.{query}", $"'{{\"store_type\":{store}, \"version\":\"{GlobalUtilites.AppVersion}\"}}'", (text, _) => answer(text),
            (feedback, _) => CDebug.Log($"guest db {query} fail {string.Join(' ', feedback)}"));
    }

    void ParseServerTables(string text, Action<List<TableInfo>> callback) =>
        CreateParseCSVJob().parseQueue?.AddJob(new ParseMainTableJobItem
        {
            text = text, own = GetCSVTable<CSVMain>(), callback = (_, sent) => callback(sent),
        });
}
