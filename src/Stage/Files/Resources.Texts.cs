namespace Mirelune.Stage;

public sealed partial class Resources
{
    // Names come from tables that a server may replace, so they must not lead out of the content folder.
    static string? ReadText(string path)
    {
        var stem = Path.Combine(App.Files.Content, path);
        if (!Path.IsPathRooted(path) && !path.Contains("..", StringComparison.Ordinal))
            foreach (var ending in (ReadOnlySpan<string>)[".csv", ".json", ".txt", ""])
                if (File.Exists(stem + ending)) return File.ReadAllText(stem + ending);
        App.Log.Error($"No content at \"{path}\".");
        return null;
    }
}
