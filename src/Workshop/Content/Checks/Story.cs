/*
 * Checks that the dialogues, the visits to the salon and the story graphs can be reached and refer
 * only to texts, downloads, items and cards that exist. Check starts with the dialogues, where
 * Unopened searches the game's source code for whatever would open each one. It then compares the
 * visits with the files in Twine, in both directions, and CheckGraph walks each graph from its
 * first node. The source text and the map's levels are loaded on first use and kept for all
 * dialogues.
 */
using System.Text.Json;
using System.Text.RegularExpressions;

namespace Mirelune.Workshop;

/// <summary>Dialogues, visits to the salon and their conversations.</summary>
static class Story
{
    static readonly string[] kinds = ["NarratorNode", "SpeechSelfNode", "SpeechClientNode", "QuestionNode", "ActionNode", "EndNode"];

    static readonly Lazy<string> triggers = new(static () => File.ReadAllText(Path.Combine(Repository.Root, "src/Game/data/lessons/DataMgr.Dialogs.cs")));

    static readonly Lazy<HashSet<string>> mapLevels = new(static () =>
        [.. TableFile.Get("Tables/Stage/_Stages").Column("level_table").SelectMany(static place => TableFile.Get($"Tables/Stage/{place}").Column("level_name"))]);

    public static void Check(Faults faults)
    {
        CheckDialogues(faults);
        var visits = TableFile.Get("Tables/SalonSeance");
        visits.Each("seancename", faults, name => File.Exists(GraphFile(name)) ? null : $"there is no Twine/{name}.json");
        visits.Each("persname", faults, Texts.Missing);
        var bundles = TableReferences.Bundles();
        foreach (var table in new[] { visits, TableFile.Get("Tables/SalonLevel") })
            foreach (var column in new[] { "persname", "configback", "configpers" })
                table.Each(column, faults, names =>
                    names.Split(',').FirstOrDefault(name => !bundles.Contains(name.Trim())) is { } missing ? $"{missing} is not in the list of downloads" : null);

        // GetDirectoryName cuts off the file name and leaves the Twine folder, so GraphFile stays
        // the one place that knows the path.
        foreach (var file in Directory.EnumerateFiles(Path.GetDirectoryName(GraphFile("")) ?? "", "*.json").Order())
        {
            var name = Path.GetFileNameWithoutExtension(file);
            if (!visits.Column("seancename").Contains(name)) faults.Add($"Twine/{name}", "no visit tells this story");
            CheckGraph($"Twine/{name}", File.ReadAllText(file), faults);
        }
    }

    static void CheckDialogues(Faults faults)
    {
        const string file = "Dialog/Main_Dialog";
        // The text goes through LocalSaveData.Open before it is read as JSON.
        var json = LocalSaveData.Open(File.ReadAllText(Path.Combine(Repository.Content, file + ".json")));
        var dialogues = RecordJson.Read<MainDialog>(json).mdarr ?? [];
        for (var i = 0; i < dialogues.Length; i++)
        {
            if (Unopened(dialogues[i]) is { } silence) faults.Add(file, $"dialogue {i} is never shown: {silence}");
            foreach (var line in dialogues[i].darr)
                foreach (var key in new[] { line.lk, line.pl, line.pr }.Where(key => key.Length > 0))
                    if (Texts.Missing(key) is { } fault) faults.Add(file, $"dialogue {i}: {fault}");
        }
    }

