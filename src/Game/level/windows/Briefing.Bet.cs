// The bet: entry and winnings, once, twice or four times.
public sealed partial class Briefing
{
    const float RewardFade = .15f;

    static readonly int[] xbtValArr = [1, 2, 4];

    /// <summary>
    /// Shares its index with xbtValArr: a reward is visible when its place is not above xbtIndex.
    /// </summary>
    readonly Image[] rewards = new Image[3];
    int xbtIndex;

    /// <summary>The bet as the level takes it: 1, 2 or 4.</summary>
    public int GetPlayXbtLevel() => xbtIndex >= 0 && xbtIndex < xbtValArr.Length ? xbtValArr[xbtIndex] : 1;

    /// <summary>
    /// Asks about the next step up, not the bet now chosen: from index 0 the level for the double
    /// bet, otherwise the one for the fourfold.
    /// </summary>
    public bool IsEnabledXBet(out int unlockLevel)
    {
        unlockLevel = xbtIndex == 0 ? LevelEntrance.BetX2Level : LevelEntrance.BetX4Level;
        return Level >= unlockLevel;
    }

    void FindBet()
    {
        for (var i = 0; i < rewards.Length; i++) rewards[i] = Part<Image>($"Body/Rew{i + 1}");
        // Init runs at every showing, so during the lesson the stored bet must not replace the one
        // TeachBet has set.
        if (!isXbtTutor) TakeLastBet();
        // At index 1 the first two rewards are opaque and the third is transparent.
        for (var i = 0; i < rewards.Length; i++) rewards[i].Alpha = i <= xbtIndex ? 1f : 0f;
    }

    // Lowered when it has become too expensive; the player can still raise it again.
    void TakeLastBet()
    {
        // A stored value that is not in the array gives -1, which becomes the single bet.
        xbtIndex = Math.Max(Array.IndexOf(xbtValArr, dataMgr.GetXbt()), 0);
        while (xbtIndex > 0 && LevelEntrance.GetPrice(xbtValArr[xbtIndex]) > dataMgr.GetPlayerItemCount(PlayerItemType.coins)) xbtIndex--;
    }

    void ShowBet()
    {
        Part<Label>("Body/TextX").Text = string.Format(LocalizationUtility.Get("winings"), "").Trim();
        ShowPrice();
        var last = xbtIndex == xbtValArr.Length - 1;
        Part("Body/ButtonPlus").Active = !last;
        // While the next bet is locked, both plus buttons are active, so that a tap still reaches
        // OnPlus and can name the level.
        Part("Body/ButtonPlusDisable").Active = last || !IsEnabledXBet(out _);
        Part("Body/ButtonMinus").Active = xbtIndex > 0;
        Part("Body/ButtonMinusDisable").Active = xbtIndex == 0;
    }

    public void OnPlus()
    {
        if (xbtIndex >= xbtValArr.Length - 1) return;
        if (IsEnabledXBet(out var unlockLevel)) ChooseBet(xbtIndex + 1);
        else bubbles.Show(Part("Body/ButtonPlus/Bubble").GetOrAdd<Group>(), string.Format(LocalizationUtility.Get("bet.locked"), unlockLevel));
    }

    public void OnMinus()
    {
        if (xbtIndex > 0) ChooseBet(xbtIndex - 1);
    }

    void ChooseBet(int index)
    {
        ChangeBet(index);
        KeepBet();
    }

    void KeepBet() => dataMgr.SetXbt(GetPlayXbtLevel());

    void ChangeBet(int index)
    {
        // For a step between neighbours the higher index is the reward that changes: from 0 to 1
        // it is the second, from 2 to 1 the third.
        var changed = rewards[Math.Max(index, xbtIndex)];
        tweenMgr.UIAlpha(changed, changed.Alpha, index > xbtIndex ? 1f : 0f, RewardFade, checkObj: true);
        if (index > xbtIndex) tweenMgr.Scale(changed.Node, new(.85f, .85f, 1f), Vector3.One, 2f * RewardFade, checkObj: true).SetEase(Easing.Ease.EaseOutBack);
        // Only now, because the lines above compare with the old index; ShowBet below needs the
        // new one.
        xbtIndex = index;
        ShowBet();
    }

    // A game that ends in the middle of the lesson leaves it for the next time.
    protected override void OnClose()
    {
        if (isXbtTutor)
        {
            // TeachBet starts a lesson only at one of two levels, so the other branch is the
            // fourfold bet.
            if (Level == LevelEntrance.BetX2Level) dataMgr.SetXbetX2TutorState(true);
            else dataMgr.SetXbetX4TutorState(true);
            dataMgr.SaveData();
        }
        base.OnClose();
    }

    /// <summary>Each higher bet is taught once, with a free entry.</summary>
    void TeachBet()
    {
        if (isXbtTutor) return;
        var (x2, x4) = (Level == LevelEntrance.BetX2Level && !dataMgr.IsShowXbetTutorX2(), Level == LevelEntrance.BetX4Level && !dataMgr.IsShowXbetTutorX4());
        if (!x2 && !x4) return;

        isXbtTutor = true;
        // One step below the bet being taught, so that a single plus leads to it: index 0 for x2,
        // index 1 for x4.
        var before = x2 ? 0 : 1;
        if (xbtIndex != before) ChangeBet(before); // shown, not chosen
        if (CustomTipsData.GetTipsData(LessonId.Bet) is not { } lesson) return;
        lesson.custom_body_message = LocalizationUtility.Get("bet.tutor.1.desc").Replace("{0}", x2 ? "2" : "4");
        var tips = wndMgr.CreateWindow<CustomTips>(WndType.tips, "Tips");
        tips.SetTipsData(lesson);
        tips.OnCompleteAction = () => CostText.Node.Active = CoinsGo.Active = FreeGo.Active = false;
    }
}
