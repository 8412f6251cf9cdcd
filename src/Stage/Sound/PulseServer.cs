using System.Runtime.InteropServices;
using static SDL.SDL3;

namespace Mirelune.Stage;

/// <summary>The sound server of many Linux systems.</summary>
static unsafe partial class PulseServer
{
    const string Library = "libpulse-simple.so.0";
    const int Playback = 1, Floats = 5, NoSuchThing = 5; // by the server's numbers

    struct Format
    {
        public int Samples;
        public uint Rate;
        public byte Channels;
    }

    /// <summary>Whether it runs without any device. SDL expects a device name even then, and would end the program.</summary>
    public static bool HasNoDevice()
    {
        var isAsked = SDL_GetHint("SDL_AUDIO_DRIVER") is not { Length: > 0 } drivers || drivers.Contains("pulse");
        if (!OperatingSystem.IsLinux() || !isAsked) return false;
        try
        {
            var format = new Format { Samples = Floats, Rate = Mixer.Rate, Channels = Mixer.Channels };
            var stream = Begin(null, "Mirelune", Playback, null, "Mirelune", &format, 0, 0, out var fault);
            if (stream != 0) End(stream);
            return stream == 0 && fault == NoSuchThing;
        }
        catch (DllNotFoundException)
        {
            return false; // this system has another sound server
        }
    }

    [LibraryImport(Library, EntryPoint = "pa_simple_new", StringMarshalling = StringMarshalling.Utf8)]
    private static partial nint Begin(string? server, string program, int direction, string? device, string name, Format* format, nint speakers, nint buffer, out int fault);

    [LibraryImport(Library, EntryPoint = "pa_simple_free")]
    private static partial void End(nint stream);
}
