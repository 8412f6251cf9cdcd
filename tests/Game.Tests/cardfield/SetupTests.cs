/*
 * Checks how a level is laid out from its data and config: the size of a generated stock, where
 * counted cards and marks are put, a restart, play from a seed and the way back from the editor.
 * Levels come from Plain, either through TestField.Play, which adds a hand card and a fixed seed,
 * or straight through GameFieldInfo. There SetConfig comes first, then CreateField, and
 * RestartField only on a field already created.
 */
using static CardModifier;
using static CardType;
using static SuitType;

public class SetupTests
{
    const CardModifier NoModifier = CardModifier.none;

    /// <summary>
    /// Ids run from 1 and the modifiers go to the first cards in order: two ice and three color_ice
    /// on 25 cards mark cards 1 to 5 and leave 6 to 25 plain.
    /// </summary>
    static CellData[] Plain(int count, params CardModifier[] modifiers) =>
        [.. Enumerable.Range(1, count).Select(id => new CellData { id = id, x = id * 10, d = id, m = id <= modifiers.Length ? modifiers[id - 1] : NoModifier })];

    [Fact]
    public void The_stock_grows_with_the_field_and_its_ice()
    {
        var cards = Plain(25, ice, ice, color_ice, color_ice, color_ice);
        Assert.Equal(16, TestField.Play(new() { diff = 50 }, c_5, spades, cards).GetDeckCardCount());
        // a stock that somebody has designed stays as it is
        Assert.Equal(1, TestField.Play(new() { diff = 50 }, c_5, spades, [.. cards, TestField.Stock(40, c_2)]).GetDeckCardCount());
        // With no diff in the config no stock is made from the same cards.
        Assert.Equal(0, TestField.Play(c_5, spades, cards).GetDeckCardCount());
    }

    [Fact]
    public void Rewards_and_badges_lie_on_plain_cards()
    {
        var field = TestField.Play(
            new() { jackpot_size = 2, wild_count = 1, plus_count = 2, coins_count = 3, chips_count = 2, perk_proportion_arr = [new() { mod = cups, proportion = 50 }] },
            c_5, spades, Plain(20));
        var kinds = field.cardArr.Items.ToArray();
        Assert.Equal((1, 1, 2), (Count(jackpot_2), Count(CardType.wild), Count(plus_2)));
        // Four of the 20 cards have become special kinds, so these ten marks must find room on the
        // other 16.
        Assert.Equal((3, 2, 5), (field.GetFieldModCount(coins), field.GetFieldModCount(chips), field.GetFieldModCount(cups)));
        Assert.DoesNotContain(kinds, card => card.modifier != NoModifier && GameFieldInfo.IsNotTapCard(card.card));

        int Count(CardType kind) => kinds.Count(card => card.card == kind);
    }

    [Fact]
    public void A_restart_lays_out_the_same_level_without_its_tips()
    {
        var data = new GameWrapData { carr = Plain(6), tarr = [new() { lk = "tips004" }], ise = 1, sec = 3 };
        var field = new GameFieldInfo(1);
        field.SetConfig(new() { perk_proportion_arr = [] });
        field.CreateField(data, FieldMode.play);
        Assert.Equal((1, 3), (field.GetTipsArr().Length, field.GetTotalLevelExtra()));

        // RestartField takes no data and works from what CreateField kept, so the new config has
        // to be in place before that call.
        field.SetConfig(new() { perk_proportion_arr = [], start_index = 1 });
        field.RestartField();
        Assert.Equal((0, 0, 6), (field.GetTipsArr().Length, field.GetTotalLevelExtra(), field.GetFieldCardCount()));
    }

    [Fact]
    public void The_same_seed_and_the_same_taps_give_the_same_game()
    {
        Assert.Equal(Game(5), Game(5));
        Assert.NotEqual(Game(5), Game(6));

        static string Game(uint seed)
        {
            var field = new GameFieldInfo(seed);
            field.SetConfig(new() { diff = 60, wild_count = 1 });
            field.CreateField(new GameWrapData { carr = Plain(20) }, FieldMode.play);
            // An empty stock gives -1, so the loop can tap eight times however few cards are left.
            for (var i = 0; i < 8; i++) field.OnCardTap(field.GetTopDeckCard()?.card_id ?? -1);
            return string.Join(' ', field.cardArr.Items.ToArray().Select(card => $"{card.card}{card.suit}"));
        }
    }

    [Fact]
    public void A_field_in_the_editor_goes_back_to_the_same_file()
    {
        var data = new GameWrapData { st = "storm", cw = 175, ch = 255, cs = 800, carr = [.. Plain(4, curtain), new CellData { id = 9, pl = StartCardPlace.hand, y = -672, mo = 1 }] };
        // CellData is a class, so this changes the cards inside data. Card 1, with its curtain,
        // gets 0 and the others 1; the JSON texts compared below must agree in each value.
        foreach (var card in data.carr) card.mo = card.m == curtain ? 0 : 1;
        var field = new GameFieldInfo(1);
        field.SetConfig(new() { is_editor = true });
        field.CreateField(data, FieldMode.edit);
        Assert.Equal(data.ToJson(), field.GetData().ToJson());
    }
}