    /// <summary>Why nothing opens this dialogue. Each trigger has a method of its own in DataMgr.Dialogs.cs, which the game must call.</summary>
    static string? Unopened(DialogWrapData dialogue)
    {
        var trigger = (DialogStartTrigger)dialogue.dst;
        // A disabled dialogue is meant to stay unseen, so it is no fault.
        if (trigger == DialogStartTrigger.disabled) return null;
        // Finds the bool method that names the trigger. The lookahead stops a match from running
        // past another "bool ", so with methods A and B in a row and the trigger in B, the result
        // is B. For the same reason a local variable declared as bool before the trigger would
        // hide the method. Singleline lets the dot cross line breaks, and the last \b keeps
        // level_start from matching a longer name.
        var question = Regex.Match(triggers.Value, $@"bool (\w+)\((?:(?!\bbool ).)*DialogStartTrigger\.{trigger}\b", RegexOptions.Singleline).Groups[1].Value;
        // The first reason that applies is given. A number outside the enum prints as digits,
        // matches no method and ends up in the first case. Only the two level triggers also need a
        // stop on the map.
        return question.Length == 0 ? $"DataMgr.Dialogs.cs doesn't know its trigger {trigger}"
            : !Deeds.IsUsed($@"dataMgr\.{question}") ? $"nothing calls DataMgr.{question}"
            : trigger is DialogStartTrigger.level_start or DialogStartTrigger.level_complete && !mapLevels.Value.Contains($"{dialogue.ln}") ? $"no stop of the map has level {dialogue.ln}"
            : null;
    }

    static void CheckGraph(string file, string json, Faults faults)
    {
        // Ids must be unique and there must be at least one node, or ToDictionary and First throw.
        var nodes = JsonDocument.Parse(json).RootElement.GetProperty("nodes").EnumerateArray().ToDictionary(node => node.GetProperty("id").GetInt32());
        var reached = new HashSet<int>();
        var open = new Queue<int>([nodes.Keys.First()]);
        while (open.TryDequeue(out var id))
        {
            // A node may be queued several times, but is handled once, so stories that loop come
            // to an end. With ways 1 to 2, 2 to 1 and 3 to 2, the walk handles 1 and 2, skips the
            // second 1, and node 3 is reported after the loop.
            if (!reached.Add(id)) continue;

            var kind = nodes[id].GetProperty("kind").GetString() ?? "";
            if (!kinds.Contains(kind)) faults.Add(file, $"node {id}: {kind} is not a kind of node");
            // A node with questions has one way for each answer; any other node is its own single
            // way.
            var ways = nodes[id].TryGetProperty("questions", out var answers) ? answers.EnumerateArray().ToArray() : [nodes[id]];
            foreach (var way in ways)
            {
                if (way.TryGetProperty("key", out var key) && Texts.Missing(key.GetString() ?? "") is { } fault) faults.Add(file, $"node {id}: {fault}");
                CheckNames(file, id, way, faults);
                // The targets stand under "to" or, failing that, under "output". With neither, the
                // list is empty, which only an EndNode may have.
                var isOpen = way.TryGetProperty("to", out var to) || way.TryGetProperty("output", out to);
                var next = isOpen ? to.EnumerateArray().Select(node => node.GetInt32()).ToArray() : [];
                if (next.Length == 0 && kind != "EndNode") faults.Add(file, $"node {id} leads nowhere");
                foreach (var node in next)
                {
                    // Only known ids are queued, since looking up a missing one at the top of the
                    // loop would throw.
                    if (nodes.ContainsKey(node)) open.Enqueue(node);
                    else faults.Add(file, $"node {id} leads to {node}, which isn't there");
                }
            }
        }
        foreach (var id in nodes.Keys.Where(id => !reached.Contains(id))) faults.Add(file, $"no way leads to node {id}");
    }

    /// <summary>
    /// These properties are optional, so a way without them passes. Names must match the enum's in
    /// case, too.
    /// </summary>
    static void CheckNames(string file, int id, JsonElement way, Faults faults)
    {
        foreach (var property in new[] { "item_pay", "item_reward" })
            if (way.TryGetProperty(property, out var item) && !Enum.TryParse<PlayerItemType>(item.GetString(), out _))
                faults.Add(file, $"node {id}: {item} is not an item");
        if (way.TryGetProperty("crad", out var card) && !Enum.TryParse<SalonCards>(card.GetString(), out _)) // sic
            faults.Add(file, $"node {id}: {card} is not a card");
    }

    static string GraphFile(string name) => Path.Combine(Repository.Content, "Twine", name + ".json");
}
