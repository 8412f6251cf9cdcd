using System.Collections;
using Korva.Utilites.ThreadJob;
using Plugins.NativePlugin;

namespace Korva.Utilites;

// The copy of the player's data on the game server. Nothing is written there before its copy was read, and none of the two takes the other's place
// unasked where the player would miss something.
partial class DataMgr
{
    const float Patience = 3f; // seconds

    readonly ServerCopyBook serverCopy = new();
    WrapData? fromServerData; // waits for the player's choice
    WrapData? nextServerData; // the newest of what waits to be sent
    bool isCopyKnown; // what the server holds was read, and no later question about it has stayed without an answer
    bool isServerLoading, isServerSaving, isSaveRefused;
    int newestLoad; // the answer to an older one may be somebody else's copy

    /// <summary>Also at the start, which goes on without the answer when it takes too long. It counts all the same when it comes.</summary>
    public void LoadPlayerServerData() => LoadSoon(static success => eventMgr.AddSender(null, EventMsgType.LoadServerData, success));

    /// <summary>Looks once more before the player goes on with the copy that waits: he may have played on elsewhere since it came.</summary>
    public void RenewCopyToChoose(Action callback) => LoadSoon(_ => callback());

    /// <param name="callback">Hears when the answer takes too long, and once more when it comes all the same.</param>
    void LoadSoon(Action<bool> callback)
    {
        var waits = App.Routines.Start(App.Scene.Lasting, GiveUp());
        LoadPlayerServerData(success =>
        {
            waits.Stop();
            callback(success);
        });

        IEnumerator GiveUp()
        {
            yield return new Seconds(Patience);
            callback(false);
        }
    }

    void LoadPlayerServerData(Action<bool> callback)
    {
        (isServerLoading, isCopyKnown) = (true, false); // a save that overtakes the answer would replace the copy that it tells of
        var load = ++newestLoad;
        StartLoadServerData<WrapServerData>("loaddata", "'{}'", (copy, success) =>
        {
            CDebug.Log($"db load loaddata callback success={success}");
            if (load == newestLoad)
            {
                isServerLoading = false;
                if (success) CompareWithServer(copy ?? new()); // what can't be read is no copy
            }
            if (success) eventMgr.AddSender(null, EventMsgType.ChatInit); // however late: the player's team counts on his stars
            callback(success);
        });
    }

    void CompareWithServer(WrapServerData copy)
    {
        if (serverCopy.IsOfAnother(copy.id)) ForgetAccount(); // the answer that told of it was lost
        if (serverCopy.BelongTo(copy.id)) SaveServerCopyInfo();
        contests.Join(copy.md?.pci ?? []);
        if (copy.gf > 0) gift_count = serverCopy.NewCoins(copy.gf);
        OnRewardsSaved(copy.md?.pcr);
        var ours = GetCurrentWrapData();
        isCopyKnown = true;
        fromServerData = copy.md is { } theirs && serverCopy.Compare(ours, theirs) != ProgressChoice.ours ? theirs : null;
        if (fromServerData is not null)
        {
            CDebug.Log("db load set current data from server");
            return;
        }
        if (copy.md is not null && serverCopy.Recognise(copy.md)) SaveServerCopyInfo();
        // it has missed something, perhaps in another run
        if (serverCopy.Info.wiped || !IsCoreGameplay() && (copy.md is null || !serverCopy.IsSame(ours, copy.md))) SaveServerData(ours);
    }

    /// <summary>Sends a copy, or looks first whether the server has a newer one.</summary>
    public void SaveServerData(WrapData record)
    {
        CDebug.Log($"SaveServerData can save = {IsCanSaveServerData()}");
        if (IsCanSaveServerData())
        {
            nextServerData = record;
            SendNewest();
        }
        else LookForNewerCopy();
    }

