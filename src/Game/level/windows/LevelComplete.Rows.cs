// The rewards, one after the other, and the coins that are counted.
public sealed partial class LevelComplete
{
    const float PanelSpring = .35f, SingleRowDrop = -56f, BesideBet = -170f;
    /// <summary>
    /// 2.3 + .15 - .03 = 2.42 seconds: the count begins just before the rows have fully faded in.
    /// </summary>
    const float CountSeconds = 1.05f, CountBegin = AnimTm + TmView - .03f;

    sealed class ItemInfo
    {
        public required Node main_tr;
        public required Group cg;
        public required Label text;
    }

    /// <summary>
    /// Filled by AddItem in InitRows, which must run before anything sets a count or lands a coin:
    /// looking up a type without a row throws.
    /// </summary>
    readonly Dictionary<PlayerItemType, ItemInfo> itemDic = [];
    Node SalonRewards => field ??= Part("Center/Reward/Salon");
    Node TableTitle => field ??= Part("Center/Reward/Solitaire/TextContent");
    /// <summary>
    /// coinsVal is the number on show, totalCoins the one to reach, and coinsDeltaVal what each
    /// frame adds.
    /// </summary>
    int coinsDeltaVal, coinsVal, totalCoins;
    float coinsWaitTime;
    bool coinsStarted, coinsStartedSound;

    /// <summary>
    /// Runs before InitCount, while totalCoins is still 0. The coin row therefore takes its number
    /// from gameCoins and is left out of the check that hides empty rows, which would hide it here.
    /// </summary>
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
        SetItemCount(PlayerItemType.coins, gameCoins);
        foreach (var type in itemDic.Keys)
        {
            if (type != PlayerItemType.coins)
            {
                EnableItem(type, CountOf(type) > 0);
                SetItemCount(type, CountOf(type));
            }
            FadeIn(itemDic[type].cg);
        }

