using System.Reflection;
using static Korva.Utilites.Outside;

namespace Korva.Utilites;

/// <summary>
/// Keeps timers right when the device's clock is changed, so that this brings no gift earlier or later. While the device stays on, its uptime tells
/// by how much the clock was moved, and all times move along. After a restart there is only the clock itself, so it is believed. If it then goes
/// back, gifts taken in the meantime have to be waited for, a few hours at most, and the same way forward counts for nothing: a clock with an empty
/// battery goes back as well, and jumps forward again when it is set.
/// </summary>
public sealed class ClockWatch(PlayerTables records)
{
    const int Hour = 60 * Minute;
    const int Drift = 5 * Minute; // systems correct their clocks by so much all the time
    const int LongestWait = 8 * Hour;

    /// <summary>
    /// By how much the clock was moved: as the player reads it, and without changes of the time zone or summer time, which leave past dates alone.
    /// </summary>
    readonly record struct Turn(int Local, int Utc, bool IsMeasured)
    {
        /// <summary>Whether dates move along, too: not with the time zone, nor by a few hours that are only guessed.</summary>
        public bool ChangesDates => Math.Abs(Local) > Day || IsMeasured && Math.Abs(Utc) > Drift;
    }

    /// <returns>Whether anything was moved and has to be saved.</returns>
    public bool Follow(ExternalStatisticSessionInfo session)
    {
        if (session.time_close == 0) return false; // the very first start

        var isOnSince = session.boot == App.Clock.Boot;
        if (!isOnSince) records.General.dailybonus_prew_check_time = records.General.dailybonus_chek_time = 0; // uptimes from before the restart
        var turn = isOnSince ? Measure(session) : Guess(session);
        if (Math.Abs(turn.Local) <= Drift && Math.Abs(turn.Utc) <= Drift)
        {
            if (!isOnSince) Begin(session);
            return false;
        }

        App.Log.Warning($"The clock was turned by {turn.Local} seconds, and the timers with it.");
        var unearned = 0;
        var isFirstDayAhead = Now < records.General.appstarttime - session.clock_ahead;
        if (!isFirstDayAhead) session.clock_back = unearned = Math.Max(-turn.Utc - session.clock_ahead, 0);
        else if (turn.Local < -Day) session.clock_back = Purse.Sum(session.clock_back, -turn.Local);
        else session.clock_back = 0;
        if (isOnSince || turn.Utc < 0) session.clock_ahead = Math.Max(Purse.Sum(session.clock_ahead, turn.Utc), 0);
        Move(session.time_close, turn, unearned);
        session.time_close = Shifted(session.time_close, turn.Local);
        if (Math.Abs(turn.Local) > Day)
        {
            session.time_start = Shifted(session.time_start, turn.Local);
            session.af_next_session_time = Shifted(session.af_next_session_time, turn.Local);
        }
        Begin(session);
        return true;
    }

    /// <summary>
    /// Takes in progress from another device, with the times of that device's clock: every timer keeps the time that it had left there.
    /// </summary>
    /// <param name="there">What that clock shows now.</param>
    /// <param name="ahead">How far our clock is ahead of the server's, so that no gift comes earlier or later once it is set right.</param>
    public void Adopt(ExternalStatisticSessionInfo session, int there, int ahead)
    {
        records.General.dailybonus_prew_check_time = records.General.dailybonus_chek_time = 0; // uptimes of that device
        if (Math.Abs(ahead) > Day) (session.clock_ahead, session.clock_back) = (Math.Max(ahead, 0), Math.Max(-ahead, 0));
        var turn = Now - there;
        if (Math.Abs(turn) > Drift) Move(there, new(turn, Math.Abs(turn) > Day ? turn : 0, IsMeasured: false), unearned: 0); // less is another time zone
    }

    /// <summary>From here on every turn of the clock can be measured.</summary>
    static void Begin(ExternalStatisticSessionInfo session) =>
        (session.uptime_close, session.boot, session.zone_close) = (Uptime - (Now - session.time_close), App.Clock.Boot, Zone);

    /// <summary>Notes this moment as the last one played.</summary>
    public static void Note(ExternalStatisticSessionInfo session) =>
        (session.time_close, session.uptime_close, session.boot, session.zone_close) = (Now, Uptime, App.Clock.Boot, Zone);

    static int Zone => Now - GlobalUtilites.ToUnix(UtcTime);

    static Turn Measure(ExternalStatisticSessionInfo session)
    {
        var turned = Now - session.time_close - (Uptime - session.uptime_close);
        return new(turned, turned - (Zone - session.zone_close), IsMeasured: true);
    }

    /// <summary>After a restart the clock was surely moved only if it shows an earlier day, or has jumped forward again after that.</summary>
    static Turn Guess(ExternalStatisticSessionInfo session)
    {
        var passed = Now - session.time_close;
        var isBack = passed < -Day; // less is another time zone, or summer time
        var isForwardAgain = session.clock_back > 0 && passed >= session.clock_back - Hour;
        var turned = isBack ? passed : isForwardAgain ? session.clock_back : 0;
        return new(turned, turned, IsMeasured: false);
    }

    /// <param name="last">When the game was played last, by the clock before its turn.</param>
    /// <param name="unearned">The part of the move that takes back time which was believed to have passed.</param>
    void Move(int last, Turn turn, int unearned)
    {
        var changesCalendar = Math.Abs(turn.Local) > Day;
        foreach (var record in records.All)
            foreach (var field in record.GetType().GetFields())
                if (field.GetCustomAttribute<MomentAttribute>() is { } moment && field.GetValue(record) is int time) field.SetValue(record, Turned(moment.Kind, time));

        foreach (var offer in records.Get<PlayerOffer4Info>()) offer.time_end_offer = Shifted(offer.time_end_offer, turn.Local); // half an hour from its start
        var player = records.General;
        if (changesCalendar) player.appstarttime = Moved(player.appstarttime);
        if (player.dailybonusday > 0 && turn.ChangesDates)
        {
            var taken = player.dailybonusday * Day + last % Day; // a moment of its day, never later than the last one played
            player.dailybonusday = Math.Clamp(GlobalUtilites.GetTotalDays(Moved(taken)), 1, Math.Max(Today, 1));
        }

        int Turned(Moment kind, int time) => kind switch
        {
            Moment.gift => Moved(time),
            Moment.unixGift => Waited(time, turn.Utc, Now - Zone),
            Moment.date when changesCalendar => Shifted(time, turn.Local),
            _ => time,
        };

        int Moved(int time) => Waited(time, turn.Local, Now);

        // times from before the unearned stretch stay, those set within it begin anew
        int Waited(int time, int seconds, int now)
        {
            var earned = Shifted(time, seconds + unearned);
            return unearned == 0 ? earned : Math.Min(earned, Math.Max(Shifted(earned, -unearned), now) + Math.Min(unearned, LongestWait));
        }
    }

    static int Shifted(int time, int seconds) => time > 0 ? Math.Max(Purse.Sum(time, seconds), 1) : time; // 0 means none
}
