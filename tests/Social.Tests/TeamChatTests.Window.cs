/*
 * Plays the team chat through its window and the chest window: taps and typed text go in, and the
 * parts shown, the managers' state and the server's answers are checked. Most tests start with
 * `Open` or `OpenOwnTeam`, which sign in and wait until the window is ready. Other players act
 * over a `Line`. `Until` waits for what arrives over the network, while `Session.Frames` lets a
 * fixed number of frames pass where something must stay as it is. `Window` and `Talk` look the
 * window up anew at each use.
 */
using Korva.WrapContent;
using Mirelune.Drive;
using Line = Mirelune.Services.Tests.Line;
using RealtimePlugin;

/// <summary>The same through the team's window.</summary>
public sealed partial class TeamChatTests
{
    [Fact]
    public async Task A_player_founds_a_team_and_reads_on_undisturbed_while_others_write()
    {
        using var ben = await Line.Open(town, "Ben");
        Open();
        dataMgr.AddPlayerItem(PlayerItemType.coins, 5000);
        Tap("ButtonsSet1/ButtonCreate");
        Write("CreateTeam/Name/InputField", "Owls");
        Tap("CreateTeam/ButtonCreate"); // no motto yet
        // A team without a description must not be sent at all, so no request may be waiting.
        Assert.False(chatMgr.IsCreateRoomQueryWait());
        Write("CreateTeam/Description/InputField", "Hoo");
        Tap("CreateTeam/ButtonCreate");
        Until(() => chatMgr.IsJoinedTeam() && !chatMgr.IsInitChatWait() && Window.Part("Chat").Active);

        var room = chatMgr.GetMyRoomId();
        await ben.Ask("join_room", new { roomId = room });
        Until(() => Shown("Ben") == 1);
        // The tags must come through as plain characters. The last row is compared with the exact
        // text, "<b>4</b>".
        for (var i = 0; i < 5; i++) await ben.Ask("send_message", new { roomId = room, message = $"<b>{i}</b>" });
        Until(() => Talk.itemCount == chatMgr.GetMessageArr().Length && Last.content == "<b>4</b>");
        // The reader was at the end and is kept there as rows are added.
        Assert.True(Talk.IsAtEnd);
        Assert.Equal("<b>4</b>", Talk.RowOf(Talk.itemCount - 1)?.Part<Label>("Message/back/TextMess").Text);

        // Halfway up, the reader counts as reading. A new message must then neither move the list
        // nor touch the half-written text.
        Talk.Position = new(0f, .5f);
        game.Session.Frames(2);
        var way = Talk.Node.Part("Content").MakeRect().AnchoredPosition;
        Write("Chat/InputField", "  half a sen");
        await ben.Ask("send_message", new { roomId = room, message = "more" });
        Until(() => Talk.itemCount == chatMgr.GetMessageArr().Length && Last.content == "more");
        Assert.Equal((way, "  half a sen"), (Talk.Node.Part("Content").MakeRect().AnchoredPosition, Window.Part<InputField>("Chat/InputField").Text));

        Tap("Chat/ButtonSend");
        // The spaces in front are kept while writing and cut off when sending. The field is
        // emptied as part of a successful send.
        Until(() => Last.content == "half a sen" && Window.Part<InputField>("Chat/InputField").Text == "");
        Assert.Equal(1, Shown("Ben"));

        Tap("Chat/InputField");
        game.Session.Press(Key.Escape); // ends the writing, not the visit
        game.Session.Frames(60);
        // `Window` throws if there is no team window, so this line also proves that Escape has not
        // closed it.
        Assert.False(Window.Part<InputField>("Chat/InputField").IsFocused);

        const int frames = 300;
        // The first 300 frames let things settle and only the next 300 are measured. The division
        // is a whole-number one: up to 19,499 bytes in 300 frames still count as 64 per frame.
        game.Session.Frames(frames);
        var before = GC.GetAllocatedBytesForCurrentThread();
        game.Session.Frames(frames);
        Assert.InRange((GC.GetAllocatedBytesForCurrentThread() - before) / frames, 0, 64);

        chatMgr.DismissUser((uint)ben.Account);
        Until(() => chatMgr.GetMyRoom().members_count == 1);
        Assert.Equal(0, game.Errors);

        // Counts the entries that tell of an action by this player, so a joining that was added
        // twice would give 2.
        int Shown(string joined) => chatMgr.GetMessageArr().Count(said => said.type_id == Chat.MessageType.Action && said.creator_name == joined);
    }

