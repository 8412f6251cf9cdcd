using System.Buffers;
using System.Runtime.CompilerServices;
using System.Text;
using System.Text.Encodings.Web;
using System.Text.Json;

/// <summary>Names the place of the trouble, so that a damaged file can be mended or dropped for its backup.</summary>
public sealed class RecordJsonException(string message) : FormatException(message);

/// <summary>
/// The one reader and writer of saved records: public fields in the order of their declaration, under their own names.
/// Reading fills an existing record: fields that are missing or null in the text keep their value, and a <see cref="BaseData"/> keeps keys that it
/// doesn't know.
/// </summary>
public static class RecordJson
{
    static readonly JsonWriterOptions readable = new() { Encoder = JavaScriptEncoder.UnsafeRelaxedJsonEscaping, SkipValidation = true };

    public static string Write(object record)
    {
        var text = new ArrayBufferWriter<byte>(1024);
        using (var json = new Utf8JsonWriter(text, readable)) RecordWriter.Write(json, record.GetType(), record);
        return Encoding.UTF8.GetString(text.WrittenSpan);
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
        try
        {
            // files padded with zero bytes after a crash still hold a whole record
            using var json = JsonDocument.Parse(text.AsMemory().TrimStart('\uFEFF').TrimEnd("\0\r\n\t "));
            return new RecordReader(mends).Read(json.RootElement, type, record);
        }
        catch (Exception damage) when (damage is JsonException or InvalidOperationException or ArgumentException) // half an emoji, in a key or bare
        {
            throw new RecordJsonException(damage.Message);
        }
    }

    internal static object Empty(Type type)
    {
        if (type == typeof(string)) return "";
        if (type.IsArray) return Array.CreateInstance(type.GetElementType() ?? typeof(object), 0);
        return Activator.CreateInstance(type) ?? RuntimeHelpers.GetUninitializedObject(type);
    }
}
