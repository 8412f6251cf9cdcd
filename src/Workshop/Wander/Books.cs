using System.Diagnostics;
using Korva.Utilites;
using Mirelune.Stage;
using static Korva.Utilites.Managers;

namespace Mirelune.Workshop;

/// <summary>Everything that comes into the purse or leaves it, and the code that caused it.</summary>
sealed class Books
{
    const int Callers = 5;
    const int Soon = 240; // frames; the same sum for the same reason comes again only later

    sealed record Entry(long Frame, PlayerItemType Kind, int Count, string Reason);

    readonly List<Entry> entries = [];
    int checkedTo, startsBefore;

    /// <summary>Begins anew with what the player has now.</summary>
    public void Open()
    {
        entries.Clear();
        (checkedTo, startsBefore) = (0, dataMgr.GetPlayerTotalStartCount());
        Purse.Booked = (kind, count) => entries.Add(new(App.Clock.Frame, kind, count, Reason()));
    }

    public IEnumerable<string> Last(int count) => entries.TakeLast(count).Select(static entry => $"{entry.Frame}: {entry.Count:+0;-0} {entry.Kind} by {entry.Reason}");

    /// <returns>What was given twice or paid for nothing; nothing when all is right.</returns>
    public string? Check()
    {
        var from = checkedTo;
        checkedTo = entries.Count;
        for (var i = from; i < entries.Count; i++)
        {
            var entry = entries[i];
            if (entry.Count <= 0 || IsOfTheLevel(entry)) continue;
            for (var k = i - 1; k >= 0 && entry.Frame - entries[k].Frame < Soon; k--)
                if (entries[k].Frame != entry.Frame && entries[k] with { Frame = entry.Frame } == entry && Together(entries[k]).SequenceEqual(Together(entry)))
                    return $"Booked twice: {entry.Count} {entry.Kind} by {entry.Reason}";
        }
        var paid = Frames(static entry => entry.Count < 0 && (entry.Reason.Contains("GameProcessing.Pay") || entry.Reason.Contains("CheckEntry")));
        var back = Frames(static entry => entry.Count > 0 && (entry.Reason.Contains("GiveEntryBack") || entry.Reason.Contains("CancelStart") || entry.Reason.Contains("FailStart")));
        var starts = dataMgr.GetPlayerTotalStartCount() - startsBefore;
        if (starts < 0) Open(); // the player has taken the progress of his other device
        return starts >= 0 && paid - back > starts ? $"{paid} entries paid and {back} given back, but {starts} levels begun." : null;
    }

    // What came at once for one reason: two products may well hold the same number of wild cards.
    IEnumerable<(PlayerItemType, int)> Together(Entry one) =>
        entries.Where(entry => entry.Frame == one.Frame && entry.Reason == one.Reason).Select(static entry => (entry.Kind, entry.Count));

    int Frames(Func<Entry, bool> which) => entries.Where(which).Select(static entry => entry.Frame).Distinct().Count();

    // cards pay the same sum again and again
    static bool IsOfTheLevel(Entry entry) => entry.Reason.Contains("LevelBooks") || entry.Reason.Contains("UpdateField") || entry.Reason.Contains("Experience");

    static string Reason() => string.Join(" < ", new StackTrace(2).GetFrames().Select(static frame => frame.GetMethod())
        .Where(static method => method?.DeclaringType is { } type && type != typeof(DataMgr) && type != typeof(Purse) && type.Namespace?.StartsWith("System") is not true)
        .Take(Callers).Select(static method => $"{method?.DeclaringType?.Name}.{method?.Name}"));
}
