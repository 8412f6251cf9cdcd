namespace Mirelune.Workshop.Levels;

/// <summary>A finished level: everything that its file holds.</summary>
public sealed record Level(int Number, string Name, IReadOnlyList<Card> Cards, IReadOnlyList<PlacedTip> Tips)
{
    public IEnumerable<Card> Field => Cards.Where(c => c.Place == StartCardPlace.field);

    public bool IsLesson => Tips.Count > 0;
}

/// <summary>A tip whose cards are known by their ids.</summary>
public sealed record PlacedTip(Tip Tip, IReadOnlyList<int> CardIds);
