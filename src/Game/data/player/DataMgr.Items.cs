/*
 * Moves the player's items in and out of the purse, tops up chips, hands over coins from the
 * server and records achievements. AddPlayerChipsCount and GetLevelChipsCount are bound by the
 * room that all chips together leave under slotMachineButtonChips, while CheckPlayerChipsByLevel
 * looks at ordinary chips alone.
 */
namespace Korva.Utilites;

// None of these saves. To keep a change, call SaveData.
partial class DataMgr
{
    /// <summary>Coins from the server that wait for the gift window.</summary>
    public int gift_count;

    public PlayerItemInfo GetPlayerItemInfo(PlayerItemType type) => purse.Of(type);

    public int GetPlayerItemCount(PlayerItemType type) => GetPlayerItemInfo(type).count;

    /// <summary>
    /// Overwrites the count in the record without going through purse.Add or purse.Remove.
    /// </summary>
    public void SetPlayerItemCount(PlayerItemType type, int count) => GetPlayerItemInfo(type).count = count;

    public int GetPlayerItemTotalGet(PlayerItemType type) => GetPlayerItemInfo(type).total_get;

    public int GetPlayerItemTotalSpend(PlayerItemType type) => GetPlayerItemInfo(type).total_spend;

    public void AddPlayerItem(PlayerItemType type, int count, bool isStat = true, bool isPurchased = false, bool uiRefresh = true)
    {
        if (type == PlayerItemType.chips) CDebug.LogFormat("chips problem: add chips count={0}", count);
        purse.Add(type, count, uiRefresh);
    }

    public void RemovePlayerItem(PlayerItemType type, int count, bool isStat = true, bool uiRefresh = true) => purse.Remove(type, count, uiRefresh);

    public int GetGiftCount() => gift_count;

    public void SetGift()
    {
        AddPlayerItem(PlayerItemType.coins, gift_count);
        serverCopy.Info.taken += gift_count;
        SaveServerCopyInfo();
        // This comes last, because the coins and the taken total are both read from gift_count.
        gift_count = 0;
    }

    public int GetPlayerTotalChipsCount() =>
        Purse.Sum(GetPlayerItemCount(PlayerItemType.chips), GetPlayerItemCount(PlayerItemType.chips_premium));

    /// <summary>Chips that the game gives never fill the purse beyond its limit.</summary>
    public void AddPlayerChipsCount(int count)
    {
        // With a limit of 5 and 3 chips in all, a gift of 4 gives 2. Bought chips can make the
        // room negative, and then nothing is given.
        var given = Math.Min(count, RoomForChips());
        if (given > 0) AddPlayerItem(PlayerItemType.chips, given);
    }

    /// <summary>Fills the ordinary chips up for the next spins; bought ones don't count.</summary>
    public bool CheckPlayerChipsByLevel()
    {
        // With a limit of 5, 2 ordinary and 4 bought chips, 3 are added and the total of 9 passes
        // the limit.
        var missing = GetConstVal(ConstType.slotMachineButtonChips) - GetPlayerItemCount(PlayerItemType.chips);
        if (missing <= 0) return false;

        AddPlayerItem(PlayerItemType.chips, missing);
        var level = GetLevelInfo();
        // Sent after the chips are added, so the total includes them.
        analyticMgr.D2DChipsGet(level.loc_level_index + 1, level.level_table_id, "Free_chips", "none", missing, GetXbt(), GetPlayerTotalChipsCount());
        return true;
    }

    /// <summary>Chips that a level may still award.</summary>
    public int GetLevelChipsCount(CSVPlacementData slot) => Math.Clamp(slot.chips, 0, Math.Max(RoomForChips(), 0));

    public PlayerAchievInfo GetPlayerAchievInfo(AchievType type) => records.Row<PlayerAchievInfo, int>(
        (int)type, static (row, key) => row.achievId == key, static (row, key) => row.achievId = key);

    public void SetPlayerAchiev(AchievType type)
    {
        // Looking the row up is what records it, since Row writes the key into a new row. To only
        // ask, use IsPlayerAchievExists, which adds none.
        if (type != AchievType.none) GetPlayerAchievInfo(type);
    }

    public bool IsPlayerAchievExists(AchievType type) =>
        Array.Exists(GetDataTable<PlayerAchievInfo>(), row => row.achievId == (int)type);

    /// <summary>
    /// Can be negative. GetLevelChipsCount raises it to 0 first, since Math.Clamp throws when its
    /// upper bound is below the lower.
    /// </summary>
    int RoomForChips() => GetConstVal(ConstType.slotMachineButtonChips) - GetPlayerTotalChipsCount();
}
