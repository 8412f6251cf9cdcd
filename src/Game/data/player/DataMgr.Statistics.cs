/*
 * Reads and writes the player's counters, team and social details in the single
 * PlayerStatisticInfo record, and works out the name to show. The tutorial step, the last message
 * and the chosen name live in the general record instead. GetPlayerName takes the chosen name and
 * falls back on GetServiceName; GetPublicName goes through it too, but stays empty for an account
 * new to the server whose player has chosen none. No setter here calls SaveData, so the caller
 * must do so for a change to last.
 */
using Korva.Social;
using Plugins.NativePlugin;

namespace Korva.Utilites;

partial class DataMgr
{
    public PlayerStatisticInfo GetPlayerStatisticInfo() => records.Single<PlayerStatisticInfo>();

    public uint GetPlayerSessionNumber() => GetPlayerStatisticInfo().session_number;

    /// <summary>
    /// Stores the number as given; counting up is left to the caller.
    /// </summary>
    public void SetPlayerSessionNumber(uint number)
    {
        CDebug.LogFormat("save external data problem: set player session inter={0}", number);
        GetPlayerStatisticInfo().session_number = number;
    }

    public uint GetPlayerTeamId() => GetPlayerStatisticInfo().chat_room_id;

    public void SetPlayerTeamId(uint id)
    {
        CDebug.LogFormat("PlayerTeam: SetPlayerTeamId={0}", id);
        GetPlayerStatisticInfo().chat_room_id = id;
    }

    /// <summary>
    /// Kept as a plain number. The cast checks nothing, so a saved number without a member in
    /// PlayerRoomStatus comes through as it is, and renumbering the enum would change what old
    /// saves mean.
    /// </summary>
    public PlayerRoomStatus GetPlayerLastRoomStatus() => (PlayerRoomStatus)GetPlayerStatisticInfo().chat_room_stus;
    public void SetPlayerLastRoomStatus(PlayerRoomStatus status) => GetPlayerStatisticInfo().chat_room_stus = (int)status;

    public void AddPlayerHelpSend() => GetPlayerStatisticInfo().chat_help_send++;
    public uint GetPlayerHelpSend() => GetPlayerStatisticInfo().chat_help_send;
    public void AddPlayerHelpGet() => GetPlayerStatisticInfo().chat_help_get++;
    public uint GetPlayerHelpGet() => GetPlayerStatisticInfo().chat_help_get;
    public void AddPlayerMsgCount() => GetPlayerStatisticInfo().chat_msg_count++;
    public uint GetPlayerMsgCount() => GetPlayerStatisticInfo().chat_msg_count;

    /// <summary>
    /// Id and type are set apart: changing one leaves the other as it was, so a switch of account
    /// needs both calls.
    /// </summary>
    public void SetPlayerSocialId(string id) => GetPlayerStatisticInfo().social_id = id;
    public string GetPlayerSocialId() => GetPlayerStatisticInfo().social_id;
    public void SetPlayerSocialType(int type) => GetPlayerStatisticInfo().social_type = type;
    public int GetPlayerSocialType() => GetPlayerStatisticInfo().social_type;
    public void SetPlayerSocialInGameFriends(int count) => GetPlayerStatisticInfo().social_ingame_friend = count;
    public int GetPlayerSocialInGameFriends() => GetPlayerStatisticInfo().social_ingame_friend;

    public void SetPlayerGlobalTopPlace(uint place) => GetPlayerStatisticInfo().global_top_player = place;
    public uint GetPlayerGlobalTopPlace() => GetPlayerStatisticInfo().global_top_player;
    public void SetTeamGlobalTopPlace(uint place) => GetPlayerStatisticInfo().global_top_team = place;
    public uint GetTeamGlobalTopPlace() => GetPlayerStatisticInfo().global_top_team;

    /// <summary>
    /// Counts calls, not items: a purchase of several reported with a single call adds one.
    /// </summary>
    public void AddPlayerBuyWildCount() => GetPlayerStatisticInfo().buy_wild_count++;
    public int GetPlayerBuyWildCount() => GetPlayerStatisticInfo().buy_wild_count;
    public void AddPlayerBuyUndoCount() => GetPlayerStatisticInfo().buy_undo_count++;
    public int GetPlayerBuyUndoCount() => GetPlayerStatisticInfo().buy_undo_count;
    public void AddPlayerBuyExtraCount() => GetPlayerStatisticInfo().buy_extra_count++;
    public int GetPlayerBuyExtraCount() => GetPlayerStatisticInfo().buy_extra_count;

    /// <summary>
    /// Once raised, this mark isn't lowered by anything here.
    /// </summary>
    public void SetTleEventSend() => GetPlayerStatisticInfo().is_tle_event = true;
    public bool IsTleEventSend() => GetPlayerStatisticInfo().is_tle_event;

    /// <summary>The tutorial step last reported to analytics.</summary>
    public void SetD2DTutorialId(int id) => GetPlayerGeneralInfo().d2dtutorilaId = id;
    public int GetD2DTutorialId() => GetPlayerGeneralInfo().d2dtutorilaId;

    public void SetLastMsgId(uint id) => GetPlayerGeneralInfo().last_msg_id = id;
    public uint GetLastMsgId() => GetPlayerGeneralInfo().last_msg_id;

    /// <summary>
    /// Stored as Base64, so read it through GetPlayerName; the raw field isn't fit to show.
    /// </summary>
    public void SetPlayerName(string name) => GetPlayerGeneralInfo().playername = CommonExtensions.EncodingToBase64(name);

    /// <summary>The name the player chose, else the one that the platform knows him by.</summary>
    public string GetPlayerName()
    {
        var name = GetPlayerGeneralInfo().playername.DecodeFromBase64();
        // The fallback isn't stored, so the name follows the platform's until the player picks
        // one. It may still be empty if no service knows him.
        if (name.Length == 0) name = GetServiceName();
        CDebug.Log("$$$ GetPlayerName: " + name);
        return name;
    }

    /// <summary>
    /// The name that the game server shows to others. It is empty, and changes nothing there, while the account may still be that of whoever was signed in
    /// here before.
    /// </summary>
    public string GetPublicName() => SocialMgr.Instance.IsNewToServer && GetPlayerGeneralInfo().playername.Length == 0 ? "" : GetPlayerName();

    public static string GetServiceName()
    {
        // FullName may be null, and the Length checks below need a text.
        var name = SocialMgr.Instance.FullName ?? "";
        if (name.Length == 0 && !dataMgr.IsAccountPersonal) name = VKSocial.LastPlayer; // he has signed in on another server
        // A later source is tried only while the name is still empty. The connection test comes
        // first, so playerGameService isn't touched without a connection.
        if (name.Length == 0 && NativeBridge.IsConnectGameService()) name = NativeBridge.playerGameService.name;
        CDebug.Log("$$$ GetServiceName: " + name);
        return name;
    }
}
