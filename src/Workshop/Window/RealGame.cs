using System.Diagnostics;
using System.Runtime.InteropServices;
using SkiaSharp;

namespace Mirelune.Workshop;

/// <summary>The program that players start, in its window on a virtual desktop. It is judged only by what can be seen and heard.</summary>
sealed class RealGame : IDisposable
{
    const string Title = "Mirelune";
    const float Silence = .01f; // as a share of the loudest that can be

    /// <summary>All that it may write on a virtual desktop.</summary>
    static readonly string[] expected = ["no graphics card", "SDL disk i/o audio driver", "Writing to file"];

    static readonly TimeSpan patience = TimeSpan.FromMinutes(2);

    readonly VirtualDesk desk;
    readonly Process process;
    readonly string folder, sound;
    readonly List<string> complaints = [];
    string window = "";
    SKRectI inside;

    /// <param name="folder">Takes the player's files, what is heard, and after a fault what was seen last.</param>
    public RealGame(VirtualDesk desk, string folder, string[] command)
    {
        (this.desk, this.folder, sound) = (desk, folder, Path.Combine(folder, "sound.raw"));
        File.Delete(sound);
        process = desk.Start(command[0], command[1..], Directory.CreateDirectory(Path.Combine(folder, "nowhere")).FullName,
            ("MSBUILDDISABLENODEREUSE", "1"), ("XDG_DATA_HOME", folder), ("XDG_RUNTIME_DIR", folder), ("LANG", "en_US.UTF-8"), ("SDL_AUDIO_DRIVER", "disk"), ("SDL_AUDIO_DISK_OUTPUT_FILE", sound));
        process.ErrorDataReceived += (_, line) =>
        {
            if (line.Data is { Length: > 0 } said && !expected.Any(said.Contains)) complaints.Add(said);
        };
        process.BeginErrorReadLine();
        process.BeginOutputReadLine();
    }

    /// <summary>The file with a picture of how it should have looked, after a fault.</summary>
    public string Expected => Path.Combine(folder, "expected.png");

    public void Open() => Await(() => (window = desk.Find(Title) ?? "") != "", "No window has come");

    /// <summary>Waits for something to happen in the window.</summary>
    public void Await(Func<bool> happens, string otherwise)
    {
        for (var began = Stopwatch.GetTimestamp(); !happens(); Thread.Sleep(100))
        {
            if (process.HasExited || Stopwatch.GetElapsedTime(began) > patience) throw Fault(otherwise);
            if (window != "") inside = desk.PlaceOf(window);
        }
    }

    /// <summary>What the window shows. Places count from its upper left.</summary>
    public SKBitmap See(SKRectI part)
    {
        part.Offset(inside.Location);
        return desk.See(part);
    }

    public void Click(int x, int y) => desk.Click(inside.Left + x, inside.Top + y);

    public void Resize(int width, int height) => desk.Do("windowsize", window, $"{width}", $"{height}");

    public void Minimise()
    {
        desk.Do("windowminimize", window);
        Await(() => desk.Find(Title) is null, "The window can't be minimised");
    }

    public void BringBack()
    {
        desk.Do("windowactivate", window);
        Await(() => desk.Find(Title) is not null, "The minimised window doesn't come back");
    }

    /// <summary>Closes the window as a player does. The program must end well, without a complaint, and must have been heard.</summary>
    public void Close()
    {
        desk.Do("key", "alt+F4");
        if (!process.WaitForExitAsync().Wait(patience)) throw Fault("The window was closed, but the program goes on");
        if (process.ExitCode != 0) throw Fault("The program ended badly");
        if (complaints.Count > 0) throw Fault("The program complained");
        if (Loudest() < Silence) throw Fault("Nothing was heard");
    }

    public void Dispose()
    {
        if (!process.HasExited) process.Kill(entireProcessTree: true);
        process.WaitForExit(patience);
        process.Dispose();
    }

    /// <summary>Keeps the last picture and tells all there is to know.</summary>
    public TrialException Fault(string what)
    {
        desk.Photograph(Path.Combine(folder, "desk.png"));
        if (process.HasExited) what += $" (it has ended with {process.ExitCode})";
        return new(string.Join("\n  ", [what + ". Its last picture lies in " + folder, .. complaints]));
    }

    float Loudest() => File.Exists(sound) ? MemoryMarshal.Cast<byte, float>(File.ReadAllBytes(sound)).ToArray().DefaultIfEmpty().Max(MathF.Abs) : 0f;
}

/// <summary>The game in its window did not do what it should.</summary>
sealed class TrialException(string message) : Exception(message);
