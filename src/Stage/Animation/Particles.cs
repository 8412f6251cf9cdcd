namespace Mirelune.Stage;

/// <summary>
/// Many small pictures that fly and fade: bursts and streams. Pairs of numbers are the least and the most; each particle takes
/// something between. Lists run over a particle's life.
/// </summary>
public sealed partial class Particles : Graphic, ILateUpdate
{
    /// <summary>Pictures by name, "AtlasUI/Spark" or "AtlasCoinsAnim/CoinsAnim_01..16"; none = plain squares.</summary>
    public string Pictures { get; set; } = "";

    /// <summary>Pictures a second; 0 = each particle keeps one of them.</summary>
    public float PictureRate { get; set; }

    /// <summary>How many come at once at the beginning.</summary>
    public int Burst { get; set; }

    /// <summary>How many come in a second.</summary>
    public float Rate { get; set; }

    /// <summary>How long they come, in seconds; 0 = until it is stopped.</summary>
    public float Duration { get; set; }

    /// <summary>Begins whenever it is shown.</summary>
    public bool Auto { get; set; } = true;

    /// <summary>Seconds that have already passed at the beginning, so that a stream is there at once.</summary>
    public float Warm { get; set; }

    /// <summary>How many times a second they move; 0 = in every frame. A soft glow looks the same at half the work.</summary>
    public float Pace { get; set; }

    /// <summary>Seconds.</summary>
    public Vector2 Life { get; set; } = Vector2.One;

    /// <summary>Where they come from: the width and height of an ellipse.</summary>
    public Vector2 Source { get; set; }

    /// <summary>Units a second.</summary>
    public Vector2 Speed { get; set; } = new(100f, 200f);

    /// <summary>The direction in degrees; 90 = up.</summary>
    public float Direction { get; set; } = 90f;

    /// <summary>The angle within which they fly apart.</summary>
    public float Spread { get; set; } = 360f;

    /// <summary>Units a second, each second.</summary>
    public Vector2 Gravity { get; set; }

    /// <summary>The share of the speed that the air takes in a second, roughly.</summary>
    public float Drag { get; set; }

    /// <summary>The height of the pictures.</summary>
    public Vector2 Size { get; set; } = new(40f);

    /// <summary>Shares of the size.</summary>
    public float[] Sizes { get; set; } = [];

    public Color[] Colors { get; set; } = [];

    /// <summary>Degrees at the beginning.</summary>
    public Vector2 Turn { get; set; }

    /// <summary>Degrees a second.</summary>
    public Vector2 Spin { get; set; }

    /// <summary>Turns each particle into the direction of its flight.</summary>
    public bool Along { get; set; }

    /// <summary>Leaves them where they are in the world when the node moves.</summary>
    public bool Free { get; set; }

    /// <summary>Draws them at an order of their own instead of the canvas's.</summary>
    public int? Order { get; set; }

    /// <summary>Finds the pictures, which otherwise happens when they are first drawn.</summary>
    public void Prepare() => FindPictures();

    /// <summary>True while more are to come or some still live.</summary>
    public bool IsAlive => count > 0 || pouring;

    public int Count => count;

    /// <summary>Starts again; particles that are still alive stay.</summary>
    public void Play()
    {
        (pouring, time, due) = (true, 0f, 0f);
        if (!Running) return;
        Add(Burst);
        for (var left = Warm; left > 0f; left -= 1 / 30f) Step(1 / 30f);
    }

    /// <summary>No more come; the particles that are alive finish.</summary>
    public void Stop() => pouring = false;

    public void Clear() => (count, pouring) = (0, false);

    public void LateUpdate()
    {
        waited += App.Clock.Delta;
        // all particles with a pace move in the same frames, so that nothing has to be drawn again in the others
        if (Pace > 0f && Math.Floor(App.Clock.Time * Pace) == Math.Floor((App.Clock.Time - App.Clock.Delta) * Pace)) return;
        Step(waited);
        waited = 0f;
    }

    protected override void OnEnable()
    {
        if (Auto || pouring) Play();
    }

    protected override void OnDisable() => Clear();
}
