/*
 * Checks how cards stack in depth, which card a point on the table hits, and how the stock is laid
 * out and dealt. The layer tests build an editor field through Edit, change it with one call and
 * read the depths back. The others start a game through TestField and compare positions, depths
 * and waiting times with worked numbers. Every test has its own field, so their order does not
 * matter.
 */
using static CardType;
using static SuitType;

public class LayerTests
{
    /// <summary>A field in the editor; cards at the same x lie on each other.</summary>
    static GameFieldInfo Edit(params (int Id, float X, int Depth)[] cards)
    {
        var field = new GameFieldInfo(1);
        field.SetConfig(new() { is_editor = true, perk_proportion_arr = [] });
        field.CreateField(new GameWrapData { carr = [.. cards.Select(card => new CellData { id = card.Id, x = card.X, d = card.Depth })] }, FieldMode.edit);
        return field;
    }

    [Fact]
    public void Cards_sink_until_they_lie_on_something()
    {
        // Depth only counts within a pile: 7 alone at x 0 becomes 0, while 2 and 7 at x 400 close
        // up to 0 and 1.
        var field = Edit((1, 0, 7), (2, 400, 2), (3, 400, 7), (4, -400, 2), (5, -400, 3));
        field.CheckAllCardDepth();
        Assert.Equal([0, 0, 1, 0, 1], Enumerable.Range(1, 5).Select(id => field.Find(id).depth));
    }

    [Fact]
    public void A_card_lifts_what_shares_its_layer()
    {
        // A card is 175 wide, so neighbours 100 apart overlap but cards 1 and 3, 200 apart, do
        // not. Card 1 pushes card 2 to layer 1, where it meets card 3 and pushes that on to 2.
        var field = Edit((1, 0, 0), (2, 100, 0), (3, 200, 1));
        field.CheckCardDepthRecursive(field.Find(1));
        Assert.Equal((0, 1, 2), (field.Find(1).depth, field.Find(2).depth, field.Find(3).depth));
    }

    [Fact]
    public void Hidden_layers_answer_no_finger_and_come_back_on_top()
    {
        var field = Edit((1, 0, 0), (2, 0, 1), (3, 0, 2));
        field.SetSelectedDepth(0);
        Assert.Equal(1, field.GetTopCard(0, 0)?.card_id);
        Assert.Single(field.GetCards(0, 0));
        // The value -1 selects no single layer and shows them all again.
        field.SetSelectedDepth(-1);
        Assert.Equal(3, field.GetTopCard(0, 0)?.card_id);
        Assert.Equal([0, 1, 2], field.GetDepthNumArr());
    }

    [Fact]
    public void A_finger_in_the_very_middle_of_a_card_hits_it()
    {
        var random = new Random(1);
        for (var i = 0; i < 500; i++)
        {
            var (x, y) = (random.NextSingle() * 1900f - 950f, random.NextSingle() * 800f - 300f);
            // Angles run from -50 to 50 degrees in steps of 2.5. The fixed seed repeats the same
            // 500 places in each run.
            var field = TestField.Play(c_5, spades, new CellData { id = 1, c = c_9, x = x, y = y, a = 2.5f * random.Next(-20, 21) });
            Assert.Equal(1, field.GetTopCard(x, y)?.card_id);
        }
    }

    [Fact]
    public void A_finger_finds_turned_cards_where_they_are()
    {
        var field = TestField.Play(c_5, spades, new CellData { id = 1, c = c_9, a = 90 });
        // A quarter turn makes the card reach 127.5 sideways but only 87.5 upwards, so 120 hits
        // along x and misses along y.
        Assert.Equal(1, field.GetTopCard(120, 0)?.card_id);
        Assert.Null(field.GetTopCard(0, 120));
        var corner = field.Find(1).up_left;
        Assert.Equal((-127.5, -87.5), (Math.Round(corner.X, 3), Math.Round(corner.Y, 3)));
    }

    [Fact]
    public void The_fan_of_the_stock_closes_up_after_a_draw()
    {
        var stock = Enumerable.Range(10, 25).Select(id => TestField.Stock(id, c_2));
        var field = TestField.Play(c_5, spades, [TestField.Card(1, c_9), .. stock]);
        // The fan spans 350 units over its first twenty steps. Card 30 is twenty places down, and
        // the cards below it share its x.
        Assert.Equal((-218.75f, -568.75f, -568.75f), (field.Find(10).x, field.Find(30).x, field.Find(34).x));

        field.Draw();
        Assert.Equal((-218.75f, 21), (field.Find(11).x, field.Find(11).depth));
        Assert.Equal((-568.75f, 1), (field.Find(31).x, field.Find(31).depth));
        field.CardPlayUndo();
        // Undo puts card 10 back on top. Card 34 is then 24 places down, and 21 - 24 gives its
        // depth of -3.
        Assert.Equal((10, -568.75f, -3), (field.GetTopDeckCard()?.card_id, field.Find(34).x, field.Find(34).depth));
    }

    [Fact]
    public void The_opening_deals_the_far_end_of_the_stock_first()
    {
        var stock = Enumerable.Range(10, 10).Select(id => TestField.Stock(id, c_2));
        var field = TestField.Play(c_5, spades, [TestField.Card(1, c_9), .. stock]);
        Assert.Equal(1.06f, field.CreateShowDeckMoveView(2), 3);
        // The start time 2 is part of each wait, so it is taken off before comparing.
        var waits = field.AddViewTable<ShowDeckMoveView>().Items.ToArray().Select(view => MathF.Round(view.tmwait - 2, 3)).ToArray();
        Assert.Equal((11, .66f, .06f), (waits.Length, waits[0], waits[^1]));
    }
}
