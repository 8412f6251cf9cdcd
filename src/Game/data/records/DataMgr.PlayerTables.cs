namespace Korva.Utilites;

partial class DataMgr
{
    // record type → the array of its records; a table exists from the moment it is registered, even empty
    readonly Dictionary<Type, Array> datadic = [];

    public T[] AddDataTable<T>() where T : BaseData
    {
        T[] empty = [];
        datadic[typeof(T)] = empty;
        return empty;
    }

    /// <summary>Installs records that were just read.</summary>
    public void AddDataTable<T>(T[] rows) where T : BaseData
    {
        foreach (var row in rows) row.AfterJson();
        datadic[typeof(T)] = rows;
    }

    public T[] GetDataTable<T>() where T : BaseData => datadic.TryGetValue(typeof(T), out var rows) ? (T[])rows : [];

    public T CreateDataTableItem<T>() where T : BaseData, new()
    {
        var row = new T();
        datadic[typeof(T)] = ArrayTool.AddToArray(GetDataTable<T>(), row);
        return row;
    }

    public void RemoveDataTableItem<T>(T row) where T : BaseData =>
        datadic[typeof(T)] = ArrayTool.RemoveFromArray(GetDataTable<T>(), row);

    /// <summary>What a save gets: copies, so that play goes on while a worker writes them.</summary>
    public T[] CreateCopyTable<T>(T[] rows) where T : BaseData<T>, new()
    {
        var copies = new T[rows.Length];
        for (var i = 0; i < rows.Length; i++)
        {
            rows[i].BeforeJson();
            copies[i] = rows[i].CreateCopy();
        }
        return copies;
    }

    /// <summary>The record of a table that holds only one.</summary>
    T SingleRow<T>() where T : BaseData, new() => GetDataTable<T>() is [var row, ..] ? row : CreateDataTableItem<T>();

    /// <summary>The record with this key, made when missing: reading never fails, and may grow the table.</summary>
    T RowOf<T, TKey>(TKey key, Func<T, TKey, bool> has, Action<T, TKey> give) where T : BaseData, new()
    {
        foreach (var row in GetDataTable<T>())
            if (has(row, key)) return row;

        var created = CreateDataTableItem<T>();
        give(created, key);
        return created;
    }

    /// <summary>Every table starts empty; the offers register theirs when they first run.</summary>
    void InitTables()
    {
        AddDataTable<PlayerItemInfo>();
        AddDataTable<PlayerLevelIndexInfo>();
        AddDataTable<PlayerTotalStat>();
        AddDataTable<PlayerPurchaseInfo>();
        AddDataTable<PlayerPurchasePackInfo>();
        AddDataTable<PlayerGeneralInfo>();
        AddDataTable<PlayerDailyQuestInfo>();
        AddDataTable<PlayerTLEInfo>();
        AddDataTable<PlayerTarotData>();
        AddDataTable<PlayerAchievInfo>();
        AddDataTable<PlayerCustomTipsInfo>();
        AddDataTable<PlayerLevelTipsInfo>();
        AddDataTable<PlayerContestInfo>();
        AddDataTable<PlayerContestReward>();
        AddDataTable<PlayerFreeCoinsInfo>();
        AddDataTable<PlayerBuffInfo>();
        AddDataTable<PlayerDiscountInfo>();
        AddDataTable<PlayerSlotInfo>();
        AddDataTable<PlayerDialogInfo>();
        AddDataTable<PlayerAdsInfo>();
        AddDataTable<PlayerLevelCounter>();
        AddDataTable<PlayerStatisticInfo>();
        AddDataTable<PlayerSlotItemsInfo>();
        AddDataTable<PlayerNoteShowInfo>();
        AddDataTable<PlayerPiggiBank>();
        AddDataTable<ExternalStatisticSessionInfo>();
    }
}
