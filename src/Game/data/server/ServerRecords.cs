namespace Korva.Utilites;

/// <summary>A player's progress on its way to the game server or back.</summary>
public sealed class WrapServerData : BaseData
{
    public WrapData? md; // none for a player who has never saved there
    public ServerSwap sw = new();
    public int gf; // coins that wait for the player
    public int id; // his account's number, so that a late copy never gets into another's; 0 when the server doesn't tell

    public override void FromJson(string json)
    {
        RecordJson.FillMending(this, json);
        if (md?.ps is null or []) md = null; // some servers send an empty record instead
    }
}

/// <summary>What other players may see of him.</summary>
public sealed class ServerSwap : BaseData
{
    public string pn = ""; // his name in Base64
    public int lc; // place on the map
    public uint rid; // team, 0 without one
    public int sc, str; // score and stars
    public string sid = ""; // unused, as is the next
    public int st;
}

/// <summary>Which copies of the progress are known to be ours: the one that the server has confirmed, and the one sent after it.</summary>
public sealed class ServerCopyInfo : BaseData<ServerCopyInfo>
{
    [MainValue] public string confirmed = "";
    public string sent = "";

    /// <summary>Whose copies they are. If the preferences are lost, this id opens the account again.</summary>
    public string player = "";

    /// <summary>The account that they lie in; 0 when the server hasn't told.</summary>
    public int account;

    /// <summary>The account belongs to a person of the social network, who finds it again wherever he signs in.</summary>
    public bool personal;

    /// <summary>
    /// The account that the progress on this device comes from, as long as the present one holds no copy of it; 0 for a guest's, or when that account
    /// lacks a purchase.
    /// </summary>
    public int home;

    /// <summary>The last person of the social network who signed in on this device, whether or not the game server knows.</summary>
    public string person = "";

    /// <summary>Orders paid for on this device before that, while somebody else was signed in.</summary>
    public string[] earlierOrders = [];

    /// <summary>Number of the local save that was sent last, or that holds the player's last choice.</summary>
    public uint number;

    /// <summary>Coins that the player has taken out of the server's copy, while it may still hold them.</summary>
    public int taken;

    /// <summary>The player has begun anew, and the server doesn't know it yet.</summary>
    public bool wiped;

    /// <summary>The server that all this is about. Older versions knew only one, and left it out.</summary>
    public string server = "";

    /// <summary>His account there dates from a version that told every server his own id, and the server still knows him by it.</summary>
    public bool knowsPlayer;

    /// <summary>All of this for each of the other servers that he plays on.</summary>
    public ServerCopyInfo[] others = [];

    // The rest lies here only while he plays on another server.

    /// <summary>What he has given to his teams there, and which rewards he has taken for it.</summary>
    public PlayerContestInfo[] given = [];
    public PlayerContestReward[] rewards = [];

    /// <summary>What he has asked the chat server for and what isn't booked yet.</summary>
    public PlayerTeamDeal[] deals = [];

    /// <summary>His team, and the last of its messages that he has read.</summary>
    public uint team, read;

    /// <summary>The name that he has chosen, in Base64.</summary>
    public string name = "";
}

/// <summary>What a new player gets who is in a test group.</summary>
public sealed class TestDataWrap : BaseData
{
    public int test; // number of the group
    public string result = ""; // rows of TestData as CSV, in Base64
}

public enum TestType { none, add_coins }

public sealed class TestData
{
    public TestType id;
    public int amount;
}
