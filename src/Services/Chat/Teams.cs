using Microsoft.Data.Sqlite;

namespace Mirelune.Services;

/// <summary>
/// The rules of teams, for players and townspeople alike. The caller has checked who is acting, and each method is part of a
/// change that the caller has begun.
/// </summary>
sealed partial class Teams(Database database, Outbox outbox)
{
    public const int MaxMembers = 30;

    const int TitleLength = 24, DescriptionLength = 120;

    /// <summary>The team that somebody is in, if any.</summary>
    public Room? Of(long account) =>
        database.One($"SELECT team.* FROM member JOIN team ON team.id = member.room WHERE account = {account} AND rank < {Rank.Dismissed}", ReadRoom);

    public Room Get(long room) =>
        database.One($"SELECT * FROM team WHERE id = {room}", ReadRoom) ?? throw new Refusal("Room does not found"); // sic: the game looks for it

    /// <summary>Teams of the caller's own country come first, but nobody is hidden: friends may have different languages.</summary>
    /// <param name="after">The last team that the caller has got already; 0 = from the beginning.</param>
    public List<Room> List(long account, long after, long count, string search, string country)
    {
        if (country.Length > 2) throw new Refusal("A country has two letters");
        database.Run($"UPDATE account SET country_code = {country} WHERE id = {account} AND country_code <> {country}");
        return database.All($"""
            WITH listed AS (SELECT *, country_code = {country} AS near FROM team WHERE instr(title_lower, {search.ToLowerInvariant()}) > 0)
            SELECT * FROM listed WHERE {after} = 0 OR (near, star, -id) < (SELECT near, star, -id FROM listed WHERE id = {after})
            ORDER BY near DESC, star DESC, id LIMIT {count}
            """, ReadRoom);
    }

    public Room Create(long founder, string title, string description, int badge, bool closed)
    {
        if (Of(founder) is not null) throw new Refusal("You are in a team already");
        title = Texts.Name(title, TitleLength);
        description = Texts.Checked(description, DescriptionLength);
        var room = database.One($"""
            INSERT INTO room (title, title_lower, country_code, cover_id, owner_id, description, is_private, max_members)
            SELECT {title}, {title.ToLowerInvariant()}, country_code, {badge}, {founder}, {description}, {closed}, {MaxMembers} FROM account WHERE id = {founder} RETURNING id
            """, row => row.GetInt64(0));
        Enter(room, founder, Rank.Creator);
        return Get(room);
    }

    /// <summary>A team's name can't be changed.</summary>
    public Room Edit(long owner, long room, string description, int badge, bool closed)
    {
        CheckOwner(owner, room);
        description = Texts.Checked(description, DescriptionLength);
        database.Run($"UPDATE room SET description = {description}, cover_id = {badge}, is_private = {closed} WHERE id = {room}");
        return Get(room);
    }

    void CheckOwner(long account, long room)
    {
        if (Own(account, room).owner_id != account) throw new Refusal("Only the owner of a team may do that");
    }

    /// <summary>This team, if the player is in it.</summary>
    public Room Own(long account, long room) => Of(account) is { } own && own.id == room ? own : throw new Refusal("You are not in this team");

    static Room ReadRoom(SqliteDataReader row)
    {
        var stars = row.GetInt64(8);
        return new(row.GetInt64(0), row.GetString(1), row.GetString(2), row.GetInt32(3), row.GetInt64(4), row.GetString(5), row.GetInt64(6),
            row.GetBoolean(7), stars, stars, row.GetInt64(9), row.GetInt64(10), row.GetInt64(11));
    }
}
