namespace Mirelune.Workshop.Levels;

/// <summary>A level that teaches something: a small field, a hand card and the steps of the lesson.</summary>
public sealed record Lesson(string Name, CardType Hand, SuitType HandSuit, Action<Sketch> Draw, params Tip[] Tips)
{
    /// <summary>Ranks and suits of the first stock cards, from the top.</summary>
    public (CardType Face, SuitType Suit)[] Stock { get; init; } = [];

    /// <summary>The whole deal is laid out beforehand, so that the level can always be won.</summary>
    public bool Prepared { get; init; }
}
