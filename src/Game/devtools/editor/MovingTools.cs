/// <summary>Dragging, turning and layering of chosen cards.</summary>
public static class MovingTools
{
    /// <summary>Where new cards appear: at the field's edge.</summary>
    internal static readonly Vector2 newCardPos = new(-865f, 0f);

    /// <summary>Drags the chosen cards. A distance of 0, 0 only layers them again.</summary>
    public static void SetNewCardDeltaPosHover(this GameFieldInfo field, float dx, float dy)
    {
        // all of them first: a card must not push another that is about to move on
        foreach (var card in field.selection.Cards.Items)
            if (card.place == StartCardPlace.field) field.SetNewCardDeltaPosHover(card, dx, dy);
        // By now every dragged card is at its new place, so depths are worked out against the
        // final layout.
        foreach (var card in field.selection.Cards.Items)
        {
            if (card.place != StartCardPlace.field) continue;
            // Cards noted as free when the drag began go on top of what they cross: over a card of
            // depth 3 they get depth 4. With nothing below, the depth stays. The others go through
            // the recursive check.
            if (!field.IsSelectedMoveTopCard(card)) field.CheckCardDepthRecursive(card);
            else if (field.GetTopIntersectCard(card) is { } below) card.depth = below.depth + 1;
            field.AddSelectCardPosView(card);
        }
        field.ChackAllCardsUpView();
    }

    /// <summary>
    /// Moves and redraws one card. Its depth is left to the caller, who should settle it after the
    /// other cards have moved.
    /// </summary>
    public static void SetNewCardDeltaPosHover(this GameFieldInfo field, Cell card, float dx, float dy)
    {
        field.MoveTo(card, new(card.x + dx, card.y + dy));
        field.ViewCardPos(card);
        field.selection.IsChanged = true;
    }

    /// <summary>The corners stay as they were and are left to the caller.</summary>
    public static void SetNewCardPos(this GameFieldInfo field, int cardId, float x, float y)
    {
        // An unknown id changes nothing and doesn't mark the selection as changed.
        if (field.GetCard(cardId) is not { } card) return;
        (card.x, card.y) = (x, y);
        field.ViewCardPos(card);
        field.selection.IsChanged = true;
    }

    public static void SetNewCardDeltaAngle(this GameFieldInfo field, int cardId, float delta)
    {
        if (field.GetCard(cardId) is { } card) field.SetNewCardDeltaAngle(card, delta);
    }

    public static void SetNewCardDeltaAngle(this GameFieldInfo field, Cell card, float delta)
    {
        // The delta is added as it is, so the angle isn't brought back into a range here.
        field.SetNewCardAngle(card, card.angle + delta);
        field.selection.IsChanged = true;
    }

    /// <summary>
    /// Rebuilds the corners with the angle, since the bounding box and the outlines read them.
    /// Marking the selection as changed is left to the caller.
    /// </summary>
    public static void SetNewCardAngle(this GameFieldInfo field, Cell card, float angle)
    {
        card.angle = angle;
        card.InitCornerPoints(field.cardWidthHalf, field.cardHeightHalf);
        field.ViewCardPos(card);
    }

    /// <summary>Each chosen card turns about itself.</summary>
    public static void SetSelectedSingleCardDeltaAngle(this GameFieldInfo field, float delta)
    {
        foreach (var card in field.selection.Cards.Items)
        {
            if (card.place != StartCardPlace.field) continue;
            field.SetNewCardDeltaAngle(card, delta);
            field.RefreshSelectCardView(card);
            // A turned card covers other ground, so its depth is checked again after the angle is
            // set.
            field.CheckCardDepthRecursive(card);
        }
        field.ChackAllCardsUpView();
    }

