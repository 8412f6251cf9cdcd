using System.Text.RegularExpressions;

namespace Mirelune.Workshop;

/// <summary>Newcomers read docs/house.md first, so the paths and names in it must exist.</summary>
static partial class Docs
{
    const string Page = "docs/house.md";

    public static void Check(Faults faults)
    {
        var game = string.Join('\n', new[] { "src/CardField", "src/Game" }
            .SelectMany(static folder => Directory.EnumerateFiles(Path.Combine(Repository.Root, folder), "*.cs", SearchOption.AllDirectories)).Select(File.ReadAllText));
        foreach (Match quoted in Quoted().Matches(File.ReadAllText(Path.Combine(Repository.Root, Page))))
            if (quoted.Groups[1].Value is var name && !IsPath(name) && !game.Contains(name.Trim('…'))) faults.Add(Page, $"there is no {name}");
    }

    static bool IsPath(string name) => Path.Exists(Path.Combine(Repository.Root, name)) || Path.Exists(Path.Combine(Repository.Root, "src", name));

    /// <summary>One word in backticks, without what a call takes; commands and lines of templates have several.</summary>
    [GeneratedRegex("`([^` <(]+)[^` ]*`")]
    private static partial Regex Quoted();
}
