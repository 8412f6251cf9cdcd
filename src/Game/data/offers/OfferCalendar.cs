using System.Globalization;
using static Korva.Utilites.Outside;

namespace Korva.Utilites;

/// <summary>When the timed offers may run: after the welcome offer has had its turn, and from noon of the days in their tables.</summary>
public sealed class OfferCalendar(PlayerTables records, GameTables tables)
{
    public bool IsWelcomeOver => tables.GetConst(ConstType.offer1Enable) != 1 || records.General.offer_start_time > 0;

    public bool IsOpen
    {
        get
        {
            if (!IsWelcomeOver) return false;

            var player = records.General;
            if (Now - player.offer_start_time > Day) return true;
            return player.offer_buy_time > 0 && Now - player.offer_buy_time > Day;
        }
    }

    /// <summary>The row that is running now, its very first and last moments excluded.</summary>
    public bool TryGetRunning<T>(out int end, out int duration) where T : OfferSchedule
    {
        foreach (var row in tables.Get<T>())
        {
            if (!TryReadStart(row, out var start) || start >= Now || Now >= start + row.timeduration) continue;

            end = start + row.timeduration;
            duration = row.timeduration;
            return true;
        }
        end = duration = 0;
        return false;
    }

    public DateTime[] GetNext<T>() where T : OfferSchedule
    {
        foreach (var row in tables.Get<T>())
            if (TryReadStart(row, out var start) && start > Now) return [GlobalUtilites.ToDateTime(start)];
        return [];
    }

    /// <summary>Reads "27_01_31".</summary>
    public static bool TryReadDay(string text, out DateTime day) =>
        DateTime.TryParseExact(text, "yy_MM_dd", CultureInfo.InvariantCulture, DateTimeStyles.None, out day);

    static bool TryReadStart(OfferSchedule row, out int start)
    {
        var isRead = TryReadDay(row.datestart, out var day);
        start = isRead ? GlobalUtilites.ToUnix(day.AddHours(12)) : 0;
        return isRead;
    }
}
