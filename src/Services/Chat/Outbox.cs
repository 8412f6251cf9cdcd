namespace Mirelune.Services;

/// <summary>News for players about a change, to be sent once the change is written. Filled and emptied only within changes.</summary>
sealed class Outbox
{
    List<Push> waiting = [];

    /// <param name="evenCaller">Whether the connection that asked for the change is told as well. Usually its reply is enough.</param>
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

    /// <summary>Does the work. If it throws, its news is dropped.</summary>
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
