// Cards for watching a video, when the stock is empty.
public sealed partial class GameConsole
{
    const float ErrorDelay = 0.5f; // real seconds

    bool is_ads_extra_3_start, is_ads_extra_2_start; // a video is on its way
    int ads_error_show;
    float start_error_time;

    public void OnBoosterAds3Click() => StartAdvert(ref is_ads_extra_3_start, "rew_video_game_plus_3_");

    public void OnBoosterAds2Click() => StartAdvert(ref is_ads_extra_2_start, "rew_video_game_plus_2_");

    bool IsAdvertStarted => is_ads_extra_3_start || is_ads_extra_2_start;

    void StartAdvert(ref bool started, string placement)
    {
        if (IsAdvertStarted || fieldinfo is not { } field || field.IsGameComplete() || field.IsCardFallExists()) return;
        started = true;
        wndMgr.CreateWindow<LockScreen>(WndType.lockscreen);
        adsMgr.LoadRewardedVideo();
        adsMgr.ShowRewardedVideo($"{placement}{GlobalUtilites.AppVersion}_{dataMgr.GetPlayerTestGroup()}");
    }

    void ClearAdverts()
    {
        is_ads_extra_3_start = is_ads_extra_2_start = false;
        ads_error_show = 0;
    }

    void RunAdverts()
    {
        if (IsAdvertStarted && adsMgr.IsAdsReultExists()) TakeAdvert();
        if (ads_error_show == 0 || App.Clock.Real - start_error_time < ErrorDelay) return;
        ads_error_show = 0;
        wndMgr.CreateWindow<RewardedVideoError>(WndType.window).SetLocKey("rew_video_error1");
    }

    void TakeAdvert()
    {
        if (adsMgr.IsAdsReultLoadFailed(out _) || adsMgr.IsAdsReultShowFailed(out _) || !adsMgr.IsAdsResultDissmis(out var is_reward))
            (ads_error_show, start_error_time) = (1, App.Clock.Real);
        else if (is_reward)
        {
            Field.AddExtraCards(is_ads_extra_2_start ? 2 : 3);
            Field.AddUserAdsExtraCount();
            soundMgr.SendWwiseEvent(WwiseName.plus_five_get);
        }
        is_ads_extra_3_start = is_ads_extra_2_start = false;
        wndMgr.CloseWindow<LockScreen>();
        adsMgr.ClearAdsResult();
    }
}
