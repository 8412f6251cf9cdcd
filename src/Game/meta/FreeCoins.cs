/// <summary>Free coins from time to time, and twice as many for a video.</summary>
public sealed class FreeCoins : BaseWindow
{
    const int Wishes = 10;

    readonly RewardedVideo video = new();
    Node AdsBtn => field ??= Part("Buttons/ButtonAds");
    bool isTaken;

    public override void Init(bool fistTime)
    {
        Part<Label>("Text").Key = $"ui_freecoins_text_{dataMgr.GetPlayerWinLevel() % Wishes}"; // another one at nearly every visit
        Part<Label>("TextCountCoins").Text = LocalizationUtility.GetFormatNumber(GetFreeCoins());
        OfferVideo();
    }

    void OfferVideo() => AdsBtn.Active = video.IsReady || video.IsAsked;

    /// <summary>Otherwise two fingers could ask for the video and close the window that waits for it.</summary>
    public override bool BeforeCloseCheck() => !video.IsAsked;

    public int GetFreeCoins() => dataMgr.GetFreeCoinsReward();

    public int GetFreeCoinsAds() => 2 * GetFreeCoins();

    public void OnGetClick()
    {
        if (!video.IsAsked) Take(1, "Gift", "FreeCoins");
    }

    public void OnAdsClick()
    {
        if (!isTaken) video.Ask("Free_Coins_");
    }

    protected override void OnUpdate()
    {
        OfferVideo();
        switch (video.Take())
        {
            case RewardedVideo.End.rewarded: Take(2, "AD_Reward", "AD_Reward_FreeCoins"); break;
            case RewardedVideo.End.failed: SetPreviousWnd<RewardedVideoError>().SetLocKey("rew_video_error1"); break;
        }
    }

    void Take(int times, string source, string detail)
    {
        if (isTaken) return; // two taps still bring one gift
        isTaken = true;
        var coins = dataMgr.TakeFreeCoins(times);
        if (wndMgr.GetWindowObj<MainPanel>() is { HasBody: true } panel) panel.InitBtnFreeCoins();
        if (wndMgr.GetPrewWndId(wndId) == 0) wndMgr.CreateCoinsToMainPanel(coins);
        var level = dataMgr.GetLevelInfo();
        analyticMgr.D2DCoinsGet(level.loc_level_index + 1, level.level_table_id, level.level_num, 0, dataMgr.GetXbt(),
            source, detail, "", coins, dataMgr.GetPlayerItemCount(PlayerItemType.coins));
        wndMgr.CloseWindow(wndId);
    }
}
