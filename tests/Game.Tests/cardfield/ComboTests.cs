/*
 * Follows the combo row through taps, draws and undos: coins, stars, badges and the views that
 * show them. Run builds the common field, on which cards 1, 2, 3 and so on fit one after the
 * other, and each test sets the combos that take turns. Tests then tap cards by id and compare the
 * counters or what is left in the view tables. Views stay there until something removes them, so
 * two taps in a row stand for a player quicker than the screen.
 */
using static CardModifier;
using static CardType;
using static SuitType;

public class ComboTests
{
    const CardModifier Plain = CardModifier.none;

    /// <summary>
    /// The hand starts with a two and cards 1 to 9 rise from three, so tapping the ids in order
    /// makes one long run. The modifiers go to the cards from id 1 onwards and the rest stay plain.
    /// The six stock cards, 30 to 35, are all twos, so after a draw the run doesn't go on by
    /// itself.
    /// </summary>
    static GameFieldInfo Run(GameFieldInfo.Config config, params CardModifier[] modifiers)
    {
        config.combo_enabled = true;
        var cards = new List<CellData> { TestField.Card(20, c_2) };
        for (var i = 0; i < 9; i++) cards.Add(TestField.Card(i + 1, c_3 + i, (SuitType)(i % 4 + 1), i < modifiers.Length ? modifiers[i] : Plain));
        for (var id = 30; id < 36; id++) cards.Add(TestField.Stock(id, c_2, spades));
        return TestField.Play(config, c_2, spades, [.. cards]);
    }

    static GameFieldInfo.ComboInfoConfig Combo(ComboType type, int count) => new() { type = type, card_count = count };

    [Fact]
    public void Each_card_of_a_run_pays_more_and_a_draw_starts_anew()
    {
        var field = Run(new() { coins_card = 10, coins_add_card = 5 });
        field.OnCardTap(1);
        field.OnCardTap(2);
        field.OnCardTap(3);
        // The first card pays 10 and each further one 5 more. After the draw the next card is
        // worth 10 again.
        Assert.Equal(10 + 15 + 20, field.GetUserCoinsCount());
        field.OnCardTap(30);
        Assert.Equal(10, field.GetCoinsChainAdd());
    }

    [Fact]
    public void No_light_arrives_late_when_a_lock_has_cost_the_last_card_of_the_hand()
    {
        var field = TestField.Play(new() { combo_enabled = true, combo_len = [Combo(ComboType.star, 3)] }, c_5, spades,
            TestField.Card(1, c_6), TestField.Card(2, c_7, heart, ice), TestField.Card(3, c_4, heart, ice), TestField.Stock(4, c_9));
        field.OnCardTap(1);
        // Card 1 has lit one light, so the 0 at the end shows that it was put out and not that it
        // never burned.
        Assert.Equal(1, field.AddViewTable<ComboPointView>().Count);
        field.OnCardTap(2);
        field.OnCardTap(3);
        // Card 4 is on the hand though nobody tapped it. It counts like a draw: the combo is empty
        // and no light may stay.
        Assert.Equal((4, 0, 0), (field.HandTop(), field.combos.user_combo_card_count, field.AddViewTable<ComboPointView>().Count));
    }

    [Fact]
    public void A_draw_empties_the_combo_but_it_stays_the_same_one()
    {
        // The two combos take turns: three cards for the star, then one card for the coins, then
        // the star again.
        var field = Run(new() { combo_len = [Combo(ComboType.star, 3), Combo(ComboType.add_gold_200, 1)], coins_combo_add_gold_200 = 200 });
        var first = field.GetComboInfo();
        field.OnCardTap(1);
        field.OnCardTap(2);
        field.OnCardTap(30);
        Assert.Equal((first, 0, 0), (field.GetComboInfo(), field.combos.user_combo_card_count, field.GetUserStarCount()));

        // The hand holds a two after the draw, and card 3 is a five; only the wild card lets the
        // run go on.
        field.AddWildCard();
        field.OnCardTap(3);
        field.OnCardTap(4);
        field.OnCardTap(5);
        Assert.Equal((1, 0), (field.GetUserStarCount(), field.GetUserCoinsCount()));
        field.OnCardTap(6);
        // Card 6 fills the coin combo, which pays 200 and brings the first combo back.
        Assert.Equal((200, first), (field.GetUserCoinsCount(), field.GetComboInfo()));
    }

