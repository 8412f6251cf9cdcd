/*
 * Reads an alphabet of outlines from a text file, one entry to a line, and sets text with it. The
 * constructor fills the tables of signs, kerning and outlines; Set walks the text, moves x along
 * and adds a glyph for each letter, leaving runs of signs it lacks to RunningFace. Glyphs carry
 * only an id, and Outline turns that into a path when it is first asked for.
 */
using System.Globalization;
using SkiaSharp;

namespace Mirelune.Stage;

/// <summary>
/// The game's own capitals, from a file that the workshop bakes and that is described there. Their size is the height of the
/// capitals. Signs that the alphabet lacks come from the typeface of sentences.
/// </summary>
sealed class CapitalsFace : Typeface
{
    /// <summary>
    /// The height of a capital in the file's units, so Size / Cap turns these into the units of the
    /// text: at size 70 one unit is 0.1.
    /// </summary>
    const float Cap = 700f;

    readonly record struct Sign(int Id, float Left, float Width, float Right, bool IsSmall);

    readonly Dictionary<char, Sign> signs = [];
    /// <summary>
    /// Keyed by the sign before and the sign itself, both as capitals, so small signs share the
    /// pairs of the large ones.
    /// </summary>
    readonly Dictionary<(char, char), float> kerning = [];
    readonly List<(string Data, SKPath? Path)> outlines = [];
    float space = 290f, small = .78f;

    public CapitalsFace(string file)
    {
        // Without the file the alphabet stays empty, and Set borrows everything but blanks.
        if (!File.Exists(file))
        {
            App.Log.Error($"No lettering at \"{file}\".");
            return;
        }
        foreach (var line in File.ReadLines(file))
        {
            var rest = line.AsSpan();
            switch (Next(ref rest))
            {
                case "space": space = Number(Next(ref rest)); break;
                case "small": small = Number(Next(ref rest)); break;
                case "kern":
                    // "kern A -40 VW" gives the pairs AV and AW -40 each.
                    var (first, amount) = (Next(ref rest)[0], Number(Next(ref rest)));
                    foreach (var second in Next(ref rest)) kerning[(first, second)] = amount;
                    break;
                case { } kind when kind is "capital" or "lower":
                    var isSmall = kind is "lower";
                    // The id is the place the outline is about to take in the list, so the sign
                    // must be made before the outline is added. The numbers are read from left to
                    // right: left margin, width, right margin; what is left of the line is the
                    // path.
                    signs[Next(ref rest)[0]] = new(outlines.Count, Number(Next(ref rest)), Number(Next(ref rest)), Number(Next(ref rest)), isSmall);
                    outlines.Add((rest.ToString(), null));
                    break;
            }
        }
    }

    public override float CapShare => 1f;

    public override float CapUnits => Cap;

    public override float LineShare => 1.6f;

    public override void Set(ReadOnlySpan<char> text, int letter, in TypeSetting setting, ref float x, Glyphs into)
    {
        var unit = setting.Size / Cap;
        var last = ' ';
        for (var i = 0; i < text.Length; i++)
        {
            var capital = char.ToUpperInvariant(text[i]);
            // The capital becomes '×' too, so that kerning looks up the sign that is really set.
            var typed = IsTimes(text, i) ? capital = '×' : setting.Capitals ? capital : text[i];
            if (!char.IsWhiteSpace(typed) && !signs.ContainsKey(typed))
            {
                // Size here means the height of capitals, so it is divided by the other face's
                // share: were that 0.7, size 70 would be set at 100 and its capitals would match.
                var borrowed = setting with { Size = setting.Size / RunningFace.SemiBold.CapShare };
                var end = i + 1; // some scripts join their letters
                while (end < text.Length && !char.IsWhiteSpace(text[end]) && !signs.ContainsKey(text[end])) end++;
                var foreign = text[i..end];
                RunningFace.SemiBold.Set(setting.Capitals ? foreign.ToString().ToUpperInvariant() : foreign, letter + i, borrowed, ref x, into);
                (last, i) = (' ', end - 1);
                continue;
            }

            ref var glyph = ref into.Add();
            (glyph.Face, glyph.Letter, glyph.Unit, glyph.IsBackwards) = (this, letter + i, unit, setting.Backwards);
            if (char.IsWhiteSpace(typed))
            {
                (glyph.Id, glyph.Start) = (-1, x);
                glyph.End = x += space * unit;
            }
            else
            {
                var sign = signs[typed];
                var (left, right) = (sign.Left, sign.Right);
                // Each digit gets the advance of '0', with the spare room halved: if that is 600,
                // a digit 300 wide has 150 on either side. So an alphabet with digits needs a '0'.
                // Other signs are kerned, small ones by less: -40 becomes -31.2 at 0.78.
                if (setting.Tabular && char.IsDigit(typed)) left = right = (Advance(signs['0']) - sign.Width) / 2f;
                else left += kerning.GetValueOrDefault((last, capital)) * (sign.IsSmall ? small : 1f);
                x += left * unit;
                (glyph.Id, glyph.X, glyph.Start) = (sign.Id, x, x);
                x += sign.Width * unit;
                glyph.End = x;
                // Added after End is noted, so the right margin and tracking lie outside the
                // glyph's extent.
                x += (right + setting.Tracking) * unit;
            }
            last = capital;
        }
    }

    public override SKPath Outline(int glyph)
    {
        // The path is kept and handed out again, so callers must copy it before changing it. Data
        // that cannot be parsed becomes an empty path, which is kept as well. Blanks have the id
        // -1 and no outline.
        var (data, path) = outlines[glyph];
        if (path is null) outlines[glyph] = (data, path = SKPath.ParseSvgPathData(data) ?? new SKPath());
        return path;
    }

    static float Advance(in Sign sign) => sign.Left + sign.Width + sign.Right;

    // An x beside a digit, Latin or Russian, is a multiplication sign: x2, 3x.
    static bool IsTimes(ReadOnlySpan<char> text, int i) => text[i] is 'x' or 'х'
        && (i > 0 && char.IsDigit(text[i - 1]) || i + 1 < text.Length && char.IsDigit(text[i + 1]));

    /// <summary>
    /// Cuts off the word before the next blank and moves the line past that one blank, so two in a
    /// row would give an empty word.
    /// </summary>
    static ReadOnlySpan<char> Next(ref ReadOnlySpan<char> line)
    {
        var end = line.IndexOf(' ');
        var word = end < 0 ? line : line[..end];
        line = end < 0 ? default : line[(end + 1)..];
        return word;
    }

    static float Number(ReadOnlySpan<char> text) => float.Parse(text, CultureInfo.InvariantCulture);
}
