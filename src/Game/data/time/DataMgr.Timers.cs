using static Korva.Utilites.Outside;

namespace Korva.Utilites;

// Gifts and bonuses that come back after a time. Each timer keeps the second of the local clock at which it ends.
partial class DataMgr
{
    const int BuffTime = 3600; // seconds

    public PlayerFreeCoinsInfo GetPlayerFreeCoinsInfo() => records.Single<PlayerFreeCoinsInfo>();
    public PlayerDiscountInfo GetPlayerDiscountInfo() => records.Single<PlayerDiscountInfo>();
    public PlayerBuffInfo GetPlayerBuffInfo() => records.Single<PlayerBuffInfo>();

    public int GetTimeToFreeCoins() => Left(GetPlayerFreeCoinsInfo().open_local_time);

    public void SetTimeToFreeCoins()
    {
        var timer = GetPlayerFreeCoinsInfo();
        timer.open_local_time = Math.Max(Now, timer.open_local_time) + ServerValue(PVServerPropertyType.gold_reward_) * Minute;
    }

    /// <summary>Gives the free coins, starts their time anew and saves; 0 while they aren't due.</summary>
    /// <param name="times">More for a video.</param>
    public int TakeFreeCoins(int times = 1)
    {
        if (GetTimeToFreeCoins() > 0) return 0;

        var coins = times * GetFreeCoinsReward();
        AddPlayerItem(PlayerItemType.coins, coins);
        SetTimeToFreeCoins();
        SaveData();
        return coins;
    }

    public void AddLoseLevelFreeCoins()
    {
        CDebug.Log("free coins: SetTimeToFreeCoins");
        GetPlayerFreeCoinsInfo().lose_levels_count++;
    }

    public int GetLoseLevelFreeCoins()
    {
        CDebug.Log("free coins: SetTimeToFreeCoins");
        return GetPlayerFreeCoinsInfo().lose_levels_count;
    }

    public void ResetLoseLevelFreeCoins() => GetPlayerFreeCoinsInfo().lose_levels_count = 0;

    public int GetTimeToDiscount() => Left(GetPlayerDiscountInfo().open_local_time);

    /// <summary>The only one of these times that the server gives in seconds.</summary>
    public void SetTimeToDiscount()
    {
        var timer = GetPlayerDiscountInfo();
        timer.open_local_time = Math.Max(Now, timer.open_local_time) + ServerValue(PVServerPropertyType.level_discount_time_);
    }

    /// <summary>Levels cost less now: the discount was taken in this run, and its time isn't over.</summary>
    public bool GetDiscountActive() => GetPlayerGeneralInfo().discount_status && GetTimeToDiscount() > 0;
    public void SetDiscountActive() => GetPlayerGeneralInfo().discount_status = true;
    public void SetDiscountInactive() => GetPlayerGeneralInfo().discount_status = false;
    public bool GetFirstDiscountSession() => GetPlayerGeneralInfo().first_discount_session;
    public void SetFirstDiscountSession() => GetPlayerGeneralInfo().first_discount_session = true;

    public int GetTimeToBuff() => Left(GetPlayerBuffInfo().open_local_time);

    public void SetTimeToBuff()
    {
        var timer = GetPlayerBuffInfo();
        timer.open_local_time = Math.Max(Now, timer.open_local_time) + ServerValue(PVServerPropertyType.starbuff_duration_) * Minute;
    }

    public void SetBuffActive() => GetPlayerGeneralInfo().set_buff_active = true;
    public void SetBuffInactive() => GetPlayerGeneralInfo().set_buff_active = false;
    public bool GetSeanceBuffInfo() => GetPlayerGeneralInfo().set_buff_active;
    public int GetSeanceBuffInfoInt() => GetPlayerGeneralInfo().sba;
    public void SetBuffTime() => GetPlayerGeneralInfo().set_buff_time = BuffTime;
    public int GetBuffTime() => GetPlayerGeneralInfo().set_buff_time;

    public void SetCardDayCount() => GetPlayerGeneralInfo().player_card_day_count++;
    public int GetCardDayCount() => GetPlayerGeneralInfo().player_card_day_count;

    /// <summary>These three forget uptimes from before the device was restarted; true when there was something to save.</summary>
    public bool CheckUptime() => ForgetOldUptime(ref GetPlayerFreeCoinsInfo().oct);
    public bool CheckDiscountUptime() => ForgetOldUptime(ref GetPlayerDiscountInfo().oct);
    public bool CheckBuffUptime() => ForgetOldUptime(ref GetPlayerBuffInfo().oct);

    bool ForgetOldUptime(ref int openCheckTime)
    {
        var isRestarted = Uptime < openCheckTime;
        if (isRestarted) openCheckTime = 0;

        var player = GetPlayerGeneralInfo();
        if (Uptime >= player.dailybonus_prew_check_time) return isRestarted;

        player.dailybonus_prew_check_time = player.dailybonus_chek_time = 0;
        return true;
    }
}