    [Fact]
    public void Tarot_badges_count_in_a_star_combo_only_and_undo_takes_them_back_with_the_star()
    {
        // Card 1 fills the coin combo, so its cup doesn't count. Cards 2 and 3 fill the star combo
        // and bring a cup and a sword.
        var field = Run(new() { combo_len = [Combo(ComboType.add_gold_200, 1), Combo(ComboType.star, 2)], coins_combo_add_gold_200 = 200 }, cups, cups, sword, cups);
        field.OnCardTap(1);
        Assert.Equal((0, 0), (field.GetUserStarCount(), field.GetUserCupsCount()));
        field.OnCardTap(2);
        field.OnCardTap(3);
        Assert.Equal((1, 1, 1), (field.GetUserStarCount(), field.GetUserCupsCount(), field.GetUserSwordCount()));
        // Only card 3 is taken back, but the cup of card 2 goes too: the badges were counted with
        // the star and leave with it.
        field.CardPlayUndo();
        Assert.Equal((0, 0, 0), (field.GetUserStarCount(), field.GetUserCupsCount(), field.GetUserSwordCount()));
        field.CardPlayUndo();
        field.CardPlayUndo();
        Assert.Equal(200, field.GetUserCoinsCount()); // coins stay
    }

    [Fact]
    public void A_quick_undo_puts_out_the_light_of_its_own_card_only()
    {
        var field = Run(new() { combo_len = [Combo(ComboType.star, 5)] }, cups, cups, cups);
        field.OnCardTap(1);
        field.OnCardTap(2);
        // Works on a copy, because the loop removes badges from the table. Afterwards the badges
        // of cards 1 and 2 have arrived, while that of card 3 will still be on its way when it is
        // undone.
        foreach (var badge in field.AddViewTable<MovePerkBreakCard>().Items.ToArray())
        {
            // as the screen does with each badge
            field.AddComboPerkView(badge.combo_id, badge.combo_count, badge.point_count, badge.combo_type, badge.type, 0, 0, 0);
            field.RemoveView(badge);
        }
        field.OnCardTap(3);
        field.CardPlayUndo();
        field.CardPlayUndo();

        // Two undos leave the traces of card 1 alone, whether a badge had arrived (card 2) or not
        // (card 3).
        Assert.Equal([1], field.AddViewTable<ComboPointView>().Items.ToArray().Select(light => light.point_count));
        Assert.Equal([1], field.AddViewTable<ComboPerkView>().Items.ToArray().Select(mark => mark.point_count));
        Assert.Equal([1], field.AddViewTable<FlyComboSuitView>().Items.ToArray().Select(sign => sign.point_count));
        Assert.Empty(field.AddViewTable<MovePerkBreakCard>().Items.ToArray());
    }

    /// <summary>
    /// Each card fills the combo and shows a sign. In the second row both signs are of the same
    /// kind, so removing by kind alone could take away the sign of the first card as well.
    /// </summary>
    [Theory]
    [InlineData(wands)]
    [InlineData(pentacles)]
    public void A_quick_undo_stops_only_the_sign_that_it_takes_back(CardModifier second)
    {
        var field = Run(new() { combo_len = [Combo(ComboType.star, 1)] }, pentacles, second);
        field.OnCardTap(1);
        field.OnCardTap(2);
        field.CardPlayUndo();
        Assert.Equal([pentacles], field.AddViewTable<ConsolePerkChainView>().Items.ToArray().Select(static sign => sign.mod_type));
    }

    [Fact]
    public void An_only_combo_that_begins_anew_can_be_told_from_the_full_one()
    {
        var field = Run(new() { combo_len = [Combo(ComboType.star, 2)] });
        var first = field.GetComboInfo().id;
        field.OnCardTap(1);
        field.OnCardTap(2);
        // With a single combo in the list the next one has the same type and length, so only the
        // id tells that it began anew. The undo brings the old id back.
        Assert.NotEqual(first, field.GetComboInfo().id);
        field.CardPlayUndo();
        Assert.Equal(first, field.GetComboInfo().id);
    }

    [Fact]
    public void A_row_on_its_way_back_follows_the_next_undo()
    {
        var field = Run(new() { combo_len = [Combo(ComboType.star, 3)] });
        for (var id = 1; id <= 3; id++) field.OnCardTap(id);
        field.CardPlayUndo();
        field.CardPlayUndo();
        // The first undo leaves two cards and the second leaves one. Both must share a single row
        // that ends at 1, not add a row each.
        Assert.Equal([1], field.AddViewTable<ComboNextUndoView>().Items.ToArray().Select(row => row.point_count));
    }

    [Fact]
    public void Without_combos_in_the_configuration_nothing_is_counted()
    {
        var field = Run(new());
        for (var id = 1; id <= 4; id++) field.OnCardTap(id);
        Assert.Equal((0, 0), (field.GetUserStarCount(), field.combos.user_combo_card_count));
    }

    [Fact]
    public void A_won_wild_card_slips_below_the_top_of_the_stock()
    {
        var field = Run(new() { combo_len = [Combo(ComboType.add_wild_card, 1)] });
        field.OnCardTap(1);
        // Six cards and the won one make seven. The top is still a two, so the next draw is the
        // same as without the prize, and the undo takes the card out again.
        Assert.Equal(7, field.GetDeckCardCount());
        Assert.Equal(c_2, field.GetTopDeckCard()?.card);
        field.CardPlayUndo();
        Assert.Equal(6, field.GetDeckCardCount());
    }
}
