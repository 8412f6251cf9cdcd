using System.Net;
using System.Net.Http.Json;
using System.Text.Json;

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
    public async Task Two_games_that_wait_at_once_each_hear_who_has_come_to_them()
    {
        var (anna, boris) = (await Begin(), await Begin("ru"));
        Assert.Equal(HttpStatusCode.Accepted, (await Ask(anna)).Status);
        Assert.Contains("Войти", await web.GetStringAsync(boris.Page));
        Assert.Equal(HttpStatusCode.OK, await Write(boris, "Борис", "lantern"));
        Assert.Equal(HttpStatusCode.Accepted, (await Ask(anna)).Status);
        Assert.Equal(HttpStatusCode.OK, await Write(anna, "Anna", "lantern"));

        Assert.Equal(("Anna", "Борис"), (await Name(await Ask(anna)), await Name(await Ask(boris))));
        Assert.DoesNotContain(town.Log, line => line.Contains(Key(anna)) || line.Contains(anna.Ticket) || line.Contains("lantern"));
    }

    [Fact]
    public async Task A_page_that_is_open_twice_takes_the_first_answer_and_tells_it_to_one_game_once()
    {
        var page = await Begin();
        Assert.Equal(HttpStatusCode.Forbidden, await Write(page, "Anna", "abc")); // too short; there is another try
        Assert.Equal(HttpStatusCode.OK, await Write(page, "Anna", "lantern"));
        Assert.Equal(HttpStatusCode.OK, await Write(page, "Boris", "lantern"));
        Assert.DoesNotContain("<form", await web.GetStringAsync(page.Page));

        // neither the address nor another game's ticket opens what was answered
        foreach (var ticket in (string[])[Key(page), (await Begin()).Ticket, "guess"]) Assert.Null((await Ask(page with { Ticket = ticket })).Token);
        Assert.Equal("Anna", await Name(await Ask(page)));
        Assert.Equal(HttpStatusCode.Forbidden, (await Ask(page)).Status);
        Assert.Equal(HttpStatusCode.NotFound, await Write(page, "Anna", "lantern"));
    }

    [Theory]
    [InlineData(true)] // he has given up in the game
    [InlineData(false)] // he has let the page lie
    public async Task Whoever_answers_too_late_is_told_so(bool givenUp)
    {
        var page = await Begin();
        if (givenUp) (await web.PostAsync("/sign-in/drop", new FormUrlEncodedContent([new("ticket", page.Ticket)]))).Dispose();
        else town.Pass(TimeSpan.FromMinutes(10));
        Assert.Equal(HttpStatusCode.NotFound, await Write(page, "Anna", "lantern"));
        Assert.Equal(HttpStatusCode.Forbidden, (await Ask(page)).Status);
    }

    [Fact]
    public async Task A_name_that_is_shown_again_is_only_text()
    {
        var page = await Begin();
        using var answer = await web.PostAsync(page.Page, new FormUrlEncodedContent([new("name", "\"><script>"), new("word", "abc")]));
        var html = await answer.Content.ReadAsStringAsync();
        Assert.Contains("&quot;&gt;&lt;script&gt;", html);
        Assert.DoesNotContain("<script>", html);
    }

    sealed record Visit(string Page, string Ticket);

    static string Key(Visit visit) => visit.Page.Split('/', '?')[2];

    async Task<Visit> Begin(string language = "en")
    {
        using var answer = await web.PostAsync("/sign-in", new FormUrlEncodedContent([new("lang", language)]));
        var visit = await answer.Content.ReadFromJsonAsync<JsonElement>();
        return new(visit.GetProperty("page").GetString()!, visit.GetProperty("ticket").GetString()!);
    }

    async Task<HttpStatusCode> Write(Visit visit, string name, string word)
    {
        using var answer = await web.PostAsync(visit.Page, new FormUrlEncodedContent([new("name", name), new("word", word)]));
        return answer.StatusCode;
    }

    async Task<(HttpStatusCode Status, string? Token)> Ask(Visit visit)
    {
        using var answer = await web.PostAsync("/authorize", new FormUrlEncodedContent([new("ticket", visit.Ticket)]));
        var text = await answer.Content.ReadAsStringAsync();
        return (answer.StatusCode, text.Length == 0 ? null : JsonSerializer.Deserialize<JsonElement>(text).GetProperty("access_token").GetString());
    }

    async Task<string?> Name((HttpStatusCode Status, string? Token) answer) =>
        (await web.GetFromJsonAsync<JsonElement>($"/method/users.get?access_token={answer.Token}")).GetProperty("response")[0].GetProperty("first_name").GetString();
}
