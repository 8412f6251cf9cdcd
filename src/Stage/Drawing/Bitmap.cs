using System.Runtime.InteropServices;

namespace Mirelune.Stage;

/// <summary>
/// Pixels in memory: blue, green, red, alpha, a byte each, colours multiplied by their alpha. Around them lies a margin of one
/// pixel that repeats the edge, so that blending neighbours needs no test at the border.
/// </summary>
sealed unsafe class Bitmap : IDisposable
{
    const int MapsFrom = -3; // pieces of so many bytes go back to the system as soon as they are freed

    static ulong names;

    uint* memory;

    static Bitmap()
    {
        if (!OperatingSystem.IsLinux()) return;
        // glibc keeps freed memory, the more the larger the pieces are: some 40 MB of pages that are no longer shown.
        try { SetAllocator(MapsFrom, 1 << 20); }
        catch (EntryPointNotFoundException) { } // a C library without this setting
    }

    public Bitmap(int width, int height)
    {
        (Width, Height, Stride) = (Math.Max(width, 1), Math.Max(height, 1), Math.Max(width, 1) + 2);
        memory = (uint*)NativeMemory.AllocZeroed((nuint)(Stride * (Height + 2)), sizeof(uint));
        Pixels = memory + Stride + 1;
        Bytes = (long)Stride * (Height + 2) * sizeof(uint);
        GC.AddMemoryPressure(Bytes);
    }

    ~Bitmap() => Free();

    public int Width { get; }

    public int Height { get; }

    /// <summary>From one row to the next, in pixels.</summary>
    public int Stride { get; }

    public uint* Pixels { get; private set; }

    public long Bytes { get; }

    /// <summary>Identifies the pixels: a new number whenever they have changed.</summary>
    public ulong Name { get; set; } = NewName();

    /// <summary>The same for small parts of a picture that is drawn on, see <see cref="SoftPainter"/>.</summary>
    public ulong[] Tiles { get; set; } = [];

    public static ulong NewName() => Interlocked.Increment(ref names);

    public Span<uint> Row(int y) => new(Pixels + (long)y * Stride, Width);

    /// <summary>Repeats the edge pixels in the margin; to be called after the pixels have changed.</summary>
    public void CloseEdges() => CloseEdges(0, Height);

    /// <summary>The same when only some rows have.</summary>
    public void CloseEdges(int top, int bottom)
    {
        for (var y = top; y < bottom; y++)
        {
            var row = Pixels + (long)y * Stride;
            (row[-1], row[Width]) = (row[0], row[Width - 1]);
        }
        if (top == 0) new Span<uint>(Pixels - 1, Stride).CopyTo(new(Pixels - 1 - Stride, Stride));
        if (bottom == Height) new Span<uint>(Pixels - 1 + (long)(Height - 1) * Stride, Stride).CopyTo(new(Pixels - 1 + (long)Height * Stride, Stride));
    }

    public void Dispose()
    {
        Free();
        GC.SuppressFinalize(this);
    }

    [DllImport("libc", EntryPoint = "mallopt")]
    static extern int SetAllocator(int option, int value);

    void Free()
    {
        if (memory is null) return;
        NativeMemory.Free(memory);
        GC.RemoveMemoryPressure(Bytes);
        memory = Pixels = null;
    }
}
