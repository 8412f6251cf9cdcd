using static Korva.Utilites.Outside;

namespace Korva.Utilites;

partial class DataMgr
{
    const int SpinsBehindSchedule = 15; // won levels between free spins once the schedule has ended
    const int LongAgo = 500; // seconds

    public PlayerSlotInfo GetPlayerSlotInfo() => records.Single<PlayerSlotInfo>();

    public int GetFistSlotMachineLevel() => GetCSVTable<CSVSlotShedule>() is [var first, ..] ? first.level : 0;

    public int GetNextSlotMachineLevel()
    {
        var granted = GetPlayerSlotInfo().reward_level;
        return Array.Find(GetCSVTable<CSVSlotShedule>(), row => row.level > granted)?.level ?? granted + SpinsBehindSchedule;
    }

    /// <summary>To be called after each won level: fills up the chips at those that the schedule names.</summary>
    public void GrantSpins(int won)
    {
        if (won < GetNextSlotMachineLevel()) return;

        CheckPlayerChipsByLevel();
        SetSlotRewardLevel(won);
        SetSlotBuy(false);
    }

    public void SetSlotRewardLevel(int level) => GetPlayerSlotInfo().reward_level = level;

    /// <summary>Takes the bet, gives the reward and saves. False when there are too few chips.</summary>
    public bool SpinSlot(int xbet, out SlotSpin spin)
    {
        if (!slots.TrySpin(xbet, GetPlayerLevelData(), out spin)) return false;

        SaveData();
        return true;
    }

    public CSVSlotRewardOrder[] GetSlotRewardOrder() => slots.Order;
    public bool IsRandomStartSlotIndex() => slots.IsUntouched;
    public void SetRandomStartSlotIndex() => slots.StartAnywhere();
    public void AddSlotIndex() => slots.GoOn();
    public void AddSlotTotalNumber() => slots.CountSpin();
    public int GetSlotTotalNumber() => GetPlayerSlotInfo().slot_number;
    public SlotRewardType GetSlotReward(int xbet) => slots.GetReward(xbet);

    public void AddSlotReward(SlotRewardType reward, int xbet, out PlayerItemType item, out int count) =>
        slots.Give(reward, xbet, GetPlayerLevelData(), out item, out count);

    public void SetShowSlotRewardedAdsState(DateTime? shown = null) =>
        GetPlayerSlotInfo().last_rewarded_show_time = shown is null ? Now : GlobalUtilites.ToUnix(shown.Value);

    /// <summary>Seconds since the last spin for an advert; without one it counts as long past.</summary>
    public int LastShowSlotRewardedAds()
    {
        var shown = GetPlayerSlotInfo().last_rewarded_show_time;
        return shown <= 0 ? GetConstVal(ConstType.slot_rewarded_ads_delay) + LongAgo : Math.Max(Now - shown, 0);
    }

    /// <summary>Chips for a video.</summary>
    public static int SlotVideoChips => ServerValue(PVServerPropertyType.slot_machine_chips_);

    /// <summary>The player has watched a video for chips: he gets them, and the next one has to wait.</summary>
    public int TakeSlotVideoChips()
    {
        AddPlayerItem(PlayerItemType.chips, SlotVideoChips);
        SetShowSlotRewardedAdsState();
        SaveData();
        return SlotVideoChips;
    }

    /// <summary>The chips that are sold, or none while they have no price.</summary>
    public CSVSlotData? GetSlotPack() => GetCSVTable<CSVSlotData>() is [{ id.Length: > 0, usd: > 0 } pack, ..] ? pack : null;

    public void SetSlotBuy(bool isBuy) => GetPlayerSlotInfo().is_buy = isBuy;
    public bool GetSlotBuy() => GetPlayerSlotInfo().is_buy;

    public bool IsSlotEnabled() => IsCustomTipsComplete(LessonId.Slot);
}
