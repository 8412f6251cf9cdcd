using Plugins.NativePlugin;

namespace Korva.Utilites;

// The copy of the player's data on the game server. It never overwrites progress by itself: the player chooses.
partial class DataMgr
{
    WrapData? from_server_data; // a copy that has more wins than ours
    bool canServerSaveData;

    /// <summary>A server copy waits for the player's choice.</summary>
    public bool need_compare_data;

    /// <summary>Also at the start: the game goes on with what it has when the server doesn't answer.</summary>
    public void LoadPlayerServerData() => LoadPlayerServerData(null, success => eventMgr.AddSender(null, EventMsgType.LoadServerData, success));

    public void LoadPlayerServerData(Node? owner, Action<bool> callback) => LoginDBServer(_ =>
    {
        if (owner == null || owner.Exists()) callback(false);
    });

    /// <summary>Nothing of a server's main table is kept yet.</summary>
    public void StartLoadMainTableSyncData() => eventMgr.AddSender(null, EventMsgType.LoadMainTableSyncData);

    /// <summary>Asks for newer tables than the game's own. Nobody waits for the answer.</summary>
    public void GetMainTableFromServer() => AskForTables("get_main_table");

    /// <summary>Asks what a new player starts with.</summary>
    public void GetTestTableFromServer()
    {
        if (savedataiter == 0) AskForTables("get_test_settings");
    }

    static void AskForTables(string query)
    {
        var store = (int)NativePluginSettings.AndroidStore;
        if (store == 0) return;

        BackendMgr.CallGuest($"public.{query}", $"'{{\"store_type\":{store}, \"version\":\"{GlobalUtilites.AppVersion}\"}}'", null,
            (feedback, _) => CDebug.Log($"guest db {query} fail {string.Join(' ', feedback)}"));
    }

    /// <summary>Who has signed out of the game service has no copy there to write to.</summary>
    public void LogoutDBServer() => canServerSaveData = false;

    public void SetServerTime(uint time) => serverClock.Set(time);

    public bool IsNeedCopareData() => need_compare_data;
    public bool IsCanSaveServerData() => canServerSaveData;
    public int GetCompareDtataPlayerItemCount(PlayerItemType type) => GetWrapDtataPlayerItemCount(from_server_data, type);
    public int GetCompareDtataPlayerWinCount() => Math.Max(GetWrapDataPlayerWinCount(from_server_data), 0);

    /// <summary>−1 when the record has no such item.</summary>
    public static int GetWrapDtataPlayerItemCount(WrapData? data, PlayerItemType type) =>
        Array.Find(data?.pi ?? [], row => row.playerType == (int)type)?.count ?? -1;

    public static int GetWrapDataPlayerWinCount(WrapData? data) => data?.ps is [var total, ..] ? total.wincount : -1;

    /// <summary>By wins: 1 when the first has more.</summary>
    public static int CompareWrapData(WrapData? a, WrapData? b) => GetWrapDataPlayerWinCount(a).CompareTo(GetWrapDataPlayerWinCount(b));

    /// <summary>The player keeps the progress of this device.</summary>
    public void ClearCompareCmp()
    {
        from_server_data = null;
        need_compare_data = false;
        canServerSaveData = true;
    }

    /// <summary>The player goes on with the server's copy.</summary>
    public void SetComparedToCurrentData()
    {
        SetCurrentWrapData(from_server_data);
        ClearCompareCmp();
        if (IsChatStarted()) chatMgr.InitChat();
        SetSessionInter(GetPlayerSessionNumber());
    }
}
