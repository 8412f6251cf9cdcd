/*
 * Plays single moves on small hand-laid tables and measures frame by frame where cards, badges and
 * effects are on their way. Table lays the given cards with a five of hearts in the hand and six
 * jacks in the stock. Until advances the scene and returns the frames it took, so many asserts
 * hold exact durations. Consecutive counts build on each other, each starting at the frame where
 * the last one ended, so a step put between them shifts the numbers.
 */
using static CardModifier;
using static CardType;
using static SuitType;

public class FlightTests
{
    const float Near = .01f;

    /// <summary>
    /// The resting place of the open hand card in the window size a scene starts with.
    /// </summary>
    static readonly Vector2 hand = new(0, -672);

    static CellData At(CellData card, float x, float y, float angle = 0)
    {
        (card.x, card.y, card.a) = (x, y, angle);
        return card;
    }

    /// <summary>A card out of the way, so that the level goes on.</summary>
    static CellData Rest(int id) => At(TestField.Card(id, c_k), 850, -150);

    /// <summary>
    /// The stock takes the ids 50 to 55, so cards passed in must stay clear of them.
    /// </summary>
    static TableScene Table(params CellData[] cards) =>
        new(TestField.Play(c_5, heart, [.. cards, .. Enumerable.Range(50, 6).Select(id => TestField.Stock(id, c_j))]));

    /// <summary>How many frames pass until it is so.</summary>
    static int Until(TableScene scene, Func<bool> so)
    {
        // A frame passes before the first check, so the result is at least 1, even if the
        // condition held from the start. After 600 frames an exception ends the test, so a
        // movement that never finishes can't hang it.
        for (var frames = 1; frames <= 600; frames++)
        {
            scene.Frames(1);
            if (so()) return frames;
        }
        throw new TimeoutException();
    }

    [Fact]
    public void A_card_hops_onto_the_hand_in_half_a_second_with_a_turn_inwards()
    {
        // The ranks 6 and 7 follow the five in the hand one after the other, so both taps are
        // valid moves.
        using var scene = Table(At(TestField.Card(1, c_6), -400, 200, 20), At(TestField.Card(2, c_7), 400, 200, -20), Rest(3));
        // The second value is the sign of the expected spin: the left card turns to below -180
        // degrees, the right one to above 180, and the product makes both positive.
        foreach (var (card, way) in ((int, int)[])[(1, -1), (2, 1)])
        {
            scene.Field.OnCardTap(card);
            scene.Frames(12);
            Assert.True(scene.Card(card).LocalAngle * way > 180, "spins inwards");
            Assert.True(scene.Place(card).Y > 200, "rises first");
            Assert.True(scene.View.GetCardView(card)?.shadow_tr is { Active: true });
            // The whole flight takes 30 frames, of which 12 have passed, so exactly 18 must
            // remain.
            Assert.Equal(30 - 12, Until(scene, () => Vector2.Distance(scene.Place(card), hand) < Near));
            Assert.Equal(default, scene.Card(card).LocalAngles);
            Assert.False(scene.View.GetCardView(card)?.shadow_tr?.Active);
        }
        Assert.Equal([WwiseName.cards_choice, WwiseName.cards_choice], scene.Heard.Where(name => name == WwiseName.cards_choice));
    }

    [Fact]
    public void A_card_from_the_highest_row_rises_too_but_never_leaves_the_screen()
    {
        const float row = 380f, edge = 650f;
        using var scene = Table(At(TestField.Card(1, c_6), 0, row), Rest(2));
        var highest = 0f;
        scene.Field.OnCardTap(1);
        Until(scene, () =>
        {
            // Until asks once after each frame, so the condition also serves to record the peak of
            // the flight.
            highest = MathF.Max(highest, scene.Place(1).Y);
            return Vector2.Distance(scene.Place(1), hand) < Near;
        });
        // The centre must climb at least 60 above the row, to 440, yet stay a quarter of a card's
        // height below the edge at 650.
        Assert.InRange(highest, row + 60f, edge - CardRules.DefaultCardHeight / 4f);
    }

