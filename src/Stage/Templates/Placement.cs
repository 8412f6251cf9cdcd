namespace Mirelune.Stage;

/// <summary>Where a template puts a node: the numbers of a layout sheet, from the parent's middle, y upwards.</summary>
sealed class Placement
{
    static readonly string[] names =
        ["at", "size", "width", "max", "height", "anchor", "inset", "pivot", "angle", "turn", "scale", "name", "active"];

    Vector3 at, turn, scale = Vector3.One;
    Vector2 size, anchorMin = new(.5f), anchorMax = new(.5f), pivot = new(.5f);
    Vector4? inset;
    bool hasPivot, hasSize;

    public bool Flat { get; set; }

    /// <summary>A picture that gives the node its size and the point that is placed, where the template doesn't.</summary>
    public Entry? Picture { get; set; }

    public static bool Owns(string attribute) => names.Contains(attribute, StringComparer.OrdinalIgnoreCase);

    public static bool MakesFlat(string attribute) =>
        attribute.ToLowerInvariant() is "size" or "width" or "max" or "height" or "anchor" or "inset" or "pivot";

    /// <returns>false when the text makes no sense for this attribute.</returns>
    public bool Set(string attribute, string text)
    {
        Span<float> n = stackalloc float[4];
        if (attribute.Equals("anchor", StringComparison.OrdinalIgnoreCase) && char.IsLetter(text.FirstOrDefault())) return SetAnchor(text);
        if (!Plain.TryNumbers(text, n, out var count)) return false;
        switch (attribute.ToLowerInvariant(), count)
        {
            case ("at", 2 or 3): at = new(n[0], n[1], n[2]); break;
            case ("size", 2): (size, hasSize) = (new(n[0], n[1]), true); break;
            case ("width" or "max", 1): (size.X, hasSize) = (n[0], true); break;
            case ("height", 1): (size.Y, hasSize) = (n[0], true); break;
            case ("anchor", 2): anchorMin = anchorMax = new(n[0], n[1]); break;
            case ("anchor", 4): (anchorMin, anchorMax) = (new(n[0], n[1]), new(n[2], n[3])); break;
            case ("inset", 1): inset = new(n[0]); break;
            case ("inset", 4): inset = new(n[0], n[1], n[2], n[3]); break;
            case ("pivot", 2): (pivot, hasPivot) = (new(n[0], n[1]), true); break;
            case ("angle", 1): turn.Z = n[0]; break;
            case ("turn", 3): turn = new(n[0], n[1], n[2]); break;
            case ("scale", 1): scale = new(n[0], n[0], 1f); break;
            case ("scale", 2 or 3): scale = new(n[0], n[1], count == 3 ? n[2] : 1f); break;
            default: return false;
        }
        return true;
    }

    public void Apply(Node node)
    {
        if (Flat)
        {
            var rect = node.MakeRect();
            var picture = Picture is { } path && anchorMin == anchorMax ? App.Resources.Picture(path) : null;
            (rect.AnchorMin, rect.AnchorMax) = (anchorMin, anchorMax);
            (rect.Pivot, rect.SizeDelta) = (hasPivot ? pivot : picture?.Pivot ?? pivot, hasSize ? size : picture?.Size ?? size);
            rect.AnchoredPosition = new(at.X, at.Y);
            if (inset is { } i) (rect.OffsetMin, rect.OffsetMax) = (new(i.X, i.Y), new(-i.Z, -i.W));
            if (at.Z != 0f) node.LocalPosition = node.LocalPosition with { Z = at.Z };
        }
        else node.LocalPosition = at;
        if (turn != default) node.LocalAngles = turn;
        if (scale != Vector3.One) node.LocalScale = scale;
    }

    /// <summary>Hangs a text on the side from which it is written.</summary>
    public void PivotTo(float x, float y) => pivot = new(x, y);

    // "top left", "right", "fill"; both sides of an axis stretch along it: "left right top".
    bool SetAnchor(string text)
    {
        Vector2? x = null, y = null;
        foreach (var word in text.Split(' ', StringSplitOptions.RemoveEmptyEntries))
            switch (word)
            {
                case "fill": (x, y) = (new(0f, 1f), new(0f, 1f)); break;
                case "left": x = x is { } l ? new(0f, l.Y) : Vector2.Zero; break;
                case "right": x = x is { } r ? new(r.X, 1f) : Vector2.One; break;
                case "bottom": y = y is { } b ? new(0f, b.Y) : Vector2.Zero; break;
                case "top": y = y is { } t ? new(t.X, 1f) : Vector2.One; break;
                case "center": break;
                default: return false;
            }
        var (across, up) = (x ?? new(.5f), y ?? new(.5f));
        (anchorMin, anchorMax) = (new(across.X, up.X), new(across.Y, up.Y));
        return true;
    }
}
