using System.Buffers.Binary;
using System.Diagnostics;
using SkiaSharp;

namespace Mirelune.Workshop;

/// <summary>A virtual screen with a window manager, a mouse and a keyboard. Programs are started, seen and used here as on any desktop.</summary>
sealed class VirtualDesk : IDisposable
{
    const int Width = 1600, Height = 1100;

    readonly string folder = Directory.CreateTempSubdirectory("desk-").FullName;
    readonly Process screen, manager;
    readonly string display;

    public VirtualDesk()
    {
        screen = Start("Xvfb", ["-displayfd", "1", "-screen", "0", $"{Width}x{Height}x24", "-fbdir", folder, "-nolisten", "tcp"]);
        display = ":" + screen.StandardOutput.ReadLine();
        manager = Start("openbox", []);
        screen.BeginErrorReadLine();
        manager.BeginErrorReadLine();
    }

    /// <param name="folder">The program's working directory.</param>
    public Process Start(string program, IEnumerable<string> words, string? folder = null, params (string Name, string Value)[] settings)
    {
        var start = new ProcessStartInfo(program, words) { RedirectStandardInput = true, RedirectStandardOutput = true, RedirectStandardError = true, WorkingDirectory = folder ?? "" };
        start.Environment["DISPLAY"] = display;
        start.Environment.Remove("WAYLAND_DISPLAY"); // nothing appears on the developer's own screen
        foreach (var (name, value) in settings) start.Environment[name] = value;
        return Process.Start(start) ?? throw new InvalidOperationException($"{program} doesn't start.");
    }

    /// <summary>The window of this title; none while it isn't shown.</summary>
    public string? Find(string title) => Do("search", "--onlyvisible", "--name", $"^{title}$").Split('\n')[0] is { Length: > 0 } window ? window : null;

    /// <summary>The window's inside, from the upper left of the screen.</summary>
    public SKRectI PlaceOf(string window)
    {
        var size = Numbers(Do("getwindowgeometry", "--shell", window));
        var corner = Numbers(Do("mousemove", "--window", window, "0", "0", "getmouselocation", "--shell"));
        return SKRectI.Create(corner.GetValueOrDefault("X"), corner.GetValueOrDefault("Y"), size.GetValueOrDefault("WIDTH"), size.GetValueOrDefault("HEIGHT"));
    }

    /// <summary>Clicks there, and takes the mouse away, as what lies under it may look different.</summary>
    public void Click(int x, int y) =>
        Do("mousemove", $"{x}", $"{y}", "sleep", "0.1", "mousedown", "1", "sleep", "0.07", "mouseup", "1", "sleep", "0.1", "mousemove", "0", $"{Height}");

    /// <summary>Runs the tool for mouse, keys and windows: "windowsize", "windowminimize" …</summary>
    public string Do(params string[] words)
    {
        using var tool = Start("xdotool", words);
        var said = tool.StandardOutput.ReadToEnd();
        tool.WaitForExit();
        return said.Trim();
    }

    /// <summary>What this part of the screen shows now. The screen keeps its pixels in a file, behind a header of big-endian numbers.</summary>
    public SKBitmap See(SKRectI part)
    {
        const int headerSize = 0, bytesInRow = 12, colours = 19, colourSize = 12;
        part.Intersect(SKRectI.Create(Width, Height));
        var file = File.ReadAllBytes(Path.Combine(folder, "Xvfb_screen0"));
        int Number(int place) => BinaryPrimitives.ReadInt32BigEndian(file.AsSpan(place * sizeof(int)));
        var picture = new SKBitmap(new SKImageInfo(part.Width, part.Height, SKColorType.Bgra8888, SKAlphaType.Opaque));
        for (var y = 0; y < part.Height; y++)
        {
            var row = Number(headerSize) + Number(colours) * colourSize + (part.Top + y) * Number(bytesInRow) + part.Left * sizeof(int);
            file.AsSpan(row, part.Width * sizeof(int)).CopyTo(picture.GetPixelSpan()[(y * picture.RowBytes)..]);
        }
        return picture;
    }

    public void Photograph(string file)
    {
        using var picture = See(SKRectI.Create(Width, Height));
        using var to = File.Create(file);
        picture.Encode(to, SKEncodedImageFormat.Png, 100);
    }

    public void Dispose()
    {
        foreach (var process in (Process[])[manager, screen])
        {
            process.Kill();
            process.WaitForExit();
            process.Dispose();
        }
        Directory.Delete(folder, recursive: true);
    }

    static Dictionary<string, int> Numbers(string lines) =>
        lines.Split('\n').Select(static line => line.Split('='))
            .Where(static words => words.Length == 2 && int.TryParse(words[1], out _))
            .ToDictionary(static words => words[0], static words => int.Parse(words[1]));
}
