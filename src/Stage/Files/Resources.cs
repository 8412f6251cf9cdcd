namespace Mirelune.Stage;

/// <summary>
/// Finds what lies in the content and baked folders, by paths without endings. What is missing gives null, and one error in the log.
/// </summary>
public sealed partial class Resources
{
    /// <summary>The atlas of this path, loaded at the first call: "Windows/Atlas/AtlasUI".</summary>
    public Atlas? Atlas(string path) => LoadAtlas(path);

    /// <summary>A picture by atlas and name in one: "AtlasUI/Coins_M".</summary>
    public Picture? Picture(string path) => FindPicture(path);

    /// <summary>The same for a template, which is named when there is no such picture.</summary>
    internal Picture? Picture(in Entry asked) => FindPicture(asked.Text, asked);

    /// <summary>Begins to load the pixels of an atlas that is about to be seen. Without it the first frame that shows it waits for them.</summary>
    public void Prepare(string atlas)
    {
        if (!AreFramesSeen) return;
        if (FindAtlas(atlas) is { } found)
            foreach (var picture in found.All) picture.Page?.Prepare();
    }

    /// <summary>The same for all that stands below a node, hidden parts included.</summary>
    public void Prepare(Node tree)
    {
        if (!AreFramesSeen) return;
        foreach (var graphic in tree.All<Graphic>()) graphic.Shown?.Page?.Prepare();
    }

    /// <summary>Begins to load everything below a node, hidden parts included, as they will soon be seen as well.</summary>
    /// <returns>Whether all that is visible now is here, so that no frame has to wait for it.</returns>
    public bool PrepareToShow(Node tree)
    {
        if (!Pages.AreWatched) return true;
        Prepare(tree);
        var ready = true;
        foreach (var graphic in tree.All<Graphic>(inactive: false)) ready &= graphic.Shown?.Page?.IsHere ?? true;
        return ready;
    }

    /// <summary>A run that draws no frames needs no pixels: a single shot of it loads its own.</summary>
    bool AreFramesSeen => Pages.AreWatched || !App.Options.Headless;

    /// <summary>The text of a content file: "Localization/Localization".</summary>
    public string? Text(string path) => ReadText(path);

    /// <summary>The template of this path: "Windows/Prefabs/Loading". Each call of its Create gives a new, deep copy.</summary>
    public Template? Template(string path) => FindTemplate(path);
}
