using SkiaSharp;

namespace Mirelune.Stage;

/// <summary>One sign of a line of text. Lengths are in canvas units, y upwards.</summary>
struct Glyph
{
    public Typeface Face;
    public int Id;              // below zero: a blank
    public float Unit;          // canvas units for each unit of the outline
    public float X, Y;          // the foot of the sign
    public float Start, End;    // what counts for the width of its line
    public float Turn;          // degrees, clockwise
    public int Letter;          // which character of the text it shows
    public bool IsBackwards;    // runs from right to left

    public readonly bool IsBlank => Id < 0;

    // where a caret stands that is about to pass it, and where it stands afterwards
    public readonly float Before => IsBackwards ? End : Start;
    public readonly float After => IsBackwards ? Start : End;
}

/// <summary>A list of signs that keeps its memory from one text to the next.</summary>
sealed class Glyphs
{
    Glyph[] items = new Glyph[16];

    public int Count { get; private set; }

    public Span<Glyph> All => items.AsSpan(0, Count);

    public ref Glyph this[int index] => ref items[index];

    public ref Glyph Add()
    {
        if (Count == items.Length) Array.Resize(ref items, Count * 2);
        ref var next = ref items[Count++];
        next = default;
        return ref next;
    }

    public void Clear() => Count = 0;
}

/// <summary>Finds the signs for a text and knows their outlines. Used by the main thread only.</summary>
abstract class Typeface
{
    /// <summary>Height of the capitals, as a share of the text's size.</summary>
    public abstract float CapShare { get; }

    /// <summary>Height of the capitals in units of the outlines.</summary>
    public abstract float CapUnits { get; }

    /// <summary>From one line to the next, as a share of the text's size.</summary>
    public abstract float LineShare { get; }

    /// <summary>Appends the signs of a text without line breaks, in the order in which they are read, and moves x on.</summary>
    /// <param name="letter">Which character of the whole text the first one is.</param>
    public abstract void Set(ReadOnlySpan<char> text, int letter, in TypeSetting setting, ref float x, Glyphs into);

    /// <summary>A sign's outline, its foot at 0,0 and y downwards.</summary>
    public abstract SKPath Outline(int glyph);
}

/// <param name="Tracking">Extra room between letters, in parts of 700 of the capitals' height.</param>
/// <param name="Tabular">All digits get the same width, for counters that change.</param>
/// <param name="Capitals">Small capitals, which stand for lower-case letters, become large ones.</param>
/// <param name="Backwards">The text runs from right to left.</param>
readonly record struct TypeSetting(float Size, float Tracking, bool Tabular, bool Capitals, bool Backwards = false);
