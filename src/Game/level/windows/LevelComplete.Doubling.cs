/*
 * Doubles the won rewards after a rewarded video. ShowButtons calls OfferDoubling, a click asks
 * for the video, and RunDoubling polls for its end in each update. It then adds the won amounts to
 * the player's items and lets the rows count on, the coins through StartCount and the others
 * through CountUp. rewardX2 keeps this from happening twice.
 */
using System.Collections;

// Twice the reward for a video.
public sealed partial class LevelComplete
{
    const float DoubleWait = .5f, DoubleStep = .15f;

    static readonly PlayerItemType[] doubled =
        [PlayerItemType.coins, PlayerItemType.crescent, PlayerItemType.cups, PlayerItemType.wands, PlayerItemType.sword, PlayerItemType.pentacles, PlayerItemType.star];

    readonly RewardedVideo video = new();
    Node BtnX2AdsRewards => field ??= Part("Center/ButtonsGroup/ButtonX2Rewards");
    bool rewardX2;

    void OfferDoubling() => BtnX2AdsRewards.Active =
        video.IsReady && dataMgr.GetPlayerWin() >= Outside.ServerValue(PVServerPropertyType.x2_ads_level_rewards_);

    void HideDoubling() => BtnX2AdsRewards.Active = false;

    public void OnX2Clicked()
    {
        if (!rewardX2 && !isBtnEndGameClicked && video.IsReady) video.Ask("Level_x2_reward_");
    }

    void RunDoubling()
    {
        if (video.Take() != RewardedVideo.End.rewarded || rewardX2) return;
        rewardX2 = true;
        HideDoubling();
        // all that was won, however far the counter has come
        if (coinsStarted) StopCount();
        // Has to come before star and totalCoins are doubled below, because CountOf reads those
        // fields: 40 coins won must add 40, not 80.
        foreach (var type in doubled)
        {
            var count = CountOf(type);
            if (count <= 0) continue;
            dataMgr.AddPlayerItem(type, count);
            if (type != PlayerItemType.coins) App.Routines.Start(Node, CountUp(type, count));
        }
        dataMgr.AddContestScore(star);
        dataMgr.SendContestScore();
        star *= 2; // all of them fly to the map's counter
        dataMgr.SaveData();
        if (totalCoins <= 0) return;
        var from = totalCoins;
        totalCoins *= 2;
        // From 100 to 200 the pace is 100, the part still to be counted.
        StartCount(from, totalCoins, DoubleWait);
    }

    /// <summary>
    /// From 3 it shows 4, 5 and 6, one every .15 seconds.
    /// </summary>
    IEnumerator CountUp(PlayerItemType type, int from)
    {
        for (var count = from + 1; count <= 2 * from; count++)
        {
            yield return new Seconds(DoubleStep);
            SetItemCount(type, count);
        }
    }
}
