/*
 * Gives typed access to the player's tables, which records holds as one array of rows for each row
 * type. InitTables registers them empty, the overload with rows replaces one with loaded data, and
 * the other methods read, extend or shrink it. Nothing here saves.
 */
namespace Korva.Utilites;

partial class DataMgr
{
    public T[] AddDataTable<T>() where T : BaseData
    {
        // Replaces what the table held, so calling this for a filled table drops its rows.
        records.Set<T>([]);
        return records.Get<T>();
    }

    public void AddDataTable<T>(T[] rows) where T : BaseData
    {
        // Rows get their AfterJson step before the table is replaced, so nobody reads them from
        // records half prepared.
        foreach (var row in rows) row.AfterJson();
        records.Set(rows);
    }

    public T[] GetDataTable<T>() where T : BaseData => records.Get<T>();
    public T CreateDataTableItem<T>() where T : BaseData, new() => records.Create<T>();
    /// <summary>
    /// An array can't shrink, so the result is set as the new table; an array fetched earlier may
    /// still contain the row.
    /// </summary>
    public void RemoveDataTableItem<T>(T row) where T : BaseData => records.Set(ArrayTool.RemoveFromArray(records.Get<T>(), row));
    public T[] CreateCopyTable<T>(T[] rows) where T : BaseData<T>, new() => PlayerTables.Copy(rows);

    /// <summary>Every table starts empty; the offers register theirs when they first run.</summary>
    void InitTables()
    {
        // Has to run before saved rows are put in, or it would empty them again.
        AddDataTable<PlayerItemInfo>();
        AddDataTable<PlayerLevelIndexInfo>();
        AddDataTable<PlayerTotalStat>();
        AddDataTable<PlayerPurchaseInfo>();
        AddDataTable<PlayerPurchasePackInfo>();
        AddDataTable<PlayerOrderInfo>();
        // Empties the working list alone; savedDeals, which IsTeamDealSaved asks, is a separate
        // field.
        AddDataTable<PlayerTeamDeal>();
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
