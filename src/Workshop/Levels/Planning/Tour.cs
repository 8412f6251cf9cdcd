namespace Mirelune.Workshop.Levels;

/// <summary>One place of a location's road: a level of its own, a lesson, or the next level of a type from the common pool.</summary>
public sealed record Stop
{
    public Picture? Picture { get; init; }
    public Lesson? Lesson { get; init; }
    public string? PoolType { get; init; }

    /// <summary>Only for levels whose number has a meaning of its own; 0 numbers them by place.</summary>
    public int Number { get; init; }
}

/// <summary>
/// The eight locations in map order, stop by stop. A location's pictures are used in the order in which its
/// class lists them.
/// </summary>
public static class Tour
{
    /// <summary>
    /// The game unlocks the wild booster whenever a level of this number begins: for players who left the booster's
    /// lesson halfway, since tips are shown only at the first start of a level.
    /// </summary>
    const int WildUnlockedByStart = 3240;

    public static readonly Stop[][] Locations =
    [
        Road(
            OldLibrary.All,
            Teach(Lessons.Play, 1), Teach(Lessons.Draw, 2), Teach(Lessons.CoverAndUndo, 3), Teach(Lessons.Coins, 4), Next,
            Teach(Lessons.WildBooster, 6), Next, Numbered(WildUnlockedByStart), Teach(Lessons.ComboRow, 9), Next, Next,
            Teach(Lessons.Ice), Next, Teach(Lessons.Badges), Next, Next, Pool("regular"),
            Teach(Lessons.Plus), Next, Next, Next, Next, Next, Next),
        Road(
            LanternSquare.All,
            Next, Next, Teach(Lessons.Steps), Next, Next, Next, Pool("regular"), Next, Next, Next, Next, Next, Pool("ice"),
            Teach(Lessons.Suits), Next, Next, Next, Next, Next, Next, Pool("raice"), Next, Next, Next, Next, Next, Next, Next),
        Road(
            MoonPark.All,
            Next, Next, Teach(Lessons.ColourIce), Next, Next, Next, Pool("raice"), Next, Next,
            Teach(Lessons.Chips, 10), Numbered(8), Next, Next, Pool("bcolor"), Next,
            Teach(Lessons.Heavens), Next, Next, Next, Next, Next, Pool("regular"), Next, Next, Next, Next, Next, Next, Next, Next),
        Road(
            RockGate.All,
            Next, Next, Next, Teach(Lessons.Bombs), Next, Next, Next, Next, Pool("regular"), Next, Next, Next, Next, Next, Next, Next,
            Pool("pair"), Next, Next, Next, Next, Next, Next, Pool("bomb"), Next, Next, Next, Next, Next, Next),
        Road(
            CathedralQuarter.All,
            Next, Next, Teach(Lessons.Curtains), Next, Next, Next, Next, Pool("regular"), Next, Next, Next, Next, Next, Next, Next,
            Pool("bcolor"), Next, Next, Next, Next, Next, Next, Next, Next, Pool("raice"), Next, Next, Next, Next, Next, Next, Next),
        Road(
            SecretGarden.All,
            Next, Next, Teach(Lessons.Locks), Next, Next, Next, Next, Pool("suit"), Next, Next, Next, Next, Next, Next, Next,
            Pool("regular"), Next, Next, Next, Next, Next, Next, Next, Next, Pool("pair"), Next, Next, Next, Next, Next, Next, Next),
        Road(
            Harbour.All,
            Next, Next, Teach(Lessons.Surprises), Next, Next, Next, Next, Next, Pool("bsuit"), Next, Next, Next, Next, Next, Next, Next, Next,
            Pool("regular"), Next, Next, Next, Next, Next, Next, Next, Next, Pool("ice"), Next, Next, Next, Next, Next, Next, Next),
        Road(
            Balcony.All,
            Next, Next, Next, Next, Next, Next, Next, Next, Next, Pool("surprice"), Next, Next, Next, Next, Next, Next, Next, Next, Next,
            Pool("regular"), Next, Next, Next, Next, Next, Next, Next, Next, Next, Pool("bomb"), Next, Next, Next, Next),
    ];

    static Stop Next => new();

    static Stop Numbered(int number) => new() { Number = number };

    static Stop Teach(Lesson lesson, int number = 0) => new() { Lesson = lesson, Number = number };

    static Stop Pool(string type) => new() { PoolType = type };

    static Stop[] Road(Picture[] pictures, params Stop[] stops)
    {
        var next = 0;
        var road = stops.Select(s => s.Lesson is null && s.PoolType is null ? s with { Picture = pictures[next++] } : s).ToArray();
        return next == pictures.Length ? road : throw new PlanException($"Planning/Tour.cs: the place of \"{pictures[0].Name}\" has {pictures.Length} pictures, but {next} stops for them");
    }
}
