/// <summary>Lays out small fields for tests: cards side by side unless they are told to lie on each other.</summary>
static class TestField
{
    /// <summary>
    /// Test levels must keep this id free, because HandTop and Takes tell cards apart by id alone.
    /// </summary>
    public const int HandId = 1000;

    /// <summary>
    /// The id sets the place, 200 apart: card 1 lies at x -700 and card 5 at 100.
    /// </summary>
    public static CellData Card(int id, CardType rank, SuitType suit = SuitType.heart, CardModifier modifier = CardModifier.none) =>
        new() { id = id, c = rank, s = suit, m = modifier, x = -900 + id * 200, y = 100 };

    /// <summary>A card right under another.</summary>
    public static CellData Under(CellData top, CellData card)
    {
        (card.x, card.y, card.d) = (top.x, top.y, top.d);
        // This changes top itself, so Under can stand beside top in the same Play call and the
        // list still sees the raised value.
        top.d++;
        return card;
    }

    /// <summary>
    /// A lower id gets a higher d and is drawn first: card 4 has 996 and comes before card 5 with
    /// 995.
    /// </summary>
    public static CellData Stock(int id, CardType rank, SuitType suit = SuitType.spades) =>
        new() { id = id, c = rank, s = suit, pl = StartCardPlace.add_deck, d = 1000 - id };

    public static GameFieldInfo Play(CardType hand, SuitType suit, params CellData[] cards) => Play(new(), hand, suit, cards);

    public static GameFieldInfo Play(GameFieldInfo.Config config, CardType hand, SuitType suit, params CellData[] cards)
    {
        // Written into the caller's own config, so a test cannot switch these three off.
        config.wild_enabled = config.undo_enabled = config.extra_enabled = true;
        config.perk_proportion_arr ??= [];
        var field = new GameFieldInfo(7);
        // An error that is only logged would go unseen; thrown, it fails the test.
        field.LogError = text => throw new InvalidOperationException(text);
        field.SetConfig(config);
        var top = new CellData { id = HandId, c = hand, s = suit, pl = StartCardPlace.hand, y = -672 };
        field.CreateField(new GameWrapData { carr = [.. cards, top] }, FieldMode.play);
        return field;
    }

    public static Cell Find(this GameFieldInfo field, int id) =>
        field.GetCard(id) ?? throw new InvalidOperationException($"card {id} is gone");

    public static int HandTop(this GameFieldInfo field) => field.GetUpHandCard()?.card_id ?? -1;

    /// <summary>Taps and tells whether the card went onto the hand.</summary>
    public static bool Takes(this GameFieldInfo field, int id)
    {
        field.OnCardTap(id);
        return field.HandTop() == id;
    }

    public static void Draw(this GameFieldInfo field) => field.OnCardTap(field.GetTopDeckCard()?.card_id ?? -1);
}
