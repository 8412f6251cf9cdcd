using System.Text;

namespace Korva.Utilites;

/// <summary>Takes single tables out of the main table.</summary>
public static class MainTableUtillity // sic
{
    public static CSVMain[] GetMainTable(string path) => CSVUtillity.GetCSVArray<CSVMain>(FileUtility.ReadAllStrFromFile(path));

    public static T[] GetDataFomCSVMain<T>(string path, CSVMain[] a) where T : new() => // sic
        CSVUtillity.GetCSVArray<T>(GetCSVStringFromMain(path, a));

    /// <summary>Empty text, which reads as a table without rows, when the table is missing or damaged.</summary>
    public static string GetCSVStringFromMain(string path, CSVMain[] a)
    {
        var row = Array.Find(a, row => row.path == path);
        if (row is null)
        {
            App.Log.Error($"can't find csv data in Main Table for [{path}]");
            return "";
        }

        try
        {
            return Encoding.UTF8.GetString(Convert.FromBase64String(row.data)).TrimStart('\uFEFF'); // some editors begin a file with it
        }
        catch (FormatException failure)
        {
            // the game server may send the main table, so its content is not ours to trust
            App.Log.Error($"can't read csv data in Main Table for [{path}]: {failure.Message}");
            return "";
        }
    }

    public static int GetConstVal(CSVConstData[] constData, ConstType type)
    {
        foreach (var row in constData) // some are asked for in every frame, so nothing is allocated here
            if (row.id == type) return row.amount;

        App.Log.Error($"can't find csv const value={type}, table={constData.Length}");
        return 0;
    }
}
