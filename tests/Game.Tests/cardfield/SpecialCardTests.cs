/*
 * Plays small fields in which taking a card uncovers a special one, and checks what that gives,
 * what leaves the field and what undo brings back. TestField builds the cards, and Under puts the
 * special one beneath the card to be taken. The cards won by a plus card reach the stock when the
 * shows are played, through FinishShows or WildField.PlayShows. Tests that leave this out look at
 * the time in between, while the cards are still on their way.
 */
using static CardType;
using static SuitType;

public class SpecialCardTests
{
    /// <summary>
    /// The level starts with two stock cards, so plus_3 ends at 2 + 3 = 5 and a wild card at 2 + 1
    /// = 3. The jackpot leaves the 2 alone and pays the 500 from the config.
    /// </summary>
    [Theory]
    [InlineData(jackpot_2, 500, 2)]
    [InlineData(CardType.wild, 0, 3)]
    [InlineData(plus_3, 0, 5)]
    public void A_special_card_acts_and_leaves_when_it_is_uncovered(CardType kind, int coins, int stock)
    {
        var top = TestField.Card(1, c_6);
        var special = TestField.Card(2, kind);
        // Under gives bottom the 0 that special had and raises special to 1. The next lines set
        // top to 2 and bring the three to one place, which makes a pile of top, special and
        // bottom.
        var bottom = TestField.Under(special, TestField.Card(3, c_9));
        (special.x, special.y, top.d) = (top.x, top.y, 2);
        (bottom.x, bottom.y) = (top.x, top.y);
        var field = TestField.Play(new() { coins_jackpot_2 = 500 }, c_5, spades, top, special, bottom, TestField.Stock(4, c_2), TestField.Stock(5, c_3));

        Assert.True(field.Takes(1));
        field.FinishShows();
        Assert.Null(field.GetCard(2));
        Assert.True(field.Find(3).is_up);
        Assert.Equal((coins, stock), (field.GetUserCoinsCount(), field.GetDeckCardCount()));
        Assert.Equal(4, field.GetTopDeckCard()?.card_id); // nothing won ever lies on top
    }

    [Fact]
    public void A_sun_leaves_with_the_nearest_open_moon()
    {
        var top = TestField.Card(1, c_6);
        // Card 1 and the sun lie at x -700, moon 3 at -300 and moon 5 at 100. Moon 5 comes first
        // in the list, so taking the first moon found would fail here.
        var field = TestField.Play(c_5, spades, top, TestField.Under(top, TestField.Card(2, sun)), TestField.Card(5, moon), TestField.Card(3, moon), TestField.Card(4, c_9));
        Assert.True(field.Takes(1));
        Assert.Null(field.GetCard(2));
        Assert.Null(field.GetCard(3));
        Assert.NotNull(field.GetCard(5));

        field.CardPlayUndo();
        // Find throws for a card that is gone, so this also proves that both are back.
        Assert.Equal((false, true), (field.Find(2).is_up, field.Find(3).is_up));
    }

    [Fact]
    public void When_undo_takes_back_the_only_cards_of_the_stock_new_ones_can_be_bought_again()
    {
        var top = TestField.Card(1, c_6);
        var field = TestField.Play(c_9, spades, top, TestField.Under(top, TestField.Card(2, plus_3)), TestField.Card(3, c_k), TestField.Stock(4, c_5));
        field.Draw();
        Assert.True(field.Takes(1));
        WildField.PlayShows(field);
        Assert.Equal(3, field.GetDeckCardCount());

        // An offer recorded before the undo would satisfy the last check, so old records go first.
        field.ClearViewTable<EnableBoosterView>();
        field.CardPlayUndo();
        Assert.Equal(0, field.GetDeckCardCount());
        Assert.Contains(field.AddViewTable<EnableBoosterView>().Items.ToArray(), view => view is { booster_type: PlayerItemType.extra, enable: true });
    }

    [Fact]
    public void No_extra_cards_are_offered_while_won_ones_are_on_their_way()
    {
        var top = TestField.Card(1, c_6);
        var field = TestField.Play(c_5, spades, top, TestField.Under(top, TestField.Card(2, plus_3)), TestField.Card(3, c_9), TestField.Card(4, c_k), TestField.Stock(5, c_8));
        Assert.True(field.Takes(1));
        // No shows have been played, so the three won cards are still pending when this draw takes
        // the last stock card.
        field.Draw();
        Assert.True(field.Takes(3));
        field.CardPlayUndo();
        Assert.DoesNotContain(field.AddViewTable<EnableBoosterView>().Items.ToArray(), static view => view is { booster_type: PlayerItemType.extra, enable: true });
    }

    [Fact]
    public void Extra_cards_can_also_be_bought_when_two_quick_undos_take_back_won_ones_on_their_way()
    {
        var (top, next) = (TestField.Card(1, c_6), TestField.Card(3, c_7));
        var field = TestField.Play(c_9, spades, top, TestField.Under(top, TestField.Card(2, plus_3)), next, TestField.Under(next, TestField.Card(4, CardType.wild)),
            TestField.Card(5, c_k), TestField.Stock(6, c_5));
        field.Draw();
        Assert.True(field.Takes(1) && field.Takes(3));
        field.CardPlayUndo();
        field.CardPlayUndo();
        Assert.Equal(0, field.GetDeckCardCount());
        // Several offers may be recorded by now, and the last one decides.
        Assert.True(field.AddViewTable<EnableBoosterView>().Items.ToArray().Last(static view => view.booster_type == PlayerItemType.extra).enable);
    }
}
