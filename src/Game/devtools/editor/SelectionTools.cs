/// <summary>What the level's maker has chosen on the field, and its outlines.</summary>
public static class SelectionTools
{
    /// <summary>
    /// The live list and not a copy: whoever changes the selection while going through it should
    /// copy it first.
    /// </summary>
    public static cPoolInfo<Cell> GetSelectedCards(this GameFieldInfo field) => field.selection.Cards;

    public static bool IsSelectedCard(this GameFieldInfo field) => field.selection.Cards.Count > 0;

    public static bool IsSelectedCard(this GameFieldInfo field, int cardId)
    {
        // Cards are matched by id, so another object with the same id counts as chosen.
        foreach (var card in field.selection.Cards.Items)
            if (card.card_id == cardId) return true;
        return false;
    }

    public static bool IsSelectedCard(this GameFieldInfo field, Cell card) => field.IsSelectedCard(card.card_id);

    public static bool IsSingleCardSelected(this GameFieldInfo field) => field.selection.Cards.Count == 1;

    public static bool IsMultiplyCardSelected(this GameFieldInfo field) => field.selection.Cards.Count > 1;

    public static void SetSingleSelectCard(this GameFieldInfo field, int cardId)
    {
        // Looked up before the list is cleared, so an unknown id leaves the old selection in
        // place.
        if (field.GetCard(cardId) is not { } card) return;
        field.selection.Cards.Clear();
        field.selection.Cards.AddItem(card);
    }

    /// <summary>
    /// Adds without asking whether the card is chosen already; callers check that first, or the
    /// card would be listed twice.
    /// </summary>
    public static void AddSingleSelectCard(this GameFieldInfo field, int cardId)
    {
        if (field.GetCard(cardId) is { } card) field.selection.Cards.AddItem(card);
    }

    /// <summary>
    /// The check is made anew for each id, so one that stands twice in the array is added once.
    /// </summary>
    public static void AddSelectCard(this GameFieldInfo field, int[] cardIds)
    {
        foreach (var id in cardIds)
            if (!field.IsSelectedCard(id)) field.AddSingleSelectCard(id);
    }

    public static void RemoveSingleSelectCard(this GameFieldInfo field, int cardId)
    {
        if (field.GetCard(cardId) is { } card) field.RemoveSelectedCard(card);
    }

    public static void RemoveSelectedCard(this GameFieldInfo field, Cell card)
    {
        // Runs from the end, so that removing an entry doesn't make the loop skip one. It goes on
        // after a hit and would take out a double entry as well.
        for (var i = field.selection.Cards.Count - 1; i >= 0; i--)
            if (field.selection.Cards.Items[i].card_id == card.card_id) field.selection.Cards.RemoveItem(i);
    }

    /// <summary>
    /// Empties the list but leaves the outlines on the field.
    /// </summary>
    public static void ClearCardSelected(this GameFieldInfo field) => field.selection.Cards.Clear();

    /// <summary>Notes which chosen cards nothing touches: a drag slides those over whatever they cross.</summary>
    public static void AddSelectedMoveTop(this GameFieldInfo field)
    {
        // Filled afresh from the present layout. Call it after the selection changes and before a
        // drag, since the drag relies on it.
        field.selection.OnTop.Clear();
        foreach (var card in field.selection.Cards.Items)
            if (field.GetIntersectCards(card).Count == 0) field.selection.OnTop.AddItem(card);
    }

    /// <summary>
    /// Answers from the list that AddSelectedMoveTop made last, not from where the cards lie now.
    /// </summary>
    public static bool IsSelectedMoveTopCard(this GameFieldInfo field, Cell card) => CardTable.IsPoolCardExists(card, field.selection.OnTop);

    public static void AddSelectCardWithView(this GameFieldInfo field, int cardId)
    {
        // Switches the card: chosen becomes free and free becomes chosen. Unknown or disabled
        // cards are left alone.
        if (field.GetCard(cardId) is not { } card || !field.IsEnabledFieldCard(card)) return;
        if (field.IsSelectedCard(card)) field.Deselect(card);
        else field.Select(card);
        field.ViewCardPos(card);
    }

    /// <summary>Begins to draw a box round cards.</summary>
    public static void AddSelectBoxView(this GameFieldInfo field, float x1, float y1, float x2, float y2)
    {
        // A new box starts from nothing: the selection, its outlines and a former box all go.
        field.selection.Cards.Clear();
        field.ClearViewTable<CardSelectView>();
        field.ClearViewTable<BoxSelectView>();
        var view = field.AddView<BoxSelectView>(-1);
        (view.up_left_corner, view.up_right_corner) = (new(x1, y1), new(x2, y1));
        (view.down_rigth_corner, view.down_left_corner) = (new(x2, y2), new(x1, y2));
    }

