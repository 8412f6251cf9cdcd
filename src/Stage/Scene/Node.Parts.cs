namespace Mirelune.Stage;

public sealed partial class Node
{
    public IReadOnlyList<Behaviour> Behaviours => behaviours;

    public T Add<T>() where T : Behaviour, new() => Add(new T());

    public T Add<T>(T behaviour) where T : Behaviour
    {
        if (IsDestroyed) throw new InvalidOperationException($"{Name} is destroyed and takes no {behaviour.GetType().Name}.");
        behaviours.Add(behaviour);
        behaviour.Join(this);
        return behaviour;
    }

    /// <summary>The first behaviour of this type on this node, or none.</summary>
    public T? Get<T>() where T : class
    {
        for (var i = 0; i < behaviours.Count; i++)
            if (behaviours[i] is T found) return found;
        return null;
    }

    public T GetOrAdd<T>() where T : Behaviour, new() => Get<T>() ?? Add<T>();

    public void Remove(Behaviour behaviour)
    {
        if (behaviours.Remove(behaviour)) behaviour.End();
    }

    /// <summary>The nearest behaviour of this type on this node or above it.</summary>
    public T? GetAbove<T>() where T : class
    {
        for (var node = this; node is not null; node = node.Parent)
            if (node.Get<T>() is { } found) return found;
        return null;
    }

    /// <summary>The first behaviour of this type on this node or below it, in tree order.</summary>
    public T? GetBelow<T>(bool inactive = true) where T : class
    {
        if (Get<T>() is { } own) return own;
        foreach (var child in children)
            if ((inactive || child.active) && child.GetBelow<T>(inactive) is { } found) return found;
        return null;
    }

    /// <summary>All behaviours of this type on this node and below it, in tree order.</summary>
    public List<T> All<T>(bool inactive = true) where T : class
    {
        List<T> found = [];
        Collect(found, inactive);
        return found;
    }

    public void Collect<T>(List<T> into, bool inactive = true) where T : class
    {
        foreach (var behaviour in behaviours)
            if (behaviour is T found) into.Add(found);
        foreach (var child in children)
            if (inactive || child.active) child.Collect(into, inactive);
    }

    /// <summary>The part at an exact path such as "Body/Grid/Item (1)", found while inactive as well; none when missing.</summary>
    public Node? Find(string path)
    {
        var rest = path.AsSpan();
        var node = this;
        while (!rest.IsEmpty)
        {
            var slash = rest.IndexOf('/');
            var name = slash < 0 ? rest : rest[..slash];
            rest = slash < 0 ? default : rest[(slash + 1)..];
            Node? next = null;
            foreach (var child in node.children)
                if (name.SequenceEqual(child.Name)) { next = child; break; }
            if (next is null) return null;
            node = next;
        }
        return node;
    }

    /// <summary>The part at a path that the template must have; a missing one stops with a message that names both.</summary>
    public Node Part(string path) => Find(path) ?? throw new KeyNotFoundException($"{Path}: no part \"{path}\".");

    /// <summary>The behaviour of a part that the template must have.</summary>
    public T Part<T>(string path) where T : class =>
        Part(path).Get<T>() ?? throw new KeyNotFoundException($"{Path}: the part \"{path}\" has no {typeof(T).Name}.");
}
