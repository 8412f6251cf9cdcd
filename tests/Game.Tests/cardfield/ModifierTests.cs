/*
 * Plays cards that carry a modifier and checks what each move does to it: ice, suit locks, bombs,
 * stepping ranks, curtains and badges. Each test deals a small field through TestField, makes
 * moves by tapping or drawing, and reads the card's state back. Most moves are draws, since these
 * advance bombs, ranks and curtains without taking a field card.
 */
using static CardModifier;
using static CardType;
using static SuitType;

public class ModifierTests
{
    [Fact]
    public void A_hand_that_ice_has_emptied_stays_in_its_place()
    {
        const float row = -500;
        var field = TestField.Play(c_5, spades, TestField.Card(1, c_6, heart, ice), TestField.Card(2, c_9));
        // The field is dealt a second time from its own data, with the hand card moved to the row
        // at -500, so that the place differs from the usual one.
        field.CreateField(new() { carr = [.. field.originalData!.carr.Select(card => { if (card.pl == StartCardPlace.hand) card.y = row; return card; })] }, FieldMode.play);
        field.OnCardTap(1);
        // Breaking the ice spends the only hand card and there is no stock to replace it, yet the
        // position must still be known.
        Assert.Equal((0, new Vector2(0, row)), (field.GetHandArr().Count, field.GetHandCardPos()));
    }

    /// <summary>
    /// The bare name none would be ambiguous, since the card, suit and modifier types imported
    /// above all have it.
    /// </summary>
    const CardModifier Plain = CardModifier.none;

    [Fact]
    public void A_lock_opens_suit_by_suit()
    {
        var locked = TestField.Card(1, c_9, heart, bsuit);
        (locked.ms, locked.ms1, locked.ms2, locked.ms3) = (heart, heart, clubs, disabled);
        var field = TestField.Play(c_5, heart, locked, TestField.Stock(2, c_9, spades), TestField.Stock(3, c_2, heart), TestField.Stock(4, CardType.wild), TestField.Stock(5, c_8));

        // One tap opens one lock, even though two are hearts. It spends the 5 of hearts, and as
        // the hand is then empty the stock gives the 9 of spades.
        field.OnCardTap(1);
        Assert.Equal((disabled, heart, clubs), Locks());
        field.OnCardTap(1); // spades fit no lock
        Assert.Equal((disabled, heart, clubs), Locks());
        // Later locks spend only the card drawn onto the 9 of spades, which then lies on top
        // again. That is why a new card is drawn before each further attempt.
        field.Draw();
        field.OnCardTap(1);
        Assert.Equal((disabled, disabled, clubs), Locks());
        field.Draw();
        field.OnCardTap(1); // a wild card breaks whatever holds
        Assert.Equal(Plain, field.Find(1).modifier);
        field.Draw();
        Assert.True(field.Takes(1));

        (SuitType, SuitType, SuitType) Locks() => (field.Find(1).modifier_suit, field.Find(1).modifier_suit_1, field.Find(1).modifier_suit_2);
    }

    [Fact]
    public void A_bomb_goes_off_with_the_seventh_other_move_and_the_level_is_lost()
    {
        var field = TestField.Play(c_5, spades, [TestField.Card(1, c_9, heart, bomb_7), .. Stock(2, 9)]);
        for (var move = 1; move <= 7; move++)
        {
            // Checked before each draw, so the level must survive six moves and end with the
            // seventh.
            Assert.False(field.IsGameComplete());
            field.Draw();
        }
        Assert.True(field.IsCardFallExists());
        Assert.Equal(GameCompleteState.startlose, field.AddViewTable<GameCompleteView>().Items[0].state);
    }

    [Fact]
    public void A_bomb_does_not_count_the_move_that_takes_it()
    {
        // Card 2 stays on the field, so taking card 1 does not win the level and IsGameComplete
        // can only report the bomb.
        var field = TestField.Play(c_5, spades, [TestField.Card(1, c_6, heart, bomb_7), TestField.Card(2, c_2), .. Stock(3, 8)]);
        for (var move = 1; move <= 6; move++) field.Draw();
        // After six draws the bomb has one move left. The wild card lets the 6 be taken whatever
        // the hand holds, and adding it must not set the bomb off.
        field.AddWildCard();
        Assert.True(field.Takes(1));
        Assert.False(field.IsGameComplete());
    }

    [Fact]
    public void A_bomb_sleeps_until_it_is_uncovered()
    {
        var top = TestField.Card(1, c_9);
        var field = TestField.Play(c_5, spades, [top, TestField.Under(top, TestField.Card(2, c_2, heart, bomb_7)), .. Stock(3, 8)]);
        for (var move = 1; move <= 7; move++) field.Draw();
        // The count stays at 0 because the covering 9 is never played.
        Assert.Equal((0, false), (field.Find(2).mod_count, field.IsGameComplete()));
    }

    [Fact]
    public void Ranks_step_round_the_ring_and_curtains_swing_with_every_move()
    {
        var field = TestField.Play(c_5, spades, [TestField.Card(1, c_k, heart, c_up), TestField.Card(2, c_3, heart, c_down), TestField.Card(3, c_9, heart, curtain), .. Stock(4, 6)]);
        var seen = new List<(CardType, CardType, bool)>();
        for (var move = 1; move <= 3; move++)
        {
            field.Draw();
            seen.Add((field.Find(1).card, field.Find(2).card, field.Find(3).is_open));
        }
        // Going up, the king wraps to ace, 2, 3; going down, the 3 passes 2 and ace to reach the
        // king. The curtain starts closed and changes with every draw.
        Assert.Equal([(c_a, c_2, true), (c_2, c_a, false), (c_3, c_k, true)], seen);
    }

    [Fact]
    public void Badges_pay_when_their_card_is_played()
    {
        var config = new GameFieldInfo.Config { coins_modifier = 30, coins_card = 10, coins_add_card = 5 };
        var field = TestField.Play(config, c_5, spades, TestField.Card(1, c_6, heart, coins), TestField.Card(2, c_7, heart, chips), TestField.Card(3, c_2));
        Assert.True(field.Takes(1) && field.Takes(2));
        // The coin badge pays 30, the first card 10 and the second 10 + 5. The chips badge pays
        // one chip and no coins.
        Assert.Equal((30 + 10 + 15, 1), (field.GetUserCoinsCount(), field.GetUserChipsCount()));
        Assert.Equal(Plain, field.Find(1).modifier);
    }

    /// <summary>
    /// Jacks fit only tens and queens, which no field card here is or becomes, so draws leave
    /// nothing to play.
    /// </summary>
    static IEnumerable<CellData> Stock(int from, int count) =>
        Enumerable.Range(from, count).Select(id => TestField.Stock(id, c_j));
}
