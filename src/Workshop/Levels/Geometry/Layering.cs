namespace Mirelune.Workshop.Levels;

/// <summary>Which card lies on which, worked out once for a layout.</summary>
public sealed class Layering
{
    readonly int[][] above;

    public Layering(IReadOnlyList<Card> field)
    {
        var shapes = field.Select(c => new CardShape(c)).ToArray();
        above = new int[field.Count][];
        for (var i = 0; i < field.Count; i++)
        {
            above[i] = [.. Enumerable.Range(0, field.Count)
                .Where(j => j != i && field[j].Depth >= field[i].Depth && shapes[i].Overlap(shapes[j]) >= 0)];
        }
    }

    /// <summary>Whether everything that lies on the card has left.</summary>
    public bool IsFree(int card, Func<int, bool> hasLeft) => Array.TrueForAll(above[card], other => hasLeft(other));
}
