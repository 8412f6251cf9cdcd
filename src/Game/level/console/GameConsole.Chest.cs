// What the level has earned so far, beside its chest.
public sealed partial class GameConsole
{
    const float ValueSeconds = .35f, PulseSeconds = .1f;
    const float BarWithoutPrizes = 152f, PrizeWidth = 124f; // canvas units

    /// <summary>One kind of prize.</summary>
    public sealed class GameChestInfo
    {
        public required Node main_tr, icon_tr;
        public required Label text;

        /// <summary>The number to reach, and the one shown on the way there.</summary>
        public int value, show_value;
    }

    struct ChestInfoValueMove
    {
        public PlayerItemType type;
        public GameChestInfo info;
        public int delta_value; // of a frame
    }

    readonly Dictionary<PlayerItemType, GameChestInfo> gameChestDic = [];
    readonly sPoolInfo<ChestInfoValueMove> valueMovePool = new();

    Animator ChestAnim => field ??= Part<Animator>("Top/Container/Chest/Chest/Chest");
    Rectangle ChestBar => field ??= Part("Top/Container/Chest/Mask/Bar").MakeRect();
    bool playChest;
    float tmChest, curTmChest;

    void FindChest()
    {
        AddPrize(PlayerItemType.coins, "Coin");
        AddPrize(PlayerItemType.star, "Star");
        AddPrize(PlayerItemType.chips, "Chips");
        AddPrize(PlayerItemType.pentacles, "Perk_1");
        AddPrize(PlayerItemType.sword, "Perk_2");
        AddPrize(PlayerItemType.cups, "Perk_3");
        AddPrize(PlayerItemType.wands, "Perk_4");
        gameChestDic[PlayerItemType.coins].main_tr.Active = false; // the player's own counter shows them
    }

    void AddPrize(PlayerItemType type, string name)
    {
        var path = "Top/Container/Chest/Mask/Grid/Grid/" + name;
        gameChestDic[type] = new() { main_tr = Part(path), icon_tr = Part(path + "/Icon"), text = Part<Label>(path + "/Text") };
    }

    public static PlayerItemType PerkItem(CardModifier perk) => perk switch
    {
        CardModifier.cups => PlayerItemType.cups,
        CardModifier.wands => PlayerItemType.wands,
        CardModifier.sword => PlayerItemType.sword,
        CardModifier.pentacles => PlayerItemType.pentacles,
        _ => PlayerItemType.none,
    };

    /// <summary>Shows what this level can bring, with nothing in it.</summary>
    void SetGameChest()
    {
        var field = Field;
        foreach (var type in gameChestDic.Keys) SetChestItemCount(type, 0);
        Show(PlayerItemType.star, field.IsStarComboExists());
        Show(PlayerItemType.chips, field.IsChipsExists());
        foreach (var perk in (ReadOnlySpan<CardModifier>)[CardModifier.cups, CardModifier.wands, CardModifier.sword, CardModifier.pentacles])
            Show(PerkItem(perk), field.GetFieldModCount(perk) > 0);
        TopComboPt.Node.Active = field.IsComboExists();

        var prizes = 0;
        foreach (var prize in gameChestDic.Values)
            if (prize.main_tr.Active) prizes++;
        ChestBar.Size = new(BarWithoutPrizes + PrizeWidth * prizes, ChestBar.Height);
        ChestBar.Node.Active = prizes > 0;

        void Show(PlayerItemType type, bool show) => gameChestDic[type].main_tr.Active = show;
    }

    /// <summary>Shows the number at once, and ends any count that is still running.</summary>
    public void SetChestItemCount(PlayerItemType type, int count)
    {
        var prize = gameChestDic[type];
        prize.value = count;
        ShowValue(prize, count);
        for (var i = valueMovePool.Count - 1; i >= 0; i--)
            if (valueMovePool.GetByRefItem(i).type == type) valueMovePool.RemoveItem(i);
    }

    public void ChangeGameCoinsUp(int addCount) => MoveChestValue(PlayerItemType.coins, addCount);

    public void ChangeGameCoinsDown(int addCount) => MoveChestValue(PlayerItemType.coins, -addCount);

    /// <summary>Counts up to a new value. A smaller one is shown at once; only to zero, and for values below it, the number counts down.</summary>
    public void MoveChestValue(PlayerItemType type, int value)
    {
        if (!gameChestDic.TryGetValue(type, out var prize)) return;
        if (value > prize.show_value && prize.main_tr.Active)
            tweenMgr.Scale(prize.icon_tr, new(1.35f, 1.35f, 1f), Vector3.One, ValueSeconds, checkObj: true).SetEase(Easing.Ease.EaseOutBack);
        prize.value = value;
        var step = (value - prize.show_value) / FramesOf(ValueSeconds);
        if (step <= 0 && value >= 1) step = 1;
        if (step >= 0 && value < 0) step = -1;

        for (var i = 0; i < valueMovePool.Count; i++)
        {
            ref var move = ref valueMovePool.GetByRefItem(i);
            if (move.type != type) continue;
            move.delta_value = step;
            return;
        }
        valueMovePool.AddItem(new() { type = type, info = prize, delta_value = step });
    }

    void RunChestValues()
    {
        for (var i = valueMovePool.Count - 1; i >= 0; i--)
        {
            var (prize, step) = (valueMovePool.GetByRefItem(i).info, valueMovePool.GetByRefItem(i).delta_value);
            var next = prize.show_value + step;
            if (step == 0 || step > 0 && next > prize.value || step < 0 && next < prize.value) next = prize.value;
            if (next < 0) next = prize.value = 0;
            ShowValue(prize, next);
            if (next == prize.value) valueMovePool.RemoveItem(i);
        }
    }

    static void ShowValue(GameChestInfo prize, int value)
    {
        prize.show_value = value;
        prize.text.Text = LocalizationUtility.GetFormatNumber(value);
    }

    /// <summary>A coin has fallen in.</summary>
    public void ShowChestCoins() => tweenMgr.Scale(ChestTr, new(1.1f, 1.1f, 1f), Vector3.One, PulseSeconds, checkObj: true);

    public void PlayChestAnim(float tmMove) => (playChest, tmChest, curTmChest) = (true, tmMove, 0f);

    void RunChest()
    {
        if (!playChest) return;
        curTmChest += App.Clock.Delta;
        if (curTmChest < tmChest) return;
        playChest = false;
        ChestAnim.Play("ChestOpen");
    }

    public void EnableChest(bool enable) => TopChestPt.Node.Active = enable;
}
