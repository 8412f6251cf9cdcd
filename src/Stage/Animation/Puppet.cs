using System.Text.Json;
using System.Text.Json.Serialization;

namespace Mirelune.Stage;

/// <summary>
/// A jointed figure, such as a cat made of a body, a head and paws. It glides from pose to pose; pictures that belong to a pose,
/// such as eyes, change half-way. One puppet serves any number of figures: it keeps no state of its own.
/// </summary>
public sealed partial class Puppet
{
    /// <summary>One picture of the figure and where its pivot lies, y upwards.</summary>
    public readonly record struct Piece(string Picture, Matrix3x2 Place);

    sealed record Part(int? On, float X, float Y, bool Mirrored);

    // A place: turn in degrees, x, y, width, height.
    sealed record Pose(string[] Pictures, float[][] Places);

    sealed record Key(float At, string Pose);

    sealed record Animation(bool Loop, Key[] Keys);

    sealed record Table(string Atlas, Part[] Parts, Dictionary<string, Pose> Poses, Dictionary<string, Animation> Animations);

    // Written by the compiler: the first figure of a run comes in the middle of play.
    [JsonSourceGenerationOptions(JsonSerializerDefaults.Web)]
    [JsonSerializable(typeof(Table))]
    sealed partial class Format : JsonSerializerContext;

    readonly Table table;
    readonly int[] inward;      // parts, each after its parent

    public Puppet(Stream json)
    {
        table = JsonSerializer.Deserialize(json, Format.Default.Table) ?? throw new InvalidDataException("The puppet is empty.");
        inward = [.. Enumerable.Range(0, Count).OrderBy(Depth)];
    }

    public string Atlas => table.Atlas;

    /// <summary>How many pictures the figure consists of.</summary>
    public int Count => table.Parts.Length;

    public bool Has(string animation) => table.Animations.ContainsKey(animation);

    public bool Loops(string animation) => table.Animations[animation].Loop;

    public float Seconds(string animation) => table.Animations[animation].Keys[^1].At;

    /// <summary>Fills in all pictures, from back to front, as they stand at a moment. An animation that doesn't loop stays at its end.</summary>
    public void At(string animation, float seconds, Span<Piece> pieces)
    {
        var keys = table.Animations[animation].Keys;
        if (Loops(animation)) seconds %= keys[^1].At;
        var next = 1;
        while (next < keys.Length - 1 && keys[next].At < seconds) next++;

        var (from, to) = (keys[next - 1], keys[next]);
        var way = .5f - .5f * MathF.Cos(MathF.PI * Math.Clamp((seconds - from.At) / (to.At - from.At), 0, 1));
        var (before, after) = (table.Poses[from.Pose], table.Poses[to.Pose]);
        var pictures = (way < .5f ? before : after).Pictures;
        foreach (var i in inward)
        {
            var place = Place(table.Parts[i], before.Places[i], after.Places[i], way);
            if (table.Parts[i].On is { } on) place *= pieces[on].Place;
            pieces[i] = new(pictures[i], place);
        }
    }

    static Matrix3x2 Place(Part part, float[] before, float[] after, float way)
    {
        float Between(int i) => float.Lerp(before[i], after[i], way);
        var side = part.Mirrored ? -1 : 1;
        return Matrix3x2.CreateScale(Between(3), Between(4)) * Matrix3x2.CreateRotation(float.DegreesToRadians(Between(0)))
            * Matrix3x2.CreateScale(side, 1) * Matrix3x2.CreateTranslation(part.X + side * Between(1), part.Y + Between(2));
    }

    int Depth(int part) => table.Parts[part].On is { } on ? Depth(on) + 1 : 0;
}
