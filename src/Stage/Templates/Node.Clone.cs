using System.Collections;

namespace Mirelune.Stage;

public sealed partial class Node
{
    /// <summary>
    /// A deep copy as the node is now: parts, places and plain values of all behaviours. References to parts of the original
    /// lead to the same parts of the copy; listeners and private state stay behind.
    /// </summary>
    /// <param name="parent">Where the copy goes; none = it stays apart until it gets a parent.</param>
    public Node Clone(Node? parent = null)
    {
        Dictionary<object, object> twins = [];
        var copy = Copy(null, twins);
        foreach (var (old, twin) in twins)
            if (old is Behaviour)
                foreach (var member in Members.Of(old.GetType()).Links)
                    member.Set(twin, member.CopyOf(old) is IList list ? MovedAll(list) : Moved(member.Get(old)));
        if (parent is not null) copy.SetParent(parent, keepWorld: false);
        return copy;

        IList MovedAll(IList list)
        {
            for (var i = 0; i < list.Count; i++) list[i] = Moved(list[i]);
            return list;
        }

        object? Moved(object? link) => link is not null && twins.TryGetValue(link, out var twin) ? twin : link;
    }

    Node Copy(Node? parent, Dictionary<object, object> twins)
    {
        var copy = new Node(Name, parent) { Active = active };
        if (Rect is { } from)
        {
            var to = copy.MakeRect();
            (to.AnchorMin, to.AnchorMax, to.Pivot, to.SizeDelta, to.AnchoredPosition) =
                (from.AnchorMin, from.AnchorMax, from.Pivot, from.SizeDelta, from.AnchoredPosition);
        }
        (copy.localPosition, copy.localAngles, copy.localScale) = (localPosition, localAngles, localScale);
        twins[this] = copy;
        foreach (var behaviour in behaviours)
        {
            var members = Members.Of(behaviour.GetType());
            var twin = members.New();
            foreach (var member in members.Values) member.Set(twin, member.CopyOf(behaviour));
            twins[behaviour] = copy.Add((Behaviour)twin);
        }
        foreach (var child in children) child.Copy(copy, twins);
        return copy;
    }
}
