using System.Collections.Concurrent;

namespace Mirelune.Workshop;

/// <summary>Lets players without boosters play a level of the map, always with the same dice.</summary>
static class MapTrial
{
    /// <summary>So many packs of extra cards are tried, to see what they would have saved.</summary>
    const int Extras = 2;

    static readonly ConcurrentDictionary<int, GameWrapData> layouts = [];

    public static LevelTrial.Outcome[] Play(MapLevel level, int games, bool casual)
    {
        var trial = new LevelTrial((uint)(level.Number + level.Layouts[0]), casual);
        return [.. Enumerable.Range(0, games).Select(game => trial.Play(Layout(level.Layouts[game % level.Layouts.Length]), level.Config, Extras))];
    }

    static GameWrapData Layout(int number) => layouts.GetOrAdd(number, static number =>
        LevelFile.TryRead(Path.Combine(Repository.Content, "Levels", LevelFile.GetLevelName(number) + ".json"), out var level, out var error)
            ? level : throw new InvalidDataException(error));
}
