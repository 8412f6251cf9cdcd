namespace Mirelune.Workshop.Levels;

/// <summary>One row of a location's placement table.</summary>
public sealed record Slot
{
    public int Id { get; init; }

    /// <summary>0: the next level of the type.</summary>
    public int Level { get; init; }

    public required string Type { get; init; }
    public required Dial Dial { get; init; }
    public int Jackpot { get; init; }
    public int Coins { get; init; }
    public int Chips { get; init; }
    public int Wild { get; init; }
    public int Crescents { get; init; }
}
