using System.Threading.Channels;

namespace Mirelune.Services;

/// <summary>
/// The log of a separate server. A terminal stops taking text while somebody selects some or scrolls back, and players must not wait for that.
/// Lines that come faster than anybody can play are left out, or a stranger could fill the disk with them.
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
