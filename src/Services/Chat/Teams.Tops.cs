/*
 * Reads ranked lists of players and teams, and works out single places by counting. Lists break
 * ties by id, so that their order is fixed, and stop at TopLength; Spots counts without that limit
 * and so also finds places far below it.
 */
using Microsoft.Data.Sqlite;

namespace Mirelune.Services;

/// <summary>The leaderboards, all by stars. They are long, since the game finds a player's place by his row.</summary>
partial class Teams
{
    const int TopLength = 1000;

    public List<TopUser> TopUsers(long account) =>
        database.All($"SELECT *, id = {account} FROM top_user ORDER BY stars DESC, id LIMIT {TopLength}", ReadTopUser);

    public List<Room> TopRooms() => database.All($"SELECT * FROM team ORDER BY star DESC, id LIMIT {TopLength}", ReadRoom);

    /// <param name="friend">This player's id in the social network.</param>
    public TopUser? TopFriend(long account, string friend) =>
        database.One($"SELECT *, false FROM top_user WHERE id = {account}", ReadTopUser) is { } found ? found with { friend_id = friend } : null;

    public Spot[] Spots(long account)
    {
        // Counts those with more stars, so equals share a place: 90, 80, 80, 50 give 1, 2, 2, 4.
        var player = new Spot(1, "top_users", database.One($"""
            SELECT 1 + count(*) FROM account WHERE stars > (SELECT stars FROM account WHERE id = {account})
            """, row => row.GetInt64(0)));
        return Of(account) is { } own
            ? [player, new(2, "top_rooms", database.One($"SELECT 1 + count(*) FROM team WHERE star > {own.star}", row => row.GetInt64(0)))]
            : [player];
    }

    /// <summary>
    /// Queries must append the value for "me" as the seventh column, after those of top_user. The
    /// friend's id is left empty for TopFriend to fill in.
    /// </summary>
    static TopUser ReadTopUser(SqliteDataReader row) =>
        new(row.GetString(0), row.GetInt64(1), row.GetInt32(2), row.GetInt64(3), row.GetString(4), row.GetInt64(5), "", row.GetBoolean(6));
}
