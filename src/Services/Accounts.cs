using System.Security.Cryptography;
using System.Text;

namespace Mirelune.Services;

/// <summary>
/// Who plays here. The id that a player's device has drawn is his password, so only its hash is kept. His number in a social network is no
/// secret, so it only opens the account on a device that has had it before.
/// </summary>
sealed class Accounts(Database database, TimeProvider clock)
{
    public const long FirstPlayer = 1001; // townspeople have the numbers below

    const int PassBytes = 32;

    static readonly TimeSpan
        cookieLife = TimeSpan.FromHours(1), deviceMemory = TimeSpan.FromDays(30), tokenLife = TimeSpan.FromDays(7), confirmedFor = TimeSpan.FromMinutes(5);

    /// <summary>The account that is signed in with this cookie.</summary>
    public long? ByCookie(string cookie) => Holder(cookie, isCookie: true, cookieLife); // the game relies on 24 minutes since its last call

    /// <summary>The account that was given this token for the chat.</summary>
    /// <param name="isConnected">
    /// The token has opened a connection, and no longer expires: the device may have slept for weeks, and what its player then asks first must not be lost.
    /// </param>
    public long? ByChatToken(string token, bool isConnected = false) => Holder(token, isCookie: false, tokenLife, evenExpired: isConnected);

    /// <summary>Signs in. A device's own id that is still unknown gets a new account.</summary>
    /// <param name="oldCookie">What this device had before, so that it is recognised.</param>
    /// <returns>none when this device may not open that account.</returns>
    public (long Account, string Cookie, string ChatToken)? SignIn(Platform platform, string user, string oldCookie) => database.Change(() =>
    {
        var (now, old, id) = (clock.Now(), Hash(oldCookie), Hash(user));
        database.Run($"DELETE FROM pass WHERE ends < {now - (long)deviceMemory.TotalSeconds}");

        var account = platform.IsSocial
            ? long.TryParse(user, out var person) ? OfPerson(person) : 0
            : database.One($"SELECT account FROM login WHERE platform = {(int)platform} AND user = {id}", row => row.GetInt64(0));
        if (platform.IsSocial && !database.One($"SELECT 1 FROM pass WHERE hash = {old} AND session = hash AND account = {account}", _ => true))
            return ((long, string, string)?)null;
        if (account == 0)
        {
            account = NewAccount();
            database.Run($"INSERT INTO login VALUES ({(int)platform}, {id}, {account})");
        }

        var (cookie, token) = (NewPass(), NewPass());
        var (cookieHash, cookieEnds, tokenEnds) = (Hash(cookie), now + (long)cookieLife.TotalSeconds, now + (long)tokenLife.TotalSeconds);
        var login = platform.IsSocial ? null : id;
        database.Run($"""
            INSERT INTO pass SELECT {cookieHash}, {cookieHash}, {account}, {cookieEnds}, max(seen), max(person), coalesce(max(confirmed), 0), coalesce({login}, max(login))
            FROM pass WHERE hash = {old} AND session = hash AND account = {account}
            """);
        // the chat goes on with its old token: it has to move, or end, with this device
        database.Run($"UPDATE pass SET session = {cookieHash} WHERE session = {old} AND hash <> session AND account = {account}");
        database.Run($"INSERT INTO pass (hash, session, account, ends) VALUES ({Hash(token)}, {cookieHash}, {account}, {tokenEnds})");
        return (account, cookie, token);
    });

    /// <summary>The social network has recognised this person on the device that holds the cookie.</summary>
    public void Confirm(string cookie, long person) =>
        database.Run($"UPDATE pass SET person = {person}, confirmed = {clock.Now()} WHERE hash = {Hash(cookie)} AND session = hash");

    /// <summary>
    /// Links a person of the social network to this account. If he has another one, or this one belongs to somebody else, moves this device to his own.
    /// </summary>
    /// <returns>Whether it has moved; none when the network has not recognised him on this device lately.</returns>
    public bool? Assign(string cookie, long account, long person) => database.Change(() =>
    {
        var (session, since) = (Hash(cookie), clock.Now() - (long)confirmedFor.TotalSeconds);
        if (!database.One($"SELECT 1 FROM pass WHERE hash = {session} AND person = {person} AND confirmed >= {since}", _ => true)) return (bool?)null;

        var own = OfPerson(person);
        if (own == 0)
        {
            // an account that somebody has signed in to before him stays that person's
            own = database.One($"SELECT 1 FROM person WHERE account = {account}", _ => true) ? NewAccount() : account;
            database.Run($"UPDATE person SET account = {own} WHERE id = {person}");
        }
        if (own == account) return false;
        database.Run($"UPDATE login SET account = {own} WHERE user = (SELECT login FROM pass WHERE hash = {session})"); // also at later logins
        database.Run($"UPDATE pass SET account = {own}, seen = NULL WHERE session = {session}");
        return true;
    });

    long NewAccount() =>
        database.One($"INSERT INTO account (id) SELECT max({FirstPlayer}, coalesce(max(id), 0) + 1) FROM account RETURNING id", row => row.GetInt64(0));

    /// <summary>The account of a person of the social network; 0 when he has none.</summary>
    public long OfPerson(long person) => person is > 0 and < FirstPlayer // townspeople have the same number in both
        ? person
        : database.One($"SELECT account FROM person WHERE id = {person} AND account IS NOT NULL", row => row.GetInt64(0));

    /// <summary>Ends this cookie and the device's tokens. The device is still recognised.</summary>
    public void SignOut(string cookie) => database.Change(() =>
    {
        var session = Hash(cookie);
        database.Run($"DELETE FROM pass WHERE session = {session} AND hash <> session");
        database.Run($"UPDATE pass SET ends = min(ends, {clock.Now()}) WHERE hash = {session}");
    });

    /// <summary>Each use extends a pass. It is enough to write that down once half of its life is over.</summary>
    long? Holder(string pass, bool isCookie, TimeSpan life, bool evenExpired = false)
    {
        var (hash, now) = (Hash(pass), clock.Now());
        return database.Change(() =>
        {
            var (account, ends) = database.One($"""
                SELECT account, ends FROM pass WHERE hash = {hash} AND (session = hash) = {isCookie} AND ends > {(evenExpired ? 0 : now)}
                """, row => (row.GetInt64(0), row.GetInt64(1)));
            if (account == 0) return (long?)null;
            if (ends < now + life.TotalSeconds / 2) database.Run($"UPDATE pass SET ends = {now + (long)life.TotalSeconds} WHERE hash = {hash}");
            return account;
        });
    }

    public static byte[] Hash(string text) => SHA256.HashData(Encoding.UTF8.GetBytes(text));

    /// <summary>A secret by which somebody is recognised; only its hash is kept.</summary>
    public static string NewPass() => Convert.ToHexStringLower(RandomNumberGenerator.GetBytes(PassBytes));
}
