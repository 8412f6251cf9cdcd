using System.Globalization;

namespace Mirelune.Workshop;

/// <summary>Reads the words after a command's name.</summary>
static class Words
{
    /// <summary>The only number that may follow; the usual one when none does.</summary>
    public static int Number(string[] words, int usual) =>
        words.Length < 2 ? Numbers(words).FirstOrDefault(usual) : throw new UsageException("Only one number may follow.");

    public static int[] Numbers(string[] words) => Array.ConvertAll(words, word =>
        int.TryParse(word, NumberStyles.None, CultureInfo.InvariantCulture, out var number) ? number : throw new UsageException($"'{word}' is not a number."));
}
