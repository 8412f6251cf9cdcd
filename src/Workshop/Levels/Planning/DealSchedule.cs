namespace Mirelune.Workshop.Levels;

/// <summary>
/// How kindly the cards are dealt, one entry a started level. A number from 15 up is the share of the stock, in
/// percent, that a good game leaves over; 0 is a tight deal, which about half of all players win without help.
/// No deal ever holds cards back until extra cards are bought.
/// </summary>
public static class DealSchedule
{
    const int Tight = 0;

    public static readonly (int Luck, bool Again)[] Rows =
    [
        .. Once(50, 50, 49, 49, 49, 45, 45, 40, 45, 40, 40, Tight, 45, 40, 35, 40, 30, Tight, 45, 35, 40, 30, 45, 35),
        .. Always(40, 30, 35, Tight, 45, 25, 35, 40, Tight, 45, 30, 20, 40, Tight, 35, 45, 25, Tight, 40, 30),
    ];

    static IEnumerable<(int, bool)> Once(params int[] luck) => luck.Select(l => (l, false));

    static IEnumerable<(int, bool)> Always(params int[] luck) => luck.Select(l => (l, true));
}
