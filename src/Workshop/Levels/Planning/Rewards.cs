namespace Mirelune.Workshop.Levels;

/// <summary>
/// The rhythm of the rewards. A location runs in waves of six stops: a calm one, three fuller ones, a rich one and
/// a breather; its last stop is the feast. No reward card appears before the player has met its kind.
/// </summary>
public static class Rewards
{
    const int Wave = 6;
    const int WaveStart = 2;

    static readonly (int Location, int Stop) FirstCrescent = (0, 3);
    static readonly (int Location, int Stop) FirstWild = (0, 6);
    static readonly (int Location, int Stop) FirstJackpot = (0, 9);
    static readonly (int Location, int Stop) FirstPlus = (0, 17);
    static readonly (int Location, int Stop) FirstChips = (2, 11);

    public static Slot Plan(int location, int stop, int stops, Slot slot)
    {
        var planned = stop == stops - 1 ? Feast(slot) : ((stop + location + WaveStart) % Wave) switch
        {
            0 => slot with { Combos = [4, 5], Stars = 2, Coins = 2 },
            1 => slot with { Combos = [3, 5], Stars = 2, Coins = 1, Plus = 1 },
            2 => slot with { Combos = [4, 6], Stars = 2, Jackpot = 1, Coins = 2, Chips = 1 },
            3 => slot with { Combos = [4, 5], Stars = 3, Coins = 3, Wild = 1 },
            4 => slot with { Combos = [4, 5, 6], Stars = 3, Jackpot = 2, Coins = 3, Plus = 1 },
            _ => slot with { Combos = [3, 4], Stars = 2, Coins = 1, Chips = 1, Plus = 1 },
        };
        bool Since((int, int) first) => (location, stop).CompareTo(first) >= 0;
        return planned with
        {
            Crescents = !Since(FirstCrescent) ? 0 : stop == stops - 1 ? 2 : 1,
            Wild = Since(FirstWild) ? planned.Wild : 0,
            Jackpot = Since(FirstJackpot) ? planned.Jackpot : 0,
            Plus = Since(FirstPlus) ? planned.Plus : 0,
            Chips = Since(FirstChips) ? planned.Chips : 0,
        };
    }

    /// <summary>Lessons bring their own cards; the road adds only the combo row and the crescent.</summary>
    public static Slot PlanLesson(int location, int stop, Slot slot) => slot with
    {
        Combos = [3, 4],
        Stars = 2,
        Crescents = (location, stop).CompareTo(FirstCrescent) >= 0 ? 1 : 0,
    };

    static Slot Feast(Slot slot) =>
        slot with { Combos = [3, 4], Stars = 3, Jackpot = 3, Coins = 4, Chips = 2, Plus = 1, Wild = 1 };
}
