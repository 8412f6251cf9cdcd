using System.Runtime.InteropServices;

namespace Mirelune.Stage;

public sealed partial class Clock
{
    // the system's numbers for the clock that goes on while the device sleeps
    const int LinuxBootTime = 7, MacMonotonic = 6;

    // Only on Windows does the tick count of .NET include the time asleep.
    static TimeSpan SinceBoot()
    {
        if (!OperatingSystem.IsWindows() && ReadClock(OperatingSystem.IsMacOS() ? MacMonotonic : LinuxBootTime, out var time) == 0)
            return TimeSpan.FromSeconds(time.Seconds) + TimeSpan.FromMicroseconds(time.Nanoseconds / 1000);
        return TimeSpan.FromMilliseconds(Environment.TickCount64);
    }

    static string? BootName()
    {
        if (!OperatingSystem.IsLinux()) return null;
        try
        {
            return File.ReadAllText("/proc/sys/kernel/random/boot_id").Trim();
        }
        catch (Exception failure) when (failure is IOException or UnauthorizedAccessException)
        {
            return null;
        }
    }

    [LibraryImport("libc", EntryPoint = "clock_gettime")]
    private static partial int ReadClock(int clock, out UnixTime time);

    [StructLayout(LayoutKind.Sequential)]
    readonly struct UnixTime
    {
        public readonly nint Seconds, Nanoseconds;
    }
}
