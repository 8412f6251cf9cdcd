namespace Mirelune.Services;

/// <summary>What the game server tells about teams and contests. Some methods throw a <see cref="Refusal"/>.</summary>
sealed class Standings(Database database, Teams teams, Contests contests, Neighbours neighbours, TimeProvider clock)
{
    public List<TopUser> TopUsers(long account) => Now(_ => teams.TopUsers(account));

    public List<Room> TopRooms() => Now(_ => teams.TopRooms());

    /// <param name="friends">Accounts, and their ids in the social network.</param>
    public List<TopUser> TopFriends(IEnumerable<(long Account, string Friend)> friends) =>
        Now(_ => friends.Select(friend => teams.TopFriend(friend.Account, friend.Friend)).OfType<TopUser>().ToList());

    public Room Room(long id) => Now(_ => teams.Get(id));

    public Spot[] Spots(long account) => Now(_ => teams.Spots(account));

    /// <summary>What the members of the player's team have given to a chest or, if he has no team, what he has given himself.</summary>
    public ChestRow[] ChestTop(long account, long contest) =>
        Now(at => teams.Of(account) is { } own ? contests.ChestTop(contest, own.id, at) : [contests.Share(contest, account, at)]);

    public GroupmentRow[] TournamentTop(long contest) => Now(_ => contests.TournamentTop(contest));

    /// <summary>To be called whenever a player's stars have changed.</summary>
    public void StarsChanged(long account, long before, long after) => Now(at =>
    {
        neighbours.Overtook(account, before, after, at);
        return 0;
    });

    /// <summary>A saved game brings the player's name. If it can't be shown to others, he keeps his old one.</summary>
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
