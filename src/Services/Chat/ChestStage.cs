namespace Mirelune.Services;

/// <summary>So many stars of the whole team, and everybody who gave some gets this. Items are called as in the game.</summary>
public sealed record ChestStage(int Stars, params (string Item, int Quantity)[] Rewards)
{
    public static readonly IReadOnlyList<ChestStage> Usual =
    [
        new(100, ("coins", 300), ("undo", 1)),
        new(300, ("coins", 600), ("wild", 1)),
        new(600, ("coins", 1200), ("wild", 1), ("free", 1)),
    ];
}