    [Fact]
    public async Task A_leader_rejects_accepts_and_dismisses_a_player()
    {
        using var ben = await Line.Open(town, "Ben");
        OpenOwnTeam(isPrivate: true);
        var roomId = chatMgr.GetMyRoomId();
        // The rejection comes first, since a rejected player can ask again but an accepted one is
        // in the team.
        foreach (var (button, answer) in new[] { ("ButtonNo", "user_rejected"), ("ButtonYes", "user_accepted") })
        {
            await ben.Ask("send_user_request", new { userName = "Ben", roomId });
            Press("RequestJoin/" + button);
            var heard = ben.Hear(answer);
            // Waits for both sides. If the button of the first request were still there, the next
            // round could press it instead of the new one.
            Until(() => heard.IsCompletedSuccessfully && Parts.Find("PlayerTeam/RequestJoin/" + button) is null);
        }
        Until(() => chatMgr.IsUserExists((uint)ben.Account) && !chatMgr.IsInitChatWait());

        Press("ButtonsSet2/ButtonMyTeam");
        var pixel = Vector2.Zero;
        // The row is found by Ben's place in the member list. It can be missing or not yet
        // tappable, so this is repeated until `Refusal` has no objection and gives the pixel to
        // tap.
        Until(() => Window.Part<WrapScroll>("MyTeam/Scroll View").RowOf(Array.FindIndex(chatMgr.GetUsersArr(), user => user.id == ben.Account)) is { } row && Parts.Refusal(row, out pixel) is null);
        game.Session.Tap(Session.ToUnits(pixel));
        Press("MyTeam/ButtonDelete");
        Press("DismissConfirm/ButtonYes");
        // The pattern demands exactly one member, and that one must be the player himself.
        Until(() => chatMgr.GetUsersArr() is [{ id: var last }] && last == chatMgr.GetMeAccountId());
        Assert.Equal(0, game.Errors);

        void Press(string part)
        {
            Assert.Null(game.Session.Wait("PlayerTeam/" + part)); // until it rests: a part that grows or slides in moves away from the finger
            Tap(part);
        }
    }

    [Fact]
    public void The_map_opens_a_chest_that_has_a_reward_and_each_stage_pays_once()
    {
        SignIn();
        JoinOpenTeam();
        Until(dataMgr.IsTeamChestUncompleteContentExists);
        var coins = Count(PlayerItemType.coins);
        dataMgr.AddContestScore(100);
        dataMgr.SendContestScore();
        // No tap leads here: the chest's window must open by itself once the score has earned a
        // reward.
        Until(() => wndMgr.GetWindowObj<PlayerTeamChest>() is { Interactive: InteractiveState.start });

        var contest = dataMgr.GetCurrentTeamChestContestId();
        Until(() => dataMgr.IsContestRewardDone(contest, 1));
        // Stage 1 has been paid above. The loop goes on as long as the next stage has a reward
        // that is not done, and ends at the first without one.
        for (var stage = 2u; dataMgr.GetChestRewardRow(contest).Any(reward => reward.stage == stage && !dataMgr.IsContestRewardDone(contest, stage)); stage++)
        {
            game.Session.Frames(200);
            Assert.Null(game.Session.Tap("PlayerTeamChest/ButtonX")); // opens the next one first
            // The variable of a `for` loop is shared by its closures, so the copy pins the stage
            // that this wait is about.
            var opened = stage;
            Until(() => dataMgr.IsContestRewardDone(contest, opened));
        }
        var earned = Count(PlayerItemType.coins) - coins;
        // 300 coins is what the first stage alone pays; further stages can only add to it.
        Assert.True(earned >= 300, $"{earned}");
        // The contest now ends while its chest is still open. The player must be able to claim,
        // and neither a second payment nor a second window may follow within 300 frames.
        dataMgr.SetServerTime((uint)dataMgr.GetStageRowById(contest).end_at);
        dataMgr.OnContestEndCallback([new() { id = contest }]); // leaves the open chest alone
        game.Session.Frames(200);
        Assert.Null(game.Session.Tap("PlayerTeamChest/ClaimReward/ButtonReward"));
        Until(() => !wndMgr.IsWndExists<PlayerTeamChest>());
        game.Session.Frames(300);
        Assert.Equal((earned, false), (Count(PlayerItemType.coins) - coins, wndMgr.IsWndExists<PlayerTeamChest>()));
        Assert.Equal(0, game.Errors);
    }

