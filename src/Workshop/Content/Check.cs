using Mirelune.Stage;

namespace Mirelune.Workshop;

/// <summary>Reads content as the game does, and names each fault by file, row and column. A new kind of content needs a new part here.</summary>
static class Check
{
    static readonly Dictionary<string, Action<Faults>> parts = new()
    {
        ["numbers"] = static faults => { foreach (var moved in SavedNumbers.Complaints()) faults.Add("numbers", moved); },
        ["tables"] = faults => { TableFormats.Check(faults); TableReferences.Check(faults); LevelRoads.Check(faults); },
        ["levels"] = LevelTools.Check,
        ["cards"] = Cards.Check,
        ["texts"] = Texts.Check,
        ["story"] = Story.Check,
        ["deeds"] = Deeds.Check,
        ["economy"] = EconomyCheck.Check,
        ["settings"] = SettingsFiles.Check,
        ["templates"] = Templates.Check,
        ["sources"] = Sources.Check,
        ["docs"] = Docs.Check,
    };

    public static int Run(string[] words)
    {
        if (words.FirstOrDefault(word => !parts.ContainsKey(word)) is { } unknown)
            throw new UsageException($"check doesn't know '{unknown}': it reads {string.Join(", ", parts.Keys)}.");

        App.Log.Sink = static (_, _) => { }; // the game's own messages name no row
        var faults = new Faults();
        foreach (var (name, check) in parts)
        {
            if (words is [] || words.Contains(name)) Read(name, check, faults);
            if (name == "numbers" && faults.Count > 0) break; // all that levels hold would seem wrong
        }
        Console.WriteLine(faults.Count switch { 0 => "clean", 1 => "1 fault", var count => $"{count} faults" });
        return faults.Count == 0 ? 0 : 1;
    }

    /// <summary>A part may fail because of faults that others have already reported.</summary>
    static void Read(string name, Action<Faults> check, Faults faults)
    {
        try
        {
            check(faults);
        }
        catch (Exception failure) when (failure.GetBaseException() is PlanException fault)
        {
            faults.Add(name, fault.Message);
        }
        catch (Exception failure)
        {
            faults.Add(name, $"this part could not be read to its end. Fix the faults above first: {failure.GetBaseException().Message}");
        }
    }
}

/// <summary>What is wrong with the content, written as it is found.</summary>
sealed class Faults
{
    readonly HashSet<string> seen = [];

    public int Count => seen.Count;

    public void Add(string file, string what)
    {
        var line = $"{file}: {what}";
        if (seen.Add(line)) Console.WriteLine(line);
    }

    /// <param name="row">As an editor counts: the header is row 1.</param>
    public void Add(string file, int row, string column, string what) => Add(file, $"row {row}, {column}: {what}");
}
