/// <summary>An offer of two packs, chosen by payer group, price class and variant.</summary>
public sealed class CSVOffer2
{
    public int user_category, tier_type, variant;
    public string tier1_name = "", tier2_name = "";
    public int discount1, sale1, coins1, discount2, sale2, coins2;
    public PlayerItemType item1_1, item1_2, item1_3, item1_4, item1_5, item1_6, item2_1, item2_2, item2_3, item2_4,
        item2_5, item2_6;
    public int item1_1_count, item1_2_count, item1_3_count, item1_4_count, item1_5_count, item1_6_count,
        item2_1_count, item2_2_count, item2_3_count, item2_4_count, item2_5_count, item2_6_count;

    /// <summary>What tier 1 to 2 gives besides coins.</summary>
    public (PlayerItemType Item, int Count)[] Items(int tier) => tier switch
    {
        1 =>
        [
            (item1_1, item1_1_count), (item1_2, item1_2_count), (item1_3, item1_3_count), (item1_4, item1_4_count),
            (item1_5, item1_5_count), (item1_6, item1_6_count),
        ],
        _ =>
        [
            (item2_1, item2_1_count), (item2_2, item2_2_count), (item2_3, item2_3_count), (item2_4, item2_4_count),
            (item2_5, item2_5_count), (item2_6, item2_6_count),
        ],
    };
}

/// <summary>An offer of three packs, bought one after another.</summary>
public sealed class CSVOffer3
{
    public int user_category, tier_type, variant;
    public string tier1_name = "", tier2_name = "", tier3_name = "";
    public int sale1, coins1, sale2, coins2, sale3, coins3;
    public PlayerItemType item1_1, item1_2, item1_3, item1_4, item2_1, item2_2, item2_3, item2_4, item3_1, item3_2,
        item3_3, item3_4;
    public int item1_1_count, item1_2_count, item1_3_count, item1_4_count, item2_1_count, item2_2_count,
        item2_3_count, item2_4_count, item3_1_count, item3_2_count, item3_3_count, item3_4_count;

    /// <summary>What tier 1 to 3 gives besides coins.</summary>
    public (PlayerItemType Item, int Count)[] Items(int tier) => tier switch
    {
        1 =>
        [
            (item1_1, item1_1_count), (item1_2, item1_2_count), (item1_3, item1_3_count), (item1_4, item1_4_count),
        ],
        2 =>
        [
            (item2_1, item2_1_count), (item2_2, item2_2_count), (item2_3, item2_3_count), (item2_4, item2_4_count),
        ],
        _ =>
        [
            (item3_1, item3_1_count), (item3_2, item3_2_count), (item3_3, item3_3_count), (item3_4, item3_4_count),
        ],
    };
}

/// <summary>The half-hour offer.</summary>
public sealed class CSVOffer4
{
    public int user_category, variant;
    public string tier_name = "";
    public int coins;
    public PlayerItemType item1_1, item1_2, item1_3, item1_4, item1_5;
    public int item1_1_count, item1_2_count, item1_3_count, item1_4_count, item1_5_count;

    public (PlayerItemType Item, int Count)[] Items =>
    [
        (item1_1, item1_1_count), (item1_2, item1_2_count), (item1_3, item1_3_count), (item1_4, item1_4_count), (item1_5, item1_5_count),
    ];
}

/// <summary>When an offer runs: from noon of "yy_MM_dd", for a number of seconds.</summary>
public abstract class OfferSchedule
{
    public string datestart = "";
    public int timeduration;
}

public sealed class CSVOffer2Manager : OfferSchedule;

public sealed class CSVOffer3Manager : OfferSchedule;

public sealed class CSVOffer4Manager : OfferSchedule;

/// <summary>A payer group: days since the last purchase and dollars spent, from above <see cref="gross_min"/> up to <see cref="gross_max"/>.</summary>
public sealed class CSVOffer2UserType
{
    public string user_type = "";
    public int user_category, recently_time, gross_min, gross_max, is_default;
}
