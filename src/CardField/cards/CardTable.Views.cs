// Tells the screen how a card lies now.
public abstract partial class CardTable
{
    /// <summary>
    /// Copies the card's values as they are now, so a later change to the card needs another call.
    /// </summary>
    public void ViewCardPos(Cell card)
    {
        var view = AddView<SetCardPosView>(card.card_id);
        view.x = card.x;
        view.y = card.y;
        view.angle = card.angle;
        view.depth = card.depth;
        view.is_up = card.is_up;
        view.is_open = card.is_open;
        view.card_type = card.card;
        view.init_place = card.place;
        view.changer = card.changer;
    }

    public void ViewAllCardPos()
    {
        foreach (var card in cardArr.Items) ViewCardPos(card);
    }

    /// <summary>
    /// Works from the id alone: no card is looked up or changed. The move time comes before the
    /// wait in the arguments.
    /// </summary>
    public void ViewCardAlpha(int cardId, float fromAlpha, float toAlpha, float tmMove, float tmWait)
    {
        var view = AddView<SetCardAlphaView>(cardId);
        view.tm_wait = tmWait;
        view.from_alpha = fromAlpha;
        view.to_alpha = toAlpha;
        view.tm_move = tmMove;
    }

    /// <summary>
    /// Carries no position or angle, so a card that has also moved needs ViewCardPos.
    /// </summary>
    public void ViewCardDepth(Cell card)
    {
        var view = AddView<SetCardDepthView>(card.card_id);
        view.depth = card.depth;
        view.is_up = card.is_up;
        view.card_type = card.card;
    }

    /// <summary>
    /// Reads is_up without checking covers, so GetTurnedCards has to run first. Unlike ViewCardPos,
    /// it passes the suit too.
    /// </summary>
    public void ViewCardUp(Cell card)
    {
        var view = AddView<SetCardUpView>(card.card_id);
        view.is_up = card.is_up;
        view.card_type = card.card;
        view.suit_type = card.suit;
    }
}
