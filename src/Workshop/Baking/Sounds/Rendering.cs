using System.Collections.Concurrent;
using Mirelune.Sound;

namespace Mirelune.Workshop;

/// <summary>One take of a sound, made.</summary>
/// <param name="HeldBack">How far its peaks had to be held back, in dB.</param>
sealed record Rendering(Row Row, string Take, Clip Clip, double HeldBack)
{
    /// <summary>Makes every take of the given sounds on all cores and hands each over as soon as it is done.</summary>
    public static void Each(IEnumerable<Row> rows, Action<Rendering> use)
    {
        // longest first, so that no core waits for a piece of music at the end
        var jobs = rows.OrderByDescending(row => row.Loops).SelectMany(row => row.Takes.Select(take => (Row: row, Take: take)));
        Partitioner.Create(jobs, EnumerablePartitionerOptions.NoBuffering).AsParallel().ForAll(job =>
        {
            var clip = Sounds.Make(job.Row, job.Take, out double held);
            use(new(job.Row, job.Take, clip, held));
        });
    }
}
