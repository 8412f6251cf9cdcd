namespace Korva.Utilites;

/// <summary>
/// Delivers the waiting events at the end of the frame. What the callbacks post in turn waits for the next one.
/// </summary>
public sealed class EventProcessing(EcsWorld world) : IEcsSystem
{
    readonly EcsWorld world = world;
    readonly EcsFilter<ReceiverEventComponent> receivers = world.Filter<ReceiverEventComponent>();
    readonly EcsFilter<SenderEventComponent> senders = world.Filter<SenderEventComponent>();
    readonly EcsFilter<GameEditorPosComponent> editorPosFilter = world.Filter<GameEditorPosComponent>();

    public void Run()
    {
        foreach (var (_, sender) in senders.Backwards)
        {
            Deliver(sender);
            sender.eventType = EventMsgType.none;
        }

        foreach (var (entity, sender) in senders.Backwards)
            if (sender.eventType == EventMsgType.none) world.RemoveEntity(entity);

        // the last system of the frame: field and panel have both made room for the level editor, and everybody has seen it
        if (editorPosFilter.First is { is_field_pos: true, is_game_console_pos: true })
            world.RemoveAll<GameEditorPosComponent>();
    }

    void Deliver(SenderEventComponent sender)
    {
        var target = sender.togo.Exists() ? sender.togo : null; // an event for a destroyed object goes to everybody
        foreach (var (_, receiver) in receivers.Backwards)
        {
            if (receiver.action is null || receiver.eventType != sender.eventType) continue;
            if (target is not null && receiver.receivergo != target) continue;

            Call(receiver.action, sender);
            if (target is not null) return;
        }
    }

    /// <summary>A failing callback must not keep the event alive: it would fail again in every frame.</summary>
    static void Call(Action<Node?, object?> action, SenderEventComponent sender)
    {
        try
        {
            action(sender.fromgo, sender.data);
        }
        catch (Exception failure)
        {
            App.Log.Exception(failure, $"{sender.eventType}");
        }
    }
}
