namespace Mirelune.Stage;

public sealed partial class Resources
{
    /// <summary>Whatever lies at a path: a template, an atlas or a text. Null, and an error in the log, when there is none.</summary>
    public object? Any(string path)
    {
        if (Library.Has(path)) return Template(path);
        atlases ??= ReadIndex();
        return atlases.ContainsKey(path[(path.LastIndexOf('/') + 1)..]) ? Atlas(path) : Text(path);
    }
}
