// Offers and the piggy bank: each has its time, and its button is there only for so long.
public sealed partial class MainPanel
{
    const float PeriodSeconds = 1f, SaleSeconds = 3f, SaleTextSeconds = .5f;
    const int OffersInOneRow = 3;

    Node[] offers = [];
    Label[] offer_times = [];
    Node btn_piggi => field ??= Part("TopLeft/Container/Grid/ButtonPiggyBank");
    Node piggi_min => field ??= btn_piggi.Part("Button/Icon_min");
    Node piggi_filled => field ??= btn_piggi.Part("Button/Icon_filled");
    Node piggi_full => field ??= btn_piggi.Part("Button/Icon_full");
    Node sale => field ??= Part("Top/Container/Panel/Body/Coin/Timer");
    Particles piggi_particles => field ??= btn_piggi.Part<Particles>("Button/Full_particles");
    Slider piggi_progress => field ??= btn_piggi.Part<Slider>("Button/Progress");
    Label piggi_time => field ??= btn_piggi.Part<Label>("Button/Timer/Text");
    Label sale_text => field ??= Part<Label>("Top/Container/Panel/Body/Coin/Timer/Text");
    Arranger offers_grid => field ??= Part<Arranger>("TopLeft/Container/Grid");

    float cur_time_piggi_bank_check = PeriodSeconds, current_server_sale_update = SaleSeconds, cur_sale_timer_text = SaleTextSeconds;
    bool is_enabled_server_sale;
    DateTime server_sale_end_time = DateTime.MinValue;

    void FindOffers()
    {
        offers = [.. Enumerable.Range(1, 4).Select(n => Part($"TopLeft/Container/Grid/ButtonOffer{n}"))];
        offer_times = [.. offers.Select(static offer => offer.Part<Label>("Button/Timer/Text"))];
    }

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
        offers[n - 1].Active = show;
        ArrangeOffers();
    }

    // more than one column holds stand two and two
    void ArrangeOffers() =>
        offers_grid.Columns = offers_grid.Node.Children.Count(static offer => offer.Active) > OffersInOneRow ? 2 : 1;

    void CheckOffers()
    {
        for (var n = 1; n <= offers.Length; n++)
        {
            if (!offers[n - 1].Active) continue;
            var time = OfferTime(n);
            if (time > 0) offer_times[n - 1].Text = LocalizationUtility.GetTimeLabel(time);
            else if (n > 1) StartOffer(n);
            else
            {
                CDebug.Log("offer1 problem: stop offer");
                dataMgr.StopOffer();
                ShowOffer(n, false);
            }
        }
    }

    void StartPiggiBank()
    {
        var config = dataMgr.GetCurrentPiggiBankConfig();
        var coins = dataMgr.GetPlayerPiggiBankCoins();
        piggi_progress.Value = config.max_coins > 0 ? (float)coins / config.max_coins : 1f;
        piggi_min.Active = coins < config.min_enabled_to_buy;
        piggi_full.Active = coins >= config.max_coins;
        piggi_filled.Active = !piggi_min.Active && !piggi_full.Active;
        Glint(piggi_particles, piggi_full.Active);
        btn_piggi.Active = !dataMgr.IsPlayerPiggiBankBuy() && dataMgr.GetPlayerPiggiBankEndDeltaTime() > 0;
        ArrangeOffers();
    }

    void CheckPiggiBank()
    {
        if (!btn_piggi.Active) return;
        var time = dataMgr.GetPlayerPiggiBankEndDeltaTime();
        if (time > 0) piggi_time.Text = LocalizationUtility.GetTimeLabel(time);
        else StartPiggiBank();
    }

    /// <summary>A new period of an offer or of the bank may begin while the player looks.</summary>
    void RunPeriods(float delta)
    {
        cur_time_piggi_bank_check += delta;
        if (cur_time_piggi_bank_check <= PeriodSeconds) return;
        cur_time_piggi_bank_check = 0f;
        dataMgr.InitPlayerPiggiBank();
        dataMgr.InitOffer2();
        dataMgr.InitOffer3();
        StartPiggiBank();
        for (var n = 2; n <= 4; n++) StartOffer(n);
    }

    void RunSale(float delta)
    {
        current_server_sale_update += delta;
        if (current_server_sale_update > SaleSeconds)
        {
            current_server_sale_update = 0f;
            is_enabled_server_sale = PVServerManager.Instance.Is_active_server_sale(out server_sale_end_time);
            sale.Active = is_enabled_server_sale;
        }
        if (!is_enabled_server_sale) return;
        cur_sale_timer_text += delta;
        if (cur_sale_timer_text <= SaleTextSeconds) return;
        cur_sale_timer_text = 0f;
        sale_text.Text = LocalizationUtility.GetTimeLabel(Math.Max((int)(server_sale_end_time - App.Clock.UtcNow).TotalSeconds, 0));
    }
}
