namespace Korva.WrapContent;

/// <summary>A scroll bar: how much of a list is in sight, and which part. A list that fits needs none.</summary>
public sealed class ListBar : Behaviour, ILateUpdate
{
    const float Edge = 6f, Least = 60f; // canvas units

    // set in the template
    public ScrollArea? list;

    Rectangle Full => field ??= Node.Part("full").MakeRect();

    public void LateUpdate()
    {
        if (list is null || list.Node.Find("Content")?.Rect is not { } content) return;
        var (seen, whole, way) = (list.Node.MakeRect().Height, content.Height, Node.MakeRect().Height - 2f * Edge);
        var isNeeded = whole > seen + 1f;
        if (Full.Node.Active != isNeeded) Full.Node.Active = isNeeded;
        if (Get<Image>() is { } rail && rail.Enabled != isNeeded) rail.Enabled = isNeeded;
        if (!isNeeded) return;
        var size = Math.Max(way * seen / whole, Least);
        var place = new Vector2(0f, (way - size) * (Math.Clamp(list.Position.Y, 0f, 1f) - .5f));
        if (Full.SizeDelta.Y != size) Full.SizeDelta = Full.SizeDelta with { Y = size };
        if (Full.AnchoredPosition != place) Full.AnchoredPosition = place;
    }
}
