/*
 * Gives the rest of the game its access to the second offer. The state lives in offer2: Info holds
 * the running offer's choice, end and flags, and Row its table row, while offerCalendar answers
 * for the schedule. The one rule kept here is that the offer starts only while neither of the
 * other two runs.
 */
using static Korva.Utilites.Outside;

namespace Korva.Utilites;

partial class DataMgr
{
    public void InitOffer2()
    {
        // Looks only at the other two offers; whether this one may start is left to TryStart.
        if (!IsOffer3Exists() && !IsOffer4Exists()) offer2.TryStart();
    }

    public bool IsOffer2Exists() => offer2.IsRunning;
    public int GetPlayerOffer2ToNextTime() => Left(offer2.Info.time_end);
    public bool IsPlayerOffer2Buy() => offer2.Info.is_buy;
    /// <summary>
    /// Changes the flag in memory only; saving is up to the caller.
    /// </summary>
    public void SetPlayerOffer2Buy() => offer2.Info.is_buy = true;
    public bool IsPlayerOffer2Show() => offer2.Info.is_show;
    public void SetPlayerOffer2Show() => offer2.Info.is_show = true;
    public string GetOffer2UserTypeStr() => GetUserTypeStr(offer2.Info.user_category);

    public void GetOffer2(out int userCategory, out int tierType, out int variant)
    {
        var info = offer2.Info;
        (userCategory, tierType, variant) = (info.user_category, info.tier_type, info.variant);
    }

    /// <summary>
    /// Read from the record kept for this pair of tier type and user category, not from Info, which
    /// describes the running offer.
    /// </summary>
    public int GetPlayerOffer2Variant(int tierType, int userCategory) => offer2.VariantOf(tierType, userCategory).variant;
    public void SetPlayerOffer2Variant(int tierType, int userCategory, int variant) => offer2.VariantOf(tierType, userCategory).variant = variant;
    public int GetOffer2Variant(int tierType, int userCategory) => offer2.NextVariant(tierType, userCategory);
    public bool GetOffer2Shedule(out int end, out int duration) => offerCalendar.TryGetRunning<CSVOffer2Manager>(out end, out duration);
    public DateTime[] GetNextOffer2Shedules() => offerCalendar.GetNext<CSVOffer2Manager>();
    public bool TryGetOffer2([NotNullWhen(true)] out CSVOffer2? row) => (row = offer2.Row) is not null;
    public bool IsOffer2ProductId(string productId) => offer2.Sells(productId);
    public Dictionary<PlayerItemType, int> GetOffer2Products(string productId) => offer2.GetItems(productId);
}
