/*
 * Covers what happens when the server's state and the game's have drifted apart: answers that were
 * lost, long sleep, a broken line, a second device. The tests drive the game through `chatMgr` and
 * `dataMgr`, and play the other side through a `Line` or `Device`. `OwnLine` connects as the same
 * player, so a test can do something on the server that the game has not seen. `Network` sits
 * between game and server and can cut the far side alone. `Until` then waits for the game to catch
 * up.
 */
using System.Collections.Concurrent;
using System.Net;
using System.Net.Sockets;
using Device = Mirelune.Services.Tests.Device;
using Line = Mirelune.Services.Tests.Line;
using Plugins.NativePlugin;

/// <summary>What the server did while the game was gone, or while another device played on.</summary>
public sealed partial class TeamChatTests
{
    [Fact]
    public async Task A_request_whose_answer_was_lost_is_booked_once_if_it_was_done_and_dropped_if_not()
    {
        using var ben = await Line.Open(town, "Ben");
        using var lost = await OwnLine(); // stands in for requests whose answers were lost
        SignIn();
        // The founding costs 1000 coins once it is booked, so the player needs some beforehand.
        dataMgr.AddPlayerItem(PlayerItemType.coins, 5000);
        var me = chatMgr.GetMeAccountId();

        // A deal is noted as if its request had been sent. Nobody has founded anything, so the
        // next start of the chat drops the note and books nothing.
        dataMgr.NoteTeamDeal(TeamDeal.founding, 0, me);
        Assert.Equal((0, 0), Gained());
        // Noted anew, because the first note is gone. This time the team is really founded over
        // the other connection, and the start books the price: 1000 coins less.
        dataMgr.NoteTeamDeal(TeamDeal.founding, 0, me);
        var roomId = await lost.Found("Owls");
        Assert.Equal((-1000, 0), Gained());
        Assert.True(dataMgr.IsFistTeamJoined());

        await ben.Ask("join_room", new { roomId });
        var wish = (await ben.Ask("send_life_request", new { roomId })).GetProperty("id").GetUInt32();
        for (var i = 0; i < 30; i++) await ben.Ask("set_username", new { first_name = "Ben" }); // time passes
        // The same two rounds for helping: the first note finds the wish unanswered and is
        // dropped, the second finds it answered by this player and pays 50 coins.
        dataMgr.NoteTeamDeal(TeamDeal.help, wish, me);
        Assert.Equal((0, 0), Gained());
        dataMgr.NoteTeamDeal(TeamDeal.help, wish, me);
        await lost.Ask("accept_life_request", new { replyTo = wish });
        Assert.Equal((50, 0), Gained());

        // Now the roles are reversed: the player's own wish goes out first, as the inner call is
        // evaluated before the outer, and Ben answers it. The ticket that results is not yet
        // counted as an item.
        await ben.Ask("accept_life_request", new { replyTo = (await lost.Ask("send_life_request", new { roomId })).GetProperty("id").GetUInt32() });
        Assert.Equal((0, 0), Gained());
        var ticket = Assert.Single(chatMgr.GetLifeMessages()).id;
        dataMgr.NoteTeamDeal(TeamDeal.ticket, ticket, me);
        dataMgr.NoteTeamDeal(TeamDeal.ticket, ticket + 1, me + 1); // of somebody else who has played on this device
        Assert.Equal((0, 0), Gained());
        dataMgr.NoteTeamDeal(TeamDeal.ticket, ticket, me);
        await lost.Ask("consume_life", new { replyTo = ticket });
        Assert.Equal((0, 1), Gained());
        // Another start gains nothing, so a booked deal has lost its note. What remains is the
        // note of the other account, which is neither booked nor dropped.
        Assert.Equal((0, 0), Gained());
        Assert.Equal(me + 1, Assert.Single(dataMgr.GetDataTable<PlayerTeamDeal>()).account);

        // coins and tickets that a new start of the chat has brought
        (int Coins, int Tickets) Gained()
        {
            // The counts are taken before `InitChat`, and the differences after the start has
            // finished. A founding thus gives (-1000, 0) and a used ticket (0, 1).
            var (coins, tickets) = (Count(PlayerItemType.coins), Count(PlayerItemType.free));
            chatMgr.InitChat();
            Until(() => !chatMgr.IsInitChatWait());
            return (Count(PlayerItemType.coins) - coins, Count(PlayerItemType.free) - tickets);
        }
    }

