/*
 * Reads and writes the counters, flags and times in the player's records that pace adverts, the
 * welcome offer and the rating request, and compares them with constants and server values. The
 * advert questions answer for one rule apiece, so a caller has to combine them. The shop pause and
 * the offer are stored as the moment at which they end. TakeStoreRewardAds saves by itself; the
 * other setters only change the records and leave SaveData to their caller.
 */
using static Korva.Utilites.Outside;

namespace Korva.Utilites;

// What paces the interruptions: adverts, the welcome offer and the request for a rating.
partial class DataMgr
{
    const int WinsBeforeRating = 11;

    public PlayerAdsInfo GetPlayerAdsInfo() => records.Single<PlayerAdsInfo>();
    public void AddAdsCoinsCount() => GetPlayerAdsInfo().ads_coins_count++;
    public void ResetAdsCoinsCount() => GetPlayerAdsInfo().ads_coins_count = 0;
    public int GetAdsCoinsCount() => GetPlayerAdsInfo().ads_coins_count;

    /// <summary>
    /// The cooldown is read when the pause begins, so a new server value changes the next pause,
    /// not a running one.
    /// </summary>
    public void SetAdsCoinsTime() => GetPlayerAdsInfo().ads_coins_time = Now + ServerValue(PVServerPropertyType.shop_rewarded_cooldown_) * Minute;
    public int GetAdsCoinsTime() => Left(GetPlayerAdsInfo().ads_coins_time);

    /// <summary>Pays for a video that was watched in the shop. After some of them the next has to wait.</summary>
    /// <returns>The coins that it gave.</returns>
    public int TakeStoreRewardAds()
    {
        var coins = GetStoreRewardAds();
        AddPlayerItem(PlayerItemType.coins, coins);
        AddAdsCoinsCount();
        // With a limit of 3, two videos leave the count at 1 and 2; the third starts the pause and
        // sets the count back to 0.
        if (GetAdsCoinsCount() >= GetConstVal(ConstType.storeRewVideoTimes))
        {
            SetAdsCoinsTime();
            ResetAdsCoinsCount();
        }
        SaveData();
        return coins;
    }

    public bool IsInterstitialAdsEnable() => GetConstVal(ConstType.interEnable) == 1;
    public bool IsRewardedVideoEnable() => GetConstVal(ConstType.storeRewVideoEnable) == 1;
    public bool IsBannerAdsEnable() => false;
    public int GetInterstitialAdsTime() => ServerValue(PVServerPropertyType.inter_timeout_);

    /// <summary>Empty on a computer.</summary>
    public string GetAdvertisingId() => OtherPlatform.Own?.AdvertisingId ?? "";

    public int GetInterstitialCount() => GetPlayerGeneralInfo().inter_count;

    /// <summary>
    /// Adds to the count until the limit is reached, then starts again from the argument: with a
    /// limit of 3, calls with 1 give 1, 2, 3, 1.
    /// </summary>
    public void SetInterstitialCount(int count)
    {
        var player = GetPlayerGeneralInfo();
        player.inter_count = player.inter_count < ServerValue(PVServerPropertyType.noads_pcs_show_) ? player.inter_count + count : count;
    }

    public bool GetNoAdsOfferFirstTimeSession() => GetPlayerGeneralInfo().no_ads_offer_first_time_session;
    public void SetNoAdsOfferFirstTimeSession(bool shown) => GetPlayerGeneralInfo().no_ads_offer_first_time_session = shown;
    public void SetNoAdsBuy() => GetPlayerGeneralInfo().offer_no_ads = true;
    public bool GetNoAdsBuy() => GetPlayerGeneralInfo().offer_no_ads;

    public bool IsInterstitialAdsLevelExit() => interstitialLevelExit > GetConstVal(ConstType.interWatchLevelExitDelay);
    public void ResetIterstitialLevelExit() => interstitialLevelExit = 0;

    /// <summary>A purchase brings some time without adverts, and without the offer to remove them.</summary>
    public bool IsIterstitialAdsDisableByPurchase()
    {
        // Seconds that have passed since the last purchase, despite the name. Negative without
        // purchases, or when the clock was set back; neither holds adverts off.
        var passed = GetLastPurchaseSeconsLeft();
        if (passed < 0 || passed > GetConstVal(ConstType.interAfterPayDelay)) return false;

        // Asking has an effect: each positive answer also marks the offer to remove adverts as
        // shown.
        SetNoAdsOfferFirstTimeSession(true);
        return true;
    }

    public bool IsInterstitialAdsDisableByStart()
    {
        var passed = Now - GetApplicationFistStartTime();
        return passed >= 0 && passed <= GetConstVal(ConstType.interNoPayDelay);
    }

    /// <summary>The stored time is the moment at which the welcome offer ends.</summary>
    public void StartOffer()
    {
        GetPlayerGeneralInfo().is_offer_enabled = true;
        // BookOrder compares this moment with the one noted in the order, so that a late payment
        // for an earlier run doesn't end the present offer.
        GetPlayerGeneralInfo().offer_start_time = Now + GetConstVal(ConstType.offer1LifeTime);
    }

    public int GetLeftOfferTime() => Left(GetPlayerGeneralInfo().offer_start_time);
    public void BuyOffer() => GetPlayerGeneralInfo().offer_buy_time = Now;
    public void StopOffer() => GetPlayerGeneralInfo().is_offer_enabled = false;
    public bool IsOfferEnabled() => GetPlayerGeneralInfo().is_offer_enabled;
    public void SetOfferShow() => GetPlayerGeneralInfo().is_offer_show = true;
    public bool IsOfferShow() => GetPlayerGeneralInfo().is_offer_show;

    public bool IsRateUsShow()
    {
        var player = GetPlayerGeneralInfo();
        // True from the 12th win on, and only until the first showing is counted, whether or not
        // the player voted.
        return IsGameStarted() && !player.rateusvote && player.rateusshowcount <= 0 && GetPlayerWin() > WinsBeforeRating;
    }

    public bool IsRateUsVote() => GetPlayerGeneralInfo().rateusvote;

    public void SetRateUsVote() => GetPlayerGeneralInfo().rateusvote = true;

    public void SetRateUsShow()
    {
        GetPlayerGeneralInfo().rateusshowcount++;
        GetPlayerGeneralInfo().rateusdayshow = Today;
    }
}
