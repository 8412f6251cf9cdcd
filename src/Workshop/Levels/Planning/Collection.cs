namespace Mirelune.Workshop.Levels;

/// <summary>
/// All levels with their numbers, and the tables that belong to them. Numbers: location times 100 plus the stop;
/// the common pool has the low ones, so that the game's rotation by type meets it first; the event has 901 and up.
/// Some numbers have a meaning in the game itself, those stand in the tour.
/// </summary>
public sealed class Collection
{
    const int FirstEventNumber = 901;

    /// <summary>The same event levels again, with a word about their new mechanic.</summary>
    const int FirstExplainedNumber = 951;

    /// <summary>Low numbers that are not taken by lessons.</summary>
    static readonly int[] poolNumbers = [5, 7, .. Enumerable.Range(11, MinorArcana.All.Length - 2)];

    public SortedDictionary<int, Level> Levels { get; } = [];

    /// <summary>The levels as the game reads them.</summary>
    public SortedDictionary<int, GameWrapData> Records { get; } = [];

    /// <summary>What the game's tools say about each level.</summary>
    readonly Dictionary<int, string> types = [];

    public List<List<Slot>> Locations { get; } = [];

    public List<EventSlot> Event { get; } = [];

    public Collection()
    {
        foreach (var (number, picture) in poolNumbers.Zip(MinorArcana.All))
        {
            Add(Draw(number, picture));
        }

        for (var location = 0; location < Tour.Locations.Length; location++)
        {
            var (stops, dials) = (Tour.Locations[location], Dial.Of(location));
            Locations.Add([.. stops.Select((stop, i) => Place(location, i, stops.Length, stop, dials[i]))]);
        }

        for (var i = 0; i < MajorArcana.All.Length; i++)
        {
            var level = Draw(FirstEventNumber + i, MajorArcana.All[i]);
            Add(level, isEvent: true);
            string? news = EventPlan.News(types[level.Number], Event);
            var explained = news is null ? 0 : FirstExplainedNumber + i;
            if (news is not null) Add(level with { Number = explained, Tips = EventPlan.Explain(news) });
            Event.Add(new EventSlot(i + 1, level.Number, explained, types[level.Number]));
        }
    }

    static Level Draw(int number, Picture picture)
    {
        var sketch = new Sketch();
        picture.Draw(sketch);
        return new Level(number, picture.Name, Stock.Deal(sketch.Finish()), []);
    }

    Slot Place(int location, int index, int stops, Stop stop, Dial dial)
    {
        var slot = new Slot { Id = index + 1, Type = stop.PoolType ?? "", Dial = dial };
        if (stop.PoolType is null)
        {
            var number = stop.Number > 0 ? stop.Number : (location + 1) * 100 + index + 1;
            Add(stop.Lesson is null ? Draw(number, stop.Picture!) : LessonBuilder.Build(number, stop.Lesson));
            var type = types[number];
            slot = slot with { Level = number, Type = stop.Lesson is null && type.StartsWith("tutorial") ? "regular" : type };
        }

        return Rewards.Plan(location, index, stops, slot);
    }

    void Add(Level level, bool isEvent = false)
    {
        var record = LevelRecord.Of(level);
        var type = LevelCheckHelper.GetLevelsTotalData(level.Number, record).field_info;
        Levels.Add(level.Number, level);
        Records.Add(level.Number, record);
        types.Add(level.Number, isEvent ? $"{TLEType.tle}_{type}" : type);
    }
}

/// <summary>One row of the event's level table; <c>Explained</c> is played by those who do not know the level's mechanic yet.</summary>
public sealed record EventSlot(int Id, int Level, int Explained, string Type);
