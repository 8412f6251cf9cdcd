using System.Globalization;

namespace Mirelune.Workshop;

/// <summary>Reads the words after a command's name.</summary>
static class Words
{
    public static int[] Numbers(string[] words) => Array.ConvertAll(words, word =>
        int.TryParse(word, NumberStyles.None, CultureInfo.InvariantCulture, out var number) ? number : throw new UsageException($"'{word}' is no number."));
}
