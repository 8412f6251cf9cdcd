using System.Globalization;
using System.Text.RegularExpressions;

namespace Mirelune.Art;

/// <summary>
/// Writes the alphabet as a file from which the running game sets text, without this library.
/// A line is a record, its fields stand between blanks. Lengths count in units of which the capitals are 700 high:
/// multiply by (wanted height of the capitals / 700). Paths are SVG path data, y downwards, 0 the foot of the letters.
/// <code>
/// space WIDTH                        how far a blank of any kind moves on
/// small SCALE                        size of the small capitals; only kerning still has to be multiplied by it
/// capital C LEFT WIDTH RIGHT PATH    the letter C: room before its ink, width of its ink, room after it, outline
/// lower   C LEFT WIDTH RIGHT PATH    the same for what is typed as a lower-case letter: a small capital, c gives C
/// kern FIRST AMOUNT SECONDS          adds AMOUNT before each capital of SECONDS that follows the capital FIRST
/// </code>
/// A line of text is set from x = 0 like this (<see cref="Letters"/> does the same):
/// <list type="number">
/// <item>An x beside a digit, Latin or Russian, counts as ×.</item>
/// <item>A blank: x += space; the next letter has no neighbour for kerning.</item>
/// <item>A letter: x += LEFT + kerning (times SCALE if the letter is a small capital); its path stands at x;
/// x += WIDTH + RIGHT + tracking × 700.</item>
/// <item>Tabular digits, for counters that change: LEFT and RIGHT are both half of what is missing to the whole width
/// (LEFT + WIDTH + RIGHT) of the 0, and there is no kerning.</item>
/// </list>
/// The line ends with the ink of its last letter: centre it by that, not by x. What the alphabet lacks is not in the file.
/// </summary>
public sealed partial class Lettering
{
    /// <summary>How whole lines are painted, by name: gold on ribbons, plain numbers and so on. The text explains itself.</summary>
    public static string Styles()
    {
        using var text = new StreamReader(Source.Open("styles.json"));
        return text.ReadToEnd();
    }

    public void Save(TextWriter to)
    {
        to.WriteLine(Invariant($"space {Space}"));
        to.WriteLine(Invariant($"small {SmallCaps}"));
        foreach (var c in glyphs.Keys.Order())
        {
            Write("capital", c, false);
            if (char.ToLowerInvariant(c) != c) Write("lower", char.ToLowerInvariant(c), true);
        }
        foreach (var group in kerning.GroupBy(pair => (First: pair.Key.Item1, Amount: pair.Value)).OrderBy(g => g.Key))
            to.WriteLine(Invariant($"kern {group.Key.First} {group.Key.Amount} {string.Concat(group.Select(pair => pair.Key.Item2).Order())}"));

        void Write(string kind, char typed, bool small)
        {
            var c = char.ToUpperInvariant(typed);
            var (left, right) = Bearings(c);
            var size = small ? SmallCaps : 1;
            var (outline, width) = Standing(c, small);
            to.WriteLine(Invariant($"{kind} {typed} {left * size:0.##} {width:0.##} {right * size:0.##} {Rounded(outline.Path.ToSvgPathData())}"));
        }
    }

    // A tenth is finer than any screen shows.
    static string Rounded(string path) =>
        Numbers().Replace(path, number => double.Parse(number.Value, CultureInfo.InvariantCulture).ToString("0.#", CultureInfo.InvariantCulture));

    [GeneratedRegex(@"-?[\d.]+(e-?\d+)?")]
    private static partial Regex Numbers();

    static string Invariant(FormattableString text) => text.ToString(CultureInfo.InvariantCulture);
}
