namespace Mirelune.Art;

/// <summary>What moves over the places of the map, each round its own middle.</summary>
static class PlaceLife
{
    /// <summary>The cat looks round: two eyes in her dark head.</summary>
    public static void Eyes(Painter p) => p.Twice(half =>
    {
        half.Fill(Outline("M3 1C6 -6 13 -7 17 -3C14 4 7 5 3 1Z"), Brush.Down("#fff3b0, #f5b23c"));
        half.Fill(Outline("M10.4 -5.4C12 -2 12 0 10.4 3C8.8 0 8.8 -2 10.4 -5.4Z"), Ink);
    });

    /// <summary>A gleam on the water.</summary>
    public static void Ripple(Painter p) => p.Fill(Burin([(-70, 0), (0, 1), (70, 0)], 9), White);

    /// <summary>A flying book in one of its four wing beats.</summary>
    public static void Book(Painter p, int beat) => Books.Flying(p, 0, 0, .5, 0, beat switch { 1 => 30, 3 => -2, _ => 14 });
}
