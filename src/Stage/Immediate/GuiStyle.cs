namespace Mirelune.Stage;

/// <summary>How a control of a <see cref="Gui"/> looks. The ready ones are changed with <c>with</c>.</summary>
public sealed record GuiStyle
{
    public static readonly GuiStyle
        Label = new(),
        Button = new() { Align = TextAlign.Center, Face = .3f },
        Toggle = new() { Face = .34f },
        Field = new() { Face = .12f, Edge = .45f },
        Box = new() { Align = TextAlign.Center, Anchor = TextAnchor.Top, Bold = true, Face = .05f, Edge = .3f };

    /// <summary>The height of the type, in units.</summary>
    public float FontSize { get; init; } = 13f;

    public bool Bold { get; init; }

    public bool WordWrap { get; init; }

    public TextAlign Align { get; init; } = TextAlign.Left;

    public TextAnchor Anchor { get; init; } = TextAnchor.Middle;

    /// <summary>How far the ground stands out from the colour of the background, 0 to 1; none = no ground.</summary>
    public float? Face { get; init; }

    /// <summary>The same for a thin edge.</summary>
    public float? Edge { get; init; }

    /// <summary>The height that a text needs at this width.</summary>
    public float HeightFor(string text, float width) => Measure(text, WordWrap ? MathF.Max(width - 2f * Gui.Inset, 1f) : 0f).Y + 4f;

    internal Vector2 Measure(string text, float width) => Stage.Label.Measure(text.Length == 0 ? " " : text, Lettering, FontSize, width);

    internal string Lettering => Bold ? "semibold" : "text";
}
