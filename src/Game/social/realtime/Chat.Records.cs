namespace RealtimePlugin;

// What the chat server and the game tell each other. Field names are the names on the wire; times are seconds of the server's clock.
public sealed partial class Chat
{
    public enum Rank { Creator, Member, Guest, Dismissed }

    public enum MessageType { Message = 1, Action, UserRequest, LifeRequest }

    public enum ContestType { Tournament = 1, Chest, League, Groupment }

    public const string MESSAGE_USER_REQUESTED = "user_requested", MESSAGE_USER_REJECTED = "user_rejected", MESSAGE_LIFE_REQUESTED = "life_requested";

    public sealed class Message : BaseData<Message>
    {
        public uint id;
        public MessageType type_id;
        public uint user_id;
        public string creator_name = "";
        public uint room_id;

        /// <summary>What was said, or one of the words above for a request.</summary>
        public string content = "";

        public long created_at;

        /// <summary>The members who have answered this request.</summary>
        public uint[] replies = [];

        /// <summary>The message that this one answers.</summary>
        public uint reply_to;
    }

    /// <summary>A team.</summary>
    public sealed class Room : BaseData<Room>
    {
        public uint id;
        public string title = "", country_code = "";

        /// <summary>The number of its badge.</summary>
        public ushort cover_id;

        public uint owner_id;
        public string description = "No description room";
        public uint members_count;
        public bool is_private;
        public int score, star;
        public uint min_level, max_members;

        /// <summary>How many lives its members have given each other.</summary>
        public uint life_accept_count;
    }

    public class User : BaseData<User>
    {
        public uint id;

        /// <summary>This is the player himself.</summary>
        public bool me;

        public string first_name = "";
        public Rank rank;
        public int score, star;
    }

    /// <summary>The player himself.</summary>
    public sealed class UserProfile : User
    {
        public long update_time, life_request_time;

        /// <summary>Seconds between two requests for lives.</summary>
        public int life_request_timeout;
    }

    public sealed class Reward : BaseData
    {
        public uint id, contest_id, stage, room_id, user_id, members_qty;
        public bool active;
        public StageItemsRow[] rewarded = [];
    }

    public sealed class StageItemsRow : BaseData
    {
        public string item = "";
        public uint qty;
    }

    public sealed class ChestRewardRow : BaseData
    {
        public uint stage;
        public string item = "";
        public uint qty;
    }

    /// <summary>What one member has given to the team's chest.</summary>
    public sealed class ChestRow : BaseData
    {
        public uint id, user_id, score;
        public ChestRewardRow[] rewards = [];
    }

    /// <summary>A team's place in the tournament.</summary>
    public sealed class GroupmentRow : BaseData
    {
        public uint id, room_id, score;
        public ChestRewardRow[] rewards = [];
    }

    public sealed class Contest : BaseData
    {
        public uint id;
        public string title = "";
        public ContestType type_id;
        public long begin_at, end_at;
    }

    public sealed class StageRow : BaseData
    {
        public uint contest_id, stage;
        public ContestType type_id;
        public string title = "";
        public long begin_at, end_at;

        /// <summary>The score that opens it.</summary>
        public uint range;

        public bool completed;
        public StageItemsRow[] rewards = [];
    }
}
