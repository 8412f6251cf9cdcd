namespace Mirelune.Services;

/// <summary>What the game server knows of teams and contests. Some of it can be refused.</summary>
sealed class Standings(Database database, Teams teams, Contests contests, Neighbours neighbours, TimeProvider clock)
{
    public List<TopUser> TopUsers(long account) => Now(_ => teams.TopUsers(account));

    public List<Room> TopRooms() => Now(_ => teams.TopRooms());

    /// <param name="friends">Accounts, and how the social network calls them.</param>
    public List<TopUser> TopFriends(IEnumerable<(long Account, string Friend)> friends) =>
        Now(_ => friends.Select(friend => teams.TopFriend(friend.Account, friend.Friend)).OfType<TopUser>().ToList());

    public Room Room(long id) => Now(_ => teams.Get(id));

    public Spot[] Spots(long account) => Now(_ => teams.Spots(account));

    /// <summary>What the player's own team has given to a chest; without a team, what he himself has.</summary>
    public ChestRow[] ChestTop(long account, long contest) =>
        Now(at => teams.Of(account) is { } own ? contests.ChestTop(contest, own.id, at) : [contests.Share(contest, account, at)]);

    public GroupmentRow[] TournamentTop(long contest) => Now(_ => contests.TournamentTop(contest));

    /// <summary>To be told whenever a player's stars are written, with what was known of them before.</summary>
    public void StarsChanged(long account, long before, long after) => Now(at =>
    {
        neighbours.Overtook(account, before, after, at);
        return 0;
    });

    /// <summary>A player has told his name with his saved game. When others can't be shown it he keeps the one that he had.</summary>
    public void Rename(long account, string name)
    {
        try { teams.Rename(account, name); }
        catch (Refusal) { }
    }

    T Now<T>(Func<long, T> ask) => database.Change(() =>
    {
        var now = clock.Now();
        neighbours.CatchUp(now);
        return ask(now);
    });
}
