/*
 * Measures sounds, prints their scores or draws them into one picture, each as a command that
 * returns an exit code. The commands pick rows of the sound table through Named, by the start of
 * the name. Check and Draw then render these rows through Made, which gives one result a take in
 * table order, while Read hands their score layers to Reading. Wrong words end in a UsageException
 * before anything is rendered.
 */
using Mirelune.Sound;
using SkiaSharp;

namespace Mirelune.Workshop;

/// <summary>Measures, reads and draws sounds, to help change them.</summary>
static class SoundStudio
{
    /// <summary>Prints a line for each family, and all faults; with a name, all figures of the sounds that begin with it.</summary>
    public static int Check(string[] words)
    {
        if (words.Length > 1) throw new UsageException("sound-check takes one name.");
        var rows = Named(words.FirstOrDefault(""));
        var all = Made(rows, done => new Measure(done));
        Console.WriteLine($"{"family",-44} sounds takes  seconds       LUFS     highest peak");
        foreach (var family in all.GroupBy(m => m.Row.Family))
        {
            // There is one measure a take, so a sound with three takes counts once under sounds
            // and three times under takes.
            Console.WriteLine($"{family.Key,-44} {family.DistinctBy(m => m.Row).Count(),6} {family.Count(),5} {family.Sum(m => m.Seconds),8:0} " +
                $"  {family.Min(m => m.Lufs),5:0.0} to {family.Max(m => m.Lufs),5:0.0}  {family.Max(m => m.Peak),6:0.0}");
            if (words.Length == 0) continue;
            foreach (var m in family)
                Console.WriteLine($"  {m.Row.Name,-30} {m.Take,-8} {m.Seconds,6:0.00} s {m.Lufs,6:0.0} LUFS, peak {m.Peak,5:0.0}, " +
                    $"held {m.HeldBack,3:0.0}, starts {m.Delay:0.000}, seam {m.Seam:0.00}");
        }
        // A take is judged by its measure, a row by Reading.Faults, once however many takes it
        // has.
        var faults = all.SelectMany(m => m.Faults().Select(f => $"{m.Row.Name} {m.Take}: {f}")).Concat(rows.SelectMany(Reading.Faults)).ToList();
        faults.ForEach(Console.WriteLine);
        Console.WriteLine($"{all.Count} takes, {faults.Count} faults");
        return faults.Count == 0 ? 0 : 1;
    }

    /// <summary>The scores bar by bar.</summary>
    public static int Read(string[] words)
    {
        if (words.Length > 1) throw new UsageException("sound-read takes one name.");
        foreach (var row in Named(words.FirstOrDefault("")))
            foreach (var layer in row.Layers.Where(l => l.Name == "score")) Reading.Print(row, layer);
        return 0;
    }

    /// <summary>Waves and spectra side by side; up to four sounds are drawn large.</summary>
    public static int Draw(string[] words)
    {
        if (words.Length is 0 or > 2) throw new UsageException("sound-draw needs a file, and may take a name.");
        var made = Made(Named(words.ElementAtOrDefault(1) ?? ""), done => done);
        // Both layouts are 1530 wide: one column, or five of 306.
        var (wide, high, columns) = made.Count <= 4 ? (1530, 230, 1) : (306, 156, 5);
        // Rounds the rows up: 7 sounds in 5 columns give (7 + 4) / 5 = 2 rows, and the seventh
        // lands at 306, 156.
        using var sheet = new SKBitmap(wide * columns, high * ((made.Count + columns - 1) / columns));
        sheet.Erase(new(0xFF0B0820));
        foreach (var (i, done) in made.Index())
            Spectrum.Draw(sheet, i % columns * wide, i / columns * high, wide - 6, high - 6, done.Clip, $"{done.Row.Name} {done.Take}");
        // Opened only after all is drawn, so a failed rendering leaves an older picture as it was.
        using var file = File.Create(words[0]);
        sheet.Encode(file, SKEncodedImageFormat.Png, 100);
        return 0;
    }

    static List<Row> Named(string start)
    {
        var rows = Sounds.All.Values.Where(r => r.Name.StartsWith(start, StringComparison.Ordinal)).ToList();
        return rows.Count > 0 ? rows : throw new UsageException($"No sound begins with '{start}'.");
    }

    // In the order of the table, however long each took.
    static List<T> Made<T>(IReadOnlyCollection<Row> rows, Func<Rendering, T> use)
    {
        // Keyed by name and take, so that pair must be unique in the table, or a later result
        // replaces an earlier one.
        var made = new System.Collections.Concurrent.ConcurrentDictionary<(string, string), T>();
        Rendering.Each(rows, done => made[(done.Row.Name, done.Take)] = use(done));
        // Looks up each take of each row, so one that was not rendered throws here instead of
        // going missing.
        return [.. rows.SelectMany(row => row.Takes.Select(take => made[(row.Name, take)]))];
    }
}
