using System.Collections;

// Twice the reward for a video.
public sealed partial class LevelComplete
{
    const float DoubleWait = .5f, DoubleStep = .15f;

    static readonly PlayerItemType[] doubled =
        [PlayerItemType.coins, PlayerItemType.crescent, PlayerItemType.cups, PlayerItemType.wands, PlayerItemType.sword, PlayerItemType.pentacles, PlayerItemType.star];

    readonly RewardedVideo video = new();
    Node btn_x2_ads_rewards => field ??= Part("Center/ButtonsGroup/ButtonX2Rewards");
    bool reward_x2;

    void InitDoubling()
    {
        btn_x2_ads_rewards.Active = false;
    }

    void OfferDoubling() => btn_x2_ads_rewards.Active =
        video.IsReady && dataMgr.GetPlayerWin() >= Outside.ServerValue(PVServerPropertyType.x2_ads_level_rewards_);

    void EndDoubling() => btn_x2_ads_rewards.Active = false;

    public void OnX2Clicked()
    {
        if (!reward_x2 && !is_btn_end_game_clicked && video.IsReady) video.Ask("Level_x2_reward_");
    }

    void RunDoubling()
    {
        if (video.Take() != RewardedVideo.End.rewarded || reward_x2) return;
        reward_x2 = true;
        EndDoubling();
        // all that was won, however far the counter has come
        if (coins_started) StopCount();
        foreach (var type in doubled)
        {
            var count = CountOf(type);
            if (count <= 0) continue;
            dataMgr.AddPlayerItem(type, count);
            if (type != PlayerItemType.coins) App.Routines.Start(Node, CountUp(type, count));
        }
        star *= 2; // all of them fly to the map's counter
        dataMgr.SaveData();
        if (total_coins <= 0) return;
        var from = total_coins;
        total_coins *= 2;
        StartCount(from, total_coins, DoubleWait);
    }

    IEnumerator CountUp(PlayerItemType type, int from)
    {
        for (var count = from + 1; count <= 2 * from; count++)
        {
            yield return new Seconds(DoubleStep);
            SetItemCount(type, count);
        }
    }
}
