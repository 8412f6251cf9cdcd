using System.Text.Json;

namespace Mirelune.Stage;

/// <summary>What the events of the sound index play, stop and set going.</summary>
sealed class SoundTable
{
    /// <param name="Files">Takes of one sound, or the voices of the guests, in the order of <paramref name="Guests"/>.</param>
    /// <param name="Leads">Seconds of a tune of its own, which no other music may cross; a loop's lasts as long as the loop.</param>
    /// <param name="Entrances">Samples at which the sections of a loop begin.</param>
    public sealed record Entry(
        string Bus, bool Loop, string[] Files, string[]? Guests, Stop[]? Stops, string[]? Starts, double Leads = 0, int[]? Entrances = null);

    public sealed record Stop(string Name, float Fade);

    /// <summary>How loud a loop of the level music is: it rises with the phase and the intensity.</summary>
    public sealed record Layer(float From, float Hushed);

    sealed record File(Dictionary<string, Entry> Sounds, Dictionary<string, Dictionary<string, string>>? States, Dictionary<string, Layer>? Layers);

    static readonly JsonSerializerOptions format = new(JsonSerializerDefaults.Web);

    readonly File file;

    SoundTable(File file) => this.file = file;

    /// <summary>An empty table when the index is missing or damaged: the game then plays on in silence.</summary>
    public static SoundTable Read(string path)
    {
        try
        {
            if (JsonSerializer.Deserialize<File>(System.IO.File.ReadAllText(path), format) is { Sounds: not null } file) return new(file);
        }
        catch (Exception e) when (e is IOException or JsonException or UnauthorizedAccessException)
        {
            App.Log.Error($"No sounds: {e.Message}");
        }
        return new(new([], null, null));
    }

    public Entry? Find(string name) => file.Sounds.GetValueOrDefault(name);

    /// <summary>The event that a state stands for, such as the ambience of a place.</summary>
    public string? OfState(string group, string value) => file.States?.GetValueOrDefault(group)?.GetValueOrDefault(value);

    /// <summary>Whether one of a group's states stands for this sound.</summary>
    public bool LeadsTo(string group, string sound) =>
        file.States?.GetValueOrDefault(group)?.Values.Any(name => name == sound || Find(name)?.Starts?.Contains(sound) == true) == true;

    public Layer? LayerOf(string name) => file.Layers?.GetValueOrDefault(name);
}
