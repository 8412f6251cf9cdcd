using static Korva.Utilites.Outside;

namespace Korva.Utilites;

// For the developer's panel: starts an offer at once, whatever the schedule says.
partial class DataMgr
{
    const int TwoDays = 2 * Day;

    public void InitOffer2AIMGUI(int user_category, int tier_type, int variant)
    {
        offer3.Info.time_end = 0;
        offer2.Start(user_category, tier_type, variant, LastNoon() + TwoDays, TwoDays);
        GetPlayerGeneralInfo().offer_start_time = LastNoon() - TwoDays;
    }

    public void InitOffer3AIMGUI(int user_category, int tier_type, int variant)
    {
        offer2.Info.time_end = 0;
        offer3.Start(user_category, tier_type, variant, LastNoon() + TwoDays, TwoDays);
        GetPlayerGeneralInfo().offer_start_time = LastNoon() - TwoDays;
    }

    public void InitOffer4AIMGUI(int user_category, int variant)
    {
        offer4.Start(user_category, variant, LastNoon() + Day, Day, pause: Minute);
        offer2.Info.time_end = offer3.Info.time_end = 0;
        GetPlayerGeneralInfo().offer_start_time = LastNoon() - TwoDays;
    }

    public void ClearOffer2_3_AIMGUI() => offer2.Info.time_end = offer3.Info.time_end = offer4.Info.time_end = 0;

    int LastNoon() => GlobalUtilites.ToUnix(LocalTime.Date.AddHours(LocalTime.Hour <= 11 ? -12 : 12));
}