    /// <summary>Chooses what the box touches now, and gives up what it has left.</summary>
    public static void AddSelectBoxPosView(this GameFieldInfo field, float x1, float y1, float x2, float y2, int topDepth)
    {
        _ = topDepth; // the box chooses from every layer
        // The drag may run in any direction. From (10, 5) to (-20, 30) gives left -20, right 10,
        // top 30 and bottom 5; y grows upwards.
        var (left, right, top, bottom) = (MathF.Min(x1, x2), MathF.Max(x1, x2), MathF.Max(y1, y2), MathF.Min(y1, y2));
        Vector2 upLeft = new(left, top), upRight = new(right, top), lowRight = new(right, bottom), lowLeft = new(left, bottom);
        // The box belongs to no card, so its view goes under -1 instead of a card's id.
        var view = field.AddView<BoxSelectPosView>(-1);
        (view.up_left_corner, view.up_right_corner, view.down_rigth_corner, view.down_left_corner) = (upLeft, upRight, lowRight, lowLeft);

        foreach (var card in field.cardArr.Items)
        {
            if (!field.IsEnabledFieldCard(card)) continue;
            var inside = CardTable.Intersects(card, upLeft, upRight, lowLeft, lowRight);
            // Acts on a change alone: a card inside and chosen, or outside and free, is passed
            // over, which spares redrawing it at each move of the box.
            if (inside == field.IsSelectedCard(card)) continue;
            if (inside) field.Select(card);
            else field.Deselect(card);
            field.ViewCardPos(card);
        }
        // Select appends cards as the box reaches them, so the list is put back into the
        // comparer's order.
        field.selection.Cards.Sort(SortCardDepthUp.Instance);
    }

    /// <summary>
    /// Takes the box away and keeps what it chose.
    /// </summary>
    public static void ClearBoxSelectView(this GameFieldInfo field) => field.ClearViewTable<BoxSelectView>();

    /// <summary>
    /// Expects a card that isn't chosen yet, which both callers check. An outline that is there
    /// already is kept as it is.
    /// </summary>
    static void Select(this GameFieldInfo field, Cell card)
    {
        field.selection.Cards.AddItem(card);
        if (!field.IsViewExists<CardSelectView>(card.card_id)) field.AddSelectCardView(card, SelectType.multiply);
    }

    static void Deselect(this GameFieldInfo field, Cell card)
    {
        // The card leaves the selection before its depth is checked, so the check sees it as an
        // unchosen card.
        field.RemoveSelectedCard(card);
        field.RemoveView<CardSelectView>(card.card_id);
        field.CheckCardDepth(card);
    }

    /// <summary>The list is the scratch list: good until its next user.</summary>
    public static cPoolInfo<Cell> GetIntersectCardsSelected(this GameFieldInfo field, Cell card)
    {
        // Cleared at each call, so copy the result if another method that uses tmpCardArr runs
        // before you are done with it.
        field.tmpCardArr.Clear();
        foreach (var other in field.selection.Cards.Items)
            if (other.card_id != card.card_id && field.Intersects_2(card, other)) field.tmpCardArr.AddItem(other);
        return field.tmpCardArr;
    }

    public static bool GetSelecetdVertCoord(this GameFieldInfo field, out float y) => field.IsShared(static card => card.y, out y); // sic

    public static bool GetSelecetdHorCoord(this GameFieldInfo field, out float x) => field.IsShared(static card => card.x, out x);

    /// <summary>
    /// Compares the others with the first card. The out value is meaningful when the result is
    /// true; with fewer than two cards it is 0, and after a mismatch it is still the first card's.
    /// </summary>
    static bool IsShared(this GameFieldInfo field, Func<Cell, float> of, out float value)
    {
        value = 0f;
        if (field.selection.Cards.Count < 2) return false;
        value = of(field.selection.Cards.Items[0]);
        foreach (var card in field.selection.Cards.Items)
        {
            var other = of(card);
            // The tolerance grows with the numbers: at 500 it is 0.0005, so 500 and 500.0003 are
            // one line and 500 and 500.001 are not. Near 0 a tiny fixed bound takes over.
            var most = MathF.Max(MathF.Max(MathF.Abs(value), MathF.Abs(other)) * 1e-6f, float.Epsilon * 8f);
            if (value != other && MathF.Abs(value - other) >= most) return false;
        }
        return true;
    }

    public static void GetSelectedCardsMinMaxPoint(this GameFieldInfo field, out Vector2 min, out Vector2 max) => GetMinMaxPoint(field.selection.Cards.Items, out min, out max);

    /// <summary>
    /// The middle of the box round the cards, not the mean of their places: one far card shifts it
    /// as much as several together would. An empty selection gives 0, 0.
    /// </summary>
    public static Vector2 GetSelectedCardsCenterPos(this GameFieldInfo field)
    {
        field.GetSelectedCardsMinMaxPoint(out var min, out var max);
        return min + (max - min) / 2f;
    }