    [Fact]
    public void Only_the_two_top_cards_of_the_hand_are_drawn_once_all_have_landed()
    {
        using var scene = Table(At(TestField.Card(1, c_6), -400, 200), At(TestField.Card(2, c_7), 0, 200), At(TestField.Card(3, c_8), 400, 200), Rest(4));
        for (var card = 1; card <= 3; card++)
        {
            scene.Field.OnCardTap(card);
            // With 5 frames between taps and 30 for a flight, all three cards are in the air at
            // once when the loop ends.
            scene.Frames(5);
        }
        Assert.True(scene.Card(TestField.HandId).Active); // cards still fly
        scene.Frames(60);
        Assert.Equal([false, false, true, true], new[] { TestField.HandId, 1, 2, 3 }.Select(id => scene.Card(id).Active));
    }

    [Fact]
    public void Ice_breaks_when_the_card_hits_it_and_the_card_leaves_by_the_far_side()
    {
        using var scene = Table(At(TestField.Card(1, c_6, clubs, ice), -400, 200, 10), Rest(2));
        var locks = scene.Field.AddViewTable<CardIceModifierView>();
        scene.Field.OnCardTap(1);
        // On a locked card it is the hand card that flies, while the tapped card stays where it
        // is. It needs the usual 30 frames to arrive, and the lock's view must go in that very
        // frame.
        Assert.Equal(30, Until(scene, () => locks.Count == 0));
        Assert.Equal(new Vector2(-400, 200), scene.Place(TestField.HandId));
        scene.Frames(50);
        Assert.True(scene.Place(TestField.HandId).X < -1500);
        // Counted from the hit, the thrown card is gone after 50 + 11 = 61 frames.
        Assert.Equal(11, Until(scene, () => scene.View.GetCardView(TestField.HandId) is null));
        Assert.Equal([WwiseName.card_flies, WwiseName.cards_ice_breaks],
            scene.Heard.Where(name => name is WwiseName.card_flies or WwiseName.cards_ice_breaks));
    }

    [Fact]
    public void A_card_that_comes_back_from_the_ice_flies_on_at_once_when_its_own_move_is_taken_back_too()
    {
        using var scene = Table(At(TestField.Card(1, c_6), 0, 200), At(TestField.Card(2, c_7, heart, ice), 400, 200), Rest(3));
        // Card 1 goes to the hand, and is then thrown at the ice on card 2 and leaves the table.
        foreach (var card in (int[])[1, 2])
        {
            scene.Field.OnCardTap(card);
            scene.Frames(90);
        }
        scene.Field.CardPlayUndo();
        scene.Frames(3);
        // Only 3 frames after the first undo, card 1 is still on its way back to the hand; this
        // one must send it to its place on the field from there, without a landing first.
        scene.Field.CardPlayUndo();
        scene.Frames(12);
        Assert.True(scene.Place(1).Y > hand.Y + 100);
    }

    /// <summary>
    /// The tapped id is used only by the ways that tap a card. A flying id of -1 stands for a card
    /// that gets its id during the move and is looked up as the top of the hand.
    /// </summary>
    [Theory]
    [InlineData("played", 1, 1)]
    [InlineData("broken ice", 2, TestField.HandId)]
    [InlineData("drawn", 50, 50)]
    [InlineData("wild", -1, -1)]
    [InlineData("taken back", -2, 1)]
    public void Cards_fly_in_the_light_while_a_lesson_darkens_the_table(string way, int tapped, int flying)
    {
        using var scene = Table(At(TestField.Card(1, c_6), -400, 200), At(TestField.Card(2, c_6, clubs, ice), 400, 200), Rest(3));
        if (way == "taken back") scene.Field.OnCardTap(1);
        scene.Frames(60);
        // The darkening has to be there before the move starts, since the test is about cards that
        // take off under it.
        scene.Field.AddView<BackTipsView>(-1);
        if (way == "wild") scene.Field.AddWildCard();
        else if (way == "taken back") scene.Field.CardPlayUndo();
        else scene.Field.OnCardTap(tapped);
        if (flying < 0) flying = scene.Field.HandTop();
        scene.Frames(1);
        // Twelve frames lie within the flight, so the depth is checked only while the card is
        // still in the air.
        for (var frame = 0; frame < 12; frame++)
        {
            Assert.True(scene.View.GetCardView(flying)?.GetDepth() > WindowMgr.GetTipsSortOrder(), $"{way}, frame {frame}");
            scene.Frames(1);
        }
    }