    [Fact]
    public void A_player_who_starts_without_a_connection_gets_the_chat_once_there_is_one()
    {
        // The test itself neither signs in nor calls `InitChat`; saving alone must bring the chat
        // to `end_init`.
        dataMgr.SaveData(); // as after each level
        Until(() => chatMgr.IsInitStateExists(ChatInitState.end_init));
    }

    /// <param name="gameWakes">The game notices that time has passed, and signs in again by itself.</param>
    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void A_message_after_a_month_asleep_arrives_once(bool gameWakes)
    {
        Open();
        JoinOpenTeam();
        Until(() => Window.Part("Chat").Active);
        Write("Chat/InputField", "Back again");
        // The server always lives through the month, but the game's clock only in one of the two
        // cases. In the other, sending must cope with the outdated connection by itself.
        town.Pass(TimeSpan.FromDays(30));
        if (gameWakes) App.Clock.Sleep(TimeSpan.FromDays(30));
        Tap("Chat/ButtonSend");
        Until(() => Window.Part<InputField>("Chat/InputField").Text == "");
        // Starting the chat again brings in what the server holds, so a message that was stored
        // twice would show here.
        chatMgr.InitChat();
        Until(() => !chatMgr.IsInitChatWait());
        Assert.Single(chatMgr.GetMessageArr(), static said => said.content == "Back again");
    }

    [Fact]
    public void A_connection_that_broke_while_the_device_slept_is_renewed_before_the_player_needs_it()
    {
        using var network = new Network(town.Address);
        // Set before `SignIn`, so that the chat's connection runs through the relay.
        ServiceHosts.Embedded = network.Address;
        SignIn();
        JoinOpenTeam();
        App.Clock.Sleep(TimeSpan.FromSeconds(30));
        network.Break();
        // The test sends nothing after the break. The game must find the dead line and renew it on
        // its own.
        Until(() => !chatMgr.IsChat());
        Until(() => chatMgr.IsJoinedTeam() && !chatMgr.IsInitChatWait());
    }

    [Fact]
    public async Task A_chest_reward_goes_to_the_progress_that_the_player_chooses()
    {
        SignIn();
        JoinOpenTeam();
        Until(dataMgr.IsTeamChestUncompleteContentExists);
        var contest = dataMgr.GetCurrentTeamChestContestId();

        using var tablet = new Device(town.Address) { Player = NativeBridge.playerGameService.id };
        await tablet.SignIn();
        await tablet.Call("loaddata");
        // The saved progress holds 7 more wild items, the one here only 4 more, since 3 are
        // removed after the snapshot. The two now differ, which forces a choice.
        dataMgr.AddPlayerItem(PlayerItemType.wild, 7);
        var there = dataMgr.GetCurrentWrapData().ToJson();
        dataMgr.RemovePlayerItem(PlayerItemType.wild, 3);
        Assert.Equal(Device.Ok, (await tablet.Call("savedata", $$"""{"md":{{there}},"sw":{"pn":"","lc":1,"str":0},"gf":0}""")).Status);
        var coins = Count(PlayerItemType.coins);

        dataMgr.AddContestScore(100);
        dataMgr.SendContestScore();
        Until(dataMgr.IsChestRewardRow);
        dataMgr.AddChestRewardToPlayer(contest, 1);
        Until(() =>
        {
            // Saving is repeated until the game reports the conflict, and stops there.
            if (!dataMgr.IsNeedCopareData()) dataMgr.SaveData();
            return dataMgr.IsNeedCopareData();
        });
        Assert.Equal(coins + 300, Count(PlayerItemType.coins));

        // The other progress was copied before the reward, so its 300 coins vanish. The reward
        // must also count as not done again, or the chest would not pay into the chosen progress.
        dataMgr.SetComparedToCurrentData();
        Assert.Equal(coins, Count(PlayerItemType.coins));
        Until(() => dataMgr.IsContestRewardDone(contest, 1)); // the map opens it
        Assert.Equal(coins + 300, Count(PlayerItemType.coins));
    }

    [Fact]
    public async Task A_chest_that_another_device_has_opened_closes_by_itself()
    {
        SignIn();
        JoinOpenTeam();
        Until(dataMgr.IsTeamChestUncompleteContentExists);
        var contest = dataMgr.GetCurrentTeamChestContestId();
        dataMgr.AddContestScore(100);
        dataMgr.SendContestScore();
        // Waits only until the window exists, so that the other device takes the reward before
        // this chest has paid.
        Until(() => wndMgr.GetWindowObj<PlayerTeamChest>() is not null);
        using var tablet = await OwnLine();
        await tablet.Ask("revoke_contest_reward", new { contestId = contest, stage = 1, roomId = chatMgr.GetMyRoomId(), userId = 0 });
        dataMgr.StartGetCurrentChestTop();
        Until(() => !wndMgr.IsWndExists<PlayerTeamChest>());
        Assert.False(dataMgr.IsContestRewardDone(contest, 1));
    }

