// What can be seen: counts over the face-up cards of the field and the top of the hand.
public abstract partial class CardTable
{
    /// <summary>
    /// Relies on the is_up flag from the last GetTurnedCards pass, so counts taken after cards move
    /// but before that pass are stale. Cards hidden by the depth filter still count.
    /// </summary>
    internal bool IsUpFieldCard(Cell card) => card.is_up && IsFieldCard(card);

    internal int GetUpCardCount(CardType cardType) => GetUpCardNoHandCount(cardType) + (GetUpHandCard()?.card == cardType ? 1 : 0);

    internal int GetUpCardNoHandCount(CardType cardType)
    {
        var count = 0;
        foreach (var card in cardArr.Items)
            if (card.card == cardType && IsUpFieldCard(card)) count++;
        return count;
    }

    /// <summary>
    /// A field card without a rank is skipped even if its suit matches; the hand card is compared
    /// by suit alone.
    /// </summary>
    internal int GetUpCardCount(SuitType suit)
    {
        var count = GetUpHandCard()?.suit == suit ? 1 : 0;
        foreach (var card in cardArr.Items)
            if (card.suit == suit && card.card != CardType.none && IsUpFieldCard(card)) count++;
        return count;
    }

    internal int GetUpCardCount(CardType cardType, SuitType suit)
    {
        var count = GetUpHandCard() is { } hand && hand.card == cardType && hand.suit == suit ? 1 : 0;
        foreach (var card in cardArr.Items)
            if (card.card == cardType && card.suit == suit && IsUpFieldCard(card)) count++;
        return count;
    }

    /// <summary>All ranks at once.</summary>
    internal void CountUpRanks(Span<int> counts)
    {
        // The caller's span is wiped first and must have room for each RankIndex.
        counts.Clear();
        foreach (var card in cardArr.Items)
            if (CardRules.IsRank(card.card) && IsUpFieldCard(card)) counts[CardRules.RankIndex(card.card)]++;
        // IsFieldCard rejects cards in the hand, so the top one is added here: two open field
        // cards of its rank give 3.
        if (GetUpHandCard() is { } hand && CardRules.IsRank(hand.card)) counts[CardRules.RankIndex(hand.card)]++;
    }
}
