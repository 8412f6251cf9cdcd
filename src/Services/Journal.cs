using System.Threading.Channels;

namespace Mirelune.Services;

/// <summary>
/// The log of a server of its own. Whoever marks text in its window, or scrolls back, holds up what is written there, and no player may wait
/// for that. What comes faster than anybody can play is left out, or a stranger could fill the disk with it.
/// </summary>
sealed class Journal
{
    const int MostWaiting = 1000;

    readonly Channel<string> lines = Channel.CreateBounded<string>(new BoundedChannelOptions(MostWaiting) { SingleReader = true });
    readonly Pace pace = new(MostWaiting, TimeSpan.FromSeconds(1) / 50);
    readonly TextWriter paper;
    int leftOut;

    public Journal(TextWriter paper)
    {
        this.paper = paper;
        _ = Task.Run(Write);
    }

    public void Tell(string line)
    {
        if (!lines.Writer.TryWrite($"{DateTime.Now:yyyy-MM-dd HH:mm:ss} {line}")) Interlocked.Increment(ref leftOut);
    }

    async Task Write()
    {
        await foreach (var line in lines.Reader.ReadAllAsync())
        {
            await Task.Delay(pace.Next());
            paper.WriteLine(Interlocked.Exchange(ref leftOut, 0) is > 0 and var count ? $"{line} (and {count} more lines)" : line);
        }
    }
}
