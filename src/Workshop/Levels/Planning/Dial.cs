using System.Globalization;

namespace Mirelune.Workshop.Levels;

/// <summary>
/// How hard a stop is dealt. The combos fill the stars, and past their limit the deal holds cards back: short combos and
/// a low limit make a stop hard. Plus cards help most where the deal is tight.
/// </summary>
/// <param name="IsHard">The stop is meant to be lost now and then; the game needn't know.</param>
public sealed record Dial(int[] Combos, int Stars, int Plus = 0, bool IsHard = false)
{
    public static readonly Dial Lesson = new([3, 4], 2);

    /// <summary>
    /// The map's waves, one entry a stop: combos / star limit + plus cards, with ! for a hard stop and - for a lesson.
    /// Ten stops a line.
    /// </summary>
    static readonly string[] map =
    [
        """
        -          -          -          -          3,5/0      -          3,5/1      4,5/3      -          3,4/0
        3,4,5/0    -          3,5/0      -          3,4/2      3,3,4/1    3,4/1      -          3/1!       3,4/2
        3/1+1      3,4,5/0+1  3,3,4/1    3,4/1+1!
        """,
        """
        4,5/2      3/1+1      -          3,3,4/0    3/1+1      3/0        3,4/1      2,3/2+1!   3,4/0+1    3,5/1
        3,4/1+1    2,5,5/0!   3,4/1      -          3,4,5/0+1  3,4/1      3/0+1      2,3/2!     4,5/1      3/0+1
        3,4,5/0+1  4,5/2      3,3,3,4/0! 3,4/2      3,5/0      3,3,4/0+1  3,5/0+1    3,3,4/1+1!
        """,
        """
        3,4/1+1    3,4/0+1    -          3,4/0+1    2,4,4/1!   3,5/1      3/0+1      3,4/0+1    3/0!       -
        3,4/1      3,4/1      3/1+1      3,3,4/0+1  3/0!       -          3/0        3,5/0      3/0+1      3/0+1!
        4,5/3      3,3,4/1+1  3,4,5/0    3,5/0      2,3/1+1!   3,3,4/1+1  4,5/2      3,4/0+1    3,4/0      2,3/3+1!
        """,
        """
        3,3,4/1+1  3,4/0      3/0+1      -          4,5/1      3/0!       4,5,6/3+1  3,4/1      3,4/0+1    3,3,4/0
        3,3,4/0!   3/0+1      3,4/2+1    3,3,4/1    2,3/2+2!   4,5/2      3,4/0      3,4/0+1    3,3,3,4/0! 4,5/3
        3/1+1      3,3,4/0    3,3,4/0    3,3,4/1+1  3,3,4/0!   3,3,4/1    3/0+1      3,4/2      3,3,4/0    3,4/1!
        """,
        """
        3,5/0      3/1+1      -          4,5,6/3    3/1+1      3,3,4/1!   4,5,6/3    3,4/0+1    3,5/1      3,4,5/0
        3,5/0+1    2,4/0+1!   3,4/1      4,5/1      3,4/0      3,3,4/1    3,3,3,4/0! 3,4/1+1    4,5,6/3    3,5/0+1
        3,4/1      3,4,5/0!   3,5/0+1    4,5/2+1    3,5/0      3,3,4/0+1  3,3,4/0!   4,5/2      3,3,4/0+1  3,4/1+1
        3,4,5/0    2,4/3!
        """,
        """
        3/1+1      3,5/0      -          3/0+1      2,3/3+1    3,3,4/1!   3/1        3,4/2      3,3,4/0    3,5/0+1
        3,5/0+1    3,3,4/0+1! 3,5/0+1    4,5/1      3,5/1      3/0+1      3,3,4/1+1  3,3,3,3,3,4/0! 4,5/2      3,4/1
        3,4/2      2,4/1+1!   3,4/2+1    4,5/3      3/0+1      3,4,5/0    3/0+1!     3/0+1      3,5/0+1    4,5/2
        3,4/0+1    3/1+1!
        """,
        """
        3,4,5/0    3,5/1      -          2,4/1+1!   3,4/2      3,3,4/0+1  3,3,4/0    3,4,5/0    3,4/0+1    3/0!
        3,5/1      3,3,4/1+1  3,5/1      3,5/0!     3,4,5/0+1  3/0+1      3,3,4/1    3/0+1      3/0!       4,5/2
        3/0+1      3/1+1      3,4/1      3/0!       3,3,4/0+1  3,3,4/0    3,4,5/0    3,4/0!     3,5/1      3,4/0+1
        3/1        3,4/0      3,4/0      3,4/2!
        """,
        """
        3,4/2      3/1+1      3/1+1      3/0!       4,5/3+1    3,4/0      4,5/2      3/0+1      2,4/2+1!   3,3,4/1
        3,4/1+1    3/0        3,5/1      3,3,5/0!   3,3,4/0+1  3,4/1      3,3,4/0+1  3,4,5/0    3/1!       3,4/1+1
        3,5/0+1    3,5/1      3,5/1      3,3,3,4/0! 3,4/1      3,4/0      3,3,4/1+1  3,4/0      2,4/2!     4,5/3
        3,4/0      3,4,5/0+1  3,4/0+1    2,4/3!
        """,
    ];

    static readonly Dial[][] dials = Array.ConvertAll(map, Read);

    /// <summary>The rungs that a new stop can choose from, from easy to hard. Plus cards are for stops where none fits.</summary>
    public static readonly Dial[] Ladder = Read(
        """
        4,5,6/3  4,5/3  4,5/2  4,5/1  3,5/1  3,4/2  3,4/1  3,4,5/0  3,5/0  3,3,4/1  3,4/0  3/1  3,3,4/0  3/0
        2,4,5/2  2,4/3  2,4/2  2,3,4/3  2,4/1  2,3/3  2,3/2  2,3/1
        """);

    /// <summary>One dial for each stop of a location.</summary>
    public static Dial[] Of(int location)
    {
        var (road, own) = (Tour.Locations[location], dials[location]);
        for (var stop = 0; stop < Math.Max(road.Length, own.Length); stop++)
        {
            if (stop >= road.Length || stop >= own.Length || own[stop] == Lesson != road[stop].Lesson is not null)
            {
                throw new PlanException($"Planning/Dial.cs: the dials of place {location + 1} don't fit its road in Planning/Tour.cs from stop {stop + 1} on. Each stop has one, a lesson's is -.");
            }
        }

        return own;
    }

    /// <summary>Is the stop meant to be lost now and then?</summary>
    public static bool IsHardStop((int Location, int Stop) slot) => slot.Stop > 0 && dials[slot.Location][slot.Stop - 1].IsHard;

    public static Dial[] Read(string entries) => [.. entries.Split((char[]?)null, StringSplitOptions.RemoveEmptyEntries).Select(ReadOne)];

    static Dial ReadOne(string entry)
    {
        if (entry == "-") return Lesson;

        var parts = entry.TrimEnd('!').Split('/', '+');
        return new Dial([.. parts[0].Split(',').Select(Number)], Number(parts[1]), parts.Length > 2 ? Number(parts[2]) : 0, entry.EndsWith('!'));
    }

    public override string ToString() => $"{string.Join(',', Combos)}/{Stars}{(Plus > 0 ? $"+{Plus}" : "")}{(IsHard ? "!" : "")}";

    static int Number(string text) => int.Parse(text, CultureInfo.InvariantCulture);
}
