using System.Globalization;
using Mirelune.Stage;

namespace Mirelune.Workshop;

/// <summary>
/// Proves that every level can be won and lost: it is played many times without boosters, with the rewards of its place
/// and the deals that players get there.
/// </summary>
static class Difficulty
{
    const int UsualGames = 100;
    const int LeastWins = 50, MostWins = 98; // percent

    /// <summary>What a level of the pool or the event gets, which has no place of its own.</summary>
    static readonly CSVPlacementData NoPlace = new() { combo_len = "4,5", star_limit = 2 };

    sealed record Slot(string Place, int Level, CSVPlacementData Row, int[] Luck);

    sealed record Verdict(Slot Slot, bool IsLesson, int Field, int Deck, double Wins, double DeckLeft, double Stars)
    {
        public bool IsFair => IsLesson || Wins is >= LeastWins and <= MostWins;
    }

    /// <summary>One line a level; 1 when a level is too hard or too easy.</summary>
    public static int Run(string[] words)
    {
        var numbers = Words.Numbers(words);
        var games = Math.Max(1, numbers.FirstOrDefault(UsualGames));
        var levels = numbers.Skip(1).ToHashSet();

        using var quiet = new QuietLog();
        var verdicts = FindSlots().Where(s => levels.Count == 0 || levels.Contains(s.Level))
            .AsParallel().AsOrdered().WithExecutionMode(ParallelExecutionMode.ForceParallelism).Select(slot => Judge(slot, games)).ToList();
        foreach (var v in verdicts)
        {
            Console.WriteLine(string.Create(CultureInfo.InvariantCulture,
                $"{v.Slot.Place,-9} {LevelFile.GetLevelName(v.Slot.Level)} {v.Slot.Row.level_type,-26} cards {v.Field,2} stock {v.Deck,2} won {v.Wins,5:0.0} left {v.DeckLeft,4:0.0} stars {v.Stars,3:0.0}{(v.IsFair ? "" : v.Wins < LeastWins ? "  too hard" : "  too easy")}"));
        }

        if (verdicts.Count == 0) throw new UsageException("There is no such level.");

        var unfair = verdicts.Count(v => !v.IsFair);
        Console.WriteLine(string.Create(CultureInfo.InvariantCulture, $"{verdicts.Count} levels, won {verdicts.Average(v => v.Wins):0.0} of 100 games, {unfair} out of {LeastWins} to {MostWins}"));
        return unfair == 0 ? 0 : 1;
    }

    static List<Slot> FindSlots()
    {
        var tables = new LevelCheckHelper();
        var deals = tables.GetCSVData<CSVExtra>("Stage/Extra").ToLookup(row => row.cycle, row => row.fuu);
        int[] first = [.. deals[false]], later = [.. deals[true]];
        var stages = tables.GetCSVData<CSVStageData>("Stage/_Stages");
        var slots = new List<Slot>();
        for (var i = 0; i < stages.Length; i++)
        {
            // the first place is played with the deals that come only once
            slots.AddRange(tables.GetCSVData<CSVPlacementData>($"Stage/{stages[i].level_table}")
                .Where(row => row.level_name > 0)
                .Select(row => new Slot($"{i + 1}-{row.id:00}", row.level_name, row, i == 0 ? first : later)));
        }

        slots.AddRange(tables.GetTLELevelsData().SelectMany(row => new[] { row.level_name, row.level_name_tips })
            .Where(level => level > 0).Distinct()
            .Select(level => new Slot("event", level, new CSVPlacementData { combo_len = "", star_limit = 100 }, [0])));
        var placed = slots.Select(s => s.Level).ToHashSet();
        slots.AddRange(tables.GetLevelsData().Where(row => !placed.Contains(row.id)).Select(row => new Slot("pool", row.id, NoPlace, later)));
        return slots;
    }

    static Verdict Judge(Slot slot, int games)
    {
        if (!LevelFile.TryRead($"{App.Files.Content}/Levels/{LevelFile.GetLevelName(slot.Level)}.json", out var level, out var error)) throw new InvalidDataException(error);

        var trial = new LevelTrial((uint)slot.Level);
        var outcomes = Enumerable.Range(0, games).Select(i => trial.Play(level, Config(slot, slot.Luck[i % slot.Luck.Length]))).ToList();
        var won = outcomes.Where(o => o.Won).ToList();
        return new Verdict(
            slot,
            level.tarr.Length > 0,
            level.carr.Count(c => c.pl == StartCardPlace.field),
            level.carr.Count(c => c.pl == StartCardPlace.add_deck),
            won.Count * 100.0 / games,
            won.Select(o => o.DeckLeft).DefaultIfEmpty().Average(),
            won.Select(o => o.Stars).DefaultIfEmpty().Average());
    }

    static GameFieldInfo.Config Config(Slot slot, int luck)
    {
        var row = slot.Row;
        return new GameFieldInfo.Config
        {
            perk_proportion_arr = [],
            combo_enabled = true,
            jackpot_size = row.jackpot,
            coins_count = row.coins,
            chips_count = row.chips,
            plus_count = row.cardplus,
            wild_count = row.wild,
            star_limit = row.star_limit,
            combo_len = [.. row.combo_len.Split(',', StringSplitOptions.RemoveEmptyEntries)
                .Select(length => new GameFieldInfo.ComboInfoConfig { type = ComboType.star, card_count = int.Parse(length, CultureInfo.InvariantCulture) })],
            fuu = luck,
        };
    }
}
