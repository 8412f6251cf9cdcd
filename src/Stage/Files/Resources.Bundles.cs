using System.Text.Json;

namespace Mirelune.Stage;

public sealed partial class Resources
{
    readonly Dictionary<string, byte[]> arrived = [];

    /// <summary>Makes the content of a bundle known. It goes before what the program came with.</summary>
    public void Add(Bundle bundle)
    {
        atlases ??= ReadIndex();
        try
        {
            if (bundle.Read(Bundle.Index) is { } index) AddPictures(atlases, index, bundle);
        }
        catch (Exception e) when (e is JsonException or KeyNotFoundException or InvalidOperationException)
        {
            App.Log.Error($"The pictures of a bundle are not listed as they should be: {e.Message}");
        }
        styles = null;
        foreach (var name in bundle.Names)
        {
            if (!name.StartsWith(Bundle.Templates) || Path.GetExtension(name) != ".xml" || bundle.Read(name) is not { } bytes) continue;
            var path = name[Bundle.Templates.Length..^".xml".Length];
            arrived[path] = bytes;
            templates.Remove(path);
        }
    }

    /// <summary>A template that came in a bundle.</summary>
    internal byte[]? Arrived(string path) => arrived.GetValueOrDefault(path);
}
