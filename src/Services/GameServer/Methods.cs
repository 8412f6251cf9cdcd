using System.Text.Json;

namespace Mirelune.Services;

/// <summary>The methods that the game calls by name, with JSON parameters.</summary>
sealed class Methods(SavedGames games, Standings standings, Accounts accounts, string folder)
{
    const int MostFriends = 50;

    // named as the game sends them
    sealed record Friends(string[]? friends);

    sealed record Team(uint id);

    sealed record Contest(uint contest_id);

    public Reply Answer(string method, string parameters, long account, byte[] device) => method switch
    {
        "savedata" => games.Save(account, device, parameters) ? Reply.Nothing : Reply.Failed("Another device has saved since. Load its game first."),
        "loaddata" => Reply.Done(games.Load(account, device)),
        "top_users_by_star" => Json(standings.TopUsers(account)),
        "top_rooms_by_star" => Json(standings.TopRooms()),
        "top_friends_by_star" => Json(standings.TopFriends(Accounts(Read<Friends>(parameters).friends ?? []))),
        "chat.get_room_by_id" => Json(standings.Room(Read<Team>(parameters).id)),
        "chat.get_leaderboard_spot" => Json(standings.Spots(account)),
        "chat.chest_top" => Json(standings.ChestTop(account, Read<Contest>(parameters).contest_id)),
        "chat.groupment_top" => Json(standings.TournamentTop(Read<Contest>(parameters).contest_id)),
        _ => AnswerGuest(method),
    };

    public Reply AnswerGuest(string method) => method switch
    {
        "public.get_main_table" => MainTable(),
        "public.get_test_settings" => Reply.Done("""{"test":0,"result":""}"""), // new players get nothing extra
        _ => Reply.Failed("There is no such method."),
    };

    IEnumerable<(long, string)> Accounts(string[] friends) =>
        from friend in friends.Take(MostFriends)
        where long.TryParse(friend, out _)
        select (accounts.OfPerson(long.Parse(friend)), friend);

    static T Read<T>(string parameters) => JsonSerializer.Deserialize<T>(parameters) ?? throw new JsonException("The parameters are missing.");

    static Reply Json<T>(T response) => Reply.Done(JsonSerializer.Serialize(response));

    /// <summary>Tables in the server's folder replace the game's own. Without any, the answer is empty: games then forget those that were there before.</summary>
    Reply MainTable()
    {
        var file = Path.Combine(folder, "Main_Table.csv");
        return File.Exists(file) ? Reply.Done(File.ReadAllText(file)) : Reply.Nothing;
    }
}
