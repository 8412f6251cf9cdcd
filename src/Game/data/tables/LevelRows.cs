/// <summary>A place on the map.</summary>
public sealed class CSVStageData
{
    public string bundle_name = "", level_table = "";
    public WwiseName ambience;
    public int reward;
}

/// <summary>Prices and rewards from player level <see cref="gs_level"/> on.</summary>
public sealed class CSVStageLevelData
{
    public int gs_level, stars, cost_level, card_extra1, card_extra2, card_extra3, wild, undo1, undo2, undo3,
        coins_card, reward_level, daily_bonus, jackpot_1, jackpot_2, jackpot_3, slot_coins1, slot_coins2,
        slot_coins1_1, slot_coins1_2, slot_coins2_1, slot_coins2_2, reward_video_store, blitz_answer1, blitz_answer2,
        blitz_answer3, blitz_lose_coins, free_coins;
}

/// <summary>One level slot of a place. <see cref="level_name"/> above 0 names a fixed level; 0 takes the next of its type.</summary>
public sealed class CSVPlacementData
{
    public int id, extra_count, parent_placement, level_name, level_name_tips;
    public string level_type = "", combo_len = "";
    public int star_limit, jackpot, coins, chips, cardplus, wild, crescent;
}

/// <summary>A level file: its type and the mechanic it teaches.</summary>
public sealed class CSVLevelsTotalData
{
    public int id;
    public string field_info = "", card_info = "";
    public GameFieldModifier tips;
}

/// <summary>How many bought extra cards the deck of a level is planned with.</summary>
public sealed class CSVExtra
{
    public int id;
    public bool cycle;
    public int extra_count, fuu;
}

/// <summary>A level of the event that runs for a limited time.</summary>
public sealed class CSVTLELevelData
{
    public int id, extra_count, level_name, level_name_tips;
    public string level_type = "", prediction = "";
    public int talisman;
}

/// <summary>When an event runs; dates are "yy_MM_dd", the last day belongs to it.</summary>
public sealed class CSVTLESchedule
{
    public TLEType tle_type;
    public string date_start = "", date_stop = "";
}

/// <summary>What the event's talisman pays, a row for each place.</summary>
public sealed class CSVTLETalismanData
{
    public int coins_upgrade1, coins_upgrade2, coins_upgrade3, coins_upgrade4, coins_reward1, coins_reward2,
        coins_reward3, coins_reward4, delay;
}

/// <summary>A card of the collection: the price of its pieces in stars, rewards and sounds.</summary>
public sealed class CSVTarotData
{
    public ConstType id;
    public int cost_1, cost_2, cost_3, cost_4, cost_5, reward5_coins, reward5_wild, reward5_extra, reward5_free,
        reward5_undo, reward1, reward2, reward3, reward4;
    public WwiseName sound_1, sound_2, sound_3, sound_4, sound_5;

    /// <summary>Stars for each of the five pieces; 0 where the card has no such piece.</summary>
    public int[] Costs => [cost_1, cost_2, cost_3, cost_4, cost_5];

    /// <summary>What is heard while the note of a piece is read.</summary>
    public WwiseName[] Sounds => [sound_1, sound_2, sound_3, sound_4, sound_5];

    /// <summary>Coins for each piece but the last.</summary>
    public int[] PieceRewards => [reward1, reward2, reward3, reward4, reward5_coins];

    /// <summary>What the last piece pays instead, whichever it is.</summary>
    public Dictionary<PlayerItemType, int> CardReward => new()
    {
        [PlayerItemType.coins] = reward5_coins,
        [PlayerItemType.wild] = reward5_wild,
        [PlayerItemType.extra] = reward5_extra,
        [PlayerItemType.free] = reward5_free,
        [PlayerItemType.undo] = reward5_undo,
    };
}
