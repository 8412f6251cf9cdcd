/*
 * Turns seconds and counts into short texts for the screen. Both time labels rest on Split, which
 * picks the two largest neighbouring units; one label adds the units' localized names, the other
 * leaves them out.
 */
using System.Globalization;

namespace Korva.Utilites;

partial class LocalizationUtility
{
    /// <summary>How a span of time is written everywhere in the game: «02d05h».</summary>
    public static string GetTimeLabel(int seconds)
    {
        var (first, second, firstUnit, secondUnit) = Split(seconds);
        return $"{first:D2}{Get(firstUnit)}{second:D2}{Get(secondUnit)}";
    }

    public static string GetTimeLabelBasic(int seconds)
    {
        // Without units the scale is lost: 7500 seconds (2 h 5 min) and 125 seconds (2 min 5 s)
        // both give 02:05.
        var (first, second, _, _) = Split(seconds);
        return $"{first:D2}:{second:D2}";
    }

    /// <summary>The short form cuts large numbers down to whole thousands, millions or billions.</summary>
    public static string GetFormatNumber(int num, bool numShort = false)
    {
        // Arms are tried from the largest down, and integer division cuts without rounding:
        // 1,999,999 gives 1M, while 99,999 is still written in full.
        var (whole, unit) = numShort switch
        {
            true when num > 999_999_999 => (num / 1_000_000_000, "B"),
            true when num > 999_999 => (num / 1_000_000, "M"),
            true when num >= 100_000 => (num / 1_000, "K"),
            _ => (0, ""),
        };
        return unit.Length > 0 ? whole + unit : num.ToString("n0", CultureInfo.CurrentCulture);
    }

    static (int First, int Second, string FirstUnit, string SecondUnit) Split(int seconds)
    {
        // Negative spans count as zero. What is smaller than the second unit is dropped: 93,784
        // seconds is 1 day, 2 hours, 3 minutes and 4 seconds, and gives 1 and 2.
        var time = TimeSpan.FromSeconds(Math.Max(seconds, 0));
        if (time.Days > 0) return (time.Days, time.Hours, "days_short", "hours_short");
        if (time.Hours > 0) return (time.Hours, time.Minutes, "hours_short", "minutes_short");
        return (time.Minutes, time.Seconds, "minutes_short", "seconds_short");
    }
}
