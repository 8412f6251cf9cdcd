/*
 * Runs the game's chat, team and team-chest logic (`chatMgr`, `dataMgr`) in a live map session
 * against a `Town` server, while a `Line` plays a second player by sending requests directly. A
 * test signs in first, since the room list and joining come after chat initialisation, and then
 * alternates between an action and `Until`, which keeps the session running until the expected
 * state arrives. `ServiceHosts.Embedded` is shared static state that tells the game where the
 * server is. Tests that restart the server assign it again afterwards, and the moment of that
 * assignment decides when the game can reconnect.
 */
using Line = Mirelune.Services.Tests.Line;
using Town = Mirelune.Services.Tests.Town;
using RealtimePlugin;

/// <summary>The game's chat against the real server, with another player at the other end.</summary>
public sealed partial class TeamChatTests : IDisposable
{
    /// <summary>
    /// Field initialisers run in order and before the constructor body, so the server exists first
    /// and the game is built before it gets the address.
    /// </summary>
    readonly Town town = new();
    readonly MapGame game = new();

    public TeamChatTests()
    {
        // Must be set before `SignIn` logs in; the name given here is the one the first test
        // expects back from the chat.
        ServiceHosts.Embedded = town.Address;
        dataMgr.SetPlayerName("Anna");
    }

    public void Dispose()
    {
        // The game closes while its server is still there; only then are the shared address and
        // the server let go.
        game.Dispose();
        ServiceHosts.Embedded = null;
        town.Dispose();
    }

    [Fact]
    public async Task Two_players_share_a_team_its_chat_and_their_lives()
    {
        using var ben = await Line.Open(town, "Ben");
        SignIn();
        Assert.Equal((false, "Anna"), (chatMgr.IsJoinedTeam(), chatMgr.GetMeAccountName()));
        Assert.NotEmpty(chatMgr.GetRoomsArr());

        // Enough coins for the founding fee of 1000. The count is read after the gift, so only the
        // fee shows in the difference.
        dataMgr.AddPlayerItem(PlayerItemType.coins, 5000);
        var coins = Count(PlayerItemType.coins);
        // The details are filled in on the object after `CreateRoom` has returned it, and still
        // have to reach the team. The quotes and ampersand check that the title comes back
        // unescaped.
        var founding = chatMgr.CreateRoom();
        (founding.title, founding.description, founding.picture) = ("Owls \"&\" cats", "Hoo", 3);
        Until(() => chatMgr.IsJoinedTeam() && !chatMgr.IsInitChatWait());
        Assert.Equal(("Owls \"&\" cats", 3, true), (chatMgr.GetMyRoomTitle(), chatMgr.GetMyRoomBadge(), chatMgr.IsMeRoomOwner()));
        Assert.Equal(coins - 1000, Count(PlayerItemType.coins));

        var room = chatMgr.GetMyRoomId();
        await ben.Ask("join_room", new { roomId = room });
        Until(() => chatMgr.IsUserExists((uint)ben.Account));
        // A format placeholder and a tag have to arrive as plain text, neither filled in nor
        // stripped.
        await ben.Ask("send_message", new { roomId = room, message = "{0} <b>hi" });
        Until(() => Last.content == "{0} <b>hi");
        chatMgr.SendMessage("один");
        chatMgr.SendMessage("два");
        Until(() => Last.content == "два");
        // Tuple elements are evaluated left to right, so the first `Hear` must yield the earlier
        // message; this checks order as well as Cyrillic text.
        Assert.Equal(("один", "два"), ((await ben.Hear("message")).GetProperty("content").GetString(), (await ben.Hear("message")).GetProperty("content").GetString()));

        coins = Count(PlayerItemType.coins);
        var wish = (await ben.Ask("send_life_request", new { roomId = room })).GetProperty("id").GetUInt32();
        Until(() => chatMgr.IsMessageExists(wish));
        chatMgr.SendLifeRequestAnswer(wish, 3, 4);
        chatMgr.SendLifeRequestAnswer(wish, 5, 6); // too late: he has it already
        // The error belongs to the second answer, so both have been handled before the coins are
        // counted: one payment gives +50, two would give +100.
        Until(() => chatMgr.IsChatQueryCallbackExists(ChatResult.requestlifeanswer_error));
        Assert.Equal(coins + 50, Count(PlayerItemType.coins));

        chatMgr.SendLifeRequest();
        Until(() => Last is { type_id: Chat.MessageType.LifeRequest } && chatMgr.GetNetxtTimeLifeReques() > 0);
        var wait = chatMgr.GetNetxtTimeLifeReques();
        // 600 frames must take 9 to 10 off the remaining wait, which fits 60 frames to a second
        // with one unit left for rounding.
        game.Session.Frames(10 * 60);
        Assert.InRange(wait - chatMgr.GetNetxtTimeLifeReques(), 9, 10);
        // `Last` is still the player's own request, as the wait above established, so Ben's
        // acceptance refers to the right message.
        await ben.Ask("accept_life_request", new { replyTo = Last.id });
        Until(chatMgr.NeedLifesUpdate);
        chatMgr.GetLifes();
        Until(() => chatMgr.GetLifeMessages().Length == 1);
        var free = Count(PlayerItemType.free);
        chatMgr.ConsumeLife(7, 8, chatMgr.GetLifeMessages()[0].id);
        // This overload has to leave the result in place, because the next line reads the position
        // 7, 8 from it through the `out` overload.
        Until(() => chatMgr.IsChatQueryCallbackExists(ChatResult.consumelife));
        Assert.True(chatMgr.IsChatQueryCallbackExists(ChatResult.consumelife, out var place));
        Assert.Equal((new Vector2(7, 8), free + 1, 0), (place, Count(PlayerItemType.free), chatMgr.GetLifeMessages().Length));
        Assert.Equal(0, game.Errors);
    }

