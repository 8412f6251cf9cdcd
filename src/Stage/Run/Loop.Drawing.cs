using System.Diagnostics;

namespace Mirelune.Stage;

/// <param name="Quads">Pieces of pictures.</param>
/// <param name="Calls">How often they went to the graphics card.</param>
/// <param name="Whole">The time it took.</param>
/// <param name="Own">The same without the graphics card and its driver.</param>
public readonly record struct DrawCost(int Quads, int Calls, TimeSpan Whole, TimeSpan Own);

public sealed partial class Loop
{
    readonly Drawing drawing = new();

    /// <summary>What the last <see cref="Draw"/> cost.</summary>
    public DrawCost Cost { get; private set; }

    /// <summary>Draws the frame as things stand now, and shows it in the window if there is one.</summary>
    public void Draw()
    {
        var painter = App.Painter;
        painter.Resize(App.Screen.Width, App.Screen.Height);
        painter.Count();
        var began = Stopwatch.GetTimestamp();
        App.Resources.Pages.AreWatched = true;
        Prepare(painter.Width, painter.Height);
        drawing.Draw(painter, null);
        painter.Present();
        var all = Stopwatch.GetElapsedTime(began);
        Cost = new(painter.Quads, painter.Calls, all, all - Stopwatch.GetElapsedTime(0, painter.Outside));
    }

    /// <summary>Takes a picture of how things stand now, as large as the window.</summary>
    public Shot Shoot()
    {
        var painter = App.Painter;
        using var target = painter.Target(App.Screen.Width, App.Screen.Height);
        Prepare(target.Width, target.Height);
        drawing.Draw(painter, target);
        var picture = painter.Read();
        painter.Into(null);
        return new(picture);
    }

    void Prepare(int width, int height)
    {
        var pages = App.Resources.Pages;
        pages.PrepareSeen ??= drawing.PrepareSeen;
        pages.Step(width, height, App.Clock.RawDelta, waits: App.Options.Headless);
    }
}
