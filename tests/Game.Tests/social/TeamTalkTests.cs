/*
 * Drives chatMgr, the shared manager of the team chat, against the world of a fresh DataGame. The
 * constructor sets up the connection and the members, the tests feed in messages as a server
 * would, and the helpers at the end build them. What the manager wants to send lies in the world
 * as request components, which Only reads and ChatRequests takes out one at a time. The collection
 * keeps these tests from running beside others that use the managers.
 */
using static RealtimePlugin.Chat;

[Collection("managers")]
public sealed class TeamTalkTests : IDisposable
{
    const uint Me = 1001, Anna = 1002, Ben = 1003;

    readonly DataGame game = new();
    readonly ChatComponent connection;

    public TeamTalkTests()
    {
        connection = game.World.One<ChatComponent>();
        (connection.user, connection.room, connection.roomstate) = (new() { id = Me }, new() { id = 7, owner_id = Anna }, RoomState.init);
        // The dismissed one and the guest have the most stars, 99, so a test that counts or ranks
        // them as members by mistake will fail. Three real members are left.
        chatMgr.SetUsersArr([Member(Me, 5), Member(Anna, 90, Rank.Creator), Member(Ben, 40), Member(1009, 99, Rank.Dismissed), Member(1010, 99, Rank.Guest)]);
    }

    public void Dispose() => game.Dispose();

    [Fact]
    public void Pages_join_into_one_talk_and_only_the_owner_sees_who_knocks()
    {
        chatMgr.AddNewMessage([Said(5, Anna), Said(6, Ben)]);
        // This older page overlaps the first one in message 5, which must not come twice. Message
        // 2 is dropped because its sender 1009 is dismissed, and message 3 is held back because
        // Anna owns the room, not the player.
        chatMgr.AddNewMessage([Request(3, "Carl"), Request(4, "Dora", answeredBy: Anna), Said(5, Anna), LifeRequest(2, 1009), LifeRequest(1, Ben)]);

        Assert.Equal([1u, 4, 5, 6], chatMgr.GetMessageArr().Select(message => message.id));
        // A request that has been answered turns into the news that its sender joined.
        Assert.Equal(("Dora", "user_joined", MessageType.Action), (chatMgr.GetMessage(4)?.creator_name, chatMgr.GetMessage(4)?.content, chatMgr.GetMessage(4)?.type_id));
        Assert.Equal((1u, 6u), (chatMgr.GetTopMessageId(), chatMgr.GetLastMsgId()));

        // The open request was only hidden, not thrown away: the list is filtered by the owner at
        // the time of reading. Accepting the user, here 2003, then removes it for good.
        connection.room.owner_id = Me;
        Assert.Equal([1u, 3, 4, 5, 6], chatMgr.GetMessageArr().Select(message => message.id));
        chatMgr.SetUserAcceptedMsg(new() { user_id = Request(3, "Carl").user_id });
        Assert.False(chatMgr.IsMessageExists(3));
    }

    [Fact]
    public void The_first_member_to_join_a_new_team_is_announced_once()
    {
        // The talk is still empty at this point. Whatever the joining itself leaves in it, only
        // message 3 may remain once the page with the news has come.
        chatMgr.OnUserJoined(Member(1011, 60));
        chatMgr.AddNewMessage([new() { id = 3, type_id = MessageType.Action, content = "user_joined" }]);
        Assert.Equal([3u], chatMgr.GetMessageArr().Select(message => message.id));
    }

    [Fact]
    public void A_list_that_was_handed_out_does_not_change_while_the_talk_goes_on()
    {
        chatMgr.AddNewMessage([Said(5, Anna)]);
        var (talk, members) = (chatMgr.GetMessageArr(), chatMgr.GetUsersArr());

        chatMgr.OnUserJoined(Member(1011, 60));
        chatMgr.OnUserJoined(Member(1011, 61)); // told twice

        // Both arrays were taken before the joining, so they still show one message and three
        // members.
        Assert.Equal((1, 3), (talk.Length, members.Length));
        // Sorted by stars: Anna 90, the new one 60 or 61, Ben 40, the player 5. The second report
        // must not add 1011 again.
        Assert.Equal([Anna, 1011u, Ben, Me], chatMgr.GetUsersAccount());
        chatMgr.OnUserDismiss(chatMgr.GetUser(1011));
        Assert.Equal((false, true), (chatMgr.IsUserExists(1011), chatMgr.IsUserDisExists(1011)));
    }

