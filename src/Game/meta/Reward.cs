/// <summary>Shows what the player has just got. It is in his records already.</summary>
public sealed class Reward : BaseWindow
{
    const int PaperShown = 17, PaperClosed = 18; // steps of a new player's way
    const float FlyWait = .85f, FlyTime = .8f, FadeTime = .15f; // seconds
    static readonly Vector2 Arc = new(50f, 240f); // canvas units, outwards and up

    sealed class MoveInfo : WaitMove
    {
        public required Node tr;
        public required Group cg;
        public Vector3 to;
    }

    readonly List<MoveInfo> move_arr = [];
    DataMgr dataMgr = null!;
    AnalyticMgr analyticMgr = null!;

    /// <summary>Which of the waiting rewards it takes: those of the daily quests, or all others.</summary>
    public RewardWndType reward_type;

    public override void Init(bool fistTime)
    {
        if (!fistTime) return;
        dataMgr = WorldModelLocator.Need<DataMgr>();
        analyticMgr = WorldModelLocator.Need<AnalyticMgr>();

        var row = RewardCell.Row(Part("Center/Item (1)"), TakeTask());
        if (reward_type == RewardWndType.daily_bonus_7) FlyIn(row);
        soundMgr.SendWwiseEvent(reward_type == RewardWndType.slot ? WwiseName.jingle_slot_reward : WwiseName.reward_shining);
        if (reward_type == RewardWndType.tarot_piece && dataMgr.GetD2DTutorialId() < PaperShown) analyticMgr.Tutorial(PaperShown);
    }

    /// <summary>The button.</summary>
    public void OnTake()
    {
        soundMgr.SendWwiseEvent(WwiseName.tap_to_continue);
        if (reward_type == RewardWndType.tarot_piece && dataMgr.GetD2DTutorialId() < PaperClosed) analyticMgr.Tutorial(PaperClosed);
        CloseWindow();
    }

    protected override void OnUpdate()
    {
        for (var i = move_arr.Count - 1; i >= 0; i--)
            if (Fly(move_arr[i])) move_arr.RemoveAt(i);
    }

    Dictionary<PlayerItemType, int> TakeTask()
    {
        Dictionary<PlayerItemType, int>? items;
        if (reward_type == RewardWndType.daily_quest)
        {
            (items, reward_type) = (wndMgr.GetDailyQuestRewardTask(), wndMgr.GetDailyQuestRewardType());
            wndMgr.ClearDailtQuestRewardTask();
        }
        else
        {
            (items, reward_type) = (wndMgr.GetSlotRewardTask(), wndMgr.GetSlotRewardType());
            wndMgr.ClearSlotRewardTask();
        }
        return items ?? [];
    }

    void FlyIn(List<Node> row)
    {
        foreach (var cell in row)
        {
            var group = cell.GetOrAdd<Group>();
            group.Alpha = 0f;
            move_arr.Add(new() { tr = cell, cg = group, to = cell.LocalPosition, tm_wait = FlyWait, tm_move = FlyTime });
        }
    }

    /// <returns>true when it is in its place.</returns>
    static bool Fly(MoveInfo item)
    {
        if (!item.Run(App.Clock.Delta)) return false;
        item.cg.Alpha = Math.Min(item.cur_tm_move / FadeTime, 1f);
        var bulge = MathF.Sin(MathF.PI * item.Share);
        item.tr.LocalPosition = item.IsOver ? item.to
            : item.to * Easing.EaseOutBack(item.Share) + new Vector3(item.to.X > 0f ? Arc.X : -Arc.X, Arc.Y, 0f) * bulge;
        return item.IsOver;
    }

    [Sample("Windows/Prefabs/Reward")]
    public static void Show(Node window) => ShowSample(window, new()
    {
        [PlayerItemType.coins] = 500, [PlayerItemType.wild] = 2, [PlayerItemType.extra] = 1, [PlayerItemType.undo] = 3,
    });

    [Sample("Windows/Prefabs/Reward", "one")]
    public static void ShowOne(Node window) => ShowSample(window, new() { [PlayerItemType.coins] = 12500 });

    static void ShowSample(Node window, Dictionary<PlayerItemType, int> items) => RewardCell.Row(window.Part("Center/Item (1)"), items);
}
