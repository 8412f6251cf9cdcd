namespace Mirelune.Stage;

/// <summary>A node as its template describes it, checked and ready to be built many times.</summary>
sealed class Blueprint(string name, bool active, Placement placement)
{
    /// <summary>A behaviour to make and what to write into it. Lists are made anew for each copy.</summary>
    public sealed class Part(Type type, Func<Behaviour> make)
    {
        public Type Type => type;
        public List<(Member Member, Func<object?> Value)> Values { get; } = [];
        public List<(Member Member, string Path, Entry Entry)> Links { get; } = [];

        public Behaviour Make()
        {
            var behaviour = make();
            foreach (var (member, value) in Values) member.Set(behaviour, value());
            return behaviour;
        }
    }

    public string Name => name;

    public List<Part> Parts { get; } = [];

    public List<Blueprint> Children { get; } = [];

    /// <summary>Built outside the scene, so that no behaviour starts before the whole tree is there.</summary>
    public Node Build()
    {
        List<(Node Node, Behaviour Behaviour, Part Part)>? links = null;
        var root = Build(null, ref links);
        if (links is null) return root;
        foreach (var (node, behaviour, part) in links)
            foreach (var (member, path, entry) in part.Links)
                if (Link(node, member.Type, path) is { } target) member.Set(behaviour, target);
                else App.Log.Error($"{entry.Place}: no {member.Type.Name} at \"{path}\".");
        return root;
    }

    Node Build(Node? parent, ref List<(Node, Behaviour, Part)>? links)
    {
        var node = new Node(Name, parent) { Active = active };
        placement.Apply(node);
        foreach (var part in Parts)
        {
            var behaviour = node.Add(part.Make());
            if (part.Links.Count > 0) (links ??= []).Add((node, behaviour, part));
        }
        foreach (var child in Children) child.Build(node, ref links);
        return node;
    }

    // Lists name their parts one after the other: "Left|Right".
    static object? Link(Node from, Type type, string path)
    {
        if (Plain.ItemOf(type) is not { } item) return LinkOne(from, type, path);
        var paths = path.Split('|', StringSplitOptions.TrimEntries | StringSplitOptions.RemoveEmptyEntries);
        var parts = Array.ConvertAll(paths, one => LinkOne(from, item, one));
        return parts.Contains(null) ? null : Plain.MakeList(type, item, parts);
    }

    static object? LinkOne(Node from, Type type, string path)
    {
        while (path.StartsWith("../", StringComparison.Ordinal) && from.Parent is { } parent) (from, path) = (parent, path[3..]);
        var node = path is "." or "" ? from : from.Find(path);
        if (node is null || type == typeof(Node)) return node;
        foreach (var behaviour in node.Behaviours)
            if (type.IsInstanceOfType(behaviour)) return behaviour;
        return null;
    }
}
