namespace Mirelune.Stage;

/// <summary>A value that is set by dragging, or only shown when the slider is switched off.</summary>
public class Slider : Control, IPointerHandler
{
    float max = 1f, value;

    public event Action<float>? Changed;

    /// <summary>The finger has let go.</summary>
    public event Action<float>? Released;

    /// <summary>The value at the end; at the start it is 0.</summary>
    public float Max { get => max; set { max = value; ShowValue(); } }

    /// <summary>Kept within the ends.</summary>
    public float Value
    {
        get => Math.Clamp(value, 0f, Math.Max(0f, max));
        set
        {
            var before = Value;
            this.value = value;
            if (Value == before) return;
            ShowValue();
            Changed?.Invoke(Value);
        }
    }

    /// <summary>0 at the start, 1 at the end.</summary>
    public float Share => max > 0f ? Value / max : 0f;

    /// <summary>Grows with the value, by its upper anchor or by the fill of its image; without one, the part "Bar".</summary>
    public Node? Bar { get; set; }

    /// <summary>Stands at the value, by its anchors; without one, the part "Knob".</summary>
    public Node? Knob { get; set; }

    public virtual bool Handles(PointerKind kind) =>
        kind is PointerKind.Down or PointerKind.Up or PointerKind.BeginDrag or PointerKind.Drag or PointerKind.EndDrag;

    public virtual void OnPointer(PointerEvent e)
    {
        if (!CanAct) return;
        if (e.Kind is PointerKind.Down or PointerKind.Drag) MoveTo(e.Place);
        if (e.Kind == PointerKind.Up) OnRelease();
    }

    protected virtual void OnRelease() => Released?.Invoke(Value);

    protected override void OnEnable() => ShowValue();

    // The knob's parent is its track: the value ends where that does.
    void MoveTo(Vector2 place)
    {
        var way = (FindKnob()?.Parent ?? Node).MakeRect();
        var (area, at) = (way.Local, way.Node.ToLocal(place));
        var share = (at.X - area.X) / area.Width;
        if (float.IsFinite(share)) Value = max * Math.Clamp(share, 0f, 1f);
    }

    Node? FindKnob() => Knob ?? Node.Find("Knob");

    void ShowValue()
    {
        if (!IsOnNode) return;
        var share = Share;
        if ((Bar ?? Node.Find("Bar")) is { } bar)
        {
            if (bar.Get<Image>() is { Fill: not FillKind.Whole } image) image.FillAmount = share;
            else
            {
                var rect = bar.MakeRect();
                rect.AnchorMax = rect.AnchorMax with { X = share };
            }
        }
        if (FindKnob()?.MakeRect() is not { } knob) return;
        knob.AnchorMin = knob.AnchorMin with { X = share };
        knob.AnchorMax = knob.AnchorMax with { X = share };
    }
}
