using System.IO.Compression;

namespace Mirelune.Stage;

/// <summary>
/// Content that came after the program, in one file: pictures with their index, and templates. It is data alone; nothing in it is run,
/// and templates name only behaviours that the program knows.
/// </summary>
public sealed class Bundle
{
    /// <summary>The pictures, written as in the index of the baked ones.</summary>
    public const string Index = "index.json";

    /// <summary>Templates lie in this folder, under the paths that the game asks for.</summary>
    public const string Templates = "templates/";

    readonly string file;

    Bundle(string file, string[] names) => (this.file, Names) = (file, names);

    public IReadOnlyList<string> Names { get; }

    /// <summary>Null, and an error in the log, when there is no readable bundle.</summary>
    public static Bundle? Open(string file)
    {
        try
        {
            using var zip = ZipFile.OpenRead(file);
            return new(file, [.. zip.Entries.Select(static entry => entry.FullName)]);
        }
        catch (Exception e) when (e is IOException or InvalidDataException or UnauthorizedAccessException)
        {
            App.Log.Error($"The bundle {file} can't be read: {e.Message}");
            return null;
        }
    }

    /// <summary>Null when the name is missing. Any thread may call it.</summary>
    public byte[]? Read(string name)
    {
        try
        {
            using var zip = ZipFile.OpenRead(file);
            if (zip.GetEntry(name) is not { } entry) return null;
            using var from = entry.Open();
            using var to = new MemoryStream((int)Math.Min(entry.Length, 1 << 24));
            from.CopyTo(to);
            return to.ToArray();
        }
        catch (Exception e) when (e is IOException or InvalidDataException or UnauthorizedAccessException)
        {
            App.Log.Error($"{name} in the bundle {file} can't be read: {e.Message}");
            return null;
        }
    }

    /// <summary>Writes one. The same content always gives the same file.</summary>
    public static void Write(string file, IEnumerable<(string Name, byte[] Bytes)> content)
    {
        using var zip = new ZipArchive(File.Create(file), ZipArchiveMode.Create);
        foreach (var (name, bytes) in content)
        {
            // pictures are packed already
            var entry = zip.CreateEntry(name, CompressionLevel.NoCompression);
            entry.LastWriteTime = new(1980, 1, 1, 0, 0, 0, TimeSpan.Zero);
            using var to = entry.Open();
            to.Write(bytes);
        }
    }
}
