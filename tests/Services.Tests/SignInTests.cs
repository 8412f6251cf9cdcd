/*
 * Plays both sides of a sign-in over HTTP. Begin starts one and gets a Visit: a page for the
 * browser and a ticket for the game. Write answers on the page with a name and a word, while Ask
 * presents the ticket at /authorize: 202 means that nobody has answered yet, 200 brings the token
 * and 403 means that there is nothing to fetch. Name turns a token into the first name of whoever
 * signed in, which shows whose answer a game was given.
 */
using System.Net;
using System.Net.Http.Json;
using System.Text.Json;
using Microsoft.Data.Sqlite;

namespace Mirelune.Services.Tests;

/// <summary>Signing in on the network's page: a game asks for it and waits, somebody answers in a browser.</summary>
public sealed class SignInTests : IDisposable
{
    readonly Town town = new();
    readonly HttpClient web;

    public SignInTests() => web = new() { BaseAddress = town.Address };

    public void Dispose()
    {
        web.Dispose();
        town.Dispose();
    }

    [Fact]
    public async Task Two_games_that_wait_at_once_each_learn_who_has_signed_in()
    {
        var (anna, boris) = (await Begin(), await Begin("ru"));
        // Anna's game is asked before and after Boris signs in, to show that his answer doesn't
        // end her wait.
        Assert.Equal(HttpStatusCode.Accepted, (await Ask(anna)).Status);
        Assert.Contains("Войти", await web.GetStringAsync(boris.Page));
        Assert.Equal(HttpStatusCode.OK, await Write(boris, "Борис", "lantern"));
        Assert.Equal(HttpStatusCode.Accepted, (await Ask(anna)).Status);
        Assert.Equal(HttpStatusCode.OK, await Write(anna, "Anna", "lantern"));

        Assert.Equal(("Anna", "Борис"), (await Name(await Ask(anna)), await Name(await Ask(boris))));
        // The log may name neither the page's key, nor the ticket, nor the word, as each of them
        // would let a reader of the log take part in the sign-in.
        Assert.DoesNotContain(town.Log, line => line.Contains(Key(anna)) || line.Contains(anna.Ticket) || line.Contains("lantern"));
    }

    [Fact]
    public async Task A_page_that_is_open_twice_takes_the_first_answer_and_gives_it_to_its_game_once()
    {
        var page = await Begin();
        Assert.Equal(HttpStatusCode.Forbidden, await Write(page, "Anna", "abc")); // too short; there is another try
        Assert.Equal(HttpStatusCode.OK, await Write(page, "Anna", "lantern"));
        Assert.Equal(HttpStatusCode.NotFound, await Write(page, "Boris", "lantern")); // he isn't told that he is in
        Assert.DoesNotContain("<form", await web.GetStringAsync(page.Page));

        // neither the address nor another game's ticket gets the answer
        foreach (var ticket in (string[])[Key(page), (await Begin()).Ticket, "guess"]) Assert.Null((await Ask(page with { Ticket = ticket })).Token);
        // The wrong tickets above must not have used up the answer: the right one still gets it,
        // once, and is refused from then on.
        Assert.Equal("Anna", await Name(await Ask(page)));
        Assert.Equal(HttpStatusCode.Forbidden, (await Ask(page)).Status);
        // After the answer the page accepts only the same name and word again. Another name and a
        // wrong word get the same 404, so the reply doesn't tell which of the two was wrong.
        Assert.Equal((HttpStatusCode.NotFound, HttpStatusCode.NotFound), (await Write(page, "Boris", "lantern"), await Write(page, "Anna", "wrong")));
        Assert.Equal(HttpStatusCode.OK, await Write(page, "Anna", "lantern")); // a double click
        // The repeated answer was accepted, but it doesn't fill the ticket a second time.
        Assert.Equal(HttpStatusCode.Forbidden, (await Ask(page)).Status);
    }

    [Fact]
    public async Task Another_machine_that_guesses_words_has_to_wait()
    {
        // A server of its own with alone: true, as the one for friends has, where callers with a
        // forwarded address are limited.
        using var server = new Town(alone: true);
        using var device = new Device(server.Address);
        var guesser = device.Web;
        guesser.DefaultRequestHeaders.Add("X-Forwarded-For", "192.0.2.7");
        var page = await Begin(browser: guesser);
        // Begin and these nine tries make ten requests from this caller. The next one is refused
        // before its word matters, although the other tests get in with it.
        for (var i = 0; i < 9; i++) Assert.NotEqual(HttpStatusCode.TooManyRequests, await Write(page, "Anna", "abc", guesser));
        Assert.Equal(HttpStatusCode.TooManyRequests, await Write(page, "Anna", "lantern", guesser));
    }