    /// <summary>Also when the player comes back to the open game: he may have gone on elsewhere, and hears of it before he plays on here.</summary>
    void LookForNewerCopy()
    {
        if (fromServerData is null && !isServerLoading && !isServerSaving) LoadPlayerServerData(success => CDebug.Log($"Try load server Data = {success}"));
    }

    // One at a time: two that are under way could arrive in the wrong order.
    void SendNewest()
    {
        if (isServerSaving || nextServerData is not { } record) return;
        (nextServerData, isServerSaving) = (null, true);
        (record.tl, record.ts) = (Outside.Now, GetServerTime());
        serverCopy.Send(record, saveDataIter);
        SaveServerCopyInfo();
        StartSaveServerData("savedata", new WrapServerData { md = record, sw = GetCurrentServerSwap(), gf = gift_count, id = serverCopy.Info.account }, success =>
        {
            isServerSaving = false;
            var isNews = !isSaveRefused;
            isSaveRefused = !success;
            if (success)
            {
                serverCopy.Confirm();
                SaveServerCopyInfo();
                OnRewardsSaved(record.pcr);
                SendNewest();
                return;
            }
            // another device may have written since: the player hears of it before he plays on. A server that goes on refusing is asked with the next save
            isCopyKnown = false;
            if (isNews || nextServerData is not null) LookForNewerCopy();
            nextServerData = null;
        });
    }

    ServerSwap GetCurrentServerSwap() => new()
    {
        pn = GetPlayerName().EncodingToBase64(),
        lc = GetPlayerLoc(),
        rid = GetPlayerTeamId(),
        sc = GetPlayerItemCount(PlayerItemType.score),
        str = GetPlayerItemCount(PlayerItemType.star),
    };

    void SaveServerCopyInfo()
    {
        serverCopy.Info.player = NativeBridge.playerGameService.id;
        var request = world.New<SaveServerCopyComponent>();
        (request.data, request.encrypt) = (serverCopy.Info.CreateCopy(), true);
    }

    /// <summary>The game server knows who of the social network plays on this device.</summary>
    /// <param name="isOther">He played already, so the server holds his own copy from now on.</param>
    public void OnAccountAssigned(bool isOther)
    {
        if (isOther) ForgetAccount();
        serverCopy.Info.personal = true;
        SaveServerCopyInfo();
        if (!isOther) return;

        (isCopyKnown, fromServerData, nextServerData) = (false, null, null);
        if (chatMgr.IsChat()) chatMgr.InitChat(); // he has another team
        LoadPlayerServerData();
    }

    void ForgetAccount()
    {
        serverCopy.Forget();
        contests.Forget();
    }

    /// <summary>Who has signed out of the game service has no copy there to write to.</summary>
    public void LogoutDBServer()
    {
        isCopyKnown = false;
        BackendMgr.Logout(null, null);
    }

    public void SetServerTime(uint time) => serverClock.Set(time);

    public WrapData? CopyToChoose => fromServerData;

    /// <summary>The progress on this device is that of somebody who was signed in before, and finds it again in his own account.</summary>
    public bool IsProgressOfAnother => serverCopy.IsForeign;

    /// <summary>The server is getting a copy, or is asked first whether it may get one.</summary>
    public bool IsCopyUnderWay => isServerSaving || isServerLoading;

    /// <summary>The server may yet have a copy to choose.</summary>
    public bool IsCopyAwaited => isServerLoading;

    public bool IsNeedCopareData() => fromServerData is not null;
    public bool IsCanSaveServerData() => isCopyKnown && fromServerData is null;
    public int GetCompareDtataPlayerItemCount(PlayerItemType type) => Math.Max(GetWrapDtataPlayerItemCount(fromServerData, type), 0);
    public int GetCompareDtataPlayerWinCount() => Math.Max(GetWrapDataPlayerWinCount(fromServerData), 0);

    /// <summary>What is here would be lost with the server's copy.</summary>
    public bool IsProgressToChoose() => fromServerData is { } theirs && serverCopy.Compare(GetCurrentWrapData(), theirs) != ProgressChoice.theirs;

