namespace Korva.Utilites;

partial class DataMgr
{
    uint savedataiter; // number of the last save of the player's data

    /// <summary>The player's file was read, or there is none: a save can't overwrite what wasn't seen.</summary>
    bool canLocalSaveData;

    /// <summary>A file was damaged and its backup took its place: the player is told when the game has loaded.</summary>
    public bool is_save_rescued;

    /// <summary>The common end of every change of the player's data. The first levels are not saved yet, unless something was paid for.</summary>
    public void SaveData()
    {
        SetApplicationPlayTime();
        if (IsCoreGameplay() && !IsPlayerPurchaseExists()) return;

        SaveDataNoCheck();
        analyticMgr.D2DSetUserProfile();
        AddAFSessionTime();
        SendAFSession();
    }

    public void SaveDataNoCheck()
    {
        SetPlayerSessionNumber(sessioniter);
        SaveLocalData(GetCurrentWrapData());
    }

    public void SaveLocalData(WrapData data)
    {
        if (!canLocalSaveData)
        {
            CDebug.Log("local data not load yet");
            return;
        }
        var request = _world.New<SaveDataComponent>();
        request.data = data;
        request.encrypt = true;
        request.iteration = ++savedataiter;
    }

    public void StartLoadLocalData()
    {
        CDebug.Log("StartLoadLocalData");
        _world.New<LoadLocalDataComponent>().callback = OnLoadLocalData;
    }

    void OnLoadLocalData(WrapData? data, uint iteration, bool success)
    {
        savedataiter = iteration;
        canLocalSaveData = true;
        CDebug.LogFormat("[OnLoadData] load data complete success={0}", success);
        if (data != null && success)
        {
            CDebug.Log(data.pi == null ? "[OnLoadData] testArr is null" : $"[OnLoadData] testArr Length={data.pi.Length}");
            SetCurrentWrapData(data);
        }
        GetCurrentWrapData(); // PERF: the first snapshot takes long, and the loading window has the time
        eventMgr.AddSender(null, EventMsgType.LoadLocalData);
    }

    /// <summary>A new start, with nothing left of the old progress.</summary>
    public void Wipe()
    {
        ClearCompareCmp();
        ClearPlayerData();
        AfterInit();
        SetApplicationFistStartTime();
        AddApplicationStartCount();
        SaveDataNoCheck();
        is_game_started = is_tips014_show = false;
    }

    /// <summary>Copies of all tables, taken within the frame.</summary>
    public WrapData GetCurrentWrapData() => new()
    {
        v = WrapData.Version,
        pi = Copy<PlayerItemInfo>(),
        pli = Copy<PlayerLevelIndexInfo>(),
        ps = Copy<PlayerTotalStat>(),
        pp = Copy<PlayerPurchaseInfo>(),
        ppp = Copy<PlayerPurchasePackInfo>(),
        pg = Copy<PlayerGeneralInfo>(),
        pdq = Copy<PlayerDailyQuestInfo>(),
        ai = Copy<PlayerAchievInfo>(),
        ct = Copy<PlayerCustomTipsInfo>(),
        lt = Copy<PlayerLevelTipsInfo>(),
        psi = Copy<PlayerStatisticInfo>(),
        pci = Copy<PlayerContestInfo>(),
        pcr = Copy<PlayerContestReward>(),
        pfc = Copy<PlayerFreeCoinsInfo>(),
        pbi = Copy<PlayerBuffInfo>(),
        pdi = [],
        si = Copy<PlayerSlotInfo>(),
        sii = Copy<PlayerSlotItemsInfo>(),
        ti = Copy<PlayerTarotData>(),
        di = Copy<PlayerDialogInfo>(),
        pads = Copy<PlayerAdsInfo>(),
        tle = Copy<PlayerTLEInfo>(),
        lc = Copy<PlayerLevelCounter>(),
        pns = Copy<PlayerNoteShowInfo>(),
        ppb = Copy<PlayerPiggiBank>(),
        po2 = Copy<PlayerOffer2Info>(),
        po2v = Copy<PlayerOffer2VariantInfo>(),
        po3 = Copy<PlayerOffer3Info>(),
        po3v = Copy<PlayerOffer3VariantInfo>(),
        po4 = Copy<PlayerOffer4Info>(),
        po4v = Copy<PlayerOffer4VariantInfo>(),
    };

    public void SetCurrentWrapData(WrapData? data)
    {
        if (data == null) return;

        Put(data.pi);
        Put(data.pli);
        Put(data.ps);
        Put(data.pp);
        Put(data.ppp);
        Put(data.pg);
        Put(data.pdq);
        Put(data.ai);
        Put(data.ct);
        Put(data.lt);
        Put(data.psi);
        Put(data.pci);
        Put(data.pcr);
        Put(data.pfc);
        Put(data.pbi);
        Put(data.si);
        Put(data.sii);
        Put(data.ti);
        Put(data.di);
        Put(data.pads);
        Put(data.tle);
        Put(data.lc);
        Put(data.pns);
        Put(data.ppb);
        Put(data.po2);
        Put(data.po2v);
        Put(data.po3);
        Put(data.po3v);
        Put(data.po4);
        Put(data.po4v);
        CheckPlayerLevel();
    }

    T[] Copy<T>() where T : BaseData<T>, new() => CreateCopyTable(GetDataTable<T>());

    void Put<T>(T[]? rows) where T : BaseData
    {
        if (rows != null) AddDataTable(rows);
    }

    /// <summary>Old saves count wins, but no level yet.</summary>
    void CheckPlayerLevel()
    {
        if (GetPlayerWin() > 0 && GetPlayerWinLevel() == 0) SetPlayerWinLevel(GetPlayerWin());
    }
}
