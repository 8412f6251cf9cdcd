/*
 * Tests the team chat over real connections: teams, messages, requests for lives, contests and
 * refused input. Players come from Line.Open, and Ask waits for the reply of the same name while
 * pushed messages gather in News, where Hear finds them. All lines of a test share one Town, whose
 * clock moves only by Pass and whose data outlives Restart. After a restart the old lines are
 * dead, and Again opens new ones for the same player.
 */
using System.Diagnostics;
using System.Text.Json;

namespace Mirelune.Services.Tests;

public sealed class ChatTests : IDisposable
{
    readonly Town town = new();

    public void Dispose()
    {
        town.Dispose();
        // Looked at after the town has closed, so that warnings from the shutdown count too. A
        // test that provokes a warning on purpose has to clear the list before it ends.
        Assert.True(town.Warnings.Count == 0, string.Join("\n", town.Warnings));
    }

    [Fact]
    public async Task A_player_creates_a_team_and_another_finds_it_talks_and_is_dismissed()
    {
        using var anna = await Line.Open(town, "Анна");
        using var ben = await Line.Open(town, "Ben");

        // The team is expected to be in RU below although create_room names no country; this
        // earlier request is what tells it.
        await anna.Ask("get_rooms", new { lastItem = 0, perPage = 50, wildcard = "", countryCode = "RU" });
        // The owner and the stars in the request are false claims: the team must come out as
        // Anna's, with 0 stars.
        var room = Id(await anna.Ask("create_room", new { title = "Ночные СОВЫ", cover_id = 3, description = "Ух!", is_private = false, owner_id = ben.Account, star = 9000 }));
        // The search is in small letters and from another country, and still has to find the title
        // with its Cyrillic capitals.
        var found = Assert.Single((await ben.Ask("get_rooms", new { lastItem = 0, perPage = 50, wildcard = "ночные совы", countryCode = "EN" })).EnumerateArray());
        Assert.Equal((room, anna.Account, 1, 0, "RU"), (Id(found), found.GetProperty("owner_id").GetInt64(), found.GetProperty("members_count").GetInt32(), found.GetProperty("star").GetInt32(), found.GetProperty("country_code").GetString()));

        Assert.Equal("You are not in this team", await ben.Refused("get_messages", new { roomId = room, lastItem = 0, perPage = 25, orderDesc = true }));
        Assert.Equal(2, (await ben.Ask("join_room", new { roomId = room })).GetProperty("members_count").GetInt32());
        Assert.Equal("Ben", (await anna.Hear("user_joined")).GetProperty("first_name").GetString());

        // the sender is whoever is connected, whatever the request says
        var sent = await ben.Ask("send_message", new { roomId = room, message = "\"Hi\" \\ <b>&amp; привет", userId = anna.Account });
        var heard = await anna.Hear("message");
        // The sender's reply and the message pushed to others must agree to the letter, with
        // number, time and escapes.
        Assert.Equal(sent.GetRawText(), heard.GetRawText());
        Assert.Equal((ben.Account, "Ben", "\"Hi\" \\ <b>&amp; привет"), (heard.GetProperty("user_id").GetInt64(), heard.GetProperty("creator_name").GetString(), heard.GetProperty("content").GetString()));

        Assert.Equal("Only the owner of a team may do that", await ben.Refused("dismiss_user", new { userId = anna.Account, roomId = room }));
        await anna.Ask("dismiss_user", new { userId = ben.Account, roomId = room });
        Assert.Equal(ben.Account, Id(await ben.Hear("user_dismissed")));
        Assert.Contains("dismissed", await ben.Refused("join_room", new { roomId = room }));
        // Ben got his own message as a reply only. A push would be in News by now, since later
        // messages have already been read from the same line.
        Assert.DoesNotContain(ben.News, push => push.Name == "message");

        var page = await anna.Ask("get_messages", new { roomId = room, lastItem = 0, perPage = 25, orderDesc = true });
        // The newest comes first, and joining and dismissal are kept as messages among the spoken
        // ones.
        Assert.Equal(["user_dismissed", "\"Hi\" \\ <b>&amp; привет", "user_joined"], page.EnumerateArray().Select(message => message.GetProperty("content").GetString()));
        await anna.Ask("leave_room", new { roomId = room });
        // Anna was the last member, so the team is gone once she leaves.
        Assert.Equal("Room does not found", await ben.Refused("get_room", new { id = room }));
    }

