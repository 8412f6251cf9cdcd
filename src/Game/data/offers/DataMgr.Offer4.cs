/*
 * Gives access to the fourth offer, a single pack of coins and items. State lives in offer4, and
 * its variants are kept by user category alone, without a tier type. ExportOffer4 turns a row into
 * the pack that is shown, and OnBuyOffer4 takes that same array to hand out the goods.
 */
using static Korva.Utilites.Outside;

namespace Korva.Utilites;

partial class DataMgr
{
    public void InitOffer4()
    {
        // The tests run from left to right, so TryStart is reached only when neither other offer
        // runs, and progress is saved only when it did start.
        if (!IsOffer2Exists() && !IsOffer3Exists() && offer4.TryStart()) SaveData();
    }

    public bool IsOffer4Exists() => offer4.IsRunning;
    /// <summary>
    /// Two moments are kept: this one counts to time_end_offer, the next method to time_end.
    /// </summary>
    public int GetPlayerOffer4DurationTime() => Left(offer4.Info.time_end_offer);
    public int GetPlayerOffer4ToNextTime() => Left(offer4.Info.time_end);
    public bool IsPlayerOffer4Buy() => offer4.Info.is_buy;
    public void SetPlayerOffer4Buy() => offer4.Info.is_buy = true;
    public bool IsPlayerOffer4Show() => offer4.Info.is_show;
    public void SetPlayerOffer4Show() => offer4.Info.is_show = true;
    public string GetOffer4UserTypeStr() => GetUserTypeStr(offer4.Info.user_category);

    public void GetOffer4(out int userCategory, out int variant)
    {
        var info = offer4.Info;
        (userCategory, variant) = (info.user_category, info.variant);
    }

    public int GetPlayerOffer4Variant(int userCategory) => offer4.VariantOf(userCategory).variant;
    public void SetPlayerOffer4Variant(int userCategory, int variant) => offer4.VariantOf(userCategory).variant = variant;
    public int GetOffer4Variant(int userCategory) => offer4.NextVariant(userCategory);
    public bool GetOffer4Shedule(out int end, out int duration) => offerCalendar.TryGetRunning<CSVOffer4Manager>(out end, out duration);
    public bool TryGetOffer4([NotNullWhen(true)] out CSVOffer4? row) => (row = offer4.Row) is not null;
    public bool IsOffer4ProductId(string productId) => offer4.Sells(productId);

    /// <summary>
    /// One row makes one pack, so the array has a single element, the one that OnBuyOffer4 reads.
    /// </summary>
    public Offer4.OfferInfo[] ExportOffer4(CSVOffer4 row) =>
    [
        new()
        {
            user_category = row.user_category,
            variant = row.variant,
            tier_name = row.tier_name,
            coins = row.coins,
            items = [.. row.Items.Where(ProductGoods.IsGiven).Select(item => new Offer4.ItemInfo(item.Item, item.Count))],
        },
    ];

    public void OnBuyOffer4(Offer4.OfferInfo[] offers)
    {
        // Coins stand apart from the items in a pack, so they are added separately. An empty array
        // throws here, before anything is given.
        AddPlayerItem(PlayerItemType.coins, offers[0].coins);
        foreach (var item in offers[0].items) AddPlayerItem(item.item, item.count);
        SetPlayerOffer4Buy();
        // Last, so that goods and the bought flag are saved together.
        SaveData();
    }
}
