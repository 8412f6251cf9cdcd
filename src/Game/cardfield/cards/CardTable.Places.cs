// Where things lie on the field: the hand at the bottom, the fan of the stock to its left.
public sealed partial class GameFieldInfo
{
    public Vector2 GetHandCardPos()
    {
        var card = GetInitHandCard() ?? (hand_card_arr.Count > 0 ? hand_card_arr.Items[0] : null);
        return new(0, card?.y ?? -(vertExtent - bottom_anchor));
    }

    /// <summary>The place of the n-th stock card, counted from the top card 0.</summary>
    public Vector2 GetDeckCardPos(int n)
    {
        var hand = GetHandCardPos();
        return new(hand.X - 1.25f * card_width - card_width / 10 * Math.Min(max_deck_card, n), hand.Y);
    }

    public static int GetDeckCardDepth(int n) => max_deck_card - n + 1;

    public Vector2 GetFieldCenter() => (FieldMin + FieldMax) / 2;

    Vector2 FieldMin => new(left_limit - horzExtent, bottom_limit - vertExtent);

    Vector2 FieldMax => new(horzExtent - right_limit, vertExtent - top_limit);

    /// <summary>Gives the editor a new stock of this size.</summary>
    public void CreateDeck(int count)
    {
        for (var i = cardarr.Count - 1; i >= 0; i--)
            if (cardarr.Items[i].place == StartCardPlace.add_deck) RemoveCard(cardarr.Items[i].card_id);
        var views = AddViewTable<CardView>();
        for (var i = views.Count - 1; i >= 0; i--)
            if (views.Items[i].init_place == StartCardPlace.add_deck) RemoveAt(views, i);

        CreateDeckCards(count);
        foreach (var card in cardarr.Items)
            if (card.place == StartCardPlace.add_deck) PrepareViews(card);
        CreateEditorUpdateInfoView();
    }

    public float GetTopAnchor() => top_anchor;

    public float GetBottomAnchor() => bottom_anchor;

    void CreateFieldBoundView()
    {
        var (min, max) = (FieldMin, FieldMax);
        AddBound(min, new(min.X, max.Y));
        AddBound(new(max.X, min.Y), max);
        AddBound(new(min.X, max.Y), max);
        AddBound(min, new(max.X, min.Y));
    }

    void AddBound(Vector2 start, Vector2 end)
    {
        var view = AddView<FieldBoundsView>(-1);
        view.start = start;
        view.end = end;
    }
}
