/// <summary>Shows what the player has just been given. It is his already; the window only presents it.</summary>
public sealed class Reward : BaseWindow
{
    const float FlyWait = .85f, FlySeconds = .8f, FadeSeconds = .15f, SpringSeconds = .35f, SpringDelay = .1f;
    const int CollectionOpened = 17, CollectionClosed = 18; // steps of a new player, as reports number them

    sealed class MoveInfo : WaitMove
    {
        public required Node tr;
        public required Group cg;
        public Vector2 to;
    }

    /// <summary>
    /// ShowItems fills this for daily_bonus_7 alone and OnUpdate empties it as items land; for
    /// other rewards it stays empty and OnUpdate has nothing to do.
    /// </summary>
    readonly List<MoveInfo> moveArr = [];

    /// <summary>To be set before the window opens, unless it shows what the slot machine has given.</summary>
    public RewardWndType reward_type;

    Dictionary<PlayerItemType, int> rewardDic = [];

    public override void Init(bool fistTime)
    {
        // A later pass would take a task again and clone another row beside the first.
        if (!fistTime) return;
        CDebug.Log($"REWARD TYPE: {reward_type}");
        // Has to come first, since it replaces reward_type, on which the text, the animation and
        // the sounds depend.
        TakeTask();
        TellWhy();
        ShowItems();
        soundMgr.SendWwiseEvent(reward_type == RewardWndType.slot ? WwiseName.jingle_slot_reward : WwiseName.reward_shining);
        if (reward_type == RewardWndType.tarot_piece && dataMgr.GetD2DTutorialId() < CollectionOpened) analyticMgr.Tutorial(CollectionOpened);
    }

    /// <summary>A reward that the player hasn't asked for says what it is for.</summary>
    void TellWhy()
    {
        var key = reward_type switch { RewardWndType.location_complete => "ui_reward_place", RewardWndType.daily_quest => "ui_reward_quests", _ => "" };
        Part("Why").Active = key.Length > 0;
        if (key.Length > 0) Part<Label>("Why").Key = key;
        if (reward_type != RewardWndType.location_complete) return;
        Part<Label>("Ribbon/Text").Key = "ui_reward_place_title";
        Part("Fireworks").Active = true;
    }

    /// <summary>
    /// On entry reward_type only picks the source: daily_quest reads the quest task, any other
    /// value the slot task. The type shown then comes from that task and is read before the task is
    /// cleared. A null dictionary becomes an empty row.
    /// </summary>
    void TakeTask()
    {
        if (reward_type == RewardWndType.daily_quest)
        {
            rewardDic = wndMgr.GetDailyQuestRewardTask() ?? [];
            reward_type = wndMgr.GetDailyQuestRewardType();
            wndMgr.ClearDailtQuestRewardTask();
            return;
        }
        rewardDic = wndMgr.GetSlotRewardTask() ?? [];
        reward_type = wndMgr.GetSlotRewardType();
        wndMgr.ClearSlotRewardTask();
    }

    void ShowItems()
    {
        var delay = 0f;
        foreach (var item in RewardCell.Row(Part("Center/Item (1)"), rewardDic))
        {
            if (reward_type == RewardWndType.daily_bonus_7)
            {
                var group = item.GetOrAdd<Group>();
                group.Alpha = 0f;
                // Row has already placed the cell, so its X is the target: three items land at
                // -290, 0 and 290. Equal waits let them take off together.
                moveArr.Add(new() { tr = item, cg = group, to = new(item.LocalPosition.X, 0f), tm_wait = FlyWait, tm_move = FlySeconds });
                continue;
            }
            // The delay grows before it is used, so the items spring up after .1, .2, .3 seconds
            // and so on.
            tweenMgr.Scale(item, new(0f, 0f, 1f), Vector3.One, SpringSeconds, checkObj: true).SetEase(Easing.Ease.EaseOutBack).SetDelay(delay += SpringDelay);
        }
    }

    protected override void OnUpdate()
    {
        // Runs backwards because RemoveAt shifts only the items already visited.
        for (var i = moveArr.Count - 1; i >= 0; i--)
            if (Fly(moveArr[i])) moveArr.RemoveAt(i);
    }

    /// <summary>Moves an item from the middle into the row, in an outward arc.</summary>
    /// <returns>true when it is in its place.</returns>
    static bool Fly(MoveInfo item)
    {
        // Until Run returns true the item keeps the zero alpha from ShowItems.
        if (!item.Run(App.Clock.Delta)) return false;
        item.cg.Alpha = Math.Clamp(item.cur_tm_move / FadeSeconds, 0f, 1f);
        var e = Easing.EaseOutBack(item.Share);
        // The arc peaks at e = .5: an item bound for X 290 is then at (195, 240). EaseOutBack
        // passes 1 before it settles, which turns the sine negative and dips the item below the
        // row. A middle item, with X 0, swings left.
        var arc = new Vector2(item.to.X > 0f ? 50f : -50f, 240f) * MathF.Sin(MathF.PI * e);
        // The last step sets the exact target, free of rounding left in the arc.
        item.tr.LocalPosition = new(item.IsOver ? item.to : item.to * e + arc, 0f);
        return item.IsOver;
    }

    protected override void OnClose()
    {
        soundMgr.SendWwiseEvent(WwiseName.tap_to_continue);
        // Players already at step 18 or beyond don't report it again.
        if (reward_type == RewardWndType.tarot_piece && dataMgr.GetD2DTutorialId() < CollectionClosed) analyticMgr.Tutorial(CollectionClosed);
        base.OnClose();
    }

    [Sample("Windows/Prefabs/Reward")]
    public static void Show(Node window)
    {
        window.Part("Why").Active = true;
        RewardCell.Row(window.Part("Center/Item (1)"), new Dictionary<PlayerItemType, int>
        {
            [PlayerItemType.coins] = 500, [PlayerItemType.wild] = 2, [PlayerItemType.extra] = 1, [PlayerItemType.undo] = 3,
        });
    }
}
