/*
 * Turns runs of text into placed glyphs with HarfBuzz and gives their outlines through SkiaSharp,
 * both from the same font bytes. Set sends text of the face's own scripts straight to Shape, and
 * other text through SetMixed, which calls Shape for each stretch on this or a borrowed face. Both
 * move x on, so that consecutive calls continue one line. The font is loaded at the first use of
 * faces.Value, which also sets unitsPerSize and capShare.
 */
using System.Runtime.InteropServices;
using HarfBuzzSharp;
using SkiaSharp;
using Buffer = HarfBuzzSharp.Buffer;

namespace Mirelune.Stage;

/// <summary>The typeface of sentences, shaped with kerning. Its size is that of the type, about 1.4 times the capitals.</summary>
sealed partial class RunningFace : Typeface
{
    const float Leading = 1.3f;     // the face's own distance of lines is too tight for long sentences
    const float UnitGap = .16f;     // in a timer, between a unit and the next number: 13ч59м looked like a single number

    public static readonly RunningFace Medium = Inter("Medium"), SemiBold = Inter("SemiBold"), Bold = Inter("Bold");

    static readonly Feature[] even = [Feature.Parse("tnum"), Feature.Parse("zero=0")], plain = [];

    readonly Func<(byte[] Bytes, int Index)> read;
    /// <summary>
    /// Load runs at the first need. If it throws, Lazy keeps the exception and throws it again at
    /// later uses.
    /// </summary>
    readonly Lazy<(Font Font, SKFont Outlines)> faces;
    readonly Dictionary<int, SKPath> outlines = [];
    readonly Buffer buffer = new();
    float unitsPerSize = 1f, capShare = .727f;

    /// <param name="read">Brings the font's file, and which of its faces is meant.</param>
    RunningFace(Func<(byte[] Bytes, int Index)> read)
    {
        this.read = read;
        faces = new(Load);
    }

    static RunningFace Inter(string weight) => new(() => (FontPackage.Read($"/Assets/Inter-{weight}.ttf"), 0));

    public override float CapShare
    {
        get
        {
            _ = faces.Value;
            return capShare;
        }
    }

    /// <summary>
    /// CapShare has to stand first: reading it loads the font, and before that unitsPerSize is
    /// still 1.
    /// </summary>
    public override float CapUnits => CapShare * unitsPerSize;

    public override float LineShare => Leading;

    public override void Set(ReadOnlySpan<char> text, int letter, in TypeSetting setting, ref float x, Glyphs into)
    {
        if (text.IsEmpty) return;
        if (text.ContainsAnyExceptInRange('\0', LastOwnLetter)) SetMixed(text, letter, setting, ref x, into);
        else Shape(text, letter, setting, ref x, into);
    }

    void Shape(ReadOnlySpan<char> text, int letter, in TypeSetting setting, ref float x, Glyphs into)
    {
        var (font, _) = faces.Value;
        buffer.ClearContents();
        buffer.AddUtf16(text);
        buffer.Direction = setting.Backwards ? Direction.RightToLeft : Direction.LeftToRight;
        // Guesses the script and language from the letters, so it comes after AddUtf16; the
        // direction set above stays.
        buffer.GuessSegmentProperties();
        font.Shape(buffer, setting.Tabular ? even : plain);

        // Font units to canvas units: with 1000 units and size 42 it is .042, and an advance of
        // 600 becomes 25.2.
        var unit = setting.Size / unitsPerSize;
        var extra = setting.Tracking * setting.Size * capShare / 700f;
        var infos = buffer.GetGlyphInfoSpan();
        var places = buffer.GetGlyphPositionSpan();
        for (var n = 0; n < infos.Length; n++)
        {
            // Read from the back, such a run is stored in reading order, which line breaking
            // relies on; TextBlock.Turn later sets the places for display.
            var i = setting.Backwards ? infos.Length - 1 - n : n; // they come from left to right
            ref var glyph = ref into.Add();
            // The cluster is an index into this stretch only; letter makes it one into the whole
            // text.
            var at = (int)infos[i].Cluster;
            (glyph.Face, glyph.Letter, glyph.Unit, glyph.IsBackwards) = (this, letter + at, unit, setting.Backwards);
            glyph.Id = char.IsWhiteSpace(text[at]) ? -1 : (int)infos[i].Codepoint;
            (glyph.X, glyph.Y) = (x + places[i].XOffset * unit, places[i].YOffset * unit);
            glyph.Start = x;
            x += places[i].XAdvance * unit;
            glyph.End = x;
            // Added after End, so tracking behind the last letter doesn't count towards a line's
            // width.
            x += extra;
            if (setting.Tabular && char.IsLetter(text[at]) && at + 1 < text.Length && char.IsDigit(text[at + 1])) x += UnitGap * setting.Size;
        }
    }

    public override SKPath Outline(int glyph)
    {
        // A glyph without an outline gets an empty path, which is kept like the others.
        if (!outlines.TryGetValue(glyph, out var path))
            outlines[glyph] = path = faces.Value.Outlines.GetGlyphPath((ushort)glyph) ?? new SKPath();
        return path;
    }

    (Font, SKFont) Load()
    {
        // Both libraries read the same bytes for as long as the program runs.
        var (file, index) = read();
        var bytes = GCHandle.Alloc(file, GCHandleType.Pinned);
        var face = new Face(new Blob(bytes.AddrOfPinnedObject(), file.Length, MemoryMode.ReadOnly), index);
        var font = new Font(face);
        unitsPerSize = face.UnitsPerEm;
        // Advances then come in font units, as Shape expects; the outlines below get the same
        // scale through their size.
        font.SetScale(face.UnitsPerEm, face.UnitsPerEm);
        font.SetFunctionsOpenType();

        var typeface = SKTypeface.FromData(SKData.Create(bytes.AddrOfPinnedObject(), file.Length), index)
            ?? throw new InvalidDataException("A font cannot be read.");
        var outline = new SKFont(typeface, unitsPerSize) { Hinting = SKFontHinting.None, Subpixel = true, LinearMetrics = true };
        if (outline.Metrics.CapHeight > 0f) capShare = outline.Metrics.CapHeight / unitsPerSize;
        return (font, outline);
    }
}
