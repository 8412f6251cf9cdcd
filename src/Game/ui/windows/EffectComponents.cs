namespace Korva.Utilites;

/// <summary>The buttons of a level that a lesson can point at.</summary>
public enum TipsGCBtnType { none, booster1, booster2, booster3, combo_1, combo_2 }

/// <summary>What the reward window celebrates.</summary>
public enum RewardWndType
{
    slot, daily_bonus, daily_bonus_7, tarot_complete, tarot_piece, tarot_complete_start_location, tarot_complete_start_download,
    store_rewarded_video, tle_upgrade_talisman, salon_blitz, location_complete, daily_quest,
}

/// <summary>A level's button that a lesson lifts over its plate.</summary>
public class GCBtnTipsComponent : IEcsCleared
{
    public TipsGCBtnType btntype;
    public bool isup, isdoneP, isdoneL, ready;

    /// <summary>What its player has put on the button, to be taken away again.</summary>
    public Canvas? canvasP;
    public PointerTrigger? triggerP;
    public Action<PointerEvent>? trigger_entry;

    public void Clear()
    {
        canvasP = null;
        triggerP = null;
        trigger_entry = null;
    }
}

/// <summary>A booster's button that a lesson shows or hides.</summary>
public sealed class GCBtnBoosterComponent : GCBtnTipsComponent
{
    public int booster_index;
    public bool isshow, is_move_top_panel;
    public float tmcountmove, curtmmove;
}

/// <summary>A reward that waits for its window.</summary>
public abstract class RewardTaskComponent
{
    public RewardWndType type;
    public Dictionary<PlayerItemType, int> reward_dic = [];
}

public sealed class SlotRewardComponent : RewardTaskComponent;

public sealed class DailyQuestRewardComponent : RewardTaskComponent;

public sealed class FireworkComponent
{
    public Particles? ps;
    public float tmwait;
    public bool is_destroy, init;
}

/// <summary>The place behind the canvas grows dim and soft, or sharp again.</summary>
public sealed class BlurCamera3dComponent
{
    public bool isshow, active;
    public float tmshow, curtmshow, curblurval, from, to;
}
