/*
 * Fills records from a parsed JsonElement, guided by the declared type of each field. Read picks
 * the treatment; Record walks the fields that RecordShape lists and sends each through Value,
 * which calls Read again, as List does for its items. Keys without a field are collected in
 * BaseData.later, from where RecordWriter writes them back. The JsonDocument behind the element
 * has to stay open until Read returns.
 */
using System.Globalization;
using System.Text.Json;
using System.Text.RegularExpressions;

/// <param name="mends">Corrects impossible numbers instead of refusing the whole record.</param>
sealed class RecordReader(bool mends)
{
    /// <param name="current">The record to fill; lists and plain values are replaced.</param>
    public object Read(JsonElement json, Type type, object? current)
    {
        // The order counts: bool, double and float are primitives too and would otherwise reach
        // Whole, which cuts fractions.
        if (type == typeof(string)) return Text(json);
        if (type == typeof(bool)) return Number(json) != 0;
        if (type == typeof(double)) return Finite(json, Number(json));
        // Tested after narrowing, because 1e39 is finite as a double but infinite as a float.
        if (type == typeof(float)) return (float)Finite(json, (float)Number(json));
        if (type.IsEnum) return Enum.ToObject(type, Whole(json, Enum.GetUnderlyingType(type)));
        if (type.IsPrimitive) return Whole(json, type);
        if (RecordShape.ItemOf(type) is { } item) return List(json, type, item);
        return Record(json, current ?? RecordJson.Empty(type));
    }

    object Record(JsonElement json, object record)
    {
        if (json.ValueKind != JsonValueKind.Object) throw Wrong(json, "record");

        var fields = RecordShape.Of(record.GetType()).fields;
        var (known, lacksMain) = (0, false);
        foreach (var field in fields)
        {
            var isThere = json.TryGetProperty(field.key, out var value);
            if (isThere) known++;
            // Missing and null are treated alike: the field keeps its value, and a main value
            // counts as lacking.
            if (isThere && value.ValueKind != JsonValueKind.Null) field.info.SetValue(record, Value(value, field, record));
            else lacksMain |= field.isMain;
        }
        // Comparing the counts spares the second walk when every key is known.
        var later = known < json.GetPropertyCount() ? Unknown(json, fields) : null;
        // Lacking a main value is refused only if there are unknown keys as well; {} alone is
        // accepted.
        if (lacksMain && later is not null) throw Wrong(json, $"{record.GetType().Name}, it lacks a main value");
        if (record is BaseData saved) saved.later = later;
        return record;
    }

    object Value(JsonElement json, SavedField field, object record)
    {
        try
        {
            // Only a JSON object can fill what is already there, so the current value is fetched
            // just for that case.
            var value = Read(json, field.info.FieldType, json.ValueKind == JsonValueKind.Object ? field.info.GetValue(record) : null);
            return mends && value is < 0 && !field.mayBeNegative ? 0 : value;
        }
        catch (RecordJsonException e)
        {
            throw new RecordJsonException($"{field.key}: {e.Message}");
        }
    }

    static Dictionary<string, JsonElement> Unknown(JsonElement json, SavedField[] fields)
    {
        var unknown = new Dictionary<string, JsonElement>();
        foreach (var property in json.EnumerateObject())
        {
            // Clone detaches the value from the document, which RecordJson disposes after reading;
            // without it, writing the value later would throw. Of duplicate unknown keys the last
            // one wins.
            if (!Array.Exists(fields, field => property.NameEquals(field.key))) unknown[property.Name] = property.Value.Clone();
        }
        return unknown;
    }

    object List(JsonElement json, Type type, Type item)
    {
        if (json.ValueKind != JsonValueKind.Array) throw Wrong(json, "list");

        var items = Array.CreateInstance(item, json.GetArrayLength());
        foreach (var (index, entry) in json.EnumerateArray().Index())
        {
            try { items.SetValue(entry.ValueKind == JsonValueKind.Null ? RecordJson.Empty(item) : Read(entry, item, null), index); }
            catch (RecordJsonException e) { throw new RecordJsonException($"[{index}] {e.Message}"); }
        }
        // A List<T> is built by its constructor that copies a sequence, here the filled array.
        return type.IsArray ? items : Activator.CreateInstance(type, items) ?? items;
    }

    static string Text(JsonElement json)
    {
        if (json.ValueKind is JsonValueKind.Array or JsonValueKind.Object) throw Wrong(json, "text");
        // Bare numbers and words are taken as spelled: 12 becomes "12".
        if (json.ValueKind != JsonValueKind.String) return json.GetRawText();

        try { return json.GetString() ?? ""; }
        catch (InvalidOperationException) { return Regex.Unescape(json.GetRawText()[1..^1]); } // a name that was cut within an emoji
    }

    object Whole(JsonElement json, Type type)
    {
        if (type == typeof(int) && json.ValueKind == JsonValueKind.Number && json.TryGetInt32(out var usual)) return usual;

        // The cast to object keeps a long from being widened to double, which would lose digits
        // above 2^53. Fractions are truncated first because ChangeType would round: 2.9 has to
        // give 2, not 3.
        object number = json.ValueKind == JsonValueKind.Number && json.TryGetInt64(out var exact) ? (object)exact : Math.Truncate(Number(json));
        try { return Convert.ChangeType(number, type, CultureInfo.InvariantCulture); }
        catch (OverflowException)
        {
            if (!mends) throw Wrong(json, type.Name);
            // The sign chooses the limit: for a byte, 300 becomes 255 and -5 becomes 0.
            return type.GetField(Number(json) < 0 ? "MinValue" : "MaxValue")?.GetValue(null) ?? 0;
        }
    }

    static double Number(JsonElement json) => json.ValueKind switch
    {
        JsonValueKind.Number => json.GetDouble(),
        JsonValueKind.True => 1,
        JsonValueKind.False => 0,
        _ => throw Wrong(json, "number"),
    };

    /// <summary>
    /// GetDouble can return infinity for a number such as 1e999.
    /// </summary>
    static double Finite(JsonElement json, double number) => double.IsFinite(number) ? number : throw Wrong(json, "number");

    /// <summary>The message goes into logs. A text may hold the player's address or a token, so only numbers are quoted.</summary>
    static RecordJsonException Wrong(JsonElement json, string wanted) =>
        new($"{(json.ValueKind == JsonValueKind.Number ? json.GetRawText() : json.ValueKind)} is no {wanted}");
}
