/// <summary>
/// The cards of a level and how they lie: on the field, on the hand, in the stock, one on another. It knows what can be seen and what could be
/// played, but not what a move does.
/// </summary>
public abstract partial class CardTable(uint seed) : ScreenOrders(seed)
{
    internal const int MaxDeckCard = 20; // the fan of the stock grows no wider
    internal readonly lPoolInfo<Cell> cardArr = new(); // every card of the level
    internal readonly cPoolInfo<Cell> handCardArr = new(); // the top card is the last
    internal readonly cPoolInfo<Cell> tmpCardArr = new(); // the scratch list: good until its next user
    internal readonly PoolCache<cPoolInfo<Cell>> cardPool = new(0); // lists that are needed for longer
    internal int lastCardId;

    /// <summary>Removes all cards.</summary>
    internal void ClearCards()
    {
        foreach (var card in cardArr.Items) card.active = false;
        cardArr.Clear();
        handCardArr.Clear();
        disabledDepthCardArr.Clear();
        tmpCardArr.Clear();
        cardPool.Recycle();
        upCardCount = 0;
    }

    /// <summary>A blank card. Its place is left to the caller.</summary>
    public Cell AddCard(int cardId, float x, float y, float angle)
    {
        var card = cardArr.AddItem();
        card.OnInit();
        card.active = true;
        card.card_id = cardId;
        card.x = x;
        card.y = y;
        card.angle = angle;
        card.InitCornerPoints(cardWidthHalf, cardHeightHalf);
        cardArr.Changed = true;
        return card;
    }

    internal Cell AddNewCard(Vector2 pos, StartCardPlace place)
    {
        var card = AddCard(NewCardId(), pos.X, pos.Y, 0);
        card.place = place;
        return card;
    }

    internal int NewCardId() => ++lastCardId;

    /// <summary>Takes every card with this id out of the level. Its views stay.</summary>
    public void RemoveCard(int cardId)
    {
        for (var i = cardArr.Count - 1; i >= 0; i--)
        {
            if (cardArr.Items[i].card_id != cardId) continue;
            cardArr.Items[i].active = false;
            cardArr.RemoveItem(i);
        }
    }

    public Cell? GetCard(int id)
    {
        foreach (var card in cardArr.Items)
            if (card.card_id == id) return card;
        return null;
    }

    public Vector2 GetCardPos(int cardId) => GetCard(cardId) is { } card ? new(card.x, card.y) : default;

    public float GetCardAngle(int cardId) => GetCard(cardId)?.angle ?? 0;

    /// <summary>Takes over the place that the screen has given a card of the bottom row.</summary>
    public void SetCorrectCardPos(int cardId, float x, float y)
    {
        if (GetCard(cardId) is { } card) MoveTo(card, new(x, y));
    }

    internal void MoveTo(Cell card, Vector2 pos)
    {
        card.x = pos.X;
        card.y = pos.Y;
        card.InitCornerPoints(cardWidthHalf, cardHeightHalf);
    }

    public static bool IsPoolCardExists(Cell card, cPoolInfo<Cell> pool) => GetCardIndex(pool, card) >= 0;

    public static bool IsCardExists(Cell card, Cell[] arr) => Array.Exists(arr, other => other.card_id == card.card_id);

    public bool IsHandCard(Cell card) => card.inHand;

    /// <summary>Lies on the field, whether covered or not.</summary>
    public bool IsFieldCard(Cell card) => card.place == StartCardPlace.field && !card.inHand;

    /// <summary>Lies in the stock.</summary>
    public bool IsDeckCard(Cell card) => card.place == StartCardPlace.add_deck && !card.inHand;

    public Cell? GetUpHandCard() => handCardArr.Count > 0 ? handCardArr.Items[^1] : null;

    internal void PutOnHand(Cell card)
    {
        card.inHand = true;
        handCardArr.AddItem(card);
    }

    internal void TakeFromHand(Cell card)
    {
        card.inHand = false;
        handCardArr.RemoveItem(handCardArr.GetIndex(card));
    }

    public bool IsGameFieldCardExists()
    {
        foreach (var card in cardArr.Items)
            if (IsFieldCard(card)) return true;
        return false;
    }

    public int GetFieldCardCount()
    {
        var count = 0;
        foreach (var card in cardArr.Items)
            if (IsFieldCard(card)) count++;
        return count;
    }

    public int GetFieldDownCardCount()
    {
        var count = 0;
        foreach (var card in cardArr.Items)
            if (IsFieldCard(card) && !card.is_up) count++;
        return count;
    }

    public int GetHandCardFromFieldCount()
    {
        var count = 0;
        foreach (var card in handCardArr.Items)
            if (card.place == StartCardPlace.field) count++;
        return count;
    }

    public int GetDeckCardCount()
    {
        var count = 0;
        foreach (var card in cardArr.Items)
            if (IsDeckCard(card)) count++;
        return count;
    }

    /// <summary>Every card that began in the stock, drawn or not.</summary>
    public int GetDeckCount()
    {
        var count = 0;
        foreach (var card in cardArr.Items)
            if (card.place == StartCardPlace.add_deck) count++;
        return count;
    }

    /// <summary>The field cards with a modifier; for the suit lock the suits that still hold.</summary>
    public int GetFieldModCount(CardModifier modifier)
    {
        var count = 0;
        foreach (var card in cardArr.Items)
            if (card.modifier == modifier && IsFieldCard(card)) count += modifier == CardModifier.bsuit ? GetSuitIceCount(card) : 1;
        return count;
    }

    /// <summary>The hand cards that it takes to clear all ice.</summary>
    public int GetBlockCardCount() =>
        GetFieldModCount(CardModifier.ice)
        + (GetFieldModCount(CardModifier.color_ice_black) + 1) / 2
        + (GetFieldModCount(CardModifier.color_ice_red) + 1) / 2
        + (GetFieldModCount(CardModifier.color_ice) + 3) / 4;

    /// <summary>The nearest open card of a kind that isn't on its way out already.</summary>
    public Cell? GetCardPair(CardType cardType, float centerPosX, float centerPosY)
    {
        Cell? nearest = null;
        var shortest = float.MaxValue;
        foreach (var card in cardArr.Items)
        {
            if (card.wait_act || !card.is_up || card.card != cardType) continue;
            var distance = Vector2.DistanceSquared(new(card.x, card.y), new(centerPosX, centerPosY));
            if (distance >= shortest) continue;
            shortest = distance;
            nearest = card;
        }
        return nearest;
    }

    /// <summary>The card under a finger, whatever its place.</summary>
    public Cell? GetTopCard(float x, float y)
    {
        Cell? top = null;
        foreach (var card in cardArr.Items)
            if (card.depth > (top?.depth ?? -1) && !IsDisabledDepthCard(card) && PointInRectangle(card, x, y)) top = card;
        return top;
    }

    public Cell[] GetCards(float x, float y)
    {
        var found = new List<Cell>();
        foreach (var card in cardArr.Items)
            if (!IsDisabledDepthCard(card) && PointInRectangle(card, x, y)) found.Add(card);
        return [.. found];
    }
}
