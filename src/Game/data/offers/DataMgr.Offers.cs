namespace Korva.Utilites;

// What the three timed offers share. Only one of them runs at a time.
partial class DataMgr
{
    public bool IsOfferStarted() => offerCalendar.IsWelcomeOver;
    public bool IsOffer2Start() => offerCalendar.IsOpen;

    public bool TryGetTier(string name, [NotNullWhen(true)] out CSVOffer2TierType? row) => (row = prices.ByName(name)) is not null;
    public double GetOffer2UsdByName(string name) => prices.ByName(name)?.usd ?? 0;

    public int GetOffer2TypeById(string productId) => prices.ClassOf(productId);

    string GetUserTypeStr(int userCategory) =>
        Array.Find(GetCSVTable<CSVOffer2UserType>(), row => row.user_category == userCategory)?.user_type ?? "";
}
