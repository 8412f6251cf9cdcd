using System.Globalization;
using System.Security.Cryptography;

namespace Mirelune.Services;

/// <summary>
/// Games that wait until somebody has signed in on the network's page. Each has two secrets: the key in the page's address lets one person
/// sign in, once; the ticket stays with the game, and nothing else fetches the result. All of this is kept only in memory.
/// </summary>
sealed class Visits(TimeProvider clock)
{
    const int Most = 1000;

    static readonly TimeSpan patience = TimeSpan.FromMinutes(10);

    /// <param name="Number">Shown by the page and by the game, so that nobody answers for a stranger's game.</param>
    public sealed record Visit(string Key, string Ticket, string Number, long Ends)
    {
        /// <summary>Who has signed in; 0 while nobody has.</summary>
        public long Person { get; set; }

        /// <summary>The game has fetched the result; the page still shows it when opened again.</summary>
        public bool IsTold { get; set; }
    }

    readonly Lock one = new();
    readonly List<Visit> open = [];

    /// <returns>Null if too many games are waiting already.</returns>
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

    /// <returns>Null if the page has expired, or its game no longer waits.</returns>
    public Visit? Find(string? key)
    {
        lock (one)
        {
            Tidy();
            return open.Find(visit => visit.Key == key);
        }
    }

    /// <returns>False if somebody else was quicker, or the game no longer waits.</returns>
    public bool Answer(Visit visit, long person)
    {
        lock (one)
        {
            if (visit.Person == 0 && open.Contains(visit)) visit.Person = person;
            return visit.Person == person;
        }
    }

    /// <summary>Gives the result to the game that is waiting, once.</summary>
    /// <returns>The person; 0 while nobody has signed in, null if there is nothing to wait for.</returns>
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

    /// <summary>The player has cancelled in the game.</summary>
    public void Drop(string ticket)
    {
        lock (one) open.RemoveAll(visit => visit.Ticket == ticket);
    }

    void Tidy() => open.RemoveAll(visit => visit.Ends <= clock.Now());
}
