namespace Mirelune.Art;

/// <summary>What marks the windows that only pretend: a striped tape.</summary>
public static class TestTape
{
    /// <summary>A strip of tape; its middle may be stretched only by repeating it, so it comes in one length.</summary>
    public static void Draw(Painter p)
    {
        const double width = 1200, height = 46;
        var tape = Box(width, height, 4);
        p.Shadow(tape, 5);
        p.Cut(tape, Amber, 8);
        p.Inside(tape, q => q.Fill(Repeat(21, i => Polygon("-14,23 18,-23 46,-23 14,23").At(i * 60 - 600, 0)), Ink, .92));
    }
}
