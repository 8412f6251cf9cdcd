namespace Mirelune.Stage;

/// <summary>
/// A slanting band of light over the picture of the sprite or image beside it. The picture's own colours grow brighter, so its dark lines
/// and whatever is around it stay as they are.
/// </summary>
public sealed class Shine : Graphic
{
    const int Strips = 8;
    const float Slant = .3f; // of the picture's width, from its lower edge to its upper one

    /// <summary>Where the band is: 0 before the picture, 1 past it.</summary>
    public float Place { get; set; }

    /// <summary>Of the picture's width.</summary>
    public float Width { get; set; } = .2f;

    internal override int? OwnOrder => Get<Sprite>()?.Order;

    internal override void Paint(Pen pen)
    {
        if (Place is <= 0f or >= 1f) return;
        var (area, picture, place) = Find();
        // a stretched panel has no one picture to brighten: the light keeps within its edges
        var texture = picture?.Page is { } page && picture.Border == default ? page.Use() : pen.Painter.White;

        var reach = (Width + Slant) / 2f;
        var middle = float.Lerp(-reach, 1f + reach, Place);
        for (var i = 0; i < Strips; i++)
        {
            float from = (float)i / Strips - .5f, to = from + 1f / Strips;
            float low = At(from, 0f), low2 = At(to, 0f), high = At(from, 1f), high2 = At(to, 1f);
            if (low == low2 && high == high2) continue;
            var strength = MathF.Cos((from + to) / 2f * MathF.PI);
            var light = Color with { A = Color.A * strength * strength };
            pen.Triangle(texture, area, place, new(low, 0f), new(low2, 0f), new(high, 1f), light, additive: true);
            pen.Triangle(texture, area, place, new(high2, 1f), new(high, 1f), new(low2, 0f), light, additive: true);
        }

        float At(float across, float up) => Math.Clamp(middle + across * Width + (up - .5f) * Slant, 0f, 1f);
    }

    (Area Area, Picture? Picture, Vector4 Place) Find()
    {
        if (Get<Sprite>()?.Picture is { } sprite) return (sprite.Outer, sprite, sprite.Place);
        var area = Node.Rect?.Local ?? default;
        if (Get<Image>()?.Picture is not { } picture) return (area, null, Painter.WhitePlace);
        if (picture.Border == default) return (area, picture, picture.Inner);
        var edge = picture.Border / 2f;
        return (new(area.X + edge.X, area.Y + edge.Y, area.Width - edge.X - edge.Z, area.Height - edge.Y - edge.W), picture, Painter.WhitePlace);
    }
}
