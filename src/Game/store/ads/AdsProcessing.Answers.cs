/*
 * Turns the service's calls into records that AdsProcessing and AdsMgr read: a loaded advert gets
 * its marker, and a video's end goes into the one AdsResultComplete. An advert that failed or was
 * closed is forgotten together with its show request, which lets the next one be asked for.
 */
namespace Korva.Utilites;

// What the service tells. The first result decides what a caller hears; the reward comes with the advert still on the screen.
partial class AdsProcessing : IAdsListener
{
    const int NoFill = 204; // the service gave no reason

    public void OnInitialized()
    {
        CDebug.Log("ads sdk initialized");
        foreach (var (entity, _) in world.Filter<AdsInitComponent>()) world.Add<CompleteAdsComponent>(entity);
        world.Apply();
    }

    public void OnLoaded(string unit)
    {
        CDebug.Log($"ADS: OnAdLoaded id=[{unit}]");
        if (unit == AdsSettings.Rewarded) Complete<RewardedVideoComponent>();
        else Complete<InterstitialComponent>();

        void Complete<T>() where T : class
        {
            foreach (var (entity, _) in world.Filter<T>()) world.Add<CompleteAdsComponent>(entity);
            world.Apply();
        }
    }

    public void OnLoadFailed(string unit, int? code)
    {
        // A failed interstitial leaves no result, as its caller learns only whether it was asked
        // for.
        if (unit == AdsSettings.Rewarded) Fail(code).failed_load = true;
        Forget(unit);
    }

    public void OnDisplayFailed(string unit, int? code)
    {
        if (unit == AdsSettings.Rewarded) Fail(code).failed_show = true;
        Forget(unit);
        silence = 0;
    }

    public void OnRewardReceived(string unit)
    {
        var result = adsMgr.Result();
        // Counts as dismissed while the advert is still open, so a reader gets the reward at once;
        // OnHidden leaves is_reward as it is.
        result.is_reward = result.is_dismissed = true;
    }

    public void OnHidden(string unit)
    {
        Forget(unit);
        if (unit == AdsSettings.Rewarded)
        {
            adsMgr.Result().is_dismissed = true;
            adsMgr.LoadRewardedVideo();
        }
        else adsMgr.LoadInterstitial();
        // A video restarts the pause between interstitials too.
        adsMgr.SetLocalTimeAdShowInterstitial();
        silence = 0;
    }

    AdsResultComplete Fail(int? code)
    {
        var result = adsMgr.Result();
        (result.is_reward, result.is_dismissed, result.failed_load, result.failed_show) = (false, false, false, false);
        // No code becomes 204, while the -1 of a timeout stays -1.
        result.error_code = code ?? NoFill;
        return result;
    }

    void Forget(string unit)
    {
        if (unit == AdsSettings.Rewarded)
        {
            world.RemoveAll<RewardedVideoComponent>();
            world.RemoveAll<ShowVideoComponent>();
        }
        else
        {
            world.RemoveAll<InterstitialComponent>();
            world.RemoveAll<ShowInterstitialComponent>();
        }
    }
}
