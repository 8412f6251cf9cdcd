namespace Mirelune.Workshop.Levels;

/// <summary>The part of the screen in which field cards may lie.</summary>
public static class FieldArea
{
    public const double Left = -976.5;
    public const double Right = 976.5;
    public const double Bottom = -330;
    public const double Top = 530;

    public const double CentreY = (Top + Bottom) / 2;

    public const double HandX = 0;
    public const double HandY = -672;

    /// <summary>The move that brings a card back inside, with a margin; zero when it lies inside.</summary>
    public static (double X, double Y) WayBack(in CardShape shape, double margin = 0)
    {
        double x = 0, y = 0;
        for (var i = 0; i < 4; i++)
        {
            var (cx, cy) = shape.Corner(i);
            x = Back(x, cx, Left + margin, Right - margin);
            y = Back(y, cy, Bottom + margin, Top - margin);
        }

        return (x, y);
    }

    static double Back(double move, double value, double low, double high) =>
        value < low ? Math.Max(move, low - value) : value > high ? Math.Min(move, high - value) : move;
}
