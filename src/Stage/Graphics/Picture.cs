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

    internal Atlas? Atlas { get; init; }

    /// <summary>The picture beside it with this ending: "_Down" and "_Off" show a button's other states.</summary>
    public Picture? Variant(string ending) => Atlas?.Find(Name + ending);

    /// <summary>The same picture without its atlas: only its own pixels are in memory while it is shown.</summary>
    public Picture Alone() => Page?.Cut(this) ?? this;

    /// <summary>Where its pixels are; none for a picture without any.</summary>
    internal Page? Page { get; init; }

    /// <summary>Left, upper, right and lower edge on the page in shares of its size, the clear rim included. Set when the page is loaded.</summary>
    internal Vector4 Place { get; set; }

    /// <summary>The same without the rim.</summary>
    internal Vector4 Inner { get; set; }

    /// <summary>The width of the clear rim that is drawn along, in canvas units: it smooths the edges of turned pictures.</summary>
    internal float Rim { get; set; }

    /// <summary>The picture with its rim round the point that is placed.</summary>
    internal Area Outer { get; set; }
}

/// <summary>A group of pictures that are loaded together.</summary>
public abstract class Atlas
{
    public required string Name { get; init; }

    /// <summary>The picture of this name, or nothing.</summary>
    public abstract Picture? Find(string name);

    public abstract IEnumerable<Picture> All { get; }
}
