namespace Korva.Utilites;

/// <summary>
/// Everything that the game knows and remembers. Each feature has a folder here: its DataMgr file holds what others call, and the book beside it the
/// rules, which are handed all that they need and know no window.
/// </summary>
public sealed partial class DataMgr : BaseMgr
{
    readonly PlayerTables records = new();
    readonly GameTables tables = new();
    readonly ServerClock serverClock = new();
    readonly ServerTables serverTables = new();
    readonly ClockWatch clockWatch;
    readonly Purse purse;
    readonly PriceList prices;
    readonly PurchaseBook purchases;
    readonly OrderBook orders;
    readonly OfferCalendar offerCalendar;
    readonly Offer2Book offer2;
    readonly Offer3Book offer3;
    readonly Offer4Book offer4;
    readonly PiggyBankBook piggyBank;
    readonly DailyBonusBook dailyBonus;
    readonly QuestBook quests;
    readonly TarotBook tarot;
    readonly SlotBook slots;
    readonly EventBook events;
    readonly SalonBook salon;
    readonly ContestBook contests;
    readonly DeckPlans deckPlans;

    public DataMgr(EcsWorld world) : base(world)
    {
        clockWatch = new(records);
        purse = new(records, RefreshCounters);
        prices = new(tables);
        purchases = new(records, tables);
        orders = new(records);
        offerCalendar = new(records, tables);
        offer2 = new(records, tables, offerCalendar, purchases, prices);
        offer3 = new(records, tables, offerCalendar, purchases, prices);
        offer4 = new(records, tables, offerCalendar, purchases, prices);
        piggyBank = new(records, purchases, StartLoadPiggyBankConfig);
        dailyBonus = new(records, tables, serverClock);
        quests = new(records, tables);
        QuestSlots = [new(records, 1), new(records, 2), new(records, 3)];
        tarot = new(records, tables, purse);
        slots = new(records, tables, purse);
        events = new(records, tables, purse);
        salon = new(records, tables, purse);
        contests = new(records, serverClock, purse);
        deckPlans = new(records, tables, Outside.Draw);
        (parseJobs, csvRequests) = (world.Filter<JobCSVParseComponent>(), world.Filter<LoadingCSVTableComponent>());
        callback = world.Filter<DataCallbackComponernt>();
    }

    public override void AfterInit()
    {
        InitTables();
        InitDefaultValues();
        OtherPlatform.Own?.RequestNotificationPermission();
    }

    /// <summary>How far the player has come, and his many small flags and counters.</summary>
    public PlayerGeneralInfo GetPlayerGeneralInfo() => records.Single<PlayerGeneralInfo>();

    /// <summary>Resets all tables to those of a new player. Settings stay, and so do payments whose goods are still to come.</summary>
    public void ClearPlayerData()
    {
        var (ordered, late) = (GetDataTable<PlayerOrderInfo>(), GetDataTable<PlayerYMErrorInfo>());
        records.Clear();
        InitTables();
        InitDefaultValues();
        records.Set(ordered);
        records.Set(late);
    }

    public bool IsDataReady() => canLocalSaveData && configDataReady;

    void InitDefaultValues()
    {
        SetPlayerPlayLoc(0);
        settings.or = (int)GetDefaultOrientation();
        GetPlayerSlotInfo().reward_index = -1;
    }

    /// <summary>Tells the counters on screen that an amount has changed.</summary>
    void RefreshCounters(PlayerItemType type) => world.New<UIDataRefreshComponent>().itemtype = type;
}
