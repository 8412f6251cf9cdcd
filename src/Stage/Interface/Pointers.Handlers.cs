namespace Mirelune.Stage;

/// <summary>How an event finds its handlers.</summary>
public sealed partial class Pointers
{
    readonly List<IPointerHandler> called = [];

    /// <summary>A finger lands on this graphic, or beside the whole interface; comes before all other events.</summary>
    internal event Action<Graphic?>? Pressing;

    /// <summary>The node itself or the nearest one above it that handles this kind.</summary>
    public static Node? Nearest(Node? node, PointerKind kind)
    {
        for (; node is not null; node = node.Parent)
        {
            var behaviours = node.Behaviours;
            for (var i = 0; i < behaviours.Count; i++)
                if (Takes(behaviours[i], kind) is not null) return node;
        }
        return null;
    }

    // A handler may change the node, even take other handlers from it; those still hear of this event.
    void Tell(Node? node, PointerKind kind, Pointer pointer)
    {
        if (!node.Exists()) return;
        var first = called.Count;
        var behaviours = node.Behaviours;
        for (var i = 0; i < behaviours.Count; i++)
            if (Takes(behaviours[i], kind) is { } handler) called.Add(handler);

        var last = called.Count;
        for (var i = first; i < last; i++)
        {
            pointer.Event.Kind = kind;
            try { called[i].OnPointer(pointer.Event); }
            catch (Exception e) { App.Log.Exception(e, $"{kind} on {node.Name}"); }
        }
        called.RemoveRange(first, last - first);
    }

    static IPointerHandler? Takes(Behaviour behaviour, PointerKind kind) =>
        behaviour is IPointerHandler handler && behaviour.Enabled && handler.Handles(kind) ? handler : null;
}
