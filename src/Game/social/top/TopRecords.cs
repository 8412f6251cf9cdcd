using Korva.Social;
using RealtimePlugin;

/// <summary>A row of the leaderboard of players or friends, as the game server sends it.</summary>
public sealed class TopUser : BaseData
{
    public string title = "";
    public uint room_id;
    public ushort cover_id;
    public uint id;
    public string first_name = "";
    public int score;

    /// <summary>His number in the social network.</summary>
    public string friend_id = "";

    /// <summary>In the leaderboard of players: this is the player himself.</summary>
    public bool me;

    public Chat.User GetUser() => new() { id = id, score = score, first_name = first_name.Length > 0 ? first_name : LocalizationUtility.Get("nonameUser") };

    public Chat.Room? GetRoom() => room_id == 0 ? null : new() { id = room_id, title = title, cover_id = cover_id };
}

public sealed class TopUsersArray : BaseData
{
    public TopUser[] array = [];
}

public sealed class TopRoomsArray : BaseData
{
    public Chat.Room[] array = [];
}

/// <summary>A row of a leaderboard: a player, or somebody from the social network who may not play yet.</summary>
public sealed class FriendOrPlayer
{
    public UserSocial? social;
    public bool isMe;

    /// <summary>None for somebody who doesn't play.</summary>
    public Chat.User? user;

    public Chat.Room? room;

    public void SetPlayer(TopUser player) => (user, room) = (player.GetUser(), player.GetRoom());

    /// <summary>
    /// The best come first, and those who don't play last. With equal scores the older account comes first, so that two friends see the same order.
    /// </summary>
    public static int Compare(FriendOrPlayer a, FriendOrPlayer b) => (b.user?.score ?? -1, a.user?.id ?? 0).CompareTo((a.user?.score ?? -1, b.user?.id ?? 0));
}