    [Fact]
    public void Older_messages_load_above_and_the_reader_keeps_his_place()
    {
        Open();
        JoinOpenTeam();
        Until(() => Window.Part("Chat").Active && Talk.itemCount > 0);
        chatMgr.OnLeaveTeam(); // only what follows is there
        // Ids 100 to 120 make 21 messages. Each has as many letters as its id, so the texts differ
        // in length.
        Say(100, 120);
        Talk.Position = Vector2.One;
        game.Session.Frames(2);
        var place = Talk.RowOf(0)?.Position.Y;

        // 25 older messages, 75 to 99, go in above: 21 + 25 = 46. What was row 0 becomes row 25
        // and must stand where it stood, to within 0.01.
        Say(75, 99);
        Assert.Equal(46, Talk.itemCount);
        // A row that is not there gives NaN, which equals no place and so fails the test.
        Assert.Equal(place ?? 0f, Talk.RowOf(25)?.Position.Y ?? float.NaN, .01f);

        void Say(int from, int to)
        {
            chatMgr.AddNewMessage([.. Enumerable.Range(from, to - from + 1).Select(i => new Chat.Message { id = (uint)i, type_id = Chat.MessageType.Message, content = new('w', i) })]);
            game.Session.Frames(2);
        }
    }

    [Fact]
    public void The_longest_message_stays_in_its_bubble()
    {
        Open();
        JoinOpenTeam();
        Until(() => Window.Part("Chat").Active);
        // 200 wide letters; a text of 201 is refused by the server in another test.
        chatMgr.AddNewMessage(new Chat.Message { id = 9999, type_id = Chat.MessageType.Message, content = new('W', 200) });
        game.Session.Frames(60);
        var bubble = Talk.RowOf(Talk.itemCount - 1)?.Part("Message/back") ?? throw new InvalidOperationException("not shown");
        var text = bubble.Part<Label>("TextMess");
        Assert.True(text.LineCount > 4);
        // Heights count downwards as negative numbers, so the left side is the lower edge of the
        // text. In a bubble 400 high it must stay above -350.
        Assert.True(text.Node.MakeRect().AnchoredPosition.Y - text.TextSize.Y > 50f - bubble.MakeRect().Size.Y); // its shadow and an edge
    }

    [Fact]
    public void The_list_of_members_includes_the_stars_of_the_last_level()
    {
        Open();
        JoinOpenTeam();
        Until(() => Window.Part("Chat").Active);
        dataMgr.AddPlayerItem(PlayerItemType.star, 7);
        dataMgr.SaveData();
        var stars = Count(PlayerItemType.star);
        Until(() =>
        {
            // Changing between the pages lets the member list be fetched again. Whether a single
            // tap succeeds does not matter, as the round is repeated until the stars agree.
            foreach (var page in (ReadOnlySpan<string>)["ButtonChat", "ButtonMyTeam"]) game.Session.Tap($"PlayerTeam/ButtonsSet2/{page}");
            return chatMgr.GetUser(chatMgr.GetMeAccountId())?.star == stars;
        });
        Assert.Equal(0, game.Errors);
    }

    [Theory]
    [InlineData(false, "MyTeam")]
    [InlineData(true, "Teams")]
    public async Task Changes_in_the_team_while_its_chest_is_open_show_when_it_closes(bool isDismissed, string page)
    {
        using var ben = await Line.Open(town, "Ben");
        using var eva = await Line.Open(town, "Eva");
        var roomId = await ben.Found("Owls");
        await eva.Ask("join_room", new { roomId });
        Open();
        Join(roomId);
        // `Session.Tap` gives null when the tap has worked, so this tries again until the button
        // can be reached.
        Until(() => game.Session.Tap("PlayerTeam/ButtonsSet2/ButtonMyTeam") is null);
        Until(() => game.Session.Tap("PlayerTeam/MyTeam/Team/ButtonChest") is null);
        Until(() => wndMgr.GetWindowObj<PlayerTeamChest>() is { Interactive: InteractiveState.start });

        if (isDismissed) await ben.Ask("dismiss_user", new { roomId, userId = chatMgr.GetMeAccountId() });
        else await eva.Ask("leave_room", new { roomId });
        // The team had three members. After a dismissal the player has no team; after Eva's
        // leaving two remain, and the refresh that follows must be over as well.
        Until(() => isDismissed ? !chatMgr.IsJoinedTeam() : chatMgr.GetUsersArr().Length == 2 && !chatMgr.IsInitChatWait());
        game.Session.Frames(60);
        Assert.Null(game.Session.Tap("PlayerTeamChest/ButtonX"));
        Until(() => Window.Interactive == InteractiveState.start);
        // The team window was covered while the news came. It must show the right page as soon as
        // the chest is closed.
        Assert.True(Window.Part(page).Active);
        if (isDismissed) Until(() => IsTold("Team_Dismissed"));
        else Assert.Equal(("Owls", "2/30"), (Window.Part<Label>("MyTeam/Team/TextTeamName").Text, Window.Part<Label>("MyTeam/Team/Info/Teamers/TextCount").Text));
    }

