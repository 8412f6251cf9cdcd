using System.Reflection;
using System.Text;

namespace Korva.Utilites; // sic

/// <summary>
/// Reads and writes every table of the game. The first row names the fields of the row record; a cell that can't be
/// converted is logged and leaves its field alone, so no single cell ever stops a table.
/// </summary>
public static partial class CSVUtillity
{
    const BindingFlags AnyField = BindingFlags.Instance | BindingFlags.Public | BindingFlags.NonPublic;

    /// <param name="complain">Is told what is wrong, in place of the log, and also which rows end before their last number. The header is row 1.</param>
    public static T[] GetCSVArray<T>(string text, Action<string>? complain = null) where T : new()
    {
        var rows = Parse(text);
        if (rows.Length < 2) return [];

        var fields = CollectFieldInfo(rows[0], new T());
        var result = new T[rows.Length - 1];
        for (var j = 1; j < rows.Length; j++)
        {
            object record = new T(); // boxed, so that structures can be filled too
            var row = rows[j];
            for (var k = 0; k < row.Length; k++)
                if (fields.TryGetValue(k, out var field) && field is not null && TryFill(field, record, row[k]) is { } fault)
                {
                    if (complain is null) App.Log.Error(fault);
                    else complain($"row {j + 1}: {fault}");
                }
            if (complain is not null && fields.Any(column => column.Key >= row.Length && column.Value?.FieldType == typeof(int))) complain($"row {j + 1} ends early");
            result[j - 1] = (T)record;
        }
        return result;
    }

    /// <summary>Column index → field, or nothing where the header names no field. Unnamed columns have no entry.</summary>
    public static Dictionary<int, FieldInfo?> CollectFieldInfo(string[] header, object record)
    {
        var map = new Dictionary<int, FieldInfo?>();
        var fields = record.GetType().GetFields(AnyField);
        for (var k = 0; k < header.Length; k++)
        {
            if (header[k].Length == 0) continue;
            map[k] = Array.Find(fields, field => field.Name.Equals(header[k], StringComparison.OrdinalIgnoreCase));
        }
        return map;
    }

    public static void SetFieldValue(FieldInfo field, object record, string cell)
    {
        if (TryFill(field, record, cell) is { } fault) App.Log.Error(fault);
    }

    /// <returns>What is wrong with the cell.</returns>
    static string? TryFill(FieldInfo field, object record, string cell)
    {
        if (cell.Length == 0) return null;
        try
        {
            var type = field.FieldType;
            if (type.IsEnum) return TryFillEnum(field, record, cell);
            if (type == typeof(Vector3)) field.SetValue(record, ObjectToVector3(cell));
            else if (type == typeof(bool)) field.SetValue(record, ObjectToBool(cell));
            else field.SetValue(record, Convert.ChangeType(cell, type, GameCulture.Numbers));
            return null;
        }
        catch (Exception failure) when (failure is FormatException or OverflowException or InvalidCastException)
        {
            return $"can't get csv data from {field.Name} msg={failure.Message}, val={cell}";
        }
    }

    /// <summary>
    /// Writes records in the same dialect. Quotes inside a text are not doubled, so a text that holds one does not read
    /// back.
    /// </summary>
    public static string GetFileCSVString<T>(T[] records)
    {
        var fields = Array.FindAll(typeof(T).GetFields(AnyField), field => !field.Name.StartsWith('<'));
        Array.Sort(fields, (a, b) => a.MetadataToken.CompareTo(b.MetadataToken)); // as declared

        var text = new StringBuilder().AppendJoin(',', fields.Select(field => field.Name)).Append("\r\n");
        for (var i = 0; i < records.Length; i++)
        {
            if (i > 0) text.Append("\r\n");
            text.AppendJoin(',', fields.Select(field => ToCell(field.GetValue(records[i]))));
        }
        return text.ToString();
    }

    static string? TryFillEnum(FieldInfo field, object record, string cell)
    {
        var type = field.FieldType;
        if (Array.IndexOf(Enum.GetNames(type), cell) >= 0)
        {
            field.SetValue(record, Enum.Parse(type, cell));
            return null;
        }

        var values = Enum.GetValues(type);
        if (values.Length > 0) field.SetValue(record, values.GetValue(0));
        return $"enum value out of bone val={cell}, enum={type.FullName}, arr length={values.Length}";
    }

    /// <summary>An empty text must not be written as two quotes: they would read as one quote and swallow the next cells.</summary>
    static string ToCell(object? value) => value switch
    {
        null or "" => "",
        string text => $"\"{text}\"",
        Vector3 place => string.Create(GameCulture.Numbers, $"({place.X} {place.Y} {place.Z})"), // a comma would end the cell
        _ => string.Format(GameCulture.Numbers, "{0}", value),
    };
}
