namespace Mirelune.Stage;

/// <summary>The frame, one step after the other. The window, the tests and the tools all run the game through here.</summary>
public sealed partial class Loop
{
    /// <summary>The first frames show one still picture and follow each other without a pause, so none of them can come late.</summary>
    public const int FramesOfStart = 20;

    const double Farewell = 2; // seconds
    const long Litter = 512 << 10; // bytes; less isn't worth a collection

    long tidied;

    /// <summary>
    /// Starts a run with everything in <see cref="App"/> made anew: clock, input, files, sound, scene. Each <see cref="Frame"/> is one step of it.
    /// </summary>
    public static Loop Start(StartOptions options)
    {
        App.Scene.Close(); // a run that nobody has ended, such as that of a failed test, would go on in this one
        App.Options = options;
        App.Clock = new(options.Clock, real: !options.Headless && options.Clock is null);
        (App.Random, App.Scatter) = options.Seed is { } seed ? (new(seed), new(seed)) : (new Random(), new Random());
        App.Routines = new();
        App.Screen = new() { Width = options.Width, Height = options.Height };
        App.Input = new();
        App.Pointers = new();
        App.Files = new(options.SaveFolder, options.Content, options.Baked);
        App.Preferences = new(App.Files);
        App.Device = new() { Language = options.Language ?? "en" };
        App.Painter.Dispose();
        App.Painter = new SoftPainter(options.Width, options.Height);
        App.Sound = new SilentSound();
        App.SoundNames = new();
        App.Resources = new();
        App.Words = new();
        App.Scene = new();
        App.Scene.Open();
        var loop = new Loop();
        App.Screen.Shooter = () => loop.Shoot();
        return loop;
    }

    /// <summary>One frame without its drawing.</summary>
    /// <param name="seconds">Time since the last one; 1/60 in a headless run.</param>
    public void Frame(float seconds)
    {
        App.Clock.Step(seconds);
        App.Input.Step();
        App.Pointers.Step();
        App.Scene.Update();
        App.Routines.Step();
        App.Scene.LateUpdate();
        App.Scene.DestroyDue(App.Clock.Delta);
        App.Sound.Step(App.Clock.RawDelta);
    }

    /// <summary>Runs on unseen after the last frame, while the game still has something to finish.</summary>
    /// <param name="pause">Called between two frames.</param>
    public void Finish(Action pause)
    {
        for (var end = App.Clock.Real + Farewell; App.Device.HasLastWords() && App.Clock.Real < end; pause()) Frame(1 / 60f);
    }

    /// <summary>Collects garbage while nothing waits for it. Otherwise the runtime does so in the middle of a frame that builds a window.</summary>
    public void Tidy()
    {
        if (GC.GetTotalAllocatedBytes() - tidied < Litter) return;
        GC.Collect(0, GCCollectionMode.Forced);
        tidied = GC.GetTotalAllocatedBytes();
    }
}
