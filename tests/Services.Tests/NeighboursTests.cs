/*
 * Tests the neighbours, team members whom the server plays itself: they welcome players, give
 * lives, win stars and join teams. A player's Line sends requests with Ask and waits for a named
 * event with Hear, while Town.Pass moves the clock so that hours or days of their doings can be
 * checked at once. Their behaviour has to follow from the clock and the stored state, whether the
 * server was running, stopped or set to a wrong time.
 */
using System.Text.Json;

namespace Mirelune.Services.Tests;

public sealed class NeighboursTests
{
    /// <summary>
    /// Team numbers: the first can be joined directly, while the second is closed and takes a
    /// request that a member must accept.
    /// </summary>
    const int NightBread = 1, Knockers = 6;

    [Fact]
    public async Task Neighbours_do_the_same_whether_the_program_runs_or_not()
    {
        using Town running = new(), off = new();
        var (watched, made) = (await Days(running, live: true), await Days(off, live: false));
        Assert.Equal(watched, made);
        // Two equal but uneventful lists would pass the comparison above, so this demands that
        // something happened.
        Assert.True(watched.Count(line => line.Contains("life_requested")) >= 2, string.Join("\n", watched)); // the player's and a neighbour's

        // A player joins, greets, asks for lives and is away for two days.
        static async Task<List<string>> Days(Town town, bool live)
        {
            var anna = await Line.Open(town, "Anna");
            await anna.Ask("join_room", new { roomId = NightBread });
            await anna.Ask("send_message", new { roomId = NightBread, message = "Hello everybody!" });
            await anna.Ask("send_life_request", new { roomId = NightBread });
            // The server is off for the whole 40 hours here. The loop below covers the same time
            // in ten steps of four hours, and the totals must stay equal for the results to match.
            if (!live) town.Restart(() => town.Pass(TimeSpan.FromHours(40)));
            for (var hour = 0; live && hour < 40; hour += 4)
            {
                town.Pass(TimeSpan.FromHours(4));
                await anna.Ask("get_user");
            }
            using var later = await anna.Again(town);
            anna.Dispose();
            var lives = (await later.Ask("get_life_messages")).GetArrayLength();
            var room = await later.Ask("get_room", new { id = NightBread });
            var talk = await later.Ask("get_messages", new { roomId = NightBread, lastItem = 0, perPage = 100, orderDesc = true });
            // The messages are compared as raw JSON, so every field in them has to be the same in
            // both runs, not only the wording.
            return [$"{lives} lives, {room.GetProperty("star")} stars", .. talk.EnumerateArray().Select(message => message.GetRawText())];
        }
    }

    [Fact]
    public async Task A_player_is_welcomed_and_helped_within_minutes()
    {
        using var town = new Town();
        using var anna = await Line.Open(town, "Anna");
        await anna.Ask("join_room", new { roomId = NightBread });
        var request = (await anna.Ask("send_life_request", new { roomId = NightBread })).GetProperty("id").GetInt64();
        // Takes the message event that comes before the clock moves, so that the next Hear gets
        // the welcome.
        await anna.Hear("message");
        town.Pass(TimeSpan.FromMinutes(3));
        Assert.Contains("Anna", (await anna.Hear("message")).GetProperty("content").GetString());
        town.Pass(TimeSpan.FromMinutes(6));
        Assert.Equal(request, (await anna.Hear("life_accepted")).GetProperty("id").GetInt64());
        town.Pass(TimeSpan.FromHours(2));
        // By now 3 + 6 + 120 = 129 minutes have passed since the request.
        Assert.InRange((await anna.Ask("get_life_messages")).GetArrayLength(), 3, 5);
    }

