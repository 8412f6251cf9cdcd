/// <summary>How long the device has been on. Setting its clock doesn't change that, so the player's timers are checked against it.</summary>
public static class SystemUptime
{
    public static float GetDeviceUptimeFloat() => (float)App.Clock.Uptime.TotalSeconds;

    public static int GetDeviceUptime() => (int)MathF.Round(GetDeviceUptimeFloat());
}
