using static CardModifier;
using static CardType;
using static SuitType;

public class CarefulPlayerTests
{
    static readonly CellData locked = TestField.Card(2, c_9, heart, bsuit);

    static CarefulPlayerTests() => (locked.ms, locked.ms1, locked.ms2, locked.ms3) = (spades, disabled, disabled, disabled);

    /// <summary>The hand is a five of spades; the first card is the tempting one.</summary>
    public static TheoryData<string, CellData[]> Choices => new()
    {
        { "the card that leads on", [TestField.Card(1, c_6), TestField.Card(2, c_4), TestField.Card(3, c_3), TestField.Card(4, c_2)] },
        { "the card that uncovers another", [TestField.Card(1, c_6), .. Covered(TestField.Card(2, c_4))] },
        { "a bomb that is about to go off", [TestField.Card(1, c_6), TestField.Card(2, c_4, heart, bomb_7), TestField.Card(3, c_7), TestField.Card(4, c_8)] },
        { "a step that still fits after a move", [TestField.Card(1, c_6), TestField.Card(2, c_4), TestField.Card(3, c_2, heart, c_up), TestField.Card(4, c_4)] },
        { "the only card that fits, a lock", [TestField.Card(1, c_9), locked] },
    };

    [Theory]
    [MemberData(nameof(Choices))]
    public void Plays(string what, CellData[] cards)
    {
        var field = TestField.Play(c_5, spades, cards);
        if (what.Contains("bomb")) field.Find(2).mod_count = 5;
        var player = new CarefulPlayer(field);
        player.Start();
        Assert.Equal(2, player.Choose()?.card_id);
    }

    [Fact]
    public void Draws_only_when_nothing_fits()
    {
        var player = new CarefulPlayer(TestField.Play(c_5, spades, TestField.Card(1, c_9), TestField.Stock(2, c_8)));
        player.Start();
        Assert.Null(player.Choose());
    }

    /// <summary>It keeps a quick copy of the rule, which must learn each new kind of card.</summary>
    [Theory]
    [InlineData(c_5, spades)]
    [InlineData(suit, heart)]
    [InlineData(wild, SuitType.none)]
    public void Plays_what_the_rule_allows(CardType hand, SuitType handSuit)
    {
        foreach (var kind in Enum.GetValues<CardType>())
            foreach (var cardSuit in (SuitType[])[heart, diamonds, spades, clubs])
            {
                if (kind == CardType.none) continue;
                var field = TestField.Play(hand, handSuit, TestField.Card(1, kind, cardSuit));
                var player = new CarefulPlayer(field);
                player.Start();
                Assert.True(field.IsPutCard(field.Find(1)) == (player.Choose()?.card_id == 1), $"{kind} of {cardSuit} on {hand}");
            }
    }

    [Fact]
    public void Covered_ranks_change_no_choice()
    {
        // under the six lies a card that would make a long run with the rest, if it could be seen
        CellData[] cards = [.. Covered(TestField.Card(1, c_6), c_7), .. Covered(TestField.Card(2, c_4), c_k), TestField.Card(3, c_3), TestField.Card(4, c_8), TestField.Card(5, c_9)];
        var player = new CarefulPlayer(TestField.Play(c_5, spades, cards));
        player.Start();
        Assert.Equal(2, player.Choose()?.card_id);
    }

    [Fact]
    public void Bought_cards_go_on_where_a_player_is_stuck()
    {
        var level = Levels.All.First(level => level.Data.tarr.Length == 0).Data;
        var tight = new GameFieldInfo.Config { perk_proportion_arr = [], combo_enabled = true, combo_len = MatchMgr.GetComboInfo([2, 3]), fuu = 25 };
        var (alone, helped) = (Games(extras: 0), Games(extras: 20));
        Assert.Contains(alone, game => !game.Won && game.Stops.Length == 1 && game.Stops[0].FieldLeft == game.FieldLeft);
        Assert.All(helped, game => Assert.True(game.Won));

        LevelTrial.Outcome[] Games(int extras)
        {
            var trial = new LevelTrial(5);
            return [.. Enumerable.Range(0, 20).Select(_ => trial.Play(level, tight, extras))];
        }
    }

    static CellData[] Covered(CellData top, CardType rank = c_j) => [TestField.Under(top, TestField.Card(top.id + 10, rank)), top];
}
