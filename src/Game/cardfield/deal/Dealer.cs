// Ranks are made while the level is played: when a card turns face up, or when it is drawn.
public sealed partial class GameFieldInfo
{
    /// <summary>Gives the cards that lie open at the start their ranks and suits.</summary>
    void InitCardChain()
    {
        while (GetRandomUnrankedCard() is { } card)
        {
            if (IsComboNextStarLimit(GetMaxReadyChainLength()))
            {
                MoveChainRandomUp();
                card.card = GetFieldAndHandBreakCardType();
            }
            else if (IsChainCard())
            {
                card.card = GetRandomNextChainCardField();
                user_chain_card_count++;
            }
            else
            {
                card.card = GetFieldAndHandBreakCardType();
            }

            if (card.suit == SuitType.none) card.suit = GetRandomSuitType(card.card);
            AddChainCardCount(card.card);
        }

        if (GetUpHandCard() is { card: CardType.none } hand)
        {
            hand.card = IsChainCard() ? GetRandomNextChainCardField() : GetFieldAndHandBreakCardType();
        }

        foreach (var card in cardarr.Items)
        {
            if (card.is_up && card.suit == SuitType.none) card.suit = GetRandomSuitType(card.card);
        }

        foreach (var card in cardarr.Items)
        {
            if (card.is_up) SetRandomModSuitCard(card, 0);
        }
    }

    /// <summary>Colour ice keeps its secret until it breaks.</summary>
    Cell? GetRandomUnrankedCard()
    {
        var seen = 0;
        Cell? choice = null;
        foreach (var card in cardarr.Items)
        {
            if (card.card != CardType.none || IsHideCard(card.modifier) || !IsUpFieldCard(card)) continue;
            if (random.Range(0, ++seen) == 0) choice = card;
        }

        return choice;
    }

    /// <summary>The rank of a field card that turns face up, or whose colour ice breaks.</summary>
    void CreateCardType(Cell up_card)
    {
        int length = GetChainLength(), made = user_chain_card_count; // as they stand before bought cards are planned
        var ready = GetMaxReadyChainLength();
        if (IsComboStarLimit(ready))
        {
            MoveChainRandomUp();
            up_card.card = GetFieldAndHandBreakCardType();
            Array.Clear(chain_card_type);
        }
        else if (IsChainCard() && IsModifierChain(up_card))
        {
            up_card.card = GetChainRank(up_card, length - made, ready);
            user_chain_card_count++;
            prepared_chain_card.AddItem(up_card);
            AddChainCardType(up_card.card);
        }
        else
        {
            up_card.card = GetRankForLater(up_card, ready);
        }

        AddChainCardCount(up_card.card);
    }

    CardType GetChainRank(Cell up_card, int rest, int ready)
    {
        var rank = GetRandomNextChainCardField(up_card, rest);
        if (rank != CardType.none) return rank;

        var next = GetNotZeroChainLength() - 1;
        var chance = random.Range(0, 100);
        return next < ready || next <= 0 || chance > 64 || IsComboStarLimit(next)
            ? GetFieldAndHandBreakCardType()
            : GetRandomLimitChainCardField(up_card, next);
    }

    /// <summary>The current run is complete: the card joins a later one, or fits nowhere.</summary>
    CardType GetRankForLater(Cell up_card, int ready)
    {
        var next = GetNotZeroChainLength() - 1;
        if (next <= 0 || next < ready || IsComboNextStarLimit(ready))
        {
            Array.Clear(chain_card_type);
            return GetFieldAndHandBreakCardType();
        }

        var rank = GetRandomLimitChainCardField(up_card, next);
        if (GetUpCardNoHandCount(rank) > 0) rank = GetFieldAndHandBreakCardType();
        AddChainCardType(rank);
        return rank;
    }

    /// <summary>The rank of a stock card that has just come onto the hand.</summary>
    void CreateDeckCardType(Cell card)
    {
        if (!IsChainCard())
        {
            card.card = GetFieldAndHandBreakCardTypeForHand();
        }
        else if (user_card_lose <= 0)
        {
            card.card = GetRandomNextChainCardField();
            user_chain_card_count++;
        }
        else
        {
            // whoever leaves playable cards behind gets no run as a present
            card.card = GetUniqueUpCardType(GetRandomCard());
        }

        AddChainCardCount(card.card);
    }

    void AddChainCardCount(CardType card) => card_count_dict[RankIndex(card)]++;

    void AddChainCardType(CardType card) => chain_card_type[RankIndex(card)]++;
}
