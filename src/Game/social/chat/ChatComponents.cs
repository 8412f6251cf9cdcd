using RealtimePlugin;

namespace Korva.Utilites;

// Requests from the manager to the chat system, one record for each kind.

/// <summary>The connection; there is one at most.</summary>
public sealed class ChatComponent
{
    public Chat? chat;

    /// <summary>The player himself. His number is 0 until the server has told it.</summary>
    public Chat.UserProfile user = new();

    /// <summary>Real seconds since start when the server last told when lives may be asked for.</summary>
    public double get_life_request_time;

    /// <summary>The player's team; an empty one without a team.</summary>
    public Chat.Room room = new();

    public ChatState chatstate;
    public RoomState roomstate;
    public RoomUsers roomusersstate;
    public string token = "";
}

public sealed class InitChatComponent
{
    public ChatAction action;

    /// <summary>A team to look at on the way; 0 for none.</summary>
    public uint top_join_group;

    /// <summary>Real seconds since start when the step began.</summary>
    public double strat_act_time;

    /// <summary>Seconds before the next step.</summary>
    public float wait_act_time;
}

public sealed class RefreshRoomUsers { public ChatAction action; }

public sealed class ChangeRoomComponent
{
    public int stage; // 0 leaves the old one, 1 joins the new one, 4 is over
    public uint new_room_id;
}

public sealed class ChatSetUserName { public string name = ""; }

public sealed class ChatDismissUser { public uint id; }

public sealed class ChatCreateRoomComponent
{
    public string title = "";

    /// <summary>The badge.</summary>
    public int picture;

    public string description = "No description room";
    public bool is_private, showLockScreen;

    /// <summary>Changes the player's team instead of founding one.</summary>
    public bool edit;
}

public sealed class ChatGetCurrentRoomComponent;

public sealed class ChatUserRoom;

public sealed class ChatGetRoomsComponent
{
    /// <summary>The last team that is shown already; 0 for the first page.</summary>
    public uint lastItem;

    public string wildcard = "";
}

public sealed class ChatGetRoomComponent { public uint id; }

public sealed class ChatJoinRoom { public uint roomId; }

public sealed class ChatLeaveRoom
{
    /// <summary>The team's next owner; 0 for none.</summary>
    public uint nextleader;
}

public sealed class ChatGetMessageComponent
{
    /// <summary>The oldest message that is shown already; 0 for the newest page.</summary>
    public uint lastItem;

    public uint perPage;
}

public sealed class ChatSendMessageComponent { public string content = ""; }

public sealed class ChatRequestUser
{
    public string username = "";
    public uint roomId;
}

public sealed class ChatRequestUserAnswer
{
    /// <summary>The message that asked to join.</summary>
    public uint user_id;

    public bool accept;
}

public sealed class ChatSendLifeRequest;

public sealed class ChatLifeRequestAnswer
{
    /// <summary>The message that asked for lives.</summary>
    public uint userid;

    /// <summary>Where on the screen it was answered.</summary>
    public Vector2 pos;
}

public sealed class ChatGetLife;

public sealed class ChatConsumeLife
{
    public Vector2 pos;
    public uint msg_id;
}

public sealed class ChatContenstScoreComponent
{
    public uint contest_id, score;
    public Chat.ContestType type;
}

public sealed class ChatContenstRewardComponent { public uint contest_id, stage; }

public sealed class ChatContenstScoreCompleteSendComponent
{
    public uint contenst_id;
    public bool success;
}

public sealed class ChatContenstRewardCompleteSendComponent
{
    public uint contenst_id, stage;
    public bool success;
}

public sealed class ChatConnectCallback { public bool connect; }

public sealed class DisconnectComponent;

/// <summary>How a request ended, for a third of a second.</summary>
public sealed class ChatCallbackComponent
{
    public float tmCurWait;
    public ChatResult result;
    public Vector2 pos;

    /// <summary>It failed: the server has refused it, or can't be reached.</summary>
    public bool failed;
}

/// <summary>On a request that has been sent and waits for its answer.</summary>
public sealed class WaitActComponent;
