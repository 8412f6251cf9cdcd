// Tells the screen how a card lies now.
public abstract partial class CardTable
{
    /// <summary>
    /// The view gets the values as they are at this call, so whoever changes x, y, depth or is_up
    /// afterwards has to call again.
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

    /// <summary>
    /// Goes through cardarr without a filter, so cards on the hand and in the stock are sent too.
    /// </summary>
    public void ViewAllCardPos()
    {
        foreach (var card in cardarr.Items) ViewCardPos(card);
    }

    /// <summary>
    /// Works from the id alone and looks up no card.
    /// </summary>
    public void ViewCardAlpha(int card_id, float from_alpha, float to_alpha, float tm_move, float tm_wait)
    {
        var view = AddView<SetCardAlphaView>(card_id);
        view.tm_wait = tm_wait;
        view.from_alpha = from_alpha;
        view.to_alpha = to_alpha;
        view.tm_move = tm_move;
    }

    /// <summary>
    /// Carries no position or angle: a card that has also moved needs ViewCardPos.
    /// </summary>
    public void ViewCardDepth(Cell card)
    {
        var view = AddView<SetCardDepthView>(card.card_id);
        view.depth = card.depth;
        view.is_up = card.is_up;
        view.card_type = card.card;
    }

    /// <summary>
    /// Rank and suit are read here, so deal both first; an unranked card would go out as
    /// CardType.none.
    /// </summary>
    public void ViewCardUp(Cell card)
    {
        var view = AddView<SetCardUpView>(card.card_id);
        view.is_up = card.is_up;
        view.card_type = card.card;
        view.suit_type = card.suit;
    }
}
