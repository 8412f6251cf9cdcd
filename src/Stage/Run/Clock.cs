namespace Mirelune.Stage;

/// <summary>All the clocks of a run. Nothing else may ask the machine for the time, so that tests control it.</summary>
public sealed partial class Clock
{
    readonly bool real;
    TimeZoneInfo zone;

    public Clock(DateTime? wall = null, bool real = true)
    {
        this.real = real;
        zone = real ? TimeZoneInfo.Local : TimeZoneInfo.Utc;
        if (wall is { } start) Set(start);
        else Pass(DateTime.UtcNow);
        Uptime = real ? SinceBoot() : TimeSpan.FromMinutes(1);
        Boot = (real ? BootName() : null) ?? Guid.NewGuid().ToString();
    }

    /// <summary>Seconds since the last frame, times <see cref="Scale"/>.</summary>
    public float Delta { get; private set; }

    /// <summary>Seconds since the last frame, whatever the scale.</summary>
    public float RawDelta { get; private set; }

    /// <summary>The frame time without its jitter; counters derive their steps from it.</summary>
    public float SmoothDelta { get; private set; } = 1f / 60f;

    public float Scale { get; set; } = 1f;

    /// <summary>Scaled seconds since the start. Store moments as double: after some days a float is too coarse for frames.</summary>
    public double Time { get; private set; }

    /// <summary>Unscaled seconds since the start, likewise.</summary>
    public double Real { get; private set; }

    public long Frame { get; private set; }

    /// <summary>The local wall clock, as the device shows it; a player may set it wrong.</summary>
    public DateTime Now { get; private set; }

    /// <summary>The time in UTC, which never repeats: the wall clock shows an hour twice when summer time ends.</summary>
    public DateTime UtcNow { get; private set; }

    /// <summary>Where the device is; the wall clock shows the same in any zone that is set here.</summary>
    public TimeZoneInfo Zone
    {
        get => zone;
        set
        {
            zone = value;
            Set(Now);
        }
    }

    /// <summary>Since the device was switched on, sleep included; no setting of the wall clock changes it. Without real clocks each run is on a device just started.</summary>
    public TimeSpan Uptime { get; private set; }

    /// <summary>A text that is new each time the device is switched on. Where the system has none, it is new in each run.</summary>
    public string Boot { get; }

    /// <summary>Moves the wall clock alone, as a player could.</summary>
    public void MoveWall(TimeSpan by) => Set(Now + by);

    /// <summary>Moves everything on, as if the device had slept.</summary>
    public void Sleep(TimeSpan time)
    {
        Pass(UtcNow + time);
        Uptime += time;
        Real += time.TotalSeconds;
    }

    /// <summary>Seconds since the program was launched, for measuring its start.</summary>
    public static double SinceLaunch => (DateTime.Now - System.Diagnostics.Process.GetCurrentProcess().StartTime).TotalSeconds;

    internal void Step(float seconds)
    {
        RawDelta = seconds;
        Delta = seconds * Scale;
        SmoothDelta += (Delta - SmoothDelta) * .2f;
        Time += Delta;
        Real += seconds;
        Frame++;
        Pass(real ? DateTime.UtcNow : UtcNow + TimeSpan.FromSeconds(seconds));
        Uptime = real ? SinceBoot() : Uptime + TimeSpan.FromSeconds(seconds);
    }

    void Pass(DateTime utc) => (UtcNow, Now) = (utc, DateTime.SpecifyKind(utc + zone.GetUtcOffset(utc), DateTimeKind.Unspecified));

    void Set(DateTime wall)
    {
        var local = DateTime.SpecifyKind(wall, DateTimeKind.Unspecified);
        Pass(DateTime.SpecifyKind(local - zone.GetUtcOffset(local), DateTimeKind.Utc)); // an hour that summer time leaves out becomes the next one
    }
}
