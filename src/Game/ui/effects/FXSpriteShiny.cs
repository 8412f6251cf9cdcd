/// <summary>Runs a light across its node's picture when asked to.</summary>
public sealed class FXSpriteShiny : Behaviour, IUpdate
{
    const float Across = 1f; // second

    Shine? shine;

    public FXEffectPlayer effectPlayer { get; } = new() { duration = Across };

    /// <summary>0 before the picture, 1 past it.</summary>
    public float ShineLocation { get; set { field = Math.Clamp(value, 0f, 1f); Show(); } }

    /// <summary>Of the picture's width.</summary>
    public float ShineWidth { get; set { field = Math.Clamp(value, 0f, 1f); Show(); } } = .2f;

    public float ShinePower { get; set { field = Math.Clamp(value, 0f, 1f); Show(); } } = .5f;

    /// <param name="reset">From the beginning, also while it runs.</param>
    public void Play(bool reset = true) => effectPlayer.Play(reset);

    public void Stop(bool reset = true) => effectPlayer.Stop(reset);

    public void Update() => effectPlayer.Run();

    protected override void OnEnable()
    {
        shine ??= Node.GetOrAdd<Shine>();
        Show();
        effectPlayer.OnEnable(progress => ShineLocation = progress);
    }

    protected override void OnDisable() => effectPlayer.OnDisable();

    void Show()
    {
        if (shine is null) return;
        (shine.Place, shine.Width, shine.Alpha) = (ShineLocation, ShineWidth, ShinePower);
    }
}

/// <summary>The clock of an effect: it waits, runs once, and if it loops waits and runs again.</summary>
public sealed class FXEffectPlayer
{
    const int RealTime = 2;

    public bool play, loop;
    public float initialPlayDelay, duration = 1f, loopDelay; // seconds

    /// <summary>2 keeps running while the game stands still.</summary>
    public int updateMode;

    float time;
    Action<float>? callback;

    /// <param name="callback">Gets how far the run is: below 0 while it waits, 1 or more once at its end.</param>
    public void OnEnable(Action<float> callback) => (this.callback, time) = (callback, play ? -initialPlayDelay : 0f);

    public void OnDisable() => callback = null;

    public void Play(bool reset, Action<float>? callback = null)
    {
        if (reset) time = 0f;
        play = true;
        this.callback = callback ?? this.callback;
    }

    public void Stop(bool reset)
    {
        play = false;
        if (!reset) return;
        time = 0f;
        callback?.Invoke(0f);
    }

    public void Run()
    {
        if (!play || this.callback is not { } callback) return;
        var now = time += updateMode == RealTime ? App.Clock.RawDelta : App.Clock.Delta;
        if (now >= duration) (play, time) = (loop, loop ? -loopDelay : 0f);
        callback(now / duration);
    }
}
