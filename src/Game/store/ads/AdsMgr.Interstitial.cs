namespace Korva.Utilites;

// Adverts between levels, with pauses between them. Players who have paid to remove them see none.
partial class AdsMgr
{
    readonly EcsFilter<ShowInterstitialComponent> showInterstitial = world.Filter<ShowInterstitialComponent>();
    int localTimeAdInterstitial; // when the last pause began, in seconds of the local wall clock

    static int Now => GlobalUtilites.ToUnix(App.Clock.Now);

    /// <summary>The game may show adverts that the player hasn't asked for.</summary>
    public bool IsInterstitialOn => PVServerManager.Instance.GetPropertyValue<int>(PVServerPropertyType.interstitial_on_off_) != 0;

    public void LoadInterstitial()
    {
        if (dataMgr.IsInterstitialAdsEnable()) Load<InterstitialComponent>(AdsSettings.Interstitial);
    }

    /// <summary>Shows one if it is due.</summary>
    /// <returns>Whether it was asked for.</returns>
    public bool TryShowInterstitial(string placement)
    {
        var server = PVServerManager.Instance;
        if (ServiceHosts.Game is null || !IsInterstitialOn) return false;
        if (dataMgr.GetPlayerWinLevel() < server.GetPropertyValue<int>(PVServerPropertyType.inter_lvl_)
            || dataMgr.GetNoAdsBuy() || dataMgr.IsIterstitialAdsDisableByPurchase()) return false;
        if (Now - localTimeAdInterstitial is var passed && passed >= 0 && passed < dataMgr.GetInterstitialAdsTime()) return false;

        var count = dataMgr.GetInterstitialCount();
        dataMgr.SetInterstitialCount(1);
        // the offer to remove adverts comes before the first one, and again after some of them; it waits for a dialogue on the map to end
        if (!dataMgr.GetNoAdsOfferFirstTimeSession() || count >= server.GetPropertyValue<int>(PVServerPropertyType.noads_pcs_show_))
            wndMgr.ShowWndIfNotExists<OfferNoAds>(WndType.window, out _);
        CDebug.Log($"INTER COUNT: {count}, OFFER BUY: {dataMgr.GetNoAdsBuy()}, LEVEL WIN: {dataMgr.GetPlayerWinLevel()}");
        dataMgr.SaveData();
        dataMgr.ResetIterstitialLevelExit();
        return ShowInterstitial(placement);
    }

    public bool ShowInterstitial(string placement)
    {
        if (dataMgr.GetNoAdsBuy() || !showInterstitial.IsEmpty) return false;
        world.New<ShowInterstitialComponent>().placement = placement;
        world.Apply();
        return true;
    }

    public void SetLocalTimeAdShowInterstitial() => localTimeAdInterstitial = Now;
}
