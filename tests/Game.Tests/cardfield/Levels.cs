/// <summary>The levels that the game ships, read once for all tests.</summary>
static class Levels
{
    static readonly Lazy<(string Name, GameWrapData Data)[]> all = new(() =>
    [
        .. Directory.GetFiles(Path.Combine(new Mirelune.Stage.Files(null).Content, "Levels"), "*.json").Order(StringComparer.Ordinal)
            .Select(path => LevelFile.TryRead(path, out var level, out var error) ? (Path.GetFileNameWithoutExtension(path), level) : throw new InvalidDataException($"{path}: {error}")),
    ]);

    public static (string Name, GameWrapData Data)[] All => all.Value;
}