    [Fact]
    public async Task A_member_who_leaves_interrupts_nobody()
    {
        using var ben = await Line.Open(town, "Ben");
        OpenOwnTeam();
        await ben.Ask("join_room", new { roomId = chatMgr.GetMyRoomId() });
        Until(() => chatMgr.GetUsersArr().Length == 2);
        Window.OnEditTeam();
        Write("EditTeam/Description/InputField", "Half a mot");

        await ben.Ask("leave_room", new { roomId = chatMgr.GetMyRoomId() });
        // The news has to arrive in full first; otherwise the checks below would pass simply
        // because nothing had happened yet.
        Until(() => Last is { content: "user_leaved", creator_name: "Ben" } && chatMgr.GetMyRoom().members_count == 1);
        game.Session.Frames(60);
        // The page being edited and its unsaved text stay, although the member list behind it has
        // changed.
        Assert.Equal((true, "Half a mot"), (Window.Part("EditTeam").Active, Window.Part<InputField>("EditTeam/Description/InputField").Text));
        Assert.Single(chatMgr.GetUsersArr());
    }

    [Theory]
    [InlineData(1)]
    [InlineData(2)]
    [InlineData(3)]
    public async Task A_leader_who_leaves_while_the_members_are_fetched_leaves_the_team_to_the_others(int frames)
    {
        using var ben = await Line.Open(town, "Ben");
        var roomId = await ben.Found("Owls");
        Open();
        Join(roomId);
        Until(() => Window.Part("Chat").Active);
        game.Session.Frames(60);
        Window.OnMyTeam();
        // One, two or three frames after the page was asked for, Ben leaves at a different moment
        // of the fetch each time.
        game.Session.Frames(frames);
        await ben.Ask("leave_room", new { roomId });
        // A member list that was fetched while Ben was still there must not win over his leaving:
        // one member remains, and he is the owner.
        Until(() => chatMgr.IsMeRoomOwner() && chatMgr.GetUsersArr().Length == 1);
    }