    internal static void GetMinMaxPoint(ReadOnlySpan<Cell> cards, out Vector2 min, out Vector2 max)
    {
        (min, max) = cards.Length == 0 ? default : (new Vector2(float.MaxValue), new Vector2(float.MinValue));
        // Corners are used instead of x and y so that turned cards count with their full extent.
        // They have to be up to date, which SetNewCardPos alone doesn't ensure.
        foreach (var card in cards)
            foreach (var corner in (ReadOnlySpan<Vector2>)[card.up_left, card.up_right, card.low_left, card.low_right])
                (min, max) = (Vector2.Min(min, corner), Vector2.Max(max, corner));
    }

    public static CardSelectView AddSelectCardView(this GameFieldInfo field, Cell card, SelectType selectType)
    {
        var view = field.AddView<CardSelectView>(card.card_id);
        (view.select_type, view.is_top, view.depth) = (selectType, false, card.depth);
        (view.x, view.y, view.angle) = (card.x, card.y, card.angle);
        // Worked out from the place and angle, not read from the card, so the outline is right
        // even while the card's own corners are behind.
        view.up_left_corner = Cell.UpperLeftCorner(field.cardWidthHalf, field.cardHeightHalf, card.x, card.y, card.angle);
        view.up_right_corner = Cell.UpperRightCorner(field.cardWidthHalf, field.cardHeightHalf, card.x, card.y, card.angle);
        view.down_left_corner = Cell.LowerLeftCorner(field.cardWidthHalf, field.cardHeightHalf, card.x, card.y, card.angle);
        view.down_right_corner = Cell.LowerRightCorner(field.cardWidthHalf, field.cardHeightHalf, card.x, card.y, card.angle);
        return view;
    }

    /// <summary>The outline lies over every card.</summary>
    public static void AddTopSelectCardView(this GameFieldInfo field, Cell card, SelectType selectType)
    {
        var view = field.AddSelectCardView(card, selectType);
        (view.depth, view.is_top) = (field.GetTotalTopDepth() + 10, true);
    }

    public static void SetSingleSelectCardView(this GameFieldInfo field, int cardId)
    {
        // Clears the outlines and not the selection; SetSingleSelectCard does that part.
        field.ClearViewTable<CardSelectView>();
        field.AddSingleSelectCardView(cardId);
    }

    public static void AddSingleSelectCardView(this GameFieldInfo field, int cardId)
    {
        if (field.GetCard(cardId) is { } card) field.AddSelectCardView(card, SelectType.single);
    }

    /// <summary>
    /// Copies the card's stored corners, unlike AddSelectCardView, so these must have been rebuilt
    /// after the card was moved or turned.
    /// </summary>
    public static void AddSelectCardPosView(this GameFieldInfo field, Cell card)
    {
        var view = field.AddView<CardSelectPosView>(card.card_id);
        (view.x, view.y, view.angle, view.depth) = (card.x, card.y, card.angle, card.depth);
        (view.up_left_corner, view.up_right_corner) = (card.up_left, card.up_right);
        (view.down_left_corner, view.down_right_corner) = (card.low_left, card.low_right);
    }

    public static bool IsTopSelectedCard(this GameFieldInfo field)
    {
        foreach (var view in field.AddViewTable<CardSelectView>().Items)
            if (view.is_top) return true;
        return false;
    }

    /// <summary>Shows the outlines over all cards, or among them again.</summary>
    public static void SetSelectedDepthChange(this GameFieldInfo field)
    {
        // Whether the outlines are on top is known from the views alone, so it must be read before
        // they are cleared.
        var top = !field.IsTopSelectedCard();
        field.ClearViewTable<CardSelectView>();
        foreach (var card in field.selection.Cards.Items)
        {
            // Cards that don't count as field cards stay chosen but get no outline here.
            if (!field.IsFieldCard(card)) continue;
            if (top) field.AddTopSelectCardView(card, field.SelectedAs());
            else field.AddSelectCardView(card, field.SelectedAs());
        }
    }

    public static void ShowSelected(this GameFieldInfo field)
    {
        field.ClearViewTable<CardSelectView>();
        foreach (var card in field.selection.Cards.Items) field.AddSelectCardView(card, field.SelectedAs());
    }

    internal static SelectType SelectedAs(this GameFieldInfo field) => field.IsMultiplyCardSelected() ? SelectType.multiply : SelectType.single;

    /// <summary>
    /// Replaces the old outline, so that it takes on the card's new place, angle and depth, and the
    /// type that fits the present number of chosen cards.
    /// </summary>
    internal static void RefreshSelectCardView(this GameFieldInfo field, Cell card)
    {
        field.RemoveView<CardSelectView>(card.card_id);
        field.AddSelectCardView(card, field.SelectedAs());
    }
}
