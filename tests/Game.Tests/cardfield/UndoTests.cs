/*
 * Checks that CardPlayUndo brings a game back to its earlier state, apart from coins, which stay
 * paid. The broad test plays random levels from WildField: Move saves a Picture of the field
 * before each tap, and the pictures are then popped off the stack, one for each undo, and compared
 * line by line. The other tests use small fields to check chips still in flight, and that a card
 * played again after an undo does not pay again.
 */
using System.Text;

public class UndoTests
{
    [Fact]
    public void Every_move_can_be_taken_back_to_where_the_game_began()
    {
        // The upper end is exclusive, so seeds 1 to 300 run. Each has its own dice, field and
        // stack, which is what lets them run side by side.
        Parallel.For(1, 301, seed =>
        {
            var dice = new Random(seed);
            var field = WildField.Create(dice);
            var before = new Stack<string>();
            // Move pushes a picture only when it goes on to tap, so the stack holds one for each
            // undo to come. PlayShows follows each move, so undo also has to take back the cards
            // that a plus card handed out.
            for (var move = 0; move < 40 && Move(field, dice, before); move++) WildField.PlayShows(field);

            while (before.TryPop(out var expected))
            {
                field.CardPlayUndo();
                // The expected picture is passed in so that a face unknown at that time is masked
                // in the new picture too.
                var found = Picture(field, expected).Split('\n');
                foreach (var (was, now) in expected.Split('\n').Zip(found)) Assert.True(was == now, $"seed {seed}, was: {was}, after undo: {now}");
            }
        });
    }

    [Fact]
    public void A_chip_that_is_still_on_its_way_is_not_counted_after_an_undo()
    {
        var field = TestField.Play(CardType.c_5, SuitType.spades, TestField.Card(1, CardType.c_6, modifier: CardModifier.chips), TestField.Card(2, CardType.c_2));
        Assert.True(field.Takes(1));
        // This is the table itself and not a copy, so its Count below shows what the undo has
        // removed.
        var chips = field.AddViewTable<MoveChipsBreakCard>();
        field.CreateConsoleChipsView(chips.Items[0].chips_count, .8f); // as the screen does when the badge bursts
        field.CardPlayUndo();
        Assert.Equal((0, 0), (chips.Count, field.AddViewTable<ConsoleChipsChainView>().Count));
        // A missing record would give null, which is not 0, so the record has to be there.
        Assert.Equal(0, field.FirstView<ConsoleChipsChainUndoView>()?.value);
    }

    [Fact]
    public void Coins_stay_after_an_undo_but_nothing_pays_twice()
    {
        var config = new GameFieldInfo.Config
        {
            coins_card = 10, coins_add_card = 5, coins_modifier = 30, coins_jackpot_2 = 500, coins_combo_add_gold_200 = 200,
            combo_enabled = true, combo_len = [new() { type = ComboType.add_gold_200, card_count = 2 }],
        };
        var top = TestField.Card(1, CardType.c_6, modifier: CardModifier.coins);
        var jackpot = TestField.Under(top, TestField.Card(2, CardType.jackpot_2));
        var field = TestField.Play(config, CardType.c_5, SuitType.spades, top, jackpot, TestField.Card(3, CardType.c_7), TestField.Card(4, CardType.c_7), TestField.Card(5, CardType.c_2));
        // Card 1 pays 10, its badge 30 and the jackpot beneath it 500, together 540.
        var purse = 10 + 30 + 500;
        // Only the first round pays; the two after it must leave the purse at 540. Each round ends
        // with an undo, so card 1 is free to be taken again below.
        for (var round = 0; round < 3; round++)
        {
            Assert.True(field.Takes(1));
            Assert.Equal(purse, field.GetUserCoinsCount());
            field.CardPlayUndo();
        }

        Assert.Single(field.AddViewTable<ShowJackpotCardView>().Items.ToArray()); // no show for nothing

        // another card pays for itself, but the combo that it fills has paid already
        Assert.True(field.Takes(1) && field.Takes(3));
        // Card 3 is the second in the run and pays 10 + 5, and the combo of two cards adds 200:
        // 540 + 215 = 755. The assignment inside the check carries that sum on to the last line.
        Assert.Equal(purse += 15 + 200, field.GetUserCoinsCount());
        field.CardPlayUndo();
        // Card 4 has the rank of card 3 and so fits in the same place. It pays its own 15, which
        // makes 770; a further 200 would mean that the combo had paid twice.
        Assert.True(field.Takes(4));
        Assert.Equal(purse + 15, field.GetUserCoinsCount());
    }

