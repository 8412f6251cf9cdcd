// Of the hand only the top cards are drawn. While one flies off or comes back, the card below it must be there.
public partial class ViewChildProcessing
{
    const int ShownHandCards = 2;

    /// <summary>Shows the top cards of the hand and layers them anew. Answers how many there are.</summary>
    public int EnableHandCardOnMove()
    {
        var hand = fieldinfo.GetHandArr();
        var shown = 0;
        for (var i = Math.Max(0, hand.Count - ShownHandCards); i < hand.Count; i++)
        {
            if (HandCard(i) is not { } card) continue;
            card.tr?.Active = true;
            card.SetDepth(DepthOrder(shown++) + FlightLift);
        }
        return shown;
    }

    /// <summary>The same when all have landed: what lies below goes out of sight.</summary>
    public void DisableHandCardOnMove()
    {
        var hand = fieldinfo.GetHandArr();
        for (var i = 0; i < hand.Count - ShownHandCards; i++) HandCard(i)?.tr?.Active = false;
        EnableHandCardOnMove();
    }

    BaseCardView? HandCard(int index)
    {
        if (fieldinfo.GetHandArr()[index] is not { } card) return null;
        BaseCardView? view = card.card == CardType.wild ? GetView(wild_card_table, card.card_id) : GetView(card_table, card.card_id);
        return view is { init: true } ? view : null;
    }
}
