using System.Globalization;
using System.Security.Cryptography;
using System.Text;
using Microsoft.AspNetCore.Builder;
using Microsoft.AspNetCore.Http;
using Microsoft.AspNetCore.Routing;

namespace Mirelune.Services;

/// <summary>
/// A small social network. A name and its word, which is the password, stand for the same person on any device. Townspeople are in it under their
/// account numbers.
/// </summary>
sealed class Social(Database database, Accounts accounts, Callers callers, TimeProvider clock, Action<string> log)
{
    const long FirstPerson = Accounts.FirstPlayer;
    public const int LongestName = 40, ShortestWord = 4, LongestWord = 100;
    const int Rounds = 100_000, MostFriends = 44, Townspeople = 6;

    static readonly TimeSpan tokenLife = TimeSpan.FromDays(30);

    readonly Visits visits = new(clock);

    sealed record Person(long id, string first_name, string last_name, string photo_max = "");

    public void Map(IEndpointRouteBuilder app)
    {
        app.MapPost("/authorize", Authorize);
        app.MapGet("/method/{name}", Answer);
        app.MapGet("/photo/{person}", Photos.Send);
        new SignInPage(visits, this, callers, log).Map(app);
    }

    /// <summary>
    /// Returns the access token that the game keeps, for a name and its word or for the ticket of a sign-in page. If the request has the game server's
    /// cookie, that server learns who plays on this device.
    /// </summary>
    async Task Authorize(HttpContext context)
    {
        var form = await context.ReadForm();
        var ticket = form["ticket"].ToString();
        if (ticket.Length == 0 && !callers.MayTry(context))
        {
            context.Response.StatusCode = StatusCodes.Status429TooManyRequests;
            return;
        }
        var person = ticket.Length > 0 ? visits.Take(ticket) : Recognise(form["name"].ToString(), form["word"].ToString());
        if (person is 0 && ticket.Length > 0)
        {
            context.Response.StatusCode = StatusCodes.Status202Accepted; // ask again
            return;
        }
        log($"authorize {(person is > 0 ? "done" : "refused")}");
        if (person is not > 0)
        {
            context.Response.StatusCode = StatusCodes.Status403Forbidden;
            return;
        }
        var token = Accounts.NewPass();
        var now = clock.Now();
        var life = (long)tokenLife.TotalSeconds;
        database.Run($"DELETE FROM access WHERE ends <= {now}");
        database.Run($"INSERT INTO access VALUES ({Accounts.Hash(token)}, {person.Value}, {now + life})");
        accounts.Confirm(GameServer.CookieOf(context), person.Value);
        await context.Response.WriteAsJsonAsync(new
        {
            user_id = person.Value.ToString(CultureInfo.InvariantCulture), email = "", access_token = token, expires_in = life.ToString(CultureInfo.InvariantCulture), created = now,
        });
    }

    /// <returns>The person's number; 0 if the word is wrong.</returns>
    public long Recognise(string written, string word)
    {
        var name = string.Join(' ', written.Split(' ', StringSplitOptions.RemoveEmptyEntries));
        return IsName(name) && word.Length is >= ShortestWord and <= LongestWord ? FindOrAdd(name, word) : 0;
    }

    long FindOrAdd(string name, string word)
    {
        var key = name.ToLowerInvariant();
        var known = Known();
        if (known.Id == 0)
        {
            var salt = RandomNumberGenerator.GetBytes(16);
            var (first, last) = name.Split(' ', 2) is [var a, var b] ? (a, b) : (name, "");
            // somebody else may have taken the name just now
            database.Run($"""
                INSERT INTO person (id, first_name, last_name, name_lower, salt, word)
                SELECT max({FirstPerson}, coalesce(max(id), 0) + 1), {first}, {last}, {key}, {salt}, {Derive(word, salt)} FROM person WHERE true ON CONFLICT DO NOTHING
                """);
            known = Known();
        }
        return CryptographicOperations.FixedTimeEquals(known.Word, Derive(word, known.Salt)) ? known.Id : 0;

        (long Id, byte[] Salt, byte[] Word) Known() => database.One($"SELECT id, salt, word FROM person WHERE name_lower = {key}",
            row => (row.GetInt64(0), row.GetFieldValue<byte[]>(1), row.GetFieldValue<byte[]>(2)));
    }

