namespace Korva.Utilites;

/// <summary>
/// Where a part of a window stands on an upright screen, and how large it is there; what the template leaves out is as on any other.
/// <see cref="WindowFit"/> decides when it applies.
/// </summary>
public sealed class Upright : Behaviour
{
    // set in the template
    public Vector2? at, size;

    Vector2 usualAt, usualSize;

    protected override void OnCreate() => (usualAt, usualSize) = (Node.MakeRect().AnchoredPosition, Node.MakeRect().SizeDelta);

    public void Stand(bool upright)
    {
        var rect = Node.MakeRect();
        if (at is { } place) rect.AnchoredPosition = upright ? place : usualAt;
        if (size is { } room) rect.SizeDelta = upright ? room : usualSize;
    }
}
