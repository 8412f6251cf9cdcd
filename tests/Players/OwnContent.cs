/// <summary>Content that a test may change or leave parts out of. It is copied, since on Windows not everybody may make links.</summary>
static class OwnContent
{
    /// <param name="takes">Whether to copy a file, by its path within the content.</param>
    public static string Copy(string folder, Func<string, bool> takes)
    {
        var (from, to) = (new Files(null).Content, Path.Combine(folder, "content"));
        foreach (var part in Directory.GetFiles(from, "*", SearchOption.AllDirectories).Select(file => Path.GetRelativePath(from, file)).Where(takes))
        {
            var copy = Path.Combine(to, part);
            Directory.CreateDirectory(Path.GetDirectoryName(copy) ?? to);
            File.Copy(Path.Combine(from, part), copy);
        }
        return to;
    }
}
