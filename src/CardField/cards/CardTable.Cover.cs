// Which card lies on which. A card is free when no other field card of its own depth or above touches it.
public abstract partial class CardTable
{
    internal readonly cPoolInfo<Cell> disabledDepthCardArr = new(); // hidden by the editor's depth filter

    internal int upCardCount; // cards that have turned since the robot's last move

    public bool IsDisabledDepthCard(Cell card) => disabledDepthCardArr.Count > 0 && IsPoolCardExists(card, disabledDepthCardArr);

    /// <summary>Lifts the hidden cards above everything that was placed while they were hidden.</summary>
    internal void RaiseHiddenCards()
    {
        var (top, lowest) = (-1, int.MaxValue);
        foreach (var card in cardArr.Items)
        {
            if (IsDisabledDepthCard(card)) lowest = Math.Min(lowest, card.depth);
            else if (IsFieldCard(card)) top = Math.Max(top, card.depth);
        }
        if (lowest > top) return;
        foreach (var card in disabledDepthCardArr.Items) card.depth += top + 1 - lowest;
    }

    internal bool IsEnabledFieldCard(Cell card) => IsFieldCard(card) && !IsDisabledDepthCard(card);

    public bool IsCardDepthTop(Cell card) => card.place switch
    {
        StartCardPlace.hand => true,
        StartCardPlace.add_deck => card.inHand,
        StartCardPlace.field => !IsCovered(card),
        _ => false,
    };

    bool IsCovered(Cell card)
    {
        // the card that covered it last time usually still does
        if (card.cover is { active: true } last && Covers(last, card)) return true;

        foreach (var other in cardArr.Items)
        {
            if (!Covers(other, card)) continue;
            card.cover = other;
            return true;
        }
        card.cover = null;
        return false;
    }

    bool Covers(Cell other, Cell card) =>
        other.depth >= card.depth && other.depth >= 0 && IsEnabledFieldCard(other)
        && other.card_id != card.card_id && Intersects_2(card, other);

    /// <summary>Checks every card again and returns those that were covered or uncovered. Give the list back to the cache.</summary>
    public cPoolInfo<Cell> GetAllCardsUp() => GetTurnedCards(false);

    /// <summary>The same for the cards of the field alone.</summary>
    internal cPoolInfo<Cell> CheckFieldCardsUp() => GetTurnedCards(true);

    cPoolInfo<Cell> GetTurnedCards(bool fieldOnly)
    {
        var changed = cardPool.Get();
        changed.Clear();
        foreach (var card in cardArr.Items)
        {
            if (fieldOnly && !IsFieldCard(card)) continue;
            var up = IsCardDepthTop(card);
            if (up == card.is_up) continue;
            card.is_up = up;
            changed.AddItem(card);
        }
        return changed;
    }

    public void CheckAllCardsUp()
    {
        var changed = GetAllCardsUp();
        upCardCount = changed.Count;
        cardPool.Recycle(changed);
    }
}
