namespace Mirelune.Services;

/// <summary>
/// The townspeople, who play and talk like anybody else. All that they do is in an agenda and happens at its time, whether somebody
/// looks or not: what fell due while the program was off is made up for as soon as it matters. Chance comes from the seed alone.
/// </summary>
sealed partial class Neighbours(Database database, Teams teams, Contests contests, Outbox outbox, Town town, TimeProvider clock, int? givenSeed, Action<string> warn)
{
    const long Minute = 60, Hour = 60 * Minute;
    const long LongestAbsence = 2 * Week.Day; // nobody reads what was said in a longer one

    long latest = long.MaxValue; // when they were last asked for; unknown at first

    /// <summary>Lets everything happen that has fallen due. Part of a change that the caller has begun.</summary>
    public void CatchUp(long now)
    {
        if (now < latest) FollowClock(now);
        latest = now;
        while (Next(now) is { } deed)
        {
            if (deed.Kind == DeedKind.Hour) Plan(deed with { Due = NextHour(deed.Due, now) });
            try { outbox.During(() => database.Attempt(() => Do(deed, now))); }
            catch (Refusal) { } // a chair was taken, a request answered: he was too late, like anybody else
            catch (Exception e) when (!Complaints.IsOfDisk(e)) { warn($"A neighbour could not do his {deed.Kind}: {e}"); } // nobody else has to wait for him
        }
    }

    Deed? Next(long now)
    {
        var (id, deed) = database.One($"SELECT id, due, kind, room, person, about FROM deed WHERE due <= {now} ORDER BY due, id LIMIT 1", row => (row.GetInt64(0),
            new Deed(row.GetInt64(1), (DeedKind)row.GetInt32(2), row.IsDBNull(3) ? null : row.GetInt64(3), row.IsDBNull(4) ? null : row.GetInt64(4), row.GetInt64(5))));
        if (id == 0) return null;
        database.Run($"DELETE FROM deed WHERE id = {id}");
        return deed;
    }

    void Plan(Deed deed) => database.Run($"""
        INSERT INTO deed (due, kind, room, person, about) VALUES ({deed.Due}, {deed.Kind}, {deed.Room}, {deed.Person}, {deed.About})
        """);

    void Do(Deed deed, long now)
    {
        var (at, room, person) = (deed.Due, deed.Room ?? 0, deed.Person ?? 0);
        switch (deed.Kind)
        {
            case DeedKind.Hour: PassHour(at, isRecent: at >= Recent(now)); break;
            case DeedKind.ContestsEnd: outbox.Tell(PlayersInTeams(), "contest_ended", Week.At(at).Contests); break;
            case DeedKind.AskForLives: AskForLives(room, at); break;
            case DeedKind.GiveLife: GiveLife(person, deed.About, at); break;
            case DeedKind.LetIn: LetIn(room, deed.About, at); break;
            case DeedKind.Arrive: Arrive(room, deed.About, at); break;
            default: Speak(deed); break;
        }
    }
}
