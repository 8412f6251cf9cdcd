using System.Collections.Concurrent;
using System.Runtime.CompilerServices;
using System.Text;

/// <summary>
/// The one reader and writer of saved records: public fields in the order of their declaration, under their own names.
/// Reading fills a record that exists; keys that it lacks are skipped, fields that the text lacks keep their value,
/// and null counts as lacking.
/// </summary>
public static class RecordJson
{
    static readonly ConcurrentDictionary<Type, JsonValue> kinds = new();

    public static string Write(object record)
    {
        var text = new StringBuilder(1024);
        Of(record.GetType()).Write(text, record);
        return text.ToString();
    }

    /// <exception cref="RecordJsonException">The text is damaged; the record may be half filled.</exception>
    public static void Fill(object record, string text) => Read(text, record.GetType(), record);

    /// <summary>
    /// The same for what a player owns: a negative count, or one that is too large, must not cost him all the others. Each is
    /// put right by itself.
    /// </summary>
    /// <exception cref="RecordJsonException">The text is damaged; the record may be half filled.</exception>
    public static void FillMending(object record, string text) => Read(text, record.GetType(), record, mends: true);

    /// <exception cref="RecordJsonException">The text is damaged.</exception>
    public static T Read<T>(string text) where T : notnull => (T)Read(text, typeof(T), null);

    static object Read(string text, Type type, object? record, bool mends = false)
    {
        var reader = new JsonText(text, mends);
        var result = Of(type).Read(ref reader, record);
        reader.End();
        return result;
    }

    internal static JsonValue Of(Type type) => kinds.GetOrAdd(type, JsonValue.Create);

    internal static object Empty(Type type)
    {
        if (type == typeof(string)) return "";
        if (type.IsArray) return Array.CreateInstance(type.GetElementType() ?? typeof(object), 0);
        return Activator.CreateInstance(type) ?? RuntimeHelpers.GetUninitializedObject(type);
    }
}
