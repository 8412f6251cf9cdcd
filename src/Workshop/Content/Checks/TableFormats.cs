/*
 * Checks the form of the tables: each must be known to the game, have rows, and have columns and
 * cells that fit the fields of its record type. Check goes through the tables that exist and
 * strikes each off the list of expected ones, so what is left at the end is missing. CheckText
 * looks at the raw text, CheckCells at the parsed cells, with Misfit judging each one.
 */
using System.Globalization;
using System.Reflection;
using Korva.Utilites;

namespace Mirelune.Workshop;

/// <summary>Every cell must fit the field that it fills, since the game would only log it and go on without.</summary>
static class TableFormats
{
    const string Unread = "Tables/Stage/_LevelsType"; // a list for people who lay out levels

    public static void Check(Faults faults)
    {
        var types = Tables.All.ToDictionary(table => table.path, table => table.type);
        foreach (var table in TableFile.All)
        {
            if (table.Path == Unread) continue;

            CheckText(table, faults);
            if (table.Rows.Length == 0) faults.Add(table.Path, "the table is empty");
            // Remove both looks up the type and strikes the table off. The StoreGS tables aren't
            // looked for by their full path: their prefix is enough, and they share one type.
            if (types.Remove(table.Path, out var type)) CheckCells(table, type, faults);
            else if (table.Path.StartsWith("Tables/Store/StoreGS")) CheckCells(table, typeof(CSVStoreData), faults);
            else faults.Add(table.Path, "no part of the game reads this table");
        }
        foreach (var path in types.Keys) faults.Add(path, "the table is missing");
    }

    /// <summary>The tables' reader takes two quotes in a row for one, and the cells behind them for text.</summary>
    public static void CheckText(TableFile table, Faults faults)
    {
        var lines = table.Text.Split('\n');
        for (var i = 0; i < lines.Length; i++)
            if (lines[i].Contains("\"\"")) faults.Add(table.Path, i + 1, "", "two quotes in a row are forbidden: leave an empty cell empty, and write “ ” inside a text");
    }

    public static void CheckCells(TableFile table, Type type, Faults faults)
    {
        const BindingFlags any = BindingFlags.Instance | BindingFlags.Public | BindingFlags.NonPublic;
        // Columns find their fields whatever the case, so a record can't have two fields that
        // differ only in case: ToDictionary would throw.
        var fields = type.GetFields(any).ToDictionary(field => field.Name, StringComparer.OrdinalIgnoreCase);
        foreach (var column in table.Header)
        {
            if (!fields.TryGetValue(column, out var field)) faults.Add(table.Path, 1, column, $"{type.Name} has no such column");
            else table.Each(column, faults, cell => Misfit(field.FieldType, cell));
        }
        for (var row = 0; row < table.Rows.Length; row++)
            if (table.Rows[row].Length != table.Header.Length) faults.Add(table.Path, row + 2, "", $"{table.Rows[row].Length} cells under {table.Header.Length} columns");
    }

    static string? Misfit(Type type, string cell)
    {
        // Enum cells must be written as names, in the same case; a number is refused.
        if (type.IsEnum) return Enum.GetNames(type).Contains(cell) ? null : $"\"{cell}\" doesn't fit {type.Name}";

        // A type that isn't listed here fits no cell, so a record with a field of a new type needs
        // a line of its own. An empty cell fits only a string, and "1.5" doesn't fit an int.
        var fits = type == typeof(string)
            || type == typeof(int) && int.TryParse(cell, NumberStyles.Integer, GameCulture.Numbers, out _)
            || type == typeof(double) && double.TryParse(cell, NumberStyles.Float, GameCulture.Numbers, out _)
            || type == typeof(bool) && cell is "true" or "false" or "0" or "1";
        return fits ? null : $"\"{cell}\" doesn't fit {type.Name}";
    }
}
