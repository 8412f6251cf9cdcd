/*
 * Creates the components that describe flights in the salon and answers whether any are left.
 * Rewards and cards set off by themselves, while a client's portrait needs two calls:
 * CreateSeancePersMove, then ActivateSeancePersMove with the target. Nodes that are passed in
 * belong to the flight from then on.
 */
namespace Korva.Utilites;

/// <summary>Asks for the flights of the salon; <see cref="SeanceFlights"/> plays them.</summary>
public sealed partial class WindowMgr
{
    const float SeanceFlight = 1f; // seconds

    public void CreateSeanceItemMove(Node rec, float fromX, float fromY, float toX, float toY, float tmWait, PlayerItemType type, int count,
        int salonSeanceIndex)
    {
        // The scale at this moment is what the reward shrinks from, so set it on the node before
        // calling.
        var flight = world.New<SeanceItemMoveComponent>();
        (flight.rec, flight.size, flight.from, flight.to) = (rec, rec.LocalScale.X, new(fromX, fromY), new(toX, toY));
        (flight.item_type, flight.count, flight.salon_seance_index) = (type, count, salonSeanceIndex);
        (flight.tm_wait, flight.tm_move) = (tmWait, SeanceFlight);
        world.Apply();
    }

    public bool IsSeanceItemMoveExists() => world.Any<SeanceItemMoveComponent>();

    /// <summary>The portrait stays where it is until <see cref="ActivateSeancePersMove"/> says where to go.</summary>
    public void CreateSeancePersMove(Rectangle rec, float fromX, float fromY, string persName)
    {
        // init stays false, which keeps the portrait at rest, and its time from running.
        var flight = world.New<SeancePersMoveComponent>();
        (flight.rec, flight.from, flight.pers_name, flight.tm_move) = (rec, new(fromX, fromY), persName, SeanceFlight);
        world.Apply();
    }

    public void ActivateSeancePersMove(float toX, float toY, float tmWait)
    {
        // Gives the target to the first portrait in the filter, and does nothing if there is none.
        if (world.Filter<SeancePersMoveComponent>().First is { } flight) (flight.to, flight.tm_wait, flight.init) = (new(toX, toY), tmWait, true);
    }

    public bool IsSeancePersMoveExists() => world.Any<SeancePersMoveComponent>();

    /// <summary>Removes portraits that are still waiting for their target.</summary>
    public void ClearSeancePersMove()
    {
        // This takes portraits already on their way as well, and the lobby isn't told of them. The
        // nodes go first, while the flights still refer to them.
        foreach (var (_, flight) in world.Filter<SeancePersMoveComponent>()) flight.rec?.Node.Destroy();
        world.RemoveAll<SeancePersMoveComponent>();
    }

    public void CreateSeanceCardMove(Rectangle rec, Rectangle parentRec, float endPosX, float endPosY, SalonCards cardType) =>
        NewCardFlight<SeanceCardMoveComponent>(rec, parentRec, endPosX, endPosY).card_type = cardType;

    public void CreateSeanceCardMove(Rectangle rec, Rectangle parentRec, float endPosX, float endPosY, SalonCardsPlayer cardTypePlayer) =>
        NewCardFlight<SeanceCardPlayerMoveComponent>(rec, parentRec, endPosX, endPosY).card_type_player = cardTypePlayer;

    public bool IsSeanceCardMove() => world.Any<SeanceCardMoveComponent>();

    /// <summary>The player has tapped to go on from the cards that have reached their places.</summary>
    public void SetSeanceCardMovelick() // sic
    {
        // Marks the cards of both kinds of reading, whatever their stage; one still in flight
        // reacts when it arrives.
        foreach (var (_, card) in world.Filter<SeanceCardMoveComponent>()) card.is_end_click = true;
        foreach (var (_, card) in world.Filter<SeanceCardPlayerMoveComponent>()) card.is_end_click = true;
    }

    T NewCardFlight<T>(Rectangle rec, Rectangle parentRec, float x, float y) where T : SeanceCardFlight, new()
    {
        // Returns the flight so that the caller can add the type of card. That may happen after
        // Apply, because the component is a class and its face is first read when the card turns
        // over.
        var flight = world.New<T>();
        (flight.rec, flight.parent_rec, flight.end_pos) = (rec, parentRec, new(x, y, 0f));
        world.Apply();
        return flight;
    }
}
