/// <summary>A video that a window has asked for. It holds the screen while it lasts, and tells once how it ended.</summary>
public sealed class RewardedVideo
{
    public enum End { none, failed, unrewarded, rewarded }

    const float FailureDelay = .5f; // real seconds, until the lock screen has gone

    bool isAsked;
    double? failed;

    /// <summary>The player is on his way to it: what he will get for it must still be there.</summary>
    public bool IsAsked => isAsked;

    public bool IsReady => adsMgr.IsRewardedVideoReady();

    /// <param name="placement">What it is for, such as "Free_Coins_".</param>
    /// <returns>false while another one is on its way.</returns>
    public bool Ask(string placement)
    {
        if (isAsked || failed is not null) return false;
        isAsked = true;
        wndMgr.CreateWindow<LockScreen>(WndType.lockscreen);
        adsMgr.LoadRewardedVideo();
        adsMgr.ShowRewardedVideo($"{placement}{GlobalUtilites.AppVersion}_{PVServerManager.Instance.TestGroup}");
        return true;
    }

    /// <summary>To be asked every frame. Videos of other windows don't count.</summary>
    public End Take()
    {
        if (failed is { } time && App.Clock.Real - time >= FailureDelay)
        {
            failed = null;
            return End.failed;
        }
        if (!isAsked || !adsMgr.IsAdsReultExists()) return End.none;

        var seen = adsMgr.IsAdsResultDissmis(out var isReward) && !adsMgr.IsAdsReultLoadFailed(out _) && !adsMgr.IsAdsReultShowFailed(out _);
        isAsked = false;
        wndMgr.CloseWindow<LockScreen>();
        adsMgr.ClearAdsResult();
        if (seen) return isReward ? End.rewarded : End.unrewarded;
        failed = App.Clock.Real;
        return End.none;
    }
}
