// Cards for watching a video, when the stock is empty.
public sealed partial class GameConsole
{
    RewardedVideo video = new();
    int videoCards;

    public void OnBoosterAds3Click() => StartAdvert(3, "rew_video_game_plus_3_");

    public void OnBoosterAds2Click() => StartAdvert(2, "rew_video_game_plus_2_");

    void StartAdvert(int cards, string placement)
    {
        if (!IsLevelOn) return;
        if (video.Ask(placement)) videoCards = cards;
    }

    // A video that was asked for in the last level is of no use in this one.
    void ClearAdverts() => video = new();

    void RunAdverts()
    {
        switch (video.Take())
        {
            case RewardedVideo.End.rewarded:
                Field.AddExtraCards(videoCards);
                Field.AddUserAdsExtraCount();
                soundMgr.SendWwiseEvent(WwiseName.plus_five_get);
                break;
            case RewardedVideo.End.failed:
                wndMgr.CreateWindow<RewardedVideoError>(WndType.window).SetLocKey("rew_video_error1");
                break;
        }
    }
}
