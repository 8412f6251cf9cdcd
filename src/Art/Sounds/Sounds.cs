using System.Globalization;
using Mirelune.Art;

namespace Mirelune.Sound;

/// <summary>One row of the table: a sound, how it is played and what it is made of.</summary>
public sealed record Row(string Family, string Name, string Bus, double Lufs, string Play, string Space, Layer[] Layers)
{
    /// <summary>Sounds that this one ends, and how long they take to fade.</summary>
    public IEnumerable<(string Name, float Fade)> Stops => Layers.Where(l => l.Name == "stop").Select(l => (l.Words[0], l.Length(0.1f)));
    /// <summary>Sounds that this one sets going.</summary>
    public IEnumerable<string> Starts => Layers.Where(l => l.Name == "start").Select(l => l.Words[0]);
    /// <summary>Seconds of a tune of its own, for which the music steps back. What still rings after them no longer counts as tune.</summary>
    public double Leads => !(Loops && Bus == "music") && Layers.FirstOrDefault(l => l.Name == "score") is { } layer ? layer.At + Sounds.Open(layer).Seconds : 0;
    /// <summary>Seconds at which a piece of music may be taken up: its sections.</summary>
    public IEnumerable<double> Entrances => Loops && Layers.FirstOrDefault(l => l.Name == "score") is { } layer && Sounds.Open(layer) is var score
        ? score.Sections.Select(bar => score.Seconds * bar / score.Chords.Count) : [];
    public bool Loops => Play.StartsWith("loop") || Play.StartsWith("beat");
    /// <summary>Seconds that a loop without a score runs: "loop:24" for noises, "beat:2" for an even pulse.</summary>
    public float LoopSeconds => Play.Split(':') is [_, var length] ? float.Parse(length, CultureInfo.InvariantCulture) : 0;
    /// <summary>Seconds over which the end of a noise melts into its beginning.</summary>
    public float Overlap => Play.StartsWith("loop:") ? Math.Min(3, LoopSeconds / 2) : 0;
    /// <summary>The names of its takes: "" for a single one, numbers to be played in turn, or guests.</summary>
    public string[] Takes => Play switch
    {
        "-" => [],
        "guest" => [.. Sounds.Guests.Keys],
        ['x', ..] => [.. Enumerable.Range(1, int.Parse(Play[1..])).Select(i => i.ToString())],
        _ => [""],
    };
}

/// <summary>All sounds of the game, made on demand. The same name always gives the same sound.</summary>
public static class Sounds
{
    /// <summary>The salon's guests speak through an instrument of their own, some an octave lower or higher.</summary>
    public static readonly Dictionary<string, (string Instrument, float Octave)> Guests = [];
    /// <summary>What it sets going when a group of states takes a new value: a place, a screen, a card that is read.</summary>
    public static readonly Dictionary<string, Dictionary<string, string>> States = [];
    public static readonly Dictionary<string, Row> All = Read();

    static Dictionary<string, Row> Read()
    {
        var all = new Dictionary<string, Row>();
        string family = "";
        foreach (string line in Text("sounds").Split('\n').Select(l => l.Trim()))
        {
            if (line.StartsWith("# ")) family = line[2..];
            if (line.Length == 0 || line[0] == '#') continue;
            var words = line.Split(' ', 6, StringSplitOptions.RemoveEmptyEntries);
            if (words[0] == "guest") Guests[words[1]] = (words[2], float.Parse(words[3], CultureInfo.InvariantCulture));
            else if (words[0] == "state")
            {
                if (!States.TryGetValue(words[1], out var values)) States[words[1]] = values = [];
                values[words[2]] = words[3];
            }
            else all.Add(words[0], new(family, words[0], words[1], words[2] == "-" ? 0 : double.Parse(words[2], CultureInfo.InvariantCulture),
                words[3], words[4], [.. words[5].Split(';', StringSplitOptions.TrimEntries).Select(Layer.Parse)]));
        }
        return all;
    }

    /// <summary>Makes one take of a sound, ready to be played.</summary>
    /// <param name="heldBack">How far its peaks had to be held back, in dB.</param>
    public static Clip Make(Row row, string take, out double heldBack)
    {
        var clip = new Clip();
        var dice = new Dice(Dice.Seed(row.Name + take));
        int loop = Clip.Samples(row.LoopSeconds);
        foreach (var layer in row.Layers)
        {
            if (layer.Name == "score")
            {
                var score = Open(layer);
                string? one = layer.After("layer");
                clip.Add(score.Play(dice, part => one is null || part.Layer == int.Parse(one)), Clip.Samples(layer.At), layer.Gain);
                if (row.Loops) loop = Clip.Samples(score.Seconds);
            }
            else if (layer.Name is not ("stop" or "start"))
                Play(layer with { Run = row.LoopSeconds + row.Overlap }, new(clip, layer.At, layer.Gain, layer.Pan, dice), take);
        }
        Space.All[row.Space]?.Fill(clip);
        if (row.Overlap > 0) clip.Resize(loop + Clip.Samples(row.Overlap)).Blend(loop);
        else if (row.Loops) clip.Fold(loop);
        else clip.Trim();
        // rooms answer some notes on one side; with headphones all of a run of cards would ring there
        if (int.TryParse(take, out int number) && number % 2 == 0) clip.Mirror();
        heldBack = Master.Finish(clip, row.Lufs, row.Loops, row.Bus == "music" ? 0.8f : 0);
        return clip;
    }

    /// <summary>The score that a layer names, in the scale and with the instrument that it wants.</summary>
    public static Score Open(Layer layer) =>
        new(Text(layer.Words[0]), layer.After("in") is { } root ? root + " " + layer.After(root) : null, layer.After("with"));

    static void Play(Layer told, Spot at, string take)
    {
        if (Noises.All.TryGetValue(told.Name, out var noise))
        {
            noise(at, told);
            return;
        }
        var (name, octave) = told.Name == "guest" ? Guests[take] : (told.Name, 0);
        var voice = Instruments.All[name];
        for (int i = 0; i < told.Notes.Count; i++)
        {
            float late = i * told.Step * (told.Step > 0 ? at.Dice.Vary(1, 0.04f) : 0);
            voice(at.Later(late), told.Notes[i] * MathF.Pow(2, octave), told.Length(0.5f), at.Dice.Vary(told.Tone + 0.2f, 0.12f));
        }
    }

    public static string Text(string name)
    {
        using var text = new StreamReader(Source.Open(name + ".txt"));
        return text.ReadToEnd();
    }
}
