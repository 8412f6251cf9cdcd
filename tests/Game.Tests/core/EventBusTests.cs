/// <summary>
/// Checks who hears an event, in which order and how often. `Listen` registers a receiver that
/// writes its name and the event's data to `heard`, and `Frame` plays one frame of delivery.
/// Posting only queues an event, so nothing is heard until the next `Frame`. Later events go out
/// before earlier ones, and for each event the latest receiver comes first.
/// </summary>
public class EventBusTests
{
    const EventMsgType Start = EventMsgType.GameStart;

    readonly EcsWorld world = new();
    readonly EventMgr events;
    readonly EventProcessing delivery;
    readonly List<string> heard = [];

    public EventBusTests()
    {
        events = new EventMgr(world);
        delivery = new EventProcessing(world);
    }

    void Frame()
    {
        world.Apply(); // what the frame's first system does
        delivery.Run();
        // Applies what the delivery and its callbacks have changed, so that the next frame starts
        // from it.
        world.Apply();
    }

    /// <summary>
    /// The entry is written before `then` runs, so a callback that throws has still been heard.
    /// Data that is null adds nothing to the name.
    /// </summary>
    ReceiverEventComponent Listen(string name, Node? owner = null, Action? then = null) => events.AddReceiver(owner, Start, (_, data) =>
    {
        heard.Add($"{name}{data}");
        then?.Invoke();
    });

    [Fact]
    public void Everybody_who_listens_hears_an_event_once_the_latest_first()
    {
        var card = new Node();
        Listen("system");
        Listen("system again");
        Listen("card", card);
        // A second receiver of the same owner and kind takes the place of the first. Receivers
        // without an owner, like the two "system" ones, stand side by side.
        var replaced = Listen("card's new ", card);
        events.AddReceiver(null, EventMsgType.GameComplete, (_, _) => heard.Add("wrong kind"));

        events.AddSender(null, Start, 1);
        events.AddSender(null, Start, 2);
        Assert.Empty(heard);
        Frame();
        // The second frame would double the entries if a delivered event stayed.
        Frame();

        Assert.Equal(["card's new 2", "system again2", "system2", "card's new 1", "system again1", "system1"], heard);
        Assert.Equal(3u, replaced.id);
    }

    [Fact]
    public void An_event_for_one_object_reaches_only_it_and_everybody_once_it_is_gone()
    {
        Node card = new(), other = new();
        Listen("card", card);
        Listen("other", other);
        Listen("system");

        events.AddSender(other, card, Start);
        Frame();
        Assert.Equal(["card"], heard);

        heard.Clear();
        // The target is gone before delivery, so the event falls back to everybody, even the
        // receiver that the card had registered.
        events.AddSender(null, card, Start);
        card.Destroy();
        Frame();
        Assert.Equal(["system", "other", "card"], heard);
    }

    [Fact]
    public void Callbacks_may_listen_leave_and_post_while_an_event_is_delivered()
    {
        var card = new Node();
        var early = Listen("early");
        Listen("card", card);
        events.AddReceiver(card, EventMsgType.GameComplete, (_, _) => heard.Add("card complete"));
        Listen("last", then: () =>
        {
            // "last" hears the follow-up event too, and without this guard it would register and
            // post again each time.
            if (heard.Count > 1) return;
            events.RemoveReceiver(early);
            // Removing by owner takes both of the card's receivers, which is why "card complete"
            // is never heard.
            events.RemoveReceiver(card);
            Listen("newcomer");
            events.AddSender(null, Start, " next");
            events.AddSender(null, EventMsgType.GameComplete);
        });

        events.AddSender(null, Start);
        Frame();
        // "early" and "card" were next in line for this very event, so a removal counts at once,
        // while "newcomer" has to wait for the next event.
        Assert.Equal(["last"], heard);

        Frame();
        Assert.Equal(["last", "newcomer next", "last next"], heard);
    }

    [Fact]
    public void A_failing_callback_stops_neither_the_others_nor_the_end_of_the_event()
    {
        Listen("first");
        Listen("failing", then: () => throw new InvalidOperationException("on purpose"));

        events.AddSender(null, Start);
        Frame();
        Frame();

        Assert.Equal(["failing", "first"], heard);
    }
}
