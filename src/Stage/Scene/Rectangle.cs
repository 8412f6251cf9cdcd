namespace Mirelune.Stage;

/// <summary>An area with its left lower corner and its size; y goes up.</summary>
public readonly record struct Area(float X, float Y, float Width, float Height)
{
    public float Right => X + Width;
    public float Top => Y + Height;
    public Vector2 Min => new(X, Y);
    public Vector2 Size => new(Width, Height);
    public Vector2 Center => new(X + Width / 2f, Y + Height / 2f);

    /// <summary>Closed to the left and below, open to the right and above: neighbours never both hold a point.</summary>
    public bool Contains(Vector2 p) => p.X >= X && p.Y >= Y && p.X < Right && p.Y < Top;
}

/// <summary>
/// The rectangle of an interface node. Its edges are tied to two points of the parent's rectangle (<see cref="AnchorMin"/>, <see cref="AnchorMax"/>,
/// as shares of its size); what is added to them is fixed in units.
/// </summary>
public sealed class Rectangle(Node node)
{
    Vector2 anchorMin = new(.5f), anchorMax = new(.5f), pivot = new(.5f), anchored, sizeDelta, size, anchor;

    public Node Node => node;

    public Vector2 AnchorMin { get => anchorMin; set { anchorMin = value; node.Touch(); } }

    public Vector2 AnchorMax { get => anchorMax; set { anchorMax = value; node.Touch(); } }

    /// <summary>The point that <see cref="AnchoredPosition"/> places and about which the node turns; a share of its size.</summary>
    public Vector2 Pivot { get => pivot; set { pivot = value; node.Touch(); } }

    /// <summary>The pivot's offset from the anchors.</summary>
    public Vector2 AnchoredPosition { get => anchored; set { anchored = value; node.Touch(); } }

    /// <summary>The size beyond the distance of the anchors; the size itself when they are one point.</summary>
    public Vector2 SizeDelta { get => sizeDelta; set { sizeDelta = value; node.Touch(); } }

    /// <summary>From the lower left anchor to the lower left corner.</summary>
    public Vector2 OffsetMin
    {
        get => anchored - sizeDelta * pivot;
        set => SetOffsets(value, OffsetMax);
    }

    /// <summary>From the upper right anchor to the upper right corner.</summary>
    public Vector2 OffsetMax
    {
        get => anchored + sizeDelta * (Vector2.One - pivot);
        set => SetOffsets(OffsetMin, value);
    }

    public Vector2 Size
    {
        get
        {
            _ = node.World;
            return size;
        }
        set => SizeDelta = value - ParentSize * (anchorMax - anchorMin);
    }

    public float Width => Size.X;

    public float Height => Size.Y;

    /// <summary>The rectangle in the node's own space.</summary>
    public Area Local
    {
        get
        {
            var min = -Size * pivot;
            return new(min.X, min.Y, size.X, size.Y);
        }
    }

    /// <summary>Ties all four edges to the parent's edges.</summary>
    public void Fill()
    {
        (anchorMin, anchorMax, anchored, sizeDelta) = (Vector2.Zero, Vector2.One, Vector2.Zero, Vector2.Zero);
        node.Touch();
    }

    /// <summary>The corners in the world: lower left, upper left, upper right, lower right.</summary>
    public void Corners(Span<Vector2> four)
    {
        var r = Local;
        four[0] = node.ToWorld(new(r.X, r.Y));
        four[1] = node.ToWorld(new(r.X, r.Top));
        four[2] = node.ToWorld(new(r.Right, r.Top));
        four[3] = node.ToWorld(new(r.Right, r.Y));
    }

    public bool ContainsWorld(Vector2 place) => Local.Contains(node.ToLocal(place));

    internal Vector2 LocalPosition
    {
        get
        {
            if (node.IsStale) Refresh();
            return anchor + anchored;
        }
    }

    internal void MoveTo(Vector2 local)
    {
        Refresh();
        anchored = local - anchor;
    }

    internal void Refresh()
    {
        var (parentSize, parentPivot) = (ParentSize, node.Parent?.Rect?.pivot ?? new(.5f));
        size = parentSize * (anchorMax - anchorMin) + sizeDelta;
        anchor = parentSize * (anchorMin + (anchorMax - anchorMin) * pivot - parentPivot);
    }

    Vector2 ParentSize => node.Parent?.Rect?.Size ?? Vector2.Zero;

    void SetOffsets(Vector2 min, Vector2 max)
    {
        sizeDelta = max - min;
        anchored = min + sizeDelta * pivot;
        node.Touch();
    }
}
