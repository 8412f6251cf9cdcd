namespace Mirelune.Workshop.Levels;

/// <summary>A named layout.</summary>
public sealed record Picture(string Name, Action<Sketch> Draw);
