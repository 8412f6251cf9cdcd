using static Korva.Utilites.Outside;

namespace Korva.Utilites;

/// <summary>
/// Timers end at a second of the device's clock. When that clock was days ahead and is right again, everything that was set by it moves back with it;
/// else the next gift would be due in that wrong future. A clock with an empty battery goes back too, but jumps forward again when it is set: then
/// everything follows it there, and nothing has run out meanwhile.
/// </summary>
public sealed class ClockWatch(PlayerTables records)
{
    const int Hour = 60 * Minute;

    /// <returns>Whether anything was moved, and wants to be saved.</returns>
    public bool Follow(ExternalStatisticSessionInfo session)
    {
        var passed = Now - session.time_close;
        if (passed < -Day) // less is a journey, or summer time
        {
            App.Log.Warning($"The clock was turned back by {-passed} seconds, and the timers with it.");
            // before the player's first day it is this clock that is wrong, and it will be set again
            session.clock_back = Now < records.General.appstarttime ? Purse.Sum(session.clock_back, -passed) : 0;
            Move(session, passed);
            return true;
        }
        if (session.clock_back == 0 || passed < session.clock_back - Hour) return false;

        App.Log.Warning($"The clock is forward again by {session.clock_back} seconds, and the timers with it.");
        Move(session, session.clock_back);
        session.clock_back = 0;
        return true;
    }

    void Move(ExternalStatisticSessionInfo session, int seconds)
    {
        var player = records.General;
        if (player.dailybonusday > 0)
        {
            var taken = player.dailybonusday * Day + session.time_close % Day; // a moment of its day, never later than the last one played
            player.dailybonusday = Math.Clamp(GlobalUtilites.GetTotalDays(Moved(taken)), 1, Math.Max(Today, 1));
        }
        player.appstarttime = Moved(player.appstarttime);
        player.offer_start_time = Moved(player.offer_start_time);
        player.offer_buy_time = Moved(player.offer_buy_time);
        player.check_last_day_seance = Moved(player.check_last_day_seance);
        player.check_one_day_left = Moved(player.check_one_day_left);

        session.time_start = Moved(session.time_start);
        session.time_close = Moved(session.time_close);
        session.af_next_session_time = Moved(session.af_next_session_time);

        foreach (var timer in records.Get<PlayerFreeCoinsInfo>()) timer.open_local_time = Moved(timer.open_local_time);
        foreach (var timer in records.Get<PlayerDiscountInfo>()) timer.open_local_time = Moved(timer.open_local_time);
        foreach (var timer in records.Get<PlayerBuffInfo>()) timer.open_local_time = Moved(timer.open_local_time);
        foreach (var adverts in records.Get<PlayerAdsInfo>()) adverts.ads_coins_time = Moved(adverts.ads_coins_time);
        foreach (var slot in records.Get<PlayerSlotInfo>()) slot.last_rewarded_show_time = Moved(slot.last_rewarded_show_time);
        foreach (var bank in records.Get<PlayerPiggiBank>()) bank.time_end = Moved(bank.time_end);
        foreach (var offer in records.Get<PlayerOffer2Info>()) offer.time_end = Moved(offer.time_end);
        foreach (var offer in records.Get<PlayerOffer3Info>()) offer.time_end = Moved(offer.time_end);
        foreach (var offer in records.Get<PlayerOffer4Info>())
            (offer.time_end, offer.time_end_offer) = (Moved(offer.time_end), Moved(offer.time_end_offer));
        foreach (var tle in records.Get<PlayerTLEInfo>()) tle.last_time_talisman = Math.Min(tle.last_time_talisman, Now);

        int Moved(int time) => time > 0 ? Math.Max(Purse.Sum(time, seconds), 1) : time; // 0 says that there was none
    }
}
