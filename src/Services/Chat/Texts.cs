using System.Globalization;
using System.Text;
using System.Text.Json;

namespace Mirelune.Services;

/// <summary>Checks what players write.</summary>
static class Texts
{
    const string Fillers = "\u115F\u1160\u2800\u3164\uFFA0"; // characters that are drawn as nothing

    /// <returns>Null if it isn't a text.</returns>
    public static string? Read(JsonElement value)
    {
        if (value.ValueKind != JsonValueKind.String) return null;
        try { return value.GetString(); }
        catch (InvalidOperationException) { return null; } // half of a surrogate pair
    }

    /// <returns>An undefined element if there is no such field, or no record.</returns>
    public static JsonElement Field(JsonElement record, string name)
    {
        try { return record.ValueKind == JsonValueKind.Object && record.TryGetProperty(name, out var value) ? value : default; }
        catch (InvalidOperationException) { return default; } // half of a surrogate pair in another field's name
    }

    /// <summary>Line breaks become spaces: the game sends none, and a message of 200 lines would push all others off the page.</summary>
    public static string Checked(string text, int longest) => text.Length > longest ? throw new Refusal($"The text is longer than {longest} characters")
        : text.Any(IsBreak) ? string.Concat(text.Select(static letter => IsBreak(letter) ? ' ' : letter))
        : text;

    /// <summary>A name that others see in their lists. Invisible characters could make it look like another one, or reverse the line.</summary>
    public static string Name(string text, int longest)
    {
        if (text.Any(IsHidden)) throw new Refusal("The name has letters that nobody can see");
        return text.EnumerateRunes().Any(IsSeen) ? Checked(text, longest) : throw new Refusal("The name is empty");
    }

    /// <summary>A player's own name may come from elsewhere, so a long one is cut.</summary>
    public static string Fitting(string name, int longest)
    {
        if (name.Length > longest) name = name[..(char.IsHighSurrogate(name[longest - 1]) ? longest - 1 : longest)];
        return Name(name, longest);
    }

    static bool IsBreak(char letter) => char.IsControl(letter) || letter is '\u2028' or '\u2029';

    static bool IsHidden(char letter) => char.IsControl(letter)
        || char.GetUnicodeCategory(letter) is UnicodeCategory.Format or UnicodeCategory.LineSeparator or UnicodeCategory.ParagraphSeparator;

    /// <summary>Whether it can be seen when nothing else is in the line.</summary>
    static bool IsSeen(Rune letter) => !Rune.IsWhiteSpace(letter) && !Fillers.Contains(letter.ToString())
        && Rune.GetUnicodeCategory(letter) is not (UnicodeCategory.Format or UnicodeCategory.NonSpacingMark);
}
