/*
 * Turns attribute text into typed values: TryRead unwraps a nullable type and hands over to Read,
 * which tries one type after another and calls itself through ReadList for the items of a list.
 * Null stands for failure all the way through, so no text can yield a null value. Numbers are read
 * by the invariant culture, so the decimal sign is a dot in every language.
 */
using System.Collections;
using System.Globalization;

namespace Mirelune.Stage;

/// <summary>Reads the values that templates may give: numbers, texts, yes and no, names of enums, places, colours, lists of these.</summary>
static class Plain
{
    static readonly char[] gaps = [' ', ','];

    public static bool Knows(Type type) =>
        type == typeof(string) || type.IsPrimitive || type.IsEnum || type == typeof(Vector2) || type == typeof(Vector3)
        || type == typeof(Vector4) || type == typeof(Color) || Nullable.GetUnderlyingType(type) is { } inner && Knows(inner)
        || ItemOf(type) is { } item && Knows(item);

    /// <summary>What a list or an array holds; nothing for other types.</summary>
    public static Type? ItemOf(Type type) =>
        type.IsArray ? type.GetElementType()
        : type.IsGenericType && type.GetGenericTypeDefinition() == typeof(List<>) ? type.GetGenericArguments()[0]
        : null;

    /// <summary>A new list or array of the given type, with these items.</summary>
    public static object? MakeList(Type type, Type item, ICollection values)
    {
        // The array must have the item's own type: List<T> is built through its constructor for a
        // sequence of T, which an object[] of boxed numbers would not fit.
        var array = Array.CreateInstance(item, values.Count);
        values.CopyTo(array, 0);
        return type.IsArray ? array : Activator.CreateInstance(type, array);
    }

    public static bool TryRead(Type type, string text, out object? value)
    {
        value = Read(Nullable.GetUnderlyingType(type) ?? type, text);
        return value is not null;
    }

    public static bool TryNumbers(string text, Span<float> into, out int count)
    {
        // Numbers may be parted by blanks, commas or both, as the empty parts between them are
        // skipped. More numbers than the span holds is a failure, as is text with none.
        count = 0;
        foreach (var range in text.AsSpan().SplitAny(gaps))
        {
            var part = text.AsSpan(range);
            if (part.IsEmpty) continue;
            if (count == into.Length || !float.TryParse(part, CultureInfo.InvariantCulture, out into[count++])) return false;
        }
        return count > 0;
    }

    public static bool? Bool(string text) => text.ToLowerInvariant() switch
    {
        "yes" or "true" or "1" => true,
        "no" or "false" or "0" => false,
        _ => null,
    };

    static object? Read(Type type, string text)
    {
        if (type == typeof(string)) return text;
        // An unknown word gives a bool? without a value, which boxes to null and so counts as
        // failure.
        if (type == typeof(bool)) return Bool(text);
        if (type == typeof(Color)) return Color.TryParse(text, out var color) ? color : null;
        if (type.IsEnum) return Enum.TryParse(type, text, ignoreCase: true, out var named) ? named : null;
        if (type.IsPrimitive)
        {
            try { return Convert.ChangeType(text, type, CultureInfo.InvariantCulture); }
            catch (Exception e) when (e is FormatException or OverflowException) { return null; }
        }
        if (ItemOf(type) is { } item) return ReadList(type, item, text);

        Span<float> n = stackalloc float[4];
        if (!TryNumbers(text, n, out var count)) return null;
        // The count must suit the type: "3, 4" is a Vector2 of (3, 4), while "3 4 5" is refused
        // for one. A Vector3 takes two numbers as well.
        return (type, count) switch
        {
            ({ } t, 2) when t == typeof(Vector2) => new Vector2(n[0], n[1]),
            ({ } t, 2 or 3) when t == typeof(Vector3) => new Vector3(n[0], n[1], n[2]),
            ({ } t, 4) when t == typeof(Vector4) => new Vector4(n[0], n[1], n[2], n[3]),
            _ => null,
        };
    }

    // Texts and points hold blanks, so lists of them are separated by bars.
    static object? ReadList(Type type, Type item, string text)
    {
        // "1 2|3 4" gives two points, "1, 2 3" three numbers. Empty text gives an empty list, not
        // a failure.
        var parts = text.Split(item == typeof(string) || item == typeof(Vector2) ? ['|'] : gaps,
            StringSplitOptions.RemoveEmptyEntries | StringSplitOptions.TrimEntries);
        var values = Array.ConvertAll(parts, part => Read(item, part));
        // One unreadable item fails the whole list.
        return values.Contains(null) ? null : MakeList(type, item, values);
    }
}
