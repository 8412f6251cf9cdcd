namespace Mirelune.Stage;

public sealed partial class Label
{
    static readonly TextBlock trial = new();

    readonly TextBlock block = new();
    bool isSet;
    float setWidth;

    /// <summary>The size of a text before it is shown anywhere.</summary>
    /// <param name="width">Lines are broken there; 0 = only where the text says so.</param>
    public static Vector2 Measure(string text, string style, float size, float width = 0f) =>
        Measure(new(text, Lettering.Find(style), size, width, width > 0f));

    /// <summary>The size of a text as this label would show it, within a width of its own choice; 0 = without any limit.</summary>
    public Vector2 Measure(string text, float width = 0f) =>
        Measure(new(text, Lettering.Find(style), size, width, width > 0f, align, lineSpacing, tabular, capitals));

    /// <summary>The room that the present text takes, as it is broken or shrunk.</summary>
    public Vector2 TextSize => Block.Size;

    public int LineCount => Block.Lines;

    /// <summary>Letters without the tags: the end of a letter-by-letter reveal.</summary>
    public int LetterCount => Block.Letters;

    /// <summary>The place of the text in the node's space.</summary>
    public Area TextArea
    {
        get
        {
            var (size, origin) = (Block.Size, Origin);
            return new(origin.X - size.X * Share(align), origin.Y - size.Y, size.X, size.Y);
        }
    }

    TextBlock Block
    {
        get
        {
            var width = Node.Rect?.Width ?? 0f;
            if (isSet && setWidth == width) return block;
            block.Set(new(text, Lettering.Find(style), size, width, wraps, align, lineSpacing, tabular, capitals, plain, steady));
            (isSet, setWidth) = (true, width);
            Forget();
            return block;
        }
    }

    /// <summary>Where the block's 0,0 lies: at the upper edge of the first line, on the side of the alignment.</summary>
    Vector2 Origin
    {
        get
        {
            var area = Node.Rect?.Local ?? default;
            var free = area.Height - MathF.Max(block.Size.Y, block.LineHeight); // a caret stands there before the first letter
            return new(area.X + area.Width * Share(align), area.Top - free * Anchor switch { TextAnchor.Top => 0f, TextAnchor.Middle => .5f, _ => 1f });
        }
    }

    static Vector2 Measure(in TextRequest request)
    {
        trial.Set(request);
        return trial.Size;
    }

    static float Share(TextAlign align) => align switch { TextAlign.Left => 0f, TextAlign.Center => .5f, _ => 1f };
}
