namespace Mirelune.Stage;

/// <summary>How the content moves on its own, and where its ends are.</summary>
public partial class ScrollArea
{
    /// <summary>What is left of the speed after a second of gliding.</summary>
    const float Glide = .135f;

    /// <summary>How quickly the content comes back from past its ends, a second.</summary>
    const float Return = 12f;

    public virtual void LateUpdate()
    {
        var seconds = App.Clock.RawDelta;
        if (seconds <= 0f) return;
        var content = ContentRect;
        if (IsDragged) speed = Vector2.Lerp(speed, (content.AnchoredPosition - seen) / seconds, Math.Min(1f, seconds * 10f));
        else
        {
            var over = Excess(default);
            var place = content.AnchoredPosition;
            var to = new Vector2(Advance(place.X, over.X, ref speed.X, Horizontal, seconds), Advance(place.Y, over.Y, ref speed.Y, Vertical, seconds));
            if (!Elastic) to -= Excess(to - place);
            if (to != place) content.AnchoredPosition = to;
        }

        if (content.AnchoredPosition == seen) return;
        seen = content.AnchoredPosition;
        Changed?.Invoke(Position);
    }

    float Advance(float place, float over, ref float speed, bool allowed, float seconds)
    {
        if (!allowed) speed = 0f;
        else if (over != 0f && Elastic)
        {
            speed = 0f;
            return MathF.Abs(over) < .5f ? place - over : place - over * (1f - MathF.Exp(-Return * seconds));
        }
        else if (!Inertia) speed = 0f;
        else
        {
            speed *= MathF.Pow(Glide, seconds);
            if (MathF.Abs(speed) < 1f) speed = 0f;
            return place + speed * seconds;
        }
        return place;
    }

    protected Rectangle ContentRect => (Content ??= Node.Find("Viewport/Content") ?? Node.Find("Content") ?? MakeContent()).MakeRect();

    protected Rectangle ViewRect => (Viewport ??= Node.Find("Viewport") ?? Node).MakeRect();

    Area View => ViewRect.Local;

    /// <summary>The content's rectangle in the view's space.</summary>
    Area Bounds
    {
        get
        {
            var (local, content, view) = (ContentRect.Local, ContentRect.Node, ViewRect.Node);
            Vector2 a = view.ToLocal(content.ToWorld(local.Min)), b = view.ToLocal(content.ToWorld(local.Min + local.Size));
            return new(a.X, a.Y, b.X - a.X, b.Y - a.Y);
        }
    }

    Vector2 Allowed(Vector2 way) => new(Horizontal ? way.X : 0f, Vertical ? way.Y : 0f);

    // How far the content would stand past its ends after a move. Content shorter than the view rests on the side of its pivot.
    Vector2 Excess(Vector2 move)
    {
        var (view, content, pivot) = (View, Bounds, ContentRect.Pivot);
        return new(
            Horizontal ? Past(view.X, view.Width, content.X + move.X, content.Width, pivot.X) : 0f,
            Vertical ? Past(view.Y, view.Height, content.Y + move.Y, content.Height, pivot.Y) : 0f);

        static float Past(float viewMin, float seen, float min, float whole, float pivot)
        {
            if (whole < seen) (min, whole) = (min - (seen - whole) * pivot, seen);
            return min > viewMin ? min - viewMin : Math.Min(min + whole - viewMin - seen, 0f);
        }
    }

    // The farther it is pulled, the less it follows.
    static float Rubber(float over, float view) =>
        over == 0f ? 0f : MathF.Sign(over) * (1f - 1f / (MathF.Abs(over) * .55f / view + 1f)) * view;

    Node MakeContent()
    {
        App.Log.Error($"{Node.Path}: a scroll area needs a part \"Content\".");
        return new("Content", ViewRect.Node);
    }
}