    [Theory]
    [InlineData(true)] // he has cancelled in the game
    [InlineData(false)] // the page has expired
    public async Task An_answer_that_comes_too_late_is_refused(bool givenUp)
    {
        var page = await Begin();
        // The game gives up with its ticket, not with the page's address. Both cases have to end
        // alike: 404 for the page and 403 for the ticket.
        if (givenUp) (await web.PostAsync("/sign-in/drop", new FormUrlEncodedContent([new("ticket", page.Ticket)]))).Dispose();
        else town.Pass(TimeSpan.FromMinutes(10));
        Assert.Equal(HttpStatusCode.NotFound, await Write(page, "Anna", "lantern"));
        Assert.Equal(HttpStatusCode.Forbidden, (await Ask(page)).Status);
    }

    [Fact]
    public async Task A_player_sees_who_invited_him_when_he_signs_in_even_if_the_database_is_older()
    {
        // Takes the invitation table away and sets the schema version to 2, so that the server has
        // to bring the database up to date before it can store the invitations below.
        town.Restart(() =>
        {
            // Without pooling, disposing the connection really closes the file, so nothing of it
            // is left open when the server uses the database.
            using var before = new SqliteConnection($"Data Source={town.File("services.db")};Pooling=false");
            before.Open();
            using var older = before.CreateCommand();
            older.CommandText = "DROP TABLE invitation; PRAGMA user_version = 2";
            older.ExecuteNonQuery();
        });
        using var browser = new HttpClient { BaseAddress = town.Address };
        using var boris = new Device(town.Address);
        // Boris needs an account first, as his id is what Anna's invitation names. She signs in
        // through a page because apps.sendRequest wants her token.
        var (guest, host) = (await boris.Authorize("Борис", "lantern"), await Begin(browser: browser));
        await Write(host, "Anna", "lantern", browser);
        var token = (await Ask(host, browser)).Token;
        // Inviting twice is as good as once. An id that nobody has and one that isn't a number are
        // answered with an error in the body; the status must still be a success, or
        // GetStringAsync would throw.
        foreach (var (friend, answer) in ((string?, string)[])[(guest, "response"), (guest, "response"), ("7777", "error_code"), ("x", "error_code")])
            Assert.Contains(answer, await browser.GetStringAsync($"/method/apps.sendRequest?user_id={friend}&access_token={token}"));

        var page = await Begin("ru", browser);
        await Write(page, "Борис", "lantern", browser);
        // The inviter is shown on the page that Boris has just answered, so it is read again after
        // Write.
        Assert.Contains("<b>Anna</b>", await browser.GetStringAsync(page.Page));
    }

    [Fact]
    public async Task A_name_that_is_shown_again_is_encoded()
    {
        var page = await Begin();
        // The word is too short, so the form comes back with the name filled in. The quote and the
        // bracket at its start would end the attribute and the tag if they were written out as
        // they are.
        using var answer = await web.PostAsync(page.Page, new FormUrlEncodedContent([new("name", "\"><script>"), new("word", "abc")]));
        var html = await answer.Content.ReadAsStringAsync();
        Assert.Contains("&quot;&gt;&lt;script&gt;", html);
        Assert.DoesNotContain("<script>", html);
    }

    /// <summary>
    /// Page is relative to the server. Page and Ticket are kept apart because whoever has the page
    /// may answer but can't fetch the answer.
    /// </summary>
    sealed record Visit(string Page, string Ticket);

    /// <summary>
    /// Takes the second part of the path: "/a/b?c" is split into an empty text, "a", "b" and "c",
    /// and index 2 is "b".
    /// </summary>
    static string Key(Visit visit) => visit.Page.Split('/', '?')[2];

    async Task<Visit> Begin(string language = "en", HttpClient? browser = null)
    {
        using var answer = await (browser ?? web).PostAsync("/sign-in", new FormUrlEncodedContent([new("lang", language)]));
        var visit = await answer.Content.ReadFromJsonAsync<JsonElement>();
        return new(visit.GetProperty("page").GetString()!, visit.GetProperty("ticket").GetString()!);
    }

    async Task<HttpStatusCode> Write(Visit visit, string name, string word, HttpClient? browser = null)
    {
        using var answer = await (browser ?? web).PostAsync(visit.Page, new FormUrlEncodedContent([new("name", name), new("word", word)]));
        return answer.StatusCode;
    }

    /// <summary>
    /// An empty body gives a null token, as while nobody has answered. A body with JSON must have
    /// an access_token, or GetProperty throws.
    /// </summary>
    async Task<(HttpStatusCode Status, string? Token)> Ask(Visit visit, HttpClient? browser = null)
    {
        using var answer = await (browser ?? web).PostAsync("/authorize", new FormUrlEncodedContent([new("ticket", visit.Ticket)]));
        var text = await answer.Content.ReadAsStringAsync();
        return (answer.StatusCode, text.Length == 0 ? null : JsonSerializer.Deserialize<JsonElement>(text).GetProperty("access_token").GetString());
    }

    /// <summary>
    /// Needs an answer with a valid token; without one the reply has no "response" and GetProperty
    /// throws.
    /// </summary>
    async Task<string?> Name((HttpStatusCode Status, string? Token) answer) =>
        (await web.GetFromJsonAsync<JsonElement>($"/method/users.get?access_token={answer.Token}")).GetProperty("response")[0].GetProperty("first_name").GetString();
}
