// Coins for a video. After some of them the card rests for a while.
public sealed partial class Store
{
    const int FramesBetweenTimes = 3;

    readonly RewardedVideo video = new();
    bool is_ads_timer;

    Node ads_btn => field ??= Part("Body/Scroll View/Viewport/Grid/RewVideo/Body/ButtonBuy");
    Node ads_btn_disable => field ??= Part("Body/Scroll View/Viewport/Grid/RewVideo/Body/ButtonBuyDisable");
    Node ads_timer_go => field ??= Part("Body/Scroll View/Viewport/Grid/RewVideo/Body/Timer");
    Label ads_timer_text => field ??= ads_timer_go.Part<Label>("Text");

    public override bool BeforeCloseCheck() => base.BeforeCloseCheck() && !video.IsAsked;

    void InitVideo()
    {
        Part("Body/Scroll View/Viewport/Grid/RewVideo/Body").Active = dataMgr.IsRewardedVideoEnable();
        Part<Label>("Body/Scroll View/Viewport/Grid/RewVideo/Body/Coins/text").Text = LocalizationUtility.GetFormatNumber(dataMgr.GetStoreRewardAds());
        ads_btn.Part<Button>("").OnlyOnClick(OnAdsVideo);
        ShowVideoState();
    }

    void ShowVideoState()
    {
        var time = dataMgr.GetAdsCoinsTime();
        is_ads_timer = time > 0;
        ads_btn.Active = !is_ads_timer;
        ads_btn_disable.Active = ads_timer_go.Active = is_ads_timer;
        ads_timer_text.Text = LocalizationUtility.GetTimeText(time);
    }

    public void OnAdsVideo() => video.Ask("rew_video_store_");

    void RunVideo()
    {
        switch (video.Take())
        {
            case RewardedVideo.End.rewarded: TakeVideoCoins(); break;
            case RewardedVideo.End.failed: SetPreviousWnd<RewardedVideoError>().SetLocKey("rew_video_error1"); break;
        }
        if (!is_ads_timer || App.Clock.Frame % FramesBetweenTimes != 0) return;
        if (dataMgr.GetAdsCoinsTime() is > 0 and var time) ads_timer_text.Text = LocalizationUtility.GetTimeText(time);
        else ShowVideoState();
    }

    void TakeVideoCoins()
    {
        var coins = dataMgr.TakeStoreRewardAds();
        ShowVideoState();
        wndMgr.CreateSlotRewardTask(RewardWndType.store_rewarded_video)[PlayerItemType.coins] = coins;
        SetPreviousWnd<Reward>();
        var level = Level;
        analyticMgr.D2DCoinsGet(level.loc_level_index + 1, level.level_table_id, level.level_num, 0, dataMgr.GetXbt(),
            "AD_Reward", "AD_Reward_Shop", "", coins, Coins);
    }
}
