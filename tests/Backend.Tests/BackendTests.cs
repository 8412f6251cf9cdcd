/*
 * Drives BackendMgr against a ScriptedServer and checks both what it sends and how it reads
 * replies. Ask turns the two callbacks into one result by running frames of a headless loop until
 * an answer arrives; Login and Call are built on it. The loop's clock starts at a fixed time and
 * is moved by hand to let sessions lapse. ServiceHosts and BackendMgr are static, so Dispose has
 * to reset them before the next test.
 */
using System.Security.Cryptography;
using System.Text;

/// <summary>What the game says to its server, and what it makes of the replies.</summary>
public sealed class BackendTests : IDisposable
{
    readonly string folder = Directory.CreateTempSubdirectory("mirelune-").FullName;
    readonly ScriptedServer server = new();
    readonly Loop loop;

    public BackendTests()
    {
        loop = Loop.Start(new() { Headless = true, SaveFolder = folder, Clock = new(2027, 1, 5, 10, 0, 0) });
        (ServiceHosts.Embedded, ServiceHosts.Chosen) = (server.Address, null);
    }

    public void Dispose()
    {
        ServiceHosts.Embedded = null;
        BackendMgr.Destroy();
        server.Dispose();
        Directory.Delete(folder, recursive: true);
    }

    delegate void Request(BackendMgr.Complete onComplete, BackendMgr.Fail onFail);

    /// <summary>Waits for the one answer that each request gets.</summary>
    (bool Done, string Text) Ask(Request request)
    {
        var answers = new List<(bool, string)>();
        // A failure's feedback lines are joined with '|', so a test compares one string whichever
        // callback ran.
        request((response, _) => answers.Add((true, response)), (feedback, _) => answers.Add((false, string.Join('|', feedback))));
        for (var frame = 0; answers.Count == 0 && frame < 5000; frame++)
        {
            loop.Frame(1 / 60f);
            // While work is out, a real millisecond passes with each frame; otherwise the 5000
            // frames could be over before the local server has replied.
            if (App.Errands.AreOut) Thread.Sleep(1);
        }
        // One more frame gives a second callback the chance to show itself, and Single then fails
        // on two answers as it does on none.
        loop.Frame(1 / 60f);
        return Assert.Single(answers);
    }

    (bool Done, string Text) Login() => Ask((done, fail) => BackendMgr.Login((int)BackendMgr.SocialPlatform.GPG, "anna", done, fail));

    (bool Done, string Text) Call() => Ask((done, fail) => BackendMgr.Call("loaddata", "'{}'", done, fail));

    string[] Actions => [.. server.Asked.Select(static form => form["action"])];

    [Fact]
    public void A_session_is_signed_kept_by_its_cookie_and_renewed_when_it_has_lapsed()
    {
        // Without an earlier login there is nothing to renew, so both requests are refused in the
        // game and the server hears nothing.
        Assert.Equal((false, "You need to log in before calling the backend"), Call());
        Assert.Equal((false, "You need to log in before calling logout"), Ask(BackendMgr.Logout));
        Assert.Empty(server.Asked);

        // Only the login reply sets cookies, one a line. The next request must send back "sid=7;
        // node=2", without the path and httponly attributes.
        server.Answer = static form => (200, ScriptedServer.Reply("token"), form["action"] == "login" ? "sid=7; path=/; httponly\nnode=2" : "");
        Assert.Equal((true, "token"), Login());
        Assert.True(Call().Done);
        Assert.Equal(("", "sid=7; node=2"), (server.Asked[0].Cookie, server.Asked[1].Cookie));
        Assert.Equal(
            [("action", "login"), ("user", "anna"), ("platform", "5"), ("hashsum", Convert.ToHexStringLower(MD5.HashData(Encoding.UTF8.GetBytes("anna" + ScriptedServer.Salt)))), ("v", "1.0.7")],
            server.Asked[0].Fields);
        Assert.Equal([("method", "loaddata"), ("v", "1.0.7"), ("action", "backend"), ("params", "'{}'")], server.Asked[1].Fields);

        // After 1440 seconds, 24 minutes, the session counts as lapsed. The next Call therefore
        // logs in by itself first, which gives the second "login", "backend" pair in the list
        // below; the Call after the logout gives the third.
        App.Clock.MoveWall(TimeSpan.FromSeconds(1440));
        Assert.False(BackendMgr.IsConnected);
        Assert.True(Call().Done);
        Assert.True(Ask(BackendMgr.Logout).Done);
        Assert.Equal((false, true), (BackendMgr.IsConnected, BackendMgr.HadConnection));
        Assert.True(Call().Done);
        Assert.Equal(["login", "backend", "login", "backend", "logout", "login", "backend"], Actions);

        // without a new session the call isn't sent
        App.Clock.MoveWall(TimeSpan.FromSeconds(1440));
        server.Answer = static _ => (200, ScriptedServer.Reply("", status: 2), "");
        Assert.Equal((false, "no"), Call());
        Assert.Equal("login", Actions[^1]);
    }

    /// <summary>
    /// Status 200 alone is no success: HTML, JSON without a status code and a status_code of 3 fail
    /// too. The caller gets the server's feedback if there is some, and the HTTP status line for
    /// the 500.
    /// </summary>
    [Theory]
    [InlineData(200, "<html>", "")]
    [InlineData(200, "{}", "")]
    [InlineData(200, """{"status_code":3,"feedback":["sign in"]}""", "sign in")]
    [InlineData(204, "", "")]
    [InlineData(500, "", "500 Internal Server Error")]
    public void Every_reply_that_is_no_success_is_a_failure(int status, string body, string told)
    {
        server.Answer = _ => (status, body, "");
        Assert.Equal((false, told), Ask((done, fail) => BackendMgr.CallPublic("AppVersion", "{}", done, fail)));
    }

    [Fact]
    public void Guest_calls_and_their_answers_are_encrypted()
    {
        var cipher = new TextCipher(ScriptedServer.Password, ScriptedServer.Salt);
        // The sign is compared with a fresh encryption of the password, so equal text must encrypt
        // equally. The reply decrypts to "a &amp;lt; '{}'", and the game has to undo the entities
        // twice: &amp;lt; becomes &lt;, then <.
        server.Answer = form => (200, ScriptedServer.Reply(form["sign"] == cipher.Encrypt(ScriptedServer.Password) ? cipher.Encrypt("a &amp;lt; " + cipher.Decrypt(form["data"])) : "?"), "");
        Assert.Equal((true, "a < '{}'"), Guest());
        server.Answer = static _ => (200, ScriptedServer.Reply("not in that cipher"), "");
        Assert.False(Guest().Done);

        (bool Done, string Text) Guest() => Ask((done, fail) => BackendMgr.CallGuest("public.get_test_settings", "'{}'", done, fail));
    }

    [Fact]
    public void Without_a_server_every_call_fails_at_once()
    {
        ServiceHosts.Embedded = null;
        Assert.Equal((false, "No connection available"), Login());
    }
}
