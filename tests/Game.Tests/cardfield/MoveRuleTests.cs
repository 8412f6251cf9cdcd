/*
 * Pins down which card may go on the hand, what a refused tap does, and which moves count for
 * quests. The two theories lay one card against one hand card: the first expects the card to be
 * taken, the second expects only its ice to break. The remaining tests deal small fields for
 * covered cards, curtains, the stock and quest counting. A refused card shows up as an
 * EmptyMoveView under its id, or as no view at all.
 */
using static CardModifier;
using static CardType;
using static SuitType;

public class MoveRuleTests
{
    const CardModifier Plain = CardModifier.none;

    /// <summary>
    /// Ranks form a ring, so king and ace are neighbours. Equal ranks do not fit, and a shared suit
    /// helps only if one of the two is a suit card: the 2 of spades is refused on the king of
    /// spades. A wild card on the hand takes both kinds.
    /// </summary>
    [Theory]
    [InlineData(c_k, spades, c_a, heart, Plain, true)]
    [InlineData(c_k, spades, c_q, heart, Plain, true)]
    [InlineData(c_k, spades, c_2, spades, Plain, false)]
    [InlineData(c_a, spades, c_2, heart, Plain, true)]
    [InlineData(c_a, spades, c_k, heart, Plain, true)]
    [InlineData(c_5, spades, c_5, heart, Plain, false)]
    [InlineData(c_5, spades, c_6, heart, coins, true)]
    [InlineData(CardType.wild, SuitType.none, c_9, heart, Plain, true)]
    [InlineData(CardType.wild, SuitType.none, CardType.suit, heart, Plain, true)]
    [InlineData(c_5, clubs, CardType.suit, clubs, Plain, true)]
    [InlineData(c_5, clubs, CardType.suit, spades, Plain, false)]
    [InlineData(CardType.suit, clubs, c_6, clubs, Plain, true)]
    [InlineData(CardType.suit, clubs, c_6, heart, Plain, false)]
    public void A_card_follows_its_neighbours_in_the_ring_and_suits_count_for_suit_cards_only(
        CardType hand, SuitType handSuit, CardType card, SuitType suit, CardModifier modifier, bool taken)
    {
        // The 9 keeps the field from being empty once card 1 is taken.
        var field = TestField.Play(hand, handSuit, TestField.Card(1, card, suit, modifier), TestField.Card(2, c_9));
        Assert.Equal(taken, field.Takes(1));
    }

    /// <summary>
    /// Plain ice asks for a neighbouring rank, as a normal move does. Coloured ice asks only for
    /// the colour of the hand card: a black 5 breaks color_ice_black over a 9, while a red 5 fails
    /// over a 6 that would fit by rank. A wild card breaks both kinds.
    /// </summary>
    [Theory]
    [InlineData(c_5, spades, ice, c_6, true)]
    [InlineData(c_5, spades, ice, c_9, false)]
    [InlineData(c_5, spades, color_ice_black, c_9, true)]
    [InlineData(c_5, heart, color_ice_black, c_6, false)]
    [InlineData(c_5, heart, color_ice_red, c_9, true)]
    [InlineData(c_5, clubs, color_ice_red, c_6, false)]
    [InlineData(c_5, clubs, color_ice, c_9, true)]
    [InlineData(CardType.wild, SuitType.none, color_ice_red, c_9, true)]
    [InlineData(CardType.wild, SuitType.none, ice, c_9, true)]
    public void Ice_costs_the_top_card_of_the_hand_and_lets_its_card_lie(
        CardType hand, SuitType handSuit, CardModifier modifier, CardType card, bool broken)
    {
        var field = TestField.Play(hand, handSuit, TestField.Card(1, card, heart, modifier), TestField.Stock(2, c_2));
        field.OnCardTap(1);

        Assert.Equal(broken ? Plain : modifier, field.Find(1).modifier);
        Assert.True(field.IsFieldCard(field.Find(1)));
        // the hand was spent, so the stock gave its top card
        Assert.Equal(broken ? 2 : TestField.HandId, field.HandTop());
        // Breaking ice is no played card, so it neither starts a chain nor pays.
        Assert.Equal((0, 0), (field.userChainCount, field.GetUserCoinsCount()));
    }