        var salon = crescent > 0 || cups > 0 || wands > 0 || sword > 0 || pentacles > 0;
        SalonRewards.Active = TableTitle.Active = salon;
        // alone, the first row stands in the middle of the room for both
        if (!salon) Part("Center/Reward/Solitaire").LocalPosition += new Vector3(0f, SingleRowDrop, 0f);
        if (bet > 1) OpenBet(Part("Center/Reward/Solitaire"));
        Part<Label>("Center/Title/TextTitle").Key = realStarCount switch { <= 1 => "t_congrat1", 2 => "t_congrat2", _ => "t_congrat3" };
        foreach (var path in (ReadOnlySpan<string>)["Center/Title", "Center/Reward/Title", "Center/Reward/Solitaire/TextContent", "Center/Reward/Salon/TextContent",
            "Center/Reward/Solitaire/Bet", "Center/Reward/Solitaire/Back", "Center/Reward/Salon/Back", "Center/Reward/Chest", "Center/Panel"])
            FadeIn(Part(path).GetOrAdd<Group>());
        foreach (var path in (ReadOnlySpan<string>)["Center/Panel", "Center/Title"])
            tweenMgr.Scale(Part(path), new(.9f, .9f, 1f), Vector3.One, PanelSpring, checkObj: true).SetEase(Easing.Ease.EaseOutBack).SetDelay(AnimTm);
    }

    /// <summary>
    /// The group is added where the row has none, since FadeIn needs one.
    /// </summary>
    void AddItem(string path, PlayerItemType type)
    {
        var row = Part("Center/Reward/" + path);
        itemDic[type] = new() { main_tr = row, cg = row.GetOrAdd<Group>(), text = row.Part<Label>("Text") };
    }

    void EnableItem(PlayerItemType type, bool enable) => itemDic[type].main_tr.Active = enable;

    /// <summary>
    /// A star count also goes to dataMgr, so each step of CountUp reports the new number there as
    /// well as showing it.
    /// </summary>
    void SetItemCount(PlayerItemType type, int count)
    {
        itemDic[type].text.Text = LocalizationUtility.GetFormatNumber(count);
        if (type == PlayerItemType.star) dataMgr.SetStarAfterReward(count);
    }

    /// <summary>
    /// Hides the group at once, then brings it back between 2.3 and 2.45 seconds.
    /// </summary>
    void FadeIn(Group cg)
    {
        cg.Alpha = 0f;
        tweenMgr.CGAlpha(cg, 0f, 1f, TmView, checkObj: true).SetDelay(AnimTm);
    }

    /// <summary>
    /// Reads the fields as they are now, so the answer changes once RunDoubling has doubled star
    /// and totalCoins. Types without a field give 0.
    /// </summary>
    int CountOf(PlayerItemType type) => type switch
    {
        PlayerItemType.coins => totalCoins,
        PlayerItemType.star => star,
        PlayerItemType.chips => chips,
        PlayerItemType.crescent => crescent,
        PlayerItemType.cups => cups,
        PlayerItemType.wands => wands,
        PlayerItemType.sword => sword,
        PlayerItemType.pentacles => pentacles,
        _ => 0,
    };

    /// <summary>
    /// With 100 from the game and 50 as reward, the label starts at 100 and runs to 150. The total
    /// must be set first, because StartCount shows the bet's share of it.
    /// </summary>
    void InitCount()
    {
        totalCoins = gameCoins + rewardCoins;
        StartCount(gameCoins, rewardCoins, CountBegin);
    }

    /// <param name="pace">The coins that take the usual time to count.</param>
    void StartCount(int from, int pace, float wait)
    {
        // Turns the time into a step per frame: at .02 seconds a frame there are 52 frames, so 520
        // coins go up by 10. Both lower limits of 1 matter: the first prevents a division by zero
        // after a very long frame, the second keeps a small sum moving. The step is rounded down,
        // so 100 coins go one by one and take 100 frames.
        var frames = Math.Max((int)(CountSeconds / App.Clock.SmoothDelta), 1);
        (coinsVal, coinsDeltaVal) = (from, Math.Max(pace / frames, 1));
        (coinsWaitTime, coinsStarted, coinsStartedSound) = (wait, true, false);
        SetItemCount(PlayerItemType.coins, coinsVal);
        CountBet();
    }

    /// <summary>
    /// Moves the title aside by 170 to make room for the bet.
    /// </summary>
    static void OpenBet(Node solitaire)
    {
        solitaire.Part("Bet").Active = true;
        solitaire.Part("TextContent").LocalPosition += new Vector3(BesideBet, 0f, 0f);
    }

    /// <summary>Shows how many of the coins are due to the bet.</summary>
    void CountBet()
    {
        if (bet <= 1) return;
        var row = Part("Center/Reward/Solitaire/Bet/Grid");
        row.Part<Label>("Text").Text = $"×{bet}";
        // The part beyond a single bet: 150 coins at a bet of 3 show +100. The division drops the
        // remainder, so 100 coins show +67.
        row.Part<Label>("Added").Text = "+" + LocalizationUtility.GetFormatNumber(totalCoins - totalCoins / bet);
    }

    void RunCount()
    {
        // The wait runs down inside the condition, and only while a count is on.
        if (!coinsStarted || (coinsWaitTime -= App.Clock.Delta) > 0f) return;
        if (!coinsStartedSound)
        {
            coinsStartedSound = true;
            soundMgr.SendWwiseEvent(WwiseName.money_from_chest_center_start);
            // Must precede the first step below, since ThrowCoins measures what is left to count.
            if (totalCoins > coinsVal) ThrowCoins();
        }
        // Stops exactly at the total, which the equality test below relies on: 145 plus 10 becomes
        // 150, not 155.
        coinsVal = Math.Min(coinsVal + coinsDeltaVal, totalCoins);
        SetItemCount(PlayerItemType.coins, coinsVal);
        if (coinsVal == totalCoins) StopCount();
    }

    /// <summary>
    /// Leaves coinsVal where it is and coins in the air flying. RunDoubling uses it to cut a count
    /// short before starting the next.
    /// </summary>
    void StopCount()
    {
        coinsStarted = false;
        soundMgr.SendWwiseEvent(WwiseName.money_from_chest_center_stop);
    }
}
