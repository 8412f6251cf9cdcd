namespace Mirelune.Stage;

/// <summary>Reads a file out of the package that brings the typeface.</summary>
static class FontPackage
{
    // The resource begins with a list of names, places and lengths; the files follow it.
    public static byte[] Read(string path)
    {
        using var stream = typeof(Avalonia.AppBuilderExtension).Assembly.GetManifestResourceStream("!AvaloniaResources")
            ?? throw new FileNotFoundException(path);
        using var reader = new BinaryReader(stream);
        var first = reader.ReadInt32() + sizeof(int);
        _ = reader.ReadInt32();
        for (var left = reader.ReadInt32(); left > 0; left--)
        {
            var (name, at, length) = (reader.ReadString(), reader.ReadInt32(), reader.ReadInt32());
            if (name != path) continue;
            stream.Position = first + at;
            return reader.ReadBytes(length);
        }
        throw new FileNotFoundException(path);
    }
}
