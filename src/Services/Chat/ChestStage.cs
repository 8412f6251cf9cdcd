namespace Mirelune.Services;

/// <summary>Once a team has collected this many stars, everybody who gave some gets the rewards. Items have the game's names.</summary>
public sealed record ChestStage(int Stars, params (string Item, int Quantity)[] Rewards)
{
    public static readonly IReadOnlyList<ChestStage> Usual =
    [
        new(100, ("coins", 300), ("undo", 1)),
        new(300, ("coins", 600), ("wild", 1)),
        new(600, ("coins", 1200), ("wild", 1), ("free", 1)),
    ];
}
