/*
 * Keeps visual requests and rewards as components in the ECS world: most methods add, change or
 * remove one, and the queries read them back. Lifted buttons and boosters also hold a canvas and a
 * click entry, which Lower takes off before their components go. Reward tasks hand their
 * dictionary to the caller to fill. Only ShowEffect works without a component, by creating a node
 * that is destroyed after a set time.
 */
namespace Korva.Utilites;

/// <summary>Lifted buttons, waiting rewards, fireworks and blur.</summary>
public sealed partial class WindowMgr
{
    /// <summary>
    /// EffectEnd serves both the life of a flash and the wait after a firework is stopped, so a
    /// change reaches both.
    /// </summary>
    const float BlurTime = .4f, EffectEnd = 2f; // seconds

    /// <summary>A flash over the windows that clears up after itself.</summary>
    /// <param name="place">In the world.</param>
    public void ShowEffect(string template, Vector3 place)
    {
        // Without a canvas or the template nothing is shown, and the caller isn't told.
        if (GetCameraCmp()?.canvas is not { } canvas || !canvas.Exists()) return;
        if (App.Resources.Template(template)?.Create(canvas.Node) is not { } effect) return;
        effect.Position = place;
        // The node goes after 2 seconds, even if its template would play longer.
        effect.Destroy(EffectEnd);
    }

    public void AddBtnTipsCmp(TipsGCBtnType btnType)
    {
        if (btnType == TipsGCBtnType.none) return;
        // Each call adds a component, even for a type that is lifted already; ClearBtnTipsCmp
        // removes them together.
        var tips = world.New<GCBtnTipsComponent>();
        (tips.btntype, tips.isup) = (btnType, true);
        world.Apply();
    }

    public bool IsBtnTipsCmp(TipsGCBtnType btnType)
    {
        foreach (var (_, tips) in world.Filter<GCBtnTipsComponent>())
            if (tips.btntype == btnType) return true;
        return false;
    }

    /// <summary>Lets the lifted buttons back down. While a booster is shown, its canvas stays.</summary>
    public void ClearBtnTipsCmp()
    {
        // Asked before anything is lowered: with a booster present, Lower takes off only the click
        // entries and leaves the canvases.
        var keepsCanvas = world.Any<GCBtnBoosterComponent>();
        // Lower needs the references inside the components, so it runs before they are removed.
        foreach (var (_, tips) in world.Filter<GCBtnTipsComponent>()) Lower(tips, keepsCanvas);
        world.RemoveAll<GCBtnTipsComponent>();
    }

    public void AddBtnBoosterCmp(int boosterIndex, bool isShow, bool showTopPanel)
    {
        var boosters = world.Filter<GCBtnBoosterComponent>();
        CDebug.Log($"Btn Booster: AddBtnBoosterCmp booster_index={boosterIndex} entirty count={boosters.Count}, isshow={isShow}"); // sic
        // A booster that is there already is not replaced. It keeps its index and turns to hiding,
        // with .1 in place of .35 for tmcountmove and its count back at 0; the arguments of this
        // call then reach only the log.
        if (boosters.First is { } there)
        {
            (there.isshow, there.tmcountmove, there.curtmmove) = (false, .1f, 0f);
            return;
        }
        var booster = world.One<GCBtnBoosterComponent>();
        (booster.isshow, booster.is_move_top_panel, booster.booster_index, booster.tmcountmove) =
            (isShow, showTopPanel, boosterIndex, .35f);
    }

    public void ClearBtnBoosterCmp()
    {
        // Here the canvas goes too, as no booster remains that would need it.
        foreach (var (_, booster) in world.Filter<GCBtnBoosterComponent>()) Lower(booster, keepsCanvas: false);
        world.RemoveAll<GCBtnBoosterComponent>();
    }

    /// <summary>Whether a lesson ends by a tap on the button itself.</summary>
    public static bool IsBtnDefaultClickGameTips(TipsGCBtnType tipsBtn) => tipsBtn is TipsGCBtnType.combo_1 or TipsGCBtnType.combo_2;

