namespace Mirelune.Stage;

/// <summary>The window's inside, in pixels.</summary>
public sealed class Screen
{
    /// <summary>Canvas units that are always seen, whatever the window's shape.</summary>
    public const float UnitsAcross = 2600f, UnitsUp = 1300f;

    public int Width { get; set; } = 1280;

    public int Height { get; set; } = 800;

    /// <summary>Pixels for each canvas unit.</summary>
    public float Unit => UnitOf(Width, Height);

    internal static float UnitOf(int width, int height) => MathF.Min(width / UnitsAcross, height / UnitsUp);

    /// <summary>The part that nothing covers, from the lower left; the whole window on a desktop.</summary>
    public Area SafeArea => new(0f, 0f, Width, Height);

    public bool FullScreen { get; private set; }

    /// <summary>The monitor's size.</summary>
    public (int Width, int Height) Monitor { get; set; } = (1920, 1080);

    /// <summary>The window that carries out <see cref="Set"/>; without one the size changes at once.</summary>
    internal Action<int, int, bool>? Window { get; set; }

    internal Func<Shot>? Shooter { get; set; }

    /// <summary>The size or the full screen has changed.</summary>
    public event Action? Changed;

    public void Set(int width, int height, bool fullScreen)
    {
        if (Window is null) Follow(width, height, fullScreen);
        else Window(width, height, fullScreen);
    }

    /// <summary>A picture of how things stand now.</summary>
    public Shot Shoot() => Shooter?.Invoke() ?? throw new InvalidOperationException("Nothing runs that could be drawn.");

    /// <summary>The window has this size now.</summary>
    internal void Follow(int width, int height, bool fullScreen)
    {
        if ((Width, Height, FullScreen) == (width, height, fullScreen)) return;
        (Width, Height, FullScreen) = (width, height, fullScreen);
        Changed?.Invoke();
    }
}