    [Fact]
    public void A_drawn_card_shows_its_face_half_way()
    {
        using var scene = Table(Rest(1));
        var drawn = scene.Field.GetTopDeckCard()!.card_id;
        scene.Field.Draw();
        Assert.Equal(8, Until(scene, () => scene.View.GetCardView(drawn) is { is_up: true }));
        // Together 8 + 10 = 18 frames, against 30 for a card tapped on the field.
        Assert.Equal(10, Until(scene, () => Vector2.Distance(scene.Place(drawn), hand) < Near));
        Assert.Equal(Vector3.One, scene.Card(drawn).LocalScale);
    }

    [Fact]
    public void A_wild_card_can_be_drawn_once_it_is_seen_in_the_stock()
    {
        var cover = At(TestField.Card(1, c_6), -300, 200);
        // Built without the stock of Table, so that the wild card won by uncovering it is the only
        // card to draw.
        using var scene = new TableScene(TestField.Play(c_5, heart, cover, TestField.Under(cover, TestField.Card(2, wild)), Rest(3)));
        scene.Field.OnCardTap(1);
        scene.Frames(60);
        var won = scene.Field.GetTopDeckCard()!.card_id;
        scene.Field.Draw();
        // This draw comes before the won card is shown in the stock and must change nothing: card
        // 1 stays on top of the hand.
        Assert.Equal((1, false), (scene.Field.HandTop(), scene.Card(won).Active));
        Until(scene, () => scene.Card(won).Active);
        scene.Field.Draw();
        Assert.Equal(won, scene.Field.HandTop());
    }

    [Fact]
    public void A_wild_card_drops_to_where_the_stock_has_moved_meanwhile()
    {
        var cover = At(TestField.Card(1, c_6), -300, 200);
        using var scene = Table(cover, TestField.Under(cover, TestField.Card(2, wild)), Rest(3));
        var shows = scene.Field.AddViewTable<ShowWildCardView>();
        scene.Field.OnCardTap(1);
        // The won card gets its id only with the tap, so it is read from the view that shows it
        // off.
        var (won, last) = (shows.Items[0].card_id, 0f);
        // The draw shifts the stock while the wild card is still being shown, so a landing place
        // fixed at the start would be out of date.
        scene.Field.Draw();
        Until(scene, () =>
        {
            // The view is gone when the wait ends, so its position is noted in each frame and the
            // last one counts as the landing place.
            if (shows is { Count: 1 } && shows.Items[0].tr is { } flying) last = flying.LocalPosition.X;
            return shows.Count == 0;
        });
        Assert.Equal(scene.Place(won).X, last, 2f);
    }

    [Fact]
    public void The_hand_and_the_stock_stay_away_until_they_are_called_back()
    {
        using var scene = Table(Rest(1));
        var mark = scene.Field.AddView<CardTipsView>(TestField.HandId); // a lesson points at the hand
        scene.Field.MoveHandDeckCardDown();
        scene.Frames(30);
        // The new size and the won cards both lay out the row again; neither may bring it back up
        // while it is put away.
        App.Screen.Set(1000, 800, fullScreen: false);
        scene.Field.AddDecCard(-1, [100, 101], CardType.none, 0f); // won shortly before
        scene.Frames(60);
        // Cards that aren't on the field are the hand and the stock, the two just added among
        // them; all must lie more than a card's height below the usual row.
        Assert.All(scene.Field.cardArr.Items.ToArray().Where(card => !scene.Field.IsFieldCard(card)), card => Assert.True(scene.Place(card.card_id).Y < hand.Y - CardRules.DefaultCardHeight));
        Assert.Equal(scene.Card(TestField.HandId).LocalPosition, mark.tr?.LocalPosition);
        scene.Field.MoveHandDeckCardUp();
        scene.Frames(30);
        Assert.Equal(hand, scene.Place(TestField.HandId));
    }

