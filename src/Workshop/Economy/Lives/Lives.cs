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

    public MapLevel[] Road { get; } = MapRoad.Walk(LastLevel);

    /// <param name="games">Games of each level from which the lives draw theirs.</param>
    public Lives(int games) => this.games = (from level in Road from casual in new[] { false, true } select (level, casual))
        .AsParallel().WithExecutionMode(ParallelExecutionMode.ForceParallelism)
        .Select(pair => (pair, MapTrial.Play(pair.level, games, pair.casual)))
        .ToDictionary(played => (played.pair.level.Number, played.pair.casual), played => played.Item2);

    public LevelTrial.Outcome[] Games(MapLevel level, bool casual) => games[(level.Number, casual)];

    public Group Live(Habit habit, int count, Func<Feature[]> features)
    {
        var purses = new double[count][];
        var lives = Enumerable.Range(0, count).AsParallel().AsOrdered().Select(seed =>
        {
            var life = new Life(habit, seed, features());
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
