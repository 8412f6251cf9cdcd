namespace Korva.Utilites;

/// <summary>
/// The whole progress of a player, as it is saved: a list of records under each key. A key that is missing in a file leaves that
/// table as it is; discounts last for one run, so their list is always empty.
/// </summary>
public sealed class WrapData : BaseData
{
    public const int Version = 3;

    public int v;
    [MainValue] public PlayerItemInfo[]? pi;
    public PlayerLevelIndexInfo[]? pli;
    [MainValue] public PlayerTotalStat[]? ps;
    public PlayerPurchaseInfo[]? pp;
    public PlayerPurchasePackInfo[]? ppp;
    [MainValue] public PlayerGeneralInfo[]? pg;
    public PlayerDailyQuestInfo[]? pdq;
    public PlayerAchievInfo[]? ai;
    public PlayerCustomTipsInfo[]? ct;
    public PlayerLevelTipsInfo[]? lt;
    public PlayerStatisticInfo[]? psi;
    public PlayerContestInfo[]? pci;
    public PlayerContestReward[]? pcr;
    public PlayerFreeCoinsInfo[]? pfc;
    public PlayerBuffInfo[]? pbi;
    public PlayerDiscountInfo[]? pdi;
    public PlayerSlotInfo[]? si;
    public PlayerSlotItemsInfo[]? sii;
    public PlayerTarotData[]? ti;
    public PlayerDialogInfo[]? di;
    public PlayerAdsInfo[]? pads;
    public PlayerTLEInfo[]? tle;
    public PlayerLevelCounter[]? lc;
    public PlayerNoteShowInfo[]? pns;
    public PlayerPiggiBank[]? ppb;
    public PlayerOffer2Info[]? po2;
    public PlayerOffer2VariantInfo[]? po2v;
    public PlayerOffer3Info[]? po3;
    public PlayerOffer3VariantInfo[]? po3v;
    public PlayerOffer4Info[]? po4;
    public PlayerOffer4VariantInfo[]? po4v;
    public PlayerOrderInfo[]? po;
    public PlayerTeamDeal[]? ptd;

    /// <summary>When a copy for the server was made: by this device's clock, like all times in the copy, and by the server's.</summary>
    public int tl, ts;

    public override void FromJson(string json) => RecordJson.FillMending(this, json);
}

/// <summary>Statistics of the running session.</summary>
public sealed class ExternalData : BaseData
{
    [MainValue] public ExternalStatisticSessionInfo[]? ss;
}

/// <summary>The game server's main table, kept for the next start of the same version.</summary>
public sealed class SyncData : BaseData
{
    [MainValue] public string v = "";
    public string mval = ""; // Base64

    /// <summary>Whose it is. Older versions left it out.</summary>
    public string server = "";
}

/// <summary>A recording of one played level, which developers can replay.</summary>
public sealed class WrapUserAction : BaseData
{
    public int date_time;
    public string level = "";
    public TimeActInfo[] ti = [];
}
