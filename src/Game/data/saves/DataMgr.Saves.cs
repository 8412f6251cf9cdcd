namespace Korva.Utilites;

partial class DataMgr
{
    uint saveDataIter; // number of the last save of the player's data

    /// <summary>The player's file has been read, or there is none. Until then a save could overwrite progress that was never read.</summary>
    bool canLocalSaveData;

    /// <summary>A file was damaged and its backup took its place: the player is told when the game has loaded.</summary>
    public bool is_save_rescued;

    /// <summary>Neither the player's file nor its backup could be read, and nothing has taken their place yet.</summary>
    public bool is_save_lost;

    /// <summary>Something of the player's could not be written, because the disk is full or not writable.</summary>
    public bool is_save_unwritten;

    /// <summary>The first levels are not saved yet, unless something was paid for.</summary>
    bool IsSavedYet => !IsCoreGameplay() || IsPlayerPurchaseExists();

    /// <summary>The common end of every change of the player's data.</summary>
    public void SaveData()
    {
        SetApplicationPlayTime();
        if (!IsSavedYet) return;

        SaveDataNoCheck();
        analyticMgr.D2DSetUserProfile();
        AddAFSessionTime();
        SendAFSession();
    }

    /// <summary>For small gains that come one after the other: servers and statistics hear of them with the next full save.</summary>
    public void SaveOnDisk()
    {
        if (IsSavedYet) SaveLocalData(GetCurrentWrapData());
    }

    public void SaveDataNoCheck()
    {
        SetPlayerSessionNumber(sessionIter);
        var data = GetCurrentWrapData();
        SaveLocalData(data);
        if (canLocalSaveData) SaveServerData(data);
    }

    public void SaveLocalData(WrapData data)
    {
        if (!canLocalSaveData)
        {
            CDebug.Log("local data not load yet");
            return;
        }
        var request = world.New<SaveDataComponent>();
        request.data = data;
        request.encrypt = true;
        request.iteration = ++saveDataIter;
        if (serverCopy.Info.player.Length == 0) SaveServerCopyInfo();
    }

    public void StartLoadLocalData()
    {
        CDebug.Log("StartLoadLocalData");
        world.New<LoadServerCopyComponent>().callback = (info, _, _) => serverCopy.Open(info ?? new(), ServiceHosts.GameId);
        world.New<LoadExternalDataComponent>().callback = (data, _, _) =>
        {
            if (data?.ss is { Length: > 0 } sessions) AddDataTable(sessions);
        };
        world.New<LoadLocalDataComponent>().callback = OnLoadLocalData;
    }

    void OnLoadLocalData(WrapData? data, uint iteration, bool success)
    {
        saveDataIter = iteration;
        canLocalSaveData = true;
        CDebug.LogFormat("[OnLoadData] load data complete success={0}", success);
        if (data is not null && success)
        {
            CDebug.Log(data.pi is null ? "[OnLoadData] testArr is null" : $"[OnLoadData] testArr Length={data.pi.Length}");
            SetCurrentWrapData(data);
            OnSaved(data);
        }
        // a backup may be older than what the servers have
        var isLost = (!success || iteration < serverCopy.Info.number) && serverCopy.LoseOurs();
        if (serverCopy.LoseOthers(success ? iteration : 0) || isLost) SaveServerCopyInfo();
        if (serverCopy.Previous is { } previous)
        {
            ChangeAccount(previous, serverCopy.Info);
            SaveOnDisk(); // both files at once, or the next start would mix them up
            SaveServerCopyInfo();
        }
        GetCurrentWrapData(); // PERF: the first snapshot takes long, and the loading window has the time
        eventMgr.AddSender(null, EventMsgType.LoadLocalData);
    }

    /// <summary>A new start, with nothing left of the old progress, here and on the game server.</summary>
    public void Wipe()
    {
        (fromServerData, serverCopy.Info.wiped) = (null, true);
        SaveServerCopyInfo(); // the server may be out of reach today
        orders.Remember(GetDataTable<PlayerPurchaseInfo>());
        ClearPlayerData();
        ClockWatch.Note(GetSessionInfo());
        SetApplicationFistStartTime();
        AddApplicationStartCount();
        SaveDataNoCheck();
        isGameStarted = isTips014Show = false;
    }

    public WrapData GetCurrentWrapData() => PlayerSnapshot.Take(records);

    public void SetCurrentWrapData(WrapData? data)
    {
        if (data is null) return;

        PlayerSnapshot.Put(records, data);
        // old saves count wins, but no level yet
        if (GetPlayerWin() > 0 && GetPlayerWinLevel() == 0) SetPlayerWinLevel(GetPlayerWin());
        OpenChat();
        // gathered for the quests in a level that isn't played any more
        foreach (var slot in QuestSlots) slot.Pending = 0;
    }
}
