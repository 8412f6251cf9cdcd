/// <summary>Random levels with everything in them that a level can have, thrown together without sense.</summary>
static class WildField
{
    /// <summary>
    /// This includes none, so a card that draws from the list may still end up without a modifier.
    /// </summary>
    static readonly CardModifier[] modifiers = Enum.GetValues<CardModifier>();
    static readonly CardType[] specials = [CardType.wild, CardType.jackpot_2, CardType.plus_3, CardType.sun, CardType.moon, CardType.suit];

    /// <summary>
    /// All chance comes from dice, so the order of its calls is part of the level: one call more or
    /// less changes what a seed gives.
    /// </summary>
    public static GameFieldInfo Create(Random dice)
    {
        var cards = new List<CellData>();
        // As d equals id, a later card lies above the earlier ones that it overlaps.
        for (var id = 1; id <= 30; id++)
        {
            var card = new CellData
            {
                id = id, d = id, x = dice.Next(-600, 600), y = dice.Next(-200, 300), a = dice.Next(-4, 5) * 10,
                ch = dice.Next(5) == 0 ? CardChanger.surprice : CardChanger.none,
            };
            // A card gets a modifier or a special kind, never both. One in three draws a modifier;
            // of the rest, one in four with an id below 20 becomes special.
            if (dice.Next(3) == 0) card.m = modifiers[dice.Next(modifiers.Length)];
            else if (id < 20 && dice.Next(4) == 0) card.c = specials[dice.Next(specials.Length)];
            if (card.c == CardType.suit) card.s = Suit();
            if (card.m == CardModifier.bsuit) (card.ms, card.ms1, card.ms2, card.ms3) = (Suit(), Suit(), Suit(), Suit());
            cards.Add(card);
        }
        // special cards act when they are uncovered: in the open they would lie there for ever
        foreach (var card in cards)
            if (!cards.Exists(above => above.d > card.d && Math.Abs(above.x - card.x) < 80 && Math.Abs(above.y - card.y) < 120)) card.c = CardType.none;
        // Ids go on from 30 to stay unique, and neither rank nor suit is given.
        for (var id = 31; id <= 50; id++) cards.Add(TestField.Stock(id, CardType.none, SuitType.none));

        var config = new GameFieldInfo.Config
        {
            combo_enabled = true,
            combo_len =
            [
                new() { type = ComboType.star, card_count = 2 }, new() { type = ComboType.add_card_2, card_count = 1 },
                new() { type = ComboType.add_wild_card, card_count = 2 }, new() { type = ComboType.add_jackpot, card_count = 1 },
            ],
        };
        // About a third of the levels have only the star combo, the rest the list of four.
        if (dice.Next(3) == 0) config.combo_len = [new() { type = ComboType.star, card_count = 2 }];
        return TestField.Play(config, CardType.none, SuitType.none, [.. cards]);

        // The upper end is exclusive, so this gives 1 to 4 and never 0.
        SuitType Suit() => (SuitType)dice.Next(1, 5);
    }

    /// <summary>The little that the level on screen does to the rules: it hands out the cards of a plus card.</summary>
    public static void PlayShows(GameFieldInfo field)
    {
        // Loops over a copy, because RemoveView changes the table on the way.
        foreach (var show in field.AddViewTable<ShowPlusCardView>().Items.ToArray())
        {
            // The cards are handed over before the record goes, since it is the record that holds
            // them.
            field.AddDecCard(show.field_card_id, show.create_card_arr, CardType.none, 0);
            field.RemoveView(show);
        }
        field.ClearViewTable<ShowWildCardView>();
        field.ClearViewTable<ShowJackpotCardView>();
        field.ClearViewTable<AddComboDeckCardView>();
        field.ClearViewTable<ExtraAddMoveCardView>();
    }
}
