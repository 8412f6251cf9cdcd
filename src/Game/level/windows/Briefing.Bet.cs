// The bet: entry and winnings, once, twice or four times.
public sealed partial class Briefing
{
    const int X2Level = 23, X4Level = 27;
    const int FirstSight = X2Level - 1; // for all the levels before, two grey buttons would only ask what they are
    const float RewardFade = .15f;

    static readonly int[] xbt_val_arr = [1, 2, 4];

    readonly Image[] rewards = new Image[3];
    int xbt_index;

    /// <summary>The bet as the level takes it: 1, 2 or 4.</summary>
    public int GetPlayXbtLevel() => xbt_index >= 0 && xbt_index < xbt_val_arr.Length ? xbt_val_arr[xbt_index] : 1;

    public bool IsEnabledXBet(out int unlock_level)
    {
        unlock_level = xbt_index == 0 ? X2Level : X4Level;
        return dataMgr.GetPlayerWinLevel() + 1 >= unlock_level;
    }

    void FindBet()
    {
        for (var i = 0; i < rewards.Length; i++) rewards[i] = Part<Image>($"Body/Rew{i + 1}");
        if (!is_xbt_tutor) TakeLastBet();
        for (var i = 0; i < rewards.Length; i++) rewards[i].Alpha = i <= xbt_index ? 1f : 0f;
    }

    // It may have become too dear; the player can still raise it again.
    void TakeLastBet()
    {
        xbt_index = Math.Max(Array.IndexOf(xbt_val_arr, dataMgr.GetXbt()), 0);
        while (xbt_index > 0 && LevelEntrance.GetPrice(xbt_val_arr[xbt_index]) > dataMgr.GetPlayerItemCount(PlayerItemType.coins)) xbt_index--;
    }

    void ShowBet()
    {
        Part<Label>("Body/TextX").Text = string.Format(LocalizationUtility.Get("winings"), "").Trim();
        ShowPrice();
        var last = xbt_index == xbt_val_arr.Length - 1;
        var isSeen = dataMgr.GetPlayerWinLevel() + 1 >= FirstSight;
        Part("Body/ButtonPlus").Active = isSeen && !last;
        Part("Body/ButtonPlusDisable").Active = isSeen && (last || !IsEnabledXBet(out _));
        Part("Body/ButtonMinus").Active = xbt_index > 0;
        Part("Body/ButtonMinusDisable").Active = isSeen && xbt_index == 0;
    }

    public void OnPlus()
    {
        if (xbt_index >= xbt_val_arr.Length - 1) return;
        if (IsEnabledXBet(out var unlock_level)) ChangeBet(xbt_index + 1);
        else bubbles.Show(Part("Body/ButtonPlus/Bubble").GetOrAdd<Group>(), string.Format(LocalizationUtility.Get("slot_end"), unlock_level));
    }

    public void OnMinus()
    {
        if (xbt_index > 0) ChangeBet(xbt_index - 1);
    }

    void ChangeBet(int index)
    {
        var changed = rewards[Math.Max(index, xbt_index)];
        tweenMgr.UIAlpha(changed, changed.Alpha, index > xbt_index ? 1f : 0f, RewardFade, checkobj: true);
        if (index > xbt_index) tweenMgr.Scale(changed.Node, new(.85f, .85f, 1f), Vector3.One, 2f * RewardFade, checkobj: true).SetEase(Easing.Ease.EaseOutBack);
        xbt_index = index;
        KeepBet();
        ShowBet();
    }

    // The bet of a lesson is for its own level: the player's stays what it was.
    void KeepBet()
    {
        if (!is_xbt_tutor) dataMgr.SetXbt(GetPlayXbtLevel());
    }

    // A game that ends in the middle of the lesson leaves it for the next time.
    protected override void OnClose()
    {
        if (is_xbt_tutor)
        {
            if (dataMgr.GetPlayerWinLevel() == WinsBeforeX2) dataMgr.SetXbetX2TutorState(true);
            else dataMgr.SetXbetX4TutorState(true);
            dataMgr.SaveData();
        }
        base.OnClose();
    }

    /// <summary>Each higher bet is taught once, with a free entry.</summary>
    void TeachBet()
    {
        if (is_xbt_tutor) return;
        var won = dataMgr.GetPlayerWinLevel();
        var (x2, x4) = (won == WinsBeforeX2 && !dataMgr.IsShowXbetTutorX2(), won == WinsBeforeX4 && !dataMgr.IsShowXbetTutorX4());
        if (!x2 && !x4) return;

        is_xbt_tutor = true;
        var before = x2 ? 0 : 1;
        if (xbt_index != before) ChangeBet(before);
        if (CustomTipsData.GetTipsData(LessonId.Bet) is not { } lesson) return;
        lesson.custom_body_message = LocalizationUtility.Get("bet.tutor.1.desc").Replace("{0}", x2 ? "2" : "4");
        var tips = wndMgr.CreateWindow<CustomTips>(WndType.tips, "Tips");
        tips.SetTipsData(lesson);
        tips.OnCompleteAction = () => cost_go.Active = coins_go.Active = free_go.Active = false;
    }
}
