/*
 * Moves advert requests on by small steps, run after run. Markers say how far a request is:
 * RunLoad takes off WaitAdsComponent when it asks the service to load, the answers add
 * CompleteAdsComponent, and only then can a show request be taken up. TakeUp silences the game and
 * puts the advert into next, which RunNext opens some runs later; once the advert has gone,
 * silence counts the runs until RunSound brings the sound back. Nothing is loaded or shown before
 * the service has reported its start.
 */
namespace Korva.Utilites;

/// <summary>Hands the requests of <see cref="AdsMgr"/> to the advert service, one advert at a time, and writes down what becomes of them.</summary>
public sealed partial class AdsProcessing(EcsWorld world) : IEcsSystem
{
    const int StartFrames = 2, ShowFrames = 4, SoundFrames = 4; // runs that pass before the service starts, an advert opens, the sound comes back
    const float Patience = 15f; // real seconds

    readonly EcsWorld world = world;
    readonly EcsFilter<AdsInitComponent, WaitAdsComponent> waitInit = world.Filter<AdsInitComponent, WaitAdsComponent>();
    readonly EcsFilter<AdsInitComponent, CompleteAdsComponent> completeInit = world.Filter<AdsInitComponent, CompleteAdsComponent>();
    readonly EcsFilter<RewardedVideoComponent, WaitAdsComponent> waitVideo = world.Filter<RewardedVideoComponent, WaitAdsComponent>();
    readonly EcsFilter<RewardedVideoComponent, CompleteAdsComponent> completeVideo = world.Filter<RewardedVideoComponent, CompleteAdsComponent>();
    /// <summary>
    /// Leaves out requests marked complete: those have been taken up and must neither open twice
    /// nor run out of patience.
    /// </summary>
    readonly EcsFilter<ShowVideoComponent> showVideo = world.Filter<ShowVideoComponent>(EcsType<CompleteAdsComponent>.Id);
    readonly EcsFilter<InterstitialComponent, WaitAdsComponent> waitInterstitial = world.Filter<InterstitialComponent, WaitAdsComponent>();
    readonly EcsFilter<InterstitialComponent, CompleteAdsComponent> completeInterstitial = world.Filter<InterstitialComponent, CompleteAdsComponent>();
    readonly EcsFilter<ShowInterstitialComponent> showInterstitial = world.Filter<ShowInterstitialComponent>(EcsType<CompleteAdsComponent>.Id);

    (string Unit, string Placement, int Frames)? next; // the advert that is about to open
    int? silence; // runs since the advert has gone

    public void Initialize(EcsWorld world)
    {
        eventMgr.Once(EventMsgType.InitCompleteStore, () =>
        {
            CDebug.Log("init ads");
            adsMgr.InitAds();
            adsMgr.LoadRewardedVideo();
            adsMgr.LoadInterstitial();
        });
    }

    public void Run()
    {
        RunStart();
        RunNext();
        RunSound();
        // Stands before the check of completeInit, so a video's caller gets a failure even when
        // the service never starts.
        if (showVideo.First is { } video && App.Clock.Real - video.start_time > Patience) OnLoadFailed(AdsSettings.Rewarded, -1);
        if (completeInit.IsEmpty) return;
        RunLoad(waitVideo, AdsSettings.Rewarded);
        RunLoad(waitInterstitial, AdsSettings.Interstitial);
        RunShowVideo();
        RunShowInterstitial();
    }

    void RunStart()
    {
        // With StartFrames at 2, frame_wait reaches 1 and 2 in the first two runs and 3 in the
        // third, which starts the service.
        if (waitInit.IsEmpty || ++waitInit[0].First.frame_wait <= StartFrames) return;
        world.Remove<WaitAdsComponent>(waitInit.FirstEntity);
        adsMgr.Sdk.Initialize(AdsSettings.Key, dataMgr.IsGdprConfirm(), this);
    }

    void RunLoad<T>(EcsFilter<T, WaitAdsComponent> requests, string unit) where T : class
    {
        if (requests.IsEmpty) return;
        // Without its marker a request isn't loaded again in the next run; several of a kind share
        // one load.
        foreach (var (entity, _, _) in requests.Backwards) world.Remove<WaitAdsComponent>(entity);
        adsMgr.Sdk.Load(unit);
    }

    void RunShowVideo()
    {
        if (next is null && !completeVideo.IsEmpty && showVideo.First is { } show && adsMgr.IsRewardedVideoReady())
            TakeUp(showVideo, AdsSettings.Rewarded, show.placement);
    }

    void RunShowInterstitial()
    {
        if (next is not null || completeInterstitial.IsEmpty || showInterstitial.First is not { } show) return;
        // it may have loaded so late that the player is in the next level
        if (matchMgr.IsGameStarted() && matchMgr.GetExitGame() is null) world.RemoveAll<ShowInterstitialComponent>();
        else if (adsMgr.Sdk.IsReady(AdsSettings.Interstitial))
        {
            adsMgr.SetLocalTimeAdShowInterstitial();
            TakeUp(showInterstitial, AdsSettings.Interstitial, show.placement);
        }
    }

    void TakeUp<T>(EcsFilter<T> requests, string unit, string placement) where T : class
    {
        // The marker takes the request out of its filter here, yet AdsMgr still sees it and
        // refuses another until the service answers.
        foreach (var (entity, _) in requests.Backwards) world.Add<CompleteAdsComponent>(entity);
        next = (unit, placement, 0);
        wndMgr.CreateWindow<LockScreen>(WndType.lockscreen);
        Suspend();
    }

    void RunNext()
    {
        if (next is not var (unit, placement, frames)) return;
        // TakeUp comes after RunNext within a run, so counting begins in the following one: four
        // runs wait and the fifth opens the advert.
        if (++frames <= ShowFrames)
        {
            next = (unit, placement, frames);
            return;
        }
        next = null;
        adsMgr.Sdk.Show(unit, placement, muted: !dataMgr.IsSoundEnable());
        wndMgr.CloseWindow<LockScreen>();
        if (unit == AdsSettings.Rewarded) analyticMgr.AppsFlyerAdCounterRewarded();
        else analyticMgr.AppsFlyerAdCounterInterstitial();
    }

    void Suspend()
    {
        CDebug.Log("sound engine: suspend");
        soundMgr.WwiseSuspend();
        if (dataMgr.IsSoundEnable()) soundMgr.SetSoundEnable(false);
        if (dataMgr.IsMusicEnable()) soundMgr.SetMusicEnable(false);
        // Drops a wake-up that an earlier advert left pending, which would bring the sound back
        // during this one.
        silence = null;
    }

    void RunSound()
    {
        // From 0 the count goes up to 4 without effect, and the fifth run wakes the sound.
        if (silence is null || ++silence <= SoundFrames) return;
        silence = null;
        CDebug.Log("sound engine: wake up");
        soundMgr.WwiseWakeUp();
        if (dataMgr.IsSoundEnable()) soundMgr.SetSoundEnable(true);
        if (dataMgr.IsMusicEnable()) soundMgr.SetMusicEnable(true);
    }
}
