/*
 * Gives access to the third offer, whose packs are counted as they are bought. State lives in
 * offer3, with buy_index in Info telling how far the player has come; Offer3Book turns rows into
 * packs for show. A purchase ends in OnBuyOffer3, which hands out the goods, counts the pack and
 * saves.
 */
using static Korva.Utilites.Outside;

namespace Korva.Utilites;

partial class DataMgr
{
    public void InitOffer3()
    {
        // The mirror of the checks in InitOffer2 and InitOffer4, which together keep a second
        // offer from starting beside a running one.
        if (!IsOffer2Exists() && !IsOffer4Exists()) offer3.TryStart();
    }

    public bool IsOffer3Exists() => offer3.IsRunning;
    public int GetPlayerOffer3ToNextTime() => Left(offer3.Info.time_end);
    public bool IsPlayerOffer3Buy() => offer3.Info.is_buy;
    public void SetPlayerOffer3Buy() => offer3.Info.is_buy = true;
    public bool IsPlayerOffer3Show() => offer3.Info.is_show;
    public void SetPlayerOffer3Show() => offer3.Info.is_show = true;
    /// <summary>
    /// Moves the count only; it hands out nothing and doesn't save, unlike OnBuyOffer3.
    /// </summary>
    public void AddPlayerOffer3BuyIndex() => offer3.Info.buy_index++;
    public int GetPlayerOffer3BuyIndex() => offer3.Info.buy_index;
    public string GetOffer3UserTypeStr() => GetUserTypeStr(offer3.Info.user_category);

    public void GetOffer3(out int userCategory, out int tierType, out int variant, out int buyIndex)
    {
        var info = offer3.Info;
        (userCategory, tierType, variant, buyIndex) = (info.user_category, info.tier_type, info.variant, info.buy_index);
    }

    public int GetPlayerOffer3Variant(int tierType, int userCategory) => offer3.VariantOf(tierType, userCategory).variant;
    public void SetPlayerOffer3Variant(int tierType, int userCategory, int variant) => offer3.VariantOf(tierType, userCategory).variant = variant;
    public int GetOffer3Variant(int tierType, int userCategory) => offer3.NextVariant(tierType, userCategory);
    public bool GetOffer3Shedule(out int end, out int duration) => offerCalendar.TryGetRunning<CSVOffer3Manager>(out end, out duration);
    public DateTime[] GetNextOffer3Shedules() => offerCalendar.GetNext<CSVOffer3Manager>();

    public bool TryGetOffer3([NotNullWhen(true)] out CSVOffer3? row, out int buyIndex)
    {
        // Filled even when there is no row and the method returns false.
        buyIndex = offer3.Info.buy_index;
        return (row = offer3.Row) is not null;
    }

    /// <param name="data">The server's current pack when there is none.</param>
    public bool Offer3CSVGenerateFromServerData([NotNullWhen(true)] out CSVOffer3? row, Offer3SPackData? data) =>
        (row = (data ?? Offer3Book.ServerPack) is { } pack ? offer3.Read(pack) : null) is not null;

    public bool IsOffer3ProductId(string productId) => offer3.Sells(productId);
    public Offer3.OfferInfo[] ExportOffer3(CSVOffer3 row) => Offer3Book.Export(row);

    /// <summary>Hands out a bought pack; the last one ends the offer.</summary>
    public void OnBuyOffer3(Offer3.OfferInfo[] offers, int index)
    {
        // An index outside the array throws here, before anything is given or counted.
        purse.Add(offers[index].Goods);
        offer3.CountPack(index);
        // Saved after both steps, so the goods and the counted pack are written together.
        SaveData();
    }
}
