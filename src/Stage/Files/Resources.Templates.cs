namespace Mirelune.Stage;

public sealed partial class Resources
{
    readonly Dictionary<string, Template?> templates = [];
    TemplateFile? styles;

    /// <summary>What all templates share, read once.</summary>
    internal TemplateFile Styles => styles is null || App.Options.Developing && styles.IsOutdated ? styles = TemplateFile.Read(Stage.Template.StylesPath) : styles;

    // While developing, a window that opens again follows the changes in its file.
    Template? FindTemplate(string path)
    {
        if (templates.TryGetValue(path, out var known) && !(App.Options.Developing && known is null or { IsOutdated: true })) return known;
        return templates[path] = Mirelune.Stage.Template.Read(path);
    }
}
