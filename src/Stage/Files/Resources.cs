namespace Mirelune.Stage;

/// <summary>
/// Finds what lies in the content and baked folders, by paths without endings. A missing thing gives nothing and one error line.
/// </summary>
public sealed partial class Resources
{
    /// <summary>The atlas of this path, loaded at the first call: "Windows/Atlas/AtlasUI".</summary>
    public Atlas? Atlas(string path) => LoadAtlas(path);

    /// <summary>A picture by atlas and name in one: "AtlasUI/Coins_M".</summary>
    public Picture? Picture(string path) => FindPicture(path);

    /// <summary>The text of a content file: "Localization/Localization".</summary>
    public string? Text(string path) => ReadText(path);

    /// <summary>The template of this path: "Windows/Prefabs/Loading". Each call of its Create gives a new, deep copy.</summary>
    public Template? Template(string path) => FindTemplate(path);
}