    [Fact]
    public void Answers_to_a_request_for_lives_show_on_it_and_ones_own_promise_a_gift()
    {
        chatMgr.AddNewMessage([LifeRequest(1, Ben)]);
        chatMgr.SetLifeRequestAccepted(new() { id = 1, replies = [Anna] });
        Assert.Equal(Anna, chatMgr.GetMessage(1)?.replies.Single());
        // The answered request was Ben's, so nothing is due to the player. Only the reply to the
        // player's own request 2 raises the flag below.
        Assert.False(chatMgr.NeedLifesUpdate());

        chatMgr.AddNewMessage(LifeRequest(2, Me));
        chatMgr.SetLifeRequestAccepted(new() { id = 2, replies = [Ben] });
        Assert.True(chatMgr.NeedLifesUpdate());
        chatMgr.AddLifeMessages([Said(11, Ben), Said(12, Anna)]);
        chatMgr.OnConsumeLife(11);
        // The flag is down again once the gifts have been loaded and one is used, and the used one
        // has left the list.
        Assert.Equal((false, 12u), (chatMgr.NeedLifesUpdate(), Assert.Single(chatMgr.GetLifeMessages()).id));
    }

    [Fact]
    public void The_owner_hands_over_to_the_member_with_most_stars_and_without_a_team_all_is_empty()
    {
        // Zero stands for "no successor needed", as the player does not own the room yet.
        Assert.Equal(0u, chatMgr.GetDefaultUserIdForLeave());
        connection.room.owner_id = Me;
        Assert.Equal(Anna, chatMgr.GetDefaultUserIdForLeave());

        chatMgr.OnLeaveTeam();

        Assert.Equal((0u, 0u, "", 0, false), (chatMgr.GetMyRoomId(), chatMgr.GetDefaultUserIdForLeave(), chatMgr.GetMyRoomTitle(), chatMgr.GetUsersArr().Length, chatMgr.IsJoinedTeam()));
        // Leaving empties the list of members but keeps the knowledge of who was dismissed.
        Assert.True(chatMgr.IsUserDisExists(1009));
    }

    [Fact]
    public void A_request_that_is_under_way_is_not_doubled()
    {
        chatMgr.SetUserName("first");
        chatMgr.SetUserName("second");
        chatMgr.GetRooms("owls");
        chatMgr.GetRooms("cats");
        chatMgr.LeaveRoom(Anna);
        chatMgr.LeaveRoom(Ben);
        chatMgr.InitChat();
        chatMgr.InitChat(9);

        Assert.Same(chatMgr.CreateRoom(), chatMgr.CreateRoom());
        // Each kind of request exists once, but they differ in which call wins: the name keeps the
        // first one, while the search, the next leader and the group to join take the latest.
        Assert.Equal(("first", "cats", Ben, 9u), (Only<ChatSetUserName>().name, Only<ChatGetRoomsComponent>().wildcard, Only<ChatLeaveRoom>().nextleader, Only<InitChatComponent>().top_join_group));
    }

    [Fact]
    public void Of_several_requests_the_newest_is_sent_and_none_while_one_waits()
    {
        var requests = new ChatRequests<ChatDismissUser>(game.World, "dismiss");
        Ask(1, 2);
        // Request 1 is dropped when 2 is taken, so the world holds only the one that was sent.
        Assert.True(requests.TakeNewest(out var sent));
        Assert.Equal((2u, 2u), (sent.id, Only<ChatDismissUser>().id));

        Ask(3);
        // While 2 is unanswered a new request is not kept for later: 3 is gone and 2 remains.
        Assert.False(requests.TakeNewest(out _));
        Assert.Equal(2u, Only<ChatDismissUser>().id);
        // Resume gives up the waiting but not the request, so 2 can be taken again. TakeOldest
        // then prefers it to the newer 4, and End leaves none of them in the world.
        requests.Resume();
        Assert.Equal((2u, null), (requests.Pending?.id, requests.Waiting));

        Ask(4);
        Assert.True(requests.TakeOldest(out sent));
        Assert.Equal(2u, sent.id);
        requests.End();
        Assert.False(game.World.Any<ChatDismissUser>());

        void Ask(params uint[] users)
        {
            foreach (var user in users) chatMgr.DismissUser(user);
            game.World.Apply();
        }
    }

    /// <summary>
    /// Finding none fails as well as finding two, so a test that reads a field through this also
    /// proves that the request was not doubled.
    /// </summary>
    T Only<T>() where T : class
    {
        var all = game.World.Filter<T>();
        Assert.Equal(1, all.Count);
        return all[0];
    }

    static User Member(uint id, int stars, Rank rank = Rank.Member) => new() { id = id, first_name = $"{id}", rank = rank, star = stars };

    static Message Said(uint id, uint by) => new() { id = id, type_id = MessageType.Message, user_id = by, content = "hello" };

    static Message LifeRequest(uint id, uint by) => new() { id = id, type_id = MessageType.LifeRequest, user_id = by, content = MESSAGE_LIFE_REQUESTED };

    /// <summary>
    /// The sender's id is made from the message's, 2003 for message 3, which keeps it apart from
    /// the members. Without answeredBy the replies are empty and the request is open.
    /// </summary>
    static Message Request(uint id, string name, params uint[] answeredBy) =>
        new() { id = id, type_id = MessageType.UserRequest, user_id = 2000 + id, creator_name = name, content = MESSAGE_USER_REQUESTED, replies = answeredBy };
}
