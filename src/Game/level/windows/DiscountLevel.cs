/// <summary>Offers cheaper levels for a while, for a video. Either way the briefing follows.</summary>
public sealed class DiscountLevel : BaseWindow
{
    const float StrikeRoom = 36f; // canvas units, for both ends of the line

    readonly RewardedVideo video = new();

    public override void Init(bool fistTime)
    {
        if (!fistTime) return;
        dataMgr.SetFirstDiscountSession();
        var minutes = Outside.ServerValue(PVServerPropertyType.level_discount_time_) / 60;
        Part<Label>("Body/backImage/DiscrText").Text = LocalizationUtility.GetFormatKey("discount", minutes);
        Part<Label>("Body/backImage/Sale/SaleText").Text = $"-{LevelEntrance.DiscountPercent}%";
        var before = Part<Label>("Body/backImage/Before/Price");
        before.Text = LocalizationUtility.GetFormatNumber(dataMgr.GetLevelCost(false));
        var strike = Part("Body/backImage/Before/Price/Strike").MakeRect();
        strike.SizeDelta = strike.SizeDelta with { X = before.TextSize.X + StrikeRoom };
        Part<Label>("Body/backImage/After/Price").Text = LocalizationUtility.GetFormatNumber(dataMgr.GetLevelCost(true));
    }

    public override bool BeforeCloseCheck() => !video.IsAsked;

    protected override void OnUpdate()
    {
        if (video.Take() != RewardedVideo.End.rewarded) return;
        dataMgr.SetDiscountActive();
        dataMgr.SetTimeToDiscount();
        dataMgr.SaveData();
        CloseWindow();
    }

    public bool IsRewardedAdsReady() => video.IsReady;

    public void OnAds()
    {
        if (actType != WndActType.show || wndMgr.GetWndComponent(wndId) is not { acttype: WndActType.show }) return;
        if (IsRewardedAdsReady()) video.Ask("level_discount_rewarded_");
        else Hint.Show(LocalizationUtility.Get("rew_video_error1")); // a button that does nothing looks broken
    }

    /// <summary>However the player leaves the offer, he wanted to play.</summary>
    protected override void OnClose()
    {
        wndMgr.CreateWindow<Briefing>(WndType.window);
        base.OnClose();
    }
}
