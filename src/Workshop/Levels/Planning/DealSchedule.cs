namespace Mirelune.Workshop.Levels;

/// <summary>
/// How kindly the cards are dealt, one entry a started level: the share of the stock, in percent, that a good game
/// leaves over. It helps newcomers and is the same for all later levels. Their waves lie in the <see cref="Dial"/> of each
/// stop: here they would drift, since a player who loses starts more levels than there are stops.
/// </summary>
public static class DealSchedule
{
    /// <summary>After the last row the game deals one level without any kindness, so it must come late.</summary>
    const int Later = 300;

    public static readonly (int Luck, bool Again)[] Rows =
    [
        .. Once(8, 50), .. Once(4, 45), .. Once(6, 35), .. Once(6, 30),
        .. Enumerable.Repeat((25, true), Later),
    ];

    static IEnumerable<(int, bool)> Once(int levels, int luck) => Enumerable.Repeat((luck, false), levels);
}
