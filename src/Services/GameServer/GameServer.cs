/*
 * Takes every request of the game as a form posted to one address and picks the work by its
 * "action" field. The cookie is first turned into an account, or null if nobody is signed in;
 * signing in and out and linking a social account are done here with Accounts, the rest goes to
 * Methods. Whatever comes back is a Reply, which is logged and written as JSON. Some actions
 * travel encrypted with the server's key in both directions.
 */
using System.Security.Cryptography;
using System.Text;
using System.Text.Json;
using Microsoft.AspNetCore.Builder;
using Microsoft.AspNetCore.Http;
using Microsoft.AspNetCore.Routing;

namespace Mirelune.Services;

/// <summary>Signs players in and answers the game's requests. All of them are forms, sent to one address.</summary>
sealed class GameServer(Accounts accounts, Methods methods, Callers callers, Key key, TimeProvider clock, Action<string> log)
{
    const string Cookie = "sid";

    public static string CookieOf(HttpContext context) => context.Request.Cookies[Cookie] ?? "";

    public void Map(IEndpointRouteBuilder app) => app.MapPost("/web/", Answer);

    async Task Answer(HttpContext context)
    {
        var form = await context.ReadForm();
        var cookie = CookieOf(context);
        var account = cookie == "" ? null : accounts.ByCookie(cookie);
        var (action, method) = (form["action"].ToString(), form["method"].ToString());
        // Has to finish before the body is begun, because signing in adds a cookie to the headers.
        var reply = Answer(context, form, action, method, cookie, account);
        // The account is the one the request came with, so a first login is logged without any.
        log($"{Name(action)} {Name(method)} {account} {reply.Status}");
        context.Response.ContentType = "application/json";
        await context.Response.WriteAsync(reply.ToJson(clock.Now()));
    }

    Reply Answer(HttpContext context, IFormCollection form, string action, string method, string cookie, long? account)
    {
        try
        {
            // The order matters: the first three need no account, the fourth turns away whoever
            // lacks one, and so the arms below it can count on having it.
            return (action, account) switch
            {
                ("login", _) => SignIn(context, form, cookie),
                ("backend-guest", _) => AnswerGuest(form, method),
                // "done" would mean that there is a newer version to fetch
                ("AppVersion", _) => Reply.Failed("This version is up to date."),
                ("logout" or "assign-account" or "backend" or "backend-encrypt", null) => Reply.Denied,
                ("logout", _) => SignOut(cookie),
                ("assign-account", { } own) => Assign(form, cookie, own),
                ("backend", { } own) => methods.Answer(method, Bare(form["params"].ToString()), own, Accounts.Hash(cookie)),
                ("backend-encrypt", { } own) => key.Decrypt(form["data"].ToString()) is { } data
                    ? Encrypted(methods.Answer(method, Bare(data), own, Accounts.Hash(cookie)))
                    : NotEncrypted,
                _ => Reply.Failed("There is no such action."),
            };
        }
        catch (JsonException) { return Reply.Failed("The parameters cannot be read."); }
        catch (Refusal refusal) { return Reply.Failed(refusal.Message); }
    }

    /// <summary>
    /// Goes out unencrypted, since the sender seems to have another key.
    /// </summary>
    static Reply NotEncrypted => Reply.Failed("This was not encrypted with the key of this server.");

    Reply SignIn(HttpContext context, IFormCollection form, string oldCookie)
    {
        // Asked before the signature is checked, so that forms with a wrong one are held back too.
        if (!callers.MayTry(context)) return Reply.Failed("Too many logins. Try again in a minute.");
        if (Caller(form) is not var (platform, user)) return Reply.Failed("The login is not valid.");
        if (accounts.SignIn(platform, user, oldCookie) is not var (_, cookie, token)) return Reply.Failed("This account was never open on this device.");
        // Secure only over HTTPS, because over plain HTTP a client wouldn't keep or return such a
        // cookie. The token goes in the body instead.
        context.Response.Cookies.Append(Cookie, cookie, new() { HttpOnly = true, SameSite = SameSiteMode.Strict, Secure = context.Request.IsHttps });
        return Reply.Done(token);
    }

    /// <summary>
    /// For a social platform the user is the person's number. Assign gives null if that person
    /// isn't recognised here, otherwise whether the device has moved to another account.
    /// </summary>
    Reply Assign(IFormCollection form, string cookie, long account) =>
        Caller(form) is var (platform, user) && platform.IsSocial && long.TryParse(user, out var person) && accounts.Assign(cookie, account, person) is { } moved
            ? moved ? Reply.Done("other") : Reply.Nothing // "other" makes the game compare its progress with what is here
            : Reply.Failed("The social network has not recognised this player here.");

    Reply SignOut(string cookie)
    {
        accounts.SignOut(cookie);
        return Reply.Nothing;
    }

    /// <summary>
    /// No account is needed: whoever can encrypt the password with the key is answered. If
    /// decrypting fails, the result doesn't equal the password.
    /// </summary>
    Reply AnswerGuest(IFormCollection form, string method) =>
        key.Decrypt(form["sign"].ToString()) == key.Password ? Encrypted(methods.AnswerGuest(method)) : NotEncrypted;

    /// <summary>
    /// Only the response is encrypted; the status stays readable, also for the log.
    /// </summary>
    Reply Encrypted(Reply reply) => reply with { Response = key.Encrypt(reply.Response) };

    /// <summary>Who sent the form, if it was signed with this server's key.</summary>
    (Platform, string)? Caller(IFormCollection form)
    {
        var user = form["user"].ToString();
        // For user "42" this hashes "42" followed by the secret. The result has 32 lower-case
        // digits, so a hash in capitals doesn't match.
        var expected = Convert.ToHexStringLower(MD5.HashData(Encoding.UTF8.GetBytes(user + key.Secret)));
        // Any number can be cast to an enum, hence the test that the platform is defined.
        return user != "" && IsSame(form["hashsum"].ToString(), expected) && int.TryParse(form["platform"], out var number) && Enum.IsDefined((Platform)number)
            ? ((Platform)number, user)
            : null;
    }

    /// <summary>For the log, which gets nothing but names, whatever was sent instead.</summary>
    static string Name(string sent) => sent.Length <= 30 && sent.All(letter => char.IsAsciiLetter(letter) || letter is '.' or '_' or '-') ? sent : "?";

    /// <summary>The game puts its parameters in a pair of single quotes.</summary>
    static string Bare(string parameters) => parameters is ['\'', .. var inside, '\''] ? inside : parameters;

    /// <summary>
    /// Takes equally long wherever the texts differ, so the time doesn't tell how much of a hash
    /// was right. Different lengths give false.
    /// </summary>
    static bool IsSame(string a, string b) => CryptographicOperations.FixedTimeEquals(Encoding.UTF8.GetBytes(a), Encoding.UTF8.GetBytes(b));
}
