/*
 * Draws the picture with its rim at its own size, and nothing while it has no page.
 */
namespace Mirelune.Stage;

public sealed partial class Sprite
{
    internal override int? OwnOrder => Order;

    internal override Picture? Shown => Picture;

    internal override void Paint(Pen pen)
    {
        if (Picture is not { Page: { } page } picture) return;
        var texture = page.Use();
        var (area, place) = (picture.Outer, picture.Place);
        if (FlipX)
        {
            // Mirrors about the placed point: -30 to 50 becomes -50 to 30.
            area = area with { X = -area.Right };
            (place.X, place.Z) = (place.Z, place.X);
        }
        pen.Draw(texture, area, place, Color, Additive);
    }
}
