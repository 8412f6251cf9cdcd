namespace Korva.Utilites;

// What the three timed offers share. Only one of them runs at a time.
partial class DataMgr
{
    const int Day = 86400; // seconds

    /// <summary>The timed offers wait until the welcome offer has had its turn.</summary>
    public bool IsOfferStarted() => GetConstVal(ConstType.offer1Enable) != 1 || GetPlayerGeneralInfo().offer_start_time > 0;

    public bool IsOffer2Start()
    {
        if (!IsOfferStarted()) return false;

        var player = GetPlayerGeneralInfo();
        if (Now - player.offer_start_time > Day) return true;
        return player.offer_buy_time > 0 && Now - player.offer_buy_time > Day;
    }

    public bool TryGetTier(string name, [NotNullWhen(true)] out CSVOffer2TierType? row)
    {
        row = Array.Find(GetCSVTable<CSVOffer2TierType>(), tier => tier.tier_name == name);
        return row != null;
    }

    public double GetOffer2UsdByName(string name) => TryGetTier(name, out var tier) ? tier.usd : 0;

    /// <summary>The price class of a product; it decides which offers follow.</summary>
    public int GetOffer2TypeById(string product_id) => FindTier(product_id)?.tier_type ?? 1;

    CSVOffer2TierType? FindTier(string product_id) =>
        product_id.Length == 0 ? null : Array.Find(GetCSVTable<CSVOffer2TierType>(), tier => tier.id == product_id);

    string GetUserTypeStr(int user_category) =>
        Array.Find(GetCSVTable<CSVOffer2UserType>(), row => row.user_category == user_category)?.user_type ?? "";

    /// <summary>The schedule row that is running now, both ends left out.</summary>
    bool GetShedule(OfferSchedule[] rows, out int end, out int duration)
    {
        foreach (var row in rows)
        {
            if (!TryReadStart(row, out var start) || start >= Now || Now >= start + row.timeduration) continue;

            end = start + row.timeduration;
            duration = row.timeduration;
            return true;
        }
        end = duration = 0;
        return false;
    }

    DateTime[] GetNextShedules(OfferSchedule[] rows)
    {
        foreach (var row in rows)
            if (TryReadStart(row, out var start) && start > Now) return [GlobalUtilites.ToDateTime(start)];
        return [];
    }

    static bool TryReadStart(OfferSchedule row, out int start)
    {
        var isRead = TryReadDay(row.datestart, out var day);
        start = isRead ? GlobalUtilites.ToUnix(day.AddHours(12)) : 0; // offers begin at noon
        return isRead;
    }

    /// <summary>The contents of a pack; an item named twice counts once, as written last.</summary>
    static Dictionary<PlayerItemType, int> Goods(int coins, params ReadOnlySpan<(PlayerItemType Item, int Count)> items)
    {
        var goods = new Dictionary<PlayerItemType, int>();
        if (coins > 0) goods[PlayerItemType.coins] = coins;
        foreach (var (item, count) in items)
            if (item != PlayerItemType.none && count > 0) goods[item] = count;
        return goods;
    }
}
