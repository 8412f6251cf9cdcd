using System.Text.Json;
using System.Text.Json.Serialization;

namespace Mirelune.Art.People;

/// <summary>
/// A jointed figure. Its table of poses explains itself; here it is put together at rest, and written out for the running
/// game, which moves it.
/// </summary>
public sealed class Puppet
{
    sealed record Part(string Name, string Picture, string? On, float X, float Y, bool Mirrored);

    sealed record Animation(bool Loop, JsonElement[][] Keys);

    sealed record Table(string Atlas, Part[] Parts, Dictionary<string, Dictionary<string, JsonElement>> Poses, Dictionary<string, Animation> Animations);

    static readonly float[] rest = [0, 0, 0, 1, 1];

    static readonly JsonSerializerOptions json = new(JsonSerializerDefaults.Web) { DefaultIgnoreCondition = JsonIgnoreCondition.WhenWritingDefault };

    readonly Table table;

    public Puppet(Stream source) => table = JsonSerializer.Deserialize<Table>(source, json) ?? throw new InvalidDataException("The puppet has no table.");

    /// <summary>The pictures of a pose from back to front, each with its place.</summary>
    public IEnumerable<(string Picture, SKMatrix Place)> Posed(string name)
    {
        var pose = table.Poses[name];
        SKMatrix Place(Part part)
        {
            var (v, side) = (Values(pose, part), part.Mirrored ? -1 : 1);
            var place = SKMatrix.CreateTranslation(part.X + side * v[1], part.Y + v[2])
                .PreConcat(SKMatrix.CreateScale(side, 1)).PreConcat(SKMatrix.CreateRotationDegrees(v[0])).PreConcat(SKMatrix.CreateScale(v[3], v[4]));
            return part.On is null ? place : Place(table.Parts.First(other => other.Name == part.On)).PreConcat(place);
        }
        return table.Parts.Select(part => (Shown(pose, part), Place(part)));
    }

    /// <summary>
    /// Writes the figure for the running game, in its directions: y upwards, angles in degrees counter-clockwise.
    /// <code>
    /// { "atlas": "…",
    ///   "parts": [{ "on": 3, "x": 0, "y": 0, "mirrored": true }, …],             from back to front; on: the part it hangs on, by number
    ///   "poses": { "Rest": { "pictures": ["Tail", …], "places": [[turn, x, y, width, height], …] }, … },      one of each a part
    ///   "animations": { "Idle": { "loop": true, "keys": [{ "at": 0, "pose": "Rest" }, …] }, … } }           at: seconds
    /// </code>
    /// A part is scaled, turned, mirrored, then moved to its own place and the pose's (whose x counts the other way when mirrored).
    /// </summary>
    public void Save(TextWriter to) => to.Write(JsonSerializer.Serialize(new
    {
        table.Atlas,
        Parts = table.Parts.Select(part => new { On = part.On is null ? null : (int?)Array.FindIndex(table.Parts, other => other.Name == part.On), part.X, Y = 0 - part.Y, part.Mirrored }),
        Poses = table.Poses.ToDictionary(pose => pose.Key, pose => new
        {
            Pictures = table.Parts.Select(part => Shown(pose.Value, part)),
            Places = table.Parts.Select(part => Values(pose.Value, part)).Select(v => new[] { 0 - v[0], v[1], 0 - v[2], v[3], v[4] }),
        }),
        Animations = table.Animations.ToDictionary(a => a.Key, a => new
        {
            a.Value.Loop,
            Keys = a.Value.Keys.Select(key => new { At = key[0], Pose = key[1] }),
        }),
    }, json));

    static float[] Values(Dictionary<string, JsonElement> pose, Part part)
    {
        var given = pose.FirstOrDefault(entry => part.Name.StartsWith(entry.Key, StringComparison.Ordinal)).Value;
        if (given.ValueKind != JsonValueKind.Array) return rest;
        return [.. rest.Select((value, i) => i < given.GetArrayLength() ? given[i].GetSingle() : value)];
    }

    static string Shown(Dictionary<string, JsonElement> pose, Part part) =>
        part.Name is "Eyes" or "Mouth" && pose.TryGetValue("face", out var face) && face[part.Name == "Eyes" ? 0 : 1].GetString() is { } feature ? feature : part.Picture;
}
