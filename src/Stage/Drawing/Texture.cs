namespace Mirelune.Stage;

/// <summary>A picture that a painter can draw from. Made by <see cref="Painter"/>, for that painter alone.</summary>
sealed class Texture(Painter painter, int width, int height) : IDisposable
{
    public Painter Painter => painter;

    public int Width => width;

    public int Height => height;

    /// <summary>The pixels in memory: always with the painter that works there, else only for sheets.</summary>
    public Bitmap? Bitmap { get; set; }

    /// <summary>The graphics card's name for it.</summary>
    public nint Handle { get; set; }

    public bool IsDisposed { get; private set; }

    /// <summary>The part of a sheet that was written to and not sent yet.</summary>
    public PixelArea Changed { get; private set; }

    /// <summary>
    /// Tells which part of a sheet's <see cref="Bitmap"/> has new pixels. They are sent once, right before something is drawn
    /// from it. Pixels that are in use in this frame must stay as they are.
    /// </summary>
    public void MarkChanged(in PixelArea part) => Changed = Changed.IsEmpty ? part : Changed.Around(part);

    public void MarkSent() => Changed = default;

    public void Dispose()
    {
        if (IsDisposed) return;
        IsDisposed = true;
        painter.Free(this);
        Bitmap?.Dispose();
    }
}

/// <summary>Whole pixels of a picture, from the upper left; right and lower edge are outside.</summary>
readonly record struct PixelArea(int Left, int Top, int Right, int Bottom)
{
    public bool IsEmpty => Right <= Left || Bottom <= Top;

    public int Width => Right - Left;

    public int Height => Bottom - Top;

    public PixelArea Within(in PixelArea o) =>
        new(Math.Max(Left, o.Left), Math.Max(Top, o.Top), Math.Min(Right, o.Right), Math.Min(Bottom, o.Bottom));

    public PixelArea Around(in PixelArea o) =>
        new(Math.Min(Left, o.Left), Math.Min(Top, o.Top), Math.Max(Right, o.Right), Math.Max(Bottom, o.Bottom));
}
