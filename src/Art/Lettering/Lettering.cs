namespace Mirelune.Art;

/// <summary>The game's own display capitals: reads alphabet.txt and turns its skeletons into outlines.</summary>
public sealed partial class Lettering
{
    public static readonly Lettering
        Titles = new("title"),
        Small = new("small"),       // below 40 pixels
        Ranks = new("rank");        // cards, buttons, counters

    internal const float Cap = 700;
    const float Space = 290, SmallCaps = 0.78f;

    sealed record Glyph(float Left, float Right, List<string[]> Lines);

    readonly record struct Letter(Shape Outline, float X, float Width);

    readonly Dictionary<char, Glyph> glyphs = [];
    readonly Dictionary<(char, char), float> kerning = [];
    readonly Dictionary<(char, bool), SKPath> outlines = [];
    readonly Pen pen;

    Lettering(string penName)
    {
        var pens = new Dictionary<string, Pen>();
        List<string[]> lines = [];
        using var file = new StreamReader(Source.Open("alphabet.txt"));
        while (file.ReadLine() is { } line)
        {
            var t = line.Split(";;")[0].Split((char[]?)null, StringSplitOptions.RemoveEmptyEntries);
            if (t.Length == 0) continue;
            if (t[0] == "pen") pens[t[1]] = Pen.Parse(t[2..]);
            else if (t[0] == "kern") foreach (var a in t[2]) foreach (var b in t[3]) kerning[(a, b)] = Number(t[1]);
            else if (t[0] == "glyph")
            {
                lines = [];
                foreach (var c in t[1]) glyphs[c] = new(Number(t[2]), Number(t[3]), lines);
            }
            else if (t[0] == "like") lines.AddRange(glyphs[t[1][0]].Lines);
            else lines.Add(t);
        }
        pen = pens[penName];
    }

    /// <summary>One line of text that starts at x = 0 and stands on y = 0.</summary>
    /// <param name="height">Height of the capitals.</param>
    /// <param name="tracking">Extra space between letters, as a share of the height.</param>
    public Shape Text(string text, double height, double tracking = 0) =>
        Shape.Join(Letters(text, tracking).Select(l => l.Outline.At(l.X * height / Cap, 0, 0, height / Cap)));

    /// <summary>One line of text whose middle is 0,0.</summary>
    public Shape Centred(string text, double height, double tracking = 0)
    {
        var line = Text(text, height, tracking);
        return line.At(-line.Bounds.MidX, height / 2);
    }

    /// <summary>Text that stands on the top of a circle round 0,0.</summary>
    public Shape Arched(string text, double height, double radius, double tracking = 0)
    {
        var letters = Letters(text, tracking).ToList();
        var scale = height / Cap;
        var middle = (letters[^1].X + letters[^1].Width) / 2;
        return Shape.Join(letters.Select(l =>
        {
            var angle = (l.X + l.Width / 2 - middle) * scale / radius * 180 / Math.PI;
            return l.Outline.At(-l.Width * scale / 2, 0, 0, scale).At(Polar(radius, angle - 90), angle);
        }));
    }

    IEnumerable<Letter> Letters(string text, double tracking)
    {
        float x = 0;
        var last = ' ';
        for (var i = 0; i < text.Length; i++)
        {
            var typed = IsTimes(text, i) ? '×' : text[i];
            var c = char.ToUpperInvariant(typed);
            var small = typed != c;
            var size = small ? SmallCaps : 1;
            if (char.IsWhiteSpace(c)) x += Space;
            else
            {
                var (outline, width) = Standing(c, small);
                var (left, right) = Bearings(c);
                left += kerning.GetValueOrDefault((last, c));
                x += left * size;
                yield return new(outline, x, width);
                x += width + right * size + (float)tracking * Cap;
            }
            last = c;
        }
    }

    // A letter on the line y = 0, y downwards, with its ink from x = 0 to the width.
    (Shape Outline, float Width) Standing(char c, bool small)
    {
        var outline = Outline(c, small);
        var (bounds, size) = (outline.TightBounds, small ? SmallCaps : 1);
        return (new Shape(outline).At(-bounds.Left, 0).Scaled(size, -size), bounds.Width * size);
    }

    // An x beside a digit, Latin or Russian, is a multiplication sign: x2, 3x.
    static bool IsTimes(string text, int i) => text[i] is 'x' or 'х'
        && (i > 0 && char.IsDigit(text[i - 1]) || i + 1 < text.Length && char.IsDigit(text[i + 1]));

    (float Left, float Right) Bearings(char c) => (glyphs[c].Left + pen.Space, glyphs[c].Right + pen.Space);

    SKPath Outline(char c, bool small)
    {
        lock (outlines)
        {
            if (outlines.TryGetValue((c, small), out var done)) return done;
            var whole = new SKPath();
            foreach (var part in Parts(c, small))
                whole = whole.Op(part, SKPathOp.Union) ?? throw new InvalidDataException($"The strokes of '{c}' cannot be joined.");
            return outlines[(c, small)] = whole.ToWinding() ?? whole;
        }
    }

    // Small capitals are drawn with a heavier pen so that they keep the colour of the large ones.
    IEnumerable<SKPath> Parts(char c, bool small)
    {
        if (!glyphs.TryGetValue(c, out var glyph)) throw new ArgumentException($"The alphabet has no '{c}'.");
        return glyph.Lines.Select(line => line[0] switch
        {
            "fill" => SKPath.ParseSvgPathData(string.Join(' ', line[1..]))!,
            "dot" => Dot(line),
            _ => Stroke.Outline(line, small ? pen.Scaled(1.16f) : pen),
        });
    }

    // A small diamond with hollow sides.
    static SKPath Dot(string[] t)
    {
        var at = Stroke.Point(t[1]);
        return Sparkle(77 * (t.Length > 2 ? Number(t[2]) : 1), .566).At(at.X, at.Y).Path;
    }

    internal static float Number(string text) => (float)Shapes.Number(text);
}
