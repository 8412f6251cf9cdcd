using static Korva.Utilites.Outside;

namespace Korva.Utilites;

// For the developer's panel: starts an offer at once, whatever the schedule says.
partial class DataMgr
{
    const int TwoDays = 2 * Day;

    public void InitOffer2AIMGUI(int user_category, int tier_type, int variant)
    {
        Offer3Info.time_end = 0;
        StartOffer2(user_category, tier_type, variant, LastNoon() + TwoDays, TwoDays);
        GetPlayerGeneralInfo().offer_start_time = LastNoon() - TwoDays;
    }

    public void InitOffer3AIMGUI(int user_category, int tier_type, int variant)
    {
        Offer2Info.time_end = 0;
        StartOffer3(user_category, tier_type, variant, LastNoon() + TwoDays, TwoDays);
        GetPlayerGeneralInfo().offer_start_time = LastNoon() - TwoDays;
    }

    public void InitOffer4AIMGUI(int user_category, int variant)
    {
        var next = LastNoon() + Day;
        StartOffer4(user_category, variant, next < Now + Offer4Time ? Now + Offer4Time + Minute : next, Day);
        Offer2Info.time_end = Offer3Info.time_end = 0;
        GetPlayerGeneralInfo().offer_start_time = LastNoon() - TwoDays;
    }

    public void ClearOffer2_3_AIMGUI() => Offer2Info.time_end = Offer3Info.time_end = Offer4Info.time_end = 0;

    int LastNoon() => GlobalUtilites.ToUnix(LocalTime.Date.AddHours(LocalTime.Hour <= 11 ? -12 : 12));
}
