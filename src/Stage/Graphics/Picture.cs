namespace Mirelune.Stage;

/// <summary>A named picture of an atlas: what sprites and images show. Sizes are in canvas units, whatever the pixels.</summary>
public sealed class Picture
{
    public required string Name { get; init; }

    public required Vector2 Size { get; init; }

    /// <summary>The point that is placed, as a share of the size from the lower left.</summary>
    public Vector2 Pivot { get; init; } = new(.5f);

    /// <summary>The edges that keep their size when an image stretches: left, bottom, right, top; zero = it stretches whole.</summary>
    public Vector4 Border { get; init; }

    /// <summary>The page of the atlas and the place on it, set by whoever loads the atlas.</summary>
    internal Page? Page { get; set; }

    /// <summary>Left, upper, right and lower edge on the page, each 0 to 1.</summary>
    internal Vector4 Place { get; set; }
}

/// <summary>A group of pictures that are loaded together.</summary>
public abstract class Atlas
{
    public required string Name { get; init; }

    /// <summary>The picture of this name, or nothing.</summary>
    public abstract Picture? Find(string name);

    public abstract IEnumerable<Picture> All { get; }
}

/// <summary>A large picture in the graphics card's memory that holds many small ones.</summary>
sealed partial class Page;
