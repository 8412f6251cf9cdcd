// The rewards, one after the other, and the coins that are counted.
public sealed partial class LevelComplete
{
    const float PanelSpring = .35f, SingleRowDrop = -56f, BesideBet = -170f;
    const float CountSeconds = 1.05f, CountBegin = anim_tm + tm_view - .03f;
    const int StarsOfTheBest = 6; // about one win in six has as many

    sealed class ItemInfo
    {
        public required Node main_tr;
        public required Group cg;
        public required Label text;
    }

    readonly Dictionary<PlayerItemType, ItemInfo> item_dic = [];
    Node salon_resource_go => field ??= Part("Center/Reward/Salon");
    Node saleter_resource_title_go => field ??= Part("Center/Reward/Solitaire/TextContent");
    int coins_delta_val, coins_val, total_coins;
    float coins_wait_time;
    bool coins_started, coins_started_sound;

    void InitRows()
    {
        AddItem("Solitaire/Grid/Coins", PlayerItemType.coins);
        AddItem("Solitaire/Grid/Stars", PlayerItemType.star);
        AddItem("Solitaire/Grid/Chips", PlayerItemType.chips);
        AddItem("Salon/Grid/Crescent", PlayerItemType.crescent);
        AddItem("Salon/Grid/Perk1", PlayerItemType.pentacles);
        AddItem("Salon/Grid/Perk2", PlayerItemType.sword);
        AddItem("Salon/Grid/Perk3", PlayerItemType.cups);
        AddItem("Salon/Grid/Perk4", PlayerItemType.wands);
        SetItemCount(PlayerItemType.coins, game_coins);
        foreach (var type in item_dic.Keys)
        {
            if (type != PlayerItemType.coins)
            {
                EnableItem(type, CountOf(type) > 0);
                SetItemCount(type, CountOf(type));
            }
            FadeIn(item_dic[type].cg);
        }

        var salon = crescent > 0 || cups > 0 || wands > 0 || sword > 0 || pentacles > 0;
        salon_resource_go.Active = saleter_resource_title_go.Active = salon;
        // alone, the first row stands in the middle of the room for both
        if (!salon) Part("Center/Reward/Solitaire").LocalPosition += new Vector3(0f, SingleRowDrop, 0f);
        if (bet > 1) OpenBet(Part("Center/Reward/Solitaire"));
        Part<Label>("Center/Title/TextTitle").Key = real_star_count switch { <= 1 => "t_congrat1", 2 => "t_congrat2", < StarsOfTheBest => "t_congrat3", _ => "t_congrat4" };
        foreach (var path in (ReadOnlySpan<string>)["Center/Title", "Center/Reward/Title", "Center/Reward/Solitaire/TextContent", "Center/Reward/Salon/TextContent",
            "Center/Reward/Solitaire/Bet", "Center/Reward/Solitaire/Back", "Center/Reward/Salon/Back", "Center/Reward/Chest", "Center/Panel"])
            FadeIn(Part(path).GetOrAdd<Group>());
        foreach (var path in (ReadOnlySpan<string>)["Center/Panel", "Center/Title"])
            tweenMgr.Scale(Part(path), new(.9f, .9f, 1f), Vector3.One, PanelSpring, checkobj: true).SetEase(Easing.Ease.EaseOutBack).SetDelay(anim_tm);
    }

    void AddItem(string path, PlayerItemType type)
    {
        var row = Part("Center/Reward/" + path);
        item_dic[type] = new() { main_tr = row, cg = row.GetOrAdd<Group>(), text = row.Part<Label>("Text") };
    }

    void EnableItem(PlayerItemType type, bool enable) => item_dic[type].main_tr.Active = enable;

    void SetItemCount(PlayerItemType type, int count)
    {
        item_dic[type].text.Text = LocalizationUtility.GetFormatNumber(count);
        if (type == PlayerItemType.star) dataMgr.SetStarAfterReward(count);
    }

    void FadeIn(Group cg)
    {
        cg.Alpha = 0f;
        tweenMgr.CGAlpha(cg, 0f, 1f, tm_view, checkobj: true).SetDelay(anim_tm);
    }

    int CountOf(PlayerItemType type) => type switch
    {
        PlayerItemType.coins => total_coins,
        PlayerItemType.star => star,
        PlayerItemType.chips => chips,
        PlayerItemType.crescent => crescent,
        PlayerItemType.cups => cups,
        PlayerItemType.wands => wands,
        PlayerItemType.sword => sword,
        PlayerItemType.pentacles => pentacles,
        _ => 0,
    };

    void InitCount()
    {
        total_coins = game_coins + reward_coins;
        StartCount(game_coins, reward_coins, CountBegin);
    }

    /// <param name="pace">The coins that take the usual time to count.</param>
    void StartCount(int from, int pace, float wait)
    {
        var frames = Math.Max((int)(CountSeconds / App.Clock.SmoothDelta), 1);
        (coins_val, coins_delta_val) = (from, Math.Max(pace / frames, 1));
        (coins_wait_time, coins_started, coins_started_sound) = (wait, true, false);
        SetItemCount(PlayerItemType.coins, coins_val);
        CountBet();
    }

    static void OpenBet(Node solitaire)
    {
        solitaire.Part("Bet").Active = true;
        solitaire.Part("TextContent").LocalPosition += new Vector3(BesideBet, 0f, 0f);
    }

    /// <summary>Of all that came in, the coins that wouldn't have come without the bet.</summary>
    void CountBet()
    {
        if (bet <= 1) return;
        var row = Part("Center/Reward/Solitaire/Bet/Grid");
        row.Part<Label>("Text").Text = $"×{bet}";
        row.Part<Label>("Added").Text = "+" + LocalizationUtility.GetFormatNumber(total_coins - total_coins / bet);
    }

    void RunCount()
    {
        if (!coins_started || (coins_wait_time -= App.Clock.Delta) > 0f) return;
        if (!coins_started_sound)
        {
            coins_started_sound = true;
            soundMgr.SendWwiseEvent(WwiseName.money_from_chest_center_start);
            if (total_coins > coins_val) ThrowCoins();
        }
        coins_val = Math.Min(coins_val + coins_delta_val, total_coins);
        SetItemCount(PlayerItemType.coins, coins_val);
        if (coins_val == total_coins) StopCount();
    }

    void StopCount()
    {
        coins_started = false;
        soundMgr.SendWwiseEvent(WwiseName.money_from_chest_center_stop);
    }
}
