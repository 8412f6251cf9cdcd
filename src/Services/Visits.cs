using System.Globalization;
using System.Security.Cryptography;

namespace Mirelune.Services;

/// <summary>
/// Games that wait until somebody has signed in on the network's page. Two secrets belong to each: the key in the page's address lets one
/// person answer once, the ticket stays with the game and alone fetches what was answered. Nothing of it is worth keeping on a disk.
/// </summary>
sealed class Visits(TimeProvider clock)
{
    const int Most = 1000;

    static readonly TimeSpan patience = TimeSpan.FromMinutes(10);

    /// <param name="Number">Shown by the page and by the game, so that nobody answers for a stranger's game.</param>
    public sealed record Visit(string Key, string Ticket, string Number, long Ends)
    {
        /// <summary>Who has come; 0 while nobody has.</summary>
        public long Person { get; set; }

        /// <summary>The game knows; the page still says so when it is opened again.</summary>
        public bool IsTold { get; set; }
    }

    readonly Lock one = new();
    readonly List<Visit> open = [];

    /// <returns>none when too many games wait already.</returns>
    public Visit? Begin()
    {
        lock (one)
        {
            if (open.Count >= Most) Tidy();
            if (open.Count >= Most) return null;
            var number = RandomNumberGenerator.GetInt32(1000, 10_000).ToString(CultureInfo.InvariantCulture);
            var visit = new Visit(Accounts.NewPass(), Accounts.NewPass(), number, clock.Now() + (long)patience.TotalSeconds);
            open.Add(visit);
            return visit;
        }
    }

    /// <returns>none when the page has had its time, or its game no longer waits.</returns>
    public Visit? Find(string? key)
    {
        lock (one)
        {
            Tidy();
            return open.Find(visit => visit.Key == key);
        }
    }

    /// <returns>false when somebody else was quicker, or the game no longer waits.</returns>
    public bool Answer(Visit visit, long person)
    {
        lock (one)
        {
            if (visit.Person == 0 && open.Contains(visit)) visit.Person = person;
            return visit.Person == person;
        }
    }

    /// <summary>For the game that has begun it, and only once.</summary>
    /// <returns>The person, 0 while the page is still open, none when there is nothing to wait for.</returns>
    public long? Take(string ticket)
    {
        lock (one)
        {
            Tidy();
            var visit = open.Find(visit => visit.Ticket == ticket && !visit.IsTold);
            if (visit is { Person: > 0 }) visit.IsTold = true;
            return visit?.Person;
        }
    }

    /// <summary>The player has changed his mind in the game.</summary>
    public void Drop(string ticket)
    {
        lock (one) open.RemoveAll(visit => visit.Ticket == ticket);
    }

    void Tidy() => open.RemoveAll(visit => visit.Ends <= clock.Now());
}
