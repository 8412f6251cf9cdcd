/// <summary>
/// Checks how the dealer plans the lengths of the runs between draws, and how ranks are chosen to
/// lengthen or end a run. Field deals cards without ranks, so that only their number matters, and
/// Plan replaces the lengths in the dealer's own list, which the tests then change through GamePlan
/// and read back. Runs are searched on a ring of 13 ranks, where 0 is the two and 12 the ace.
/// </summary>
public class GamePlanTests
{
    /// <summary>
    /// Field cards get the ids from 1 and stock cards those from 100. The depth of the stock falls
    /// as the id rises, so no two stock cards share a depth.
    /// </summary>
    static GameFieldInfo Field(int fieldCards, int stock)
    {
        var cards = Enumerable.Range(1, fieldCards).Select(id => new CellData { id = id, x = -900 + id * 60, y = 100, d = id })
            .Concat(Enumerable.Range(100, stock).Select(id => new CellData { id = id, pl = StartCardPlace.add_deck, d = 200 - id }));
        return TestField.Play(CardType.c_5, SuitType.heart, [.. cards]);
    }

    static int[] Plan(GameFieldInfo field, params int[] lengths)
    {
        field.dealer.Plan.chainLength.Clear();
        foreach (var length in lengths) field.dealer.Plan.chainLength.AddItem(length);
        return lengths;
    }

    [Fact]
    public void No_more_than_five_poor_draws_follow_each_other()
    {
        var field = Field(18, 3);
        Plan(field, 0, 0, 0, 0, 0, 0, 0, 0, 0, 0, 0, 0, 2);
        field.dealer.Plan.CheckMaxChainLength();
        // Of the twelve zeros the sixth and the twelfth become 3, as each would be the sixth poor
        // draw in a row. The planned 2 stays.
        Assert.Equal([0, 0, 0, 0, 0, 3, 0, 0, 0, 0, 0, 3, 2], field.dealer.Plan.chainLength.GetArray());
    }

    /// <summary>
    /// Four draws share all nine cards as 1, 2, 3 and 3. Fewer draws needn't cover them all: two
    /// get 1 and 5. The lengths are sorted before they are compared, so their order in the plan is
    /// left open.
    /// </summary>
    [Theory]
    [InlineData(9, 4, new[] { 1, 2, 3, 3 })]
    [InlineData(9, 2, new[] { 1, 5 })]
    [InlineData(9, 1, new[] { 1 })]
    [InlineData(9, 0, new[] { 0 })]
    public void Draws_that_nobody_planned_share_the_cards_that_are_left(int fieldCards, int stock, int[] plan)
    {
        var field = Field(fieldCards, stock);
        field.dealer.Plan.CreateLastChainFromZero();
        Assert.Equal(plan, field.dealer.Plan.chainLength.GetArray().Order());
    }

    [Fact]
    public void Ice_lengthens_the_long_chains_and_spills_over_into_all()
    {
        var field = Field(3, 3);
        Plan(field, 0, 3, 1, 4);
        GamePlan.CorrectChainWithBlockCards(field.dealer.Plan.chainLength, 10);
        // The 3 and the 4 grow to 8 and use up nine of the ten. The last one goes to the 0, and
        // the sum rises from 8 to 18.
        Assert.Equal([1, 8, 1, 8], field.dealer.Plan.chainLength.GetArray());
    }

    [Fact]
    public void A_run_from_the_hand_counts_the_open_cards_on_both_sides()
    {
        var search = new ChainSearch();
        search.Add(2); // a four and a six beside a five on the hand
        search.Add(4);
        // Only two ranks were added, so the count of 3 includes the five itself, which joins the
        // four and the six.
        Assert.Equal(3, search.FromOutside(3).Count);

        search.Clear();
        foreach (var rank in new[] { 12, 0, 11 }) search.Add(rank); // ace, two, king: the ring closes
        Assert.Equal(3, search.Longest());
        search.Clear();
        foreach (var rank in new[] { 0, 5, 8 }) search.Add(rank);
        // None of the three ranks are neighbours, so the longest run is a single card.
        Assert.Equal(1, search.Longest());
    }

    [Fact]
    public void Cards_that_end_a_run_fit_neither_the_hand_nor_any_open_card()
    {
        for (uint seed = 0; seed < 200; seed++)
        {
            var field = TestField.Play(CardType.c_k, SuitType.heart, TestField.Card(1, CardType.c_2), TestField.Card(2, CardType.c_5), TestField.Card(3, CardType.c_8));
            var ranks = new RankChooser(field, new(seed), new(field));
            // The hand rules out queen and ace, the two rules out ace and three, the five rules
            // out four and six, and the eight rules out seven and nine. Six ranks are left, and a
            // rank equal to an open card is allowed. The choice is random, hence the 200 seeds.
            Assert.Contains(ranks.GetFieldAndHandBreakCardType(), new[] { CardType.c_2, CardType.c_5, CardType.c_8, CardType.c_10, CardType.c_j, CardType.c_k });
        }
    }

    [Fact]
    public void Bought_cards_are_planned_even_when_a_bomb_turns_up_first()
    {
        var top = TestField.Card(1, CardType.c_6);
        var bomb = TestField.Under(top, TestField.Card(2, CardType.none, modifier: CardModifier.bomb_9));
        var field = TestField.Play(new() { total_level_extra = 3 }, CardType.c_5, SuitType.heart, top, bomb, TestField.Card(4, CardType.c_9));
        field.AddExtraCards(1);
        field.AddExtraCards(1);
        field.ClearViewTables();
        // The plan has a single entry, so entry 1 below can exist only if playing card 1 has added
        // a length for the bought cards.
        Plan(field, 0);

        Assert.True(field.Takes(1));
        Assert.InRange(field.dealer.Plan.chainLength.GetArray()[1], 1, 2);
        Assert.False(field.dealer.Plan.isPlus5Chain);
    }
}
