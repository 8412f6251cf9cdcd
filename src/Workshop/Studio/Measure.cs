/*
 * Measures a rendered take once, in the constructor, and lets Faults hold the results against
 * fixed limits and the loudness that the row wants. Loops and single sounds are judged
 * differently: a loop by its whole length and its seam, a single sound by its loudest moment, its
 * two ends and its start.
 */
using Mirelune.Sound;

namespace Mirelune.Workshop;

/// <summary>What can be measured of one finished take.</summary>
sealed record Measure
{
    public Row Row { get; }
    public string Take { get; }
    public double Seconds { get; }
    public double Lufs { get; }
    public double Peak { get; }
    public double HeldBack { get; }
    public double Offset { get; }
    public double Seam { get; }
    public double Delay { get; }

    public Measure(Rendering done)
    {
        var (row, take, clip, heldBack) = done;
        (Row, Take, Seconds, HeldBack) = (row, take, clip.Seconds, heldBack);
        Lufs = row.Loops ? Loudness.Integrated(clip) : Loudness.Momentary(clip);
        var peak = clip.Peak();
        // The tiny addend keeps the logarithm finite: silence gives -180 dB.
        Peak = 20 * Math.Log10(peak + 1e-9);
        var x = clip.Left;
        double sum = 0, change = 0;
        foreach (var v in x) sum += v;
        Offset = Math.Abs(sum / x.Length);
        for (var i = 2; i < x.Length; i++) change = Math.Max(change, Math.Abs(x[i] - x[i - 1]));
        // neither value nor slope may jump more at the seam of a loop than the sound does by itself
        double jump = Math.Abs(x[0] - x[^1]), bend = Math.Abs(x[1] - x[0] - (x[^1] - x[^2])) / 2;
        // For a loop, 1 means a seam as rough as the sound's own largest step. For others it is
        // the louder end beside the peak: .02 at a peak of .5 gives .04, a fault.
        Seam = row.Loops ? Math.Max(jump, bend) / change : Math.Max(Math.Abs(x[0]), Math.Abs(x[^1])) / peak;
        // The sound begins where either channel reaches 4% of the peak.
        var first = 0;
        while (Math.Abs(x[first]) < peak * .04f && Math.Abs(clip.Right[first]) < peak * .04f) first++;
        Delay = first / (double)Clip.Rate;
    }

    public IEnumerable<string> Faults()
    {
        if (Peak > -.9) yield return $"peak {Peak:0.0} dB";
        if (HeldBack > 4) yield return $"peaks held back by {HeldBack:0.0} dB";
        // Too quiet counts as much as too loud.
        if (Math.Abs(Lufs - Row.Lufs) > 1) yield return $"{Lufs:0.0} LUFS, wanted {Row.Lufs:0.0}";
        if (Offset > .0003) yield return $"offset {Offset:0.0000}";
        if (Seam > (Row.Loops ? 1 : .02)) yield return $"click at its end, {Seam:0.00}";
        if (!Row.Loops && Delay > .2) yield return $"silent for {Delay:0.00} s";
    }
}
