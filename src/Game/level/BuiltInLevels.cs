/// <summary>Levels built into the program: reserves for a file that can't be read, and the first lessons.</summary>
public static class BuiltInLevels
{
    const int ReserveCount = 5;

    /// <summary>One of the reserve levels, chosen at random.</summary>
    public static GameWrapData GetReserve(Random random) => Read($"reserve_{random.Next(ReserveCount) + 1}");

    /// <summary>Lesson 1 or 2.</summary>
    public static GameWrapData GetTutorial(int number) => Read($"tutorial_{number}");

    static GameWrapData Read(string name)
    {
        using var stream = typeof(BuiltInLevels).Assembly.GetManifestResourceStream($"{name}.json")
            ?? throw new ArgumentException($"there is no built-in level {name}", nameof(name));
        using var reader = new StreamReader(stream);
        var level = new GameWrapData();
        level.FromJson(reader.ReadToEnd());
        return level;
    }
}
