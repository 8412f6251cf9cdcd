/// <summary>
/// Checks the tween manager in steps of .1 s: moves, waits, fades, counters, sequences and the
/// easing curves behind them. A test asks tweenMgr for a tween, lets Frames advance the loop and
/// run TweenProcessing, and then reads the node or the callback counts. The constructor clears the
/// shared managers before it builds new ones, and starts the loop before it hangs the card into the
/// scene.
/// </summary>
[Collection("managers")]
public sealed class TweenTests
{
    const float Frame = .1f;

    readonly Loop loop = Loop.Start(new() { Headless = true });
    readonly EcsWorld world = new();
    readonly EcsSystems systems;
    readonly Node card;

    public TweenTests()
    {
        WorldModelLocator.Cleanup();
        WorldMgr.InitWorldManagers(world);
        systems = new EcsSystems(world).Add(new TweenProcessing(world));
        systems.Initialize();
        card = new("Card", App.Scene.Root);
    }

    void Frames(int count)
    {
        for (; count > 0; count--)
        {
            loop.Frame(Frame);
            systems.Run();
        }
    }

    [Fact]
    public void A_card_waits_moves_and_tells_when_it_is_there()
    {
        var arrived = 0;
        // Frame 1 only waits. Frame 2 ends the delay and already moves, so frame 3 stands at .2 of
        // .4 s, which is 50. Frame 5 arrives, and the two spare frames must not call back again.
        tweenMgr.Move(card, new(0, 0, 0), new(100, 0, 0), .4f).SetDelay(.2f).OnComplete(card, () => arrived++);
        Frames(1);
        Assert.Equal(0, card.LocalPosition.X);
        Frames(2);      // the frame in which the delay runs out counts for the move as well
        Assert.Equal(50, card.LocalPosition.X, 1);
        Frames(4);
        Assert.Equal((100f, 1), (card.LocalPosition.X, arrived));
    }

    [Fact]
    public void A_second_move_of_the_same_card_replaces_the_first_silently()
    {
        var first = 0;
        var id = tweenMgr.Move(card, default, new(100, 0, 0), .3f, checkObj: true).OnComplete(null, () => first++).id;
        Frames(1);
        // With checkObj the running tween is reused: the id stays, the start value 50 is set at
        // the call, before any frame, and the first callback is dropped.
        var again = tweenMgr.Move(card, new(50, 0, 0), new(0, 0, 0), .3f, checkObj: true);
        Assert.Equal((id, 50f), (again.id, card.LocalPosition.X));
        Frames(8);
        Assert.Equal((0f, 0), (card.LocalPosition.X, first));
        Assert.False(tweenMgr.IsTweenExists(id));
    }

    [Fact]
    public void A_callback_whose_owner_is_gone_is_never_called()
    {
        var owner = new Node("Owner", App.Scene.Root);
        var called = false;
        tweenMgr.Wait(.2f, owner, () => called = true);
        // The owner goes before the wait of .2 s is over; five frames reach well past it.
        owner.Destroy();
        Frames(5);
        Assert.False(called);
    }

    [Fact]
    public void A_fade_that_a_wait_starts_takes_its_first_step_in_the_same_frame()
    {
        var group = card.Add<Group>();
        tweenMgr.Wait(.05f, null, () => tweenMgr.CGAlpha(group, 0f, 1f, 1f));
        Frames(1);
        // The fade gets the whole frame of .1 s, not just the .05 s that the wait left over.
        Assert.Equal(.1f, group.Alpha, 3);
    }

    [Fact]
    public void A_ping_pong_move_ends_where_its_number_of_plays_leads()
    {
        // The 2 counts single plays, not round trips: one there, one back, so the card ends at its
        // start.
        tweenMgr.Move(card, default, new(100, 0, 0), .1f).SetLoop(LoopType.PingPong, 2);
        Frames(1);
        Assert.Equal(100, card.LocalPosition.X);
        Frames(4);
        Assert.Equal(0, card.LocalPosition.X);
    }

    [Fact]
    public void A_sequence_plays_its_levels_one_after_another_then_back()
    {
        var group = card.Add<Group>();
        var done = 0;
        var seq = tweenMgr.Sequence(null, () => done++).SetLoop(LoopType.PingPong, 2);
        // Each AddTween adds a level that waits for the one before it.
        seq.AddTween(tweenMgr.Move(card, default, new(10, 0, 0), .15f)).AddTween(tweenMgr.CGAlpha(group, 1f, 0f, .15f));
        Frames(1);
        Assert.Equal(1f, group.Alpha);
        Frames(1);      // fades come after moves, so the next level begins in the frame that ends the first
        // The move ends at .15 s, within frame 2. The fade then takes a full step of .1 s: 1 - .1
        // / .15 = .333.
        Assert.Equal((10f, .333f), (card.LocalPosition.X, MathF.Round(group.Alpha, 3)));
        Frames(1);
        Assert.Equal(0f, group.Alpha);
        Frames(10);
        // The way back restores both values, and the callback comes once for both plays together.
        Assert.Equal((0f, 1f, 1), (card.LocalPosition.X, group.Alpha, done));
    }

    [Fact]
    public void A_counter_never_shows_a_number_past_its_end()
    {
        var label = card.Add<Label>();
        // This curve overshoots to about 1.1, which would carry a count to 5 up to about 5.5 on
        // the way.
        tweenMgr.NumMove(label, "{0} coins", 0, 5, 1f).SetEase(Easing.Ease.EaseOutBack);
        var highest = 0;
        for (var i = 0; i < 12; i++)
        {
            Frames(1);
            highest = Math.Max(highest, int.Parse(label.Text.Split(' ')[0]));
        }
        Assert.Equal((5, "5 coins"), (highest, label.Text));
    }

    [Fact]
    public void Every_curve_leads_from_0_to_1()
    {
        foreach (var ease in Enum.GetValues<Easing.Ease>())
        {
            // ALL is a member of the enum but is not tested as a curve.
            if (ease == Easing.Ease.ALL) continue;
            Assert.Equal(0f, Easing.EaseTween(ease, 0f), 4);
            Assert.Equal(1f, Easing.EaseTween(ease, 1f), 4);
            var half = Easing.EaseTween(ease, .5f);
            if (ease.ToString().StartsWith("EaseInOut")) Assert.Equal(.5f, half, 3);
        }
        // Near .58 the curve is at its peak, about a tenth past its end.
        Assert.InRange(Easing.EaseOutBack(.58f), 1.09f, 1.11f);
    }
}
