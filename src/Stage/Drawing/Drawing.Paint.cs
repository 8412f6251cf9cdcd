namespace Mirelune.Stage;

sealed partial class Drawing
{
    // One target for each depth of groups within groups; the first ones also serve blurred cameras.
    readonly List<Texture> targets = [];
    readonly Blur blur = new();
    Pen? pen;
    int depth;

    void Paint(Painter painter, Texture? onto)
    {
        if (pen?.Painter != painter)
        {
            pen = new(painter);
            targets.Clear();
        }
        foreach (var view in views)
        {
            if (view.Seen.Count == 0) continue;
            if (view.Camera.Blur <= 0f) Paint(view.Seen, view, pen, onto);
            else
            {
                var target = Enter(painter);
                Paint(view.Seen, view, pen, target);
                blur.Draw(painter, target, onto, view.Camera.Blur);
                depth--;
            }
        }
    }

    void Paint(Layer layer, View view, Pen pen, Texture? target)
    {
        layer.Sort();
        var clip = -1;
        for (var i = 0; i < layer.Count; i++)
        {
            ref readonly var item = ref layer[i];
            if (item.Together is { Count: > 0 } group)
            {
                var own = Enter(pen.Painter);
                Paint(group, view, pen, own);
                pen.Painter.Into(target);
                pen.Painter.Clip(clips[item.Clip]);
                Cover(pen.Painter, own, item.Alpha);
                depth--;
                clip = item.Clip;
            }
            if (item.Graphic is not { } graphic) continue;
            if (item.Clip != clip) pen.Painter.Clip(clips[clip = item.Clip]);
            pen.Take(graphic.Node.World * view.ToPixels, item.Alpha, graphic.Shade);
            try { graphic.Paint(pen); }
            catch (Exception e)
            {
                // once is enough: it would fail again in each frame
                App.Log.Exception(e, graphic.Node.Path);
                graphic.Enabled = false;
            }
        }
    }

    // A clear target as large as the picture.
    Texture Enter(Painter painter)
    {
        var size = clips[0];
        if (depth < targets.Count && (targets[depth].IsDisposed || (targets[depth].Width, targets[depth].Height) != (size.Width, size.Height)))
        {
            targets[depth].Dispose();
            targets[depth] = painter.Target(size.Width, size.Height);
        }
        if (depth == targets.Count) targets.Add(painter.Target(size.Width, size.Height));
        var target = targets[depth++];
        painter.Into(target);
        painter.Clear(default);
        return target;
    }

    static void Cover(Painter painter, Texture picture, float alpha) => painter.Draw(picture, new()
    {
        Across = new(painter.Width, 0f), Down = new(0f, painter.Height),
        FromAcross = Vector2.UnitX, FromDown = Vector2.UnitY,
        Tint = new(alpha),
    });
}
