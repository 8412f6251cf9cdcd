namespace Mirelune.Services;

/// <summary>Contests run from Monday to Saturday, UTC. Each week has a chest and a tournament.</summary>
readonly record struct Week(long Number)
{
    public const long Day = 24 * 60 * 60;

    const long FirstMonday = 4 * Day; // 5 January 1970

    public static Week At(long time) => new((time - FirstMonday) / (7 * Day));

    public static Week Of(long contest) => new(contest / 2);

    public long Begin => FirstMonday + Number * 7 * Day;

    public long End => Begin + 6 * Day;

    public long Chest => Number * 2;

    public long Tournament => Number * 2 + 1;

    public bool RunsAt(long time) => time >= Begin && time < End;

    public Contest[] Contests => [new(Chest, "Team chest", ContestType.Chest, Begin, End), new(Tournament, "Team tournament", ContestType.Groupment, Begin, End)];
}
