namespace Mirelune.Workshop;

/// <summary>
/// The one measure of the economy: an entry, the price of playing a level once. It grows along the map, and all amounts
/// follow it, so a coin buys the same play everywhere.
/// </summary>
static class Curve
{
    /// <summary>
    /// The entry that counts for a whole place. It rises fast enough to use up what was saved in earlier places: a player who always makes the
    /// highest bet would otherwise have more coins than he can spend.
    /// </summary>
    public static readonly int[] OfPlace = [350, 450, 550, 650, 800, 1000, 1300, 1750];

    /// <summary>After the last place of the map the entry goes on rising, every <see cref="LevelsOfAStep"/> levels.</summary>
    static readonly int[] behindTheMap = [2250, 2900, 3700, 4700];
    const int LevelsOfAStep = 40;

    /// <summary>From a player level on, an entry costs so many coins. The last step lasts for ever.</summary>
    public static readonly (int Level, int Entry)[] Steps = CreateSteps();

    public static int Dearest => Steps[^1].Entry;

    /// <summary>Entries that plain coins give for a price in dollars: more for those who buy more at once.</summary>
    static readonly (double Usd, double Entries)[] plain =
    [
        (.49, 1.9), (.99, 4), (1.99, 8.5), (2.99, 13.2), (4.99, 23), (6.99, 33.5), (8.99, 44.5), (9.99, 50), (10.99, 55.5),
        (12.99, 67), (14.99, 80), (15.99, 86.5), (19.99, 115), (22.99, 134), (34.99, 210), (43.99, 270),
    ];

    public static double PlainEntries(double usd)
    {
        for (var i = 0; i + 1 < plain.Length; i++)
        {
            var ((a, x), (b, y)) = (plain[i], plain[i + 1]);
            if (a <= usd && usd <= b) return x + (y - x) * (usd - a) / (b - a);
        }
        throw new ArgumentOutOfRangeException(nameof(usd), $"nothing is sold for {usd} dollars");
    }

    /// <summary>What plain coins of this worth would cost.</summary>
    public static double PlainPrice(double entries)
    {
        var (low, high) = (plain[0].Usd, plain[^1].Usd);
        if (entries >= plain[^1].Entries) return high * entries / plain[^1].Entries;
        for (var i = 0; i < 50; i++)
        {
            var middle = (low + high) / 2;
            if (PlainEntries(middle) < entries) low = middle;
            else high = middle;
        }
        return low;
    }

    /// <summary>An amount that reads well: whole fives, tens, hundreds, at most 4 % off.</summary>
    public static int Nice(double amount, int step = 0)
    {
        if (amount <= 0) return 0;
        if (step == 0) step = new[] { 1000, 500, 250, 100, 50, 25, 10, 5, 1 }.First(step => step <= Math.Max(1, amount * .08));
        return (int)Math.Max(step, Math.Round(amount / step) * step);
    }

    static (int, int)[] CreateSteps()
    {
        var steps = new List<(int, int)> { (1, 250), (10, 350) };
        var level = 1;
        var places = TableFile.Get("Tables/Stage/_Stages").Column("level_table").ToArray();
        for (var place = 0; place < places.Length; place++)
        {
            if (place > 0) steps.Add((level, OfPlace[place]));
            level += TableFile.Get("Tables/Stage/" + places[place]).Rows.Length;
        }
        return [.. steps, .. behindTheMap.Select((entry, step) => (level + step * LevelsOfAStep, entry))];
    }
}
