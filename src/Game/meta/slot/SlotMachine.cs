/// <summary>
/// What the player has won since he came to the machine. It is booked already: the panel shows each prize and lets it fly to its counter, and the map
/// shows their sum when he comes back.
/// </summary>
public sealed partial class SlotMachine : BaseConsole
{
    const float CountSeconds = 1.5f, CountWait = .2f, TickSeconds = .06f, GrowSeconds = .25f;
    const float ShowerWait = .6f, ShowerEnd = 3f;

    sealed class ItemInfo(Node counter)
    {
        public readonly Node main_tr = counter;
        public readonly Label text = counter.Part<Label>("Text");
        public readonly Image img = counter.Part<Image>("Icon");
        public PlayerItemType type;
        public int reward_count;
    }

    ItemInfo[] items = [];
    int rewardNum; // counters in use
    ItemInfo? counted;
    int countFrom;
    float countTime, tick;

    // ---- life ----

    public override void Init(bool fistTime)
    {
        base.Init(fistTime);
        if (fistTime) items = [.. Part("TopLeft/Container/Grid").Children.Select(static counter => new ItemInfo(counter))];
    }

    protected override void OnUpdate()
    {
        base.OnUpdate();
        var delta = App.Clock.Delta;
        RunReward(delta);
        RunCount(delta);
    }

    public void SetCanClose(bool can) => canClose = can;

    public void OnSlotClose()
    {
        if (!canClose || !IsFree || wndMgr.GetWindowObj<SlotMachineGame>() is { IsVideoAsked: true }) return;
        CreateRewardTask();
        locMgr.StartNextLocation(dataMgr.GetPlayerLoc(), false);
    }

    public void OnOptions()
    {
        if (IsFree) wndMgr.CreateWindow<Options>(WndType.window);
    }

    /// <summary>The reels stand still, and no other tap has opened a window.</summary>
    static bool IsFree => !wndMgr.IsWndOpenOrAsked(WndType.window) && locMgr.GetCurrentLocObj<SlotLocation>()?.IsPlay() == false;

    public bool IsRewardExists() => Array.Exists(items, static item => item.reward_count > 0);

    /// <summary>The map shows all of it once more.</summary>
    public void CreateRewardTask()
    {
        if (!IsRewardExists()) return;
        var task = wndMgr.CreateSlotRewardTask(RewardWndType.slot);
        foreach (var item in items)
            if (item.reward_count > 0) task.TryAdd(item.type, item.reward_count);
    }

    // ---- prizes ----

    /// <param name="wait">Seconds in which something else is shown first.</param>
    public void OnReward(PlayerItemType kind, int amount, float wait)
    {
        var item = Array.Find(items, item => item.type == kind) ?? TakeCounter(kind);
        if (item is null) return;
        if (item.reward_count == 0) item.main_tr.LocalScale = new(0f, 0f, 1f);
        item.main_tr.Active = true;
        StartReward(item, amount, wait);
    }

    /// <summary>Gives the next free counter to a kind of prize that has none yet.</summary>
    ItemInfo? TakeCounter(PlayerItemType kind)
    {
        if (rewardNum == items.Length) return null;
        var item = items[rewardNum++];
        CDebug.Log($"get new number info={rewardNum}");
        item.type = kind;
        item.img.Picture = wndMgr.GetSpriteCompressCashe(GetUIPlayerItemSpriteName(kind));
        return item;
    }

    public static string GetUIPlayerItemSpriteName(PlayerItemType kind) =>
        kind == PlayerItemType.coins ? "Coins_M" : $"{WindowMgr.GetUIPlayerItem_154SpriteName(kind)}_Slot";

    /// <summary>A shower of coins for a prize in coins.</summary>
    public void StartRewardParticles(SlotRewardType reward)
    {
        if (reward switch
            {
                SlotRewardType.coins1 => "1",
                SlotRewardType.coins2 => "2",
                SlotRewardType.coins1_1 => "1_1",
                SlotRewardType.coins1_2 => "1_2",
                SlotRewardType.coins2_1 => "2_1",
                SlotRewardType.coins2_2 => "2_2",
                _ => null,
            } is not { } name) return;
        var shower = Part($"Center/ParticleCoins{name}");
        tweenMgr.Wait(ShowerWait, Node, () =>
        {
            shower.Active = true;
            soundMgr.SendWwiseEvent(WwiseName.slot_get_money);
        });
        tweenMgr.Wait(ShowerEnd, Node, () => shower.Active = false);
    }

    // ---- counters ----

    void StartCount(ItemInfo item, int amount)
    {
        EndCount();
        (counted, countFrom, countTime, tick) = (item, item.reward_count, -CountWait, 0f);
        item.reward_count += amount;
    }

    void RunCount(float delta)
    {
        if (counted is null) return;
        countTime += delta;
        if (countTime < 0f) return;
        if (countTime >= CountSeconds)
        {
            if (counted.type == PlayerItemType.coins) soundMgr.SendWwiseEvent(WwiseName.money_counter_last);
            EndCount();
            return;
        }
        tick -= delta;
        if (tick > 0f) return;
        tick = TickSeconds;
        counted.text.Text = LocalizationUtility.GetFormatNumber((int)float.Lerp(countFrom, counted.reward_count, countTime / CountSeconds));
        if (counted.type == PlayerItemType.coins) soundMgr.SendWwiseEvent(WwiseName.money_counter);
    }

    void EndCount()
    {
        counted?.text.Text = LocalizationUtility.GetFormatNumber(counted.reward_count);
        counted = null;
    }
}
