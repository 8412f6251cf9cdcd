namespace Mirelune.Stage;

public sealed partial class Resources
{

    static string? ReadText(string path)
    {
        var stem = Path.Combine(App.Files.Content, path);
        foreach (var ending in (ReadOnlySpan<string>)[".csv", ".json", ".txt", ""])
            if (File.Exists(stem + ending)) return File.ReadAllText(stem + ending);
        App.Log.Error($"No content at \"{path}\".");
        return null;
    }
}
