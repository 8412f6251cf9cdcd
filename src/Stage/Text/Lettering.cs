using System.Text.Json;
using SkiaSharp;

namespace Mirelune.Stage;

/// <summary>One coat of paint over a whole text. Lengths are in parts of 700 of the capitals' height.</summary>
/// <param name="fill">Colours from the top (0) to the foot (1) of the capitals; none = the text's own colour.</param>
/// <param name="line">Width of an outline, half of it inside the letters.</param>
/// <param name="down">How far the coat lies below the letters.</param>
sealed class Coat(float line, float down, SKColor[]? fill, float[]? places)
{
    public float Line => line;
    public float Down => down;
    public SKColor[]? Fill => fill;
    public float[]? Places => places;

    public static readonly Coat Plain = new(0f, 0f, null, null);
}

/// <summary>How a text looks, by the name that labels give: a typeface and its coats of paint.</summary>
sealed record Lettering(Typeface Face, Typeface Bold, Typeface Small, float Tracking, float Arch, Coat[] Coats)
{
    const float SmallBelow = 26f;

    static readonly Coat edge = new(150f, 20f, [new(0xcc0b0820)], null);

    static readonly Dictionary<string, Lettering> sentences = new()
    {
        ["text"] = new(RunningFace.Medium, RunningFace.Bold, RunningFace.Medium, 0f, 0f, [Coat.Plain]),
        ["semibold"] = new(RunningFace.SemiBold, RunningFace.Bold, RunningFace.SemiBold, 0f, 0f, [Coat.Plain]),
        ["textEdged"] = new(RunningFace.SemiBold, RunningFace.Bold, RunningFace.SemiBold, 0f, 0f, [edge, Coat.Plain]),
    };

    static readonly Dictionary<string, Dictionary<string, Lettering>> baked = [];

    public Typeface FaceFor(float size, bool bold) => bold ? Bold : size < SmallBelow ? Small : Face;

    /// <summary>Reads the typefaces before the first text needs them.</summary>
    public static void Prepare()
    {
        ReadBaked();
        _ = RunningFace.Medium.CapShare;
    }

    /// <summary>The lettering of this name; an unknown one gives that of plain text and an error line.</summary>
    public static Lettering Find(string name)
    {
        if (sentences.TryGetValue(name, out var found)) return found;
        var known = ReadBaked();
        if (known.TryGetValue(name, out found)) return found;
        App.Log.Error($"No lettering \"{name}\".");
        return known[name] = sentences["text"];
    }

    static Dictionary<string, Lettering> ReadBaked()
    {
        var folder = App.Files.Baked;
        if (!baked.TryGetValue(folder, out var known)) baked[folder] = known = Read(Path.Combine(folder, "fonts"));
        return known;
    }

    static Dictionary<string, Lettering> Read(string folder)
    {
        Dictionary<string, Lettering> all = [];
        Dictionary<string, Typeface> faces = [];
        var file = Path.Combine(folder, "styles.json");
        if (!File.Exists(file)) return all;
        using var json = JsonDocument.Parse(File.ReadAllText(file));
        foreach (var entry in json.RootElement.EnumerateObject())
        {
            if (entry.Value.ValueKind != JsonValueKind.Object) continue;
            var face = Face(entry.Value.GetProperty("font"));
            var small = entry.Value.TryGetProperty("small", out var other) ? Face(other) : face;
            all[entry.Name] = new(face, face, small, Number(entry.Value, "tracking"), Number(entry.Value, "arch"),
                [.. entry.Value.GetProperty("layers").EnumerateArray().Select(ReadCoat)]);
        }
        return all;

        Typeface Face(JsonElement json)
        {
            var name = json.GetString() ?? "";
            if (!faces.TryGetValue(name, out var face)) faces[name] = face = new CapitalsFace(Path.Combine(folder, name + ".font"));
            return face;
        }
    }

    static Coat ReadCoat(JsonElement json)
    {
        var (line, down) = (Number(json, "line"), Number(json, "down"));
        if (!json.TryGetProperty("fill", out var fill)) return line == 0f && down == 0f ? Coat.Plain : new(line, down, null, null);
        if (fill.ValueKind == JsonValueKind.String) return new(line, down, [SKColor.Parse(fill.GetString())], null);
        var steps = fill.EnumerateArray().ToArray();
        return new(line, down, [.. steps.Select(s => SKColor.Parse(s[1].GetString()))], [.. steps.Select(s => s[0].GetSingle())]);
    }

    static float Number(JsonElement json, string name) => json.TryGetProperty(name, out var value) ? value.GetSingle() : 0f;
}
