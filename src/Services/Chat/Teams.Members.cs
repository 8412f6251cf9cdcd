using Microsoft.Data.Sqlite;

namespace Mirelune.Services;

/// <summary>How players join and leave.</summary>
partial class Teams
{
    const string Knocked = "user_requested", Rejected = "user_rejected", Joined = "user_joined", Left = "user_leaved", Dismissed = "user_dismissed"; // sic

    /// <summary>Those who were dismissed are listed too.</summary>
    public List<User> Members(long account, long room)
    {
        Own(account, room);
        return database.All($"SELECT id, id = {account}, name, rank, stars FROM member JOIN account ON id = account WHERE room = {room} ORDER BY stars DESC, id", ReadUser);
    }

    public Room Join(long account, long room, long at)
    {
        if (Of(account) is not null) throw new Refusal("You are in a team already");
        if (Open(account, room).is_private) throw new Refusal("This team is closed, ask to be let in"); // the game looks for "team is closed"
        Enter(room, account, Rank.Member);
        Note(account, room, Joined, at);
        outbox.Tell(Circle(room, except: account), "user_joined", Person(account));
        return Get(room);
    }

    /// <summary>Asks a closed team to be let in. A second knock is the same request.</summary>
    public Message Knock(long account, long room, long at)
    {
        if (Of(account) is not null) throw new Refusal("You are in a team already");
        var owner = Open(account, room).owner_id;
        var before = database.One($"""
            SELECT * FROM talk WHERE room_id = {room} AND user_id = {account} AND type_id = {MessageType.UserRequest} AND replies IS NULL
            """, ReadMessage);
        if (before is not null) return before;

        var request = Write(account, room, MessageType.UserRequest, Knocked, at);
        outbox.Tell([owner], "message", request);
        return request;
    }

    public Message LetIn(long owner, long request)
    {
        var knock = OpenKnock(owner, request);
        if (Of(knock.user_id) is not null) throw new Refusal("This player is in a team already");
        Open(knock.user_id, knock.room_id);
        database.Run($"INSERT INTO reply VALUES ({request}, {owner})");
        Enter(knock.room_id, knock.user_id, Rank.Member);
        var answered = Read(request);
        outbox.Tell([knock.user_id], "user_accepted", answered);
        outbox.Tell(Circle(knock.room_id, except: knock.user_id), "user_joined", Person(knock.user_id));
        return answered;
    }

    public Message TurnAway(long owner, long request)
    {
        var knock = OpenKnock(owner, request);
        database.Run($"INSERT INTO reply VALUES ({request}, {owner})");
        // the game takes an answered request as accepted unless its text says otherwise
        database.Run($"UPDATE message SET content = {Rejected} WHERE id = {request}");
        return Read(request);
    }

    /// <summary>
    /// Tells a player, once, which teams have turned him away since he was last here. If he has found another team meanwhile, he needn't know.
    /// </summary>
    public void TellRefusals(long account)
    {
        var refusals = database.All($"SELECT * FROM talk WHERE user_id = {account} AND type_id = 3 AND content = {Rejected}", ReadMessage); // 3: for the index
        foreach (var refusal in refusals)
        {
            database.Run($"DELETE FROM message WHERE id = {refusal.id}");
            if (Of(account) is null) outbox.Tell([account], "user_rejected", refusal, evenCaller: true);
        }
    }

    public Message Dismiss(long owner, long room, long account, long at)
    {
        CheckOwner(owner, room);
        if (account == owner || Of(account)?.id != room) throw new Refusal("This player is no member of your team");
        database.Run($"UPDATE member SET rank = {Rank.Dismissed} WHERE room = {room} AND account = {account}");
        var note = Note(account, room, Dismissed, at);
        outbox.Tell([account, .. Circle(room)], "user_dismissed", Person(account) with { rank = Rank.Dismissed });
        outbox.Tell(Circle(room), "message", note);
        return note;
    }

    public void HandOver(long owner, long room, long account)
    {
        CheckOwner(owner, room);
        if (Of(account)?.id != room) throw new Refusal("This player is no member of your team");
        Lead(room, account);
    }

    /// <summary>When the owner leaves, the best player takes over. An empty team is deleted.</summary>
    public void Leave(long account, long room, long at)
    {
        var owned = Own(account, room).owner_id == account;
        var leaver = Person(account);
        database.Run($"DELETE FROM member WHERE room = {room} AND account = {account}");
        outbox.Tell([account], "user_leaved", leaver); // his other devices
        var others = Circle(room);
        if (others.Count == 0)
        {
            database.Run($"DELETE FROM room WHERE id = {room}");
            return;
        }
        if (owned) Lead(room, others[0]);
        outbox.Tell(others, "user_leaved", leaver);
        outbox.Tell(others, "message", Note(account, room, Left, at));
    }

    /// <summary>Members of a team, the best first.</summary>
    List<long> Circle(long room, long except = 0) => database.All($"""
        SELECT id FROM member JOIN account ON id = account WHERE room = {room} AND rank < {Rank.Dismissed} AND id <> {except} ORDER BY stars DESC, id
        """, row => row.GetInt64(0));

    User Person(long account) => database.One($"""
        SELECT id, 0, name, coalesce((SELECT rank FROM member WHERE account = id AND rank < {Rank.Dismissed}), {Rank.Guest}), stars FROM account WHERE id = {account}
        """, ReadUser) ?? throw new Refusal("This player does not exist");

    /// <summary>The team, if it has room for him and hasn't dismissed him.</summary>
    Room Open(long account, long room)
    {
        var team = Get(room);
        if (database.One($"SELECT 1 FROM member WHERE room = {room} AND account = {account} AND rank = {Rank.Dismissed}", _ => true))
            throw new Refusal("You were dismissed from this team"); // the game looks for "dismissed"
        return team.members_count < team.max_members ? team : throw new Refusal("Room contains maximum"); // sic: the game looks for it
    }

    Message OpenKnock(long owner, long request)
    {
        var knock = Read(request);
        CheckOwner(owner, knock.room_id);
        return knock.type_id == MessageType.UserRequest && knock.replies.Length == 0 ? knock : throw new Refusal("This request is no longer open");
    }

    void Enter(long room, long account, Rank rank)
    {
        // now that he has a team, his requests to others are withdrawn
        database.Run($"""
            DELETE FROM message WHERE user_id = {account} AND type_id = {MessageType.UserRequest} AND NOT EXISTS (SELECT 1 FROM reply WHERE message = id)
            """);
        database.Run($"INSERT INTO member VALUES ({room}, {account}, {rank})");
    }

    void Lead(long room, long account)
    {
        database.Run($"UPDATE member SET rank = CASE account WHEN {account} THEN {Rank.Creator} ELSE {Rank.Member} END WHERE room = {room} AND rank < {Rank.Dismissed}");
        database.Run($"UPDATE room SET owner_id = {account} WHERE id = {room}");
    }

    static User ReadUser(SqliteDataReader row) =>
        new(row.GetInt64(0), row.GetBoolean(1), row.GetString(2), (Rank)row.GetInt32(3), row.GetInt64(4), row.GetInt64(4));
}
