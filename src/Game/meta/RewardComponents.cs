/// <summary>What the reward window celebrates.</summary>
public enum RewardWndType
{
    slot, daily_bonus, daily_bonus_7, tarot_complete, tarot_piece, tarot_complete_start_location,
    tarot_complete_start_download, store_rewarded_video, tle_upgrade_talisman, salon_blitz, location_complete, daily_quest,
}

/// <summary>A reward that waits for its window.</summary>
public abstract class RewardTaskComponent
{
    public RewardWndType type;
    public Dictionary<PlayerItemType, int> reward_dic = [];
}

public sealed class SlotRewardComponent : RewardTaskComponent;

public sealed class DailyQuestRewardComponent : RewardTaskComponent;

/// <summary>A firework over the interface.</summary>
public sealed class FireworkComponent
{
    public Particles? ps;

    /// <summary>Seconds until a stopped one is gone.</summary>
    public float tmwait;

    public bool is_destroy;
    public bool init;
}