    /// <summary>Turns the chosen cards as a group. No card ends upside down.</summary>
    public static void SetSelectedCardDeltaAngle(this GameFieldInfo field, float delta)
    {
        // An empty selection would have 0, 0 for its centre; leaving here also keeps IsChanged as
        // it was.
        if (field.selection.Cards.Count == 0) return;
        // Taken once before the loop: the box round the cards changes as they turn, and a new
        // centre for each card would pull the group apart.
        var center = field.GetSelectedCardsCenterPos();
        // The factor turns degrees into radians, so 2.5 becomes about 0.0436.
        var turn = Matrix3x2.CreateRotation(delta * .017453292f, center);
        foreach (var card in field.selection.Cards.Items)
        {
            var place = Vector2.Transform(new(card.x, card.y), turn);
            // Leaves the corners behind; SetNewCardAngle below rebuilds them, which is why the
            // place is set first.
            field.SetNewCardPos(card.card_id, place.X, place.Y);
            var angle = card.angle + delta;
            // A card at 89 turned by 2.5 comes to 91.5, which is past 90. Adding 180 gives 271.5,
            // the same direction as -88.5: the card covers the same rectangle but is upright.
            var isUpsideDown = MathF.Abs(LayoutChecks.HalfTurn(angle)) > 90f;
            field.SetNewCardAngle(card, isUpsideDown ? LayoutChecks.HalfTurn(angle + 180f) : angle);
            field.RefreshSelectCardView(card);
            field.CheckCardDepthRecursive(card);
        }
        field.ChackAllCardsUpView();
        field.selection.IsChanged = true;
    }

    /// <summary>Moves the whole layout to the middle of the field.</summary>
    public static void SetAllCardCenter(this GameFieldInfo field)
    {
        // A copy of the cards on the field, whether chosen or not; the same array serves both
        // passes.
        Cell[] cards = [.. field.cardArr.Items.ToArray().Where(static card => card.place == StartCardPlace.field)];
        if (cards.Length == 0) return;
        SelectionTools.GetMinMaxPoint(cards, out var min, out var max);
        // From the middle of the box round all corners to the field's centre. A box from (-100, 0)
        // to (300, 200) has its middle at (100, 100), so with a centre of 0, 0 the way is (-100,
        // -100).
        var way = field.GetFieldCenter() - (min + (max - min) / 2f);
        foreach (var card in cards) field.MoveTo(card, new(card.x + way.X, card.y + way.Y));
        // A second pass, so that no card's depth is checked against one that hasn't moved yet.
        foreach (var card in cards)
        {
            // The coordinates are already right; the call redraws the card and marks the change.
            field.SetNewCardPos(card.card_id, card.x, card.y);
            field.RemoveView<CardSelectView>(card.card_id);
            field.CheckCardDepthRecursive(card);
            // Logged card by card, because AddEditActions would log the chosen cards instead of
            // those moved.
            field.AddEditAction(EditActType.moved, card);
        }
        field.ChackAllCardsUpView();
    }

    public static void SetCardDepthDown(this GameFieldInfo field)
    {
        foreach (var card in field.selection.Cards.Items)
        {
            // 0 is the lowest depth, so such a card is passed over.
            if (card.depth == 0) continue;
            card.depth--;
            field.CheckCardDepthRecursive(card);
            field.AddSelectCardPosView(card);
        }
        field.CheckAllCardDepth();
        field.ChackAllCardsUpView();
        field.selection.IsChanged = true;
        // Comes after the depth checks, so that the log holds the final depths.
        field.AddEditActions(EditActType.layered);
    }

    public static void SetCardDepthUp(this GameFieldInfo field)
    {
        foreach (var card in field.selection.Cards.Items)
        {
            // A negative result means there is nothing to rise above, and the card is passed over.
            // With 4 the card goes to 5 in one leap, where SetCardDepthDown goes by single steps.
            if (field.GetIntersectCardsUpDepth(card) is not (>= 0 and var above)) continue;
            card.depth = above + 1;
            field.CheckCardDepthRecursive(card);
            field.ViewCardPos(card);
            field.AddSelectCardPosView(card);
        }
        field.CheckAllCardDepth();
        field.ChackAllCardsUpView();
        field.ViewAllCardPos();
        field.selection.IsChanged = true;
        field.AddEditActions(EditActType.layered);
    }
}
