namespace Mirelune.Drive;

/// <param name="Text">What it says; none for pictures.</param>
/// <param name="X">The middle, in canvas units from the lower left of the window.</param>
/// <param name="Taps">Whether a tap there would reach it.</param>
public sealed record PartView(string Path, string? Text, float X, float Y, float Width, float Height, bool Taps);

/// <summary>The interface as a player sees it: what is shown, and what a finger can reach.</summary>
public static class Parts
{
    // where a finger tries, as shares of the part: first the middle
    static readonly Vector2[] tries =
    [
        new(.5f, .5f), new(.5f, .25f), new(.5f, .75f), new(.25f, .5f), new(.75f, .5f), new(.2f, .2f), new(.8f, .2f), new(.2f, .8f), new(.8f, .8f),
    ];

    static readonly Vector2[] corners = [new(-.5f, -.5f), new(.5f, -.5f), new(-.5f, .5f), new(.5f, .5f)];

    /// <summary>
    /// The front part of this path. It begins with any node, mostly a window, and may leave out levels in between: "Options/BtnClose".
    /// </summary>
    public static Node? Find(string path)
    {
        var names = path.Split('/', StringSplitOptions.RemoveEmptyEntries);
        return names.Length == 0 ? null : Find(App.Scene.Root, names);
    }

    static Node? Find(Node above, ReadOnlySpan<string> names)
    {
        for (var i = above.ChildCount - 1; i >= 0; i--)
        {
            var child = above.Child(i);
            if (!child.Active) continue;
            if (child.Name != names[0]) continue;
            if (names.Length == 1) return child;
            if (Find(child, names[1..]) is { } found) return found;
        }
        for (var i = above.ChildCount - 1; i >= 0; i--)
            if (above.Child(i) is { Active: true } child && Find(child, names) is { } found) return found;
        return null;
    }

    /// <summary>All that is shown from this node down.</summary>
    public static List<PartView> List(Node from)
    {
        List<PartView> list = [];
        if (from.Parent is not null) Collect(from, from.Path, list);
        else foreach (var scene in from.Children) Collect(scene, scene.Path, list);
        return list;
    }

    /// <summary>Why a tap on the part would do nothing; null when it works, and then <paramref name="pixel"/> is where to tap.</summary>
    public static string? Refusal(Node part, out Vector2 pixel)
    {
        pixel = default;
        var target = Pointers.Nearest(part, PointerKind.Click);
        if (target is null) return $"{part.Path} takes no taps.";
        if (!IsInteractive(target)) return $"{part.Path} is not interactive.";

        string? cover = null;
        var size = new Vector2(App.Screen.Width, App.Screen.Height);
        foreach (var share in tries)
        {
            pixel = PixelOf(part, share - new Vector2(.5f));
            if (pixel.X < 0f || pixel.Y < 0f || pixel.X >= size.X || pixel.Y >= size.Y) continue;
            var hit = App.Pointers.Top(pixel);
            if (hit is not null && Pointers.Nearest(hit.Node, PointerKind.Click) == target) return null;
            cover ??= hit?.Node.Path ?? "";
        }
        return cover switch
        {
            null => $"{part.Path} is outside of the window.",
            "" => $"{part.Path} takes no taps where it is seen.",
            _ => $"{part.Path} is covered by {cover}.",
        };
    }

    /// <param name="share">From the middle of its rectangle, as a share of its size.</param>
    public static Vector2 PixelOf(Node node, Vector2 share)
    {
        var area = AreaOf(node);
        var place = node.ToWorld(area.Center + area.Size * share);
        return Camera.Of(node)?.WorldToScreen(place) ?? place;
    }

    static bool IsInteractive(Node target)
    {
        foreach (var behaviour in target.Behaviours)
            if (behaviour is Control { CanAct: false }) return false;
        for (var node = target; node is not null; node = node.Parent)
            if (node.Get<Group>() is { Interactable: false }) return false;
        return true;
    }

    static void Collect(Node node, string path, List<PartView> list)
    {
        if (!node.ActiveInTree || node.Get<Group>() is { Alpha: <= 0f }) return;
        var graphic = node.Get<Graphic>();
        var text = (graphic as Label)?.Text;
        var taps = (graphic is { TakesTouches: true } || Pointers.Nearest(node, PointerKind.Click) == node) && Refusal(node, out _) is null;
        if (taps || graphic is { Running: true, Alpha: > 0f } && text != "")
        {
            Vector2 low = new(float.MaxValue), high = new(float.MinValue);
            foreach (var corner in corners)
            {
                var place = Session.ToUnits(PixelOf(node, corner));
                (low, high) = (Vector2.Min(low, place), Vector2.Max(high, place));
            }
            var (middle, size) = ((low + high) / 2f, high - low);
            if (taps || size != default) list.Add(new(path, text, Round(middle.X), Round(middle.Y), Round(size.X), Round(size.Y), taps));
        }
        foreach (var child in node.Children) Collect(child, path + "/" + child.Name, list);

        static float Round(float number) => MathF.Round(number, 1);
    }

    static Area AreaOf(Node node)
    {
        if (node.Get<Label>() is { } label) return label.TextArea;
        if (node.Rect is { } rectangle) return rectangle.Local;
        if (node.Get<Sprite>()?.Picture is not { } picture) return default;
        var corner = -picture.Size * picture.Pivot;
        return new(corner.X, corner.Y, picture.Size.X, picture.Size.Y);
    }
}
