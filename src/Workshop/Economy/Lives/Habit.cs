namespace Mirelune.Workshop;

/// <summary>How somebody plays.</summary>
/// <param name="Bet">Always this one, as soon as it is open and the purse can pay it.</param>
/// <param name="LevelsADay">Won ones.</param>
sealed record Habit(bool Casual, int Bet, int LevelsADay)
{
    /// <summary>Levels at which the bets open.</summary>
    const int BetX2 = 23, BetX4 = 27;

    public static readonly Habit[] All =
    [
        .. from casual in new[] { false, true } from bet in new[] { 1, 4 } from levels in new[] { 10, 20 } select new Habit(casual, bet, levels),
    ];

    public int BetAt(int level) => Math.Min(Bet, level >= BetX4 ? 4 : level >= BetX2 ? 2 : 1);

    public override string ToString() => $"{(Casual ? "casual" : "careful")} ×{Bet} {LevelsADay}/day";
}
