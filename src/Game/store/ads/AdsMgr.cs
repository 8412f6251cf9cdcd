namespace Korva.Utilites;

/// <summary>Videos that the player watches for a reward. Each one asked for ends in exactly one result, which its caller reads and clears.</summary>
public sealed class AdsMgr(EcsWorld world) : BaseMgr(world)
{
    readonly EcsFilter<ShowVideoComponent> _show_video = world.Filter<ShowVideoComponent>();
    readonly EcsFilter<AdsResultComplete> _result = world.Filter<AdsResultComplete>();

    /// <summary>No service delivers adverts yet.</summary>
    public bool IsRewardedVideoReady() => false;

    public void LoadRewardedVideo() { } // nothing to fetch from, see above; showing reports it

    public void ShowRewardedVideo(string placement)
    {
        if (!_show_video.IsEmpty) return;
        ClearAdsResult();
        var show = _world.New<ShowVideoComponent>();
        (show.placement, show.start_time) = (placement, App.Clock.Real);
        _world.Apply();
    }

    public bool IsAdsReultExists() => !_result.IsEmpty; // sic, as those below: given names

    public bool IsAdsReultLoadFailed(out int code_error)
    {
        var failed = _result.First is { failed_load: true };
        code_error = failed ? _result[0].error_code : 0;
        return failed;
    }

    public bool IsAdsReultShowFailed(out int code_error)
    {
        var failed = _result.First is { failed_show: true };
        code_error = failed ? _result[0].error_code : 0;
        return failed;
    }

    public bool IsAdsResultDissmis(out bool is_reward)
    {
        is_reward = _result.First is { is_dismissed: true, is_reward: true };
        return _result.First is { is_dismissed: true };
    }

    public void ClearAdsResult() => _world.RemoveAll<AdsResultComplete>();
}
