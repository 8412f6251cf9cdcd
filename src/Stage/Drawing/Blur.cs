namespace Mirelune.Stage;

/// <summary>
/// Blurs a picture by halving it several times and doubling it again, where each pixel becomes the mean of four places.
/// </summary>
sealed class Blur
{
    const int Halvings = 4;

    readonly Texture?[] steps = new Texture?[Halvings];

    /// <summary>Draws the blurred picture over another.</summary>
    /// <param name="strength">0 to 1.</param>
    public void Draw(Painter painter, Texture picture, Texture? onto, float strength)
    {
        var wanted = Math.Clamp(strength, 0f, 1f) * Halvings;
        var count = Math.Max((int)MathF.Ceiling(wanted), 1);
        var spread = wanted / count;        // grows evenly from one number of halvings to the next

        var from = picture;
        for (var i = 0; i < count; i++)
        {
            var to = Step(painter, i, from);
            painter.Into(to);
            painter.Clear(default);
            Mean(painter, from, spread);
            from = to;
        }
        for (var i = count - 2; i >= 0; i--)
        {
            if (steps[i] is not { } to) continue;
            painter.Into(to);
            painter.Clear(default);
            Mean(painter, from, spread * .5f);
            from = to;
        }
        painter.Into(onto);
        painter.Draw(from, Whole(painter, default, 1f));
    }

    Texture Step(Painter painter, int index, Texture above)
    {
        var (width, height) = (Math.Max(above.Width / 2, 1), Math.Max(above.Height / 2, 1));
        if (steps[index] is { IsDisposed: false } kept && (kept.Width, kept.Height) == (width, height) && kept.Painter == painter) return kept;
        steps[index]?.Dispose();
        return steps[index] = painter.Target(width, height);
    }

    // Laid over each other with 1, 1/2, 1/3 and 1/4 of their strength, four pictures count the same.
    static void Mean(Painter painter, Texture from, float pixels)
    {
        var (x, y) = (pixels / from.Width, pixels / from.Height);
        painter.Draw(from, Whole(painter, new(-x, -y), 1f));
        painter.Draw(from, Whole(painter, new(x, -y), 1f / 2f));
        painter.Draw(from, Whole(painter, new(-x, y), 1f / 3f));
        painter.Draw(from, Whole(painter, new(x, y), 1f / 4f));
    }

    static Quad Whole(Painter painter, Vector2 offset, float alpha) => new()
    {
        Across = new(painter.Width, 0f), Down = new(0f, painter.Height),
        From = offset, FromAcross = Vector2.UnitX, FromDown = Vector2.UnitY,
        Tint = new(alpha),
    };
}
