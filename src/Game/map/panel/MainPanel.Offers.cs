// The four offers: each has its time, and its button is there only for so long.
public sealed partial class MainPanel
{
    const float PeriodSeconds = 1f;
    const int OffersInOneRow = 3;

    Arranger OffersGrid => field ??= Part<Arranger>("TopLeft/Container/Grid");
    Node[] Offers => field ??= [.. Enumerable.Range(1, 4).Select(n => Part($"TopLeft/Container/Grid/ButtonOffer{n}"))];
    Label[] OfferTimes => field ??= [.. Offers.Select(static offer => offer.Part<Label>("Button/Timer/Text"))];
    float curTimePiggiBankCheck = PeriodSeconds;

    public void OnOffer1() => OpenForPlayer<Offer1>()?.SetAnalyticAction("View");

    public void OnOffer2() => OpenForPlayer<Offer2>()?.SetAnalyticAction("View");

    public void OnOffer3() => OpenForPlayer<Offer3>()?.SetAnalyticAction("View");

    public void OnOffer4() => OpenForPlayer<Offer4>()?.SetAnalyticAction("View");

    void RefreshOffers()
    {
        StartOffer();
        for (var n = 2; n <= 4; n++) StartOffer(n);
        StartPiggiBank();
        CheckOffers();
        CheckPiggiBank();
    }

    public void StartOffer() => ShowOffer(1, dataMgr.IsOfferEnabled() && dataMgr.IsOfferStarted());

    void StartOffer(int n) => ShowOffer(n, OfferTime(n) > 0 && !IsOfferBought(n));

    int OfferTime(int n) => n switch
    {
        1 => dataMgr.GetLeftOfferTime(),
        2 => dataMgr.GetPlayerOffer2ToNextTime(),
        3 => dataMgr.GetPlayerOffer3ToNextTime(),
        _ => dataMgr.GetPlayerOffer4DurationTime(),
    };

    bool IsOfferBought(int n) => n switch
    {
        2 => dataMgr.IsPlayerOffer2Buy(),
        3 => dataMgr.IsPlayerOffer3Buy(),
        _ => dataMgr.IsPlayerOffer4Buy(),
    };

    void ShowOffer(int n, bool show)
    {
        Offers[n - 1].Active = show;
        ArrangeOffers();
    }

    // those that don't fit into one column stand in two
    void ArrangeOffers() =>
        OffersGrid.Columns = OffersGrid.Node.Children.Count(static offer => offer.Active) > OffersInOneRow ? 2 : 1;

    void CheckOffers()
    {
        for (var n = 1; n <= Offers.Length; n++)
        {
            if (!Offers[n - 1].Active) continue;
            var time = OfferTime(n);
            if (time > 0) OfferTimes[n - 1].Text = LocalizationUtility.GetTimeLabel(time);
            else if (n > 1) StartOffer(n);
            else
            {
                CDebug.Log("offer1 problem: stop offer");
                dataMgr.StopOffer();
                ShowOffer(n, false);
            }
        }
    }

    /// <summary>A new period of an offer or of the piggy bank may begin while the map is open.</summary>
    void RunPeriods(float delta)
    {
        curTimePiggiBankCheck += delta;
        if (curTimePiggiBankCheck <= PeriodSeconds) return;
        curTimePiggiBankCheck = 0f;
        RenewOffers();
    }

    void RenewOffers()
    {
        dataMgr.InitPlayerPiggiBank();
        dataMgr.InitOffer2();
        dataMgr.InitOffer3();
        RefreshOffers();
    }
}
