namespace Korva.Utilites;

/// <summary>A table with its path in the main table and the type of its rows.</summary>
/// <param name="fault">What can't be read in a table that a server has sent.</param>
public readonly record struct TableInfo(string path, Type type, Array table, string? fault = null);

/// <summary>Which tables the game knows, in the order in which they are registered.</summary>
public static class MainTables
{
    public const string Main = "Tables/Main_Table";
    public const string EndPlacement = "Tables/EndPlacement";
    public const string EventLevels = "Tables/TLE1_Levels";

    // what belongs to the levels, pictures and stories that ship with the game
    static readonly HashSet<string> shipped =
    [
        "Tables/Offer1", "Tables/SlotMachine/Slot_Reward_Tutor", "Tables/LevelsTotal", "Tables/Download", "Tables/SalonSeance", "Tables/SalonLevel", "Tables/SalonBlitz",
    ];

    // players' saves point into these
    static readonly HashSet<string> ofFixedLength = ["Tables/Stage/_Stages", EndPlacement, "Tables/TarotInfo", "Tables/Stage/Extra"];

    /// <summary>The game server never changes this table.</summary>
    public static bool IsShipped(string path) => shipped.Contains(path);

    /// <summary>The game server may change its rows, but not their number.</summary>
    public static bool IsOfFixedLength(string path) => ofFixedLength.Contains(path);

    public static string OfStage(CSVStageData stage) => $"Tables/Stage/{stage.level_table}";

    public static string OfStore(int stage) => $"Tables/Store/StoreGS{stage}";

    /// <summary>The store's packs are left out: they are read anew, with their prices, each time they are shown.</summary>
    /// <param name="own">The game's own, when a server has sent the main table: it may hold single tables only.</param>
    public static List<TableInfo> Parse(CSVMain[] main, CSVMain[]? own = null)
    {
        List<TableInfo> tables =
        [
            Read<CSVConstData>("Tables/Const"),
            Read<CSVOffer1>("Tables/Offer1"),
            Read<CSVSlotData>("Tables/SlotMachine/Slot_Store"),
            Read<CSVSlotRewardOrder>("Tables/SlotMachine/Slot_Reward"),
            Read<CSVSlotRewardOrder>("Tables/SlotMachine/Slot_Reward_Tutor"),
            Read<CSVDailyBonusData>("Tables/DailyBonus"),
            Read<CSVDailyQuestReward>("Tables/DailyQuestReward"),
            Read<CSVDailyQuestData>("Tables/DailyQuest"),
            Read<CSVStageData>("Tables/Stage/_Stages"),
            Read<CSVPlacementData>(EndPlacement),
            Read<CSVStageLevelData>("Tables/Stage/_Levels"),
            Read<CSVLevelsTotalData>("Tables/LevelsTotal"),
            Read<CSVTarotData>("Tables/TarotInfo"),
            Read<CSVSlotShedule>("Tables/SlotMachine/Slot_Schedule"),
            Read<CSVDownloadData>("Tables/Download"),
            Read<CSVSalonSeanceData>("Tables/SalonSeance"),
            Read<CSVSalonLevelData>("Tables/SalonLevel"),
            Read<CSVSalonBlitz>("Tables/SalonBlitz"),
            Read<CSVExtra>("Tables/Stage/Extra"),
            Read<CSVOffer2>("Tables/Offer2/Offer2"),
            Read<CSVOffer2TierType>("Tables/Offer2/Offer2_TierType"),
            Read<CSVOfferCardDay>("Tables/DailyCard/DailyCard_offer"),
            Read<CSVOffer2UserType>("Tables/Offer2/Offer2_UserType"),
            Read<CSVOffer2Manager>("Tables/Offer2/Offer2Manager"),
            Read<CSVOffer3>("Tables/Offer3/Offer3"),
            Read<CSVOffer3Manager>("Tables/Offer3/Offer3Manager"),
            Read<CSVOffer4>("Tables/Offer4/Offer4"),
            Read<CSVOffer4Manager>("Tables/Offer4/Offer4Manager"),
        ];
        foreach (var place in MainTableUtillity.GetDataFomCSVMain<CSVStageData>("Tables/Stage/_Stages", own ?? main)) tables.Add(Read<CSVPlacementData>(OfStage(place)));
        tables.Add(Read<CSVTLELevelData>(EventLevels));
        tables.Add(Read<CSVTLESchedule>("Tables/TLE1_Date"));
        tables.Add(Read<CSVTLETalismanData>("Tables/TLE1_Talisman"));
        return tables;

        TableInfo Read<T>(string path) where T : new()
        {
            if (own is null) return new(path, typeof(T), MainTableUtillity.GetDataFomCSVMain<T>(path, main));
            if (IsShipped(path) || !Array.Exists(main, row => row.path == path)) return new(path, typeof(T), Array.Empty<T>());

            var text = MainTableUtillity.GetCSVStringFromMain(path, main);
            var fault = Header(MainTableUtillity.GetCSVStringFromMain(path, own)).Except(Header(text), StringComparer.OrdinalIgnoreCase).FirstOrDefault() is { } column
                ? $"there is no column {column}" : null;
            var rows = CSVUtillity.GetCSVArray<T>(text, what => fault ??= what);
            return new(path, typeof(T), rows, fault);
        }

        static string[] Header(string text) => CSVUtillity.Parse(text) is [var header, ..] ? header : [];
    }
}
