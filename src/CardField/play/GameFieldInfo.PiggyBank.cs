// After a win the cards of the hand fan out, and a stream of coins runs along them into the piggy bank.
public sealed partial class GameFieldInfo
{
    /// <summary>
    /// Must stay at 2 or more, because the angle step divides by PiggyCards - 1.
    /// </summary>
    const int PiggyCards = 20;

    void CreatePiggiBank()
    {
        if (!config.is_piggy_bank) return;

        var hand = GetHandCardPos();
        var bank = AddView<PiggiBankView>(-1);
        bank.tm_wait = .7f;
        bank.speed = 1000;
        bank.create_pos = hand;
        bank.depth = handCardArr.Count + 1;
        bank.points.Clear();

        for (var k = 0; k < PiggyCards; k++)
        {
            // Hand cards are used from the end of the array backwards. With 5 in hand, k = 0 to 4
            // takes items 4 to 0, and k = 5 to 19 gets new cards.
            var card = k < handCardArr.Count ? handCardArr.Items[handCardArr.Count - 1 - k] : AddPiggyCard(hand);
            // Runs from -50 to 50 degrees in steps of 100 / 19, about 5.26.
            var angle = -50 + k * 100f / (PiggyCards - 1);
            var (sin, cos) = MathF.SinCos(angle * MathF.PI / 180);
            // A point on a circle of radius 1000 around (hand.X, -710). The first card lands near
            // hand.X + 766, y = -67, the last near hand.X - 766 at the same height, and the middle
            // ones near y = 289.
            var place = new Vector2(hand.X - 1000 * sin, -710 + 1000 * cos);
            LogTrace?.Invoke($"piggy problem: card id={card.card_id}, x={place.X}, y={place.Y}, angle={angle}");
            bank.points.AddItem(new() { card_id = card.card_id, pos = place });
            FanOut(card, hand, place, angle, k);
        }
        // The coins' move starts from the first point, which exists because the loop has run.
        bank.move_pos = bank.points[0].pos;

        var count = AddView<PiggiBankCoinsCountView>(-1);
        count.tm_wait = .7f;
        AddView<ConsoleBottomMoveToEndView>(-1);
    }

    Cell AddPiggyCard(Vector2 hand)
    {
        var card = AddNewCard(hand, StartCardPlace.field);
        card.card = dealer.GetRandomCard();
        card.suit = dealer.GetRandomSuitType();
        card.is_up = card.is_open = true;
        // Comes last, when rank, suit and open state are set.
        PrepareViews(card);
        return card;
    }

    void FanOut(Cell card, Vector2 hand, Vector2 place, float angle, int k)
    {
        var move = AddView<MovePiggiBankCard>(card.card_id);
        // Each card starts .08 s after the one before, the last at 1.52 s. The turn below has the
        // same wait, so both begin together.
        move.tm_wait = .08f * k;
        move.start_pos = move.pos = hand;
        move.tarject_pos = place;
        move.speed = 250;
        move.depth = -k;
        move.is_sound = k == 0;

        var turn = AddView<AnglePiggiBankCard>(card.card_id);
        turn.tm_wait = .08f * k;
        turn.tarject_angle = angle;
        turn.speed = 100;
    }
}
