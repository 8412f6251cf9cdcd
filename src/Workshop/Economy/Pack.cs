using static Mirelune.Workshop.Curve;

namespace Mirelune.Workshop;

/// <summary>Coins and boosters that are sold together.</summary>
readonly record struct Pack(int Coins, int Free = 0, int Extra = 0, int Undo = 0, int Wild = 0, int Chips = 0)
{
    static readonly int[] counts = [1, 2, 3, 4, 5, 6, 8, 10, 12, 15, 20, 25, 30, 40, 50, 60, 80, 100];

    /// <summary>What a booster is worth, in entries.</summary>
    public const double FreeWorth = 1, ExtraWorth = .6, UndoWorth = .2, WildWorth = 1, ChipWorth = .2;

    /// <summary>Shares of the worth in tickets, extra cards, undos and wild cards; the rest is coins.</summary>
    static readonly Dictionary<string, (double Free, double Extra, double Undo, double Wild)> mixes = new()
    {
        ["start"] = (.25, .20, .03, .12),
        ["help"] = (.15, .30, .04, .16),
        ["wild"] = (.10, .15, .03, .37),
        ["coins"] = (.10, .10, .02, .08),
        ["even"] = (.20, .20, .03, .17),
    };

    public static Pack Fill(double worth, string mix, int entry, int step = 0)
    {
        var (free, extra, undo, wild) = mixes[mix];
        var pack = new Pack(0, Count(free, FreeWorth), Count(extra, ExtraWorth), Count(undo, UndoWorth), Count(wild, WildWorth));
        var rest = worth - pack.Worth(entry);
        return pack with { Coins = Nice(Math.Max(rest, .15 * worth) * entry, step) };

        int Count(double share, double each) => counts.MinBy(count => Math.Abs(count - worth * share / each));
    }

    public double Worth(int entry) =>
        (double)Coins / entry + Free * FreeWorth + Extra * ExtraWorth + Undo * UndoWorth + Wild * WildWorth + Chips * ChipWorth;

    /// <summary>«n % more» than plain coins for the price, reckoned at the dearest entry: so it is true everywhere.</summary>
    public int More(double usd) => Fives((Worth(Dearest) / PlainEntries(usd) - 1) * 100);

    /// <summary>«−n %» against what the contents cost as plain coins.</summary>
    public int Less(double usd) => Less(usd, Dearest);

    public int Less(double usd, int entry) => Fives((1 - usd / PlainPrice(Worth(entry))) * 100);

    /// <summary>The boosters as name and count, the best first, in so many places.</summary>
    public IEnumerable<object> Items(int places)
    {
        (string, int)[] all = [("wild", Wild), ("free", Free), ("extra", Extra), ("undo", Undo)];
        var given = all.Where(item => item.Item2 > 0).Concat(Enumerable.Repeat(("none", 0), places)).Take(places);
        return given.SelectMany(item => new object[] { item.Item1, item.Item2 });
    }

    static int Fives(double percent) => (int)(Math.Floor(percent / 5) * 5);
}
