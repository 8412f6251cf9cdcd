namespace Mirelune.Services;

/// <summary>A player who is out of lives asks his team, and later takes what was given.</summary>
partial class Teams
{
    const int Helpers = 5; // answers to one request
    const int LifeRequestTimeout = 4 * 60 * 60;
    const int NameLength = 20;
    const string LifeRequested = "life_requested", LifeGiven = "life_accepted"; // sic

    public Message AskForLives(long account, long room, long at)
    {
        Own(account, room);
        if (database.Run($"UPDATE account SET life_request_time = {at} WHERE id = {account} AND life_request_time NOT BETWEEN {at - LifeRequestTimeout + 1} AND {at}") == 0)
            throw new Refusal("It is too early to ask for lives again");
        var request = Write(account, room, MessageType.LifeRequest, LifeRequested, at);
        outbox.Tell(Circle(room), "message", request, evenCaller: true); // the button in his own game waits for it
        return request;
    }

    /// <returns>The request, with the new answer in it.</returns>
    public Message GiveLife(long account, long request, long at)
    {
        var asked = Read(request);
        var room = Own(account, asked.room_id).id;
        if (asked.type_id != MessageType.LifeRequest || Of(asked.user_id)?.id != room) throw new Refusal("Nobody in your team has asked for this");
        if (asked.user_id == account) throw new Refusal("This is your own request");
        if (asked.replies.Contains(account)) throw new Refusal("You have helped already");
        if (asked.replies.Length >= Helpers) throw new Refusal("There are enough helpers");

        database.Run($"INSERT INTO reply VALUES ({request}, {account})");
        database.Run($"UPDATE room SET life_accept_count = life_accept_count + 1 WHERE id = {room}");
        if (asked.user_id >= Accounts.FirstPlayer) database.Run($"INSERT INTO life (account, giver, created_at) VALUES ({asked.user_id}, {account}, {at})");
        var answered = Read(request);
        outbox.Tell(Circle(room), "life_accepted", answered);
        return answered;
    }

    /// <summary>What was given to somebody and not yet taken.</summary>
    public List<Message> Lives(long account) => database.All($"""
        SELECT life.id, giver, name, created_at FROM life JOIN account ON account.id = giver WHERE life.account = {account} ORDER BY life.id
        """, row => new Message(row.GetInt64(0), MessageType.LifeRequest, row.GetInt64(1), row.GetString(2), 0, LifeGiven, row.GetInt64(3), [], 0));

    public void TakeLife(long account, long life)
    {
        if (database.Run($"DELETE FROM life WHERE id = {life} AND account = {account}") == 0) throw new Refusal("This life was taken already");
    }

    /// <summary>Declines the lives that somebody has given.</summary>
    /// <returns>The lives that are left.</returns>
    public List<Message> DeclineLives(long account, long giver)
    {
        database.Run($"DELETE FROM life WHERE account = {account} AND giver = {giver}");
        return Lives(account);
    }

    public UserProfile Profile(long account, long at)
    {
        var (id, _, name, rank, score, star) = Person(account);
        var asked = database.One($"SELECT life_request_time FROM account WHERE id = {account}", row => row.GetInt64(0));
        return new(id, true, name, rank, score, star, at, asked <= at ? asked : 0, LifeRequestTimeout); // the clock may have been ahead
    }

    public void Rename(long account, string name)
    {
        name = Texts.Fitting(name, NameLength);
        database.Run($"UPDATE account SET name = {name} WHERE id = {account}");
    }
}
