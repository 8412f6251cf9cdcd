namespace Mirelune.Art;

/// <summary>The tables and scores that come with the code.</summary>
static class Source
{
    public static Stream Open(string name) =>
        typeof(Source).Assembly.GetManifestResourceStream(name) ?? throw new FileNotFoundException($"There is no '{name}' among the sources.");
}
