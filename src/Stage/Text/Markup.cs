/*
 * Splits a marked-up text into bare letters and a list of runs that tell colour and weight from a
 * letter onwards. Read must come first; At, Tint and NextWeight then answer by index into Letters.
 * The next Read reuses the buffers and so replaces these answers.
 */
namespace Mirelune.Stage;

/// <summary>Takes the tags out of a text: <c>&lt;color=#rrggbb&gt;</c>, <c>&lt;color=red&gt;</c>, <c>&lt;b&gt;</c> and their ends. Anything else is text.</summary>
sealed class Markup
{
    /// <summary>
    /// Holds from letter From up to the next run; Tint counts from 1, 0 = no colour. A plain a, a
    /// red b and a plain c give the runs (1, 1, false) and (2, 0, false).
    /// </summary>
    readonly record struct Run(int From, int Tint, bool Bold);

    readonly List<Run> runs = [];
    readonly List<Color> tints = [];
    readonly List<int> open = [];       // the colours around the present place
    char[] letters = new char[32];
    int count, bold;

    public ReadOnlySpan<char> Letters => letters.AsSpan(0, count);

    public Color Tint(int number) => tints[number - 1];

    public (int Tint, bool Bold) At(int letter)
    {
        // From the back, as adjoining tags leave several runs at one letter and the last one
        // holds.
        for (var i = runs.Count - 1; i >= 0; i--)
            if (runs[i].From <= letter) return (runs[i].Tint, runs[i].Bold);
        return default;
    }

    /// <summary>Where letters of another weight follow, at the earliest.</summary>
    public int NextWeight(int letter)
    {
        var now = At(letter).Bold;
        foreach (var run in runs)
            if (run.From > letter && run.Bold != now) return run.From;
        return int.MaxValue;
    }

    /// <param name="plain">Tags are text as well.</param>
    public void Read(string text, bool plain)
    {
        runs.Clear();
        tints.Clear();
        open.Clear();
        count = bold = 0;
        if (letters.Length < text.Length) letters = new char[text.Length * 2];
        for (var i = 0; i < text.Length; i++)
        {
            // The length runs from behind the '<' up to and including the '>', so that i lands on
            // the '>' and the loop steps past it.
            if (text[i] == '<' && !plain && TakeTag(text.AsSpan(i + 1), out var length)) i += length;
            else if (text[i] != '\r') letters[count++] = text[i];
        }
    }

    bool TakeTag(ReadOnlySpan<char> rest, out int length)
    {
        length = rest.IndexOf('>') + 1;
        if (length == 0) return false;
        var tag = rest[..(length - 1)];
        if (tag is "b") bold++;
        else if (tag is "/b") bold = Math.Max(0, bold - 1);
        else if (tag is "/color")
        {
            if (open.Count > 0) open.RemoveAt(open.Count - 1);
        }
        else if (tag.StartsWith("color=") && TryReadColor(tag[6..].Trim('"'), out var color))
        {
            tints.Add(color);
            open.Add(tints.Count);
        }
        else return false;
        runs.Add(new(count, open.Count > 0 ? open[^1] : 0, bold > 0));
        return true;
    }

    // the one colour with a name is red
    static bool TryReadColor(ReadOnlySpan<char> name, out Color color)
    {
        color = Color.Red;
        return name is "red" || Color.TryParse(name, out color);
    }
}
