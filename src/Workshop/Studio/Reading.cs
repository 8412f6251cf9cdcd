/*
 * Turns scores into text for people and into faults for checks. Print writes a table of bars and
 * then the loudness of each part; Faults yields unknown sound names and dissonances. Both find
 * dissonances through Rubs, which takes a bar's notes from In.
 */
using Mirelune.Sound;

namespace Mirelune.Workshop;

/// <summary>Reads a score bar by bar: its chords, its melodies, and dissonant semitones on a beat.</summary>
static class Reading
{
    public static void Print(Row row, Layer layer)
    {
        var score = Sounds.Open(layer);
        Console.WriteLine($"\n{row.Name}: {score.Title}, {score.Scale.Name}, {score.Chords.Count} bars, " +
            $"{score.Seconds:0.0} s, {score.Notes.Count / score.Seconds:0.0} notes a second");
        for (var bar = 0; bar < score.Chords.Count; bar++)
        {
            // Lists only parts on floor 0, whereas Rubs compares the notes of all floors.
            var sung = In(score, bar).Where(n => n.Part.Floor == 0).GroupBy(n => n.Part.Name)
                .Select(g => g.Key + " " + string.Join(' ', g.Select(n => Pitch.Name(n.Key))));
            Console.WriteLine($"  {bar + 1,2} {score.Chords[bar].Name,-5} {string.Join("; ", sung),-64} {string.Join(", ", Rubs(score, bar))}");
        }

        // The whole and each part are played with a fresh Dice of the same seed, so chance is
        // alike. A part at -22 in a whole of -16 shows -6.
        var whole = Loudness.Integrated(score.Play(new Dice(1)));
        var parts = score.Notes.Select(n => n.Part).Distinct()
            .Select(p => $"{p.Name} {Loudness.Integrated(score.Play(new Dice(1), part => part == p)) - whole:0}");
        Console.WriteLine($"  dB beside the whole: {string.Join(", ", parts)}");
    }

    /// <summary>
    /// A note belongs to the bar in which it begins, even if it sounds on into the next. Percussion
    /// is left out.
    /// </summary>
    static IEnumerable<Note> In(Score score, int bar) => score.Notes.Where(n =>
        (int)n.At / score.BarSteps == bar && n.Part.Instrument is not ("frame" or "shaker" or "tick" or "drum"));

    /// <summary>Two notes a semitone apart, or a seventh that is not the chord's own.</summary>
    static IEnumerable<string> Rubs(Score score, int bar)
    {
        var notes = In(score, bar).ToList();
        var root = score.Scale.Key(score.Chords[bar].Root) % 12;
        for (double beat = bar * score.BarSteps; beat < (bar + 1) * score.BarSteps; beat += score.BeatSteps)
        {
            // A note that ends exactly on the beat is no longer heard. Sorting by key keeps the
            // differences below from being negative.
            var heard = notes.Where(n => n.At <= beat && n.At + n.Length > beat).OrderBy(n => n.Key).ToList();
            // One note of the pair must begin on this beat, so a held clash isn't repeated.
            // Octaves are folded: 13 semitones count as 1. Keys 60 and 71 are 11 apart, allowed
            // only if the lower is the chord's root.
            foreach (var (i, low) in heard.Index())
                foreach (var high in heard.Skip(i + 1).Where(n => n.At == beat || low.At == beat))
                    if ((high.Key - low.Key) % 12 is var apart && (apart == 1 || apart == 11 && low.Key % 12 != root))
                        yield return $"{low.Part.Name} {Pitch.Name(low.Key)} / {high.Part.Name} {Pitch.Name(high.Key)}";
        }
    }

    /// <summary>Names of sounds that don't exist, and dissonant notes.</summary>
    public static IEnumerable<string> Faults(Row row)
    {
        // "music" and "ambience" are accepted without being in Sounds.All.
        foreach (var other in row.Stops.Select(s => s.Name).Concat(row.Starts))
            if (other is not ("music" or "ambience") && !Sounds.All.ContainsKey(other)) yield return $"{row.Name}: there is no {other}";
        foreach (var layer in row.Layers.Where(l => l.Name == "score"))
        {
            var score = Sounds.Open(layer);
            for (var bar = 0; bar < score.Chords.Count; bar++)
                foreach (var rub in Rubs(score, bar)) yield return $"{row.Name}, bar {bar + 1}: {rub}";
        }
    }
}
