/// <summary>
/// The cards of a level and how they lie: on the field, on the hand, in the stock, one on another. It answers what
/// can be seen and what could be played; what a move does is none of its business.
/// </summary>
public abstract partial class CardTable(uint seed) : ScreenOrders(seed)
{
    internal const int max_deck_card = 20; // the fan of the stock grows no wider
    internal readonly lPoolInfo<Cell> cardarr = new(); // every card of the level
    internal readonly cPoolInfo<Cell> hand_card_arr = new(); // the top card is the last
    internal readonly cPoolInfo<Cell> tmp_card_arr = new(); // the scratch list: good until its next user
    internal readonly PoolCache<cPoolInfo<Cell>> card_pool = new(0); // lists for whoever needs one for longer
    internal int last_card_id;

    /// <summary>Takes all cards off.</summary>
    internal void ClearCards()
    {
        foreach (var card in cardarr.Items) card.active = false;
        cardarr.Clear();
        hand_card_arr.Clear();
        disabled_depth_card_arr.Clear();
        tmp_card_arr.Clear();
        card_pool.Recycle();
        up_card_count = 0;
    }

    /// <summary>A blank card. Its place is left to the caller.</summary>
    public Cell AddCard(int card_id, float x, float y, float angle)
    {
        var card = cardarr.AddItem();
        card.OnInit();
        card.active = true;
        card.card_id = card_id;
        card.x = x;
        card.y = y;
        card.angle = angle;
        card.InitCornerPoints(card_width_half, card_heigth_half);
        cardarr.Changed = true;
        return card;
    }

    internal Cell AddNewCard(Vector2 pos, StartCardPlace place)
    {
        var card = AddCard(NewCardId(), pos.X, pos.Y, 0);
        card.place = place;
        return card;
    }

    internal int NewCardId() => ++last_card_id;

    /// <summary>Takes every card with this id out of the level. Its views stay.</summary>
    public void RemoveCard(int card_id)
    {
        for (var i = cardarr.Count - 1; i >= 0; i--)
        {
            if (cardarr.Items[i].card_id != card_id) continue;
            cardarr.Items[i].active = false;
            cardarr.RemoveItem(i);
        }
    }

    public Cell? GetCard(int id)
    {
        foreach (var card in cardarr.Items)
            if (card.card_id == id) return card;
        return null;
    }

    public Vector2 GetCardPos(int card_id) => GetCard(card_id) is { } card ? new(card.x, card.y) : default;

    public float GetCardAngle(int card_id) => GetCard(card_id)?.angle ?? 0;

    /// <summary>Follows the screen, when the bottom row has moved with it: nothing is shown anew.</summary>
    public void SetCorrectCardPos(int card_id, float x, float y)
    {
        if (GetCard(card_id) is { } card) MoveTo(card, new(x, y));
    }

    internal void MoveTo(Cell card, Vector2 pos)
    {
        card.x = pos.X;
        card.y = pos.Y;
        card.InitCornerPoints(card_width_half, card_heigth_half);
    }

    public static bool IsPoolCardExists(Cell card, cPoolInfo<Cell> pool) => GetCardIndex(pool, card) >= 0;

    public static bool IsCardExists(Cell card, Cell[] arr) => Array.Exists(arr, other => other.card_id == card.card_id);

    public bool IsHandCard(Cell card) => card.in_hand;

    /// <summary>Lies on the field, whether covered or not.</summary>
    public bool IsFieldCard(Cell card) => card.place == StartCardPlace.field && !card.in_hand;

    /// <summary>Lies in the stock.</summary>
    public bool IsDeckCard(Cell card) => card.place == StartCardPlace.add_deck && !card.in_hand;

    public Cell? GetUpHandCard() => hand_card_arr.Count > 0 ? hand_card_arr.Items[^1] : null;

    internal void PutOnHand(Cell card)
    {
        card.in_hand = true;
        hand_card_arr.AddItem(card);
    }

    internal void TakeFromHand(Cell card)
    {
        card.in_hand = false;
        hand_card_arr.RemoveItem(hand_card_arr.GetIndex(card));
    }

    public bool IsGameFieldCardExists()
    {
        foreach (var card in cardarr.Items)
            if (IsFieldCard(card)) return true;
        return false;
    }

    public int GetFieldCardCount()
    {
        var count = 0;
        foreach (var card in cardarr.Items)
            if (IsFieldCard(card)) count++;
        return count;
    }

    public int GetFieldDownCardCount()
    {
        var count = 0;
        foreach (var card in cardarr.Items)
            if (IsFieldCard(card) && !card.is_up) count++;
        return count;
    }

    public int GetHandCardFromFieldCount()
    {
        var count = 0;
        foreach (var card in hand_card_arr.Items)
            if (card.place == StartCardPlace.field) count++;
        return count;
    }

    public int GetDeckCardCount()
    {
        var count = 0;
        foreach (var card in cardarr.Items)
            if (IsDeckCard(card)) count++;
        return count;
    }

    /// <summary>Every card that began in the stock, drawn or not.</summary>
    public int GetDeckCount()
    {
        var count = 0;
        foreach (var card in cardarr.Items)
            if (card.place == StartCardPlace.add_deck) count++;
        return count;
    }

    /// <summary>The field cards with a modifier; for the suit lock the suits that still hold.</summary>
    public int GetFieldModCount(CardModifier modifier)
    {
        var count = 0;
        foreach (var card in cardarr.Items)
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
    public Cell? GetCardPair(CardType card_type, float center_pos_x, float center_pos_y)
    {
        Cell? nearest = null;
        var shortest = float.MaxValue;
        foreach (var card in cardarr.Items)
        {
            if (card.wait_act || !card.is_up || card.card != card_type) continue;
            var distance = Vector2.DistanceSquared(new(card.x, card.y), new(center_pos_x, center_pos_y));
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
        foreach (var card in cardarr.Items)
            if (card.depth > (top?.depth ?? -1) && !IsDisabledDepthCard(card) && PointInRectangle(card, x, y)) top = card;
        return top;
    }

    public Cell[] GetCards(float x, float y)
    {
        var found = new List<Cell>();
        foreach (var card in cardarr.Items)
            if (!IsDisabledDepthCard(card) && PointInRectangle(card, x, y)) found.Add(card);
        return [.. found];
    }
}
