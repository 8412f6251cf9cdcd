namespace Mirelune.Workshop;

/// <summary>Where the sources, the content and everything baked lie.</summary>
static class Repository
{
    /// <summary>The folder of the solution, found upwards from the program.</summary>
    public static readonly string Root = Find(AppContext.BaseDirectory);

    public static readonly string Content = Path.Combine(Root, "To_Resources");

    static string Find(string? folder)
    {
        for (; folder is not null; folder = Path.GetDirectoryName(folder))
            if (File.Exists(Path.Combine(folder, "Mirelune.slnx"))) return folder;
        throw new DirectoryNotFoundException("The workshop must lie in the folder of Mirelune.slnx.");
    }
}
