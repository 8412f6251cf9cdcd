namespace Mirelune.Workshop.Levels;

/// <summary>
/// The rhythm of the rewards. A location runs in waves of six stops: a calm one, three fuller ones, a rich one and
/// a breather; its last stop is the feast. No reward card appears before the player has met its kind. How hard a stop
/// is has a rhythm of its own, see <see cref="Dial"/>.
/// </summary>
public static class Rewards
{
    const int Wave = 6;
    const int WaveStart = 2;

    static readonly (int Location, int Stop) firstCrescent = (0, 3);
    static readonly (int Location, int Stop) firstWild = (0, 6);
    static readonly (int Location, int Stop) firstJackpot = (0, 9);
    static readonly (int Location, int Stop) firstChips = (2, 11);

    public static Slot Plan(int location, int stop, int stops, Slot slot)
    {
        if (slot.Dial == Dial.Lesson) return slot with { Crescents = Since(firstCrescent) ? 1 : 0 }; // lessons bring their own cards

        var last = stop == stops - 1;
        var planned = last ? slot with { Jackpot = 3, Coins = 4, Chips = 2, Wild = 1 } : ((stop + location + WaveStart) % Wave) switch
        {
            0 => slot with { Coins = 2 },
            1 => slot with { Coins = 1 },
            2 => slot with { Jackpot = 1, Coins = 2, Chips = 1 },
            3 => slot with { Coins = 3, Wild = 1 },
            4 => slot with { Jackpot = 2, Coins = 3 },
            _ => slot with { Coins = 1, Chips = 1 },
        };
        return planned with
        {
            Crescents = !Since(firstCrescent) ? 0 : last ? 2 : 1,
            Wild = Since(firstWild) ? planned.Wild : 0,
            Jackpot = Since(firstJackpot) ? planned.Jackpot : 0,
            Chips = Since(firstChips) ? planned.Chips : 0,
        };

        bool Since((int, int) first) => (location, stop).CompareTo(first) >= 0;
    }
}
