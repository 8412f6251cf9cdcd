using System.Text.Json;

namespace Mirelune.Services;

/// <summary>What players write is kept as they wrote it, or refused.</summary>
static class Texts
{
    /// <returns>none when it isn't one.</returns>
    public static string? Read(JsonElement value)
    {
        if (value.ValueKind != JsonValueKind.String) return null;
        try { return value.GetString(); }
        catch (InvalidOperationException) { return null; } // half of a letter
    }

    public static string Checked(string text, int longest)
    {
        if (string.IsNullOrEmpty(text)) throw new Refusal("The text is empty");
        if (text.Length > longest) throw new Refusal($"The text is longer than {longest} characters");
        // invisible letters could make one name look like another, or turn a whole line around
        if (text.Any(letter => char.IsControl(letter) || letter is (>= '\u200b' and <= '\u200f') or (>= '\u2028' and <= '\u202e') or (>= '\u2060' and <= '\u206f') or '\ufeff'))
            throw new Refusal("The text has letters that nobody can see");
        return text;
    }
}
