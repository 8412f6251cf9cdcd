namespace Mirelune.Services;

/// <summary>How the neighbours' days pass, even while nobody plays.</summary>
partial class Neighbours
{
    const string FirstStart = "first_start";

    readonly long seed = Kept(database, "seed", () => givenSeed ?? Random.Shared.Next());
    long firstDay = Kept(database, FirstStart, () => clock.Now() / Hour * Hour);

    /// <summary>Done before the first player comes, so that he finds teams that have been talking.</summary>
    public void MoveIn()
    {
        if (database.One($"SELECT 1 FROM account WHERE id < {Accounts.FirstPlayer}", _ => true)) return;
        var begin = Math.Min(Week.At(firstDay).Begin, Recent(firstDay));
        foreach (var person in town.People)
            database.Run($"INSERT INTO account (id, name, stars, country_code) VALUES ({person.Id}, {person.Name}, {Stars(person, begin)}, {person.Country})");
        foreach (var home in town.Teams)
        {
            var members = town.People.Where(person => person.Team == home.Id).ToList();
            database.Run($"""
                INSERT INTO room (id, title, title_lower, country_code, cover_id, owner_id, description, is_private, min_level, max_members)
                VALUES ({home.Id}, {home.Title}, {home.Title.ToLowerInvariant()}, {home.Country}, {home.Badge}, {members[0].Id}, {home.Description}, {home.Closed}, {home.MinLevel}, {Teams.MaxMembers})
                """);
            foreach (var person in members) database.Run($"INSERT INTO member VALUES ({home.Id}, {person.Id}, {(person == members[0] ? Rank.Creator : Rank.Member)})");
        }
        Plan(new(begin, DeedKind.Hour));
    }

    /// <summary>The day from which everything missed is made up for.</summary>
    static long Recent(long now) => (now - LongestAbsence) / Week.Day * Week.Day;

    /// <summary>Older hours pass in larger steps, each to the next beginning or end of the contests.</summary>
    static long NextHour(long at, long now)
    {
        var week = Week.At(at);
        return at >= Recent(now) ? at + Hour : Math.Min(Recent(now), at < week.End ? week.End : week.Begin + 7 * Week.Day);
    }

    /// <summary>
    /// The clock was far ahead and has been corrected. So that the neighbours don't wait until that time comes again, their plans move back with the clock,
    /// and the stars that they won in the meantime are taken back.
    /// </summary>
    void FollowClock(long now)
    {
        var ahead = (database.One($"SELECT due FROM deed WHERE kind = {DeedKind.Hour}", row => row.GetInt64(0)) - now - 1) / Hour * Hour;
        if (ahead < 2 * Hour) return;
        var week = Week.At(now);
        database.Run($"DELETE FROM deed WHERE kind = {DeedKind.ContestsEnd}");
        database.Run($"UPDATE deed SET due = max(due - {ahead}, {now}) WHERE due > {now}");
        if (week.RunsAt(now)) Plan(new(week.End + 3, DeedKind.ContestsEnd));
        database.Run($"DELETE FROM score WHERE contest > {week.Tournament}");
        if (firstDay > now)
        {
            firstDay = now / Hour * Hour;
            database.Run($"UPDATE meta SET value = {firstDay.ToString()} WHERE name = {FirstStart}");
        }
        foreach (var person in town.People) database.Run($"UPDATE account SET stars = {Stars(person, now)} WHERE id = {person.Id}");
    }

    void PassHour(long at, bool isRecent)
    {
        var week = Week.At(at);
        Play(at);
        if (at == week.Begin)
        {
            Plan(new(week.End + 3, DeedKind.ContestsEnd)); // 3 s late: the game counts whole seconds, and forgets a contest only when it is certainly over
            foreach (var player in PlayersInTeams()) outbox.Tell([player], "contest_started", contests.Stages(teams.Of(player)?.id ?? 0, at));
            contests.Tidy(at);
        }
        if (at % Week.Day == 0 && isRecent) PlanDay(at);
    }

    /// <summary>All neighbours win their stars, which also count in their teams' contests.</summary>
    void Play(long at)
    {
        var week = Week.At(at - 1); // of the hour that has just ended
        var before = database.All($"""
            SELECT id, stars, coalesce((SELECT room FROM member WHERE account = id AND rank < {Rank.Dismissed}), 0) FROM account WHERE id < {Accounts.FirstPlayer}
            """, row => (Id: row.GetInt64(0), Stars: row.GetInt64(1), Room: row.GetInt64(2))).ToDictionary(row => row.Id);
        foreach (var person in town.People)
        {
            var (_, had, room) = before[person.Id];
            var has = Stars(person, at);
            if (has <= had) continue;
            database.Run($"UPDATE account SET stars = {has} WHERE id = {person.Id}");
            if (room == 0 || !week.RunsAt(at - 1)) continue;
            if (contests.Add(week.Chest, person.Id, room, has - had, at)) StageReached(room, at);
        }
    }

    void PlanDay(long day)
    {
        foreach (var room in database.All($"SELECT DISTINCT room FROM member WHERE account < {Accounts.FirstPlayer} AND rank < {Rank.Dismissed}", row => row.GetInt64(0)))
        {
            var dice = new Dice(seed, room, day);
            // two lines an evening, between 18:00 and 1:00, far enough apart for a dialogue to end
            var evening = NextLocal(day, hour: 18);
            var cheers = day / Week.Day % 3 == 0 && Week.At(evening).RunsAt(evening);
            Plan(new(evening + dice.Between(0, 200) * Minute, cheers ? DeedKind.Cheer : DeedKind.Chat, room));
            Plan(new(evening + dice.Between(210, 410) * Minute, DeedKind.Chat, room));
            if (dice.Between(1, 3) > 1) Plan(new(NextLocal(day, hour: 10) + dice.Between(0, 720) * Minute, DeedKind.AskForLives, room));
        }
    }

    long Stars(Neighbour person, long at) => (long)Math.Max(0, person.Stars + person.StarsADay * (at - firstDay) / Week.Day);

    /// <summary>When local clocks next show that hour.</summary>
    long NextLocal(long from, int hour) => from + (hour * Hour - SecondOfDay(from) + Week.Day) % Week.Day;

    long SecondOfDay(long at) =>
        (long)TimeZoneInfo.ConvertTime(DateTimeOffset.FromUnixTimeSeconds(at), clock.LocalTimeZone).TimeOfDay.TotalSeconds;

    List<long> PlayersInTeams() =>
        database.All($"SELECT account FROM member WHERE account >= {Accounts.FirstPlayer} AND rank < {Rank.Dismissed}", row => row.GetInt64(0));

    static long Kept(Database database, string name, Func<long> first) => database.Change(() =>
    {
        if (database.One($"SELECT value FROM meta WHERE name = {name}", row => row.GetString(0)) is { } kept) return long.Parse(kept);
        var value = first();
        database.Run($"INSERT INTO meta VALUES ({name}, {value.ToString()})");
        return value;
    });
}
