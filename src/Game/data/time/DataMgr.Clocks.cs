namespace Korva.Utilites;

// Five kinds of time meet here, and are never mixed in one comparison: the local wall clock, the number of its day, Unix
// time, the device's uptime, and real seconds since the game started.
partial class DataMgr
{
    static DateTime LocalTime => App.Clock.Now;
    static DateTime UtcTime => App.Clock.UtcNow;

    /// <summary>Seconds of the local wall clock.</summary>
    static int Now => GlobalUtilites.ToUnix(LocalTime);

    static int Today => GlobalUtilites.GetTotalDay();
    static int Uptime => SystemUptime.GetDeviceUptime();
    static float SinceStart => App.Clock.Real;

    /// <summary>A whole number from the first on, below the second; the first when there is none between.</summary>
    static int Draw(int from, int below) => below > from ? App.Random.Next(from, below) : from;

    static int ServerValue(PVServerPropertyType type) => PVServerManager.Instance.GetPropertyValue<int>(type);
}
