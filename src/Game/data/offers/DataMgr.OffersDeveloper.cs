/*
 * Each Init method starts its offer with values picked by hand and sets the end of one or both
 * others to 0. Ends are counted from the last noon that has passed, as LastNoon finds it.
 */
using static Korva.Utilites.Outside;

namespace Korva.Utilites;

// For the developer's panel: starts an offer at once, whatever the schedule says.
partial class DataMgr
{
    const int TwoDays = 2 * Day;

    public void InitOffer2AIMGUI(int userCategory, int tierType, int variant)
    {
        offer3.Info.time_end = 0;
        offer2.Start(userCategory, tierType, variant, LastNoon() + TwoDays, TwoDays);
        GetPlayerGeneralInfo().offer_start_time = LastNoon() - TwoDays;
    }

    public void InitOffer3AIMGUI(int userCategory, int tierType, int variant)
    {
        offer2.Info.time_end = 0;
        offer3.Start(userCategory, tierType, variant, LastNoon() + TwoDays, TwoDays);
        GetPlayerGeneralInfo().offer_start_time = LastNoon() - TwoDays;
    }

    public void InitOffer4AIMGUI(int userCategory, int variant)
    {
        offer4.Start(userCategory, variant, LastNoon() + Day, Day, pause: Minute);
        offer2.Info.time_end = offer3.Info.time_end = 0;
        GetPlayerGeneralInfo().offer_start_time = LastNoon() - TwoDays;
    }

    /// <summary>
    /// Ends the fourth offer too, whatever the name says.
    /// </summary>
    public void ClearOffer2_3_AIMGUI() => offer2.Info.time_end = offer3.Info.time_end = offer4.Info.time_end = 0;

    /// <summary>
    /// At 09:30 the hour is at most 11, so midnight less 12 hours gives yesterday's noon; from
    /// 12:00 on it is today's.
    /// </summary>
    int LastNoon() => GlobalUtilites.ToUnix(LocalTime.Date.AddHours(LocalTime.Hour <= 11 ? -12 : 12));
}
