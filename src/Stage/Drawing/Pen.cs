namespace Mirelune.Stage;

/// <summary>
/// What a graphic draws itself with, see <see cref="Graphic.Paint"/>. It knows where the graphic's node lies on the picture and
/// how far the groups above it have faded.
/// </summary>
sealed class Pen(Painter painter)
{
    Matrix3x2 toPixels;
    Color shade = Color.White;

    public Painter Painter => painter;

    /// <summary>From the node's space (y upwards) to pixels of the picture (from the upper left, y downwards).</summary>
    public ref readonly Matrix3x2 ToPixels => ref toPixels;

    /// <summary>Pixels for each unit of the node's space, in height.</summary>
    public float Scale => new Vector2(toPixels.M21, toPixels.M22).Length();

    /// <summary>What the groups above leave of the colours.</summary>
    public float Alpha { get; private set; } = 1f;

    internal void Take(in Matrix3x2 matrix, float alpha, in Color shade)
    {
        toPixels = matrix;
        Alpha = alpha;
        this.shade = shade;
    }

    /// <summary>Draws a part of a texture over an area of the node's space.</summary>
    /// <param name="place">Left, upper, right and lower edge on the texture, each 0 to 1.</param>
    public void Draw(Texture texture, in Area area, in Vector4 place, in Color color, bool additive = false) => Draw(texture,
        Vector2.Transform(new(area.X, area.Top), toPixels),
        new Vector2(toPixels.M11, toPixels.M12) * area.Width,
        new Vector2(toPixels.M21, toPixels.M22) * -area.Height, place, color, additive);

    /// <summary>Draws a part of a texture at pixels of the picture, whatever the node's place: for letters that must be sharp.</summary>
    public void DrawPixels(Texture texture, Vector2 upperLeft, Vector2 size, in Vector4 place, in Color color, bool additive) =>
        Draw(texture, upperLeft, new(size.X, 0f), new(0f, size.Y), place, color, additive);

    /// <summary>Draws a part of a texture between a corner and the ends of two edges, all in pixels.</summary>
    public void Draw(Texture texture, Vector2 at, Vector2 across, Vector2 down, in Vector4 place, in Color color, bool additive)
    {
        Quad quad;
        (quad.At, quad.Across, quad.Down) = (at, across, down);
        (quad.From, quad.FromAcross, quad.FromDown) = (new(place.X, place.Y), new(place.Z - place.X, 0f), new(0f, place.W - place.Y));
        quad.Tint = Tint(color, additive);
        quad.Half = false;
        painter.Draw(texture, quad);
    }

    /// <summary>Fills an area of the node's space with a colour.</summary>
    public void Fill(in Area area, in Color color, bool additive = false) => Draw(painter.White, area, Painter.WhitePlace, color, additive);

    /// <summary>Draws a triangle of a stretched picture.</summary>
    /// <param name="place">The picture on its texture, as in <see cref="Draw(Texture, in Area, in Vector4, in Color, bool)"/>.</param>
    /// <param name="a">The corners, as shares of the area from its lower left.</param>
    public void Triangle(Texture texture, in Area area, in Vector4 place, Vector2 a, Vector2 b, Vector2 c, in Color color, bool additive)
    {
        Vector2 corner = area.Min, size = area.Size, from = new(place.X, place.W), span = new(place.Z - place.X, place.Y - place.W);
        Triangle(texture, corner + a * size, corner + b * size, corner + c * size, from + a * span, from + b * span, from + c * span, Tint(color, additive));
    }

    /// <summary>A piece of a line between a near and a far end, of which each has two edges. Its strength, 0 to 1, runs from edge to edge.</summary>
    public void Strip(Vector2 near, Vector2 near2, Vector2 far, Vector2 far2, float strength, float strength2, in Color color, bool additive)
    {
        if (near == near2 && far == far2) return;
        Vector2 u = Painter.Strength(strength), u2 = Painter.Strength(strength2);
        var tint = Tint(color, additive);
        Triangle(painter.White, near, near2, far, u, u2, u, tint);
        Triangle(painter.White, far2, far, near2, u2, u, u2, tint);
    }

    /// <summary>Draws a triangle of the node's space, each corner from any place of the texture.</summary>
    public void Triangle(Texture texture, Vector2 a, Vector2 b, Vector2 c, Vector2 u, Vector2 v, Vector2 w, in Vector4 tint)
    {
        Quad quad;
        quad.At = Vector2.Transform(a, toPixels);
        quad.Across = Vector2.TransformNormal(b - a, toPixels);
        quad.Down = Vector2.TransformNormal(c - a, toPixels);
        (quad.From, quad.FromAcross, quad.FromDown) = (u, v - u, w - u);
        quad.Tint = tint;
        quad.Half = true;
        painter.Draw(texture, quad);
    }

    /// <summary>The colour as painters want it, faded with the groups above.</summary>
    public Vector4 Tint(in Color color, bool additive = false)
    {
        var alpha = color.A * shade.A * Alpha;
        return new(color.R * shade.R * alpha, color.G * shade.G * alpha, color.B * shade.B * alpha, additive ? 0f : alpha);
    }
}
