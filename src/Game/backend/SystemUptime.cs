/// <summary>How long the device has been on. No setting of its clock changes that, so the player's timers are checked by it.</summary>
public static class SystemUptime
{
    public static float GetDeviceUptimeFloat() => (float)App.Clock.Uptime.TotalSeconds;

    public static int GetDeviceUptime() => (int)MathF.Round(GetDeviceUptimeFloat());
}
