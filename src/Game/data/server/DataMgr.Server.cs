using System.Collections;
using Korva.Social;
using Korva.Utilites.ThreadJob;
using Plugins.NativePlugin;

namespace Korva.Utilites;

// The copy of the player's progress on the game server. Nothing is written there before that copy has been read, and neither replaces the other
// without a question when the player would lose something by it.
partial class DataMgr
{
    const float Patience = 3f; // seconds

    readonly ServerCopyBook serverCopy = new();
    WrapData? fromServerData; // waits for the player's choice
    WrapData? nextServerData; // the newest of what waits to be sent
    bool isCopyKnown; // the server's copy has been read, and no request since has failed
    bool isServerLoading, isServerSaving, isSaveRefused;
    int newestLoad; // an answer to an older request may hold somebody else's copy

    /// <summary>The start of the game waits only a few seconds for this. A later answer still counts.</summary>
    public void LoadPlayerServerData() => LoadSoon(static success => eventMgr.AddSender(null, EventMsgType.LoadServerData, success));

    /// <summary>Fetches the waiting copy again before the player goes on with it: he may have played on elsewhere since.</summary>
    public void RenewCopyToChoose(Action callback) => LoadSoon(_ => callback());

    /// <param name="callback">Called with false when the answer takes too long, and again if it comes after all.</param>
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
        (isServerLoading, isCopyKnown) = (true, false); // a save that arrived before the answer would overwrite the very copy that is asked for
        var load = ++newestLoad;
        StartLoadServerData<WrapServerData>("loaddata", "'{}'", (copy, success) =>
        {
            CDebug.Log($"db load loaddata callback success={success}");
            if (load == newestLoad)
            {
                isServerLoading = false;
                if (success) CompareWithServer(copy ?? new()); // an unreadable copy counts as none
            }
            if (success)
            {
                eventMgr.AddSender(null, EventMsgType.ChatInit); // even if it is late: the player's stars count for his team
                SocialMgr.Instance.AskAgain(); // not after every answer, or a request that the server refuses would be repeated without end
            }
            callback(success);
        });
    }

    void CompareWithServer(WrapServerData copy)
    {
        if (serverCopy.IsOfAnother(copy.id)) ForgetAccount(); // the account has changed, and the answer that said so was lost
        if (serverCopy.BelongTo(copy.id)) SaveServerCopyInfo();
        if (!serverCopy.Info.wiped) KeepName(copy.md);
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
        // the server lacks something, perhaps since an earlier run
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

    /// <summary>
    /// Also called when the player comes back to the open game: if he has played elsewhere, he has to know before he plays on here.
    /// </summary>
    void LookForNewerCopy()
    {
        if (fromServerData is null && !isServerLoading && !isServerSaving) LoadPlayerServerData(success => CDebug.Log($"Try load server Data = {success}"));
    }

    // One at a time, since two could arrive in the wrong order.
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
            // another device may have written since, which the player has to know before he plays on. If the server keeps refusing, the next save
            // asks again
            isCopyKnown = false;
            if (isNews || nextServerData is not null) LookForNewerCopy();
            nextServerData = null;
        });
    }

    ServerSwap GetCurrentServerSwap() => new()
    {
        pn = GetPublicName().EncodingToBase64(),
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

    /// <summary>Somebody of the social network has signed in. The game server hears of it next.</summary>
    public void OnSignedIn(string person)
    {
        if (serverCopy.SignIn(person, GetDataTable<PlayerPurchaseInfo>())) SaveServerCopyInfo();
    }

    /// <summary>The game server has linked this device to a person of the social network.</summary>
    /// <param name="isOther">It uses another account than before, so the server now answers with that one's copy, if there is any.</param>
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
        serverCopy.Forget(GetCurrentWrapData());
        // the deals bear the number of their account, which may come back
        ChangeAccount(new(), new() { personal = serverCopy.Info.person.Length > 0, deals = GetDataTable<PlayerTeamDeal>() });
        SaveOnDisk(); // if the game ended before the next save, the next start would give the same stars to the new account's team
    }

    /// <summary>
    /// His name, his team and what he has done for it belong to an account, not to the progress, and each server has accounts of its own. The progress
    /// holds only those of the present one.
    /// </summary>
    void ChangeAccount(ServerCopyInfo from, ServerCopyInfo to)
    {
        var player = GetPlayerGeneralInfo();
        (from.name, from.team, from.read) = (player.playername, GetPlayerTeamId(), GetLastMsgId());
        (from.given, from.rewards, from.deals) = (GetDataTable<PlayerContestInfo>(), GetDataTable<PlayerContestReward>(), GetDataTable<PlayerTeamDeal>());
        if (to.personal || to.name.Length > 0) player.playername = to.name; // a guest is the same wherever he plays
        SetPlayerTeamId(to.team);
        SetLastMsgId(to.read);
        records.Set(to.given);
        records.Set(to.rewards);
        records.Set(to.deals);
        (to.given, to.rewards, to.deals) = ([], [], []);
    }

    /// <summary>After signing out of the game service there is no copy to write to.</summary>
    public void LogoutDBServer()
    {
        isCopyKnown = false;
        BackendMgr.Logout(null, null);
    }

    public void SetServerTime(uint time) => serverClock.Set(time);

    public WrapData? CopyToChoose => fromServerData;

    /// <summary>The account on the game server is known to be that of somebody of the social network.</summary>
    public bool IsAccountPersonal => serverCopy.Info.personal;

    /// <summary>The progress on this device belongs to somebody who was signed in before, and is safe in his account.</summary>
    public bool IsProgressOfAnother => serverCopy.IsForeign;

    /// <summary>The progress on this device, without the purchases that somebody else has in his account.</summary>
    public WrapData GetOwnProgress()
    {
        var own = GetCurrentWrapData();
        if (IsProgressOfAnother) own.pp = [.. (own.pp ?? []).Where(purchase => !serverCopy.IsEarlier(purchase))];
        return own;
    }

    /// <summary>A copy is being sent, or the server is being asked whether it has a newer one. Either way it may yet have another one to choose.</summary>
    public bool IsCopyUnderWay => isServerSaving || isServerLoading;

    public bool IsNeedCopareData() => fromServerData is not null;
    public bool IsCanSaveServerData() => isCopyKnown && fromServerData is null;
    public int GetCompareDtataPlayerItemCount(PlayerItemType type) => Math.Max(GetWrapDtataPlayerItemCount(fromServerData, type), 0);
    public int GetCompareDtataPlayerWinCount() => Math.Max(GetWrapDataPlayerWinCount(fromServerData), 0);

    /// <summary>Whether taking the server's copy would lose something that exists only here.</summary>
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
        SaveServerCopyInfo(); // kept here, as the server may be out of reach
        fromServerData = null;
    }

    /// <summary>The player is about to leave the progress on this device. Another server that he plays on may still have it, and is to offer it.</summary>
    public void LeaveProgress()
    {
        if (IsProgressToChoose()) serverCopy.LoseOthers();
    }

    /// <summary>The player goes on with the server's copy.</summary>
    public void SetComparedToCurrentData()
    {
        var ordered = orders.Open;
        SetCurrentWrapData(fromServerData);
        var there = fromServerData is { ts: > 0 } theirs ? theirs.tl + Math.Max(GetServerTime() - theirs.ts, 0) : Outside.Now; // copies of older versions bear no time
        clockWatch.Adopt(GetSessionInfo(), there, GetCurrentUnixTime() - GetServerTime());
        TakeBackPaidSalonAnswer(); // for a talk that was broken off there
        orders.Join(ordered);
        ClearCompareCmp();
        if (IsChatStarted()) chatMgr.InitChat();
        SetSessionInter(GetPlayerSessionNumber());
    }

    /// <summary>
    /// Takes the player's name, his purchases and what he has given to his teams from the progress that he leaves into the one that he goes on with.
    /// Goods that he had before a new start are not given again: the order book outlives the start and remembers them.
    /// The caller saves, once: a copy with half of the purchases must never replace the server's.
    /// </summary>
    public void TakeAlong(WrapData? left)
    {
        KeepName(left);
        contests.Join(left?.pci ?? []);
        var had = GetDataTable<PlayerOrderInfo>().Select(static order => order.payment).ToHashSet();
        orders.Join(left?.po ?? []);
        foreach (var purchase in left?.pp ?? [])
            if (!had.Contains(purchase.orderid)) BookOrder(purchase.product_id, purchase.orderid, purchase.datePurchase);
        records.Set<PlayerPurchaseInfo>([.. GetDataTable<PlayerPurchaseInfo>().OrderBy(static purchase => purchase.datePurchase)]); // offers and adverts look at the last one
    }

    /// <summary>Takes the copy without a question where nobody has played yet. To be called before play begins.</summary>
    public void TakeServerDataOnNewDevice()
    {
        if (fromServerData is null || GetPlayerWin() > 0 || IsPlayerPurchaseExists()) return;
        SetComparedToCurrentData();
        SaveData();
        if (is_save_lost) (is_save_lost, is_save_rescued) = (false, true);
    }

    /// <summary>The name that he has chosen is his in all his progress.</summary>
    void KeepName(WrapData? other)
    {
        if (other?.pg is [var there, ..] && GetPlayerGeneralInfo() is { playername: "" } here) here.playername = there.playername;
    }

    /// <summary>Loads a record from the game server; an unreadable one counts as success without a record.</summary>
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
            // somebody else may have signed in since, and his copy must not be overwritten
            if (json is null || !IsCanSaveServerData()) callback(false);
            else StartGetServerJson(name, $"'{json}'", (_, success) => callback(success));
        },
    };
}