    async Task Answer(HttpContext context)
    {
        var token = Accounts.Hash(context.Request.Query["access_token"].ToString());
        var me = database.One($"SELECT person FROM access WHERE hash = {token} AND ends > {clock.Now()}", row => row.GetInt64(0));
        object answer = context.GetRouteValue("name")?.ToString() switch
        {
            _ when me == 0 => Refuse(5, "Sign in again"),
            "users.get" => new { response = Me(context, me) },
            "execute.GetFriends" => new { response = new { friends = Friends(context, me, play: false), gamers = (List<Person>)[.. Friends(context, me, play: true), .. Neighbours()] } },
            "groups.join" => new { response = 1 },
            "apps.sendRequest" => Invite(me, context.Request.Query["user_id"].ToString()) ? new { response = 1 } : Refuse(100, "There is nobody to invite"),
            "wall.post" => new { response = new { post_id = 1 } },
            _ => Refuse(3, "There is no such method"),
        };
        await context.Response.WriteAsJsonAsync(answer, answer.GetType());
    }

    /// <summary>The game asks this at each start; it counts as signing in.</summary>
    List<Person> Me(HttpContext context, long me)
    {
        accounts.Confirm(GameServer.CookieOf(context), me);
        return People(context, $"SELECT id, first_name, last_name FROM person WHERE id = {me}");
    }

    /// <summary>The friend sees the invitation on the page where he signs in.</summary>
    bool Invite(long me, string friend) => database.Change(() =>
    {
        if (!long.TryParse(friend, out var person) || person == me || !database.One($"SELECT 1 FROM person WHERE id = {person}", _ => true)) return false;
        database.Run($"INSERT INTO invitation VALUES ({person}, {me}) ON CONFLICT DO NOTHING");
        return true;
    });

    /// <summary>Who has invited this person; nobody once he plays.</summary>
    public List<string> Hosts(long person) => database.All($"""
        SELECT trim(host.first_name || ' ' || host.last_name) FROM invitation JOIN person AS host ON host.id = invitation.host JOIN person AS guest ON guest.id = invitation.person
        WHERE guest.id = {person} AND guest.account IS NULL ORDER BY host.id LIMIT 3
        """, row => row.GetString(0));

    /// <summary>Everybody is a friend of everybody. Those with most stars come first.</summary>
    List<Person> Friends(HttpContext context, long me, bool play) => People(context, $"""
        SELECT person.id, first_name, last_name FROM person LEFT JOIN account ON account.id = person.account
        WHERE person.id <> {me} AND (account.id IS NOT NULL) = {play} ORDER BY stars DESC, person.id LIMIT {MostFriends}
        """);

    /// <summary>The leaders of the townspeople's teams.</summary>
    List<Person> Neighbours() =>
        database.All($"SELECT account.id, name FROM room JOIN account ON account.id = owner_id WHERE owner_id < {Accounts.FirstPlayer} ORDER BY room.id LIMIT {Townspeople}",
            row => new Person(row.GetInt64(0), row.GetString(1), ""));

    List<Person> People(HttpContext context, FormattableString query) =>
        database.All(query, row => new Person(row.GetInt64(0), row.GetString(1), row.GetString(2), Photos.Address(context, row.GetInt64(0))));

    // the game takes any reply that contains "error_code" for a failure, even if that is part of a name
    static bool IsName(string name) =>
        name.Length is > 0 and <= LongestName && !name.Any(char.IsControl) && !name.Contains("error_code", StringComparison.OrdinalIgnoreCase);

    static byte[] Derive(string word, byte[] salt) => Rfc2898DeriveBytes.Pbkdf2(Encoding.UTF8.GetBytes(word), salt, Rounds, HashAlgorithmName.SHA256, 32);

    static object Refuse(int code, string reason) => new { error = new { error_code = code, error_msg = reason } };
}
