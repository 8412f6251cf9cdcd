namespace Korva.Utilites;

partial class DataMgr
{
    const int BonusWithoutTable = 500; // coins

    public bool IsDailyBonus() => dailyBonus.IsDue;
    public bool IsDailyBonusNexDay() => dailyBonus.IsNextDay;
    public int GetDailyBonusCount() => GetPlayerGeneralInfo().dailybonuscount;
    public void AddDailyBonusCount() => GetPlayerGeneralInfo().dailybonuscount++;
    public void ResetDailyBonusCount() => GetPlayerGeneralInfo().dailybonuscount = 0;
    public int ResetDailyBonusCountToLastWeek() => dailyBonus.BackToWeek();
    public void SetDailyBonusDay(int day) => dailyBonus.SetDay(day);
    public void GetDailyBonusRewardData(int day, out PlayerItemType[] types, out int[] amounts) => dailyBonus.GetReward(day, out types, out amounts);

    /// <summary>Gives today's bonus, moves the calendar on and saves.</summary>
    /// <returns>The day of the calendar, counted from 1, and what it gave.</returns>
    public (int Day, Dictionary<PlayerItemType, int> Goods) TakeDailyBonus()
    {
        var day = dailyBonus.Take();
        GetDailyBonusRewardData(day, out var types, out var amounts);
        var goods = ToGoods(types, amounts, BonusWithoutTable);
        purse.Add(goods);
        SaveData();
        return (day, goods);
    }

    /// <param name="coins">Given instead when the table has nothing.</param>
    static Dictionary<PlayerItemType, int> ToGoods(PlayerItemType[] types, int[] amounts, int coins)
    {
        var goods = new Dictionary<PlayerItemType, int>();
        for (var i = 0; i < types.Length; i++) goods[types[i]] = Purse.Sum(goods.GetValueOrDefault(types[i]), amounts[i]);
        if (goods.Count == 0) goods[PlayerItemType.coins] = coins;
        return goods;
    }

    /// <summary>Does nothing: the developer's panel sets the day by other means.</summary>
    public void SetAIMGUIDailyBonusDay() { }
}
