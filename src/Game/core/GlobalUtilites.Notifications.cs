namespace Korva.Utilites;

/// <summary>A reminder for a player who has left the game.</summary>
public sealed class LocalNotification : BaseData
{
    public string title = "";
    public string text = "";

    /// <summary>Local time, as 2027-01-05T10:00:00.</summary>
    public string fire = "";

    /// <summary>Comes back to the game when the player opens it through this reminder.</summary>
    public string intent = "";
}

/// <summary>All reminders that are due while the game rests.</summary>
public sealed class NotificationSchedule : BaseData
{
    public LocalNotification[] notifications = [];
}

// A desktop shows no reminders for a program that isn't running, so they are written to a file in the player's folder, where others
// can find them.
partial class GlobalUtilites
{
    static NotificationSchedule schedule = new();

    /// <summary>What the program was started with, when a reminder opened it.</summary>
    public static string StartIntent { get; set; } = "";

    /// <summary>The reminder that opened the game last.</summary>
    public static string androidNotificationString { get; private set; } = "";

    public static IReadOnlyList<LocalNotification> Notifications => schedule.notifications;

    static string SchedulePath => Path.Combine(App.Files.Save, "notifications.json");

    public static void SendNotification(string key, DateTime fire) => SendNotifications([new(key, fire)]);

    public static void SendNotifications(IReadOnlyList<NotifiactionInfo> all)
    {
        foreach (var (key, fire) in all) AddNotification(key, fire);
        WriteSchedule();
    }

    static void AddNotification(string key, DateTime fire)
    {
        CDebug.LogFormat("SendNotification: {0} {1:s}", key, fire);
        var notification = new LocalNotification
        {
            title = LocalizationUtility.Get(key + "title"),
            text = LocalizationUtility.Get(key),
            fire = $"{fire:s}",
            intent = $"{key}_{fire:s}",
        };
        schedule.notifications = ArrayTool.AddToArray(schedule.notifications, notification);
    }

    public static void ClearNotifications()
    {
        schedule = new NotificationSchedule();
        if (File.Exists(SchedulePath)) WriteSchedule();
    }

    public static void GetStartNotification()
    {
        if (StartIntent.Length > 0) androidNotificationString = StartIntent;
    }

    /// <summary>True once for each reminder that opens the game.</summary>
    public static bool IsNewStartNotification()
    {
        var before = androidNotificationString;
        GetStartNotification();
        return androidNotificationString != before;
    }

    static void WriteSchedule()
    {
        try
        {
            SaveFile.Replace(SchedulePath, schedule.ToJson());
        }
        catch (Exception failure) when (failure is IOException or UnauthorizedAccessException)
        {
            App.Log.Warning($"reminders are not written: {failure.Message}");
        }
    }
}
