namespace Mirelune.Services;

// What the chat sends, with the names and numbers that the game expects. Times are Unix seconds.

enum Rank { Creator, Member, Guest, Dismissed }

enum MessageType { Message = 1, Action, UserRequest, LifeRequest }

enum ContestType { Tournament = 1, Chest, League, Groupment }

/// <summary>A team.</summary>
sealed record Room(
    long id, string title, string country_code, int cover_id, long owner_id, string description, long members_count, bool is_private,
    long score, long star, long min_level, long max_members, long life_accept_count);

/// <param name="replies">Who has answered, if this is a request.</param>
sealed record Message(
    long id, MessageType type_id, long user_id, string creator_name, long room_id, string content, long created_at, long[] replies, long reply_to);

record User(long id, bool me, string first_name, Rank rank, long score, long star);

sealed record UserProfile(
    long id, bool me, string first_name, Rank rank, long score, long star, long update_time, long life_request_time, long life_request_timeout)
    : User(id, me, first_name, rank, score, star);

sealed record Contest(long id, string title, ContestType type_id, long begin_at, long end_at);

/// <summary>One stage of a running contest; the team reaches it with "range" points.</summary>
sealed record StageRow(
    long contest_id, int stage, bool completed, ContestType type_id, string title, long begin_at, long end_at, long range, StageItemsRow[] rewards);

sealed record StageItemsRow(string item, int qty);

/// <summary>What one member has given to the chest, and which rewards wait for him.</summary>
sealed record ChestRow(long id, long user_id, long score, ChestRewardRow[] rewards);

sealed record ChestRewardRow(int stage, string item, int qty);

/// <summary>A team's place in the tournament.</summary>
sealed record GroupmentRow(long id, long room_id, long score, ChestRewardRow[] rewards);

/// <summary>A reward that has been taken.</summary>
sealed record Reward(long id, long contest_id, long stage, long room_id, long user_id, long members_qty, bool active, StageItemsRow[] rewarded);

/// <summary>A line of the leaderboards.</summary>
/// <param name="me">Whether this is the caller, who doesn't know his own number when he plays without the chat.</param>
sealed record TopUser(string title, long room_id, int cover_id, long id, string first_name, long score, string friend_id, bool me);

sealed record Spot(int id, string leaderboard, long spot);
