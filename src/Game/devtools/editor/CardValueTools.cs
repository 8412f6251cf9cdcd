/// <summary>What a chosen card is, as the level's maker sets it.</summary>
public static class CardValueTools
{
    public static void SetEditCardSuit(this GameFieldInfo field, int cardId, SuitType suit) => field.SetEditCard(cardId, card => card.suit = suit);

    public static void SetEditCardType(this GameFieldInfo field, int cardId, CardType type) => field.SetEditCard(cardId, card => card.card = type);

    public static void SetEditCardChanger(this GameFieldInfo field, int cardId, CardChanger changer) => field.SetEditCard(cardId, card => card.changer = changer);

    public static void SetEditCardMod(this GameFieldInfo field, int cardId, CardModifier modifier) =>
        field.SetEditCard(cardId, card => (card.modifier, card.is_open) = (modifier, modifier != CardModifier.curtain));

    public static void SetEditCardModOpen(this GameFieldInfo field, int cardId, bool isOpen)
    {
        field.LogTrace?.Invoke($"curtain problem: set editor={isOpen}");
        field.SetEditCard(cardId, card => card.is_open = isOpen || card.modifier != CardModifier.curtain);
    }

    /// <param name="index">Which of the four locks, from 0.</param>
    public static void SetEditCardModSuit(this GameFieldInfo field, int cardId, int index, SuitType suit) => field.SetEditCard(cardId, card =>
    {
        switch (index)
        {
            case 0: card.modifier_suit = suit; break;
            case 1: card.modifier_suit_1 = suit; break;
            case 2: card.modifier_suit_2 = suit; break;
            case 3: card.modifier_suit_3 = suit; break;
        }
    });

    /// <summary>The undo step is left to the caller.</summary>
    public static void SetEditCardPos(this GameFieldInfo field, int cardId, float x, float y, float angle, int depth)
    {
        if (field.GetCard(cardId) is not { place: StartCardPlace.field } card) return;
        (card.angle, card.depth) = (angle, depth);
        field.MoveTo(card, new(x, y));
        field.CheckCardDepthRecursive(card);
        field.ViewCardPos(card);
        field.AddSelectCardPosView(card);
        field.ChackAllCardsUpView();
        field.CheckAllCardDepth();
        field.selection.IsChanged = true;
        field.AddEditAction(EditActType.moved, card);
    }

    // Changes a card, and replaces its picture.
    static void SetEditCard(this GameFieldInfo field, int cardId, Action<Cell> set)
    {
        if (field.GetCard(cardId) is not { } card) return;
        set(card);
        field.ClearViews(cardId);
        field.PrepareViews(card);
        field.AddSelectCardView(card, SelectType.single);
        field.PrepareEditModSuitColor(card);
        field.selection.IsChanged = true;
        field.AddEditAction(EditActType.changed, card);
        field.AddEditorUndo();
    }
}
