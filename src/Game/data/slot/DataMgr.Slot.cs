using static Korva.Utilites.Outside;

namespace Korva.Utilites;

partial class DataMgr
{
    const int SpinsBehindSchedule = 15; // won levels between free spins once the schedule has ended
    const int FirstSpins = 9;
    const int LongAgo = 500; // seconds

    public PlayerSlotInfo GetPlayerSlotInfo() => records.Single<PlayerSlotInfo>();

    public int GetFistSlotMachineLevel() => GetCSVTable<CSVSlotShedule>() is [var first, ..] ? first.level : 0;

    public int GetNextSlotMachineLevel()
    {
        var granted = GetPlayerSlotInfo().reward_level;
        return Array.Find(GetCSVTable<CSVSlotShedule>(), row => row.level > granted)?.level ?? granted + SpinsBehindSchedule;
    }

    /// <summary>A level was won: from time to time that fills the chips up.</summary>
    public void GrantSpins(int won)
    {
        if (won < GetNextSlotMachineLevel()) return;

        CheckPlayerChipsByLevel();
        SetSlotRewardLevel(won);
        SetSlotBuy(false);
    }

    public void SetSlotRewardLevel(int level) => GetPlayerSlotInfo().reward_level = level;

    public CSVSlotRewardOrder[] GetSlotRewardOrder() => GetCSVTable<CSVSlotRewardOrder>("Tables/SlotMachine/Slot_Reward");

    public bool IsRandomStartSlotIndex() => GetPlayerSlotInfo().reward_index < 0;

    /// <summary>The first spin starts anywhere in the order of rewards, but never on a blank.</summary>
    public void SetRandomStartSlotIndex()
    {
        var rows = GetSlotRewardOrder();
        var index = Draw(0, rows.Length);
        for (var steps = 0; steps < rows.Length && rows[index].xbet1 == SlotRewardType.none; steps++) index = (index + 1) % rows.Length;
        GetPlayerSlotInfo().reward_index = index;
    }

    public void AddSlotIndex()
    {
        if (IsRandomStartSlotIndex()) SetRandomStartSlotIndex();
        var slot = GetPlayerSlotInfo();
        slot.reward_index = slot.reward_index + 1 < GetSlotRewardOrder().Length ? slot.reward_index + 1 : 0;
    }

    public void AddSlotTotalNumber()
    {
        var slot = GetPlayerSlotInfo();
        slot.slot_number++;
        if (slot.slot_number > FirstSpins) slot.is_base_index = true;
    }

    public int GetSlotTotalNumber() => GetPlayerSlotInfo().slot_number;

    public SlotRewardType GetSlotReward(int xbet)
    {
        var rows = GetSlotRewardOrder();
        if (rows.Length == 0)
        {
            App.Log.Error("CSVSlotRewardOrder table length = 0");
            return SlotRewardType.none;
        }
        var row = rows[Math.Clamp(GetPlayerSlotInfo().reward_index, 0, rows.Length - 1)];
        return xbet switch { 3 => row.xbet3, 2 => row.xbet2, _ => row.xbet1 };
    }

    /// <summary>Pays a spin out: the bet multiplies what the machine shows.</summary>
    public void AddSlotReward(SlotRewardType reward, int xbet, out PlayerItemType item, out int count)
    {
        var prices = GetPlayerLevelData();
        (item, var single) = reward switch
        {
            SlotRewardType.coins1 => (PlayerItemType.coins, prices.slot_coins1),
            SlotRewardType.coins2 => (PlayerItemType.coins, prices.slot_coins2),
            SlotRewardType.coins1_1 => (PlayerItemType.coins, prices.slot_coins1_1),
            SlotRewardType.coins1_2 => (PlayerItemType.coins, prices.slot_coins1_2),
            SlotRewardType.coins2_1 => (PlayerItemType.coins, prices.slot_coins2_1),
            SlotRewardType.coins2_2 => (PlayerItemType.coins, prices.slot_coins2_2),
            SlotRewardType.undo => (PlayerItemType.undo, 1),
            SlotRewardType.plus => (PlayerItemType.extra, 1),
            SlotRewardType.free => (PlayerItemType.free, 1),
            SlotRewardType.wild => (PlayerItemType.wild, 1),
            _ => (PlayerItemType.none, 1),
        };
        count = single * xbet;
        AddPlayerItem(item, count);
    }

    public void SetShowSlotRewardedAdsState(DateTime? shown = null) =>
        GetPlayerSlotInfo().last_rewarded_show_time = shown == null ? Now : GlobalUtilites.ToUnix(shown.Value);

    /// <summary>Seconds since the last spin for an advert; without one it counts as long past.</summary>
    public int LastShowSlotRewardedAds()
    {
        var shown = GetPlayerSlotInfo().last_rewarded_show_time;
        return shown <= 0 ? GetConstVal(ConstType.slot_rewarded_ads_delay) + LongAgo : Math.Max(Now - shown, 0);
    }

    public void SetSlotBuy(bool is_buy) => GetPlayerSlotInfo().is_buy = is_buy;
    public bool GetSlotBuy() => GetPlayerSlotInfo().is_buy;

    public bool IsSlotEnabled() => IsCustomTipsComplete(LessonId.Slot);
}
