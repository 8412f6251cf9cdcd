namespace Mirelune.Workshop.Levels;

/// <summary>Corners of a card that lies on the field, and how two cards touch.</summary>
public readonly struct CardShape
{
    public const double Width = 175;
    public const double Height = 255;

    readonly double cx, cy, ux, uy;

    public CardShape(double x, double y, double angle)
    {
        cx = x;
        cy = y;
        var radians = angle * Math.PI / 180;
        ux = Math.Cos(radians);
        uy = Math.Sin(radians);
    }

    public CardShape(Card card)
        : this(card.X, card.Y, card.Angle)
    {
    }

    /// <summary>The corners in the order upper left, upper right, lower right, lower left.</summary>
    public (double X, double Y) Corner(int index)
    {
        var dx = index is 0 or 3 ? -Width / 2 : Width / 2;
        var dy = index is 0 or 1 ? Height / 2 : -Height / 2;
        return (cx + dx * ux - dy * uy, cy + dx * uy + dy * ux);
    }

    /// <summary>
    /// Positive: how far the cards lie over each other, along the direction in which they part soonest.
    /// Negative: they lie apart (a lower bound of the gap).
    /// The direction points from this card to the other.
    /// </summary>
    public double Overlap(in CardShape other, out double dirX, out double dirY)
    {
        var best = double.MaxValue;
        dirX = 1;
        dirY = 0;
        for (var axis = 0; axis < 4; axis++)
        {
            double ax, ay;
            switch (axis)
            {
                case 0: (ax, ay) = (ux, uy); break;
                case 1: (ax, ay) = (-uy, ux); break;
                case 2: (ax, ay) = (other.ux, other.uy); break;
                default: (ax, ay) = (-other.uy, other.ux); break;
            }

            var distance = (other.cx - cx) * ax + (other.cy - cy) * ay;
            var reach = Reach(ax, ay) + other.Reach(ax, ay);
            var overlap = reach - Math.Abs(distance);
            if (overlap < best)
            {
                best = overlap;
                double sign = distance < 0 ? -1 : 1;
                dirX = ax * sign;
                dirY = ay * sign;
            }
        }

        return best;
    }

    public double Overlap(in CardShape other) => Overlap(other, out _, out _);

    double Reach(double ax, double ay) =>
        Width / 2 * Math.Abs(ux * ax + uy * ay) + Height / 2 * Math.Abs(-uy * ax + ux * ay);
}
