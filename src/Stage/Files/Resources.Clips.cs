namespace Mirelune.Stage;

public sealed partial class Resources
{
    readonly Dictionary<string, ClipSet?> clips = [];

    /// <summary>The clips of an animation file, which all animators share.</summary>
    internal ClipSet? Clips(string path) => clips.TryGetValue(path, out var known) ? known : clips[path] = ClipReader.Read(path);
}