    [Theory]
    [InlineData("drawn")]
    [InlineData("back from the ice")]
    public void A_new_window_size_waits_until_no_card_flies_to_the_hand(string way)
    {
        using var scene = Table(At(TestField.Card(2, c_6), -400, 200), At(TestField.Card(3, c_7, clubs, ice), 400, 200), Rest(1));
        // The scale of the cards' parent follows the window size, so it tells whether the new size
        // has been applied.
        var before = scene.Card(1).Parent!.LocalScale.X;
        if (way == "drawn") scene.Field.Draw();
        else
        {
            foreach (var card in new[] { 2, 3 })
            {
                scene.Field.OnCardTap(card);
                scene.Frames(60);
            }
            // Card 2 was thrown at the ice on card 3, so this undo sends it flying back to the
            // hand.
            scene.Field.CardPlayUndo();
        }
        scene.Frames(2);
        App.Screen.Set(1000, 800, fullScreen: false);
        // That makes 12 frames since the flight began, fewer than the 18 a drawn card needs, so
        // the old scale must still hold; 30 more are enough for the landing and the change.
        scene.Frames(10);
        Assert.Equal(before, scene.Card(1).Parent!.LocalScale.X);
        scene.Frames(30);
        Assert.NotEqual(before, scene.Card(1).Parent!.LocalScale.X);
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void A_card_that_comes_as_the_window_changes_lies_at_the_new_height_of_the_row(bool isWild)
    {
        const float lower = -800f;
        using var scene = Table(At(TestField.Card(2, c_6), -400, 200), Rest(1));
        if (isWild) scene.Field.AddWildCard();
        else scene.Field.OnCardTap(2);
        App.Screen.Set(1000, 800, fullScreen: false);
        // No frame has passed since the move, so the new card still has its flight ahead when the
        // row goes to -800. Landing at the old height would leave it out of line with the stock.
        scene.Field.SetCorrectCardPos(TestField.HandId, 0f, lower);
        scene.Frames(120);
        Assert.Equal(lower, scene.Place(scene.Field.HandTop()).Y);
    }

    [Fact]
    public void The_sun_and_the_moon_straighten_light_up_meet_and_glow_for_their_time()
    {
        var cover = At(TestField.Card(1, c_6), -400, 200);
        using var scene = Table(cover, TestField.Under(cover, At(TestField.Card(2, sun), -400, 200, -20)), At(TestField.Card(3, moon), 400, 200, 30), Rest(4));
        var (suns, moons) = (scene.Field.AddViewTable<MoveSunBreakView>(), scene.Field.AddViewTable<MoveMoonBreakView>());
        scene.Field.OnCardTap(1);
        // The tap frees the sun, and the pair starts by itself; counting begins once the moon's
        // own view is set up.
        Until(scene, () => moons is { Count: 1 } && moons.Items[0].init);
        Assert.Null(scene.View.GetCardView(3));
        // The tuple is filled from left to right, so each wait begins where the one before it
        // ended and the order of its parts matters. The moon disappears 12 + 36 + 30 + 109 = 187
        // frames after the count began.
        var (straight, lit, met, gone) = (Until(scene, () => moons.Items[0].stage == PairStage.light_up), Until(scene, () => moons.Items[0].stage == PairStage.meet),
            Until(scene, () => suns.Count == 0), Until(scene, () => moons.Count == 0));
        Assert.Equal((12, 36, 30, 109), (straight, lit, met, gone));
    }

    [Fact]
    public void A_rank_that_changes_twice_at_once_leaves_its_arrow_in_place()
    {
        using var scene = Table(At(TestField.Card(1, c_9, clubs, c_up), 0, 200), Rest(2));
        var arrow = scene.Field.AddViewTable<CardUpDownModifierView>().Items[0].tr!.Part("Body");
        var rest = arrow.LocalPosition;
        scene.Field.Draw();
        scene.Frames(10);
        Assert.NotEqual(rest, arrow.LocalPosition);
        // The second change comes while the arrow is away from its rest. If it took the current
        // position for the resting one, the arrow would stay displaced for good.
        scene.Field.Draw();
        scene.Frames(60);
        Assert.True(Vector3.Distance(rest, arrow.LocalPosition) < Near);
    }

    [Fact]
    public void The_hand_fans_out_only_after_the_last_card_has_landed_on_it()
    {
        using var scene = Table(At(TestField.Card(1, c_6), -400, 200), Rest(2));
        var (from, to) = (scene.Place(2), new Vector2(-350, 100));
        scene.Field.OnCardTap(1);
        // Speed and target are set before the next frame and the wait is 0, so nothing but the
        // flight of card 1 can hold the fan back.
        var fan = scene.Field.AddView<MovePiggiBankCard>(2);
        (fan.start_pos, fan.pos, fan.tarject_pos, fan.speed, fan.tm_wait) = (from, from, to, 250, 0);
        // One frame short of the landing after 30, so card 2 must not have moved yet.
        scene.Frames(29);
        Assert.Equal(from, scene.Place(2));
        // From (850, -150) to (-350, 100) it is about 1226 units, which at 250 a second and 60
        // frames a second gives 4.9 seconds or 295 frames.
        Assert.InRange(Until(scene, () => !fan.active), 50, 65); // speeds up and brakes: at an even 250 a second it would take 295
        Assert.Equal(to, scene.Place(2));
    }

    [Fact]
    public void A_table_at_rest_needs_no_memory()
    {
        using var scene = Table(At(TestField.Card(1, c_9, clubs, ice), 0, 200), At(TestField.Card(2, c_9, clubs, curtain), 300, 200), At(TestField.Card(3, c_9, clubs, bomb_9), -300, 200));
        // The locks and the bomb are there so that their badges are measured too. The frames let
        // first-time allocations and opening movements pass before the count.
        scene.Frames(120);
        var before = GC.GetAllocatedBytesForCurrentThread();
        // Only the view is run, since memory used by the test scene around it would be counted
        // too. For the same reason the loop must not allocate, for instance through a lambda or
        // LINQ.
        for (var frame = 0; frame < 100; frame++) scene.View.Run(TableScene.FrameSeconds);
        Assert.Equal(0, GC.GetAllocatedBytesForCurrentThread() - before);
    }

    [Fact]
    public void The_end_of_a_lost_level_waits_for_the_bomb_but_not_for_ever()
    {
        // Eight stock cards for seven draws: one is left over, so the bomb and not an empty stock
        // ends the level.
        using var scene = new TableScene(TestField.Play(c_5, heart, [TestField.Card(1, c_9, heart, bomb_7), Rest(2), .. Enumerable.Range(50, 8).Select(id => TestField.Stock(id, c_2))]));
        for (var move = 1; move <= 7; move++)
        {
            scene.Frames(60);
            scene.Field.Draw();
        }
        // The seventh draw is the last step of the loop, so these 30 frames are the first to pass
        // after it. The wait must still be on at 30 and over at 90.
        scene.Frames(30);
        Assert.True(IsWaiting());
        scene.Frames(60);
        Assert.False(IsWaiting());
        Assert.Empty(scene.Errors);

        // The end is held up as long as a view of the bomb's count is left in this table.
        bool IsWaiting() => scene.Field.AddViewTable<CardBombChangeCount>().Count > 0;
    }

    [Fact]
    public void Chains_fall_lock_by_lock()
    {
        // Three heart locks and an unused fourth place. The hand and all stock cards are hearts
        // too, so each of the three taps finds a card of the right suit.
        var locked = At(TestField.Card(1, c_9, spades, bsuit), 0, 200);
        (locked.ms, locked.ms1, locked.ms2, locked.ms3) = (heart, heart, heart, disabled);
        using var scene = new TableScene(TestField.Play(c_5, heart, [locked, Rest(2), .. Enumerable.Range(50, 6).Select(id => TestField.Stock(id, c_j, heart))]));
        var view = scene.Field.AddViewTable<CardSuitIceModifierView>().Items[0];
        for (var hit = 0; hit < 3; hit++)
        {
            scene.Field.OnCardTap(1);
            scene.Frames(120);
        }
        // The three hits must sound different and in this order, and the last sound belongs to the
        // lock that frees the card.
        Assert.Equal([WwiseName.cards_bsuit_touch, WwiseName.cards_bsuit_break, WwiseName.cards_bsuit_break_final],
            scene.Heard.Where(name => name is WwiseName.cards_bsuit_touch or WwiseName.cards_bsuit_break or WwiseName.cards_bsuit_break_final));
        Assert.False(view.active);
        Assert.Empty(scene.Errors);
    }
}
