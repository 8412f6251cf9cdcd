/*
 * Runs the writers of prices and levels into a temporary folder and compares the result with the
 * repository's content. Check leads the writers there through the shared TableWriter.Content, so
 * nothing else may write tables meanwhile. Economy goes first, then BringHandmade, then Publisher,
 * since this order tells which command wrote which file. Compare then reports each file that is
 * missing or differs.
 */
using Mirelune.Workshop.Levels;

namespace Mirelune.Workshop;

/// <summary>Levels and prices are written by the workshop: what was changed by hand would be lost with its next run.</summary>
static class Sources
{
    public static void Check(Faults faults)
    {
        var draft = Directory.CreateTempSubdirectory("content").FullName;
        var content = Directory.CreateDirectory(Path.Combine(draft, "content")).FullName;
        try
        {
            using var quiet = new QuietLog();
            TableWriter.Content = content;
            Economy.Write();
            // FilesOf is lazy, so the set must be filled here: listed later, it would hold the
            // levels too, and their faults would name the wrong command.
            var prices = FilesOf(content).ToHashSet();
            BringHandmade(content);
            Publisher.Write(new Collection(), content, reports: draft);
            var written = FilesOf(content).ToArray();
            foreach (var file in written) Compare(file, prices.Contains(file) ? ("economy", "Economy") : ("levels draw", "Levels"), content, faults);
            // Only Levels is searched for files without a source. The handmade ones are in the
            // draft by now and so aren't reported.
            foreach (var file in FilesOf(Repository.Content, "Levels").Except(written)) faults.Add(file, "has no source: \"levels draw\" would delete it");
        }
        finally
        {
            // The shared path is restored before the folder is deleted, so it is right again even
            // if the deletion fails.
            TableWriter.Content = Repository.Content;
            Directory.Delete(draft, recursive: true);
        }
    }

    static void BringHandmade(string content)
    {
        var numbers = LevelsByHand.Read(Repository.Content);
        if (numbers.Count == 0) return;
        foreach (var file in numbers.Select(static number => $"Levels/{LevelFile.GetLevelName(number)}.json").Prepend(LevelsByHand.Table))
        {
            if (!File.Exists(Path.Combine(Repository.Content, file))) continue;
            Directory.CreateDirectory(Path.GetDirectoryName(Path.Combine(content, file)) ?? "");
            // Copy throws if the target exists, so Economy must not write the handmade table or
            // one of these levels.
            File.Copy(Path.Combine(Repository.Content, file), Path.Combine(content, file));
        }
    }

    static IEnumerable<string> FilesOf(string content, string folder = "") => Directory
        .EnumerateFiles(Path.Combine(content, folder), "*", SearchOption.AllDirectories)
        .Select(file => Path.GetRelativePath(content, file).Replace('\\', '/')).Order(StringComparer.Ordinal);

    /// <summary>
    /// The texts must be equal to the character, line endings included.
    /// </summary>
    static void Compare(string file, (string Command, string Folder) writer, string content, Faults faults)
    {
        string source = File.ReadAllText(Path.Combine(content, file)), played = Path.Combine(Repository.Content, file);
        if (!File.Exists(played)) faults.Add(file, $"is missing, run \"{writer.Command}\"");
        else if (File.ReadAllText(played) is var text && text != source)
            faults.Add(file, $"row {FirstDifference(source, text)}: \"{writer.Command}\" would write it otherwise: run it, but first bring what you have changed by hand into src/Workshop/{writer.Folder}{(file.StartsWith("Levels/", StringComparison.Ordinal) ? $", or keep the level as it is by its number in {LevelsByHand.Table}" : "")}");
    }

    /// <summary>
    /// Counts the line breaks in the part that both texts share: with two of them before the first
    /// difference, that is row 3. If one text is only the beginning of the other, the row is where
    /// the shorter one ends.
    /// </summary>
    static int FirstDifference(string source, string text) =>
        1 + source.AsSpan(0, source.AsSpan().CommonPrefixLength(text)).Count('\n');
}
