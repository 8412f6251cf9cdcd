/// <summary>Asks for one to five stars and thanks with coins, once.</summary>
public sealed class RateUs : BaseWindow
{
    /// <summary>
    /// Star i begins its pulse .15 × i seconds into the wave. With five stars the last one starts
    /// at .6 and ends at 1.05.
    /// </summary>
    const float Pulse = .45f, NextStar = .15f, FirstWait = .25f, NextWait = .1f; // seconds
    /// <summary>
    /// Added to the normal size at the peak, so a star swells to 1.3 halfway through its pulse.
    /// </summary>
    const float Growth = .3f;
    const int BestRating = 5;

    sealed record StarInfo(Node tr_disable, Node tr_enable);

    readonly List<StarInfo> starArr = [];
    /// <summary>
    /// Counted from 0, and -1 until a star is tapped.
    /// </summary>
    int selectedIndex = -1;
    float wave;
    bool starMoved;

    public override void Init(bool fistTime)
    {
        if (!fistTime) return;
        // Saved on opening, so the question counts as shown even if the player leaves without an
        // answer.
        dataMgr.SetRateUsShow();
        dataMgr.SaveData();
        Part("ButtonRate").Active = false;
        foreach (var star in Part("Stars/Grid").Children)
        {
            // The index is a local of this pass, so each star's callback keeps its own number.
            var (index, lit) = (starArr.Count, star.Part("IconB"));
            lit.Active = false;
            star.Part<BaseButton>("Icon").SetCallback(() => OnStarClick(index));
            starArr.Add(new(star.Part("Icon"), lit));
        }
        // the coins are given only once
        Part("Reward").Active = !dataMgr.IsRateUsVote();
        Part<Label>("Reward/Coins/Text").Text = LocalizationUtility.GetFormatNumber(Reward);
        StartMove(FirstWait);
    }

    protected override void OnUpdate()
    {
        if (!starMoved) return;
        wave += App.Clock.Delta;
        var isBusy = false;
        for (var i = 0; i < starArr.Count; i++)
        {
            var time = wave - NextStar * i;
            // Also true before a star's turn, when its time is negative. This is how the wait
            // before a wave is kept.
            isBusy |= time < Pulse;
            // The clamp holds a star at normal size before and after its pulse, as the sine is
            // zero at both ends.
            var scale = 1f + Growth * MathF.Sin(MathF.PI * Math.Clamp(time / Pulse, 0f, 1f));
            starArr[i].tr_disable.LocalScale = starArr[i].tr_enable.LocalScale = new(scale, scale, 1f);
        }
        if (isBusy) return;
        // Until a star is chosen the wave repeats as an invitation; after a choice it runs once
        // more and stops.
        if (selectedIndex < 0) StartMove(NextWait);
        else starMoved = false;
    }

    public void OnRateClick()
    {
        // Needs a chosen star, and a window that may close, as the reward is followed by
        // CloseWindow.
        if (selectedIndex < 0 || !canClose) return;
        // The vote is recorded together with the coins and both are saved below, so a later rating
        // closes the window without paying again.
        if (!dataMgr.IsRateUsVote())
        {
            dataMgr.SetRateUsVote();
            dataMgr.AddPlayerItem(PlayerItemType.coins, Reward);
            wndMgr.ClearCoinsToMainPanel();
            wndMgr.CreateCoinsToMainPanel(Reward);
        }
        dataMgr.SaveData();
        // Only five stars, index 4, send the player on to the rating query.
        if (selectedIndex + 1 >= BestRating) WindowMgr.SendRateUsQuery();
        CloseWindow();
    }

    static int Reward => dataMgr.GetConstVal(ConstType.ruRewardCoins);

    void OnStarClick(int index)
    {
        selectedIndex = index;
        (Part("ButtonRateFake").Active, Part("ButtonRate").Active) = (false, true);
        StartMove(NextWait);
    }

    /// <summary>
    /// A negative start delays the wave: with .25 the first star stays still for a quarter of a
    /// second. It also lights the stars up to the chosen one, so index 2 lights three and -1 lights
    /// none.
    /// </summary>
    void StartMove(float wait)
    {
        (wave, starMoved) = (-wait, true);
        for (var i = 0; i < starArr.Count; i++) starArr[i].tr_enable.Active = i <= selectedIndex;
    }
}
