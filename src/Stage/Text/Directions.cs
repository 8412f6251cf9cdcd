using System.Globalization;

namespace Mirelune.Stage;

/// <summary>
/// Which way the signs of a line run. Hebrew and Arabic run from right to left; numbers and foreign words among them keep their own way.
/// </summary>
static class Directions
{
    const byte Neutral = 0, Left = 1, Right = 2, Digit = 3;

    /// <param name="letters">A paragraph.</param>
    /// <param name="levels">For each letter: 0 from left to right, 1 from right to left, 2 from left to right within the latter.</param>
    /// <returns>false when all of it runs from left to right; then there are no levels.</returns>
    public static bool Read(ReadOnlySpan<char> letters, Span<byte> levels)
    {
        var isMixed = false;
        foreach (var letter in letters) isMixed |= RunsRight(letter);
        if (!isMixed) return false;

        var kinds = levels[..letters.Length];
        for (var i = 0; i < letters.Length; i++) kinds[i] = KindOf(letters, i, i > 0 ? kinds[i - 1] : Neutral);
        var firstWord = kinds.IndexOfAny(Left, Right);
        var main = firstWord < 0 ? Left : kinds[firstWord];

        // a number runs on with the word before it, and what stands between two words of one kind belongs to them
        var last = main;
        foreach (ref var kind in kinds)
            if (kind is Left or Right) last = kind;
            else if (kind == Digit && last == Left) kind = Left;
        for (var from = 0; from < kinds.Length; from++)
        {
            if (kinds[from] != Neutral) continue;
            var length = kinds[from..].IndexOfAnyExcept(Neutral);
            var to = length < 0 ? kinds.Length : from + length;
            var (before, after) = (from > 0 ? Side(kinds[from - 1]) : main, to < kinds.Length ? Side(kinds[to]) : main);
            kinds[from..to].Fill(before == after ? before : main);
            from = to;
        }
        foreach (ref var kind in kinds) kind = kind switch { Right => 1, Left when main == Left => 0, _ => 2 };
        return true;
    }

    /// <summary>The paragraph as a whole runs from right to left: its first word does.</summary>
    public static bool IsRight(ReadOnlySpan<byte> levels) => !levels.Contains((byte)0);

    static bool RunsRight(char letter) => letter is >= '\u0590' and <= '\u08ff' or >= '\ufb1d' and <= '\ufefc';

    static byte Side(byte kind) => kind == Digit ? Right : kind;

    static byte KindOf(ReadOnlySpan<char> letters, int at, byte before)
    {
        var letter = letters[at];
        if (char.IsDigit(letter)) return Digit;
        if (char.GetUnicodeCategory(letter) is UnicodeCategory.NonSpacingMark) return before;
        if (letter is '\u200f') return Right;
        if (char.IsLetter(letter)) return RunsRight(letter) ? Right : Left;

        // 12:30, 1.5, 50%
        var (isAfter, isBefore) = (at > 0 && char.IsDigit(letters[at - 1]), at + 1 < letters.Length && char.IsDigit(letters[at + 1]));
        return letter switch
        {
            '.' or ',' or ':' or '/' or '+' or '-' => isAfter && isBefore,
            '%' or '#' or '$' or '€' or '₽' => isAfter || isBefore,
            _ => false,
        } ? Digit : Neutral;
    }
}
