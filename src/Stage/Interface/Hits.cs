/*
 * Walks the scene tree once per search, collects the graphics that cover the point and sorts them
 * so that index 0 is the one in front. What a node inherits travels down in a struct passed by
 * value, so a change reaches its subtree but not its siblings. The results stay until the next
 * search.
 */
namespace Mirelune.Stage;

/// <summary>Finds what lies under a point of the window, in the order in which it is drawn.</summary>
sealed class Hits
{
    readonly record struct Found(Graphic Graphic, Camera Camera, int Order, int Turn);

    /// <summary>What the nodes above decide for a node.</summary>
    struct Above
    {
        public Camera? Camera;
        public Vector2 Place;
        public bool InCanvas, Listens;
        public int Order;
    }

    // The front comes first.
    static readonly Comparison<Found> frontToBack = static (a, b) =>
        (b.Camera.Depth, b.Order, b.Turn).CompareTo((a.Camera.Depth, a.Order, a.Turn));

    readonly List<Found> found = [];
    Vector2 pixel;
    int turn;

    public int Count => found.Count;

    public Graphic this[int index] => found[index].Graphic;

    public Camera Camera(int index) => found[index].Camera;

    /// <param name="pixel">From the lower left of the window.</param>
    public void Search(Vector2 pixel)
    {
        found.Clear();
        (this.pixel, turn) = (pixel, 0);
        Visit(App.Scene.Root, default);
        if (found.Count > 1) found.Sort(frontToBack);
    }

    void Visit(Node node, Above above)
    {
        turn++;
        // The first camera that sees the node wins; if none does, camera and place stay those of
        // the parent.
        foreach (var camera in App.Scene.Cameras)
        {
            if (!camera.Sees.Contains(node)) continue;
            (above.Camera, above.Place) = (camera, camera.ScreenToWorld(pixel));
            break;
        }

        var behaviours = node.Behaviours;
        for (var i = 0; i < behaviours.Count; i++)
        {
            if (!behaviours[i].Running) continue;
            switch (behaviours[i])
            {
                case Canvas canvas:
                    // A nested canvas without its own order keeps the outer one, yet its
                    // TakesTouches replaces the inherited value either way.
                    if (canvas.OwnOrder || !above.InCanvas) above.Order = canvas.Order;
                    (above.InCanvas, above.Listens) = (true, canvas.TakesTouches);
                    break;
                // Returning here drops the whole subtree and the node's own graphics too, since
                // they are collected only after this loop.
                case Group { TakesTouches: false }: return;
                case Clip when node.Rect is { } window && !window.ContainsWorld(above.Place): return;
            }
        }

        // Listens starts out false, so a graphic outside every canvas is not found.
        if (above is { Listens: true, Camera: { } eye })
        {
            for (var i = 0; i < behaviours.Count; i++)
                if (behaviours[i] is Graphic { TakesTouches: true, Running: true } graphic && Covers(graphic, above.Place))
                    found.Add(new(graphic, eye, graphic.OwnOrder ?? above.Order, turn));
        }

        var children = node.Children;
        for (var i = 0; i < children.Count; i++)
            if (children[i].Active) Visit(children[i], above);
    }

    static bool Covers(Graphic graphic, Vector2 place)
    {
        if (graphic.Node.Rect is { } rectangle) return rectangle.ContainsWorld(place);
        if (graphic is not Sprite { Picture: { } picture }) return false;
        // With size 100 by 40 and pivot (.5, .5) the corner is (-50, -20).
        var corner = -picture.Size * picture.Pivot;
        return new Area(corner.X, corner.Y, picture.Size.X, picture.Size.Y).Contains(graphic.Node.ToLocal(place));
    }
}
