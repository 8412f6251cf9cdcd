namespace Mirelune.Workshop;

/// <summary>Many lives of each habit, from the first level to <see cref="LastLevel"/>.</summary>
sealed class Lives
{
    public const int LastLevel = 400;

    /// <summary>Of one habit: purses by life and level, and what became of them.</summary>
    public sealed record Group(Habit Habit, Life[] All, double[][] Purses)
    {
        /// <summary>Half of all players have more, in entries.</summary>
        public double Median(int level) => Share(level, .5);

        public double Share(int level, double share) => Lives.Share(Purses.Select(life => life[level - 1]), share);
    }

    readonly Dictionary<(int Level, bool Casual), LevelTrial.Outcome[]> games;
    readonly ILookup<bool, LevelTrial.Outcome[]> eventGames; // by casual, in their order

    public MapLevel[] Road { get; } = MapRoad.Walk(LastLevel);

    /// <param name="games">Games of each level from which the lives draw theirs.</param>
    public Lives(int games)
    {
        this.games = Play(Road, games).ToDictionary(played => (played.Level.Number, played.Casual), played => played.Games);
        eventGames = Play(MapTrial.GetEvent(Road[^1].Config), games).ToLookup(played => played.Casual, played => played.Games);
    }

    static (MapLevel Level, bool Casual, LevelTrial.Outcome[] Games)[] Play(MapLevel[] levels, int games) =>
    [
        .. (from level in levels from casual in new[] { false, true } select (level, casual))
            .AsParallel().AsOrdered().WithExecutionMode(ParallelExecutionMode.ForceParallelism)
            .Select(pair => (pair.level, pair.casual, MapTrial.Play(pair.level, games, pair.casual))),
    ];

    public LevelTrial.Outcome[] Games(MapLevel level, bool casual) => games[(level.Number, casual)];

    public Group Live(Habit habit, int count, Func<Feature[]> features)
    {
        var purses = new double[count][];
        LevelTrial.Outcome[][] fair = [.. eventGames[habit.Casual]];
        var lives = Enumerable.Range(0, count).AsParallel().AsOrdered().Select(seed =>
        {
            var life = new Life(habit, seed, features(), fair);
            purses[seed] = Array.ConvertAll(Road, level =>
            {
                life.Win(level, Games(level, habit.Casual));
                return life.Purse;
            });
            return life;
        });
        return new Group(habit, [.. lives], purses);
    }

    public static double Share(IEnumerable<double> values, double share)
    {
        double[] ordered = [.. values.Order()];
        return ordered[(int)(share * (ordered.Length - 1))];
    }
}
