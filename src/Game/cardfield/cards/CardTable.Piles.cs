// The hand at the bottom and the stock beside it.
public abstract partial class CardTable
{
    public cPoolInfo<Cell> GetHandArr() => hand_card_arr;

    public Cell? GetInitHandCard()
    {
        foreach (var card in cardarr.Items)
            if (card.place == StartCardPlace.hand) return card;
        return null;
    }

    public Cell? GetTopDeckCard()
    {
        Cell? top = null;
        foreach (var card in cardarr.Items)
            if (card.depth > (top?.depth ?? int.MinValue) && IsDeckCard(card)) top = card;
        return top;
    }

    public bool IsTopDeck(Cell card) => GetTopDeckCard()?.card_id == card.card_id;

    public int GetCardHandDepth(Cell card) => Math.Max(0, hand_card_arr.GetIndex(card));

    /// <summary>The stock from its top card down. The list is the scratch list.</summary>
    internal cPoolInfo<Cell> GetDeckSortArrDown()
    {
        tmp_card_arr.Clear();
        foreach (var card in cardarr.Items)
            if (IsDeckCard(card)) tmp_card_arr.AddItem(card);
        tmp_card_arr.Sort(SortCardDepthDown.Instance);
        return tmp_card_arr;
    }

    /// <summary>Every card that started at a place, in play or not. The list is the scratch list.</summary>
    public cPoolInfo<Cell> GetOriginalCardPool(StartCardPlace place)
    {
        tmp_card_arr.Clear();
        foreach (var card in cardarr.Items)
            if (card.place == place) tmp_card_arr.AddItem(card);
        return tmp_card_arr;
    }
}
