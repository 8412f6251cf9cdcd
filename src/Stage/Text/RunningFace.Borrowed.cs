using System.Text;
using SkiaSharp;

namespace Mirelune.Stage;

/// <summary>Players write in every script. What this face doesn't have comes from the fonts of the system.</summary>
sealed partial class RunningFace
{
    const string Unknown = "…";
    const char LastOwnLetter = '\u052f'; // Latin, Greek and Cyrillic, which need no look at each sign

    static readonly Dictionary<int, RunningFace?> borrowed = []; // by sign
    static readonly Dictionary<string, RunningFace> systemFaces = [];

    /// <summary>
    /// Signs that follow each other in one face are shaped together, with the blanks between them. Three dots stand for those that no face has, such
    /// as many emoji.
    /// </summary>
    void SetMixed(ReadOnlySpan<char> text, int letter, in TypeSetting setting, ref float x, Glyphs into)
    {
        var (from, at) = (0, 0);
        RunningFace? face = this;
        foreach (var sign in text.EnumerateRunes())
        {
            var goesOn = IsJoined(sign) && (face is not null || !Rune.IsWhiteSpace(sign)); // a blank ends the dots
            var next = goesOn ? face : Has(sign.Value) ? this : Borrow(sign.Value);
            if (next != face)
            {
                Put(face, text[from..at], letter + from, setting, ref x, into);
                (face, from) = (next, at);
            }
            at += sign.Utf16SequenceLength;
        }
        Put(face, text[from..], letter + from, setting, ref x, into);
    }

    void Put(RunningFace? face, ReadOnlySpan<char> text, int letter, in TypeSetting setting, ref float x, Glyphs into) =>
        (face ?? this).Shape(face is null ? Unknown : text, letter, setting, ref x, into);

    bool Has(int sign) => faces.Value.Font.TryGetGlyph(sign, out _);

    static bool IsJoined(Rune sign) => Rune.IsWhiteSpace(sign) || Rune.GetUnicodeCategory(sign) is
        System.Globalization.UnicodeCategory.Format or System.Globalization.UnicodeCategory.NonSpacingMark;

    static RunningFace? Borrow(int sign)
    {
        if (borrowed.TryGetValue(sign, out var known)) return known;
        var fonts = SKFontManager.Default;
        // not every system finds a font by a sign
        var font = fonts.MatchCharacter(sign) ?? fonts.FontFamilies.Select(fonts.MatchFamily).FirstOrDefault(font => Covers(font, sign));
        if (font is null) return borrowed[sign] = null;
        if (!systemFaces.TryGetValue(font.FamilyName, out var face)) systemFaces[font.FamilyName] = face = new(() => ReadFont(font));
        return borrowed[sign] = face;
    }

    static bool Covers(SKTypeface? face, int sign)
    {
        using var font = new SKFont(face);
        return face is not null && font.ContainsGlyph(sign);
    }

    static (byte[], int) ReadFont(SKTypeface font)
    {
        using var file = font.OpenStream(out var index);
        var bytes = new byte[file.Length];
        return file.Read(bytes, bytes.Length) == bytes.Length ? (bytes, index) : throw new InvalidDataException($"The font {font.FamilyName} cannot be read.");
    }
}
