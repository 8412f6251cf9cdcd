using System.Collections;
using System.Globalization;
using System.Text;

/// <summary>General helpers that the whole game calls on its own values.</summary>
public static partial class CommonExtensions
{
    /// <summary>A text form for logs: {key: value, …}, without the keys that have no value.</summary>
    public static string ToStringRecursive(this Hashtable? hash) =>
        hash is null ? "NULL" : Braces(hash.Cast<DictionaryEntry>().Where(static e => e.Value is not null)
            .Select(static e => KeyPlusVal($"{e.Key}", ToStringRecursive(e.Value))));

    public static string ToStringRecursive<T1, T2>(this Dictionary<T1, T2>? dict) where T1 : notnull =>
        dict is null ? "" : Braces(dict.Where(static e => e.Value is not null)
            .Select(e => KeyPlusVal($"{e.Key}",
                e.Value?.GetType() == dict.GetType() ? ToStringRecursive(e.Value as Dictionary<T1, T2>) : ToStringRecursive((object?)e.Value))));

    public static string ToStringRecursive(this IEnumerable list) =>
        Braces(list.Cast<object?>().Where(static item => item is not null).Select(ToStringRecursive));

    /// <summary>Only exact types are opened: any other collection is written by its own text form.</summary>
    public static string ToStringRecursive(object? obj) =>
        obj switch
        {
            Hashtable hash when hash.GetType() == typeof(Hashtable) => ToStringRecursive(hash),
            Node[] nodes => ToStringRecursive((IEnumerable)nodes),
            _ => $"{obj}",
        };

    public static string KeyPlusVal(string key, string val) => key + ": " + val;

    public static bool IsNullOrEmpty([NotNullWhen(false)] this string? str) => string.IsNullOrEmpty(str);

    public static bool IsNullOrEmpty([NotNullWhen(false)] this ICollection? collection) => collection is null || collection.Count <= 0;

    /// <summary>Reads RRGGBB or RRGGBBAA, with or without a leading #. Empty text is white.</summary>
    public static Color ToColor(this string? color)
    {
        if (string.IsNullOrEmpty(color)) return new Color(1f, 1f, 1f);

        if (color[0] == '#') color = color[1..];
        if (color.Length == 6) color += "FF";
        var rgba = uint.Parse(color, NumberStyles.AllowHexSpecifier, CultureInfo.InvariantCulture);
        return new Color((rgba >> 24) / 255f, (rgba >> 16 & 255) / 255f, (rgba >> 8 & 255) / 255f, (rgba & 255) / 255f);
    }

    /// <summary>0 at <paramref name="a"/>, 1 at <paramref name="b"/>, and not clamped beyond them.</summary>
    public static float InverseLerp(Vector2 a, Vector2 b, Vector2 value) => Vector2.Dot(b - a, value - a) / (b - a).LengthSquared();

    public static string DecodeFromBase64(this string? encodedStr)
    {
        if (string.IsNullOrEmpty(encodedStr)) return "";
        try
        {
            return Encoding.UTF8.GetString(Convert.FromBase64String(encodedStr));
        }
        catch (FormatException failure)
        {
            // names and addresses of players pass through here, so the text itself stays out of the log
            App.Log.Error($"error decode string [{encodedStr.Length} characters] error: {failure.Message}");
            return "";
        }
    }

    public static string EncodingToBase64(this string? sUnicode) =>
        string.IsNullOrEmpty(sUnicode) ? "" : Convert.ToBase64String(Encoding.UTF8.GetBytes(sUnicode));

    static string Braces(IEnumerable<string> items) => "{" + string.Join(", ", items) + "}";
}
