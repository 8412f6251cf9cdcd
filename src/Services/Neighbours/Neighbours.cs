namespace Mirelune.Services;

/// <summary>
/// The townspeople, who play and talk like players. Whatever they are going to do is stored with the time when it is due. What fell due
/// while the program was off is made up for before anybody could notice. All chance comes from the seed.
/// </summary>
sealed partial class Neighbours(Database database, Teams teams, Contests contests, Outbox outbox, Town town, TimeProvider clock, int? givenSeed, Action<string> warn)
{
    const long Minute = 60, Hour = 60 * Minute;
    const long LongestAbsence = 2 * Week.Day; // older talk isn't made up for, nobody would read it

    long latest = long.MaxValue; // time of the last call; unknown at first

    /// <summary>Does everything that has fallen due, as part of a change that the caller has begun.</summary>
    public void CatchUp(long now)
    {
        if (now < latest) FollowClock(now);
        latest = now;
        while (Next(now) is { } deed)
        {
            if (deed.Kind == DeedKind.Hour) Plan(deed with { Due = NextHour(deed.Due, now) });
            try { outbox.During(() => database.Attempt(() => Do(deed, now))); }
            catch (Refusal) { } // he was too late: the team is full, or the request was answered
            catch (Exception e) when (!Complaints.IsOfDisk(e)) { warn($"A neighbour could not do his {deed.Kind}: {e}"); } // the others go on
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