    [Fact]
    public void A_player_moves_to_another_team_and_is_still_in_it_after_a_lost_connection()
    {
        SignIn();
        // Needs at least two public teams with a free place: the first to join, the second to move
        // to.
        var teams = Array.FindAll(chatMgr.GetRoomsArr(), static room => !room.is_private && room.members_count < room.max_members);
        Join(teams[0].id);
        chatMgr.ChangeRoom(teams[1].id);
        var room = teams[1].id;
        // `IsJoinedTeam` was already true in the first team, so the move is recognised by the room
        // id and by both waits having ended.
        Until(() => chatMgr.GetMyRoomId() == room && !chatMgr.IsChangeRoom() && !chatMgr.IsInitChatWait());

        town.Restart(() => chatMgr.SendMessage("lost"));
        ServiceHosts.Embedded = town.Address;
        Until(() => !chatMgr.IsChat());
        Assert.False(chatMgr.IsJoinedTeam());
        // Asked without a connection, both queries must still end their waits instead of blocking
        // the chat for good.
        chatMgr.GetRooms();
        chatMgr.DismissUser(5);
        Until(() => !chatMgr.IsGetRoomsQueryWait() && !chatMgr.IsDisUserQueryWait());

        // No sign-in or join is called here: the game has to reconnect and find its team by
        // itself.
        Until(() => chatMgr.IsJoinedTeam() && !chatMgr.IsInitChatWait());
        Assert.Equal((room, room), (chatMgr.GetMyRoomId(), dataMgr.GetPlayerTeamId()));
        Assert.NotEmpty(chatMgr.GetUsersArr());
        Assert.Equal(0, game.Errors);
    }

    [Fact]
    public void Stars_of_won_levels_fill_the_teams_chest_and_its_reward_is_taken_once()
    {
        SignIn();
        JoinOpenTeam();
        Until(dataMgr.IsTeamChestUncompleteContentExists);
        var contest = dataMgr.GetCurrentTeamChestContestId();

        // 100 points are enough to complete stage 1, whose reward is the 300 coins checked below.
        dataMgr.AddContestScore(100);
        dataMgr.SendContestScore();
        Until(dataMgr.IsChestRewardRow);
        Assert.Equal((contest, true), (dataMgr.GetFistChestRewardRowId(), dataMgr.GetPlayerContestInfo(Chat.ContestType.Chest, contest).is_server_sync));
        Assert.True(dataMgr.GetTeamChestStageRow(1).completed);
        Assert.Equal(300, dataMgr.AddChestRewardToPlayer(contest, 1)[PlayerItemType.coins]);
        Until(WorldMgr.GetWorld().Any<ChatContenstRewardComponent>); // once the server has the save
        Until(() => !WorldMgr.GetWorld().Any<ChatContenstRewardComponent>());
        // Fetches the chest state again, so the empty second reward reflects what the server
        // reports and not just the local list.
        dataMgr.StartGetCurrentChestTop();
        Until(() => !Array.Exists(dataMgr.GetChestRewardRow(contest), static reward => reward.stage == 1));
        Assert.Empty(dataMgr.AddChestRewardToPlayer(contest, 1));
    }

