/*
 * Writes a record as JSON by recursion over the declared types of its fields, in the order given
 * by RecordShape. Write picks the form and hands lists and records to their own methods, which
 * call it again for each entry or field.
 */
using System.Collections;
using System.Globalization;
using System.Text.Json;

static class RecordWriter
{
    public static void Write(Utf8JsonWriter json, Type type, object? value)
    {
        // bool and the fractions have to come before IsPrimitive, or true would be written as 1
        // and 2.5 as 2. A null string becomes "" and a null list [], but a null record stays null,
        // which leaves the field alone when read.
        if (type == typeof(string)) json.WriteStringValue((string?)value ?? "");
        else if (type == typeof(bool)) json.WriteBooleanValue(value is true);
        else if (type == typeof(float) || type == typeof(double)) json.WriteRawValue(Fraction(value), skipInputValidation: true);
        else if (type.IsEnum || type.IsPrimitive) json.WriteNumberValue(Convert.ToInt64(value, CultureInfo.InvariantCulture));
        else if (RecordShape.ItemOf(type) is { } item) WriteList(json, item, (IEnumerable?)value ?? Array.Empty<object>());
        else if (value is null) json.WriteNullValue();
        else WriteRecord(json, type, value);
    }

    static void WriteList(Utf8JsonWriter json, Type item, IEnumerable list)
    {
        json.WriteStartArray();
        foreach (var entry in list) Write(json, item, entry);
        json.WriteEndArray();
    }

    static void WriteRecord(Utf8JsonWriter json, Type type, object record)
    {
        json.WriteStartObject();
        foreach (var field in RecordShape.Of(type).fields)
        {
            json.WritePropertyName(field.key);
            Write(json, field.info.FieldType, field.info.GetValue(record));
        }
        // Keys that the reader didn't know follow the known ones, with their values as raw text,
        // so that numbers keep their spelling.
        if (record is BaseData { later: { } later })
        {
            foreach (var (key, value) in later)
            {
                json.WritePropertyName(key);
                json.WriteRawValue(value.GetRawText(), skipInputValidation: true);
            }
        }
        json.WriteEndObject();
    }

    /// <summary>Whole numbers are written with a fraction, too; NaN and infinity become 0.</summary>
    static string Fraction(object? value)
    {
        var number = value switch
        {
            float f when float.IsFinite(f) => f.ToString("R", CultureInfo.InvariantCulture),
            double d when double.IsFinite(d) => d.ToString("R", CultureInfo.InvariantCulture),
            _ => "0",
        };
        // 3 becomes 3.0, while 1E+20 stays as it is.
        return number.AsSpan().ContainsAny('.', 'E') ? number : number + ".0";
    }
}