    [Fact]
    public async Task The_next_leader_is_chosen_among_the_members_who_are_still_there()
    {
        using var ben = await Line.Open(town, "Ben");
        using var carl = await Line.Open(town, "Carl");
        OpenOwnTeam();
        var roomId = chatMgr.GetMyRoomId();
        foreach (var other in (Line[])[ben, carl]) await other.Ask("join_room", new { roomId });
        Until(() => chatMgr.GetUsersArr().Length == 3);
        // The question who shall lead opens with both others in its list. Carl leaves while it is
        // open, so his row must go.
        Window.OnLeaveTeam();
        var heirs = Window.Part<WrapScroll>("LeaveConfirm/Leader/Scroll View");
        await carl.Ask("leave_room", new { roomId });
        Until(() => heirs.itemCount == 1);
        // The test picks nobody. Ben, the only one left, has to become the owner, and the server
        // is asked to confirm it.
        Window.OnLeaveConfirm();
        Until(() => Window.Part("Teams").Active);
        Assert.Equal((uint)ben.Account, (await ben.Ask("get_room", new { id = roomId })).GetProperty("owner_id").GetUInt32());
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public async Task Text_that_was_written_for_one_team_is_gone_in_the_next(bool isWatching)
    {
        using var ben = await Line.Open(town, "Ben");
        var roomId = await ben.Found("Owls");
        Open();
        Write("Teams/Search/InputField", "Owls");
        Join(roomId);
        Until(() => Window.Part("Chat").Active);
        Write("Chat/InputField", "Ben, you are");
        // The dismissal is met in two ways: with the window open, and with it closed, where the
        // text could come back when the window is opened again.
        if (!isWatching)
        {
            Window.CloseWindow();
            Until(() => !wndMgr.IsWndExists<PlayerTeam>());
        }
        await ben.Ask("dismiss_user", new { roomId, userId = chatMgr.GetMeAccountId() });
        if (!isWatching) wndMgr.OnTeam();
        Until(() => wndMgr.GetWindowObj<PlayerTeam>() is { HasBody: true } && Window.Part("Teams").Active);
        // Both fields are checked: the search that led to the old team, and the unsent message to
        // it.
        Assert.Equal("", Window.Part<InputField>("Teams/Search/InputField").Text);
        JoinOpenTeam();
        Until(() => Window.Part("Chat").Active);
        Assert.Equal("", Window.Part<InputField>("Chat/InputField").Text);
    }

    [Fact]
    public async Task The_open_page_of_tickets_shows_new_ones_and_drops_those_taken_on_another_device()
    {
        using var ben = await Line.Open(town, "Ben");
        using var tablet = await OwnLine();
        Open();
        var room = JoinOpenTeam();
        await ben.Ask("join_room", new { roomId = room });
        chatMgr.SendLifeRequest();
        // Waits for the player's own wish to come back as the last message, since Ben's answer
        // needs its id.
        Until(() => Last is { type_id: Chat.MessageType.LifeRequest } wish && wish.user_id == chatMgr.GetMeAccountId());
        var wish = Last.id;
        Until(() => game.Session.Tap("PlayerTeam/ButtonsSet2/ButtonGifts") is null);
        Assert.True(Window.Part("Gifts/NoGifts").Active);

        await ben.Ask("accept_life_request", new { replyTo = wish });
        // The page is already open, and the ticket must appear on it without a tap.
        Until(() => Window.Part("Gifts/Gifts").Active);

        // The ticket is used up over the player's other connection while its row still stands
        // here. Taking it must then clear the page and give nothing.
        await tablet.Ask("consume_life", new { replyTo = chatMgr.GetLifeMessages()[0].id });
        Until(() => game.Session.Tap("PlayerTeam/Gifts/Gifts/Scroll View/Content/Row/ButtonGet") is null);
        Until(() => Window.Part("Gifts/NoGifts").Active);
        Assert.Equal((0, 0), (Count(PlayerItemType.free), game.Errors));
    }

    [Fact]
    public async Task A_team_that_closes_while_the_player_looks_at_it_gets_a_request_to_join()
    {
        using var ben = await Line.Open(town, "Ben");
        var id = await ben.Found("Owls");
        Open();
        Until(() => game.Session.Tap("PlayerTeam/ButtonsSet1/ButtonTeams") is null);
        Write("Teams/Search/InputField", "Owls");
        Window.OnSearchTeam();
        Until(() => chatMgr.GetRoomsArr() is [{ id: var found }] && found == id);
        Until(() => game.Session.Tap("PlayerTeam/Teams/Scroll View/Content/Row/ButtonViewTeam") is null);
        // Closed only after its page was opened, so the button still belongs to an open team.
        // Tapping it has to end in a request to the leader instead of a joining.
        await ben.Ask("update_room", new { id, title = "Owls", cover_id = 1, description = "Hoo!", is_private = true });
        var knock = ben.Hear("message");
        Until(() => game.Session.Tap("PlayerTeam/TeamInfo/Grid/ButtonJoin") is null);
        Until(() => knock.IsCompleted && IsTold("Team_JoinToClosedTeamRequest"));
        Assert.Equal("Anna", (await knock).GetProperty("creator_name").GetString());
    }

    [Fact]
    public void A_player_who_asks_to_join_from_a_leaderboard_and_goes_back_has_joined_nothing_yet()
    {
        SignIn();
        dataMgr.GetPlayerGeneralInfo().ischatstarted = true;
        var coins = Count(PlayerItemType.coins);
        // A private team can only be asked. Until somebody accepts, neither the mark for a first
        // team nor the coins may change.
        wndMgr.FromPlayerTopToTeam(chatMgr.GetRoomsArr().First(static room => room.is_private), "Anna");
        Until(() => wndMgr.GetWindowObj<PlayerTeam>() is { Interactive: InteractiveState.start } && Window.Part("TeamInfo").Active);
        Until(() => game.Session.Tap("PlayerTeam/TeamInfo/ButtonBack") is null);
        Until(() => Window.Part("Teams").Active);
        Assert.Equal((false, coins), (dataMgr.IsFistTeamJoined(), Count(PlayerItemType.coins)));
    }

    [Theory]
    [InlineData(false, "Teams")]
    [InlineData(true, "Chat")]
    public void A_leaderboard_team_that_no_longer_exists_leads_to_the_players_own_or_to_the_list(bool hasTeam, string page)
    {
        SignIn();
        dataMgr.GetPlayerGeneralInfo().ischatstarted = true;
        if (hasTeam) JoinOpenTeam();
        game.Session.Frames(30); // what has ended before is no longer told
        // No team has this id, so the window must say so and fall back: to the chat for a member,
        // to the list for somebody without a team.
        wndMgr.FromPlayerTopToTeam(new() { id = 999 }, "Anna");
        Until(() => wndMgr.GetWindowObj<PlayerTeam>() is { Interactive: InteractiveState.start } && Window.Part(page).Active);
        Assert.True(IsTold("Team_YouCantJoinTeam"));
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public async Task Nobody_leaves_his_team_for_one_that_has_closed_or_is_full(bool isFull)
    {
        using var ben = await Line.Open(town, "Ben");
        var id = await ben.Found("Owls");
        SignIn();
        dataMgr.GetPlayerGeneralInfo().ischatstarted = true;
        JoinOpenTeam();
        var own = chatMgr.GetMyRoomId();
        chatMgr.GetRooms("Owls");
        Until(() => chatMgr.GetRoomsArr() is [{ is_private: false } found] && found.id == id);
        // Ben is the first member and 29 more join, from 2 to 30, which fills the team to its
        // limit of 30.
        if (isFull) for (var i = 2; i <= 30; i++) await Join(i);
        else await ben.Ask("update_room", new { id, title = "Owls", cover_id = 1, description = "Hoo!", is_private = true });
        Until(() => !chatMgr.IsInitChatWait());
        game.Session.Frames(30); // what has ended before is no longer told
        // Only the id is handed over, so the window cannot tell from this object that the team is
        // closed or full.
        wndMgr.FromPlayerTopToTeam(new() { id = id }, "Anna");
        Until(() => wndMgr.GetWindowObj<PlayerTeam>() is { Interactive: InteractiveState.start } && Window.Part("TeamInfo/Confirm").Active);
        Window.OnJoinTeamFromPlayerTop();
        Until(() => IsTold("Team_YouCantJoinTeam"));
        // The refusal must reach the player while he still has his old team; leaving first and
        // joining afterwards would cost him both.
        Assert.Equal(own, chatMgr.GetMyRoomId());

        async Task Join(int member)
        {
            // The connection ends with the method, but the membership on the server stays, so the
            // places remain taken.
            using var line = await Line.Open(town, $"Owl {member}");
            await line.Ask("join_room", new { roomId = id });
        }
    }

    [Fact]
    public void A_message_that_the_server_refuses_stays_in_the_field_and_the_player_is_told()
    {
        Open();
        JoinOpenTeam();
        Until(() => Window.Part("Chat").Active);
        var text = new string('w', 201);
        // Lifts the field's own limit, so that all 201 letters reach the server and the refusal
        // comes from there.
        Window.Part<InputField>("Chat/InputField").Limit = 0;
        Write("Chat/InputField", text);
        Tap("Chat/ButtonSend");
        Until(() => IsTold("Team_NotDone"));
        Assert.Equal(text, Window.Part<InputField>("Chat/InputField").Text);

        // The refused text must not block the field: a shorter one goes out and empties it.
        Write("Chat/InputField", "shorter");
        Tap("Chat/ButtonSend");
        Until(() => Last.content == "shorter" && Window.Part<InputField>("Chat/InputField").Text == "");
    }

    [Fact]
    public async Task A_player_who_is_turned_away_while_he_plays_is_told_in_the_team_window()
    {
        using var ben = await Line.Open(town, "Ben");
        var roomId = await ben.Found(isPrivate: true);
        SignIn();
        chatMgr.SendUserRequest(roomId, "Anna");
        await ben.Ask("reject_user_request", new { replyTo = (await Heard(ben)).GetProperty("id").GetUInt32(), reply = false });
        // No team window is open when the rejection arrives, so the news is kept in `BadNews`. The
        // window tells it on opening and empties the list, so it is told once.
        Until(() => chatMgr.BadNews.Length > 0);
        dataMgr.GetPlayerGeneralInfo().ischatstarted = true;
        wndMgr.OnTeam();
        Until(() => wndMgr.GetWindowObj<PlayerTeam>() is { Interactive: InteractiveState.start } && IsTold("Team_TurnedAway"));
        Assert.Empty(chatMgr.BadNews);

        async Task<System.Text.Json.JsonElement> Heard(Line line)
        {
            var message = line.Hear("message");
            Until(() => message.IsCompleted);
            return await message;
        }
    }

    [Fact]
    public void The_next_visit_shows_all_teams_whatever_was_searched_for()
    {
        Open();
        dataMgr.GetPlayerGeneralInfo().fistteamjoined = true;
        Until(() => game.Session.Tap("PlayerTeam/ButtonsSet1/ButtonTeams") is null);
        // Counted before the search. The next visit must reach the same number again, with the
        // note about missing results gone.
        var all = chatMgr.GetRoomsArr().Length;
        Write("Teams/Search/InputField", "no such team");
        Window.OnSearchTeam();
        Until(() => chatMgr.GetRoomsArr().Length == 0);
        Window.CloseWindow();
        Until(() => !wndMgr.IsWndExists<PlayerTeam>());

        wndMgr.OnTeam();
        Until(() => wndMgr.GetWindowObj<PlayerTeam>() is { Interactive: InteractiveState.start } && chatMgr.GetRoomsArr().Length == all && !Window.Part("Teams/NoResults").Active);
    }

    [Fact]
    public void The_button_that_asks_for_tickets_is_off_while_the_player_has_to_wait()
    {
        Open();
        JoinOpenTeam();
        Until(() => Window.Part("Chat").Active);
        chatMgr.SendLifeRequest();
        Until(() => chatMgr.GetNetxtTimeLifeReques() > 0);
        Until(() => game.Session.Tap("PlayerTeam/ButtonsSet2/ButtonGifts") is null);
        Assert.True(Window.Part("Gifts/NoGifts/ButtonRequest/DisableTimer").Active);
        // A result other than null means that the tap was refused, so the button is really off and
        // not just painted that way.
        Assert.NotNull(game.Session.Tap("PlayerTeam/Gifts/NoGifts/ButtonRequest/Enable"));
    }

    /// <param name="stages">How many the week's chest has.</param>
    [Theory]
    [InlineData(1, false, false)]
    [InlineData(2, true, false)]
    [InlineData(3, true, true)]
    public void The_chest_shows_as_many_stages_as_the_week_has_and_closes_when_it_ends(int stages, bool second, bool third)
    {
        dataMgr.SetServerTime(1000);
        // Invented contests, running from 900 to 9000 with the server's time at 1000. The chest's
        // stages need 100, 200 and 300 points, as many of them as `stages` says.
        dataMgr.OnContestStartCallback(
        [
            .. Enumerable.Range(1, stages).Select(static stage =>
                new Chat.StageRow { contest_id = 2, stage = (uint)stage, type_id = Chat.ContestType.Chest, begin_at = 900, end_at = 9000, range = (uint)stage * 100 }),
            new() { contest_id = 3, stage = 1, type_id = Chat.ContestType.Groupment, begin_at = 900, end_at = 9000 },
        ]);
        wndMgr.CreateWindow<PlayerTeamChest>(WndType.window).SetOpenAction(PlayerTeamChest.OpenAction.play_contest);
        Until(() => wndMgr.GetWindowObj<PlayerTeamChest>() is { Interactive: InteractiveState.start });
        // Reports the standings as fetched, in place of an answer from the server. The wait below
        // is for the part that holds the chests to be shown.
        WorldMgr.GetWorld().New<GetChestTopComplete>();
        var chests = wndMgr.GetWindowObj<PlayerTeamChest>()!.Part("Process/Chests");
        Until(() => chests.Parent?.Active == true);
        Assert.Equal((second, third), (chests.Part("Cheast2").Active, chests.Part("Cheast3").Active));

        Assert.Null(game.Session.Tap("PlayerTeamChest/ButtonTournament"));
        Until(() => wndMgr.GetWindowObj<PlayerTeamTournament>() is { Interactive: InteractiveState.start });
        // One past `end_at`. Both contests end while the tournament's window lies over the
        // chest's, and both windows must close.
        dataMgr.SetServerTime(9001);
        dataMgr.OnContestEndCallback([new() { id = 2 }, new() { id = 3 }]);
        Until(() => !wndMgr.IsWndExists<PlayerTeamTournament>() && !wndMgr.IsWndExists<PlayerTeamChest>());

        wndMgr.CreateWindow<PlayerTeamChest>(WndType.window).SetOpenAction(PlayerTeamChest.OpenAction.completed_contest); // by a button that is still there
        // It has to be seen open first, or the next wait would be met before the window had ever
        // appeared.
        Until(wndMgr.IsWndExists<PlayerTeamChest>);
        Until(() => !wndMgr.IsWndExists<PlayerTeamChest>());
    }

    /// <summary>
    /// Looks for the note inside the team window's body, so a team window must exist when this is
    /// called.
    /// </summary>
    static bool IsTold(string note) => Window.Body.Find(note) is not null;

    [Fact]
    public void Without_a_connection_another_window_says_so_and_the_unsent_text_is_kept()
    {
        Open();
        JoinOpenTeam();
        Until(() => Window.Part("Chat").Active);
        Write("Chat/InputField", "still here");

        // Runs while the server is down. The team window must give way to the one that reports the
        // missing connection.
        town.Restart(() => Until(() => wndMgr.IsWndExists<NoInternet>() && !wndMgr.IsWndExists<PlayerTeam>()));
        ServiceHosts.Embedded = town.Address;
        Until(() => wndMgr.GetWindowObj<PlayerTeam>() is { Interactive: InteractiveState.start }); // by itself
        Assert.Equal("still here", Window.Part<InputField>("Chat/InputField").Text);
        Window.Part<InputField>("Chat/InputField").Text = "";
    }

    [Fact]
    public void Whoever_plays_on_without_a_connection_gets_it_back_as_soon_as_others()
    {
        Open();
        JoinOpenTeam();
        town.Restart(() =>
        {
            Until(wndMgr.IsWndExists<NoInternet>);
            // 5 * 60 = 300 frames, long enough for repeated attempts that must not pile up or keep
            // the player from going on.
            game.Session.Frames(5 * 60); // meanwhile the window tries again and again
            Until(() => game.Session.Tap("NoInternet/ButtonContinue") is null);
            Until(() => !wndMgr.IsWndExists<NoInternet>() && !chatMgr.IsInitChatWait());
        });
        ServiceHosts.Embedded = town.Address;
        // After the restart the test neither opens a window nor starts the chat, so the game
        // itself must have kept trying.
        Until(chatMgr.IsChat);
    }

    [Fact]
    public void A_lost_connection_leads_back_to_the_list_of_teams()
    {
        Open();
        Tap("ButtonsSet1/ButtonTeams");
        chatMgr.DisconnectChat();
        Until(wndMgr.IsWndExists<NoInternet>);
        // The server has been there all along, so the window returns without a tap, on the page
        // that was open before.
        Until(() => wndMgr.GetWindowObj<PlayerTeam>() is { Interactive: InteractiveState.start });
        Assert.True(Window.Part("Teams").Active);
    }

    [Fact]
    public void Nobody_is_invited_to_join_a_team_before_it_is_known_whether_he_has_one()
    {
        Open();
        JoinOpenTeam();
        wndMgr.CloseActiveWnd(WndType.window);
        Until(() => !wndMgr.IsWndExists<PlayerTeam>());
        chatMgr.DisconnectChat();
        Until(() => !chatMgr.IsChat());
        chatMgr.InitChat();
        // Waits for the connection only and not for the end of the start, so the window opens
        // while the player's team is still unknown.
        Until(chatMgr.IsChat);
        wndMgr.OnTeam();
        Until(() => wndMgr.GetWindowObj<PlayerTeam>() is { HasBody: true });
        // None of the three parts meant for players without a team may show in that gap. The chat
        // follows once the team is known.
        Assert.False(Window.Part("Join").Active || Window.Part("Teams").Active || Window.Part("ButtonsSet1").Active);
        Until(() => Window.Part("Chat").Active);
    }

    [Fact]
    public void The_game_signs_in_again_when_the_server_has_forgotten_the_player()
    {
        Open();
        town.Restart(() =>
        {
            Until(() => wndMgr.IsWndExists<NoInternet>() && !wndMgr.IsWndExists<PlayerTeam>());
            // Deleted while the server is down, so it comes back knowing neither the player nor
            // his token. The old sign-in is worthless then, and the game must make a new one.
            File.Delete(town.File("services.db"));
        });
        ServiceHosts.Embedded = town.Address;
        Until(() => wndMgr.GetWindowObj<PlayerTeam>() is { Interactive: InteractiveState.start });
    }

    /// <summary>
    /// Looked up each time, because windows are closed and created again during a test and a kept
    /// reference would point to the old one.
    /// </summary>
    static PlayerTeam Window => wndMgr.GetWindowObj<PlayerTeam>() ?? throw new InvalidOperationException("no team window");

    static WrapScroll Talk => Window.Part<WrapScroll>("Chat/Scroll View");

    void Open()
    {
        SignIn();
        // Set before the window is opened; tests that come in through a leaderboard set it too.
        dataMgr.GetPlayerGeneralInfo().ischatstarted = true;
        wndMgr.OnTeam();
        Until(() => wndMgr.GetWindowObj<PlayerTeam>() is { Interactive: InteractiveState.start });
    }

    void OpenOwnTeam(bool isPrivate = false)
    {
        Open();
        // Founding costs 1000 coins, so the player is given enough.
        dataMgr.AddPlayerItem(PlayerItemType.coins, 5000);
        // `CreateRoom` hands back the request to be filled in. Its fields must be set before
        // `Until` lets the game go on.
        var founding = chatMgr.CreateRoom();
        (founding.title, founding.description, founding.is_private) = ("Owls", "Hoo", isPrivate);
        Until(() => chatMgr.IsJoinedTeam() && !chatMgr.IsInitChatWait() && Window.Part("Chat").Active);
    }

    /// <summary>
    /// For parts that must be reachable at once; where one may still be moving or loading, the
    /// tests repeat `Session.Tap` inside `Until`.
    /// </summary>
    void Tap(string part) => Assert.Null(game.Session.Tap("PlayerTeam/" + part));

    void Write(string field, string text)
    {
        // Replaces the whole text instead of typing it, then runs two frames so that the window
        // can react before the next step.
        Window.Part<InputField>(field).Text = text;
        game.Session.Frames(2);
    }
}