    /// <summary>
    /// Three situations on return: still a member, dismissed without a team, and dismissed but
    /// already in another team. The reward must arrive in each.
    /// </summary>
    [Theory]
    [InlineData(false, false)]
    [InlineData(true, false)]
    [InlineData(true, true)]
    public async Task A_chest_that_the_others_filled_while_the_player_was_away_waits_for_him(bool isDismissed, bool hasOtherTeam)
    {
        using var ben = await Line.Open(town, "Ben");
        var room = await ben.Found("Owls");
        SignIn();
        var other = chatMgr.GetRoomsArr().First(team => team.id != room && !team.is_private && team.members_count < team.max_members).id;
        Join(room);
        Until(dataMgr.IsTeamChestUncompleteContentExists);
        var contestId = dataMgr.GetCurrentTeamChestContestId();
        dataMgr.AddContestScore(30);
        dataMgr.SendContestScore();
        // The server must hold the player's 30 points before it goes down, as they are his claim
        // to a share.
        Until(() => dataMgr.GetPlayerContestInfo(Chat.ContestType.Chest, contestId).is_server_sync);

        // After the restart the game isn't given the address until the chest is filled, which
        // keeps the player away while the two lines below change his team on the server.
        town.Restart(() => Until(() => !chatMgr.IsChat()));
        using var later = await ben.Again(town);
        using var own = await OwnLine();
        await later.Ask("update_contest_score", new { contestId, roomId = room, userId = ben.Account, score = 100 });
        if (isDismissed) await later.Ask("dismiss_user", new { roomId = room, userId = own.Account });
        if (hasOtherTeam) await own.Ask("join_room", new { roomId = other });
        Assert.False(dataMgr.IsChestRewardRow());
        ServiceHosts.Embedded = town.Address;
        Until(() => dataMgr.IsContestRewardDone(contestId, 1)); // the map opens it
        // The score stays the player's own 30; Ben's 100 must not be added to it.
        Assert.Equal(30, dataMgr.GetPlayerContestInfo(Chat.ContestType.Chest, contestId).score_count);
    }

    [Fact]
    public async Task A_player_who_gives_his_first_star_to_a_full_chest_gets_his_share()
    {
        using var ben = await Line.Open(town, "Ben");
        SignIn();
        var room = JoinOpenTeam();
        Until(dataMgr.IsTeamChestUncompleteContentExists);
        var contestId = dataMgr.GetCurrentTeamChestContestId();
        await ben.Ask("join_room", new { roomId = room });
        // 600 points complete all the stages, so no uncompleted content remains before the player
        // gives his single point.
        await ben.Ask("update_contest_score", new { contestId, roomId = room, userId = ben.Account, score = 600 });
        Until(() => !dataMgr.IsTeamChestUncompleteContentExists());

        dataMgr.AddContestScore(1);
        dataMgr.SendContestScore();
        Until(dataMgr.IsChestRewardRow);
        // A stage can have several reward rows, hence `Distinct`; one point must bring stages 1, 2
        // and 3, in that order.
        Assert.Equal([1u, 2, 3], dataMgr.GetChestRewardRow(contestId).Select(static reward => reward.stage).Distinct());
    }

    /// <summary>
    /// Falls back to an empty message, so conditions can read its fields while the chat has none.
    /// </summary>
    static Chat.Message Last => chatMgr.GetMessageArr() is [.., var last] ? last : new();

    static int Count(PlayerItemType type) => dataMgr.GetPlayerItemCount(type);

    /// <summary>
    /// Chat initialisation is started from the login callback, so it never runs before a successful
    /// login; the method returns once it has ended.
    /// </summary>
    void SignIn()
    {
        dataMgr.LoginDBServer(success =>
        {
            Assert.True(success);
            eventMgr.AddSender(null, EventMsgType.ChatInit); // as the start does for a player who has won enough
        });
        Until(() => chatMgr.IsInitStateExists(ChatInitState.end_init));
    }

    uint JoinOpenTeam()
    {
        var room = chatMgr.GetRoomsArr().First(static room => !room.is_private && room.members_count < room.max_members).id;
        Join(room);
        return room;
    }

    /// <summary>
    /// Membership alone isn't enough: the chat's initial load must also end before messages or the
    /// chest are used.
    /// </summary>
    void Join(uint room)
    {
        chatMgr.JoinRoom(room);
        Until(() => chatMgr.IsJoinedTeam() && !chatMgr.IsInitChatWait());
    }

    /// <summary>
    /// Fails if the condition isn't met within the limit of 120. The compiler passes the
    /// condition's source text as `what`, so the failure names the wait that ran out.
    /// </summary>
    void Until(Func<bool> condition, [System.Runtime.CompilerServices.CallerArgumentExpression(nameof(condition))] string what = "") =>
        Assert.True(game.Session.Until(() =>
        {
            if (condition()) return true;
            Thread.Sleep(1); // events from the server arrive in real time
            return false;
        }, 120f) is not null, what);
}
