/*
 * Estimates by repeated spins what a slot machine chip is worth. Report goes through chip kinds,
 * bets and price rows, Measure averages many spins for one such combination, and Spin pays for and
 * makes a single one. Purse and machine work on the same records, which last for one whole
 * measurement.
 */
using Korva.Utilites;

namespace Mirelune.Workshop;

/// <summary>Spins of the game's own slot machine, by its own table.</summary>
sealed class SlotTrial
{
    const int Spins = 100_000, MostBet = 3;

    readonly Purse purse;
    readonly SlotBook machine;

    public SlotTrial()
    {
        var records = new PlayerTables();
        purse = new(records, static _ => { });
        machine = new(records, Tables.Game, purse);
    }

    public SlotSpin Spin(CSVStageLevelData prices, int bet = 1, PlayerItemType chips = PlayerItemType.chips)
    {
        // Exactly the bet is paid in before each spin. The kind of chip goes only into the purse
        // and is not passed to TrySpin.
        purse.Add(chips, bet);
        return machine.TrySpin(bet, prices, out var spin) ? spin : throw new InvalidOperationException("The machine took no chips.");
    }

    /// <summary>What a chip brings on average, in entries, and how many spins of a hundred win.</summary>
    public static (double Worth, double Wins) Measure(CSVStageLevelData prices, int bet, PlayerItemType chips, int spins = Spins)
    {
        var (trial, worth, wins) = (new SlotTrial(), 0d, 0);
        for (var i = 0; i < spins; i++)
        {
            var spin = trial.Spin(prices, bet, chips);
            worth += Pack.Of(spin.Item, spin.Count).Worth(prices.cost_level);
            wins += spin.Count > 0 ? 1 : 0;
        }
        // Divided by the bet as well, to get the worth of one chip: 120 entries from 200 spins at
        // bet 3 make .2.
        return (worth / spins / bet, 100d * wins / spins);
    }

    public static int Report(string[] words)
    {
        if (words is not []) throw new UsageException("economy slots takes no arguments.");

        var levels = Tables.Rows<CSVStageLevelData>();
        Console.WriteLine($"what a chip brings in {Spins:N0} spins, in entries; it is sold for {Pack.ChipWorth}");
        foreach (var chips in new[] { PlayerItemType.chips, PlayerItemType.chips_premium })
            for (var bet = 1; bet <= MostBet; bet++)
            {
                var places = levels.Select(prices => Measure(prices, bet, chips)).ToArray();
                // Worth is printed for each price row, but the share of wins comes from the first
                // row only.
                Console.WriteLine($"{chips,-14} bet {bet}: {string.Join(' ', places.Select(place => $"{place.Worth:0.00}"))}, {places[0].Wins:0} % of the spins win");
            }
        return 0;
    }
}
