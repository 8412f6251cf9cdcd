namespace Mirelune.Stage;

/// <summary>
/// Draws a frame. One walk through the tree finds what is seen; each camera's part is then sorted and painted, the cameras one
/// over the other.
/// </summary>
sealed partial class Drawing
{
    /// <summary>What the nodes above decide for a node.</summary>
    struct Above
    {
        public View? View;
        public Layer? Layer;
        public int Order, Clip;
        public bool InCanvas;
        public float Alpha;
    }

    static readonly Comparison<View> byDepth = static (a, b) => a.Camera.Depth.CompareTo(b.Camera.Depth);

    readonly List<View> views = [], idle = [];
    readonly List<Node> named = [];
    readonly List<PixelArea> clips = [];
    readonly List<Layer> groups = [];
    int usedGroups;

    /// <summary>Draws all that is seen now.</summary>
    /// <param name="onto">none = the window's picture.</param>
    public void Draw(Painter painter, Texture? onto)
    {
        painter.Into(onto);
        Begin(painter.Width, painter.Height);
        Visit(App.Scene.Root, new() { Alpha = 1f });
        painter.Clear(Color.Black);
        Paint(painter, onto);
        foreach (var node in named) node.Eye = null;
        named.Clear();
    }

    /// <summary>Begins to load the pages of all that was found, see <see cref="Pages.PrepareSeen"/>.</summary>
    public void PrepareSeen()
    {
        foreach (var view in views) Prepare(view.Seen);

        static void Prepare(Layer layer)
        {
            for (var i = 0; i < layer.Count; i++)
            {
                if (layer[i].Together is { } group) Prepare(group);
                else if (layer[i].Graphic?.Shown?.Page is { } page) page.Prepare();
            }
        }
    }

    void Begin(int width, int height)
    {
        clips.Clear();
        clips.Add(new(0, 0, width, height));
        usedGroups = 0;

        idle.AddRange(views);
        views.Clear();
        foreach (var camera in App.Scene.Cameras)
        {
            var view = idle.Count > 0 ? idle[^1] : new() { Camera = camera };
            idle.Remove(view);
            view.Begin(camera, width, height);
            views.Add(view);
            foreach (var node in camera.Sees)
            {
                node.Eye ??= view;
                named.Add(node);
            }
        }
        if (views.Count > 1) views.Sort(byDepth);
    }

    void Visit(Node node, Above above)
    {
        if (node.Eye is { } view) (above.View, above.Layer) = (view, view.Seen);

        var behaviours = node.Behaviours;
        var parent = above.Layer;
        var place = -1; // of the group that begins here, in its parent
        Clip? clip = null;
        for (var i = 0; i < behaviours.Count; i++)
        {
            var behaviour = behaviours[i];
            if (!behaviour.Running) continue;
            switch (behaviour)
            {
                case Canvas canvas:
                    if (canvas.OwnOrder || !above.InCanvas) above.Order = canvas.Order;
                    above.InCanvas = true;
                    break;
                case Group { Alpha: < 1f } group:
                    if (group.Alpha <= 0f) return;
                    if (!group.Together || parent is null) above.Alpha *= group.Alpha;
                    else
                    {
                        place = parent.Count;
                        above.Layer = NextGroup();
                        parent.Add(0) = new() { Together = above.Layer, Clip = above.Clip, Alpha = above.Alpha * group.Alpha };
                        above.Alpha = 1f;
                    }
                    break;
                case Clip own: clip = own; break;
            }
        }

        if (above.Layer is { } layer) AddGraphics(behaviours, above, layer);
        if (clip is not null && !Narrow(node, clip.Inset, ref above)) return;
        var children = node.Children;
        for (var i = 0; i < children.Count; i++)
            if (children[i].Active) Visit(children[i], above);

        if (place >= 0 && above.Layer is { Count: > 0 } whole)
        {
            whole.Sort();
            parent?.Place(place, whole.Order);
        }
    }

    static void AddGraphics(IReadOnlyList<Behaviour> behaviours, in Above above, Layer layer)
    {
        for (var i = 0; i < behaviours.Count; i++)
        {
            if (behaviours[i] is not Graphic { Running: true, Color.A: > 0f } graphic) continue;
            ref var item = ref layer.Add(graphic.OwnOrder ?? above.Order);
            (item.Graphic, item.Clip, item.Alpha) = (graphic, above.Clip, above.Alpha);
        }
    }

    // Clips are always upright: a turned one hides only what is outside the box around it.
    bool Narrow(Node node, Vector2 inset, ref Above above)
    {
        if (node.Rect is not { } rectangle || above.View is not { } view) return true;
        var (low, high) = (rectangle.Local.Min + inset with { Y = 0f }, rectangle.Local.Min + rectangle.Local.Size - new Vector2(inset.Y, 0f));
        Vector2 min = new(float.MaxValue), max = new(float.MinValue);
        foreach (var corner in (ReadOnlySpan<Vector2>)[low, new(high.X, low.Y), high, new(low.X, high.Y)])
        {
            var pixel = Vector2.Transform(node.ToWorld(corner), view.ToPixels);
            (min, max) = (Vector2.Min(min, pixel), Vector2.Max(max, pixel));
        }
        var area = new PixelArea(Round(min.X), Round(min.Y), Round(max.X), Round(max.Y)).Within(clips[above.Clip]);
        if (area.IsEmpty) return false;
        above.Clip = clips.Count;
        clips.Add(area);
        return true;

        static int Round(float place) => (int)MathF.Round(Math.Clamp(place, -1e6f, 1e6f));
    }

    Layer NextGroup()
    {
        if (usedGroups == groups.Count) groups.Add(new());
        var group = groups[usedGroups++];
        group.Clear();
        return group;
    }
}
