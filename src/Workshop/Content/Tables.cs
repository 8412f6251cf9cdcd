using System.Text;
using Korva.Utilites;
using Mirelune.Stage;

namespace Mirelune.Workshop;

/// <summary>The game reads all tables from one file, which the build packs; nobody edits it.</summary>
static class Tables
{
    public static int Run(string[] words)
    {
        if (words is ["unpack", var folder]) Unpack(folder);
        else if (words is []) new MainTableCreatorHelper().CreateMainTable();
        else throw new UsageException($"tables doesn't know '{string.Join(' ', words)}'.");
        return 0;
    }

    static void Unpack(string folder)
    {
        var main = MainTableUtillity.GetMainTable(new MainTableCreatorHelper().GetMainTablePath());
        foreach (var table in main)
        {
            var file = Path.Combine(folder, table.path + ".csv");
            Directory.CreateDirectory(Path.GetDirectoryName(file) ?? folder);
            File.WriteAllText(file, Encoding.UTF8.GetString(Convert.FromBase64String(table.data)));
        }
        App.Log.Trace($"{main.Length} tables");
    }
}
