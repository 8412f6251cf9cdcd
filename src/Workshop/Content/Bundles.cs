using System.Text.Json.Nodes;
using Korva.Utilites;
using Mirelune.Stage;

namespace Mirelune.Workshop;

/// <summary>
/// Packs what belongs to each place and guest into a file of its own, as the content host hands them out: its pictures, with their
/// small copies and their part of the index, and its template.
/// </summary>
static class Bundles
{
    static string Pictures => Path.Combine(Repository.Root, "baked", "pictures");

    public static int Run(string[] words)
    {
        if (words is not []) throw new UsageException("bundles takes no arguments.");

        var index = JsonNode.Parse(File.ReadAllText(Path.Combine(Pictures, "index.json")))?["pictures"]?.AsArray() ?? [];
        var folder = Directory.CreateDirectory(MainTableCreatorHelper.GetBundlesPath()).FullName;
        var rows = CSVUtillity.GetCSVArray<CSVDownloadData>(File.ReadAllText(Path.Combine(Repository.Content, "Tables", "Download.csv")));
        for (var i = 0; i < rows.Length; i++)
            foreach (var name in DownloadContentHelper.GetNames(rows[i]))
            {
                var content = Content(name, [.. index.Where(entry => (string?)entry?["atlas"] == name)]);
                // what the first row names comes with the game, so its pictures aren't packed a second time
                Bundle.Write(Path.Combine(folder, name + ".assetbundle"), i == 0 ? content.Take(1) : content);
            }
        return 0;
    }

    /// <summary>The list comes first.</summary>
    static IEnumerable<(string, byte[])> Content(string name, JsonNode?[] entries)
    {
        if (entries.Length == 0) throw new InvalidDataException($"{name} is in the list of downloads, but no picture belongs to it.");
        var pictures = new JsonArray([.. entries.Select(entry => entry?.DeepClone())]);
        yield return (Bundle.Index, System.Text.Encoding.UTF8.GetBytes(new JsonObject { ["pictures"] = pictures }.ToJsonString()));
        foreach (var page in entries.Select(entry => (string?)entry?["page"] ?? "").Distinct())
            foreach (var file in (string[])[page, "half/" + page])
                if (Path.Combine(Pictures, file) is var path && File.Exists(path)) yield return (file, File.ReadAllBytes(path));
        var template = Path.Combine(Repository.Content, "Bundles", name + ".xml");
        if (File.Exists(template)) yield return ($"{Bundle.Templates}Bundles/{name}.xml", File.ReadAllBytes(template));
    }
}
