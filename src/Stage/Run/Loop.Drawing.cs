namespace Mirelune.Stage;

public sealed partial class Loop
{
    readonly Drawing drawing = new();

    /// <summary>Draws the frame as things stand now, and shows it in the window if there is one.</summary>
    public void Draw()
    {
        var painter = App.Painter;
        painter.Resize(App.Screen.Width, App.Screen.Height);
        Prepare(painter.Width, painter.Height);
        drawing.Draw(painter, null);
        painter.Present();
    }

    /// <summary>Takes a picture of how things stand now: as large as the window, or as the same window would show them at another size.</summary>
    public Shot Shoot(int? width = null, int? height = null)
    {
        var painter = App.Painter;
        using var target = painter.Target(width ?? App.Screen.Width, height ?? App.Screen.Height);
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
