namespace Mirelune.Workshop.Levels;

/// <summary>The hand card and the stock that belong to a field.</summary>
public static class Stock
{
    const double FirstGap = 1.25;
    const double FanStep = .1;
    const int LastSlot = 20;

    /// <summary>Six stock cards for ten field cards, more for ice, fewer for suit cards.</summary>
    public static int Size(IReadOnlyCollection<Card> field)
    {
        int With(CardModifier m) => field.Count(c => c.Modifier == m);
        return With(CardModifier.ice)
            + (field.Count * 6 + 9) / 10
            + (With(CardModifier.color_ice_black) + 1) / 2
            + (With(CardModifier.color_ice_red) + 1) / 2
            + (With(CardModifier.color_ice) + 3) / 4
            - field.Count(c => c.Face == CardType.suit);
    }

    /// <summary>Adds the hand card and, from the top card down, the stock.</summary>
    public static List<Card> Deal(List<Card> field)
    {
        var id = field.Max(c => c.Id) + 1;
        var cards = new List<Card>(field)
        {
            new() { Id = id, Place = StartCardPlace.hand, X = FieldArea.HandX, Y = FieldArea.HandY },
        };
        var count = Size(field);
        for (var slot = 0; slot < count; slot++)
        {
            cards.Add(new Card
            {
                Id = ++id,
                Place = StartCardPlace.add_deck,
                X = -CardShape.Width * (FirstGap + FanStep * Math.Min(slot, LastSlot)),
                Y = FieldArea.HandY,
                Depth = LastSlot + 1 - slot,
            });
        }

        return cards;
    }
}