    /// <summary>−1 when the record has no such item.</summary>
    public static int GetWrapDtataPlayerItemCount(WrapData? data, PlayerItemType type) =>
        Array.Find(data?.pi ?? [], row => row.playerType == (int)type)?.count ?? -1;

    public static int GetWrapDataPlayerWinCount(WrapData? data) => data?.ps is [var total, ..] ? total.wincount : -1;

    /// <summary>By wins: 1 when the first has more.</summary>
    public static int CompareWrapData(WrapData? a, WrapData? b) => GetWrapDataPlayerWinCount(a).CompareTo(GetWrapDataPlayerWinCount(b));

    /// <summary>The player keeps the progress of this device.</summary>
    public void ClearCompareCmp()
    {
        if (fromServerData is not { } theirs) return;
        serverCopy.Settle(theirs, saveDataIter + 1);
        SaveServerCopyInfo(); // the server may be out of reach today
        fromServerData = null;
    }

    /// <summary>The player goes on with the server's copy.</summary>
    public void SetComparedToCurrentData()
    {
        var ordered = orders.Open;
        SetCurrentWrapData(fromServerData);
        var there = fromServerData is { ts: > 0 } theirs ? theirs.tl + Math.Max(GetServerTime() - theirs.ts, 0) : Outside.Now; // older versions don't tell
        clockWatch.Adopt(GetSessionInfo(), there, GetCurrentUnixTime() - GetServerTime());
        TakeBackPaidSalonAnswer(); // of a talk that was left there
        orders.Join(ordered);
        ClearCompareCmp();
        if (IsChatStarted()) chatMgr.InitChat();
        SetSessionInter(GetPlayerSessionNumber());
    }

    /// <summary>
    /// What was paid for in the progress that the player leaves belongs to the one he goes on with: a purchase may be the very save that tells of the other
    /// device. So does what he has given to his teams. What he had before he began anew stays behind: the order book outlives a new start, and knows it.
    /// </summary>
    public void TakeAlong(WrapData? left)
    {
        contests.Join(left?.pci ?? []);
        var had = GetDataTable<PlayerOrderInfo>().Select(static order => order.payment).ToHashSet();
        orders.Join(left?.po ?? []);
        foreach (var purchase in left?.pp ?? [])
            if (!had.Contains(purchase.orderid)) GiveOrder(purchase.product_id, purchase.orderid, purchase.datePurchase);
        records.Set<PlayerPurchaseInfo>([.. GetDataTable<PlayerPurchaseInfo>().OrderBy(static purchase => purchase.datePurchase)]); // offers and adverts go by the last
    }

    /// <summary>Before play begins: nobody has played here yet, so there is nothing to ask.</summary>
    public void TakeServerDataOnNewDevice()
    {
        if (fromServerData is null || GetPlayerWin() > 0 || IsPlayerPurchaseExists()) return;
        SetComparedToCurrentData();
        SaveData();
        if (is_save_lost) (is_save_lost, is_save_rescued) = (false, true);
    }

    /// <summary>Loads a record from the game server; none with success when it can't be read.</summary>
    void StartLoadServerData<T>(string name, string param, Action<T?, bool> callback) where T : BaseData, new() => StartGetServerJson(name, param, (response, success) =>
    {
        if (response is null) callback(null, false);
        else world.New<ParseJsonServerComponent>().job = new ParseJsonServerJobItem<T> { text = response, callback = record => callback(record, true) };
    });

    void StartSaveServerData<T>(string name, T data, Action<bool> callback) where T : BaseData => world.New<ParseJsonServerComponent>().job = new ToJsonServerJobItem<T>
    {
        data = data,
        callback = json =>
        {
            // somebody else may have signed in since: what was this player's must not take the place of the other's copy
            if (json is null || !IsCanSaveServerData()) callback(false);
            else StartGetServerJson(name, $"'{json}'", (_, success) => callback(success));
        },
    };
}
