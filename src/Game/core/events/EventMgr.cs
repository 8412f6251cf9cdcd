namespace Korva.Utilites;

/// <summary>
/// Lets scene objects, windows, managers and systems tell each other what happened without knowing each other. Events wait
/// for <see cref="EventProcessing"/>, the last system of the frame.
/// </summary>
public sealed class EventMgr(EcsWorld world) : BaseMgr(world)
{
    readonly EcsFilter<ReceiverEventComponent> receivers = world.Filter<ReceiverEventComponent>();
    uint eventId;

    /// <summary>
    /// Listens for a kind of event. An object has one registration a kind: asking again replaces its callback. Without an
    /// object each call makes a new one; keep the result to remove it.
    /// </summary>
    public ReceiverEventComponent AddReceiver(Node? go, EventMsgType eventType, Action<Node?, object?> action)
    {
        if (go.Exists() && GetReceiver(out _, go, eventType) is { } there)
        {
            there.action = action;
            return there;
        }

        var receiver = world.New<ReceiverEventComponent>();
        receiver.id = ++eventId;
        receiver.eventType = eventType;
        receiver.receivergo = go;
        receiver.action = action;
        world.Apply(); // a new listener must not miss the next event
        return receiver;
    }

    /// <summary>Waits for the next event of a kind only.</summary>
    public void Once(EventMsgType eventType, Action action) => Once(eventType, _ => action());

    /// <param name="action">Receives the node that posted the event.</param>
    public void Once(EventMsgType eventType, Action<Node?> action)
    {
        ReceiverEventComponent? receiver = null;
        receiver = AddReceiver(null, eventType, (sender, _) =>
        {
            if (receiver is not null) RemoveReceiver(receiver);
            action(sender);
        });
    }

    public void RemoveReceiver(Node go, EventMsgType eventType)
    {
        if (GetReceiver(out var entity, go, eventType) is { } receiver) RemoveReceiverEntity(entity, receiver);
    }

    public void RemoveReceiver(uint id)
    {
        if (GetReceiver(out var entity, id) is { } receiver) RemoveReceiverEntity(entity, receiver);
    }

    public void RemoveReceiver(ReceiverEventComponent rec) => RemoveReceiver(rec.id);

    /// <summary>Removes all registrations of an object; to be called when it is destroyed.</summary>
    public void RemoveReceiver(Node go)
    {
        foreach (var (entity, receiver) in receivers.Backwards)
            if (receiver.receivergo == go) RemoveReceiverEntity(entity, receiver);
    }

    /// <summary>It hears nothing more from this moment on, also in the middle of a delivery.</summary>
    public void RemoveReceiverEntity(int entityId, ReceiverEventComponent rec)
    {
        rec.Clear();
        world.RemoveEntity(entityId);
    }

    /// <summary>Posts an event for everybody who listens for its kind.</summary>
    public SenderEventComponent AddSender(Node? senderGo, EventMsgType eventType, object? data = null) =>
        AddSender(senderGo, null, eventType, data);

    /// <summary>Posts an event for one object.</summary>
    public SenderEventComponent AddSender(Node? senderGo, Node? recevierGo, EventMsgType eventType, object? data = null)
    {
        var sender = world.New<SenderEventComponent>();
        sender.fromgo = senderGo;
        sender.togo = recevierGo;
        sender.data = data;
        sender.eventType = eventType;
        return sender;
    }

    ReceiverEventComponent? GetReceiver(out int entityId, Node go, EventMsgType eventType)
    {
        foreach (var (entity, receiver) in receivers.Backwards)
        {
            if (receiver.eventType != eventType || receiver.receivergo != go) continue;
            entityId = entity;
            return receiver;
        }
        entityId = EcsWorld.None;
        return null;
    }

    ReceiverEventComponent? GetReceiver(out int entityId, uint id)
    {
        foreach (var (entity, receiver) in receivers.Backwards)
        {
            if (receiver.id != id || receiver.action is null) continue;
            entityId = entity;
            return receiver;
        }
        entityId = EcsWorld.None;
        return null;
    }
}
