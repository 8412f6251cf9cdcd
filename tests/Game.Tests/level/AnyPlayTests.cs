/// <summary>
/// Presses at random on random fields, at random intervals, and checks that the picture agrees with
/// the game's data once all movement has ended. For each seed one Random makes the field, the
/// presses and the pauses, so a reported seed plays the same game again. Press and Disturb act on
/// the running scene, and Fault then compares each card's view with its data and describes the
/// first difference.
/// </summary>
public class AnyPlayTests
{
    [Fact]
    public void However_fast_a_player_presses_all_cards_come_to_rest_where_they_belong()
    {
        for (var seed = 1; seed <= 60; seed++)
        {
            var dice = new Random(seed);
            using var scene = new TableScene(WildField.Create(dice));
            for (var press = 0; press < 60 && !scene.Field.IsGameComplete(); press++)
            {
                if (dice.Next(10) > 0) Press(scene.Field, dice);
                else Disturb(scene, dice);
                // One pause in three is a single frame, the others last 0 to 19 or 0 to 59 frames,
                // so a press often meets cards in flight or follows the last one within the same
                // frame.
                scene.Frames(dice.Next(3) switch { 0 => 1, 1 => dice.Next(20), _ => dice.Next(60) });
            }
            if (scene.Field.IsGameComplete()) continue;
            // Up to 60 rounds of 60 frames are allowed for coming to rest; if something is still
            // busy then, the loop just ends and the failure message lists it.
            for (var wait = 0; wait < 60 && scene.Busy().Any(); wait++) scene.Frames(60);
            Assert.True(scene.Errors.Count == 0, $"seed {seed}: {string.Join('\n', scene.Errors.Distinct().Take(5))}");
            if (Fault(scene) is { } fault) Assert.Fail($"seed {seed}: {fault}; still {string.Join(", ", scene.Busy())}");
        }
    }

    /// <summary>The window changes its size, or the row makes room for a question and comes back.</summary>
    static void Disturb(TableScene scene, Random dice)
    {
        if (dice.Next(2) == 0) App.Screen.Set(dice.Next(800, 2600), dice.Next(600, 1500), fullScreen: false);
        else
        {
            scene.Field.MoveHandDeckCardDown();
            scene.Frames(dice.Next(30));
            scene.Field.MoveHandDeckCardUp();
        }
    }

    internal static void Press(GameFieldInfo field, Random dice)
    {
        // Undo gets 2 of the 12 numbers, and extra cards only a quarter of one, 1 press in 48.
        // From 7 upwards a card is tapped that can follow the hand. Numbers 5 and 6, and those
        // whose guard fails, as with an empty stock, end in the default, which taps any card at
        // all, playable or not.
        switch (dice.Next(12))
        {
            case 0 or 1: field.CardPlayUndo(); break;
            case 2 when dice.Next(4) == 0: field.AddExtraCards(5); break;
            case 2: field.AddWildCard(); break;
            case 3 or 4 when field.GetTopDeckCard() is { } card: field.OnCardTap(card.card_id); break;
            case > 6 when field.GetUpHandCard() is { } hand && field.GetNextChainCard_2(hand) is { Count: > 0 } cards:
                field.OnCardTap(cards[dice.Next(cards.Count)]!.card_id);
                break;
            default: field.OnCardTap(field.cardArr.Items[dice.Next(field.cardArr.Count)].card_id); break;
        }
    }

    static string? Fault(TableScene scene)
    {
        var field = scene.Field;
        foreach (var card in field.cardArr.Items)
        {
            // Cards beneath the top of the hand are hidden once it has settled, so their views
            // have nothing to agree with.
            if (card.inHand && card != field.GetUpHandCard()) continue;
            if (scene.View.GetCardView(card.card, card.card_id) is not { tr: { } node } view) return $"card {card.card_id} ({card.card}) isn't shown";
            var name = $"card {card.card_id} ({card.card}, {card.modifier}, {card.changer}{(card.inHand ? ", in the hand" : "")})";
            var place = card.inHand ? field.GetHandCardPos() : new(card.x, card.y);
            // Only cards on the field keep their tilt; in the hand and the stock a card must lie
            // straight, whatever angle its data holds.
            var angle = field.IsFieldCard(card) ? card.angle : 0f;
            if (Vector2.Distance(place, new(node.LocalPosition.X, node.LocalPosition.Y)) > .1f) return $"{name} lies at {node.LocalPosition}, not at {place}";
            if (Vector3.Distance(node.LocalAngles, new(0f, 0f, angle)) > .1f) return $"{name} is turned by {node.LocalAngles}, not by {angle}";
            if (Vector3.Distance(node.LocalScale, Vector3.One) > .01f) return $"{name} has the size {node.LocalScale}";
            if (view.shadow_tr is { Active: true }) return $"{name} throws a shadow";
            if (view is CardView && view.is_up != card.is_up) return $"{name} shows its {(view.is_up ? "face" : "back")}";
            foreach (var sprite in node.All<Sprite>(inactive: false))
                if (sprite.Color != Color.White) return $"{name} has the colour {sprite.Color}";
        }
        return null;
    }
}
