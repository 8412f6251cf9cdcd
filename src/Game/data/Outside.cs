namespace Korva.Utilites;

/// <summary>
/// What the data takes from outside: time, chance and the server's values. Five kinds of time meet here, and are never mixed in one comparison: the
/// local wall clock, the number of its day, Unix time, the device's uptime, and real seconds since the game started.
/// </summary>
static class Outside
{
    public const int Minute = 60, Day = 86400; // seconds

    public static DateTime LocalTime => App.Clock.Now;
    public static DateTime UtcTime => App.Clock.UtcNow;

    /// <summary>Seconds of the local wall clock.</summary>
    public static int Now => GlobalUtilites.ToUnix(LocalTime);

    public static int Today => GlobalUtilites.GetTotalDay();
    public static int Uptime => SystemUptime.GetDeviceUptime();
    public static double SinceStart => App.Clock.Real;

    /// <summary>Seconds until a moment of the local wall clock; 0 when it has passed.</summary>
    public static int Left(int end) => Math.Max(end - Now, 0);

    /// <summary>A random whole number, at least the first and below the second; the first when there is none.</summary>
    public static int Draw(int from, int below) => below > from ? App.Random.Next(from, below) : from;

    public static int ServerValue(PVServerPropertyType type) => PVServerManager.Instance.GetPropertyValue<int>(type);
}
