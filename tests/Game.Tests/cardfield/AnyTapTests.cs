/// <summary>
/// Presses buttons and cards at random on many fields and checks after each press that the field
/// still obeys its rules. Each seed from 1 to 300 gets its own Random, which both creates the field
/// and chooses the 150 presses, so games can run side by side and a reported seed and press lead
/// back to the same fault. Press makes one move, through Playable when it wants a card that fits;
/// Fault then returns the first broken rule or null.
/// </summary>
public class AnyTapTests
{
    [Fact]
    public void Whatever_a_player_presses_the_field_stays_whole()
    {
        Parallel.For(1, 301, seed =>
        {
            var dice = new Random(seed);
            var field = WildField.Create(dice);
            for (var press = 0; press < 150; press++)
            {
                Press(field, dice);
                if (Fault(field) is { } fault) Assert.Fail($"seed {seed}, press {press}: {fault}");
            }
        });
    }

    /// <summary>
    /// Of 16 numbers, 9 to 15 play a card that fits. When none fits, they fall to the default like
    /// 6, 7 and 8, which tap any card, fitting or not. Number 2 does so too while the stock still
    /// has cards. Number 5 taps an id that no card should have.
    /// </summary>
    static void Press(GameFieldInfo field, Random dice)
    {
        switch (dice.Next(16))
        {
            case 0: field.CardPlayUndo(); break;
            case 1: field.AddWildCard(); break;
            case 2 when field.GetDeckCardCount() == 0: field.AddExtraCards(5); break;
            case 3: WildField.PlayShows(field); break;
            case 4: field.OnUpdate(.02f); break;
            case 5: field.OnCardTap(-1); break;
            case > 8 when Playable(field) is { Length: > 0 } cards: field.OnCardTap(cards[dice.Next(cards.Length)].card_id); break;
            default: field.OnCardTap(field.cardArr.Items[dice.Next(field.cardArr.Count)].card_id); break;
        }
    }

    static Cell[] Playable(GameFieldInfo field) =>
        field.GetUpHandCard() is { } hand ? field.GetNextChainCard_2(hand).Items.ToArray() : [];

    /// <summary>
    /// The order matters: ids and hand are checked before the single cards, and the depths come
    /// last, as they no longer count once the game is complete.
    /// </summary>
    static string? Fault(GameFieldInfo field)
    {
        var cards = field.cardArr.Items.ToArray();
        var hand = field.handCardArr.Items.ToArray();
        if (cards.DistinctBy(card => card.card_id).Count() != cards.Length) return "two cards with one id";
        if (hand.Length == 0 && field.GetDeckCardCount() > 0) return "an empty hand beside a stock";
        if (hand.Except(cards).Any() || !cards.Where(card => card.inHand).ToHashSet().SetEquals(hand)) return "the hand holds what isn't there";
        foreach (var card in cards)
        {
            if (field.IsFieldCard(card) && card.is_up != field.IsCardDepthTop(card)) return $"card {card.card_id} up: {card.is_up}";
            if (card.is_up && card.suit == SuitType.none && card.card != CardType.wild) return $"card {card.card_id} lies open without a suit";
            if (card.is_up && card.card == CardType.none && !GameFieldInfo.IsHideCard(card.modifier)) return $"card {card.card_id} lies open without a rank";
        }
        if (field.IsGameComplete()) return null; // a fallen field is only for the eye
        for (var i = 0; i < hand.Length; i++)
            if (hand[i].depth != i) return $"hand card {i} at depth {hand[i].depth}";
        // The depths, sorted from high to low, must equal GetDeckCardDepth for 0, 1, 2 and so on,
        // which rules out gaps and doubles alike.
        var stock = cards.Where(field.IsDeckCard).OrderByDescending(card => card.depth).Select(card => card.depth);
        return stock.SequenceEqual(Enumerable.Range(0, field.GetDeckCardCount()).Select(GameFieldInfo.GetDeckCardDepth)) ? null : "gaps in the stock";
    }
}