    [Fact]
    public async Task The_owner_of_a_closed_team_decides_who_gets_in()
    {
        using var anna = await Line.Open(town, "Anna");
        using var ben = await Line.Open(town, "Ben");
        using var carl = await Line.Open(town, "Carl");
        var room = await anna.Found(isPrivate: true);

        await ben.Refused("join_room", new { roomId = room });
        await ben.Ask("send_user_request", new { userName = "Anna", roomId = room });
        // The repeated request must not reach Anna: the two messages she hears next are one from
        // Ben and one from Carl. Ben also gives a wrong name, and is still shown under his own.
        await ben.Ask("send_user_request", new { userName = "Anna", roomId = room });
        await carl.Ask("send_user_request", new { userName = "Carl", roomId = room });
        var (first, second) = (await anna.Hear("message"), await anna.Hear("message"));
        Assert.Equal(("Ben", "Carl"), (first.GetProperty("creator_name").GetString(), second.GetProperty("creator_name").GetString()));
        // Carl knows the number of the request but is no member, so he can't let himself in.
        Assert.Equal("You are not in this team", await carl.Refused("accept_user_request", new { replyTo = Id(second), reply = true }));

        Assert.Equal(anna.Account, (await anna.Ask("accept_user_request", new { replyTo = Id(first), reply = true })).GetProperty("replies")[0].GetInt64());
        Assert.Equal(room, (await ben.Hear("user_accepted")).GetProperty("room_id").GetInt64());
        Assert.Equal("user_rejected", (await anna.Ask("reject_user_request", new { replyTo = Id(second), reply = false })).GetProperty("content").GetString());
        await carl.Hear("user_rejected");
        // This question only flushes the line. Messages arrive in order, so a second rejection
        // sent before the reply would be in News when the reply is read.
        await carl.Ask("get_user");
        Assert.DoesNotContain(carl.News, push => push.Name == "user_rejected"); // he is told only once
        Assert.Empty((await carl.Ask("get_user_rooms", new { lastItem = 0, perPage = 1, wildcard = "" })).EnumerateArray());

        // the team gets a new owner when the old one leaves
        await anna.Ask("leave_room", new { roomId = room });
        await ben.Hear("user_leaved");
        Assert.Equal(ben.Account, (await ben.Ask("get_room", new { id = room })).GetProperty("owner_id").GetInt64());
        Assert.DoesNotContain(anna.News, push => push.Name == "user_joined");
    }

    [Fact]
    public async Task A_player_who_was_turned_away_while_offline_is_told_when_he_comes_back()
    {
        using var anna = await Line.Open(town, "Anna");
        var ben = await Line.Open(town, "Ben");
        var room = await anna.Found(isPrivate: true);
        await ben.Ask("send_user_request", new { userName = "Ben", roomId = room });
        var knock = Id(await anna.Hear("message"));
        // With his line closed and the services started anew, Ben's rejection can reach him only
        // from what was stored.
        ben.Dispose();
        town.Restart();

        using var owner = await anna.Again(town);
        await owner.Ask("reject_user_request", new { replyTo = knock, reply = false });
        using var later = await ben.Again(town);
        Assert.Equal(room, (await later.Hear("user_rejected")).GetProperty("room_id").GetInt64());
    }

