/// <summary>Shows what the player has just been given. It is his already; the window only presents it.</summary>
public sealed class Reward : BaseWindow
{
    const float Step = 290f; // canvas units from one item to the next
    const float FlyWait = .85f, FlySeconds = .8f, FadeSeconds = .15f;
    const int CollectionOpened = 17, CollectionClosed = 18; // steps of the new player's way

    struct MoveInfo
    {
        public Node tr;
        public Group cg;
        public float curtmwait, curtmmove;
        public Vector2 to;
    }

    /// <summary>To be set before it opens when it isn't about the slot machine's kind of reward.</summary>
    public RewardWndType reward_type;

    Dictionary<PlayerItemType, int> reward_dic = [];
    MoveInfo[] move_arr = [];
    DataMgr dataMgr = null!;
    AnalyticMgr analyticMgr = null!;
    bool is_moved;

    public override void Init(bool fistTime)
    {
        if (!fistTime) return;
        dataMgr = WorldModelLocator.InitModelInstance<DataMgr>(_world);
        analyticMgr = WorldModelLocator.InitModelInstance<AnalyticMgr>(_world);
        CDebug.Log($"REWARD TYPE: {reward_type}");
        TakeTask();
        ShowItems();
        soundMgr.SendWwiseEvent(reward_type == RewardWndType.slot ? WwiseName.jingle_slot_reward : WwiseName.reward_shining);
        if (reward_type == RewardWndType.tarot_piece && dataMgr.GetD2DTutorialId() < CollectionOpened) analyticMgr.Tutorial(CollectionOpened);
    }

    void TakeTask()
    {
        if (reward_type == RewardWndType.daily_quest)
        {
            reward_dic = wndMgr.GetDailyQuestRewardTask() ?? [];
            reward_type = wndMgr.GetDailyQuestRewardType();
            wndMgr.ClearDailtQuestRewardTask();
            return;
        }
        reward_dic = wndMgr.GetSlotRewardTask() ?? [];
        reward_type = wndMgr.GetSlotRewardType();
        wndMgr.ClearSlotRewardTask();
    }

    void ShowItems()
    {
        var (center_tr, original_go) = (Part("Center"), Part("Center/Item (1)"));
        original_go.Active = false;
        move_arr = new MoveInfo[reward_dic.Count];
        is_moved = reward_type == RewardWndType.daily_bonus_7;
        var k = 0;
        foreach (var (type, count) in reward_dic)
        {
            var item = original_go.Clone(center_tr);
            Vector2 place = new(Step * (k - (reward_dic.Count - 1) / 2f), 0f);
            item.Active = true;
            item.LocalPosition = new(place, 0f);
            item.Part<Image>("Icon").Picture = wndMgr.GetSpriteCompressCashe(WindowMgr.GetUIPlayerItem_154SpriteName(type));
            item.Part<Label>("Text").Text = count.ToString();
            move_arr[k++] = new() { tr = item, cg = item.GetOrAdd<Group>(), to = place };
            if (is_moved) item.GetOrAdd<Group>().Alpha = 0f;
            else tweenMgr.Scale(item, new(0f, 0f, 1f), Vector3.One, .35f, checkobj: true).SetEase(Easing.Ease.EaseOutBack).SetDelay(.1f * k);
        }
    }

    protected override void OnUpdate()
    {
        if (!is_moved) return;
        is_moved = false;
        for (var i = 0; i < move_arr.Length; i++) is_moved |= Fly(ref move_arr[i]);
    }

    /// <summary>From the middle into the row, in an arc that bulges outwards.</summary>
    /// <returns>true while it is on its way.</returns>
    static bool Fly(ref MoveInfo item)
    {
        item.curtmwait += App.Clock.Delta;
        if (item.curtmwait < FlyWait) return true;
        item.curtmmove += App.Clock.Delta;
        item.cg.Alpha = Math.Clamp(item.curtmmove / FadeSeconds, 0f, 1f);
        var e = Easing.EaseOutBack(item.curtmmove / FlySeconds);
        var arc = new Vector2(item.to.X > 0f ? 50f : -50f, 240f) * MathF.Sin(MathF.PI * e);
        var busy = item.curtmmove <= FlySeconds;
        item.tr.LocalPosition = new(busy ? item.to * e + arc : item.to, 0f);
        return busy;
    }

    protected override void OnClose()
    {
        soundMgr.SendWwiseEvent(WwiseName.tap_to_continue);
        if (reward_type == RewardWndType.tarot_piece && dataMgr.GetD2DTutorialId() < CollectionClosed) analyticMgr.Tutorial(CollectionClosed);
        base.OnClose();
    }
}
