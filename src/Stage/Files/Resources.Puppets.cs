using System.Text.Json;

namespace Mirelune.Stage;

public sealed partial class Resources
{
    readonly Dictionary<string, Puppet?> puppets = [];

    /// <summary>A jointed figure by its name, shared by all that show it.</summary>
    public Puppet? Puppet(string name)
    {
        if (puppets.TryGetValue(name, out var known)) return known;
        Puppet? puppet = null;
        try
        {
            using var file = File.OpenRead(Path.Combine(App.Files.Baked, "puppets", name + ".json"));
            puppet = new(file);
        }
        catch (Exception e) when (e is IOException or InvalidDataException or JsonException) { App.Log.Error($"There is no puppet \"{name}\": {e.Message}"); }
        return puppets[name] = puppet;
    }
}
