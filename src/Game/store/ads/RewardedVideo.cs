/// <summary>A video that a window has asked for. It holds the screen while it lasts, and tells once how it ended.</summary>
public sealed class RewardedVideo(EcsWorld world)
{
    public enum End { none, failed, unrewarded, rewarded }

    readonly AdsMgr adsMgr = WorldModelLocator.InitModelInstance<AdsMgr>(world);
    readonly WindowMgr wndMgr = WorldModelLocator.InitModelInstance<WindowMgr>(world);
    bool isAsked;

    public bool IsReady => adsMgr.IsRewardedVideoReady();

    /// <param name="placement">What it is for, such as "Free_Coins_".</param>
    public void Ask(string placement)
    {
        if (isAsked) return;
        isAsked = true;
        wndMgr.CreateWindow<LockScreen>(WndType.lockscreen);
        adsMgr.LoadRewardedVideo();
        adsMgr.ShowRewardedVideo($"{placement}{GlobalUtilites.AppVersion}_{PVServerManager.Instance.TestGroup}");
    }

    /// <summary>To be asked every frame; another window's video is none of its business.</summary>
    public End Take()
    {
        if (!isAsked || !adsMgr.IsAdsReultExists()) return End.none;
        var seen = adsMgr.IsAdsResultDissmis(out var is_reward) && !adsMgr.IsAdsReultLoadFailed(out _) && !adsMgr.IsAdsReultShowFailed(out _);
        isAsked = false;
        wndMgr.CloseWindow<LockScreen>();
        adsMgr.ClearAdsResult();
        return !seen ? End.failed : is_reward ? End.rewarded : End.unrewarded;
    }
}
