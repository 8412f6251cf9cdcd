namespace Korva.Utilites;

/// <summary>Small services that the whole game shares.</summary>
public static partial class GlobalUtilites // sic
{
    const int SecondsOfDay = 86400;

    /// <summary>
    /// Whole seconds from 1970 to a date, on whatever clock the date was read: nearly all time stamps of the game count the
    /// local wall clock, so a day number changes at local midnight.
    /// </summary>
    public static int ToUnix(DateTime date) =>
        (int)Math.Clamp((date.Ticks - DateTime.UnixEpoch.Ticks) / TimeSpan.TicksPerSecond, int.MinValue, int.MaxValue);

    public static DateTime ToDateTime(int seconds) => new DateTime(1970, 1, 1).AddSeconds(seconds);

    /// <summary>Today's number.</summary>
    public static int GetTotalDay() => GetTotalDays(ToUnix(App.Clock.Now));

    public static int GetTotalDays(int seconds) => seconds / SecondsOfDay;
}
