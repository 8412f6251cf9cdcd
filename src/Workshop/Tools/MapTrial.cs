using System.Collections.Concurrent;

namespace Mirelune.Workshop;

/// <summary>Lets players without boosters play a level of the map, always with the same dice.</summary>
static class MapTrial
{
    /// <summary>How many packs of extra cards are tried, to see what they would have saved.</summary>
    const int Extras = 2;

    static readonly ConcurrentDictionary<int, GameWrapData> layouts = [];

    public static LevelTrial.Outcome[] Play(MapLevel level, int games, bool casual)
    {
        var trial = new LevelTrial((uint)(level.Number + level.Layouts[0]), casual);
        return [.. Enumerable.Range(0, games).Select(game => trial.Play(Layout(level.Layouts[game % level.Layouts.Length]), level.Config, Extras))];
    }

    /// <summary>The event's levels: always dealt tight, with nothing laid on their cards.</summary>
    /// <param name="prices">Of any level of the map.</param>
    public static MapLevel[] GetEvent(GameFieldInfo.Config prices)
    {
        var fair = new GameFieldInfo.Config
        {
            perk_proportion_arr = [], combo_enabled = true, star_limit = 100,
            coins_card = prices.coins_card, coins_add_card = prices.coins_add_card,
            coins_deck_card = prices.coins_deck_card, coins_deck_card_add = prices.coins_deck_card_add,
        };
        return Array.ConvertAll(new LevelCheckHelper().GetTLELevelsData(), row =>
            new MapLevel(row.id, 0, default, new() { level_num = row.level_name, level_type = row.level_type }, new(), fair, [row.level_name]));
    }

    static GameWrapData Layout(int number) => layouts.GetOrAdd(number, static number =>
        LevelFile.TryRead(Path.Combine(Repository.Content, "Levels", LevelFile.GetLevelName(number) + ".json"), out var level, out var error)
            ? level : throw new InvalidDataException(error));
}