    [Fact]
    public async Task Won_stars_overtake_neighbours_and_count_in_the_tournament()
    {
        using var town = new Town();
        using var anna = await Line.Open(town, "Anna");
        await anna.Ask("join_room", new { roomId = NightBread });
        var before = await Team();
        await anna.Device.Save(wins: 20, "Anna", stars: 50); // more than Pim, Lottie and Old Joss
        await anna.Ask("update_contest_score", new { contestId = before.Chest, roomId = NightBread, userId = anna.Account, score = 40 });
        // The sums are exact, so the clock must stand still between the two readings, or
        // neighbours could add stars of their own.
        Assert.Equal((before.Chest, before.Stars + 50, before.Score + 40), await Team());
        town.Pass(TimeSpan.FromMinutes(5));
        // Passes over messages from others until Old Joss, one of those overtaken, speaks up.
        do { } while ((await anna.Hear("message")).GetProperty("creator_name").GetString() != "Old Joss");

        async Task<(int Chest, int Stars, int Score)> Team()
        {
            var room = JsonDocument.Parse((await anna.Device.Call("chat.get_room_by_id", $$"""{"id":{{NightBread}}}""")).Response).RootElement;
            await anna.Ask("get_user_rooms", new { lastItem = 0, perPage = 1, wildcard = "" });
            // Asking for the rooms brings this event, whose contests are picked by position: 0 is
            // the chest and 3 the tournament. The 40 points are sent to the chest but read from
            // the tournament, so they must count in both.
            var contests = await anna.Hear("contest_started");
            var tournament = contests[3].GetProperty("contest_id");
            var top = JsonDocument.Parse((await anna.Device.Call("chat.groupment_top", $$"""{"contest_id":{{tournament}},"room_id":0}""")).Response).RootElement;
            return (contests[0].GetProperty("contest_id").GetInt32(), room.GetProperty("star").GetInt32(), top.EnumerateArray().Single(team => team.GetProperty("room_id").GetInt32() == NightBread).GetProperty("score").GetInt32());
        }
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public async Task Neighbours_go_on_after_a_clock_that_was_a_year_ahead(bool sinceTheFirstStart)
    {
        using var town = new Town();
        if (sinceTheFirstStart) town.Restart(() =>
        {
            File.Delete(town.File("services.db"));
            // The copy has to go as well, or the server would restore it and this would not be a
            // first start.
            File.Delete(town.File("services.bak"));
            town.Pass(TimeSpan.FromDays(365));
        });
        using var first = await Line.Open(town, "Anna");
        // Stars reads this variable at each call, so it follows the switch to the later line. A
        // using variable can't be reassigned, hence the separate names.
        var anna = first;
        await anna.Ask("join_room", new { roomId = NightBread });
        var before = await Stars();
        if (!sinceTheFirstStart) town.Pass(TimeSpan.FromDays(365));
        using var later = await first.Again(town); // nobody stays signed in for a year
        anna = later;
        Assert.True(await Stars() >= before);
        await anna.Ask("send_life_request", new { roomId = NightBread });

        town.Pass(TimeSpan.FromDays(-365));
        // One range serves both cases: the clock is back at the time of the first reading, or a
        // year before it if the server first started ahead.
        Assert.InRange(await Stars(), before - 1, before + 1);
        await anna.Ask("send_message", new { roomId = NightBread, message = "Hello!" });
        var request = (await anna.Ask("send_life_request", new { roomId = NightBread })).GetProperty("id").GetInt64();
        town.Pass(TimeSpan.FromHours(2));
        // Two requests may have been answered, so the upper bound is twice the 5 allowed for one
        // request in the test above.
        Assert.InRange((await anna.Ask("get_life_messages")).GetArrayLength(), 3, 10);
        town.Pass(TimeSpan.FromDays(1));
        Assert.True(await Stars() > before);
        var talk = await anna.Ask("get_messages", new { roomId = NightBread, lastItem = 0, perPage = 100, orderDesc = true });
        // Anna sends nothing after this request, so three messages with higher ids must come from
        // neighbours even though the clock went back.
        Assert.True(talk.EnumerateArray().Count(said => said.GetProperty("id").GetInt64() > request) >= 3, talk.GetRawText());
        Assert.Empty(town.Warnings);

        async Task<int> Stars() => (await anna.Ask("get_room", new { id = NightBread })).GetProperty("star").GetInt32();
    }

    [Fact]
    public async Task A_closed_team_of_neighbours_lets_a_player_in_and_newcomers_join_his_own()
    {
        using var town = new Town();
        using var anna = await Line.Open(town, "Anna");
        await anna.Ask("send_user_request", new { userName = "", roomId = Knockers });
        town.Pass(TimeSpan.FromMinutes(5));
        await anna.Hear("user_accepted");
        await anna.Ask("leave_room", new { roomId = Knockers });

        var own = await anna.Found();
        town.Pass(TimeSpan.FromMinutes(10));
        await anna.Hear("user_joined");
        for (var day = 0; day < 10; day++)
        {
            town.Pass(TimeSpan.FromDays(1));
            await anna.Ask("get_user");
        }
        var members = await anna.Ask("get_room_members", new { roomId = own });
        // Anna and five newcomers. Ten days pass before the count, so it also shows that the team
        // doesn't go on filling up.
        Assert.Equal(6, members.GetArrayLength());
    }
}
