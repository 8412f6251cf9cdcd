using static Korva.Utilites.Outside;

namespace Korva.Utilites;

partial class DataMgr
{
    const int Offer4Time = 1800; // seconds

    PlayerOffer4Info Offer4Info => records.Single<PlayerOffer4Info>();

    public void InitOffer4()
    {
        if (!IsOffer2Start() || IsOffer2Exists() || IsOffer3Exists()) return;
        if (GetPlayerOffer4ToNextTime() > 0 || !GetOffer4Shedule(out var end, out var duration)) return;

        var category = GetPlayerPurchaseUserCategory();
        var next = end < Now + Offer4Time ? Now + Offer4Time + 1 : end; // never again while it still runs
        StartOffer4(category, GetOffer4Variant(category), next, duration);
        SaveData();
    }

    public bool IsOffer4Exists() => Offer4Info.time_end_offer > Now && !Offer4Info.is_buy;

    /// <summary>The offer runs half an hour, but can't start again before its schedule allows.</summary>
    public int GetPlayerOffer4DurationTime() => Left(Offer4Info.time_end_offer);
    public int GetPlayerOffer4ToNextTime() => Left(Offer4Info.time_end);

    public bool IsPlayerOffer4Buy() => Offer4Info.is_buy;
    public void SetPlayerOffer4Buy() => Offer4Info.is_buy = true;
    public bool IsPlayerOffer4Show() => Offer4Info.is_show;
    public void SetPlayerOffer4Show() => Offer4Info.is_show = true;
    public string GetOffer4UserTypeStr() => GetUserTypeStr(Offer4Info.user_category);

    public void GetOffer4(out int user_category, out int variant)
    {
        var info = Offer4Info;
        (user_category, variant) = (info.user_category, info.variant);
    }

    public int GetPlayerOffer4Variant(int user_category) => Offer4VariantInfo(user_category).variant;
    public void SetPlayerOffer4Variant(int user_category, int variant) => Offer4VariantInfo(user_category).variant = variant;

    public int GetOffer4Variant(int user_category)
    {
        var next = GetPlayerOffer4Variant(user_category) + 1;
        if (!Array.Exists(GetCSVTable<CSVOffer4>(), row => (row.user_category, row.variant) == (user_category, next))) next = 1;
        SetPlayerOffer4Variant(user_category, next);
        return next;
    }

    public bool GetOffer4Shedule(out int end, out int duration) => offerCalendar.TryGetRunning<CSVOffer4Manager>(out end, out duration);

    public bool TryGetOffer4([NotNullWhen(true)] out CSVOffer4? row)
    {
        GetOffer4(out var category, out var variant);
        var rows = GetCSVTable<CSVOffer4>();
        row = Array.Find(rows, row => (row.user_category, row.variant) == (category, variant)) ?? rows.FirstOrDefault();
        return row != null;
    }

    public bool IsOffer4ProductId(string product_id) =>
        prices.ById(product_id) is { } tier && Array.Exists(GetCSVTable<CSVOffer4>(), row => row.tier_name == tier.tier_name);

    public Offer4.OfferInfo[] ExportOffer4(CSVOffer4 row) =>
    [
        new()
        {
            user_category = row.user_category,
            variant = row.variant,
            tier_name = row.tier_name,
            coins = row.coins,
            items = [.. row.Items.Where(IsGiven).Select(item => new Offer4.ItemInfo(item.Item, item.Count))],
        },
    ];

    public void OnBuyOffer4(Offer4.OfferInfo[] offers)
    {
        AddPlayerItem(PlayerItemType.coins, offers[0].coins);
        foreach (var item in offers[0].items) AddPlayerItem(item.item, item.count);
        SetPlayerOffer4Buy();
        SaveData();
    }

    /// <summary>The goods that the product was sold with, whether the offer still runs or not.</summary>
    Dictionary<PlayerItemType, int> GetOffer4Products(string product_id)
    {
        if (prices.ById(product_id) is not { } tier || !TryGetOffer4(out var shown)) return [];

        var row = Array.Find([shown, .. GetCSVTable<CSVOffer4>()], row => row.tier_name == tier.tier_name);
        return row == null ? [] : Goods(row.coins, row.Items);
    }

    void StartOffer4(int user_category, int variant, int next, int duration)
    {
        var info = Offer4Info;
        (info.user_category, info.variant) = (user_category, variant);
        (info.time_end, info.time_end_offer, info.duration) = (next, Now + Offer4Time, duration);
        info.is_buy = info.is_show = false;
    }

    PlayerOffer4VariantInfo Offer4VariantInfo(int user_category) => records.Row<PlayerOffer4VariantInfo, int>(
        user_category, static (row, key) => row.user_category == key, static (row, key) => row.user_category = key);
}
