using static Motion;

/// <summary>Of the hand only the top cards are drawn. While one flies off or comes back, the card below it must be there.</summary>
public sealed class HandPile(LevelScene scene, TableCards cards) : OrderPlayer(scene)
{
    const int ShownHandCards = 2;

    /// <summary>Shows the top cards of the hand and layers them again. Returns how many there are.</summary>
    public int EnableHandCardOnMove()
    {
        var hand = FieldInfo.GetHandArr();
        var shown = 0;
        for (var i = Math.Max(0, hand.Count - ShownHandCards); i < hand.Count; i++)
        {
            if (HandCard(i) is not { } card) continue;
            card.tr?.Active = true;
            var order = DepthOrder(shown++);
            card.SetDepth(cards.IsFlying(card.card_id) ? Scene.InFlight(order) : order + FlightLift);
        }
        return shown;
    }

    /// <summary>The same when all have landed: the cards below are hidden.</summary>
    public void DisableHandCardOnMove()
    {
        var hand = FieldInfo.GetHandArr();
        for (var i = 0; i < hand.Count - ShownHandCards; i++) HandCard(i)?.tr?.Active = false;
        EnableHandCardOnMove();
    }

    BaseCardView? HandCard(int index) =>
        FieldInfo.GetHandArr()[index] is { } card && cards.GetCardView(card.card, card.card_id) is { init: true } view ? view : null;
}
