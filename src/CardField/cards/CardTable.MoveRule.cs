// Which card may follow which.
public abstract partial class CardTable
{
    /// <summary>Lies open on the field, and fits.</summary>
    public bool IsPlayable(Cell card) => card is { is_up: true, is_open: true } && IsFieldCard(card) && IsPutCard(card);

    /// <summary>Does this card fit the hand?</summary>
    public bool IsPutCard(Cell card) => GetUpHandCard() is { } hand && IsPutCard_2(card, hand);

    public static bool IsPutCard_2(Cell card, Cell? handCard)
    {
        if (handCard is null || IsNotTapCard(card.card)) return false;
        if (handCard.card == CardType.wild) return true;
        switch (card.modifier)
        {
            // a lock asks for suits only: under colour ice there may be no rank yet
            case CardModifier.color_ice_black: return CardRules.IsBlack(handCard.suit);
            case CardModifier.color_ice_red: return !CardRules.IsBlack(handCard.suit);
            case CardModifier.color_ice: return true;
            case CardModifier.bsuit: return IsSuitIceExists(card, handCard);
        }
        if (card.card == CardType.suit || handCard.card == CardType.suit) return card.suit == handCard.suit;
        return IsNextChainCard(handCard.card, card.card);
    }

    /// <summary>Special cards act by themselves and can't be played.</summary>
    public static bool IsNotTapCard(CardType cardType) => cardType is
        CardType.wild or CardType.jackpot or CardType.plus
        or >= CardType.plus_2 and <= CardType.jackpot_3
        or CardType.sun or CardType.moon
        or >= CardType.plus_5 and <= CardType.plus_9;

    /// <summary>Is the second rank one above or below the first?</summary>
    public static bool IsNextChainCard(CardType card, CardType checkCard) =>
        checkCard == CardRules.PreviousRank(card) || checkCard == CardRules.NextRank(card);

    public static void GetNextChainCard(CardType card, out CardType prewCard, out CardType nextCard)
    {
        prewCard = CardRules.PreviousRank(card);
        nextCard = CardRules.NextRank(card);
    }

    public static bool IsDefaultCard(Cell card) => CardRules.IsRank(card.card);

    /// <summary>Open cards that could be played on a hand card. The list is the scratch list.</summary>
    public cPoolInfo<Cell> GetNextChainCard_2(Cell handCard)
    {
        tmpCardArr.Clear();
        foreach (var card in cardArr.Items)
        {
            if (!card.is_up || !card.is_open || card.inHand || card.place == StartCardPlace.add_deck) continue;
            if (IsPutCard_2(card, handCard)) tmpCardArr.AddItem(card);
        }
        return tmpCardArr;
    }

    /// <summary>Does the rank of any open card fit the hand? Modifiers are ignored.</summary>
    public bool IsForHandCardExists()
    {
        if (GetUpHandCard() is not { } hand) return false;
        if (hand.card == CardType.wild) return true;
        foreach (var card in cardArr.Items)
            if (card.is_up && card.card != CardType.none && IsFieldCard(card) && IsNextChainCard(hand.card, card.card)) return true;
        return false;
    }

    /// <summary>How many ranks can be seen more than once, and how many just once.</summary>
    public void GetSameUpCardCount(out int sameCard, out int diffCardType)
    {
        Span<int> counts = stackalloc int[CardRules.KindCount];
        if (GetUpHandCard() is { } hand) counts[(int)hand.card]++;
        foreach (var card in cardArr.Items)
            if (card.is_up && IsDefaultCard(card) && IsFieldCard(card)) counts[(int)card.card]++;

        sameCard = diffCardType = 0;
        foreach (var count in counts)
        {
            if (count > 1) sameCard++;
            else if (count == 1) diffCardType++;
        }
    }
}