    [Fact]
    public async Task A_player_who_is_accepted_while_the_window_still_loads_is_in_the_team()
    {
        using var ben = await Line.Open(town, "Ben");
        var roomId = await ben.Found("Owls", isPrivate: true);
        Open();
        chatMgr.SendUserRequest(roomId, "Anna");
        var knock = ben.Hear("message");
        Until(() => knock.IsCompleted);

        chatMgr.InitChat();
        // The question for the team has been answered and the start is not over. An acceptance at
        // this moment can be learned only from its own event.
        Until(() => WorldMgr.GetWorld().Filter<InitChatComponent>().First?.action == ChatAction.get_life_gifts); // it has heard that there is no team
        await ben.Ask("accept_user_request", new { replyTo = (await knock).GetProperty("id").GetUInt32(), reply = true });
        Until(() => chatMgr.GetMyRoomId() == roomId);
    }

    [Fact]
    public async Task A_request_to_join_from_somebody_who_has_found_another_team_can_be_rejected()
    {
        using var ben = await Line.Open(town, "Ben");
        SignIn();
        dataMgr.AddPlayerItem(PlayerItemType.coins, 5000);
        var other = chatMgr.GetRoomsArr().First(static room => !room.is_private && room.members_count < room.max_members).id;
        var founding = chatMgr.CreateRoom();
        (founding.title, founding.description, founding.is_private) = ("Owls", "Hoo", true);
        Until(() => chatMgr.IsJoinedTeam() && !chatMgr.IsInitChatWait());
        var knock = (await ben.Ask("send_user_request", new { userName = "Ben", roomId = chatMgr.GetMyRoomId() })).GetProperty("id").GetUInt32();
        Until(() => chatMgr.IsMessageExists(knock));

        // Ben's request still lies in the founder's chat while he already belongs elsewhere.
        // Rejecting it must remove it all the same.
        await ben.Ask("join_room", new { roomId = other });
        chatMgr.SendUserRequestAnswer(knock, accept: false);
        Until(() => !chatMgr.IsMessageExists(knock));
    }

    /// <summary>The player himself, on another connection.</summary>
    async Task<Line> OwnLine()
    {
        // The same player id makes this a second connection of one account. The first line serves
        // only to get the one from `Again`, and is disposed on return.
        using var device = new Line(new Device(town.Address) { Player = NativeBridge.playerGameService.id });
        return await device.Again(town);
    }

    /// <summary>The network between the game and a server on another computer.</summary>
    sealed class Network : IDisposable
    {
        readonly TcpListener door = new(IPAddress.Loopback, 0);
        /// <summary>
        /// `Accept` adds from continuations that may run on other threads while a test calls
        /// `Break`, hence a concurrent collection.
        /// </summary>
        readonly ConcurrentBag<TcpClient> servers = [];
        readonly Uri server;

        public Network(Uri server)
        {
            this.server = server;
            door.Start();
            // Not awaited: the loop runs until `Dispose` closes the listener and the pending
            // accept throws.
            _ = Accept();
        }

        /// <summary>
        /// Only the port is exchanged. The rest of the server's address is kept, including the part
        /// after `#`.
        /// </summary>
        public Uri Address => new UriBuilder(server) { Port = ((IPEndPoint)door.LocalEndpoint).Port }.Uri;

        /// <summary>The server hangs up, but the game learns of it only when it sends something.</summary>
        public void Break()
        {
            foreach (var line in servers) line.Close();
        }

        public void Dispose()
        {
            door.Dispose();
            Break();
        }

        async Task Accept()
        {
            while (true)
            {
                var (game, far) = (await door.AcceptTcpClientAsync(), new TcpClient(server.Host, server.Port));
                servers.Add(far);
                // When the server's side ends, this copy ends too but leaves the game's socket
                // open. That is what keeps a break unnoticed.
                _ = far.GetStream().CopyToAsync(game.GetStream());
                _ = Send(game, far.GetStream());
            }
        }

        static async Task Send(TcpClient game, NetworkStream far)
        {
            // Writing to the closed far side throws, and `using` then closes the game's socket. So
            // the game learns of the break through its own next message.
            using (game) await game.GetStream().CopyToAsync(far);
        }
    }
}
