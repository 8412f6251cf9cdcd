/*
 * Builds a talk's graph out of JSON text. Load fetches the text by its path and turns the failures
 * of a malformed story into one error line, while Read does the building and lets them through.
 * Read takes two passes, nodes first and connections second, so that an entry can lead to one
 * further down the list or back to an earlier one.
 */
using System.Text.Json;
using System.Text.Json.Serialization;
using Korva.Nodes.TextNodes;

namespace Korva.Nodes;

/// <summary>Reads the talk of a visit: a list of nodes, in which each connection names the node that it leads to.</summary>
public static class TextGraphFile
{
    sealed record Story(Entry[] nodes);

    sealed record Entry(int id, string kind, string? key, SalonEmotion emotion, SalonCards crad, int[]? output, Answer[]? questions);

    sealed record Answer(string key, PlayerItemType item_pay, int count_pay, PlayerItemType item_reward, int count_reward, int[] to);

    /// <summary>
    /// Lets enum values such as emotion and item_pay be written by name.
    /// </summary>
    static readonly JsonSerializerOptions names = new() { Converters = { new JsonStringEnumConverter() } };

    /// <summary>A new copy of the graph at this path, or none and one error line.</summary>
    public static TextGraph? Load(string path)
    {
        if (App.Resources.Text(path) is not { } text) return null;
        try
        {
            return Read(text);
        }
        catch (Exception e) when (e is JsonException or KeyNotFoundException or ArgumentException)
        {
            App.Log.Error($"{path} tells no story: {e.Message}");
            return null;
        }
    }

    /// <summary>
    /// Unlike Load, this throws: ArgumentException for a repeated id or an unknown kind,
    /// KeyNotFoundException for a connection to an id that isn't in the list.
    /// </summary>
    public static TextGraph Read(string json)
    {
        var entries = JsonSerializer.Deserialize<Story>(json, names)?.nodes ?? [];
        var nodes = entries.ToDictionary(static entry => entry.id, Make);
        foreach (var entry in entries)
        {
            Connect(nodes[entry.id], BaseNode.Output, entry.output);
            // Answer i leaves by the port that QuestionNode made for the same index, "questions 0"
            // for the first. Without questions the comparison with null is false, and the loop
            // doesn't run.
            for (var i = 0; i < entry.questions?.Length; i++) Connect(nodes[entry.id], QuestionNode.PortOf(i), entry.questions[i].to);
        }
        return new([.. entries.Select(entry => nodes[entry.id])]);

        void Connect(BaseNode from, string port, int[]? to)
        {
            // The target is looked up first, so an unknown id throws. A target without an input,
            // such as a StartNode, is passed over, and so is a port that the source lacks.
            foreach (var id in to ?? [])
                if (nodes[id].Port(BaseNode.Input) is { } end) from.Port(port)?.Connect(end);
        }
    }

    static BaseNode Make(Entry entry) => entry.kind switch
    {
        nameof(StartNode) => new StartNode(),
        nameof(SpeechClientNode) => new SpeechClientNode { key = entry.key ?? "", emotion = entry.emotion },
        nameof(SpeechSelfNode) => new SpeechSelfNode { key = entry.key ?? "", emotion = entry.emotion },
        nameof(NarratorNode) => new NarratorNode { key = entry.key ?? "" },
        nameof(ActionNode) => new ActionNode { key = entry.key ?? "", crad = entry.crad },
        nameof(QuestionNode) => new QuestionNode([.. (entry.questions ?? []).Select(static answer => new QuestionData
        {
            key = answer.key, item_pay = answer.item_pay, count_pay = answer.count_pay,
            item_reward = answer.item_reward, count_reward = answer.count_reward,
        })]),
        nameof(EndNode) => new EndNode(),
        _ => throw new ArgumentException($"node {entry.id}: {entry.kind} is no kind of node"),
    };
}
