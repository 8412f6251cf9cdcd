namespace Mirelune.Stage;

/// <summary>
/// What a graphic draws itself with, see <see cref="Graphic.Paint"/>. It knows where the graphic's node lies on the picture and
/// how far the groups above it have faded.
/// </summary>
sealed class Pen(Painter painter)
{
    Matrix3x2 toPixels;

    public Painter Painter => painter;

    /// <summary>From the node's space (y upwards) to pixels of the picture (from the upper left, y downwards).</summary>
    public ref readonly Matrix3x2 ToPixels => ref toPixels;

    /// <summary>Pixels for each unit of the node's space, in height.</summary>
    public float Scale => new Vector2(toPixels.M21, toPixels.M22).Length();

    /// <summary>What the groups above leave of the colours.</summary>
    public float Alpha { get; private set; } = 1f;

    internal void Take(in Matrix3x2 matrix, float alpha)
    {
        toPixels = matrix;
        Alpha = alpha;
    }

    /// <summary>Draws a part of a texture over an area of the node's space.</summary>
    /// <param name="place">Left, upper, right and lower edge on the texture, each 0 to 1.</param>
    public void Draw(Texture texture, in Area area, in Vector4 place, in Color color, bool additive = false)
    {
        Quad quad;
        quad.At = Vector2.Transform(new(area.X, area.Top), toPixels);
        quad.Across = new Vector2(toPixels.M11, toPixels.M12) * area.Width;
        quad.Down = new Vector2(toPixels.M21, toPixels.M22) * -area.Height;
        quad.From = new(place.X, place.Y);
        quad.FromAcross = new(place.Z - place.X, 0f);
        quad.FromDown = new(0f, place.W - place.Y);
        quad.Tint = Tint(color, additive);
        quad.Half = false;
        painter.Draw(texture, quad);
    }

    /// <summary>Draws a part of a texture at pixels of the picture, whatever the node's place: for letters that must be sharp.</summary>
    public void DrawPixels(Texture texture, Vector2 upperLeft, Vector2 size, in Vector4 place, in Color color, bool additive = false)
    {
        Quad quad;
        quad.At = upperLeft;
        quad.Across = new(size.X, 0f);
        quad.Down = new(0f, size.Y);
        quad.From = new(place.X, place.Y);
        quad.FromAcross = new(place.Z - place.X, 0f);
        quad.FromDown = new(0f, place.W - place.Y);
        quad.Tint = Tint(color, additive);
        quad.Half = false;
        painter.Draw(texture, quad);
    }

    /// <summary>Draws any quad, its places in pixels; see <see cref="Tint"/> for its colour.</summary>
    public void Draw(Texture texture, in Quad quad) => painter.Draw(texture, quad);

    /// <summary>The colour as painters want it, faded with the groups above.</summary>
    public Vector4 Tint(in Color color, bool additive = false)
    {
        var alpha = color.A * Alpha;
        return new(color.R * alpha, color.G * alpha, color.B * alpha, additive ? 0f : alpha);
    }
}