    [Fact]
    public void Covered_cards_and_closed_curtains_take_no_tap_and_only_the_curtain_shakes()
    {
        var top = TestField.Card(1, c_9);
        // Both sixes would fit the 5 by rank, so only the cover and the curtain can be what
        // refuses them.
        var field = TestField.Play(c_5, spades, top, TestField.Under(top, TestField.Card(2, c_6)), TestField.Card(3, c_6, heart, curtain));

        Assert.False(field.Takes(2));
        Assert.False(field.IsViewExists<EmptyMoveView>(2));
        Assert.False(field.Takes(3));
        Assert.True(field.IsViewExists<EmptyMoveView>(3));
    }

    [Fact]
    public void A_card_that_fits_shakes_when_the_player_draws_instead()
    {
        var field = TestField.Play(c_5, spades, TestField.Card(1, c_6), TestField.Card(2, c_9), TestField.Stock(3, c_2));
        field.Draw();
        // Drawing although the 6 fits makes the 6 shake; the 9 could not be played and stays
        // still.
        Assert.Equal((true, false), (field.IsViewExists<EmptyMoveView>(1), field.IsViewExists<EmptyMoveView>(2)));
    }

    [Fact]
    public void Cards_that_touch_at_one_depth_cover_each_other()
    {
        var left = new CellData { id = 1, c = c_6, x = 0 };
        // At 175, the width of a card, the two edges just meet. That already counts as covering,
        // and at equal depth it works both ways, so neither card can be taken.
        var right = new CellData { id = 2, c = c_6, x = 175 };
        var field = TestField.Play(c_5, spades, left, right);
        Assert.False(field.Takes(1) || field.Takes(2));
    }

    [Fact]
    public void Any_card_of_the_stock_stands_for_its_top_card()
    {
        var field = TestField.Play(c_5, spades, TestField.Card(1, c_9), TestField.Stock(2, c_2), TestField.Stock(3, c_3), TestField.Stock(4, c_4));
        // Card 4 is the lowest of the stock, yet the tap draws card 2 from the top.
        field.OnCardTap(4);
        Assert.Equal(2, field.HandTop());
    }

    [Fact]
    public void Only_cards_that_reach_the_hand_count_for_the_quests()
    {
        string[] asked = [QuestKey.Jacks, QuestKey.Queens, QuestKey.Aces, QuestKey.RedCards, QuestKey.BlackCards, QuestKey.Series];
        var counted = new List<string>();
        var field = TestField.Play(new() { combo_enabled = true, combo_len = [new() { type = ComboType.star, card_count = 2 }] }, c_10, spades,
            TestField.Card(1, c_j), TestField.Card(2, c_q, spades), TestField.Card(3, c_a), TestField.Card(4, c_4));
        // Set after the deal, so nothing from building the field is counted. Keys outside the
        // asked list are dropped.
        field.CountQuest = (key, count) =>
        {
            if (asked.Contains(key)) counted.Add($"{key} {count}");
        };

        // Merely asking whether a card fits must not count for a quest.
        foreach (var card in field.cardArr.Items) field.IsPutCard(card);
        // The ace does not fit the 10, so this tap must leave no ace in the list.
        field.OnCardTap(3);
        field.OnCardTap(1);
        field.OnCardTap(2);
        // The order matters: the jack counts by rank and colour, then the queen does the same and
        // completes the chain of two, which adds the series.
        Assert.Equal(["collect_jack_cards 1", "collect_red_cards 1", "collect_queen_cards 1", "collect_black_cards 1", "collect_series_in_levels 1"], counted);
    }
}
