/// <summary>Copies and mirrors chosen cards, makes new ones and removes old ones.</summary>
public static class CopyTools
{
    /// <summary>A copy of what is chosen lies beside it, and is chosen instead.</summary>
    public static void CopySelected(this GameFieldInfo field, float dx, float dy)
    {
        field.AddEditorUndo();
        Cell[] originals = [.. field.selection.Cards.Items.ToArray().Where(static card => card.place != StartCardPlace.hand)]; // a level begins on one card
        field.selection.Cards.Clear();
        field.ClearViewTable<CardSelectView>();
        foreach (var card in originals)
        {
            var copy = field.AddCard(++field.lastCardId, card.x + dx, card.y + dy, card.angle);
            (copy.depth, copy.suit, copy.card, copy.changer) = (card.depth, card.suit, card.card, card.changer);
            (copy.place, copy.modifier, copy.is_open, copy.is_up) = (card.place, card.modifier, card.is_open, false);
            (copy.modifier_suit, copy.modifier_suit_1) = (card.modifier_suit, card.modifier_suit_1);
            (copy.modifier_suit_2, copy.modifier_suit_3) = (card.modifier_suit_2, card.modifier_suit_3);
            field.PrepareEditModSuitColor(copy);
            field.PrepareViews(copy);
            field.selection.Cards.AddItem(copy);
            field.AddEditAction(EditActType.copied, copy);
        }
        field.ShowSelected();
        field.AddEditorUndo();
        field.CreateEditorUpdateInfoView();
    }

    public static void CopySelected(this GameFieldInfo field)
    {
        field.CopySelected(MovingTools.newCardPos.X, MovingTools.newCardPos.Y);
        field.AddSelectedMoveTop();
        field.SetNewCardDeltaPosHover(0f, 0f);
    }

    public static void CopySelectedLocal(this GameFieldInfo field)
    {
        field.AddEditorUndo();
        field.CopySelected(-100f, -100f);
        field.CloseCopy();
    }

    /// <summary>Lifts what is chosen over everything that it touches, in its own order.</summary>
    public static void AppSelectedCards(this GameFieldInfo field) // sic
    {
        var highest = -1;
        foreach (var card in field.selection.Cards.Items)
            highest = Math.Max(highest, field.GetTopIntersectCardExceptPool(card, field.selection.Cards)?.depth ?? -1);
        foreach (var card in field.selection.Cards.Items) card.depth += highest + 1;
        field.selection.Cards.Sort(SortCardDepthDown.Instance);
        foreach (var card in field.selection.Cards.Items) field.CheckCardDepthRecursive(card);
    }

    public static void RotateByHorizont(this GameFieldInfo field) => field.MirrorCopy(static card => new(-card.x, card.y));

    public static void RotateByHorizontNocopy(this GameFieldInfo field) => field.Mirror(static card => new(-card.x, card.y));

    public static void RotateByVerticalCenter(this GameFieldInfo field)
    {
        var middle = field.GetFieldCenter().Y;
        field.MirrorCopy(card => new(card.x, 2f * middle - card.y));
    }

    public static void RotateByVerticalCenterNoCopy(this GameFieldInfo field)
    {
        var middle = field.GetFieldCenter().Y;
        field.Mirror(card => new(card.x, 2f * middle - card.y));
    }

    /// <summary>Adds a mirrored copy below the chosen cards.</summary>
    public static void RotateByVertical(this GameFieldInfo field, float gap)
    {
        if (field.selection.Cards.Count == 0) return;
        field.GetSelectedCardsMinMaxPoint(out var min, out _);
        field.CopySelected(0f, 0f);
        field.Turn(card => new(card.x, 2f * min.Y - card.y - 2f * gap));
        field.AddSelectedMoveTop();
        field.SetNewCardDeltaPosHover(0f, 0f);
        field.AddEditorUndo();
    }

    static void MirrorCopy(this GameFieldInfo field, Func<Cell, Vector2> place)
    {
        if (field.selection.Cards.Count == 0) return;
        field.CopySelected(0f, 0f);
        field.Mirror(place);
    }

    static void Mirror(this GameFieldInfo field, Func<Cell, Vector2> place)
    {
        if (field.selection.Cards.Count == 0) return;
        field.AddEditorUndo();
        field.Turn(place);
        field.CloseCopy();
    }

    static void Turn(this GameFieldInfo field, Func<Cell, Vector2> place)
    {
        field.ClearViewTable<CardSelectView>();
        foreach (var card in field.selection.Cards.Items)
        {
            card.angle = 0f - card.angle; // not "-0"
            field.MoveTo(card, place(card));
            field.ViewCardPos(card);
            field.AddSelectCardView(card, field.SelectedAs());
            field.AddEditAction(EditActType.mirrored, card);
        }
    }

    static void CloseCopy(this GameFieldInfo field)
    {
        field.AppSelectedCards();
        field.SetNewCardDeltaPosHover(0f, 0f);
        field.AddEditorUndo();
    }

    /// <summary>A blank card at the field's edge, under whatever lies there.</summary>
    public static Cell CreateCard(this GameFieldInfo field)
    {
        var card = field.AddNewCard(MovingTools.newCardPos, StartCardPlace.field);
        field.CheckAllCardsUp();
        field.SetNewCardPos(card.card_id, MovingTools.newCardPos.X, MovingTools.newCardPos.Y);
        field.SetNewCardDeltaAngle(card.card_id, 0f);
        field.CheckCardDepthRecursive(card);
        field.CheckAllCardDepth();
        field.ChackAllCardsUpView();
        field.PrepareViews(card);
        field.CreateEditorUpdateInfoView();
        field.AddEditAction(EditActType.created, card);
        return card;
    }

    public static void RemoveSelectedCards(this GameFieldInfo field)
    {
        if (field.selection.Cards.Count == 0) return;
        foreach (var card in field.selection.Cards.Items)
        {
            if (card.place == StartCardPlace.hand) continue; // no level begins without it
            field.AddEditAction(EditActType.removed, card);
            field.ClearViews(card.card_id);
            field.RemoveCard(card.card_id);
        }
        field.selection.Cards.Clear();
        field.ClearViewTable<CardSelectView>();
        field.CreateEditorUpdateInfoView();
        field.selection.IsChanged = true;
        field.AddEditorUndo();
    }
}
