namespace Korva.Utilites;

/// <summary>Asks for the flights of the salon; <see cref="SeanceFlights"/> plays them.</summary>
public sealed partial class WindowMgr
{
    const float SeanceFlight = 1f; // seconds

    public void CreateSeanceItemMove(Node rec, float from_x, float from_y, float to_x, float to_y, float tm_wait, PlayerItemType type, int count,
        int salon_seance_index)
    {
        var flight = _world.New<SeanceItemMoveComponent>();
        (flight.rec, flight.size, flight.from, flight.to) = (rec, rec.LocalScale.X, new(from_x, from_y), new(to_x, to_y));
        (flight.item_type, flight.count, flight.salon_seance_index) = (type, count, salon_seance_index);
        (flight.tm_wait, flight.tm_move) = (tm_wait, SeanceFlight);
        _world.Apply();
    }

    public bool IsSeanceItemMoveExists() => _world.Any<SeanceItemMoveComponent>();

    /// <summary>It stays where it is until it is told where to go.</summary>
    public void CreateSeancePersMove(Rectangle rec, float from_x, float from_y, string pers_name)
    {
        var flight = _world.New<SeancePersMoveComponent>();
        (flight.rec, flight.from, flight.pers_name, flight.tm_move) = (rec, new(from_x, from_y), pers_name, SeanceFlight);
        _world.Apply();
    }

    public void ActivateSeancePersMove(float to_x, float to_y, float tm_wait)
    {
        if (_world.Filter<SeancePersMoveComponent>().First is { } flight) (flight.to, flight.tm_wait, flight.init) = (new(to_x, to_y), tm_wait, true);
    }

    public bool IsSeancePersMoveExists() => _world.Any<SeancePersMoveComponent>();

    /// <summary>Takes portraits away that nobody has told where to go.</summary>
    public void ClearSeancePersMove()
    {
        foreach (var (_, flight) in _world.Filter<SeancePersMoveComponent>()) flight.rec?.Node.Destroy();
        _world.RemoveAll<SeancePersMoveComponent>();
    }

    public void CreateSeanceCardMove(Rectangle rec, Rectangle parent_rec, float end_pos_x, float end_pos_y, SalonCards card_type) =>
        NewCardFlight<SeanceCardMoveComponent>(rec, parent_rec, end_pos_x, end_pos_y).card_type = card_type;

    public void CreateSeanceCardMove(Rectangle rec, Rectangle parent_rec, float end_pos_x, float end_pos_y, SalonCardsPlayer card_type_player) =>
        NewCardFlight<SeanceCardPlayerMoveComponent>(rec, parent_rec, end_pos_x, end_pos_y).card_type_player = card_type_player;

    public bool IsSeanceCardMove() => _world.Any<SeanceCardMoveComponent>();

    /// <summary>The player has seen enough of the cards that lie in their places.</summary>
    public void SetSeanceCardMovelick() // sic
    {
        foreach (var (_, card) in _world.Filter<SeanceCardMoveComponent>()) card.is_end_click = true;
        foreach (var (_, card) in _world.Filter<SeanceCardPlayerMoveComponent>()) card.is_end_click = true;
    }

    T NewCardFlight<T>(Rectangle rec, Rectangle parent_rec, float x, float y) where T : SeanceCardFlight, new()
    {
        var flight = _world.New<T>();
        (flight.rec, flight.parent_rec, flight.end_pos) = (rec, parent_rec, new(x, y, 0f));
        _world.Apply();
        return flight;
    }
}
