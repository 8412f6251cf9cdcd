using System.Security.Cryptography;
using System.Text;
using Microsoft.AspNetCore.Builder;
using Microsoft.AspNetCore.Http;
using Microsoft.AspNetCore.Routing;

namespace Mirelune.Services;

/// <summary>Signs players in and answers what the game asks by the name of a method. All goes through one address, as forms.</summary>
sealed class GameServer(Accounts accounts, Key key, TimeProvider clock, Action<string> log)
{
    const string Cookie = "sid";

    public void Map(IEndpointRouteBuilder app) => app.MapPost("/web/", Answer);

    async Task Answer(HttpContext context)
    {
        if (!context.Request.HasFormContentType) throw new BadHttpRequestException("This address takes forms.");
        var form = await context.Request.ReadFormAsync();
        var (action, cookie) = (form["action"].ToString(), context.Request.Cookies[Cookie] ?? "");
        var account = cookie == "" ? null : accounts.ByCookie(cookie);
        var reply = action switch
        {
            "login" => SignIn(context, form, cookie),
            "logout" when account is not null => SignOut(cookie),
            "assign-account" when account is { } own => Assign(form, cookie, own),
            "logout" or "assign-account" => Reply.Denied,
            // "done" would mean that there is a newer version to fetch
            "AppVersion" => Reply.Failed("This version is up to date."),
            _ => Reply.Failed("There is no such action."),
        };
        log($"{action} {account} {reply.Status}");
        context.Response.ContentType = "application/json";
        await context.Response.WriteAsync(reply.ToJson(clock.Now()));
    }

    Reply SignIn(HttpContext context, IFormCollection form, string oldCookie)
    {
        if (Caller(form) is not var (platform, user)) return Reply.Failed("The login is not valid.");
        if (accounts.SignIn(platform, user, oldCookie) is not var (_, cookie, token)) return Reply.Failed("This account was never open on this device.");
        context.Response.Cookies.Append(Cookie, cookie, new() { HttpOnly = true, SameSite = SameSiteMode.Strict, Secure = context.Request.IsHttps });
        return Reply.Done(token);
    }

    Reply Assign(IFormCollection form, string cookie, long account) =>
        Caller(form) is var (platform, user) && accounts.Assign(cookie, account, platform, user) is not null
            ? Reply.Nothing
            : Reply.Failed("The social network has not recognised this player here.");

    Reply SignOut(string cookie)
    {
        accounts.SignOut(cookie);
        return Reply.Nothing;
    }

    /// <summary>Who the form says it comes from, if it was made with the key of this server.</summary>
    (Platform, string)? Caller(IFormCollection form)
    {
        var user = form["user"].ToString();
        var expected = Convert.ToHexStringLower(MD5.HashData(Encoding.UTF8.GetBytes(user + key.Secret)));
        return user != "" && SameText(form["hashsum"].ToString(), expected) && int.TryParse(form["platform"], out var number) && Enum.IsDefined((Platform)number)
            ? ((Platform)number, user)
            : null;
    }

    static bool SameText(string a, string b) => CryptographicOperations.FixedTimeEquals(Encoding.UTF8.GetBytes(a), Encoding.UTF8.GetBytes(b));
}
