namespace Mirelune.Stage;

/// <summary>Where things lie on the disk.</summary>
public sealed partial class Files
{
    const string ContentName = "To_Resources";

    /// <param name="saveFolder">none = the system's folder for this program's data.</param>
    /// <param name="content">none = beside the program or at the top of the checkout.</param>
    /// <param name="baked">likewise.</param>
    public Files(string? saveFolder, string? content = null, string? baked = null)
    {
        Save = saveFolder ?? Path.Combine(
            Environment.GetFolderPath(Environment.SpecialFolder.LocalApplicationData, Environment.SpecialFolderOption.DoNotVerify), "Mirelune");
        Content = content ?? FindAbove(ContentName);
        Baked = baked ?? FindAbove("baked");
    }

    /// <summary>The player's files. The folder is made when first written to.</summary>
    public string Save { get; }

    /// <summary>Tables, texts, levels, templates: everything the game reads.</summary>
    public string Content { get; }

    /// <summary>Pictures, lettering and sounds, made by the workshop.</summary>
    public string Baked { get; }

    // A shipped program has its content beside it; a developer's lies at the top of the checkout.
    static string FindAbove(string name)
    {
        for (var folder = AppContext.BaseDirectory; folder is not null; folder = Path.GetDirectoryName(folder))
            if (Directory.Exists(Path.Combine(folder, name))) return Path.Combine(folder, name);
        return Path.Combine(AppContext.BaseDirectory, name);
    }
}