    /// <summary>A reward for the next reward window; the caller fills in what it holds.</summary>
    public Dictionary<PlayerItemType, int> CreateSlotRewardTask(RewardWndType type) => NewTask<SlotRewardComponent>(type);

    public Dictionary<PlayerItemType, int> CreateDailyQuestRewardTask(RewardWndType type) => NewTask<DailyQuestRewardComponent>(type);

    public bool IsSlotReward() => world.Any<SlotRewardComponent>();

    public bool IsDailyQuestReward() => world.Any<DailyQuestRewardComponent>();

    /// <summary>
    /// Null when no task waits. Several can wait, since each creation adds one; this reads the
    /// first, while clearing removes them all.
    /// </summary>
    public Dictionary<PlayerItemType, int>? GetSlotRewardTask() => world.Filter<SlotRewardComponent>().First?.reward_dic;

    public Dictionary<PlayerItemType, int>? GetDailyQuestRewardTask() => world.Filter<DailyQuestRewardComponent>().First?.reward_dic;

    /// <summary>
    /// Answers slot also when there is no task, so only IsSlotReward tells the two cases apart.
    /// </summary>
    public RewardWndType GetSlotRewardType() => world.Filter<SlotRewardComponent>().First?.type ?? RewardWndType.slot;

    public RewardWndType GetDailyQuestRewardType() => world.Filter<DailyQuestRewardComponent>().First?.type ?? RewardWndType.daily_quest;

    public void ClearSlotRewardTask() => world.RemoveAll<SlotRewardComponent>();

    public void ClearDailtQuestRewardTask() => world.RemoveAll<DailyQuestRewardComponent>(); // sic

    /// <summary>Marks an item as unlimited for now, which its counters show.</summary>
    public void SetUIInfinity(PlayerItemType itemType)
    {
        world.New<UIDataInfinityComponent>().itemtype = itemType;
        world.Apply();
    }

    public void ClearUIInfinity() => world.RemoveAll<UIDataInfinityComponent>();

    public void StartFirework() => world.One<FireworkComponent>();

    /// <summary>Starts no more rockets; those in the air burn out.</summary>
    public void StopFirework()
    {
        if (world.Filter<FireworkComponent>().First is not { } firework) return;
        // With its particles gone there is nothing to burn out, so the component is dropped at
        // once.
        if (!firework.ps.Exists())
        {
            world.RemoveAll<FireworkComponent>();
            return;
        }
        // The component stays for now, marked is_destroy with a tmwait of 2 seconds, because
        // rockets may still be in the air.
        firework.ps.Stop();
        firework.ps.Get<Animator>()?.Stop();
        (firework.is_destroy, firework.tmwait) = (true, EffectEnd);
    }

    public void ShowBlur3dCam() => Blur(show: true);

    public void HideBlur3dCam() => Blur(show: false);

    void Blur(bool show)
    {
        // Starts from the blur reached so far, so a change of direction midway doesn't jump:
        // hiding at .6 runs from .6 to 0, still over the full .4 seconds.
        var blur = world.One<BlurCamera3dComponent>();
        (blur.from, blur.to, blur.isshow) = (blur.curblurval, show ? 1f : 0f, show);
        (blur.tmshow, blur.curtmshow, blur.active) = (BlurTime, 0f, true);
    }

    Dictionary<PlayerItemType, int> NewTask<T>(RewardWndType type) where T : RewardTaskComponent, new()
    {
        var task = world.New<T>();
        task.type = type;
        world.Apply();
        // This is the task's own dictionary, not a copy: what the caller adds later belongs to the
        // task, which is empty until then.
        return task.reward_dic;
    }

    /// <summary>
    /// Undoes what was put on a button; either part may be missing or destroyed by now. Boosters
    /// are passed in as well.
    /// </summary>
    static void Lower(GCBtnTipsComponent tips, bool keepsCanvas)
    {
        if (!keepsCanvas && tips.canvasP.Exists()) tips.canvasP.Node.Remove(tips.canvasP);
        // Takes off just the stored entry, so other click handlers on that trigger stay.
        if (tips.triggerP.Exists() && tips.trigger_entry is { } entry) tips.triggerP.Off(PointerKind.Click, entry);
    }
}