    [Fact]
    public void No_mark_pays_again_after_an_undo() => Assert.All(Badge.All.SelectMany(static badge => badge.Modifiers), static modifier =>
    {
        const int id = 1;
        var config = new GameFieldInfo.Config { coins_card = 10, coins_modifier = 30 };
        var field = TestField.Play(config, CardType.c_5, SuitType.heart, TestField.Card(id, CardType.c_6, SuitType.heart, modifier), TestField.Card(5, CardType.c_k), TestField.Stock(6, CardType.c_5), TestField.Stock(7, CardType.c_5));
        // The draw comes before the first Play, so the undo below takes back the tap alone and
        // both plays start from the same hand.
        if (field.Find(id) is var card && !(card.is_open && field.IsPutCard(card))) field.Draw(); // opens a curtain, and black ice wants a black card
        var paid = Play();
        field.CardPlayUndo();
        Assert.Equal(paid, Play());

        (int Coins, int Chips, int Stock) Play()
        {
            // Two taps that do nothing would also give equal sums, so the move count has to rise
            // by exactly one.
            var moves = field.undo.Move;
            field.OnCardTap(id);
            Assert.Equal(moves + 1, field.undo.Move);
            return (field.GetUserCoinsCount(), field.GetUserChipsCount(), field.cardArr.Items.ToArray().Count(static card => card.place == StartCardPlace.add_deck));
        }
    });

    static bool Move(GameFieldInfo field, Random dice, Stack<string> before)
    {
        var choices = new List<Cell>();
        foreach (var card in field.cardArr.Items)
            if (field.IsFieldCard(card) && card.is_up && card.is_open && field.IsPutCard(card)) choices.Add(card);
        // A stock card reported as waiting is left out, because each tap chosen here must count as
        // a move.
        if (field.GetTopDeckCard() is { } stock && !field.IsDeckWaitViewCard(stock.card_id)) choices.Add(stock);
        if (choices.Count == 0 || IsBombDue(field)) return false;

        // Saved after the last way out and before the tap; anywhere else the stack would no longer
        // match the undos.
        before.Push(Picture(field));
        var moves = field.undo.Move;
        field.OnCardTap(choices[dice.Next(choices.Count)].card_id);
        Assert.Equal(moves + 1, field.undo.Move);
        return true;
    }

    /// <summary>A level lost is lost: nothing takes an explosion back.</summary>
    static bool IsBombDue(GameFieldInfo field)
    {
        // Looks one step ahead: with a limit of 5, a bomb at 4 gives 4 + 1 >= 5, and the game
        // stops before the tap that would set it off.
        foreach (var card in field.cardArr.Items)
            if (CardRules.IsBomb(card.modifier) && card.mod_count + 1 >= CardRules.GetBombModCoint(card.modifier)) return true;
        return false;
    }

    /// <summary>A face that nobody had seen before may have been seen since.</summary>
    static string Picture(GameFieldInfo field, string? earlier = null)
    {
        var text = new StringBuilder();
        text.AppendLine($"stars {field.GetUserStarCount()} chips {field.GetUserChipsCount()} perks {field.GetUserCupsCount()} {field.GetUserWandsCount()} {field.GetUserSwordCount()} {field.GetUserPentaclesCount()}");
        text.AppendLine($"combo {field.GetComboInfo().id} {field.combos.user_combo_count} {field.combos.user_combo_card_count} [{field.combos.user_combo_card_suit_table.GetString()}] [{field.combos.user_combo_card_mod_table.GetString()}]");
        text.AppendLine($"run {field.userChainCount} {field.userRealChainCount} {field.userTotalFieldCardCount} draws {field.GetUsedDeckCardCount()}");
        text.AppendLine("hand " + string.Join(' ', field.handCardArr.Items.ToArray().Select(card => card.card_id)));
        // Sorted by id, because the pictures are compared line by line and the order in the array
        // need not survive an undo.
        foreach (var card in field.cardArr.Items.ToArray().OrderBy(card => card.card_id))
        {
            // Values that do not matter in a state are blanked, so leftovers do not count as
            // differences: mod_count without a modifier, is_open on a card lying face down,
            // changer on a card in the hand.
            var key = $"{card.card_id}: {card.place} {card.x:0} {card.y:0} {card.angle} {card.depth} up {card.is_up} {card.modifier} {(card.modifier == CardModifier.none ? 0 : card.mod_count)} {(card.modifier == CardModifier.bsuit ? (card.modifier_suit, card.modifier_suit_1, card.modifier_suit_2, card.modifier_suit_3) : "")} {(card.is_up ? card.is_open : "")} {(card.inHand ? "" : card.changer)} ";
            var face = $"{card.card} {card.suit}";
            // The key holds the whole state but the face. If the earlier picture has the same key
            // followed by a question mark, the face is masked here too, even if the card has been
            // turned up and given a rank since.
            if (earlier is not null && earlier.Contains(key + "?")) face = "?";
            else if (card.card == CardType.none || !card.is_up && card.place != StartCardPlace.hand) face = "?";
            text.AppendLine(key + face);
        }
        return text.ToString();
    }
}
