namespace Mirelune.Stage;

/// <summary>How a run begins. Everything that could differ between two runs comes from here.</summary>
public sealed record StartOptions
{
    /// <summary>No window, no sound card, a clock that moves a fixed step a frame.</summary>
    public bool Headless { get; init; }

    /// <summary>false: a window draws without the graphics card, as headless runs do.</summary>
    public bool GraphicsCard { get; init; } = true;

    public int Width { get; init; } = 1280;

    public int Height { get; init; } = 800;

    /// <summary>Seed of <see cref="App.Random"/> and <see cref="App.Scatter"/>; none = a new one each run.</summary>
    public int? Seed { get; init; }

    /// <summary>Where the player's files lie; none = the system's folder for them.</summary>
    public string? SaveFolder { get; init; }

    /// <summary>Where the content lies; none = beside the program or at the top of the checkout.</summary>
    public string? Content { get; init; }

    /// <summary>Where the baked pictures and sounds lie; none = likewise.</summary>
    public string? Baked { get; init; }

    /// <summary>The wall clock's start; none = the real one.</summary>
    public DateTime? Clock { get; init; }

    /// <summary>Two-letter language; none = the system's.</summary>
    public string? Language { get; init; }

    /// <summary>Watches the content while the game runs, and shows placeholders for what is missing.</summary>
    public bool Developing { get; init; }
}

/// <summary>The services of the running program. A run is begun and stepped by <see cref="Loop"/>.</summary>
public static class App
{
    public static StartOptions Options { get; internal set; } = new();

    public static Scene Scene { get; internal set; } = new();

    public static Clock Clock { get; internal set; } = new();

    public static Log Log { get; } = new();

    public static Routines Routines { get; internal set; } = new();

    /// <summary>Chance of the game: the same seed and the same taps give the same deals and gifts.</summary>
    public static Random Random { get; internal set; } = new();

    /// <summary>Chance for what only looks or sounds different, so that effects never change the game's own.</summary>
    public static Random Scatter { get; internal set; } = new();

    public static Screen Screen { get; internal set; } = new();

    public static Touches Input { get; internal set; } = new();

    /// <summary>Brings touches to the interface.</summary>
    public static Pointers Pointers { get; internal set; } = new();

    public static Files Files { get; internal set; } = new(null);

    public static Preferences Preferences { get; internal set; } = new(null);

    public static Resources Resources { get; internal set; } = new();

    /// <summary>The texts that templates name by key.</summary>
    public static Words Words { get; internal set; } = new();

    public static ISound Sound { get; internal set; } = new SilentSound();

    /// <summary>The names that music and ambience follow by themselves.</summary>
    public static SoundNames SoundNames { get; set; } = new();

    public static Web Web { get; internal set; } = new();

    public static Errands Errands { get; } = new();

    public static Device Device { get; internal set; } = new();

    /// <summary>Makes all textures and draws all pictures of this run.</summary>
    internal static Painter Painter { get; set; } = new SoftPainter(1, 1);
}
