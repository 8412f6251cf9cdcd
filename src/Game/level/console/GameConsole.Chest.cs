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

        /// <summary>The number that is reached, and the one on its way there that is shown.</summary>
        public int value, show_value;
    }

    struct ChestInfoValueMove
    {
        public PlayerItemType type;
        public GameChestInfo info;
        public int delta_value; // of a frame
    }

    readonly Dictionary<PlayerItemType, GameChestInfo> game_chest_dic = [];
    readonly sPoolInfo<ChestInfoValueMove> value_move_pool = new();

    Animator chest_anim => field ??= Part<Animator>("Top/Container/Chest/Chest/Chest");
    Rectangle chest_bar => field ??= Part("Top/Container/Chest/Mask/Bar").MakeRect();
    bool play_chest;
    float tmchest, curtmchest;

    void FindChest()
    {
        AddPrize(PlayerItemType.coins, "Coin");
        AddPrize(PlayerItemType.star, "Star");
        AddPrize(PlayerItemType.chips, "Chips");
        AddPrize(PlayerItemType.pentacles, "Perk_1");
        AddPrize(PlayerItemType.sword, "Perk_2");
        AddPrize(PlayerItemType.cups, "Perk_3");
        AddPrize(PlayerItemType.wands, "Perk_4");
        game_chest_dic[PlayerItemType.coins].main_tr.Active = false; // the player's own counter shows them
    }

    void AddPrize(PlayerItemType type, string name)
    {
        var path = "Top/Container/Chest/Mask/Grid/Grid/" + name;
        game_chest_dic[type] = new() { main_tr = Part(path), icon_tr = Part(path + "/Icon"), text = Part<Label>(path + "/Text") };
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
        foreach (var type in game_chest_dic.Keys) SetChestItemCount(type, 0);
        Show(PlayerItemType.star, field.IsStarComboExists());
        Show(PlayerItemType.chips, field.IsChipsExists());
        foreach (var perk in (ReadOnlySpan<CardModifier>)[CardModifier.cups, CardModifier.wands, CardModifier.sword, CardModifier.pentacles])
            Show(PerkItem(perk), field.GetFieldModCount(perk) > 0);
        top_combo_pt.Node.Active = field.IsComboExists();

        var prizes = 0;
        foreach (var prize in game_chest_dic.Values)
            if (prize.main_tr.Active) prizes++;
        chest_bar.Size = new(BarWithoutPrizes + PrizeWidth * prizes, chest_bar.Height);
        chest_bar.Node.Active = prizes > 0;

        void Show(PlayerItemType type, bool show) => game_chest_dic[type].main_tr.Active = show;
    }

    /// <summary>The number is there at once, whatever was still running up to another.</summary>
    public void SetChestItemCount(PlayerItemType type, int count)
    {
        var prize = game_chest_dic[type];
        prize.value = count;
        ShowValue(prize, count);
        for (var i = value_move_pool.Count - 1; i >= 0; i--)
            if (value_move_pool.GetByRefItem(i).type == type) value_move_pool.RemoveItem(i);
    }

    public void ChangeGameCoinsUp(int addcount) => MoveChestValue(PlayerItemType.coins, addcount);

    public void ChangeGameCoinsDown(int addcount) => MoveChestValue(PlayerItemType.coins, -addcount);

    /// <summary>Lets a number run to its new value; one below what is shown is there at once, one below zero runs down to zero.</summary>
    public void MoveChestValue(PlayerItemType type, int value)
    {
        if (!game_chest_dic.TryGetValue(type, out var prize)) return;
        if (value > prize.show_value && prize.main_tr.Active)
            tweenMgr.Scale(prize.icon_tr, new(1.35f, 1.35f, 1f), Vector3.One, ValueSeconds, checkobj: true).SetEase(Easing.Ease.EaseOutBack);
        prize.value = value;
        var step = (value - prize.show_value) / FramesOf(ValueSeconds);
        if (step <= 0 && value >= 1) step = 1;
        if (step >= 0 && value < 0) step = -1;

        for (var i = 0; i < value_move_pool.Count; i++)
        {
            ref var move = ref value_move_pool.GetByRefItem(i);
            if (move.type != type) continue;
            move.delta_value = step;
            return;
        }
        value_move_pool.AddItem(new() { type = type, info = prize, delta_value = step });
    }

    void RunChestValues()
    {
        for (var i = value_move_pool.Count - 1; i >= 0; i--)
        {
            var (prize, step) = (value_move_pool.GetByRefItem(i).info, value_move_pool.GetByRefItem(i).delta_value);
            var next = prize.show_value + step;
            if (step == 0 || step > 0 && next > prize.value || step < 0 && next < prize.value) next = prize.value;
            if (next < 0) next = prize.value = 0;
            ShowValue(prize, next);
            if (next == prize.value) value_move_pool.RemoveItem(i);
        }
    }

    static void ShowValue(GameChestInfo prize, int value)
    {
        prize.show_value = value;
        prize.text.Text = LocalizationUtility.GetFormatNumber(value);
    }

    /// <summary>A coin has fallen in.</summary>
    public void ShowChestCoins() => tweenMgr.Scale(chest_tr, new(1.1f, 1.1f, 1f), Vector3.One, PulseSeconds, checkobj: true);

    public void PlayChestAnim(float tmmove) => (play_chest, tmchest, curtmchest) = (true, tmmove, 0f);

    void RunChest()
    {
        if (!play_chest) return;
        curtmchest += App.Clock.Delta;
        if (curtmchest < tmchest) return;
        play_chest = false;
        chest_anim.Play("ChestOpen");
    }

    public void EnableChest(bool enable) => top_chest_pt.Node.Active = enable;
}
