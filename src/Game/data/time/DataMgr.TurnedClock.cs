namespace Korva.Utilites;

// Timers end at a second of the device's clock. When that clock was days ahead and is right again, everything that was set by
// it moves back with it; else the next gift would be due in that wrong future.
partial class DataMgr
{
    void FollowClockBack(ExternalStatisticSessionInfo session)
    {
        var seconds = session.time_close - Now;
        if (seconds <= Day) return; // a journey, or summer time

        App.Log.Warning($"The clock was turned back by {seconds} seconds, and the timers with it.");
        MoveBack(seconds, ref session.ts, ref session.tc, ref session.ant);
        MoveBack(seconds, ref GetPlayerFreeCoinsInfo().olt, ref GetPlayerDiscountInfo().olt, ref GetPlayerBuffInfo().olt);
        MoveBack(seconds, ref GetPlayerAdsInfo().ct, ref GetPlayerSlotInfo().lrt, ref PlayerPiggiBankInfo().tm);
        MoveBack(seconds, ref Offer2Info.tm, ref Offer3Info.tm, ref Offer4Info.tm);

        var player = GetPlayerGeneralInfo();
        MoveBack(seconds, ref player.ast, ref player.ost, ref player.obt);
        MoveBack(seconds, ref player.clds, ref player.codl, ref Offer4Info.teo);
        player.dailybonusday = Math.Min(player.dailybonusday, Today);

        foreach (var tle in GetDataTable<PlayerTLEInfo>())
        {
            tle.last_time_talisman = Math.Min(tle.last_time_talisman, Now);
            tle.is_complete = false; // its end is looked up anew
        }
        SaveData();
    }

    static void MoveBack(int seconds, ref int first, ref int second, ref int third)
    {
        first = Earlier(first);
        second = Earlier(second);
        third = Earlier(third);

        int Earlier(int time) => time > 0 ? Math.Max(time - seconds, 1) : time; // 0 says that there was none
    }
}
