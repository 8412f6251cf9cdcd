using System.Text.RegularExpressions;

/// <summary>The game's code and templates as text, for checks that look whether something is used anywhere.</summary>
public static partial class GameSources
{
    static readonly Lazy<Dictionary<string, string>> files = new(static () =>
        Read("../src/CardField", "*.cs").Concat(Read("../src/Game", "*.cs")).ToDictionary(static file => file.Path, static file => Samples.Replace(file.Text, "")));
    static readonly Lazy<string> all = new(static () => string.Join('\n', files.Value.Values));
    static readonly Lazy<ILookup<string, string>> types = new(static () => files.Value.Values
        .SelectMany(static text => Types.Matches(text).Select(named => (Name: named.Groups[1].Value, text))).Distinct().ToLookup(static type => type.Name, static type => type.text));
    static readonly Lazy<string> templates = new(static () => string.Join('\n', Read("", "*.xml").Select(static file => file.Text)));

    /// <summary>The code by path, with that of the rules, such as "src/Game/core/Managers.cs". Samples for the gallery are left out: they show things and use none.</summary>
    public static IReadOnlyDictionary<string, string> Files => files.Value;

    public static string All => all.Value;

    /// <summary>The files of a class.</summary>
    public static IEnumerable<string> Of(string type) => types.Value[type];

    public static string Templates => templates.Value;

    public static bool IsTemplate(string path) => File.Exists(Path.Combine(App.Files.Content, path + ".xml"));

    // up to the empty line after the method
    [GeneratedRegex(@"^ +\[Sample\(.*?(?=^\s*$|^\})", RegexOptions.Singleline | RegexOptions.Multiline)]
    private static partial Regex Samples { get; }

    [GeneratedRegex(@"\bclass (\w+)")]
    private static partial Regex Types { get; }

    static IEnumerable<(string Path, string Text)> Read(string folder, string kind)
    {
        var root = Path.GetFullPath(Path.Combine(App.Files.Content, ".."));
        return Directory.EnumerateFiles(Path.Combine(App.Files.Content, folder), kind, SearchOption.AllDirectories)
            .Select(file => (Path.GetRelativePath(root, Path.GetFullPath(file)).Replace('\\', '/'), File.ReadAllText(file)));
    }
}
