namespace Mirelune.Services;

/// <summary>How the neighbours react to players. The public methods are called when a player's request has been carried out.</summary>
partial class Neighbours
{
    const int Newcomers = 5;

    public void Founded(long room, long at) => Plan(new(at + 10 * Minute, DeedKind.Arrive, room, About: 1));

    public void Joined(long room, long account, long at) =>
        Plan(new(at + new Dice(seed, room, at).Between(60, 180), DeedKind.Welcome, room, About: account));

    public void Knocked(long room, long request, long at) =>
        Plan(new(at + new Dice(seed, room, at).Between(60, 290), DeedKind.LetIn, room, About: request));

    /// <summary>Somebody has written to his team.</summary>
    public void Heard(Message message)
    {
        if (IsGreeting(message.content)) Plan(new(message.created_at + new Dice(seed, message.room_id, message.created_at).Between(20, 90), DeedKind.Greet, message.room_id));
    }

    /// <summary>A player has asked for lives: several neighbours give one, the first quite soon.</summary>
    public void Asked(Message request) => PlanLives(request, fewest: 3, most: 5, first: (2 * Minute, 9 * Minute), between: (Minute, 20 * Minute));

    /// <summary>A player has answered a request.</summary>
    public void Helped(Message request, long at)
    {
        if (request.user_id < Accounts.FirstPlayer) Plan(new(at + new Dice(seed, request.room_id, at).Between(15, 90), DeedKind.Thank, request.room_id, request.user_id));
    }

    public void StageReached(long room, long at) => Plan(new(at + new Dice(seed, room, at).Between(30, 120), DeedKind.Celebrate, room));

    /// <summary>A player has won stars, and may have overtaken somebody.</summary>
    public void Overtook(long account, long before, long after, long at)
    {
        var overtaken = database.One($"""
            SELECT member.room, id FROM member JOIN member AS other USING (room) JOIN account ON id = other.account
            WHERE member.account = {account} AND member.rank < {Rank.Dismissed} AND other.rank < {Rank.Dismissed}
                AND id < {Accounts.FirstPlayer} AND stars >= {before} AND stars < {after} ORDER BY stars DESC LIMIT 1
            """, row => (Room: row.GetInt64(0), Id: row.GetInt64(1)));
        if (overtaken.Id != 0) Plan(new(at + new Dice(seed, overtaken.Id, at).Between(60, 300), DeedKind.Overtaken, overtaken.Room, overtaken.Id));
    }

    void LetIn(long room, long request, long at)
    {
        var owner = teams.Get(room).owner_id;
        if (owner >= Accounts.FirstPlayer) return; // a player decides for himself
        Joined(room, teams.LetIn(owner, request).user_id, at);
    }

    void AskForLives(long room, long at)
    {
        var dice = new Dice(seed, room, at);
        if (At(room) is not { Count: > 0 } here) return;
        // fewer givers, so that players can help too
        PlanLives(teams.AskForLives(dice.Pick(here), room, at), fewest: 1, most: 3, first: (20 * Minute, 2 * Hour), between: (10 * Minute, 2 * Hour));
    }

    void PlanLives(Message request, int fewest, int most, (long From, long To) first, (long From, long To) between)
    {
        var dice = new Dice(seed, request.room_id, request.created_at);
        var givers = At(request.room_id).Where(person => person != request.user_id).ToList();
        var due = request.created_at + dice.Between(first.From, first.To);
        for (var left = dice.Between(fewest, most); left > 0 && givers.Count > 0; left--)
        {
            var giver = dice.Pick(givers);
            givers.Remove(giver);
            Plan(new(due, DeedKind.GiveLife, request.room_id, giver, request.id));
            due += dice.Between(between.From, between.To);
        }
    }

    void GiveLife(long giver, long request, long at)
    {
        var answered = teams.GiveLife(giver, request, at);
        if (answered.replies.Length == 1 && answered.user_id >= Accounts.FirstPlayer) Plan(new(at + 5, DeedKind.Gift, answered.room_id, giver));
    }

    /// <summary>A neighbour without a team, or from one that its players have left, joins a player's team.</summary>
    /// <param name="number">Counts the team's newcomers, from 1.</param>
    void Arrive(long room, long number, long at)
    {
        var team = teams.Get(room);
        if (!HasPlayers(room)) return;
        var free = town.People.Where(person => person.Team == 0 && !HasPlayers(teams.Of(person.Id)?.id ?? 0) && !Knows(person.Id, room)).ToList();
        if (free.Exists(person => person.Country == team.country_code)) free.RemoveAll(person => person.Country != team.country_code);
        if (free.Count > 0 && team.members_count < team.max_members)
        {
            var newcomer = new Dice(seed, room, at).Pick(free).Id;
            if (teams.Of(newcomer) is { } empty) teams.Leave(newcomer, empty.id, at);
            if (team.is_private) teams.Knock(newcomer, room, at);
            else
            {
                teams.Join(newcomer, room, at);
                Joined(room, newcomer, at);
            }
            number++;
        }
        if (number <= Newcomers) Plan(new(at + Week.Day, DeedKind.Arrive, room, About: number));
    }

    /// <summary>Whether he was dismissed from this team, or has asked to join it before.</summary>
    bool Knows(long person, long room) => database.One($"""
        SELECT 1 FROM member WHERE room = {room} AND account = {person}
        UNION ALL SELECT 1 FROM message WHERE room_id = {room} AND user_id = {person} AND type_id = {MessageType.UserRequest}
        """, _ => true);

    bool HasPlayers(long room) =>
        database.One($"SELECT 1 FROM member WHERE room = {room} AND account >= {Accounts.FirstPlayer} AND rank < {Rank.Dismissed}", _ => true);

    /// <summary>The neighbours in a team.</summary>
    List<long> At(long room) => database.All($"""
        SELECT account FROM member WHERE room = {room} AND account < {Accounts.FirstPlayer} AND rank < {Rank.Dismissed} ORDER BY account
        """, row => row.GetInt64(0));
}
