// The hand at the bottom and the stock beside it.
public abstract partial class CardTable
{
    public cPoolInfo<Cell> GetHandArr() => handCardArr;

    public Cell? GetInitHandCard()
    {
        foreach (var card in cardArr.Items)
            if (card.place == StartCardPlace.hand) return card;
        return null;
    }

    public Cell? GetTopDeckCard()
    {
        Cell? top = null;
        foreach (var card in cardArr.Items)
            if (card.depth > (top?.depth ?? int.MinValue) && IsDeckCard(card)) top = card;
        return top;
    }

    public bool IsTopDeck(Cell card) => GetTopDeckCard()?.card_id == card.card_id;

    public int GetCardHandDepth(Cell card) => Math.Max(0, handCardArr.GetIndex(card));

    /// <summary>The stock from its top card down. The list is the scratch list.</summary>
    internal cPoolInfo<Cell> GetDeckSortArrDown()
    {
        tmpCardArr.Clear();
        foreach (var card in cardArr.Items)
            if (IsDeckCard(card)) tmpCardArr.AddItem(card);
        tmpCardArr.Sort(SortCardDepthDown.Instance);
        return tmpCardArr;
    }

    /// <summary>Every card that started at a place, in play or not. The list is the scratch list.</summary>
    public cPoolInfo<Cell> GetOriginalCardPool(StartCardPlace place)
    {
        tmpCardArr.Clear();
        foreach (var card in cardArr.Items)
            if (card.place == place) tmpCardArr.AddItem(card);
        return tmpCardArr;
    }
}