    [Fact]
    public async Task A_players_other_device_learns_which_team_he_is_in()
    {
        using var anna = await Line.Open(town, "Anna");
        using var elsewhere = await anna.Again(town);
        var room = await anna.Found();
        Assert.Equal(room, (await elsewhere.Hear("user_accepted")).GetProperty("room_id").GetInt64());
        await elsewhere.Ask("leave_room", new { roomId = room });
        await anna.Hear("user_leaved");
        // Hear and Ask have taken out what they waited for, so anything left would be a surplus
        // push. The device that leaves gets the reply, and only the other one is pushed
        // user_leaved.
        Assert.Empty(elsewhere.News);
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public async Task Several_connections_let_nobody_talk_faster_than_one(bool oneByOne)
    {
        using var anna = await Line.Open(town, "Anna");
        var room = await anna.Found();
        // Without this, Anna's first line stays open beside those in the loop; with it, there is
        // one line at a time, and a new one must not bring a fresh allowance.
        if (oneByOne) anna.Dispose();
        var began = Stopwatch.GetTimestamp();
        for (var i = 0; i < 2; i++)
        {
            using var line = await anna.Again(town);
            for (var j = 0; j < 3; j++) await line.Ask("send_message", new { roomId = room, message = "Hello" });
        }
        // Six messages are sent. Three pass at once and three wait about a second each, so some 3
        // seconds go by; with an allowance for each line, all six would pass at once.
        Assert.True(Stopwatch.GetElapsedTime(began).TotalSeconds > 2); // three at once, then one a second
    }

    [Fact]
    public async Task Each_member_gives_one_life_and_it_waits_until_it_is_taken()
    {
        using var anna = await Line.Open(town, "Anna");
        using var ben = await Line.Open(town, "Ben");
        var room = await anna.Found();
        await ben.Ask("join_room", new { roomId = room });

        var request = Id(await anna.Ask("send_life_request", new { roomId = room }));
        Assert.Equal(request, Id(await anna.Hear("message"))); // the button in his own game waits for it
        Assert.Equal(request, Id(await ben.Hear("message")));
        Assert.Equal("It is too early to ask for lives again", await anna.Refused("send_life_request", new { roomId = room }));
        // The player who asks can't answer his own request.
        await anna.Refused("accept_life_request", new { replyTo = request });

        var answered = await ben.Ask("accept_life_request", new { replyTo = request });
        Assert.Equal((request, ben.Account), (Id(answered), Assert.Single(answered.GetProperty("replies").EnumerateArray()).GetInt64()));
        Assert.Equal(answered.GetRawText(), (await anna.Hear("life_accepted")).GetRawText());
        // Ben has given his life already, and a second one for the same request is refused.
        await ben.Refused("accept_life_request", new { replyTo = request });

        // The life has not been taken yet, so it must be found again in the stored data, under the
        // name of its giver.
        town.Restart();
        using var later = await anna.Again(town);
        var life = Assert.Single((await later.Ask("get_life_messages")).EnumerateArray());
        Assert.Equal("Ben", life.GetProperty("creator_name").GetString());
        await later.Ask("consume_life", new { replyTo = Id(life) });
        // Taking the life used it up, so it can't be taken twice.
        await later.Refused("consume_life", new { replyTo = Id(life) });
        // The clock stood still until here, restart included; four hours are enough to end the
        // wait that refused the second request.
        town.Pass(TimeSpan.FromHours(4));
        await later.Ask("send_life_request", new { roomId = room });
    }

    [Fact]
    public async Task Settings_in_the_folder_override_the_usual_clock_and_chest()
    {
        // The settings are read at the start, so the file is written while nothing runs.
        town.Restart(() => File.WriteAllText(town.File("services.json"), """{ "clock": "2028-03-01T10:00Z", "chest": [{ "stars": 7, "rewards": { "coins": 5 } }] }"""));
        using var anna = await Line.Open(town, "Anna");
        await anna.Found();
        await anna.Ask("get_user_rooms", new { lastItem = 0, perPage = 1, wildcard = "" });
        var stages = await anna.Hear("contest_started");
        Assert.Equal((2, 7), (stages.GetArrayLength(), stages[0].GetProperty("range").GetInt32()));
        // The clock in the file is set to a Wednesday, and the contest must have begun at midnight
        // on the Monday of that week.
        Assert.Equal(new DateTime(2028, 2, 28), DateTimeOffset.FromUnixTimeSeconds(stages[0].GetProperty("begin_at").GetInt64()).DateTime);

        town.Restart(() => File.WriteAllText(town.File("services.json"), """{ "chest": [{ "stars": 7, "rewards": {} }] }"""));
        Assert.Contains("services.json: The stage of 7 stars has no reward.", Assert.Single(town.Warnings));
        // This warning was expected; left in the list, it would fail the check in Dispose.
        town.Warnings.Clear();
    }

    [Fact]
    public async Task A_chest_stage_pays_everybody_who_gave_something()
    {
        using var anna = await Line.Open(town, "Anna");
        using var ben = await Line.Open(town, "Ben");
        var room = await anna.Found();
        await ben.Ask("join_room", new { roomId = room });
        await ben.Ask("get_user_rooms", new { lastItem = 0, perPage = 1, wildcard = "" });
        var stages = await ben.Hear("contest_started");
        var contest = stages[0].GetProperty("contest_id").GetInt64();
        Assert.Equal((4, 100, false), (stages.GetArrayLength(), stages[0].GetProperty("range").GetInt32(), stages[0].GetProperty("completed").GetBoolean()));

        // The score is a player's total, not an addition: sent twice, 60 stays 60. It goes to
        // Anna, who is connected, though the request names Ben.
        await anna.Ask("update_contest_score", new { contestId = contest, roomId = room, userId = ben.Account, score = 60 });
        await anna.Ask("update_contest_score", new { contestId = contest, roomId = room, userId = ben.Account, score = 60 });
        // At 60 of 100 stars the stage is not complete, so there is no reward to take yet.
        await ben.Refused("revoke_contest_reward", new { contestId = contest, stage = 1, roomId = room, userId = ben.Account });
        // 60 and 41 make 101, which passes the 100 of the first stage.
        await ben.Ask("update_contest_score", new { contestId = contest, roomId = room, userId = ben.Account, score = 41 });

        Assert.True((await anna.Hear("contest_started"))[0].GetProperty("completed").GetBoolean());
        var top = await anna.Hear("contest_stage_changed");
        Assert.Equal([(anna.Account, 60), (ben.Account, 41)], top.EnumerateArray().Select(row => (row.GetProperty("user_id").GetInt64(), row.GetProperty("score").GetInt32())));
        Assert.Equal(["coins", "undo"], top[1].GetProperty("rewards").EnumerateArray().Select(reward => reward.GetProperty("item").GetString()));
        await ben.Ask("revoke_contest_reward", new { contestId = contest, stage = 1, roomId = room, userId = ben.Account });
        // The reward of a stage is paid to a player once.
        await ben.Refused("revoke_contest_reward", new { contestId = contest, stage = 1, roomId = room, userId = ben.Account });

        town.Pass(TimeSpan.FromDays(5)); // Sunday, when no contest runs
        Assert.Equal(2, (await anna.Hear("contest_ended")).GetArrayLength());
        Assert.Equal("This contest is not running", await anna.Refused("update_contest_score", new { contestId = contest, roomId = room, userId = 0, score = 700 }));
    }

    [Theory]
    [InlineData(0)]
    [InlineData(2)]
    [InlineData(30 * 24)]
    public async Task Signing_out_ends_the_chat_too(int hoursBefore)
    {
        using var anna = await Line.Open(town, "Anna");
        using var elsewhere = await anna.Again(town);
        // With 0 the line and the cookie come from the same sign-in. Otherwise the device signs in
        // again later, after 2 hours or 30 days, while its first line stays open, and signing out
        // must still close that line to requests.
        if (hoursBefore > 0)
        {
            town.Pass(TimeSpan.FromHours(hoursBefore));
            await anna.Device.SignIn();
            Assert.Equal(anna.Account, Id(await anna.Ask("get_user")));
        }
        await anna.Device.Post(("action", "logout"));
        Assert.Equal("You need to sign in first", await anna.Refused("get_user"));
        // The same player on another device has a session of his own, which goes on.
        Assert.Equal(anna.Account, Id(await elsewhere.Ask("get_user")));
    }

    /// <summary>
    /// Each pair is a label, which only tells the cases apart in the test results, and the raw text
    /// sent as the first frame.
    /// </summary>
    public static TheoryData<string, string> NoRequests => new()
    {
        { "no token", "40/chat" },
        { "a wrong token", """40/chat,{"token":"0123"}""" },
        { "a token that is no text", """40/chat,{"token":["x"]}""" },
        { "asks before the greeting", """42/chat,["get_user",{}]""" },
        { "no packet at all", "GET / HTTP/1.1" },
        { "half of a surrogate pair", "40/chat,{\"token\":\"\\ud800\"}" },
        { "endless", "40/chat," + new string('[', 70_000) },
        { "a long echo", $"40/{new string('x', 60_000)}," },
    };

    [Theory, MemberData(nameof(NoRequests))]
    public async Task A_connection_that_does_not_sign_in_is_closed(string _, string frame)
    {
        using var stranger = await Line.Raw(new(town.Address));
        // Refusals may come back, but then the server has to close the connection, which Frame
        // reports as null. If it stayed open, Frame would run out of patience and throw.
        await stranger.Send(frame);
        while (await stranger.Frame() is { } answer) Assert.StartsWith("44/chat,", answer);
    }

    [Fact]
    public async Task Nonsense_is_refused_and_harms_nobody()
    {
        using var anna = await Line.Open(town, "Anna");
        var room = await anna.Found();
        // The numbers are negative, given as text, too large for 32 bits or missing, and the last
        // two payloads are no objects at all.
        foreach (var payload in (object[])[new { id = -1 }, new { id = "1" }, new { id = 5_000_000_000 }, new { }, "x", 5]) Assert.NotEmpty(await anna.Refused("get_room", payload));
        foreach (var message in (object[])["", new string('x', 201), new { }]) Assert.NotEmpty(await anna.Refused("send_message", new { roomId = room, message }));
        await anna.Send("""42/chat,["get_room",{"\ud800":1}]"""); // half of a surrogate pair
        // Send doesn't wait, so the reply to the handwritten frame is fetched by its name.
        Assert.NotEmpty((await anna.Hear("get_room")).GetProperty("error").GetString()!);
        // Bad input from a player is answered to him and must not show up as a warning of the
        // services.
        Assert.Empty(town.Warnings);
        foreach (var name in (string[])["\u202e", "   ", "\u3164", "\uFE0F"]) await anna.Refused("set_username", new { first_name = name }); // nobody would see it
        await anna.Refused("get_rooms", new { lastItem = 0, perPage = 1, wildcard = "", countryCode = "EN'; DROP TABLE room" });
        using var ben = await Line.Open(town, "Ben");
        await ben.Ask("join_room", new { roomId = room });
        // Two such players together have 4,294,967,294 stars, more than a signed 32-bit number
        // holds. GetInt32 would throw on that, and a sum that wrapped around would fail the
        // comparison with 0.
        foreach (var boaster in (Line[])[anna, ben]) await boaster.Device.Save(wins: 1, "Boaster", stars: int.MaxValue);
        Assert.True((await anna.Ask("get_room", new { id = room })).GetProperty("star").GetInt32() > 0); // games can't read a larger number
        foreach (var name in (string[])["send_broadcast", "validate_contest_user", "sign_in"]) await anna.Refused(name, new { message = "x" });
        // The page size fits only an unsigned 32-bit number and must do no harm. The single
        // message also shows that the refused ones above were not stored.
        Assert.Single((await anna.Ask("get_messages", new { roomId = room, lastItem = 0, perPage = 4_000_000_000, orderDesc = true })).EnumerateArray()); // Ben has joined
        Assert.Equal("a b  c", (await anna.Ask("send_message", new { roomId = room, message = "a\nb\r\u2028c" })).GetProperty("content").GetString());
    }

    /// <summary>
    /// Throws when the reply has no id, as with a refusal, so reading the number also checks that
    /// the request went through.
    /// </summary>
    static long Id(JsonElement record) => record.GetProperty("id").GetInt64();
}
