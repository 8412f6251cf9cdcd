using System.Text.RegularExpressions;

/// <summary>Checks that the templates, parts and pictures that the code names in quotes exist. Otherwise nobody would notice before playing that far.</summary>
public static partial class CodeReview
{
    /// <summary>Calls that name a picture, and the atlas where they look for it.</summary>
    static readonly (string Call, string Atlas)[] pictures =
    [
        (@"(?<![\w.])GetSprite", "AtlasUI/"), (@"wndMgr\.GetSpriteCashe", "AtlasUI/"), ("GetSpriteCompressCashe", "AtlasUICompress/"),
        ("GetSpriteSalonCashe", "AtlasUISalon2/"), (@"Resources\.Picture", ""),
    ];

    [GeneratedRegex("""\b(?:Template|GetResourse(?:<Template>)?)\("([^"{]+)"\)""")]
    private static partial Regex AskedTemplate { get; }

    [GeneratedRegex("""\b(?:Part|GetWidget|Find)(?:<\w+>)?\("([^"{]+)"\)""")]
    private static partial Regex AskedPart { get; }

    [GeneratedRegex("""name="([^"]+)"|\bnew(?: Node)?\("([^"]+)"|\bName = "([^"]+)\x22""")]
    private static partial Regex NamedPart { get; }

    /// <summary>One line for each fault. The pictures must have been baked.</summary>
    public static IEnumerable<string> Complaints()
    {
        var parts = NamedPart.Matches(GameSources.Templates + GameSources.All).Select(static named => string.Concat(named.Groups.Values.Skip(1))).Append("..").ToHashSet();
        foreach (var (path, code) in GameSources.Files)
        {
            foreach (Match asked in AskedTemplate.Matches(code))
                if (!GameSources.IsTemplate(asked.Groups[1].Value)) yield return $"{path}: {asked.Value} asks for a template that isn't there";
            // the code doesn't tell which template has the part, but one of them must
            foreach (Match asked in AskedPart.Matches(code))
                if (Array.Find(asked.Groups[1].Value.Split('/'), name => !parts.Contains(name)) is { } name) yield return $"{path}: {asked.Value} asks for {name}, and no template has such a part";
            foreach (var (call, atlas) in pictures)
                foreach (Match asked in Regex.Matches(code, call + """\("([^"{]+)"\)"""))
                    if (App.Resources.Picture(atlas + asked.Groups[1].Value) is null) yield return $"{path}: there is no picture {atlas}{asked.Groups[1].Value}";
        }
    }
}
