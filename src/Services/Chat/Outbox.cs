namespace Mirelune.Services;

/// <summary>What players are to be told once the change that it speaks of is written. Filled and emptied within changes only.</summary>
sealed class Outbox
{
    List<Push> waiting = [];

    /// <param name="evenCaller">The caller reads of the change in his reply; true if the game expects to be told as well.</param>
    public void Tell(IReadOnlyCollection<long> accounts, string name, object? payload, bool evenCaller = false)
    {
        if (accounts.Count > 0) waiting.Add(new(accounts, name, payload, evenCaller));
    }

    public List<Push> Take()
    {
        var taken = waiting;
        waiting = [];
        return taken;
    }

    /// <summary>Does the work, or forgets whatever it wanted to tell.</summary>
    public void During(Action work)
    {
        var before = waiting.Count;
        try { work(); }
        catch
        {
            waiting.RemoveRange(before, waiting.Count - before);
            throw;
        }
    }
}

readonly record struct Push(IReadOnlyCollection<long> Accounts, string Name, object? Payload, bool EvenCaller);
