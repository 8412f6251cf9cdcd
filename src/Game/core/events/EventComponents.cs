namespace Korva.Utilites;

/// <summary>One registration: who wants to hear of which kind of event.</summary>
public sealed class ReceiverEventComponent : IEcsCleared
{
    public uint id;
    public EventMsgType eventType;

    /// <summary>The object it belongs to; systems register without one.</summary>
    public Node? receivergo;

    /// <summary>Takes the sending object and the event's data.</summary>
    public Action<Node?, object?>? action;

    public void Clear()
    {
        receivergo = null;
        action = null;
    }
}

/// <summary>One posted event, alive until it has been delivered.</summary>
public sealed class SenderEventComponent : IEcsCleared
{
    public EventMsgType eventType;
    public Node? fromgo;

    /// <summary>The only object to tell; without one, everybody who listens for the kind.</summary>
    public Node? togo;

    public object? data;

    public void Clear()
    {
        fromgo = togo = null;
        data = null;
    }
}
