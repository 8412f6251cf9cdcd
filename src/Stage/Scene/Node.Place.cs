namespace Mirelune.Stage;

/// <summary>Where a node is: local values, and the world values that follow from its ancestors.</summary>
public sealed partial class Node
{
    Vector3 localPosition, localAngles, localScale = Vector3.One;
    Matrix3x2 world = Matrix3x2.Identity;

    // A stale node has only stale nodes below it, so marking may stop at the first one it meets.
    bool stale = true;

    /// <summary>The node's rectangle, when it belongs to the interface.</summary>
    public Rectangle? Rect { get; private set; }

    public Rectangle MakeRect()
    {
        if (Rect is not null) return Rect;
        var place = localPosition;
        Rect = new(this);
        LocalPosition = place;
        return Rect;
    }

    public Vector3 LocalPosition
    {
        get
        {
            if (Rect is null) return localPosition;
            var place = Rect.LocalPosition;
            return new(place.X, place.Y, localPosition.Z);
        }
        set
        {
            localPosition = value;
            Rect?.MoveTo(new(value.X, value.Y));
            Touch();
        }
    }

    /// <summary>Turns about x, y and z in degrees. Flat pictures have no back: a turn about x or y squashes them.</summary>
    public Vector3 LocalAngles
    {
        get => localAngles;
        set { localAngles = value; Touch(); }
    }

    public Vector3 LocalScale
    {
        get => localScale;
        set { localScale = value; Touch(); }
    }

    /// <summary>The turn about z alone, in degrees.</summary>
    public float LocalAngle
    {
        get => localAngles.Z;
        set => LocalAngles = localAngles with { Z = value };
    }

    /// <summary>The place in the world.</summary>
    public Vector3 Position
    {
        get => new(World.M31, World.M32, (Parent?.Position.Z ?? 0f) + localPosition.Z);
        set
        {
            var z = value.Z - (Parent?.Position.Z ?? 0f);
            var flat = Parent is null ? new Vector2(value.X, value.Y) : Parent.ToLocal(new Vector2(value.X, value.Y));
            LocalPosition = new(flat, z);
        }
    }

    public Vector3 Angles
    {
        get => localAngles + (Parent?.Angles ?? default);
        set => LocalAngles = value - (Parent?.Angles ?? default);
    }

    /// <summary>The product of all scales from the top down to this node.</summary>
    public Vector3 WorldScale
    {
        get => localScale * (Parent?.WorldScale ?? Vector3.One);
        set
        {
            var above = Parent?.WorldScale ?? Vector3.One;
            LocalScale = new(Share(value.X, above.X), Share(value.Y, above.Y), Share(value.Z, above.Z));
            static float Share(float a, float b) => b == 0f ? a : a / b;
        }
    }

    /// <summary>Turns local places into world places.</summary>
    public ref readonly Matrix3x2 World
    {
        get
        {
            if (stale) Refresh();
            return ref world;
        }
    }

    public Vector2 ToWorld(Vector2 local) => Vector2.Transform(local, World);

    public Vector2 ToLocal(Vector2 place) => Matrix3x2.Invert(World, out var back) ? Vector2.Transform(place, back) : default;

    /// <summary>Tells that the place has changed, here and so for all below.</summary>
    internal void Touch()
    {
        if (stale) return;
        stale = true;
        foreach (var child in children) child.Touch();
    }

    internal bool IsStale => stale;

    void Refresh()
    {
        // The parent first: a fresh node never has a stale ancestor, and the rectangle needs the parent's size.
        var above = Parent is null ? Matrix3x2.Identity : Parent.World;
        Rect?.Refresh();
        var place = Rect?.LocalPosition ?? new Vector2(localPosition.X, localPosition.Y);
        world = Local(place) * above;
        stale = false;
    }

    Matrix3x2 Local(Vector2 place)
    {
        if (localAngles == default) return new(localScale.X, 0f, 0f, localScale.Y, place.X, place.Y);

        // What is seen from the front of a turn about z, then x, then y.
        var (sx, cx) = MathF.SinCos(localAngles.X * MathF.PI / 180f);
        var (sy, cy) = MathF.SinCos(localAngles.Y * MathF.PI / 180f);
        var (sz, cz) = MathF.SinCos(localAngles.Z * MathF.PI / 180f);
        return new(
            (cy * cz + sy * sx * sz) * localScale.X, cx * sz * localScale.X,
            (-cy * sz + sy * sx * cz) * localScale.Y, cx * cz * localScale.Y,
            place.X, place.Y);
    }
}
