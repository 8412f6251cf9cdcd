namespace Korva.Utilites;

/// <summary>
/// Where the game asks for adverts: videos that the player watches for a reward, and those between levels. Requests are written down here and carried
/// out by <see cref="AdsProcessing"/>. A video that was asked for ends in exactly one result, which its caller reads and clears.
/// </summary>
public sealed partial class AdsMgr(EcsWorld world) : BaseMgr(world)
{
    readonly EcsFilter<ShowVideoComponent> showVideo = world.Filter<ShowVideoComponent>();
    readonly EcsFilter<AdsResultComplete> result = world.Filter<AdsResultComplete>();

    bool isAwaited;

    public IAdsSdk Sdk { get; set; } = new TestAds();

    public void InitAds()
    {
        if (!world.Any<AdsInitComponent>()) CreateCmp<AdsInitComponent>();
    }

    /// <summary>A new request that waits to be carried out.</summary>
    public T CreateCmp<T>() where T : class, new()
    {
        var request = world.New<T>(out var entity);
        world.Add<WaitAdsComponent>(entity);
        world.Apply();
        return request;
    }

    public bool IsRewardedVideoReady() => Sdk.IsReady(AdsSettings.Rewarded);

    public void LoadRewardedVideo() => Load<RewardedVideoComponent>(AdsSettings.Rewarded);

    public void ShowRewardedVideo(string placement)
    {
        if (!showVideo.IsEmpty) return;
        ClearAdsResult();
        isAwaited = true;
        if (!dataMgr.IsRewardedVideoEnable())
        {
            Result().failed_load = true; // the caller must not wait for ever
            return;
        }
        var show = world.New<ShowVideoComponent>();
        (show.placement, show.start_time) = (placement, App.Clock.Real);
        world.Apply();
    }

    public bool IsAdsReultExists() => !result.IsEmpty; // sic, as those below

    public bool IsAdsReultLoadFailed(out int codeError)
    {
        var failed = result.First is { failed_load: true };
        codeError = failed ? result[0].error_code : 0;
        return failed;
    }

    public bool IsAdsReultShowFailed(out int codeError)
    {
        var failed = result.First is { failed_show: true };
        codeError = failed ? result[0].error_code : 0;
        return failed;
    }

    public bool IsAdsResultDissmis(out bool isReward)
    {
        isReward = result.First is { is_dismissed: true, is_reward: true };
        return result.First is { is_dismissed: true };
    }

    public void ClearAdsResult()
    {
        isAwaited = false;
        world.RemoveAll<AdsResultComplete>();
    }

    /// <summary>A window has asked for a video, the video has ended, and the window hasn't read the result yet. Nobody waits for the result of a video that was only fetched ahead.</summary>
    internal bool IsResultUnread => isAwaited && IsAdsReultExists();

    /// <summary>How the last video ended, as far as it is known.</summary>
    internal AdsResultComplete Result()
    {
        var result = world.One<AdsResultComplete>();
        result.tm_complete = App.Clock.Real;
        return result;
    }

    /// <summary>One advert of a kind is fetched ahead; what the service has dropped meanwhile is fetched again.</summary>
    void Load<T>(string unit) where T : class, new()
    {
        var (all, loaded) = (world.Filter<T>(), world.Filter<T, CompleteAdsComponent>());
        if (all.Count > loaded.Count || (!loaded.IsEmpty && Sdk.IsReady(unit))) return;
        world.RemoveAll<T>();
        CreateCmp<T>();
    }
}
