// Each line is a saved value: the field carries its key in the save file, the property its name in the game.
// Keys, their order and odd spellings are fixed by the saves that players have.

public sealed class PlayerFreeCoinsInfo : BaseData<PlayerFreeCoinsInfo>
{
    public int oct; public int open_check_time { get => oct; set => oct = value; }
    [Moment(Moment.gift)] public int olt; public int open_local_time { get => olt; set => olt = value; }
    public int c; public int reward_index { get => c; set => c = value; }
    public int llc; public int lose_levels_count { get => llc; set => llc = value; }
}

public sealed class PlayerBuffInfo : BaseData<PlayerBuffInfo>
{
    public int oct; public int open_check_time { get => oct; set => oct = value; }
    [Moment(Moment.gift)] public int olt; public int open_local_time { get => olt; set => olt = value; }
}

public sealed class PlayerDiscountInfo : BaseData<PlayerDiscountInfo>
{
    public int oct; public int open_check_time { get => oct; set => oct = value; }
    [Moment(Moment.gift)] public int olt; public int open_local_time { get => olt; set => olt = value; }
}

public sealed class PlayerAdsInfo : BaseData<PlayerAdsInfo>
{
    public int cc; public int ads_coins_count { get => cc; set => cc = value; }
    [Moment(Moment.gift)] public int ct; public int ads_coins_time { get => ct; set => ct = value; }
    public int cct; public int ads_check_coins_time { get => cct; set => cct = value; }
}

public sealed class PlayerContestInfo : BaseData<PlayerContestInfo>
{
    public int tid; public int type_id { get => tid; set => tid = value; }
    public uint cid; public uint contest_id { get => cid; set => cid = value; }
    public int sc; public int score_count { get => sc; set => sc = Math.Max(value, 0); }
    public int iss; public bool is_server_sync { get => iss != 0; set => iss = value ? 1 : 0; }
}

public sealed class PlayerContestReward : BaseData<PlayerContestReward>
{
    public uint cid; public uint contest_id { get => cid; set => cid = value; }
    public uint st; public uint stage { get => st; set => st = value; }
    public int dn; public bool done { get => dn != 0; set => dn = value ? 1 : 0; }
}

/// <summary>Deals through the chat server that the player pays for or is paid for.</summary>
public enum TeamDeal { founding = 1, help, ticket }

public sealed class PlayerTeamDeal : BaseData<PlayerTeamDeal>
{
    public TeamDeal k; public TeamDeal kind { get => k; set => k = value; }
    public uint i; public uint id { get => i; set => i = value; }
    public uint a; public uint account { get => a; set => a = value; }
}
