// Coins for a video. After some of them the card rests for a while.
public sealed partial class Store
{
    /// <summary>
    /// The time left is read and written only in every third frame while the card rests.
    /// </summary>
    const int FramesBetweenTimes = 3;

    readonly RewardedVideo video = new();
    /// <summary>
    /// Set only in ShowVideoState, together with the nodes it stands for; RunVideo leaves the timer
    /// alone while it is false.
    /// </summary>
    bool isAdsTimer;

    Node AdsBtn => field ??= Part("Body/Scroll View/Viewport/Grid/RewVideo/Body/ButtonBuy");
    Node AdsBtnDisable => field ??= Part("Body/Scroll View/Viewport/Grid/RewVideo/Body/ButtonBuyDisable");
    Node AdsTimerGo => field ??= Part("Body/Scroll View/Viewport/Grid/RewVideo/Body/Timer");
    Label AdsTimerText => field ??= AdsTimerGo.Part<Label>("Text");

    /// <summary>
    /// A video that is still asked for keeps the window open, so that RunVideo is there to take its
    /// end.
    /// </summary>
    public override bool BeforeCloseCheck() => base.BeforeCloseCheck() && !video.IsAsked;

    void InitVideo()
    {
        Part("Body/Scroll View/Viewport/Grid/RewVideo/Body").Active = dataMgr.IsRewardedVideoEnable();
        Part<Label>("Body/Scroll View/Viewport/Grid/RewVideo/Body/Coins/text").Text = LocalizationUtility.GetFormatNumber(dataMgr.GetStoreRewardAds());
        ShowVideoState();
    }

    /// <summary>
    /// The one place that switches the card: with time left the disabled button and the timer show,
    /// at 0 the live button.
    /// </summary>
    void ShowVideoState()
    {
        var time = dataMgr.GetAdsCoinsTime();
        isAdsTimer = time > 0;
        AdsBtn.Active = !isAdsTimer;
        AdsBtnDisable.Active = AdsTimerGo.Active = isAdsTimer;
        AdsTimerText.Text = LocalizationUtility.GetTimeLabel(time);
    }

    /// <summary>
    /// Only asks; the outcome is picked up by RunVideo in a later update.
    /// </summary>
    public void OnAdsVideo() => video.Ask("rew_video_store_");

    void RunVideo()
    {
        // Comes before the early return below, as a video can end only while no timer runs on the
        // card.
        switch (video.Take())
        {
            case RewardedVideo.End.rewarded: TakeVideoCoins(); break;
            case RewardedVideo.End.failed: SetPreviousWnd<RewardedVideoError>().SetLocKey("rew_video_error1"); break;
        }
        if (!isAdsTimer || App.Clock.Frame % FramesBetweenTimes != 0) return;
        // Once the time is up, ShowVideoState brings the button back and clears isAdsTimer, which
        // ends this countdown.
        if (dataMgr.GetAdsCoinsTime() is > 0 and var time) AdsTimerText.Text = LocalizationUtility.GetTimeLabel(time);
        else ShowVideoState();
    }

    void TakeVideoCoins()
    {
        // Taken before the card is refreshed and the balance reported; the same amount goes to the
        // reward window's task and to the report.
        var coins = dataMgr.TakeStoreRewardAds();
        ShowVideoState();
        wndMgr.CreateSlotRewardTask(RewardWndType.store_rewarded_video)[PlayerItemType.coins] = coins;
        SetPreviousWnd<Reward>();
        var level = Level;
        analyticMgr.D2DCoinsGet(level.loc_level_index + 1, level.level_table_id, level.level_num, 0, dataMgr.GetXbt(),
            "AD_Reward", "AD_Reward_Shop", "", coins, Coins);
    }
}
