using System.Text.Json;
using System.Text.Json.Serialization;
using Mirelune.Sound;

namespace Mirelune.Workshop;

/// <summary>
/// Renders every sound as Ogg Vorbis and writes an index of them, index.json:
/// <code>
/// { "sounds": { "NAME": { "bus", "lufs", "loop", "files", "guests", "stops", "starts", "leads", "entrances" }, … },
///   "states": { "GROUP": { "VALUE": "NAME", … }, … },
///   "layers": { "NAME": { "from", "hushed" }, … } }
/// </code>
/// bus: sfx, ui, ambience or music, each with one volume and one switch. lufs: how loud the files already are.
/// loop: runs until something ends it, without a gap from the last sample to the first.
/// files: its takes, to be played by chance and never one twice in a row; none for an event that only stops and starts others.
/// guests: given if each file is the voice of one guest of the salon, in the same order; the switch that names one may differ in capitals.
/// stops: other sounds that the event fades out, with the seconds of the fade. starts: sounds that it sets going.
/// In both, "music" and "ambience" mean whatever loops on that bus.
/// leads: the seconds of a tune of its own; the loops on the music bus are turned down until they are over, or a loop ends.
/// entrances: samples at which a piece's sections begin; it starts with the next one each time.
/// A loop on the music or ambience bus replaces the one before it (cross-fade over a second); sounds that play once lie over it.
/// Two of the same name at one moment are heard as one.
/// states: which event it is when a group of states takes a value (a place, a screen, a card that is read).
/// layers: the loops of the level music. They start together, rise within two seconds and sink so slowly that a phrase is sung to its end, to the loudness
/// clamp(from + phase / 2 + intensity, 0, 1), or to hushed while the phase is below 0. The phase is 0 to 3, another one each
/// level; the intensity is 0 without a combo, up to 2 for a long one.
/// </summary>
static class SoundBaker
{
    sealed record Stop(string Name, float Fade);

    sealed record Entry(string Bus, double Lufs, bool Loop, IEnumerable<string> Files, IEnumerable<string>? Guests, IEnumerable<Stop>? Stops, IEnumerable<string>? Starts, double? Leads, IEnumerable<int>? Entrances);

    sealed record Loudness(float From, float Hushed);

    static readonly JsonSerializerOptions json = new(JsonSerializerDefaults.Web) { DefaultIgnoreCondition = JsonIgnoreCondition.WhenWritingNull };

    public static void Run(string folder)
    {
        Directory.CreateDirectory(folder);
        var rows = Sounds.All.Values;
        Rendering.Each(rows, done => Ogg.Write(Path.Combine(folder, FileName(done.Row, done.Take)), done.Clip, done.Row.Loops));

        var files = rows.SelectMany(row => row.Takes.Select(take => FileName(row, take))).ToHashSet();
        foreach (var gone in Directory.EnumerateFiles(folder, "*.ogg").Where(path => !files.Contains(Path.GetFileName(path)))) File.Delete(gone);
        File.WriteAllText(Path.Combine(folder, "index.json"), $$"""
            {"sounds":{
            {{Lines(rows.Select(row => (row.Name, Describe(row))))}}
            },"states":{
            {{Lines(Sounds.States.Select(group => (group.Key, group.Value)))}}
            },"layers":{
            {{Lines(MusicLayer.All.Select(layer => (layer.Name, new Loudness(layer.From, layer.Hushed))))}}
            }
            }
            """);
        Console.WriteLine($"{rows.Count} sounds in {files.Count} files");
    }

    static string Lines<T>(IEnumerable<(string Name, T Value)> items) =>
        string.Join(",\n", items.Select(item => $"\"{item.Name}\":{JsonSerializer.Serialize(item.Value, json)}"));

    static string FileName(Row row, string take) => take == "" ? $"{row.Name}.ogg" : $"{row.Name}.{take}.ogg";

    static Entry Describe(Row row) => new(row.Bus, row.Lufs, row.Loops, row.Takes.Select(take => FileName(row, take)),
        row.Play == "guest" ? row.Takes : null,
        row.Stops.Any() ? row.Stops.Select(s => new Stop(s.Name, s.Fade)) : null,
        row.Starts.Any() ? row.Starts : null,
        row.Leads > 0 ? Math.Round(row.Leads, 2) : null,
        row.Entrances.Count() > 1 ? row.Entrances.Select(Clip.Samples) : null);
}
